using System.Numerics;

namespace Tarvik;

/// <summary>What sets a kind of enemy apart; by itself that of a boss, who brings all else along.</summary>
/// <param name="Template">By which the content knows its model, too.</param>
internal record EnemyKind(short Id, string Template)
{
    // Clips that take the part of SOUND_monsterdead, SOUND_monsterdead2 and SOUND_robotpresence, as fast and as loud.
    public string? Cry { get; init; }
    public string? Roar { get; init; }
    public string? Call { get; init; }
}

/// <param name="Engine">What it sounds like in flight.</param>
/// <param name="Radius">How large it is for a shot.</param>
internal sealed record Flyer(short Id, string Template, string Engine, float Radius, bool HasBeam = false) : EnemyKind(Id, Template)
{
    public enum Weapon
    {
        /// <summary>Or the beam, if it has one, as chance has it.</summary>
        Bolts,
        Missiles,
        HeavyMissile,
    }

    public Weapon Arms { get; init; }

    /// <summary>Below its shield.</summary>
    public int Life { get; init; } = 1;

    /// <summary>For shooting it down.</summary>
    public int Points { get; init; } = 350;
}

/// <param name="Body">Its clips, bones and manners, from EnemyGroundScript.Kinds.cs.</param>
/// <param name="Radius">
/// Of the ball that is its body, <paramref name="Middle"/> above the ground. It is wider than what is seen: the robot's aim follows
/// whoever walks round it a little late.
/// </param>
/// <param name="Beam">Where its beam leaves; zero is none.</param>
internal sealed record Walker(
    short Id, string Template, EnemyGroundScript.TagType Body, float Radius, float Middle, int Life, Action<EnemyGroundScript> Settings,
    Vector3 Beam = default)
    : EnemyKind(Id, Template)
{
    /// <summary>
    /// A film shows the first of them under this name, by its place in the content's Words.Presented. Without one it is the body's, and
    /// with -1 there is no film.
    /// </summary>
    public int? Introduction { get; init; }

    /// <summary>For killing it on foot; every hit counts as well.</summary>
    public int Points { get; init; } = 200;
}
