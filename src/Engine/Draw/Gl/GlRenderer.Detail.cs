using System.Diagnostics;

namespace Tarvik.Engine;

// How finely the scene is drawn: as the player chose, unless the processor has to draw and can't keep up.
public sealed unsafe partial class GlRenderer
{
    /// <summary>Whether the full look is drawn, and the scene's size as a part of the picture's.</summary>
    private static readonly (bool IsHigh, float Scale)[] Details =
    [
        (true, 1),
        (false, 1),
        (false, 0.75f),
        (false, 0.6f),
        (false, 0.5f),
        (false, 0.4f),
        (false, 0.3f),
    ];

    /// <summary>Pictures in a row that must be too slow, or have time to spare, before anything changes.</summary>
    private const int SlowPictures = 4;
    private const int FastPictures = 90;

    private bool isHigh;
    private int detail;
    private int slow;
    private int fast;

    /// <summary>
    /// Seconds that a picture may take. Above it the scene gets plainer and coarser, while sprites and texts stay sharp.
    /// 0 draws everything in full, however long it takes.
    /// </summary>
    public double Budget { get; set; }

    private (int Width, int Height) ChooseDetail(int width, int height)
    {
        if (Budget <= 0) detail = 0;
        var (allowsHigh, scale) = Details[detail];
        isHigh = allowsHigh && RenderSettings.HighQuality;
        return (Math.Max(1, (int)(width * scale)), Math.Max(1, (int)(height * scale)));
    }

    private void JudgeDetail(long started)
    {
        if (Budget <= 0) return;
        gl.Finish();
        double seconds = Stopwatch.GetElapsedTime(started).TotalSeconds;
        slow = seconds > Budget ? slow + 1 : 0;
        fast = seconds < Budget * 0.45 ? fast + 1 : 0;
        if (slow < SlowPictures && fast < FastPictures) return;
        // A picture that takes many times too long is not worth a slow descent.
        int steps = slow < SlowPictures ? -1 : seconds > Budget * 3 ? 3 : 1;
        detail = Math.Clamp(detail + steps, RenderSettings.HighQuality ? 0 : 1, Details.Length - 1);
        slow = 0;
        fast = 0;
    }
}
