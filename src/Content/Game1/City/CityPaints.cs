/*
 * Holds the paints and lamp colours that the city's builders share, so that a surface looks alike
 * wherever it is used. Many are copies of Palette paints with another tile size, and the rest are
 * mixed here. The helpers at the end derive further paints or light colours from a given one by
 * copying, so the shared paints stay as they are.
 */
using System.Numerics;
using Tarvik.Content.Kit;
using static Tarvik.Content.Kit.Surfaces;

namespace Tarvik.Content;

/// <summary>What the city has beside the paints that all places share. One tile of a wall is four storeys high.</summary>
internal static class CityPaints
{
    /// <summary>
    /// Comes to 40 units. Because it follows Storey, the pattern of a wall stays in step with the
    /// floors if their height is changed.
    /// </summary>
    private const float WallTile = 4 * CityPlan.Storey;

    public static readonly Paint Sandstone = Palette.StoneWall with { Tile = WallTile };
    public static readonly Paint Limestone = Palette.PaleWall with { Tile = WallTile };
    public static readonly Paint Brick = Palette.RedBrick with { Tile = WallTile };
    public static readonly Paint Glazing = Palette.GlassFront with { Tile = WallTile };
    public static readonly Paint BlueGlazing = new(0x4A6C8C, .7f, .25f, .42f, GlassWall, WallTile);
    public static readonly Paint DarkGlazing = new(0x3A4250, .75f, .3f, .46f, GlassWall, WallTile);

    /// <summary>
    /// Tile is the length after which the pattern repeats, in the city's units: a stretch of 740
    /// shows this one ten times.
    /// </summary>
    public static readonly Paint Road = Palette.Road with { Tile = 74 };
    public static readonly Paint Pavement = Palette.Pavement with { Tile = 26 };
    public static readonly Paint Kerb = Palette.Trim with { Tile = 30 };
    public static readonly Paint Ground = new(0x3C3A40, .3f, 0, 0, Concrete, 60);
    public static readonly Paint Ashlar = Palette.Trim with { Tile = 26 };
    public static readonly Paint Cast = Palette.RawConcrete with { Tile = 30 };
    public static readonly Paint Plates = Palette.Roof with { Tile = 22 };
    public static readonly Paint Iron = Palette.Post;
    public static readonly Paint GreenIron = new(0x2F4A44, .5f, .35f);
    public static readonly Paint RustIron = new(0x5A3A30, .4f, .3f, 0, SheetMetal, 14);
    public static readonly Paint Wood = new(0x6A4630, .35f, 0, 0, Bark, 18);
    public static readonly Paint Tank = new(0x5A4538, .3f, 0, 0, SheetMetal, 12);
    public static readonly Paint Cream = new(0xD8CDB8, .55f);
    public static readonly Paint Petrol = new(0x14586B, .6f, .15f);
    public static readonly Paint Orange = new(0xD8541E, .55f);
    public static readonly Paint Crimson = new(0x8A2230, .45f);
    public static readonly Paint Board = new(0x121318, .5f, .2f);

    // Rooms behind glass, seen from the dark street.
    public static readonly Paint WarmRoom = new(0xFFB878, .5f, 0, .27f);
    public static readonly Paint CoolRoom = new(0xA8DCFF, .5f, 0, .25f);
    public static readonly Paint WarmTube = new(0xFFD8A0, .5f, 0, .62f);
    public static readonly Paint CoolTube = new(0xC8ECFF, .5f, 0, .60f);
    public static readonly Paint Sodium = new(0xFFA64A, .5f, 0, .85f);
    public static readonly Paint Beacon = Palette.TailLight;

    public static readonly Vector3 LampLight = new(1, .58f, .26f);
    public static readonly Vector3 CoolLight = new(.45f, .72f, 1);

    /// <summary>
    /// Red and cyan are each listed twice, so an even pick from the seven gives either of them two
    /// times in seven. The array is shared and readonly guards only the reference, so callers must
    /// not write to its elements.
    /// </summary>
    public static readonly Paint[] Neon = [
        Palette.NeonRed, Palette.NeonCyan, Palette.NeonYellow, Palette.NeonViolet, Palette.NeonCyan, Palette.NeonRed,
        new(0x6CFF7A, .5f, 0, .66f)];

    /// <summary>The light that a coloured lamp throws on what is near it.</summary>
    public static Vector3 LightOf(Paint lamp) => lamp.Color * lamp.Color;

    /// <summary>The same colour, weaker or stronger.</summary>
    public static Paint Lit(this Paint paint, float emission) => paint with { Emission = emission };

    /// <summary>Towards white, as the middle of a neon tube is.</summary>
    public static Paint Hot(this Paint paint, float share = .45f) => paint with { Color = Vector3.Lerp(paint.Color, Vector3.One, share) };
}
