using System.Numerics;
using Tarvik.Engine;

namespace Tarvik.Driver;

/// <summary>What the driver knows of a game: how to get into its levels and how to play them by buttons and stick alone.</summary>
public abstract class Pilot : IDeviceFeed
{
    /// <summary>A person's: 0.3 seconds.</summary>
    private const int Reaction = 18;

    /// <summary>The same where it has been lost before and knows what comes: 0.1 seconds.</summary>
    private const int Expectation = 6;

    private readonly Hands[] meant = [.. Enumerable.Range(0, Reaction + 1).Select(_ => new Hands())];
    private int now;

    /// <summary>Its rhythms go by it.</summary>
    protected int step;

    /// <summary>
    /// Plays as well as a person, not better: the hands do what it decided 0.3 seconds ago, it sees only what the picture
    /// shows, and it aims with an error.
    /// </summary>
    public bool IsPerson { get; set; }

    /// <summary>It shoots only at whoever bars the way, to see a course on which nobody dies.</summary>
    public bool IsPeaceful { get; set; }

    /// <summary>A person remembers where it was lost.</summary>
    public bool Learns { get; set; }

    /// <summary>Where on the way it flies whatever comes, from -1 to 1 across and up.</summary>
    public Vector2? Edge { get; set; }

    /// <summary>It comes to a place where it was lost.</summary>
    protected abstract bool KnowsThePlace { get; }

    /// <summary>The camera goes its own way, and the hands have nothing to do.</summary>
    public abstract bool SeesFilm { get; }

    /// <summary>Per cent of this course from which it isn't far to the boss; 0 if it is short anyway.</summary>
    public abstract int NearBoss { get; }

    /// <summary>No two persons have the same rhythms.</summary>
    public void BePerson(uint who)
    {
        IsPerson = true;
        step = (int)(who % 1000) * 37;
    }

    /// <summary>The pilot of the game that a scene belongs to; other scenes have none.</summary>
    public static Pilot? Of(string scene) => scene switch
    {
        Tarvik1Scene.Name => new Game1Pilot(),
        Tarvik2Scene.Name => new Game2Pilot(),
        _ => null,
    };

    /// <summary>Leaves the phase that runs for another one, as the game's own controller does it.</summary>
    /// <param name="phase">By its name; without one the level itself.</param>
    public abstract void GoTo(string? phase, int? level);

    public void Sample(Devices.DeviceState state)
    {
        now = (now + 1) % meant.Length;
        meant[now].Rest();
        step++;
        Play(meant[now]);
        int delay = !IsPerson ? 0 : Learns && KnowsThePlace ? Expectation : Reaction;
        meant[(now + meant.Length - delay) % meant.Length].Do(state);
    }

    /// <summary>Decides what the hands do: called once in every step.</summary>
    protected abstract void Play(Hands hands);

    /// <summary>Puts the robot farther down the course, to test what lies at its end; the level catches up by itself.</summary>
    /// <returns>False while that can't be done yet: to be asked again in the next step.</returns>
    public abstract bool SkipTo(int percent);
}
