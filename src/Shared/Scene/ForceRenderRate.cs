using Tarvik.Engine;

namespace Tarvik;

/// <summary>
/// Asks for a game clock of even steps while its camera lives. The host steps evenly at any rate of the display, so
/// what is asked for here is always granted.
/// </summary>
public sealed class ForceRenderRate : Component
{
    public int frameRate = 60;

    /// <summary>Steps of the game clock in a second; -1 for one that runs free.</summary>
    public static int CaptureFrameRate { get; private set; } = -1;

    /// <summary>Pictures wanted in a second; -1 leaves it to the machine.</summary>
    public static int TargetFrameRate { get; set; } = -1;

    /// <summary>Whether the screen itself shows about as many pictures a second as are asked for.</summary>
    public bool RespectVSync =>
        Display.SyncCount > 0 && Math.Abs((int)MathF.Round(Display.RefreshRate) / Display.SyncCount - frameRate) <= 1;

    protected override void Awake()
    {
        CaptureFrameRate = frameRate;
        TargetFrameRate = 60;
    }

    protected override void OnDestroy()
    {
        TargetFrameRate = 60;
        CaptureFrameRate = -1;
    }
}
