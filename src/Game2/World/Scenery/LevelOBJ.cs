/*
 * Manages a piece of scenery by its depth before the camera: hidden beyond the far limit, faded in
 * as it comes closer, and switched off for good reason only once it is behind, unseen and passed
 * by the hero. Within the limits Step draws it intact through Stand or wrecked through BurnOut,
 * turns it and keeps its lock mark. ApplyDamage, called from outside between steps, takes energy
 * and changes Etat from 0 to 1, which Step then acts upon. Trigger contacts are reported
 * separately as a sphere.
 */
using System.Numerics;
using Tarvik.Engine;
using static Tarvik.ChangeShaderCollider;

namespace Tarvik;

/// <summary>
/// Scenery without a record: it works whenever it is on, shows itself by its distance, and can be made to turn, to break and
/// to be locked on.
/// </summary>
public sealed class LevelOBJ : Component, IActor
{
    /// <summary>
    /// One array serves all instances and is overwritten at each contact, so its numbers hold only
    /// for the message being sent.
    /// </summary>
    private static readonly float[] CollisionData = new float[5];

    private ChangeShaderCollider cs = null!;
    private bool visible = true;
    private SceneObject TheCamera = null!;
    private float Radius = 1;
    private Vector3 Center;
    private float distancepath;
    private int DeadExplosion;

    /// <summary>Steps that it flashes; later those that it smokes.</summary>
    private ushort FlashCpt;
    /// <summary>
    /// 0 while intact, 1 once wrecked; nothing here sets it back.
    /// </summary>
    private ushort Etat;
    /// <summary>
    /// Hits taken since the last full step. Only the first of them makes an explosion and a sound,
    /// but each costs energy and scores.
    /// </summary>
    private int NbCurrentDamage;

    public float ZClippingFar = 10000;
    public float ZClippingNear;

    /// <summary>Depth over which it fades in; 0 for none.</summary>
    public float ZDistanceFade = 1000;

    /// <summary>Below 0 nothing breaks it.</summary>
    public int EnergyLife = -1;
    public bool IsLockable;

    /// <summary>Degrees a second about its own axes.</summary>
    public Vector3 AutoRotate;

    private readonly HeldLock mark = new();

    public int LockIndex => mark.LockIndex;

    public int LockID => mark.LockID;

    private static SeededRandom Dice => SeededRandom.Shared;

    /// <summary>
    /// Measured along the camera's viewing axis, not as a straight distance, so it is negative
    /// behind the camera.
    /// </summary>
    private float Depth => TheCamera.InverseTransformPoint(Object.Position).Z;

    protected override void Awake()
    {
        cs = new ChangeShaderCollider(Object, "levelobj", 0, ShaderType.LITEDDIFFUSE);
        TheCamera = GameController.TheCamera;
        if (Object.GetComponentInChildren<SphereCollider>() is { } ball) (Radius, Center) = (ball.Radius, ball.Center);
        var scale = Object.LocalScale;
        // The largest of the three scales is used, so that the sphere still covers a piece
        // stretched along one axis.
        Radius *= MathF.Max(scale.X, MathF.Max(scale.Y, scale.Z));
        var place = default(MovementPathData);
        GameController.pathManager!.CalculatePathPlaneAtPathPercentage(ref place, 0, 0);
        GameController.pathManager.UpdatePathData(ref place, Object.Position);
        // Taken once, from where the piece stands at Awake; Step compares it with the hero's own
        // distance on the path.
        distancepath = place.pathPlane.distanceOnPath;
    }

    protected override void OnTriggerStay(Collider own, Collider other)
    {
        // Center is in the local frame, so it has to be transformed at each contact, as the piece
        // may have turned.
        var middle = Object.TransformPoint(Center);
        (CollisionData[0], CollisionData[1], CollisionData[2], CollisionData[3], CollisionData[4]) = (middle.X, middle.Y, middle.Z, Radius, 0);
        Messages.LevelOBJCollision(other.Object, CollisionData);
    }

