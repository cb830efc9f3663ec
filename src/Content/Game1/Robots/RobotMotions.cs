/*
 * Lays out the robots' motions on one strip of keys, each in a span of its own. Flight and Tumble
 * are functions of a phase, built from sines so that their end meets their start. The other
 * motions are lists of key poses that count from 0; Placed moves them to their span and, for a
 * roll or a blow to the other side, mirrors them with the help of Twin. Poses name parts as
 * RobotBody.ToRig does, and the two must agree. GoLimp and Tumble belong together, since one ends
 * in the pose with which the other begins.
 */
using Tarvik.Content.Kit;

namespace Tarvik.Content.Models.Robots;

/// <summary>
/// What the robots of game one do, for all three alike. Parts are turned about the axes of the flying figure: x nods
/// forward, y turns right, z lifts the right side. Weight shows in what comes late: hips lead, limbs follow.
/// </summary>
internal static class RobotMotions
{
    /// <summary>
    /// The last key in use is 790, where ChargedLaser ends (700 + 90), so a longer or further
    /// motion has little room behind it.
    /// </summary>
    private const int Length = 800;

    /// <summary>
    /// Each number here is the first key of a motion; its length is set by the last key in its own
    /// list. Spans must not overlap: the rolls take 250 to 290 and 300 to 340, the side blows 400
    /// to 412 and 420 to 432. Check the next start before lengthening a motion.
    /// </summary>
    public static KeyStrip Build()
    {
        var strip = new KeyStrip(Length);
        strip.Cycle(100, 200, Flight);
        strip.Range(Roll(250, toLeft: false));
        strip.Range(Roll(300, toLeft: true));
        // Key 5 of the list, at which the ball leaves, comes to lie at 355, and the strongest
        // recoil at 356.4.
        strip.Range(Shot(350));
        // The poses are written for a blow from the right: the hips' z of +30 lifts the right side
        // and throws the robot to its left. The call with fromLeft uses the same list mirrored, so
        // a change to the poses alters both blows.
        strip.Range(HitFromTheSide(400, fromLeft: false));
        strip.Range(HitFromTheSide(420, fromLeft: true));
        // This blow and the one from below share their timing: struck at 1.2, furthest at 4.5,
        // swung back at 8.5, at rest at 12. The hips' x runs 22, 30, -9 here and -26, -34, 10
        // there, so each swings past its rest before it settles.
        strip.Range(HitFromAbove(440));
        strip.Range(HitFromBelow(460));
        // It takes 20 keys instead of 12, because the head shakes on the way back: its y goes -20,
        // 18, -8 at 491, 494 and 497.
        strip.Range(HitFromAhead(480));
        // Its last key, 580 + 20, holds Tumble(0), so the fall goes on from there without a jump.
        // If either start is moved, the other must follow.
        strip.Range(GoLimp(580));
        // It starts half a key after GoLimp has ended, so that the two do not both claim key 600.
        strip.Cycle(600.5f, 660, Tumble, 24);
        strip.Range(ChargedLaser(700));
        return strip;
    }

