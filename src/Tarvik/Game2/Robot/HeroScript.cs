using System.Numerics;
using Tarvik.Engine;
using static Tarvik.HeroScript.StateRobot;

namespace Tarvik;

/// <summary>
/// The player's robot: a state machine that flies along the path, fights on foot, rides and fires. Here are its fields;
/// the frame itself is in the file named after it, and each kind of state has one of its own.
/// </summary>
public sealed partial class HeroScript : Component, IActor
{
    // ---------- state machine ----------

    public static event Action<StateRobot>? OnPlayerStateChange;

    private StateRobot playerState;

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

    // ---------- the body ----------

    public SceneObject? Chest;
    public SceneObject? Weapon;

    /// <summary>The hips.</summary>
    public SceneObject? Bassin;

    // ---------- motion ----------

    /// <summary>In its own axes, z ahead.</summary>
    public Vector3 Speed;

    /// <summary>What it cruises at.</summary>
    public float CurrentMaxSpeedZ = 250;
    public Quaternion CurrentOrientation = Quaternion.Identity;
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
    public float TheTD;
    public float TheTR;

    /// <summary>Ground enemies in reach raise it in each of their steps.</summary>
    public float EnemyAreClose;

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

    // ---------- mounts and weapons ----------

    public bool OnGround;
    public bool OnBike;
    public bool OnBuggy;
    public bool OnSkate;
    public bool OnTourelle;

    /// <summary>How far the turret's barrel is raised.</summary>
    public float TourrelRotX;

    /// <summary>Seconds since the last heavy missile was seen, counted down from 2.</summary>
    public float TourelleMissileInProgress;
    public float PlasmaGunEnergy;

    /// <summary>The icon that shines in the weapon menu; 3 leads back.</summary>
    public int CurrentWeaponChoice;

    /// <summary>Milliseconds.</summary>
    public int Booster_Energy;

    // ---------- arena ----------

    public bool ModeBoss;
    public float PivotBossRayon;

    // ---------- the words at the beginning of a level ----------

    /// <summary>Milliseconds.</summary>
    public int IntroText_cpt;
    public int IntroText_phase;
    public int IntroText_voice;

    // ---------- what others call ----------

    public void SetEngine(bool v) => throw new NotImplementedException();

    public SceneObject? GetChild(string name) => Object.Find(name);

    public void CopyPathData(ref MovementPathData dest) => dest = pathData;

    public void local_init_debut_level(int n) => throw new NotImplementedException();

    public void free_heros() => throw new NotImplementedException();

    public void StartIce() => throw new NotImplementedException();

    public void StopIce() => throw new NotImplementedException();

    /// <summary>A ring was flown through.</summary>
    public void Active_Booster(Vector3 pos, Quaternion q, float pathdistance) => throw new NotImplementedException();

    /// <summary>Parks the camera beside the path while the robot passes by itself. False if it can't be now.</summary>
    /// <param name="start">Where the camera stands, in thousandths of the path.</param>
    /// <param name="progressionend">Where the shot ends.</param>
    public bool SetCameraGameWatcher(int start, int progressionend, Vector3 offset, int UData) => throw new NotImplementedException();

    public void ForceGameCamera() => throw new NotImplementedException();

    public void SelectWeapon() => throw new NotImplementedException();

    public void SetWeaponChoice(int choice) => CurrentWeaponChoice = choice;

    public void DrawFleche() => throw new NotImplementedException();

    public void SetPlasmaGun(bool mode, float energy) => throw new NotImplementedException();

    public int PlasmaGunInUse() => throw new NotImplementedException();

    public void SetBossMode(Vector3 pivot, float maxup, float maxdown, Quaternion q, float maxangle, float rayon, float lookh, bool lateral, bool limitlateral) => throw new NotImplementedException();

    public void InsertChopper(int progression) => throw new NotImplementedException();

    public void InsertBuggy(int progression) => throw new NotImplementedException();

    public void InsertSkate(int progression) => throw new NotImplementedException();

    public bool choisi_etat_introduction_boss() => throw new NotImplementedException();

    public void choisi_etat_introduction_gagne() => throw new NotImplementedException();

    public void choisi_etat_flying() => throw new NotImplementedException();

    public void choisi_etat_takeoff() => throw new NotImplementedException();

    public void choisi_etat_ride_bike() => throw new NotImplementedException();

    public void choisi_etat_slide_bike(int dir) => throw new NotImplementedException();

    public void choisi_etat_ride_buggy() => throw new NotImplementedException();

    public void choisi_etat_ride_skate() => throw new NotImplementedException();

    public void choisi_etat_ride_tourrelle(SceneObject? g) => throw new NotImplementedException();

    public void PlayStageMusic(bool cont) => throw new NotImplementedException();
}
