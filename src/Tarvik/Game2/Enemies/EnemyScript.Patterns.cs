/*
 * Holds the flight plans of the flying enemies as flat lists of whole numbers, and finds a plan by
 * its selector. A list mixes commands with their numbers, and nothing but position tells them
 * apart, so each command must be followed by exactly as many numbers as it takes. Most plans place
 * the enemy, bring it near, let it attack and send it away. The lists only describe; a reader has
 * to keep its own place in them for each enemy.
 */
namespace Tarvik;

/// <summary>
/// The ways to fly: commands, each followed by its numbers. Places are seen from the robot: to its right, above it, ahead.
/// </summary>
public sealed partial class EnemyScript
{
    /// <summary>
    /// The values are stored in the lists, where they look like any other number: 10 is OP_speed
    /// where a command is due, but a plain 10 at the end of OP_fly_random_rel.
    /// </summary>
    public const int OP_set_world = 0;
    /// <summary>
    /// Takes three numbers, a place seen from the robot: -100, -1000, 1000 is 100 to the left, 1000
    /// below and 1000 ahead.
    /// </summary>
    public const int OP_set_hero = 1;
    /// <summary>
    /// Takes one number.
    /// </summary>
    public const int OP_fly_straight = 2;
    public const int OP_fly_path = 3;
    /// <summary>
    /// Takes four numbers: a place seen from the robot, then one more.
    /// </summary>
    public const int OP_fly_rel = 4;
    /// <summary>
    /// Takes five numbers, one more than OP_fly_rel. Changing one command for the other without
    /// mending the count shifts all that follows.
    /// </summary>
    public const int OP_fly_random_rel = 5;
    /// <summary>
    /// This and OP_target_default take no number. In every list here OP_shoot_on comes after this
    /// command, and bullets leave only while the robot is the target.
    /// </summary>
    public const int OP_target_heros = 6;
    public const int OP_target_default = 7;
    public const int OP_shoot_on = 8;
    public const int OP_shoot_off = 9;
    public const int OP_speed = 10;
    public const int OP_escape = 11;
    /// <summary>
    /// Takes one number, a position in the list and not a count of commands. It must fall on a
    /// command; inserting anything before that position means changing the number.
    /// </summary>
    public const int OP_jump = 12;
    /// <summary>
    /// Takes one number, as OP_wait and OP_speed do.
    /// </summary>
    public const int OP_fly_stationary = 13;
    public const int OP_end = 14;
    public const int OP_wait = 15;
    public const int OP_bomb = 16;

    /// <summary>
    /// Comes from below and ahead, closes in two steps at speed 400, then slows to 150 before it
    /// turns on the robot and shoots. The 12 after OP_jump is the second OP_fly_random_rel:
    /// OP_set_hero fills positions 0 to 3, OP_speed 4 and 5, the first flight 6 to 11.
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
    /// Begins 200 to the left and shoots while it flies to 20 right of the robot and 200 behind it.
    /// </summary>
    public static readonly int[] Pattern_attack1 =
    [
        OP_set_hero, -200, -1000, 1000,
        OP_speed, 400, OP_fly_random_rel, 800, 200, 50, 100, 10,
        OP_speed, 150, OP_target_heros, OP_shoot_on, OP_fly_rel, 20, 0, -200, 20,
        OP_shoot_off, OP_target_default, OP_escape, OP_end,
    ];

    /// <summary>
    /// The mirror of Pattern_attack1: the sign changes in the start, 200, and in the attack, -20. A
    /// change to one side belongs in the other too.
    /// </summary>
    public static readonly int[] Pattern_attack2 =
    [
        OP_set_hero, 200, -1000, 1000,
        OP_speed, 400, OP_fly_random_rel, 800, 200, 50, 100, 10,
        OP_speed, 150, OP_target_heros, OP_shoot_on, OP_fly_rel, -20, 0, -200, 20,
        OP_shoot_off, OP_target_default, OP_escape, OP_end,
    ];

    /// <summary>
    /// Begins above the robot, at 500, where the attacks in the air begin at -1000, below it.
    /// </summary>
    public static readonly int[] Pattern_attack1_ground =
    [
        OP_set_hero, 1000, 500, 2000,
        OP_speed, 400, OP_fly_random_rel, 700, 200, 50, 100, 10,
        OP_speed, 300, OP_target_heros, OP_shoot_on, OP_fly_random_rel, 300, 100, 0, 300, 5,
        OP_shoot_off, OP_target_default, OP_escape, OP_end,
    ];

