using System.Numerics;

namespace Tarvik.Content.Kit;

/// <summary>The shapes that everything is made of.</summary>
public sealed partial class Solid
{
    /// <summary>The workhorse: the convex hull of a few points (8 to 16 are plenty) with every edge chamfered.</summary>
    public static Solid Hull(Paint paint, float bevel, params Vector3[] points)
    {
        // Chamfers are painted a little lighter and glossier, as if worn by handling: the eye reads the shape from these lines.
        var worn = paint.Emission > 0
            ? paint
            : paint with { Color = Vector3.Lerp(paint.Color, Vector3.One, .16f), Gloss = MathF.Min(1, paint.Gloss * 1.15f) };
        var solid = new Solid();
        var group = new SmoothGroup();
        foreach (var (corners, sharpChamfer) in ConvexHull.Build(points, bevel))
            solid.Faces.Add(new Face(corners, sharpChamfer ? worn : paint, group));
        return solid;
    }

    /// <summary>The hull of the points and their mirror images at x = 0.</summary>
    public static Solid SymHull(Paint paint, float bevel, params Vector3[] points)
    {
        var mirrored = points.Where(p => MathF.Abs(p.X) > 1e-4f).Select(p => p with { X = -p.X });
        return Hull(paint, bevel, [.. points, .. mirrored]);
    }

    public static Solid Box(Paint paint, float bevel, Vector3 center, Vector3 size)
    {
        var corners = new Vector3[8];
        for (int i = 0; i < 8; i++)
        {
            var side = new Vector3((i & 1) - .5f, (i >> 1 & 1) - .5f, (i >> 2) - .5f);
            corners[i] = center + size * side;
        }
        return Hull(paint, bevel, corners);
    }

    /// <summary>Centre first, then width, height and depth.</summary>
    public static Solid Box(Paint paint, float bevel, float x, float y, float z, float width, float height, float depth) =>
        Box(paint, bevel, new Vector3(x, y, z), new Vector3(width, height, depth));

    /// <summary>A box without chamfers or bottom, between two corners: five faces, for the far and the many.</summary>
    public static Solid Crate(Paint paint, float x0, float y0, float z0, float x1, float y1, float z1, Paint? top = null)
    {
        var solid = new Solid();
        void Side(Paint p, params Vector3[] corners) => solid.Faces.Add(new Face(corners, p, new SmoothGroup()));
        Side(paint, new(x0, y0, z1), new(x1, y0, z1), new(x1, y1, z1), new(x0, y1, z1));
        Side(paint, new(x1, y0, z0), new(x0, y0, z0), new(x0, y1, z0), new(x1, y1, z0));
        Side(paint, new(x1, y0, z1), new(x1, y0, z0), new(x1, y1, z0), new(x1, y1, z1));
        Side(paint, new(x0, y0, z0), new(x0, y0, z1), new(x0, y1, z1), new(x0, y1, z0));
        Side(top ?? paint, new(x0, y1, z1), new(x1, y1, z1), new(x1, y1, z0), new(x0, y1, z0));
        return solid;
    }

    /// <summary>A tapered block between two level rectangles, each given by its centre, width and depth.</summary>
    public static Solid Block(
        Paint paint, float bevel, (float X, float Y, float Z, float Width, float Depth) below,
        (float X, float Y, float Z, float Width, float Depth) above)
    {
        static Vector3[] Corners((float X, float Y, float Z, float Width, float Depth) r) =>
        [
            new(r.X - r.Width / 2, r.Y, r.Z - r.Depth / 2), new(r.X + r.Width / 2, r.Y, r.Z - r.Depth / 2),
            new(r.X - r.Width / 2, r.Y, r.Z + r.Depth / 2), new(r.X + r.Width / 2, r.Y, r.Z + r.Depth / 2),
        ];
        return Hull(paint, bevel, [.. Corners(below), .. Corners(above)]);
    }

