using System.Numerics;
using Tarvik.Engine;
using static Tarvik.GameController;

namespace Tarvik;

/// <summary>
/// The player's robot: a state machine that flies along the path, fights on foot, rides and fires. Here is what all of
/// them share; the frame itself is in the file of that name, and each kind of state has a file with all that only it needs.
/// </summary>
public sealed partial class HeroScript : Component, IActor
{
    // Units: distances in world units, speeds in units a second, angles in degrees.

    public const float MinDistanceRamasse = 50;

    /// <summary>On foot, targets are looked for within so many degrees.</summary>
    public const float MinAngle = 60;

    /// <summary>Fists and feet reach so far.</summary>
    public const float MinDistanceKick = 40;
    public const int CAMERA_3D_LAYER_MASK = 9;

    public static event Action<StateRobot>? OnPlayerStateChange;

    // ---------- the body ----------

    public SceneObject go = null!;
    public ClipPlayer anime = null!;
    private ChangeShaderCollider cs = null!;
    private AudioSource laudio = null!;

    // Where pack and rifle hang.
    private SceneObject DummyChest = null!;
    private SceneObject DummyWeapon = null!;

    /// <summary>The hips.</summary>
    public SceneObject Bassin = null!;
    public SceneObject Chest = null!;

    /// <summary>The sphere with which it touches things.</summary>
    private float Radius = 1;
    private Vector3 Center;
    private SceneObject? TheShield;
    private ShieldEffectScript? TheShieldScript;

    /// <summary>Of the pieces into which it bursts.</summary>
    public Color TintExplose = new(0.2f, 0.2f, 0.2f);

    // ---------- the state ----------

    public StateRobot playerState;

    public StateRobot PlayerState
    {
        get => playerState;
        set
        {
            playerState = value;
            OnPlayerStateChange?.Invoke(value);
        }
    }

    /// <summary>The state's step or side.</summary>
    public int Cpt;

    /// <summary>What the state remembers. Each kind of state has its own names for them; its entry says what they begin with.</summary>
    public readonly float[] VarF = new float[8];
    public readonly int[] VarI = new int[8];

    /// <summary>Seconds in the state.</summary>
    private ref float StateTime => ref VarF[0];

    // ---------- motion ----------

    /// <summary>In its own axes, z ahead.</summary>
    public Vector3 Speed;

    /// <summary>What it cruises at.</summary>
    public float CurrentMaxSpeedZ = 250;

    /// <summary>A better pack is faster.</summary>
    private float JetCoefSpeed = 0.85f;

    /// <summary>The height of the ground below.</summary>
    private float BaseY;
    private float HerosGravity;

    /// <summary>How the body leans and rolls against <see cref="CurrentOrientation"/>.</summary>
    private Vector3 ExtraRotation;
    private Vector3 PosExtraRotation;
    public Quaternion CurrentOrientation = Quaternion.Identity;

    /// <summary>Where it turns on the ground and riding.</summary>
    private Quaternion RunDirection = Quaternion.Identity;
    public MovementPathData pathData;
    public MovementPathData pathDataInFront;

    /// <summary>Its place in the cross-section of the path: x and y to the nearer edges, z and w as parts of the radii.</summary>
    public Vector4 pathRelativeXY;
    public Vector4 LaggyHeropathRelativeXY;

    /// <summary>Where enemies aim: a little behind the robot.</summary>
    public Vector3 LaggyHeroPosition;

    /// <summary>While positive, the robot steers itself toward the path so far ahead; in an arena, toward its middle.</summary>
    public float AutoPilotZ;
    public float Percent_Progression;

    /// <summary>The seconds of its last step, slowed and not.</summary>
    public float TheTD;
    public float TheTR;

    /// <summary>Ground enemies in reach raise it in each of their steps.</summary>
    public float EnemyAreClose;
    private Vector3 PosAim;

    /// <summary>Milliseconds for which it counts as attacking.</summary>
    public int Action_Offensive;

    // ---------- what carries it ----------

    /// <summary>It or what it rides touches the ground.</summary>
    private bool FeetOnGround;
    public bool OnGround;
    public bool OnBike;
    public bool OnBuggy;
    public bool OnSkate;
    public bool OnTourelle;

    // ---------- short questions ----------

    /// <summary>Neither a scene nor ice holds it back.</summary>
    private bool MayAct => Heros_CanShoot && HeroFrozen <= 0;

    private bool IsRiding => OnBike || OnBuggy || OnSkate || OnTourelle;

    public bool IsOnFoot => OnGround && !IsRiding;

    private bool IsFrozen => HeroFrozen > 0;

    private Vector3 WorldVelocity => Vector3.Transform(Speed, CurrentOrientation);

    /// <summary>The clip that the state waits for is over.</summary>
    private bool ClipEnded => !anime.IsPlaying;

    private static float Chance() => SeededRandom.Shared.Next();

    private static bool IsEvery(int frames) => VblCounter_Display % frames == 0;

    /// <summary>Short, and less than three times a second: for flashes in close-ups, where the robot fills the picture.</summary>
    private static bool IsPulse => VblCounter_Display % 24 < 4;

    private static bool IsOddFrame => (VblCounter_Display & 1) != 0;
}
