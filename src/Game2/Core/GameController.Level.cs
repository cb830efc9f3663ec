/*
 * Builds a level for the game phase and takes it down again. init_game prepares campaign, camera
 * and overlay and calls Init_Level, which resets the shared state through Init_level_Common, has
 * LevelSetup build the content and then adds the robot. free_game destroys the objects, drops the
 * static references and restores clock, light and camera for the pages that follow. The two work
 * on the same static fields, so whatever a level newly puts there needs a reset on building and a
 * release in free_game.
 */
using System.Numerics;
using Tarvik.Engine;
using Blending = Tarvik.SpriteRenderer.Blending;
using CameraType = Tarvik.SpriteRenderer.CameraType;

namespace Tarvik;

// How a level is built and taken down. Nothing of it stays but the campaign and the level's statistics.
public sealed partial class GameController
{
    /// <summary>
    /// The field of view that free_game hands back to the camera, so that later pages don't inherit
    /// the level's.
    /// </summary>
    private const float NormalFieldOfView = 36;

    public static void init_game()
    {
        HasGameStarted = false;
        // Removing first keeps the handler subscribed just once, even if this runs twice without
        // free_game between; removing one that isn't there does nothing.
        OnGameStart -= OnGameStartEvent;
        OnGameStart += OnGameStartEvent;
        AutomaticPause = 0;
        // A level that is entered without a campaign gets a new one.
        if (Heros_Energy < 1)
        {
            // Init_Debut_Game puts J_Level at the start of the campaign, so the chosen level is
            // kept aside: entering level 20 without energy would otherwise play level 10.
            int level = J_Level;
            Init_Debut_Game(false);
            J_Level = level;
        }
        UpdateAtmosphere = true;
        UpdateAtmosphereSpeed = 0.8f;
        VblCounter_Display = 0;
        MaterialManager.ResetMaterialManager();
        TheCameraScript.InitRenderTexture();
        TheGetRenderTextureScript.Init(false);
        PreInstallSpriteOverlay(J_Level);
        TouchControlUI.ChangeButtonMode(CombatButtonMode.Tarvik2Air);
        try
        {
            // Only damaged content is caught below; any other exception goes on to the caller. A
            // throw skips the end of Init_Level, where InitPhaseGameDone is set, so the handler
            // sets it instead.
            Init_Level();
        }
        catch (InvalidDataException e)
        {
            Log.Error($"[GameController] The level can't be played, its content is damaged: {e.Message}");
            InitPhaseGameDone = true;
        }
        PauseScript.BackHasBeenPressed = false;
        PauseScript.CanPause = true;
        QuittedGame = false;
        DataOption.DifficultyLevelAdapative = 0;
    }

    /// <summary>
    /// The order matters: the common reset comes before the level's content, and the robot before
    /// the sky, which may take its position.
    /// </summary>
    public static void Init_Level()
    {
        RenderSettings.Ambient = OriginalAmbient;
        RenderSettings.FogColor = OriginalFog;
        RenderSettings.Fog = false;
        NbDynamicObject = 0;
        // Must come before Build: it empties pools, terrain, fog and counts, and would wipe
        // whatever the level had put there.
        Init_level_Common();
        if (Tarvik2Levels.Current is { } level) LevelSetup.Build(level);
        // The defence skin picks the template: 2 gives "Robot2Prefab". There must be one for each
        // value the skin can take, as the next line uses the result without a check.
        TheHeros = Templates.Instantiate($"Robot{Heros_Skin_Defense}Prefab")!;
        TheHeroScript = TheHeros.GetComponent<HeroScript>()!;
        TheHeroScript.local_init_debut_level(J_Level);
        if (SkySphere is { } sky)
        {
            // A continued game puts the sky where it was at the checkpoint; otherwise it starts
            // centred on the robot.
            sky.Position = GameIsAContinueGame ? DataOption.AutoSavePosSky : TheHeros.Position;
            SkySphereMAT = sky.GetComponentInChildren<Renderer>()!.SharedMaterials[0];
        }
        // Whatever may burst is cut now, not in play.
        while (TheDMG!.DoGeneration())
        {
        }
        // The menus' worlds shine over some levels only.
        if (SpritePlanet == null) GCO.planetlevel0.PutAway();
        TouchControls.PutAway();
        Graphics.PrepareForPlay();
        TheCamera.GetComponent<Camera>()!.ClearMode = ClearMode.DepthOnly;
        ColorFade.A = 1;
        SpeedFade = -0.4f;
        // Set last, as it tells that everything above is ready.
        InitPhaseGameDone = true;
    }

