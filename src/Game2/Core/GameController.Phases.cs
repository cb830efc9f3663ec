/*
 * Holds the game's flow as a table: every phase has routines to begin, update and free it, and a
 * function that names its successor. ChooseNextPhase asks that function when a phase ends, unless
 * the player has quit or NextPhase already names another. Several of these functions do more than
 * choose: they move J_Level along TableProgression and save the campaign, so each must run once
 * per ended phase. J_Level also tells the later pages how they were reached: -1 without a
 * campaign, Finished after a won one.
 */
using System.Text.Json.Nodes;
using Tarvik.Engine;
using static Tarvik.GameController.PHASE_GAME;

namespace Tarvik;

// Which routines make up each phase, and which phase follows which.
public sealed partial class GameController
{
    /// <summary>
    /// A new page gets its name here and its row in <see cref="RowOf"/>; the page that leads to it calls <see cref="LeavePhase"/> and
    /// sets <see cref="NextPhase"/>. It begins with <see cref="Tarvik2Screen.Begin"/> and writes with
    /// <see cref="PageDrawing.DrawCentred"/> on the <see cref="SpriteOverlay"/>, which <see cref="PreInstallSpriteOverlay"/> makes.
    /// </summary>
    public enum PHASE_GAME
    {
        PHASE_boot = 0,
        PHASE_shader = 1,
        PHASE_intro = 2,
        PHASE_title = 3,
        PHASE_option = 4,
        PHASE_tutorial0 = 5,
        PHASE_tutorial1 = 6,
        PHASE_tutorial2 = 7,
        PHASE_tutorial3 = 8,
        PHASE_calibration = 9,
        PHASE_show_level = 10,
        PHASE_game = 11,
        PHASE_statrank = 12,
        PHASE_shop = 13,
        PHASE_epilogue = 14,
        PHASE_name = 15,
        PHASE_entry = 16,
        PHASE_highscore = 17,
        PHASE_credit = 18,
        PHASE_end = 19,
    }

    /// <param name="Next">The phase after this one.</param>
    /// <param name="Tap">What a finger or the mouse does anywhere on the page, if it has no buttons of its own.</param>
    private sealed record Phase(Action Init, Action Update, Action Free, Func<PHASE_GAME> Next, Action? Tap = null)
    {
        /// <summary>
        /// For phases with a fixed successor: wraps the name in a function, so that ChooseNextPhase
        /// can treat all rows alike.
        /// </summary>
        public Phase(Action init, Action update, Action free, PHASE_GAME next, Action? tap = null)
            : this(init, update, free, () => next, tap) { }
    }

    /// <summary>
    /// Built once, with one row per name. Two names with the same number would make ToDictionary
    /// throw. The rows only store delegates, so values such as J_Level are read when a phase begins
    /// and not when the table is made.
    /// </summary>
    private static readonly Dictionary<PHASE_GAME, Phase> Phases = Enum.GetValues<PHASE_GAME>().ToDictionary(static name => name, RowOf);

#pragma warning disable CS8524 // Only names count: one without a row doesn't compile.
    private static Phase RowOf(PHASE_GAME name) => name switch
    {
        PHASE_boot => new(init_boot, Update_boot, ReleaseAssets, PHASE_shader),
        PHASE_shader => new(WarmShaderScript.init_shader, WarmShaderScript.update_shader, WarmShaderScript.free_shader, PHASE_intro),
        PHASE_intro => new(IntroScript.init_intro, IntroScript.update_intro, IntroScript.free_intro, PHASE_title, IntroScript.SkipIntro),
        PHASE_title => new(InitTitle, TitleScript.update_title, TitleScript.free_title, ChooseAfterTitle),
        PHASE_option => new(OptionScript.init_option, OptionScript.update_option, OptionScript.free_option, PHASE_title),
        PHASE_tutorial0 => Lesson(0, PHASE_tutorial1),
        PHASE_tutorial1 => Lesson(1, PHASE_tutorial2),
        PHASE_tutorial2 => Lesson(2, PHASE_tutorial3),
        PHASE_tutorial3 => Lesson(3, PHASE_title),
        PHASE_calibration => new(CalibrationScript.init_calibration, CalibrationScript.update_calibration, CalibrationScript.free_calibration, PHASE_show_level),
        PHASE_show_level => new(static () => WarningScript.init_show_level(J_Level), WarningScript.update_warning, WarningScript.free_warning, PHASE_game),
        PHASE_game => new(init_game, Update_game, free_game, ChooseAfterPlay),
        PHASE_statrank => new(StatRankScript.init_statrank, StatRankScript.update_statrank, StatRankScript.free_statrank, ChooseAfterStatistics, static () => StatRankScript.forceSkip = true),
        PHASE_shop => new(ShopScript.init_shop, ShopScript.update_shop, ShopScript.free_shop, ChooseAfterShop),
        PHASE_epilogue => new(EpilogScript.init_epilog, EpilogScript.update_epilog, EpilogScript.free_epilog, PHASE_name, static () => EpilogScript.forceSkip = true),
        PHASE_name => new(NameScript.init_name, NameScript.update_name, NameScript.free_name, PHASE_entry),
        PHASE_entry => new(EntryScript.init_entry, EntryScript.update_entry, EntryScript.free_entry, PHASE_highscore),
        PHASE_highscore => new(HighscoreScript.init_highscore, HighscoreScript.update_highscore, HighscoreScript.free_highscore, ChooseAfterHighscores),
        PHASE_credit => new(InitCredits, CreditScript.update_credit, CreditScript.free_credit, ChooseAfterCredits, static () => CreditScript.forceSkip = true),
        PHASE_end => new(static () => { }, static () => { }, static () => { }, PHASE_end),
    };
#pragma warning restore CS8524

