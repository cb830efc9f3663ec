/*
 * Reads and writes the options file and the high scores through SaveFields, which goes through a
 * buffer field by field. Each part is described by one method that serves both directions, so the
 * order of its calls is the layout of the file, and moving, adding or removing a call shifts all
 * that follows. Reading fills GameController.DataOption directly and judges part by part: a bad
 * campaign takes its checkpoint with it, a bad checkpoint leaves the campaign, and bad options
 * cost neither. Storage does the file access, and the Refresh methods read again only if
 * Storage.IsWritten says so.
 */
using System.Numerics;
using System.Runtime.CompilerServices;
using Tarvik.Engine;

namespace Tarvik;

/// <summary>
/// Game two's files: options with the campaign and its last checkpoint, and the high scores. They are flat rows of
/// little-endian fields. Old files stay whole until the new ones are, and what a damaged one says is not believed.
/// </summary>
public static class LoadSave
{
    private const string OptionFile = "opL.bin";
    private const string HighscoreFile = "high2.dat";

    /// <summary>The only one there is; others lack the three fields that count how long has been played.</summary>
    private const int Version = 1;
    /// <summary>
    /// Has to match the sum of all fields written for the current version. SaveOptionsAlone also
    /// takes it as the sign of a file whose layout it may patch.
    /// </summary>
    private const int OptionBytes = 1020;
    /// <summary>
    /// Depends on the number of entries in DataHighscoreLocal and the size of each.
    /// </summary>
    private const int HighscoreBytes = 150;

    /// <summary>What the first campaign begins with.</summary>
    private const int LeastStock = 160;

    /// <summary>The highest that the shop sells.</summary>
    private const int MostStock = 355;

    /// <summary>Marks a won campaign in the number of locks that a new one begins with.</summary>
    private const int CompletedBit = 1 << 15;

    /// <summary>
    /// Highest enemy id that a saved bag may hold. Ids taken from the bags are used as indexes when
    /// enemies are spawned.
    /// </summary>
    private static readonly short LastEnemy = (short)(GameScript.Enemies.Length - 1);

    // ---------- options, campaign and checkpoint ----------

    public static void save_operator_options()
    {
        Span<byte> file = stackalloc byte[OptionBytes];
        WriteVersion0OperatorFile(file, Version);
        Storage.Write(OptionFile, file);
    }

    /// <summary>
    /// Only what the options page changes: another window may have gone on with the campaign. But if this one's could not be written
    /// before, it is written now.
    /// </summary>
    public static void SaveOptionsAlone()
    {
        // Patching needs a file that is there, has exactly the current length and is sound. If any
        // of this fails, everything is written from memory instead.
        if (!Storage.IsWritten(OptionFile) || Storage.Read(OptionFile) is not { Length: OptionBytes } file || !Storage.IsSound(OptionFile))
        {
            save_operator_options();
            return;
        }
        // This works only because Options is the first part of the layout: the writer starts at
        // the first byte and stops after the options, so campaign, checkpoint and the rest keep
        // the bytes just read.
        var fields = SaveFields.Writing(file);
        Options(ref fields, GameController.DataOption);
        Storage.Write(OptionFile, file);
    }

    /// <summary>
    /// Without a file DataOption keeps what it holds. The verdict on the fields is not needed here,
    /// since reading already drops a campaign or checkpoint that does not hold up.
    /// </summary>
    public static void load_operator_options()
    {
        if (Storage.Read(OptionFile) is { } file) ReadVersion0OperatorFile(file, Version);
    }

    /// <summary>Another window may have gone on with the campaign.</summary>
    public static void Refresh()
    {
        // If the last save did not get through, memory is newer than the file, and loading would
        // undo progress.
        if (Storage.IsWritten(OptionFile)) load_operator_options();
    }

