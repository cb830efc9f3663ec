using System.Numerics;
using Tarvik.Engine;
using EtatRobot = Tarvik.GV.EtatRobot;

namespace Tarvik;

/// <summary>
/// Game one's robot: its making, and its state machine, which runs once a frame. It flies along the rail by itself;
/// the player moves it within the section. Speeds are in hundredths of a unit a frame, and all motion is by frame.
/// </summary>
public static partial class Tvk1Heros
{
    /// <summary>What differs between the three robots.</summary>
    /// <param name="Shock">Factor on damage taken.</param>
    /// <param name="Speed">Factor on steering.</param>
    private readonly record struct Model(string Template, float Shock, float Speed, Tarvik1GameController.MUSIC WinJingle);

    private static readonly Model[] Models =
    [
        new("heros1prefab", 1, 1, Tarvik1GameController.MUSIC.MUSIC_yes1),
        new("heros2prefab", 1.2f, 1.1f, Tarvik1GameController.MUSIC.MUSIC_yes2),
        new("heros3prefab", 0.8f, 0.9f, Tarvik1GameController.MUSIC.MUSIC_yes3),
    ];

    /// <summary>Frames allowed for each level.</summary>
    public static readonly int[] Table_Time = Array.ConvertAll(Tarvik1Levels.All, level => level.Time);

    // Two presses of a direction within a fifth of a second make a roll.
    public static int DoubleLeftCpt;
    public static int DoubleRightCpt;
    public static bool DoubleLeft;
    public static bool DoubleRight;
    public static bool DoubleLeftRebond;
    public static bool DoubleRightRebond;

    /// <summary>Flashes, hides and lights up the model.</summary>
    public static Tvk1FlatColorShader? HerosFlatShaderScript;

    // Requests of the touch overlay; each ends when the robot acts on it or when its time is over.
    public static bool forceSkipIntro;
    public static bool forceContinueGame;
    public static bool forceGameOver;

    // ---------- the model ----------

    /// <summary>Makes the chosen robot and its animation.</summary>
    public static void installe_heros()
    {
        var heros = GV.The_Heros = new GV.HEROS();
        heros.ox = Templates.Need(Models[GV.J_Perso].Template);
        Tvk1Anime.installe_anime(Tarvik1GameController.GCO.Heros_ani, 0);
        var skeleton = Tvk1Anime.BuildSkx(heros.ox);
        Tvk1Anime.assigne_animation_skeleton(GV.Liste_Struct_Anime[0]!, skeleton);
        Tvk1Anime.init_animation(heros.Anime, skeleton);
        heros.id_torse = Tvk1Anime.find_numero_objet_by_name_skeleton("TORSE", skeleton);
        heros.id_maind = Tvk1Anime.find_numero_objet_by_name_skeleton("MAIND", skeleton);
        heros.id_maing = Tvk1Anime.find_numero_objet_by_name_skeleton("MAING", skeleton);
        heros.id_tete = Tvk1Anime.find_numero_objet_by_name_skeleton("TETE", skeleton);
        heros.id_bassin = Tvk1Anime.find_numero_objet_by_name_skeleton("BASSIN", skeleton);
        heros.id_piedd = Tvk1Anime.find_numero_objet_by_name_skeleton("PIEDD", skeleton);
        heros.id_piedg = Tvk1Anime.find_numero_objet_by_name_skeleton("PIEDG", skeleton);
        heros.id_brasd = Tvk1Anime.find_numero_objet_by_name_skeleton("BRASD", skeleton);
        heros.id_brasg = Tvk1Anime.find_numero_objet_by_name_skeleton("BRASG", skeleton);
        HerosFlatShaderScript = heros.ox.GetComponent<Tvk1FlatColorShader>();
        HerosFlatShaderScript?.SetShade(Tarvik1Levels.Current.FigureLight);
    }

    public static void free_heros()
    {
        var heros = GV.The_Heros;
        heros.ox.DestroyAtOnce();
        HerosFlatShaderScript = null;
        Tvk1Camera.SetLens(Tvk1Camera.UsualLens, cut: true);
        Tvk1Anime.FreeSkx(heros.Anime.skeleton);
        FreeWeapons();
        Tvk1Collisio.free_objet_collision(heros.Objet_Collision_Defensive);
        Tvk1Collisio.free_objet_collision(heros.Objet_Collision_Defensive_Shield);
    }

    // ---------- a game, a level ----------

