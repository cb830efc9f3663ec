/*
 * Tests the robot's charged lasers and the electric arc, frame by frame in a running level. The
 * constructor puts the robot in flight and makes FireButton the input, so a test holds or releases
 * fire through IsHeld and lets time pass with LevelScene.Step. What follows is read from the
 * state, gauge and collision lists in GV. Dispose takes the input away again, as Devices.Feed is
 * static.
 */
using Tarvik.Engine;
using EtatRobot = Tarvik.GV.EtatRobot;

namespace Tarvik.Tests.Game1;

[Collection("World")]
public sealed class WeaponTests : IDisposable
{
    private readonly FireButton fire = new();

    public WeaponTests()
    {
        LevelScene.Start();
        GV.The_Heros.PlayerState = EtatRobot.ETAT_ROBOT_FLYING;
        Tvk1Camera.The_Camera.Camera_Mode = Tvk1Camera.CAMERA_MODE_game;
        LevelScene.Step(3);
        Devices.Feed = fire;
    }

    public void Dispose() => Devices.Feed = null;

    [Theory]
    [InlineData(127, EtatRobot.ETAT_ROBOT_FLYING)]
    [InlineData(128, EtatRobot.ETAT_ROBOT_EXTRA_LASER)]
    [InlineData(141, EtatRobot.ETAT_ROBOT_EXTRA_LASER)]
    [InlineData(142, EtatRobot.ETAT_ROBOT_OPAII_LASER)]
    public void HeldFireLetsOutTheLaserThatTheGaugeHolds(int fuel, EtatRobot state)
    {
        fire.IsHeld = true;
        for (int i = 0; i < 40; i++)
        {
            // Set anew before each step so that the gauge is at the tested value when the 41st
            // frame of holding decides. Below 128 nothing is let out, from 128 the side lasers,
            // from 142 the other one.
            GV.The_Heros.Extra_Laser_Fuel = fuel;
            LevelScene.Step(1);
            Assert.Equal(0, GV.The_Heros.Extra_Laser_Flag + GV.The_Heros.Opaii_Laser_Flag);
        }
        GV.The_Heros.Extra_Laser_Fuel = fuel;
        LevelScene.Step(1);
        Assert.Equal(state, GV.The_Heros.playerState);
    }

    [Fact]
    public void SideLasersBurnTheGaugeAndGoWithTheButton()
    {
        GV.The_Heros.Extra_Laser_Fuel = 130;
        fire.IsHeld = true;
        // 41 frames of holding, 47 until the emitters are in place.
        LevelScene.Step(41 + 47);
        Assert.InRange(GV.The_Heros.Extra_Laser_Fuel, 129, 130);
        LevelScene.Step(40);
        // The gauge burns about one unit a frame once the emitters are in place: 130 less 40 is
        // 90.
        Assert.InRange(GV.The_Heros.Extra_Laser_Fuel, 88, 92);
        Assert.Contains(GV.The_Heros.Extra_Laser_Collision[0], GV.Liste_Objet_Collision_Offensive);
        Assert.True(GV.The_Heros.Channel_Laser >= 0);

        fire.IsHeld = false;
        // Sound and collision end within two frames of the release, while the emitters take longer
        // to go.
        LevelScene.Step(2);
        Assert.Equal(-1, GV.The_Heros.Channel_Laser);
        Assert.DoesNotContain(GV.The_Heros.Extra_Laser_Collision[0], GV.Liste_Objet_Collision_Offensive);
        LevelScene.Step(50);
        Assert.Equal(0, GV.The_Heros.Extra_Laser_Flag);
        Assert.All(GV.The_Heros.Liste_Extra_Laser, emitter => Assert.False(emitter.ActiveSelf));
    }

    /// <summary>It would never get to the boss.</summary>
    [Theory]
    [InlineData(1, 0)]
    [InlineData(130, 1)]
    public void WhoeverKeepsHoldingFireFliesOnAfterTheLasers(int fuel, int stopsClock)
    {
        GV.The_Heros.Extra_Laser_Fuel = 130;
        fire.IsHeld = true;
        LevelScene.Step(41 + 60);
        Assert.Equal(EtatRobot.ETAT_ROBOT_EXTRA_LASER, GV.The_Heros.playerState);
        // Two ways to end it with fire still held: a gauge of 1 runs out, while 130 would outlast
        // the 80 steps, so there it must be the stopped clock.
        GV.The_Heros.Extra_Laser_Fuel = fuel;
        GV.Time_Is_On = 1 - stopsClock;
        LevelScene.Step(80);
        Assert.Equal(EtatRobot.ETAT_ROBOT_FLYING, GV.The_Heros.playerState);
    }

    [Fact]
    public void ArcIsGoneOneFrameAfterItsLastRecord()
    {
        var arc = Tvk1ArcElectric.request_arc_electrique(5, 0, 1, 1, 1);
        // Point 4 is placed at Z = 8 and those between are spread evenly, 2 apart. The arc becomes
        // visible with record_arc_electrique, not before.
        Tvk1ArcElectric.set_key_arc_electrique(arc, 4, 0, 0, 8);
        Assert.False(arc.g.IsActive);
        Tvk1ArcElectric.update_arc_electrique(arc, new(10, 0, 0), 0, 1);
        Tvk1ArcElectric.record_arc_electrique(arc);
        Assert.Equal([0, 2, 4, 6, 8], arc.Point.Select(p => p.pos_univers.Z));
        Assert.True(arc.g.IsActive);
        LevelScene.Step(1);
        Assert.True(arc.g.IsActive);
        LevelScene.Step(1);
        Assert.False(arc.g.IsActive);
        Tvk1ArcElectric.free_arc_electrique(arc);
    }

    [Fact]
    public void NothingIsAllocatedInAFrameOfPlayWithAllEffects()
    {
        GV.The_Heros.Extra_Laser_Fuel = 141;
        fire.IsHeld = true;
        // The engine's lists reach their size once.
        StepUnderFire(110);
        // The lasers burn from about frame 88, so they are on before measuring starts, and 141
        // units last through the 60 frames measured. The counter covers this thread alone.
        long before = GC.GetAllocatedBytesForCurrentThread();
        StepUnderFire(60);
        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - before);
    }

    private static void StepUnderFire(int frames)
    {
        for (int i = 0; i < frames; i++)
        {
            // Both counters are renewed before each step, so the effects don't run out while
            // allocations are measured.
            GV.The_Heros.Shield_Cpt = 32;
            GV.The_Heros.Electrique_Cpt = 90;
            World.Step();
        }
    }

    private sealed class FireButton : IDeviceFeed
    {
        public bool IsHeld { get; set; }

        public void Sample(Devices.DeviceState state)
        {
            if (IsHeld) state.Hold(GameAction.ButtonA);
        }
    }
}
