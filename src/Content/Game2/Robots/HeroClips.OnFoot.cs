/*
 * Makes the clips for moving and standing on foot: waiting, the fighting idle, run and walks,
 * landing, taking off, stopping, getting up, shooting and charging up. Some are plain lists of key
 * stances; the idle is computed from its phase through Cycle, the run and both walks come from the
 * numbers of a Gait, and winner2 takes the keys that Charging yields. The looping key lists begin
 * and end on the same stance, so they close without a jump. getUp2 leads from OnItsBack, where the
 * heavy hit ends, to Stand, where wait begins.
 */
using System.Numerics;
using Tarvik.Content.Kit;
using Tarvik.Engine;

namespace Tarvik.Content.Game2.Robots;

internal static partial class HeroClips
{
    /// <summary>On its back, knees up: where a heavy blow throws it and from where it gets up.</summary>
    private static readonly Stance OnItsBack = new()
    {
        Hips = new(0, -10.9f, -1), HipsTurn = new(-80, 0, 0), Chest = new(2, 0, 0), Look = new(-64, 0, 0),
        RHand = new(.84f, -.26f, .3f), LHand = new(.8f, -.26f, .4f), Elbows = new(.6f, .6f), Gun = new(-84, 40, 0),
        RFoot = new(2, 0, 10), LFoot = new(2.4f, 0, 8), RSole = new(-12, 10, 0), LSole = new(0, 10, 0), Cases = .5f,
    };

