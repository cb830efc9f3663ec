using System.Text.Json.Nodes;
using Tarvik.Engine;
using static Tarvik.Tarvik1GameController.PHASE_GAME;

namespace Tarvik;

// Which routines make up each phase, and which phase follows which.
public sealed partial class Tarvik1GameController
{
    private const int LastLevel = 5;

    /// <summary>This level leads on without shop and story page.</summary>
    private const int LevelWithoutBoss = 3;

    /// <param name="Update">Gets the frame's seconds.</param>
    /// <param name="Tap">What a finger or the mouse does anywhere on the page, if it has no buttons of its own.</param>
    private sealed record Phase(Action Init, Action<float> Update, Action Free, Action? Tap = null);

    /// <summary>
    /// A new page gets its number in <see cref="PHASE_GAME"/>, its routines here, and its place in <see cref="ChooseNextPhase"/>. It
    /// writes with <see cref="PageDrawing.DrawCentred"/> on what <see cref="Tarvik1Screen.AddForLetters"/> gives.
    /// </summary>
    private static readonly Dictionary<PHASE_GAME, Phase> Phases = new()
    {
        [PHASE_boot] = new(WithoutControl(init_boot), static _ => update_boot(), free_boot),
        [PHASE_intro] = new(Tarvik1IntroScript.init, Tarvik1IntroScript.update, Tarvik1IntroScript.free, Tarvik1IntroScript.SkipIntro),
        [PHASE_title] = new(WithoutControl(Tarvik1TitleScript.init), Tarvik1TitleScript.update, Tarvik1TitleScript.free),
        [PHASE_option] = new(WithoutControl(Tarvik1OptionScript.init), Tarvik1OptionScript.update, Tarvik1OptionScript.free),
        [PHASE_select] = new(Tarvik1SelectScript.init, Tarvik1SelectScript.update, Tarvik1SelectScript.free),
        [PHASE_show_level] = new(Tarvik1WarningScript.init_show_level, UpdateLevelPicture, Tarvik1WarningScript.free, Tarvik1WarningScript.SkipWarning),
        [PHASE_play] = new(Tarvik1PlayScript.init, Tarvik1PlayScript.update, Tarvik1PlayScript.free),
        [PHASE_tuto1] = new(static () => Tarvik1TutoScript.init(0), Tarvik1TutoScript.update, Tarvik1TutoScript.free),
        [PHASE_tuto2] = new(static () => Tarvik1TutoScript.init(1), Tarvik1TutoScript.update, Tarvik1TutoScript.free),
        [PHASE_statrank] = new(Tarvik1StatRankScript.init, Tarvik1StatRankScript.update, Tarvik1StatRankScript.free, LeaveStatistics),
        [PHASE_shop] = new(WithoutControl(Tarvik1ShopScript.init), Tarvik1ShopScript.update, Tarvik1ShopScript.free),
        [PHASE_epilogue] = new(Tarvik1WarningScript.init_show_epilogue, Tarvik1WarningScript.update, Tarvik1WarningScript.free, Tarvik1WarningScript.SkipWarning),
        [PHASE_name] = new(Tarvik1NameScript.init, Tarvik1NameScript.update, Tarvik1NameScript.free),
        [PHASE_show_entry] = new(Tarvik1EntryScript.init, Tarvik1EntryScript.update, Tarvik1EntryScript.free),
        [PHASE_highscore] = new(Tarvik1HighscoreScript.init, Tarvik1HighscoreScript.update, Tarvik1HighscoreScript.free),
        [PHASE_end] = new(static () => { }, static _ => { }, static () => { }),
    };

    /// <summary>The pages that need no buttons but one over the whole screen.</summary>
    internal static IEnumerable<PHASE_GAME> PagesToTap =>
        Phases.Where(static page => page.Value.Tap != null).Select(static page => page.Key);

    internal static void TapPage() => Phases[ThePhaseGame].Tap?.Invoke();

    private static Action WithoutControl(Action init) => () =>
    {
        VirtualControllerManager.AllowPlayerControl(false);
        init();
    };

    private static void LeaveStatistics()
    {
        if (Tarvik1StatRankScript.ButtonEnable) Tarvik1StatRankScript.ExitPage();
    }

    private static void UpdateLevelPicture(float tf)
    {
        Tarvik1WarningScript.update(tf);
        if (TouchControlUI.IsTouchInCenterOfScreen(false)) StartGame();
    }

    /// <summary>The phase after this one; none when another scene takes over.</summary>
    private static PHASE_GAME? ChooseNextPhase(PHASE_GAME ended)
    {
        switch (ended)
        {
            case PHASE_boot: return PHASE_intro;
            case PHASE_intro: return PHASE_title;
            case PHASE_title: return ChooseAfterTitle();
            case PHASE_option: return PHASE_title;
            case PHASE_select: return Tarvik1SelectScript.GoesBack ? PHASE_title : PHASE_show_level;
            case PHASE_show_level: return PHASE_play;
            case PHASE_play:
                if (GV.AbortGame >= 1) return PHASE_title;
                return GV.The_Heros_Data.Energie > 0 ? PHASE_statrank : PHASE_name;
            case PHASE_tuto1: return PHASE_tuto2;
            case PHASE_tuto2: return PHASE_title;
            case PHASE_statrank:
                if (GV.J_Level == LastLevel)
                {
                    ReportGameCompleted();
                    return PHASE_epilogue;
                }
                if (GV.J_Level != LevelWithoutBoss) return PHASE_shop;
                GV.J_Level++;
                return PHASE_show_level;
            case PHASE_shop: return PHASE_epilogue;
            case PHASE_epilogue:
                if (GV.J_Level == LastLevel)
                {
                    Tvk1LoadSave.delete_save_game();
                    return PHASE_name;
                }
                GV.J_Level++;
                return PHASE_show_level;
            case PHASE_name: return PHASE_show_entry;
            case PHASE_show_entry: return PHASE_highscore;
            case PHASE_highscore: return Tarvik1HighscoreScript.HighScoreBreak ? PHASE_title : PHASE_intro;
            default: return ended + 1;
        }
    }

    private static PHASE_GAME? ChooseAfterTitle()
    {
        if (QuittedGame || Tarvik1TitleScript.Veut_GameSelect != 0)
        {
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

    private static void ReportGameCompleted()
    {
        if (SegmentAPI.Instance is not { } analytics) return;
        var properties = new JsonObject { [analytics.MetaDataKeys[SegmentAPI.MetaDataKeyNames.PackageName]] = App.Identifier };
        analytics.Track(SegmentAPI.Actions.GameCompleted, properties);
    }

    // ---------- the boot phase, and a choice of games that nothing leads to ----------

    public static void init_boot()
    {
        InitPhaseGameDone = true;
        VblCounter_Display = 0;
        VblCounterFloat = 0;
    }

    public static void update_boot() => LeavePhase(1);

    public static void free_boot() => ReleaseAssets();

    public static void init_choose_game()
    {
        init_boot();
        SpeedFade = -0.8f;
    }

    public static void update_choose_game(float tf) => update_boot();

    public static void free_choose_game() => free_boot();
}
