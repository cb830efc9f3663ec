using System.Numerics;

namespace Tarvik.Content.Kit;

/// <summary>A camera in our left-handed world.</summary>
/// <param name="FieldOfView">From the bottom to the top of the picture, in degrees.</param>
/// <param name="Roll">Tips the picture, in degrees.</param>
public readonly record struct StudioCamera(Vector3 Eye, Vector3 Target, float FieldOfView = 35, float Roll = 0)
{
    /// <summary>Distances between which things vanish in the sky's colour; none by default.</summary>
    public Vector2 Fog { get; init; } = new(1e8f, 2e8f);

    /// <summary>Looks at figures so that they just fill the picture.</summary>
    /// <param name="turn">Degrees around the figure: 0 sees the front of one that looks to +z, 90 its left side, 180 its back.</param>
    /// <param name="height">Degrees above the horizon.</param>
    /// <param name="margin">1 leaves no border.</param>
    public static StudioCamera Around(
        IEnumerable<StudioFigure> figures, float turn, float height, float aspect = 1, float fieldOfView = 28, float margin = 1.06f)
    {
        var points = figures.SelectMany(f => f.Corners()).ToArray();
        var low = points.Aggregate(Vector3.Min);
        var high = points.Aggregate(Vector3.Max);
        var (sinTurn, cosTurn) = MathF.SinCos(turn * MathF.PI / 180);
        var (sinHeight, cosHeight) = MathF.SinCos(height * MathF.PI / 180);
        var away = new Vector3(-sinTurn * cosHeight, sinHeight, cosTurn * cosHeight);
        var target = (low + high) / 2;
        var camera = new StudioCamera(target + away, target, fieldOfView);
        var (right, up, forward) = camera.Axes();

        // The middle of what is seen, then the distance at which the last point fits.
        float[] across = Array.ConvertAll(points, p => Vector3.Dot(p - target, right));
        float[] upright = Array.ConvertAll(points, p => Vector3.Dot(p - target, up));
        target += right * (across.Min() + across.Max()) / 2 + up * (upright.Min() + upright.Max()) / 2;
        float slope = MathF.Tan(fieldOfView * MathF.PI / 360) / margin;
        float distance = 0;
        foreach (var point in points)
        {
            var off = point - target;
            float needed = MathF.Max(MathF.Abs(Vector3.Dot(off, up)), MathF.Abs(Vector3.Dot(off, right)) / aspect) / slope;
            distance = MathF.Max(distance, needed - Vector3.Dot(off, forward));
        }
        return camera with { Eye = target + away * distance, Target = target };
    }

    /// <summary>Where a point is in the picture, from 0 to 1, to the right and down.</summary>
    public Vector2 Project(Vector3 point, float aspect)
    {
        var (right, up, forward) = Axes();
        var off = point - Eye;
        float high = 2 * MathF.Tan(FieldOfView * MathF.PI / 360) * Vector3.Dot(off, forward);
        return new(0.5f + Vector3.Dot(off, right) / (high * aspect), 0.5f - Vector3.Dot(off, up) / high);
    }

    internal (Vector3 Right, Vector3 Up, Vector3 Forward) Axes()
    {
        var forward = Vector3.Normalize(Target - Eye);
        var top = MathF.Abs(forward.Y) > .999f ? Vector3.UnitZ : Vector3.UnitY;
        var right = Vector3.Normalize(Vector3.Cross(top, forward));
        var up = Vector3.Cross(forward, right);
        var (sin, cos) = MathF.SinCos(Roll * MathF.PI / 180);
        return (right * cos + up * sin, up * cos - right * sin, forward);
    }
}
