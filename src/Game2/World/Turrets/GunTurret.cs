using System.Numerics;
using Tarvik.Engine;

namespace Tarvik;

/// <summary>
/// A turning cannon that fires red bullets: three volleys, then a rest that all turrets take together. The three kinds
/// differ in where they stand, how they aim and from how many barrels they fire.
/// </summary>
public abstract class GunTurret : Turret
{
    private const float BetweenVolleys = 0.5f;
    private const int VolleysInRow = 3;
    private const float Rest = 2;
    private const float BulletSpeed = 2500;

    /// <summary>Bullets set on fire and throw back.</summary>
    private const int Ejects = 0x180;

    /// <summary>Seconds toward the next volley; below 0 it rests.</summary>
    private float DelayShoot;
    private short SerieBullet;

    public SceneObject TheCannon = null!;

    /// <summary>Damage of each bullet.</summary>
    public int Force = 20;

    /// <summary>How fast it turns toward the robot.</summary>
    public float SpeedToTarget = 2;

    protected override Vector3 Muzzle => TheCannon.Position;

    /// <summary>Where the barrels end, in the cannon's frame.</summary>
    protected abstract ReadOnlySpan<Vector3> Barrels { get; }

    /// <summary>Color of the trail.</summary>
    protected abstract int BulletType { get; }

    protected abstract Color FlashColor { get; }

    /// <summary>Number of the picture that presents it, or -1.</summary>
    protected abstract int Presentation { get; }

    protected abstract Vector3 AimPoint { get; }

    protected virtual float Range => Sight;

    protected virtual float Nearest => 50;

    /// <summary>Those in tunnels fight while the land is hidden.</summary>
    protected virtual bool HasItsLand => GameController.TheTerrainScript is { Visible: true };

    protected override void Awake()
    {
        Build("laserlauncher");
        TheCannon.LocalRotation = Quaternion.Identity;
    }

    public override void Init(int idx, int deb)
    {
        base.Init(idx, deb);
        SerieBullet = 0;
    }

    protected override bool Fight(Vector3 muzzle)
    {
        bool lockable = IsBeforeGate && CanBeLocked;
        if (AppearWithFade)
        {
            FadeIn();
            lockable = false;
        }
        EndFlash();
        bool engaged = lockable && IsInRange(muzzle, Range, Nearest) && HasItsLand && GameController.Heros_CanShoot && Hero.Touchable;
        if (engaged && Presentation >= 0)
            Present(Presentation, TheCannon.TransformPoint(new Vector3(0, 100, 400)), TheCannon.TransformPoint(new Vector3(0, 10, 0)));
        qoriginal = TheCannon.Rotation;
        if (!engaged)
        {
            TheCannon.Rotation = Maths.Blend(qoriginal, Object.Rotation, DeltaTime);
            DelayShoot = 0;
            return lockable;
        }
        DelayShoot += DeltaTime;
        var target = AimPoint;
        if (GameController.Heros_Energy >= 1)
        {
            Glow(muzzle, MathF.Max(BetweenVolleys - DelayShoot, GameController.AttackGroundInProgress));
            if (DelayShoot >= BetweenVolleys && GameController.AttackGroundInProgress == 0) FireVolley(muzzle, target);
        }
        TheCannon.Rotation = Maths.Blend(qoriginal, LookFrom(muzzle, target), DeltaTime * SpeedToTarget);
        return lockable;
    }

    /// <summary>Its barrels announce a volley.</summary>
    private void Glow(Vector3 muzzle, float left)
    {
        foreach (var barrel in Barrels)
            EffectSprites.DrawWarning(muzzle + Vector3.Transform(barrel, qoriginal), left, 0.4f, 2.4f, FlashColor);
    }

    private void FireVolley(Vector3 muzzle, Vector3 target)
    {
        var barrels = Barrels;
        for (int i = 0; i < barrels.Length; i++)
        {
            if (GameController.GetRedBulletFromPool() is not { } bullet) continue;
            bullet.SetActiveWithChildren(true);
            var m = muzzle + Vector3.Transform(barrels[i], qoriginal);
            bullet.GetComponent<BulletScript>()!.InitBoss(m, LookFrom(m, target), Force | Ejects, BulletSpeed, -1, 3, BulletType, 30);
            GameController.myStructManager.insert_light(m, FlashColor.R, FlashColor.G, FlashColor.B, 6, 600, 4);
            GameController.PlayExtra3D(m, GameController.GCO.SOUND_bullet_enemy, 0.7f, 0.5f);
            if (i == 0) SerieBullet++;
        }
        if (SerieBullet < VolleysInRow)
        {
            DelayShoot = 0;
            return;
        }
        SerieBullet = 0;
        DelayShoot = -Rest;
        GameController.AttackGroundInProgress = GameController.AttackLaserFlyAdapative;
    }
}
