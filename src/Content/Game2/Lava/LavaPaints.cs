using System.Numerics;
using Tarvik.Content.Kit;

namespace Tarvik.Content.Game2.Lava;

/// <summary>Black basalt, golden fire, and the white enamel of those who have come to harvest it.</summary>
internal static class LavaPaints
{
    public static readonly Paint Flank = new(0x383C46, .50f, .12f, 0, Surfaces.Pillar, 150);
    public static readonly Paint Top = new(0x50505A, .30f, .85f, 0, Surfaces.Rock, 90);

    /// <summary>Columns under a thin crust; their joints glow.</summary>
    public static readonly Paint Crust = new(0xFFA62E, .34f, 0, .34f, Surfaces.Comb, 460);

    public static readonly Paint Honey = new(0xFFB030, .22f, 0, .33f);

    /// <summary>What the fire throws on its surroundings, as paint and as light.</summary>
    public static readonly Vector3 Shine = Paint.Hex(0xFF9A22);
    public static readonly Vector3 ShineLight = new(1, .50f, .09f);

    public static readonly Paint Crystal = new(0xFFC24A, .93f, .05f, .17f);

    public static readonly Paint Enamel = new(0xBFE6F0, .62f, 0, 0, Surfaces.Armour, 30);
    public static readonly Paint Petrol = new(0x1E444C, .55f, .35f, 0, Surfaces.HullPanels, 40);
    public static readonly Paint Iron = new(0x2A2E34, .5f, .6f, 0, Surfaces.SheetMetal, 20);
    public static readonly Paint Window = new(0xFFA21E, .8f, 0, .27f);
    public static readonly Paint Warning = new(0xFF2E5E, .5f, 0, .55f);
    public static readonly Paint ColdLamp = new(0xBFFCF4, .5f, 0, .62f);

    /// <summary>Light in the air round a thing, the same from all sides.</summary>
    public static Mesh Halo(Vector3 at, float radius, Vector3 light, float strength, int fineness = 1)
    {
        return new Air()
            .Ball(at, radius, light, strength * .32f, fineness)
            .Ball(at, radius * .56f, light, strength * .46f, fineness)
            .ToMesh();
    }
}
