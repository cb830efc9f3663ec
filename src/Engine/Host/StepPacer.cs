namespace Tarvik.Engine;

/// <summary>Turns real time into whole steps: at most three before a picture, and what is owed beyond that is forgotten.</summary>
public sealed class StepPacer
{
    private const int MostSteps = 3;

    /// <summary>
    /// Displays that refresh about as often as the games step get their steps evenly, until this much of one is owed or lent.
    /// </summary>
    private const double Credit = 0.75;
    private const double Tolerance = 0.09;

    /// <summary>So much of each step is forgotten: a display that is off by less never makes steps stumble.</summary>
    private const double Forgotten = 0.008;

    /// <summary>The begun part of a step.</summary>
    private double owed = 0.5;

    /// <summary>Seconds until the next step is due.</summary>
    public double Wait => Math.Max(0, 1 - owed) * Clock.StepSeconds;

    /// <param name="seconds">Real time since the last call.</param>
    public int StepsFor(double seconds)
    {
        double passed = seconds / Clock.StepSeconds;
        double whole = Math.Round(passed);
        owed += passed;
        if (whole is >= 1 and <= MostSteps && Math.Abs(passed - whole) < Tolerance && Math.Abs(owed - whole - 0.5) < Credit)
        {
            owed -= whole;
            owed += Math.Clamp(0.5 - owed, -Forgotten * whole, Forgotten * whole);
            return (int)whole;
        }
        int steps = (int)owed;
        owed -= steps;
        return Math.Min(steps, MostSteps);
    }
}
