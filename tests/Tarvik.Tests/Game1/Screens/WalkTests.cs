/*
 * Plays game one from the first scene with scripted input and checks which phases it passes
 * through. The constructor subscribes to the static OnPhaseChange, so phases grows while
 * World.Step runs. Walk is the shared loop: at a new phase it installs the script that the test
 * gives for it, and after 60 steps of play it calls the test's way to end the level. Win stores
 * the level in won, and from then on Walk has the saved files checked after each step. The tests
 * then compare phases with sequences built from Level, Between and End.
 */
using System.Buffers.Binary;
using System.Diagnostics;
using System.Text;
using Tarvik.Engine;
using Tarvik.Tests.Draw;
using Tarvik.Tests.Shell;
using PHASE_GAME = Tarvik.Tarvik1GameController.PHASE_GAME;

namespace Tarvik.Tests.Screens;

/// <summary>
/// The whole way from the logo through game one and back to the choice of game, by hands alone. Only levels are cut short.
/// </summary>
public sealed class WalkTests : IDisposable
{
    private const string Chooser = "front-end";

    private static readonly PHASE_GAME[] Level = [PHASE_GAME.PHASE_show_level, PHASE_GAME.PHASE_play, PHASE_GAME.PHASE_statrank];
    private static readonly PHASE_GAME[] Between = [PHASE_GAME.PHASE_shop, PHASE_GAME.PHASE_epilogue];
    private static readonly PHASE_GAME[] End = [PHASE_GAME.PHASE_name, PHASE_GAME.PHASE_show_entry, PHASE_GAME.PHASE_highscore, PHASE_GAME.PHASE_title];

    private readonly ShellScenes scenes = new();
    private readonly List<PHASE_GAME> phases = [];

    /// <summary>The last level that was won.</summary>
    private static int won;

    public WalkTests()
    {
        // xUnit makes a new instance for each test, but won is static and would carry the last
        // test's level over. At -1 Walk leaves the files unchecked until Win has run.
        won = -1;
        Tarvik1Scene.Register();
        Tarvik1GameController.OnPhaseChange += phases.Add;
    }

    public void Dispose()
    {
        // The event is static: without this, the list of a finished test would go on collecting
        // the phases of the next.
        Tarvik1GameController.OnPhaseChange -= phases.Add;
        scenes.Dispose();
        TestStorage.Forget();
    }

    [Fact]
    public void WithButtons()
    {
        // The new phase is already in the list when its hands are asked for. So the first title
        // finds no highscore and presses A, while the one after the table presses B, which leads
        // to the chooser and ends Walk.
        Walk(
            "press A; wait 20; again",
            // Who has seen the table wants to leave.
            phase =>
                phase == PHASE_GAME.PHASE_title && phases.Contains(PHASE_GAME.PHASE_highscore)
                ? "wait 20; press B"
                : "press A; wait 20; again",
            Win);
        // Six levels, numbered 0 to 5 in J_Level. Shop and epilogue follow levels 0, 1, 2 and 4;
        // level 3 goes straight on to the next, and the last has an epilogue without a shop.
        Assert.Equal(
            [
                PHASE_GAME.PHASE_boot, PHASE_GAME.PHASE_intro, PHASE_GAME.PHASE_title, PHASE_GAME.PHASE_select,
                .. Level, .. Between, .. Level, .. Between, .. Level, .. Between, .. Level, .. Level, .. Between, .. Level,
                PHASE_GAME.PHASE_epilogue, .. End,
            ],
            phases);
        Assert.Contains(GV.DataHighscoreLocal, row => row.Score >= 15000 && row.Level == 5);
        Assert.Equal(0, Tvk1LoadSave.load_save_game());
    }

