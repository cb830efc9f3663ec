/*
 * Builds the robot from its scene object and from templates, sets it up for a level and takes it
 * apart again, and also switches its jets and plays its voice. Awake has to run first, because
 * local_init_debut_level uses the clip player and the shader helper made there. That method puts
 * the robot on the path, then begins the introduction and takes the aim from the resulting pose.
 * free_heros leaves the fields of the parts null, and Awake is what fills them.
 */
using System.Numerics;
using Tarvik.Engine;
using static Tarvik.GameController;

namespace Tarvik;

// Made with its parts, put on the path at each level's start, taken apart at its end.
public sealed partial class HeroScript
{
    /// <summary>Where pack and rifle are put before they are hung up.</summary>
    private static readonly Vector3 ChestPlace = new(0, 1.29f, -0.71f);
    private static readonly Vector3 WeaponPlace = new(4.25f, -3.17f, 1.06f);

    /// <summary>The arrow is drawn over everything else.</summary>
    private const int ArrowQueue = 4000;

    /// <summary>
    /// Heros_Skin_Speed is the index, so it must lie between 0 and 3. Skin 0 turns the dash speed
    /// of 200 into 170.
    /// </summary>
    private static readonly float[] JetCoefBySkin = [0.85f, 0.9f, 0.95f, 1];

    protected override void Awake()
    {
        go = Object;
        laudio = Object.GetComponent<AudioSource>() ?? throw Missing("sound source");
        laudio.SpatialBlend = 0;
        DummyChest = Part("Chest");
        DummyWeapon = Part("Rifle");
        LHand = Part("LHand");
        Head = Part("Head");
        Bassin = DummyChest.Parent!;
        Chest = Templates.Need($"Chest{Heros_Skin_Speed}Prefab", ChestPlace);
        Weapon = Templates.Need($"Rifle{Heros_Skin_Weapon}Prefab", WeaponPlace);
        Chest.SetParent(DummyChest);
        Weapon.SetParent(DummyWeapon);
        WeaponOffset = Weapon.Position - DummyWeapon.Position;
        // Comes after pack and rifle are hung on, so that the list takes in their components too.
        Object.GetComponentsInChildren(body);
        // The plasma gun is optional. It is switched on only while its script is looked up, then
        // waits switched off and without a parent.
        if (DynamicObject[IndexPlasmaGun] is { } gun)
        {
            PlasmaGun = gun;
            gun.SetParent(null);
            gun.SetActiveWithChildren(true);
            ThePlasmaGunScript = gun.GetComponentInChildren<PlasmaGunScript>();
            gun.SetActiveWithChildren(false);
        }
        cs = new ChangeShaderCollider(Object, "heros", 0, ChangeShaderCollider.ShaderType.LITEDDIFFUSESPECULAR, true);
        light = Object.GetComponentInChildren<Light>();
        if (light != null) lightbasecolor = light.Color;
        anime = Object.GetComponentInChildren<ClipPlayer>() ?? throw Missing("clip player");
        // SetEngine returns early when nothing changes, so this must be true for a first
        // SetEngine(false) to reach light and shader.
        EngineIsOn = true;
        SetUpClips();
        CurrentOrientation = Object.Rotation;
        FootL = Part("LFoot");
        FootR = Part("RFoot");
        FootLTrail = FootL.GetComponentInChildren<TrailRenderer>();
        FootRTrail = FootR.GetComponentInChildren<TrailRenderer>();
        ShowTrails(false);
        TheShield = Templates.Need(GCO.ShieldherosPrefab, Vector3.Zero);
        TheShieldScript = TheShield.GetComponent<ShieldEffectScript>() ?? throw Missing("shield");
        TheShieldScript.Owner = Object;
        TheShieldScript.IsHero = true;
        // Without a sphere, Radius and Center keep the values they had.
        if (Object.GetComponentInChildren<SphereCollider>() is { } sphere) (Radius, Center) = (sphere.Radius, sphere.Center);
        GroundVortex = Templates.Need(GCO.GroundVortexPrefab, Vector3.Zero);
        GVs = GroundVortex.GetComponent<GroundVortexScript>();
        LiftOffDust = Templates.Need("LiftOffDustPrefab", Vector3.Zero);
        LiftOffDust.SetActiveWithChildren(false);
        for (int i = 0; i < TheCannon.Length; i++)
        {
            TheCannon[i] = Templates.Need(GCO.HeroCannonPrefab, Vector3.Zero);
            TheCannon[i]!.SetActiveWithChildren(false);
        }
        MakeArrow();
    }

