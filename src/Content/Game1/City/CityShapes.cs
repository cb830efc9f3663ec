using System.Numerics;
using Tarvik.Content.Kit;

namespace Tarvik.Content;

/// <summary>Plain shapes for fronts that look towards -x; what lies against the wall behind them has no face.</summary>
internal static class CityShapes
{
    /// <summary>A box on a front. Its reach is counted from the front towards the street.</summary>
    public static Solid Ledge(Paint paint, float from, float to, float y0, float y1, float z0, float z1, Paint? top = null)
    {
        float x0 = -to, x1 = -from;
        var solid = new Solid();
        void Side(Paint p, params Vector3[] corners) => solid.Faces.Add(new Face(corners, p, new SmoothGroup()));
        Side(paint, new(x0, y0, z0), new(x0, y0, z1), new(x0, y1, z1), new(x0, y1, z0));
        Side(paint, new(x0, y0, z1), new(x1, y0, z1), new(x1, y1, z1), new(x0, y1, z1));
        Side(paint, new(x1, y0, z0), new(x0, y0, z0), new(x0, y1, z0), new(x1, y1, z0));
        Side(top ?? paint, new(x0, y1, z0), new(x0, y1, z1), new(x1, y1, z1), new(x1, y1, z0));
        Side(paint, new(x0, y0, z1), new(x0, y0, z0), new(x1, y0, z0), new(x1, y0, z1));
        return solid;
    }

    /// <summary>A pane that looks towards the street.</summary>
    public static Solid Pane(Paint paint, float at, float y0, float y1, float z0, float z1)
    {
        var solid = new Solid();
        solid.Faces.Add(new Face([new(-at, y0, z0), new(-at, y0, z1), new(-at, y1, z1), new(-at, y1, z0)], paint, new SmoothGroup()));
        return solid;
    }

    /// <summary>A level sheet that looks up.</summary>
    public static Solid Sheet(Paint paint, float x0, float x1, float y, float z0, float z1)
    {
        var solid = new Solid();
        solid.Faces.Add(new Face([new(x0, y, z0), new(x0, y, z1), new(x1, y, z1), new(x1, y, z0)], paint, new SmoothGroup()));
        return solid;
    }

    /// <summary>A soft spot of light on a wall, a street or around a lamp.</summary>
    public static Air Pool(this Air air, Vector3 center, Vector3 facing, float radius, Vector3 light, float strength) =>
        air.Disc(center, facing, radius, light, strength, sides: 10);

    /// <summary>A flat bar between two points, for rails and braces that are never seen from near by.</summary>
    public static Solid Bar(Paint paint, float thickness, Vector3 from, Vector3 to) => Solid.Tube(paint, thickness / 2, 4, from, to);
}
