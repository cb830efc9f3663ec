/*
 * Puts one actor at a time into the scene that Yard opens, runs it step by step, and checks what
 * becomes of it, of the score and of whoever is near. Barrels, rocks and the manhole come from
 * Stand, which writes a level table of one row and calls Init itself; mines, snowballs and rings
 * come from GameController's Insert methods and are found through its index fields. Hits are dealt
 * as messages or by balls from ActorScene, whose Victim records what reaches it. Points are
 * measured as the difference to a score read beforehand.
 */
using System.Numerics;
using Tarvik.Engine;
using LAYER = Tarvik.GameController.LAYER;

namespace Tarvik.Tests.Game2;

/// <summary>What stands, lies and rolls in the way, each alone with the robot.</summary>
public class ActorTests
{
    private static readonly Vector3 Ahead = new(60, 0, 1400);

    [Fact]
    public void ABarrelBurstsAtAnyHitAndTakesWhoStandsBesideItAlong()
    {
        Yard.Open();
        Yard.Land();
        var barrel = Stand<BidonScript>("BarrelPrefab", Ahead);
        PlayScene.Step(60);
        Assert.Equal(1, Locks(barrel));
        // No message is sent to this enemy, so whatever it records must come from the barrel
        // beside it.
        var enemy = ActorScene.Ball(Ahead + new Vector3(9, 8, 0), LAYER.ENEMY_GROUND, new ActorScene.Victim());
        int score = GameController.Heros_Score;
        Messages.ApplyDamage(barrel.Object, new ColInfo(0, Ahead, barrel.Object));
        PlayScene.Step(30);
        // Fifty points, and the missile lock is given back well before the object itself is put
        // away.
        Assert.Equal((50, 0), (GameController.Heros_Score - score, Locks(barrel)));
        Assert.NotEmpty(enemy.GetComponent<ActorScene.Victim>()!.Hits);
        PlayScene.Step(120);
        Assert.False(barrel.Object.ActiveSelf);
    }

    /// <summary>Whatever it held goes back, and it comes back as large as it was.</summary>
    [Fact]
    public void ABarrelLeavesWithItsSection()
    {
        Yard.Open();
        Yard.Land();
        // A scale other than 1, so that a barrel that came back in its plain size would show a
        // different reach.
        var barrel = Stand<BidonScript>("BarrelPrefab", Ahead, scale: 2);
        PlayScene.Step(60);
        float reach = ReachOf(barrel);
        // The end of the ground section alone must put the barrel away, and within a single step.
        GameController.MustBeOnGround = false;
        World.Step();
        Assert.Equal((false, 0), (barrel.Object.ActiveSelf, Locks(barrel)));
        GameController.MustBeOnGround = true;
        barrel.Object.SetActiveWithChildren(true);
        // Init runs a second time on the same object, as the barrel is used again and not made
        // anew.
        barrel.Init(0, -1);
        Assert.Equal(reach, ReachOf(barrel));
    }

    [Theory]
    [InlineData("L3Rocks01Prefab", 1, 3)]
    [InlineData("L3Rocks01Prefab", 513, 1)]
    [InlineData("barrierPrefab", 1, 1)]
    public void RocksTakeAsManyShotsAsTheyShould(string template, int force, int shots)
    {
        Yard.Open();
        var rock = Stand<RockScript>(template, Ahead);
        PlayScene.Step(120);
        // Only the last shot may pay: three shots of force 1 on the first rock give 0, 0 and 50,
        // while one of force 513 gives 50 at once. The check of Live makes sure that it doesn't
        // break too early.
        for (int i = 1; i <= shots; i++)
        {
            Assert.True(rock.Live > 0);
            int score = GameController.Heros_Score;
            Messages.ApplyDamage(rock.Object, new ColInfo(force, Ahead, rock.Object));
            PlayScene.Step(5);
            Assert.Equal(i == shots ? 50 : 0, GameController.Heros_Score - score);
        }
        PlayScene.Step(120);
        Assert.False(rock.Object.ActiveSelf);
    }

