using Tarvik.Engine;

namespace Tarvik;

// The frame clock, through which game one reads time.
public static partial class GV
{
    /// <summary>Seconds that this step stands for.</summary>
    public static float PZK_deltaTime() => Clock.DeltaTime;

    public static float PZK_smoothDeltaTime() => Clock.SmoothDeltaTime;

    /// <summary>Seconds since the application started.</summary>
    public static float PZK_time() => (float)Clock.Time;

    /// <summary>Seconds as a whole number of frames.</summary>
    public static int PZK_Int60thOfMinute(float timeIn) => (int)MathF.Round(timeIn * 60, MidpointRounding.ToEven);
}
