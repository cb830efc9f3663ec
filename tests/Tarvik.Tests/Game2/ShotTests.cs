/*
 * Fires pooled shots in a running level and checks that they hit what they should, pass what they
 * should and go back to their pools. Most tests call Begin, which holds the level still and sets
 * up a Target, and then Fire, which takes a shot from the pool of its kind and starts it.
 * World.Step or PlayScene.Step then moves the game on, and Target counts the hits. The roof and
 * turret tests fly a real level to a given place instead and shoot from there. Levels, pools and
 * the robot are static state, so each test begins by starting a level of its own.
 */
using System.Numerics;
using Tarvik.Engine;
using LAYER = Tarvik.GameController.LAYER;

namespace Tarvik.Tests.Game2;

/// <summary>High over the third level, where nothing else is in the way.</summary>
public class ShotTests
{
    /// <summary>
    /// Shots start here and the target stands 600 further along Z. The bomb keeps only X and Z and
    /// starts at height 600.
    /// </summary>
    private static readonly Vector3 Place = new(0, 9000, 0);

    /// <summary>Counts what reaches it.</summary>
    private sealed class Target : Component, IActor
    {
        public int Hits;
        public ColInfo Last;

        /// <summary>
        /// Hits rises with each call, so a shot that strikes twice shows as 2, while Last keeps
        /// only the latest blow.
        /// </summary>
        public void ApplyDamage(ColInfo data)
        {
            Hits++;
            Last = data;
        }
    }

    /// <summary>
    /// These strings must match the cases in Fire, where a name without a case of its own becomes a
    /// green ball. The bomb has to stay last, because Kinds cuts off the last entry.
    /// </summary>
    private static readonly string[] AllKinds = ["robot's bolt", "shell", "enemy's bolt", "boss's bolt", "missile", "enemy's missile", "heavy missile", "green ball", "bomb"];

    /// <summary>The bomb strikes the ground.</summary>
    public static TheoryData<string> Kinds => new(AllKinds[..^1]);

    [Theory]
    [MemberData(nameof(Kinds))]
    public void EveryShotStrikesOnceAndGoesBack(string kind)
    {
        // The robot's own three kinds need a target on the enemies' layer. The others need one on
        // the robot's, and there Begin also makes the target TheHeros.
        var target = Begin(kind is "robot's bolt" or "shell" or "missile" ? LAYER.ENEMY : LAYER.HEROS);
        var shot = Fire(kind, target.Object)!;
        // Ends as soon as the shot is put away. At 60 steps a second it has 15 seconds, and one
        // still flying then fails below.
        for (int i = 0; i < 900 && shot.ActiveSelf; i++) World.Step();
        Assert.Equal(1, target.Hits);
        Assert.False(shot.ActiveSelf);
        // The blow must be reported near the target: its radius is 20, and 100 leaves room for the
        // size of the shot.
        Assert.InRange(Vector3.Distance(target.Last.pos, target.Object.Position), 0, 100);
    }

    [Fact]
    public void AMissileFindsATargetThatFlees()
    {
        var target = Begin(LAYER.ENEMY);
        Fire("missile", target.Object);
        for (int i = 0; i < 600 && target.Hits == 0; i++)
        {
            // Sideways it sways by up to 5 a step while it climbs 2 and draws away by 3, so a
            // missile that flew straight on would miss it.
            target.Object.Position += new Vector3(MathF.Sin(i * 0.02f) * 5, 2, 3);
            World.Step();
        }
        Assert.Equal(1, target.Hits);
        Assert.True(target.Last.missile);
    }

    /// <summary>A turret's rider has to turn about: missiles come from behind him, too.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void AMissileHitsTheRiderWhereverHeLooks(bool looks)
    {
        var target = Begin(LAYER.HEROS);
        GameController.TheHeroScript!.OnTourelle = true;
        // The missile starts at Z -5000 and the camera stands at -500, so it comes from behind
        // unless the camera is turned about.
        if (looks) GameController.TheCamera.Rotation = Maths.Euler(0, 180, 0);
        var missile = GameController.GetMissileBoss1FromPool()!;
        missile.SetActiveWithChildren(true);
        missile.GetComponent<Boss1MissileScript>()!.Init(Place with { Z = -5000 }, Quaternion.Identity, 138, 2, 1600, 12, Vector3.Zero);
        for (int i = 0; i < 900 && missile.ActiveSelf; i++) World.Step();
        Assert.False(missile.ActiveSelf);
        Assert.Equal(1, target.Hits);
    }

