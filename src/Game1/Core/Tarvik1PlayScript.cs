using System.Numerics;
using Tarvik.Engine;
using Blending = Tarvik.SpriteRenderer.Blending;
using CameraType = Tarvik.SpriteRenderer.CameraType;
using EtatRobot = Tarvik.GV.EtatRobot;

namespace Tarvik;

/// <summary>The play phase: builds a level, runs all of game one's systems once a frame in a fixed order, and tears it down.</summary>
public static partial class Tarvik1PlayScript
{
    /// <summary>Offset of the water's texture on the level under water.</summary>
    public static Vector2 WaterUV;

    /// <summary>Draws the effects that stand in the world.</summary>
    public static SpriteRendererTarvik1 SpriteEffect = null!;

    /// <summary>The snow of the fourth level, if there is any.</summary>
    public static SceneObject? SnowSystem;

    /// <summary>The player had control when the pause began.</summary>
    public static bool playerHadControlPriorToPause;

    /// <summary>Raised once a level, when its start signal shows.</summary>
    public static event Action? OnGameStart;

    private static bool hasRaisedGameStart;

    /// <summary>Minions appear that far in front of the camera, or behind it.</summary>
    private const float AheadOfCamera = 500;
    private const float BehindCamera = -20;

    /// <summary>How many minions of a kind come in a row.</summary>
    private const int MinionsInARow = 7;

    // ---------- the phase ----------

    public static void init()
    {
        hasRaisedGameStart = false;
        // A scene that ended in the middle of a level could not tidy up.
        Unsubscribe();
        Tvk1Dynamic.Free();
        SnowSystem = null;
        // A level that is entered without a game, as the debug panel can, gets a new one.
        if (GV.The_Heros_Data.Energie <= 0) Tvk1Heros.init_heros_debut_game();
        Tarvik1GameController.VblCounter_Display = 0;
        Tarvik1GameController.VblCounterFloat = 0;
        Tarvik1GameController.SpeedFade = -0.5f;
        Tarvik1GameController.Joy = 0;
        Tarvik1GameController.JoyRebond = 0xFFFFFFFF;
        Tarvik1GameController.TheCamera.SetPose(Vector3.Zero, Quaternion.Identity);
        Scene.MainLight.Object.Rotation = Maths.Euler(50, 0, 0);
        Tvk1Camera.set_isbg(0, 0, 0);
        Tvk1Camera.set_fogColor(0, 0, 0);
        Tvk1Camera.set_fogDistance(-1, -1);
        GV.Master_Track_RGB = GV.Current_Master_Track_RGB = Color.Black;
        GV.Path_Adjust_Haut = GV.Path_Adjust_Bas = 0;
        GV.AbortGame = 0;
        GV.Mort_Par_Timeout = 0;
        GV.KillBonus = 0;
        GV.IsPaused = GV.IsNotShowingPauseMenuLine = GV.ShowQuitMenu = false;
        playerHadControlPriorToPause = false;
        SetPoints(calcul_level_game());
        Build(Tarvik1Levels.Current);
        Tvk1Insert.load_bonus();
        apply_operator_choice();
        Tarvik1GameController.cdda_play(GV.Music_Level, 0);
        TouchControls.PutAway();
        Graphics.PrepareForPlay();
        Tarvik1GameController.InitPhaseGameDone = true;
        TouchControlUI.ChangeButtonMode(CombatButtonMode.Tarvik1);
        GV.HEROS.OnPlayerStateChange += OnPlayerStateChange;
        OnGameStart += OnGameStart_Event;
    }

    /// <summary>
    /// One frame of play. Objects record what can hit and what can be locked on before either is resolved: the order matters.
    /// </summary>
    public static void update(float tf)
    {
        uint joy = Tarvik1GameController.Joy;
        if (!GV.IsPaused && (joy & TheJoyScript.JOY_PAUSE) != 0 && !Tarvik1GameController.WantExit)
        {
            Pause();
            joy &= ~TheJoyScript.JOY_PAUSE;
        }
        if (GV.IsPaused)
        {
            update_pause(tf, joy);
            return;
        }
        SendMinions();
        gere_atmosphere();
        Tvk1Collisio.clear_liste_objet_collision();
        Tvk1Heros.gere_heros(tf);
        Tvk1Camera.gere_camera(tf);
        Tvk1Lock.clear_lock_info();
        Tvk1Insert.process_liste_structure(tf);
        Tvk1Lock.gere_lock();
        Tvk1Lock.gere_cible();
        if (GV.Flag_Sky >= 1) MoveSky();
        Tvk1Collisio.resoud_objet_collision();
        Tvk1Collisio.resoud_objet_collision_decor();
        Tvk1Tableau.affiche_info_tableau(tf);
        while (Tvk1Atmos.Run(Tarvik1Levels.Current.Script))
        {
        }
    }

