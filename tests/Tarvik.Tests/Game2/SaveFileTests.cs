/*
 * Checks that the option and highscore files survive saving, cutting and random damage. Saved
 * builds an option set with telling values, Write and Read send it through the real save and load
 * code, and Damaged and CheckPlayable serve the test with broken files. All of it goes through the
 * static GameController.DataOption and real files in the storage folder, so tests must leave both
 * as they found them, which Dispose sees to.
 */
using System.Buffers.Binary;
using System.Numerics;
using System.Reflection;
using Tarvik.Engine;
using Option_s = Tarvik.GameController.Option_s;

namespace Tarvik.Tests.Game2;

public class SaveFileTests : IDisposable
{
    private const string OptionFile = "opL.bin";
    private const string HighscoreFile = "high2.dat";

    /// <summary>A campaign in the first world with its first checkpoint, and another value in every field.</summary>
    private static Option_s Saved()
    {
        // The loop fills each field by its type. Values that have to fit together are set after
        // it, such as a bag index of 5 among 16, or else loading might reject them.
        var o = new Option_s();
        int next = 1;
        foreach (var field in typeof(Option_s).GetFields())
        {
            if (field.GetValue(o) is Array list)
            {
                // The array belongs to the option set, so changing its elements is enough.
                for (int i = 0; i < list.Length; i++) list.SetValue(Another(list.GetValue(i)!, ref next), i);
            }
            else
            {
                field.SetValue(o, Another(field.GetValue(o)!, ref next));
            }
        }
        (o.Heros_Shield_nb, o.Heros_Energy_nb, o.Heros_Lock_nb) = (353, 354, 355);
        (o.Country, o.J_Level, o.AutoSaveIndex, o.AutoSaveProgression) = (33, 10, 2, 123);
        (o.AutoSavebagNB, o.AutoSaveindexBag, o.AutoSavebagNBGround, o.AutoSaveindexBagGround) = (16, 5, 7, 6);
        (o.ColdStart_Heros_Shield_nb, o.ColdStart_Heros_Energy_nb, o.ColdStart_Heros_Lock_nb, o.GameCompleted) = (170, 180, 200, true);
        return o;
    }

    /// <summary>
    /// Keeps to small ranges: 0 or 1 for a byte, 0 to 27 for a short, 1 to 3 for an int. Dividing
    /// by 512 is exact in binary, so floats can be compared without tolerance. An unknown type
    /// throws, so a new kind of field can't go untested.
    /// </summary>
    private static object Another(object value, ref int next) => value switch
    {
        bool => (next++ & 1) == 0,
        byte => (byte)(next++ % 2),
        short => (short)(next++ % 28),
        int => next++ % 3 + 1,
        float => next++ / 512f,
        Vector3 => new Vector3(next++, next++, next++),
        Quaternion => Maths.Euler(next++, next++, next++),
        Color => new Color(next++ / 256f, next++ / 256f, next++ / 256f, next++ / 256f),
        _ => throw new ArgumentException($"No value for {value.GetType()}."),
    };

    private static byte[] Write(Option_s o)
    {
        GameController.DataOption = o;
        LoadSave.save_operator_options();
        return Storage.Read(OptionFile)!;
    }

    /// <summary>
    /// Starts from fresh options, so whatever the file doesn't provide shows its default and not a
    /// value left from Write.
    /// </summary>
    private static Option_s Read(byte[] file)
    {
        File.WriteAllBytes(Path.Combine(Storage.Folder, OptionFile), file);
        GameController.DataOption = new Option_s();
        LoadSave.load_operator_options();
        return GameController.DataOption;
    }

    /// <summary>
    /// xUnit calls this after each test, also after a failed one.
    /// </summary>
    public void Dispose()
    {
        Storage.Delete(OptionFile);
        Storage.Delete(HighscoreFile);
        GameController.DataOption = new Option_s();
    }

    [Fact]
    public void EveryFieldComesBackFromItsPlace()
    {
        var saved = Saved();
        byte[] file = Write(saved);
        Assert.Equal(1020, file.Length);
        (int At, int Value)[] fixedPlaces = [(0, 33), (296, 10), (312, 123), (932, 200 | 32768), (1016, saved.Heros_Score)];
        // Fixed offsets catch a change of layout that saving and loading together would hide. The
        // entry at 932 is 200 with a high bit added, 32968 in all.
        Assert.All(fixedPlaces, place => Assert.Equal(place.Value, BinaryPrimitives.ReadInt32LittleEndian(file.AsSpan(place.At))));
        Assert.Equal(saved.AutoSavePosSky.X, BinaryPrimitives.ReadDoubleLittleEndian(file.AsSpan(316)));

        var found = Read(file);
        foreach (var field in typeof(Option_s).GetFields(BindingFlags.Instance | BindingFlags.Public))
        {
            // LocalPlay is the one field that isn't compared.
            if (field.Name != nameof(Option_s.LocalPlay)) Assert.Equal(field.GetValue(saved), field.GetValue(found));
        }
    }

