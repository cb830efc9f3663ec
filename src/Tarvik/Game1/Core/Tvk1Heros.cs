using System.Numerics;
using Tarvik.Engine;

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
    public static readonly int[] Table_Time = [16200, 18000, 19800, 10800, 18000, 21600];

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
        heros.ox = Templates.Instantiate(Models[GV.J_Perso].Template) ?? throw new ContentException($"There is no template \"{Models[GV.J_Perso].Template}\".");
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
    }

    public static void free_heros()
    {
        var heros = GV.The_Heros;
        heros.ox.DestroyAtOnce();
        HerosFlatShaderScript = null;
        Tvk1Anime.FreeSkx(heros.Anime.skeleton);
        FreeWeapons();
        Tvk1Collisio.free_objet_collision(heros.Objet_Collision_Defensive);
        Tvk1Collisio.free_objet_collision(heros.Objet_Collision_Defensive_Shield);
    }

    // ---------- a game, a level ----------

    /// <summary>A new game, or the saved one.</summary>
    public static void init_heros_debut_game()
    {
    }

    /// <param name="path">The rail section to start from.</param>
    public static void init_heros_debut_level(int path)
    {
    }

    public static void gere_heros(float tf)
    {
    }

    private static void heros_animation_flying()
    {
    }

    private static void heros_animation_opaii_laser()
    {
    }

    // ---------- scripted sequences ----------

    public static void choisi_etat_robot_introduction_boss()
    {
    }

    public static void choisi_etat_robot_introduction_gagne()
    {
    }

    public static void choisi_etat_robot_introduction_plonge()
    {
    }

    public static void choisi_etat_robot_introduction_tout_explose()
    {
    }

    public static void choisi_etat_robot_introduction_battle()
    {
    }

    public static void choisi_etat_robot_introduction_bonus()
    {
    }

    // ---------- walls ----------

    /// <summary>Holds a point within the current rail section on the sides that the flags name.</summary>
    /// <returns>1 if a side held it back that is to report it.</returns>
    public static int check_current_path_collision(ref Vector3 axe, int flag)
    {
        var path = GV.Current_Path;
        int held = 0;
        if ((flag & GV.BIT_TEST_PATH_LEFT) != 0 && AtLeast(ref axe.X, path.Haut_Gauche.X, path.Bas_Gauche.X)) held |= GV.BIT_COLLISION_PATH_LEFT;
        if ((flag & GV.BIT_TEST_PATH_RIGHT) != 0 && AtMost(ref axe.X, path.Haut_Droite.X, path.Bas_Droite.X)) held |= GV.BIT_COLLISION_PATH_RIGHT;
        if ((flag & GV.BIT_TEST_PATH_UP) != 0 && AtMost(ref axe.Y, path.Haut_Gauche.Y, path.Haut_Droite.Y)) held |= GV.BIT_COLLISION_PATH_UP;
        if ((flag & GV.BIT_TEST_PATH_DOWN) != 0 && AtLeast(ref axe.Y, path.Bas_Gauche.Y, path.Bas_Droite.Y)) held |= GV.BIT_COLLISION_PATH_DOWN;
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
    }
}
