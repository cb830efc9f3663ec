/*
 * Describes each kind of minion as data: two attacks, the flames it trails and, for some, a
 * MoveParts callback that turns its parts. The table is shared by all minions of a kind, so the
 * callbacks are static and keep their angles in the minion they are handed. They add a fixed step
 * on each call, so the turning speed follows the number of calls and not the elapsed time.
 */
using System.Numerics;
using Tarvik.Engine;
using static Tarvik.Tvk1Sbire.Move;

namespace Tarvik;

// A new kind of minion is a number and an entry here. Its model is in the content's MinionModels under the same number; then a level
// can have it among its Minions.
public static partial class GV
{
    /// <summary>
    /// Numbers start at 1 while the table starts at index 0, so kind n stands at index n - 1:
    /// Sbire_CRABE, 7, is at index 6.
    /// </summary>
    public const int Sbire_STARTREK = 1;
    public const int Sbire_MINE = 2;
    public const int Sbire_RAIE_MANTA = 3;
    public const int Sbire_SOUCOUPE = 4;
    public const int Sbire_POISSON = 5;
    public const int Sbire_5_TORCHES = 6;
    public const int Sbire_CRABE = 7;
    public const int Sbire_BOULE_POINTE = 8;
    public const int Sbire_BOOMERANG = 9;
    public const int Sbire_HELICE = 10;
    public const int Sbire_OISEAU = 11;
    public const int Sbire_TRIANGLE = 12;

    /// <summary>
    /// The colours and the two vectors below must stay above Minions and in the same file: static
    /// fields are initialised in textual order, and the table would otherwise copy their default
    /// values.
    /// </summary>
    private static readonly Color Cyan = new(0.2f, 0.6f, 0.8f, 0.34f);
    private static readonly Color Green = new(0.2f, 0.75f, 0.3f, 0.32f);
    private static readonly Color Orange = new(0.9f, 0.42f, 0.12f, 0.36f);
    private static readonly Color Red = new(0.85f, 0.18f, 0.14f, 0.36f);
    private static readonly Color Blue = new(0.22f, 0.4f, 0.9f, 0.34f);
    private static readonly Color Yellow = new(0.75f, 0.6f, 0.12f, 0.24f);
    private static readonly Color Lime = new(0.5f, 0.8f, 0.16f, 0.3f);

    /// <summary>
    /// Shared by the flames that point straight back or down. The five on c1 of Sbire_5_TORCHES
    /// spell out their own vectors, since each also leans outward from its place on a ring of
    /// radius 11.
    /// </summary>
    private static readonly Vector3 Back = new(0, 0, -60);
    private static readonly Vector3 Down = new(0, -40, 0);

