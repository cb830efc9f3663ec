using System.Numerics;

namespace Tarvik.Content;

public enum ObstacleKind : byte
{
    /// <summary>Stands on the ground: a column, a trunk, a needle of rock.</summary>
    Pillar,

    /// <summary>Spans the corridor above the line of flight: a gantry, a bough, an arch.</summary>
    Beam,

    /// <summary>Lies on the ground or hangs by itself; both ends are in one place.</summary>
    Boulder,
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

/// <summary>A place where the game puts an object on the ground: the ground is level there, at that height.</summary>
/// <param name="Pad">Radius of the level ground; it takes as much again to pass into the land around.</param>
public readonly record struct Fixture(string Name, float X, float Y, float Z, float Pad = 40);