    public static void free()
    {
        Unsubscribe();
        Tarvik1GameController.StopMusicNow();
        Graphics.EndPlay();
        Tarvik1GameController.StopAllSFX();
        RenderSettings.Fog = false;
        Scene.MainLight.Intensity = 1;
        RenderSettings.Look = new Look();
        Tvk1Insert.clear_liste_structure();
        Tvk1Dynamic.Free();
        Tvk1Heros.free_heros();
        Tvk1Zonex.Free_Path();
        Tvk1Zonex.free_zonex();
        Tvk1Collisio.free_sphere_decor();
        SpriteEffect.DestroyAtOnce();
        SpriteEffect = null!;
        SnowSystem?.DestroyAtOnce();
        SnowSystem = null;
        Tvk1Tableau.SpriteOverlay.DestroyAtOnce();
        Tvk1Tableau.SpriteOverlay = null!;
        Tvk1Anime.free_all_struct_anime();
        RenderSettings.Ambient = Tarvik1GameController.OriginalAmbient;
        Tarvik1GameController.ReleaseAssets();
    }

    private static void Unsubscribe()
    {
        GV.HEROS.OnPlayerStateChange -= OnPlayerStateChange;
        OnGameStart -= OnGameStart_Event;
    }

    // ---------- difficulty ----------

    /// <summary>How points are scaled by the two difficulty options: 0 normal, 1 easy, 2 hard.</summary>
    public static int calcul_level_game()
    {
        int speed = GV.Operator_Difficulty_Speed switch { 0 => 1, 1 => 2, 2 => 3, 3 => 2, 4 => 4, _ => 0 };
        int boss = GV.Operator_Difficulty_Speed_Boss switch { 0 => 1, 1 => 2, 2 => 3, 3 => 2, _ => 0 };
        return speed + boss > 5 ? 2 : speed + boss < 4 ? 1 : 0;
    }

    private static void SetPoints(int tier)
    {
        // In halves, so that all of them stay whole.
        int halves = tier switch { 0 => 2, 1 => 1, _ => 3 };
        GV.Point10 = 10 * halves / 2;
        GV.Point50 = 50 * halves / 2;
        GV.Point250 = 250 * halves / 2;
        GV.Point500 = 500 * halves / 2;
        GV.Point1000 = 1000 * halves / 2;
        GV.Point5000 = 5000 * halves / 2;
    }

    public static void apply_operator_choice()
    {
        float rising = 0.5f + 0.5f * GV.J_Level / 5;
        GV.Difficulty_Fury = (byte)(GV.Operator_Difficulty_Speed == 4 ? 1 : 0);
        GV.Difficulty_Speed = GV.Operator_Difficulty_Speed switch { 0 => 0.5f, 1 => 0.75f, 2 => 1, 3 => rising, 4 => 1.5f, _ => GV.Difficulty_Speed };
        GV.Difficulty_Speed_Boss = GV.Operator_Difficulty_Speed_Boss switch { 0 => 0.5f, 1 => 0.75f, 2 => 1, 3 or 4 => rising, _ => GV.Difficulty_Speed_Boss };
        GV.Difficulty_Collision_Accuracy = GV.Operator_Collision_Accuracy switch { 0 => 0.5f, 1 => 0.75f, 2 => 1, _ => GV.Difficulty_Collision_Accuracy };
    }

    // ---------- parts of the level's making ----------

    /// <summary>The renderers of the effects and of the HUD, with the boss's figures behind the HUD's sprites.</summary>
    public static void installe_global_graphic(int n)
    {
        SpriteEffect = Tarvik1GameController.TheCamera.AddComponent<SpriteRendererTarvik1>();
        SpriteEffect.Initialize(
            CameraType.CameraType3DUniverseSpace,
            384,
            [new(Blending.Alpha, 2003, true), new(Blending.Additive, 2101, true), new(Blending.Subtractive, 2100, true), new(Blending.Additive, 2004, true)],
            2);
        SpriteEffect.AddInfo(tvk1effectSpriteInfo.spriteInfo, [Scene.tvk1Effecttex0]);

        var hud = Tvk1Tableau.SpriteOverlay = Tarvik1GameController.TheCamera2D.AddComponent<SpriteRendererTarvik1>();
        hud.Initialize(
            CameraType.CameraType2D,
            128,
            [
                new(Blending.Alpha, 4000, true), new(Blending.Alpha, 4001, true), new(Blending.Alpha, 4002, true), new(Blending.Alpha, 4003, true),
                new(Blending.Alpha, 4004, true), new(Blending.NoTextureAlpha, 3999, true), new(Blending.NoTextureAdditive, 4006, true), new(Blending.Additive, 4007, true),
            ],
            2);
        hud.AddInfo(tvk1onscreenSpriteInfo.spriteInfo, [Scene.tvk1Onscreentex0]);
        if (Tarvik1Levels.Current.Boss is { } boss) hud.AddInfo(boss.Atlas, [Assets.Texture(boss.Texture)]);
        Tvk1Dynamic.pre_install_dynlight();
        Tvk1Dynamic.pre_install_missile();
    }

