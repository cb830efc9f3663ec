using System.Numerics;
using Tarvik.Content.Kit;
using Tarvik.Engine;
using static Tarvik.Content.Game2.Alien.AlienPaints;

namespace Tarvik.Content.Game2.Alien;

/// <summary>What stands beside the tube.</summary>
internal static class TubeFittings
{
    /// <summary>Where the ray hangs from, seen from the pole's pivot: the middle of the tube, over its axis.</summary>
    public static readonly Vector3 RayFrom = new(-306, 236, 0);

    /// <summary>"LightPolePrefab": an iron stalk from outside the trough that holds a drop of starlight over the way.</summary>
    public static ModelData LightPole()
    {
        var way = Solid.Curve(4, new Vector3(10, -150, 0), new Vector3(24, 40, 0), new Vector3(-20, 230, 0), new Vector3(-150, 330, 0), new Vector3(-270, 318, 0), new Vector3(-306, 276, 0));
        var pole = Solid.Tube(IronPlain, t => 13 - 9 * t, 6, way);
        pole.Add(Solid.Lathe(IronPlain, 10, (5, 262), (17, 256), (22, 244), (16, 240)).Move(RayFrom.X, 0, 0));
        var drop = Skin.Blob(Star, 1, d => 14 + 5 * MathF.Max(d.Y, 0)).Move(RayFrom).ToMesh();
        var solid = Mesh.From(pole, 0, .1f);
        var data = Mesh.ToData(
            (SurfaceKind.Solid, Mesh.Join(solid, drop)),
            (SurfaceKind.Glow, Splash.Halo(RayFrom, 90, new Vector3(1, .5f, .18f), .8f, 1, .45f)));
        return ModelData.Of("LightPole", data);
    }
}
