namespace Tarvik;

// Whatever is won is on the disk from that moment: nothing that ends the application can take it away.
public sealed partial class Tarvik1GameController
{
    /// <summary>
    /// The level is won: the next start goes on with the one after it. Until then the game itself goes on as it was.
    /// </summary>
    /// <param name="isCounted">The bonus is part of the score already.</param>
    internal static void KeepWonLevel(bool isCounted = false)
    {
        if (GV.The_Heros_Data.Energie <= 0) return;
        int bonus = isCounted ? 0 : Tarvik1StatRankScript.CountBonus();
        GV.The_Heros_Data.Score += bonus;
        GV.Operator_Ranking += bonus;
        if (!isCounted) Tvk1LoadSave.save_operator_option();
        if (GV.J_Level < LastLevel)
        {
            GV.J_Level++;
            Tvk1Heros.SaveGame();
            GV.J_Level--;
        }
        else
        {
            // The saved game goes when the last page closes; whoever leaves before can see the end again.
            Tarvik1NameScript.EnterAhead();
        }
        GV.The_Heros_Data.Score -= bonus;
        GV.Operator_Ranking -= bonus;
    }

    /// <summary>What a page still has in hand when the application ends.</summary>
    private void SaveOnQuit()
    {
        if (TypePhaseGame != 2) return;
        if (ThePhaseGame == PHASE_GAME.PHASE_option) Tvk1LoadSave.SaveOptionsAlone();
        else if (ThePhaseGame == PHASE_GAME.PHASE_name && !WantExit) Tarvik1NameScript.EnterOnLeaving();
    }
}