    protected override void Step()
    {
        float z = Depth;
        if (z < ZClippingNear)
        {
            // Being behind the near limit is not enough: a piece still in view, or one the hero
            // has yet to pass, stays on. Until then it is neither redrawn nor turned, and a
            // wreck's countdown waits.
            if (!cs.IsVisible() && GameController.TheHeroScript!.pathData.pathPlane.distanceOnPath > distancepath)
            {
                Object.SetActiveWithChildren(false);
                mark.GiveBack();
            }
        }
        else if (z > ZClippingFar)
        {
            // The flag limits these calls to the step in which the limit is crossed.
            if (visible) cs.SetVisible(false);
            visible = false;
        }
        else
        {
            if (!visible)
            {
                visible = true;
                cs.SetVisible(true);
                cs.ActiveNormalCollider();
            }
            if (Etat == 0) Stand(z);
            else BurnOut();
            var turn = AutoRotate * GameController.DeltaTimeFloat;
            Object.Turn(turn.X, turn.Y, turn.Z);
            if (IsLockable) mark.Keep(Object, 2, 1, 0, 0, false, 0.5f, cs.IsVisible());
        }
        NbCurrentDamage = 0;
    }

    public void ApplyDamage(ColInfo data)
    {
        if (GameController.Heros_Mode_ShootThemUp && Depth > 700) return;
        int damage = data.force & 0x7f;
        // Only the low seven bits count as damage. A wreck takes none, so its bonus cannot be
        // given twice.
        if (damage == 0 || Etat != 0) return;
        GameController.Check_Shoot_Accuracy();
        if (EnergyLife < 0) return;
        if (NbCurrentDamage == 0)
        {
            GameController.myStructManager.insert_explosion(data.pos, 0.1f, Vector3.Zero);
            GameController.PlayExtra3D(Object.Position, GameController.GCO.SOUND_explo, 1, 0.5f + 0.5f * Dice.Next());
        }
        NbCurrentDamage++;
        // It breaks below 0, not at 0: with 10 energy and hits of 5 it goes 10, 5, 0, and the
        // third hit breaks it.
        EnergyLife -= damage;
        GameController.Add_Score(120);
        if (EnergyLife >= 0)
        {
            if (FlashCpt == 0) FlashCpt = 2;
            return;
        }
        DeadExplosion = 60;
        Etat = 1;
        FlashCpt = 0;
        // Step keeps the mark only while IsLockable is true, so it must be given back before that
        // is cleared.
        mark.GiveBack();
        IsLockable = false;
        GameController.InsertBonus(Object.Position, BonusScript.BonusType.SHIELD, true);
    }

    private void Stand(float z)
    {
        if (FlashCpt != 0)
        {
            cs.SetShader(ShaderType.FLATCOLOR, Color.White, false);
            FlashCpt--;
            return;
        }
        // With the defaults, a depth of 9500 gives (10000 - 9500) / 1000 = 0.5, and from 9000
        // inwards the piece is solid.
        float near = ZDistanceFade > 0 ? (ZClippingFar - z) / ZDistanceFade : 1;
        if (near >= 1) cs.SetShader(ShaderType.ORIGINAL, Color.White, false);
        else cs.SetShader(ShaderType.LITEDDIFFUSECOLORBLEND, new Color(1, 1, 1, near), true);
    }

    private void BurnOut()
    {
        cs.SetShader(ShaderType.DIFFUSECOLOR, new Color(0.2f, 0.2f, 0.2f), false);
        var p = Object.Position;
        if (DeadExplosion > 0)
        {
            DeadExplosion--;
            // Counting down from 60, this holds at 56, 48 and so on to 0, which makes eight
            // explosions. The score follows with the last, and from then on FlashCpt times the
            // smoke.
            if (DeadExplosion % 8 == 0)
            {
                GameController.myStructManager.insert_explosion(
                    p + Radius * Dice.InBall(), 0.2f + Dice.Next(), Radius * 0.1f * Dice.InBall());
                GameController.TheCameraScript.SetCameraChoc3D(p, 2, 2);
                if (Dice.Next() > 0.5f) GameController.PlayExtra3D(p, GameController.GCO.SOUND_explo, 1, 1 + 0.5f * Dice.Next());
            }
            if (DeadExplosion == 0)
            {
                EnergyLife = -1;
                GameController.Add_Score(250);
            }
        }
        else if (++FlashCpt % 8 == 0)
        {
            GameController.myStructManager.insert_smoke(p, 0.2f + Dice.Next(), Vector3.Zero, Radius * 2, EffectList.Darkening);
        }
        // The wreck does not stop dead but loses its spin gradually.
        AutoRotate = Maths.Ease(AutoRotate, Vector3.Zero, 0.1f * GameController.DeltaTimeFloat);
    }
}
