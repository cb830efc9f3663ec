/*
 * Fires the rifle, runs the shoulder cannons and swaps the rifle for the plasma gun. FireVolley
 * sends out the rifle's fan of bullets and, once the cannons are in place, has them fire too; both
 * take bullets from the same pool and send them off through Launch. CannonEtat leads the cannons
 * from coming through firing to leaving, and ProcessCannon has to be called step after step to
 * move them along. SetPlasmaGun hangs one of the two hand weapons on DummyWeapon and hides the
 * other.
 */
using System.Numerics;
using Tarvik.Engine;
using static Tarvik.GameController;

namespace Tarvik;

// Rifle, shoulder cannons, and the plasma gun that takes the rifle's place in the hand.
public sealed partial class HeroScript
{
    public SceneObject Weapon = null!;

    /// <summary>How a weapon lies in the hand.</summary>
    private Vector3 WeaponOffset;

    /// <summary>Volleys fired with the present power.</summary>
    public int Powerup_Tir;

    private const float BulletLife = 0.5f;
    private const float BulletSpeed = 3048;
    private const float BulletSpeedNear = 2000;

    /// <summary>Shoulder cannons stand so far to the sides, and come from and leave to farther out.</summary>
    private const float CannonsFire = 14;
    /// <summary>
    /// Coming, they ease from 200 to 14 and count as there below 15; leaving, they count as gone
    /// above 199. The margin of 1 spares the easing an exact hit.
    /// </summary>
    private const float CannonsAway = 200;
    private const float CannonSeconds = 30;

    private static readonly Vector3 Muzzle = new(0, -10.826f, 1.54f);

    private void FireVolley(Vector3 pos)
    {
        int force = ForceCoefGun(5);
        Start_Shoot_Accuracy(2);
        fire_bullet(0, force, 0);
        PlayExtra3D(pos, GCO.SOUND_bullet, 0.7f, 1);
        // Power 1 adds shots at 5 degrees to both sides, power 2 also at 10, five in all. Higher
        // power doesn't widen the fan, it only lasts longer.
        for (int pair = 1; pair <= Math.Min(Heros_PowerUp, 2); pair++)
        {
            fire_bullet(-5 * pair, force, -1);
            fire_bullet(5 * pair, force, -1);
        }
        // Each level of power lasts for so many volleys.
        if (Heros_PowerUp >= 1 && ++Powerup_Tir >= 64)
        {
            // The count runs only while there is power. The 64th volley still goes out at full
            // width and then costs a level, so power 2 is used up after 128 volleys.
            Powerup_Tir = 0;
            Heros_PowerUp--;
        }
        if (CannonEtat == 1) CannonFire(ForceCoefGun(10), -1);
    }

    /// <param name="angle">Beside the robot's heading.</param>
    public void fire_bullet(float angle, int force, int sound)
    {
        // With the pool empty this shot is dropped, yet its volley still counts against the power.
        if (GetGreenBulletFromPool() is not { } bullet) return;
        var heading = Object.Rotation;
        // The skate turns sharply: shots go where the tube leads.
        if (OnSkate) heading = Maths.Blend(heading, pathData.pathPlane.localToWorldRotation, 0.5f);
        // Only the place comes from the rifle; the direction is the robot's, so the sway of the
        // arm doesn't spoil the aim.
        var muzzle = Weapon.TransformPoint(Muzzle);
        // Multiplied from the left, the angle turns about the world's vertical: the fan stays
        // level even when the robot rolls.
        heading = Maths.AngleAxis(angle, Vector3.UnitY) * heading;
        Launch(bullet, muzzle, heading, force, OnGround || Heros_Mode_ShootThemUp ? BulletSpeedNear : BulletSpeed);
    }

    private static void Launch(SceneObject bullet, Vector3 place, Quaternion heading, int force, float speed)
    {
        bullet.SetActiveWithChildren(true);
        bullet.SetPose(place, heading);
        bullet.GetComponent<HeroBulletScript>()!.Init(place, heading, force, speed, 0, BulletLife, Heros_Skin_Weapon);
    }

    /// <summary>A better rifle strikes harder.</summary>
    public static int ForceCoefGun(int force) => force + 2 * Heros_Skin_Weapon;

    // ---------- shoulder cannons ----------

    private readonly SceneObject?[] TheCannon = new SceneObject?[2];

    /// <summary>-1 no shoulder cannons, 0 they come, 1 they fire, 2 they leave.</summary>
    private int CannonEtat = -1;
    /// <summary>
    /// Distance to the side while they come or leave; while they fire, PlaceCannons gets
    /// CannonsFire instead.
    /// </summary>
    private float CannonCpt;
    /// <summary>
    /// Seconds of fire left. It runs only in state 1, so the way in costs nothing.
    /// </summary>
    private float CannonDuree;
    private readonly SceneObject[] cannonsAiming = new SceneObject[2];
    /// <summary>
    /// Not readonly, because GetTargetCannon takes it by ref.
    /// </summary>
    private Vector3[] cannonAims = new Vector3[2];

