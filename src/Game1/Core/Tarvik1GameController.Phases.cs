/*
 * Maps each phase to its init, update and free routines and to the choice of its successor. Step
 * looks up the row of ThePhaseGame, runs init once and then update in each frame, until WantExit
 * is set and the screen is fully black. EndPhase then calls free and asks Next, unless NextPhase
 * already names a page; overridePhase beats both. The choosing routines do more than choose: they
 * raise J_Level, delete the saved game or load another scene, so they must run only once for each
 * phase that ends.
 */
using System.Text.Json.Nodes;
using Tarvik.Engine;
using static Tarvik.Tarvik1GameController.PHASE_GAME;

namespace Tarvik;

// Which routines make up each phase, and which phase follows which.
public sealed partial class Tarvik1GameController
{
    /// <summary>
    /// The highest J_Level. KeepWonLevel saves the next level only below it, and both the
    /// statistics and the epilogue test for it, so the three must agree on the value.
    /// </summary>
    private const int LastLevel = 5;

    /// <summary>This level leads on without shop and story page.</summary>
    private const int LevelWithoutBoss = 3;

    /// <summary>
    /// A new page gets its name here and its row in <see cref="RowOf"/>; the page that leads to it calls <see cref="LeavePhase"/> and
    /// sets <see cref="NextPhase"/>. It begins with <see cref="Tarvik1Screen.Begin"/> and writes with
    /// <see cref="PageDrawing.DrawCentred"/> on what <see cref="Tarvik1Screen.AddForLetters"/> gives.
    /// </summary>
    public enum PHASE_GAME
    {
        PHASE_boot = 0,
        PHASE_intro = 1,
        PHASE_title = 2,
        PHASE_option = 3,
        PHASE_select = 4,
        PHASE_show_level = 5,
        PHASE_play = 6,
        PHASE_tuto1 = 7,
        PHASE_tuto2 = 8,
        PHASE_statrank = 9,
        PHASE_shop = 10,
        PHASE_epilogue = 11,
        PHASE_name = 12,
        PHASE_show_entry = 13,
        PHASE_highscore = 14,
        /// <summary>
        /// Has empty routines and leads to itself. Its init does not report done, so Step leaves
        /// TypePhaseGame at 1 and neither runs an update nor ends the phase.
        /// </summary>
        PHASE_end = 15,
    }

    /// <param name="Update">Gets the frame's seconds.</param>
    /// <param name="Next">The phase after this one; none when another scene takes over.</param>
    /// <param name="Tap">What a finger or the mouse does anywhere on the page, if it has no buttons of its own.</param>
    private sealed record Phase(Action Init, Action<float> Update, Action Free, Func<PHASE_GAME?> Next, Action? Tap = null)
    {
        /// <summary>
        /// The type of the fourth argument picks the constructor: a plain phase name comes here and
        /// is wrapped, while a routine such as ChooseAfterPlay goes to the main one and is asked
        /// when the phase ends.
        /// </summary>
        public Phase(Action init, Action<float> update, Action free, PHASE_GAME next, Action? tap = null)
            : this(init, update, free, () => next, tap) { }
    }

    /// <summary>
    /// Built once from all names of the enum, so a lookup by any named phase finds a row. Building
    /// it only makes delegates; no page is initialised by it.
    /// </summary>
    private static readonly Dictionary<PHASE_GAME, Phase> Phases = Enum.GetValues<PHASE_GAME>().ToDictionary(static name => name, RowOf);

#pragma warning disable CS8524 // Only names count: one without a row doesn't compile.
    /// <summary>
    /// A number cast to the enum without a name of its own would throw here.
    /// </summary>
    private static Phase RowOf(PHASE_GAME name) => name switch
    {
        PHASE_boot => new(WithoutControl(init_boot), static _ => update_boot(), free_boot, PHASE_intro),
        PHASE_intro => new(Tarvik1IntroScript.init, Tarvik1IntroScript.update, Tarvik1IntroScript.free, PHASE_title, Tarvik1IntroScript.SkipIntro),
        PHASE_title => new(WithoutControl(Tarvik1TitleScript.init), Tarvik1TitleScript.update, Tarvik1TitleScript.free, ChooseAfterTitle),
        PHASE_option => new(WithoutControl(Tarvik1OptionScript.init), Tarvik1OptionScript.update, Tarvik1OptionScript.free, PHASE_title),
        PHASE_select => new(Tarvik1SelectScript.init, Tarvik1SelectScript.update, Tarvik1SelectScript.free, PHASE_show_level),
        PHASE_show_level => new(Tarvik1WarningScript.init_show_level, UpdateLevelPicture, Tarvik1WarningScript.free, PHASE_play, Tarvik1WarningScript.SkipWarning),
        PHASE_play => new(Tarvik1PlayScript.init, Tarvik1PlayScript.update, Tarvik1PlayScript.free, ChooseAfterPlay),
        PHASE_tuto1 => new(static () => Tarvik1TutoScript.init(0), Tarvik1TutoScript.update, Tarvik1TutoScript.free, PHASE_tuto2),
        PHASE_tuto2 => new(static () => Tarvik1TutoScript.init(1), Tarvik1TutoScript.update, Tarvik1TutoScript.free, PHASE_title),
        PHASE_statrank => new(Tarvik1StatRankScript.init, Tarvik1StatRankScript.update, Tarvik1StatRankScript.free, ChooseAfterStatistics, LeaveStatistics),
        PHASE_shop => new(WithoutControl(Tarvik1ShopScript.init), Tarvik1ShopScript.update, Tarvik1ShopScript.free, PHASE_epilogue),
        PHASE_epilogue => new(Tarvik1WarningScript.init_show_epilogue, Tarvik1WarningScript.update, Tarvik1WarningScript.free, ChooseAfterEpilogue, Tarvik1WarningScript.SkipWarning),
        PHASE_name => new(Tarvik1NameScript.init, Tarvik1NameScript.update, Tarvik1NameScript.free, PHASE_show_entry),
        PHASE_show_entry => new(Tarvik1EntryScript.init, Tarvik1EntryScript.update, Tarvik1EntryScript.free, PHASE_highscore),
        PHASE_highscore => new(Tarvik1HighscoreScript.init, Tarvik1HighscoreScript.update, Tarvik1HighscoreScript.free, static () => Tarvik1HighscoreScript.HighScoreBreak ? PHASE_title : PHASE_intro),
        PHASE_end => new(static () => { }, static _ => { }, static () => { }, PHASE_end),
    };
#pragma warning restore CS8524

