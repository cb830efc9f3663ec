/*
 * Keeps flat outlines as Clipper paths and makes new shapes from them by joining, cutting,
 * growing, moving and sweeping. Shapes from points go through Polygon, which cleans them with a
 * union, and the moves and turns go through Map. No operation changes the shape it is called on,
 * so shapes can be shared and reused freely. Outlines and their holes run in opposite directions,
 * and the filling rule relies on that. Contours, ToPath and Bounds hand the result over for
 * drawing and measuring.
 */
using System.Numerics;
using Clipper2Lib;
using SkiaSharp;
using Tarvik.Content.Pictures.Lettering;

namespace Tarvik.Content.Pictures;

/// <summary>A flat shape with straight sides, holes included, in a sprite's pixels: y downwards.</summary>
public sealed class Shape
{
    /// <summary>
    /// Decimal places that Clipper keeps, so its results are rounded to a thousandth of a pixel.
    /// </summary>
    private const int Digits = 3;

    private readonly PathsD paths;

    private Shape(PathsD paths) => this.paths = paths;

    /// <summary>
    /// The points are copied into fresh arrays at each enumeration, so changing them does not touch
    /// the shape.
    /// </summary>
    public IEnumerable<Vector2[]> Contours => paths.Select(path => path.Select(p => new Vector2((float)p.x, (float)p.y)).ToArray());

    public static Shape Empty { get; } = new([]);

    public static Shape Polygon(params ReadOnlySpan<Vector2> points)
    {
        var path = new PathD(points.Length);
        foreach (var p in points) path.Add(new PointD(p.X, p.Y));
        // A union with nothing resolves crossings and gives the outline one direction of winding,
        // whichever way round the caller listed the points.
        return new(Clipper.Union([path], [], FillRule.NonZero, Digits));
    }

    /// <summary>A polygon from pairs of numbers.</summary>
    public static Shape Points(params ReadOnlySpan<float> xy)
    {
        // An odd number at the end is dropped by the division; five numbers give two points.
        var points = new Vector2[xy.Length / 2];
        for (int i = 0; i < points.Length; i++) points[i] = new(xy[2 * i], xy[2 * i + 1]);
        return Polygon(points);
    }

    public static Shape Box(float x, float y, float width, float height) =>
        Points(x, y, x + width, y, x + width, y + height, x, y + height);

    /// <summary>A plate with its corners cut off, the mark of everything that this project builds. Clockwise from the top left.</summary>
    public static Shape Plate(
        float x, float y, float width, float height, float topLeft, float topRight, float bottomRight, float bottomLeft)
    {
        float r = x + width, b = y + height;
        // Each cut takes two points. A cut of 0 puts both on the same corner, which leaves it
        // square.
        return Points(
            x + topLeft, y, r - topRight, y, r, y + topRight, r, b - bottomRight, r - bottomRight, b, x + bottomLeft, b, x, b - bottomLeft,
            x, y + topLeft);
    }

    public static Shape Plate(float x, float y, float width, float height, float cut) => Plate(x, y, width, height, cut, cut, cut, cut);

    public static Shape Disc(float x, float y, float radius, int sides = 48, float turn = 0)
    {
        var points = new Vector2[sides];
        for (int i = 0; i < sides; i++)
        {
            // The first corner lies to the right of the middle and the rest follow clockwise,
            // since y runs downwards; turn shifts them all by that many degrees.
            var (sin, cos) = MathF.SinCos(MathF.Tau * i / sides + turn * MathF.PI / 180);
            points[i] = new(x + radius * cos, y + radius * sin);
        }
        return Polygon(points);
    }

    /// <summary>
    /// The width is measured at the corners. Along flat sides the band is thinner: four sides and a
    /// width of 10 give about 7.
    /// </summary>
    public static Shape Ring(float x, float y, float radius, float width, int sides = 48, float turn = 0) =>
        Disc(x, y, radius, sides, turn) - Disc(x, y, radius - width, sides, turn);

    /// <summary>A slice of a disc, in degrees clockwise from the right.</summary>
    public static Shape Wedge(float x, float y, float radius, float from, float to)
    {
        const int Steps = 12;
        var points = new Vector2[Steps + 2];
        points[0] = new(x, y);
        // Twelve steps need thirteen points on the arc, and the middle is one more. From 0 to 90
        // degrees they stand 7.5 degrees apart.
        for (int i = 0; i <= Steps; i++)
        {
            var (sin, cos) = MathF.SinCos((from + (to - from) * i / Steps) * MathF.PI / 180);
            points[i + 1] = new(x + radius * cos, y + radius * sin);
        }
        return Polygon(points);
    }

