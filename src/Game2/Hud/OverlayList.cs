namespace Tarvik;

/// <summary>The draw lists of <see cref="GameController.SpriteOverlay"/>.</summary>
internal static class OverlayList
{
    public const int Labels = 0;
    public const int Messages = 1;

    /// <summary>Over the messages.</summary>
    public const int Covers = 2;

    /// <summary>Boxes behind them.</summary>
    public const int Back = 3;
    public const int Bars = 4;
    public const int Light = 6;

    /// <summary>Over all: the fade between two phases.</summary>
    public const int Fade = 7;
    public const int Gloss = 8;
}
