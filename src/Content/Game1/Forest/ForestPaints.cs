using System.Numerics;
using Tarvik.Content.Kit;
using static Tarvik.Content.Kit.Surfaces;

namespace Tarvik.Content;

/// <summary>Colours of the forest. The moss on all that looks up is the place's cover and stands in its look.</summary>
internal static class ForestPaints
{
    public static readonly Paint Bark = new(0x5C4D3F, .2f, 1, 0, Surfaces.Bark, 24);
    public static readonly Paint PaleBark = new(0x857C69, .25f, .6f, 0, Surfaces.Bark, 11);
    public static readonly Paint Soil = new(0x6A5A3E, .25f, 1, 0, Litter, 22);
    public static readonly Paint Rock = new(0x8A8878, .3f, 1, 0, Surfaces.Rock, 20);
    public static readonly Paint Leaves = new(0, .35f, 0, 0, Surfaces.Leaves);
    public static readonly Paint Fern = new(0, .35f, 0, 0, Surfaces.Fern);
    public static readonly Paint Creeper = new(0, .35f, 0, 0, Weed);

    public static readonly Vector3 Beard = Paint.Hex(0x46522E);
    public static readonly Vector3 Path = Paint.Hex(0x94805C);
    public static readonly Vector3 DarkSoil = Paint.Hex(0x4E4630);
    public static readonly Vector3 MossyBark = Paint.Hex(0x4E5C32);
}
