using System.Numerics;
using Tarvik.Content.Kit;
using Tarvik.Engine;

namespace Tarvik.Content;

/// <summary>A place along a course while it is being furnished.</summary>
/// <param name="smallReach">From how far away small things are seen.</param>
internal class Site(Arrangement room, float smallReach)
{
    private static readonly Mesh Halo = new Air().Disc(default, -Vector3.UnitZ, 1, Vector3.One, .5f).ToMesh();

    private const float TileRadius = 120;

    private readonly List<(Vector3 At, float Range)> lamps = [];

    public Arrangement Room => room;

    /// <summary>Large things, seen from far away.</summary>
    public Slices Large { get; } = new(room, 240);

    /// <summary>What nobody misses from farther away.</summary>
    public Slices Small { get; } = new(room, 80, smallReach);

    public void Finish()
    {
        Large.Finish();
        Small.Finish();
    }

    /// <summary>
    /// A lamp and the light that it throws around. Where lamps stand close, one of them lights the place for all: only
    /// eight can reach a tile, and the game needs some for its own fires.
    /// </summary>
    /// <param name="light">Linear colour.</param>
    /// <param name="halo">Radius of the shine in the air.</param>
    public void Light(Vector3 at, Vector3 light, float range, float halo = 0)
    {
        if (!lamps.Exists(l => Vector3.Distance(l.At, at) < .62f * (TileRadius + (l.Range + range) / 2)))
        {
            lamps.Add((at, range));
            room.AddLamp(at, light, range);
        }
        if (halo <= 0) return;
        var shine = Halo.Apply(Matrix4x4.CreateScale(halo) * Matrix4x4.CreateTranslation(at));
        var color = Vector3.SquareRoot(light / MathF.Max(light.X, MathF.Max(light.Y, light.Z)));
        foreach (ref var v in shine.Vertices.AsSpan()) v.Color = Mesh.Pack(color, v.Color.A / 255f);
        Small.Cut(shine, SurfaceKind.Glow);
    }

    /// <summary>Shade between the parts of a piece.</summary>
    public static Mesh Shaded(Solid solid, float reach, float maxEdge = 0, float shade = .2f)
    {
        var mesh = Occlusion.Cull(Mesh.From(solid, maxEdge, shade));
        Occlusion.Bake([mesh], reach, 32, .2f);
        return mesh;
    }
}
