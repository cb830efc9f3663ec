using System.Numerics;
using Tarvik.Engine;

namespace Tarvik;

/// <summary>The buggy of the third level, with a twin cannon. It feels the ground with each of its wheels.</summary>
public sealed class BuggyScript : Mount
{
    /// <summary>Seconds from one shot to the next; the cannon is pushed back as long.</summary>
    private const float Reload = 0.2f;

    private static readonly string[] Wheels = ["LFTire", "RFTire", "RBTire", "LBTire"];

    public SceneObject Window = null!;

    /// <summary>The highest ground under the wheels.</summary>
    public float AverageBaseY;
    public Vector3 AverageNormalGround = Vector3.UnitY;

    /// <summary>How the ground rises from the rear wheels to the front ones.</summary>
    public Vector3 LookVector = new(0, 0, 25);

    /// <summary>Degrees that the front wheels are turned.</summary>
    public float Volant;

    /// <summary>Degrees that the wheels have rolled.</summary>
    public float Roue;

    /// <summary>Seconds until the cannon can fire again.</summary>
    public float ReloadCpt;

    /// <summary>How hard the wheels shake.</summary>
    public float Amorto;

    /// <summary>Where the wheels sit at rest: front left, front right, rear right, rear left.</summary>
    public readonly Vector3[] LocalRoue = new Vector3[4];

    private readonly SceneObject[] wheels = new SceneObject[4];
    private Material dusty = null!;
    private readonly float[] heights = new float[4];
    private SceneObject TheCannon = null!;

    private SceneObject RoueAVG => wheels[0];

    private SceneObject RoueAVD => wheels[1];

    private SceneObject RoueARD => wheels[2];

    private SceneObject RoueARG => wheels[3];

    /// <summary>Where the cannon sits at rest.</summary>
    private Vector3 Recoil;

    protected override AudioClip EngineClip => GameController.GCO.SOUND_engine;

    protected override AudioClip SkidClip => GameController.GCO.SOUND_slide;

    protected override float EngineVolume => 0.5f;

    protected override HeroScript.StateRobot RidingState => HeroScript.StateRobot.ETAT_ROBOT_STATIC_BUGGY;

    public override void Init(int romprog)
    {
        base.Init(romprog);
        Window.LocalRotation = Maths.Euler(-60, 0, 0);
        Volant = Roue = Amorto = ReloadCpt = 0;
        for (int i = 0; i < wheels.Length; i++) wheels[i].LocalPosition = LocalRoue[i];
        TheCannon.LocalPosition = Recoil;
        RotateRoue(0);
    }

    public void BuggyExplode(Vector3 sp, bool explode) => Explode(sp, explode);

    public void FreeBuggy() => Free();

    /// <param name="n">Degrees.</param>
    public void RotateRoue(float n)
    {
        Roue = (Roue + n) % 360;
        var roll = Maths.AngleAxis(Roue, Vector3.UnitX);
        var steered = Maths.AngleAxis(Volant, Vector3.UnitY) * roll;
        RoueAVG.LocalRotation = RoueAVD.LocalRotation = steered;
        RoueARD.LocalRotation = RoueARG.LocalRotation = roll;
    }

    /// <summary>Both barrels.</summary>
    /// <param name="sound">Not used.</param>
    public void CannonFire(int force, int sound)
    {
        for (int side = -10; side <= 10; side += 20)
        {
            if (GameController.GetGreenBulletFromPool() is not { } bullet) break;
            bullet.SetActiveWithChildren(true);
            bullet.GetComponent<HeroBulletScript>()!.Init(
                TheCannon.TransformPoint(new Vector3(side, 0, 0)), TheCannon.Rotation, force, 2000, sound, 1,
                GameController.Heros_Skin_Weapon);
        }
        ReloadCpt = Reload;
    }

    /// <summary>Shakes the wheels and measures the ground below them.</summary>
    public void CalculAverageBasey(float tf)
    {
        var terrain = GameController.TheTerrainScript!;
        for (int i = 0; i < wheels.Length; i++)
        {
            heights[i] = terrain.GetBaseY(wheels[i].Position);
            wheels[i].LocalPosition = LocalRoue[i] + new Vector3(0, SeededRandom.Shared.Next() * 5 * tf * Amorto * 0.1f, 0);
        }
        LookVector = new Vector3(0, (heights[0] + heights[1] - heights[2] - heights[3]) / 2, 25);
        AverageBaseY = MathF.Max(MathF.Max(heights[0], heights[1]), MathF.Max(heights[2], heights[3]));
        var across = Vector3.Normalize(new Vector3(30, heights[1] - heights[0], 0));
        var back = Vector3.Normalize(new Vector3(30, heights[2] - heights[0], -40));
        AverageNormalGround = Maths.NormalizeOrZero(Vector3.Cross(across, back));
    }

    protected override void Awake()
    {
        base.Awake();
        Window = Object.Find("Window")!;
        TheCannon = Object.Find("Cannon")!;
        Recoil = TheCannon.LocalPosition;
        for (int i = 0; i < wheels.Length; i++)
        {
            wheels[i] = Object.Find(Wheels[i])!;
            LocalRoue[i] = wheels[i].LocalPosition;
        }
        dusty = RoueARD.GetComponentInChildren<MeshRenderer>()!.SharedMaterials[0];
        GameController.BlowSand(dusty);
    }

    protected override void LateStep() => Advance();

    protected override void Prepare(float dt)
    {
        GameController.BlowSand(dusty);
        CalculAverageBasey(dt);
        TheCannon.LocalPosition = Recoil + new Vector3(0, 0, -50 * ReloadCpt);
        ReloadCpt = MathF.Max(ReloadCpt - dt, 0);
    }

    protected override void TakeRider() => Robot.choisi_etat_ride_buggy();

    protected override Vector3 FollowRider(Vector3 p, float dt)
    {
        if (Etat == IsRidden)
        {
            Window.LocalRotation = Quaternion.Identity;
            RotateRoue(dt * Robot.Speed.Z * 2);
        }
        else
        {
            Window.LocalRotation = Maths.Blend(Window.LocalRotation, Quaternion.Identity, 2 * dt);
        }
        CurrentOrientation = Robot.Object.Rotation;
        return Robot.Object.Position;
    }

    protected override float WreckHeight(Vector3 p) => AverageBaseY;

    protected override void DrawShadow(Vector3 p) => EffectSprites.DrawShadow(p, 40, 0.5f, above: 6);

    protected override void Smoke(float scale, Vector3 drift)
    {
        Puff(RoueARD.Position, scale, drift);
        Puff(RoueARG.Position, scale, drift);
    }
}
