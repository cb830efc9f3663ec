using System.Numerics;
using Tarvik.Engine;
using static Tarvik.EnemyScript;

namespace Tarvik.Tests.Game2;

/// <summary>Enemies in the air, before a robot that flies along an empty path.</summary>
public class FlyerTests
{
    private const short Ship = GameScript.ID_sfship2;

    /// <summary>No way to fly may run past its end or go on without ever moving: the game would stand still.</summary>
    [Fact]
    public void EveryWayToFlyCanBeFlownToItsEnd()
    {
        Yard.Open();
        foreach (int way in (int[])[.. Enumerable.Range(0, 21), OutOfCruiser])
        {
            var flyer = Launch(Ship, way);
            var seen = new HashSet<int>();
            for (int i = 0; i < 40; i++)
            {
                flyer.FlyingPatternCurrentCommandExecuted = true;
                flyer.Delay = 0;
                flyer.Run_Pattern(0);
                seen.Add(flyer.FlyingPatternCurrentCommand);
            }
            bool repeats = way is 9 or 10 or 11;
            Assert.Equal(repeats ? EtatNMI.ETAT_flying : EtatNMI.ETAT_escape, flyer.Etat);
            Assert.Equal(!repeats, seen.Contains(OP_end));
            Send(flyer);
        }
    }

    /// <summary>A pause holds all that follows, and the step in which it ends carries out nothing.</summary>
    [Fact]
    public void CommandsWaitForPausesAndMovements()
    {
        Yard.Open();
        var flyer = Launch(Ship, 0);
        flyer.Select_Pattern([OP_wait, 1, OP_bomb, OP_jump, 6, OP_end, OP_target_heros, OP_fly_rel, 0, 0, 300, 2, OP_speed, 400, OP_end]);
        flyer.Run_Pattern(0.06f);
        flyer.Run_Pattern(0.06f);
        flyer.Run_Pattern(0.06f);
        Assert.False(flyer.BombPlease);
        flyer.Run_Pattern(0.06f);
        Assert.True(flyer.BombPlease && flyer.TargetIsHero);
        Assert.Equal(OP_fly_rel, flyer.FlyingPatternCurrentCommand);

        flyer.Speed = Vector3.Zero;
        flyer.calcul_nextdestination(1.9f);
        flyer.Run_Pattern(1.9f);
        Assert.Equal(OP_fly_rel, flyer.FlyingPatternCurrentCommand);
        flyer.calcul_nextdestination(0.2f);
        flyer.Run_Pattern(0.2f);
        Assert.Equal(OP_end, flyer.FlyingPatternCurrentCommand);
        Assert.InRange(flyer.MaxSpeed, 360, 400);
        flyer.Run_Pattern(1);
        Assert.Equal(OP_end, flyer.FlyingPatternCurrentCommand);
    }

    /// <summary>What breaks the shield goes on into the flyer; the wreck falls, bursts and is free again with all that it held.</summary>
    [Theory]
    [InlineData(10, 1, false)]
    [InlineData(30, -19, true)]
    public void WhatTheShieldCannotTakeHurtsItsOwner(int force, int life, bool dies)
    {
        Yard.Open();
        var flyer = Launch(Ship, 0);
        flyer.Shield_Energy = 10;
        int score = GameController.Heros_Score, killed = GameController.Heros_stat_nmi_destroyed;
        Messages.ApplyDamage(ShieldOf(flyer)!.Object, new ColInfo(force, flyer.Position, flyer.Object));
        World.Step();
        Assert.Equal((life, 0, dies), (flyer.Life, flyer.Shield_Energy, flyer.Etat == EtatNMI.ETAT_dead));
        Assert.Equal(score + (dies ? 450 : 100), GameController.Heros_Score);
        if (!dies) Messages.ApplyDamage(flyer.Object, new ColInfo(1, flyer.Position, flyer.Object));
        PlayScene.Step(62);
        AssertGone(flyer);
        Assert.Equal(killed + 1, GameController.Heros_stat_nmi_destroyed);
    }

    /// <summary>Too many are in the air, or the robot is dead: they leave, and nobody has shot them down.</summary>
    [Fact]
    public void WhoIsTooManyLeaves()
    {
        Yard.Open();
        var flyer = Launch(Ship, 9);
        PlayScene.Step(60);
        Assert.Equal(EtatNMI.ETAT_flying, flyer.Etat);
        int killed = GameController.Heros_stat_nmi_destroyed;
        GameController.Maximum_Nb_Enemy = 0;
        PlayScene.Step(700);
        AssertGone(flyer);
        Assert.Equal(killed, GameController.Heros_stat_nmi_destroyed);
    }

    /// <summary>
    /// A rifle never breaks a fresh shield on foot before its owner turns away: the next visit goes on where the last one ended.
    /// </summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void OnlyBeforeARobotOnFootDoShieldsStayWorn(bool onFoot)
    {
        Yard.Open();
        if (onFoot) Yard.Land();
        var flyer = Launch(Ship, 9);
        flyer.Shield_Energy = 3;
        GameController.Maximum_Nb_Enemy = 0;
        PlayScene.Step(700);
        AssertGone(flyer);
        Assert.Same(flyer, Launch(Ship, 9));
        Assert.Equal(onFoot, flyer.Shield_Energy <= 3);
        Send(flyer);
        Assert.True(Launch(Ship, 9).Shield_Energy > 3);
    }