    /// <summary>Riding on the jets: the body sways once a cycle, the legs trail behind it, the wings correct twice as fast.</summary>
    private static Pose Flight(float phase)
    {
        // A sine wave of the given size, in degrees. The count of swings must be whole, or the end
        // of the cycle would not meet its start. The delay is a part of one swing, not of the
        // cycle: with 3, .1 and 2 the peak of 3 degrees comes at phase .175, where 2 * .175 - .1 =
        // .25, and again at .675.
        float Sway(float degrees, float late, int times = 1) => degrees * MathF.Sin(MathF.Tau * (phase * times - late));
        // The delay grows by .1 at each joint down a leg, which makes the swing run from hip to
        // foot: on the right the thigh peaks at phase .53, the shin at .63 and the foot at .73.
        // The left leg has the opposite sign and so swings nearly half a cycle apart.
        return new Pose
        {
            ["BASSIN"] = new(Sway(1.6f, 0), Sway(1.2f, .1f), Sway(2.6f, .05f)),
            ["TORSE"] = new(Sway(1.8f, .12f), Sway(1.5f, .3f), Sway(1.4f, .25f)),
            ["TETE"] = new(Sway(-2.2f, .15f), Sway(-2.4f, .3f), Sway(-3.2f, .15f)),
            ["BRASD"] = new(Sway(2.2f, .22f), 0, Sway(2.0f, .2f)),
            ["AVBRASD"] = new(Sway(1.5f, .3f), Sway(1.5f, .35f), 0),
            ["MAIND"] = new(Sway(1.4f, .4f), 0, Sway(1.6f, .3f)),
            ["BRASG"] = new(Sway(4, .18f), 0, Sway(3.4f, .24f)),
            ["AVBRASG"] = new(Sway(5, .3f), 0, Sway(3, .3f)),
            ["MAING"] = new(Sway(7, .4f), 0, 0),
            ["CUISSED"] = new(Sway(3.4f, .28f), 0, Sway(1.5f, .3f)),
            ["JAMBED"] = new(Sway(5, .38f), 0, 0),
            ["PIEDD"] = new(Sway(6, .48f), 0, 0),
            ["CUISSEG"] = new(Sway(-3.8f, .24f), 0, Sway(1.5f, .4f)),
            ["JAMBEG"] = new(Sway(-6, .34f), 0, 0),
            ["PIEDG"] = new(Sway(-6, .44f), 0, 0),
            ["AILED"] = new(0, Sway(3, .1f, 2), Sway(2.4f, .2f, 2)),
            ["AILEG"] = new(0, Sway(-3, .1f, 2), Sway(2.4f, .25f, 2)),
        };
    }

    /// <summary>A full turn to one side in 40 keys: it winds up, tucks in its limbs, whips round, opens again and overshoots.</summary>
    private static (float, Pose)[] Roll(float from, bool toLeft)
    {
        // The hips first lean 14 degrees against the coming turn. The chest turns left by 10 while
        // the head turns right by 14, so the robot already looks where it will roll.
        var windUp = new Pose { ["BASSIN"] = new(0, 0, 14), ["TORSE"] = new(4, -10, 6), ["TETE"] = new(0, 14, -12), ["BRASG"] = new(0, 0, -14), ["AILED"] = new(0, 0, -10), ["AILEG"] = new(0, 0, -8) };
        // The hips are left out on purpose: this pose serves two keys, 14 and 24, which set them
        // to -128 and -276. Between those keys the limbs stay tucked while the body turns by 148
        // degrees.
        var tucked = new Pose
        {
            ["TORSE"] = new(12, 10, -8),
            ["TETE"] = new(-6, 12, 4),
            ["BRASD"] = new(18, -12, -26),
            ["AVBRASD"] = new(6, -20, 0),
            ["BRASG"] = new(-26, 16, 34),
            ["AVBRASG"] = new(-24, 20, 10),
            ["CUISSED"] = new(10, 0, -9),
            ["JAMBED"] = new(10, 0, 0),
            ["PIEDD"] = new(10, 0, 0),
            ["CUISSEG"] = new(34, 0, 9),
            ["JAMBEG"] = new(-30, 0, 0),
            ["PIEDG"] = new(12, 0, 0),
            ["AILED"] = new(0, 34, 18),
            ["AILEG"] = new(0, -34, -18),
        };
        // Arms and wings swing past their rest to the other side: the right arm's z goes from -26
        // to 14, the right wing's y from 34 to -8. The key that uses this pose adds the hips at
        // -372, 12 degrees beyond the full turn.
        var opening = new Pose
        {
            ["TORSE"] = new(-4, 6, -8),
            ["TETE"] = new(0, 0, 10),
            ["BRASD"] = new(-6, 0, 14),
            ["BRASG"] = new(10, 0, -22),
            ["AVBRASG"] = new(8, 0, -8),
            ["CUISSED"] = new(-6, 0, 8),
            ["JAMBED"] = new(10, 0, 0),
            ["CUISSEG"] = new(-8, 0, -8),
            ["JAMBEG"] = new(8, 0, 0),
            ["AILED"] = new(0, -8, -6),
            ["AILEG"] = new(0, 8, 6),
        };
        (float Key, Pose Pose)[] keys =
        [
            (0, []),
            (4, windUp),
            (14, new Pose(tucked) { ["BASSIN"] = new(6, 0, -128) }),
            (24, new Pose(tucked) { ["BASSIN"] = new(6, 0, -276) }),
            (33, new Pose(opening) { ["BASSIN"] = new(-3, 0, -372) }),
            (40, new Pose { ["BASSIN"] = new(0, 0, -360) }),
        ];
        // The hips end at -360, not 0: this is the same attitude, but written as 0 it would read
        // as a whole turn back from -372. Negative z drops the right side, so the list as written
        // rolls to the right, and toLeft has it mirrored.
        return Placed(from, keys, toLeft);
    }

