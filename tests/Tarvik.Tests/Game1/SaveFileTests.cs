/*
 * Checks the three files the game keeps, gx4.dat for the saved game, opx4.dat for the options and
 * high.dat for the high scores. Tests change static GV data, let Tvk1LoadSave write it, look at or
 * spoil the bytes on disk, and read them back. Starting a level saves the game by itself, while
 * cold_init resets options and scores and then takes over what their files hold. Files that would
 * affect later tests are deleted at the end.
 */
using System.Buffers.Binary;
using System.Text;
using Tarvik.Engine;

namespace Tarvik.Tests.Game1;

public class SaveFileTests
{
    /// <summary>
    /// Finish comes first so that a save still under way has reached the disk before a test reads
    /// or replaces the file.
    /// </summary>
    private static string PathOf(string name)
    {
        Storage.Finish();
        return Path.Combine(Storage.Folder, name);
    }

    /// <summary>
    /// Cuts the file anywhere between empty and whole, then overwrites up to five bytes. The slice
    /// is a copy, so the intact original serves each round. The length check keeps an empty file
    /// from being indexed.
    /// </summary>
    private static byte[] Damaged(byte[] whole, SeededRandom random)
    {
        byte[] file = whole[..random.Range(0, whole.Length + 1)];
        for (int i = random.Range(0, 6); i > 0 && file.Length > 0; i--) file[random.Range(0, file.Length)] = (byte)random.Range(0, 256);
        return file;
    }

    private static void Start()
    {
        LevelScene.Start();
        GV.cold_init();
    }

    [Fact]
    public void TheSavedGameComesBackAsItWas()
    {
        LevelScene.Start(level: 2, pilot: 1);
        // The offsets below fix the layout of the file, little-endian and 70 bytes long. A field
        // that is moved or resized would make games already saved unreadable, and this test fails
        // first.
        byte[] file = File.ReadAllBytes(PathOf("gx4.dat"));
        Assert.Equal(70, file.Length);
        Assert.Equal(1, BinaryPrimitives.ReadUInt16LittleEndian(file));
        Assert.Equal(2, BinaryPrimitives.ReadInt32LittleEndian(file.AsSpan(2)));
        Assert.Equal(9f, BinaryPrimitives.ReadSingleLittleEndian(file.AsSpan(46)));
        Assert.Equal(5, BinaryPrimitives.ReadInt32LittleEndian(file.AsSpan(62)));

        // An empty stock takes the place of the real one, so the values compared afterwards can
        // only come from the file.
        GV.The_Save_Data.The_Heros_Data = new GV.HEROS_DATA();
        Assert.Equal(1, Tvk1LoadSave.load_save_game());
        Assert.Equal((2, 1, 3, 1.2f), (GV.The_Save_Data.J_Level, GV.The_Save_Data.J_Perso, GV.The_Save_Data.The_Heros_Data.Sac_Bomb, GV.The_Save_Data.The_Heros_Data.Shock_Coef));
        Tvk1LoadSave.delete_save_game();
        Assert.Equal(0, Tvk1LoadSave.load_save_game());
        Assert.Equal(-1, GV.The_Save_Data.J_Level);
    }

    /// <summary>A look at the first level must not cost a game that is farther on; who has won it has chosen the new one.</summary>
    [Fact]
    public void ANewGameReplacesAFartherOneOnlyOnceItGoesOn()
    {
        LevelScene.Start(level: 4, pilot: 2);
        // Level 0 leaves the stored level 4 alone, and level 1 replaces it although it is not as
        // far. After a delete, level 0 is stored too, because there is nothing left to protect.
        LevelScene.Start(level: 0, pilot: 1);
        Assert.Equal(1, Tvk1LoadSave.load_save_game());
        Assert.Equal((4, 2), (GV.The_Save_Data.J_Level, GV.The_Save_Data.J_Perso));
        LevelScene.Start(level: 1, pilot: 1);
        Assert.Equal(1, Tvk1LoadSave.load_save_game());
        Assert.Equal((1, 1), (GV.The_Save_Data.J_Level, GV.The_Save_Data.J_Perso));
        LevelScene.Start(level: 0, pilot: 0);
        Tvk1LoadSave.delete_save_game();
        LevelScene.Start(level: 0, pilot: 0);
        Assert.Equal(1, Tvk1LoadSave.load_save_game());
    }

    /// <summary>A crash while the new file is being written leaves a piece of it beside the old one.</summary>
    [Fact]
    public void AnInterruptedWriteLeavesTheOldGame()
    {
        LevelScene.Start(level: 3);
        // The name is that of a file still being written. Loading has to ignore it, and Sweep has
        // to remove it without touching gx4.dat.
        File.WriteAllBytes(PathOf("gx4.dat.1.999999999.new"), new byte[20]);
        Assert.Equal(1, Tvk1LoadSave.load_save_game());
        Assert.Equal(3, GV.The_Save_Data.J_Level);
        Storage.Sweep(Storage.Folder);
        Assert.False(File.Exists(PathOf("gx4.dat.1.999999999.new")));
        Assert.True(File.Exists(PathOf("gx4.dat")));
    }

