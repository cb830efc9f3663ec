/*
 * Tests units that fight as a group, with one MBOSS_STRUCTURE and one shared gauge in
 * GV.Boss_Energie. Meet starts the level, inserts them and places the camera by way of Approach.
 * Hit writes a collision into one unit and lets Walk work it out. The last test leaves this
 * staging aside and has the pilot fly through the real level.
 */
using Tarvik.Driver;
using Tarvik.Engine;
using static Tarvik.Tests.Game1.ObjectListTests;
using MBOSS_STRUCTURE = Tarvik.Tvk1Insert.MBOSS_STRUCTURE;
using MISSILE_STRUCTURE = Tarvik.Tvk1Insert.MISSILE_STRUCTURE;

namespace Tarvik.Tests.Game1.Bosses;

/// <summary>The four power units on the way through the last fortress.</summary>
public class MidBossTests
{
    private const int LastLevel = 5;

    /// <summary>The units with the camera so far before the farthest of them.</summary>
    private static MBOSS_STRUCTURE Meet(float distance)
    {
        Fly(LastLevel);
        Tvk1Insert.insert_mboss();
        var units = All<MBOSS_STRUCTURE>()[0];
        Approach(units, distance);
        return units;
    }

    private static void Approach(MBOSS_STRUCTURE units, float distance)
    {
        // Measured from the unit that lies deepest. A negative distance puts the camera beyond it.
        Tvk1Camera.The_Camera.Pos_univers.Z = units.Liste_MBOSS.Max(u => u.Bas.Z) - distance;
        Walk();
    }

    private static void Hit(Tvk1Insert.MBOSS unit, uint force, object? missile = null)
    {
        var body = unit.Objet_Collision_Defensive;
        (body.Flag_Collision, body.Force, body.Structure) = (1, force, missile);
        Walk();
        // Cleared by hand, so that a later Walk doesn't count the same hit again.
        body.Flag_Collision = 0;
    }

    [Fact]
    public void TheyWakeWhenTheFarthestIsNearAndShareOneGauge()
    {
        // Just outside the range of 900: the units sleep and a hit takes nothing.
        var units = Meet(901);
        Hit(units.Liste_MBOSS[0], 5);
        Assert.Equal((0, -1, 72), (units.Active, GV.Boss_Energie, units.Liste_MBOSS[0].Vie));
        Approach(units, 899);
        Assert.Equal((1, -1), (units.Active, GV.Boss_Energie));
        Walk();
        // Waking takes two passes. The first only sets Active to 1, the second fills the gauge
        // with 4 times 72.
        Assert.Equal((2, 288, 5), (units.Active, GV.Boss_Energie, GV.Boss_Qui));
    }

    [Fact]
    public void OnlyTheMissileThatWasSentCountsAndSecondHitsAreWeak()
    {
        var units = Meet(800);
        Walk();
        var unit = units.Liste_MBOSS[1];
        var missile = new MISSILE_STRUCTURE { Lock = unit.Lock };
        unit.Lock.Missile_Ptr = missile;
        Hit(unit, 10, new MISSILE_STRUCTURE());
        Assert.Equal((72, 0), (unit.Vie, unit.Etat));
        Hit(unit, 10, missile);
        Assert.Equal((62, 1), (unit.Vie, unit.Etat));
        Assert.Null(missile.Lock);
        // The hit has cut the link, so both ends are joined again for the second missile.
        missile.Lock = unit.Lock;
        unit.Lock.Missile_Ptr = missile;
        Hit(unit, 10, missile);
        // While Etat is still 1 from the first hit, a force of 10 takes only 2.
        Assert.Equal(60, unit.Vie);
    }

    /// <param name="destroys">All four, or they are left behind.</param>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void NothingRemainsOfTheFight(bool destroys)
    {
        var units = Meet(800);
        Walk();
        var missile = new MISSILE_STRUCTURE { Lock = units.Liste_MBOSS[3].Lock };
        units.Liste_MBOSS[3].Lock.Missile_Ptr = missile;
        // Set by hand, so that the return to the game camera can be seen.
        Tvk1Camera.The_Camera.Camera_Mode = Tvk1Camera.CAMERA_MODE_boss;
        // 72 is the whole life of a unit, so one hit each is enough. Otherwise the camera moves
        // 101 past the last one.
        if (destroys) foreach (var unit in units.Liste_MBOSS) Hit(unit, 72);
        else Approach(units, -101);
        Assert.Equal((-1, -1, Tvk1Camera.CAMERA_MODE_game), (GV.Boss_Energie, GV.Boss_Qui, (int)Tvk1Camera.The_Camera.Camera_Mode));
        Walk();
        Assert.Empty(All<MBOSS_STRUCTURE>());
        Assert.Null(missile.Lock);
        Assert.All(units.Liste_MBOSS, u => Assert.False(u.script.Object.ActiveSelf));
    }

    [Fact]
    public void APlayerDestroysThemAndFliesOn()
    {
        LevelScene.Start(LastLevel, content: Arena.Models.Value);
        var pilot = new Game1Pilot();
        Devices.Feed = pilot;
        while (!pilot.SkipTo(11)) World.Step();
        int wasHeld = 0;
        // The gauge is -1 before the fight as well as after it, so the loop may end only once the
        // units have been met.
        for (int i = 0; i < 9000 && (wasHeld == 0 || GV.Boss_Energie >= 0); i++)
        {
            World.Step();
            if (GV.Boss_Qui == 5 && GV.Boss_Energie > 0) wasHeld++;
        }
        Assert.True(wasHeld > 200 && GV.Boss_Energie == -1, $"{GV.Boss_Energie} left after {wasHeld} steps");
        float place = GV.The_Heros.ox.Position.Z;
        Assert.InRange(place, 1900, 2400);
        // Arena.Step keeps the robot unharmed, so only a way that is still blocked could hold it
        // back.
        for (int i = 0; i < 600; i++) Arena.Step();
        Assert.True(GV.The_Heros.ox.Position.Z > place + 300);
    }
}