    /// <summary>Ten keys; the ball leaves at the fifth, and the blow runs from the gun through the arm into the shoulder.</summary>
    private static (float, Pose)[] Shot(float from) => Placed(from,
    [
        (0, []),
        (3, new Pose { ["MAIND"] = new(3, 0, 0), ["AVBRASD"] = new(-3, 0, 0), ["TORSE"] = new(2, -4, 0), ["TETE"] = new(0, 3, 0) }),
        (5, new Pose { ["MAIND"] = new(0, 0, 0), ["AVBRASD"] = new(-2, 0, 0), ["TORSE"] = new(2, -5, 0), ["TETE"] = new(0, 4, 0) }),
        (6.4f, new Pose
        {
            ["MAIND"] = new(-24, 0, -4), ["AVBRASD"] = new(-12, 6, 0), ["BRASD"] = new(16, 0, 8), ["TORSE"] = new(-5, 13, 3), ["TETE"] = new(3, -10, 0),
            ["BASSIN"] = new(-3, 4, 0), ["BRASG"] = new(-6, 0, -6), ["AILED"] = new(0, 10, 0), ["AILEG"] = new(0, -4, 0), ["JAMBED"] = new(6, 0, 0), ["JAMBEG"] = new(-6, 0, 0),
        }),
        (10, new Pose { ["MAIND"] = new(-5, 0, 0), ["AVBRASD"] = new(-3, 0, 0), ["BRASD"] = new(4, 0, 2), ["TORSE"] = new(-1, 4, 1), ["TETE"] = new(1, -3, 0), ["JAMBED"] = new(3, 0, 0) }),
    ]);

    /// <summary>Struck from one side it is thrown to the other: the trunk goes first, head and limbs stay behind, then whip over.</summary>
    private static (float, Pose)[] HitFromTheSide(float from, bool fromLeft) => Placed(from,
    [
        (0, []),
        (1.2f, new Pose
        {
            ["BASSIN"] = new(-6, -16, 30), ["TORSE"] = new(-6, -14, 20), ["TETE"] = new(8, 22, -38), ["BRASD"] = new(10, 0, 46), ["AVBRASD"] = new(-20, 0, 20), ["BRASG"] = new(-20, 0, -28),
            ["CUISSED"] = new(-14, 0, 24), ["JAMBED"] = new(20, 0, 0), ["CUISSEG"] = new(8, 0, 18), ["AILED"] = new(0, 24, 16), ["AILEG"] = new(0, 6, 14),
        }),
        (4, new Pose
        {
            ["BASSIN"] = new(4, -20, 42), ["TORSE"] = new(6, -10, 8), ["TETE"] = new(4, 12, 6), ["BRASD"] = new(-10, 0, -10), ["AVBRASD"] = new(10, 0, -10), ["BRASG"] = new(14, 0, -46), ["AVBRASG"] = new(16, 0, -20),
            ["CUISSED"] = new(-20, 0, -6), ["JAMBED"] = new(30, 0, 0), ["CUISSEG"] = new(-10, 0, -22), ["JAMBEG"] = new(16, 0, 0), ["AILED"] = new(0, -10, -10), ["AILEG"] = new(0, 10, -12),
        }),
        (8, new Pose { ["BASSIN"] = new(0, 5, -11), ["TORSE"] = new(0, 4, -8), ["TETE"] = new(0, -4, 8), ["BRASG"] = new(-4, 0, 8), ["BRASD"] = new(0, 0, 6), ["CUISSED"] = new(4, 0, 0), ["CUISSEG"] = new(4, 0, 4) }),
        (12, []),
    ], fromLeft);

