using System.Numerics;

namespace Tarvik.Content.Kit;

/// <summary>
/// A set of faces with modelling operations: shapes are made by the static methods, put together, bent and given
/// details. Every operation changes the solid and returns it, so that calls chain.
/// </summary>
public sealed partial class Solid
{
    public List<Face> Faces { get; private set; } = [];

    // ---------- putting together ----------

    public Solid Add(params Solid[] others)
    {
        foreach (var other in others) Faces.AddRange(other.Faces);
        return this;
    }

    /// <summary>A copy that can be changed by itself.</summary>
    public Solid Copy() => Regrouped(points => points);

    /// <summary>The mirror image at x = 0.</summary>
    public Solid Mirrored() => Regrouped(points =>
    {
        var mirrored = Array.ConvertAll(points, p => p with { X = -p.X });
        Array.Reverse(mirrored);
        return mirrored;
    });

    /// <summary>Adds the mirror image at x = 0.</summary>
    public Solid Both() => Add(Mirrored());

    private Solid Regrouped(Func<Vector3[], Vector3[]> change)
    {
        var groups = new Dictionary<SmoothGroup, SmoothGroup>();
        var copy = new Solid();
        foreach (var face in Faces)
        {
            if (!groups.TryGetValue(face.Group, out var group)) groups[face.Group] = group = new SmoothGroup();
            copy.Faces.Add(new Face(change(face.Points), face.Paint, group));
        }
        return copy;
    }

    // ---------- moving and bending ----------

    /// <summary>Moves every corner; the change must not turn the solid inside out.</summary>
    public Solid Warp(Func<Vector3, Vector3> change)
    {
        Faces = Faces.ConvertAll(f => f with { Points = Array.ConvertAll(f.Points, p => change(p)) });
        return this;
    }

    public Solid Apply(Matrix4x4 matrix) => Warp(p => Vector3.Transform(p, matrix));

    public Solid Move(float x, float y, float z) => Move(new Vector3(x, y, z));

    public Solid Move(Vector3 by) => Warp(p => p + by);

    public Solid Scale(float all) => Warp(p => p * all);

    /// <summary>Of the three factors none or two may be negative.</summary>
    public Solid Scale(float x, float y, float z) => Warp(p => p * new Vector3(x, y, z));

    /// <summary>Positive angles take y towards z: what looks up bows forward.</summary>
    public Solid RotX(float degrees, Vector3 about = default) => Apply(Matrix4x4.CreateRotationX(degrees * MathF.PI / 180, about));

    /// <summary>Positive angles take z towards x: what looks ahead turns right.</summary>
    public Solid RotY(float degrees, Vector3 about = default) => Apply(Matrix4x4.CreateRotationY(degrees * MathF.PI / 180, about));

    /// <summary>Positive angles take x towards y: what lies to the right rises.</summary>
    public Solid RotZ(float degrees, Vector3 about = default) => Apply(Matrix4x4.CreateRotationZ(degrees * MathF.PI / 180, about));

    /// <summary>Bends what lies above a height towards +z.</summary>
    public Solid Bend(float from, float degreesPerUnit)
    {
        float perUnit = degreesPerUnit * MathF.PI / 180;
        float radius = 1 / perUnit;
        return Warp(p =>
        {
            float angle = (p.Y - from) * perUnit;
            if (p.Y <= from) return p;
            return new Vector3(p.X, from + (radius - p.Z) * MathF.Sin(angle), radius - (radius - p.Z) * MathF.Cos(angle));
        });
    }

    // ---------- painting ----------

    public Solid Repaint(Paint paint) => Repaint(_ => paint);

    public Solid Repaint(Func<Face, Paint> choose)
    {
        Faces = Faces.ConvertAll(f => f with { Paint = choose(f) });
        return this;
    }

    /// <summary>Paints the faces that look roughly in a direction.</summary>
    /// <param name="cosine">How exactly: .7 takes all within 45 degrees, .95 within 18.</param>
    public Solid Repaint(Vector3 direction, Paint paint, float cosine = .7f)
    {
        direction = Vector3.Normalize(direction);
        return Repaint(f => Vector3.Dot(f.Normal, direction) > cosine ? paint : f.Paint);
    }
}
