using System.Numerics;
using Tarvik.Engine;

namespace Tarvik;

/// <summary>
/// All that game one's controller, robot, objects and screens share: options, counters, records and constants.
/// Everybody reads and writes it directly.
/// </summary>
public static partial class GV
{
    private const uint RandomSeed = 40503;

    // ---------- tables ----------

    /// <summary>One turn in 4096 steps.</summary>
    public static readonly float[] Table_Sinus = new float[4096];
    public static readonly float[] Table_Cosinus = new float[4096];
    public static readonly ushort[] Table_Random = new ushort[1024];
    public static ushort Indice_Table_Random;

    // ---------- difficulty in effect: from the options at level start, then by the level scripts ----------

    /// <summary>Most minions alive, and most of them attacking, at once.</summary>
    public static int Difficulty_Nb_Sbire;
    public static int Difficulty_Nb_Sbire_Fire;
    public static byte Difficulty_Fury;

    /// <summary>How hard minions, enemy shots and bosses hit.</summary>
    public static int Difficulty_Force;
    public static float Difficulty_Speed;
    public static float Difficulty_Speed_Boss;

    /// <summary>Factor on the collision radii of enemies and their shots.</summary>
    public static float Difficulty_Collision_Accuracy;

    // ---------- options, kept in their file ----------

    public static ushort Operator_Version = 1;
    public static int Operator_Difficulty_Speed;
    public static int Operator_Difficulty_Speed_Boss;
    public static int Operator_Collision_Accuracy;
    public static int Operator_Damage;
    public static int Operator_Shake_Screen;
    public static int Operator_Shake_Screen_Robot;
    public static int Operator_Rotate_Screen;
    public static int Operator_Start_Level;
    public static int Operator_Demo_Mode;
    public static int Operator_RailSpeed;
    public static float Operator_SFX_Volume;
    public static float Operator_MUSIC_Volume;
    public static float Operator_SYSTEM_Volume;
    public static float Operator_ATTRACT_Volume;
    public static int Operator_Reverse_UpDown;
    public static int Operator_Reverse_Fire;
    public static int Operator_SensitivityX;
    public static int Operator_SensitivityY;

    /// <summary>0 switches the bloom on.</summary>
    public static int Operator_ModeGraphic;

    /// <summary>Ranking points of all games played.</summary>
    public static int Operator_Ranking;

    // ---------- course of a level ----------

    /// <summary>Minions that may still be sent; it grows with time.</summary>
    public static int Sac_Sbire;
    public static int Global_Nb_Sbire;
    public static int Total_Nb_Sbire;
    public static int Sbire_From_Behind;
    public static readonly byte[] Liste_Sbire_ID = new byte[32];
    public static byte Current_Sbire_ID;

    /// <summary>Minions that attacked in this pass of the object list, and in the one before.</summary>
    public static int Nb_Nmi_Attack;
    public static int Last_Nb_Nmi_Attack;

    /// <summary>Power-ups and boosters owed to the player, and frames until the next may be dropped.</summary>
    public static int Sac_Power_Up;
    public static int Delay_Power_Up;
    public static int Sac_Booster;
    public static int Delay_Booster;
    public static int Nb_Bubble;
    public static int Shoot_Door_Flag;
    public static int Middle_Boss_Flag;
    public static ushort Heros_Can_Megabomb;

    /// <summary>While set, every pick-up removes itself.</summary>
    public static ushort KillBonus;
    public static int Time_Is_On;
    public static int Time_Hurry_Cpt;
    public static int Time_Out_Cpt;
    public static sbyte Mort_Par_Timeout;
    public static Tarvik1GameController.MUSIC Music_Level;
    public static Vector3 Orientation_Explanation;

    // ---------- rail and ground ----------

    /// <summary>Empty while no level is loaded.</summary>
    public static PATH[] Liste_Path = [];
    public static int Nb_Path;

    /// <summary>The section at the depth that was asked for last.</summary>
    public static readonly PATH Current_Path = new();
    public static float Path_Adjust_Haut;
    public static float Path_Adjust_Bas;