    /// <summary>Every screen is left another way, and the game is lost.</summary>
    [Fact]
    public void WithFingers()
    {
        // One script for each visit to the title, in order: to the selection, the options, the
        // tutorial and out of the game. A fifth visit would throw, as the queue is empty by then.
        var titles = new Queue<string>(
            ["wait 80; touch 640 520; wait 30; again", "wait 80; touch 640 620; wait 30; again", "wait 80; touch 640 680; wait 30; again", "wait 80; touch 60 56"]);
        Walk(
            "touch 640 400; wait 60; again",
            phase => phase switch
            {
                PHASE_GAME.PHASE_title => titles.Dequeue(),
                PHASE_GAME.PHASE_option => "wait 60; touch 1220 600; wait 60; touch 640 400; wait 20; touch 60 600; wait 60; touch 60 56; wait 20; again",
                PHASE_GAME.PHASE_select => "wait 60; touch 910 640; wait 100; touch 640 400; wait 300; touch 640 400; wait 99",
                PHASE_GAME.PHASE_shop => "wait 60; touch 1041 471; wait 99",
                PHASE_GAME.PHASE_name => "wait 99; touch 640 560; wait 60; touch 1030 560; wait 60; touch 640 560; wait 60; touch 250 560; wait 60; touch 640 560; wait 20; again",
                PHASE_GAME.PHASE_highscore => "wait 60; touch 1208 66 40; wait 10; touch 60 56; wait 20",
                PHASE_GAME.PHASE_play => "touch 820 560; wait 30; again",
                _ => "wait 40; touch 500 400; wait 50; again",
            },
            () =>
            {
                // The phase being played is already counted, so the first level is won and the
                // second lost. That is why the expected list has Level[..2]: a lost level goes
                // from play to the name, without PHASE_statrank.
                if (phases.Count(p => p == PHASE_GAME.PHASE_play) == 1) Win();
                else Tarvik1GameController.GCO.ForcePlayerDeath();
            });
        Assert.Equal(
            [
                PHASE_GAME.PHASE_boot, PHASE_GAME.PHASE_intro, PHASE_GAME.PHASE_title, PHASE_GAME.PHASE_select, .. Level, .. Between, .. Level[..2], .. End,
                PHASE_GAME.PHASE_option, PHASE_GAME.PHASE_title, PHASE_GAME.PHASE_tuto1, PHASE_GAME.PHASE_tuto2, PHASE_GAME.PHASE_title,
            ],
            phases);
        Assert.Equal((1, 1), (GV.J_Perso, GV.Operator_Reverse_UpDown));
        Assert.StartsWith("AB", Encoding.ASCII.GetString(GV.DataHighscoreLocal[0].Name));
    }

    /// <summary>Some taps come when a screen has gone and the next one isn't there yet.</summary>
    [Fact]
    public void WithFingersThatNeverRest()
    {
        const string Drum = "touch 640 520 1; wait 1; again";
        Walk(
            Drum,
            phase => phase == PHASE_GAME.PHASE_name ? "touch 640 560 1; wait 9; touch 250 560 1; wait 60; again" : Drum,
            () =>
            {
                // The score has to be there before the robot dies, since it is what earns the
                // entry that PHASE_show_entry stands for below.
                GV.The_Heros_Data.Score = 15000;
                Tarvik1GameController.GCO.ForcePlayerDeath();
            },
            PHASE_GAME.PHASE_highscore);
        Assert.Contains(PHASE_GAME.PHASE_show_entry, phases);
    }

    /// <summary>Whatever a screen leaves or begins with, nobody sees it.</summary>
    [PictureFact]
    public void ScreensChangeInTheDark() =>
        Walk("press A; wait 20; again", _ => "press A; wait 20; again", Win, PHASE_GAME.PHASE_highscore, () =>
    {
        // Looks only while the fade is nearly opaque. With fewer than three phases there is no
        // change between screens to judge yet, and phases[^2] in the message needs two.
        if (Tarvik1GameController.ColorFade.A < 0.985f || phases.Count < 3) return;
        var picture = PictureMaker.Capture(32, 20);
        // Four bytes a pixel, of which the first three are compared; one channel of 12 or more
        // counts as seen. Index 70 is reported as (6, 2), from 70 % 32 and 70 / 32.
        var seen = Enumerable.Range(0, 32 * 20).Where(at => picture.Rgba.Skip(at * 4).Take(3).Max() >= 12).ToList();
        Assert.True(
            seen.Count == 0,
            $"{phases[^1]} shows before it begins, or {phases[^2]} after it has ended, under a fade of {Tarvik1GameController.ColorFade}: " +
            string.Join(", ", seen.Take(40).Select(at => $"({at % 32}, {at / 32}) {string.Join(' ', picture.Rgba.Skip(at * 4).Take(3))}")));
    });