    /// <summary>Everything that counts within a level starts anew, and the camera stands at a rail section.</summary>
    public static void init_global_data(int path)
    {
        Tvk1Camera.reset_all_camera(0);
        Tarvik1GameController.TheCamera.SetPose(Vector3.Zero, Quaternion.Identity);
        var camera = Tvk1Camera.The_Camera;
        var start = GV.Liste_Path[path].Centre;
        camera.Destination_Souhaitee = camera.Pos_univers = start;
        camera.Tracking_Souhaitee = camera.Tracking = start + new Vector3(0, 0, 10);
        camera.Numero_Zone = 0xFFFF;
        camera.Camera_Mode = Tvk1Camera.CAMERA_MODE_game;

        GV.Indice_Table_Random = 0;
        GV.Lock_Unique_Id = 0;
        Tvk1Lock.clear_lock_info();
        GV.Message_Error = GV.Message_Warning = null;
        GV.Message_Error_Cpt = GV.Message_Warning_Cpt = 0;
        GV.Boss_Qui = -1;
        GV.Boss_Energie = -1;
        GV.Boss_Energie_Nb = 21;
        GV.Hit_Flag = GV.Hit_Bonus_Cycle = GV.Commentaire_Flag = 0;
        GV.Hit_Bonus_Cpt = 0;
        GV.Commentaire_Cpt = 0;
        GV.Master_Track_RGB = GV.Current_Master_Track_RGB = Color.Black;
        GV.Info_Tableau_Flag = 0;
        Tvk1Atmos.ClearScript();

        GV.Global_Nb_Sbire = GV.Total_Nb_Sbire = 0;
        GV.Last_Nb_Nmi_Attack = GV.Nb_Nmi_Attack = 0;
        GV.Difficulty_Nb_Sbire = GV.Difficulty_Nb_Sbire_Fire = 0;
        GV.Sbire_From_Behind = 0;
        Array.Clear(GV.Liste_Sbire_ID);
        GV.Current_Sbire_ID = 0;
        GV.Sac_Sbire = 5;
        GV.Nb_Bubble = 0;
        GV.Time_Is_On = 0;
        GV.Heros_Can_Megabomb = 0;
        GV.Sac_Power_Up = GV.Delay_Power_Up = 0;
        GV.Sac_Booster = GV.Delay_Booster = 0;
        GV.Middle_Boss_Flag = 0;
    }

    // ---------- parts of the frame ----------

    private static void SendMinions()
    {
        int frame = Tarvik1GameController.VblCounter_Display;
        if ((frame & 511) == 0) GV.Sac_Sbire += 15;
        if ((frame & 15) != 0) return;
        if (GV.Global_Nb_Sbire >= GV.Difficulty_Nb_Sbire || GV.The_Heros_Data.Energie <= 0 || GV.Sac_Sbire < 1) return;
        if (GV.The_Heros.playerState == EtatRobot.ETAT_ROBOT_MEGABOMB) return;
        GV.Sac_Sbire--;
        int kind = GV.Total_Nb_Sbire++ / MinionsInARow & 3;
        bool isAhead = GV.Boss_Energie < 0 && GV.Sbire_From_Behind <= 0
            && Tvk1Camera.The_Camera.Pos_univers.Z + AheadOfCamera <= GV.Liste_Path[GV.Nb_Path - 1].Centre.Z;
        Tvk1Insert.insert_sbire(Tarvik1Levels.Current.Minions[kind], isAhead ? AheadOfCamera : BehindCamera);
    }

    private static void MoveSky()
    {
        var camera = Tvk1Camera.The_Camera.Pos_univers;
        Tvk1Dynamic.DynamicObject[Tvk1Dynamic.dyn_SKY]!.Position = new Vector3(camera.X, -2000, camera.Z);
    }

    // ---------- events ----------

    /// <summary>Called in every frame that shows the start signal; the first call counts.</summary>
    public static void RaiseGameStart()
    {
        if (hasRaisedGameStart) return;
        OnGameStart?.Invoke();
        hasRaisedGameStart = true;
    }

    public static void ForcePlayerDeath()
    {
        GV.The_Heros_Data.Shield = 0;
        GV.The_Heros_Data.Energie = 0;
    }

    public static void OnGameStart_Event() => Tarvik1UIManager.Instance?.EnablePlayTouchUI();

    /// <summary>Asks for a continue when the robot is lost, if there is one left.</summary>
    public static void OnPlayerStateChange(EtatRobot state)
    {
        if (state != EtatRobot.ETAT_ROBOT_MORT) return;
        Tvk1NewHelpBar.stop();
        if (GV.The_Heros_Data.NbContinue > 0)
        {
            Tvk1NewHelpBar.add(NewHelpBar.BUTTON.A, ":yes");
            Tvk1NewHelpBar.add(NewHelpBar.BUTTON.B, ":no");
            Tvk1NewHelpBar.start(3600, 160);
        }
        Tarvik1UIManager.Instance?.OnPlayerDeath(true);
    }
}