    /// <summary>A new game, or the saved one.</summary>
    public static void init_heros_debut_game()
    {
        Tarvik1NameScript.ForgetScoreAhead();
        GV.The_Heros_Data = new GV.HEROS_DATA
        {
            Sac_Bomb = 3,
            Shield = 16,
            Shield_Nb = 16,
            Lock = 16,
            Lock_Nb = 16,
            Energie = 9,
            Energie_Nb = 9,
            NbContinue = 5,
        };
        GV.The_Heros.CanProcessBonus = 0;
        if (GV.J_ContinueMode > 0) ContinueSavedGame();
        DoubleLeftCpt = DoubleRightCpt = 0;
        DoubleLeft = DoubleRight = DoubleLeftRebond = DoubleRightRebond = false;
        TheJoyScript.Joy_A_Cpt = TheJoyScript.Joy_B_Cpt = TheJoyScript.Joy_C_Cpt = 0;
    }

    /// <param name="path">The rail section to start from.</param>
    public static void init_heros_debut_level(int path)
    {
        var heros = GV.The_Heros;
        var start = GV.Liste_Path[path];
        heros.ox.Position = start.Centre;
        heros.Path_rot_y = Maths.ToEuler(start.AngleXY).Y;
        heros.speed = heros.acceleration = 0;
        heros.Invincible = 0;
        heros.Action_Offensive = 0;
        heros.Gunflare_Cpt = 0;
        heros.Gunflare.color = Color.White;
        heros.Gunflare.scale = new Vector3(0.2f, 0.2f, 1);
        heros.OrientationX_Robot = heros.Ajout_Rot_Y = heros.Ajout_Rot_X = 0;
        heros.deplacement_haut_bas = heros.deplacement_lateral = 0;
        heros.Numero_Zone = 0xFFFF;
        heros.Current_Progression = 0;
        heros.Percent_Progression = 0;
        heros.Total_Progression = Tvk1Zonex.get_total_progression();
        GV.The_Heros_Data.Shock_Coef = Models[GV.J_Perso].Shock;
        GV.The_Heros_Data.Speed_Coef = Models[GV.J_Perso].Speed;
        heros.Booster_Energie = 0;
        heros.max_speed = 120;
        heros.PlayerState = GV.Explanation_Mode < 0 ? EtatRobot.ETAT_ROBOT_INTRODUCTION : EtatRobot.ETAT_ROBOT_FLYING;
        heros.Cpt = 0;
        heros_animation_flying_start();
        forceSkipIntro = forceContinueGame = forceGameOver = false;

        var body = heros.Objet_Collision_Defensive = Tvk1Collisio.request_objet_collision();
        body.Qui = 0;
        foreach (int part in (ReadOnlySpan<int>)[heros.id_torse, heros.id_tete, heros.id_bassin])
            Tvk1Collisio.build_objet_collision(body, heros.Anime.skeleton.Ox[part], GV.TEXTURE_fer, 1);
        var shield = heros.Objet_Collision_Defensive_Shield = Tvk1Collisio.request_objet_collision_directe(10, GV.TEXTURE_fer);
        shield.Qui = 0;

        heros.Time = Table_Time[GV.J_Level];
        GV.Time_Hurry_Cpt = GV.Time_Out_Cpt = 0;
        heros.Extra_Fumee_Cpt = heros.Electrique_Cpt = 0;
        InstallWeapons();
        heros.Can_Joy = 1;
        if (GV.J_Demo < 0 && !WouldLoseFartherGame) SaveGame();
        ClearStatistics();
        // Power-ups last one level; what was saved still holds them.
        GV.The_Heros_Data.Power_Up = 0;
    }

    private static void ContinueSavedGame()
    {
        if (Tvk1LoadSave.load_save_game() == 0)
        {
            GV.J_ContinueMode = 0;
            return;
        }
        var saved = GV.The_Save_Data;
        GV.J_Level = saved.J_Level;
        GV.J_Perso = saved.J_Perso;
        GV.Operator_Difficulty_Speed = saved.Difficulty_Speed;
        GV.Operator_Difficulty_Speed_Boss = saved.Difficulty_Speed_Boss;
        GV.The_Heros_Data = saved.The_Heros_Data;
        Tvk1LoadSave.SaveOptionsAlone();
    }

    /// <summary>
    /// A player who only looks at the first level again keeps the game that can be continued; once that level is won, the new game takes
    /// its place.
    /// </summary>
    private static bool WouldLoseFartherGame => GV.J_Level == 0 && Tvk1LoadSave.load_save_game() != 0 && GV.The_Save_Data.J_Level > 0;

    internal static void SaveGame()
    {
        var save = GV.The_Save_Data;
        save.J_Level = GV.J_Level;
        save.J_Perso = GV.J_Perso;
        save.Difficulty_Speed = GV.Operator_Difficulty_Speed;
        save.Difficulty_Speed_Boss = GV.Operator_Difficulty_Speed_Boss;
        save.The_Heros_Data = GV.The_Heros_Data;
        Tvk1LoadSave.save_save_game();
    }

