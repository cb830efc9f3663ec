using static Tarvik.GameController.PHASE_GAME;

namespace Tarvik;

// Whatever is won is on the disk from that moment: nothing that ends the application can take it away.
public sealed partial class GameController
{
    /// <summary>
    /// The level is won: a continued game goes on behind it, with the bonus that the next page counts. The game itself goes on
    /// as it was.
    /// </summary>
    internal static void KeepWonLevel()
    {
        if (Heros_Energy < 1) return;
        var before = (J_Level, Heros_Score, Heros_Ranking);
        int bonus = StatRankScript.CountBonus();
        Heros_Score += bonus;
        Heros_Ranking += bonus;
        EndLevelOfCampaign();
        // After the last one there is only the score to keep.
        if (J_Level == Finished) NameScript.EnterAhead();
        (J_Level, Heros_Score, Heros_Ranking) = before;
    }

    /// <summary>
    /// The robot is lost. A player who continues has half of everything, also at a checkpoint that was reached when there was nothing
    /// left: or nobody would get away from there.
    /// </summary>
    internal static void KeepLostGame()
    {
        var o = DataOption;
        if (isCampaignSaved && o.J_Level == J_Level)
        {
            o.Heros_Energy = Math.Max(o.Heros_Energy, o.Heros_Energy_nb / 2);
            o.Heros_Lock = Math.Max(o.Heros_Lock, o.Heros_Lock_nb / 2);
            o.Heros_Shield = Math.Max(o.Heros_Shield, o.Heros_Shield_nb / 2);
            LoadSave.save_operator_options();
        }
        NameScript.EnterAhead();
    }

    /// <summary>What a page still has in hand when the application ends.</summary>
    private static void OnQuit()
    {
        if (TypePhaseGame != 2) return;
        if (ThePhaseGame == PHASE_option) LoadSave.SaveOptionsAlone();
        else if (ThePhaseGame == PHASE_name && !WantExit) NameScript.EnterOnLeaving();
    }
}
