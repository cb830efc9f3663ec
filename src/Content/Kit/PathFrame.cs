using System.Numerics;

namespace Tarvik.Content.Kit;

/// <summary>Two directions square to a path, carried along it without twisting.</summary>
internal struct PathFrame
{
    private readonly Vector3[] path;

    public PathFrame(Vector3[] path, Vector3 up)
    {
        this.path = path;
        var start = Vector3.Normalize(path[1] - path[0]);
        Up = MathF.Abs(Vector3.Dot(start, up)) > .9f ? Vector3.UnitX : up;
    }

    public Vector3 Side { get; private set; }

    public Vector3 Up { get; private set; }

    /// <summary>Goes to a point of the path; to be called for each in turn.</summary>
    public void MoveTo(int point)
    {
        var along = Vector3.Normalize(path[Math.Min(point + 1, path.Length - 1)] - path[Math.Max(point - 1, 0)]);
        Side = Vector3.Normalize(Vector3.Cross(Up, along));
        Up = Vector3.Cross(along, Side);
    }
}
