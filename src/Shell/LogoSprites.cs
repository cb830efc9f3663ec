using System.Numerics;
using Tarvik.Content.Pictures.Shell;

namespace Tarvik;

/// <summary>The parts of the logo as sprites, each with its pivot in its middle.</summary>
internal static class LogoSprites
{
    public static readonly SPRSpriteInfo[] Table = Array.ConvertAll(LogoPiece.All, static p =>
    {
        var sheet = new Vector2(LogoPiece.SheetWidth, LogoPiece.SheetHeight);
        var corner = new Vector2(p.SheetX, LogoPiece.SheetHeight - p.SheetY) / sheet;
        var size = new Vector2(p.Width, p.Height);
        return new SPRSpriteInfo(0, 0, corner, corner + size * new Vector2(1, -1) / sheet, (ushort)p.Width, (ushort)p.Height, size / 2);
    });

    /// <summary>A soft round light, and a line of light that thins out toward its ends.</summary>
    public static readonly int Shine = NumberOf(LogoPiece.Shine);
    public static readonly int Streak = NumberOf(LogoPiece.Streak);

    public static int NumberOf(string piece) => Array.FindIndex(LogoPiece.All, p => p.Name == piece);
}
