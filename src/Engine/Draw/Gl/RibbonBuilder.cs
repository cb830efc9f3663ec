using System.Numerics;

namespace Tarvik.Engine;

/// <summary>
/// Turns lines, trails and particles toward the camera: quads in one shared mesh, in the frame around the camera,
/// made anew for every camera.
/// </summary>
internal sealed class RibbonBuilder
{
    private const int MostQuads = 8192;
    private Vector3 eye;
    private Vector3 right;
    private Vector3 up;
    private int quads;

    public DynamicMesh Mesh { get; } = new(MostQuads * 4, DynamicMesh.QuadIndices(MostQuads));

    public void Begin(Camera camera, Vector3 from)
    {
        eye = from;
        right = camera.Object.Right;
        up = camera.Object.Up;
        quads = 0;
    }

    public void End()
    {
        if (quads == 0) return;
        Mesh.IndexCount = quads * 6;
        Mesh.Changed();
    }

    /// <summary>Returns the place of its indices in the mesh, and how many they are.</summary>
    public (int First, int Count) Add(LineRenderer line)
    {
        int first = quads;
        if (line.Count < 2) return default;
        var toWorld = line.Object.LocalToWorld;
        var before = Place(line, 0, toWorld);
        var here = before;
        for (int i = 0; i < line.Count; i++)
        {
            var after = Place(line, Math.Min(i + 1, line.Count - 1), toWorld);
            float t = (float)i / (line.Count - 1);
            AddPoint(i, here, after - before, line.Width / 2, t, Color.Lerp(line.StartColor, line.EndColor, t));
            before = here;
            here = after;
        }
        return (first * 6, (quads - first) * 6);
    }

    public (int First, int Count) Add(TrailRenderer trail)
    {
        int first = quads;
        if (trail.Count < 2) return default;
        var points = trail.Points;
        for (int i = 0; i < trail.Count; i++)
        {
            float t = (float)i / (trail.Count - 1);
            var along = points[Math.Min(i + 1, trail.Count - 1)] - points[Math.Max(i - 1, 0)];
            float width = trail.StartWidth + (trail.EndWidth - trail.StartWidth) * t;
            AddPoint(i, points[i] - eye, along, width / 2, t, Color.Lerp(trail.StartColor, trail.EndColor, t));
        }
        return (first * 6, (quads - first) * 6);
    }

    public (int First, int Count) Add(ParticleSystem system)
    {
        int first = quads;
        float ground = system.Ground - eye.Y;
        for (int i = 0; i < system.Count && quads < MostQuads; i++)
        {
            ref readonly var p = ref system.Particles[i];
            float t = p.Age / p.Life;
            float half = (system.StartSize + (system.EndSize - system.StartSize) * t) * p.Size * system.Scale / 2;
            var (sin, cos) = MathF.SinCos(p.Angle * Maths.DegreesToRadians);
            var x = (right * cos + up * sin) * half;
            var y = (up * cos - right * sin) * half;
            var at = p.Position - eye;
            int v = quads++ * 4;
            Set(v, at - x + y, new Vector2(0, 1));
            Set(v + 1, at + x + y, Vector2.One);
            Set(v + 2, at - x - y, Vector2.Zero);
            Set(v + 3, at + x - y, new Vector2(1, 0));
            for (int corner = v; corner < v + 4; corner++) Mesh.Positions[corner] = Billboard.OverGround(Mesh.Positions[corner], Mesh.Positions[corner].Y, ground);
            Mesh.Colors.AsSpan(v, 4).Fill(new Color32(Color.Lerp(system.StartColor, system.EndColor, t)));
        }
        return (first * 6, (quads - first) * 6);
    }

    private Vector3 Place(LineRenderer line, int i, in Matrix4x4 toWorld) =>
        (line.UseWorldSpace ? line.Points[i] : Vector3.Transform(line.Points[i], toWorld)) - eye;

    /// <summary>Closes the band from the point before, and opens the next one.</summary>
    private void AddPoint(int index, Vector3 at, Vector3 along, float half, float t, Color color)
    {
        var side = Maths.NormalizeOrZero(Vector3.Cross(along, at)) * half;
        var packed = new Color32(color);
        if (index > 0)
        {
            int end = quads * 4;
            Set(end + 1, at + side, new Vector2(t, 1));
            Set(end + 3, at - side, new Vector2(t, 0));
            Mesh.Colors[end + 1] = packed;
            Mesh.Colors[end + 3] = packed;
            quads++;
        }
        if (quads == MostQuads) quads--;
        int start = quads * 4;
        Set(start, at + side, new Vector2(t, 1));
        Set(start + 2, at - side, new Vector2(t, 0));
        Mesh.Colors[start] = packed;
        Mesh.Colors[start + 2] = packed;
    }

    private void Set(int vertex, Vector3 position, Vector2 uv)
    {
        Mesh.Positions[vertex] = position;
        Mesh.Uvs[vertex] = uv;
    }
}
