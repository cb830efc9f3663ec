using System.Numerics;
using Tarvik.Content.Kit;
using Tarvik.Engine;
using static Tarvik.Content.Kit.Solid;

namespace Tarvik.Content.Game2.Shots;

/// <summary>
/// Bodies of bolts. The game paints them in one colour, which is brightest where it faces the eye: so they stand out before
/// a dark place and before a bright one. They hang below an empty root, which keeps its size when they grow.
/// </summary>
internal static class Bolts
{
    private static readonly Paint White = new(0xFFFFFF, 0, 0, .06f);

    /// <summary>The robot's: long and sharp.</summary>
    public static ModelData Needle() => Build("Needle", Lathe(White, 8, (0, -26), (.7f, -12), (1.25f, 6), (1.1f, 12), (0, 17)), Lathe(White, 10, (0, -34), (2.2f, -8), (2.8f, 8), (0, 21)));

    /// <summary>
    /// The enemies': a small hot nose in a coloured shell, which is what one sees of it from ahead. Behind it the game draws a ribbon.
    /// </summary>
    public static ModelData Drop() => Build("Drop",
        Lathe(White, 12, (0, -4), (2.7f, 0), (3.1f, 3.4f), (2.6f, 6.2f), (1.4f, 8.2f), (0, 8.8f)),
        Lathe(White, 12, (0, -30), (4.4f, -13), (7.4f, -1), (6, 7), (0, 11)),
        Lathe(White, 16, (0, -18), (1.2f, -12), (3, -6), (4.6f, -1.5f), (4.9f, .6f), (4.5f, 2.4f), (3.7f, 3.6f), (2.8f, 4.2f)));

    /// <param name="shell">Around the body, in a colour of its own.</param>
    private static ModelData Build(string name, Solid body, Solid halo, Solid? shell = null)
    {
        var rig = new Rig();
        rig.Add(name, null, Vector3.Zero);
        var part = rig.Add("Body", name, Vector3.Zero, body.RotX(90), halo.RotX(90));
        if (shell != null) part.Meshes.Add((SurfaceKind.Detail, Mesh.From(shell.RotX(90))));
        return rig.Build(1, shade: 0);
    }
}
