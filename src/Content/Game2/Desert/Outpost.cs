using System.Numerics;
using Tarvik.Content.Kit;
using Tarvik.Engine;

namespace Tarvik.Content.Game2.Desert;

/// <summary>What the enemy put up between the ruins.</summary>
public static class Outpost
{
    /// <summary>"L3EnemyBasePrefab": a shell of iron that has grown around a rib, with a mouth of lamps. Bursts into four pieces.</summary>
    public static ModelData Build()
    {
        var iron = new Paint(0x4A3A3A, .5f, .5f, 0, Surfaces.HullPanels, 60);
        var plain = new Paint(0x6A4A40, .5f, .4f);
        var glow = new Paint(0xFF5A2C, .5f, 0, .75f);
        var shell = Solid.Lathe(iron, 12, (170, -40), (168, 30), (140, 96), (84, 140), (0, 156));
        for (int i = 0; i < 5; i++)
        {
            shell.Add(Solid.Tube(plain, t => 15 - 9 * t, 6, Solid.Curve(3, new Vector3(0, -30, 182), new(0, 90, 176), new(0, 168, 96), new(0, 190, 20))).RotY(i * 72));
            shell.Add(Solid.Block(iron, 3, (0, -40, 150, 66, 70), (0, 62, 150, 44, 46)).RotY(i * 72 + 36));
            shell.Add(Solid.Box(glow, 1, 0, 34, 176, 30, 8, 4).RotY(i * 72 + 36));
        }
        shell.Add(Solid.Tube(plain, t => 9 - 6 * t, 6, new Vector3(0, 150, 0), new(0, 290, 0)), Solid.Lathe(glow, 8, (0, 286), (9, 296), (0, 312)));
        shell.Add(Cloth.Banner(44, 110).Move(0, 284, -4));
        return Pieces.Finish("L3EnemyBase", 60, shell);
    }
}
