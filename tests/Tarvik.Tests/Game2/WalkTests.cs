using System.Text;
using Tarvik.Engine;
using PHASE_GAME = Tarvik.GameController.PHASE_GAME;
using static Tarvik.GameController.PHASE_GAME;

namespace Tarvik.Tests.Game2;

/// <summary>Game two from page to page and back to the choice of games, by hands alone. Only levels are cut short.</summary>
public sealed class WalkTests : IDisposable
{
    private static readonly PHASE_GAME[] Stage = [PHASE_show_level, PHASE_game, PHASE_statrank, PHASE_shop];
    private static readonly PHASE_GAME[] Scores = [PHASE_name, PHASE_entry, PHASE_highscore];

    private readonly List<PHASE_GAME> phases = [];

    public void Dispose()
    {
        GameController.OnPhaseChange -= phases.Add;
        Devices.Feed = null;
        TestStorage.Forget();
    }

    /// <summary>Wins everything, and is not spared the credits.</summary>
    [Fact]
    public void WithButtons()
    {
        Walk(phase => phase switch
        {
            PHASE_title when phases.Contains(PHASE_credit) => "wait 90; press B",
            PHASE_shop => "wait 20; press A; press DOWN; wait 40; press B",
            _ => "press A; wait 20; again",
        });
        Assert.Equal(
            [
                PHASE_shader, PHASE_intro, PHASE_title, .. Stage, .. Stage, .. Stage[..3], PHASE_epilogue, .. Scores, PHASE_credit, PHASE_title,
            ],
            phases);
        Assert.Contains(GameController.DataHighscoreLocal, row => row.Score >= 15000 && row.Level == 100);
        Assert.True(GameController.DataOption.J_Level < 0);
    }

    /// <summary>Every page is left another way, and the second stage is lost.</summary>
    [Fact]
    public void WithFingers()
    {
        var titles = new Queue<string>(
            ["wait 110; touch 640 480; wait 99", "wait 110; touch 640 560; wait 99", "wait 110; touch 640 640; wait 99", "wait 110; touch 60 56; wait 99"]);
        Walk(
            phase => phase switch
            {
                PHASE_title => titles.Dequeue(),
                PHASE_option => "wait 60; touch 1220 600; wait 60; touch 640 400; wait 20; touch 60 600; wait 60; touch 60 56; wait 99",
                PHASE_shop => "wait 60; touch 440 370; wait 60; touch 1236 716; wait 99",
                PHASE_name => "wait 99; touch 640 560; wait 60; touch 1030 560; wait 60; touch 640 560; wait 60; touch 250 560; wait 60; touch 640 560; wait 20; again",
                PHASE_highscore => "wait 60; touch 700 752 40; wait 10; touch 1242 762; wait 99",
                _ => "wait 40; touch 500 400; wait 50; again",
            },
            losesAt: 2);
        Assert.Equal(
            [
                PHASE_shader, PHASE_intro, PHASE_title, .. Stage, PHASE_show_level, PHASE_game, .. Scores, PHASE_title,
                PHASE_option, PHASE_title, PHASE_tutorial0, PHASE_tutorial1, PHASE_tutorial2, PHASE_tutorial3, PHASE_title,
            ],
            phases);
        Assert.True(GameController.DataOption.ReverseYAxis);
        Assert.StartsWith("AB", Encoding.ASCII.GetString(GameController.DataHighscoreLocal[0].Name));
    }

    /// <summary>Nobody is there: everything there is to see, and the title again.</summary>
    [Fact]
    public void LeftAloneItShowsEverything()
    {
        Open(PHASE_title);
        for (int i = 0; i < 40000 && phases.Count < 5; i++) World.Step();
        Assert.Equal([PHASE_title, PHASE_highscore, PHASE_credit, PHASE_intro, PHASE_title], phases);
    }

    /// <param name="hands">What they do in each phase.</param>
    /// <param name="losesAt">The stage that the robot doesn't survive, from 1.</param>
    private void Walk(Func<PHASE_GAME, string> hands, int losesAt = 0)
    {
        Open();
        int known = 0, stages = 0, steps = 0;
        while (Scenes.Current == Tarvik2Scene.Name)
        {
            var phase = phases[^1];
            if (phases.Count > known)
            {
                known = phases.Count;
                steps = 0;
                Devices.Feed = new ScriptedHands(hands(phase));
                if (phase == PHASE_game) stages++;
            }
            World.Step();
            Assert.True(++steps < 12000, $"Stuck in {string.Join(", ", phases)}.");
            if (phases[^1] != PHASE_game || steps != 60) continue;
            GameController.Heros_Score = 15000;
            if (stages == losesAt) GameController.Heros_Energy = 0;
            // The long way between the second stage and the last is the same again and again.
            if (stages == 2) GameController.J_Level = 3;
            GameController.WantExit = true;
            GameController.SpeedFade = 100;
        }
        // What would follow the title, had it not been left for the choice of games.
        phases.RemoveAt(phases.Count - 1);
    }

    /// <summary>Whoever listens is forgotten when the scene begins.</summary>
    private void Open(PHASE_GAME? next = null)
    {
        PlayScene.Open(next);
        phases.Add(GameController.ThePhaseGame);
        GameController.OnPhaseChange += phases.Add;
    }
}
