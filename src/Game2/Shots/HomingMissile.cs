using System.Numerics;
using Tarvik.Engine;

namespace Tarvik;

/// <summary>
/// A missile that turns towards its target, whoever fired it. It slows down while it points elsewhere, so that it comes
/// round instead of circling.
/// </summary>
public abstract class HomingMissile : Warhead
{
    /// <summary>Beyond so many degrees off its target it slows down.</summary>
    private const float FreeAngle = 6;

    /// <summary>It never flies lower over the ground.</summary>
    private const float GroundClearance = 10;

    protected Vector3 PreviousPosition;

    /// <summary>Units a second in its own axes.</summary>
    protected Vector3 SpeedV;

    /// <summary>0 to 1: how much of its speed is left while it turns.</summary>
    protected float AngleSpeed;

    /// <summary>Seconds.</summary>
    protected float Life;

    /// <summary>Steps of flight.</summary>
    protected int smoke_cpt;
    protected bool ModeGround;

    protected void Place(Vector3 pos, Quaternion rot)
    {
        Object.SetPose(pos, rot);
        PreviousPosition = pos;
        SpeedV = Vector3.Zero;
        AngleSpeed = 1;
        Life = 0;
        smoke_cpt = 0;
        ModeGround = GameController.TheTerrainScript != null;
        Etat = 0;
        HideTrail();
    }

    protected Quaternion Toward(Vector3 target) => Maths.LookRotation(target - PreviousPosition);

    protected void SlowDownInTurns(Quaternion aim, float dt)
    {
        float angle = Maths.Angle(Object.Rotation, aim);
        float free = angle == 0 ? 1 : MathF.Min(FreeAngle / angle, 1);
        AngleSpeed += (free - AngleSpeed) * Math.Clamp(dt, 0, 1);
    }

    protected void Turn(Quaternion aim, float part) => Object.Rotation = Maths.Blend(Object.Rotation, aim, part);

    protected void SpeedUp(float to, float part) => SpeedV.Z += (to - SpeedV.Z) * Math.Clamp(part, 0, 1);

    /// <returns>How far it is over the height that it never goes below; negative if it had to be lifted, when told to.</returns>
    protected float Move(float dt, Vector3 speed, bool lifts = true)
    {
        var pos = Object.Position + Object.TransformDirection(speed) * (dt * AngleSpeed);
        float over = ModeGround ? pos.Y - GameController.TheTerrainScript!.GetBaseY(pos) - GroundClearance : 1;
        if (over < 0 && lifts) pos.Y -= over;
        Object.Position = pos;
        return over;
    }

    /// <summary>Two puffs where it left.</summary>
    protected void LaunchSmoke()
    {
        if (++smoke_cpt is not (1 or 5)) return;
        var side = SeededRandom.Shared.InBall() with { Z = 0 };
        GameController.myStructManager.insert_smoke(PreviousPosition, 0.1f, Object.TransformDirection(side), 0, EffectList.Shining);
    }

    protected bool IsBehindCamera => GameController.TheCamera.InverseTransformPoint(PreviousPosition).Z < 0;

    protected Vector3 PointOfImpact => (Object.Position + PreviousPosition) / 2;

    protected void Spend()
    {
        Etat = 2;
        DelayDestroy = 0;
    }
}