    /// <summary>
    /// take off cancels the game's lift while the feet should stay down: at 200 a second from 17
    /// below, 17 are missing at 0, 17 - 6.7 = 10.3 at 1/30 and 17 - 13.3 = 3.7 at 2/30, which are
    /// the amounts given to Moved. By .1 the lift has covered 20, more than the 17, so no key from
    /// there on is moved. Another lift, or a clip speed other than 1, needs new amounts. The idle
    /// adds its waves to Guard's own fields, so a change to Guard shifts the idle with it.
    /// </summary>
    private static HeroClip[] OnFoot =>
    [
        // Breathes, shifts its weight to the other leg, looks round there and comes back.
        new("wait", WrapMode.Loop, 1.5f,
            (0, Stand),
            (.6f, Stand with { Hips = new(.9f, -.8f, 0), Chest = new(-7, -5, -5), Look = new(0, -8, 0), RHand = new(.17f, -.85f, .18f), LHand = new(.28f, -.86f, .12f), Cases = .17f }),
            (1.15f, Stand with { Hips = new(-.5f, -1.3f, .2f), HipsTurn = new(4, 4, -1), Chest = new(-2, -8, 1), Look = new(4, -26, 0), Cases = .1f }),
            (1.6f, Stand with { Hips = new(-1.5f, -.7f, 0), HipsTurn = new(1, -2, -5), Chest = new(-5, -2, 7), Look = new(0, -32, 0), LHand = new(.16f, -.89f, .1f), RHand = new(.24f, -.85f, .22f), RSole = new(10, 18, 0), Cases = .16f }),
            (2.2f, Stand with { Hips = new(-1.3f, -1, 0), HipsTurn = new(1, 0, -4), Chest = new(-7, 2, 6), Look = new(-2, 24, 0), LHand = new(.2f, -.88f, .14f), RHand = new(.26f, -.84f, .2f), RSole = new(8, 18, 0), Cases = .14f }),
            (2.6f, Stand with { Hips = new(0, -1.2f, .2f), HipsTurn = new(4, 6, 0), Chest = new(-2, -2, 0), Look = new(4, 6, 0) }),
            (3, Stand)),

        // Impatient: the rifle on the shoulder, one foot taps.
        new("wait2", WrapMode.Loop, 1.5f,
            (0, RifleShouldered),
            (.8f, RifleShouldered with { Hips = new(-1, -.8f, 0), Chest = new(-7, 8, 5), Look = new(-2, 20, 0), Cases = .17f }),
            (1.3f, RifleShouldered with { RSole = new(-16, 24, 0), Look = new(2, 8, 0) }),
            (1.5f, RifleShouldered with { RSole = new(0, 24, 0), Look = new(4, 4, 0) }),
            (1.7f, RifleShouldered with { RSole = new(-16, 24, 0), Look = new(2, -2, 0) }),
            (1.9f, RifleShouldered with { RSole = new(0, 24, 0) }),
            (2.4f, RifleShouldered with { Hips = new(-1.1f, -.7f, 0), Chest = new(-6, 2, 5), Look = new(0, -18, 0), LHand = new(.34f, -.74f, .1f), Cases = .16f }),
            (3, RifleShouldered)),

        // Springs on its knees, fists circling, the weight going from foot to foot.
        Cycle("idle fight", 2, 2, phase => Guard with
        {
            Hips = Guard.Hips + new Vector3(Wave(phase) * 1.1f, -.5f + Wave(phase, .12f, 2) * .7f, Wave(phase, .25f) * .7f),
            HipsTurn = Guard.HipsTurn + new Vector3(0, Wave(phase, .05f) * 5, Wave(phase) * 3),
            Chest = Guard.Chest + new Vector3(Wave(phase, .2f, 2) * 2, Wave(phase, .15f) * -7, Wave(phase, .1f) * -4),
            LHand = Guard.LHand + new Vector3(Wave(phase, .1f, 2) * .05f, Wave(phase, .2f, 2) * .08f, Wave(phase, .3f, 2) * .06f),
            RHand = Guard.RHand + new Vector3(0, Wave(phase, .3f, 2) * .07f, Wave(phase, .4f, 2) * .05f),
            RSole = Guard.RSole + new Vector3(Wave(phase, .1f) * -9, 0, 0),
        }),

        // 0.9 s of play carry it 72 far; the soles sound at 0.05 and 0.5 s.
        new Gait
        {
            Reach = 8.8f, Carries = .25f, Lift = 6.4f, TuckedHeel = 84, Crouch = -1.4f, Bob = 1.7f, Lean = 25, Twist = 16, Sway = .7f, Tilt = 6, ArmSwing = .7f, Elbow = .56f, Width = -.5f, Cases = .42f, FirstStep = .055f,
        }.ToClip("run", 1.35f),

        // Both walks carry it 40 far in a second of play, and a sole back as fast.
        new Gait { Reach = 8.4f, Carries = .54f, Lift = 2.1f, TuckedHeel = 36, Crouch = -.9f, Bob = .5f, Lean = 7, Twist = 16, Sway = 2, Tilt = 8, ArmSwing = .48f, Elbow = .14f, Cases = .14f }.ToClip("walkF", 1.17f),
        new Gait { Reach = 8, Carries = .56f, Lift = 2.2f, TuckedHeel = 20, Crouch = -1.6f, Bob = .5f, Lean = 10, Twist = 12, Sway = 1.8f, Tilt = 7, ArmSwing = .18f, Elbow = .4f, Width = .6f, Cases = .2f, IsBackward = true }.ToClip("walkB", 1.07f),

        // In a squat, cases wide, while the jets brake; this much is also the dash, and the hop on the skate, whose film has no room
        // for who stretches. The soles touch at 0.4.
        new("landing", WrapMode.Once, .4f,
            (0, Braking),
            (.14f, Braking with { HipsTurn = new(11, 0, 4), Chest = new(21, 4, 0), RHand = new(.84f, -.3f, .3f), Cases = 1.25f }),
            (.28f, Braking with { HipsTurn = new(16, 0, -3), Chest = new(19, -4, 0), LHand = new(.84f, -.36f, .3f), Cases = 1.15f }),
            (.4f, Braking with { HipsTurn = new(22, 0, 0), Hips = new(0, -6, -1), RFoot = new(2.6f, 0, 3.4f), LFoot = new(2.4f, 0, -1), RSole = new(-4, 14, 0), LSole = new(18, 12, 0), Cases = 1.2f }),
            (.45f, Crouched),
            (.5f, Crouched with { Hips = new(0, -7.6f, -.6f), Chest = new(24, -4, 0), Look = new(14, 0, 0) }),
            (.6f, Crouched with { Hips = new(.2f, -4, -.4f), HipsTurn = new(18, 4, 0), Chest = new(8, -4, 0), LHand = new(.4f, -.76f, .2f), RHand = new(.3f, -.8f, .2f), Gun = new(-40, 8, 0), Cases = .3f })),

        // The game lifts it by 200 a second from 17 below its stand: the first keys stay on the ground all the same.
        new("take off", WrapMode.Once, 1,
            (0, Crouched.Moved(0, 17, 0)),
            (1 / 30f, (Crouched with { Hips = new(0, -4, 0), Cases = .5f }).Moved(0, 10.4f, 0)),
            (2 / 30f, (Springing with { Hips = new(0, -.6f, .4f) }).Moved(0, 3.7f, 0)),
            (.1f, Springing with { Hips = new(0, 2, 0), RFoot = new(1.4f, -.5f, -.6f), LFoot = new(1.4f, .6f, .6f) }),
            (.28f, Springing with { Hips = new(0, 2, 0), Chest = new(-16, 0, 0), Look = new(-34, 0, 0), LHand = new(.3f, -.94f, -.2f), RHand = new(.3f, -.94f, -.1f), RFoot = new(.2f, 1, -2), LFoot = new(.2f, 2, -1.4f), Cases = 1.1f }),
            (.55f, Springing with { HipsTurn = new(14, -8, 4), Chest = new(-16, -8, 0), RFoot = new(1, 1, -5), LFoot = new(1, 6, 1), RSole = new(60, 4, 0), LSole = new(40, 4, 0), Cases = .9f }),
            (1, Fly with { Lie = default, Hips = new(0, 1.6f, 0), HipsTurn = new(46, 0, 0), RFoot = new(2, 5, -9), LFoot = new(1.4f, 7, -5), RSole = new(80, 4, 0), LSole = new(70, 4, 0) })),

        // Digs a heel in, slides leaning back, then straightens.
        new("endRun2", WrapMode.Once, 3,
            (0, Guard with { HipsTurn = new(14, -10, 0), Hips = new(0, -2, 0), Chest = new(4, 14, 0), LFoot = new(1.6f, 0, 6), RFoot = new(1.6f, 1, -6), LSole = new(-18, 0, 0), RSole = new(40, 0, 0), Cases = .5f }),
            (.35f, Guard with
            {
                Hips = new(0, -5.4f, -3.6f), HipsTurn = new(-16, 22, -4), Chest = new(14, -14, 0), LHand = new(.8f, -.3f, .4f), RHand = new(.8f, -.4f, -.2f), Gun = new(-30, 30, 0),
                LFoot = new(2, 0, 8), RFoot = new(3, 0, -2), LSole = new(-14, -10, 0), RSole = new(8, 40, 0), Cases = .9f,
            }),
            (.75f, Guard with
            {
                Hips = new(0, -5, -2.4f), HipsTurn = new(-8, 24, -3), Chest = new(14, -16, 0), LHand = new(.7f, -.5f, .4f), RHand = new(.7f, -.5f, 0), Gun = new(-20, 24, 0),
                LFoot = new(2, 0, 7), RFoot = new(3, 0, -2), LSole = new(-4, -10, 0), RSole = new(6, 40, 0), Cases = .6f,
            }),
            (1.15f, Stand with { Hips = new(.2f, -1.6f, .8f), HipsTurn = new(10, 12, 0), Chest = new(6, -8, 0), LFoot = new(2.2f, 0, 4), RFoot = new(1.6f, 0, -1), Cases = .2f }),
            (1.5f, Stand with { LFoot = new(2.2f, 0, 2.6f) })),

        // Rolls up, a hand on the ground, pulls one foot under it, pushes off the knee and shakes its cases into place.
        new("getUp2", WrapMode.PingPong, 3,
            (0, OnItsBack),
            (.5f, OnItsBack with { Hips = new(0, -11.4f, -1), HipsTurn = new(-72, 0, 0), Chest = new(26, 0, 0), Look = new(-20, 0, 0), RHand = new(.6f, -.6f, .06f), LHand = new(.6f, -.6f, .06f), RFoot = new(2, 0, 8), LFoot = new(2.4f, 0, 5) }),
            (1.2f, OnItsBack with
            {
                Hips = new(1, -11.4f, -2), HipsTurn = new(-18, 16, 10), Chest = new(28, 10, 6), Look = new(20, 0, 0), RHand = new(.5f, -.82f, -.06f), LHand = new(.3f, -.3f, .7f), Gun = new(-60, 50, 0),
                RFoot = new(2.4f, 0, 4), LFoot = new(2.4f, 0, 3), RSole = new(0, 10, 0), LSole = new(0, 10, 0), Cases = .35f,
            }),
            (2, OnItsBack with
            {
                Hips = new(.6f, -8.2f, -.8f), HipsTurn = new(34, 10, 6), Chest = new(26, 0, 0), Look = new(26, 0, 0), RHand = new(.4f, -.86f, .1f), LHand = new(.1f, -.6f, .5f), Gun = new(-86, 24, 0),
                RFoot = new(2.4f, 0, -5), LFoot = new(2.2f, 0, 4), RSole = new(52, 16, 0), LSole = new(0, 6, 0), Cases = .25f,
            }),
            (2.8f, Stand with
            {
                Hips = new(0, -3, .6f), HipsTurn = new(26, 8, 0), Chest = new(14, 0, 0), Look = new(10, 0, 0), LHand = new(.3f, -.8f, .3f), RHand = new(.3f, -.84f, .2f), Gun = new(-50, 8, 0),
                RFoot = new(2, 0, -2.6f), LFoot = new(2.2f, 0, 3), RSole = new(20, 16, 0), Cases = .4f,
            }),
            (3.4f, Stand with { Hips = new(.4f, .2f, -.4f), HipsTurn = new(-6, 8, 2), Chest = new(-12, -6, -2), Look = new(-10, -8, 0), LHand = new(.6f, -.76f, -.1f), RHand = new(.5f, -.8f, -.1f), LFoot = new(2.2f, 0, 2), Cases = .55f }),
            (4, Stand)),

        // From the hip; the rifle fires at 0.05.
        new("shootL_Gr2", WrapMode.Loop, .5f,
            (0, FromTheHip),
            (1 / 30f, FromTheHip with { RHand = new(.3f, -.5f, .52f), Chest = new(8, -20, 0) }),
            (2 / 30f, FromTheHip with { RHand = new(.42f, -.6f, .16f), Gun = new(-108, 0, 0), HipsTurn = new(-2, 14, 0), Chest = new(-4, 4, 0), Hips = new(0, -3, -1.4f), LHand = new(.8f, -.4f, .2f), Cases = .4f }),
            (4 / 30f, FromTheHip with { RHand = new(.36f, -.54f, .36f), Gun = new(-93, 0, 0), HipsTurn = new(5, 8, 0), Chest = new(5, -10, 0), Hips = new(0, -2.9f, -.4f) }),
            (.17f, FromTheHip)),

        // Draws all power in, crouched over its fists, then stands against it with arms and cases wide; trembling all the way.
        new("winner2", WrapMode.PingPong, 1.3f, [.. Charging()]),
    ];