    /// <summary>
    /// Differs from Pattern_attack1_ground only in its start, 1000 to the left instead of to the
    /// right.
    /// </summary>
    public static readonly int[] Pattern_attack2_ground =
    [
        OP_set_hero, -1000, 500, 2000,
        OP_speed, 400, OP_fly_random_rel, 700, 200, 50, 100, 10,
        OP_speed, 300, OP_target_heros, OP_shoot_on, OP_fly_random_rel, 300, 100, 0, 300, 5,
        OP_shoot_off, OP_target_default, OP_escape, OP_end,
    ];

    /// <summary>
    /// Pattern_attack1_ground brought closer and slowed: 600 instead of 700 for the approach, 200
    /// instead of 300 for both the speed and the last distance of the attack.
    /// </summary>
    public static readonly int[] Pattern_attack3_ground =
    [
        OP_set_hero, 1000, 500, 2000,
        OP_speed, 400, OP_fly_random_rel, 600, 200, 50, 100, 10,
        OP_speed, 200, OP_target_heros, OP_shoot_on, OP_fly_random_rel, 300, 100, 0, 200, 5,
        OP_shoot_off, OP_target_default, OP_escape, OP_end,
    ];

    public static readonly int[] Pattern_attack4_ground =
    [
        OP_set_hero, -1000, 500, 2000,
        OP_speed, 400, OP_fly_random_rel, 600, 200, 50, 100, 10,
        OP_speed, 200, OP_target_heros, OP_shoot_on, OP_fly_random_rel, 300, 100, 0, 200, 5,
        OP_shoot_off, OP_target_default, OP_escape, OP_end,
    ];

    /// <summary>
    /// Hovers with the robot as target before OP_shoot_on, so there is a pause between taking aim
    /// and firing. Then it draws off to 1000, comes back and does the same again.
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
    /// Hovers for 3 instead of 1 before each burst, and approaches to 500 instead of 700.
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
    /// Begins behind the robot, at -300, and 1000 above. It has neither OP_escape nor OP_end:
    /// OP_jump goes to position 4, the OP_speed right after OP_set_hero, so the attack repeats
    /// without placing the enemy anew.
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

    public static readonly int[] Pattern_attack1_shoot =
    [
        OP_set_hero, -500, -1000, 1000,
        OP_speed, 600, OP_fly_random_rel, 400, 200, 0, 100, 10,
        OP_speed, 150, OP_target_heros, OP_shoot_on, OP_fly_rel, 20, 0, -200, 2,
        OP_shoot_off, OP_target_default, OP_jump, 4,
    ];

    /// <summary>
    /// Not quite the mirror of Pattern_attack1_shoot: besides the signs, the third number of its
    /// approach is 50 where the other has 0.
    /// </summary>
    public static readonly int[] Pattern_attack2_shoot =
    [
        OP_set_hero, 500, -1000, 1000,
        OP_speed, 600, OP_fly_random_rel, 400, 200, 50, 100, 10,
        OP_speed, 150, OP_target_heros, OP_shoot_on, OP_fly_rel, -20, 0, -200, 2,
        OP_shoot_off, OP_target_default, OP_jump, 4,
    ];

    /// <summary>
    /// Starts far ahead, at 4000, and passes over to 200 behind. OP_wait after OP_shoot_on keeps it
    /// on its place for a moment before it turns away.
    /// </summary>
    public static readonly int[] Pattern_attack_bomber_left =
    [
        OP_set_hero, -500, 1000, 4000,
        OP_speed, 200, OP_target_heros, OP_fly_rel, -200, -250, 2000, 2,
        OP_shoot_on, OP_wait, 1,
        OP_target_default, OP_fly_rel, -200, 200, -200, 3,
        OP_escape, OP_end,
    ];

    public static readonly int[] Pattern_attack_bomber_center =
    [
        OP_set_hero, 0, 900, 3500,
        OP_speed, 200, OP_target_heros, OP_fly_rel, 0, -250, 2000, 2,
        OP_shoot_on, OP_wait, 1,
        OP_target_default, OP_fly_rel, 0, 200, -200, 3,
        OP_escape, OP_end,
    ];

    public static readonly int[] Pattern_attack_bomber_right =
    [
        OP_set_hero, 500, 1000, 4000,
        OP_speed, 200, OP_target_heros, OP_fly_rel, 200, -250, 2000, 2,
        OP_shoot_on, OP_wait, 1,
        OP_target_default, OP_fly_rel, 200, 200, -200, 3,
        OP_escape, OP_end,
    ];

