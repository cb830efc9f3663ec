/*
 * Plays boss fights on the real models, with Arena setting each scene. Some tests give the
 * controls to Game1Pilot and run the world until the level wants to exit. The others bring the
 * boss in with Enter or Face, set its energy, anger and state by hand, deliver a hit with Strike
 * and check what a single step made of it. Boss and robot live in static state, so each test
 * starts its level anew through Enter or Face. Calm comes before a Strike that must count, because
 * an earlier hit leaves the boss shocked or invincible.
 */
using Tarvik.Driver;
using Tarvik.Engine;
using static Tarvik.Tests.Game1.Bosses.Arena;
using EtatRobot = Tarvik.GV.EtatRobot;
using MISSILE_STRUCTURE = Tarvik.Tvk1Insert.MISSILE_STRUCTURE;

namespace Tarvik.Tests.Game1.Bosses;

public class BossFightTests
{
    [Theory]
    [InlineData(0, EtatRobot.ETAT_ROBOT_INTRODUCTION_GAGNE)]
    [InlineData(1, EtatRobot.ETAT_ROBOT_INTRODUCTION_GAGNE)]
    [InlineData(2, EtatRobot.ETAT_ROBOT_INTRODUCTION_GAGNE)]
    [InlineData(4, EtatRobot.ETAT_ROBOT_INTRODUCTION_GAGNE)]
    [InlineData(5, EtatRobot.ETAT_ROBOT_INTRODUCTION_TOUT_EXPLOSE_FINI)]
    public void APlayerBeatsTheBossAndTheLevelEnds(int level, EtatRobot farewell)
    {
        Enter(level);
        // Enter ends by clearing the feed, so the pilot has to be put in after it.
        Devices.Feed = new Game1Pilot();
        // The step limit turns a fight that can't be won into a failed assertion instead of an
        // endless loop.
        for (int i = 0; i < 12000 && !Tarvik1GameController.WantExit; i++) World.Step();
        Assert.True(Tarvik1GameController.WantExit);
        Assert.Equal(farewell, GV.The_Heros.playerState);
        Assert.True(GV.The_Heros_Data.Energie > 0);
        Assert.True(GV.Heros_stat_time_left > 0);

        // Nothing of the fight is left over.
        for (int i = 0; i < 600 && Tarvik1GameController.ThePhaseGame == Tarvik1GameController.PHASE_GAME.PHASE_play; i++) World.Step();
        // WantExit comes before the phase changes, so the leftovers are counted only once play has
        // ended.
        Assert.NotEqual(Tarvik1GameController.PHASE_GAME.PHASE_play, Tarvik1GameController.ThePhaseGame);
        Assert.Equal((0, 0, 0), (Tvk1Insert.Nb_Struct_Used, Tvk1Dynamic.NbDynamicObject, GV.Nb_Bubble));
        Assert.Equal(16, Tarvik1GameController.GetNbFreeAudioChannel());
        // Spawned objects carry the "(Clone)" suffix. Audio sources are excepted, as their
        // channels are checked by the count above.
        Assert.DoesNotContain(
            World.Roots,
            o => o.Name.EndsWith("(Clone)", StringComparison.Ordinal) && !o.Name.StartsWith("AudioSource", StringComparison.Ordinal));
    }

