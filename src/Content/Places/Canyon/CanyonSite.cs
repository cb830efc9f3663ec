using System.Numerics;
using Tarvik.Content.Kit;
using Tarvik.Engine;

namespace Tarvik.Content;

/// <summary>Where things can stand in the canyon, and the stretches that they are joined into.</summary>
internal sealed class CanyonSite(Arrangement room)
{
    public static readonly Course Way = Level4.Course;

    /// <summary>Large things, seen from far away.</summary>
    public Slices Large { get; } = new(room, 240);

    /// <summary>What nobody misses from farther away.</summary>
    public Slices Small { get; } = new(room, 120, 700);

    public void Finish()
    {
        Large.Finish();
        Small.Finish();
    }

    /// <summary>A lamp with its halo and the light that it throws around.</summary>
    /// <param name="light">Linear colour.</param>
    public void Light(Vector3 at, Vector3 light, float range, float halo = 0)
    {
        room.AddLamp(at, light, range);
        if (halo > 0) Small.Add(Halo, Matrix4x4.CreateScale(halo) * Matrix4x4.CreateTranslation(at), SurfaceKind.Glow);
    }

    /// <summary>Shade between the parts of a piece, and from the ground it stands on.</summary>
    public static Mesh Shaded(Solid solid, float reach, float maxEdge = 0, float shade = .2f)
    {
        var mesh = Mesh.From(solid, maxEdge, shade);
        Occlusion.Bake([mesh], reach, 32, .2f);
        return mesh;
    }

    /// <summary>How far beside the line the wall stands at a height over the ground; a side is -1 or 1.</summary>
    public static float WallAt(float z, int side, float height)
    {
        var section = Way.SectionAt(z);
        float off = section.Half;
        while (off < 420 && CanyonRock.Distance(new(section.Center.X + side * off, section.Bottom + height, z)) > 0) off += 2;
        return off;
    }

    /// <summary>A place given by what it lies beside and above.</summary>
    public static Vector3 At(float aside, float height, float z)
    {
        var section = Way.SectionAt(z);
        return new Vector3(section.Center.X + aside, section.Bottom + height, z);
    }

    /// <summary>On the ground.</summary>
    public static Vector3 Foot(float aside, float z)
    {
        float x = Way.CenterAt(z).X + aside;
        return new Vector3(x, Way.GroundAt(x, z), z);
    }

    private static readonly Mesh Halo = new Air().Disc(default, -Vector3.UnitZ, 1, new(1, .55f, .2f), .5f).ToMesh();
}
