using System.Numerics;
using Tarvik.Engine;

namespace Tarvik;

/// <summary>
/// Something so large that it is seen from farther away than the camera sees. Out there it comes along, smaller by as much
/// as it is nearer, so that it looks as if it stood in its place.
/// </summary>
public sealed class FarLandmark : Component
{
    /// <summary>It is never drawn farther away than this.</summary>
    private const float Farthest = 13000;

    public Vector3 Place;

    /// <summary>The light behind it, which faces the camera.</summary>
    public SceneObject? Dawn;

    protected override void Step()
    {
        var camera = GameController.TheCamera.Position;
        var way = Place - camera;
        float distance = new Vector2(way.X, way.Z).Length(), share = MathF.Min(Farthest / MathF.Max(distance, 1), 1);
        Object.Position = camera + way * share;
        Object.LocalScale = new Vector3(share);
        if (Dawn != null) Dawn.Rotation = Maths.LookRotation(way with { Y = 0 });
    }
}