    /// <summary>Driven down: it folds over the blow, its arms and legs fly up.</summary>
    private static (float, Pose)[] HitFromAbove(float from) => Placed(from,
    [
        (0, []),
        (1.2f, new Pose
        {
            ["BASSIN"] = new(22, 0, 6), ["TORSE"] = new(24, 6, 0), ["TETE"] = new(26, -6, 0), ["BRASD"] = new(-24, 0, 50), ["AVBRASD"] = new(-10, 0, 16), ["BRASG"] = new(20, 0, -60), ["AVBRASG"] = new(-10, 0, -20),
            ["CUISSED"] = new(22, 0, 12), ["JAMBED"] = new(14, 0, 0), ["CUISSEG"] = new(40, 0, -14), ["JAMBEG"] = new(-10, 0, 0), ["AILED"] = new(0, 10, 30), ["AILEG"] = new(0, -10, -30),
        }),
        (4.5f, new Pose
        {
            ["BASSIN"] = new(30, 0, -8), ["TORSE"] = new(4, -8, 0), ["TETE"] = new(-20, 6, 0), ["BRASD"] = new(10, 0, -8), ["AVBRASD"] = new(12, 0, 0), ["BRASG"] = new(-22, 0, 10), ["AVBRASG"] = new(14, 0, 0),
            ["CUISSED"] = new(-26, 0, 4), ["JAMBED"] = new(36, 0, 0), ["CUISSEG"] = new(-20, 0, -4), ["JAMBEG"] = new(30, 0, 0), ["AILED"] = new(0, -6, -14), ["AILEG"] = new(0, 6, 14),
        }),
        (8.5f, new Pose { ["BASSIN"] = new(-9, 0, 3), ["TORSE"] = new(-6, 3, 0), ["TETE"] = new(5, 0, 0), ["BRASG"] = new(6, 0, -8), ["CUISSED"] = new(6, 0, 0), ["CUISSEG"] = new(5, 0, 0) }),
        (12, []),
    ]);

    /// <summary>Thrown up: the back arches over the blow, everything else hangs.</summary>
    private static (float, Pose)[] HitFromBelow(float from) => Placed(from,
    [
        (0, []),
        (1.2f, new Pose
        {
            ["BASSIN"] = new(-26, 0, -6), ["TORSE"] = new(-20, -6, 0), ["TETE"] = new(24, 4, 0), ["BRASD"] = new(20, 0, -30), ["AVBRASD"] = new(24, 0, 0), ["BRASG"] = new(-20, 0, 26), ["AVBRASG"] = new(16, 0, 0),
            ["CUISSED"] = new(20, 0, -4), ["JAMBED"] = new(-8, 0, 0), ["CUISSEG"] = new(34, 0, 4), ["JAMBEG"] = new(-24, 0, 0), ["AILED"] = new(0, 0, -26), ["AILEG"] = new(0, 0, 26),
        }),
        (4.5f, new Pose
        {
            ["BASSIN"] = new(-34, 0, 8), ["TORSE"] = new(-2, 8, 0), ["TETE"] = new(-12, -4, 0), ["BRASD"] = new(-30, 0, 30), ["AVBRASD"] = new(-20, 0, 0), ["BRASG"] = new(-34, 0, -34), ["AVBRASG"] = new(-20, 0, 0),
            ["CUISSED"] = new(-24, 0, 8), ["JAMBED"] = new(26, 0, 0), ["CUISSEG"] = new(-14, 0, -8), ["JAMBEG"] = new(20, 0, 0), ["AILED"] = new(0, 0, 16), ["AILEG"] = new(0, 0, -16),
        }),
        (8.5f, new Pose { ["BASSIN"] = new(10, 0, -3), ["TORSE"] = new(5, -3, 0), ["TETE"] = new(-4, 0, 0), ["BRASG"] = new(8, 0, 5), ["CUISSED"] = new(5, 0, 0), ["CUISSEG"] = new(4, 0, 0) }),
        (12, []),
    ]);