    /// <summary>Told to fire, each kind does so with its own weapon, but only once it faces a robot that it can hurt.</summary>
    [Theory]
    [InlineData(GameScript.ID_sfship3, nameof(BulletScript))]
    [InlineData(GameScript.ID_helico, nameof(MissileEnemyScript))]
    [InlineData(GameScript.ID_l3bomber, nameof(Boss1MissileScript))]
    public void ArmedFlyersFireWhenTheyMay(short kind, string weapon)
    {
        Yard.Open(kind == GameScript.ID_l3bomber ? 30 : 10);
        var flyer = Launch(kind, 0);
        flyer.Select_Pattern(
            [OP_set_hero, 0, 0, 400, OP_speed, 0, OP_shoot_on, OP_fly_stationary, 1, OP_target_heros, OP_fly_stationary, 20, OP_end]);
        Yard.Hero.Touchable = false;
        GameController.Heros_CanShoot = false;
        PlayScene.Step(50);
        Assert.Equal(0, InFlight(weapon));
        GameController.Heros_CanShoot = true;
        bool fired = false;
        for (int i = 0; i < 200 && !fired; i++)
        {
            Yard.Hero.Touchable = true;
            World.Step();
            fired = InFlight(weapon) > 0;
        }
        Assert.True(fired, $"{flyer.Etat}, {flyer.FlyingPatternCurrentCommand}");
        Assert.True(flyer.TargetIsHero || kind == GameScript.ID_l3bomber);
    }

    /// <summary>
    /// However near it is: the star shines, the bolt leaves half a second after the order, and the next one when the others' pause is over.
    /// </summary>
    [Theory]
    [InlineData(400)]
    [InlineData(90)]
    public void AFlyerFiresHalfASecondAfterItsOrder(int ahead)
    {
        const float Step = 1.15f / 60;
        Yard.Open();
        GameController.CoefDifAttackFly = 1;
        var flyer = Launch(GameScript.ID_sfship3, 0);
        flyer.Select_Pattern([OP_set_hero, 0, 0, ahead, OP_speed, 0, OP_target_heros, OP_shoot_on, OP_fly_stationary, 20, OP_end]);
        float armed = -1, first = -1, second = -1;
        bool isHurt = false;
        GameController.Heros_Shield = 0;
        for (float now = 0; now < 3; now += Step)
        {
            GameController.Heros_Energy = 100;
            Yard.Hero.Touchable = true;
            // It keeps its place, however fast the robot flies.
            flyer.Position = Yard.Hero.Object.Position + new Vector3(0, 0, ahead);
            float pause = GameController.AttackGroundInProgress;
            World.Step();
            if (armed < 0 && flyer.cptshoot > 0) armed = now;
            isHurt |= GameController.Heros_Energy < 100;
            if (GameController.AttackGroundInProgress <= pause) continue;
            if (first < 0) first = now;
            else if (second < 0) second = now;
        }
        Assert.InRange(first - armed, 0.45f, 0.52f);
        Assert.InRange(second - first, 0.98f, 1.05f);
        Assert.True(isHurt);
    }

    /// <summary>It drifts to whoever flies aside of it, from wherever it has come.</summary>
    [Theory]
    [InlineData(1000, 0)]
    [InlineData(1000, 80)]
    [InlineData(100, 0)]
    public void AnAsteroidIsDrawnToTheRobotAndHurtsIt(int ahead, int aside)
    {
        Yard.Open(0);
        var asteroid = GameController.GetAsteroidFromPool()!;
        asteroid.GetComponent<AsteroidScript>()!.Init(Yard.Hero.Object.Position + new Vector3(aside, 0, ahead));
        asteroid.SetActiveWithChildren(true);
        Yard.Hero.Touchable = true;
        GameController.Heros_Shield = 0;
        GameController.Heros_Energy = 100;
        for (int i = 0; i < 600 && asteroid.ActiveSelf; i++) World.Step();
        Assert.False(asteroid.ActiveSelf);
        Assert.InRange(GameController.Heros_Energy, 1, 99);
    }

    private static EnemyScript Launch(short kind, int way)
    {
        GameController.Maximum_Nb_Enemy = 5;
        var body = GameController.GetEnemyFromPool(kind)!;
        body.SetActiveWithChildren(true);
        var flyer = body.GetComponent<EnemyScript>()!;
        flyer.Init(Vector3.Zero, Quaternion.Identity, kind, way, Vector3.Zero, -1);
        return flyer;
    }

    /// <summary>Back to the pool, for the next one.</summary>
    private static void Send(EnemyScript flyer)
    {
        flyer.FrontOBJCollisionProcess(0);
        Messages.ApplyDamage(ShieldOf(flyer)!.Object, new ColInfo(127, flyer.Position, flyer.Object));
        PlayScene.Step(62);
        AssertGone(flyer);
    }

    private static ShieldEffectScript? ShieldOf(EnemyScript flyer)
    {
        foreach (var thing in GameController.DynamicObject)
        {
            if (thing is { ActiveSelf: true } && thing.GetComponent<ShieldEffectScript>() is { } shield && shield.Owner == flyer.Object)
                return shield;
        }
        return null;
    }

    private static void AssertGone(EnemyScript flyer)
    {
        Assert.False(flyer.Object.ActiveSelf);
        Assert.Null(ShieldOf(flyer));
        Assert.Equal(0, GameController.Global_Nb_Enemy);
        Assert.All(GameController.List_Enemy_ID, taken => Assert.Equal(0, taken));
    }

    private static int InFlight(string weapon) =>
        GameController.DynamicObject.Count(
            thing => thing is { ActiveSelf: true } && thing.Components.Any(part => part.GetType().Name == weapon));
}