    /// <summary>
    /// The same flight as Pattern_attack_bomber_center, number for number, with OP_bomb in place of
    /// OP_shoot_on. The right and left ones match their bombers in the same way.
    /// </summary>
    public static readonly int[] Pattern_attack_bomber_center_fatmama =
    [
        OP_set_hero, 0, 900, 3500,
        OP_speed, 200, OP_target_heros, OP_fly_rel, 0, -250, 2000, 2,
        OP_bomb, OP_wait, 1,
        OP_target_default, OP_fly_rel, 0, 200, -200, 3,
        OP_escape, OP_end,
    ];

    public static readonly int[] Pattern_attack_bomber_right_fatmama =
    [
        OP_set_hero, 500, 1000, 4000,
        OP_speed, 200, OP_target_heros, OP_fly_rel, 200, -250, 2000, 2,
        OP_bomb, OP_wait, 1,
        OP_target_default, OP_fly_rel, 200, 200, -200, 3,
        OP_escape, OP_end,
    ];

    public static readonly int[] Pattern_attack_bomber_left_fatmama =
    [
        OP_set_hero, -500, 1000, 4000,
        OP_speed, 200, OP_target_heros, OP_fly_rel, -200, -250, 2000, 2,
        OP_bomb, OP_wait, 1,
        OP_target_default, OP_fly_rel, -200, 200, -200, 3,
        OP_escape, OP_end,
    ];

    /// <summary>
    /// Comes in lower, from 400 instead of 900, but stays 100 above the robot where the flight in
    /// the air goes to 250 below. It also comes much nearer before the bomb, 500 instead of 2000.
    /// </summary>
    public static readonly int[] Pattern_attack_bomber_center_fatmama_ground =
    [
        OP_set_hero, 0, 400, 3500,
        OP_speed, 200, OP_target_heros, OP_fly_rel, 0, 100, 500, 3,
        OP_bomb, OP_wait, 1,
        OP_target_default, OP_fly_rel, 0, 200, -200, 3,
        OP_escape, OP_end,
    ];

    public static readonly int[] Pattern_attack_bomber_right_fatmama_ground =
    [
        OP_set_hero, 500, 400, 3000,
        OP_speed, 200, OP_target_heros, OP_fly_rel, 200, 100, 500, 3,
        OP_bomb, OP_wait, 1,
        OP_target_default, OP_fly_rel, 200, 200, -200, 3,
        OP_escape, OP_end,
    ];

    public static readonly int[] Pattern_attack_bomber_left_fatmama_ground =
    [
        OP_set_hero, -500, 400, 3000,
        OP_speed, 200, OP_target_heros, OP_fly_rel, -200, 100, 500, 3,
        OP_bomb, OP_wait, 1,
        OP_target_default, OP_fly_rel, -200, 200, -200, 3,
        OP_escape, OP_end,
    ];

    /// <summary>
    /// Has no command that places it, so it begins where the enemy was set, and flies straight on
    /// slowly before it takes aim.
    /// </summary>
    public static readonly int[] Pattern_Out_Of_Cruiser =
    [
        OP_speed, 100, OP_fly_straight, 2,
        OP_target_heros, OP_shoot_on, OP_fly_random_rel, 200, 100, 50, 100, 5,
        OP_escape, OP_end,
    ];

    /// <summary>
    /// Gives the shared list itself, not a copy: a write to it would change the flight of all
    /// enemies that use it. An unknown selector, such as 21, gives null. The order of sides
    /// changes: bombers go left, center, right at 12 to 14, but those with OP_bomb go center,
    /// right, left at 15 to 17 and 18 to 20.
    /// </summary>
    private static int[]? PatternOf(int selector) => selector switch
    {
        0 => Pattern_default,
        1 => Pattern_attack1,
        2 => Pattern_attack2,
        3 => Pattern_attack1_ground,
        4 => Pattern_attack2_ground,
        5 => Pattern_attack3_ground,
        6 => Pattern_attack4_ground,
        7 => Pattern_attack_helico,
        8 => Pattern_attack_helico_ground,
        9 => Pattern_default_shoot,
        10 => Pattern_attack1_shoot,
        11 => Pattern_attack2_shoot,
        12 => Pattern_attack_bomber_left,
        13 => Pattern_attack_bomber_center,
        14 => Pattern_attack_bomber_right,
        15 => Pattern_attack_bomber_center_fatmama,
        16 => Pattern_attack_bomber_right_fatmama,
        17 => Pattern_attack_bomber_left_fatmama,
        18 => Pattern_attack_bomber_center_fatmama_ground,
        19 => Pattern_attack_bomber_right_fatmama_ground,
        20 => Pattern_attack_bomber_left_fatmama_ground,
        100 => Pattern_Out_Of_Cruiser,
        _ => null,
    };
}
