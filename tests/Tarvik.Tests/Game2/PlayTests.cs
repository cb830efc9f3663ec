/*
 * Plays levels step by step without a window and checks what must hold in play: pause, slow
 * motion, music, the camera's view of the robot, walkable roofs and saved checkpoints.
 * PlayScene.Start opens a level in its first frame, while PlayScene.Fly seeds the random numbers,
 * sets a pilot as the feed and goes some percent down the course. PlayScene.Until then steps to a
 * wanted moment and fails after 36000 steps. Game state and feed are static, so a test sets its
 * own feed after Start or Fly, which reset it. WatchTheRobot holds the camera check that several
 * tests share.
 */
using System.Numerics;
using Tarvik.Driver;
using Tarvik.Engine;
using PHASE_GAME = Tarvik.GameController.PHASE_GAME;

namespace Tarvik.Tests.Game2;

/// <summary>What holds the frame of play together.</summary>
public class PlayTests
{
    /// <summary>
    /// Compares places and time left across 120 paused steps, then resumes and expects both to
    /// change, so that a scene in which nothing moved anyway cannot pass.
    /// </summary>
    [Fact]
    public void APauseHoldsWhateverMoves()
    {
        PlayScene.Start(20);
        Devices.Feed = new Game2Pilot();
        // The pilot plays for 1400 steps first, so that there is something in motion to hold.
        PlayScene.Step(1400);
        Devices.Feed = null;
        PauseScript.StartPause();
        // Two steps let the pause take effect before the first places are noted.
        PlayScene.Step(2);
        var before = Places();
        int time = GameController.Heros_TimeLeft;
        PlayScene.Step(120);
        // Places are paired by their order in the list, so this relies on the same things being
        // awake in both.
        Assert.All(before.Zip(Places()), place => Assert.Equal(0, Vector3.Distance(place.First, place.Second), 0.01f));
        Assert.Equal(time, GameController.Heros_TimeLeft);
        // Confirms the entry selected when a pause opens, which must be the one that resumes:
        // PauseStatus goes back to 0.
        PauseScript.ConfirmSelection();
        PlayScene.Step(30);
        Assert.Equal(0, PauseScript.PauseStatus);
        Assert.True(time > GameController.Heros_TimeLeft);
        Assert.NotEqual(before, Places());
    }

    /// <summary>The robot, and all that is awake in the pools.</summary>
    private static Vector3[] Places() =>
        [GameController.TheHeros!.Position, .. GameController.DynamicObject.OfType<SceneObject>().Where(thing => thing.IsActive).Select(thing => thing.Position)];

    /// <summary>The engine runs at a twentieth of its pace, and what moves comes back to speed a quarter of a second later.</summary>
    [Fact]
    public void SlowMotionEndsSoftly()
    {
        PlayScene.Start(20);
        PlayScene.Step(60);
        float full = GameController.DeltaTimeFloat;
        // The pace of play is 1.15, so a step at 60 a second is about 0.0192 seconds.
        Assert.Equal(1.15f / 60, full, 1e-4f);
        GameController.SlowMotion = true;
        PlayScene.Step(30);
        Assert.Equal(1.15f * 0.05f, Clock.TimeScale, 1e-4f);
        // DeltaTimeFloat shrinks to a twentieth, about 0.00096, while DeltaTimeFloatReal keeps the
        // full step.
        Assert.Equal((0.05f * full, full), (GameController.DeltaTimeFloat, GameController.DeltaTimeFloatReal), Near);
        GameController.SlowMotion = false;
        // Eight steps are about half of the quarter second, so the pace must be on its way:
        // neither still slow nor back at once.
        PlayScene.Step(8);
        Assert.InRange(GameController.DeltaTimeFloat, 0.2f * full, 0.8f * full);
        // Now 18 steps since the end of slow motion, past the 15 of a quarter second.
        PlayScene.Step(10);
        Assert.InRange(GameController.DeltaTimeFloat, 0.95f * full, full);
    }

    /// <summary>
    /// Compares pairs with a tolerance, which plain tuple equality lacks. 1e-5 is about one percent
    /// of the slowed step.
    /// </summary>
    private static bool Near((float, float) a, (float, float) b) =>
        MathF.Abs(a.Item1 - b.Item1) < 1e-5f && MathF.Abs(a.Item2 - b.Item2) < 1e-5f;

