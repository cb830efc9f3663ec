/*
 * Builds the tree of press areas, buttons and captions for game two's screens and hands it to one
 * UIManager. Build makes the canvas, then the groups for the screens, then the smaller groups
 * inside title and play, and last the manager, whose containers tie groups to game phases. Places
 * are centre and size in a picture of 1280 × 800, and they have to agree with what the screens
 * draw: "return" and "quit" lie at (640, 400) and (640, 600), just where PauseScript puts its two
 * lines.
 */
using Tarvik.Content.Pictures.Shell;
using static Tarvik.OverlayParts;
using OptionState = Tarvik.OptionScreen.OptionState;
using PHASE_GAME = Tarvik.GameController.PHASE_GAME;

namespace Tarvik;

/// <summary>Lays the buttons for fingers and the mouse over game two's screens.</summary>
internal static class Tarvik2Overlay
{
    /// <summary>Makes the canvas with everything on it.</summary>
    public static UIManager Build()
    {
        // Needed twice: the manager keeps the layer itself, while the groups and the manager hang
        // on its object.
        var artwork = Layer("Tarvik2 Overlay");
        var canvas = artwork.Object;

        // Shared by all of PagesToTap: one skip area and one caption serve them, with a container
        // made for each page.
        var story = Group("story", canvas);
        var title = Group("title", canvas);
        var options = Group("options", canvas);
        // One group for the four tutorial phases, so its single "next" area serves them all.
        var tutorial = Group("tutorial", canvas);
        var level = Group("level", canvas);
        var name = Group("name", canvas);
        var entry = Group("entry", canvas);
        var highscore = Group("highscore", canvas);
        var shop = Group("shop", canvas);
        var credits = Group("credits", canvas);
        var play = Group("play", canvas);
        // Has no container and so no phase of its own; the manager gets it as lostRoot.
        var lost = Group("lost", canvas);

        // The back button hangs here too, beside the four menu areas, and not on the title group
        // itself.
        var titleMenu = Group("menu", title);
        // Made ahead of the manager, which takes both this object and its three pages.
        var option = new OptionButtons(options);
        var pause = Group("pause", play);
        // Apart from pause and quit, since Escape has a meaning on both pages: it returns to the
        // game on the first and chooses "no" on the second.
        var pauseBack = Group("back", play);
        var quit = Group("quit", play);
        // Three columns 384 apart and 340 wide, which leaves gaps of 44: 78 to 418, 462 to 802 and
        // 846 to 1186. "None" lies below them.
        var weapons = Group("weapons", play);

        Caption(lost, new(640, 728, 600, 40), "TAP TO CONTINUE", 24);
        // The initializer runs to its end before AddComponent is called, so the manager is
        // attached with the fields below already filled. The calls in it also create the areas and
        // buttons, so a line taken out removes the control as well as the reference. In the shop
        // the three line areas are 93 apart and 88 high, which leaves 5 between them: the selected
        // one reaches from 326 to 414, the one below starts at 419. Move them only together with
        // the drawn list.
        return canvas.AddComponent(new UIManager
        {
            artwork = artwork,
            containers =
            [
                new("title", title, PHASE_GAME.PHASE_title),
                new("option", options, PHASE_GAME.PHASE_option),
                new("tutorial0", tutorial, PHASE_GAME.PHASE_tutorial0),
                new("tutorial1", tutorial, PHASE_GAME.PHASE_tutorial1),
                new("tutorial2", tutorial, PHASE_GAME.PHASE_tutorial2),
                new("tutorial3", tutorial, PHASE_GAME.PHASE_tutorial3),
                new("show_level", level, PHASE_GAME.PHASE_show_level),
                new("name", name, PHASE_GAME.PHASE_name),
                new("entry", entry, PHASE_GAME.PHASE_entry),
                new("highscore", highscore, PHASE_GAME.PHASE_highscore),
                new("shop", shop, PHASE_GAME.PHASE_shop),
                new("credit", credits, PHASE_GAME.PHASE_credit),
                new("game", play, PHASE_GAME.PHASE_game),
                // Pages with buttons of their own come first.
                .. GameController.PagesToTap.Select(page => new UIManager.UIContainer($"{page}", story, page)),
            ],
            skipIntroButton = Area("skip", story, Place.Screen),
            skipIntroHintMobile = Caption(story, new(640, 728, 600, 40), "TAP TO CONTINUE", 24),

            titleButtonsRoot = titleMenu,
            titleMenuButtons =
            [
                Area("continue", titleMenu, new(640, 400, 512, 72)),
                Area("new game", titleMenu, new(640, 480, 512, 72)),
                Area("options", titleMenu, new(640, 560, 512, 72)),
                Area("tutorial", titleMenu, new(640, 640, 512, 72)),
            ],
            titleButtonBack = Button("back", titleMenu, Place.BackCorner, TouchIcon.Back),

            optionsPages = [new(option.SoundPage, OptionState.Sound), new(option.GamePage, OptionState.GameOptions), new(option.MiscPage, OptionState.Misc)],
            optionButtons = option,

            skipTutorialButtons = [Area("next", tutorial, Place.Screen)],
            skipWarningButton = Area("skip", level, Place.Screen),
            showLevelIntroTapToContinue = Caption(level, new(640, 770, 600, 40), "TAP TO CONTINUE", 24).Object,
            nameNavigationButtons = PageButtons.Name(name),
            showEntryNextButton = Area("next", entry, Place.Screen),
            highscoreNavigationButtons = PageButtons.Highscores(highscore, drawsNext: true),

            // The selected line stays where it is; the list moves.
            shopItemButtons =
            [
                Area("line above", shop, new(440, 277, 830, 88)),
                Area("selected line", shop, new(440, 370, 830, 88)),
                Area("line below", shop, new(440, 463, 830, 88)),
            ],
            // With the outermost lines: whoever presses one sees it come nearer.
            shopPageUp = Area("up", shop, new(457, 150, 866, 126)),
            shopPageDown = Area("down", shop, new(457, 572, 866, 126)),
            shopPageNext = Button("leave", shop, new(1236, 716, 84, 84), TouchIcon.Done),
            creditButtons = [Area("end", credits, Place.Screen)],

            pauseButton = Button("pause", play, new(1218, 60, 92, 92), TouchIcon.Pause),
            pauseRoot = pause,
            returnToGameButton = Area("return", pause, new(640, 400, 720, 96)),
            quitButton = Area("quit", pause, new(640, 600, 720, 96)),
            pauseBackButton = Button("back", pauseBack, Place.BackCorner, TouchIcon.Back),
            quitConfirmRoot = quit,
            quitYesButton = Area("yes", quit, new(640, 400, 720, 96)),
            quitNoButton = Area("no", quit, new(640, 600, 720, 96)),
            lostRoot = lost,
            lostButton = Area("go on", lost, Place.Screen),
            weaponSelectRoot = weapons,
            weaponSelectChoices =
            [
                Area("vortex", weapons, new(248, 400, 340, 400)),
                Area("rays", weapons, new(632, 400, 340, 400)),
                Area("cannons", weapons, new(1016, 400, 340, 400)),
                Area("none", weapons, new(209, 700, 300, 120)),
            ],
        });
    }
}
