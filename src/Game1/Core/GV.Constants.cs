/*
 * Gives the shared GV class its fixed numbers: kinds of pick-up, states, rail flags, materials and
 * table sizes. Apart from the robot's states, which are an enum, these are plain constants, so the
 * compiler does not notice when a value of one group is compared with another's. Some of the MAX_
 * values size the lists and arrays of GV.
 */
namespace Tarvik;

public static partial class GV
{
    // Pick-ups.
    public const int BONUS_energie = 0;
    public const int BONUS_gold = 1;
    public const int BONUS_lock = 2;
    public const int BONUS_shield = 3;
    public const int BONUS_power = 4;
    public const int BONUS_dolar = 5;
    public const int BONUS_booster = 6;

    // What minions are doing.
    public const int ETAT_SBIRE_VOL = 0;
    public const int ETAT_SBIRE_CHOC = 1;
    public const int ETAT_SBIRE_MORT = 2;
    public const int ETAT_SBIRE_ATTACK = 3;

    // Bosses.
    public const int ETAT_BOSS_STATIC = 0;
    public const int ETAT_BOSS_CHOC = 1;
    /// <summary>
    /// The numbers mean something only within their own group: 2 is death for a minion but the
    /// first attack for a boss.
    /// </summary>
    public const int ETAT_BOSS_ATTACK1 = 2;
    public const int ETAT_BOSS_ATTACK2 = 3;
    public const int ETAT_BOSS_ATTACK3 = 4;
    public const int ETAT_BOSS_ATTACK4 = 5;
    public const int ETAT_BOSS_MORT = 6;
    public const int ETAT_BOSS_ARRIVE = 7;
    public const int ETAT_BOSS_TOURNE_DROITE = 8;
    public const int ETAT_BOSS_TOURNE_GAUCHE = 9;
    public const int ETAT_BOSS_PARADE = 10;

    public const float SCALE_ATTACK_BOSS = 0.8f;

    // Which walls of the rail hold a point back, and which of them report that they did.
    public const int BIT_TEST_PATH_LEFT = 1;
    public const int BIT_TEST_PATH_RIGHT = 2;
    public const int BIT_TEST_PATH_UP = 4;
    public const int BIT_TEST_PATH_DOWN = 8;
    /// <summary>
    /// Each report bit is its test bit shifted left by four, 1 to 16 and 8 to 128, so one int can
    /// carry both sets.
    /// </summary>
    public const int BIT_COLLISION_PATH_LEFT = 16;
    public const int BIT_COLLISION_PATH_RIGHT = 32;
    public const int BIT_COLLISION_PATH_UP = 64;
    public const int BIT_COLLISION_PATH_DOWN = 128;

    // What a collision sphere is made of.
    public const byte TEXTURE_chair = 0;
    public const byte TEXTURE_fer = 1;
    public const byte TEXTURE_bois = 2;
    public const byte TEXTURE_magique = 3;
    public const byte TEXTURE_none = 4;

    public const int MAX_SCANNER = 32;
    public const int MAX_ZONE_TAB = 8;
    public const int MAX_STRUCT_ANIME = 64;
    /// <summary>
    /// Only the starting capacity of a List, which grows past it; MAX_STRUCT_ANIME and
    /// MAX_LOCK_INFO are lengths of arrays, where index 64 throws.
    /// </summary>
    public const int MAX_OBJET_COLLISION_OFFENSIVE = 128;
    public const int MAX_OBJET_COLLISION_DEFENSIVE = 128;
    public const int MAX_LOCK_INFO = 64;
    public const int MAX_JOY_RECORD = 28800;

    public const int MODE_RECORD_rien = 0;
    public const int MODE_RECORD_record = 1;
    public const int MODE_RECORD_play = 2;

    /// <summary>What the robot does. In the first seven states the level clock runs and hits register.</summary>
    public enum EtatRobot
    {
        /// <summary>
        /// A new HEROS holds this value by default, without OnPlayerStateChange being raised. The
        /// seven states of the summary are 0 to 6, so a state inserted among them would move that
        /// border.
        /// </summary>
        ETAT_ROBOT_PAUSE = 0,
        ETAT_ROBOT_FLYING = 1,
        ETAT_ROBOT_CHOC = 2,
        ETAT_ROBOT_SHOOT = 3,
        ETAT_ROBOT_LEFT_LOOPING = 4,
        ETAT_ROBOT_RIGHT_LOOPING = 5,
        ETAT_ROBOT_CHOC_FLAMME = 6,
        ETAT_ROBOT_MEGABOMB = 7,
        ETAT_ROBOT_INTRODUCTION = 8,
        ETAT_ROBOT_INTRODUCTION_BOSS = 9,
        ETAT_ROBOT_INTRODUCTION_GAGNE = 10,
        ETAT_ROBOT_MORT = 11,
        ETAT_ROBOT_INTRODUCTION_PLONGE = 12,
        ETAT_ROBOT_INTRODUCTION_PLONGE_FINI = 13,
        ETAT_ROBOT_TIME_OUT = 14,
        ETAT_ROBOT_EXTRA_LASER = 15,
        ETAT_ROBOT_OPAII_LASER = 16,
        ETAT_ROBOT_INTRODUCTION_TOUT_EXPLOSE = 17,
        ETAT_ROBOT_INTRODUCTION_TOUT_EXPLOSE_FINI = 18,
        ETAT_ROBOT_INTRODUCTION_BONUS = 19,
    }
}