    [Fact]
    public void OptionsBehindACutKeepTheirDefaults()
    {
        Start();
        GV.Operator_Difficulty_Speed = 1;
        GV.Operator_SFX_Volume = 0.25f;
        GV.Operator_ModeGraphic = 0;
        Tvk1LoadSave.save_operator_option();
        byte[] file = File.ReadAllBytes(PathOf("opx4.dat"));
        Assert.Equal(82, file.Length);
        // Speed and effects volume lie within the first 46 bytes and come back as saved. The
        // graphics mode lies behind the cut, so it returns to its default 1 although 0 was saved.
        File.WriteAllBytes(PathOf("opx4.dat"), file[..46]);
        GV.cold_init();
        Assert.Equal(
            (1, 0.25f, 0.8f, 1), (GV.Operator_Difficulty_Speed, GV.Operator_SFX_Volume, GV.Operator_MUSIC_Volume, GV.Operator_ModeGraphic));
        Storage.Delete("opx4.dat");
    }

    [Fact]
    public void HighScoresHoldLettersThatCanBeShown()
    {
        Start();
        Assert.Equal([11000, 2000], [GV.DataHighscoreLocal[0].Score, GV.DataHighscoreLocal[9].Score]);
        // The codes 7, 200 and 255 cannot be shown. Each becomes a space when read, which keeps
        // the name at six letters: " A BC ".
        GV.DataHighscoreLocal[0].Name = [7, (byte)'A', 200, (byte)'B', (byte)'C', 255];
        GV.DataHighscoreLocal[0].Score = 123456;
        Tvk1LoadSave.save_highscore();
        // Ten rows of 12 bytes each.
        Assert.Equal(120, new FileInfo(PathOf("high.dat")).Length);
        GV.cold_init();
        Assert.Equal(123456, GV.DataHighscoreLocal[0].Score);
        Assert.Equal(" A BC ", Encoding.ASCII.GetString(GV.DataHighscoreLocal[0].Name));
        Assert.Equal("ENTER.", Encoding.ASCII.GetString(GV.DataHighscoreLocal[1].Name));
        Storage.Delete("high.dat");
    }

    /// <summary>Whatever happened to the files: nothing crashes, and no value leaves its range.</summary>
    [Fact]
    public void DamagedFilesDoNoHarm()
    {
        Start();
        Tvk1LoadSave.save_operator_option();
        Tvk1LoadSave.save_save_game();
        Tvk1LoadSave.save_highscore();
        string[] names = ["opx4.dat", "gx4.dat", "high.dat"];
        byte[][] whole = Array.ConvertAll(names, n => File.ReadAllBytes(PathOf(n)));
        // The fixed seed gives the same damage on each run, so a failure can be repeated.
        var random = new SeededRandom(5);
        var notes = Console.Error;
        // Thousands of rejected files would flood the error output. The finally block puts the
        // writer back even when an assertion fails.
        Console.SetError(TextWriter.Null);
        try
        {
            for (int i = 0; i < 10000; i++)
            {
                int which = i % 3;
                byte[] file = Damaged(whole[which], random);
                if (which == 0) Tvk1LoadSave.ReadOptions(file);
                // Values are checked only if ReadGame accepts the file. Options and scores have no
                // such answer here, so their ranges are checked after each round, whichever file
                // was read.
                if (which == 1 && Tvk1LoadSave.ReadGame(file)) CheckGame(GV.The_Save_Data);
                if (which == 2) Tvk1LoadSave.ReadHighscores(file);
                Assert.InRange(GV.Operator_Difficulty_Speed, 0, 4);
                Assert.InRange(GV.Operator_MUSIC_Volume, 0, 1);
                Assert.InRange(GV.Operator_ModeGraphic, 0, 1);
                Assert.All(
                    GV.DataHighscoreLocal,
                    h => Assert.True(h.Score >= 0 && h.Ranking <= 19 && h.Name.Length == 6 && h.Name.All(c => c is >= 32 and < 128)));
            }
        }
        finally
        {
            Console.SetError(notes);
            foreach (string name in names) Storage.Delete(name);
        }
    }

    private static void CheckGame(GV.SAVE_DATA saved)
    {
        var stock = saved.The_Heros_Data;
        Assert.InRange(saved.J_Level, 0, 5);
        Assert.InRange(saved.J_Perso, 0, 2);
        // Energy has to be above zero, or the loaded robot would be dead on arrival. The upper
        // limits come from the same file and may be damaged as well, so only the relation between
        // the two is checked.
        Assert.InRange(stock.Energie, 0.0001f, stock.Energie_Nb);
        Assert.InRange(stock.Shield, 0, stock.Shield_Nb);
        Assert.InRange(stock.Lock, 0, stock.Lock_Nb);
    }
}
