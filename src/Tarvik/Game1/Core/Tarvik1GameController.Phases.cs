/*
 * Maps each phase to the static script that does its work, through three parallel switches for
 * init, update and free, and picks the successor when a phase ends. The choice rests on shared
 * state: the level, the robot's energy, the abort flag and the title script's menu fields.
 * Choosing also acts, since it can raise the level, delete the save, load a scene or prepare a
 * game, so it has to run just once for each phase that ends. A phase added to the enum needs a
 * case in each switch; an unlisted one is passed over silently.
 */
using System.Text.Json.Nodes;
using Tarvik.Engine;

namespace Tarvik;

// Which routines make up each phase, and which phase follows which.
public sealed partial class Tarvik1GameController
{
    /// <summary>
    /// Tested after the rank page and again after the epilogue, so J_Level has to stay the same
    /// between the two.
    /// </summary>
    private const int LastLevel = 5;

    /// <summary>This level leads on without shop and story page.</summary>
    private const int LevelWithoutBoss = 3;

    private void InitPhase(PHASE_GAME phase)
    {
        // Comes before the phase's own init, so an init that grants control has the last word.
        // Other phases leave control as it was.
        if (phase is PHASE_GAME.PHASE_boot or PHASE_GAME.PHASE_title or PHASE_GAME.PHASE_shop) VirtualControllerManager.AllowPlayerControl(false);
        switch (phase)
        {
            case PHASE_GAME.PHASE_boot: init_boot(); break;
            case PHASE_GAME.PHASE_intro: Tarvik1IntroScript.init(); break;
            case PHASE_GAME.PHASE_title: Tarvik1TitleScript.init(); break;
            case PHASE_GAME.PHASE_option: Tarvik1OptionScript.init(); break;
            case PHASE_GAME.PHASE_select: Tarvik1SelectScript.init(); break;
            case PHASE_GAME.PHASE_show_level: Tarvik1WarningScript.init_show_level(); break;
            case PHASE_GAME.PHASE_play: Tarvik1PlayScript.init(); break;
            // One script serves both tutorial phases; only this argument tells them apart, as
            // update and free are called alike for both.
            case PHASE_GAME.PHASE_tuto1: Tarvik1TutoScript.init(0); break;
            case PHASE_GAME.PHASE_tuto2: Tarvik1TutoScript.init(1); break;
            case PHASE_GAME.PHASE_statrank: Tarvik1StatRankScript.init(); break;
            case PHASE_GAME.PHASE_shop: Tarvik1ShopScript.init(); break;
            case PHASE_GAME.PHASE_epilogue: Tarvik1WarningScript.init_show_epilogue(); break;
            case PHASE_GAME.PHASE_name: Tarvik1NameScript.init(); break;
            case PHASE_GAME.PHASE_show_entry: Tarvik1EntryScript.init(); break;
            case PHASE_GAME.PHASE_highscore: Tarvik1HighscoreScript.init(); break;
        }
    }

    private void UpdatePhase(PHASE_GAME phase, float tf)
    {
        switch (phase)
        {
            case PHASE_GAME.PHASE_boot: update_boot(); break;
            case PHASE_GAME.PHASE_intro: Tarvik1IntroScript.update(tf); break;
            case PHASE_GAME.PHASE_title: Tarvik1TitleScript.update(tf); break;
            case PHASE_GAME.PHASE_option: Tarvik1OptionScript.update(tf); break;
            case PHASE_GAME.PHASE_select: Tarvik1SelectScript.update(tf); break;
            // The level page shares its update and free routines with the epilogue, but only here
            // does a touch in the centre call StartGame.
            case PHASE_GAME.PHASE_show_level:
                Tarvik1WarningScript.update(tf);
                if (TouchControlUI.IsTouchInCenterOfScreen(false)) StartGame();
                break;
            case PHASE_GAME.PHASE_play: Tarvik1PlayScript.update(tf); break;
            case PHASE_GAME.PHASE_tuto1 or PHASE_GAME.PHASE_tuto2: Tarvik1TutoScript.update(tf); break;
            case PHASE_GAME.PHASE_statrank: Tarvik1StatRankScript.update(tf); break;
            case PHASE_GAME.PHASE_shop: Tarvik1ShopScript.update(tf); break;
            case PHASE_GAME.PHASE_epilogue: Tarvik1WarningScript.update(tf); break;
            case PHASE_GAME.PHASE_name: Tarvik1NameScript.update(tf); break;
            case PHASE_GAME.PHASE_show_entry: Tarvik1EntryScript.update(tf); break;
            case PHASE_GAME.PHASE_highscore: Tarvik1HighscoreScript.update(tf); break;
        }
    }

    private void FreePhase(PHASE_GAME phase)
    {
        switch (phase)
        {
            case PHASE_GAME.PHASE_boot: free_boot(); break;
            case PHASE_GAME.PHASE_intro: Tarvik1IntroScript.free(); break;
            case PHASE_GAME.PHASE_title: Tarvik1TitleScript.free(); break;
            case PHASE_GAME.PHASE_option: Tarvik1OptionScript.free(); break;
            case PHASE_GAME.PHASE_select: Tarvik1SelectScript.free(); break;
            case PHASE_GAME.PHASE_show_level or PHASE_GAME.PHASE_epilogue: Tarvik1WarningScript.free(); break;
            case PHASE_GAME.PHASE_play: Tarvik1PlayScript.free(); break;
            case PHASE_GAME.PHASE_tuto1 or PHASE_GAME.PHASE_tuto2: Tarvik1TutoScript.free(); break;
            case PHASE_GAME.PHASE_statrank: Tarvik1StatRankScript.free(); break;
            case PHASE_GAME.PHASE_shop: Tarvik1ShopScript.free(); break;
            case PHASE_GAME.PHASE_name: Tarvik1NameScript.free(); break;
            case PHASE_GAME.PHASE_show_entry: Tarvik1EntryScript.free(); break;
            case PHASE_GAME.PHASE_highscore: Tarvik1HighscoreScript.free(); break;
        }
    }