    /// <summary>Houses stop shots, but not those of the robot that fights on their roofs.</summary>
    [Fact]
    public void ShotsFlyFreelyOverARoof()
    {
        PlayScene.Fly(10, 64);
        // The shots start from where the robot stands, so he must have landed first. The scripted
        // hands are taken away after that.
        PlayScene.Until(static () => GameController.TheHeroScript is { PlayerState: HeroScript.StateRobot.ETAT_ROBOT_STATIC });
        Devices.Feed = null;
        var muzzle = GameController.TheHeros!.Position;
        // Eight directions, from 0 to 315 degrees. Each bolt gets four steps, must still be
        // flying, and is then put away by hand so that it can't meet the next.
        for (int turn = 0; turn < 360; turn += 45)
        {
            var bolt = GameController.GetGreenBulletFromPool()!;
            bolt.SetActiveWithChildren(true);
            bolt.GetComponent<HeroBulletScript>()!.Init(muzzle, Maths.Euler(0, turn, 0), 5, 2000, -1, 1, 0);
            PlayScene.Step(4);
            Assert.True(bolt.ActiveSelf, $"{turn} degrees: {bolt.Position} from {muzzle}");
            bolt.SetActiveWithChildren(false);
        }
    }

    /// <summary>Whoever mans a big turret fights for his life: what it stands on must let its shells out.</summary>
    [Theory]
    [InlineData(40, 46)]
    [InlineData(40, 62)]
    [InlineData(50, 28)]
    public void ABigTurretShootsOverItsOwnDeck(int level, int percent)
    {
        PlayScene.Fly(level, percent);
        PlayScene.Until(static () => GameController.TheHeroScript!.WaitingTurret != null);
        Devices.Feed = null;
        var turret = GameController.TheHeroScript!.WaitingTurret!;
        turret.SetVisibilityTourelle(false, turret.Object.Rotation);
        // Seven directions, from 60 degrees on one side to 60 on the other.
        for (int turn = -60; turn <= 60; turn += 20)
        {
            // The right-hand rotation applies first, so the cannon's own aim is turned by the yaw
            // and the slight pitch. The shell then starts 20 ahead of the cannon and 5 above it,
            // measured along that aim.
            var aim = Maths.Euler(-2, turn, 0) * turret.TheCannon.Rotation;
            var shell = GameController.GetGreenBulletFromPool()!;
            shell.SetActiveWithChildren(true);
            shell.GetComponent<HeroBulletScript>()!.InitBigBullet(
                turret.TheCannon.Position + Vector3.Transform(new Vector3(0, 5, 20), aim), aim, 20, 4096, 0, 2);
            PlayScene.Step(6);
            Assert.True(shell.ActiveSelf, $"{turn} degrees: {shell.Position} from {turret.TheCannon.Position}");
            shell.SetActiveWithChildren(false);
        }
    }

    /// <summary>Thin things between two places of a fast bolt, and a bolt that hits the ground.</summary>
    [Fact]
    public void FastBoltsJumpOverNothing()
    {
        var target = Begin(LAYER.ENEMY);
        target.Object.GetComponent<SphereCollider>()!.Radius = 1;
        // Each start lies 1.7 further on, less than the target's width of 2, and the last is 32.3
        // from the first. The places a bolt takes from step to step thus fall differently round
        // the target each time.
        for (int offset = 0; offset < 20; offset++)
        {
            int before = target.Hits;
            var bolt = GameController.GetGreenBulletFromPool()!;
            bolt.SetActiveWithChildren(true);
            bolt.GetComponent<HeroBulletScript>()!.Init(Place + new Vector3(0, 0, offset * 1.7f), Quaternion.Identity, 5, 2048, -1, 1, 0);
            PlayScene.Step(70);
            // Hits adds up over the loop, so it is compared with the count before this bolt: one
            // more, neither none nor two.
            Assert.Equal(before + 1, target.Hits);
        }
        var grounded = GameController.GetGreenBulletFromPool()!;
        grounded.SetActiveWithChildren(true);
        var above = GameController.TheHeros!.Position;
        // Starts 100 above the ground under the robot and points straight down, so six steps must
        // be enough to end it.
        above.Y = GameController.TheTerrainScript!.GetBaseY(above) + 100;
        grounded.GetComponent<HeroBulletScript>()!.Init(above, Maths.Euler(90, 0, 0), 5, 2048, -1, 10, 0);
        PlayScene.Step(6);
        Assert.False(grounded.ActiveSelf);
    }