    /// <summary>Stopped dead: arms and legs fly on, the trunk is flung upright, then it shakes itself.</summary>
    private static (float, Pose)[] HitFromAhead(float from) => Placed(from,
    [
        (0, []),
        (1.2f, new Pose
        {
            ["BASSIN"] = new(-38, 6, 4), ["TORSE"] = new(-18, 8, 0), ["TETE"] = new(40, -6, 0), ["BRASD"] = new(-30, -10, -20), ["AVBRASD"] = new(-10, -10, 0), ["BRASG"] = new(-70, 0, 16), ["AVBRASG"] = new(-20, 0, 0),
            ["CUISSED"] = new(-40, 0, 10), ["JAMBED"] = new(10, 0, 0), ["CUISSEG"] = new(-24, 0, -12), ["JAMBEG"] = new(-20, 0, 0), ["AILED"] = new(0, -30, 0), ["AILEG"] = new(0, 30, 0),
        }),
        (5, new Pose
        {
            ["BASSIN"] = new(-56, -4, -6), ["TORSE"] = new(-6, -6, 0), ["TETE"] = new(6, 4, 0), ["BRASD"] = new(12, 0, 30), ["AVBRASD"] = new(14, 0, 10), ["BRASG"] = new(-20, 0, -40), ["AVBRASG"] = new(10, 0, -10),
            ["CUISSED"] = new(-20, 0, 12), ["JAMBED"] = new(44, 0, 0), ["CUISSEG"] = new(-6, 0, -12), ["JAMBEG"] = new(24, 0, 0), ["AILED"] = new(0, 24, 8), ["AILEG"] = new(0, -24, -8),
        }),
        (11, new Pose { ["BASSIN"] = new(-18, 0, 3), ["TORSE"] = new(6, 8, 0), ["TETE"] = new(10, -20, -6), ["BRASG"] = new(-8, 0, -10), ["JAMBED"] = new(14, 0, 0), ["JAMBEG"] = new(8, 0, 0) }),
        (14, new Pose { ["BASSIN"] = new(-4, 0, -2), ["TORSE"] = new(4, -6, 0), ["TETE"] = new(6, 18, 6), ["BRASG"] = new(2, 0, 4), ["CUISSED"] = new(4, 0, 0) }),
        (17, new Pose { ["BASSIN"] = new(4, 0, 0), ["TORSE"] = new(0, 2, 0), ["TETE"] = new(0, -8, 0) }),
        (20, []),
    ]);

    /// <summary>The jets are out: it rears up once more, then its own weight takes it over.</summary>
    private static (float, Pose)[] GoLimp(float from) => Placed(from,
    [
        (0, []),
        (5, new Pose
        {
            ["BASSIN"] = new(-34, 10, 14), ["TORSE"] = new(-18, 10, 8), ["TETE"] = new(-14, 10, 0), ["BRASD"] = new(10, 0, 44), ["AVBRASD"] = new(20, 0, 16), ["BRASG"] = new(-10, 0, -50), ["AVBRASG"] = new(10, 0, -20),
            ["CUISSED"] = new(-16, 0, 10), ["JAMBED"] = new(20, 0, 0), ["CUISSEG"] = new(10, 0, -12), ["AILED"] = new(0, -10, -24), ["AILEG"] = new(0, 10, 30),
        }),
        (20, Tumble(0)),
    ]);

