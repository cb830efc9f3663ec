/*
 * Puts single minions of game one into a running level and checks how they attack, how they die
 * and what a death leaves in the global counters. Most tests call Meet, which starts a level
 * through Fly and inserts one minion; they then change its record by hand and advance the object
 * list with Walk. The test of the firing turns runs whole frames with World.Step instead. Results
 * are read back through All, newest record first, and from the static fields of GV. Those fields
 * outlive a test, so a level has to be started before anything is set or compared.
 */
using System.Numerics;
using Tarvik.Engine;
using static Tarvik.Tests.Game1.ObjectListTests;
using BALL_SBIRE_STRUCTURE = Tarvik.Tvk1Insert.BALL_SBIRE_STRUCTURE;
using BONUS_STRUCTURE = Tarvik.Tvk1Insert.BONUS_STRUCTURE;
using LASER_SBIRE_STRUCTURE = Tarvik.Tvk1Insert.LASER_SBIRE_STRUCTURE;
using SBIRES_STRUCTURE = Tarvik.Tvk1Insert.SBIRES_STRUCTURE;

namespace Tarvik.Tests.Game1;

/// <summary>The small enemies of game one: when they fire, what they leave and how they go.</summary>
public class MinionTests
{
    /// <summary>A minion that can be hit, alone with the robot.</summary>
    private static SBIRES_STRUCTURE Meet(int kind, float ahead = 300)
    {
        // Fly empties the list, so it has to run before the insertion; after it the new minion is
        // the only one, and index 0 finds it.
        Fly();
        Tvk1Insert.insert_sbire(kind, ahead);
        var minion = All<SBIRES_STRUCTURE>()[0];
        minion.Vulnerable = 1;
        GV.The_Heros.Invincible = 0;
        GV.Time_Is_On = 1;
        return minion;
    }

    /// <summary>A hit throws the robot back to the camera, where the light round it must not fill the picture.</summary>
    [Fact]
    public void TheLightOfAShotGrowsNoLargerBeforeTheCamera()
    {
        Fly();
        var eye = Tarvik1GameController.TheCamera;
        // Gives the apparent size of the light with the robot that far before the camera: the
        // diagonal of the first quad divided by its depth. A result of 1 means a diagonal as long
        // as the quad is far away.
        float Seen(float ahead)
        {
            World.Step();
            // The robot is placed after the step, which could otherwise move it off the wanted
            // distance.
            GV.The_Heros.ox.Position = eye.Position + ahead * eye.Forward;
            var sprites = Tvk1Insert.cached_s;
            // What the step has queued goes first, so that mesh 0 below is the light and nothing
            // else.
            sprites.DropQueued();
            Tvk1Insert.ShineRoundHeros(eye.Position + 200 * eye.Forward, Color.White, 1);
            var corners = sprites.MeshAt(sprites.renderParamsIdx, 0).verts;
            return (corners[2] - corners[0]).Length() / corners[0].Z;
        }
        float usual = Seen(45);
        Assert.InRange(usual, 0.1f, 1);
        // A light of fixed size would look 45 / 20 = 2.25 times as large from here; only 1.1 times
        // is allowed. The range checked above keeps an empty quad of size 0 from passing as usual.
        Assert.InRange(Seen(20), 0, 1.1f * usual);
    }

    /// <summary>
    /// Writes the result of a collision into the minion's own body and runs the list once, so that
    /// the minion finds it there as if it had been struck. The value of by tells who struck: 0
    /// earns points, 0x8000 does not.
    /// </summary>
    private static void Hit(SBIRES_STRUCTURE minion, uint force, ushort by = 0)
    {
        var body = minion.Objet_Collision_Defensive;
        (body.Flag_Collision, body.Force, body.Flag_Qui) = (1, force, by);
        Walk();
    }