    /// <summary>Each world plays its own arrangement, from the first bar at each fight.</summary>
    [Theory]
    [MemberData(nameof(PlayScene.Worlds), MemberType = typeof(PlayScene))]
    public void AFightOnFootHasTheMusicOfItsWorld(int level)
    {
        PlayScene.Start(level);
        // The second round shows that the music starts anew: a clip resumed where the first fight
        // left it would stand near 6 seconds, beyond the 3.1 allowed.
        for (int fight = 0; fight < 2; fight++)
        {
            GameController.PlayMusic(GameController.MUSIC.MUSIC_level2_battle, false);
            PlayScene.Step(180);
            // One and the same MUSIC value is asked for in each world, and the level picks the
            // clip: level 30 gives MusicLevel3Battle.
            Assert.Equal($"MusicLevel{level / 10}Battle", GameController.AudioSourceMusic.Clip!.Name);
            Assert.InRange(GameController.AudioSourceMusic.Time, 0.5f, 3.1f);
            GameController.PlayMusic(Tarvik2Levels.Find(level)!.Music, true);
            PlayScene.Step(180);
        }
    }

    /// <summary>However hard the player steers, the camera keeps up.</summary>
    [Theory]
    [InlineData(10)]
    [InlineData(0)]
    public void TheRobotStaysInView(int level)
    {
        // Who dives against a wall at the wrong moment touches the picture's edge for a tenth of a second.
        SeededRandom.Shared = new SeededRandom(1);
        // Start does not seed the random numbers as Fly does, so the seed is set before it.
        PlayScene.Start(level);
        PlayScene.Until(() => GameScript.index >= 2);
        // From one corner to the opposite one and back, 280 steps a round, which makes more than
        // ten rounds in the 3000 steps watched.
        Devices.Feed = new ScriptedHands("stick -1 1 70; stick 1 -1 140; stick -1 1 70; again");
        WatchTheRobot();
    }

    /// <summary>Dunes toss the buggy about, and blows throw the bike back at the camera.</summary>
    [Theory]
    [InlineData(30, 38)]
    [InlineData(10, 36)]
    public void WhoeverRidesStaysInView(int level, int from)
    {
        PlayScene.Fly(level, from);
        // The "or" belongs to the pattern, so control and display are required for the buggy and
        // the bike alike. Without a hero script the pattern fails and the wait goes on.
        PlayScene.Until(
            () => GameController.TheHeroScript is { OnBuggy: true } or { OnBike: true } && VirtualControllerManager.PlayerHasControl
            && GameController.Heros_Draw_Overlay);
        // Gives the camera two seconds to settle behind the vehicle before it is judged.
        PlayScene.Step(120);
        WatchTheRobot();
        Devices.Feed = null;
        TestStorage.Forget();
    }

    /// <summary>In the tube the floor rises to both sides, and who turns round up there looks steeply down.</summary>
    [Fact]
    public void WhoeverWalksUpTheTubeStaysInView()
    {
        PlayScene.Fly(50, 54);
        PlayScene.Until(() => GameScript.index == 31);
        // Replaces the pilot. A round takes 1490 steps, so the watch sees the walk up both sides
        // about twice.
        Devices.Feed = new ScriptedHands("hold RIGHT 40; hold UP 400; hold LEFT 90; hold UP 500; hold LEFT 60; hold UP 400; again");
        WatchTheRobot();
        Devices.Feed = null;
        TestStorage.Forget();
    }

    /// <summary>The call to fight is no caption of whoever is presented at the same time.</summary>
    [Fact]
    public void TheCallToFightWaitsForAPresentation()
    {
        PlayScene.Fly(30, 77);
        // Without the pilot nobody acts during the presentation.
        Devices.Feed = null;
        PlayScene.Until(() => GameController.TheCameraScript.JumpInProgress);
        var robot = GameController.TheHeroScript!;
        int called = robot.IntroText_voice;
        // If the call had already been made, an unchanged value below would prove nothing.
        Assert.True(called < 2, "Nobody is presented before the call any more.");
        PlayScene.Until(() => !GameController.TheCameraScript.JumpInProgress);
        // The value must stand still through the whole presentation and reach 2 after it.
        Assert.Equal(called, robot.IntroText_voice);
        PlayScene.Until(() => robot.IntroText_voice == 2);
        TestStorage.Forget();
    }