    /// <summary>Falling head over heels, all limbs loose. At its start it takes over from going limp.</summary>
    private static Pose Tumble(float phase)
    {
        // Like Sway, but with one swing per cycle, so phases 0 and 1 give the same angle.
        float Flap(float degrees, float late) => degrees * MathF.Sin(MathF.Tau * (phase - late));
        // The hips' x grows by 360 over the cycle, one somersault forward; 390 at the end is the
        // same attitude as 30 at the start. Fixed amounts keep loose limbs on their own side: the
        // right arm's z is 34 give or take 22, from 12 to 56, the left one's -38 give or take 24,
        // from -62 to -14. At phase 0 the hips stand at about (30, -13.3, 18), the pose that
        // GoLimp must reach.
        return new Pose
        {
            ["BASSIN"] = new(30 + 360 * phase, Flap(14, .2f), 18 + Flap(20, 0)),
            ["TORSE"] = new(14 + Flap(10, .1f), Flap(12, .3f), Flap(8, .4f)),
            ["TETE"] = new(24 + Flap(20, .2f), Flap(16, .4f), Flap(10, .1f)),
            ["BRASD"] = new(Flap(34, .15f), 0, 34 + Flap(22, .3f)),
            ["AVBRASD"] = new(Flap(30, .3f), 0, 14),
            ["MAIND"] = new(Flap(30, .4f), 0, Flap(20, .2f)),
            ["BRASG"] = new(Flap(38, .55f), 0, -38 + Flap(24, .2f)),
            ["AVBRASG"] = new(Flap(34, .7f), 0, -16),
            ["CUISSED"] = new(Flap(30, .35f), 0, 14),
            ["JAMBED"] = new(18 + Flap(24, .5f), 0, 0),
            ["PIEDD"] = new(Flap(20, .6f), 0, 0),
            ["CUISSEG"] = new(Flap(32, .75f), 0, -14),
            ["JAMBEG"] = new(6 + Flap(26, .9f), 0, 0),
            ["PIEDG"] = new(Flap(20, 0), 0, 0),
            ["AILED"] = new(0, Flap(20, .2f), -14 + Flap(12, .4f)),
            ["AILEG"] = new(0, Flap(20, .6f), 24 + Flap(12, .1f)),
        };
    }

