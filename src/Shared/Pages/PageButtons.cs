using Tarvik.Content.Pictures.Shell;
using Tarvik.Engine;
using static Tarvik.OverlayParts;

namespace Tarvik;

/// <summary>The buttons of pages that both games have, laid where <see cref="OptionScreen"/> and the others draw.</summary>
public sealed class OptionButtons
{
    public OptionButtons(SceneObject options)
    {
        (SoundPage, GamePage, MiscPage) = (Group("sound", options), Group("game", options), Group("misc", options));
        Music = Bar("music", SoundPage, new(800, 277, 590, 60));
        Effects = Bar("effects", SoundPage, new(800, 477, 590, 60));
        InvertY = Area("invert", GamePage, new(640, 400, 900, 90));
        Graphics = Area("graphics", MiscPage, new(640, 400, 900, 90));
        Previous = Button("previous", options, new(60, 600, 104, 104), TouchIcon.Previous);
        Next = Button("next", options, new(1220, 600, 104, 104), TouchIcon.Next);
        Back = Button("back", options, Place.BackCorner, TouchIcon.Back);
    }

    public SceneObject SoundPage { get; }
    public SceneObject GamePage { get; }
    public SceneObject MiscPage { get; }
    public Slider Music { get; }
    public Slider Effects { get; }
    public Button InvertY { get; }
    public Button Graphics { get; }
    public Button Previous { get; }
    public Button Next { get; }
    public Button Back { get; }
}

/// <summary>The same for pages with a row of buttons.</summary>
public static class PageButtons
{
    /// <summary>Turns the wheel of letters to both sides, and takes the letter in front.</summary>
    public static Button[] Name(SceneObject name)
    {
        // The areas that take the presses lie over these.
        Button("left arrow", name, new(110, 560, 104, 104), TouchIcon.Previous);
        Button("right arrow", name, new(1170, 560, 104, 104), TouchIcon.Next);
        return
        [
            Area("previous", name, new(295, 560, 550, 360)),
            Area("next", name, new(985, 560, 550, 360)),
            // No wider than the letter: who presses the one beside it wants that one to come, not this one twice.
            Area("take", name, new(640, 560, 140, 360)),
        ];
    }

    /// <summary>Beside the page's title: four rows of the table fill the rest.</summary>
    /// <param name="drawsNext">The page has a button in its lower corner already.</param>
    public static Button[] Highscores(SceneObject highscore, bool drawsNext) =>
    [
        Button("up", highscore, new(1104, 66, 90, 90), TouchIcon.Up),
        Button("down", highscore, new(1208, 66, 90, 90), TouchIcon.Down),
        drawsNext ? Area("next", highscore, new(1236, 756, 88, 88)) : Button("next", highscore, new(1246, 770, 56, 56), TouchIcon.Done),
    ];
}