    /// <summary>
    /// Steps 3000 times with whatever feed the caller has set and fails when the robot leaves the
    /// picture. A step is judged if the camera follows in it and did so in the step before; films
    /// and jumps are passed over.
    /// </summary>
    private static void WatchTheRobot()
    {
        var camera = GameController.TheCamera.GetComponent<Camera>()!;
        // Starts true, so the very first step is judged if the camera follows in it.
        bool follows = true;
        for (int i = 0; i < 3000; i++)
        {
            // The last picture of another view is still due when the camera is called back.
            bool isBack = follows;
            World.Step();
            follows = GameController.TheCameraScript.CameraMode == CameraScript.Follow && !GameController.TheCameraScript.JumpInProgress;
            if (!follows || !isBack) continue;
            var place = camera.WorldToViewport(GameController.TheHeros!.Position);
            // The picture runs from 0 to 1 in both directions. Z has to be above 10, so a robot
            // behind the camera or right at its lens fails as well.
            Assert.True(place is { X: > 0 and < 1, Y: > 0 and < 1, Z: > 10 }, $"At {place} in step {i}.");
        }
    }

    /// <summary>However it moves while the camera looks down at what burns; the last level's end shows it to the last picture.</summary>
    [Theory]
    [InlineData(40, 91)]
    [InlineData(50, 96)]
    public void WhoeverBeatsABossStaysInView(int level, int from)
    {
        PlayScene.Fly(level, from);
        foreach (var enemy in GameController.PoolEnemy)
        {
            // Places in the pool can be empty or hold something other than a boss. With a life of
            // 1 the pilot soon wins the fight.
            if (enemy?.GetComponent<Boss>() is { } boss) boss.TheLife = 1;
        }
        PlayScene.Until(() => GameController.BossSpr > 0);
        // BossSpr rises first; the display goes and the jump ends later. Judging before that would
        // measure the cut to the new view.
        PlayScene.Until(() => !GameController.Heros_Draw_Overlay && !GameController.TheCameraScript.JumpInProgress);
        PlayScene.Step(90);
        var camera = GameController.TheCamera.GetComponent<Camera>()!;
        // Level 50 is watched until the phase of play ends, level 40 until BossSpr is back at 0.
        while (GameController.ThePhaseGame == GameController.PHASE_GAME.PHASE_game && (level == 50 || GameController.BossSpr > 0))
        {
            var place = camera.WorldToViewport(GameController.TheHeros!.Position);
            Assert.True(place is { X: > 0.05f and < 0.95f, Y: > 0.1f and < 0.9f, Z: > 10 }, $"At {place}.");
            World.Step();
        }
        Devices.Feed = null;
        TestStorage.Forget();
    }

    /// <summary>
    /// Puts a target exactly behind the robot as the camera sees it and expects the camera to move
    /// aside until both can be seen.
    /// </summary>
    [Fact]
    public void TheRobotDoesNotHideWhatItAimsAt()
    {
        PlayScene.Start(10);
        PlayScene.Until(() => GameScript.index >= 2);
        var robot = GameController.TheHeros!;
        var camera = GameController.TheCamera;
        PlayScene.Step(120);
        // On the line from the camera through the robot, 20 times as far: a robot 50 units away
        // gives a point at 1000. It is kept in the robot's own coordinates.
        var covered = robot.InverseTransformPoint(camera.Position + 20 * (robot.Position - camera.Position));
        var aim = GameController.TheCameraScript.KeptInSight = new SceneObject("aim");
        for (int i = 0; i < 60; i++)
        {
            // Placed anew before each step, so the target travels with the robot and the camera
            // has to do the moving.
            aim.Position = robot.TransformPoint(covered);
            World.Step();
        }
        var line = Vector3.Normalize(aim.Position - camera.Position);
        // The dot product is the cosine of the angle between target and robot: 0.985 is about 10
        // degrees and 0.9 about 26, so they stand apart but close enough for one picture.
        Assert.InRange(Vector3.Dot(line, Vector3.Normalize(robot.Position - camera.Position)), 0.9f, 0.985f);
    }