    /// <summary>What all levels have: pools and renderers, and every count at its beginning.</summary>
    public static void Init_level_Common()
    {
        ThunderFlag = false;
        ThunderDelay = 5;
        CurrentLevelTintExploded = new Color(0.7f, 0.7f, 0.7f);
        // A fresh generator for each level; Init_Level runs it until nothing is left to cut, and
        // free_game lets it go.
        TheDMG = new DebrisMeshGenerator(500, 64);
        TheGroundGateScript = null;
        Array.Fill(EnemyTypeDebris, -1);
        ModeClignoteLight = StatusClignoteLight = false;
        GCO.CompteurClignote = 0;
        VentFlag = false;
        VentUV = Vector2.Zero;
        VentSpeed = VentSpeedDest = 0;
        VentDelay = 3;
        VentChannel = -1;

        SpriteEffect = TheCamera.AddComponent<SpriteRendererOstrel>();
        SpriteEffect.Initialize(
            CameraType.CameraType3DUniverseSpace,
            256,
            [new(Blending.Alpha, 2003, true), new(Blending.Additive, 2101, true), new(Blending.Subtractive, 2100, true), new(Blending.Additive, 2004, true)],
            2);
        SpriteEffect.AddInfo(effectsSpriteInfo.spriteInfo, [GCO.effectstex0]);
        AddOverlay2();
        FillPools();
        MissileLockSystem = new LockSystem();
        MissileLockSystem.ClearAllLock();

        Array.Clear(List_Enemy_ID);
        // The cast is needed for type inference: a bare -1 is an int and doesn't fit an array of
        // short.
        Array.Fill(PoolEnemyType, (short)-1);
        // Only forgets the references. Destroying the enemies is the work of free_game, through
        // Empty, so that has to run before the next level is built.
        Array.Clear(PoolEnemy);
        Global_Nb_Enemy = Maximum_Nb_Enemy = Enemy_Extern_Only = Maximum_Nb_Enemy_Ground = 0;
        EnemyCounted = EnemyCountedGround = Global_Nb_Enenmy_Ground = 0;
        KillBonus = false;
        ResetPlayFlags();
        ResetStatistics();
        GameScript.ResetIndex();
        ForgetPlacement();
        TheTerrain = null;
        TheTerrainScript = null;
        SnowSystem = CendreSystem = null;
        SnowAjout = SnowIntensity = CendreAjout = CendreIntensity = 0;
        GroundZoneStart = GroundZoneEnd = GroundZoneCheckPoint = GroundNumero = -1;
        MustBeOnGround = false;
        AttackGroundInProgress = 0;
        EnableFog = false;
        ProgressionFogIndex = -1;
        Array.Fill(ProgressionFogColor, -1);
        Array.Fill(ProgressionFogNearFar, -1);
        IndexVirtualCollision = 0;
        SlowMotion = HalfSlowMotion = false;
        WantExit = false;
    }

    /// <summary>
    /// Reads Heros_Score at its end, so the campaign must be in place, new or continued, before a
    /// level is built.
    /// </summary>
    private static void ResetPlayFlags()
    {
        Heros_Progression = 0;
        Heros_PowerUp = 0;
        Heros_Mode_ShootThemUp = Heros_Time_Is_On = false;
        Heros_Draw_Overlay = Heros_Draw_Cinema = Heros_Draw_Weapon = Heros_Draw_Boss = false;
        Heros_Arrow = -1;
        PowerUp_Delay = 0;
        DisplayCheckpointCpt = 0;
        CptGO = 2;
        GoSoundFlag = false;
        WarningMissile = 0;
        PresentationSpriteText = -1;
        HelpJoyBarCpt = HelpJoyBarType = HelpJoyBarFlag = 0;
        Hit_Flag = Commentaire_Flag = Hit_Bonus_Cycle = 0;
        Commentaire_Cpt = Hit_Bonus_Cpt = 0;
        BossSpr = -1;
        BossEnergieDisplay = 0;
        BossEnergieDisplayImpact = 0;
        // The display starts at the campaign's score instead of 0, so a campaign continued with
        // 5000 points shows 5000.
        GCO.Heros_Score_Display = Heros_Score;
    }

    /// <summary>
    /// Called on building a level and not on taking it down, so the figures of the level just
    /// played outlast free_game and can still be read on the pages after it.
    /// </summary>
    private static void ResetStatistics()
    {
        Heros_stat_nmi_total = Heros_stat_nmi_destroyed = Heros_stat_bonus_total = Heros_stat_bonus_collected = 0;
        Heros_stat_shoot_total = Heros_stat_shoot_hit = Heros_stat_dodge_total = Heros_stat_dodge_ok = 0;
        Heros_stat_shoot_in_progress = Heros_stat_dodge_bullet_in_progress = 0;
        Heros_stat_dodge_collision = false;
        Heros_stat_dodge_last_direction = 0;
    }