    /// <summary>
    /// Must go through the same parts in the same order as ReadVersion0OperatorFile, with the
    /// ranking between options and campaign. Despite the name it serves either version; the number
    /// only decides whether Beginning includes the playing time fields.
    /// </summary>
    public static void WriteVersion0OperatorFile(Span<byte> file, int version)
    {
        var fields = SaveFields.Writing(file);
        var o = GameController.DataOption;
        Options(ref fields, o);
        fields.Int(ref o.Heros_Ranking, 0, int.MaxValue);
        Campaign(ref fields, o);
        Checkpoint(ref fields, o);
        Beginning(ref fields, o, version);
    }

    /// <returns>Whether every field was there and held what it can hold.</returns>
    public static bool ReadVersion0OperatorFile(byte[] file, int version)
    {
        var fields = SaveFields.Reading(file);
        var o = GameController.DataOption;
        Options(ref fields, o);
        fields.Int(ref o.Heros_Ranking, 0, int.MaxValue);
        // The result is ignored on purpose of the parts: a fault among the options ends with them
        // and does not count against the campaign.
        fields.EndPart();
        Campaign(ref fields, o);
        // A negative level means that there is no campaign, so its stocks need not fit together.
        if (o.J_Level >= 0)
        {
            if (!IsLevel(o.J_Level)) fields.Refuse(nameof(o.J_Level), $"is {o.J_Level}, which is no level");
            // Each amount is held against its own maximum. The ranges in Campaign check the two
            // only one by one, so 300 of 200 would pass there.
            fields.CheckFilled(o.Heros_Shield, o.Heros_Shield_nb);
            fields.CheckFilled(o.Heros_Energy, o.Heros_Energy_nb);
            fields.CheckFilled(o.Heros_Lock, o.Heros_Lock_nb);
        }
        // From here on -1 stands for no campaign, which also skips the checks of the checkpoint
        // and clears it below.
        if (!fields.EndPart("There is no campaign to continue.")) o.J_Level = -1;
        // Read even without a campaign, because the fields of Beginning come after it.
        Checkpoint(ref fields, o);
        if (o.J_Level >= 0 && o.AutoSaveIndex >= 0)
        {
            // Index and progression can each be in range and still not belong to this level, so
            // they are checked together.
            if (!GameScript.IsCheckpoint(o.J_Level, o.AutoSaveIndex, o.AutoSaveProgression))
            {
                fields.Refuse(
                    nameof(o.AutoSaveIndex),
                    $"is {o.AutoSaveIndex}, which is no checkpoint of level {o.J_Level} at {o.AutoSaveProgression}");
            }
            // The next draw must lie within the filled part: with 5 enemies the index may be 0 to
            // 4. Math.Max lets an empty bag have index 0, where the limit would otherwise be -1.
            fields.CheckFilled(o.AutoSaveindexBag, Math.Max(1, o.AutoSavebagNB) - 1);
            fields.CheckFilled(o.AutoSaveindexBagGround, Math.Max(1, o.AutoSavebagNBGround) - 1);
        }
        // EndPart stands first so that the part is closed even when there is no campaign. In that
        // case it gets no message, as the loss of the campaign was reported already. An index of
        // -1 means no checkpoint.
        if (!fields.EndPart(o.J_Level >= 0 ? "The level begins at its start." : null) || o.J_Level < 0) o.AutoSaveIndex = -1;
        Beginning(ref fields, o, version);
        // Faults do not undo the load: the values are in DataOption by now, and Storage is given
        // the file name and the fault.
        if (fields.Fault is { } fault) Storage.Keep(OptionFile, fault);
        return fields.IsSound;
    }

    /// <summary>
    /// Levels are not numbered without gaps, so a range is not enough. A number counts if turning
    /// it into a linear one and back gives the same number; -1 and 100 are let through without that
    /// test.
    /// </summary>
    private static bool IsLevel(int level) =>
        level is -1 or 100 || GameController.lineartojlevel(GameController.jleveltolinear(level)) == level;

