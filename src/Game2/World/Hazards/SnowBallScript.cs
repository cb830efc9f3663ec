/*
 * Drops a ball of snow ahead of the robot, lets it bounce and roll at it, and breaks it when it is
 * shot, after 30 seconds, or when MustBeOnGround ends. ApplyDamage only collects points in
 * CurrentDamage; Step takes them off Life and LateStep clears them. Step then either breaks the
 * ball through ExploseMe or moves it through Roll. Init must come before the first Step, as it
 * sets the place, the heading and Life.
 */
using System.Numerics;
using Tarvik.Engine;
using static Tarvik.ChangeShaderCollider;

namespace Tarvik;

/// <summary>A ball of snow that falls from the sky beside the robot, rolls at it and knocks it over.</summary>
public sealed class SnowBallScript : Component, IActor
{
    private const float Weight = 256;
    private const float TopSpeed = 200;

    /// <summary>Four points, and it throws back.</summary>
    private const int BlowForce = 260;

    private ChangeShaderCollider cs = null!;
    private float Radius = 1;
    private Vector3 Center;
    /// <summary>
    /// Points of the hits since the last LateStep; several hits add up.
    /// </summary>
    private int CurrentDamage;
    private readonly HeldLock mark = new();

    /// <summary>Where it heads, and how far it has rolled.</summary>
    private Quaternion CurrentOrientation, Extrarotation;
    /// <summary>
    /// Measured along the ball's heading; only Z is driven, as the speed forward.
    /// </summary>
    private Vector3 Speed;
    private Vector3 Pos;
    private float Gravity;
    private bool isBroken;

    /// <summary>Seconds since it began to roll or broke.</summary>
    private float Cpt;

    /// <summary>Seconds until it can hurt again.</summary>
    private float CptCollision;
    private int Life;

    /// <summary>Height of its middle when it lies on the ground.</summary>
    public float GuardbaseY = 10;

    private static SeededRandom Dice => SeededRandom.Shared;

    protected override void Awake()
    {
        // Without a sphere collider Center stays zero, and blows come from the object's own
        // origin.
        if (Object.GetComponentInChildren<SphereCollider>() is { } ball) (Radius, Center) = (ball.Radius, ball.Center);
        cs = new ChangeShaderCollider(Object, "enemy", 0, ShaderType.LITEDDIFFUSE);
    }

    public void Init()
    {
        cs.ResetGlobalVar();
        Gravity = 0;
        cs.SetVisible(true);
        cs.ActiveNormalCollider();
        cs.SetShader(ShaderType.ORIGINAL, Color.White, true);
        cs.SetVisibleExploEngine(false);
        Speed = Vector3.Zero;
        var robot = GameController.TheHeros!;
        float a = 500 + 500 * Dice.Next();
        // Here a lies between 500 and 1000. At 800 the ball starts 800 ahead of the robot and 400
        // to one side, then 1000 above the ground there.
        Pos = robot.TransformPoint(new Vector3(Dice.Next() > 0.5f ? 0.5f * a : -0.5f * a, 0, a));
        Pos.Y = (GameController.TheTerrainScript?.GetBaseY(Pos) ?? Pos.Y) + 1000;
        Object.Position = Pos;
        CurrentOrientation = Maths.LookRotation(robot.Position - Pos);
        Extrarotation = Quaternion.Identity;
        isBroken = false;
        Cpt = 0;
        mark.Forget();
        CptCollision = 0;
        CurrentDamage = 0;
        Life = 1;
        GameController.Heros_stat_nmi_total++;
    }

    public void ApplyDamage(ColInfo data)
    {
        GameController.Check_Shoot_Accuracy();
        // Only the low seven bits count as points: a force of 389 gives 5, while 256 gives 0 and
        // is not taken as a hit.
        CurrentDamage += data.force & 0x7f;
    }

    protected override void OnTriggerStay(Collider own, Collider other)
    {
        // The touch is reported again and again while it lasts, so CptCollision, which Step counts
        // down, spaces the blows 0.1 seconds apart.
        if (isBroken || CptCollision > 0) return;
        Messages.ApplyDamage(other.Object, new ColInfo(BlowForce, Object.TransformPoint(Center), other.Object));
        CptCollision = 0.1f;
    }