    [Fact]
    public void AfterTenMinutesOfFireEverythingIsBackAndNoGarbageIsLeft()
    {
        var target = Begin(LAYER.HEROS);
        // Some effects may be in use already, so the end is compared with this number and not with
        // zero.
        int effects = GameController.myStructManager.Nb_Struct_Used;
        long before = 0;
        for (int i = 0; i < 36000; i++)
        {
            // Everything has been used once before it counts.
            if (i == 3000) before = GC.GetAllocatedBytesForCurrentThread();
            // One shot every 45 steps makes 800 in all, and each of the nine kinds returns after
            // 405 steps. By step 3000 every kind has flown seven times.
            if (i % 45 == 0) Fire(KindAt(i / 45), target.Object);
            World.Step();
        }
        // Read before the checks below, which allocate memory themselves. The 1500 steps after it
        // let the last shots finish.
        long garbage = GC.GetAllocatedBytesForCurrentThread() - before;
        PlayScene.Step(1500);
        Assert.All(GameController.PoolVirtualCollision, sphere => Assert.False(sphere!.ActiveSelf));
        Assert.All(GameController.PoolAudioSourceLocked, Assert.False);
        // The pool hands out its first light again only if that one is free.
        Assert.Equal(GameController.DynamicObject[GameController.IndexLight], GameController.GetLightFromPool());
        Assert.Equal(effects, GameController.myStructManager.Nb_Struct_Used);
        for (int i = GameController.IndexMissile; i < GameController.IndexBonusGOLD; i++)
            Assert.False(GameController.DynamicObject[i]!.ActiveSelf, $"{GameController.DynamicObject[i]!.Name} {i}");
        // The limit covers 33000 steps, so even two bytes lost in each step would break it.
        Assert.InRange(garbage, 0, 50_000);
    }

    private static string KindAt(int i) => AllKinds[i % AllKinds.Length];

    /// <summary>The level stands still round a target, which the enemies take for the robot.</summary>
    private static Target Begin(int layer)
    {
        PlayScene.Start(30);
        PlayScene.Step(5);
        GameController.TheHeroScript!.Enabled = false;
        GameScript.index = 1000;
        var stand = new SceneObject("Target") { Layer = layer, Position = Place + new Vector3(0, 0, 600) };
        stand.AddComponent(new SphereCollider { Radius = 20 });
        // Enemy shots look for the robot through TheHeros, so the stand takes his place there. For
        // a target on the enemies' layer the real robot stays.
        if (layer == LAYER.HEROS) GameController.TheHeros = stand;
        // The camera looks along Z from 500 behind the start of the shots, which puts the target
        // 1100 in front of it.
        GameController.TheCamera.Position = Place - new Vector3(0, 0, 500);
        GameController.TheCamera.Rotation = Quaternion.Identity;
        GameController.TheCameraScript.Enabled = false;
        return stand.AddComponent<Target>();
    }

    /// <summary>
    /// Takes a shot from its pool, switches it on and only then calls the Init of its kind. Gives
    /// null when the pool has none to spare: the long test simply goes on without that shot, while
    /// the others count on getting one.
    /// </summary>
    private static SceneObject? Fire(string kind, SceneObject target)
    {
        var rot = Quaternion.Identity;
        var shot = kind switch
        {
            "robot's bolt" or "shell" => GameController.GetGreenBulletFromPool(),
            "enemy's bolt" or "boss's bolt" => GameController.GetRedBulletFromPool(),
            "missile" => GameController.GetMissileFromPool(),
            "enemy's missile" => GameController.GetMissileEnemyFromPool(),
            "heavy missile" => GameController.GetMissileBoss1FromPool(),
            "bomb" => GameController.GetFatMamaFromPool(),
            _ => GameController.GetLavaBallFromPool(),
        };
        if (shot == null) return null;
        shot.SetActiveWithChildren(true);
        switch (kind)
        {
            case "robot's bolt": shot.GetComponent<HeroBulletScript>()!.Init(Place, rot, 5, 2048, -1, 2, 0); break;
            case "shell": shot.GetComponent<HeroBulletScript>()!.InitBigBullet(Place, rot, 20, 4096, 0, 2); break;
            case "enemy's bolt": shot.GetComponent<BulletScript>()!.Init(Place, rot, 5, 600, -1, 4, 1); break;
            case "boss's bolt": shot.GetComponent<BulletScript>()!.InitBoss(Place, rot, 5, 1000, -1, 4, 0, 30); break;
            case "missile":
                var list = GameController.MissileLockSystem!;
                // The lock comes first, because the missile is told both the slot and the ID of
                // the lock it follows.
                int slot = list.GetLock(target, 1, 1);
                shot.GetComponent<MissileScript>()!.Init(list.GetLockID(slot), slot, 250, Place, rot);
                break;
            case "enemy's missile": shot.GetComponent<MissileEnemyScript>()!.Init(new Vector3(0, 0, 10), 264, GameController.TheCamera, 3.5f, false, 1200); break;
            case "heavy missile": shot.GetComponent<Boss1MissileScript>()!.Init(Place, rot, 392, 2, 1600, 8, Vector3.Zero); break;
            // Low enough to reach the ground, far below the target at 9000, which is why the bomb
            // is left out of the test that counts hits.
            case "bomb": shot.GetComponent<FatMamaScript>()!.Init(Place with { Y = 600 }, rot, 148, 300); break;
            default: shot.GetComponent<Boss3BallScript>()!.Init(target.Position, 1, 20); break;
        }
        return shot;
    }
}