    /// <summary>
    /// The fields are passed by ref throughout, since the position in the buffer has to carry on
    /// from one part to the next. The limits given to the calls are inclusive.
    /// </summary>
    private static void Options(ref SaveFields f, GameController.Option_s o)
    {
        f.WideByte(ref o.Country, 59);
        f.WideFlag(ref o.SkipSplashScreen);
        f.WideByte(ref o.DifficultyLevelAdapative, 3);
        f.Double(ref o.MusicVolume, 0, 1);
        f.Double(ref o.SfxVolume, 0, 1);
        f.WideFlag(ref o.ReverseYAxis);
        Turn(ref f, ref o.Calibration);
        f.Double(ref o.TiltSensivity, 0, 1);
        f.WideByte(ref o.Language, 1);
        f.WideByte(ref o.GraphicMode, 1);
    }

    private static void Campaign(ref SaveFields f, GameController.Option_s o)
    {
        f.Int(ref o.Heros_Gold, 0, 999);
        // For shield, energy and lock the current amount comes first and its maximum, the one
        // ending in _nb, second. Only ReadVersion0OperatorFile compares the two.
        f.Int(ref o.Heros_Shield, 0, MostStock);
        f.Int(ref o.Heros_Shield_nb, 0, MostStock);
        f.Int(ref o.Heros_Energy, 0, MostStock);
        f.Int(ref o.Heros_Energy_nb, 0, MostStock);
        f.Int(ref o.Heros_Lock, 0, MostStock);
        f.Int(ref o.Heros_Lock_nb, 0, MostStock);
        f.Int(ref o.Heros_stat_nmi_total, 0, int.MaxValue);
        f.Int(ref o.Heros_stat_nmi_destroyed, 0, int.MaxValue);
        f.Int(ref o.Heros_stat_bonus_total, 0, int.MaxValue);
        f.Int(ref o.Heros_stat_bonus_collected, 0, int.MaxValue);
        f.Int(ref o.Heros_stat_shoot_total, 0, int.MaxValue);
        f.Int(ref o.Heros_stat_shoot_hit, 0, int.MaxValue);
        f.Int(ref o.Heros_stat_dodge_total, 0, int.MaxValue);
        f.Int(ref o.Heros_stat_dodge_ok, 0, int.MaxValue);
        f.Int(ref o.Heros_Skin_Defense, 0, 3);
        f.Int(ref o.Heros_Skin_Speed, 0, 3);
        f.Int(ref o.Heros_Skin_Weapon, 0, 3);
        // The lengths of these two arrays are part of the layout: a longer array moves every field
        // after it and changes OptionBytes.
        for (int i = 0; i < o.NmiPresentation.Length; i++) f.WideFlag(ref o.NmiPresentation[i]);
        for (int i = 0; i < o.Heros_Super_Weapon.Length; i++) f.Int(ref o.Heros_Super_Weapon[i], 0, 9);
        f.Int(ref o.J_Level, -1, 100);
    }

