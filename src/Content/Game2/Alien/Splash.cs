using System.Numerics;
using Tarvik.Content.Kit;

namespace Tarvik.Content.Game2.Alien;

/// <summary>
/// Glass that froze while it flew. Sheets that thin out into arms, jets and drops: all land and all castles of the last
/// world are poured from these.
/// </summary>
internal static class Splash
{
    /// <summary>A place on the spine of a sheet.</summary>
    /// <param name="Out">Distance from the axis that the sheet stands around.</param>
    /// <param name="HalfWidth">Measured around the axis.</param>
    public readonly record struct Rib(float Out, float Y, float HalfWidth, float HalfDepth);

    /// <summary>A sheet around the y axis whose middle looks to +z, with round rims, closed at both ends.</summary>
    public static Skin Sheet(int sides, int stepsBetween, params Rib[] spine)
    {
        Rib[] ribs = Smoothed(spine, stepsBetween);
        var skin = new Skin(AlienPaints.Glass);
        for (int i = 0; i < ribs.Length; i++)
        {
            for (int k = 0; k < sides; k++) skin.Points.Add(OnRib(ribs, i, k * MathF.Tau / sides));
        }
        JoinLoops(skin, ribs.Length, sides);
        int tip = skin.Points.Count;
        int last = (ribs.Length - 1) * sides;
        skin.Points.Add(OnSpine(ribs[^1]));
        for (int k = 0; k < sides; k++) skin.Indices.AddRange([last + k, tip, last + (k + 1) % sides]);
        return skin;
    }

    /// <summary>A drop that has come off, a little longer than wide.</summary>
    public static Skin Drop(Vector3 at, float radius, float stretch = 1.15f, int level = 1) =>
        Skin.Blob(AlienPaints.Glass, level, _ => radius).Warp(p => new Vector3(p.X, p.Y * stretch, p.Z)).Move(at);

    /// <summary>A jet: radius by height, turned around the y axis.</summary>
    public static Skin Jet(int sides, int stepsBetween, params (float Radius, float Y)[] profile)
    {
        var curve = Solid.Curve(stepsBetween, Array.ConvertAll(profile, p => new Vector3(p.Radius, p.Y, 0)));
        var skin = new Skin(AlienPaints.Glass);
        foreach (var at in curve)
        {
            for (int k = 0; k < sides; k++)
            {
                float angle = k * MathF.Tau / sides;
                skin.Points.Add(new Vector3(at.X * MathF.Cos(angle), at.Y, at.X * MathF.Sin(angle)));
            }
        }
        JoinLoops(skin, curve.Length, sides);
        return skin;
    }

    /// <summary>Makes a skin of loops that were added one after the other, counter-clockwise seen from where they lead to.</summary>
    public static void JoinLoops(Skin skin, int loops, int around)
    {
        for (int i = 0; i + 1 < loops; i++)
        {
            for (int k = 0; k < around; k++)
            {
                int next = (k + 1) % around;
                int a = i * around + k, b = a + around, c = i * around + around + next, d = i * around + next;
                skin.Indices.AddRange([a, b, c, a, c, d]);
            }
        }
    }

    /// <summary>Painted with the sheen of the glass from one height to another.</summary>
    public static Mesh Painted(Skin skin, float foot, float tip) =>
        skin.ToMesh((p, n) => (AlienPaints.Sheen(Field.Step(foot, tip, p.Y), n), AlienPaints.Glass.Metal));

    /// <summary>
    /// The same for what rose high and thin: drawn out in fine flow lines, and lit at its edges, where the light comes out
    /// that glass carries within.
    /// </summary>
    public static Mesh DrawnOut(Skin skin, float foot, float tip)
    {
        var mesh = Painted(skin, foot, tip);
        foreach (ref var v in mesh.Vertices.AsSpan())
        {
            // Mirrored at the back, or the lines would close in a visible seam.
            float around = MathF.Abs(MathF.Atan2(v.Position.X, v.Position.Z));
            v.Uv = new Vector2(around * 1.1f, v.Position.Y / 2400);
            v.Tangent = Vector3.Normalize(new Vector3(v.Position.Z, 0, -v.Position.X + .001f));
            float edge = MathF.Pow(MathF.Abs(Vector3.Dot(v.Normal, v.Tangent)), 4) * Field.Step(foot - 60, foot + 160, v.Position.Y);
            v.Color = Mesh.Pack(Vector3.Lerp(new Vector3(v.Color.R, v.Color.G, v.Color.B) / 255, AlienPaints.Edge, .62f * edge), 1);
            v.Surface = v.Surface with { R = Surfaces.Ripples, A = 42 };
        }
        return mesh;
    }

    /// <summary>Light around something that shines: a soft ball, the same from every side.</summary>
    /// <param name="light">Linear colour; the strength is at most 6.</param>
    /// <param name="sizes">Balls within each other, as parts of the radius. Where one cuts through a wall, its rim shows.</param>
    public static Mesh Halo(Vector3 at, float radius, Vector3 light, float strength, params float[] sizes)
    {
        if (sizes.Length == 0) sizes = [1, .74f, .50f, .30f];
        var halo = new Air();
        for (int i = 0; i < sizes.Length; i++)
            halo.Ball(at, radius * sizes[i], light, strength * (.015f + .16f * i), radius * sizes[i] > 60 ? 2 : 1);
        return halo.ToMesh();
    }

    private static Vector3 OnSpine(Rib rib) => new(0, rib.Y, rib.Out);

    private static Vector3 OnRib(Rib[] ribs, int i, float angle)
    {
        Rib rib = ribs[i], before = ribs[Math.Max(i - 1, 0)], after = ribs[Math.Min(i + 1, ribs.Length - 1)];
        var along = Vector2.Normalize(new Vector2(after.Out - before.Out, after.Y - before.Y));
        float depth = rib.HalfDepth * MathF.Sin(angle);
        float radius = rib.Out + along.Y * depth;
        float turn = rib.HalfWidth * MathF.Cos(angle) / MathF.Max(rib.Out, 1);
        return new Vector3(radius * MathF.Sin(turn), rib.Y - along.X * depth, radius * MathF.Cos(turn));
    }

    /// <summary>The spine of a sheet as it is built, to set things on it.</summary>
    public static Rib[] Smoothed(Rib[] spine, int stepsBetween)
    {
        var line = Solid.Curve(stepsBetween, Array.ConvertAll(spine, r => new Vector3(r.Out, r.Y, 0)));
        var size = Solid.Curve(stepsBetween, Array.ConvertAll(spine, r => new Vector3(r.HalfWidth, r.HalfDepth, 0)));
        var ribs = new Rib[line.Length];
        for (int i = 0; i < ribs.Length; i++) ribs[i] = new Rib(line[i].X, line[i].Y, size[i].X, size[i].Y);
        return ribs;
    }
}
