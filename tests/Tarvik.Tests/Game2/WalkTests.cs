/*
 * Plays the second game through its pages with scripted buttons or touches and compares the phases
 * it passes with the expected list. Phase changes are gathered in one list through OnPhaseChange.
 * Walk goes from the first scene through the choice of games and back to it, gives each new phase
 * its own hands and wins each level after 60 steps. Other tests open a single page and look where
 * it leads. Dispose takes the listener off and resets input, app and storage, which are static and
 * would reach into the next test.
 */
using System.Buffers.Binary;
using System.Text;
using Tarvik.Engine;
using Tarvik.Tests.Draw;
using static Tarvik.GameController.PHASE_GAME;
using PHASE_GAME = Tarvik.GameController.PHASE_GAME;

namespace Tarvik.Tests.Game2;

/// <summary>Game two from page to page, by hands alone. Only levels are cut short.</summary>
public sealed class WalkTests : IDisposable
{
    private const string Chooser = "front-end";

    private static readonly PHASE_GAME[] Beginning = [PHASE_shader, PHASE_intro, PHASE_title];
    private static readonly PHASE_GAME[] Stage = [PHASE_show_level, PHASE_game, PHASE_statrank];
    /// <summary>
    /// Eight stages that each end in the shop and a ninth that leads to the epilogue, 36 phases in
    /// all.
    /// </summary>
    private static readonly PHASE_GAME[] Campaign = [.. Enumerable.Repeat<PHASE_GAME[]>([.. Stage, PHASE_shop], 8).SelectMany(s => s), .. Stage, PHASE_epilogue];
    private static readonly PHASE_GAME[] End = [PHASE_name, PHASE_entry, PHASE_highscore, PHASE_credit, PHASE_title];

    /// <summary>
    /// The current phase is always the last entry. xUnit makes a new object for each test, so the
    /// list starts out empty.
    /// </summary>
    private readonly List<PHASE_GAME> phases = [];

    public void Dispose()
    {
        // Delegates are equal when target and method are, so this takes off the listener that was
        // added elsewhere as phases.Add.
        GameController.OnPhaseChange -= phases.Add;
        Devices.Feed = null;
        App.Reset();
        TestStorage.Forget();
    }

    [Fact]
    public void FromTheLogoThroughTheCampaignAndBackWithButtons()
    {
        // The title comes up twice and needs different hands. The first time A starts the game;
        // once the credits have been seen, B leaves for the choice of games and so ends the walk.
        Walk(
            "press A; wait 20; again",
            "wait 60; press RIGHT; wait 60; press A; wait 999",
            phase => phase switch
            {
                PHASE_title when phases.Contains(PHASE_credit) => "wait 90; press B",
                PHASE_shop => "wait 20; press A; press DOWN; wait 40; press B",
                _ => "press A; wait 20; again",
            });
        Assert.Equal([.. Beginning, .. Campaign, .. End], phases);
        Assert.Contains(GameController.DataHighscoreLocal, row => row.Score >= 15000 && row.Level == 100);
        Assert.True(GameController.DataOption.J_Level < 0);
    }

    /// <summary>Whatever a page leaves or begins with, nobody sees it.</summary>
    [PictureFact]
    public void PagesChangeInTheDark()
    {
        Walk(
            "press A; wait 20; again",
            "wait 60; press RIGHT; wait 60; press A; wait 999",
            phase => phase switch
            {
                PHASE_title when phases.Contains(PHASE_credit) => "wait 90; press B",
                PHASE_shop => "wait 20; press B",
                PHASE_credit => "wait 200; press A; again",
                _ => "press A; wait 20; again",
            },
            () =>
            {
                // Looks only while the fade is almost fully dark. Two phases are needed because
                // the message names the one before as well.
                if (GameController.ColorFade.A < 0.985f || phases.Count < 2 || Scenes.IsFresh) return;
                var picture = PictureMaker.Capture(32, 20);
                // Every fourth byte is alpha and is left out, as it would be high even in a black
                // picture.
                int brightest = picture.Rgba.Where((_, at) => at % 4 != 3).Max();
                Assert.True(brightest < 12, $"{phases[^1]} shows before it begins, or {phases[^2]} after it has ended: {brightest}.");
            });
        // Walk shortens the campaign to two stages when it is given something to look at.
        Assert.Equal([.. Beginning, .. Stage, PHASE_shop, .. Stage, PHASE_epilogue, .. End], phases);
    }