    /// <summary>
    /// Holds what GameScript.AutoSave stores. The ranges look at each field alone; whether index,
    /// progression and bags fit together is checked by the caller afterwards.
    /// </summary>
    private static void Checkpoint(ref SaveFields f, GameController.Option_s o)
    {
        const float Farthest = 1e6f;
        f.WideByte(ref o.SaveDifficultyLevel, 3);
        f.WideFlag(ref o.AutoSaveChanged);
        // -1 is allowed as the mark for no checkpoint.
        f.Int(ref o.AutoSaveIndex, -1, 99);
        f.Int(ref o.AutoSaveProgression, 0, 1000);
        f.Double(ref o.AutoSavePosSky.X, -Farthest, Farthest);
        f.Double(ref o.AutoSavePosSky.Y, -Farthest, Farthest);
        f.Double(ref o.AutoSavePosSky.Z, -Farthest, Farthest);
        f.Double(ref o.AutoSaveAttackGround, 0, 10);
        f.Double(ref o.AutoSaveAttackFly, 0, 10);
        f.Double(ref o.AutoSaveAttackLaserFly, 0, 10);
        f.Double(ref o.AutoSaveMainLightIntensityTarget, 0, 10);
        Turn(ref f, ref o.AutoSaveMainLightRotationTarget);
        Light(ref f, ref o.AutoSaveMainLightColorTarget);
        f.Double(ref o.AutoSaveTheHeroScriptCurrentMaxSpeedZ, 0, 1000);
        f.Int(ref o.AutoSaveMaximum_Nb_Enemy_Ground, 0, 64);
        f.Int(ref o.AutoSaveMaximum_Nb_Enemy, 0, 64);
        f.Int(ref o.AutoSavegroundMAXtoCome, -1000, 1000);
        f.Double(ref o.AutoSaveSnowAjout, -1, 1);
        f.WideFlag(ref o.AutoSaveVentFlag);
        f.WideFlag(ref o.AutoSaveThunderFlag);
        Light(ref f, ref o.AutoSaveambientLight);
        // The three tables are interleaved, slot by slot: enemy, pattern, ground enemy. All
        // BagSize slots are stored whatever the bags hold, which keeps the size of the file fixed.
        for (int i = 0; i < GameScript.BagSize; i++)
        {
            f.WideShort(ref o.AutoSave_table_enemy[i], 0, LastEnemy);
            f.Int(ref o.AutoSave_table_pattern[i], 0, 100);
            f.WideShort(ref o.AutoSave_table_enemy_ground[i], 0, LastEnemy);
        }
        // An index ends at 31 but a count at 32, as a full bag has 32 enemies.
        f.Int(ref o.AutoSaveindexBag, 0, GameScript.BagSize - 1);
        f.Int(ref o.AutoSavebagNB, 0, GameScript.BagSize);
        f.Int(ref o.AutoSaveindexBagGround, 0, GameScript.BagSize - 1);
        f.Int(ref o.AutoSavebagNBGround, 0, GameScript.BagSize);
        // Any number will do, as CreateEnemy sends nobody while it is below 1.
        f.Int(ref o.AutoSaveSkyMaxToCome, int.MinValue, int.MaxValue);
        f.Int(ref o.AutoSaveHerosTimeLeft, 0, 3_600_000);
    }

    /// <summary>What a new campaign begins with, and what counts over all campaigns.</summary>
    private static void Beginning(ref SaveFields f, GameController.Option_s o, int version)
    {
        f.Int(ref o.ColdStart_Heros_Skin_Defense, 0, 3);
        f.Int(ref o.ColdStart_Heros_Skin_Speed, 0, 3);
        f.Int(ref o.ColdStart_Heros_Skin_Weapon, 0, 3);
        f.Int(ref o.ColdStart_Heros_Shield_nb, LeastStock, MostStock);
        f.Int(ref o.ColdStart_Heros_Energy_nb, LeastStock, MostStock);
        // Two values share one field. The stock is at most 355 and so never touches bit 15: 200
        // locks after a won campaign are stored as 32768 + 200 = 32968.
        int locks = o.ColdStart_Heros_Lock_nb | (o.GameCompleted ? CompletedBit : 0);
        // This range is only a coarse one, 160 to 33123, and lets in numbers such as 1000. The
        // stock is therefore tested again below without the bit.
        f.Int(ref locks, LeastStock, CompletedBit | MostStock);
        // The flag and the stock are taken over together or not at all.
        if ((locks & ~CompletedBit) is >= LeastStock and <= MostStock)
        {
            o.GameCompleted = (locks & CompletedBit) != 0;
            o.ColdStart_Heros_Lock_nb = locks & ~CompletedBit;
        }
        else
        {
            f.Refuse(nameof(o.ColdStart_Heros_Lock_nb), $"is {locks & ~CompletedBit}, not {LeastStock} to {MostStock}");
        }
        for (int i = 0; i < o.UsbControllerRemap.Length; i++) f.Int(ref o.UsbControllerRemap[i], int.MinValue, int.MaxValue);
        // In a file of the other version Heros_Score follows directly after the remapped controls,
        // so reading these three there would take the score for playing time.
        if (version == Version)
        {
            f.Double(ref o.TotalSecondPlayed, 0, float.MaxValue);
            f.WideFlag(ref o.HasRated);
            f.Double(ref o.NextTargetPlayed, 0, float.MaxValue);
        }
        f.Int(ref o.Heros_Score, 0, int.MaxValue);
    }

