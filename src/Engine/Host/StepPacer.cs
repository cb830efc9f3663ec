namespace Tarvik.Engine;

/// <summary>Turns real time into whole steps: at most three before a picture, and what is owed beyond that is forgotten.</summary>
public sealed class StepPacer
{
    private const int MostSteps = 3;

    /// <summary>Displays that refresh about as often as the games step are taken at their word, or steps would stumble.</summary>
    private const double Tolerance = 0.09;

    /// <summary>The begun part of a step.</summary>
    private double owed = 0.5;

    /// <summary>Seconds until the next step is due.</summary>
    public double Wait => (1 - owed) * Clock.StepSeconds;

    /// <param name="seconds">Real time since the last call.</param>
    public int StepsFor(double seconds)
    {
        double passed = seconds / Clock.StepSeconds;
        double whole = Math.Round(passed);
        if (whole >= 1 && Math.Abs(passed - whole) < Tolerance) return (int)Math.Min(whole, MostSteps);
        owed += passed;
        int steps = (int)owed;
        owed -= steps;
        return Math.Min(steps, MostSteps);
    }
}
