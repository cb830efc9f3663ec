using System.Numerics;
using Tarvik.Content.Kit;

namespace Tarvik.Content.Game2.Alien;

/// <summary>Black glass with a beetle's sheen, the gold of the stars that it caught, and the dark iron of those who moved in.</summary>
internal static class AlienPaints
{
    public static readonly Paint Glass = new(0x22405E, .74f, .72f, .10f, Surfaces.Plain, 700);
    public static readonly Paint Sea = new(0x0C1526, .95f, .55f, 0, Surfaces.Asphalt, 60000);

    public static readonly Vector3 Edge = Paint.Hex(0x7FDCE4);

    public static readonly Vector3 Crest = Paint.Hex(0x2C7C9C);

    public static readonly Paint Star = new(0xFFD9A0, .5f, 0, .80f);
    public static readonly Paint Window = new(0xFFB45E, .5f, 0, .52f);
    public static readonly Paint BlueStone = new(0x2E9BFF, .8f, 0, .27f);

    public static readonly Paint Trough = new(0x0A1220, .80f, .6f, 0, Surfaces.Ripples);
    public static readonly Paint TubeLine = new(0x49B8FF, .5f, 0, .62f);
    public static readonly Paint TubeMark = new(0xFFB45E, .5f, 0, .70f);

    public static readonly Paint Iron = new(0x1C212B, .62f, .6f, 0, Surfaces.HullPanels, 60);
    public static readonly Paint IronPlain = new(0x262C38, .6f, .6f);
    public static readonly Paint IronLit = new(0x2A303C, .55f, .3f, .30f, Surfaces.GlassWall, 46);

    private static readonly Vector3 Deep = Paint.Hex(0x060B18);
    private static readonly Vector3 Teal = Paint.Hex(0x14506C);
    private static readonly Vector3 Violet = Paint.Hex(0x5A4CA0);
    private static readonly Vector3 Rose = Paint.Hex(0xB8A8C4);

    /// <summary>The sheen of thin glass: deep at its foot, then teal, violet and rose where it thins out.</summary>
    /// <param name="thinness">0 at the foot, 1 at the tips.</param>
    public static Vector3 Sheen(float thinness, Vector3 normal)
    {
        float t = Math.Clamp(thinness + .10f * normal.Y + .06f * normal.X, 0, 1) * 3;
        if (t < 1) return Vector3.Lerp(Deep, Teal, t);
        return t < 2 ? Vector3.Lerp(Teal, Violet, t - 1) : Vector3.Lerp(Violet, Rose, t - 2);
    }
}