    /// <summary>In the order of their numbers, each with its two attacks; the star-ship has but one.</summary>
    internal static readonly MinionKind[] Minions =
    [
        new(Sbire_STARTREK, new(Volley, 0, 480, 1, 0, 40, 60), new(Volley, 0, 480, 1, 0, 40, 60))
        {
            Flames = [new("c0", new(7.6f, 0.6f, -12.5f), Back, Cyan, 4.6f), new("c0", new(-7.6f, 0.6f, -12.5f), Back, Cyan, 4.6f)],
        },
        new(Sbire_MINE, new(Mine, 0, 480, 1, 0, 0, 0), new(Laser, 1, 480, 0, 2, 40, 60))
        {
            Flames = [new("", Vector3.Zero, Vector3.Zero, Yellow, 7)],
            MoveParts = static (s, _) =>
            {
                // Each part turns about a different axis, at the same pace whether the mine
                // attacks or not; a full turn takes about 138 calls.
                s.Rot_univers_c0.Y += 2.6f;
                s.Rot_univers_c1.X += 2.6f;
                s.Rot_univers_c2.Z += 2.6f;
            },
        },
        new(Sbire_RAIE_MANTA, new(Laser, 9, 480, 1, 0, 60, 80), new(Volley, 1, 480, 1, 0, 60, 80))
        {
            Flames = [new("c0", new(2.4f, 0.4f, -10), Back, Green, 3.6f), new("c0", new(-2.4f, 0.4f, -10), Back, Green, 3.6f)],
        },
        new(Sbire_SOUCOUPE, new(Volley, 2, 480, 1, 0, 60, 80), new(Laser, 0, 480, 1, 0, 60, 80))
        {
            Flames = [new("", new(0, -3, 0), Down, Green, 6)],
            MoveParts = static (s, attacks) =>
            {
                s.Rot_univers_c0.Y += attacks ? 10.4f : 5.2f;
                // At rest the angle given is 0 whatever Type_Attack still holds, as attacks is
                // tested first. The two attacks tip the saucer a quarter turn in opposite
                // directions, 270 being -90.
                Tvk1Sbire.Tip(ref s.Rot_univers_c0.X, !attacks ? 0 : s.Type_Attack == 0 ? 270 : 90);
            },
        },
        new(Sbire_POISSON, new(Laser, 8, 480, 1, 0, 60, 80), new(Volley, 3, 480, 1, 0, 80, 100))
        {
            Flames = [new("c0", new(0, 0, -14), Back, Red, 4.4f)],
        },
        new(Sbire_5_TORCHES, new(Volley, 4, 480, 1, 0, 60, 80), new(Laser, 0, 480, 1, 0, 60, 80))
        {
            Flames =
            [
                new("c0", new(0, 0, -9), Back, Orange, 4),
                new("c1", new(0, 11, 0), new(0, 16, -10), Orange, 4.4f, 0.26f),
                new("c1", new(-10.5f, 3.4f, 0), new(-15, 5, -10), Orange, 4.4f, 0.26f),
                new("c1", new(-6.5f, -8.9f, 0), new(-9, -13, -10), Orange, 4.4f, 0.26f),
                new("c1", new(6.5f, -8.9f, 0), new(9, -13, -10), Orange, 4.4f, 0.26f),
                new("c1", new(10.5f, 3.4f, 0), new(15, 5, -10), Orange, 4.4f, 0.26f),
            ],
            MoveParts = static (s, _) => s.Rot_univers_c1.Z += 2.6f,
        },
        new(Sbire_CRABE, new(Volley, 5, 480, 1, 0, 60, 80), new(Laser, 5, 480, 1, 0, 60, 80))
        {
            Flames = [new("c0", new(2, -0.2f, -9), Back, Blue, 3.8f), new("c0", new(-2, -0.2f, -9), Back, Blue, 3.8f)],
            MoveParts = static (s, _) =>
            {
                // The low five bits of the counter make a triangle wave of 32 steps: 0 up to 16,
                // then back down to 1. Step 20 becomes 12.
                int open = s.Local_Cpt & 31;
                if (open > 16) open = 32 - open;
                // A step is 32 of the 4096 parts of a turn, or 2.8125 degrees, so the widest
                // opening is 16 steps, 45 degrees.
                float angle = open * 32 / 4096f * 360;
                // The mirror image of the other part: at 45 degrees c1 stands at 315 and c2 at 45.
                // When closed, c1 gets 360, the same pose as 0.
                s.Rot_univers_c1.Y = 360 - angle;
                s.Rot_univers_c2.Y = angle;
            },
        },
        new(Sbire_BOULE_POINTE, new(Rush, 0, 120, 0, 2, 0, 0), new(Laser, 3, 120, 0, 1.5f, 10, 70))
        {
            Flames = [new("", Vector3.Zero, Vector3.Zero, Orange, 9)],
            MoveParts = static (s, attacks) =>
            {
                s.Rot_univers_c0.Y += attacks && s.Type_Attack == 0 ? 5.2f : 2.6f;
                // The second axis turns only during attack 1. Nothing here brings X back, so the
                // ball keeps the tilt it had when the attack ended.
                if (attacks && s.Type_Attack == 1) s.Rot_univers_c0.X += 5.6f;
            },
        },
        new(Sbire_BOOMERANG, new(Volley, 6, 480, 1, 0, 60, 80), new(Laser, 2, 480, 1, 0, 60, 80))
        {
            Flames = [new("c0", new(0, -5.4f, -7), Back, Red, 4.6f)],
        },
        new(Sbire_HELICE, new(Rush, 0, 120, 0, 2, 0, 0), new(Laser, 4, 480, 1, 0, 60, 80))
        {
            Flames = [new("", new(0, -2, 0), Down, Lime, 6)],
            MoveParts = static (s, attacks) =>
            {
                s.Rot_univers_c0.Y += attacks && s.Type_Attack == 0 ? 10.4f : 5.2f;
                // Both attacks tip it by the same quarter turn; only the spin above tells them
                // apart.
                Tvk1Sbire.Tip(ref s.Rot_univers_c0.X, attacks ? 90 : 0);
            },
        },
        new(Sbire_OISEAU, new(Volley, 7, 480, 1, 0, 60, 80), new(Laser, 6, 480, 1, 0, 60, 80))
        {
            Flames = [new("c0", new(1.6f, -0.2f, -7), Back, Orange, 3.2f), new("c0", new(-1.6f, -0.2f, -7), Back, Orange, 3.2f)],
        },
        new(Sbire_TRIANGLE, new(Laser, 7, 480, 1, 0, 60, 80), new(Rush, 0, 180, 2, 0, 0, 0))
        {
            Flames = [new("c0", new(0, 0, -8), Back, Cyan, 5)],
            MoveParts = static (s, attacks) =>
            {
                // The roll belongs to attack 1 alone. At rest and in attack 0 the other branch
                // hands the angle to Tip with 0, so that the roll does not stay in the pose.
                if (attacks && s.Type_Attack == 1) s.Rot_univers_c0.Z += 5.2f;
                else Tvk1Sbire.Tip(ref s.Rot_univers_c0.Z, 0);
            },
        },
    ];
}
