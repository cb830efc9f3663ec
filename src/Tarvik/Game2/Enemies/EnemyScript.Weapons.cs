/*
 * Carries out the requests to fire that an enemy holds as flags, once a step through StepWeapons.
 * Missiles and bombs go off once and clear their flag; bullets and the beam run on counters for as
 * long as they are wanted. Before a bullet or beam a star grows at the muzzle, and then the shot
 * must also wait until GameController.AttackGroundInProgress is 0. The shot sets that pause again,
 * which holds back the others. Each projectile comes from a pool, is switched on and only then set
 * up.
 */
using System.Numerics;
using Tarvik.Engine;

namespace Tarvik;

// Turns what it was told to fire into shots. All enemies share one pause between attacks.
public sealed partial class EnemyScript
{
    private static readonly Vector3 Muzzle = new(0, 0, 20);
    private static readonly Vector3 Below = new(0, -20, 0);

    /// <summary>
    /// Rises by 51 a level; any level but 0, 1 and 2 gets 510. The check for too short a distance
    /// and the bullet itself both read it, so the warning fits the shot.
    /// </summary>
    private static float BulletSpeed => GameController.DataOption.DifficultyLevelAdapative switch { 0 => 357, 1 => 408, 2 => 459, _ => 510 };

    /// <summary>
    /// Seconds toward the next bullet. It falls to 0 whenever shooting is broken off, so the star
    /// always starts small again.
    /// </summary>
    public float cptshoot;
    /// <summary>
    /// Seconds since the count after a beam began; only at 0 can a new beam gather.
    /// </summary>
    public float cptlaser;

    /// <summary>Seconds for which a beam has gathered at the muzzle.</summary>
    public float beamGathers;

    private void StepWeapons(float dt, bool visible)
    {
        // Requests for missiles and bombs aren't cleared while this is false, so they wait and go
        // off later.
        bool isAllowed = Etat == EtatNMI.ETAT_flying && visible && GameController.Heros_Energy >= 1 && Hero.Touchable && GameController.Heros_CanShoot;
        if (isAllowed)
        {
            if (MissilePlease && TargetIsHero) FireMissiles();
            // What falls from above the picture, or comes from beside it, can't be dodged: they wait until they are seen.
            if ((BigMissilePlease || BombPlease) && MuzzleStar.IsSeen(Object.TransformPoint(Below)))
            {
                if (BigMissilePlease) FireHeavyMissile();
                if (BombPlease) DropBomb();
            }
        }
        if (ShootPlease && TargetIsHero && isAllowed) StepBullets(dt);
        else cptshoot = 0;
        // Called even when no beam is allowed, because that call is what stops a beam already
        // burning.
        StepLaser(dt, LaserPlease && isAllowed);
    }

    private void FireMissiles()
    {
        // Cleared before the pool is asked, so an empty pool drops the request instead of trying
        // again each step.
        MissilePlease = false;
        RedWarningCpt = GameController.Heros_Mode_ShootThemUp ? 0 : 1;
        // The shooting mode is asked first and wins even where the robot must stay on the ground.
        var (turn, top) = GameController.Heros_Mode_ShootThemUp ? (12f, 300f) : GameController.MustBeOnGround ? (1f, 700f) : (3.5f, 1200f);
        // Runs twice, with -1 and 1, so the missiles start 23 to either side.
        for (int side = -1; side <= 1; side += 2)
        {
            if (GameController.GetMissileEnemyFromPool() is not { } missile) continue;
            // Must come before the next round, or the pool would give the same sleeping missile
            // for both sides.
            missile.SetActiveWithChildren(true);
            missile.GetComponent<MissileEnemyScript>()!.Init(new Vector3(23 * side, -12, 10), HitForce.Throws | 8, Object, turn, false, top);
        }
    }

    private void FireHeavyMissile()
    {
        BigMissilePlease = false;
        if (GameController.GetMissileBoss1FromPool() is not { } missile) return;
        var start = Object.TransformPoint(Below);
        missile.SetActiveWithChildren(true);
        missile.GetComponent<Boss1MissileScript>()!.Init(start, TowardRobot(start), HitForce.Flames | 20, 2, 2500, 4, new Vector3(0, 0, 250));
    }

