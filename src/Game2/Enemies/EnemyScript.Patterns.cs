/*
 * Holds the flying patterns as flat lists: a command, then exactly as many numbers as Run_Pattern
 * reads for it, then the next. Some are written out; Pass, Sortie and Raid build the others from a
 * common course. PatternOf looks a list up by its place in Patterns, with OutOfCruiser apart, and
 * gives null for a number outside the table, negative ones included. Static fields are set in the
 * order of the text, so a list must stand above Patterns, or its entry would be null. Flyers share
 * the lists, so nothing may write to them.
 */
namespace Tarvik;

/// <summary>
/// The ways to fly: commands, each followed by its numbers. Places are seen from the robot: to its right, above it, ahead.
/// </summary>
public sealed partial class EnemyScript
{
    /// <summary>
    /// Puts the flyer at its place at once, where the OP_fly commands steer it there.
    /// </summary>
    public const int OP_set_world = 0;
    public const int OP_set_hero = 1;
    /// <summary>
    /// Its number is how long it lasts in seconds, as time alone ends it.
    /// </summary>
    public const int OP_fly_straight = 2;
    /// <summary>
    /// Takes the distance ahead first, then right, up and seconds, unlike OP_fly_rel, which has the
    /// distance third.
    /// </summary>
    public const int OP_fly_path = 3;
    public const int OP_fly_rel = 4;
    /// <summary>
    /// Takes the nearest distance ahead, the spread to the sides, the spread in height, the extra
    /// depth and the seconds.
    /// </summary>
    public const int OP_fly_random_rel = 5;
    public const int OP_target_heros = 6;
    public const int OP_target_default = 7;
    public const int OP_shoot_on = 8;
    public const int OP_shoot_off = 9;
    public const int OP_speed = 10;
    public const int OP_escape = 11;
    /// <summary>
    /// Its number is a place in the list, counted from 0 with the numbers included, so anything put
    /// in before that place shifts the target.
    /// </summary>
    public const int OP_jump = 12;
    /// <summary>
    /// Arriving does not end it, only time, so its number is how long it hovers.
    /// </summary>
    public const int OP_fly_stationary = 13;
    public const int OP_end = 14;
    /// <summary>
    /// Its number is in tenths of a second, while the flights count whole seconds.
    /// </summary>
    public const int OP_wait = 15;
    /// <summary>
    /// Orders a bomb whatever the kind carries; OP_shoot_on leaves the choice of weapon to Arm.
    /// </summary>
    public const int OP_bomb = 16;

    /// <summary>The way of those that a carrier launches.</summary>
    public const int OutOfCruiser = 100;

    /// <summary>
    /// Starts 1000 below the robot and makes for a place 500 to 1300 ahead of it, then slows to 150
    /// and fires during two flights of at most 5 seconds each before it escapes.
    /// </summary>
    public static readonly int[] Pattern_default =
    [
        OP_set_hero, -100, -1000, 1000,
        OP_speed, 400, OP_fly_random_rel, 500, 100, 100, 800, 10,
        OP_fly_random_rel, 400, 100, 100, 800, 4,
        OP_speed, 150, OP_target_heros, OP_shoot_on, OP_fly_random_rel, 200, 100, 100, 200, 5,
        OP_fly_random_rel, 200, 100, 100, 200, 5,
        OP_shoot_off, OP_target_default, OP_escape, OP_end,
        OP_jump, 12,
    ];

    /// <summary>
    /// Comes in from 200 to the left and passes 20 to the right; the next one is its mirror image.
    /// </summary>
    public static readonly int[] Pattern_attack1 = Pass(-200, 20);
    public static readonly int[] Pattern_attack2 = Pass(200, -20);
    /// <summary>
    /// Gathers 700 to 800 ahead, then comes on at a speed of 300 to a place 300 to 600 ahead while
    /// it fires.
    /// </summary>
    public static readonly int[] Pattern_attack1_ground = Sortie(1000, 700, 300, 300);
    public static readonly int[] Pattern_attack2_ground = Sortie(-1000, 700, 300, 300);
    /// <summary>
    /// Slower and nearer than the two above: it gathers 600 to 700 ahead and comes on at 200 to a
    /// place 300 to 500 ahead.
    /// </summary>
    public static readonly int[] Pattern_attack3_ground = Sortie(1000, 600, 200, 200);
    public static readonly int[] Pattern_attack4_ground = Sortie(-1000, 600, 200, 200);

