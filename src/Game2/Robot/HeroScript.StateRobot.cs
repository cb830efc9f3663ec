/*
 * Gives the robot's state machine its states. HeroScript keeps the present one in playerState;
 * setting PlayerState stores it and raises OnPlayerStateChange with the new value. How far a state
 * has got isn't told by its name: Cpt, VarF and VarI hold that, and their slots mean different
 * things from one kind of state to another. The values are written out, so moving a line doesn't
 * change its number, but a new state needs a number that is still free.
 */
namespace Tarvik;

public sealed partial class HeroScript
{
    /// <summary>Everything that the robot can be doing. Nothing enters 0, 7, 13, 14, 28 to 31, 37 and 48.</summary>
    public enum StateRobot
    {
        /// <summary>
        /// Also what playerState holds in a new HeroScript until a first state is set, since 0 is
        /// the default of an enum field.
        /// </summary>
        ETAT_ROBOT_PAUSE = 0,

        // In flight.
        ETAT_ROBOT_FLYING = 1,
        ETAT_ROBOT_CHOC = 2,
        ETAT_ROBOT_SHOOT = 3,
        ETAT_ROBOT_FLIP_LEFT = 4,
        ETAT_ROBOT_FLIP_RIGHT = 5,
        ETAT_ROBOT_CHOC_FLAMME = 6,
        ETAT_ROBOT_MEGABOMB = 7,

        // Scripted.
        ETAT_ROBOT_INTRODUCTION = 8,
        ETAT_ROBOT_INTRODUCTION_BOSS = 9,
        ETAT_ROBOT_INTRODUCTION_GAGNE = 10,
        ETAT_ROBOT_MORT = 11,
        ETAT_ROBOT_TIME_OUT = 12,
        ETAT_ROBOT_EXTRA_LASER = 13,
        ETAT_ROBOT_OPAII_LASER = 14,

        // On foot.
        ETAT_ROBOT_STATIC = 15,
        ETAT_ROBOT_STATIC_PUNCH = 16,
        ETAT_ROBOT_MARCHE_AVANT = 17,
        ETAT_ROBOT_MARCHE_ARRIERE = 18,
        ETAT_ROBOT_RUN = 19,
        ETAT_ROBOT_LANDING = 20,
        ETAT_ROBOT_TAKEOFF = 21,
        ETAT_ROBOT_ENDRUN = 22,
        ETAT_ROBOT_RELEVE = 23,
        ETAT_ROBOT_DECALAGE_GAUCHE = 24,
        ETAT_ROBOT_DECALAGE_DROIT = 25,
        ETAT_ROBOT_DECALAGE_ARRIERE = 26,
        ETAT_ROBOT_SHOOT_GROUND = 27,
        ETAT_ROBOT_RAMASSE_BIDON = 28,
        ETAT_ROBOT_STATIC_BIDON = 29,
        ETAT_ROBOT_MARCHE_BIDON = 30,
        ETAT_ROBOT_LANCE_BIDON = 31,
        ETAT_ROBOT_CHOC_GROUND = 32,
        ETAT_ROBOT_CHOC_FLAMME_GROUND = 33,
        ETAT_ROBOT_PUNCH = 34,
        ETAT_ROBOT_PUNCH2 = 35,
        ETAT_ROBOT_KICK = 36,
        ETAT_ROBOT_RUN_PUNCH = 37,

        // Super weapons.
        ETAT_ROBOT_SUPER_EM = 38,
        ETAT_ROBOT_SUPER_LIGHTNING = 39,
        /// <summary>
        /// Left by way of the state of rest even when a weapon was chosen; a weapon with a state of
        /// its own enters it after that.
        /// </summary>
        ETAT_ROBOT_CHOOSE_WEAPON = 40,

        // Riding.
        ETAT_ROBOT_RIDE_BIKE = 41,
        ETAT_ROBOT_STATIC_BIKE = 42,
        ETAT_ROBOT_JUMP_BIKE = 43,
        ETAT_ROBOT_SLIDE_BIKE = 44,
        ETAT_ROBOT_CHOC_BIKE = 45,
        ETAT_ROBOT_RIDE_TOURRELLE = 46,
        ETAT_ROBOT_STATIC_TOURRELLE = 47,
        ETAT_ROBOT_CHOC_TOURELLE = 48,
        ETAT_ROBOT_RIDE_BUGGY = 49,
        ETAT_ROBOT_STATIC_BUGGY = 50,
        ETAT_ROBOT_JUMP_BUGGY = 51,
        ETAT_ROBOT_CHOC_BUGGY = 52,
        ETAT_ROBOT_RIDE_SKATE = 53,
        ETAT_ROBOT_STATIC_SKATE = 54,
        ETAT_ROBOT_CHOC_SKATE = 55,
        ETAT_ROBOT_SHOOT_SKATE = 56,
    }
}
