using System.Numerics;
using Tarvik.Engine;

namespace Tarvik;

/// <summary>
/// The heavy missile that flies at a point beside the robot. It can be locked on and shot down, hums as it comes near, and
/// ends by itself when it is old or has missed.
/// </summary>
public sealed class Boss1MissileScript : HomingMissile, IActor
{
    /// <summary>By which the big turret finds them in the lock-on list.</summary>
    public const int LockType = 100;

    /// <summary>So close before the camera it has passed the robot, and would be all that the picture shows.</summary>
    private const float TooNear = 40;

    private const float SmokesAhead = 350;

    private readonly LockedLoop engine = new();
    private int Force;
    private float MaxSpeed = 1600;
    private float MaxLife = 8;
    private float SpeedRotation;

    /// <summary>In the robot's frame.</summary>
    private Vector3 OffsetTarget;
    private readonly HeldLock mark = new();

    private static bool IsForTurret => GameController.TheHeroScript!.OnTourelle;

    /// <param name="speedr">Its turn rate, which the flight soon sets by itself.</param>
    /// <param name="ms">Its top speed.</param>
    /// <param name="ml">Seconds of flight.</param>
    /// <param name="oftarget">Where it flies to, in the robot's frame.</param>
    public void Init(Vector3 pos, Quaternion rot, int force, float speedr, float ms, float ml, Vector3 oftarget)
    {
        cs.ResetGlobalVar();
        SpeedRotation = speedr;
        OffsetTarget = oftarget;
        ParticuleID = -1;
        if (!IsForTurret) Ignite(-100, -160, 0.5f, 0.5f);
        Force = force;
        cs.SetVisible(true);
        Place(pos, rot);
        light.Enabled = true;
        cs.ActiveNormalCollider();
        MaxSpeed = ms;
        MaxLife = ml;
        mark.Forget();
        engine.Forget();
        GameController.Heros_stat_nmi_total++;
    }

    public void ApplyDamage(ColInfo data)
    {
        if (Etat != 1) return;
        var pos = Object.Position;
        GameController.Check_Shoot_Accuracy();
        Blast.Small(pos, 0.1f);
        GameController.InsertNewExplo(pos, 2, 3);
        if (IsForTurret)
        {
            GameController.record_hit_bonus();
            GameController.Add_Score(500);
        }
        else
        {
            GameController.Add_Score(50);
            GameController.InsertBonus(pos, BonusScript.BonusType.GOLD, false);
        }
        Blast.Shake(pos);
        Spend();
        GameController.Heros_stat_nmi_destroyed++;
    }

    protected override void Step()
    {
        float dt = GameController.DeltaTimeFloat;
        PreviousPosition = Object.Position;
        Boss1Script.BossMissileFlag = 10;
        if (IsForTurret) GameController.TheHeroScript!.TourelleMissileInProgress = 2;
        switch (Etat)
        {
            case 0:
                ShowTrail();
                Etat = 1;
                GameController.PlayExtra3D(PreviousPosition, GameController.GCO.SOUND_missile, 0.5f, 1);
                Fly(dt);
                mark.GiveBack();
                break;
            case 1:
                Home(dt);
                KeepLock();
                break;
            default:
                free_channel_locked();
                FadeAway(dt);
                trail.Duration = 1;
                mark.GiveBack();
                if (DelayDestroy > 1) Leave();
                break;
        }
    }

    protected override void OnTriggerEnter(Collider own, Collider other)
    {
        if (Etat != 1 || other.Object.Layer != GameController.LAYER.HEROS) return;
        Strike(other, Force, PointOfImpact, missile: false);
        Spend();
        var pos = Object.Position;
        Blast.Small(pos, 0.1f);
        if (IsForTurret)
        {
            // It strikes right before the camera: its smoke and the end of its trail would be all that the rider sees while the next ones
            // come.
            HideTrail();
            GameController.InsertNewExplo(pos + GameController.TheHeros!.TransformDirection(new Vector3(0, 0, SmokesAhead)), 2, 3);
        }
        Blast.Shake(pos);
    }

    private void Home(float dt)
    {
        Life += dt;
        GameController.Heros_stat_dodge_bullet_in_progress = 1;
        Warn();
        LaunchSmoke();
        if (!IsForTurret) cs.SetVisible(GameController.TheCamera.InverseTransformPoint(PreviousPosition).Z > TooNear);
        // Slow motion holds everything off but the end of the boss.
        bool isOver = GameController.DeltaTimeMultiplicateur >= 1
            && (Life > MaxLife || GameController.Heros_Energy == 0 || (!IsForTurret && IsBehindCamera));
        if (isOver || GameController.BossSpr == -100)
        {
            Blast.Small(PreviousPosition, 0.2f);
            Blast.Shake(PreviousPosition);
            Spend();
            return;
        }
        var aim = Toward(GameController.TheHeros!.TransformPoint(OffsetTarget));
        if (!IsForTurret) SlowDownInTurns(aim, dt);
        Turn(aim, dt * SpeedRotation);
        SpeedUp(MaxSpeed, dt);
        Fly(dt);
    }

    private void Warn()
    {
        if (GameController.J_Level == 10)
        {
            GameController.WarningMissile = 30;
            SpeedRotation = Life < 1 ? 1 : 2;
            return;
        }
        // Elsewhere it flies straight at first.
        SpeedRotation = Life < 1 ? 0 : 1.5f;
        float distance = Vector3.Distance(GameController.TheHeros!.Position, PreviousPosition);
        if (distance < 3000) GameController.WarningMissile = 30;
        if (distance < 8000) update_channel_locked(distance);
        else free_channel_locked();
    }

    public void update_channel_locked(float distance) =>
        engine.Play(GameController.GCO.SOUND_turbine, PreviousPosition, 1, Math.Clamp(distance / 10000 + MaxSpeed / 2000, 0.5f, 2));

    public void free_channel_locked() => engine.Stop();

    private void Fly(float dt)
    {
        bool forTurret = IsForTurret;
        float over = Move(dt, SpeedV, lifts: !forTurret);
        // Those that rise before the turret start in the ground; later it swallows them.
        if (forTurret && over < 0 && Life > 1) Spend();
    }

    private void KeepLock()
    {
        if (!mark.Keep(Object, 2, 1, 0, 0, false, 1, visible: true)) return;
        GameController.MissileLockSystem!.SetWhatType(mark.LockIndex, mark.LockID, LockType);
        GameController.MissileLockSystem.SetRangeZ(mark.LockIndex, mark.LockID, 10000);
    }
}