    /// <summary>A rotation, which is kept as it was if the file holds none.</summary>
    private static void Turn(ref SaveFields f, ref Quaternion q, [CallerArgumentExpression(nameof(q))] string name = "")
    {
        // Works on a copy, so that a rotation of which only some components are good never reaches
        // the field. The length must be within 0.01 of 1: four times 0.5 gives 1 and is taken,
        // four zeros are not. The name comes from the caller's argument, so a fault names the real
        // field instead of the local one.
        var found = q;
        f.Double(ref found.X, -1, 1, name);
        f.Double(ref found.Y, -1, 1, name);
        f.Double(ref found.Z, -1, 1, name);
        f.Double(ref found.W, -1, 1, name);
        if (MathF.Abs(found.Length() - 1) < 0.01f) q = found;
    }

    /// <summary>
    /// Unlike a rotation, a colour has no rule that binds its components, so each is judged alone
    /// and the colour is put together again. Values above 1 are allowed, up to 10.
    /// </summary>
    private static void Light(ref SaveFields f, ref Color color, [CallerArgumentExpression(nameof(color))] string name = "")
    {
        var (r, g, b, a) = color;
        f.Double(ref r, 0, 10, name);
        f.Double(ref g, 0, 10, name);
        f.Double(ref b, 0, 10, name);
        f.Double(ref a, 0, 10, name);
        color = new Color(r, g, b, a);
    }

    // ---------- high scores ----------

    public static void save_highscore()
    {
        Span<byte> file = stackalloc byte[HighscoreBytes];
        var fields = SaveFields.Writing(file);
        Highscores(ref fields);
        Storage.Write(HighscoreFile, file);
    }

    /// <returns>Whether there were any.</returns>
    public static bool load_highscore()
    {
        // False only says that there was no file, and the table is then unchanged. A damaged file
        // still gives true.
        if (Storage.Read(HighscoreFile) is not { } file) return false;
        ReadHighscores(file);
        return true;
    }

    /// <summary>Another window may have entered somebody.</summary>
    public static void RefreshHighscore()
    {
        if (Storage.IsWritten(HighscoreFile)) load_highscore();
    }

    /// <summary>
    /// There are no parts here to drop: entries are filled one after another, and a fault is only
    /// passed on to Storage.
    /// </summary>
    public static void ReadHighscores(byte[] file)
    {
        var fields = SaveFields.Reading(file);
        Highscores(ref fields);
        if (fields.Fault is { } fault) Storage.Keep(HighscoreFile, fault);
    }

    private static void Highscores(ref SaveFields f)
    {
        // The table in memory, not the file, decides how many entries there are.
        foreach (var entry in GameController.DataHighscoreLocal)
        {
            // The score is unsigned in memory but goes through a signed field. The lower limit of
            // 0 matters on the way back, where -1 would turn into 4294967295.
            int score = (int)entry.Score;
            f.Int(ref score, 0, int.MaxValue);
            entry.Score = (uint)score;
            f.Letters(entry.Name);
            f.Byte(ref entry.Country, 59);
            f.Byte(ref entry.Level, 100);
            // Written as 0 or 1, but any other byte also reads as true, so a 7 becomes 1 with the
            // next save.
            byte nvidia = (byte)(entry.Nvidia ? 1 : 0);
            f.Byte(ref nvidia, byte.MaxValue);
            entry.Nvidia = nvidia != 0;
            f.Byte(ref entry.EvolutionRobot, 3);
            f.Byte(ref entry.Ranking, 19);
        }
    }
}
