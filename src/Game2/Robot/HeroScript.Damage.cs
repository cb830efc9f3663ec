using System.Numerics;
using Tarvik.Engine;
using static Tarvik.GameController;
using static Tarvik.HeroScript.StateRobot;

namespace Tarvik;

// What others do to the robot. Messages are only noted down; the frame acts on them, and late in the same step they are
// forgotten.
public sealed partial class HeroScript
{
    /// <summary>How many solid things it can touch in one step.</summary>
    private const int MostContacts = 16;

    /// <summary>Energy to be lost in this step, and where it struck.</summary>
    private int CurrentDamage;
    private Vector3 CurrentDamagePos;
    private bool CurrentDamageEject;
    private bool CurrentDamageFlamme;
    private bool CurrentDamageSlowMotion { get; set; }

    // Where each contact pushes the robot, and how deep it is, 0 to 1.
    private readonly Vector3[] CurrentOBJCollisionPos = new Vector3[MostContacts];
    private readonly float[] CurrentOBJCollisionPenetration = new float[MostContacts];
    private int CurrentOBJCollision;

    /// <summary>Something blocks the way, and how high its middle lies.</summary>
    private bool FrontOBJCollision;
    private float FrontOBJCollisionY;

    public void ApplyDamage(ColInfo data)
    {
        int force = TarvikDebug.IsInvincible ? 0 : data.force;
        if (force >= HitForce.SlowMotion)
        {
            CurrentDamageSlowMotion = true;
            force -= HitForce.SlowMotion;
        }
        if (force >= HitForce.Throws)
        {
            CurrentDamageEject = true;
            force -= HitForce.Throws;
        }
        if (force >= HitForce.Flames)
        {
            CurrentDamageEject = CurrentDamageFlamme = true;
            force -= HitForce.Flames;
        }
        CurrentDamagePos = CurrentDamage != 0 ? (CurrentDamagePos + data.pos) / 2 : data.pos;
        CurrentDamage += EnergyLost(force & HitForce.Damage, jleveltolinear(J_Level), DataOption.GameCompleted, Heros_Skin_Defense);
        Heros_stat_dodge_collision = true;
    }

    /// <summary>The farther the campaign, the harder a hit; the better the armour, the less of it arrives. Whole numbers.</summary>
    private static int EnergyLost(int force, int level, bool isSecondCampaign, int armour)
    {
        if (force == 0) return 0;
        if (isSecondCampaign) level = Math.Min(level + 4, 8);
        int hurt = force + force / 6 + 1;
        hurt += hurt * level * 4 / 100;
        int absorbed = armour switch
        {
            1 => Math.Max(1, hurt / 10),
            2 => Math.Max(2, hurt / 5),
            3 => Math.Max(3, hurt * 30 / 100),
            _ => 0,
        };
        return Math.Max(1, hurt - absorbed);
    }

    public void LevelOBJCollision(float[] data)
    {
        // If the shield passed it on, the shield was touched.
        bool isShield = data[4] > 0 && TheShield != null && TheShieldScript != null;
        var middle = isShield ? TheShield!.TransformPoint(TheShieldScript!.ShieldCenter) : Object.TransformPoint(Center);
        float reach = (isShield ? TheShieldScript!.ShieldRadius : Radius) + data[3];
        var thing = new Vector3(data[0], data[1], data[2]);
        float distance = Vector3.Distance(thing, middle);
        if (distance > reach || CurrentOBJCollision == MostContacts) return;
        CurrentOBJCollisionPos[CurrentOBJCollision] = thing + Maths.NormalizeOrZero(middle - thing) * reach;
        CurrentOBJCollisionPenetration[CurrentOBJCollision] = MathF.Max(0, 1 - distance / reach);
        CurrentOBJCollision++;
    }

    public void FrontOBJCollisionProcess(float y)
    {
        FrontOBJCollision = true;
        FrontOBJCollisionY = y;
        Heros_stat_dodge_collision = true;
    }

    public void FrozeCollisionProcess() => StartIce();

