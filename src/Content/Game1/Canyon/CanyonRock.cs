using System.Numerics;
using Tarvik.Content.Kit;
using static Tarvik.Content.Kit.Field;

namespace Tarvik.Content;

/// <summary>
/// The land of the canyon as one distance field: ground, walls with ledges, needles, natural bridges, and the two roofs
/// that one flies under, of the mine and of the glacier.
/// </summary>
internal static class CanyonRock
{
    private const float MineBack = -270;
    private const float Last = 7090;

    /// <summary>How the canyon is cut, from place to place.</summary>
    /// <param name="Room">From the line to the foot of the walls.</param>
    /// <param name="Rim">Height of the walls over the ground.</param>
    /// <param name="Rough">How far buttresses stand out.</param>
    /// <param name="Shelves">How far ledges stand out.</param>
    /// <param name="SunSide">Share of the rim's height on the right, where the sun must get in.</param>
    private readonly record struct Cut(float Z, float Room, float Rim, float Rough, float Shelves, float SunSide);

    private static readonly Cut[] Cuts =
    [
        new(-400, 420, 170, 40, 8, .4f),
        new(950, 420, 170, 44, 8, .4f),
        new(1270, 390, 250, 44, 10, .5f),
        new(1580, 136, 285, 26, 15, .9f),
        new(2100, 122, 300, 24, 16, 1),
        new(2560, 138, 300, 26, 16, .8f),
        new(2840, 170, 290, 26, 16, .8f),
        new(4050, 176, 310, 26, 16, .8f),
        new(4330, 165, 330, 20, 8, .7f),
        new(5230, 165, 330, 20, 8, .7f),
        new(5500, 185, 250, 34, 12, .45f),
        new(6150, 225, 240, 34, 12, .4f),
        new(6550, 365, 250, 30, 12, .5f),
        new(7200, 365, 280, 30, 12, .7f),
    ];

    private static readonly SmoothCurve Room = Along(c => c.Room);
    private static readonly SmoothCurve Rim = Along(c => c.Rim);
    private static readonly SmoothCurve Rough = Along(c => c.Rough);
    private static readonly SmoothCurve Shelves = Along(c => c.Shelves);
    private static readonly SmoothCurve SunSide = Along(c => c.SunSide);

    /// <summary>What stands in the way and is part of the land.</summary>
    private static readonly Obstacle[] Grown = [.. Level4.Course.Obstacles.Where(IsGrown), .. Level4.Course.Landmarks];

    public static bool IsGrown(Obstacle obstacle)
    {
        float z = obstacle.From.Z;
        bool isStack = z < Level4.Gorge && obstacle.From.X > Level4.Course.CenterAt(z).X;
        return isStack || z is > Level4.Gorge and < Level4.Village or > Level4.Glacier and < Level4.Fortress;
    }

    public static float RoomAt(float z) => Room[z];

    /// <summary>Distance from the surface, negative inside the land.</summary>
    public static float Distance(Vector3 p)
    {
        var course = Level4.Course;
        float middle = course.CenterAt(p.Z).X, floor = course.SectionAt(p.Z).Bottom;
        float aside = p.X - middle, off = MathF.Abs(aside), height = p.Y - floor;
        float side = MathF.Sign(aside) * 40;

        float ledge = Shelves[p.Z] * Ledge(p.Y + 8 * SpatialNoise.At(p.X / 120, 0, p.Z / 120));
        float buttress = SpatialNoise.Layers((p.X + side) / 95, p.Y / 260, p.Z / 95, 3) * 1.5f * Rough[p.Z]
            + SpatialNoise.Ridges(p.X / 42, p.Y / 170, p.Z / 42, 2) * .4f * Rough[p.Z];
        float wall = Room[p.Z] + height * .16f + buttress - off - ledge;
        float rim = Rim[p.Z] * (1 + (SunSide[p.Z] - 1) * Step(-30, 120, aside))
            + .36f * Rim[p.Z] * SpatialNoise.Layers(p.X / 210 + side, 4, p.Z / 170, 3);
        float land = Common(wall * .8f, (height - rim) * .7f, 9);

        // The canyon ends in a cirque behind the keep.
        float back = Last - p.Z + 50 * SpatialNoise.Layers(p.X / 120, p.Y / 200, 5, 3) + height * .2f - ledge;
        land = Join(land, Common(back * .8f, (height - 310) * .7f, 9), 40);

        land = Join(land, Mine(p, aside, height), 12);
        land = Join(land, Ice(p, aside, height), 20);
        foreach (var grown in Grown)
        {
            if (p.Z < MathF.Min(grown.From.Z, grown.To.Z) - 110 || p.Z > MathF.Max(grown.From.Z, grown.To.Z) + 110) continue;
            land = Join(land, Standing(p, grown), grown.Kind == ObstacleKind.Beam ? 22 : 9);
        }

        float ground = (p.Y - floor - Level4.Dry(aside, p.Z) - 1.2f * SpatialNoise.Layers(p.X / 26, 5, p.Z / 26, 2)) * .85f;
        if (p.Z > Level4.Edge - 60)
        {
            float rough = SpatialNoise.Layers(p.X / 70, p.Y / 200, p.Z / 70, 3) * 26 + 5 * Ledge(p.Y);
            ground = Common(ground, -Level4.BesideShaft(aside, p.Z) + rough - MathF.Max(0, -height) * .05f, 8);
        }
        return Join(land, ground, 15);
    }