    /// <summary>It rushes by within a few steps of the camera.</summary>
    [Fact]
    public void WhoeverIsWatchedFromBesideThePathStaysInThePicture()
    {
        PlayScene.Start(20);
        PlayScene.Until(() => GameScript.index >= 2);
        PlayScene.Step(120);
        var camera = GameController.TheCamera.GetComponent<Camera>()!;
        int here = GameController.Heros_Progression, steps = 0;
        // The stretch is given in thousandths of the course, from 6 to 12 ahead of the robot. True
        // means that the camera took the post.
        Assert.True(GameController.TheHeroScript!.SetCameraGameWatcher(here + 6, here + 12, new Vector3(10, -5, 0), 0));
        // The step in the loop's head comes before the first test of the mode, so the watch can
        // begin.
        for (World.Step(); GameController.TheCameraScript.CameraMode == CameraScript.PassingBy; World.Step(), steps++)
        {
            var place = camera.WorldToViewport(GameController.TheHeros!.Position);
            Assert.True(place is { X: > 0 and < 1, Y: > 0.1f and < 0.9f, Z: > 0 }, $"At {place} in step {steps}.");
        }
        // The lower limit keeps a watch that ended at once, with hardly a picture checked, from
        // passing.
        Assert.InRange(steps, 60, 600);
    }

    /// <summary>The camera stands above it, and the level's next film begins as soon as it flies.</summary>
    [Fact]
    public void ATakeOffShowsTheWholeRobotAndRunsOnIntoTheNextFilm()
    {
        PlayScene.Fly(10, 35);
        PlayScene.Until(
            static () => GameController.TheHeroScript is { OnGround: true, PlayerState: HeroScript.StateRobot.ETAT_ROBOT_STATIC });
        var robot = GameController.TheHeroScript!;
        var camera = GameController.TheCamera.GetComponent<Camera>()!;
        // Setting the script's index to this step and GroundZoneEnd to 0 brings on the take-off
        // without walking the rest of the ground zone. The loop below ends when the script moves
        // on from it.
        const int FilmAfterTakeOff = 7;
        (GameScript.index, GameController.GroundZoneEnd) = (FilmAfterTakeOff, 0);
        PlayScene.Until(() => robot.PlayerState == HeroScript.StateRobot.ETAT_ROBOT_TAKEOFF);
        for (int step = 0; GameScript.index == FilmAfterTakeOff; step++, World.Step())
        {
            // The next film must begin within 90 steps, a second and a half; this also ends the
            // loop if it doesn't.
            Assert.InRange(step, 0, 90);
            Assert.False(GameController.Heros_Draw_Overlay, $"The display shows in step {step}.");
            // Two points along the robot's own up direction, 14 units to either side of Bassin,
            // stand for its whole height however it leans.
            foreach (float end in (ReadOnlySpan<float>)[-14, 14])
            {
                var place = camera.WorldToViewport(robot.Bassin.Position + end * robot.Object.Up);
                Assert.True(place is { X: > 0 and < 1, Y: > 0.11f and < 0.89f, Z: > 0 }, $"At {place} in step {step}.");
            }
        }
    }

    /// <summary>
    /// A hit while the camera stands beside the path must end that view and leave the player in
    /// control.
    /// </summary>
    [Fact]
    public void ABlowBringsTheCameraBackFromBesideThePath()
    {
        PlayScene.Start(20);
        PlayScene.Until(() => GameScript.index >= 2);
        var robot = GameController.TheHeroScript!;
        int here = GameController.Heros_Progression;
        // A long stretch, from 10 to 40 thousandths ahead, so that its end is not what brings the
        // camera back within the 130 steps below.
        Assert.True(robot.SetCameraGameWatcher(here + 10, here + 40, new Vector3(20, -5, 0), 0));
        PlayScene.Step(10);
        Messages.ApplyDamage(robot.Object, new ColInfo(256 + 1, robot.Object.Position, robot.Object));
        PlayScene.Step(120);
        // Neither inside the robot nor still far off at its post.
        Assert.InRange(Vector3.Distance(GameController.TheCamera.Position, robot.Object.Position), 20, 200);
        Assert.True(VirtualControllerManager.PlayerHasControl);
    }

