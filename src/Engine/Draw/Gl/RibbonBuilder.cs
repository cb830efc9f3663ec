using System.Numerics;

namespace Tarvik.Engine;

/// <summary>
/// Turns lines, trails and particles toward the camera: quads in one shared mesh, in the frame around the camera,
/// made anew for every camera.
/// </summary>
internal sealed class RibbonBuilder
{
    private const int MostQuads = 8192;

    /// <summary>Particles fainter than this can't be seen.</summary>
    private const float Faintest = 0.02f;

    /// <summary>Among particles that come or go by lot, so many are half there.</summary>
    private const float Change = 0.2f;

    private Vector3 eye;
    private Vector3 right;
    private Vector3 up;
    private Vector3 forward;

    /// <summary>Half the picture's width and height at distance 1.</summary>
    private Vector2 slope;
    private int quads;

    private float nearness;

    /// <summary>What particles would cover of the picture, and their lots.</summary>
    private readonly (float Share, float Lot)[] weighed = new (float, float)[MostQuads];
    private int weighedCount;

    /// <summary>Of particles that cover more of the picture than this, only some are drawn.</summary>
    private float drawn;

    public DynamicMesh Mesh { get; } = new(MostQuads * 4, DynamicMesh.QuadIndices(MostQuads));

    /// <param name="isHigh">Weak machines let clouds fade from farther away.</param>
    public void Begin(Camera camera, Vector3 from, bool isHigh)
    {
        nearness = isHigh ? 1 : 1.8f;
        eye = from;
        right = camera.Object.Right;
        up = camera.Object.Up;
        forward = camera.Object.Forward;
        float high = MathF.Tan(camera.FieldOfView * Maths.DegreesToRadians / 2);
        slope = new Vector2(high * camera.Aspect, high);
        quads = 0;
        weighedCount = 0;
        drawn = 1;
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

    /// <summary>To be asked about all clouds before the first one is added.</summary>
    public void Weigh(ParticleSystem system)
    {
        for (int i = 0; i < system.Count && weighedCount < MostQuads; i++)
        {
            ref readonly var p = ref system.Particles[i];
            float share = ShareOfPicture(p.Position - eye, HalfOf(system, p));
            if (share > 0) weighed[weighedCount++] = (share, LotOf(p));
        }
    }

    /// <param name="most">Where they would fill the picture more often, fewer of them are drawn, and thicker.</param>
    public void LimitLayers(float most)
    {
        drawn = 1;
        if (Layers() <= most) return;
        // A few large ones may fill more than their number tells, so it is tried out.
        drawn = 0;
        for (float step = 0.5f; step > 0.0001f; step /= 2)
        {
            drawn += step;
            if (Layers() > most) drawn -= step;
        }
    }

    /// <summary>How often those that are drawn fill the picture.</summary>
    private float Layers()
    {
        float sum = 0;
        for (int i = 0; i < weighedCount; i++)
        {
            var (share, lot) = weighed[i];
            sum += share * SizeLeft(Presence(LeftOf(share), lot));
        }
        return sum;
    }

    /// <summary>How it lies is its lot.</summary>
    private static float LotOf(in ParticleSystem.Particle p) => p.Angle / 360;

    /// <summary>How many are left of those that cover so much: a fire far away stays while a cloud before the camera thins.</summary>
    private float LeftOf(float share) => MathF.Min(drawn / share, 1);

    /// <summary>Of a quad's area: however faint, it would cost as much as others, so it also shrinks.</summary>
    private static float SizeLeft(float presence) => MathF.Min(2 * presence, 1);

    private static float Presence(float left, float lot) => Math.Clamp((left * (1 + Change) - lot) / Change, 0, 1);

    private static float HalfOf(ParticleSystem system, in ParticleSystem.Particle p) =>
        (system.StartSize + (system.EndSize - system.StartSize) * p.Age / p.Life) * p.Size * system.Scale / 2;

    /// <summary>What a quad covers of the picture; nothing if it is so near that it isn't drawn.</summary>
    private float ShareOfPicture(Vector3 at, float half)
    {
        float ahead = Vector3.Dot(at, forward);
        if (ahead <= 0 || Billboard.Clearness(at, half * nearness) <= 0) return 0;
        float x = Vector3.Dot(at, right) / (ahead * slope.X), y = Vector3.Dot(at, up) / (ahead * slope.Y);
        float wide = half / (ahead * slope.X), high = half / (ahead * slope.Y);
        return MathF.Max(0, MathF.Min(x + wide, 1) - MathF.Max(x - wide, -1))
            * MathF.Max(0, MathF.Min(y + high, 1) - MathF.Max(y - high, -1)) / 4;
    }

    public (int First, int Count) Add(ParticleSystem system)
    {
        int first = quads;
        float ground = system.Ground - eye.Y;
        for (int i = 0; i < system.Count && quads < MostQuads; i++)
        {
            ref readonly var p = ref system.Particles[i];
            float t = p.Age / p.Life;
            float half = HalfOf(system, p);
            var at = p.Position - eye;
            var color = Color.Lerp(system.StartColor, system.EndColor, t);
            color.A *= Billboard.Clearness(at, half * nearness);
            if (drawn < 1 && ShareOfPicture(at, half) is var share and > 0)
            {
                // Those that are left do some of the others' work.
                float left = LeftOf(share), presence = Presence(left, LotOf(p));
                color.A = (1 - MathF.Pow(MathF.Max(1 - color.A, 0), 1 / MathF.Sqrt(left))) * presence;
                half *= MathF.Sqrt(SizeLeft(presence));
            }
            if (color.A < Faintest) continue;
            var (sin, cos) = MathF.SinCos(p.Angle * Maths.DegreesToRadians);
            var x = (right * cos + up * sin) * half;
            var y = (up * cos - right * sin) * half;
            int v = quads++ * 4;
            Set(v, at - x + y, new Vector2(0, 1));
            Set(v + 1, at + x + y, Vector2.One);
            Set(v + 2, at - x - y, Vector2.Zero);
            Set(v + 3, at + x - y, new Vector2(1, 0));
            for (int corner = v; corner < v + 4; corner++)
                Mesh.Positions[corner] = Billboard.OverGround(Mesh.Positions[corner], Mesh.Positions[corner].Y, ground);
            Mesh.Colors.AsSpan(v, 4).Fill(new Color32(color));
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
