using System.Numerics;
using System.Runtime.CompilerServices;
using Tarvik.Content;
using Tarvik.Engine;
using MUSIC = Tarvik.Tarvik1GameController.MUSIC;

namespace Tarvik;

/// <summary>All that makes a level what it is.</summary>
internal sealed record Tarvik1Level
{
    public Tarvik1Level([CallerFilePath] string path = "") => File = new LevelFile(path);

    /// <summary>In which it is written, to name it in what goes wrong.</summary>
    public LevelFile File { get; }

    /// <param name="Template">Of the figure.</param>
    /// <param name="Atlas">Its picture in the display.</param>
    public sealed record BossEntry(string Template, SPRSpriteInfo[] Atlas, string Texture);

    /// <summary>A shaft of light in the water, at that depth of the course; z in hundredths of a unit.</summary>
    public readonly record struct WaterRay(float Z, float Height, float Length);

    /// <summary>The robot's way, with what stands on it.</summary>
    public required Course Course { get; init; }

    public required string Room { get; init; }

    public string? Sky { get; init; }

    /// <summary>The four kinds of minions, in the order in which they come.</summary>
    public required int[] Minions { get; init; }

    public BossEntry? Boss { get; init; }

    /// <summary>Four power units hold the robot on its way.</summary>
    public bool HasMidBoss { get; init; }

    public required MUSIC Music { get; init; }

    /// <summary>What the place sounds like by itself.</summary>
    public required string Sound { get; init; }

    /// <summary>Frames that the robot has.</summary>
    public required int Time { get; init; }

    /// <summary>Strength of the sun.</summary>
    public required float Sun { get; init; }

    /// <summary>Grey light from everywhere; without a value the scene's own stays.</summary>
    public float? Ambient { get; init; }

    /// <summary>On robot and minions: brighter than white where they would sink into the haze.</summary>
    public Color FigureLight { get; init; } = Color.White;

    public required Look Look { get; init; }

    public required Air[] Air { get; init; }

    public required ScriptStep[] Script { get; init; }

    /// <summary>Where light falls through the leaves: x and z in hundredths of a unit.</summary>
    public Vector2[] ForestRays { get; init; } = [];

    public WaterRay[] WaterRays { get; init; } = [];

    public bool HasLeaves { get; init; }

    public bool HasSnow { get; init; }

    /// <summary>
    /// So far round the robot it is seen through what passes close to the camera; more where leaves would hide all that is ahead.
    /// </summary>
    public float ClearSight { get; init; } = 11;

    /// <summary>Bubbles rise, nothing throws a shadow, and the fog is brighter near the surface.</summary>
    public bool IsUnderWater { get; init; }
}