    /// <summary>The pages that need no buttons but one over the whole screen.</summary>
    internal static IEnumerable<PHASE_GAME> PagesToTap =>
        Phases.Where(static page => page.Value.Tap != null).Select(static page => page.Key);

    /// <summary>
    /// Does nothing on a page without a tap action.
    /// </summary>
    internal static void TapPage() => Phases[ThePhaseGame].Tap?.Invoke();

    /// <summary>The campaign: worlds, with stages in space between them.</summary>
    public static readonly short[] TableProgression = [10, 0, 20, 1, 30, 2, 40, 3, 50, Finished];

    /// <summary>
    /// Closes TableProgression, so that the last real level, 50, has a successor too. It lies above
    /// every level number, which lets Init_Debut_Game reject it with a simple comparison.
    /// </summary>
    private const short Finished = 100;

    /// <summary>
    /// Steps to the next entry: 10 leads to 0, 0 to 20, and 50 to Finished. The check keeps
    /// Finished from reading past the end. A level that isn't in the table has index -1, so it
    /// leads to the first entry, 10.
    /// </summary>
    public static void NexLevel()
    {
        if (J_Level != Finished) J_Level = TableProgression[Array.IndexOf(TableProgression, (short)J_Level) + 1];
    }

    /// <summary>How far into the campaign a level is; 0 for what is none.</summary>
    public static int jleveltolinear(int jlev) => Math.Max(0, Array.IndexOf(TableProgression, (short)jlev));

    /// <summary>
    /// The cast turns a negative number into a huge one, so a single comparison catches both ends:
    /// -1 and 10 give the first level, while 9 gives Finished.
    /// </summary>
    public static int lineartojlevel(int lin) => TableProgression[(uint)lin < TableProgression.Length ? lin : 0];

    /// <summary>
    /// Quitting outranks NextPhase, which outranks the table. In those two cases the phase's own
    /// function isn't called, so its side effects, such as saving after the shop, don't happen
    /// either. The quit flag is used up here, or the next phase to end would lead to the title as
    /// well.
    /// </summary>
    private static PHASE_GAME ChooseNextPhase(Phase ended)
    {
        if (!QuittedGame) return NextPhase ?? ended.Next();
        QuittedGame = false;
        return PHASE_title;
    }

    private static PHASE_GAME ChooseAfterTitle()
    {
        if (TitleScript.Veut_GameSelect)
        {
            SpriteOverlayMode = -1000;
            Scenes.Load("front-end");
        }
        switch (TitleScript.TitleChoix)
        {
            case < 0:
                // Tells ChooseAfterHighscores that the table was opened from the title and not
                // after a game.
                J_Level = -1;
                return PHASE_highscore;
            case 0 or 1: return PHASE_show_level;
            case 2: return PHASE_option;
            default: return PHASE_tutorial0;
        }
    }

    private static PHASE_GAME ChooseAfterPlay()
    {
        // The same limit as in KeepWonLevel: energy of at least 1 means the level is won, anything
        // less that the robot is lost.
        if (Heros_Energy >= 1) return PHASE_statrank;
        VirtualControllerManager.AllowPlayerControl(false);
        return PHASE_name;
    }

    private static PHASE_GAME ChooseAfterStatistics()
    {
        // Moves J_Level on, so the test below sees the next level: after 50 it is Finished and the
        // epilogue follows, after 10 it is 0 and the shop opens. KeepWonLevel has saved this step
        // already but put J_Level back, so the level isn't advanced twice.
        EndLevelOfCampaign();
        return J_Level == Finished ? PHASE_epilogue : PHASE_shop;
    }

