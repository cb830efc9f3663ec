using System.Runtime.CompilerServices;
using EtatRobot = Tarvik.GV.EtatRobot;

namespace Tarvik;

/// <summary>A step of a level's script: first what it waits for, then what it does; what is not given stays as it is.</summary>
/// <param name="Line">On which it is written, to name it in what goes wrong.</param>
internal sealed record ScriptStep([CallerLineNumber] int Line = 0)
{
    /// <summary>Progress of the robot in percent.</summary>
    public int From { get; init; }

    public EtatRobot? State { get; init; }

    /// <summary>A robot that is lost or out of time is left alone: it may still get a continue.</summary>
    public bool NeedsRobot { get; init; }

    /// <summary>
    /// Pick-ups to be placed, all or none: how far ahead, 9000 for a hundred units, and which of <see cref="GV"/>'s BONUS numbers.
    /// </summary>
    public (float Depth, int Kind)[]? Volley { get; init; }

    public int Frames { get; init; }

    /// <summary>The boss that is to be introduced.</summary>
    public int? Introduction { get; init; }

    public float? MaxSpeed { get; init; }

    /// <summary>Minions alive at once, how many of them attack, and how hard they hit.</summary>
    public int? Minions { get; init; }

    public int? Attackers { get; init; }

    public int? Force { get; init; }

    public int PowerUps { get; init; }

    public int Boosters { get; init; }

    /// <summary>1: minions come from behind the camera.</summary>
    public int? FromBehind { get; init; }

    public ushort? KillBonus { get; init; }

    /// <summary>Anything else.</summary>
    public Action? Do { get; init; }
}
