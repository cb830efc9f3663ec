/*
 * Lets each kind of ground enemy fight a robot that stands still, and checks that its attacks
 * begin, end and hurt, and that it can be destroyed. The tests instantiate a template, initialise
 * it while it is switched off, switch it on and then drive World.Step themselves, watching
 * GameController.Heros_Energy for damage. The robot's energy is refilled before each step, so that
 * it outlives the long loops. Loops have an upper limit, so an enemy that hangs fails the test
 * instead of stopping it.
 */
using System.Numerics;
using Tarvik.Engine;
using static Tarvik.EnemyGroundScript.StateEnemy;
using StateEnemy = Tarvik.EnemyGroundScript.StateEnemy;

namespace Tarvik.Tests.Game2;

/// <summary>Enemies on foot, one at a time before a robot that only stands there.</summary>
public sealed class GroundEnemyTests
{
    /// <summary>The kinds, and how each attacks.</summary>
    private static readonly (string Template, StateEnemy[] Attacks)[] Army =
    [
        ("TrooperPrefab", [ETAT_shoot]),
        ("RaptorPrefab", [ETAT_kick]),
        ("CrawlerPrefab", [ETAT_shoot, ETAT_laser]),
        ("MechPrefab", [ETAT_shoot_rafale]),
        ("DogPrefab", [ETAT_kick]),
        ("MechCityPrefab", [ETAT_shoot_rafale2, ETAT_shoot_missile]),
        ("MonsterTrollPrefab", [ETAT_kick]),
        ("GargoylePrefab", [ETAT_kick]),
        ("Chimera2_Jungle_Prefab", [ETAT_shoot_rafale2, ETAT_laser]),
        ("WurmPrefab", [ETAT_kick]),
    ];

    /// <summary>A clip that never ends, a gun that isn't there or a fist out of reach would show here.</summary>
    [Fact]
    public void EveryKindAttacksInAllItsWaysHurtsAndLeaves()
    {
        Yard.Open();
        Yard.Land();
        Array.Fill(GameController.NmiPresentation, true);
        // The enemies come one after another in the same scene, so each must be gone before the
        // next is made.
        foreach (var (template, attacks) in Army)
        {
            var enemy = Templates.Instantiate(template, Vector3.Zero)!;
            enemy.SetActiveWithChildren(false);
            var script = enemy.GetComponent<EnemyGroundScript>()!;
            script.Init();
            enemy.SetActiveWithChildren(true);

            // Struck in which attack, and which ones it has come out of again.
            var begun = new HashSet<StateEnemy>();
            var ended = new HashSet<StateEnemy>();
            bool hasHurt = false;
            // At most 9000 steps, fewer once the robot was hurt and all listed attacks have ended.
            // One attack that hurts is enough: MechCityPrefab must come out of both of its own,
            // but either may do the damage.
            for (int i = 0; i < 60 * 150 && !(hasHurt && ended.IsSupersetOf(attacks)); i++)
            {
                // Without a shield and with full energy, any blow shows as less than 100 right
                // after the step.
                GameController.Heros_Shield = 0;
                GameController.Heros_Energy = 100;
                // An attack counts as ended when the state differs after a step, provided it was
                // seen to begin. Going straight from one attack into another therefore ends the
                // first and begins the second in the same step.
                var before = script.State;
                World.Step();
                hasHurt |= GameController.Heros_Energy < 100;
                if (attacks.Contains(script.State)) begun.Add(script.State);
                if (before != script.State && begun.Contains(before)) ended.Add(before);
            }
            Assert.True(hasHurt && ended.IsSupersetOf(attacks), $"{template} {(hasHurt ? "hurts" : "never hurts")}, begins {string.Join(", ", begun)} and ends {string.Join(", ", ended)}; now {script.State}.");

            // Up to 1200 steps with a blow every 30, so at most 40 blows to bring it down and let
            // it leave.
            for (int i = 0; i < 60 * 20 && enemy.ActiveSelf; i++)
            {
                GameController.Heros_Energy = 100;
                if (i % 30 == 0) Strike(enemy);
                World.Step();
            }
            Assert.False(enemy.ActiveSelf, $"{template} stays in {script.State} with {script.Energy}.");
        }
        // Each enemy that left must also have taken itself off the count.
        Assert.Equal(0, GameController.Global_Nb_Enenmy_Ground);
    }

    /// <summary>It rolls to a place ahead of the robot, and through the robot if that stands in the way, from wherever it comes.</summary>
    [Theory]
    [InlineData(250)]
    [InlineData(-80)]
    [InlineData(-250)]
    public void ABallHurtsWhomItRollsInto(int ahead)
    {
        // The shared random numbers start from a fixed seed before anything is opened, so that
        // each run rolls the same way.
        SeededRandom.Shared = new SeededRandom(1);
        Yard.Open();
        Yard.Land();
        Array.Fill(GameController.NmiPresentation, true);
        var robot = Yard.Hero.Object;
        var ball = Templates.Instantiate("EnemyBallPrefab", Vector3.Zero)!;
        bool isHurt = false;
        // A ball may miss, so it gets up to 15 tries of 500 steps; one hit is enough.
        for (int trial = 0; trial < 15 && !isHurt; trial++)
        {
            ball.SetActiveWithChildren(false);
            ball.GetComponent<L5EnemyballScript>()!.Init();
            ball.SetActiveWithChildren(true);
            // Set after Init, so that the test and not Init decides where the ball starts. A
            // negative distance puts it on the other side of the robot along Z.
            ball.Position = robot.Position + new Vector3(0, 0, ahead);
            for (int i = 0; i < 500 && !isHurt; i++)
            {
                GameController.Heros_Shield = 0;
                GameController.Heros_Energy = 100;
                World.Step();
                isHurt = GameController.Heros_Energy < 100;
            }
        }
        Assert.True(isHurt);
    }

    /// <summary>And whatever shield stands before it.</summary>
    private static void Strike(SceneObject enemy)
    {
        Messages.ApplyDamage(enemy, new ColInfo(100, enemy.Position, enemy));
        // Empty and inactive places are passed over. The owner isn't checked, which is enough
        // while a single enemy is in the scene.
        for (int i = 0; i < 16; i++)
        {
            if (GameController.DynamicObject[GameController.IndexShieldEnemyGround + i] is { ActiveSelf: true } shield)
                Messages.ApplyDamage(shield, new ColInfo(100, shield.Position, shield));
        }
    }
}
