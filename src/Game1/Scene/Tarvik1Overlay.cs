/*
 * Builds the whole touch and mouse layer in one go and returns the manager that runs it. Each
 * screen gets a group under one canvas, the buttons are hung into those groups, and the manager
 * receives a list that ties every group to the game phase it belongs to. Groups nested in a
 * screen, such as the pause or quit questions, are handed over separately, so that they can be
 * switched within their phase.
 */
using Tarvik.Content.Pictures.Shell;
using static Tarvik.OverlayParts;
using OptionState = Tarvik.Tarvik1OptionScript.OptionState;
using PHASE_GAME = Tarvik.Tarvik1GameController.PHASE_GAME;

namespace Tarvik;

/// <summary>Lays the buttons for fingers and the mouse over game one's screens.</summary>
internal static class Tarvik1Overlay
{
    /// <summary>Makes the canvas with everything on it.</summary>
    public static Tarvik1UIManager Build()
    {
        // The manager is put on this layer's own object, which is also the parent of all the
        // groups, so layer, groups and manager share one tree.
        var artwork = Layer("Tarvik1 Overlay");
        var canvas = artwork.Object;

        // One group serves several phases: the manager's list below repeats it for each page in
        // PagesToTap, so a tap area here covers them all.
        var story = Group("story", canvas);
        var title = Group("title", canvas);
        var options = Group("options", canvas);
        var select = Group("select", canvas);
        // Shared by both tutorial phases, which therefore have the same full-screen button.
        var tutorial = Group("tutorial", canvas);
        var name = Group("name", canvas);
        var entry = Group("entry", canvas);
        var highscore = Group("highscore", canvas);
        var shop = Group("shop", canvas);
        var play = Group("play", canvas);

        // Holds the menu lines apart from the title's back button, which hangs on the title itself
        // and so does not depend on this group.
        var titleMenu = Group("menu", title);
        // Sits inside the menu, yet is a group of its own, so that the line for continuing can be
        // switched without touching the other three.
        var continueLine = Group("continue", titleMenu);
        // Has to exist before the manager is made, because the manager's list of option pages
        // reads the three page groups from it.
        var option = new OptionButtons(options);
        var gameplay = Group("gameplay", play);
        var pause = Group("pause", play);
        // A sibling of the pause group, not a child: the back button can then be shown or hidden
        // independently of the two pause lines.
        var pauseBack = Group("back", play);
        var quit = Group("quit", play);
        var death = Group("death", play);

        // The robot is its own button, which nobody would guess.
        var take = Area("take", select, new(640, 430, 420, 560));
        // Placed within the robot's area and not on the screen: 210 is half of that area's width
        // of 420, and 578 lies just past its height of 560, so the words run centred along its
        // lower edge.
        Caption(take.Object, new(210, 578, 600, 40), "TAP THE ROBOT TO SELECT", 24);

        // The initializer creates the remaining buttons as it goes, in the order written, and the
        // component joins the canvas after all fields are filled. The robot's area is made
        // beforehand because two fields need it: its rectangle, and its place as third of the
        // selection buttons. The order within the button lists is part of what the manager is
        // given, so keep it when adding one.
        return canvas.AddComponent(new Tarvik1UIManager
        {
            artwork = artwork,
            containers =
            [
                new("Title", title, PHASE_GAME.PHASE_title),
                new("Options", options, PHASE_GAME.PHASE_option),
                new("Robot select", select, PHASE_GAME.PHASE_select),
                new("Tutorial 1", tutorial, PHASE_GAME.PHASE_tuto1),
                new("Tutorial 2", tutorial, PHASE_GAME.PHASE_tuto2),
                new("Name", name, PHASE_GAME.PHASE_name),
                new("New entry", entry, PHASE_GAME.PHASE_show_entry),
                new("High scores", highscore, PHASE_GAME.PHASE_highscore),
                new("Shop", shop, PHASE_GAME.PHASE_shop),
                new("Play", play, PHASE_GAME.PHASE_play),
                .. Tarvik1GameController.PagesToTap.Select(page => new Tarvik1UIManager.UIContainer($"{page}", story, page)),
            ],
            skipIntroButton = Area("skip", story, Place.Screen),
            skipIntroHintMobile = Caption(story, new(640, 728, 600, 40), "TAP TO CONTINUE", 24),

            titleMenuRoot = titleMenu,
            continueButtonRoot = continueLine,
            titleMenuButtons =
            [
                Area("continue", continueLine, new(640, 500, 512, 56)),
                Area("new game", titleMenu, new(640, 560, 512, 56)),
                Area("options", titleMenu, new(640, 620, 512, 56)),
                Area("tutorial", titleMenu, new(640, 680, 512, 56)),
            ],
            titleButtonBack = Button("back", title, Place.BackCorner, TouchIcon.Back),

            optionsPages = [new(option.SoundPage, OptionState.Sound), new(option.GamePage, OptionState.GameOptions), new(option.MiscPage, OptionState.Misc)],
            optionButtons = option,

            mechSelectArea = take.Rectangle,
            mechSelectButtons =
            [
                Button("previous", select, new(370, 640, 104, 104), TouchIcon.Previous),
                Button("next", select, new(910, 640, 104, 104), TouchIcon.Next),
                take,
                Button("back", select, Place.BackCorner, TouchIcon.Back),
            ],
            mechSelectSkipAnimation = Area("skip", select, Place.Screen),

            skipTutorialButtons = [Area("next", tutorial, Place.Screen)],
            nameNavigationButtons = PageButtons.Name(name),
            showEntryNextButton = Area("next", entry, Place.Screen),
            highscoreNavigationButtons = PageButtons.Highscores(highscore, drawsNext: false),
            highscoreButtonBack = Button("back", highscore, Place.BackCorner, TouchIcon.Back),
            shopButtons =
            [
                Area("energy", shop, new(317, 266, 168, 250)),
                Area("shield", shop, new(562, 266, 168, 250)),
                Area("lock", shop, new(799, 266, 168, 250)),
                Area("bomb", shop, new(1039, 266, 168, 250)),
                Area("more energy", shop, new(317, 540, 168, 230)),
                Area("more shield", shop, new(562, 540, 168, 230)),
                Area("more locks", shop, new(799, 540, 168, 230)),
                Area("leave", shop, new(1041, 471, 140, 84)),
            ],

            gameplayRoot = gameplay,
            pauseButton = Button("pause", gameplay, new(1218, 60, 92, 92), TouchIcon.Pause),
            skipIntro = Button("skip", play, new(1190, 640, 92, 92), TouchIcon.Skip),
            pauseRoot = pause,
            returnToGameButton = Area("return", pause, new(640, 390, 620, 76)),
            quitButton = Area("quit", pause, new(640, 530, 620, 76)),
            pauseBackButton = Button("back", pauseBack, Place.BackCorner, TouchIcon.Back),
            quitConfirmRoot = quit,
            quitYesButton = Area("yes", quit, new(640, 390, 620, 76)),
            quitNoButton = Area("no", quit, new(640, 530, 620, 76)),
            deathRoot = death,
            deathButtons = [Button("continue", death, new(460, 560, 240, 84), "CONTINUE"), Button("give up", death, new(820, 560, 240, 84), "GIVE UP")],
        });
    }
}
