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

    /// <summary>The enemies': a hot nose in a coloured shell, seen from ahead, where it comes from. Behind it the game draws a ribbon.</summary>
    public static ModelData Drop() => Build("Drop", Lathe(White, 12, (0, -3), (3.7f, -1), (3.6f, 2), (2.4f, 5), (0, 7.4f)), Lathe(White, 12, (0, -20), (3.2f, -5), (5.6f, 1), (3.6f, 5), (0, 6.6f)));

    private static ModelData Build(string name, Solid body, Solid halo)
    {
        var rig = new Rig();
        rig.Add(name, null, Vector3.Zero);
        rig.Add("Body", name, Vector3.Zero, body.RotX(90), halo.RotX(90));
        return rig.Build(1, shade: 0);
    }
}