    /// <summary>
    /// Whoever walks over a roof or a deck has it below his feet from one side of the way to the other, and nobody misses the gun that
    /// stands there.
    /// </summary>
    [Theory]
    [InlineData(10, 183, 188, 3)]
    [InlineData(10, 657, 662, 22)]
    [InlineData(40, 470, 474, 16)]
    [InlineData(40, 634, 637, 29)]
    [InlineData(50, 289, 296, 13)]
    public void RoofsCarryWhoeverWalksThere(int level, int from, int to, int step)
    {
        // The bounds are in thousandths and Fly takes percent. Whole division rounds down, 183 to
        // 18, so the flight begins before the roof.
        PlayScene.Fly(level, from / 10);
        PlayScene.Until(() => GameScript.index >= step);
        Devices.Feed = null;
        // The height for flying is what GetBaseY must return, without tolerance, under each foot
        // on the roof.
        float roof = GameController.TheTerrainScript!.GetBaseYFlying(default);
        var guns = GameController.DynamicObject.OfType<SceneObject>()
            .Where(thing => thing.IsActive && thing.GetComponent<BigTourelleScript>() != null).Select(thing => thing.Position).ToList();
        // The least distance to a gun in each of five lanes. Without a gun the huge value stays
        // and fails the last check.
        float[] nearest = [float.MaxValue, float.MaxValue, float.MaxValue, float.MaxValue, float.MaxValue];
        // A quarter of a thousandth at a time: 183 to 188 gives 21 rows, both ends included.
        for (float p = from; p <= to; p += 0.25f)
        {
            MovementPathData place = default;
            GameController.pathManager!.CalculatePathPlaneAtPathPercentage(ref place, p / 1000, 0);
            ref readonly var plane = ref place.pathPlane;
            for (int i = 0; i < nearest.Length; i++)
            {
                // The lanes lie at -0.9, -0.45, 0, 0.45 and 0.9 of the path's half width, turned
                // with the path.
                var foot = plane.planeCenter
                    + Vector3.Transform(new Vector3(0.45f * (i - 2) * plane.radiusX, 0, 0), plane.localToWorldRotation);
                Assert.Equal(roof, GameController.TheTerrainScript.GetBaseY(foot));
                // Height is left out, so this is the distance over the ground.
                foreach (var gun in guns) nearest[i] = MathF.Min(nearest[i], Vector3.Distance(gun with { Y = 0 }, foot with { Y = 0 }));
            }
        }
        // In each lane the walker must come within 99 units of a gun; level 10 is exempt.
        if (level != 10) Assert.All(nearest, distance => Assert.InRange(distance, 0, 99));
    }

    /// <summary>The fight goes on where the checkpoint left it, with the robot at its place and its stock.</summary>
    [Fact]
    public void ASavedCheckpointBringsTheFightBack()
    {
        PlayScene.Fly(20, 60);
        PlayScene.Until(() => GameScript.index >= 16);
        Devices.Feed = null;
        // An odd amount, easy to tell from what a new game would begin with.
        GameController.Heros_Gold = 77;
        GameController.GameToSave(true);
        // Taken from the saved data, not from the running clock, which may differ.
        int time = GameController.DataOption.AutoSaveHerosTimeLeft;
        // The window is closed, and the game started another day.
        App.Quit();
        App.Reset();
        PlayScene.Open(PHASE_GAME.PHASE_title);
        // Presses A again and again, through the title and whatever follows it, until play begins.
        Devices.Feed = new ScriptedHands("wait 110; press A; wait 20; again");
        PlayScene.Until(() => GameController.ThePhaseGame == PHASE_GAME.PHASE_game && GameController.TypePhaseGame == 2);
        Devices.Feed = null;
        Assert.Equal((20, 77, true), (GameController.J_Level, GameController.Heros_Gold, GameController.GameIsAContinueGame));
        // The save was made at step 16 or later, and the resumed script must come to 15 or beyond
        // without a pilot.
        PlayScene.Until(() => GameScript.index >= 15);
        Assert.InRange(GameController.Heros_Progression, 587, 592);
        // Up to 100 may have run off since the start, but the robot must not gain time by loading.
        Assert.InRange(GameController.Heros_TimeLeft, time - 100, time);
        TestStorage.Forget();
    }
}
