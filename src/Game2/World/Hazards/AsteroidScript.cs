/*
 * Flies a rock along the path toward the robot until it is destroyed, left behind or no longer
 * wanted. Init readies it for a flight, and Step then moves it once a step. Shots and collisions
 * only add up harm in CurrentDamage; the next Step hands the sum to Suffer, which takes it from
 * Life and pays out the reward. Leave ends the flight by switching the object off.
 */
using System.Numerics;
using Tarvik.Engine;
using static Tarvik.ChangeShaderCollider;

namespace Tarvik;

/// <summary>A rock that tumbles through space toward the robot.</summary>
public sealed class AsteroidScript : Component, IActor
{
    private ChangeShaderCollider cs = null!;
    private int Life = 2;
    private float Radius = 1;

    /// <summary>Degrees a second about its own axes.</summary>
    private Vector3 ExtraRotation;

    /// <summary>In the frame of the path: it comes back along it.</summary>
    private Vector3 Speed = new(0, 0, -1300);
    private int Force = 10;
    private int CurrentDamage;

    /// <summary>It hurt itself by running into the robot.</summary>
    private bool FakeDamage;
    private int FlashCpt;

    private MovementPathData pathData;

    private static SeededRandom Dice => SeededRandom.Shared;

    protected override void Awake()
    {
        cs = new ChangeShaderCollider(Object, "asteroid", 0, ShaderType.LITEDDIFFUSE);
        if (Object.GetComponentInChildren<SphereCollider>() is { } ball) Radius = ball.Radius;
        ExtraRotation = Dice.OnSphere() * 200;
    }

    /// <summary>
    /// Sets life, speed, spin and damage anew, so that nothing of an earlier flight carries over.
    /// Needs cs from Awake and a path manager.
    /// </summary>
    public void Init(Vector3 pos)
    {
        cs.ResetGlobalVar();
        cs.ActiveNormalCollider();
        Object.Position = pos;
        Life = 2;
        FlashCpt = 0;
        Speed = new Vector3(0, 0, -200);
        ExtraRotation = Dice.OnSphere() * 200;
        Force = 10;
        CurrentDamage = 0;
        FakeDamage = false;
        GameController.pathManager!.CalculatePathPlaneAtPathPercentage(ref pathData, 0, 0);
        GameController.pathManager.UpdatePathData(ref pathData, pos);
        GameController.Heros_stat_nmi_total++;
    }

    public void ApplyDamage(ColInfo data)
    {
        GameController.Check_Shoot_Accuracy();
        FlashCpt = 2;
        // Only the low seven bits of the force count: 517 takes 5. Blows within one step add up.
        CurrentDamage += data.force & 0x7f;
        GameController.Add_Score(80);
    }

    protected override void OnTriggerEnter(Collider own, Collider other)
    {
        if (other.Object.Layer != GameController.LAYER.HEROS) return;
        Messages.ApplyDamage(other.Object, new ColInfo(Force, Object.Position, other.Object));
        FakeDamage = true;
        // One more than what is left, so the next step surely destroys it, whatever shots had
        // added.
        CurrentDamage = Life + 1;
    }

    protected override void Step()
    {
        float dt = GameController.DeltaTimeFloat;
        GameController.Heros_stat_dodge_bullet_in_progress = 1;
        var p = Object.Position;
        float z = GameController.TheCamera.InverseTransformPoint(p).Z;
        // Fades it in with distance from the camera: 0 at a depth of 3000, 0.5 at 2500, 1 from
        // 2000 on. A flash goes before the fade.
        float near = (3000 - z) / 1000;
        if (FlashCpt > 0)
        {
            FlashCpt--;
            cs.SetShader(ShaderType.FLATCOLOR, Color.White, true);
        }
        else if (near < 1)
        {
            cs.SetShader(ShaderType.LITEDDIFFUSECOLORBLEND, new Color(1, 1, 1, MathF.Max(near, 0)), true);
        }
        else
        {
            cs.SetShader(ShaderType.ORIGINAL, Color.White, false);
        }
        var hero = GameController.TheHeroScript!;
        var robot = GameController.TheHeros!;
        bool isDestroyed = CurrentDamage > 0 && Suffer(p, Vector3.Transform(0.6f * hero.Speed, robot.Rotation));
        GameController.pathManager!.UpdatePathData(ref pathData, p);
        Object.Turn(ExtraRotation.X * dt, ExtraRotation.Y * dt, ExtraRotation.Z * dt);
        p += Vector3.Transform(Speed, pathData.pathPlane.localToWorldRotation) * dt;
        // Besides its flight along the path it is drawn toward the robot, so it homes in a little.
        Object.Position = Maths.Ease(p, robot.Position, 0.5f * dt);
        // Cleared only after Suffer has used it, or one blow would count again at each step.
        CurrentDamage = 0;
        FakeDamage = false;
        // Must be behind both the camera and the robot's place on the path; one alone isn't
        // enough.
        bool isBehind = z < 0 && pathData.pathPlane.distanceOnPath < hero.pathData.pathPlane.distanceOnPath;
        if (GameController.KillBonus || isDestroyed || isBehind || GameController.Heros_Energy == 0) Leave();
    }

    /// <returns>Whether it is destroyed.</returns>
    private bool Suffer(Vector3 p, Vector3 drift)
    {
        Life -= CurrentDamage;
        // A collision brings no hit bonus, yet still leaves gold and counts as destroyed below.
        if (!FakeDamage) GameController.record_hit_bonus();
        GameController.myStructManager.insert_explosion(p, Radius * 0.008f, drift);
        GameController.PlayExtra3D(p, GameController.GCO.SOUND_explo, 1, 0.5f + 0.5f * Dice.Next());
        if (Life > 0) return false;
        GameController.PlayExtra3D(p, GameController.GCO.StoneBreaks, 1, 0.9f);
        GameController.InsertBonus(p, BonusScript.BonusType.GOLD, true);
        GameController.Heros_stat_nmi_destroyed++;
        return true;
    }

    private void Leave()
    {
        Object.SetActiveWithChildren(false);
        // Init doesn't raise this count, though each departure lowers it.
        GameController.myStructManager.GlobalNbAsteroid--;
    }
}