    /// <summary>Whoever does nothing is shot at from all sides, yet never by more than the level lets.</summary>
    [Theory]
    [InlineData(0)]
    [InlineData(2)]
    [InlineData(4)]
    public void TheyFireInTurnsAndOnlyFromThePicture(int level)
    {
        LevelScene.Start(level);
        // Shots that have been counted already, so that one in flight for many steps counts once.
        var known = new HashSet<object>();
        int attackers = 0, shots = 0;
        for (int i = 0; i < 3000; i++)
        {
            // Refilled before each step, so that the idle robot outlives the hits and stays a
            // target for the whole run.
            GV.The_Heros_Data.Energie = 64;
            GV.The_Heros.Invincible = 0;
            World.Step();
            int now = All<SBIRES_STRUCTURE>().Count(m => m.Etat == GV.ETAT_SBIRE_ATTACK);
            // A count above the limit passes only if it has not grown since the step before, as
            // the limit may sink while attacks are under way. With a limit of 2, going from 3 to 3
            // passes and going from 2 to 3 fails.
            Assert.True(now <= attackers || now <= GV.Difficulty_Nb_Sbire_Fire, $"{now} attack where {GV.Difficulty_Nb_Sbire_Fire} may");
            attackers = now;
            foreach (var laser in All<LASER_SBIRE_STRUCTURE>())
            {
                // Whether the shooter is in the picture matters only in the step in which its
                // laser first shows up; later it may have left.
                if (!known.Add(laser)) continue;
                shots++;
                Assert.True(Tvk1Sbire.check_sbire_visible(laser.sbire.Pos_univers));
            }
            // Add is true only for a ball not seen before, so this counts the new balls and
            // remembers them in one go.
            shots += All<BALL_SBIRE_STRUCTURE>().Count(known.Add);
            // What is over may come back as another shot.
            known.IntersectWith([.. All<LASER_SBIRE_STRUCTURE>(), .. All<BALL_SBIRE_STRUCTURE>()]);
        }
        Assert.True(shots > 5, $"{shots} shots in 50 seconds");
    }

    /// <param name="aside">Degrees by which it looks past the robot.</param>
    [Theory]
    [InlineData(0, 0, true)]
    [InlineData(1, 0, true)]
    [InlineData(0, 20, false)]
    public void WhoFacesTheRobotFiresAsSoonAsItAttacks(int attack, float aside, bool fires)
    {
        var minion = Meet(GV.Sbire_BOOMERANG);
        // The minion stands 200 ahead on Z, so a turn of 180 degrees makes it look straight back
        // at the robot. With 20 degrees more its line of fire passes about 200 * sin 20 = 68 units
        // beside it.
        minion.Pos_univers = GV.The_Heros.ox.Position + new Vector3(0, 0, 200);
        minion.Rot_univers = new Vector3(0, 180 + aside, 0);
        Tvk1Sbire.setup_attaque_BOOMERANG(minion, attack);
        Walk();
        Assert.Equal(fires, All<BALL_SBIRE_STRUCTURE>().Count + All<LASER_SBIRE_STRUCTURE>().Count > 0);
    }

    /// <summary>
    /// Leads the mine nearer in three stages. Held at 140 it must slow to 1.93 or less, at 91 it
    /// must still hold its fire, and at 88 a single step makes it burst into five balls. One more
    /// step takes it from the list and sets its id back to 0, with the score unchanged.
    /// </summary>
    [Fact]
    public void AMineWarnsSlowsDownAndBlowsUpWithoutPoints()
    {
        var mine = Meet(GV.Sbire_MINE);
        var heros = GV.The_Heros.ox.Position;
        int score = GV.The_Heros_Data.Score;
        Tvk1Sbire.setup_attaque_MINE(mine, 0);
        Stay(140);
        Assert.InRange(mine.Speed, 0, 1.93f);
        Assert.Empty(All<BALL_SBIRE_STRUCTURE>());
        Stay(91);
        Assert.Empty(All<BALL_SBIRE_STRUCTURE>());
        mine.Pos_univers = heros + new Vector3(0, 0, 88);
        Walk();
        Assert.Equal(5, All<BALL_SBIRE_STRUCTURE>().Count);
        Walk();
        Assert.Empty(All<SBIRES_STRUCTURE>());
        Assert.Equal((score, 0, 0), (GV.The_Heros_Data.Score, GV.Global_Nb_Sbire, GV.Liste_Sbire_ID[mine.Sbire_ID]));

        void Stay(float ahead)
        {
            // The mine moves by itself, so it is put back before every step to keep the distance.
            // The wait ends early once it stops attacking, leaves the list or has burst.
            for (int i = 0; i < 40 && mine.Etat == GV.ETAT_SBIRE_ATTACK && All<SBIRES_STRUCTURE>().Count > 0 && All<BALL_SBIRE_STRUCTURE>().Count == 0; i++)
            {
                mine.Pos_univers = heros + new Vector3(0, 0, ahead);
                Walk();
            }
        }
    }

