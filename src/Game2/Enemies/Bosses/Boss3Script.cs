/*
 * Scripts one boss on top of GroundBoss: overrides hand over its clips, part names and numbers,
 * while Attack plays its three attacks. Init starts a fight and expects Awake to have run, since
 * the guns are looked up there. Attack gets the number of the attack, its running time and the
 * length of the step, and ends each attack with Rest. The inherited Cpt picks the gun in one
 * attack and counts stamps in the others, so each must start with it at 0.
 */
using System.Numerics;
using Tarvik.Engine;
using Wrap = Tarvik.Engine.WrapMode;

namespace Tarvik;

/// <summary>
/// The boss of the third level: the town's gate on the legs of a heron. Its towers are guns, its furnace throws balls of
/// green fire, and it kicks with both legs at once.
/// </summary>
public sealed class Boss3Script : GroundBoss
{
    // Its clips.
    private const string ANIME_arrive = "arrival", ANIME_static = "idle", ANIME_walk = "walk", ANIME_mort = "dead", ANIME_encaisse_gauche = "hit1",
        ANIME_encaisse_droit = "hit2", ANIME_encaisse_centre = "hit3", ANIME_shoot1 = "shoot1", ANIME_shoot2 = "shoot2", ANIME_shoot3 = "shoot3",
        ANIME_parade = "block";

    /// <summary>Of each gun.</summary>
    private static readonly Vector3 Muzzle = new(0, 0, -20);

    private SceneObject GunD = null!;
    private SceneObject GunG = null!;

    protected override (string, Vector3, Vector3)[] WeakPoints =>
    [
        ("tete", new(0, 0, -300), new(0, 0, -100)),
        ("jambe3 G", new(0, -50, -400), new(0, -50, -100)),
        ("jambe3 D", new(0, -50, -400), new(0, -50, -100)),
    ];

    protected override Clip[] Clips =>
    [
        new(ANIME_arrive, Wrap.Once, 0.6f), new(ANIME_static, Wrap.Loop), new(ANIME_walk, Wrap.Loop), new(ANIME_mort, Wrap.ClampForever, 0.4f),
        new(ANIME_encaisse_gauche, Wrap.Once), new(ANIME_encaisse_droit, Wrap.Once), new(ANIME_encaisse_centre, Wrap.Once),
        new(ANIME_shoot1, Wrap.ClampForever), new(ANIME_shoot2, Wrap.ClampForever), new(ANIME_shoot3, Wrap.ClampForever), new(ANIME_parade, Wrap.ClampForever),
    ];

    protected override string[] Loose { get; } = ["BULLS D", "BATTLEMENTS", "BULLS G", "FRIEZE", "ARCH", "BARREL D", "JAW", "BARREL G"];

    protected override int Label => 164;

    protected override string Idle => ANIME_static;

    protected override string Walking => ANIME_walk;

    protected override string[] Hits { get; } = [ANIME_encaisse_centre, ANIME_encaisse_droit, ANIME_encaisse_gauche];

    protected override string[] Attacks { get; } = [ANIME_shoot1, ANIME_shoot2, ANIME_shoot3];

    protected override string Guard => ANIME_parade;

    protected override string Death => ANIME_mort;

    protected override string Pelvis => "bassin";

    /// <summary>
    /// BeginAt adds this to the height of the home, and Appear closes the gap while its time runs
    /// to 5: at 2.5 the boss is still 300 below.
    /// </summary>
    protected override float StartsAt => -600;

    protected override Color HitColor => new(1, 0.7f, 0, 2);

    protected override Stamp[] Stamps { get; } = [new(6, true, 1, 0.7f), new(7, false, 1, 0.7f)];

    public void Init(Vector3 pos)
    {
        // BeginAt comes second, so the object ends up at its starting point 600 below pos,
        // wherever Begin has left it.
        Begin(pos, 300, -300, 0.8f, 500, 150);
        BeginAt(pos);
    }

    protected override void Awake()
    {
        base.Awake();
        GunD = Part("gun D");
        GunG = Part("gun G");
    }

    protected override void Attack(int n, float t, float dt)
    {
        Touchable = t >= 2;
        TurnRate = t < 3 ? 5 : Committed;
        switch (n)
        {
            case 0:
                Announce(GunD.TransformPoint(Muzzle), 0.5f - t);
                Announce(GunG.TransformPoint(Muzzle), 0.5f - t);
                // IsDue stands last, so its clock runs only inside this half second. With steps of
                // 0.03 it comes due every 0.12, which gives about four shots.
                if (t is > 0.5f and < 1 && IsDue(0.1f, dt)) Shoot();
                if (t > 2) Rest();
                break;
            case 1:
                // The target lies 70 percent of the way from its home to the robot. Leap is true
                // from 0.38 until 1.3, and the kick hurts only then.
                if (Leap(t, 0.7f, 0.8f)) SetVirtualCollision((CenterOf(1) + CenterOf(2)) / 2, HitForce.Flames | 15, 50);
                if (t > 1.5f || HasImpacted) Rest();
                break;
            default:
                // Cpt lets each stamp fall once: it goes to 1 at 0.66 and to 2 at 2.4. The balls
                // fly between the two, until 2.
                if ((Cpt == 0 && t >= 0.66f) || (Cpt == 1 && t >= 2.4f))
                {
                    Cpt++;
                    GameController.PlayExtra3D(P, GameController.GCO.SOUND_choc, 1, 0.8f);
                    Shake(P, 8, 4);
                }
                if (Cpt == 1 && t < 2 && IsDue(0.2f, dt)) ThrowBall();
                if (t > 3) Rest();
                break;
        }
    }

    /// <summary>
    /// Each call moves the clock on, so call it once a step at most. What exceeds the interval is
    /// dropped, not carried over.
    /// </summary>
    private bool IsDue(float every, float dt)
    {
        BeatTime += dt;
        if (BeatTime <= every) return false;
        BeatTime = 0;
        return true;
    }

    /// <summary>The guns take turns.</summary>
    private void Shoot()
    {
        // Without a bullet it leaves before Cpt flips: the same gun tries again, but after another
        // full interval, because IsDue has already reset the clock.
        if (GameController.GetRedBulletFromPool() is not { } bullet) return;
        bullet.SetActiveWithChildren(true);
        var gun = Cpt == 0 ? GunD : GunG;
        Cpt = 1 - Cpt;
        var muzzle = gun.TransformPoint(Muzzle);
        // The shot leans 0.8 of the way from the boss's own facing to the robot: with the robot 50
        // degrees aside it leaves at about 40.
        var aim = Maths.Blend(Object.Rotation, Maths.LookRotation(RobotPosition - muzzle), 0.8f);
        bullet.GetComponent<BulletScript>()!.InitBoss(muzzle, aim, HitForce.Throws | HitForce.Flames | 8, 1000, -1, 1, 2, 30);
        FlashOfShot(muzzle);
        GameController.PlayExtra3D(muzzle, GameController.GCO.SOUND_bullet_enemy, 0.7f, 0.5f);
    }

    private void ThrowBall()
    {
        if (GameController.FromDynamic(GameController.IndexAsteroid, 8) is not { } ball) return;
        // The point is given in the axes of the pelvis, so the ball starts from wherever the
        // animation has carried it.
        var from = PelvisObject.TransformPoint(new Vector3(0, 0, -50));
        ball.GetComponent<Boss3BallScript>()!.Init(from, 0.5f + 0.5f * Any, HitForce.Flames | 10);
        ball.SetActiveWithChildren(true);
        GameController.PlayExtra3D(from, GameController.GCO.SOUND_rlaunch, 1, 1);
    }
}