    // The ground grid stays in hundredths of a unit; queries convert.
    public static Vector3[] Zonex_Vertex = [];
    public static ZONEX[] Zonex_Data = [];
    public static ushort Nb_Zone;
    public static uint[] Zonex_Offset = [];
    public static ushort[] Zonex_Case = [];
    public static float Zone_X_Min;
    public static float Zone_X_Max;
    public static float Zone_Z_Min;
    public static float Zone_Z_Max;
    public static int Zone_Largeur_Nb_Case;
    public static int Zone_Hauteur_Nb_Case;
    public static int Zone_Largeur_Case;
    public static int Zone_Hauteur_Case;
    public static float Zone_Master_Scale;
    public static float Zone_Master_InvScale;

    // ---------- air and light ----------

    /// <summary>One for each percent of the course.</summary>
    public static readonly ATMOSPHERE_SECTOR[] Liste_Atmosphere_Sector = new ATMOSPHERE_SECTOR[100];
    public static int Flag_Sky;

    /// <summary>1 switches ground shadows off.</summary>
    public static byte Flag_Shadow;
    public static float SnowIntensity;

    /// <summary>Tint that the course is to take, and the one that it has now.</summary>
    public static Color Master_Track_RGB = Color.White;
    public static Color Current_Master_Track_RGB = Color.White;

    // ---------- the robot and the game ----------

    /// <summary>Slot 0 holds the robot's motions, slot 1 the boss's.</summary>
    public static readonly STRUCT_ANIME?[] Liste_Struct_Anime = new STRUCT_ANIME?[MAX_STRUCT_ANIME];
    public static HEROS The_Heros = new();
    public static HEROS_DATA The_Heros_Data = new();
    public static readonly SAVE_DATA The_Save_Data = new();

    /// <summary>0 to 5.</summary>
    public static int J_Level;

    /// <summary>The robot flown, 0 to 2.</summary>
    public static int J_Perso;
    public static int J_ContinueMode;

    /// <summary>Below 0: somebody plays.</summary>
    public static int J_Demo;
    public static int Explanation_Mode;

    // ---------- collision ----------

    public static STRUCT_SPHERE[] Liste_Sphere_Decor = [];
    public static int Nb_Sphere_Case_Decor;
    public static ELEMENT_SPHERE_DECOR[] Liste_Element_Sphere_Decor = [];
    public static readonly List<OBJET_COLLISION> Liste_Objet_Collision_Offensive = new(MAX_OBJET_COLLISION_OFFENSIVE);
    public static readonly List<OBJET_COLLISION> Liste_Objet_Collision_Defensive = new(MAX_OBJET_COLLISION_DEFENSIVE);

    // ---------- lock-on and boss gauge ----------

    public static readonly LOCK_INFO[] Liste_Lock_Info = new LOCK_INFO[MAX_LOCK_INFO];
    public static int Nb_Lock_Info;
    public static int Lock_Unique_Id;

    /// <summary>Whose gauge shows: 0 to 4 the bosses, 5 the mid-boss, -1 none.</summary>
    public static int Boss_Qui;
    public static int Boss_Energie;
    public static int Boss_Energie_Nb;

    // ---------- HUD ----------

    public static string? Message_Error;
    public static string? Message_Warning;
    public static int Message_Error_Cpt;
    public static int Message_Warning_Cpt;
    public static ushort Hit_Flag;
    public static short Hit_Cpt;
    public static ushort Hit_Nb;
    public static int Hit_Bonus;
    public static int Hit_Bonus_Cpt;
    public static ushort Hit_Bonus_Cycle;
    public static ushort Commentaire_Flag;
    public static int Commentaire_Phrase;
    public static short Commentaire_Cpt;

    /// <summary>The HUD is drawn only while this is set.</summary>
    public static ushort Info_Tableau_Flag;

    // ---------- pause ----------

    public static bool IsPaused;