    /// <summary>
    /// Skin over loops of equal length, such as <see cref="Ring"/> gives, from the lowest to the highest, with both ends closed.
    /// </summary>
    public static Solid Loft(Paint paint, params Vector3[][] loops)
    {
        var solid = new Solid();
        var group = new SmoothGroup();
        int corners = loops[0].Length;
        for (int k = 0; k + 1 < loops.Length; k++)
        {
            for (int i = 0; i < corners; i++)
            {
                int j = (i + 1) % corners;
                solid.AddCleaned([loops[k][j], loops[k][i], loops[k + 1][i], loops[k + 1][j]], paint, group);
            }
        }
        var top = (Vector3[])loops[^1].Clone();
        Array.Reverse(top);
        solid.Faces.Add(new Face(top, paint, group));
        solid.Faces.Add(new Face((Vector3[])loops[0].Clone(), paint, group));
        solid.Faces.RemoveAll(f => f.Area.Length() < 1e-6f);
        return solid;
    }

    /// <summary>A level rectangle with cut corners, for <see cref="Loft"/>.</summary>
    /// <param name="cut">Share of the shorter side that each corner loses.</param>
    public static Vector3[] Ring(float x, float y, float z, float width, float depth, float cut = .25f)
    {
        float a = width / 2, b = depth / 2, c = MathF.Min(width, depth) * cut;
        return
        [
            new(x - a + c, y, z - b), new(x + a - c, y, z - b), new(x + a, y, z - b + c), new(x + a, y, z + b - c),
            new(x + a - c, y, z + b), new(x - a + c, y, z + b), new(x - a, y, z + b - c), new(x - a, y, z - b + c),
        ];
    }

    /// <summary>Turns a profile of radius and height around the y axis; going up the outside, then down the inside of a bell.</summary>
    public static Solid Lathe(Paint paint, int sides, params (float Radius, float Y)[] profile)
    {
        var solid = new Solid();
        var group = new SmoothGroup();
        Vector3 At(int k, int i)
        {
            float angle = i % sides * MathF.Tau / sides;
            return new Vector3(profile[k].Radius * MathF.Cos(angle), profile[k].Y, -profile[k].Radius * MathF.Sin(angle));
        }
        for (int k = 0; k + 1 < profile.Length; k++)
        {
            for (int i = 0; i < sides; i++) solid.AddCleaned([At(k, i), At(k, i + 1), At(k + 1, i + 1), At(k + 1, i)], paint, group);
        }
        return solid;
    }

    /// <summary>An upright prism or cut cone with chamfered rims, its foot at y = 0.</summary>
    public static Solid Prism(Paint paint, int sides, float radiusBelow, float radiusAbove, float height, float bevel) =>
        Lathe(
            paint, sides, (0, 0), (radiusBelow - bevel, 0), (radiusBelow, bevel), (radiusAbove, height - bevel),
            (radiusAbove - bevel, height), (0, height));

    public static Solid Tube(Paint paint, float radius, int sides, params Vector3[] path) => Tube(paint, _ => radius, sides, path);

    /// <summary>A tube whose radius depends on the place along its path (0 to 1): cables, horns, talons, wing spars.</summary>
    public static Solid Tube(Paint paint, Func<float, float> radius, int sides, params Vector3[] path)
    {
        var loops = new Vector3[path.Length][];
        var frame = new PathFrame(path, Vector3.UnitY);
        for (int i = 0; i < path.Length; i++)
        {
            frame.MoveTo(i);
            float r = radius((float)i / (path.Length - 1));
            loops[i] = new Vector3[sides];
            for (int k = 0; k < sides; k++)
            {
                float angle = -k * MathF.Tau / sides;
                loops[i][k] = path[i] + (frame.Side * MathF.Cos(angle) + frame.Up * MathF.Sin(angle)) * r;
            }
        }
        return Loft(paint, loops);
    }

    /// <summary>A smooth curve through the given points, for tubes and sweeps.</summary>
    public static Vector3[] Curve(int stepsBetween, params Vector3[] through)
    {
        var curve = new List<Vector3>();
        Vector3 At(int i) => through[Math.Clamp(i, 0, through.Length - 1)];
        for (int i = 0; i + 1 < through.Length; i++)
        {
            for (int k = 0; k < stepsBetween; k++)
            {
                float t = (float)k / stepsBetween;
                Vector3 a = At(i - 1), b = At(i), c = At(i + 1), d = At(i + 2);
                curve.Add(.5f * (2 * b + (c - a) * t + (2 * a - 5 * b + 4 * c - d) * t * t + (3 * b - a - 3 * c + d) * t * t * t));
            }
        }
        curve.Add(through[^1]);
        return [.. curve];
    }