    /// <summary>
    /// Hovers for 1 second with the robot as its target before each order to fire, then 2 seconds
    /// more. No OP_shoot_off stands between the two attacks; only OP_escape takes the order back.
    /// </summary>
    public static readonly int[] Pattern_attack_helico =
    [
        OP_set_hero, -1000, 500, 2000,
        OP_speed, 400, OP_fly_random_rel, 700, 100, 100, 700, 10,
        OP_speed, 200, OP_target_heros, OP_fly_stationary, 1,
        OP_shoot_on, OP_fly_stationary, 2,
        OP_speed, 400, OP_target_default, OP_fly_random_rel, 1000, 300, 300, 300, 3,
        OP_speed, 200, OP_target_heros, OP_fly_random_rel, 500, 100, 100, 300, 3,
        OP_fly_stationary, 1,
        OP_shoot_on, OP_fly_stationary, 2,
        OP_escape, OP_end,
    ];

    /// <summary>
    /// Aims for 3 seconds instead of 1. The flight after the first attack still goes at 200, since
    /// a speed holds until the next OP_speed.
    /// </summary>
    public static readonly int[] Pattern_attack_helico_ground =
    [
        OP_set_hero, -1000, 500, 2000,
        OP_speed, 400, OP_fly_random_rel, 500, 100, 100, 300, 10,
        OP_speed, 200, OP_target_heros, OP_fly_stationary, 3,
        OP_shoot_on, OP_fly_stationary, 2,
        OP_target_default, OP_fly_random_rel, 1000, 300, 300, 300, 10,
        OP_speed, 400, OP_fly_random_rel, 500, 100, 100, 300, 10,
        OP_speed, 200, OP_target_heros, OP_fly_stationary, 3,
        OP_shoot_on, OP_fly_stationary, 2,
        OP_escape, OP_end,
    ];

    /// <summary>
    /// OP_jump 4 leads to the first OP_speed, just past the four entries of OP_set_hero: the attack
    /// repeats without placing the flyer anew, and the list has no escape of its own.
    /// </summary>
    public static readonly int[] Pattern_default_shoot =
    [
        OP_set_hero, -100, 1000, -300,
        OP_speed, 600, OP_fly_random_rel, 250, 100, 0, 400, 10,
        OP_fly_random_rel, 200, 100, 0, 400, 4,
        OP_speed, 150, OP_target_heros, OP_shoot_on, OP_fly_random_rel, 200, 100, 0, 200, 2,
        OP_fly_random_rel, 200, 100, 0, 200, 2,
        OP_shoot_off, OP_target_default, OP_jump, 4,
    ];

    /// <summary>
    /// While firing it makes for a place 200 behind the robot from one 400 to 500 ahead, so its way
    /// leads past the robot; after 2 seconds at most the next round begins.
    /// </summary>
    public static readonly int[] Pattern_attack1_shoot =
    [
        OP_set_hero, -500, -1000, 1000,
        OP_speed, 600, OP_fly_random_rel, 400, 200, 0, 100, 10,
        OP_speed, 150, OP_target_heros, OP_shoot_on, OP_fly_rel, 20, 0, -200, 2,
        OP_shoot_off, OP_target_default, OP_jump, 4,
    ];

    /// <summary>
    /// Mirrors the one before, but the approach also varies in height, by up to 50.
    /// </summary>
    public static readonly int[] Pattern_attack2_shoot =
    [
        OP_set_hero, 500, -1000, 1000,
        OP_speed, 600, OP_fly_random_rel, 400, 200, 50, 100, 10,
        OP_speed, 150, OP_target_heros, OP_shoot_on, OP_fly_rel, -20, 0, -200, 2,
        OP_shoot_off, OP_target_default, OP_jump, 4,
    ];

    /// <summary>
    /// Raid copies both lists in as they are: three numbers for the start, four for the dive, the
    /// last being seconds. One more or fewer would make Run_Pattern take a number for a command.
    /// The dive aims 250 below the robot; valid_yground lifts that place wherever it is less than
    /// 30 above the terrain.
    /// </summary>
    public static readonly int[] Pattern_attack_bomber_left = Raid([-500, 1000, 4000], [-200, -250, 2000, 2], OP_shoot_on);
    public static readonly int[] Pattern_attack_bomber_center = Raid([0, 900, 3500], [0, -250, 2000, 2], OP_shoot_on);
    public static readonly int[] Pattern_attack_bomber_right = Raid([500, 1000, 4000], [200, -250, 2000, 2], OP_shoot_on);
    public static readonly int[] Pattern_attack_bomber_center_fatmama = Raid([0, 900, 3500], [0, -250, 2000, 2], OP_bomb);
    public static readonly int[] Pattern_attack_bomber_right_fatmama = Raid([500, 1000, 4000], [200, -250, 2000, 2], OP_bomb);
    public static readonly int[] Pattern_attack_bomber_left_fatmama = Raid([-500, 1000, 4000], [-200, -250, 2000, 2], OP_bomb);
    /// <summary>
    /// Stays 100 above the robot in its dive and bombs from 500 ahead instead of 2000, with 3
    /// seconds to get there.
    /// </summary>
    public static readonly int[] Pattern_attack_bomber_center_fatmama_ground = Raid([0, 400, 3500], [0, 100, 500, 3], OP_bomb);
    public static readonly int[] Pattern_attack_bomber_right_fatmama_ground = Raid([500, 400, 3000], [200, 100, 500, 3], OP_bomb);
    public static readonly int[] Pattern_attack_bomber_left_fatmama_ground = Raid([-500, 400, 3000], [-200, 100, 500, 3], OP_bomb);

