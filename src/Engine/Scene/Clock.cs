namespace Tarvik.Engine;

/// <summary>The games' time. It advances by whole steps; nothing in the games reads the machine's clock.</summary>
public static class Clock
{
    /// <summary>Seconds of play in one step, whatever the display does.</summary>
    public const float StepSeconds = 1f / 60;

    private static float nextTimeScale = 1;

    /// <summary>Factor on the frame time. A change counts from the next step.</summary>
    public static float TimeScale
    {
        get => nextTimeScale;
        set => nextTimeScale = Math.Max(0, value);
    }

    /// <summary>Seconds that this step stands for, the time scale included.</summary>
    public static float DeltaTime { get; private set; } = StepSeconds;

    /// <summary>The same value: steps are even, so there is nothing to smooth.</summary>
    public static float SmoothDeltaTime => DeltaTime;

    /// <summary>Steps since the application started.</summary>
    public static long Steps { get; private set; }

    /// <summary>Scaled seconds since the application started.</summary>
    public static double Time { get; private set; }

    internal static void Advance()
    {
        DeltaTime = StepSeconds * nextTimeScale;
        Time += DeltaTime;
        Steps++;
    }
}