    protected override void LateStep() => ForgetTouches();

    private void ForgetTouches()
    {
        ForgetDamage();
        CurrentOBJCollision = 0;
        FrontOBJCollision = false;
    }

    private void ForgetDamage()
    {
        CurrentDamage = 0;
        CurrentDamageEject = CurrentDamageFlamme = CurrentDamageSlowMotion = false;
    }

    // ---------- ice ----------

    public void StartIce()
    {
        if (IsFrozen) return;
        PlayExtra3D(Object.Position, GCO.SOUND_choc, 0.5f, 1);
        HeroFrozen = 3;
        Speed.Z = -100;
        SkySphereAjoutColor = new Color(0, 4, 4);
        MainLight.Color = new Color(0, 3, 3);
        TheHeroIceScript ??= FromDynamic(IndexHeroIce, 1)?.GetComponent<HeroIceScript>();
        TheHeroIceScript?.Init();
    }

    public void StopIce()
    {
        HeroFrozen = 0;
        TheHeroIceScript?.Stop();
        TheHeroIceScript = null;
    }

    // ---------- booster ----------

    /// <summary>A ring was flown through: it pulls the robot through its middle and makes it three times as fast.</summary>
    public void Active_Booster(Vector3 pos, Quaternion q, float pathdistance)
    {
        if (PlayerState is >= ETAT_ROBOT_MEGABOMB and <= ETAT_ROBOT_EXTRA_LASER or >= ETAT_ROBOT_SUPER_EM and <= ETAT_ROBOT_CHOOSE_WEAPON) return;
        reset_hit_bonus();
        BoosterPos = pos;
        BoosterQuat = q;
        BoosterDistance = pathdistance;
        BoosterText = 0;
        Booster_Energy = 3000;
        Say(GCO.SOUND_booster);
        if (!BoosterTrail) ShowTrails(true);
    }

    // ---------- death ----------

    public void DeadRobot()
    {
        RaiseGameEnd();
        LoseMounts();
        // The harder the last blow, the farther it is thrown back.
        Speed = new Vector3(0, 0, -10 - CurrentDamage);
        Mort_Par_Timeout = false;
        Heros_Energy = 0;
        TheCameraScript.SetCameraChoc(2, 2);
        heros_animation_dead();
        PlayerState = ETAT_ROBOT_MORT;
        StopCannon();
        if (IsFrozen) StopIce();
        if (PlasmaGunEnergy > 0) SetPlasmaGun(false, 0);
        SmokeAfterDeath();
        VarF[0] = VarF[1] = 0;
        SetEngine(false);
        PlayMusic(MUSIC.MUSIC_gameover, false);
        ForgetDamage();
        if (TheShieldScript != null) TheShieldScript.CurrentDamage = 0;
        HerosGravity = 0;
    }

    private void SmokeAfterDeath() => (Smoke_Gravity, Smoke_Cpt, Smoke_Type) = (40, 30, EffectList.Shining);

    /// <summary>Whatever it rides is left as a wreck, and the turret given back.</summary>
    private void LoseMounts()
    {
        var velocity = WorldVelocity;
        if (OnBike)
        {
            OnBike = false;
            TheChopperScript?.BikeExplode(velocity, true);
        }
        if (OnSkate)
        {
            OnSkate = false;
            TheSkateScript?.SkateExplode(velocity, true);
        }
        if (OnBuggy)
        {
            OnBuggy = false;
            TheBuggyScript?.BuggyExplode(velocity, true);
        }
        if (OnTourelle)
        {
            OnTourelle = false;
            TheTourelleScript?.TheEnd();
        }
    }

    /// <summary>Plays on the robot's own source: one voice at a time.</summary>
    private void Say(AudioClip clip, float pitch = 1)
    {
        laudio.Clip = clip;
        laudio.Loop = false;
        laudio.Volume = DataOption.SfxVolume;
        laudio.Pitch = pitch;
        laudio.Play();
    }

    private void SayIfSilent(AudioClip clip)
    {
        if (!laudio.IsPlaying) Say(clip);
    }
}
