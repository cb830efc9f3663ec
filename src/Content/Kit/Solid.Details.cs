using System.Numerics;

namespace Tarvik.Content.Kit;

/// <summary>
/// Details worked into a face that is chosen by the direction it looks to, so that they survive a change of shape.
/// Where no face looks that way, or it is too small for the margin, nothing happens.
/// </summary>
public sealed partial class Solid
{
    /// <summary>Raises (or, with a negative height, sinks) the middle of a face; the step has a chamfered lip.</summary>
    /// <param name="margin">Width of the rim that stays.</param>
    public Solid Plate(Vector3 direction, float margin, float height, Paint? top = null, Paint? wall = null)
    {
        if (FindInner(direction, margin) is not var (face, inner)) return this;
        var normal = face.Normal;
        float lip = MathF.Abs(height) * .45f;
        Faces.Remove(face);
        AddRim(face, inner);

        // A raised plate climbs, then narrows; a sunk one narrows all the way down.
        float turn = height < 0 ? height * .15f : height - lip;
        var middle = Array.ConvertAll(inner, p => p + normal * turn);
        var cap = Array.ConvertAll(Polygon.Inset(inner, normal, lip), p => p + normal * height);
        var group = new SmoothGroup();
        var wallPaint = wall ?? top ?? face.Paint;
        AddWall(inner, middle, wallPaint, group);
        AddWall(middle, cap, wallPaint, group);
        Faces.Add(new Face(cap, top ?? face.Paint, group));
        return this;
    }

    /// <summary>A V-shaped groove around the middle of a face.</summary>
    public Solid Groove(Vector3 direction, float margin, float width = .035f, Paint? inside = null)
    {
        if (FindInner(direction, margin) is not var (face, inner)) return this;
        var normal = face.Normal;
        var dark = face.Paint with { Color = face.Paint.Color * .34f, Gloss = .2f };
        Faces.Remove(face);
        AddRim(face, inner);
        var bottom = Array.ConvertAll(Polygon.Inset(inner, normal, width * .5f), p => p - normal * width * .8f);
        var cap = Polygon.Inset(inner, normal, width);
        var group = new SmoothGroup();
        AddWall(inner, bottom, dark, group);
        AddWall(bottom, cap, dark, group);
        Faces.Add(new Face(cap, inside ?? face.Paint, new SmoothGroup()));
        return this;
    }

    /// <summary>A straight dark joint across a face, which leaves two panels.</summary>
    /// <param name="axis">The joint runs square to this direction.</param>
    /// <param name="at">Where along the axis, 0 to 1.</param>
    /// <param name="beyond">Paints the panel behind the joint.</param>
    public Solid Seam(Vector3 direction, Vector3 axis, float at, float width = .035f, Paint? beyond = null)
    {
        if (Find(direction) is not { } face) return this;
        var normal = face.Normal;
        axis = Vector3.Normalize(axis - normal * Vector3.Dot(axis, normal));
        var (low, high) = Extent(face.Points, axis);
        float place = low + (high - low) * at;
        List<Vector3> outline = [.. face.Points];
        Faces.Remove(face);
        void Panel(List<Vector3> points, Paint paint)
        {
            points = Polygon.Clean(points, 1e-4f);
            if (points.Count > 2) Faces.Add(new Face([.. points], paint, face.Group));
        }
        var near = Polygon.Cut(outline, axis, place - width / 2);
        var far = Polygon.Cut(outline, -axis, -(place + width / 2));
        var joint = Polygon.Cut(Polygon.Cut(outline, axis, place + width / 2), -axis, -(place - width / 2));
        Panel(near, face.Paint);
        Panel(far, beyond ?? face.Paint);
        Panel(joint, face.Paint with { Color = face.Paint.Color * .3f, Gloss = .2f });
        return this;
    }

