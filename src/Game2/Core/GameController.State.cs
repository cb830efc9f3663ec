using System.Numerics;
using Tarvik.Engine;

namespace Tarvik;

/// <summary>What the robot, the enemies, the levels and the screens read and write of one another.</summary>
public sealed partial class GameController
{
    // ---------- phases ----------

    /// <summary>0 the phase's init is due, 1 it has not reported done, 2 the phase runs.</summary>
    public static ushort TypePhaseGame;
    public static bool InitPhaseGameDone;

    /// <summary>Set to end the phase, together with a positive <see cref="SpeedFade"/>.</summary>
    public static bool WantExit;
    public static bool QuittedGame;
    public static PHASE_GAME? overridePhase;

    /// <summary>Where the present phase leads, if not where its row says.</summary>
    internal static PHASE_GAME? NextPhase;

    /// <summary>Over everything; only its alpha changes.</summary>
    public static Color ColorFade = Color.Black;

    /// <summary>Alpha a second of real time: negative fades in, positive out.</summary>
    public static float SpeedFade;

    /// <summary>Frames and real seconds since the phase began.</summary>
    public static int VblCounter_Display;
    public static float VblCounterFloat;
    public static int AutomaticPause;
    public static int RefreshRate = 60;
    public static bool HasGameStarted { get; set; }

    /// <summary>Always on: its branches are the game.</summary>
    public static readonly bool TegraMode = true;

    /// <summary>Buttons that count in this frame, and those that count again only after their release.</summary>
    public static uint Joy;
    public static uint JoyRebond;

    // ---------- time ----------

    /// <summary>Seconds of this step, slowed down in slow motion and 0 in a pause: what moves uses it.</summary>
    public static float DeltaTimeFloat;

    /// <summary>Seconds of this step whatever slows the game: fades, menus and super weapons use it.</summary>
    public static float DeltaTimeFloatReal;
    public static float DeltaTimeMultiplicateur = 1;
    public static float TimeSpeed = 1.15f;
    public static bool TimeScaleHasChanged = true;
    public static bool SlowMotion;
    public static bool HalfSlowMotion;

    // ---------- campaign ----------

    /// <summary>10, 20 … 50 the main levels, 0 to 3 the stages in space between them, 100 all done, -1 no campaign.</summary>
    public static int J_Level;
    public static int Heros_Score;
    public static int Heros_Ranking;
    public static int Heros_Gold;
    public static int Heros_PowerUp;
    public static int Heros_Energy;
    public static int Heros_Energy_nb;
    public static int Heros_Shield;
    public static int Heros_Shield_nb;
    public static int Heros_Lock;
    public static int Heros_Lock_nb;
    public static int Heros_Skin_Defense;
    public static int Heros_Skin_Speed;
    public static int Heros_Skin_Weapon;
    public static readonly int[] Heros_Super_Weapon = new int[3];
    public static readonly bool[] NmiPresentation = new bool[32];
    public static bool GameIsAContinueGame;

    public static bool HasSuperWeapon => Array.Exists(Heros_Super_Weapon, left => left > 0);

    // ---------- the level being played ----------

    /// <summary>How far the robot has come, in thousandths of the path.</summary>
    public static int Heros_Progression;
    public static bool Heros_CanShoot;
    public static bool Heros_CanProcessBonus;

    /// <summary>Free flight without ground: the stages in space.</summary>
    public static bool Heros_Mode_ShootThemUp;
    public static bool Heros_Time_Is_On;

    /// <summary>Milliseconds.</summary>
    public static int Heros_TimeLeft;

    /// <summary>What the level began with.</summary>
    public static int Heros_TimeLeftRom;
    public static bool Heros_Draw_Overlay;
    public static bool Heros_Draw_Cinema;
    public static bool Heros_Draw_Weapon;
    public static bool Heros_Draw_Boss;
    public static int Heros_Arrow = -1;
    public static float Heros_Arrow_Cpt;
    public static float WrongWay_Cpt;
    public static int PowerUp_Delay;
    public static float DisplayCheckpointCpt;

    /// <summary>The level is won: pick-ups vanish, shots leave.</summary>
    public static bool KillBonus;
    public static float CptGO = 2;
    public static bool GoSoundFlag;
    public static int WarningMissile;
    public static int PresentationSpriteText = -1;
    public static float PresentationSlider;
    public static float HelpJoyBarCpt;
    public static int HelpJoyBarType;
    public static int HelpJoyBarFlag;

    public static int Hit_Flag;
    public static int Commentaire_Flag;
    public static int Commentaire_Cpt;
    public static int Hit_Bonus_Cpt;
    public static int Hit_Bonus_Cycle;

    // ---------- statistics of the level ----------

    public static int Heros_stat_nmi_total;
    public static int Heros_stat_nmi_destroyed;
    public static int Heros_stat_bonus_total;
    public static int Heros_stat_bonus_collected;
    public static int Heros_stat_shoot_total;
    public static int Heros_stat_shoot_hit;
    public static int Heros_stat_dodge_total;
    public static int Heros_stat_dodge_ok;
    public static float Heros_stat_shoot_in_progress;

    /// <summary>Every enemy shot in flight keeps it at 1.</summary>
    public static float Heros_stat_dodge_bullet_in_progress;
    public static bool Heros_stat_dodge_collision;
    public static short Heros_stat_dodge_last_direction;

    // ---------- boss ----------

    public static int BossEnergieMax;
    public static int BossEnergieCurrent;

    /// <summary>The sprite that names the boss in the display; -1 none, -100 the boss is destroyed.</summary>
    public static int BossSpr = -1;
    public static float BossEnergieDisplay;
    public static int BossEnergieDisplayImpact;

    // ---------- pace ----------

