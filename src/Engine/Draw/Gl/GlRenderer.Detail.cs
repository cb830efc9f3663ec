using System.Diagnostics;

namespace Tarvik.Engine;

// What the scene's detail is judged by.
public sealed unsafe partial class GlRenderer
{
    private readonly DetailChooser detail;
    private bool isHigh;

    /// <summary>Times the graphics card; a processor that draws is timed by the clock.</summary>
    private GpuTimer? timer;

    /// <summary>How long a scene takes that is held tells nothing about others.</summary>
    private static bool ShowsLevel => Graphics.IsInPlay && !Graphics.HoldsScene;

    /// <inheritdoc cref="DetailChooser.Budget"/>
    public double Budget
    {
        get => detail.Budget;
        set => detail.Budget = value;
    }

    /// <summary>The machine is fast enough for the full look.</summary>
    public bool KeepsUp => detail.Now.IsHigh;

    private (int Width, int Height) ChooseDetail(int width, int height)
    {
        var (allowsHigh, scale) = detail.Now;
        isHigh = allowsHigh && RenderSettings.HighQuality;
        return (Math.Max(1, (int)(width * scale)), Math.Max(1, (int)(height * scale)));
    }

    private void JudgeDetail(long started)
    {
        if (Budget <= 0) return;
        if (IsSoftware)
        {
            gl.Finish();
            detail.Judge(Stopwatch.GetElapsedTime(started).TotalSeconds, RenderSettings.HighQuality, ShowsLevel);
        }
        else if (timer?.Read() is { } measured)
        {
            detail.Judge(measured, RenderSettings.HighQuality, ShowsLevel);
        }
    }
}