    /// <summary>Slanted warning stripes on the middle of a face.</summary>
    public Solid Stripes(Vector3 direction, float margin, float pitch, Paint paint)
    {
        if (FindInner(direction, margin) is not var (face, inner)) return this;
        var normal = face.Normal;
        var along = Vector3.Normalize(face.Points[1] - face.Points[0]);
        var across = Vector3.Normalize(along + Vector3.Cross(normal, along));
        var (low, high) = Extent(inner, across);
        var group = new SmoothGroup();
        for (float d = low + pitch * .25f; d < high; d += pitch)
        {
            var stripe = Polygon.Clean(Polygon.Cut(Polygon.Cut([.. inner], across, d + pitch * .5f), -across, -d), .004f);
            if (stripe.Count > 2) Faces.Add(new Face([.. stripe.Select(p => p + normal * .012f)], paint, group));
        }
        return this;
    }

    /// <summary>A sunk bay with slats across it that follow the outline of the face.</summary>
    /// <param name="along">Slats run square to the longest side instead of beside it.</param>
    public Solid Vent(Vector3 direction, float margin, float depth, int slats, Paint dark, Paint slat, bool along = false)
    {
        if (FindInner(direction, margin) is not var (face, inner)) return this;
        var normal = face.Normal;
        var longest = Vector3.Zero;
        for (int i = 0; i < inner.Length; i++)
        {
            var side = inner[(i + 1) % inner.Length] - inner[i];
            if (side.Length() > longest.Length()) longest = side;
        }
        longest = Vector3.Normalize(longest);
        var across = along ? longest : Vector3.Cross(normal, longest);
        var (low, high) = Extent(inner, across);
        float step = (high - low) / slats;
        Plate(direction, margin, -depth, dark, face.Paint.Dim(.6f));

        for (int i = 0; i < slats; i++)
        {
            var strip = Polygon.Cut(Polygon.Cut([.. inner], across, low + step * (i + .78f)), -across, -(low + step * (i + .22f)));
            strip = Polygon.Clean(strip, .004f);
            if (strip.Count < 3) continue;
            var group = new SmoothGroup();
            var foot = strip.ConvertAll(p => p - normal * depth).ToArray();
            var top = Array.ConvertAll(Polygon.Inset([.. strip], normal, step * .06f), p => p - normal * depth * .15f);
            for (int k = 0; k < foot.Length; k++)
            {
                int j = (k + 1) % foot.Length;
                var side = foot[j] - foot[k];
                // The short ends touch the walls of the bay and are never seen.
                bool isLongSide = MathF.Abs(Vector3.Dot(side, across)) < side.Length() * .5f;
                if (isLongSide) Faces.Add(new Face([foot[k], foot[j], top[j], top[k]], slat, group));
            }
            Faces.Add(new Face(top, slat, group));
        }
        return this;
    }

    /// <summary>Scatters small boxes and caps over a face: machinery seen from afar.</summary>
    public Solid Greeble(Vector3 direction, int count, float size, int seed, params Paint[] paints)
    {
        if (Find(direction) is not { } face) return this;
        var random = new Random(seed);
        var normal = face.Normal;
        var u = Vector3.Normalize(face.Points[1] - face.Points[0]);
        var v = Vector3.Cross(normal, u);
        var (u0, u1) = Extent(face.Points, u);
        var (v0, v1) = Extent(face.Points, v);
        float height = Vector3.Dot(face.Points[0], normal);
        var basis = new Matrix4x4(u.X, u.Y, u.Z, 0, normal.X, normal.Y, normal.Z, 0, -v.X, -v.Y, -v.Z, 0, 0, 0, 0, 1);
        int placed = 0;
        for (int tries = 0; placed < count && tries < count * 12; tries++)
        {
            float w = size * (.35f + random.NextSingle());
            float l = size * (.35f + random.NextSingle());
            float h = size * (.15f + .4f * random.NextSingle());
            var at = normal * height + u * (u0 + (u1 - u0) * random.NextSingle()) + v * (v0 + (v1 - v0) * random.NextSingle());
            if (!IsInside(face, normal, at, MathF.Max(w, l) * .55f)) continue;
            placed++;
            var paint = paints[random.Next(paints.Length)];
            var item = random.Next(4) == 0
                ? Prism(paint, 8, w * .4f, w * .36f, h, h * .2f)
                : Box(paint, size * .06f, 0, h / 2, 0, w, h, l);
            Add(item.Apply(basis).Move(at));
        }
        return this;
    }