    private void DropBomb()
    {
        BombPlease = false;
        if (GameController.GetFatMamaFromPool() is not { } bomb) return;
        var start = Object.TransformPoint(Below);
        bomb.SetActiveWithChildren(true);
        bomb.GetComponent<FatMamaScript>()!.Init(start, TowardRobot(start), HitForce.Flames | 20, Speed.Length());
    }

    /// <summary>
    /// Aims 100 ahead of the robot along its own forward axis, not at its middle. The robot must
    /// exist.
    /// </summary>
    private static Quaternion TowardRobot(Vector3 from) => Maths.LookRotation(GameController.TheHeros!.TransformPoint(new Vector3(0, 0, 100)) - from);

    /// <summary>A red star grows at the muzzle, then comes the shot: near bolts leave no time to dodge for who hasn't seen it.</summary>
    private void StepBullets(float dt)
    {
        var muzzle = Object.TransformPoint(Muzzle);
        if (!MuzzleStar.IsSeen(muzzle) || MuzzleStar.IsTooNear(muzzle, BulletSpeed))
        {
            cptshoot = 0;
            return;
        }
        cptshoot += dt;
        // The star shows whichever wait is longer, its own growth or the shared pause, so it isn't
        // full before the shot can really come.
        float left = MathF.Max(MuzzleStar.Grows - cptshoot, GameController.AttackGroundInProgress);
        MuzzleStar.Draw(muzzle, left, 0.2f, 0.6f, new Color(1, 0.2f, 0.2f));
        if (cptshoot <= MuzzleStar.Grows || GameController.AttackGroundInProgress != 0) return;
        // Keeps the part beyond the last full growth. After a long wait, 2.3 growths leave 0.3:
        // one bullet is fired, and those missed aren't made up.
        cptshoot %= MuzzleStar.Grows;
        fire_bullet(0, Muzzle, 10);
        // Never below 0, since the test above asks for exactly 0 and a negative pause would block
        // all shots.
        GameController.AttackGroundInProgress = MathF.Max(0, GameController.AttackFlyAdapative);
    }

    /// <summary>The same star warns of a beam. It is over as soon as its muzzle leaves the picture.</summary>
    private void StepLaser(float dt, bool wanted)
    {
        if (TheLaserScript is not { } laser) return;
        var muzzle = laser.Object.Position;
        if (!wanted || !MuzzleStar.IsSeen(muzzle))
        {
            cptlaser = beamGathers = 0;
            if (laser.Busy()) laser.Stop();
            return;
        }
        GameController.Heros_stat_dodge_bullet_in_progress = 1;
        // If any of the three fails, the step goes on to the count below, so waiting for the
        // shared pause also uses up the three seconds.
        if (cptlaser == 0 && !laser.Busy() && GameController.AttackGroundInProgress == 0)
        {
            beamGathers += dt;
            MuzzleStar.Draw(muzzle, MuzzleStar.Grows - beamGathers, 0.3f, 0.9f, new Color(1, 0.2f, 0.2f));
            if (beamGathers <= MuzzleStar.Grows) return;
            beamGathers = 0;
            laser.Fire(800, 400, HitForce.Flames | 10, false);
            GameController.PlayExtra3D(Position, GameController.GCO.SOUND_loop20, 1, 1);
            GameController.AttackGroundInProgress = MathF.Max(0, GameController.AttackLaserFlyAdapative);
        }
        cptlaser += dt;
        // Past three seconds the count returns to 0, and a new beam may gather once the last has
        // ended.
        if (cptlaser > 3) cptlaser = 0;
    }

    public void fire_bullet(float angle, Vector3 offset, int force)
    {
        // Both throws of the dice come before the check for null, so an empty pool uses up as many
        // random numbers as a shot.
        int look = Dice.Next() <= 0.5f ? 1 : 0;
        var bullet = GameController.GetRedBulletFromPool();
        if (Dice.Next() > 0.8f) force |= HitForce.Throws;
        if (bullet == null) return;
        bullet.SetActiveWithChildren(true);
        // The angle is applied on the right, so it turns about the enemy's own axis and not the
        // world's; 0 fires straight ahead.
        var turned = Quaternion.Normalize(Object.Rotation * Maths.Euler(0, angle, 0));
        bullet.GetComponent<BulletScript>()!.Init(Object.TransformPoint(offset), turned, force, BulletSpeed, -1, 2, look);
    }
}