    /// <summary>
    /// Has no placing command, so it sets off from wherever the flyer already is. After 2 seconds
    /// it fires on the way to a place 200 to 300 ahead of the robot, then escapes. PatternOf
    /// returns it for OutOfCruiser, as it is not in the table.
    /// </summary>
    public static readonly int[] Pattern_Out_Of_Cruiser =
    [
        OP_speed, 100, OP_fly_straight, 2,
        OP_target_heros, OP_shoot_on, OP_fly_random_rel, 200, 100, 50, 100, 5,
        OP_escape, OP_end,
    ];

    /// <summary>By the numbers that the waves give them.</summary>
    private static readonly int[][] Patterns =
    [
        Pattern_default, Pattern_attack1, Pattern_attack2,
        Pattern_attack1_ground, Pattern_attack2_ground, Pattern_attack3_ground, Pattern_attack4_ground,
        Pattern_attack_helico, Pattern_attack_helico_ground,
        Pattern_default_shoot, Pattern_attack1_shoot, Pattern_attack2_shoot,
        Pattern_attack_bomber_left, Pattern_attack_bomber_center, Pattern_attack_bomber_right,
        Pattern_attack_bomber_center_fatmama, Pattern_attack_bomber_right_fatmama, Pattern_attack_bomber_left_fatmama,
        Pattern_attack_bomber_center_fatmama_ground, Pattern_attack_bomber_right_fatmama_ground, Pattern_attack_bomber_left_fatmama_ground,
    ];

    /// <summary>Null for a number that no way has.</summary>
    internal static int[]? PatternOf(int selector) =>
        selector == OutOfCruiser ? Pattern_Out_Of_Cruiser : (uint)selector < Patterns.Length ? Patterns[selector] : null;

    /// <summary>Comes up from below, turns far ahead of the robot and passes it firing.</summary>
    /// <param name="from">To the robot's right.</param>
    /// <param name="past">On which side it passes.</param>
    private static int[] Pass(int from, int past) =>
    [
        OP_set_hero, from, -1000, 1000,
        OP_speed, 400, OP_fly_random_rel, 800, 200, 50, 100, 10,
        OP_speed, 150, OP_target_heros, OP_shoot_on, OP_fly_rel, past, 0, -200, 20,
        OP_shoot_off, OP_target_default, OP_escape, OP_end,
    ];

    /// <summary>Comes from one side, stops ahead of the robot and comes nearer firing.</summary>
    /// <param name="from">To the robot's right.</param>
    /// <param name="ahead">Where it stops.</param>
    /// <param name="depth">How much farther than the nearest place it may fire from.</param>
    private static int[] Sortie(int from, int ahead, int speed, int depth) =>
    [
        OP_set_hero, from, 500, 2000,
        OP_speed, 400, OP_fly_random_rel, ahead, 200, 50, 100, 10,
        OP_speed, speed, OP_target_heros, OP_shoot_on, OP_fly_random_rel, 300, 100, 0, depth, 5,
        OP_shoot_off, OP_target_default, OP_escape, OP_end,
    ];

    /// <summary>Dives from far ahead, fires once and flies on over the robot.</summary>
    /// <param name="from">Where it comes from.</param>
    /// <param name="dive">Where it fires, and the seconds that it takes at most to get there.</param>
    /// <param name="weapon">The command that fires.</param>
    private static int[] Raid(int[] from, int[] dive, int weapon) =>
    [
        OP_set_hero, .. from,
        OP_speed, 200, OP_target_heros, OP_fly_rel, .. dive,
        weapon, OP_wait, 1,
        OP_target_default, OP_fly_rel, dive[0], 200, -200, 3,
        OP_escape, OP_end,
    ];
}
