using System.Numerics;
using Tarvik.Engine;

namespace Tarvik;

/// <summary>
/// A pick-up. It drifts along the path for a while, flashes faster towards its end, and flies to the robot that comes near.
/// </summary>
public sealed class BonusScript : Component
{
    public enum BonusType
    {
        GOLD = 0,
        LOCK = 1,
        SHIELD = 2,
        LIFE = 3,
        POWER = 4,
    }

    private const int Drifts = 0, Caught = 1;

    /// <summary>Milliseconds.</summary>
    private const int FullLife = 20000, FlashesFasterBelow = 5000;

    /// <summary>Part of the robot's speed at which it goes along.</summary>
    private const float Drift = 0.3f;

    private ChangeShaderCollider cs = null!;
    private int Etat;
    private int Cpt;
    private BonusType Type;

    /// <summary>Degrees about the path's own upright.</summary>
    private float Extrarotation;
    private Vector3 Pos;

    /// <summary>From the robot, while it is caught.</summary>
    private Vector3 Magnet;
    private MovementPathData pathData;

    /// <summary>Milliseconds of drifting left.</summary>
    private int Life;

    // How the robot was going when it appeared.
    private bool ModeGround;
    private bool ModeBoss;
    private bool ModeSkate;
    private bool ShouldMove;

    /// <summary>Units a second on each axis at which the magnet pulls.</summary>
    private float Dep;

    /// <param name="moving">It goes along with the robot.</param>
    public void Init(Vector3 pos, BonusType type, bool moving)
    {
        var robot = GameController.TheHeroScript!;
        cs.ResetGlobalVar();
        Pos = pos;
        ShouldMove = moving;
        Extrarotation = 360 * SeededRandom.Shared.Next();
        Type = type;
        Etat = Drifts;
        Cpt = 0;
        Life = FullLife;
        (ModeGround, ModeBoss, ModeSkate) = (robot.OnGround, robot.ModeBoss, robot.OnSkate);
        robot.CopyPathData(ref pathData);
        GameController.pathManager!.UpdatePathData(ref pathData, Pos);
        Dep = ModeBoss ? robot.PivotBossRayon / 600 * 200 : 200;
        Place();
    }

    protected override void Awake() => cs = new ChangeShaderCollider(Object, "bonus", 0, ChangeShaderCollider.ShaderType.LITEDDIFFUSE);

    protected override void Step()
    {
        float dt = GameController.DeltaTimeFloat;
        if (GameController.KillBonus || Life < 0)
        {
            Leave();
            return;
        }
        Cpt++;
        if (Etat == Caught)
        {
            if (GameController.Heros_CanProcessBonus && Follow(dt)) return;
        }
        else if (!Float(dt))
        {
            return;
        }
        GameController.pathManager!.UpdatePathData(ref pathData, Pos);
        if (ModeGround && !ModeSkate) SettleOverGround(dt);
        Place();
    }

    /// <returns>Whether it has been collected.</returns>
    private bool Follow(float dt)
    {
        Extrarotation = 0;
        float step = dt * Dep;
        Magnet = new Vector3(Closer(Magnet.X, step), Closer(Magnet.Y, step), Closer(Magnet.Z, step));
        Pos = GameController.TheHeros!.Position + Magnet;
        if (Magnet.Length() >= 10) return false;
        GameController.Apply_Bonus(Type);
        Leave();
        return true;
    }

    /// <returns>False if it was left behind.</returns>
    private bool Float(float dt)
    {
        var robot = GameController.TheHeroScript!;
        Life -= (int)(dt * 1000);
        float speed = ShouldMove && !ModeGround ? MathF.Max(robot.Speed.Z * Drift, 0) : 0;
        Pos += Vector3.Transform(new Vector3(0, 0, speed * dt), pathData.pathPlane.localToWorldRotation);
        if (!GameController.Heros_Mode_ShootThemUp)
        {
            var path = GameController.pathManager!;
            if (ModeGround) path.CollidePathInfoSimpleGROUND(pathData, ref Pos, 0.9f);
            else path.CollidePathInfoSimple(pathData, ref Pos, 0.9f);
        }
        // On foot the robot may turn round for it.
        if ((!ModeGround || ModeSkate) && GameController.TheCamera.InverseTransformPoint(Pos).Z < 0)
        {
            Leave();
            return false;
        }
        Extrarotation += 180 * dt;
        int rhythm = Life >= FlashesFasterBelow ? 15 : 7;
        if ((Cpt & rhythm) == 0) cs.SetShader(ChangeShaderCollider.ShaderType.FLATCOLOR, Color.White, false);
        else ShowItself();
        var way = Pos - GameController.TheHeros!.Position;
        if (way.Length() >= (ModeBoss ? 2000 : ModeGround ? 200 : 100)) return true;
        ShowItself();
        Etat = Caught;
        Magnet = way;
        return true;
    }

    private void SettleOverGround(float dt)
    {
        float ground = GameController.TheTerrainScript!.GetBaseY(Pos);
        Pos.Y = MathF.Max(Pos.Y, ground + 10);
        if (Pos.Y > ground + 20) Pos.Y += (ground + 20 - Pos.Y) * MathF.Min(dt, 1);
    }

    private void Place() => Object.SetPose(Pos, pathData.pathPlane.localToWorldRotation * Maths.Euler(0, Extrarotation, 0));

    private void ShowItself() => cs.SetShader(ChangeShaderCollider.ShaderType.ORIGINAL, Color.White, false);

    private void Leave() => Object.SetActiveWithChildren(false);

    private static float Closer(float offset, float step) => offset > 0 ? MathF.Max(offset - step, 0) : MathF.Min(offset + step, 0);
}