    /// <param name="length">What is left of the file.</param>
    /// <param name="level">Where the campaign goes on.</param>
    /// <param name="checkpoint">The step of the level's timeline that it goes on with.</param>
    [Theory]
    [InlineData(200, -1, -1)]
    [InlineData(300, 10, -1)]
    [InlineData(900, 10, -1)]
    [InlineData(912, 10, 2)]
    public void ACutFileGivesWhatIsWhole(int length, int level, int checkpoint)
    {
        // The level takes the four bytes from 296, so 200 bytes lose it and 300 keep it. Even the
        // longest cut, 912, ends before the lock count at 932 and the score at 1016, which
        // therefore show their defaults, 160 and 0.
        var saved = Saved();
        var found = Read(Write(saved)[..length]);
        Assert.Equal((level, checkpoint), (found.J_Level, found.AutoSaveIndex));
        Assert.Equal((saved.MusicVolume, saved.Heros_Energy_nb), (found.MusicVolume, found.Heros_Energy_nb));
        Assert.Equal((160, 0), (found.ColdStart_Heros_Lock_nb, found.Heros_Score));
    }

    /// <summary>Whatever happened to the files: nothing crashes, and no value is one that the game can't play with.</summary>
    [Fact]
    public void DamagedFilesDoNoHarm()
    {
        byte[] options = Write(Saved());
        for (int i = 0; i < GameController.DataHighscoreLocal.Length; i++)
            GameController.DataHighscoreLocal[i] = new GameController.HighScore_s();
        LoadSave.save_highscore();
        byte[] scores = Storage.Read(HighscoreFile)!;
        Assert.Equal(150, scores.Length);
        // A fixed seed makes the same damage in each run.
        var random = new SeededRandom(7);
        var notes = Console.Error;
        // Keeps ten thousand rounds of possible complaints out of the test output; the finally
        // block gives the console back even if a check fails.
        Console.SetError(TextWriter.Null);
        try
        {
            for (int i = 0; i < 10000; i++)
            {
                // New for each round, so no value from the round before can pass as loaded.
                GameController.DataOption = new Option_s();
                LoadSave.ReadVersion0OperatorFile(Damaged(options, random), 1);
                CheckPlayable(GameController.DataOption);
                LoadSave.ReadHighscores(Damaged(scores, random));
                Assert.All(
                    GameController.DataHighscoreLocal,
                    h => Assert.True(
                        h.Country < 60 && h.EvolutionRobot < 4 && h.Ranking <= Ranks.Highest && h.Name.All(c => c is >= 32 and < 128)));
            }
        }
        finally
        {
            Console.SetError(notes);
        }
    }

    /// <summary>
    /// Cuts three files of ten at a random length, from empty to whole, then overwrites up to five
    /// bytes. Both branches copy, so the original stays intact for the next round.
    /// </summary>
    private static byte[] Damaged(byte[] whole, SeededRandom random)
    {
        byte[] file = random.Next() < 0.3f ? whole[..random.Range(0, whole.Length + 1)] : [.. whole];
        for (int i = random.Range(0, 6); i > 0 && file.Length > 0; i--) file[random.Range(0, file.Length)] = (byte)random.Range(0, 256);
        return file;
    }

    private static void CheckPlayable(Option_s o)
    {
        Assert.True(o is { MusicVolume: >= 0 and <= 1, SfxVolume: >= 0 and <= 1, Language: <= 1, Country: < 60, Heros_Ranking: >= 0 });
        Assert.True(o is { ColdStart_Heros_Energy_nb: >= 160, ColdStart_Heros_Shield_nb: >= 160, ColdStart_Heros_Lock_nb: >= 160, ColdStart_Heros_Skin_Defense: >= 0 and <= 3 });
        Assert.Equal(1, o.Calibration.Length(), 0.02f);
        // Without a level there is no campaign, so there must be no checkpoint either and the rest
        // isn't looked at.
        if (o.J_Level < 0)
        {
            Assert.Equal(-1, o.AutoSaveIndex);
            return;
        }
        Assert.Contains(o.J_Level, (int[])[10, 0, 20, 1, 30, 2, 40, 3, 50, 100]);
        Assert.True(o is { Heros_Skin_Defense: >= 0 and <= 3, Heros_Energy: >= 0 } && o.Heros_Energy <= o.Heros_Energy_nb);
        // The bag and enemy values are checked only with a checkpoint.
        if (o.AutoSaveIndex < 0) return;
        Assert.True(GameScript.IsCheckpoint(o.J_Level, o.AutoSaveIndex, o.AutoSaveProgression));
        Assert.InRange(o.AutoSaveindexBag, 0, o.AutoSavebagNB);
        // These ids must be valid indices into Enemies.
        Assert.All(o.AutoSave_table_enemy, id => Assert.InRange(id, 0, GameScript.Enemies.Length - 1));
    }
}
