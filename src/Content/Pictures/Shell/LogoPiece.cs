namespace Tarvik.Content.Pictures.Shell;

/// <summary>One part of the logo, so that a film can put it together.</summary>
/// <param name="X">The left edge where it belongs on a screen of 1280 by 800.</param>
/// <param name="SheetX">Its left edge on the sheet of parts, in pixels of the screen.</param>
public readonly record struct LogoPiece(string Name, float X, float Y, float Width, float Height, float SheetX, float SheetY)
{
    /// <summary>The sheet's size in pixels of the screen; its texture is finer.</summary>
    public const float SheetWidth = 1024;
    public const float SheetHeight = 720;

    private const float Gap = 4;

    public const string Ring = "RING";
    public const string LeftWing = "WINGD";
    public const string RightWing = "WINGG";
    public const string Blade = "BLADE";
    public const string Shine = "SHINE";
    public const string Streak = "STREAK";

    /// <summary>How the finished emblem's core shines: added to what is there.</summary>
    public const uint ShineColor = 0x704FC8FF;

    /// <summary>The emblem from the back to the front, then the name's letters, then light.</summary>
    public static LogoPiece[] All { get; } = Pack(
    [
        (Ring, 466, 174, 348, 312),
        (LeftWing, 380, 90, 250, 264),
        (RightWing, 650, 90, 250, 264),
        (Blade, 586, 130, 108, 414),
        ("T", 337, 590, 108, 116),
        ("A", 419, 590, 136, 116),
        ("R", 547, 590, 132, 116),
        ("V", 645, 590, 134, 116),
        ("I", 771, 590, 44, 116),
        ("K", 810, 590, 134, 116),
        (Shine, 512, 149, 256, 256),
        (Streak, 512, 261, 256, 32),
    ]);

    public float CenterX => X + Width / 2;

    public float CenterY => Y + Height / 2;

    private static LogoPiece[] Pack((string Name, float X, float Y, float Width, float Height)[] parts)
    {
        var packed = new LogoPiece[parts.Length];
        float x = 0, y = 0, rowHeight = 0;
        for (int i = 0; i < parts.Length; i++)
        {
            var (name, left, top, width, height) = parts[i];
            if (x + width > SheetWidth) (x, y, rowHeight) = (0, y + rowHeight + Gap, 0);
            packed[i] = new LogoPiece(name, left, top, width, height, x, y);
            x += width + Gap;
            rowHeight = MathF.Max(rowHeight, height);
            if (y + height > SheetHeight) throw new InvalidOperationException($"The logo's part {name} does not fit on its sheet.");
        }
        return packed;
    }
}
