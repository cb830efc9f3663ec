using System.Numerics;
using Tarvik.Engine;
using static Tarvik.GameController;

namespace Tarvik;

/// <summary>
/// The player's robot: a state machine that flies along the path, fights on foot, rides and fires. Here is what it knows;
/// the frame itself is in the file of that name, and each kind of state has a file of its own.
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

    // The robot's own buttons.
    public const uint BUTTON_A = 1;
    public const uint BUTTON_B = 2;
    public const uint BUTTON_C = 4;
    public const uint BUTTON_UP = 8;
    public const uint BUTTON_DOWN = 16;
    public const uint BUTTON_LEFT = 32;
    public const uint BUTTON_RIGHT = 64;
    public const uint BUTTON_TL = 256;
    public const uint BUTTON_TR = 512;

    public static event Action<StateRobot>? OnPlayerStateChange;
    public static event Action? OnEMPBlastStart;
    public static event Action? OnEMPBlastEnd;
    public static event Action? OnSkarnWrathStart;
    public static event Action? OnSkarnWrathEnd;

    // ---------- the body ----------

    public SceneObject go = null!;
    public ClipPlayer anime = null!;
    private float[] AnimeSpeed = [];
    private bool AnimePaused;
    private bool SoundPaused;

    /// <summary>The glow of the jets.</summary>
    private Light? light;
    private Color lightbasecolor;
    private int cptlightchange;
    private bool EngineIsOn;
    private ChangeShaderCollider cs = null!;
    private AudioSource laudio = null!;

    // Where pack and rifle hang.
    private SceneObject DummyChest = null!;
    private SceneObject DummyWeapon = null!;
    private SceneObject LHand = null!;
    private SceneObject Head = null!;
    private SceneObject FootL = null!;
    private SceneObject FootR = null!;

    /// <summary>The hips.</summary>
    public SceneObject Bassin = null!;
    public SceneObject Chest = null!;
    public SceneObject Weapon = null!;

    /// <summary>How a weapon lies in the hand.</summary>
    private Vector3 WeaponOffset;
    private SceneObject? PlasmaGun;
    private PlasmaGunScript? ThePlasmaGunScript;
    private TrailRenderer? FootLTrail;
    private TrailRenderer? FootRTrail;
    private bool BoosterTrail;

    /// <summary>The sphere with which it touches things.</summary>
    private float Radius = 1;
    private Vector3 Center;
    private SceneObject? TheShield;
    private ShieldEffectScript? TheShieldScript;
    private SceneObject? GroundVortex;

    /// <summary>What its jets blow away to all sides when it comes down and when it leaves the ground.</summary>
    private SceneObject? LiftOffDust;
    private GroundVortexScript? GVs;
    private readonly SceneObject?[] TheCannon = new SceneObject?[2];
    private DynamicMesh Fleche = null!;
    private Material FlechMat = null!;

    /// <summary>The muzzle flash by rifle: its colour and where it is.</summary>
    private readonly Color[] ColorFlare = [new(1, 1, 0.2f), new(1, 0.5f, 0.2f), new(0.5f, 0.7f, 1), new(1, 0.5f, 0.7f)];
    private readonly Vector3[] OffsetFlare = [new(0.5f, -9.826f, 3), new(0.5f, -10.826f, 3), new(0.5f, -10.826f, 3), new(0.5f, -10.826f, 3)];

    /// <summary>Of the pieces into which it bursts.</summary>
    public Color TintExplose = new(0.2f, 0.2f, 0.2f);
    public ChopperScript? TheChopperScript;
    public BuggyScript? TheBuggyScript;
    public SkateScript? TheSkateScript;
    public BigTourelleScript? TheTourelleScript;

    /// <summary>The one that waited for the robot last.</summary>
    public BigTourelleScript? WaitingTurret;
    private HeroIceScript? TheHeroIceScript;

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

    /// <summary>What the state remembers; its entry says what it begins with.</summary>
    public readonly float[] VarF = new float[8];
    public readonly int[] VarI = new int[8];

    /// <summary>Seconds of walking: after a while it runs.</summary>
    private float CptBeforeRunning;

    /// <summary>Seconds of walking back since the last dash.</summary>
    public float CptBeforeDashArriere;

    /// <summary>Seconds for which it stands ready to strike.</summary>
    private float StaticFightCpt;
    private float WatchDogRun;

    /// <summary>Milliseconds in which a second push of the stick makes a dash, and its direction.</summary>
    private int CptCourse;
    private int CptCourseDirection = -1;

    /// <summary>The blow of the row, whether the player wants the next one, and whether this one struck.</summary>
    private int NumeroKick;
    private bool WantEnchainement;
    private bool EnchainementCollided;
    private bool LastWasKick = true;

    /// <summary>The blow has shaken the camera.</summary>
    private bool HeatWaveFlag;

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

    /// <summary>The stick: right and back are positive.</summary>
    private float AccLeftRight;
    private float AccUpDown;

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
    private int StageLevel;

    /// <summary>The seconds of its last step, slowed and not.</summary>
    public float TheTD;
    public float TheTR;

    /// <summary>Ground enemies in reach raise it in each of their steps.</summary>
    public float EnemyAreClose;
    private Vector3 PosAim;

    // ---------- fight ----------

    /// <summary>Milliseconds.</summary>
    public int Invicible;

    /// <summary>Milliseconds for which it counts as attacking.</summary>
    public int Action_Offensive;
    public bool Touchable;
    public float MinDistanceOffensive = 1000;

    /// <summary>Volleys fired with the present power.</summary>
    public int Powerup_Tir;

    // The colour in which the whole robot flashes; a negative red means none.
    public float Flat_R = -1;
    public float Flat_G;
    public float Flat_B;

    /// <summary>Seconds of ice.</summary>
    public float HeroFrozen;

    // The smoke that follows it: steps left, kind and speed upwards.
    private int Smoke_Cpt;
    private int Smoke_Type;
    private int Smoke_Gravity;
    private int Time_Out_Cpt;

    /// <summary>It died because the time ran out.</summary>
    public bool Mort_Par_Timeout { get; private set; }

    /// <summary>Somebody stands ahead; he is near enough for a blow.</summary>
    private bool Valid_GROUND_TARGET;
    private bool Valid_GROUND_TARGET_punch;
    private int index_GROUND_TARGET;
    private int id_GROUND_TARGET;

    /// <summary>At whom the blows are aimed, or -1.</summary>
    private int index_GROUND_TARGET_lock_on = -1;
    private int id_GROUND_TARGET_lock_on = -1;
    private Quaternion q_GROUND_TARGET = Quaternion.Identity;
    private float q_GROUND_ORIENTATION_COEF;

    /// <summary>It or what it rides touches the ground.</summary>
    private bool FeetOnGround;

    // ---------- mounts and weapons ----------

    public bool OnGround;
    public bool OnBike;
    public bool OnBuggy;
    public bool OnSkate;
    public bool OnTourelle;

    /// <summary>0 to 4, or -1 while it can't drive.</summary>
    private int BikeGear = -1;
    private int BuggyGear = -1;

    /// <summary>How far the bike rears up, 0 to 1.</summary>
    private float BikeRoueArriere;

    /// <summary>How the buggy lies on the ground.</summary>
    private Quaternion BuggyRotation = Quaternion.Identity;

    /// <summary>Seconds since a wall was touched, counted down.</summary>
    private float BuggyLateralCollision;

    /// <summary>How far the turret's barrel is raised, -20 to 200.</summary>
    public float TourrelRotX;

    /// <summary>Seconds since the last heavy missile was seen, counted down from 2.</summary>
    public float TourelleMissileInProgress;

    /// <summary>How far up the tube's side the skate is, -1 to 1.</summary>
    private float SkareRotateZ;

    /// <summary>-1 no shoulder cannons, 0 they come, 1 they fire, 2 they leave.</summary>
    private int CannonEtat = -1;
    private float CannonCpt;
    private float CannonDuree;
    public float PlasmaGunEnergy;
    private int WeaponChoice = -1;

    /// <summary>The icon that shines in the weapon menu; 3 leads back.</summary>
    public int CurrentWeaponChoice;

    /// <summary>Milliseconds.</summary>
    public int Booster_Energy;
    private Vector3 BoosterPos;
    private Quaternion BoosterQuat = Quaternion.Identity;
    private float BoosterDistance;
    private float BoosterText;

    /// <summary>1 while the camera stands beside the path; until which thousandth; and what the level says about the shot.</summary>
    private int CameraWatcherCpt;
    private int CameraWatcherProgressionEnd;
    public int UserData;

    // ---------- the words at the beginning of a level ----------

    /// <summary>Milliseconds.</summary>
    public int IntroText_cpt;
    public int IntroText_phase;
    public int IntroText_voice = -1;

    // ---------- the sphere with which blows hit ----------

    private SceneObject? VC;
    private VirtualCollisionScript? VCs;
    private int VirtualCollisionTimeoutCpt;
    private bool VirtualHasRun;

    // ---------- buttons ----------

    /// <summary>What counts in this step, and what counts again only after its release.</summary>
    private uint Joy;
    private uint JoyRebond;

    // Two presses of a direction within a fifth of a second make a roll.
    private int DoubleLeftCpt;
    private int DoubleRightCpt;
    private bool DoubleLeft;
    private bool DoubleRight;
    private bool DoubleLeftRebond;
    private bool DoubleRightRebond;

    // ---------- short questions ----------

    /// <summary>Neither a scene nor ice holds it back.</summary>
    private bool MayAct => Heros_CanShoot && HeroFrozen <= 0;

    private bool IsRiding => OnBike || OnBuggy || OnSkate || OnTourelle;

    public bool IsOnFoot => OnGround && !IsRiding;

    private bool IsFrozen => HeroFrozen > 0;

    private Vector3 WorldVelocity => Vector3.Transform(Speed, CurrentOrientation);

    /// <summary>The clip that the state waits for is over.</summary>
    private bool ClipEnded => !anime.IsPlaying;

    private bool Pressed(uint button) => (Joy & button) != 0;

    /// <summary>A press that was used counts again only after the button was let go.</summary>
    private void Consume(uint button) => JoyRebond |= button;

    private bool UsePress(uint button)
    {
        if (!Pressed(button)) return false;
        Consume(button);
        return true;
    }

    private void Flash(float red, float green, float blue) => (Flat_R, Flat_G, Flat_B) = (red, green, blue);

    private static float Chance() => SeededRandom.Shared.Next();

    private static bool IsEvery(int frames) => VblCounter_Display % frames == 0;

    /// <summary>Short, and less than three times a second: for flashes in close-ups, where the robot fills the picture.</summary>
    private static bool IsPulse => VblCounter_Display % 24 < 4;

    private static bool IsOddFrame => (VblCounter_Display & 1) != 0;
}