    /// <summary>
    /// Walk checks the files in the same turn of its loop in which this runs, so the progress must
    /// be written by the time StartGame returns, not some frames later.
    /// </summary>
    private static void Win()
    {
        GV.The_Heros_Data.Score = 15000;
        Tvk1Heros.choisi_etat_robot_introduction_gagne();
        won = GV.J_Level;
        Tarvik1GameController.StartGame();
    }

    /// <summary>Nobody has to leave any page for what was won before it.</summary>
    private static void CheckWhatAKillWouldLeave()
    {
        // After levels 0 to 4 the save must name the next level. won keeps its value when a later
        // level is lost, so in WithFingers the save for level 1 has to last until the walk ends.
        // After level 5 the result must be in exactly one of the ten rows of the table, 12 bytes
        // each with the score first.
        if (won < 5)
        {
            byte[] file = Storage.Read("gx4.dat")!;
            Assert.Equal(won + 1, BinaryPrimitives.ReadInt32LittleEndian(file.AsSpan(2)));
            Assert.True(BinaryPrimitives.ReadInt32LittleEndian(file.AsSpan(66)) >= 15000);
            return;
        }
        byte[] scores = Storage.Read("high.dat")!;
        Assert.Single(Enumerable.Range(0, 10), row => BinaryPrimitives.ReadInt32LittleEndian(scores.AsSpan(12 * row)) >= 15000);
    }

    /// <param name="first">What the hands do until the game begins.</param>
    /// <param name="hands">And then in each phase.</param>
    /// <param name="endLevel">Called when a level has run for a second.</param>
    /// <param name="last">The walk ends here, or at the choice of game.</param>
    private void Walk(string first, Func<PHASE_GAME, string> hands, Action endLevel, PHASE_GAME? last = null, Action? look = null)
    {
        var content = Assets.Store;
        var plain = new ContentStore("");
        scenes.Hands = new ScriptedHands(first).Sample;
        ShellScenes.Open(GameSetup.FirstScene);
        int known = 0, steps = 0;
        // Real time, not steps of the game: a walk that hangs on a screen fails after four
        // minutes.
        var clock = Stopwatch.StartNew();
        while (clock.Elapsed.TotalSeconds < 240)
        {
            // Taken before the step and used after it. The chooser thus ends the walk only when
            // this step has left the game for it, not when it is passed on the way in.
            bool isGame = Scenes.Current == Tarvik1Scene.Name;
            if (isGame && phases.Count > known)
            {
                // Should several phases change in one step, they are taken together: only the
                // newest gets hands or is compared with last.
                known = phases.Count;
                steps = 0;
                if (phases[^1] == last) return;
                scenes.Hands = new ScriptedHands(hands(phases[^1])).Sample;
            }
            // In levels boxes stand in for everything.
            Assets.Store = isGame && phases[^1] == PHASE_GAME.PHASE_play ? plain : content;
            World.Step();
            // Counts steps of play alone, from zero at each new phase, and meets 60 once, so a
            // level isn't ended twice.
            if (isGame && phases[^1] == PHASE_GAME.PHASE_play && ++steps == 60) endLevel();
            look?.Invoke();
            if (won >= 0) CheckWhatAKillWouldLeave();
            if (isGame && Scenes.Current == Chooser) return;
        }
        Assert.Fail($"Stuck in {Scenes.Current}, {string.Join(", ", phases)}.");
    }
}
