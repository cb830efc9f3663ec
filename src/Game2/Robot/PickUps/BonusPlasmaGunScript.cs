using System.Numerics;
using Tarvik.Engine;

namespace Tarvik;

/// <summary>
/// The plasma gun as it lies on the ground. It comes from the sky, or the robot has thrown it away. The first one is
/// presented before anybody can take it.
/// </summary>
public sealed class BonusPlasmaGunScript : Component
{
    private const int Arrives = 0, Thrown = 1, Waits = 2, Drawn = 3;
    private const float OverGround = 5, DropHeight = 500;

    /// <summary>In the fire of a blast that near nobody would see it presented.</summary>
    private const float BlastReach = 120;

    /// <summary>What is left in the gun.</summary>
    public float Energy;

    /// <summary>Which presentation shows it the first time.</summary>
    public int SprName = 12;

    private ChangeShaderCollider cs = null!;
    private int Etat;
    private float Cptf;
    private Vector3 Pos;
    private Quaternion CurrentOrientation;
    private float Gravity;
    private Vector3 StartPos;

    /// <param name="arriving">It comes down from the sky; otherwise it is thrown up from where it is.</param>
    public void Init(Vector3 pos, float ener, bool arriving)
    {
        cs.ResetGlobalVar();
        ShowItself();
        Pos = pos;
        Etat = arriving ? Arrives : Thrown;
        Gravity = arriving ? 0 : 128;
        Cptf = 0;
        if (arriving) Pos.Y = Ground() + OverGround + DropHeight;
        CurrentOrientation = Quaternion.Identity;
        Object.SetPose(Pos, CurrentOrientation);
        Energy = ener;
    }

    protected override void Awake() => cs = new ChangeShaderCollider(Object, "bonus", 0, ChangeShaderCollider.ShaderType.LITEDDIFFUSE);

    protected override void Step()
    {
        float dt = GameController.DeltaTimeFloat;
        if (GameController.KillBonus || !GameController.MustBeOnGround || GameController.Heros_Energy == 0)
        {
            Leave();
            return;
        }
        if (Etat != Drawn) CurrentOrientation = Quaternion.Normalize(CurrentOrientation * Maths.AngleAxis(90 * dt, Vector3.UnitY));
        switch (Etat)
        {
            case Arrives:
                Cptf += (1.1f - Cptf) * MathF.Min(dt, 1);
                if (Cptf > 1)
                {
                    Cptf = 1;
                    Etat = Waits;
                }
                Pos.Y = Ground() + OverGround + DropHeight * (1 - Cptf);
                break;
            case Thrown:
                Gravity -= 256 * dt;
                Pos.Y += dt * Gravity;
                if (Gravity >= 0 || Pos.Y >= Ground() + OverGround) break;
                Pos.Y = Ground() + OverGround;
                if (Energy == 0)
                {
                    Leave();
                    return;
                }
                Etat = Waits;
                break;
            case Waits:
                Wait();
                break;
            default:
                if (FlyToRobot(dt)) return;
                break;
        }
        Object.SetPose(Pos, CurrentOrientation);
    }

    private void Wait()
    {
        var robot = GameController.TheHeros!.Position;
        float distance = Vector2.Distance(new Vector2(Pos.X, Pos.Z), new Vector2(robot.X, robot.Z));
        if (distance < 100 && GameController.TheHeroScript!.Touchable && GameController.Heros_Energy > 0 && cs.IsVisible() && !GameController.NmiPresentation[SprName]
            && !GameController.IsBlastNear(Pos, BlastReach)
            && GameController.TheCameraScript.SetCameraJumper(
                Object.TransformPoint(new Vector3(0, 21, 50)), Pos + new Vector3(0, 13, 0), SprName, null, 0, 36))
        {
            GameController.TheCameraScript.Presented = Object;
        }
        if ((GameController.VblCounter_Display & 15) == 0) cs.SetShader(ChangeShaderCollider.ShaderType.FLATCOLOR, Color.White, false);
        else ShowItself();
        if (distance >= 30 || !GameController.NmiPresentation[SprName]) return;
        Etat = Drawn;
        Cptf = 0;
        ShowItself();
        StartPos = Pos;
    }

    /// <returns>Whether the robot has it.</returns>
    private bool FlyToRobot(float dt)
    {
        Cptf += 2 * dt;
        var robot = GameController.TheHeros!.Position;
        bool arrived = Cptf > 1 || Vector3.Distance(Pos, robot) < 5;
        Pos = Vector3.Lerp(StartPos, robot, MathF.Min(Cptf, 1));
        if (!arrived) return false;
        GameController.PlayBonus(GameController.GCO.SOUND_get_bonus);
        // Gone first: the robot may throw away another gun, which needs this place in the pool.
        Leave();
        GameController.TheHeroScript!.SetPlasmaGun(true, Energy);
        return true;
    }

    private float Ground() => GameController.TheTerrainScript!.GetBaseY(Pos);

    private void ShowItself() => cs.SetShader(ChangeShaderCollider.ShaderType.ORIGINAL, Color.White, false);

    private void Leave() => Object.SetActiveWithChildren(false);
}
