using System.Numerics;

namespace Tarvik.Content.Kit;

/// <summary>Solids as they look from far away.</summary>
public sealed partial class Solid
{
    /// <summary>
    /// Every shape as the box or wedge that fills most of it, without chamfers and details. What shines stays as it is.
    /// </summary>
    /// <param name="smallest">Shapes less long than this are left out.</param>
    public Solid Plain(float smallest)
    {
        var plain = new Solid();
        foreach (var shape in Faces.GroupBy(f => f.Group))
        {
            var faces = shape.ToList();
            if (faces[0].Paint.Emission > 0)
            {
                plain.Faces.AddRange(faces);
                continue;
            }
            var largest = faces.MaxBy(f => f.Area.LengthSquared())!;
            if (Blocked(faces, largest, smallest) is { } corners) plain.Add(Hull(largest.Paint, 0, corners));
        }
        return plain;
    }

    /// <summary>The eight corners that a shape reaches farthest to, seen square to its largest face; none if it is small or flat.</summary>
    private static Vector3[]? Blocked(List<Face> faces, Face largest, float smallest)
    {
        var up = largest.Normal;
        var side = Vector3.Zero;
        for (int i = 0; i < largest.Points.Length; i++)
        {
            var edge = largest.Points[(i + 1) % largest.Points.Length] - largest.Points[i];
            if (edge.LengthSquared() > side.LengthSquared()) side = edge;
        }
        side = Vector3.Normalize(side);
        var ahead = Vector3.Cross(up, side);
        var low = new Vector3(float.MaxValue);
        var high = new Vector3(float.MinValue);
        var points = new List<(Vector3 Point, Vector3 Local)>();
        foreach (var face in faces)
        {
            foreach (var point in face.Points)
            {
                var local = new Vector3(Vector3.Dot(point, side), Vector3.Dot(point, up), Vector3.Dot(point, ahead));
                low = Vector3.Min(low, local);
                high = Vector3.Max(high, local);
                points.Add((point, local));
            }
        }
        var size = high - low;
        if (size.Length() < smallest || MathF.Min(size.X, MathF.Min(size.Y, size.Z)) < size.Length() * .002f) return null;
        var corners = new Vector3[8];
        for (int i = 0; i < 8; i++)
        {
            var toward = new Vector3((i & 1) * 2 - 1, (i >> 1 & 1) * 2 - 1, (i >> 2) * 2 - 1) / size;
            corners[i] = points.MaxBy(p => Vector3.Dot(p.Local, toward)).Point;
        }
        return corners;
    }
}