    /// <summary>The face that looks a way: large ones win over exact ones.</summary>
    private Face? Find(Vector3 direction)
    {
        direction = Vector3.Normalize(direction);
        Face? best = null;
        float most = 0;
        foreach (var face in Faces)
        {
            var area = face.Area;
            float size = area.Length();
            float cosine = Vector3.Dot(area, direction) / (size + 1e-12f);
            if (cosine <= .5f) continue;
            float score = MathF.Pow(cosine, 6) * MathF.Sqrt(size);
            if (score <= most) continue;
            most = score;
            best = face;
        }
        return best;
    }

    /// <summary>A face and the loop that runs inside its border at a distance; none when the face is too small for that.</summary>
    private (Face Face, Vector3[] Inner)? FindInner(Vector3 direction, float margin)
    {
        if (Find(direction) is not { } face) return null;
        var normal = face.Normal;
        List<Vector3> inner = [.. face.Points];
        for (int i = 0; i < face.Points.Length; i++)
        {
            var corner = face.Points[i];
            var side = face.Points[(i + 1) % face.Points.Length] - corner;
            if (side.Length() < 1e-4f) continue;
            var outward = Vector3.Cross(Vector3.Normalize(side), normal);
            inner = Polygon.Cut(inner, outward, Vector3.Dot(outward, corner) - margin);
            if (inner.Count < 3) return null;
        }
        inner = Polygon.Clean(inner, margin * .15f + .003f);
        return inner.Count < 3 ? null : (face, [.. inner]);
    }

    /// <summary>Fills the space between a face's border and a loop inside it, which may have fewer corners.</summary>
    private void AddRim(Face face, Vector3[] inner)
    {
        var outer = face.Points;
        int a = 0, b = 0;
        for (int k = 1; k < inner.Length; k++)
        {
            if (Vector3.DistanceSquared(inner[k], outer[0]) < Vector3.DistanceSquared(inner[b], outer[0])) b = k;
        }
        int outerDone = 0, innerDone = 0;
        while (outerDone < outer.Length || innerDone < inner.Length)
        {
            var (p, q) = (outer[a], inner[b]);
            var nextP = outer[(a + 1) % outer.Length];
            var nextQ = inner[(b + 1) % inner.Length];
            bool stepOuter = innerDone >= inner.Length
                || outerDone < outer.Length && Vector3.DistanceSquared(nextP, q) <= Vector3.DistanceSquared(nextQ, p);
            if (stepOuter)
            {
                Faces.Add(new Face([p, nextP, q], face.Paint, face.Group));
                a = (a + 1) % outer.Length;
                outerDone++;
            }
            else
            {
                Faces.Add(new Face([p, nextQ, q], face.Paint, face.Group));
                b = (b + 1) % inner.Length;
                innerDone++;
            }
        }
    }

    private static (float Low, float High) Extent(Vector3[] points, Vector3 axis)
    {
        float low = float.MaxValue, high = float.MinValue;
        foreach (var point in points)
        {
            float at = Vector3.Dot(point, axis);
            low = MathF.Min(low, at);
            high = MathF.Max(high, at);
        }
        return (low, high);
    }

    private static bool IsInside(Face face, Vector3 normal, Vector3 point, float margin)
    {
        for (int i = 0; i < face.Points.Length; i++)
        {
            var side = Vector3.Normalize(face.Points[(i + 1) % face.Points.Length] - face.Points[i]);
            if (Vector3.Dot(point - face.Points[i], Vector3.Cross(side, normal)) >= -margin) return false;
        }
        return true;
    }
}