    [Fact]
    public void TheBossBeatsWhoeverDoesNothingAndWaitsForTheNextTry()
    {
        Enter(0);
        // Enter left no input feed, so the robot just stands there until it is beaten.
        for (int i = 0; i < 6000 && GV.The_Heros.playerState != EtatRobot.ETAT_ROBOT_MORT; i++) World.Step();
        Assert.Equal(EtatRobot.ETAT_ROBOT_MORT, GV.The_Heros.playerState);
        Devices.Feed = new Game1Pilot();
        for (int i = 0; i < 12000 && !Tarvik1GameController.WantExit; i++) World.Step();
        Assert.Equal(EtatRobot.ETAT_ROBOT_INTRODUCTION_GAGNE, GV.The_Heros.playerState);
    }

    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(5)]
    public void ABeamBurnsFromItsFirstStep(int level)
    {
        var boss = Face(level);
        int drawnFor = 0;
        for (int i = 0; i < 6000 && drawnFor < 30; i++)
        {
            // The robot is refilled yet left vulnerable, so it outlives the beam without being out
            // of its reach. Arena.Step would make it invincible.
            GV.The_Heros_Data.Energie = 64;
            GV.The_Heros.Invincible = 0;
            World.Step();
            // Its clock stands still in the other attacks.
            if (boss.Etat is < GV.ETAT_BOSS_ATTACK1 or > GV.ETAT_BOSS_ATTACK4 || boss.Cptf == 0) continue;
            // Counts just the steps of an attack whose clock runs, beginning with the first one.
            drawnFor++;
            Assert.Contains(boss.Laser_Collision, GV.Liste_Objet_Collision_Offensive.Contains);
        }
        // Without this, a boss that never fires would pass, since the check in the loop would not
        // run.
        Assert.Equal(30, drawnFor);
    }

    [Fact]
    public void ItArrivesUnderFireUnharmed()
    {
        var boss = Enter(0);
        Step();
        Assert.Equal(-250, boss.ox.Position.Y, 1f);
        // Starts at 1 because the step above already belongs to the arrival.
        int frames = 1;
        while (boss.Etat == GV.ETAT_BOSS_ARRIVE)
        {
            // The hits go round the three weak points: frame 1 strikes point 1, frame 2 point 2,
            // frame 3 point 0. A force of 15 would cost a calm boss 3.
            Assert.Equal(0, Strike(boss, frames++ % 3, 15));
            // Compares two truths: the level's clock must be off exactly as long as the boss is
            // arriving.
            Assert.True(boss.Etat == GV.ETAT_BOSS_ARRIVE == (GV.Time_Is_On == 0));
        }
        Assert.InRange(frames, 395, 401);
        Assert.Equal(35, boss.ox.Position.Y);
    }

    [Fact]
    public void AHitTakesAQuarterOfItsForce()
    {
        var boss = Face(0);
        // Whole division by 4, but at least 1: a force of 3 gives 0 and is raised to 1, and 15
        // gives 3.
        foreach (var (force, energy) in new[] { (1u, 1), (3u, 1), (4u, 1), (8u, 2), (15u, 3) })
        {
            // The previous hit left it in shock, so it is calmed before the next one is measured.
            Calm(boss);
            Assert.Equal(energy, Strike(boss, 0, force));
            Assert.Equal(GV.ETAT_BOSS_CHOC, boss.Etat);
        }
    }

    [Fact]
    public void AMissileCountsOnlyWhereItWasSent()
    {
        var boss = Face(0);
        var missile = new MISSILE_STRUCTURE { Lock = boss.Lock[1] };
        // Lock and missile point at each other. Both ends are set by hand, as no launch does it
        // here.
        boss.Lock[1].Missile_Ptr = missile;
        int id = boss.Lock[1].Lock_Id;
        Calm(boss);
        // A missile bound for point 1 does nothing at point 0, and at point 1 a missile without
        // that lock does nothing either.
        Assert.Equal(0, Strike(boss, 0, 10, missile));
        Assert.Equal(0, Strike(boss, 1, 10, new MISSILE_STRUCTURE()));
        Calm(boss);
        boss.Invincible_Cpt = 50;
        Assert.Equal(0, Strike(boss, 1, 3));
        // Invincibility stops the plain shot above but not the missile that was sent here: 10 / 4
        // takes 2.
        Assert.Equal(2, Strike(boss, 1, 10, missile));
        Assert.Null(missile.Lock);
        // The hit also renews the lock's id, which is why the old one was read beforehand.
        Assert.NotEqual(id, boss.Lock[1].Lock_Id);
    }

    [Fact]
    public void FourQuickHitsMakeItAnswerWeakShotsWithAttacks()
    {
        var boss = Face(0);
        Calm(boss);
        // At 256 it is not yet angry enough, and a force of 1 still costs it 1. At 300, below, the
        // same shot costs nothing and sets off an attack.
        boss.Enerve_Cpt = 256;
        Assert.Equal(1, Strike(boss, 0, 1));
        // Twelve rounds give a repeated attack plenty of chances to show up.
        for (int i = 0; i < 12; i++)
        {
            boss.Enerve_Cpt = 300;
            // Each answer leaves 60 steps of invincibility, which would swallow the next shot.
            boss.Invincible_Cpt = 0;
            int last = boss.Old_Attack;
            Assert.Equal(0, Strike(boss, 0, 1));
            Assert.InRange(boss.Etat, GV.ETAT_BOSS_ATTACK1, GV.ETAT_BOSS_ATTACK4);
            Assert.NotEqual(last, boss.Old_Attack);
            Assert.Equal(60, boss.Invincible_Cpt);
        }
        boss.Invincible_Cpt = 0;
        // Anger is not reset here: a force of 3 still hurts, where a force of 1 was answered
        // without loss.
        Assert.Equal(1, Strike(boss, 0, 3));
    }

    /// <param name="levels">Below which energy a part falls, and one part that falls then.</param>
    [Theory]
    [InlineData(0, "108 RHAND02 72 LHAND03 36 RHEAD01")]
    [InlineData(1, "162 - 108 MITE 54 HITE")]
    [InlineData(2, "173 LARM02B 130 RARM03C 87 LARM01C 44 SIPPO11")]
    [InlineData(4, "210 - 168 DEFAULT07 126 DEFAULT14 84 DEFAULT05 42 DEFAULT02")]
    [InlineData(5, "216 DEFAULT04 144 DEFAULT18 72 KAO1")]
    public void PartsFallOnTheHitAfterTheirThreshold(int level, string levels)
    {
        var boss = Face(level);
        string[] words = levels.Split(' ');
        // Words come in pairs of threshold and part, so i / 2 is the number of levels already
        // broken. For "72 LHAND03" i is 2: level 1 before the fall, 2 after it.
        for (int i = 0; i < words.Length; i += 2)
        {
            int threshold = int.Parse(words[i]);
            string part = words[i + 1];
            Calm(boss);
            GV.Boss_Energie = threshold;
            // At exactly the threshold nothing breaks yet. This hit only brings the energy below
            // it, and the next one breaks the part.
            Strike(boss, 0, 4);
            Assert.Equal(i / 2, boss.Broken.Current_Broken_Level);
            Assert.True(part == "-" || boss.script.GetLocalVisibility(part));
            Calm(boss);
            Strike(boss, 0, 4);
            Assert.Equal(i / 2 + 1, boss.Broken.Current_Broken_Level);
            Assert.False(boss.script.GetLocalVisibility(part));
            // The armour must lose the part's spheres as well, or shots would go on hitting a part
            // that is gone.
            Assert.DoesNotContain(boss.Objet_Collision_Defensive.Liste_Objet, s => s.Objet3D!.Name == part);
        }
    }

    [Fact]
    public void OneGreatBlowBreaksSeveralPartsAtOnce()
    {
        var boss = Face(0);
        Calm(boss);
        // 70 lies below 108 and 72 but above 36, so two of the three levels go at once.
        GV.Boss_Energie = 70;
        Strike(boss, 0, 4);
        Assert.Equal(2, boss.Broken.Current_Broken_Level);
    }

    /// <summary>A missile on its way to a part that is torn off would circle for ever.</summary>
    [Theory]
    [InlineData(0, 35, 2)]
    [InlineData(2, 43, 1)]
    public void AMissileLosesATargetThatIsTornOff(int level, int energy, int weakPoint)
    {
        var boss = Face(level);
        var missile = new MISSILE_STRUCTURE { Lock = boss.Lock[weakPoint] };
        boss.Lock[weakPoint].Missile_Ptr = missile;
        Calm(boss);
        // 35 is just under the 36 at which RHEAD01 falls, which is weak point 2. 43 is likewise
        // under the 44 of SIPPO11, weak point 1.
        GV.Boss_Energie = energy;
        // The blow lands on point 0 and is no missile, so only the fall of the part can cut the
        // link.
        Strike(boss, 0, 4);
        Assert.Null(missile.Lock);
    }

    /// <summary>However angry it is, and whatever else hits it in that step.</summary>
    [Theory]
    [InlineData(0)]
    [InlineData(300)]
    public void ItDiesOnceItsEnergyIsGone(int anger)
    {
        var boss = Face(0);
        Calm(boss);
        boss.Enerve_Cpt = anger;
        GV.Boss_Energie = 1;
        // A second hit for the step that Strike runs. Together they exceed the one point left, yet
        // the energy must stop at 0.
        Touch(boss, 1, 1);
        Strike(boss, 0, 4);
        Assert.Equal((GV.ETAT_BOSS_MORT, 0), (boss.Etat, GV.Boss_Energie));
        int frames = 0;
        while (GV.Boss_Energie == 0 && frames++ < 500) Step();
        // The energy stays at 0 while the boss dies and leaves 0 when that is over, so the loop
        // has measured how long dying takes.
        Assert.InRange(frames, 430, 440);
        Assert.Equal(EtatRobot.ETAT_ROBOT_INTRODUCTION_GAGNE, GV.The_Heros.playerState);
    }

    [Fact]
    public void ItCannotDieBeforeARobotThatIsDown()
    {
        var boss = Face(0);
        Calm(boss);
        GV.Boss_Energie = 1;
        GV.The_Heros_Data.Energie = 0;
        Strike(boss, 0, 15);
        // A force of 15 would take 3, but with the robot at 0 the last point of energy stays.
        Assert.Equal((GV.ETAT_BOSS_CHOC, 1), (boss.Etat, GV.Boss_Energie));
    }

    /// <summary>The last shots of both may cross. Then the level waits for the player's answer, and ends well.</summary>
    [Fact]
    public void ARobotLostAfterTheVictoryMayContinue()
    {
        var boss = Face(0);
        Calm(boss);
        GV.Boss_Energie = 1;
        Strike(boss, 0, 4);
        Assert.Equal(GV.ETAT_BOSS_MORT, boss.Etat);
        DestroyRobot();
        // Longer than the 430 to 440 steps that dying takes otherwise, so an energy still at 0
        // shows that the ending waits.
        LevelScene.Step(500);
        Assert.Equal((EtatRobot.ETAT_ROBOT_MORT, 0), (GV.The_Heros.playerState, GV.Boss_Energie));
        Devices.Feed = new Game1Pilot();
        for (int i = 0; i < 900 && !Tarvik1GameController.WantExit; i++) World.Step();
        Assert.Equal(EtatRobot.ETAT_ROBOT_INTRODUCTION_GAGNE, GV.The_Heros.playerState);
    }
}
