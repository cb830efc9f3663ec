using System.Text.Json.Nodes;
using Tarvik.Engine;
using static Tarvik.GameController.PHASE_GAME;

namespace Tarvik;

// Which routines make up each phase, and which phase follows which.
public sealed partial class GameController
{
    private sealed record Phase(Action Init, Action Update, Action Free);

    /// <summary>By their numbers.</summary>
    private static readonly Phase[] Phases =
    [
        new(init_boot, Update_boot, ReleaseAssets),
        new(WarmShaderScript.init_shader, WarmShaderScript.update_shader, WarmShaderScript.free_shader),
        new(IntroScript.init_intro, IntroScript.update_intro, IntroScript.free_intro),
        new(InitTitle, TitleScript.update_title, TitleScript.free_title),
        new(OptionScript.init_option, OptionScript.update_option, OptionScript.free_option),
        Lesson(0),
        Lesson(1),
        Lesson(2),
        Lesson(3),
        new(CalibrationScript.init_calibration, CalibrationScript.update_calibration, CalibrationScript.free_calibration),
        new(static () => WarningScript.init_show_level(J_Level), WarningScript.update_warning, WarningScript.free_warning),
        new(init_game, Update_game, free_game),
        new(StatRankScript.init_statrank, StatRankScript.update_statrank, StatRankScript.free_statrank),
        new(ShopScript.init_shop, ShopScript.update_shop, ShopScript.free_shop),
        new(EpilogScript.init_epilog, EpilogScript.update_epilog, EpilogScript.free_epilog),
        new(NameScript.init_name, NameScript.update_name, NameScript.free_name),
        new(EntryScript.init_entry, EntryScript.update_entry, EntryScript.free_entry),
        new(HighscoreScript.init_highscore, HighscoreScript.update_highscore, HighscoreScript.free_highscore),
        new(InitCredits, CreditScript.update_credit, CreditScript.free_credit),
        new(static () => { }, static () => { }, static () => { }),
    ];

    /// <summary>The campaign: worlds, with stages in space between them.</summary>
    public static readonly short[] TableProgression = [10, 0, 20, 1, 30, 2, 40, 3, 50, Finished];

    private const short Finished = 100;

    public static void NexLevel()
    {
        if (J_Level != Finished) J_Level = TableProgression[Array.IndexOf(TableProgression, (short)J_Level) + 1];
    }

    /// <summary>How far into the campaign a level is; 0 for what is none.</summary>
    public static int jleveltolinear(int jlev) => Math.Max(0, Array.IndexOf(TableProgression, (short)jlev));

    public static int lineartojlevel(int lin) => TableProgression[(uint)lin < TableProgression.Length ? lin : 0];

    /// <summary>The phase that has its turn may pass it on.</summary>
    private static PHASE_GAME ChooseNextPhase(PHASE_GAME next)
    {
        if (QuittedGame)
        {
            QuittedGame = false;
            return PHASE_title;
        }
        switch (next)
        {
            case PHASE_option:
                return ChooseAfterTitle();
            case PHASE_tutorial0 or PHASE_calibration:
                return PHASE_title;
            case PHASE_statrank when Heros_Energy < 1:
                VirtualControllerManager.AllowPlayerControl(false);
                return PHASE_name;
            case PHASE_shop:
                EndLevelOfCampaign();
                return J_Level == Finished ? PHASE_epilogue : PHASE_shop;
            case PHASE_epilogue:
                GameToSave(false);
                return PHASE_show_level;
            case PHASE_credit:
                bool isCampaignOver = J_Level == Finished;
                bool hasLeftTable = J_Level < 0 && HighscoreScript.HighScoreBreak;
                return !isCampaignOver && J_Level >= 0 || hasLeftTable ? PHASE_title : PHASE_credit;
            case PHASE_end:
                bool wasCampaignOver = J_Level == Finished;
                if (wasCampaignOver) DisableSaveGame();
                return wasCampaignOver || CreditScript.BreakCredit ? PHASE_title : PHASE_intro;
            default:
                return next;
        }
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
                J_Level = -1;
                return PHASE_highscore;
            case 0 or 1: return PHASE_show_level;
            case 2: return PHASE_option;
            default: return PHASE_tutorial0;
        }
    }

    /// <summary>Saves the way on. Who has won the last level begins the next campaign with what the robot has now.</summary>
    private static void EndLevelOfCampaign()
    {
        NexLevel();
        if (J_Level == Finished) KeepStockForNextCampaign();
        GameToSave(false);
    }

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

    private static Phase Lesson(byte page) => new(() => TutoScript.init(page), static () => TutoScript.update(DeltaTimeFloat), TutoScript.free);

    private static void InitTitle()
    {
        VirtualControllerManager.AllowPlayerControl(false);
        TitleScript.init_title();
    }

    private static void InitCredits()
    {
        if (J_Level == Finished) ReportGameCompleted();
        CreditScript.init_credit();
    }

    private static void ReportGameCompleted()
    {
        if (SegmentAPI.Instance is not { } analytics) return;
        var properties = new JsonObject { [analytics.MetaDataKeys[SegmentAPI.MetaDataKeyNames.PackageName]] = App.Identifier };
        analytics.Track(SegmentAPI.Actions.GameCompleted, properties);
    }

    // ---------- the boot phase ----------

    private static void init_boot()
    {
        VirtualControllerManager.AllowPlayerControl(false);
        InitPhaseGameDone = true;
        VblCounter_Display = 0;
        MaterialManager.ResetMaterialManager();
    }

    private static void Update_boot() => LeavePhase();
}