    /// <summary>The pages that need no buttons but one over the whole screen.</summary>
    internal static IEnumerable<PHASE_GAME> PagesToTap =>
        Phases.Where(static page => page.Value.Tap != null).Select(static page => page.Key);

    /// <summary>
    /// Does nothing on a page whose row has no Tap, such as the title.
    /// </summary>
    internal static void TapPage() => Phases[ThePhaseGame].Tap?.Invoke();

    private static Action WithoutControl(Action init) => () =>
    {
        // Runs each time the phase begins, not when the table is built, and before the page's own
        // init.
        VirtualControllerManager.AllowPlayerControl(false);
        init();
    };

    private static void LeaveStatistics()
    {
        // A tap that comes before the page has enabled its button is ignored.
        if (Tarvik1StatRankScript.ButtonEnable) Tarvik1StatRankScript.ExitPage();
    }

    private static void UpdateLevelPicture(float tf)
    {
        Tarvik1WarningScript.update(tf);
        // The epilogue uses the same script without this step. Further touches during the fade
        // change nothing, because LeavePhase accepts only the first call.
        if (TouchControlUI.IsTouchInCenterOfScreen(false)) StartGame();
    }

    private static PHASE_GAME? ChooseAfterTitle()
    {
        // Null leaves ThePhaseGame on the title, as the loaded scene takes over.
        if (QuittedGame || Tarvik1TitleScript.Veut_GameSelect != 0)
        {
            // The flag is static and outlives the scene. Left set, it would send the player out
            // again the next time the title ends.
            QuittedGame = false;
            Scenes.Load("front-end");
            return null;
        }
        if (Tarvik1TitleScript.Veut_Tutorial != 0) return PHASE_tuto1;
        if (Tarvik1TitleScript.Veut_Options != 0) return PHASE_option;
        if (Tarvik1TitleScript.Veut_Highscore != 0) return PHASE_highscore;
        Tvk1Heros.init_heros_debut_game();
        return GV.J_ContinueMode > 0 ? PHASE_show_level : PHASE_select;
    }

    /// <summary>
    /// Aborting is tested first: with AbortGame 1 and Energie 0 the title follows, not the name
    /// page.
    /// </summary>
    private static PHASE_GAME? ChooseAfterPlay() =>
        GV.AbortGame >= 1 ? PHASE_title : GV.The_Heros_Data.Energie > 0 ? PHASE_statrank : PHASE_name;

    private static PHASE_GAME? ChooseAfterStatistics()
    {
        if (GV.J_Level == LastLevel)
        {
            ReportGameCompleted();
            return PHASE_epilogue;
        }
        if (GV.J_Level != LevelWithoutBoss) return PHASE_shop;
        // This level skips the epilogue, which raises J_Level on the others. Without this step
        // level 3 would be played again; with it, 4 follows.
        GV.J_Level++;
        return PHASE_show_level;
    }

    private static PHASE_GAME? ChooseAfterEpilogue()
    {
        if (GV.J_Level == LastLevel)
        {
            Tvk1LoadSave.delete_save_game();
            return PHASE_name;
        }
        // KeepWonLevel saved the raised number but put the running one back. After level 2 the
        // saved game says 3, and only here does J_Level become 3 as well.
        GV.J_Level++;
        return PHASE_show_level;
    }

    private static void ReportGameCompleted()
    {
        // Without an analytics instance nothing is sent and the game goes on.
        if (SegmentAPI.Instance is not { } analytics) return;
        var properties = new JsonObject { [analytics.MetaDataKeys[SegmentAPI.MetaDataKeyNames.PackageName]] = App.Identifier };
        analytics.Track(SegmentAPI.Actions.GameCompleted, properties);
    }

    // ---------- the boot phase, and a choice of games that nothing leads to ----------

    public static void init_boot()
    {
        // Boot has no page that reports for it. Without this Step would stay at TypePhaseGame 1
        // and update_boot would not be reached.
        InitPhaseGameDone = true;
        VblCounter_Display = 0;
        VblCounterFloat = 0;
    }

    /// <summary>
    /// Called in every frame, but only the first call starts the fade. At 1 alpha a second, a clear
    /// screen is black after about one second.
    /// </summary>
    public static void update_boot() => LeavePhase(1);

    /// <summary>
    /// Runs while the screen is black; Step holds the next init back until FreeAsync is completed.
    /// </summary>
    public static void free_boot() => ReleaseAssets();

    public static void init_choose_game()
    {
        init_boot();
        SpeedFade = -0.8f;
    }

    public static void update_choose_game(float tf) => update_boot();

    public static void free_choose_game() => free_boot();
}
