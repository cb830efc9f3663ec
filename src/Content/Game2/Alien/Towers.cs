using System.Numerics;
using Tarvik.Content.Kit;
using Tarvik.Engine;
using static Tarvik.Content.Game2.Alien.AlienPaints;

namespace Tarvik.Content.Game2.Alien;

/// <summary>
/// Jets that rose so high that they broke into beads. The beads still hang where they were, and the later masters live in
/// them.
/// </summary>
internal static class Towers
{
    /// <summary>"L5Tower01Prefab": 900 high, seen from 8000 away.</summary>
    public static ModelData Tall()
    {
        var jet = Splash.Jet(12, 3, (190, -20), (96, 14), (46, 90), (24, 210), (17, 310), (25, 352), (0, 372));
        var glass = new List<Mesh> { Splash.DrawnOut(jet, -20, 700) };
        var iron = new Solid();
        float y = 440;
        for (int i = 0; i < 5; i++)
        {
            float radius = 58 - i * 9.5f;
            glass.Add(Splash.Painted(Splash.Drop(new Vector3(0, y, 0), radius, 1.12f, 2), -300, 1100));
            if (i < 4) iron.Add(Belt(radius * 1.03f).RotX(i % 2 * 12 - 6).Move(0, y, 0));
            y += radius * 2.3f + 16;
        }
        var solid = Mesh.Join([.. glass, Mesh.From(iron, 0, .2f)]);
        Occlusion.Bake([solid], 70, 24, .25f);
        return ModelData.Of("L5Tower01", solid.ToData());
    }

    /// <summary>Decks around a bead, with a lit row between them.</summary>
    private static Solid Belt(float radius)
    {
        var belt = Solid.Lathe(IronPlain, 14, (radius * .9f, -9), (radius * 1.12f, -8), (radius * 1.12f, -4), (radius * .98f, -3.5f));
        belt.Add(Solid.Lathe(Window, 14, (radius * 1.01f, -3.5f), (radius * 1.01f, 2.5f)));
        return belt.Add(Solid.Lathe(IronPlain, 14, (radius * .98f, 2.5f), (radius * 1.15f, 3), (radius * 1.12f, 7), (radius * .9f, 10)));
    }
}
