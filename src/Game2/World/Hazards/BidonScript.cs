/*
 * Runs a barrel that can be shot where it stands, or picked up by the robot and thrown. Init puts
 * it on the ground at its record's place, and Step then drives it by Etat: the missile lock takes
 * it from Intact to Carried and Thrown, and a burst leads to Exploding and Finished. A hit on an
 * intact barrel goes straight to Exploding through ApplyDamage. Moving decides whether Fall runs,
 * and OnGround, which Fall sets, makes a thrown barrel burst on landing.
 */
using System.Numerics;
using Tarvik.Engine;

namespace Tarvik;

/// <summary>A barrel of the ground sections: any hit bursts it, and hurts the enemies around.</summary>
public sealed class BidonScript : FightingActor
{
    private const int Carried = 2;
    private const int Thrown = 3;
    private const float Weight = 256;

    /// <summary>Five points; it sets on fire and throws back.</summary>
    private const int BurstForce = 389;

    private Vector3 Speed;
    private float BaseY;
    private float Gravity;

    /// <summary>Height of its middle when it stands.</summary>
    private float GuardY = 7.69f;
    private float templateRadius;
    private bool Moving;
    private bool OnGround;
    private MovementPathData pathData;

    protected override void Awake()
    {
        Build("bidon");
        templateRadius = Radius;
    }

    protected override void OnTriggerStay(Collider own, Collider other) => TellBall(other);

    /// <summary>Called anew whenever its section opens.</summary>
    public override void Init(int idx, int deb)
    {
        mark.GiveBack();
        ReleaseBlast();
        Wake(idx);
        // ScaleRadius multiplies Radius in place, so each Init must start from the unscaled value.
        // With a radius of 5 and a scale of 2 this gives 10 each time; without it the second Init
        // would give 20.
        Radius = templateRadius;
        ScaleRadius();
        var p = Record.position;
        RomProgression = FindProgression(ref pathData, p);
        BaseY = GroundAt(p);
        Object.SetPose(p with { Y = BaseY + GuardY }, Maths.Euler(0, 360 * Dice.Next(), 0));
        Etat = Intact;
        Gravity = 0;
        Speed = Vector3.Zero;
        Show();
        // Fall runs even for a barrel at rest: it sinks a little, is set back to BaseY + GuardY,
        // and Moving ends.
        Moving = true;
        OnGround = false;
        NeedActiveCollision = 0;
    }

    protected override void Step()
    {
        if (!GameController.MustBeOnGround || Etat == Finished)
        {
            Retire();
            return;
        }
        var p = Object.Position;
        bool isTarget = false;
        float shadow = 0;
        switch (Etat)
        {
            case Intact:
                // A checkpoint of -1 lifts the limit; otherwise only barrels up to the current
                // checkpoint may be aimed at.
                isTarget = RomProgression <= GameController.GroundZoneCheckPoint || GameController.GroundZoneCheckPoint == -1;
                shadow = 0.5f;
                if (mark.LockIndex >= 0 && GameController.MissileLockSystem!.GetAction(mark.LockIndex, mark.LockID) == 0)
                {
                    Etat = Carried;
                    cs.ActiveNoneCollider();
                }
                break;
            case Exploding:
                if (Cpt > 90) NeedActiveCollision = 2;
                if (Cpt % 8 == 0) Smoke(p, Radius * 0.04f);
                // The shadow fades with the countdown: 0.49 when Cpt falls to 49. Once Cpt is 0,
                // the next Step retires the barrel.
                shadow = --Cpt * 0.01f;
                if (Cpt == 0) Etat = Finished;
                break;
            case Carried:
                isTarget = true;
                p = FollowHands();
                break;
            case Thrown:
                NeedActiveCollision = 2;
                shadow = 0.5f;
                // FollowHands has cleared OnGround, so it is true here only once the throw has
                // come down.
                if (OnGround || VCs is { } ball && ball.AllTimeCollided()) ExploseMe(p);
                break;
        }
        if (Moving) p = Fall(p);
        RunBlast(p, GameController.LAYERMASK.HEROS_OFFENSIF, 10, BurstForce);
        if (!isTarget) mark.GiveBack();
        else if (mark.Keep(Object, 2, 2, 0, 0, false, 0.1f, IsVisible))
            GameController.MissileLockSystem!.SetWhatType(mark.LockIndex, mark.LockID, 0);
        if (shadow > 0) EffectSprites.DrawShadow(Object.Position, 15, shadow);
    }

    public override void ApplyDamage(ColInfo data)
    {
        // ExploseMe changes Etat, so a second hit in the same frame ends here, and score and bonus
        // are given once. A carried or thrown barrel ignores hits, too.
        if (Etat != Intact) return;
        GameController.Check_Shoot_Accuracy();
        ExploseMe(data.pos);
    }

    private Vector3 Fall(Vector3 p)
    {
        // Gravity is the vertical speed; Weight is what pulls it down. A throw starts it at 70, so
        // the barrel climbs for about 70 / 256 = 0.27 seconds before it drops.
        Gravity -= Weight * DeltaTime;
        p += Speed * DeltaTime;
        Speed = Maths.Ease(Speed, Vector3.Zero, DeltaTime);
        p.Y += DeltaTime * Gravity;
        BaseY = GroundAt(p);
        if (p.Y <= BaseY + GuardY)
        {
            p.Y = BaseY + GuardY;
            Gravity = 0;
            Moving = false;
            OnGround = true;
        }
        Object.Position = p;
        return p;
    }

    /// <summary>Between chest and rifle, until it is let go.</summary>
    private Vector3 FollowHands()
    {
        // Fall must not pull at it while it is held, and an OnGround left from standing would
        // burst it in the first step after the throw.
        Moving = false;
        OnGround = false;
        if (Hero.Chest is not { } chest) return Object.Position;
        var c = chest.TransformPoint(new Vector3(-1, 15, 0));
        if (Hero.Weapon is { } weapon) c.Y = (c.Y + weapon.Position.Y) / 2;
        Object.SetPose(c, Maths.Blend(Object.Rotation, chest.Rotation * Maths.Euler(0, 0, 90), 2 * DeltaTime));
        if (GameController.MissileLockSystem!.GetAction(mark.LockIndex, mark.LockID) == 1)
        {
            Etat = Thrown;
            Speed = GameController.TheHeros!.TransformDirection(new Vector3(0, 0, 400));
            Gravity = 70;
            // Step calls Fall after this, so the flight begins in the same step.
            Moving = true;
        }
        return c;
    }

    public void ExploseMe(Vector3 pos)
    {
        var p = (pos + Object.Position) / 2;
        GameController.myStructManager.insert_explosion(p, 0.1f, Vector3.Zero);
        GameController.InsertNewExplo(p with { Y = GroundAt(p) }, 2, 3);
        GameController.PlayExtra3D(p, GameController.GCO.SOUND_explo, 1, 0.5f + 0.5f * Dice.Next());
        GameController.Add_Score(50);
        GameController.InsertBonus(p, Dice.Next() > 0.5f ? BonusScript.BonusType.SHIELD : BonusScript.BonusType.LIFE, false);
        GameController.TheCameraScript.SetCameraChoc3D(p, 2, 2);
        Etat = Exploding;
        cs.ExplodeAllMeshFilterGROUND(new Color(0.2f, 0.2f, 0.2f));
        cs.ActiveNoneCollider();
        Cpt = WreckSteps;
    }
}
