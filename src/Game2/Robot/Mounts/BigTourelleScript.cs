using System.Numerics;
using Tarvik.Engine;

namespace Tarvik;

/// <summary>
/// The heavy gun that the robot can man. Heavy missiles rise far ahead and fly at it one after another; when the last one
/// is gone, the robot leaves it.
/// </summary>
public sealed class BigTourelleScript : LevelActor
{
    private const int Waits = 0, IsManned = 1, IsOver = 2;
    private const int Missiles = 20;
    private const float MissileEvery = 2.5f;
    private const float Reach = 100;

    /// <summary>From farther away nobody comes on foot.</summary>
    private const float Walk = 1000;

    public SceneObject TheCannon = null!;

    /// <summary>1 after a shot.</summary>
    public float recoil;

    /// <summary>Brightness of the muzzle's flash.</summary>
    public float recoillight;

    /// <summary>1 when the turret was hit; it shoves the barrel back.</summary>
    public float recoilimpact;

    /// <summary>Where the flash is, in the barrel's frame.</summary>
    public Vector3 OffsetFlash = new(0, 8.5f, 60);

    /// <summary>Heavy missiles still to come.</summary>
    public int TotalMissile;

    private readonly List<Collider> standBodies = [];
    private MeshRenderer body = null!;
    private Light l = null!;
    private int Etat;

    /// <summary>Of the barrel, at rest.</summary>
    private Quaternion OriginalRot;
    private Vector3 OriginalPosition;

    private float DelayMissile;

    /// <summary>The way that the missiles come from.</summary>
    private Quaternion PathQuaternion = Quaternion.Identity;
    private bool CurrentVisibility = true;

    /// <param name="indx">Its place among the level's records.</param>
    /// <param name="deb">Not used.</param>
    public override void Init(int indx, int deb)
    {
        cs.ResetGlobalVar();
        index = indx;
        if (AppearWithFade)
        {
            cs.SetVisible(false);
            cs.ActiveNoneCollider();
        }
        alpha = AppearWithFade ? 0 : 1;
        Etat = Waits;
        recoil = recoillight = recoilimpact = 0;
        CurrentVisibility = true;
        TotalMissile = Missiles;
        // Its lamps are dark.
        foreach (var material in body.SharedMaterials) material.Color = Color.Black;
    }

    /// <summary>It stands there for the robot to man it.</summary>
    public bool IsFree => Object.IsActive && Etat == Waits;

    /// <summary>
    /// The rider sits in the middle of it: hidden, it doesn't fill his view. What it stands on goes with it, and lets shells through
    /// that leave low over its deck.
    /// </summary>
    public void SetVisibilityTourelle(bool f, Quaternion path)
    {
        PathQuaternion = path;
        if (f == CurrentVisibility) return;
        CurrentVisibility = f;
        body.Enabled = f;
        if (Tarvik2Levels.Current?.TurretStand is not { } under || World.Find(under) is not { } stand) return;
        if (stand.GetComponent<MeshRenderer>() is { } look) look.Enabled = f;
        stand.GetComponentsInChildren(standBodies);
        foreach (var collider in standBodies) collider.Enabled = f;
    }

    public void Shoot()
    {
        if (GameController.GetGreenBulletFromPool() is not { } shell) return;
        shell.SetActiveWithChildren(true);
        shell.GetComponent<HeroBulletScript>()!.InitBigBullet(
            TheCannon.TransformPoint(new Vector3(0, 5, 20)), TheCannon.Rotation, 20, 4096, 0, 2);
        recoil = recoillight = 1;
        GameController.TheCameraScript.SetCameraChocHautBas(1, 8);
        l.Color = Color.White;
        l.Enabled = true;
        var robot = GameController.TheHeros!.Position;
        GameController.PlayExtra3D(robot, GameController.GCO.SOUND_bullet, 1.5f, 1);
        GameController.PlayExtra3D(robot, GameController.GCO.SOUND_choc2, 0.7f, 0.4f);
        GameController.Start_Shoot_Accuracy(2);
    }

    public void TheEnd()
    {
        Etat = IsOver;
        SetVisibilityTourelle(true, Quaternion.Identity);
    }

    private readonly MountMark mark = new();

    public BigTourelleScript() => AppearWithFade = true;

    protected override void Awake()
    {
        cs = new ChangeShaderCollider(Object, "tourelle", 0, ChangeShaderCollider.ShaderType.LITEDDIFFUSE);
        body = Object.GetComponent<MeshRenderer>()!;
        TheCannon = Object.Find("Dummy")!;
        OriginalRot = TheCannon.Rotation;
        OriginalPosition = TheCannon.Position;
        l = Object.GetComponentInChildren<Light>()!;
        l.Enabled = false;
    }

