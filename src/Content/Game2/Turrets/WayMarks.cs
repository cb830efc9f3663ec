using System.Numerics;
using Tarvik.Content.Kit;
using Tarvik.Engine;
using static Tarvik.Content.Kit.Solid;

namespace Tarvik.Content.Game2.Turrets;

/// <summary>
/// What shows the way to whoever walks: solid and dark with light on it, so that it stands out on snow, by night and in a street full of
/// colours.
/// </summary>
internal static class WayMarks
{
    private static readonly Paint Dark = new(0x10181E, .5f, .3f);

    /// <summary>Carries the fences of light; half of it stands in the ground, for slopes.</summary>
    public static ModelData Post()
    {
        var jade = new Paint(0x00FFB8, .5f, 0, .9f);
        var post = Lathe(Dark, 8, (0, -20), (3.4f, -20), (2.8f, 1), (1.9f, 3), (1.7f, 24), (2.6f, 26), (0, 26));
        foreach (float height in (ReadOnlySpan<float>)[7, 15])
            post.Add(Lathe(jade, 8, (1.6f, height - 1.1f), (2.3f, height - 1.1f), (2.3f, height + 1.1f), (1.6f, height + 1.1f)));
        post.Add(Lathe(jade, 8, (0, 25.5f), (2.2f, 26.5f), (1.6f, 29.5f), (0, 31)));
        return Single("Post", post, new Air().Disc(new Vector3(0, 28, 0), Vector3.UnitZ, 11, Paint.Hex(0x00FFB8), 1));
    }

    /// <summary>Points down at what waits to be ridden; its tip is the origin.</summary>
    public static ModelData Arrow()
    {
        Vector2[] shape = [new(0, 0), new(15, 15), new(6, 15), new(6, 31), new(-6, 31), new(-6, 15), new(-15, 15)];
        Vector2[] rim = [new(0, -4), new(20.5f, 17.5f), new(8.5f, 17.5f), new(8.5f, 33.5f), new(-8.5f, 33.5f), new(-8.5f, 17.5f), new(-20.5f, 17.5f)];
        var arrow = Extrude(Dark, 5, 0, rim);
        arrow.Add(Extrude(new Paint(0xFFB400, .5f, 0, .22f), 6.4f, .4f, shape));
        return Single("Arrow", arrow, new Air().Shaft(new Vector3(0, -70, 0), new Vector3(0, 420, 0), 34, 60, Paint.Hex(0xFFB020), 1.2f));
    }

    private static ModelData Single(string name, Solid solid, Air air) =>
        new([new NodeData(name, -1, Vector3.Zero, Quaternion.Identity, Vector3.One, Mesh.ToData((SurfaceKind.Solid, Mesh.From(solid)), (SurfaceKind.Glow, air.ToMesh())))], []);
}