    /// <summary>A line of even width along points given as pairs of numbers.</summary>
    public static Shape Line(float width, params ReadOnlySpan<float> xy)
    {
        var path = new PathD(xy.Length / 2);
        // Numbers must come in pairs here: unlike in Points, an odd count reads past the end and
        // throws.
        for (int i = 0; i < xy.Length; i += 2) path.Add(new PointD(xy[i], xy[i + 1]));
        // Inflating moves the edge out on both sides of the line, hence half the width. Butt ends
        // stop at the first and last points.
        return new(Clipper.InflatePaths([path], width / 2, JoinType.Miter, EndType.Butt, 4, Digits));
    }

    public static Shape Text(TextLine line, float x, float y)
    {
        var paths = new PathsD();
        foreach (var contour in line.Contours(x, y))
            paths.Add([.. contour.Select(p => new PointD(p.X, p.Y))]);
        // Turning y over has turned the outlines round, holes and all, so the winding still tells them apart.
        return new(Clipper.Union(paths, [], FillRule.NonZero, Digits));
    }

    public static Shape operator +(Shape a, Shape b) => new(Clipper.Union(a.paths, b.paths, FillRule.NonZero, Digits));

    public static Shape operator -(Shape a, Shape b) => new(Clipper.Difference(a.paths, b.paths, FillRule.NonZero, Digits));

    public static Shape operator &(Shape a, Shape b) => new(Clipper.Intersect(a.paths, b.paths, FillRule.NonZero, Digits));

    /// <summary>What belongs to one of the two only: puts holes into outlines.</summary>
    public static Shape Xor(Shape a, Shape b) => new(Clipper.Xor(a.paths, b.paths, FillRule.NonZero, Digits));

    /// <summary>Larger all round, or smaller; corners stay pointed.</summary>
    public Shape Grow(float by) => new(Clipper.InflatePaths(paths, by, JoinType.Miter, EndType.Polygon, 2.4, Digits));

    public Shape Map(Matrix3x2 map)
    {
        var mapped = new PathsD(paths.Count);
        foreach (var path in paths)
        {
            var turned = new PathD(path.Count);
            foreach (var p in path)
            {
                var v = Vector2.Transform(new Vector2((float)p.x, (float)p.y), map);
                turned.Add(new PointD(v.X, v.Y));
            }
            mapped.Add(turned);
        }
        // A reflection turns the winding round. Reversing the points restores it; otherwise Sweep,
        // which counts this outline together with freshly made ones, would have them cancel each
        // other where they overlap.
        if (map.GetDeterminant() < 0)
            foreach (var path in mapped) path.Reverse();
        return new(mapped);
    }

    public Shape Move(float x, float y) => Map(Matrix3x2.CreateTranslation(x, y));

    /// <summary>
    /// Positive degrees turn clockwise on the screen, because y runs downwards.
    /// </summary>
    public Shape Turn(float degrees, float x, float y) => Map(Matrix3x2.CreateRotation(degrees * MathF.PI / 180, new Vector2(x, y)));

    /// <summary>
    /// Sends x to 2 * axis - x: with the axis at 50, a point at 70 lands on 30.
    /// </summary>
    public Shape MirrorX(float axis) => Map(new Matrix3x2(-1, 0, 0, 1, 2 * axis, 0));

    /// <summary>The shape drawn along a way: what a raised letter covers with its sides.</summary>
    public Shape Sweep(float x, float y)
    {
        var pattern = new PathD { new PointD(0, 0), new PointD(x, y) };
        // Copies the list, so that the additions below do not end up in this shape's own paths.
        var swept = new PathsD(paths);
        // The sum of the way and an outline is the band which that outline passes over. Together
        // with the shape at its start and at its end, those bands cover everything on the way.
        foreach (var path in paths) swept.AddRange(Minkowski.Sum(pattern, path, true, Digits));
        return new(Clipper.Union(swept, Move(x, y).paths, FillRule.NonZero, Digits));
    }

    public SKPath ToPath()
    {
        // The caller owns the path returned and has to dispose of it. Holes stay open under Skia's
        // default winding fill because they run against their outlines.
        using var path = new SKPathBuilder();
        foreach (var contour in Contours) path.AddPoly([.. contour.Select(p => new SKPoint(p.X, p.Y))], true);
        return path.Detach();
    }

    public (float Left, float Top, float Right, float Bottom) Bounds()
    {
        var b = Clipper.GetBounds(paths);
        return ((float)b.left, (float)b.top, (float)b.right, (float)b.bottom);
    }
}
