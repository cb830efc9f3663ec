using System.Numerics;

namespace Tarvik.Content.Kit;

/// <summary>
/// How the parts of a figure are turned: degrees about x, y and z, in their own frame and from their rest. Parts that are
/// not named keep their rest. <c>new Pose(flying) { ["HEAD"] = new(20, 0, 0) }</c> changes a copy.
/// </summary>
public sealed class Pose : Dictionary<string, Vector3>
{
    public Pose()
    {
    }

    public Pose(Pose other) : base(other)
    {
        foreach (var (part, move) in other.Moves) Moves[part] = move;
    }

    /// <summary>Parts that leave their place, in units.</summary>
    public Dictionary<string, Vector3> Moves { get; } = [];

    public Vector3 Turn(string part) => GetValueOrDefault(part);

    /// <summary>Roll about z first, then pitch about x, then yaw about y.</summary>
    public static Quaternion Rotation(Vector3 degrees)
    {
        var radians = degrees * (MathF.PI / 180);
        return Quaternion.CreateFromYawPitchRoll(radians.Y, radians.X, radians.Z);
    }

    /// <summary>The same pose seen in a mirror at x = 0.</summary>
    /// <param name="twin">From a part's name to that of its counterpart on the other side, or itself.</param>
    public Pose Mirrored(Func<string, string> twin)
    {
        var mirrored = new Pose();
        foreach (var (part, turn) in this) mirrored[twin(part)] = turn * new Vector3(1, -1, -1);
        foreach (var (part, move) in Moves) mirrored.Moves[twin(part)] = move * new Vector3(-1, 1, 1);
        return mirrored;
    }

    private Vector3 GetValueOrDefault(string part) => TryGetValue(part, out var turn) ? turn : default;
}