    /// <param name="stock">Power-ups that the level still gives away.</param>
    /// <param name="drop">What is left; none if luck decides.</param>
    [Theory]
    [InlineData(10, -1, 0, 0, true, null)]
    [InlineData(1, 50, 0, 0, true, null)]
    [InlineData(1, -1, 1, 0, true, GV.BONUS_power)]
    [InlineData(1, -1, 1, 2, false, null)]
    public void TheDestroyedLeaveWhatIsDue(uint force, int bossEnergy, int stock, int powerUp, bool drops, int? drop)
    {
        var minion = Meet(GV.Sbire_STARTREK);
        (GV.Boss_Energie, GV.Sac_Power_Up, GV.Delay_Power_Up, GV.Sac_Booster) = (bossEnergy, stock, 0, 0);
        GV.The_Heros_Data.Power_Up = powerUp;
        int score = GV.The_Heros_Data.Score;
        Hit(minion, force);
        Assert.Equal((GV.ETAT_SBIRE_MORT, score + 500), (minion.Etat, GV.The_Heros_Data.Score));
        Assert.Equal(drops ? 1 : 0, All<BONUS_STRUCTURE>().Count);
        if (drop != null) Assert.Equal(drop, All<BONUS_STRUCTURE>()[0].Type);
        // The stock is used up and the delay started even in the last case, where a robot with
        // Power_Up at 2 gets no bonus at all.
        Assert.Equal((0, stock > 0), (GV.Sac_Power_Up, GV.Delay_Power_Up > 0));
        // The field is static and would carry the boss's energy of this case beyond the test.
        GV.Boss_Energie = -1;
    }

    [Fact]
    public void WhatRunsIntoTheWorldPaysNothing()
    {
        var minion = Meet(GV.Sbire_STARTREK);
        int score = GV.The_Heros_Data.Score;
        // The same force as a deadly shot, but with the mark of the scenery: the minion dies,
        // while score and count of destroyed enemies stay as they were.
        Hit(minion, 1, 0x8000);
        Assert.Equal((GV.ETAT_SBIRE_MORT, score, 0), (minion.Etat, GV.The_Heros_Data.Score, GV.Heros_stat_nmi_destroyed));
    }

    /// <summary>The balls of the living must not turn to gold because an earlier owner of their id has crashed.</summary>
    [Fact]
    public void AnIdBelongsToItsLastOwner()
    {
        var first = Meet(GV.Sbire_STARTREK);
        Hit(first, 1);
        // In this table 2 marks an id whose owner was destroyed and 1 an id whose owner lives. The
        // dying minion is still in the list when the second one takes over its id.
        Assert.Equal(2, GV.Liste_Sbire_ID[first.Sbire_ID]);
        Tvk1Insert.insert_sbire(GV.Sbire_STARTREK, 300);
        var second = All<SBIRES_STRUCTURE>()[0];
        Assert.Equal(first.Sbire_ID, second.Sbire_ID);
        // Once the first has left the list, the entry must still read 1: its end may not touch an
        // id that has passed to another. A third minion then gets a different id, because the
        // second one is alive.
        for (int i = 0; i < 600 && All<SBIRES_STRUCTURE>().Contains(first); i++) Walk();
        Assert.Equal(1, GV.Liste_Sbire_ID[second.Sbire_ID]);
        Tvk1Insert.insert_sbire(GV.Sbire_STARTREK, 300);
        Assert.NotEqual(second.Sbire_ID, All<SBIRES_STRUCTURE>()[0].Sbire_ID);
    }

    [Fact]
    public void TheOldFlyHome()
    {
        var minion = Meet(GV.Sbire_OISEAU);
        // Set just below 1800 to spare the test the wait. The minion then has 600 steps to leave,
        // and that must pay no points.
        minion.LifeTimeCpt = 1799;
        int score = GV.The_Heros_Data.Score;
        for (int i = 0; i < 600 && All<SBIRES_STRUCTURE>().Count > 0; i++) Walk();
        Assert.Empty(All<SBIRES_STRUCTURE>());
        Assert.Equal((score, 0), (GV.The_Heros_Data.Score, GV.Global_Nb_Sbire));
        Assert.False(minion.sbire.ActiveSelf);
    }
}