    /// <summary>A shot must hurt a barrier; a body breaks it, for nothing.</summary>
    [Theory]
    [InlineData(LAYER.HEROS_OFFENSIF, 1)]
    [InlineData(LAYER.HEROS, 0)]
    public void OnlyBodiesBreakABarrierByTouch(int layer, int left)
    {
        Yard.Open();
        var barrier = Stand<RockScript>("barrierPrefab", Ahead);
        PlayScene.Step(120);
        int score = GameController.Heros_Score;
        // The ball is set right onto the barrier, so two steps are enough for the touch. The score
        // must stay as it was on either layer.
        ActorScene.Ball(Ahead + new Vector3(0, 10, 0), layer);
        PlayScene.Step(2);
        Assert.Equal((left, 0), (barrier.Live, GameController.Heros_Score - score));
    }

    [Fact]
    public void ALidFliesUnderWhoWalksByButNotUnderWhoFlies()
    {
        Yard.Open();
        var hole = Stand<ManHoleScript>("ManHolePrefab", Ahead);
        var lid = hole.Object.Find("futa")!;
        float rest = lid.Position.Y;
        Yard.Hero.Object.Position = Ahead + new Vector3(0, 60, -60);
        PlayScene.Step(100);
        // Compared exactly: under a robot that flies 60 units up the lid mustn't stir at all.
        Assert.Equal(rest, lid.Position.Y);
        Yard.BringBack();
        Yard.Land();
        float highest = 0;
        for (int i = 0; i < 300; i++)
        {
            // For 30 steps the robot is held beside the hole, but its height is left to the game,
            // so that it stays on its feet. Afterwards it may walk on while the lid comes down.
            if (i < 30) Yard.Hero.Object.Position = Ahead + new Vector3(0, Yard.Hero.Object.Position.Y, -60);
            World.Step();
            highest = MathF.Max(highest, lid.Position.Y);
        }
        Assert.InRange(highest, rest + 80, rest + 200);
        Assert.InRange(lid.Position.Y, rest - 5, rest + 5);
    }

    [Fact]
    public void AMineWakesAndExplodesAfterTwoSeconds()
    {
        Yard.Open(20);
        GameController.InsertMine(15, 1000);
        var mine = GameController.DynamicObject[GameController.IndexMine]!;
        var near = ActorScene.Ball(mine.Position, LAYER.HEROS, new ActorScene.Victim());
        var hits = near.GetComponent<ActorScene.Victim>()!.Hits;
        int steps = 0;
        // Ends with the first hit. If none comes, it gives up after 400 steps, and the range below
        // fails before hits[0] is read.
        for (; hits.Count == 0 && steps < 400; steps++)
        {
            // Put back before each step, so that neither a push nor a drift takes it out of the
            // mine's reach.
            near.Position = mine.Position;
            World.Step();
        }
        Assert.InRange(steps, 115, 135);
        Assert.Equal(389, hits[0].force);
        PlayScene.Step(120);
        Assert.False(mine.ActiveSelf);
    }

    [Fact]
    public void ASnowballRollsToTheRobotAndBreaksAtAHit()
    {
        Yard.Open(20);
        Yard.Land();
        GameController.InsertSnowBall();
        var ball = GameController.DynamicObject[GameController.IndexSnowBall]!;
        float far = Flat(ball.Position - Yard.Hero.Object.Position);
        PlayScene.Step(200);
        // It must have come at least 150 units nearer, height left aside.
        Assert.InRange(Flat(ball.Position - Yard.Hero.Object.Position), 0, far - 150);
        Messages.ApplyDamage(ball, new ColInfo(512, ball.Position, ball));
        PlayScene.Step(2);
        // Read only after the first hit, so the fifty points must come from the second one, with a
        // force of just 1.
        int score = GameController.Heros_Score;
        Messages.ApplyDamage(ball, new ColInfo(1, ball.Position, ball));
        PlayScene.Step(2);
        Assert.Equal(50, GameController.Heros_Score - score);
        PlayScene.Step(300);
        Assert.False(ball.ActiveSelf);
    }