    protected override void Start() => cptlightchange = 0;

    /// <summary>The robot enters a level.</summary>
    /// <param name="n">The level as <see cref="J_Level"/> tells it.</param>
    public void local_init_debut_level(int n)
    {
        StageLevel = n;
        EnemyAreClose = 0;
        MinDistanceOffensive = 1000;
        Speed = ExtraRotation = PosExtraRotation = Vector3.Zero;
        CurrentMaxSpeedZ = 250;

        ForgetTouches();
        Smoke_Cpt = UserData = Invicible = Action_Offensive = Booster_Energy = Time_Out_Cpt = Powerup_Tir = CptCourse = 0;
        ModeBoss = Mort_Par_Timeout = FeetOnGround = false;
        OnGround = OnBike = OnBuggy = OnSkate = OnTourelle = false;
        HeroFrozen = Percent_Progression = BikeRoueArriere = PlasmaGunEnergy = BaseY = BoosterText = HerosGravity = 0;
        TheTourelleScript = null;
        TheHeroIceScript = null;
        TheBuggyScript = null;
        TheSkateScript = null;
        TheChopperScript = null;
        // Only the references are dropped here, so that the next SetVirtualCollision takes a
        // sphere from the pool. Stopping and hiding the old one is the work of
        // ReleaseVirtualCollision, which free_heros calls.
        VC = null;
        VCs = null;
        VirtualCollisionTimeoutCpt = 0;
        BikeGear = BuggyGear = index_RAMASSE = -1;
        ForgetButtons();

        TheCameraScript.SetCameraReference(Object);
        TheCameraScript.CameraMode = CameraScript.Free;
        TheCameraScript.SetCameraPosRot(Vector3.Zero, Quaternion.Identity);
        Heros_CanShoot = false;

        // A continued game begins a little before its checkpoint.
        float start = GameIsAContinueGame ? (DataOption.AutoSaveProgression - 2) / 1000f : 0;
        pathData.indexToLeftPathPlane = 0;
        // A saved progression of 250 gives a start of 0.248. Both path records are put there
        // before the robot takes its place and orientation from the plane.
        pathManager!.CalculatePathPlaneAtPathPercentage(ref pathData, start, 0);
        pathManager.CalculatePathPlaneAtPathPercentage(ref pathDataInFront, start, 0);
        CurrentOrientation = pathData.pathPlane.localToWorldRotation;
        Object.SetPose(pathData.pathPlane.planeCenter, CurrentOrientation);
        pathRelativeXY = LaggyHeropathRelativeXY = Vector4.Zero;
        LaggyHeroPosition = Object.Position;
        AutoPilotZ = 0;

        choisi_etat_introduction();
        anime.Sample();
        // Needs the pose set above: the aim lies 300 ahead of the robot in its own axes.
        PosAim = Object.TransformPoint(new Vector3(0, 0, 300));
        PlayStageMusic(false);

        // Left over from the last level, a target in reach could turn the first press of the
        // button into a blow instead of a shot.
        Valid_GROUND_TARGET = Valid_GROUND_TARGET_punch = AnimePaused = SoundPaused = false;
        CameraWatcherCpt = 0;
        CannonEtat = -1;
        TheTD = TheTR = 0;
        JetCoefSpeed = JetCoefBySkin[Heros_Skin_Speed];
        DoubleLeftRebond = DoubleRightRebond = false;
        cs.SetShader(ChangeShaderCollider.ShaderType.ORIGINAL, Color.White, true);
    }