    /// <summary>And then through the other lines of the title.</summary>
    [Fact]
    public void FromTheLogoThroughTheCampaignAndBackWithFingers()
    {
        // One entry for each visit to the title: the campaign, the options, the tutorial and the
        // way out. A fifth visit would find the queue empty and throw.
        var titles = new Queue<string>(
            ["wait 110; touch 640 480; wait 99", "wait 110; touch 640 560; wait 99", "wait 110; touch 640 640; wait 99", "wait 110; touch 60 56; wait 99"]);
        Walk(
            "touch 640 400; wait 60; again",
            "wait 60; touch 1200 400; wait 60; touch 640 400; wait 999",
            phase => phase switch
            {
                PHASE_title => titles.Dequeue(),
                PHASE_option => "wait 60; touch 1220 600; wait 60; touch 640 400; wait 20; touch 60 600; wait 60; touch 60 56; wait 99",
                PHASE_shop => "wait 60; touch 640 594; wait 20; touch 440 370; wait 60; touch 1236 716; wait 99",
                PHASE_name => "wait 99; touch 640 560; wait 60; touch 1030 560; wait 60; touch 640 560; wait 60; touch 250 560; wait 60; touch 640 560; wait 20; again",
                PHASE_highscore => "wait 60; touch 1208 66 40; wait 10; touch 1242 762; wait 99",
                _ => "wait 40; touch 500 400; wait 50; again",
            });
        Assert.Equal(
            [
                .. Beginning, .. Campaign, .. End,
                PHASE_option, PHASE_title, PHASE_tutorial0, PHASE_tutorial1, PHASE_tutorial2, PHASE_tutorial3, PHASE_title,
            ],
            phases);
        // Both come from touches above: the axis was switched on the options page, and the letters
        // were entered on the name page.
        Assert.True(GameController.DataOption.ReverseYAxis);
        Assert.StartsWith("AB", Encoding.ASCII.GetString(GameController.DataHighscoreLocal[0].Name));
    }

    /// <summary>Nobody is there: everything there is to see, and the title again.</summary>
    [Fact]
    public void LeftAloneItShowsEverything()
    {
        Open(PHASE_title);
        // Without hands the title goes on by itself. The loop ends at the fifth phase, or after
        // some eleven minutes of steps if the round never closes.
        for (int i = 0; i < 40000 && phases.Count < 5; i++) World.Step();
        Assert.Equal([PHASE_title, PHASE_highscore, PHASE_credit, PHASE_intro, PHASE_title], phases);
    }

