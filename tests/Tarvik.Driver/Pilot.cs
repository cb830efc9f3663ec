using Tarvik.Engine;

namespace Tarvik.Driver;

/// <summary>What the driver knows of a game: how to get into its levels and how to play them by buttons and stick alone.</summary>
public abstract class Pilot : IDeviceFeed
{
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

    /// <summary>Plays: called once in every step.</summary>
    public abstract void Sample(Devices.DeviceState state);

    /// <summary>Puts the robot farther down the course, to test what lies at its end; the level catches up by itself.</summary>
    /// <returns>False while that can't be done yet: to be asked again in the next step.</returns>
    public abstract bool SkipTo(int percent);
}
