using System.Numerics;
using Tarvik.Content.Game2.Lands;
using Tarvik.Content.Kit;

namespace Tarvik.Content.Game2.Desert;

/// <summary>Red cloth on all that is lived in: it shows the wind, and where to look.</summary>
internal static class Cloth
{
    /// <summary>A pointed flag that flies from the origin towards the side that the level's wind blows to.</summary>
    public static Solid Pennant(float length, float height)
    {
        const int pieces = 5;
        var wind = new Vector3(DesertLand.Wind.X, 0, DesertLand.Wind.Y);
        var across = new Vector3(wind.Z, 0, -wind.X);
        Vector3 At(float t, float side) =>
            wind * length * t + across * (length * .07f * MathF.Sin(t * 7.5f) * (.3f + t))
            + Vector3.UnitY * (side * height / 2 * (1 - .85f * t) - length * .10f * t * t);
        return Sheet(DesertPaints.Cloth, pieces, At);
    }

    /// <summary>A long banner that hangs from the origin before a wall which looks towards -z; its end has two tongues.</summary>
    public static Solid Banner(float width, float length)
    {
        const int pieces = 5;
        Vector3 At(float t, float side) =>
            new(side * width / 2, -length * t, -4 - length * .035f * (1 + MathF.Sin(t * 6 + side * .6f)) * t);
        var banner = Sheet(DesertPaints.Cloth, pieces, At);
        banner.Add(Sheet(DesertPaints.ClothTrim, 1, (t, side) => At(.10f + .035f * t, side) - Vector3.UnitZ * 1.2f));
        banner.Add(Sheet(DesertPaints.ClothTrim, 1, (t, side) => At(.30f + .22f * t, side * .32f) - Vector3.UnitZ * 2.4f));
        foreach (int tongue in (int[])[-1, 1])
        {
            Vector3 end = At(1, 0), low = new Vector3(tongue * width * .36f, end.Y - width * .7f, end.Z - 3);
            AddBothSides(banner, DesertPaints.Cloth, end with { X = tongue * width / 2 }, end, low);
        }
        return banner;
    }

    /// <summary>A surface between two lines that run along t from 0 to 1 at the sides 1 and -1, seen from both sides.</summary>
    private static Solid Sheet(Paint paint, int pieces, Func<float, float, Vector3> at)
    {
        var sheet = new Solid();
        for (int i = 0; i < pieces; i++)
        {
            float t0 = (float)i / pieces, t1 = (i + 1f) / pieces;
            AddBothSides(sheet, paint, at(t0, 1), at(t1, 1), at(t1, -1), at(t0, -1));
        }
        return sheet;
    }

    private static void AddBothSides(Solid to, Paint paint, params Vector3[] corners)
    {
        to.Faces.Add(new Face(corners, paint, new SmoothGroup()));
        var back = (Vector3[])corners.Clone();
        Array.Reverse(back);
        to.Faces.Add(new Face(back, paint, new SmoothGroup()));
    }
}
