using System.Numerics;
using Tarvik.Engine;

namespace Tarvik;

// Turns what it was told to fire into shots. All enemies share one pause between attacks.
public sealed partial class EnemyScript
{
    /// <summary>Seconds from bolt to bolt, and for how long each is announced.</summary>
    private const float BulletEvery = 0.5f, StarLasts = 0.1f;

    private static readonly Vector3 Muzzle = new(0, 0, 20);
    private static readonly Vector3 Below = new(0, -20, 0);

    private static float BulletSpeed =>
        GameController.DataOption.DifficultyLevelAdapative switch { 0 => 357, 1 => 408, 2 => 459, _ => 510 };

    public float cptshoot;
    public float cptlaser;

    private void StepWeapons(float dt, bool visible)
    {
        bool isAllowed = Etat == EtatNMI.ETAT_flying && visible && GameController.Heros_Energy >= 1 && Hero.Touchable
            && GameController.Heros_CanShoot;
        if (isAllowed)
        {
            if (MissilePlease && TargetIsHero) FireMissiles();
            if (BigMissilePlease) FireHeavyMissile();
            if (BombPlease) DropBomb();
        }
        if (ShootPlease && TargetIsHero && isAllowed) StepBullets(dt);
        else cptshoot = 0;
        StepLaser(dt, LaserPlease && isAllowed);
    }

    private void FireMissiles()
    {
        MissilePlease = false;
        RedWarningCpt = GameController.Heros_Mode_ShootThemUp ? 0 : 1;
        var (turn, top) = GameController.Heros_Mode_ShootThemUp ? (12f, 300f) : GameController.MustBeOnGround ? (1f, 700f) : (3.5f, 1200f);
        for (int side = -1; side <= 1; side += 2)
        {
            if (GameController.GetMissileEnemyFromPool() is not { } missile) continue;
            missile.SetActiveWithChildren(true);
            missile.GetComponent<MissileEnemyScript>()!.Init(
                new Vector3(23 * side, -12, 10), HitForce.Throws | 8, Object, turn, false, top);
        }
    }

    private void FireHeavyMissile()
    {
        BigMissilePlease = false;
        if (GameController.GetMissileBoss1FromPool() is not { } missile) return;
        var start = Object.TransformPoint(Below);
        missile.SetActiveWithChildren(true);
        missile.GetComponent<Boss1MissileScript>()!.Init(
            start, TowardRobot(start), HitForce.Flames | 20, 2, 2500, 4, new Vector3(0, 0, 250));
    }

    private void DropBomb()
    {
        BombPlease = false;
        if (GameController.GetFatMamaFromPool() is not { } bomb) return;
        var start = Object.TransformPoint(Below);
        bomb.SetActiveWithChildren(true);
        bomb.GetComponent<FatMamaScript>()!.Init(start, TowardRobot(start), HitForce.Flames | 20, Speed.Length());
    }

    private static Quaternion TowardRobot(Vector3 from) =>
        Maths.LookRotation(GameController.TheHeros!.TransformPoint(new Vector3(0, 0, 100)) - from);

    /// <summary>A red star shines at the muzzle, then comes the shot.</summary>
    private void StepBullets(float dt)
    {
        cptshoot += dt;
        if (cptshoot <= BulletEvery - StarLasts || GameController.AttackGroundInProgress != 0) return;
        EffectSprites.DrawStar(Object.TransformPoint(Muzzle), 0.5f, new Color(1, 0.2f, 0.2f));
        if (cptshoot <= BulletEvery) return;
        cptshoot %= BulletEvery;
        fire_bullet(0, Muzzle, 10);
        GameController.AttackGroundInProgress = MathF.Max(0, GameController.AttackFlyAdapative);
    }

    private void StepLaser(float dt, bool wanted)
    {
        if (TheLaserScript is not { } laser) return;
        if (!wanted)
        {
            cptlaser = 0;
            if (laser.Busy()) laser.Stop();
            return;
        }
        GameController.Heros_stat_dodge_bullet_in_progress = 1;
        if (cptlaser == 0 && !laser.Busy() && GameController.AttackGroundInProgress == 0)
        {
            laser.Fire(800, 400, HitForce.Flames | 10, false);
            GameController.PlayExtra3D(Position, GameController.GCO.SOUND_loop20, 1, 1);
            GameController.AttackGroundInProgress = MathF.Max(0, GameController.AttackLaserFlyAdapative);
        }
        cptlaser += dt;
        if (cptlaser > 3) cptlaser = 0;
    }

    public void fire_bullet(float angle, Vector3 offset, int force)
    {
        int look = Dice.Next() <= 0.5f ? 1 : 0;
        var bullet = GameController.GetRedBulletFromPool();
        if (Dice.Next() > 0.8f) force |= HitForce.Throws;
        if (bullet == null) return;
        bullet.SetActiveWithChildren(true);
        var turned = Quaternion.Normalize(Object.Rotation * Maths.Euler(0, angle, 0));
        bullet.GetComponent<BulletScript>()!.Init(Object.TransformPoint(offset), turned, force, BulletSpeed, -1, 2, look);
    }
}
