/*
 * Runs a beam turret as a cycle kept in DelayShoot and in the state of its LaserScript.
 * Turret.Step calls Fight, which decides whether the robot is engaged and then either hands over
 * to Attack or stops the beam, swings the cannon back and drops the charge. Attack charges, fires,
 * and waits for the beam to end before it charges again. The sound plays on a voice borrowed from
 * a shared pool, so losing the robot, bursting and retiring all go through FreeChannel.
 */
using System.Numerics;
using Tarvik.Engine;

namespace Tarvik;

/// <summary>
/// A turret with one beam: it warms up for a second, with a turbine that climbs, then the beam follows the robot until it
/// touches something. The ice kind freezes.
/// </summary>
public sealed class LaserLauncherScript : Turret
{
    private const float BeamSpeed = 1000;
    /// <summary>
    /// A flag ORed into the damage: 20 | 0x80 gives 148. Force must stay below 128 to leave that
    /// bit free.
    /// </summary>
    private const int Burns = 0x80;

    private LaserScript TheLaserScript = null!;

    /// <summary>Seconds of warming up.</summary>
    private float DelayShoot;

    /// <summary>The voice that it holds for its turbine, or -1.</summary>
    private int ChannelLocked = -1;

    /// <summary>
    /// Must be set by the time Build returns, since Awake turns it right after.
    /// </summary>
    public SceneObject TheCannon = null!;
    public bool ShootIce;
    public int Force = 20;
    public float SpeedToTarget = 2;

    /// <summary>Number of the picture that presents it.</summary>
    public int SprName = 11;

    public LaserLauncherScript() => AppearWithFade = true;

    protected override Vector3 Muzzle => TheCannon.Position;

    protected override float LockOrientation => 0.5f;

    protected override void Awake()
    {
        Build("laserlauncher");
        TheCannon.LocalRotation = Quaternion.Identity;
        TheLaserScript = Object.GetComponentInChildren<LaserScript>()
            ?? throw new InvalidOperationException($"{Object.Name} has no laser.");
    }

    public override void Init(int idx, int deb)
    {
        // Set before base.Init, which reads it to choose between starting at alpha 0 and showing
        // the turret at once.
        AppearWithFade = true;
        base.Init(idx, deb);
        DelayShoot = 0;
        TheLaserScript.Stop();
        ChannelLocked = -1;
    }

    protected override bool Fight(Vector3 muzzle)
    {
        bool lockable = (IsInZone || GameController.GroundZoneCheckPoint == -1) && CanBeLocked && IsInReach;
        if (AppearWithFade)
        {
            if (FadeIn()) TheLaserScript.Stop();
            // This keeps engaged false as well, so no warm-up begins during the fade.
            lockable = false;
        }
        EndFlash();
        float range = Sight;
        bool engaged = lockable && IsInRange(muzzle, range, 50) && GameController.Heros_CanShoot && Hero.Touchable;
        if (engaged) Present(SprName, TheCannon.TransformPoint(new Vector3(0, 100, 400)), TheCannon.TransformPoint(new Vector3(0, 10, 0)));
        // Against a frozen robot the ice kind drops beam and charge, yet it can still be locked
        // on, since lockable is left alone.
        if (ShootIce && Hero.HeroFrozen > 0) engaged = false;
        qoriginal = TheCannon.Rotation;
        if (engaged)
        {
            Attack(muzzle, range);
            return lockable;
        }
        // Busy is false during the warm-up, so the charge is tested too. This has to come before
        // DelayShoot is cleared below.
        if (TheLaserScript.Busy() || DelayShoot > 0) TheLaserScript.Stop();
        TheCannon.Rotation = Maths.Blend(qoriginal, Object.Rotation, DeltaTime);
        DelayShoot = 0;
        FreeChannel();
        return lockable;
    }

    private void Attack(Vector3 muzzle, float range)
    {
        // Read once for the whole step: when the beam is stopped below, idle stays false, and the
        // next warm-up starts a step later.
        bool idle = !TheLaserScript.Busy();
        if (idle)
        {
            // Exactly 0 marks the first step of a charge; each reset writes a plain 0, so the
            // comparison holds.
            if (DelayShoot == 0)
            {
                TheLaserScript.SetWarmUp(true);
                if (ChannelLocked < 0) ChannelLocked = GameController.GetAudioChannelLocked();
                Sound(GameController.GCO.SOUND_turbine, 1, 0.7f);
            }
            DelayShoot += DeltaTime;
        }
        else
        {
            GameController.Heros_stat_dodge_bullet_in_progress = 1;
            if (TheLaserScript.AllTimeCollided())
            {
                TheLaserScript.Stop();
                DelayShoot = 0;
                FreeChannel();
            }
        }
        var robot = GameController.TheHeros!;
        var target = (Hero.OnBuggy || Hero.OnSkate ? robot.Position : robot.TransformPoint(new Vector3(0, -25, 50))) - muzzle;
        // The pitch climbs with the charge: 1.5 after half a second, 2 after one. If
        // AttackGroundInProgress holds the shot back, it climbs on.
        if (ChannelLocked >= 0) Voice.Pitch = 1 + DelayShoot;
        if (DelayShoot >= 1 && idle && GameController.Heros_Energy >= 1 && GameController.AttackGroundInProgress == 0)
        {
            // The beam reaches 500 past the aim point but not beyond range. On foot, with a range
            // of 2500, a distance of 1800 gives 2300, and 2200 gives 2500.
            TheLaserScript.Fire(MathF.Min(target.Length() + 500, range), BeamSpeed, Force | Burns, ShootIce);
            GameController.AttackGroundInProgress = GameController.AttackLaserFlyAdapative;
            DelayShoot = 0;
            Sound(GameController.GCO.SOUND_loop20, 2, 1);
        }
        TheCannon.Rotation = Maths.Blend(qoriginal, Maths.LookRotation(target), DeltaTime * SpeedToTarget);
    }

    public override void ExploseMe(Vector3 pos)
    {
        TheLaserScript.Stop();
        base.ExploseMe(pos);
        FreeChannel();
    }

    protected override void Retire()
    {
        TheLaserScript.Stop();
        FreeChannel();
        base.Retire();
    }

    /// <summary>
    /// Valid only while ChannelLocked is 0 or more; callers check that first.
    /// </summary>
    private AudioSource Voice => GameController.PoolAudioSource[ChannelLocked].GetComponent<AudioSource>()!;

    private void Sound(AudioClip clip, float pitch, float volume)
    {
        if (ChannelLocked < 0) return;
        var voice = Voice;
        voice.Stop();
        voice.Clip = clip;
        voice.Pitch = pitch;
        voice.Volume = GameController.DataOption.SfxVolume * volume;
        voice.SpatialBlend = 1;
        voice.Loop = true;
        GameController.PoolAudioSource[ChannelLocked].Position = Object.Position;
        voice.Play();
    }

    /// <summary>
    /// Gives the voice back to the pool, or does nothing if none is held. ChannelLocked is cleared
    /// last because Voice and the lock table are indexed by it.
    /// </summary>
    private void FreeChannel()
    {
        if (ChannelLocked < 0) return;
        Voice.Stop();
        Voice.Loop = false;
        GameController.PoolAudioSourceLocked[ChannelLocked] = false;
        ChannelLocked = -1;
    }
}
