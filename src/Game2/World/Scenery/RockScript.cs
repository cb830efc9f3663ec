using System.Numerics;
using Tarvik.Engine;

namespace Tarvik;

/// <summary>
/// Rocks, crystals, wrecks and crates: they block the way until they are shot to pieces, and a robot on a bike knocks them
/// through the air.
/// </summary>
public sealed class RockScript : RockActor
{
    private const int Flying = 2;
    private const float Weight = 256;

    /// <summary>Bodies break a crate; what is shot at it must hurt it first.</summary>
    private const uint Bodies = GameController.LAYERMASK.ENEMY | GameController.LAYERMASK.HEROS | GameController.LAYERMASK.ENEMY_GROUND;

    private Vector3 Speed;
    private float BaseY;
    private float Gravity;
    private Vector3 EjecteRotate;

    /// <summary>The robot has walked since this was woken.</summary>
    private bool HerosHasLanded;

    /// <summary>It breaks as soon as somebody touches it.</summary>
    private bool HasBoxCollider;
    private float YCOL;

    /// <summary>So high above the ground it bursts when it comes down.</summary>
    public float GuardY;
    public float ShadowSize;

    /// <summary>It goes once the robot has walked, passed it and taken off.</summary>
    public bool DeleteOnTakeOff;
    public TagTypeRock TagType;

    public enum TagTypeRock
    {
        DEFAULT = 0,
        LEV4TOWER = 1,
    }

    protected override void Awake()
    {
        base.Awake();
        var box = Object.GetComponentInChildren<BoxCollider>();
        HasBoxCollider = box != null;
        YCOL = box?.WorldBounds.Center.Y ?? 0;
    }

    public override void Init(int idx, int deb)
    {
        base.Init(idx, deb);
        Gravity = 0;
        Speed = Vector3.Zero;
        HerosHasLanded = false;
    }

    protected override void OnTriggerStay(Collider own, Collider other)
    {
        if (Hero.OnGround && Hero.OnBike && Hero.Speed.Length() > 5 && other.Object.Layer == GameController.LAYER.HEROS)
        {
            if (Etat != Intact) return;
            var v = Vector3.Transform(Hero.Speed, Hero.CurrentOrientation);
            Speed = new Vector3(3 * v.X, 0, 3 * v.Z);
            Gravity = 150;
            Etat = Flying;
            EjecteRotate = new Vector3(0, 720 * Dice.Next() - 360, 0);
        }
        if (!HasBoxCollider)
        {
            TellBall(other);
            return;
        }
        if (Live <= 0 || (Bodies >> other.Object.Layer & 1) == 0) return;
        Messages.FrontOBJCollisionProcess(other.Object, YCOL);
        ExploseMe(Object.Position, false);
        Live = 0;
    }

    protected override void Step()
    {
        bool isIdle = Etat == Intact && FlashCpt == 0 && ChocY <= 0;
        if (isIdle && IsOthersTurn)
        {
            // It rests in this frame, but its shadow must not flicker.
            CastShadow(0.5f);
            return;
        }
        if (Hero.OnGround) HerosHasLanded = true;
        bool leftBehind = DeleteOnTakeOff && GameController.Heros_Progression > RomProgression && !GameController.MustBeOnGround
            && HerosHasLanded;
        if (IsPassed || leftBehind || Etat == Finished)
        {
            Retire();
            return;
        }
        var p = Object.Position;
        float shadow = 0;
        bool lockable = false;
        switch (Etat)
        {
            case Intact:
                if (AppearWithFade) FadeIn();
                Spin();
                lockable = CanBeLocked && (!GameController.MustBeOnGround || IsInZone) && alpha >= 1;
                EndFlash();
                Shake();
                shadow = 0.5f;
                break;
            case Exploding:
                if (Cpt > 90) NeedActiveCollision = 2;
                if (Cpt % 8 == 0) Smoke(p, Radius * 0.02f);
                shadow = --Cpt * 0.01f;
                if (Cpt == 0) Etat = Finished;
                break;
            case Flying:
                Fly(p);
                break;
        }
        RunBlast(p);
        OfferLock(lockable, 0.5f);
        CastShadow(shadow);
    }

    public override void ApplyDamage(ColInfo data)
    {
        if (Etat != Intact || Live <= 0) return;
        if (Hurt(data)) ExploseMe(data.pos, true);
        else ChocY = 5;
    }

    private void Fly(Vector3 p)
    {
        Gravity -= Weight * DeltaTime;
        p += Speed * DeltaTime + new Vector3(0, Gravity * DeltaTime, 0);
        Speed = Maths.Ease(Speed, Vector3.Zero, DeltaTime);
        BaseY = GroundAt(p);
        Object.Position = p;
        Object.Turn(2 * EjecteRotate.X * DeltaTime, 2 * EjecteRotate.Y * DeltaTime, 2 * EjecteRotate.Z * DeltaTime);
        if (p.Y <= BaseY + GuardY && Gravity < 0) ExploseMe(p, true);
    }

    private void CastShadow(float strength)
    {
        if (ShadowSize > 0 && strength > 0) EffectSprites.DrawShadow(Object.Position, ShadowSize, strength);
    }
}
