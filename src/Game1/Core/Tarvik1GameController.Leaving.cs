namespace Tarvik;

// Whoever leaves the application in the middle loses nothing but the attempt at a level that is still being played.
public sealed partial class Tarvik1GameController
{
    private void SaveOnQuit()
    {
        bool isThere = TypePhaseGame == 2;
        switch (ThePhaseGame)
        {
            case PHASE_GAME.PHASE_option:
                Tvk1LoadSave.save_operator_option();
                break;
            case PHASE_GAME.PHASE_show_level when GV.J_Level > 0:
                Tvk1Heros.SaveGame();
                break;
            case PHASE_GAME.PHASE_play when isThere && WantExit && GV.AbortGame == 0 && GV.The_Heros_Data.Energie > 0:
                SaveWonLevel();
                break;
            case PHASE_GAME.PHASE_statrank:
                if (isThere)
                {
                    int bonus = Tarvik1StatRankScript.CountBonus();
                    GV.The_Heros_Data.Score += bonus;
                    GV.Operator_Ranking += bonus;
                    Tvk1LoadSave.save_operator_option();
                }
                SaveWonLevel();
                break;
            case PHASE_GAME.PHASE_shop or PHASE_GAME.PHASE_epilogue:
                SaveWonLevel();
                break;
            case PHASE_GAME.PHASE_name when !(isThere && WantExit):
                Tarvik1NameScript.EnterOnLeaving(isThere);
                break;
        }
    }

    /// <summary>The next start goes on with the level after this one; after the last one there is only the score.</summary>
    private static void SaveWonLevel()
    {
        if (GV.J_Level < LastLevel)
        {
            GV.J_Level++;
            Tvk1Heros.SaveGame();
            return;
        }
        Tvk1LoadSave.delete_save_game();
        Tarvik1NameScript.EnterOnLeaving(isSpelling: false);
    }
}