    /// <summary>
    /// The base of every key in wait2. The weight is on the left leg, with the hips at -.9 and the
    /// left foot only 1 outwards, which leaves the right foot free to tap: from 1.3 to 1.9 its sole
    /// alternates between -16, toes up, and 0, while RFoot itself stays where it is. Shift the hips
    /// to the right and the tapping foot would carry the weight.
    /// </summary>
    private static Stance RifleShouldered => Stand with
    {
        Hips = new(-.9f, -.5f, 0),
        HipsTurn = new(0, -8, -3),
        Chest = new(-4, 4, 4),
        Look = new(2, 6, 0),
        RHand = new(.3f, -.16f, .42f),
        Elbows = new(.9f, .7f),
        Gun = new(-196, 14, 0),
        LHand = new(.34f, -.72f, .04f),
        Fist = new(20, 0, 20),
        RFoot = new(2.6f, 0, 2),
        LFoot = new(1, 0, -.6f),
        RSole = new(0, 24, 0),
        LSole = new(0, 10, 0),
        Cases = .12f,
    };

    /// <summary>
    /// Both feet hang in the air, at 2.4 and 4.6. Up to .28 landing varies only the trunk, one hand
    /// at a time and the cases; at .4 it sets both feet to height 0, close to where Crouched has
    /// them, so that they hardly slide in the .05 that follow. It starts from a new Stance rather
    /// than from Guard or Stand, so changes to those do not reach it.
    /// </summary>
    private static Stance Braking => new()
    {
        Hips = new(0, -7, -2), HipsTurn = new(14, 0, 0), Chest = new(20, 0, 0), Look = new(-4, 0, 0),
        RHand = new(.8f, -.36f, .34f), LHand = new(.8f, -.3f, .34f), Elbows = new(.6f, .6f), Gun = new(-56, 16, 0),
        RFoot = new(2.2f, 2.4f, 6), LFoot = new(2.2f, 4.6f, 3), RSole = new(-14, 8, 0), LSole = new(6, 8, 0), Cases = 1.1f,
    };

