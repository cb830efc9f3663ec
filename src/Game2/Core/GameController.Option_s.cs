using System.Numerics;
using Tarvik.Engine;

namespace Tarvik;

public sealed partial class GameController
{
    /// <summary>All that is saved: options, the campaign, its last checkpoint, and what a new campaign begins with.</summary>
    public static Option_s DataOption = new();

    /// <summary>The player's own high scores, which are saved.</summary>
    public static readonly HighScore_s[] DataHighscoreLocal = new HighScore_s[10];

    /// <summary>The table that comes with the game.</summary>
    public static readonly HighScore_s[] DataHighscore = new HighScore_s[100];

    public sealed class Option_s
    {
        /// <summary>Show the player's own table rather than the one that comes with the game. Not saved.</summary>
        public bool LocalPlay = true;
        public byte Country = 59;
        public bool SkipSplashScreen;

        /// <summary>0 to 3: enemies attack sooner the farther the robot has come.</summary>
        public byte DifficultyLevelAdapative;
        public float MusicVolume = 1;
        public float SfxVolume = 0.8f;
        public bool ReverseYAxis;
        public Quaternion Calibration = Quaternion.Identity;
        public float TiltSensivity = 0.5f;

        /// <summary>0, or 1 for Japanese pictures and narration.</summary>
        public byte Language;

        /// <summary>0 high, else low.</summary>
        public byte GraphicMode;
        public readonly int[] UsbControllerRemap =
            [0, 1, 2, 7, 1048576, 1572864, 1048577, 1572865, 3, 1572866, 1048578, 1048581, 1572869, 1572870, 1048582];

        // ---------- the campaign ----------

        public int Heros_Score;
        public int Heros_Ranking;
        public int Heros_Gold;
        public int Heros_Shield;
        public int Heros_Shield_nb;
        public int Heros_Energy;
        public int Heros_Energy_nb;
        public int Heros_Lock;
        public int Heros_Lock_nb;
        public int Heros_stat_nmi_total;
        public int Heros_stat_nmi_destroyed;
        public int Heros_stat_bonus_total;
        public int Heros_stat_bonus_collected;
        public int Heros_stat_shoot_total;
        public int Heros_stat_shoot_hit;
        public int Heros_stat_dodge_total;
        public int Heros_stat_dodge_ok;
        public int Heros_Skin_Defense;
        public int Heros_Skin_Speed;
        public int Heros_Skin_Weapon;
        public readonly bool[] NmiPresentation = new bool[32];
        public readonly int[] Heros_Super_Weapon = new int[3];

        /// <summary>Where to continue; -1 if there is no campaign.</summary>
        public int J_Level = -1;
        public byte SaveDifficultyLevel;

        // ---------- the last checkpoint in that level ----------

        /// <summary>Reached, but not written yet.</summary>
        public bool AutoSaveChanged;

        /// <summary>The step at which the level's timeline goes on; -1 if there is no checkpoint.</summary>
        public int AutoSaveIndex = -1;
        public int AutoSaveProgression;
        public Vector3 AutoSavePosSky;
        public float AutoSaveAttackGround;
        public float AutoSaveAttackFly;
        public float AutoSaveAttackLaserFly;
        public float AutoSaveMainLightIntensityTarget;
        public Quaternion AutoSaveMainLightRotationTarget;
        public Color AutoSaveMainLightColorTarget;
        public float AutoSaveTheHeroScriptCurrentMaxSpeedZ;
        public int AutoSaveMaximum_Nb_Enemy_Ground;
        public int AutoSaveMaximum_Nb_Enemy;
        public int AutoSavegroundMAXtoCome;
        public float AutoSaveSnowAjout;
        public bool AutoSaveVentFlag;
        public bool AutoSaveThunderFlag;
        public Color AutoSaveambientLight;
        public readonly short[] AutoSave_table_enemy = new short[32];
        public readonly int[] AutoSave_table_pattern = new int[32];
        public readonly short[] AutoSave_table_enemy_ground = new short[32];
        public int AutoSaveindexBag;
        public int AutoSavebagNB;
        public int AutoSaveindexBagGround;
        public int AutoSavebagNBGround;
        public int AutoSaveSkyMaxToCome;
        public int AutoSaveHerosTimeLeft;

        // ---------- what a new campaign begins with ----------

        public int ColdStart_Heros_Shield_nb = 160;
        public int ColdStart_Heros_Energy_nb = 160;
        public int ColdStart_Heros_Lock_nb = 160;
        public int ColdStart_Heros_Skin_Defense;
        public int ColdStart_Heros_Skin_Speed;
        public int ColdStart_Heros_Skin_Weapon;
        public float TotalSecondPlayed;
        public float NextTargetPlayed = 1800;
        public bool HasRated;

        /// <summary>The campaign has been won once.</summary>
        public bool GameCompleted;
    }

    public sealed class HighScore_s
    {
        public uint Score;
        public readonly byte[] Name = new byte[6];
        public byte Country;
        public byte Level;
        public bool Nvidia;

        /// <summary>The robot shown beside the entry.</summary>
        public byte EvolutionRobot;
        public byte Ranking;
    }
}
