using System.Numerics;

namespace Tarvik.Engine;

/// <summary>The picture that the games draw: always 16:10, whatever the window around it does.</summary>
public static class Display
{
    public static int Width { get; internal set; } = 1280;

    public static int Height { get; internal set; } = 800;

    /// <summary>Never 0.</summary>
    public static float DotsPerInch { get; internal set; } = 96;

    /// <summary>How often a second the screen shows a new picture; 0 if it doesn't say.</summary>
    public static float RefreshRate { get; set; }

    /// <summary>Refreshes of the screen that one picture waits for; 0 if it doesn't wait.</summary>
    public static int SyncCount { get; set; }

    /// <summary>The screen doesn't go dark while nobody touches anything.</summary>
    public static bool StaysOn { get; set; } = true;

    /// <summary>Play rests and little moves: fewer pictures do, and spare the battery.</summary>
    public static bool IsStill { get; set; }

    /// <summary>Left, bottom, width and height of what nothing covers: the whole picture.</summary>
    public static Vector4 SafeArea => new(0, 0, Width, Height);

    /// <summary>For tests and for pictures without a window.</summary>
    public static void SetSize(int width, int height, float dotsPerInch = 96)
    {
        Width = width;
        Height = height;
        DotsPerInch = MathF.Max(1, dotsPerInch);
    }
}