    public static float AttackGroundInProgress;
    public static float AttackGroundAdapative = 2;
    public static float AttackFlyAdapative = 1;
    public static float AttackLaserFlyAdapative = 4;
    public static float CoefDifAttackGround = 1;
    public static float CoefDifAttackFly = 1;
    public static float CoefDifAttackLaserFly = 1;

    public static int Global_Nb_Enemy;
    public static int Maximum_Nb_Enemy;
    public static int Enemy_Extern_Only;
    public static int Maximum_Nb_Enemy_Ground;
    public static int EnemyCounted;
    public static int EnemyCountedGround;
    public static int Global_Nb_Enenmy_Ground;
    public static readonly ushort[] List_Enemy_ID = new ushort[32];

    // An enemy that comes into play takes the next number; its parity says in which frames it does its heavier work.
    public static int OptimEnemy;
    public static int OptimLightCpt;
    public static int MultiOptimCpt;

    // ---------- ground sections, in thousandths of the path or -1 ----------

    public static int GroundZoneStart = -1;
    public static int GroundZoneCheckPoint = -1;
    public static int GroundZoneEnd = -1;
    public static int GroundNumero = -1;
    public static bool MustBeOnGround;

    // ---------- what stands on the level ----------

    public static TaggedObjectInfo[]? CurrentStaticAndDynamic;
    public static TaggedSpawnPointInfo[]? CurrentSpawnPoint;

    /// <summary>The place of each record's object in <see cref="DynamicObject"/>.</summary>
    public static int[]? StaticAndDynamicReferenceIndex;
    public static int[]? DebrisGeneratorIndex;
    public static int CurrentProgressionStaticDynamic;
    public static int TotalStaticDynamic;
    public static Color CurrentLevelTintExploded = new(0.7f, 0.7f, 0.7f);

    // Templates that the levels load beforehand; the play step pulses and moves the materials that their copies share.
    public static string? L2Derrick;
    public static string? L2Tanker;
    public static string? L3Rock1;
    public static string? L4Crystal;
    public static string? DefTurret;
    public static string? L5AlienDeco01;
    public static string? L5BlueStone;
    public static string? L5Base01;
    public static string? L5Base05;
    public static string? L5Base07;
    public static string? L5Base08;
    public static string? L5Castle;
    public static string? L5SkateBlock;
    public static string? L5SkateRing;

    // ---------- scene ----------

    public static SceneObject TheCamera = null!;
    public static CameraScript TheCameraScript = null!;
    public static SceneObject TheCamera2D = null!;
    public static SceneObject TheCameraPostEffect = null!;
    public static GetRenderTextureScript TheGetRenderTextureScript = null!;
    public static Light MainLight = null!;
    public static SceneObject? TheHeros;
    public static HeroScript? TheHeroScript;
    public static SceneObject? TheTerrain;
    public static TerrainScript? TheTerrainScript;
    public static LevelPathManager? pathManager;
    public static GroundGateScript? TheGroundGateScript;
    public static StructManager myStructManager = null!;
    public static LockSystem? MissileLockSystem;
    public static DebrisMeshGenerator? TheDMG;

    /// <summary>Camera-facing sprites among the things of the world: explosions, smoke, marks.</summary>
    public static SpriteRendererOstrel? SpriteEffect;
    public static SpriteRendererOstrel? SpriteOverlay;
    public static SpriteRendererOstrel? SpriteOverlay2;
    public static SpriteRendererOstrel? SpritePlanet;
    public static int SpriteOverlayMode = -1000;

    // ---------- atmosphere ----------

    public static SceneObject? SkySphere;
    public static Material? SkySphereMAT;
    public static Vector2 SkySphereUV;

    /// <summary>A flash of the whole sky that dies away.</summary>
    public static Color SkySphereAjoutColor = Color.Black;
    public static Color SkyColor;
    public static Color SkyColorDest;
    public static bool UpdateAtmosphere;
    public static float UpdateAtmosphereSpeed = 0.8f;
    public static Quaternion MainLightRotationTarget = Quaternion.Identity;
    public static Color MainLightColorTarget;
    public static float MainLightIntensity;
    public static float MainLightIntensityTarget;
    public static bool ModeClignoteLight;
    public static bool StatusClignoteLight;
    public static bool ThunderFlag;
    public static float ThunderDelay = 5;
    public static SceneObject? SnowSystem;
    public static float SnowAjout;
    public static float SnowIntensity;
    public static SceneObject? CendreSystem;
    public static float CendreAjout;
    public static float CendreIntensity;
    public static bool VentFlag;
    public static Vector2 VentUV;
    public static float VentSpeed;
    public static float VentSpeedDest;
    public static float VentDelay = 3;
    public static int VentChannel = -1;
    public static float LocalGlowCpt;
    public static float LocalLanterneCpt;
    public static float LocalLanterneIntensity = 1;
    public static float LocalLanterneIntensityDest = 1;
    public static Vector2 SkateBlocUV;
    public static Vector3 LensFlarePosition;
    public static bool EnableFog;
    public static readonly int[] ProgressionFogColor = new int[1000];
    public static readonly int[] ProgressionFogNearFar = new int[1000];
    public static int ProgressionFogIndex = -1;
    public static Color CurrentColorFog = Color.White;
    public static Color OriginalAmbient;
    public static Color OriginalFog;

    // ---------- screen ----------

    public static int OriginalScreenX;
    public static int OriginalScreenY;
    public static int ScreenResolutionChanged;
    public static int CurrentScreenResolution;
    public static bool AndroidTV;
    public static float AndroidTVOverscan = 1;
    public static float AndroidTVOverscanOffsetPixelX;
    public static float AndroidTVOverscanOffsetPixelY;
}