    /// <summary>
    /// Shared by two clips, so an edit shows in both: landing sinks into it at .45 and goes down a
    /// little further, from -6.8 to -7.6, before it rises, and take off pushes off from it. Both
    /// feet are at height 0, which take off relies on when it raises the whole stance to make up
    /// for the missing lift.
    /// </summary>
    private static Stance Crouched => new()
    {
        Hips = new(0, -6.8f, -.8f), HipsTurn = new(30, 0, 0), Chest = new(18, 0, 0), Look = new(8, 0, 0),
        RHand = new(.5f, -.8f, .1f), LHand = new(.62f, -.7f, .2f), Elbows = new(.8f, .9f), Gun = new(-74, 26, 0),
        RFoot = new(2.8f, 0, 3), LFoot = new(2.6f, 0, -1.6f), RSole = new(0, 16, 0), LSole = new(26, 16, 0), Cases = .9f,
    };

    /// <summary>Stretched from toe to horn.</summary>
    private static Stance Springing => new()
    {
        Hips = new(0, 1, 0), HipsTurn = new(6, 0, 0), Chest = new(-10, 0, 0), Look = new(-24, 0, 0),
        RHand = new(.5f, -.7f, .4f), LHand = new(.6f, -.5f, .5f), Elbows = new(.6f, .6f), Gun = new(-20, 0, 0),
        RFoot = new(1.4f, 0, -.6f), LFoot = new(1.4f, 0, .6f), RSole = new(54, 6, 0), LSole = new(54, 6, 0), Cases = .7f,
    };