    /// <summary>It gathers itself, throws all limbs wide and holds against the thrust, shaking, until the beams die.</summary>
    private static (float, Pose)[] ChargedLaser(float from)
    {
        // Hips, chest and head bend forward one on top of the other, 16 + 20 + 12 degrees, since
        // each hangs on the one before.
        var gathered = new Pose
        {
            ["BASSIN"] = new(16, 0, 0),
            ["TORSE"] = new(20, 0, 0),
            ["TETE"] = new(12, 0, 0),
            ["BRASD"] = new(6, -10, -26),
            ["AVBRASD"] = new(-14, -20, 0),
            ["BRASG"] = new(-40, 10, 34),
            ["AVBRASG"] = new(-40, 20, 0),
            ["CUISSED"] = new(-40, 0, -6),
            ["JAMBED"] = new(52, 0, 0),
            ["CUISSEG"] = new(-16, 0, 6),
            ["JAMBEG"] = new(16, 0, 0),
            ["AILED"] = new(0, 30, 16),
            ["AILEG"] = new(0, -30, -16),
        };
        // Hips and chest lean back by 30 together, and the head nods 14 forward to keep looking
        // ahead. The shaking below starts from this pose, so limbs that it does not name, such as
        // thighs and wings, hold still.
        var braced = new Pose
        {
            ["BASSIN"] = new(-16, 0, 0),
            ["TORSE"] = new(-14, 0, 0),
            ["TETE"] = new(14, 0, 0),
            ["BRASD"] = new(24, 14, 40),
            ["AVBRASD"] = new(-16, 20, 20),
            ["BRASG"] = new(10, -10, -54),
            ["AVBRASG"] = new(-20, -20, -16),
            ["MAING"] = new(-30, 0, 0),
            ["CUISSED"] = new(-14, 0, 20),
            ["JAMBED"] = new(26, 0, 0),
            ["PIEDD"] = new(-10, 0, 0),
            ["CUISSEG"] = new(18, 0, -20),
            ["JAMBEG"] = new(-24, 0, 0),
            ["PIEDG"] = new(-10, 0, 0),
            ["AILED"] = new(0, -16, -10),
            ["AILEG"] = new(0, 16, 10),
        };
        // Gathered stands twice, at 7 and 11, to hold the pose for four keys before the limbs are
        // thrown out within three.
        var keys = new List<(float, Pose)> { (0, []), (7, gathered), (11, gathered), (14, braced) };
        // Thirteen shakes, 4.4 keys apart, run from key 17 to 69.8 (717 to 769.8 on the strip). A
        // further one would still come before the key at 78, but two more would pass it and break
        // the order of the keys.
        for (int i = 0; i < 13; i++)
        {
            // Pushed back a little further each time it shakes.
            float side = i % 2 == 0 ? 1 : -1, back = i * .5f;
            // The hips' x is -16.6 in the first shake, -19.9 in the second and -22.6 in the last.
            // The head nods forward by the same growing amount, so it does not tip back with the
            // body. Chest and limbs swing about the numbers of the braced pose, which are repeated
            // here by hand: the left arm's x is 10 give or take 4. Change them in both places.
            keys.Add((17 + i * 4.4f, new Pose(braced)
            {
                ["BASSIN"] = new(-18 - back + side * 1.4f, side * 1.5f, side * 2.2f),
                ["TORSE"] = new(-14 - side * 2.2f, 0, side * -1.5f),
                ["TETE"] = new(16 + back - side * 1.6f, 0, side * -2),
                ["BRASG"] = new(10 + side * 4, -10, -54 - side * 3),
                ["BRASD"] = new(24 - side * 3, 14, 40 + side * 3),
                ["JAMBED"] = new(26 + side * 5, 0, 0),
                ["JAMBEG"] = new(-24 - side * 5, 0, 0),
            }));
        }
        // The hips stay near the -22.6 of the last shake; the braced pose's own -16 would bring
        // the body forward while the thrust still holds it.
        keys.Add((78, new Pose(braced) { ["BASSIN"] = new(-22, 0, 0) }));
        // With the thrust gone the body falls forward past its rest, the hips going from -22 to 10
        // in five keys, before it settles at 90.
        keys.Add((83, new Pose { ["BASSIN"] = new(10, 0, 0), ["TORSE"] = new(10, 0, 0), ["TETE"] = new(-6, 0, 0), ["BRASG"] = new(0, 0, 8), ["JAMBED"] = new(-6, 0, 0) }));
        keys.Add((90, []));
        return Placed(from, [.. keys]);
    }

    /// <summary>Puts keys that count from 0 to their place on the strip, for the other side if wanted.</summary>
    private static (float, Pose)[] Placed(float from, (float Key, Pose Pose)[] keys, bool isMirrored = false) =>
        Array.ConvertAll(keys, k => (from + k.Key, isMirrored ? k.Pose.Mirrored(Twin) : k.Pose));

    /// <summary>Right parts end in D, left ones in G; the others lie in the middle.</summary>
    private static string Twin(string part) => part[^1] switch
    {
        'D' => part[..^1] + 'G',
        'G' => part[..^1] + 'D',
        _ => part,
    };
}