    /// <summary>An outline in x and y, which may be concave, given a thickness along z with chamfered rims: wings, crests, signs.</summary>
    public static Solid Extrude(Paint paint, float thickness, float bevel, params Vector2[] outline)
    {
        float area = 0;
        for (int i = 0; i < outline.Length; i++)
        {
            var (p, q) = (outline[i], outline[(i + 1) % outline.Length]);
            area += p.X * q.Y - p.Y * q.X;
        }
        var full = Array.ConvertAll(outline, p => new Vector3(p, 0));
        if (area < 0) Array.Reverse(full);
        var small = Polygon.Inset(full, Vector3.UnitZ, bevel);
        float half = thickness / 2;
        static Vector3[] At(Vector3[] loop, float z) => Array.ConvertAll(loop, p => p with { Z = z });
        Vector3[][] rings = bevel > 0
            ? [At(small, -half), At(full, bevel - half), At(full, half - bevel), At(small, half)]
            : [At(full, -half), At(full, half)];

        var solid = new Solid();
        var group = new SmoothGroup();
        for (int k = 0; k + 1 < rings.Length; k++) solid.AddWall(rings[k], rings[k + 1], paint, group);
        solid.Faces.Add(new Face(rings[^1], paint, group));
        Array.Reverse(rings[0]);
        solid.Faces.Add(new Face(rings[0], paint, group));
        return solid;
    }

    /// <summary>A flat blade along a curved line in x and y: scythes, fins, swept wings.</summary>
    /// <param name="width">Full width by place along the line (0 to 1); keep it above three bevels.</param>
    public static Solid Blade(Paint paint, float thickness, float bevel, Func<float, float> width, params Vector2[] line)
    {
        var outline = new Vector2[line.Length * 2];
        for (int i = 0; i < line.Length; i++)
        {
            var along = Vector2.Normalize(line[Math.Min(i + 1, line.Length - 1)] - line[Math.Max(i - 1, 0)]);
            var side = new Vector2(-along.Y, along.X) * width((float)i / (line.Length - 1)) / 2;
            outline[i] = line[i] - side;
            outline[^(i + 1)] = line[i] + side;
        }
        return Extrude(paint, thickness, bevel, outline);
    }

    /// <summary>A square bar from end to end.</summary>
    public static Solid Beam(Paint paint, Vector3 from, Vector3 to, float width)
    {
        var along = Vector3.Normalize(to - from);
        var x = Vector3.Normalize(Vector3.Cross(along, MathF.Abs(along.Z) < .8f ? Vector3.UnitZ : Vector3.UnitY)) * width / 2;
        var z = Vector3.Normalize(Vector3.Cross(x, along)) * width / 2;
        return Hull(paint, 0, from - x - z, from + x - z, from + x + z, from - x + z, to - x - z, to + x - z, to + x + z, to - x + z);
    }

    /// <summary>Around the origin.</summary>
    public static Solid Ball(Paint paint, float radius, int sides = 16)
    {
        var profile = new (float, float)[sides / 2 + 1];
        for (int i = 0; i < profile.Length; i++)
        {
            var (sin, cos) = MathF.SinCos(MathF.PI * i / (profile.Length - 1));
            profile[i] = (radius * sin, -radius * cos);
        }
        return Lathe(paint, sides, profile);
    }

    /// <summary>A smooth curve in x and y, for blades.</summary>
    public static Vector2[] Curve(int stepsBetween, params Vector2[] through) =>
        Array.ConvertAll(Curve(stepsBetween, Array.ConvertAll(through, p => new Vector3(p, 0))), p => new Vector2(p.X, p.Y));

    /// <summary>Quads between two loops that run the same way.</summary>
    private void AddWall(Vector3[] from, Vector3[] to, Paint paint, SmoothGroup group)
    {
        for (int i = 0; i < from.Length; i++)
        {
            int j = (i + 1) % from.Length;
            Faces.Add(new Face([from[i], from[j], to[j], to[i]], paint, group));
        }
    }

    private void AddCleaned(List<Vector3> points, Paint paint, SmoothGroup group)
    {
        points = Polygon.Clean(points, 1e-5f);
        if (points.Count > 2) Faces.Add(new Face([.. points], paint, group));
    }
}