    /// <summary>
    /// The aim to which every shot returns. The shot at .05 falls halfway between the keys at 1/30
    /// and 2/30, and between these the recoil happens: RHand jumps back from .52 to .16 and Gun
    /// from -88 to -108; at 4/30 they are at .36 and -93, and at .17 home again. None of those keys
    /// sets a foot, so LFoot at 4 and RFoot at -3.6 stay planted while the hips are pushed back to
    /// -1.4.
    /// </summary>
    private static Stance FromTheHip => Guard with
    {
        Hips = new(0, -2.8f, 0),
        HipsTurn = new(8, 6, 0),
        Chest = new(8, -16, 0),
        RHand = new(.3f, -.52f, .46f),
        LHand = new(.66f, -.5f, .3f),
        Gun = new(-88, 0, 0),
        LFoot = new(2.4f, 0, 4),
        RFoot = new(2.6f, 0, -3.6f),
    };

    /// <summary>
    /// Yields the keys of winner2 in two layers: a smooth passage from one stance to the other,
    /// sampled at even steps, and a small offset on each sample that changes sides every time. Keys
    /// for the two stances alone would give the movement without the trembling.
    /// </summary>
    private static IEnumerable<(float, Stance)> Charging()
    {
        // Drawn in: trunk and head bent by 26 each, fists close before the body, elbows out at 1.3
        // and the cases nearly shut. The feet stand 4 to either side and level with each other, as
        // a base for both stances.
        var gathered = Guard with
        {
            Hips = new(0, -6, 0),
            HipsTurn = new(26, 0, 0),
            Chest = new(26, 0, 0),
            Look = new(26, 0, 0),
            RHand = new(.1f, -.56f, .36f),
            LHand = new(.1f, -.56f, .4f),
            Elbows = new(1.3f, 1.3f),
            Gun = new(-84, 34, 0),
            RFoot = new(4, 0, 0),
            LFoot = new(4, 0, 0),
            RSole = new(0, 26, 0),
            LSole = new(0, 26, 0),
            Cases = .2f,
        };
        // Sets neither feet nor soles, so these stay as they are in "gathered" and do not slide
        // while the body opens. The trunk goes from bent forward to leaning back, the hands from
        // below to above the shoulders at .42, and the cases from .2 to 1.2.
        var released = gathered with
        {
            Hips = new(0, -3, 0),
            HipsTurn = new(-8, 0, 0),
            Chest = new(-16, 0, 0),
            Look = new(-26, 0, 0),
            RHand = new(.8f, .42f, .12f),
            LHand = new(.8f, .42f, .12f),
            Elbows = new(.3f, .3f),
            Gun = new(-130, 60, 0),
            Fist = new(-30, 0, 0),
            Cases = 1.2f,
        };
        // Counts the steps, not the keys: the loop includes its upper bound and so yields 21. As
        // the number is even, the first and the last key lean to the same side.
        const int shakes = 20;
        // Holds just the two stances, at 0 and 2, and leaves the ones in between to Motion. It
        // must not loop, because the last sample is taken at exactly 2, where the released stance
        // is wanted and not the start of another round.
        var release = new Motion([(0, gathered.ToMoves()), (2, released.ToMoves())], loops: false);
        for (int i = 0; i <= shakes; i++)
        {
            // The cast keeps the division from being done in whole numbers: i = 5 gives 10 / 20 =
            // .5, where integers would give 0. The leading 2 is the end time of "release" and has
            // to change with it. For side, an even i gives 0 * 2 - 1 = -1 and an odd one 1 * 2 - 1
            // = 1.
            float time = 2 * i / (float)shakes, side = i % 2 * 2 - 1;
            var between = Stance.At(release, time);
            // The offsets go on the fresh sample, not on the key before, so they never add up.
            // Look turns against Chest, -1.5 to 1.6 and 1.5 to -1.2, which largely steadies the
            // head while the trunk shakes, and the hands move up and down in opposition. The feet
            // are left out: they stay planted while the hips swing .14 to either side.
            yield return (time, between with
            {
                Hips = between.Hips + new Vector3(side * .14f, 0, 0),
                Chest = between.Chest + new Vector3(side * 1.6f, 0, side * -1.2f),
                Look = between.Look + new Vector3(side * -1.5f, 0, side * 1.5f),
                RHand = between.RHand + new Vector3(0, side * .025f, 0),
                LHand = between.LHand + new Vector3(0, side * -.025f, 0),
            });
        }
    }
}
