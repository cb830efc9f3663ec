/*
 * Plays a level with Game2Pilot at the controls and watches its guns step by step. For each gun it
 * counts the steps in which the gun had every chance to fire, and notes whether it fired and was
 * locked on. The arrays met, fired, locked and beams share the index of guns. After the run, guns
 * with more than 70 such steps must have done both.
 */
using System.Numerics;
using Tarvik.Driver;
using Tarvik.Engine;
using PHASE_GAME = Tarvik.GameController.PHASE_GAME;

namespace Tarvik.Tests.Game2;

public class TurretTests
{
    /// <summary>On a level played from one place to another, every gun that has the robot before it fires, and can be locked on.</summary>
    /// <param name="from">Per cent of the way.</param>
    /// <param name="to">Thousandths.</param>
    [Theory]
    [InlineData(10, 0, 999)]
    [InlineData(20, 0, 999)]
    [InlineData(30, 0, 999)]
    [InlineData(40, 0, 999)]
    [InlineData(50, 0, 400)]
    [InlineData(50, 44, 999)]
    public void EveryTurretFightsWhoPassesIt(int level, int from, int to)
    {
        // The seed is set before the level starts, so that a run draws the same numbers again.
        SeededRandom.Shared = new SeededRandom(1);
        PlayScene.Start(level);
        var pilot = new Game2Pilot();
        if (from > 0) PlayScene.Until(() => pilot.SkipTo(from));
        PlayScene.Until(() => GameController.TypePhaseGame == 2 && GameController.TheHeroScript != null);
        Devices.Feed = pilot;
        var things = GameController.DynamicObject.OfType<SceneObject>().ToArray();
        var guns = things.Select(thing => thing.Components.OfType<FightingActor>().FirstOrDefault()).OfType<FightingActor>()
            .Where(gun => gun is GunTurret or LaserLauncherScript or MissileLauncherScript or ToweLaserScript).ToArray();
        var shots = things.Where(thing => thing.Components.Any(c => c is BulletScript or MissileEnemyScript)).ToArray();
        // Null for a gun without a beam, which is then judged by the shots near it.
        var beams = Array.ConvertAll(guns, gun => gun.Object.GetComponentInChildren<LaserScript>());
        var camera = GameController.TheCamera.GetComponent<Camera>()!;
        int[] met = new int[guns.Length];
        bool[] fired = new bool[guns.Length], locked = new bool[guns.Length];
        while (GameController.ThePhaseGame == PHASE_GAME.PHASE_game && GameController.Heros_Progression < to
            && !GameController.TheHeroScript!.ModeBoss)
        {
            World.Step();
            // Energy is filled up after each step, so that damage does not add up over the whole
            // way.
            GameController.Heros_Energy = GameController.Heros_Energy_nb;
            for (int i = 0; i < guns.Length; i++)
            {
                var gun = guns[i].Object;
                if (!gun.IsActive) continue;
                // It waits until the robot can be hurt, and most wait for the others; ice spares the frozen.
                bool mayFire = guns[i] is not (GunTurret or LaserLauncherScript) || GameController.AttackGroundInProgress == 0;
                if (guns[i] is LaserLauncherScript laser)
                    mayFire &= GameController.Heros_CanShoot && (!laser.ShootIce || GameController.TheHeroScript!.HeroFrozen == 0);
                bool isNear = camera.WorldToViewport(gun.Position).Z is > 50 and < 2000;
                // `is not` binds tighter than `==`: a L5TunnelShooterScript counts while the
                // terrain is hidden, the other guns while it is visible.
                if (mayFire && isNear && LockSystem.IsOnScreen(gun.Position, 0, 0) && GameController.TheHeroScript!.Touchable
                    && GameController.TheTerrainScript!.Visible == guns[i] is not L5TunnelShooterScript) met[i]++;
                // A beam that is interrupted while it warms up begins anew.
                else if (guns[i] is LaserLauncherScript && met[i] <= 70) met[i] = 0;
                // A shot is not traced to its gun: any active one within 260 of it counts as
                // fired.
                fired[i] |= beams[i]?.Busy() ?? shots.Any(shot => shot.IsActive && Vector3.Distance(shot.Position, gun.Position) < 260);
                locked[i] |= GameController.MissileLockSystem!.ArrayLockInfo.Any(info => info.target == gun);
                // None falls before it has shown what it can.
                guns[i].Live = fired[i] ? Math.Min(guns[i].Live, 3) : 1000;
            }
        }
        Devices.Feed = null;
        // Without a gun that was met long enough, the loop below would check nothing and pass.
        Assert.Contains(met, steps => steps > 70);
        for (int i = 0; i < guns.Length; i++)
        {
            // Guns that had 70 steps or fewer are not judged, since they may not have had the
            // time.
            if (met[i] > 70)
            {
                Assert.True(
                    fired[i] && locked[i], $"{guns[i].Object.Name} at {guns[i].Object.Position:0}: fired {fired[i]}, locked {locked[i]}.");
            }
        }
        TestStorage.Forget();
    }
}