    /// <summary>The menu's cursor stands on the second line.</summary>
    public static bool IsNotShowingPauseMenuLine;
    public static bool ShowQuitMenu;
    public static sbyte PauseMenuValidation;
    public static sbyte AbortGame;
    public static sbyte PauseSound;

    // ---------- points and statistics ----------

    public static int Point10;
    public static int Point50;
    public static int Point250;
    public static int Point500;
    public static int Point1000;
    public static int Point5000;
    public static readonly HighScore_s[] DataHighscoreLocal = new HighScore_s[10];
    public static int Heros_stat_nmi_total;
    public static int Heros_stat_nmi_destroyed;
    public static int Heros_stat_bonus_total;
    public static int Heros_stat_bonus_collected;
    public static int Heros_stat_shoot_total;
    public static int Heros_stat_shoot_hit;
    public static float Heros_stat_shoot_in_progress;
    public static int Heros_stat_dodge_total;
    public static int Heros_stat_dodge_ok;
    public static float Heros_stat_dodge_bullet_in_progress;
    public static bool Heros_stat_dodge_monitored;

    /// <summary>In thousandths of a second.</summary>
    public static int Heros_stat_time_left;

    /// <summary>Everything back to how the game begins, then the saved options and high scores on top.</summary>
    public static void cold_init()
    {
        for (int i = 0; i < Liste_Atmosphere_Sector.Length; i++) Liste_Atmosphere_Sector[i] = new ATMOSPHERE_SECTOR();
        for (int i = 0; i < Table_Sinus.Length; i++)
        {
            float angle = i * 6.2831855f * (1f / 4096);
            Table_Sinus[i] = MathF.Sin(angle);
            Table_Cosinus[i] = MathF.Cos(angle);
        }
        Tvk1Anime.clear_liste_struct_anime();
        var random = new SeededRandom(RandomSeed);
        for (int i = 0; i < Table_Random.Length; i++) Table_Random[i] = (ushort)random.Range(0, 32768);
        Indice_Table_Random = 0;
        J_Demo = -1;
        Explanation_Mode = -1;
        SetDefaultOptions();
        for (int i = 0; i < DataHighscoreLocal.Length; i++)
            DataHighscoreLocal[i] = new HighScore_s { Score = 11000 - 1000 * i, Name = "ENTER."u8.ToArray() };
        Tvk1LoadSave.load_operator_option();
        Tvk1LoadSave.load_highscore();
        Tarvik1GameController.ApplyGraphicMode();
    }

    /// <param name="angle">In 4096ths of a turn; any value wraps.</param>
    public static float my_sin(uint angle) => Table_Sinus[angle & 0xFFF];

    public static float my_cos(uint angle) => Table_Cosinus[angle & 0xFFF];

    /// <summary>0 to 32767. A level that makes the same calls in the same order draws the same numbers.</summary>
    public static int my_rand() => Table_Random[Indice_Table_Random++ & 0x3FF];

    /// <summary>0 to 1.</summary>
    public static float my_frand() => MathF.Min(my_rand() * (1f / 32767), 1);

    private static void SetDefaultOptions()
    {
        Operator_Difficulty_Speed = 3;
        Operator_Difficulty_Speed_Boss = 4;
        Operator_Collision_Accuracy = 0;
        Operator_Damage = 0;
        Operator_Shake_Screen = 2;
        Operator_Shake_Screen_Robot = 3;
        Operator_Rotate_Screen = 4;
        Operator_Start_Level = 0;
        Operator_Demo_Mode = 1;
        Operator_RailSpeed = 1;
        Operator_SFX_Volume = 1;
        Operator_MUSIC_Volume = 0.8f;
        Operator_SYSTEM_Volume = 0.3f;
        Operator_ATTRACT_Volume = 1;
        Operator_Reverse_UpDown = 0;
        Operator_Reverse_Fire = 0;
        Operator_SensitivityX = 5;
        Operator_SensitivityY = 5;
        Operator_ModeGraphic = 1;
    }
}