    /// <summary>Rock above the mine's hall, which ends in a cliff where the valley begins.</summary>
    private static float Mine(Vector3 p, float aside, float height)
    {
        if (p.Z > Level4.Valley + 120) return 100;
        float cliff = p.Z - Level4.Valley + 34 * SpatialNoise.Layers(p.X / 80, p.Y / 80, 3, 3) - height * .10f;
        float rough = 10 * SpatialNoise.Layers(p.X / 45, p.Y / 45, p.Z / 45, 3);
        float hall = Vault(aside, height, 150, 206) + rough;
        float back = MineBack - p.Z + rough;
        float inside = MathF.Max(hall, back);
        return Common(cliff, -inside, 6);
    }

    /// <summary>The tongue of the glacier across the canyon, with a cave that its river has melted.</summary>
    private static float Ice(Vector3 p, float aside, float height)
    {
        const float middle = (Level4.Glacier + Level4.Fortress) / 2, half = (Level4.Fortress - Level4.Glacier) / 2;
        float along = MathF.Abs(p.Z - middle) - half;
        if (along > 130) return 100;
        float front = along + 30 * SpatialNoise.Layers(p.X / 60, p.Y / 150, p.Z / 200, 3) - height * .08f;
        // The ice is scalloped like the inside of a shell, and open above in two clefts.
        float scallops = 7 * MathF.Abs(MathF.Sin(p.Z / 24 + 1.5f * SpatialNoise.At(aside / 60, p.Y / 60, 3)));
        float hall = Vault(
            aside, height, 146 + 24 * SpatialNoise.At(p.Z / 130, 3, side(aside)), 200 + 14 * SpatialNoise.At(p.Z / 150, 8, 1)) + scallops;
        float cleft = MathF.Min(Cleft(p, 4610, 26, .35f), Cleft(p, 5010, 30, -.3f));
        float open = height > 90 ? Join(hall, cleft, 24) : hall;
        float top = height - 300 - 60 * SpatialNoise.Layers(p.X / 120, 2, p.Z / 120, 2);
        return Common(Common(front, top * .8f, 10), -open, 8);

        static float side(float aside) => aside < 0 ? 2 : 7;
    }

    /// <summary>A crack in the ice, across the course and up to the sky.</summary>
    private static float Cleft(Vector3 p, float z, float half, float slant) =>
        MathF.Abs(p.Z - z - p.X * slant - 10 * SpatialNoise.At(p.X / 40, p.Y / 60, 1)) - half;

    /// <summary>The inside of a hall with upright walls and a round ceiling; negative inside.</summary>
    private static float Vault(float aside, float height, float half, float top)
    {
        float spring = top * .58f;
        float up = MathF.Max(0, height - spring) / (top - spring);
        float across = aside / half;
        return (MathF.Sqrt(across * across + up * up) - 1) * MathF.Min(half, top - spring);
    }

    private static float Standing(Vector3 p, Obstacle o)
    {
        float rough = SpatialNoise.Layers(p.X / 17, p.Y / 40, p.Z / 17, 2);
        if (o.Kind != ObstacleKind.Beam) return Rod(p, o.From, o.To, o.Radius + 5, o.Radius - 2) * .9f - 3.5f * rough;
        // Natural bridges are thick where they leave the walls.
        float t = Math.Clamp((p.X - o.From.X) / (o.To.X - o.From.X), 0, 1);
        float thick = 1 + .4f * MathF.Pow(MathF.Abs(2 * t - 1), 3);
        var along = Vector3.Normalize(o.To - o.From);
        return Rod(p, o.From - along * 60, o.To + along * 60, o.Radius, o.Radius) - o.Radius * (thick - 1) - 5 * rough - 2 * Ledge(p.Y);
    }

    /// <summary>Beds of hard and soft rock: -.5 to 1, by height alone.</summary>
    private static float Ledge(float y)
    {
        float bed = y / 27, part = bed - MathF.Floor(bed);
        float hard = SpatialNoise.At(MathF.Floor(bed) * 3.7f, 9, 2);
        return hard * (Step(0, .2f, part) - Step(.82f, 1, part)) + .4f * SpatialNoise.At(3, y / 11, 8);
    }

    private static SmoothCurve Along(Func<Cut, float> value) =>
        new(Array.ConvertAll(Cuts, c => c.Z), Array.ConvertAll(Cuts, c => value(c)));
}
