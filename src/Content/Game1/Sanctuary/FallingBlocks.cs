using System.Numerics;
using Tarvik.Content.Kit;
using Tarvik.Engine;
using static Tarvik.Content.Kit.Solid;

namespace Tarvik.Content;

/// <summary>Stones that hang loose in the ceiling. The game shakes the part and drops the whole.</summary>
internal static class FallingBlocks
{
    private static readonly Paint Crack = new(0xFF9A3C, .4f, 0, .26f);

    /// <summary>The boss of a vault: a block that narrows downward to a mask.</summary>
    public static ModelData VaultBoss()
    {
        var block = Block(Stonework.Stone, 1.4f, (0, -10, 0, 40, 40), (0, 12, 0, 50, 50)).Plate(-Vector3.UnitZ, 4, -1.6f, Stonework.Carved)
            .Plate(Vector3.UnitX, 4, -1.6f, Stonework.Carved).Plate(-Vector3.UnitX, 4, -1.6f, Stonework.Carved);
        block.Add(Block(Stonework.Smooth, 1, (0, -22, 0, 18, 18), (0, -10, 0, 34, 34)), Box(Stonework.Carved, .8f, 0, -10, 0, 43, 3, 43));
        block.Add(Prism(Stonework.Smooth, 8, 4, 8, 9, .8f).Move(0, -30, 0));
        for (int i = 0; i < 4; i++) block.Add(Box(Crack, 0, 0, -16, 0, 1, 7, 27.5f).RotY(i * 90 + 45));
        return Hanging(block);
    }

    /// <summary>A piece of the stairs' ceiling with what is left of a beam.</summary>
    public static ModelData BrokenSlab()
    {
        var block = Hull(Stonework.Stone, 1.2f,
            new(-26, 10, -17), new(23, 10, -20), new(26, 10, 16), new(-22, 10, 20),
            new(-24, -5, -15), new(17, -9, -17), new(22, -7, 13), new(-15, -10, 17), new(-3, -15, 2));
        block.Add(Box(Stonework.Smooth, 1, -4, -10, 0, 13, 13, 46).RotY(12), Box(Stonework.Carved, .8f, 12, -4, -6, 10, 15, 36).RotY(12));
        return Hanging(block);
    }

    private static ModelData Hanging(Solid block)
    {
        var rig = new Rig();
        rig.Add("TRAP", null, Vector3.Zero);
        rig.Add("BLOCK", "TRAP", Vector3.Zero, block);
        return rig.Build(12, 12);
    }
}
