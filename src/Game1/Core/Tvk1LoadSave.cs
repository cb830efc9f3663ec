/*
 * Moves options, the saved game and the high scores between the static state in GV and Storage.
 * Options, Game and Highscores each list one file's fields, and SaveFields runs that list either
 * over bytes just read or over a stack buffer about to be written, so both directions share one
 * layout. The load methods fetch the bytes and pass them to the Read methods, which call
 * Storage.Keep with the reason when a field has a fault. A fault refuses a saved game as a whole,
 * while options and high scores are judged by IsCut.
 */
using System.Buffers.Binary;
using Tarvik.Engine;

namespace Tarvik;

/// <summary>
/// Game one's files: options, the saved game and the high scores. They are flat rows of little-endian fields. Old files
/// stay whole until the new ones are.
/// </summary>
public static class Tvk1LoadSave
{
    private const string OptionFile = "opx4.dat";
    private const string GameFile = "gx4.dat";
    private const string HighscoreFile = "high.dat";

    /// <summary>
    /// Must equal the sum of the fields in Options: 20 fields of 4 bytes make 80, and the version
    /// takes the other 2. A field added there needs a new size here.
    /// </summary>
    private const int OptionBytes = 82;
    /// <summary>
    /// Summed the same way from Game: 17 fields of 4 bytes and 2 for the version.
    /// </summary>
    private const int GameBytes = 70;
    private const int HighscoreBytes = 120;

    // ---------- options ----------

    public static void load_operator_option()
    {
        // Without a file the options keep the values that GV already holds.
        if (Storage.Read(OptionFile) is { } file) ReadOptions(file);
    }

    public static void ReadOptions(byte[] file)
    {
        var fields = SaveFields.Reading(file);
        Options(ref fields);
        if (fields.Fault is { } fault) Storage.Keep(OptionFile, fault);
        // A fault alone doesn't stop this: the graphic mode is applied unless the file was cut
        // short.
        if (!fields.IsCut) Tarvik1GameController.ApplyGraphicMode();
    }

    public static void save_operator_option()
    {
        Span<byte> file = stackalloc byte[OptionBytes];
        var fields = SaveFields.Writing(file);
        Options(ref fields);
        Storage.Write(OptionFile, file);
    }

    /// <summary>For all who have won nothing: another window may have gained rank points meanwhile.</summary>
    public static void SaveOptionsAlone()
    {
        // The rank points are the last field of Options, so they are read from the last 4 bytes
        // without touching the other options. With 300 in memory and 450 in the file, 450 is
        // written back.
        if (Storage.Read(OptionFile) is { Length: OptionBytes } file && Storage.IsSound(OptionFile))
            GV.Operator_Ranking = Math.Max(
                GV.Operator_Ranking, BinaryPrimitives.ReadInt32LittleEndian(file.AsSpan(OptionBytes - sizeof(int))));
        save_operator_option();
    }

    /// <summary>
    /// The order of these calls is the file's layout. Operator_Ranking has to stay last, because
    /// SaveOptionsAlone looks for it at the end.
    /// </summary>
    private static void Options(ref SaveFields f)
    {
        f.Version(ref GV.Operator_Version);
        f.Int(ref GV.Operator_Difficulty_Speed, 0, 4);
        f.Int(ref GV.Operator_Difficulty_Speed_Boss, 0, 4);
        f.Int(ref GV.Operator_Collision_Accuracy, 0, 2);
        f.Int(ref GV.Operator_Damage, 0, 1);
        f.Int(ref GV.Operator_Shake_Screen, 0, 10);
        f.Int(ref GV.Operator_Shake_Screen_Robot, 0, 10);
        f.Int(ref GV.Operator_Rotate_Screen, 0, 10);
        f.Int(ref GV.Operator_Start_Level, 0, 5);
        f.Int(ref GV.Operator_Demo_Mode, 0, 1);
        f.Int(ref GV.Operator_RailSpeed, 0, 5);
        f.Float(ref GV.Operator_SFX_Volume, 0, 1);
        f.Float(ref GV.Operator_MUSIC_Volume, 0, 1);
        f.Float(ref GV.Operator_SYSTEM_Volume, 0, 1);
        f.Float(ref GV.Operator_ATTRACT_Volume, 0, 1);
        f.Int(ref GV.Operator_Reverse_UpDown, 0, 1);
        f.Int(ref GV.Operator_Reverse_Fire, 0, 1);
        f.Int(ref GV.Operator_SensitivityX, 0, 10);
        f.Int(ref GV.Operator_SensitivityY, 0, 10);
        f.Int(ref GV.Operator_ModeGraphic, 0, 1);
        f.Int(ref GV.Operator_Ranking, 0, int.MaxValue);
    }

