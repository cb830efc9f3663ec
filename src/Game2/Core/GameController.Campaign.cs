/*
 * Moves the campaign between the fields of play, DataOption and the files behind LoadSave.
 * Init_Debut sets defaults and then loads over them; Init_Debut_Game gives the fields a new
 * campaign and, on request, lets SaveToGame replace it with the saved one. GameToSave copies the
 * other way and writes to disk. isCampaignSaved ties the two sides together: it is true only once
 * DataOption holds the campaign being played, and IsSavedAt relies on it.
 */
using System.Text;

namespace Tarvik;

// How a campaign begins, and how it goes into what is saved and back.
public sealed partial class GameController
{
    /// <summary>What is saved is the campaign that is played, not one that a new game has yet to replace.</summary>
    private static bool isCampaignSaved;

    /// <summary>Everything as it is without files, then what the files say.</summary>
    public static void Init_Debut()
    {
        // Takes the calibration in force as the default, so copying it back after loading changes
        // nothing unless loading brought another.
        DataOption = new Option_s { Calibration = TheJoyScript.CalibrationMatrix };
        // Both tables fall from 11000: this one by 100 a place, down to 1100 at index 99, the
        // local one by 1000, down to 2000 at index 9.
        for (int i = 0; i < DataHighscore.Length; i++) DataHighscore[i] = BuiltInScore(i, 11000 - 100 * i);
        for (int i = 0; i < DataHighscoreLocal.Length; i++) DataHighscoreLocal[i] = BuiltInScore(i, 11000 - 1000 * i);
        LoadSave.load_operator_options();
        LoadSave.load_highscore();
        NameScript.ForgetScoreAhead();
        // Comes after loading, so a level of difficulty read from the file doesn't last; the
        // campaign's own is kept apart in SaveDifficultyLevel.
        DataOption.DifficultyLevelAdapative = 0;
        Heros_Ranking = DataOption.Heros_Ranking;
        TheJoyScript.CalibrationMatrix = DataOption.Calibration;
        ApplyGraphicMode();
        AchievementScript.FetchStatusTarvik2(ref Heros_Ranking);
    }

    private static HighScore_s BuiltInScore(int place, int score)
    {
        var entry = new HighScore_s { Country = (byte)(place % 60), Level = 10, EvolutionRobot = (byte)(place % 4), Score = (uint)score };
        // Exactly six ASCII bytes, the length of Name; a longer text would throw here.
        Encoding.ASCII.GetBytes("ENTER.", entry.Name);
        return entry;
    }

    /// <param name="continue_game">Goes on with the saved campaign, if there is one.</param>
    public static void Init_Debut_Game(bool continue_game)
    {
        NameScript.ForgetScoreAhead();
        Heros_Score = Heros_Gold = Heros_PowerUp = 0;
        SlowMotion = HalfSlowMotion = false;
        var o = DataOption;
        Heros_Shield = Heros_Shield_nb = o.ColdStart_Heros_Shield_nb;
        Heros_Energy = Heros_Energy_nb = o.ColdStart_Heros_Energy_nb;
        Heros_Lock = Heros_Lock_nb = o.ColdStart_Heros_Lock_nb;
        Heros_Skin_Defense = o.ColdStart_Heros_Skin_Defense;
        Heros_Skin_Speed = o.ColdStart_Heros_Skin_Speed;
        Heros_Skin_Weapon = o.ColdStart_Heros_Skin_Weapon;
        Heros_Super_Weapon[0] = 3;
        Heros_Super_Weapon[1] = Heros_Super_Weapon[2] = 0;
        Array.Clear(NmiPresentation);
        J_Level = TableProgression[0];
        // Cleared before the early return, so that a new campaign never passes for the saved one.
        // SaveToGame sets isCampaignSaved again.
        GameIsAContinueGame = isCampaignSaved = false;
        // Only levels 0 to 99 can be continued: -1 means no campaign, and Finished (100) one that
        // is won.
        if (!continue_game || o.J_Level is < 0 or >= Finished) return;
        SaveToGame();
        // Without a checkpoint (-1) the campaign still goes on, but its level starts from the
        // beginning.
        GameIsAContinueGame = o.AutoSaveIndex >= 0;
    }

    /// <summary>Whether the campaign that is played would go on at this checkpoint.</summary>
    public static bool IsSavedAt(int step, int progression)
    {
        var o = DataOption;
        return isCampaignSaved && o.J_Level == J_Level && o.AutoSaveIndex == step && o.AutoSaveProgression == progression;
    }

    /// <param name="isAutoSave">At a checkpoint: the display tells of it.</param>
    public static void GameToSave(bool isAutoSave)
    {
        var o = DataOption;
        o.Heros_Score = Heros_Score;
        o.Heros_Ranking = Heros_Ranking;
        o.Heros_Gold = Heros_Gold;
        o.Heros_Shield = Heros_Shield;
        o.Heros_Shield_nb = Heros_Shield_nb;
        o.Heros_Energy = Heros_Energy;
        o.Heros_Energy_nb = Heros_Energy_nb;
        o.Heros_Lock = Heros_Lock;
        o.Heros_Lock_nb = Heros_Lock_nb;
        o.Heros_Skin_Defense = Heros_Skin_Defense;
        o.Heros_Skin_Speed = Heros_Skin_Speed;
        o.Heros_Skin_Weapon = Heros_Skin_Weapon;
        NmiPresentation.CopyTo(o.NmiPresentation, 0);
        Heros_Super_Weapon.CopyTo(o.Heros_Super_Weapon, 0);
        o.J_Level = J_Level;
        o.SaveDifficultyLevel = o.DifficultyLevelAdapative;
        // The write below includes the checkpoint, so none is pending any more.
        o.AutoSaveChanged = false;
        if (isAutoSave) DisplayCheckpointCpt = 2;
        else o.AutoSaveIndex = -1;
        isCampaignSaved = true;
        LoadSave.save_operator_options();
    }

    /// <summary>
    /// Mirrors GameToSave: a value added to one must be added to the other, or it is lost on
    /// continuing.
    /// </summary>
    public static void SaveToGame()
    {
        var o = DataOption;
        Heros_Score = o.Heros_Score;
        Heros_Ranking = o.Heros_Ranking;
        Heros_Gold = o.Heros_Gold;
        Heros_Shield = o.Heros_Shield;
        Heros_Shield_nb = o.Heros_Shield_nb;
        Heros_Energy = o.Heros_Energy;
        Heros_Energy_nb = o.Heros_Energy_nb;
        Heros_Lock = o.Heros_Lock;
        Heros_Lock_nb = o.Heros_Lock_nb;
        Heros_Skin_Defense = o.Heros_Skin_Defense;
        Heros_Skin_Speed = o.Heros_Skin_Speed;
        Heros_Skin_Weapon = o.Heros_Skin_Weapon;
        o.NmiPresentation.CopyTo(NmiPresentation, 0);
        o.Heros_Super_Weapon.CopyTo(Heros_Super_Weapon, 0);
        J_Level = o.J_Level;
        o.DifficultyLevelAdapative = o.SaveDifficultyLevel;
        isCampaignSaved = true;
    }

    /// <summary>There is no campaign to continue any more.</summary>
    public static void DisableSaveGame()
    {
        // Changes the level in play too, since GameToSave copies it from there; the -1 is what
        // later stops Init_Debut_Game from continuing.
        J_Level = -1;
        GameToSave(false);
    }
}