    /// <summary>Through its middle there is one boost, and past it none; nobody leaps ahead by it.</summary>
    [Theory]
    [InlineData(0, 1)]
    [InlineData(80, 0)]
    public void ARingSpeedsUpWhoeverHitsItsMiddle(float aside, int boosts)
    {
        Yard.Open();
        GameController.InsertStargate(.03f);
        var ring = GameController.DynamicObject[GameController.IndexStargate]!;
        int counted = 0;
        for (float z = -900; z < 400; z += 8)
        {
            // The robot is carried through in the ring's own space, 8 units a step, so the ring
            // may stand at any angle. The camera is taken along 100 units behind.
            Yard.Hero.Object.Position = ring.TransformPoint(new Vector3(aside, 0, z));
            GameController.TheCamera.Position = Yard.Hero.Object.Position - new Vector3(0, 0, 100);
            float energy = Yard.Hero.Booster_Energy;
            var before = Yard.Hero.Object.Position;
            World.Step();
            // The position before was read after the robot had been placed, so only what the step
            // itself adds is measured.
            Assert.InRange(Vector3.Distance(before, Yard.Hero.Object.Position), 0, 25);
            // Only a leap of more than 1000 within one step is a boost; a falling or slowly
            // changing energy isn't counted.
            if (Yard.Hero.Booster_Energy > energy + 1000) counted++;
        }
        Assert.Equal(boosts, counted);
    }

    [Fact]
    public void TheFenceHoldsWhoeverStandsBeforeItUntilItMoves()
    {
        Yard.Open();
        var gate = GameController.TheGroundGateScript!;
        var place = new Vector3(30, 5, 2000);
        Assert.False(gate.ClampGate(ref place, 40, smooth: false));
        GameController.MustBeOnGround = true;
        (GameController.GroundZoneStart, GameController.GroundZoneEnd, GameController.GroundZoneCheckPoint) = (10, 2000, 20);
        PlayScene.Step(200);
        // The fence stands at 2000 and keeps a distance of 40, so 2000 becomes 1960 and X and Y
        // stay. At 1959 there is nothing left to hold, and the answer is false.
        Assert.True(gate.ClampGate(ref place, 40, smooth: false));
        Assert.Equal(new Vector3(30, 5, 1960), place, (a, b) => Vector3.Distance(a, b) < .1f);
        place.Z = 1959;
        Assert.False(gate.ClampGate(ref place, 40, smooth: false));
        place.Z = 1010;
        Assert.True(gate.ClampGateStart(ref place, 40, smooth: false));
        Assert.Equal(1040, place.Z, .1f);
        // Without a checkpoint the fence moves on, and 1990, which it would have held before, is
        // free.
        GameController.GroundZoneCheckPoint = -1;
        PlayScene.Step(200);
        place.Z = 1990;
        Assert.False(gate.ClampGate(ref place, 40, smooth: false));
    }

    /// <summary>
    /// The table is written before Init is called with row 0, so that the row exists when the actor
    /// looks for it. The scale goes into the record and onto the object alike, so the two agree.
    /// </summary>
    private static T Stand<T>(string template, Vector3 place, float scale = 1) where T : LevelActor
    {
        GameController.CurrentStaticAndDynamic = [new TaggedObjectInfo(0, 0, 1, place, Quaternion.Identity, new Vector3(scale), 3000, 0, Color.White, TagLevelOBJscript.TagType.STATIC)];
        var made = Templates.Instantiate(template, place)!;
        made.LocalScale = new Vector3(scale);
        var actor = made.GetComponent<T>()!;
        actor.Init(0, -1);
        return actor;
    }

    private static int Locks(LevelActor actor) =>
        GameController.MissileLockSystem!.ArrayLockInfo.Count(info => info.target == actor.Object);

    /// <summary>Of the ball that it is to whoever runs into it.</summary>
    private static float ReachOf(LevelActor actor)
    {
        // A ball is set onto the actor for one step, and the fourth number of the bump it gets is
        // the reach. It is destroyed at once, so that it can't disturb a second measurement.
        // Without a touch Bump stays null and the test fails.
        var victim = new ActorScene.Victim();
        var ball = ActorScene.Ball(actor.Object.Position, LAYER.ENEMY_GROUND, victim);
        World.Step();
        ball.Destroy();
        return victim.Bump![3];
    }

    /// <summary>
    /// Length over the ground, without the height: (3, 50, 4) gives 5.
    /// </summary>
    private static float Flat(Vector3 way) => new Vector2(way.X, way.Z).Length();
}