    /// <summary>The level ends: what the robot made is destroyed, what it took from pools stays there.</summary>
    public void free_heros()
    {
        IntroText_voice = -1;
        ReleaseVirtualCollision(true);
        if (TheShieldScript != null) TheShieldScript.Owner = null;
        ThePlasmaGunScript = null;
        TheShieldScript = null;
        Destroy(ref TheShield);
        Destroy(ref GroundVortex);
        Destroy(ref LiftOffDust);
        GVs = null;
        for (int i = 0; i < TheCannon.Length; i++) Destroy(ref TheCannon[i]);
        Weapon?.SetParent(null);
        // The plasma gun came from DynamicObject and was not made here, so it is only unhooked and
        // forgotten, while pack and rifle are destroyed.
        PlasmaGun?.SetParent(null);
        Chest?.SetParent(null);
        Destroy(ref Weapon!);
        Destroy(ref LHand!);
        Destroy(ref FootL!);
        Destroy(ref FootR!);
        Destroy(ref Chest!);
        Destroy(ref Bassin!);
        Destroy(ref Head!);
        PlasmaGun = null;
        // Bassin is the parent of this dummy, which went with it; only the reference is left to
        // clear.
        DummyChest = null!;
    }

    // ---------- small services ----------

    public SceneObject? GetChild(string name) => Object.Find(name);

    /// <summary>A thing that begins to follow the path does so from the robot's place.</summary>
    public void CopyPathData(ref MovementPathData dest) => dest = pathData;

    // ---------- jets ----------

    /// <summary>The glow of the jets.</summary>
    private Light? light;
    private Color lightbasecolor;
    private int cptlightchange;
    private bool EngineIsOn;
    private TrailRenderer? FootLTrail;
    private TrailRenderer? FootRTrail;
    private bool BoosterTrail;

    public void SetEngine(bool v)
    {
        if (v == EngineIsOn) return;
        EngineIsOn = v;
        if (light != null) light.Enabled = v;
        cs.SetVisibleEngine(v);
    }

    private void ShowTrails(bool show)
    {
        // The trails are optional; BoosterTrail records what was asked for even without them.
        if (FootLTrail != null) FootLTrail.Enabled = show;
        if (FootRTrail != null) FootRTrail.Enabled = show;
        BoosterTrail = show;
    }

    /// <summary>
    /// A missing part stops the building at once and is named in the error, rather than turning up
    /// later as a null.
    /// </summary>
    private SceneObject Part(string name) => Object.Find(name) ?? throw Missing($"part \"{name}\"");

    private ContentException Missing(string what) => new($"The robot \"{Object.Name}\" has no {what}.");

    /// <summary>
    /// Taking the field by reference lets it be cleared in the same call. A thing that is null or
    /// already destroyed is only cleared, so a part may come after the one on which it hung.
    /// </summary>
    private static void Destroy(ref SceneObject? thing)
    {
        // A part goes with the one on which it hangs.
        if (thing is { IsAlive: true }) thing.DestroyAtOnce();
        thing = null;
    }

    /// <summary>Plays on the robot's own source: one voice at a time.</summary>
    private void Say(AudioClip clip, float pitch = 1)
    {
        // The new clip takes the place of the one playing. The volume is read each time, so a
        // changed setting counts from the next voice on.
        laudio.Clip = clip;
        laudio.Loop = false;
        laudio.Volume = DataOption.SfxVolume;
        laudio.Pitch = pitch;
        laudio.Play();
    }

    /// <summary>
    /// Lets the running voice finish; the new clip is dropped, not queued.
    /// </summary>
    private void SayIfSilent(AudioClip clip)
    {
        if (!laudio.IsPlaying) Say(clip);
    }
}