    protected override void Step()
    {
        float dt = GameController.DeltaTimeFloat;
        Cpt += dt;
        if (isBroken)
        {
            if (Cpt > 4) Object.SetActiveWithChildren(false);
            return;
        }
        Pos = Object.Position;
        bool isHit = CurrentDamage > 0;
        // Life starts at 1, so a hit of a single point is enough; 5 points leave -4.
        Life -= CurrentDamage;
        if (isHit && Life <= 0)
        {
            ExploseMe(Pos, true);
            GameController.Heros_stat_nmi_destroyed++;
            return;
        }
        CptCollision -= dt;
        if (Cpt > 30 || !GameController.MustBeOnGround)
        {
            // No bonus here and nothing counted as destroyed: those are for a ball that was shot.
            ExploseMe(Pos, false);
            return;
        }
        Roll(dt);
        if (isHit) cs.SetShader(ShaderType.FLATCOLOR, Color.White, true);
        else cs.SetShader(ShaderType.ORIGINAL, Color.White, false);
        mark.Keep(Object, 2, 1, 10, 10, false, 1, visible: true);
    }

    /// <summary>
    /// Step has taken these points off Life; left in place they would be taken off again in the
    /// next step.
    /// </summary>
    protected override void LateStep() => CurrentDamage = 0;

    private void Roll(float dt)
    {
        Speed.Z = Maths.Ease(Speed.Z, TopSpeed, dt);
        // At the top speed of 200 it turns 400 degrees a second. Normalizing keeps rounding errors
        // from piling up over many products.
        Extrarotation = Quaternion.Normalize(Extrarotation * Maths.Euler(dt * Speed.Z * 2, 0, 0));
        var toRobot = GameController.TheHeros!.Position - Pos;
        // Within 300 it keeps its heading, so the robot can still get out of its way.
        if (toRobot.Length() > 300) CurrentOrientation = Maths.Blend(CurrentOrientation, Maths.LookRotation(toRobot), dt);
        Pos += Vector3.Transform(Speed, CurrentOrientation) * dt;
        // Gravity is the vertical speed. The hop below is tried once in 256 frames and taken about
        // half the time.
        Gravity -= Weight * dt;
        // Now and then it hops.
        if ((GameController.VblCounter_Display & 0xff) == 0 && Dice.Next() > 0.5f) Gravity += 400;
        if (GameController.TheTerrainScript is { } terrain)
        {
            // Read after the move, so the height belongs to the new place and the ball follows
            // slopes.
            float h = terrain.GetBaseY(Pos) + GuardbaseY;
            Pos.Y += dt * Gravity;
            if (Pos.Y <= h)
            {
                Pos.Y = h;
                // Gravity still holds the speed of impact here, so this must come before the
                // bounce. Landings at 64 or slower are silent, which keeps a ball that lies on the
                // ground quiet.
                if (Gravity < -64)
                {
                    GameController.PlayExtra3D(Pos, GameController.GCO.SOUND_choc, 0.3f, 1);
                    GameController.TheCameraScript.SetCameraChocHautBas(1, 1);
                }
                // Half the speed comes back: -700 becomes 350. An upward speed is left alone, or a
                // hop would be turned down again.
                if (Gravity < 0) Gravity *= -0.5f;
            }
        }
        // The roll is kept apart from the heading, because Roll moves the ball along
        // CurrentOrientation and a rolling heading would tip that direction over.
        Object.SetPose(Pos, Quaternion.Normalize(CurrentOrientation * Extrarotation));
    }

    public void ExploseMe(Vector3 pos, bool bonus)
    {
        GameController.myStructManager.insert_explosion(pos, 0.1f, Vector3.Zero);
        GameController.myStructManager.insert_explosion2(pos with { Y = GameController.TheTerrainScript?.GetBaseY(pos) ?? pos.Y }, 0.6f);
        GameController.PlayExtra3D(pos, GameController.GCO.SOUND_explo, 1, 0.5f + 0.5f * Dice.Next());
        GameController.PlayExtra3D(pos, GameController.GCO.SnowBreaks, 1, 0.9f);
        GameController.Add_Score(50);
        if (bonus) GameController.InsertBonus(pos, BonusScript.BonusType.LIFE, false);
        GameController.TheCameraScript.SetCameraChoc3D(pos, 2, 2);
        cs.ExplodeAllMeshFilterGROUND(new Color(0.8f, 0.8f, 0.8f));
        cs.ActiveNoneCollider();
        cs.SetVisibleEngine(false);
        cs.SetVisibleMesh(false);
        cs.SetVisibleExploEngine(true);
        mark.GiveBack();
        isBroken = true;
        // From here Cpt times the wreck, which Step switches off after 4 seconds.
        Cpt = 0;
    }
}
