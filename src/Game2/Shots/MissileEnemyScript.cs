using System.Numerics;
using Tarvik.Engine;

namespace Tarvik;

/// <summary>
/// The small homing missile of enemies and launchers. It rides along on its launcher for a second, and goes out
/// with it. It spends itself on whatever it touches first.
/// </summary>
public sealed class MissileEnemyScript : HomingMissile, IActor
{
    private const float MaxLife = 8;

    private SceneObject Master = null!;
    private Vector3 OffsetSortie;

    /// <summary>Seconds on the launcher.</summary>
    private float Cpt;
    private int Force;
    private float MaxSpeed;
    private float SpeedRotation;

    /// <param name="offset">Where it sits on its launcher.</param>
    /// <param name="m">The launcher.</param>
    /// <param name="speedr">How fast it turns.</param>
    /// <param name="showit">Not used.</param>
    /// <param name="maxs">Its top speed; both grow with the level's progress.</param>
    public void Init(Vector3 offset, int force, SceneObject m, float speedr, bool showit, float maxs)
    {
        float skill = GameController.DataOption.DifficultyLevelAdapative switch { 0 => 0.7f, 1 => 0.8f, 2 => 0.9f, _ => 1 };
        cs.ResetGlobalVar();
        MaxSpeed = maxs * skill;
        SpeedRotation = speedr * skill;
        OffsetSortie = offset;
        Master = m;
        Force = force;
        Cpt = 0;
        Ignite(2, -5, 0.1f, 0.05f);
        cs.SetVisible(true);
        cs.ActiveNoneCollider();
        Place(m.TransformPoint(offset), m.Rotation);
        light.Enabled = true;
    }

    public void ApplyDamage(ColInfo data)
    {
        if (Etat != 1) return;
        var pos = Object.Position;
        GameController.Check_Shoot_Accuracy();
        Blast.Small(pos, 0.1f);
        GameController.Add_Score(50);
        GameController.InsertBonus(pos, BonusScript.BonusType.GOLD, false);
        Blast.Shake(pos);
        Spend();
    }

    protected override void Step()
    {
        float dt = GameController.DeltaTimeFloat;
        PreviousPosition = Object.Position;
        GameController.CptGO = 2;
        switch (Etat)
        {
            case 0:
                Wait(dt);
                break;
            case 1:
                if (!Home(dt)) return;
                break;
            default:
                FadeAway(dt);
                trail.Duration = 1;
                if (DelayDestroy > 1) Leave();
                return;
        }
        Move(dt, SpeedV);
    }

    protected override void OnTriggerEnter(Collider own, Collider other)
    {
        if (Etat != 1) return;
        Strike(other, Force, PointOfImpact, missile: false);
        Spend();
    }

    private void Wait(float dt)
    {
        PreviousPosition = Master.TransformPoint(OffsetSortie);
        Object.SetPose(PreviousPosition, Master.Rotation);
        Cpt += dt;
        if (Cpt <= 1 && !GameController.Heros_Mode_ShootThemUp) return;
        ShowTrail();
        Etat = 1;
        GameController.PlayExtra3D(PreviousPosition, GameController.GCO.SOUND_missile, 0.5f, 1);
        cs.ActiveNormalCollider();
    }

    /// <returns>False if its flight is over.</returns>
    private bool Home(float dt)
    {
        Life += dt;
        GameController.WarningMissile = 30;
        GameController.Heros_stat_dodge_bullet_in_progress = 1;
        LaunchSmoke();
        bool isOver = GameController.DeltaTimeMultiplicateur >= 1 && (Life > MaxLife || GameController.Heros_Energy == 0 || IsBehindCamera);
        if (isOver || !Master.IsActive)
        {
            Spend();
            return false;
        }
        var aim = Toward(GameController.TheHeros!.Position);
        SlowDownInTurns(aim, dt);
        Turn(aim, dt * SpeedRotation);
        SpeedUp(MaxSpeed, 2 * dt);
        return true;
    }
}
