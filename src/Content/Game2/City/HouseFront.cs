using System.Numerics;
using Tarvik.Content.Kit;

namespace Tarvik.Content.Game2.City;

/// <summary>Parts of a front that looks towards -z and stands in the plane z = 0; x runs to the right for who looks at it.</summary>
internal static class HouseFront
{
    /// <summary>Height of a floor in the house's own measure; most houses stand 1.8 times as large.</summary>
    public const float Storey = 15;

    /// <summary>A row of arches many storeys high: their reveals throw deep shadows across the glass behind them.</summary>
    public static Solid Arches(
        Paint paint, float x0, float x1, float y0, float y1, int count, float pier, float depth, Paint? glass = null, bool isOpen = false)
    {
        const int steps = 6;
        var solid = new Solid();
        float width = (x1 - x0) / count;
        float radius = width / 2 - pier;
        float spring = y1 - pier - radius;
        for (int i = 0; i < count; i++)
        {
            float left = x0 + i * width, middle = left + width / 2;
            var rim = new List<Vector3> { new(middle + radius, y0, -depth) };
            for (int k = 0; k <= steps; k++)
            {
                var (sin, cos) = MathF.SinCos(MathF.PI * k / steps);
                rim.Add(new Vector3(middle + radius * cos, spring + radius * sin, -depth));
            }
            rim.Add(new Vector3(middle - radius, y0, -depth));
            Vector3[] border = [new(left, y0, -depth), new(left, y1, -depth), new(left + width, y1, -depth), new(left + width, y0, -depth)];
            solid.Faces.Add(new Face([.. border, .. rim], paint, new SmoothGroup()));
            var reveal = new SmoothGroup();
            for (int k = 0; k + 1 < rim.Count; k++)
                solid.Faces.Add(new Face([rim[k], rim[k] with { Z = 0 }, rim[k + 1] with { Z = 0 }, rim[k + 1]], paint, reveal));
        }
        if (!isOpen)
        {
            solid.Faces.Add(
                new Face(
                    [new(x0, y0, -1), new(x0, y1, -1), new(x1, y1, -1), new(x1, y0, -1)], glass ?? GardenCityPaints.BlueGlass,
                    new SmoothGroup()));
        }
        return solid.Add(Ends(paint, x0, x1, y0, y1, depth));
    }

    /// <summary>Upright ribs from top to bottom.</summary>
    public static Solid Ribs(Paint paint, float x0, float x1, float y0, float y1, int count, float width, float depth)
    {
        var solid = new Solid();
        for (int i = 0; i <= count; i++)
        {
            float x = x0 + (x1 - x0 - width) * i / count;
            solid.Add(Slab(paint, x, x + width, y0, y1, 0, depth));
        }
        return solid;
    }

    /// <summary>A block on the front: face, both sides and top, and its underside if it hangs.</summary>
    public static Solid Slab(Paint paint, float x0, float x1, float y0, float y1, float from, float to, bool hangs = false)
    {
        var solid = Ends(paint, x0, x1, y0, y1, to, from);
        solid.Faces.Add(new Face([new(x0, y0, -to), new(x0, y1, -to), new(x1, y1, -to), new(x1, y0, -to)], paint, new SmoothGroup()));
        if (hangs)
        {
            solid.Faces.Add(
                new Face([new(x0, y0, -from), new(x0, y0, -to), new(x1, y0, -to), new(x1, y0, -from)], paint, new SmoothGroup()));
        }
        return solid;
    }

    /// <summary>Sides and top of what stands out.</summary>
    private static Solid Ends(Paint paint, float x0, float x1, float y0, float y1, float depth, float from = 0)
    {
        var solid = new Solid();
        solid.Faces.Add(
            new Face([new(x0, y0, -from), new(x0, y1, -from), new(x0, y1, -depth), new(x0, y0, -depth)], paint, new SmoothGroup()));
        solid.Faces.Add(
            new Face([new(x1, y0, -depth), new(x1, y1, -depth), new(x1, y1, -from), new(x1, y0, -from)], paint, new SmoothGroup()));
        solid.Faces.Add(
            new Face([new(x0, y1, -depth), new(x0, y1, -from), new(x1, y1, -from), new(x1, y1, -depth)], paint, new SmoothGroup()));
        return solid;
    }
}
