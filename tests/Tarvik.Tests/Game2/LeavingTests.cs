using Tarvik.Engine;
using PHASE_GAME = Tarvik.GameController.PHASE_GAME;

namespace Tarvik.Tests.Game2;

/// <summary>Whatever game two is left from and however, the saved campaign is what it was, or farther on.</summary>
public sealed class LeavingTests : IDisposable
{
    private const string OptionFile = "opL.bin";

    public void Dispose()
    {
        Devices.Feed = null;
        App.Reset();
        TestStorage.Forget();
    }

    /// <summary>At the third checkpoint of the fourth world.</summary>
    private static byte[] Save()
    {
        TestStorage.Forget();
        GameController.DataOption = new GameController.Option_s
        {
            J_Level = 40, AutoSaveIndex = 15, AutoSaveProgression = 460, AutoSaveHerosTimeLeft = 20_000,
            Heros_Energy = 90, Heros_Energy_nb = 200, Heros_Shield_nb = 160, Heros_Lock_nb = 160, Heros_Gold = 500, Heros_Score = 40000,
        };
        LoadSave.save_operator_options();
        return Storage.Read(OptionFile)!;
    }

    private static void Leave()
    {
        App.Quit();
        App.Reset();
    }

    /// <param name="page">Shown for a second.</param>
    [Theory]
    [InlineData(PHASE_GAME.PHASE_intro)]
    [InlineData(PHASE_GAME.PHASE_title)]
    [InlineData(PHASE_GAME.PHASE_option)]
    [InlineData(PHASE_GAME.PHASE_tutorial0)]
    [InlineData(PHASE_GAME.PHASE_highscore)]
    [InlineData(PHASE_GAME.PHASE_credit)]
    public void ALookCostsNothing(PHASE_GAME page)
    {
        byte[] saved = Save();
        PlayScene.Open(page);
        PlayScene.Step(60);
        Assert.Equal(page, GameController.ThePhaseGame);
        Leave();
        Assert.Equal(saved, Storage.Read(OptionFile));
    }

    /// <summary>A backup or a virus scanner has the file for as long as the game starts.</summary>
    [Fact]
    public void AFileThatCannotBeReadIsKeptBesideTheNextOne()
    {
        byte[] saved = Save();
        string path = Path.Combine(Storage.Folder, OptionFile);
        using (File.Open(path, FileMode.Open, FileAccess.ReadWrite, FileShare.None)) PlayScene.Open(PHASE_GAME.PHASE_title);
        Leave();
        Assert.Equal(saved, File.ReadAllBytes(path));
        LoadSave.save_operator_options();
        Storage.Finish();
        Assert.Equal(saved, File.ReadAllBytes($"{path}.kept1"));
    }

    [Fact]
    public void TheLogNamesWhatIsWrongWithAFile()
    {
        byte[] damaged = Save();
        // An option and the gold: the first must not hide why the campaign is gone.
        damaged[8] = 7;
        damaged[86] = 1;
        Storage.Write(OptionFile, damaged);
        string log = "";
        void Note(string line) => log += line;
        Log.Written += Note;
        LoadSave.load_operator_options();
        Log.Written -= Note;
        Assert.Contains("opL.bin is damaged: DifficultyLevelAdapative is 7, not 0 to 3. Heros_Gold is 66036, not 0 to 999. There is no campaign to continue.", log);
        Assert.Equal(-1, GameController.DataOption.J_Level);
        LoadSave.save_operator_options();
        Storage.Finish();
        Assert.Equal(damaged, File.ReadAllBytes(Path.Combine(Storage.Folder, $"{OptionFile}.kept1")));
    }

    /// <summary>Another window has gone on with the campaign, and this one is closed last.</summary>
    [Fact]
    public void AnIdleWindowOnlySavesItsOptions()
    {
        TestStorage.Forget();
        PlayScene.Open(PHASE_GAME.PHASE_option);
        PlayScene.Step(60);
        Save();
        GameController.DataOption = new GameController.Option_s { MusicVolume = 0.25f };
        Leave();
        LoadSave.load_operator_options();
        Assert.Equal((0.25f, 40, 15, 500), (GameController.DataOption.MusicVolume, GameController.DataOption.J_Level, GameController.DataOption.AutoSaveIndex, GameController.DataOption.Heros_Gold));
    }

    /// <summary>Played in another window since this one has shown its title.</summary>
    [Fact]
    public void ACampaignGoesOnWhereItWasLeftLast()
    {
        Save();
        PlayScene.Open(PHASE_GAME.PHASE_title);
        PlayScene.Step(60);
        GameController.DataOption.Heros_Gold = 700;
        LoadSave.save_operator_options();
        GameController.DataOption.Heros_Gold = 500;
        Devices.Feed = new ScriptedHands("wait 110; press UP; wait 20; press A; wait 20; again");
        PlayScene.Until(() => GameController.ThePhaseGame != PHASE_GAME.PHASE_title);
        Assert.Equal((40, 700), (GameController.J_Level, GameController.Heros_Gold));
    }