    /// <param name="next">A phase, another scene, or "quit".</param>
    [Theory]
    [InlineData(PHASE_intro, "press A", "PHASE_title")]
    [InlineData(PHASE_intro, "press BACK", "PHASE_title")]
    [InlineData(PHASE_title, "press B", Chooser)]
    [InlineData(PHASE_title, "press BACK", "quit")]
    [InlineData(PHASE_title, "press DOWN; press A", "PHASE_option")]
    [InlineData(PHASE_title, "press DOWN; press DOWN; press A", "PHASE_tutorial0")]
    [InlineData(PHASE_option, "press RIGHT; wait 60; press LEFT; wait 60; press LEFT", "PHASE_title")]
    [InlineData(PHASE_option, "press RIGHT; wait 60; press BACK", "PHASE_title")]
    [InlineData(PHASE_tutorial0, "press BACK", "PHASE_title")]
    [InlineData(PHASE_calibration, "press RIGHT; press A", "PHASE_show_level")]
    [InlineData(PHASE_calibration, "press BACK", "PHASE_show_level")]
    [InlineData(PHASE_show_level, "press BACK", "PHASE_game")]
    [InlineData(PHASE_game, "wait 600; press START; wait 60; press DOWN; wait 20; press A; wait 60; press UP; wait 20; press A", "PHASE_title")]
    [InlineData(PHASE_statrank, "press BACK; wait 9; again", "PHASE_shop")]
    [InlineData(PHASE_shop, "press BACK", "PHASE_show_level")]
    [InlineData(PHASE_epilogue, "press BACK; wait 60; again", "PHASE_name")]
    [InlineData(PHASE_entry, "press BACK", "PHASE_highscore")]
    [InlineData(PHASE_highscore, "press BACK", "PHASE_title")]
    [InlineData(PHASE_credit, "press BACK", "PHASE_title")]
    [InlineData(PHASE_credit, "press A", "PHASE_title")]
    public void EveryPageHasOtherExits(PHASE_GAME page, string hands, string next)
    {
        // None of the cases asks for this page, so the one under test is always entered by a real
        // change of phase.
        PlayScene.Open(PHASE_tutorial2);
        GameController.Init_Debut_Game(false);
        if (page == PHASE_highscore) GameController.J_Level = -1;
        for (int i = 0; GameController.ThePhaseGame != page; i++)
        {
            // The wish is repeated before each step until the page is there, with a fast fade, and
            // it must come within nine steps.
            GameController.overridePhase = page;
            GameController.WantExit = true;
            GameController.SpeedFade = 100;
            World.Step();
            Assert.True(i < 9);
        }
        // Listening starts only now, so the changes forced above are not taken for the exit.
        GameController.OnPhaseChange += phases.Add;
        Devices.Feed = new ScriptedHands("wait 110; " + hands);
        // Three things end the wait: a new phase, another scene or the wish to quit.
        for (int i = 0; i < 4000 && phases.Count == 0 && Scenes.Current == Tarvik2Scene.Name && !App.WantsToQuit; i++) World.Step();
        // Quitting is looked at first, then the scene, then the phase. If nothing happened,
        // FirstOrDefault gives the page itself, and the failure shows that it was never left.
        Assert.Equal(
            next, App.WantsToQuit ? "quit" : Scenes.Current != Tarvik2Scene.Name ? Scenes.Current : $"{phases.FirstOrDefault(page)}");
    }

    [Fact]
    public void WhoIsLostSigns()
    {
        Open(PHASE_game);
        // The level has to be under way and the player in control before his energy is taken.
        PlayScene.Until(() => GameController.TypePhaseGame == 2 && VirtualControllerManager.PlayerHasControl);
        GameController.Heros_Energy = 0;
        // DOWN comes before A, so the second choice is taken, and the name page must follow with
        // no other phase between.
        Devices.Feed = new ScriptedHands("wait 300; press DOWN; wait 20; press A; wait 60; again");
        PlayScene.Until(() => phases.Count > 1);
        Assert.Equal([PHASE_game, PHASE_name], phases);
    }

    /// <summary>The music of a lost game takes another eight seconds.</summary>
    [Fact]
    public void WhoIsLostCanGoOnSoon()
    {
        Open(PHASE_game);
        PlayScene.Until(() => GameController.TypePhaseGame == 2 && VirtualControllerManager.PlayerHasControl);
        GameController.Heros_Energy = 0;
        PlayScene.Until(() => GameController.TheHeroScript!.PlayerState == HeroScript.StateRobot.ETAT_ROBOT_MORT);
        Devices.Feed = new ScriptedHands("wait 200; press A; wait 999");
        // Six seconds in all, with A pressed after 200 steps. That is less than the music needs,
        // so the page can't have waited for it.
        for (int i = 0; i < 6 * 60; i++) World.Step();
        Assert.Contains(PHASE_name, phases);
    }