    protected override void Step()
    {
        if (GameController.CurrentStaticAndDynamic![index].endingPercentage * 1000 < GameController.Heros_Progression)
        {
            Object.SetActiveWithChildren(false);
            return;
        }
        if (AppearWithFade)
        {
            FadeIn();
            return;
        }
        float dt = GameController.DeltaTimeFloat;
        switch (Etat)
        {
            case Waits:
                WaitForRobot();
                break;
            case IsManned:
                FollowAim(dt);
                SendMissiles(dt);
                if (recoil > 0) Flash(dt);
                break;
            default:
                l.Enabled = false;
                TheCannon.SetPose(
                    Vector3.Lerp(TheCannon.Position, OriginalPosition, Math.Clamp(dt, 0, 1)),
                    Maths.Blend(TheCannon.Rotation, OriginalRot, dt));
                break;
        }
    }

    private void WaitForRobot()
    {
        var robot = GameController.TheHeros!.Position;
        var here = Object.Position;
        // A wreck of a robot that drifts by stays where it is.
        if (GameController.Heros_Energy < 1 || !GameController.TheHeroScript!.OnGround) return;
        // The level opens the way once it has seen the robot stand. Manned before that, the turret would keep it waiting for ever.
        if (GameController.GroundZoneCheckPoint != -1) return;
        // Nor one that is choosing a weapon: time would stay slow for good.
        if (GameController.SlowMotion || GameController.HalfSlowMotion) return;
        float way = Vector2.Distance(new Vector2(robot.X, robot.Z), new Vector2(here.X, here.Z));
        if (way < Walk) GameController.TheHeroScript.WaitingTurret = this;
        mark.Draw(here + new Vector3(0, 110, 0));
        if (way >= Reach) return;
        Etat = IsManned;
        GameController.TheHeroScript.choisi_etat_ride_tourrelle(Object);
        OriginalPosition = TheCannon.Position;
        DelayMissile = 0;
    }

    private void FollowAim(float dt)
    {
        TheCannon.Rotation = Maths.Blend(TheCannon.Rotation, GameController.TheHeros!.Rotation, 8 * dt);
        float back = 20 * recoil;
        if (recoilimpact > 0 && recoil < 0.1f)
        {
            back = 40 * recoilimpact;
            recoilimpact -= recoilimpact * Math.Clamp(2 * dt, 0, 1);
            if (recoilimpact < 0.01f) recoilimpact = 0;
        }
        else
        {
            recoilimpact = 0;
        }
        TheCannon.Position = OriginalPosition + TheCannon.TransformDirection(new Vector3(0, 0, -back));
    }

    private void SendMissiles(float dt)
    {
        if (GameController.Heros_Energy < 1 || !GameController.TheHeroScript!.Touchable || TotalMissile < 1) return;
        DelayMissile -= dt;
        if (DelayMissile >= 0) return;
        shoot_missile();
        DelayMissile += MissileEvery;
    }

    public void shoot_missile()
    {
        if (GameController.GetMissileBoss1FromPool() is not { } missile) return;
        var random = SeededRandom.Shared;
        var pos = TheCannon.Position
            + Vector3.Transform(new Vector3(random.Range(-5000, 5000), random.Range(200, 5000), random.Range(6000, 8000)), PathQuaternion);
        pos.Y = GameController.TheTerrainScript!.GetBaseY(pos);
        missile.SetActiveWithChildren(true);
        missile.GetComponent<Boss1MissileScript>()!.Init(
            pos, Maths.LookRotation(Vector3.UnitY, Vector3.UnitZ), HitForce.Flames | 10, 2, random.Range(1400, 3000), 12, Vector3.Zero);
        TotalMissile--;
    }

    private void Flash(float dt)
    {
        l.Color = new Color(recoillight, recoillight, recoillight);
        recoil -= recoil * Math.Clamp(4 * dt, 0, 1);
        recoillight -= recoillight * Math.Clamp(8 * dt, 0, 1);
        if (recoillight > 0)
        {
            var sprites = GameController.SpriteEffect!;
            sprites.SetRenderingParametersIndex(EffectList.Shining);
            var light = new Color(recoillight, recoillight, recoillight, recoillight);
            sprites.Insert3DSprite(TheCannon.TransformPoint(OffsetFlash), recoillight + 2, light, SeededRandom.Shared.Range(0, 360), 13);
        }
        if (recoil >= 0.05f) return;
        recoil = recoillight = 0;
        l.Enabled = false;
    }
}