    private static void ClearStatistics()
    {
        GV.Heros_stat_nmi_total = GV.Heros_stat_nmi_destroyed = 0;
        GV.Heros_stat_bonus_total = GV.Heros_stat_bonus_collected = 0;
        GV.Heros_stat_shoot_total = GV.Heros_stat_shoot_hit = 0;
        GV.Heros_stat_shoot_in_progress = 0;
        GV.Heros_stat_dodge_total = GV.Heros_stat_dodge_ok = 0;
        GV.Heros_stat_dodge_bullet_in_progress = 0;
        GV.Heros_stat_dodge_monitored = false;
        GV.Heros_stat_time_left = 0;
    }

    // ---------- motions ----------

    public static void heros_animation_flying() => Animate(100, 200, 100, 0.5f, -6);

    public static void heros_animation_flying_start() => Animate(100, 200, 100, 0.5f, 0);

    public static void heros_animation_dead_flying() => Animate(580, 660, 600, 0.5f, -6);

    public static void heros_animation_right_looping() => Animate(250, 290, 290, 1, -2);

    public static void heros_animation_left_looping() => Animate(300, 340, 300, 1, -2);

    public static void heros_animation_shooting() => Animate(350, 360, 360, 1, 0);

    public static void heros_animation_choc_frontal() => Animate(480, 500, 500, 0.4f, 0);

    public static void heros_animation_choc_gauche() => Animate(420, 432, 432, 0.4f, 0);

    public static void heros_animation_choc_droite() => Animate(400, 412, 412, 0.4f, 0);

    public static void heros_animation_choc_haut() => Animate(440, 452, 452, 0.4f, 0);

    public static void heros_animation_choc_bas() => Animate(460, 472, 472, 0.4f, 0);

    public static void heros_animation_opaii_laser() => Animate(700, 790, 790, 0.5f, -5);

    private static void Animate(float start, float end, float loop, float speed, float transition) =>
        Tvk1Anime.choose_animation(GV.The_Heros.Anime, start, end, loop, speed, transition);

    // ---------- walls ----------

    /// <summary>Holds a point within the current rail section on the sides that the flags name.</summary>
    /// <returns>1 if a side held it back that is to report it.</returns>
    public static int check_current_path_collision(ref Vector3 axe, int flag)
    {
        var path = GV.Current_Path;
        int held = 0;
        if ((flag & GV.BIT_TEST_PATH_LEFT) != 0 && AtLeast(ref axe.X, path.Haut_Gauche.X, path.Bas_Gauche.X))
            held |= GV.BIT_COLLISION_PATH_LEFT;
        if ((flag & GV.BIT_TEST_PATH_RIGHT) != 0 && AtMost(ref axe.X, path.Haut_Droite.X, path.Bas_Droite.X))
            held |= GV.BIT_COLLISION_PATH_RIGHT;
        if ((flag & GV.BIT_TEST_PATH_UP) != 0 && AtMost(ref axe.Y, path.Haut_Gauche.Y, path.Haut_Droite.Y))
            held |= GV.BIT_COLLISION_PATH_UP;
        if ((flag & GV.BIT_TEST_PATH_DOWN) != 0 && AtLeast(ref axe.Y, path.Bas_Gauche.Y, path.Bas_Droite.Y))
            held |= GV.BIT_COLLISION_PATH_DOWN;
        return (held & flag) != 0 ? 1 : 0;
    }

    /// <summary>Keeps a point that far inside the side walls and the ceiling of the current section.</summary>
    internal static void KeepWithinWalls(ref Vector3 point, float distance)
    {
        const int walls = GV.BIT_TEST_PATH_LEFT | GV.BIT_TEST_PATH_RIGHT | GV.BIT_TEST_PATH_UP;
        point.Y += distance;
        check_current_path_collision(ref point, walls);
        point.X += distance;
        point.Y -= distance;
        check_current_path_collision(ref point, walls);
        point.X -= 2 * distance;
        check_current_path_collision(ref point, walls);
        point.X += distance;
    }

    private static bool AtLeast(ref float value, float a, float b)
    {
        float limit = MathF.Max(a, b);
        if (value >= limit) return false;
        value = limit;
        return true;
    }

    private static bool AtMost(ref float value, float a, float b)
    {
        float limit = MathF.Min(a, b);
        if (value <= limit) return false;
        value = limit;
        return true;
    }

    /// <summary>Every button has to be released before it counts again.</summary>
    public static void reset_joy()
    {
        Tarvik1GameController.Joy = 0;
        Tarvik1GameController.JoyRebond = 0xFFFFFFFF;
        TheJoyScript.Joy_A_Cpt = TheJoyScript.Joy_B_Cpt = TheJoyScript.Joy_C_Cpt = 0;
        TheJoyScript.Joy_Test_Double_Left_Cpt = TheJoyScript.Joy_Test_Double_Right_Cpt = 0;
    }
}
