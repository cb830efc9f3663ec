using System.Numerics;

namespace Tarvik.Content;

/// <summary>
/// One level's course: where figures fly, how high the ground is, what stands in the way. Both the data that the game
/// flies by and the scenery that is seen are made from it, so that they cannot drift apart.
/// World units: x right, y up, z along the course, which begins at 0.
/// </summary>
public sealed class Course
{
    private readonly SmoothCurve x;
    private readonly SmoothCurve floor;
    private readonly SmoothCurve line;
    private readonly SmoothCurve ceiling;
    private readonly SmoothCurve half;
    private Obstacle[]? obstacles;

    /// <param name="name">"Level1" and so on: the first part of the names of its data.</param>
    public Course(string name, Station[] stations)
    {
        Name = name;
        Length = stations[^1].Z;
        float[] z = Array.ConvertAll(stations, s => s.Z);
        x = new SmoothCurve(z, Array.ConvertAll(stations, s => s.X));
        floor = new SmoothCurve(z, Array.ConvertAll(stations, s => s.Floor));
        line = new SmoothCurve(z, Array.ConvertAll(stations, s => s.Line));
        ceiling = new SmoothCurve(z, Array.ConvertAll(stations, s => s.Ceiling));
        half = new SmoothCurve(z, Array.ConvertAll(stations, s => s.Half));
    }

    public string Name { get; }

    /// <summary>Depth of the last section.</summary>
    public float Length { get; }

    /// <summary>Rise and fall of the land beside and under the line, added to the floor.</summary>
    public Func<float, float, float> Relief { get; init; } = (_, _) => 0;

    /// <summary>Objects that the game sets up.</summary>
    public Fixture[] Fixtures { get; init; } = [];

    /// <summary>Sets up what stands in the way, by the finished line and ground.</summary>
    public Func<Course, IEnumerable<Obstacle>> Furnish { get; init; } = _ => [];

    public Obstacle[] Obstacles => obstacles ??= [.. Furnish(this)];

    /// <summary>Solid things that the game places itself: scenery has to show them, but they are not in the data.</summary>
    public Obstacle[] Landmarks { get; init; } = [];

    /// <summary>How far the ground reaches to both sides of the corridor's edge, and beyond its end.</summary>
    public float Margin { get; init; } = 160;

    /// <summary>Where the robot meets the boss: the middle of the arena and its radius; none on the fourth level.</summary>
    public (Vector3 Pivot, float Radius)? Arena { get; init; }

    /// <summary>Height of open water, or NaN.</summary>
    public float Water { get; init; } = float.NaN;

    /// <summary>The line that figures fly along.</summary>
    public Vector3 CenterAt(float z) => new(x[z], floor[z] + line[z], z);

    public Section SectionAt(float z)
    {
        float middle = x[z], bottom = floor[z], width = half[z];
        return new Section(CenterAt(z), middle - width, middle + width, bottom, bottom + ceiling[z]);
    }

    /// <summary>Something upright on the ground.</summary>
    /// <param name="aside">From the line, to the right.</param>
    /// <param name="foot">Buried that deep.</param>
    public Obstacle Pillar(float z, float aside, float height, float radius, float foot = 4)
    {
        float at = x[z] + aside, ground = GroundAt(at, z);
        return new Obstacle(ObstacleKind.Pillar, new Vector3(at, ground - foot, z), new Vector3(at, ground + height, z), radius);
    }

    /// <summary>Something across the whole corridor, its two ends that high above the floor.</summary>
    /// <param name="slant">How much farther along the course the right end lies.</param>
    public Obstacle Beam(float z, float leftHeight, float rightHeight, float radius, float slant = 0)
    {
        float reach = half[z] + 10;
        return new Obstacle(
            ObstacleKind.Beam,
            new Vector3(x[z] - reach, floor[z] + leftHeight, z - slant / 2),
            new Vector3(x[z] + reach, floor[z] + rightHeight, z + slant / 2),
            radius);
    }

    /// <summary>Height of the ground, anywhere.</summary>
    public float GroundAt(float atX, float z)
    {
        float height = floor[z] + Relief(atX - x[z], z);
        foreach (var fixture in Fixtures)
        {
            float distance = MathF.Sqrt((atX - fixture.X) * (atX - fixture.X) + (z - fixture.Z) * (z - fixture.Z));
            if (distance >= 2 * fixture.Pad) continue;
            float t = Math.Clamp(2 - distance / fixture.Pad, 0, 1);
            height += (fixture.Ground - height) * t * t * (3 - 2 * t);
        }
        return height;
    }
}
