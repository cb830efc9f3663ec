namespace Tarvik.Engine;

/// <summary>Turns real time into whole steps: at most three before a picture, and what is owed beyond that is forgotten.</summary>
public sealed class StepPacer
{
    private const int MostSteps = 3;

    /// <summary>Displays that refresh about as often as the games step are taken at their word, or steps would stumble.</summary>
    private const double Tolerance = 0.0015;

    private double owed = Clock.StepSeconds;

    /// <summary>Seconds until the next step is due.</summary>
    public double Wait => Math.Max(0, Clock.StepSeconds - owed);

    /// <param name="seconds">Real time since the last call.</param>
    public int StepsFor(double seconds)
    {
        double whole = Math.Round(seconds / Clock.StepSeconds) * Clock.StepSeconds;
        owed += whole > 0 && Math.Abs(seconds - whole) < Tolerance ? whole : seconds;
        int steps = (int)((owed + 1e-9) / Clock.StepSeconds);
        owed -= steps * Clock.StepSeconds;
        return Math.Min(steps, MostSteps);
    }
}
