/*
 * Drives a tower whose two LaserScripts act as one weapon: they fire together, and both stop as
 * soon as either reports AllTimeCollided. Step leads the tower from standing through smoking to
 * Retire. While it stands and has faded in, ControlFire times the shots with Cptf, and Spin turns
 * the tower whether it fires or not. Damage enters through ApplyDamage, which either shakes the
 * tower or bursts it, and bursting or retiring silences both beams.
 */
using System.Numerics;

namespace Tarvik;

/// <summary>A tower that turns two short beams round and round, over whoever comes near.</summary>
public sealed class ToweLaserScript : RockActor
{
    private const float Reach = 2500;
    private const int Burns = 0x80;

    private const float PresentedFrom = 470;

    private LaserScript TheLaserScript1 = null!;
    private LaserScript TheLaserScript2 = null!;

    /// <summary>Seconds for which both beams have been out.</summary>
    private float Cptf;

    /// <summary>Number of the picture that presents it.</summary>
    public int SprName = 17;
    public int Force = 10;

    protected override void Awake()
    {
        base.Awake();
        TheLaserScript1 = Laser("LaserEnemy1");
        TheLaserScript2 = Laser("LaserEnemy2");
    }

    public override void Init(int idx, int deb) => Init(idx, deb, false);

    public void Init(int idx, int deb, bool debug)
    {
        base.Init(idx, deb);
        StopLasers();
        // A tower already passed when it is woken doesn't count toward the total of enemies.
        if (!IsPassed) GameController.Heros_stat_nmi_total++;
    }

    protected override void Step()
    {
        // Only a quiet, intact tower may skip a step. A flash, a shake or a wreck's countdown has
        // to run in each one.
        if (Etat == Intact && FlashCpt == 0 && ChocY <= 0 && IsOthersTurn) return;
        if (IsPassed || Etat == Finished)
        {
            Retire();
            return;
        }
        if (Etat == Exploding)
        {
            // Tested before the countdown, so a Cpt of 16 smokes at 16 and at 8. At 0 the state
            // turns to Finished, and a later step retires it.
            if (Cpt % 8 == 0) Smoke(Object.Position, Radius * 0.02f);
            if (--Cpt == 0) Etat = Finished;
            mark.GiveBack();
            return;
        }
        bool armed = (IsInZone || !GameController.MustBeOnGround) && CanBeLocked && alpha >= 1;
        if (AppearWithFade)
        {
            if (FadeIn()) StopLasers();
        }
        else
        {
            ControlFire(armed);
        }
        Spin();
        EndFlash();
        Shake();
        OfferLock(armed, 0.5f);
    }

    public override void ApplyDamage(ColInfo data)
    {
        if (Etat != Intact || Live <= 0) return;
        // Hurt tells whether this hit finishes it. If not, ChocY above 0 starts the shake and also
        // keeps Step from skipping.
        if (Hurt(data)) ExploseMe(data.pos, true);
        else ChocY = 5;
    }

    public override void ExploseMe(Vector3 pos, bool withscore)
    {
        base.ExploseMe(pos, withscore);
        StopLasers();
        if (withscore) GameController.Heros_stat_nmi_destroyed++;
    }

    protected override void Retire()
    {
        StopLasers();
        base.Retire();
    }

    private void ControlFire(bool armed)
    {
        var p = Object.Position;
        // Reach only decides when it fires; the beams themselves are sent out to 400.
        bool inRange = IsVisible && Vector3.Distance(p, GameController.TheHeros!.Position) < Reach && InCamera(p).Z > 50;
        if (!armed || !inRange || GameController.Heros_Energy < 1)
        {
            Cptf = 0;
            return;
        }
        var head = ChildrenRotate ?? Object;
        if (Hero.Touchable && !GameController.NmiPresentation[SprName]) Present(head.Position);
        if (TheLaserScript1.Busy() || TheLaserScript2.Busy())
        {
            Cptf = 0;
            if (TheLaserScript1.AllTimeCollided() || TheLaserScript2.AllTimeCollided()) StopLasers();
            return;
        }
        // Counts only while neither beam is busy, which leaves a pause of just over 0.25 s between
        // shots. With steps of 0.1 s it fires on the third.
        Cptf += DeltaTime;
        if (Cptf <= 0.25f) return;
        GameController.PlayExtra3D(head.Position, GameController.GCO.SOUND_electro, 1, 1.5f);
        TheLaserScript1.Fire(400, 100, Force | Burns, false);
        TheLaserScript2.Fire(400, 100, Force | Burns, false);
        Cptf = 0;
    }

    /// <summary>From the robot's side: all round it stands what would hide it.</summary>
    private void Present(Vector3 head)
    {
        var way = (GameController.TheHeros!.Position - head) with { Y = 0 };
        // The camera stands 470 from the head toward the robot, but at most 0.8 of the way. With
        // the robot 1000 off that is 470; at 500 the cap makes it 400.
        var from = head + way * MathF.Min(PresentedFrom / way.Length(), 0.8f);
        if (!GameController.TheCameraScript.SetCameraJumper(from - new Vector3(0, 70, 0), head - new Vector3(0, 45, 0), SprName, null, 0, 36)) return;
        // Black before the night sky: a lamp beside the camera shows it.
        GameController.myStructManager.insert_light(Vector3.Lerp(head, from, 0.5f) + new Vector3(0, 60, 0), 1, 0.8f, 0.7f, 2.6f, 700, 0.3f);
    }

    private void StopLasers()
    {
        TheLaserScript1.Stop();
        TheLaserScript2.Stop();
    }

    /// <summary>
    /// Called from Awake, so a model that lacks either beam fails there and not at its first shot.
    /// </summary>
    private LaserScript Laser(string name) =>
        Object.Find(name)?.GetComponentInChildren<LaserScript>()
            ?? throw new InvalidOperationException($"{Object.Name} has no laser \"{name}\".");
}