    /// <param name="start">What the hands do until the choice of games.</param>
    /// <param name="choice">And there.</param>
    /// <param name="hands">And then in each phase.</param>
    /// <param name="look">Called after each step; the campaign then has only its first and its last stage.</param>
    private void Walk(string start, string choice, Func<PHASE_GAME, string> hands, Action? look = null)
    {
        PlayScene.Open();
        Scenes.Load(GameSetup.FirstScene);
        Devices.Feed = new ScriptedHands(start);
        Until(Chooser);
        Devices.Feed = new ScriptedHands(choice);
        Until(Tarvik2Scene.Name);
        // Whoever listened before is forgotten when the scene begins.
        phases.Add(GameController.ThePhaseGame);
        GameController.OnPhaseChange += phases.Add;
        // "known" is the number of phases that have been given hands, and "steps" counts from the
        // start of the present one.
        int known = 0, steps = 0;
        int? won = null;
        while (Scenes.Current == Tarvik2Scene.Name)
        {
            var phase = phases[^1];
            // Hands are given once for each phase. Anew in each step, they would begin again and
            // never get beyond their first wait.
            if (phases.Count > known)
            {
                known = phases.Count;
                steps = 0;
                Devices.Feed = new ScriptedHands(hands(phase));
            }
            World.Step();
            look?.Invoke();
            // From the first victory on, the saved files are checked after each step for as long
            // as a level is set.
            if (won != null && GameController.J_Level >= 0) CheckWhatAKillWouldLeave(won.Value);
            // A phase may last 200 seconds of play before the walk counts as stuck.
            Assert.True(++steps < 12000, $"Stuck in {string.Join(", ", phases)}.");
            // The phase is read again, as the step may have changed it. Since "steps" is 60 only
            // once in a phase, each level is won once.
            if (phases[^1] != PHASE_game || steps != 60) continue;
            GameController.Heros_Score = 15000;
            // The first victory counts for level 3. Once the shop has been seen, the next counts
            // for level 50, after which the epilogue follows.
            if (look != null) GameController.J_Level = phases.Contains(PHASE_shop) ? 50 : 3;
            GameController.TheHeroScript!.choisi_etat_introduction_gagne();
            // Read after the line that may have changed the level, as the saved file is compared
            // with what follows this one.
            won = GameController.J_Level;
            GameController.WantExit = true;
            GameController.SpeedFade = 100;
        }
        Assert.Equal(Chooser, Scenes.Current);
        // What would follow the title, had it not been left for the choice of games.
        phases.RemoveAt(phases.Count - 1);
    }

    /// <summary>Nobody has to leave any page for what was won before it.</summary>
    private static void CheckWhatAKillWouldLeave(int won)
    {
        byte[] file = Storage.Read("opL.bin")!;
        int level = BinaryPrimitives.ReadInt32LittleEndian(file.AsSpan(296));
        // The file must already name the level that comes after the one won, so that ending the
        // game on any page loses nothing.
        Assert.Equal(GameController.TableProgression[GameController.jleveltolinear(won) + 1], level);
        Assert.InRange(BinaryPrimitives.ReadInt32LittleEndian(file.AsSpan(1016)), 15000, 99999);
        // When 100 is what follows, the campaign is over and the score must be in the table as
        // well, even before a name is signed.
        if (level != 100) return;
        byte[] scores = Storage.Read("high2.dat")!;
        // Ten rows of 15 bytes, each beginning with its score, so row 2 is read at byte 30.
        // Exactly one may hold the score of this walk: a second would mean that it was entered
        // twice.
        Assert.Single(Enumerable.Range(0, 10), row => BinaryPrimitives.ReadInt32LittleEndian(scores.AsSpan(15 * row)) >= 15000);
    }

    /// <summary>The next scene loads while steps go on.</summary>
    private static void Until(string scene)
    {
        // Loading takes real time, however many steps go by, so the limit is 120 seconds by the
        // clock and not a number of steps.
        var clock = System.Diagnostics.Stopwatch.StartNew();
        while (Scenes.Current != scene)
        {
            World.Step();
            Assert.True(clock.Elapsed.TotalSeconds < 120, $"Stuck in {Scenes.Current}.");
        }
        // Gives the new scene a step of its own before the caller reads its state.
        World.Step();
    }

    private void Open(PHASE_GAME next)
    {
        // The same enemies come whatever ran before: some leave a robot without energy alone until the level ends.
        SeededRandom.Shared = new SeededRandom(1);
        PlayScene.Open(next);
        // The listener comes too late for the page that was just opened, so that one is entered by
        // hand and the list begins with it.
        phases.Add(GameController.ThePhaseGame);
        GameController.OnPhaseChange += phases.Add;
    }
}
