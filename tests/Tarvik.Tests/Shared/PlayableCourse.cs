using System.Numerics;

namespace Tarvik.Tests.Shared;

/// <summary>
/// Asks a course whether all that stands on it can be played. Each game says what there is, where its robot can fly and
/// what blocks a shot; what makes a course fair is the same for both.
/// </summary>
internal sealed class PlayableCourse
{
    /// <summary>Shots and the lock-on reach so far beyond the room of flight.</summary>
    private const float Spread = 25;

    /// <summary>Distances before a target from which somebody must be able to hit it.</summary>
    private static readonly float[] Shots = [350, 250, 150];

    /// <summary>Something to be shot at, or to be flown through.</summary>
    /// <param name="Bodies">What shots meet.</param>
    /// <param name="Lock">Where missiles go to, if it can be locked on.</param>
    public sealed record Target(string Name, (Vector3 Center, float Radius)[] Bodies, Vector3? Lock = null);

    /// <summary>What burns, strikes or falls, at any of these places.</summary>
    public sealed record Hazard(string Name, Vector3[] Places, float Radius);

    /// <summary>The place nearest to a point at which the robot can be, at the point's depth of the course.</summary>
    public required Func<Vector3, Vector3> Nearest { get; init; }

    /// <summary>So far back along the way.</summary>
    public required Func<Vector3, float, Vector3> Before { get; init; }

    /// <summary>Whether no scenery stands between two points.</summary>
    public required Func<Vector3, Vector3, bool> IsFree { get; init; }

    public List<Target> Targets { get; } = [];

    public List<Hazard> Hazards { get; } = [];

    public List<string> Faults()
    {
        var faults = new List<string>();
        foreach (var target in Targets)
        {
            if (!Array.Exists(target.Bodies, b => Beyond(b.Center) <= b.Radius + Spread))
                faults.Add($"{target.Name}: out of reach by {target.Bodies.Min(b => Beyond(b.Center) - b.Radius):F0}");
            else if (!Array.Exists(target.Bodies, CanBeHit)) faults.Add($"{target.Name}: hidden");
            if (target.Lock is { } mark && !Array.Exists(target.Bodies, b => Vector3.Distance(b.Center, mark) <= b.Radius))
            {
                faults.Add(
                    $"{target.Name}: missiles go past it by {target.Bodies.Min(b => Vector3.Distance(b.Center, mark) - b.Radius):F0}");
            }
        }
        foreach (var hazard in Hazards)
        {
            if (!Array.Exists(hazard.Places, p => Beyond(p) <= hazard.Radius)) faults.Add($"{hazard.Name}: harms nobody");
        }
        return faults;
    }

    private float Beyond(Vector3 point) => Vector3.Distance(point, Nearest(point));

    private bool CanBeHit((Vector3 Center, float Radius) body) =>
        Array.Exists(Shots, distance => IsFree(Nearest(Before(body.Center, distance)), body.Center));
}