    /// <summary>
    /// Called at both ends of a level: on building, so that nothing old is used, and on taking
    /// down, so that the static fields don't keep the level's data in memory.
    /// </summary>
    private static void ForgetPlacement()
    {
        CurrentStaticAndDynamic = null;
        CurrentSpawnPoint = null;
        StaticAndDynamicReferenceIndex = null;
        DebrisGeneratorIndex = null;
        CurrentProgressionStaticDynamic = TotalStaticDynamic = 0;
    }

    // ---------- the end of a level ----------

    public static void free_game()
    {
        // Parts that may be missing are released with null checks or through Remove, so a level
        // whose build broke off half way can be taken down as well. Heros_Energy is left alone,
        // because ChooseAfterPlay tells a win from a loss by it.
        HasGameStarted = false;
        OnGameStart -= OnGameStartEvent;
        Graphics.EndPlay();
        StopMusicNow();
        StopAllSFX();
        VentChannel = -1;
        AutomaticPause = 0;
        PauseScript.BackHasBeenPressed = PauseScript.CanPause = false;
        PauseScript.PauseStatus = 0;

        myStructManager.FreeAll();
        // The script frees what it holds before its object is destroyed, and both references are
        // dropped only after that.
        TheHeroScript?.free_heros();
        TheHeros?.DestroyAtOnce();
        TheHeros = null;
        TheHeroScript = null;
        Remove(ref TheTerrain);
        TheTerrainScript = null;
        TheGroundGateScript = null;
        Remove(ref SnowSystem);
        Remove(ref CendreSystem);
        Empty(PoolEnemy, PoolEnemy.Length);
        // Only the first NbDynamicObject places are emptied, so the count may be zeroed only after
        // this call.
        Empty(DynamicObject, NbDynamicObject);
        NbDynamicObject = 0;
        Empty(PoolVirtualCollision, PoolVirtualCollision.Length);
        MissileLockSystem?.ClearAllLock();
        MissileLockSystem = null;
        pathManager = null;
        Remove(ref SkySphere);
        SkySphereMAT = null;
        afterglow = default;
        GCO.SwitchLensFlare(false);
        TheCamera.GetComponent<Camera>()!.ClearMode = ClearMode.SolidColor;
        ForgetPlacement();
        TheDMG?.DoneWithAllDebris();
        TheDMG = null;

        // Undoes slow motion, or a level left in the middle of it would pass its altered clock on
        // to the next page.
        DeltaTimeMultiplicateur = 1;
        Clock.TimeScale = TimeSpeed;
        TimeScaleHasChanged = true;
        SlowMotion = HalfSlowMotion = false;
        RenderSettings.Ambient = OriginalAmbient;
        RenderSettings.FogColor = OriginalFog;
        RenderSettings.Fog = false;
        RenderSettings.Look = new Look();
        // Static references would keep these objects reachable after the level, so they are
        // dropped before ReleaseAssets.
        L2Derrick = L2Tanker = L3Rock1 = L4Crystal = DefTurret = L5AlienDeco01 = L5BlueStone = null;
        L5Base01 = L5Base05 = L5Base07 = L5Base08 = L5Castle = L5SkateBlock = L5SkateRing = null;

        TheCameraScript.FreeRenderTexture();
        TheGetRenderTextureScript.Free();
        TheCameraScript.SetCameraFree(NormalFieldOfView);
        SpriteEffect?.DestroyAtOnce();
        SpriteEffect = null;
        SpritePlanet?.DestroyAtOnce();
        SpritePlanet = null;
        RemoveOverlay2();
        PreInstallSpriteOverlay(-1);
        MaterialManager.ResetMaterialManager();
        // Last, when the objects and renderers that used the assets are gone.
        ReleaseAssets();
    }

    /// <summary>
    /// Taken by reference, so that the caller's own field or array place becomes null. Null is
    /// accepted, and a second call does nothing.
    /// </summary>
    private static void Remove(ref SceneObject? thing)
    {
        thing?.DestroyAtOnce();
        thing = null;
    }

    /// <summary>
    /// The count must not exceed the pool's length. The array must really be one of SceneObject:
    /// taking a reference to a place in an array of a derived type throws.
    /// </summary>
    private static void Empty(SceneObject?[] pool, int count)
    {
        for (int i = 0; i < count; i++) Remove(ref pool[i]);
    }

    /// <summary>Additive marks over the display.</summary>
    public static void AddOverlay2()
    {
        // Replaces the reference without destroying an earlier overlay, so RemoveOverlay2 has to
        // come between two calls.
        SpriteOverlay2 = TheCamera2D.AddComponent<SpriteRendererOstrel>();
        SpriteOverlay2.Initialize(CameraType.CameraType2D, 128, [new(Blending.Additive, 4002, true)], 2);
        SpriteOverlay2.AddInfo(effectsSpriteInfo.spriteInfo, [GCO.effectstex0]);
    }

    public static void RemoveOverlay2()
    {
        SpriteOverlay2?.DestroyAtOnce();
        SpriteOverlay2 = null;
    }
}
