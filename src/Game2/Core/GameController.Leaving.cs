using static Tarvik.GameController.PHASE_GAME;

namespace Tarvik;

public sealed partial class GameController
{
    /// <summary>What the player has won, bought, changed or reached is kept, whatever ends the application.</summary>
    private static void OnQuit()
    {
        bool isThere = TypePhaseGame == 2;
        switch (ThePhaseGame)
        {
            case PHASE_option:
                LoadSave.save_operator_options();
                break;
            case PHASE_game when KillBonus && Heros_Energy > 0:
                SaveWonLevel();
                break;
            case PHASE_statrank:
                if (isThere)
                {
                    int bonus = StatRankScript.CountBonus();
                    Heros_Score += bonus;
                    Heros_Ranking += bonus;
                }
                SaveWonLevel();
                break;
            case PHASE_shop:
                GameToSave(false);
                break;
            case PHASE_epilogue:
                NameScript.EnterOnLeaving(isSpelling: false);
                break;
            case PHASE_name when !(isThere && WantExit):
                NameScript.EnterOnLeaving(isThere);
                break;
            default:
                SaveCheckpoint();
                break;
        }
    }

    /// <summary>After the last one there is only the score to keep.</summary>
    private static void SaveWonLevel()
    {
        EndLevelOfCampaign();
        if (J_Level == Finished) NameScript.EnterOnLeaving(isSpelling: false);
    }
}