    private static PHASE_GAME ChooseAfterShop()
    {
        // Saved once more, because the save at the end of the level was made before the shop could
        // change anything.
        GameToSave(false);
        return PHASE_show_level;
    }

    private static PHASE_GAME ChooseAfterHighscores()
    {
        bool isCampaignOver = J_Level == Finished;
        bool hasLeftTable = J_Level < 0 && HighscoreScript.HighScoreBreak;
        // After a lost game J_Level is a real level, such as 20, and the title follows. A won
        // campaign goes on to the credits. With -1 it depends on the player: breaking off leads to
        // the title, waiting to the credits.
        return !isCampaignOver && J_Level >= 0 || hasLeftTable ? PHASE_title : PHASE_credit;
    }

    private static PHASE_GAME ChooseAfterCredits()
    {
        // Read before DisableSaveGame, which sets J_Level to -1 and would make the test below
        // fail.
        bool wasCampaignOver = J_Level == Finished;
        if (wasCampaignOver) DisableSaveGame();
        return wasCampaignOver || CreditScript.BreakCredit ? PHASE_title : PHASE_intro;
    }

    /// <summary>Saves the way on. A player who has won the last level begins the next campaign with what the robot has now.</summary>
    private static void EndLevelOfCampaign()
    {
        // The step comes first, since GameToSave stores J_Level as the place to continue. The
        // stock for the next campaign also goes into DataOption before that call, so one write
        // covers both.
        NexLevel();
        if (J_Level == Finished) KeepStockForNextCampaign();
        GameToSave(false);
    }

    /// <summary>
    /// Takes the _nb values and not the current ones: Init_Debut_Game fills both from them, so the
    /// next campaign starts full however little was left at the end.
    /// </summary>
    private static void KeepStockForNextCampaign()
    {
        DataOption.ColdStart_Heros_Energy_nb = Heros_Energy_nb;
        DataOption.ColdStart_Heros_Shield_nb = Heros_Shield_nb;
        DataOption.ColdStart_Heros_Lock_nb = Heros_Lock_nb;
        DataOption.ColdStart_Heros_Skin_Defense = Heros_Skin_Defense;
        DataOption.ColdStart_Heros_Skin_Speed = Heros_Skin_Speed;
        DataOption.ColdStart_Heros_Skin_Weapon = Heros_Skin_Weapon;
        DataOption.GameCompleted = true;
    }

    /// <summary>
    /// One set of routines serves all the lessons; the first lambda captures the page number, so
    /// each row opens its own page.
    /// </summary>
    private static Phase Lesson(byte page, PHASE_GAME next) =>
        new(() => TutoScript.init(page), static () => TutoScript.update(DeltaTimeFloat), TutoScript.free, next);

    private static void InitTitle()
    {
        VirtualControllerManager.AllowPlayerControl(false);
        LoadSave.Refresh();
        // A player who left a level that was won already has not seen its bonus counted, nor the end of a campaign: both are saved.
        Heros_Ranking = Math.Max(Heros_Ranking, DataOption.Heros_Ranking);
        // A won campaign can't be continued, so it counts as none from here on. This covers a
        // player who left before ChooseAfterCredits could clear it.
        if (DataOption.J_Level == Finished) DataOption.J_Level = -1;
        TitleScript.init_title();
    }

    private static void InitCredits()
    {
        // J_Level is still Finished here, as ChooseAfterCredits clears it only when the credits
        // end. Credits reached from the title come with -1 and report nothing.
        if (J_Level == Finished) ReportGameCompleted();
        CreditScript.init_credit();
    }

    private static void ReportGameCompleted()
    {
        // Without an analytics instance nothing is reported, and the credits go on as usual.
        if (SegmentAPI.Instance is not { } analytics) return;
        var properties = new JsonObject { [analytics.MetaDataKeys[SegmentAPI.MetaDataKeyNames.PackageName]] = App.Identifier };
        analytics.Track(SegmentAPI.Actions.GameCompleted, properties);
    }

    // ---------- the boot phase ----------

    private static void init_boot()
    {
        VirtualControllerManager.AllowPlayerControl(false);
        // There is nothing to wait for, so the phase is ready at once and its first update leaves
        // it.
        InitPhaseGameDone = true;
        VblCounter_Display = 0;
        MaterialManager.ResetMaterialManager();
    }

    private static void Update_boot() => LeavePhase();
}