    /// <summary>The phase after this one; none when another scene takes over.</summary>
    private static PHASE_GAME? ChooseNextPhase(PHASE_GAME ended)
    {
        switch (ended)
        {
            case PHASE_GAME.PHASE_boot: return PHASE_GAME.PHASE_intro;
            case PHASE_GAME.PHASE_intro: return PHASE_GAME.PHASE_title;
            case PHASE_GAME.PHASE_title: return ChooseAfterTitle();
            case PHASE_GAME.PHASE_option: return PHASE_GAME.PHASE_title;
            case PHASE_GAME.PHASE_select: return PHASE_GAME.PHASE_show_level;
            case PHASE_GAME.PHASE_show_level: return PHASE_GAME.PHASE_play;
            case PHASE_GAME.PHASE_play:
                // Tested before the energy, so an aborted game gets neither rank page nor name
                // entry. Otherwise an energy of exactly 0 counts as lost.
                if (GV.AbortGame >= 1) return PHASE_GAME.PHASE_title;
                return GV.The_Heros_Data.Energie > 0 ? PHASE_GAME.PHASE_statrank : PHASE_GAME.PHASE_name;
            case PHASE_GAME.PHASE_tuto1: return PHASE_GAME.PHASE_tuto2;
            case PHASE_GAME.PHASE_tuto2: return PHASE_GAME.PHASE_title;
            case PHASE_GAME.PHASE_statrank:
                // The last level skips the shop. Its completion is reported here because the
                // epilogue also follows the shop on other levels.
                if (GV.J_Level == LastLevel)
                {
                    ReportGameCompleted();
                    return PHASE_GAME.PHASE_epilogue;
                }
                // Level 3 becomes 4 here and goes straight to the level page. Level 2 takes the
                // shop and the epilogue instead, and becomes 3 only when the epilogue ends.
                if (GV.J_Level != LevelWithoutBoss) return PHASE_GAME.PHASE_shop;
                GV.J_Level++;
                return PHASE_GAME.PHASE_show_level;
            case PHASE_GAME.PHASE_shop: return PHASE_GAME.PHASE_epilogue;
            case PHASE_GAME.PHASE_epilogue:
                // The save outlasts the last level's rank page and is deleted only as the final
                // epilogue ends.
                if (GV.J_Level == LastLevel)
                {
                    Tvk1LoadSave.delete_save_game();
                    return PHASE_GAME.PHASE_name;
                }
                GV.J_Level++;
                return PHASE_GAME.PHASE_show_level;
            case PHASE_GAME.PHASE_name: return PHASE_GAME.PHASE_show_entry;
            case PHASE_GAME.PHASE_show_entry: return PHASE_GAME.PHASE_highscore;
            // A set HighScoreBreak skips the intro; otherwise the round starts again with it.
            case PHASE_GAME.PHASE_highscore: return Tarvik1HighscoreScript.HighScoreBreak ? PHASE_GAME.PHASE_title : PHASE_GAME.PHASE_intro;
            default: return ended + 1;
        }
    }

    private static PHASE_GAME? ChooseAfterTitle()
    {
        // Leaving for the front-end beats the other menu choices. The flag is static and outlives
        // the scene, so left set it would send the next title phase there as well.
        if (QuittedGame || Tarvik1TitleScript.Veut_GameSelect != 0)
        {
            QuittedGame = false;
            Scenes.Load("front-end");
            return null;
        }
        if (Tarvik1TitleScript.Veut_Tutorial != 0) return PHASE_GAME.PHASE_tuto1;
        if (Tarvik1TitleScript.Veut_Options != 0) return PHASE_GAME.PHASE_option;
        if (Tarvik1TitleScript.Veut_Highscore != 0) return PHASE_GAME.PHASE_highscore;
        // Reached only when no other choice is set, so looking at options or scores doesn't
        // prepare a game. A positive continue mode, read after this call, skips the select phase.
        Tvk1Heros.init_heros_debut_game();
        return GV.J_ContinueMode > 0 ? PHASE_GAME.PHASE_show_level : PHASE_GAME.PHASE_select;
    }

    private static void ReportGameCompleted()
    {
        // Without an instance the completion goes unreported and the game carries on.
        if (SegmentAPI.Instance is not { } analytics) return;
        var properties = new JsonObject { [analytics.MetaDataKeys[SegmentAPI.MetaDataKeyNames.PackageName]] = App.Identifier };
        analytics.Track(SegmentAPI.Actions.GameCompleted, properties);
    }

    // ---------- the boot phase, and a choice of games that nothing leads to ----------

    private void init_boot()
    {
        // Boot has nothing to wait for, so it reports done at once.
        InitPhaseGameDone = true;
        VblCounter_Display = 0;
        VblCounterFloat = 0;
    }

    private void update_boot()
    {
        // Only the first update asks for the exit; later ones return here and leave SpeedFade
        // alone. At 1 alpha a second, clear turns black in one second.
        if (WantExit) return;
        WantExit = true;
        SpeedFade = 1;
    }

    private void free_boot() => ReleaseAssets();

    private void init_choose_game()
    {
        init_boot();
        // Negative, so it fades in: at this rate full black clears in 1 / 0.8 = 1.25 seconds.
        SpeedFade = -0.8f;
    }

    private void update_choose_game(float tf) => update_boot();

    private void free_choose_game() => free_boot();
}