    // ---------- the saved game ----------

    /// <returns>1 if there is a game to continue.</returns>
    public static int load_save_game()
    {
        // Set before reading, so that a missing file leaves -1, which is outside the levels 0 to 5
        // that a file may hold.
        GV.The_Save_Data.J_Level = -1;
        return Storage.Read(GameFile) is { } file && ReadGame(file) ? 1 : 0;
    }

    public static bool ReadGame(byte[] file)
    {
        var saved = GV.The_Save_Data;
        // Has to come before Game, which takes its reference to the stock once, at its start.
        saved.The_Heros_Data = new GV.HEROS_DATA();
        var fields = SaveFields.Reading(file);
        Game(ref fields, saved);
        var stock = saved.The_Heros_Data;
        // Each amount is checked against its own maximum once both are read: a Shield of 20 with a
        // Shield_Nb of 16 passes both single ranges.
        fields.CheckFilled(stock.Shield, stock.Shield_Nb);
        fields.CheckFilled(stock.Lock, stock.Lock_Nb);
        fields.CheckFilled(stock.Energie, stock.Energie_Nb);
        if (stock.Energie <= 0) fields.Refuse(nameof(stock.Energie), "is 0, which is a lost game");
        if (fields.Fault is not { } fault) return true;
        Storage.Keep(GameFile, $"{fault} There is no game to continue.");
        // The fields were read straight into the live save data, so a refused game has to be taken
        // out again.
        saved.J_Level = -1;
        saved.The_Heros_Data = new GV.HEROS_DATA();
        return false;
    }

    public static void save_save_game()
    {
        Span<byte> file = stackalloc byte[GameBytes];
        var fields = SaveFields.Writing(file);
        Game(ref fields, GV.The_Save_Data);
        Storage.Write(GameFile, file);
    }

    public static void delete_save_game() => Storage.Delete(GameFile);

    private static void Game(ref SaveFields f, GV.SAVE_DATA saved)
    {
        var stock = saved.The_Heros_Data;
        f.Version(ref GV.Operator_Version);
        f.Int(ref saved.J_Level, 0, 5);
        f.Int(ref saved.J_Perso, 0, 2);
        f.Int(ref saved.Difficulty_Speed, 0, 4);
        f.Int(ref saved.Difficulty_Speed_Boss, 0, 4);
        f.Int(ref stock.Sac_Gold, 0, 999);
        f.Int(ref stock.Sac_Bomb, 0, 99);
        f.Int(ref stock.Shield, 0, 32);
        f.Int(ref stock.Shield_Nb, 1, 32);
        f.Int(ref stock.Lock, 0, 32);
        f.Int(ref stock.Lock_Nb, 1, 32);
        f.Float(ref stock.Energie, 0, 18);
        f.Float(ref stock.Energie_Nb, 1, 18);
        f.Float(ref stock.Shock_Coef, 0, 10);
        f.Float(ref stock.Speed_Coef, 0, 10);
        f.Int(ref stock.Power_Up, 0, 2);
        f.Int(ref stock.NbContinue, 0, 99);
        f.Int(ref stock.Score, 0, int.MaxValue);
    }

    // ---------- high scores ----------

    /// <returns>1 if the whole table was read.</returns>
    public static int load_highscore() => Storage.Read(HighscoreFile) is { } file && ReadHighscores(file) ? 1 : 0;

    /// <summary>Another window may have entered somebody.</summary>
    public static void RefreshHighscore()
    {
        if (Storage.IsWritten(HighscoreFile)) load_highscore();
    }

    public static bool ReadHighscores(byte[] file)
    {
        var fields = SaveFields.Reading(file);
        Highscores(ref fields);
        if (fields.Fault is { } fault) Storage.Keep(HighscoreFile, fault);
        // True even after a fault, as long as the file held the whole table.
        return !fields.IsCut;
    }

    public static void save_highscore()
    {
        Span<byte> file = stackalloc byte[HighscoreBytes];
        var fields = SaveFields.Writing(file);
        Highscores(ref fields);
        Storage.Write(HighscoreFile, file);
    }

    private static void Highscores(ref SaveFields f)
    {
        // The table's own entries set how many records there are, so changing their number or the
        // length of a name changes HighscoreBytes too.
        foreach (var entry in GV.DataHighscoreLocal)
        {
            f.Int(ref entry.Score, 0, int.MaxValue);
            f.Byte(ref entry.Level, 6);
            f.Byte(ref entry.Ranking, 19);
            f.Letters(entry.Name);
        }
    }
}