    public void StartCannon()
    {
        // A second call while they come changes nothing. While they fire or leave, it brings them
        // in again from outside with the full 30 seconds.
        if (CannonEtat == 0) return;
        CannonEtat = 0;
        CannonCpt = CannonsAway;
        CannonDuree = CannonSeconds;
        foreach (var cannon in TheCannon)
        {
            cannon!.Rotation = Object.Rotation;
            cannon.SetActiveWithChildren(true);
        }
    }

    public void StopCannon()
    {
        // Once they leave or are gone, a further call must not set them back to the firing
        // distance.
        if (CannonEtat is not (0 or 1)) return;
        CannonEtat = 2;
        CannonCpt = CannonsFire;
    }

    public void ProcessCannon(float tf)
    {
        switch (CannonEtat)
        {
            case 0:
                CannonCpt = Maths.Ease(CannonCpt, CannonsFire, 4 * tf);
                PlaceCannons(CannonCpt, turnRate: 1);
                if (CannonCpt < CannonsFire + 1) CannonEtat = 1;
                break;
            case 1:
                CannonDuree -= tf;
                // The slow turn lets the aim that CannonFire gave them last for a while; the rate
                // of 1 in the other two states holds them to the robot's heading.
                PlaceCannons(CannonsFire, turnRate: 0.25f * tf);
                if (CannonDuree < 0) StopCannon();
                break;
            case 2:
                CannonCpt = Maths.Ease(CannonCpt, CannonsAway, tf);
                PlaceCannons(CannonCpt, turnRate: 1);
                if (CannonCpt <= CannonsAway - 1) break;
                CannonEtat = -1;
                foreach (var cannon in TheCannon) cannon!.SetActiveWithChildren(false);
                break;
        }
    }

    private void PlaceCannons(float aside, float turnRate)
    {
        for (int i = 0; i < TheCannon.Length; i++)
        {
            var cannon = TheCannon[i]!;
            // The first stands on the left, the second on the right, both 5 higher when the robot
            // is on the ground.
            cannon.Position = Object.TransformPoint(new Vector3(i == 0 ? -aside : aside, OnGround ? 5 : 0, 0));
            cannon.Rotation = Maths.Blend(cannon.Rotation, Object.Rotation, turnRate);
        }
    }

    /// <summary>Each fires at a target of its own, or straight ahead.</summary>
    public void CannonFire(int force, int sound)
    {
        for (int i = 0; i < TheCannon.Length; i++)
        {
            cannonsAiming[i] = TheCannon[i]!;
            // A point 100 ahead of the barrel is filled in first, so there is an aim even where no
            // target is found.
            cannonAims[i] = cannonsAiming[i].TransformPoint(new Vector3(0, 0, 100));
        }
        MissileLockSystem!.GetTargetCannon(cannonsAiming, ref cannonAims, Object.Rotation);
        for (int i = 0; i < TheCannon.Length; i++)
        {
            var cannon = cannonsAiming[i];
            // The cannon turns to its aim even when the pool has no bullet for it.
            cannon.Rotation = Maths.LookRotation(cannonAims[i] - cannon.Position);
            if (GetGreenBulletFromPool() is { } bullet)
                Launch(bullet, cannon.Position, cannon.Rotation, force, OnGround ? BulletSpeedNear : BulletSpeed);
        }
    }

    // ---------- plasma gun ----------

    private SceneObject? PlasmaGun;
    private PlasmaGunScript? ThePlasmaGunScript;
    public float PlasmaGunEnergy;

    /// <param name="mode">Takes the gun; else drops it.</param>
    /// <param name="energy">What is in it. A dropped gun lies there with it.</param>
    public void SetPlasmaGun(bool mode, float energy)
    {
        // Without the gun or its script nothing changes, not even the energy.
        if (PlasmaGun == null || ThePlasmaGunScript == null) return;
        if (mode)
        {
            Weapon.SetParent(null);
            Weapon.SetActiveWithChildren(false);
            TakeInHand(PlasmaGun);
            ThePlasmaGunScript.StopPlasma();
            PlasmaGunEnergy = energy;
            return;
        }
        ThePlasmaGunScript.StopPlasma();
        PlasmaGun.SetParent(null);
        PlasmaGun.SetActiveWithChildren(false);
        TakeInHand(Weapon);
        PlasmaGunEnergy = energy;
        // With negative energy nothing is laid down and the field keeps that value. Dropped with
        // 40, the gun leaves a bonus that holds 40, and the field goes to 0.
        if (energy < 0) return;
        InsertBonusPlasmaGun(0, DummyWeapon.Position, energy, false);
        PlasmaGunEnergy = 0;
    }

    private void TakeInHand(SceneObject weapon)
    {
        // The place is worked out from DummyWeapon as it stands now; hung on it afterwards, the
        // weapon follows the hand.
        weapon.SetPose(DummyWeapon.TransformPoint(WeaponOffset), DummyWeapon.Rotation);
        weapon.SetParent(DummyWeapon);
        weapon.SetActiveWithChildren(true);
    }

    /// <summary>What the display shows of the gun's energy.</summary>
    public int PlasmaGunInUse() => PlasmaGunEnergy != 0 && ThePlasmaGunScript is { WatchDog: > 0 } ? (int)PlasmaGunEnergy : 0;
}