    /// <summary>The disk was full when the checkpoint was reached, and has room again when the player changes an option.</summary>
    [Fact]
    public void WhatCouldNotBeWrittenIsWrittenLater()
    {
        byte[] old = Save();
        string path = Path.Combine(Storage.Folder, OptionFile);
        File.Delete(path);
        Directory.CreateDirectory(path);
        GameController.DataOption.Heros_Gold = 700;
        LoadSave.save_operator_options();
        Storage.Finish();
        Storage.TakeNews();
        Directory.Delete(path);
        File.WriteAllBytes(path, old);
        LoadSave.Refresh();
        Assert.Equal(700, GameController.DataOption.Heros_Gold);
        LoadSave.SaveOptionsAlone();
        LoadSave.Refresh();
        Assert.Equal(700, GameController.DataOption.Heros_Gold);
    }

    [Fact]
    public void ANewGameThatIsLeftAtOnceCostsNothing()
    {
        byte[] saved = Save();
        PlayScene.Open(PHASE_GAME.PHASE_title);
        Devices.Feed = new ScriptedHands("wait 110; press DOWN; wait 20; press A; wait 20; again");
        PlayScene.Until(() => GameController.ThePhaseGame == PHASE_GAME.PHASE_game && GameController.TypePhaseGame == 2);
        PlayScene.Step(300);
        Assert.Equal(10, GameController.J_Level);
        Leave();
        Assert.Equal(saved, Storage.Read(OptionFile));
    }

    /// <summary>Twenty seconds for the rest of a world: every try would end there.</summary>
    [Fact]
    public void WhoCameLateToACheckpointGetsTimeToGoOn()
    {
        Save();
        PlayScene.Open(PHASE_GAME.PHASE_title);
        Devices.Feed = new ScriptedHands("wait 110; press UP; wait 20; press A; wait 20; again");
        PlayScene.Until(
            () => GameController.ThePhaseGame == PHASE_GAME.PHASE_game && GameController.TypePhaseGame == 2
            && !GameController.GameIsAContinueGame);
        Assert.Equal((40, 500), (GameController.J_Level, GameController.Heros_Gold));
        Assert.InRange(GameController.Heros_TimeLeft, GameController.Heros_TimeLeftRom / 2, GameController.Heros_TimeLeftRom);
    }

    /// <summary>The robot is lost, and the machine with it before the music has ended.</summary>
    [Fact]
    public void TheScoreOfALostGameCountsAtOnce()
    {
        PlayScene.Start(10);
        PlayScene.Until(() => VirtualControllerManager.PlayerHasControl);
        GameController.Heros_Score = 500000;
        GameController.TheHeroScript!.DeadRobot();
        PlayScene.Step(2);
        PlayScene.Open();
        World.Step();
        Assert.Equal(500000u, GameController.DataHighscoreLocal[0].Score);
    }

    /// <summary>
    /// The last level is won when its boss falls, and again when the robot comes to rest; time runs on between, and costs points.
    /// </summary>
    [Fact]
    public void AWonCampaignStandsInTheTableOnce()
    {
        TestStorage.Forget();
        PlayScene.Start(50);
        GameController.Heros_Score = 600000;
        GameController.KeepWonLevel();
        GameController.Heros_TimeLeft /= 2;
        GameController.KeepWonLevel();
        Assert.Single(GameController.DataHighscoreLocal, row => row.Score >= 600000);
    }

    /// <summary>
    /// Left by the pause menu while the last boss burns: there is nothing to continue, and the next campaign saves the rank with the bonus.
    /// </summary>
    [Fact]
    public void WhoLeavesAWonLevelKeepsItsBonus()
    {
        TestStorage.Forget();
        PlayScene.Start(50);
        PlayScene.Until(() => VirtualControllerManager.PlayerHasControl);
        int ranking = GameController.Heros_Ranking;
        GameController.KeepWonLevel();
        Assert.True(GameController.LeavePhase());
        GameController.QuittedGame = true;
        PlayScene.Until(() => GameController.ThePhaseGame == PHASE_GAME.PHASE_title && GameController.TypePhaseGame == 2);
        Assert.Equal(-1, GameController.DataOption.J_Level);
        GameController.Init_Debut_Game(false);
        GameController.GameToSave(false);
        LoadSave.load_operator_options();
        Assert.True(GameController.DataOption.Heros_Ranking > ranking);
    }

    /// <summary>A folder stands where the file should be: as on a full disk, nothing can be written.</summary>
    [Fact]
    public void ThePlayerHearsOnceWhyNothingIsSaved()
    {
        string path = Path.Combine(Storage.Folder, OptionFile);
        TestStorage.Forget();
        Directory.CreateDirectory(Path.Combine(path, "full"));
        for (int i = 0; i < 3; i++) LoadSave.save_operator_options();
        Storage.Finish();
        Assert.NotNull(Storage.TakeNews());
        Assert.Null(Storage.TakeNews());
        Directory.Delete(path, recursive: true);
        Assert.Empty(Directory.GetFiles(Storage.Folder));
    }
}
