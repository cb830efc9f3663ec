using System.Numerics;

namespace Tarvik.Content;

public enum ObstacleKind : byte
{
    /// <summary>Stands on the ground: a column, a trunk, a needle of rock.</summary>
    Pillar,

    /// <summary>Spans the corridor above the line of flight: a gantry, a bough, an arch.</summary>
    Beam,
}

/// <summary>Something solid within the corridor: a round bar from one point to another. What is seen must fill it.</summary>
/// <param name="Radius">Of what is seen.</param>
public readonly record struct Obstacle(ObstacleKind Kind, Vector3 From, Vector3 To, float Radius)
{
    /// <summary>From a point to the surface; negative inside.</summary>
    public float DistanceTo(Vector3 point)
    {
        var along = To - From;
        float t = along.LengthSquared() < 1e-6f ? 0 : Math.Clamp(Vector3.Dot(point - From, along) / along.LengthSquared(), 0, 1);
        return Vector3.Distance(point, From + along * t) - Radius;
    }
}

public enum FixtureKind : byte
{
    /// <summary>Comes when it is called: its place is only kept free and level.</summary>
    Figure,
    Car,

    // Traps.
    Turret,
    Jets,
    Block,
    Slab,

    // What shuts the way.
    Gate,
    Door,
    Wall,
    Iris,
}

/// <summary>
/// An object that the game sets up on the course, at a place in the numbers of the course's files: hundredths of a unit, y
/// down. The game sets them up in the order of their list.
/// </summary>
public readonly record struct Fixture(FixtureKind Kind, float FileX, float FileY, float FileZ, string Name = "")
{
    public float X => FileX / 100;

    public float Z => FileZ / 100;

    /// <summary>Height of the level ground below it; most stand on it.</summary>
    public float Ground { get; init; } = -FileY / 100;

    /// <summary>Radius of the level ground; it takes as much again to pass into the land around. What hangs has none.</summary>
    public float Pad { get; init; } = 40;
}
