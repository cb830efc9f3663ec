/*
 * Builds the clips of the hero's attacks on foot: punches, rifle thrusts, a head butt, an
 * uppercut, a swing and kicks. Each is a handful of whole-body stances at set times, which Blow
 * lays between two Guard keys and sorts, so that one blow can follow another from the same pose.
 * Stances are layered by "with": a field written out replaces the one beneath it, and a field left
 * out keeps the value of the stance it is built on. The strike poses at the end show the moment of
 * the hit, and the clips vary them for the follow-through.
 */
using Tarvik.Engine;

namespace Tarvik.Content.Game2.Robots;

internal static partial class HeroClips
{
    /// <summary>
    /// A blow: drawn back until the limb starts, out when the hit begins, still out but carried on by its weight when it ends,
    /// then back to the guard.
    /// </summary>
    private static HeroClip Blow(
        string name, float speed, WrapMode wrap, float starts, float hits, float ends, Stance windUp, Stance strike, Stance through,
        params (float Time, Stance Stance)[] between)
    {
        (float Time, Stance Stance)[] keys = [(0, Guard), (starts, windUp), (hits, strike), (ends, through), (ends + .22f * speed, Guard), .. between];
        // The keys from "between" are appended last, so only the sort makes a timeline of them:
        // kick2 brings .64, 1.16, 1.32 and 1.5, which lie on both sides of its hit at .8. OrderBy
        // is stable, so of two keys with the same time the one listed first stays first. The way
        // back takes .22 times the speed in clip time: punch ends its hit at .45 and is in the
        // guard at .45 + .33 = .78, combo2 punch, at speed 1, at .65 + .22 = .87. A key later than
        // that would follow the closing Guard.
        return new HeroClip(name, wrap, speed, [.. keys.OrderBy(key => key.Time)]);
    }

    /// <summary>
    /// The extra keys carry what one strike pose cannot. In punch3 the key at 1.02 sinks the hips
    /// to -5.4 just before the hop at 1.05, and the one at 1.2 already has both feet off the
    /// ground, so these two belong to the hop and have to move with it. The head butt goes on past
    /// its pose, from a hip bend of 46 to 54 at 1.7, and settles at 50. In kick2 the right foot
    /// stays at a height of 7 or more from the wind-up to the end, also between its two hits.
    /// </summary>
    private static HeroClip[] Blows =>
    [
        // The left fist, straight from the guard: a short step, the hip behind it.
        Blow("punch", 1.5f, WrapMode.Once, .05f, .15f, .45f,
            Guard with { Hips = new(0, -3.2f, -1), HipsTurn = new(10, 16, 0), Chest = new(8, -20, 0), LHand = new(.2f, -.16f, .4f) },
            LeftOut,
            LeftOut with { Hips = new(0, -3.8f, 3.8f), HipsTurn = new(20, 48, 0), Chest = new(14, 22, -4), LHand = new(-.18f, -.04f, .96f) }),

        // The rifle thrust like a lance; the rear foot pushes until its heel is high.
        Blow("punch2", 1.5f, WrapMode.Once, .15f, .3f, .75f,
            Guard with { Hips = new(0, -4.2f, -2.4f), HipsTurn = new(8, 58, 0), Chest = new(0, 30, -4), RHand = new(.7f, -.3f, -.56f), LHand = new(.1f, .04f, .8f), Cases = .3f },
            RifleOut,
            RifleOut with { Hips = new(0, -4.4f, 5), HipsTurn = new(22, -34, 0), Chest = new(18, -32, 6), RHand = new(-.16f, -.04f, .98f) }),

        // Winds up low and far back, thrusts, and the game's hop at 1.05 carries it up behind the rifle.
        Blow("punch3", 1.5f, WrapMode.Once, .6f, .75f, 1.5f,
            Guard with
            {
                Hips = new(0, -6.4f, -2.6f), HipsTurn = new(22, 58, -6), Chest = new(16, 26, -8), RHand = new(.6f, -.6f, -.5f), LHand = new(.2f, .1f, .8f), Gun = new(-86, 20, 0),
                LFoot = new(2.2f, 0, 5.6f), RFoot = new(2.6f, 0, -6), Cases = .55f,
            },
            RifleOut with { Hips = new(0, -4, 4.6f), Cases = .3f },
            RifleOut with
            {
                Hips = new(0, 1, 4), HipsTurn = new(10, -40, 0), Chest = new(-8, -30, 0), RHand = new(-.06f, .3f, .94f), Gun = new(-112, 0, 0), LHand = new(.8f, -.5f, -.3f),
                LFoot = new(1.4f, 5.4f, -3), RFoot = new(1.4f, 8, 5), LSole = new(60, 0, 0), RSole = new(20, 0, 0), Cases = 1,
            },
            (1.02f, RifleOut with { Hips = new(0, -5.4f, 4.4f), HipsTurn = new(26, -30, 0), Chest = new(16, -26, 0), RHand = new(-.04f, -.1f, .94f), Cases = .4f }),
            (1.2f, RifleOut with
            {
                Hips = new(0, 1, 4), HipsTurn = new(8, -38, 0), Chest = new(-6, -30, 0), RHand = new(-.06f, .24f, .96f), Gun = new(-108, 0, 0), LHand = new(.7f, -.6f, -.3f),
                LFoot = new(1.4f, 1, -3), RFoot = new(1.4f, 4, 3), LSole = new(64, 0, 0), RSole = new(30, 0, 0), Cases = .8f,
            })),

        // Rears up until the horn points at the sky, then brings it down with the whole back.
        Blow("combo1 head", 2.5f, WrapMode.ClampForever, 1.07f, 1.52f, 2.05f,
            Guard with
            {
                Hips = new(0, -2.4f, -3.4f), HipsTurn = new(-24, 6, 0), Chest = new(-28, 0, 0), Look = new(-50, 0, 0), RHand = new(.8f, -.5f, -.3f), LHand = new(.85f, -.3f, -.3f), Gun = new(-20, 30, 0),
                LFoot = new(2.2f, 0, 4.6f), LSole = new(-10, -4, 0), Cases = 1.1f,
            },
            HeadDown,
            HeadDown with { Hips = new(0, -5.6f, 5), HipsTurn = new(50, 4, 0), Chest = new(34, 0, 0), Look = new(72, 0, 0), Cases = .6f },
            (1.7f, HeadDown with { Hips = new(0, -5.2f, 5), HipsTurn = new(54, 4, 0), Chest = new(40, 0, 0), Look = new(80, 0, 0) })),

        // The left fist twice; it stays ahead between.
        Blow("combo2 punch", 1, WrapMode.ClampForever, .2f, .28f, .65f,
            Guard with { Hips = new(0, -4, -1.6f), HipsTurn = new(14, -4, 0), Chest = new(12, -30, 0), LHand = new(.44f, -.3f, .04f), Cases = .3f },
            LeftOut,
            LeftOut with { Hips = new(0, -4, 5), HipsTurn = new(22, 50, 0), Chest = new(14, 28, -6), LHand = new(-.2f, .04f, .97f) },
            (.4f, LeftOut with { Hips = new(0, -3.6f, 2.6f), HipsTurn = new(14, 22, 0), Chest = new(10, -4, 0), LHand = new(.16f, 0, .7f), RHand = new(.3f, -.3f, .6f) }),
            (.48f, LeftOut with { Hips = new(0, -3.8f, 4.6f), HipsTurn = new(20, 46, 0), Chest = new(14, 24, -4), LHand = new(-.1f, .1f, .99f) })),

        // From beside the knee up past the chin, the legs stretching under it.
        Blow("combo3 upper", 1.5f, WrapMode.ClampForever, .3f, .45f, .75f,
            Guard with { Hips = new(.6f, -7.4f, -.4f), HipsTurn = new(30, 40, -10), Chest = new(20, 16, -10), Look = new(0, 0, 0), RHand = new(.34f, -.9f, .1f), Gun = new(-88, 0, 0), Cases = .3f },
            Guard with { Hips = new(0, -4, 3), HipsTurn = new(10, -10, 0), Chest = new(4, -20, 0), RHand = new(.02f, -.22f, .92f), LHand = new(.6f, -.5f, .1f), Gun = new(-110, 0, 0), RSole = new(40, 10, 0), Cases = .4f },
            Guard with
            {
                Hips = new(0, -.2f, 3.6f), HipsTurn = new(-8, -36, 6), Chest = new(-16, -24, 8), Look = new(-20, 0, 0), RHand = new(.04f, .8f, .58f), LHand = new(.7f, -.7f, -.2f), Gun = new(-160, 0, 0),
                RSole = new(56, 0, 0), LSole = new(20, 0, 0), Cases = .9f,
            }),

        // A scythe's swing from behind the right shoulder to the far left, off the ground from 1.35 on.
        Blow("combo4 swing", 1.5f, WrapMode.Once, 1.2f, 1.35f, 2.25f,
            Guard with
            {
                Hips = new(1, -6.6f, -2), HipsTurn = new(16, 70, -6), Chest = new(10, 40, -6), Look = new(0, 10, 0), RHand = new(.86f, .1f, -.3f), LHand = new(-.2f, -.1f, .7f), Gun = new(-90, 110, 0),
                RSole = new(0, 60, 0), LSole = new(26, -30, 0), Cases = .7f,
            },
            Guard with
            {
                Hips = new(0, -2, 2.6f), HipsTurn = new(14, 20, 0), Chest = new(8, 8, 0), RHand = new(.5f, .04f, .86f), LHand = new(.7f, -.2f, .4f), Gun = new(-90, 30, 0),
                RSole = new(50, 20, 0), LSole = new(40, 0, 0), Cases = .6f,
            },
            Guard with
            {
                Hips = new(-.6f, -5.6f, 3), HipsTurn = new(26, -54, 6), Chest = new(14, -34, 10), Look = new(6, -10, 0), RHand = new(-.5f, -.16f, .8f), LHand = new(.9f, -.2f, -.3f), Gun = new(-84, -80, 0),
                RFoot = new(3, 0, 4), LFoot = new(3, 0, -3), RSole = new(0, 0, 0), LSole = new(30, 30, 0), Cases = .5f,
            },
            (1.75f, Guard with
            {
                Hips = new(0, 1, 3), HipsTurn = new(10, -24, 0), Chest = new(0, -22, 0), RHand = new(-.06f, .06f, .98f), LHand = new(.9f, -.1f, .1f), Gun = new(-90, -20, 0),
                RFoot = new(2.4f, 5, 0), LFoot = new(2.4f, 7, -3), RSole = new(30, 10, 0), LSole = new(60, 10, 0), Cases = 1.15f,
            })),

        // Knee first, then the shin whips out; the trunk leans away from it.
        Blow("kick", 2, WrapMode.Once, .2f, .4f, 1,
            Guard with { Hips = new(.8f, -1.6f, -1), HipsTurn = new(-4, 10, 0), Chest = new(20, -10, 0), LFoot = new(0, 9, 4), LSole = new(24, 0, 0), RFoot = new(.6f, 0, -1.6f), RSole = new(0, 44, 0), Cases = .3f },
            LeftKicks,
            LeftKicks with { Hips = new(.8f, -1, 3), HipsTurn = new(-22, 28, -18), LFoot = new(1, 12.6f, 19.4f), Cases = .6f }),

        // Twice with the right foot, to the belly and to the head, without putting it down.
        Blow("kick2", 2, WrapMode.Once, .5f, .8f, 2,
            Guard with { Hips = new(-.8f, -3, -.6f), HipsTurn = new(6, 24, 0), Chest = new(18, -10, 0), RFoot = new(1, 7, 2), RSole = new(30, 0, 0), LFoot = new(.6f, 0, 1.4f), LSole = new(0, 30, 0), Cases = .3f },
            RightKicks with { RFoot = new(-.6f, 10.4f, 18.6f) },
            RightKicks with { Hips = new(-.8f, -.6f, .6f), HipsTurn = new(-28, -34, 26), Chest = new(0, 20, 4), RFoot = new(1, 18, 17.6f), Cases = .8f },
            (.64f, RightKicks with { HipsTurn = new(-6, 4, 24), Chest = new(8, 0, -8), RFoot = new(13, 13, 5), RSole = new(0, 30, 0), Cases = .4f }),
            (1.16f, RightKicks with { HipsTurn = new(-8, -16, 4), Chest = new(16, 8, 0), RFoot = new(1, 12, 12), RSole = new(-30, 0, 0), Cases = .4f }),
            (1.32f, RightKicks with { HipsTurn = new(-16, -10, 28), Chest = new(6, 10, -6), RFoot = new(8, 17, 12), RSole = new(-46, 16, 0), Cases = .6f }),
            (1.5f, RightKicks with { Hips = new(-.8f, -.4f, 0), HipsTurn = new(-30, -32, 28), Chest = new(0, 20, 4), RFoot = new(2.4f, 20, 17), Cases = .9f })),

        // Off the ground and flat behind its heel; the game throws it forward when it hits.
        Blow("kick3", 2, WrapMode.Once, .5f, .8f, 2,
            Guard with { Hips = new(0, -7, -1), HipsTurn = new(30, 20, 0), Chest = new(24, -8, 0), RHand = new(.7f, -.5f, -.4f), LHand = new(.7f, -.5f, -.4f), Gun = new(-50, 30, 0), Cases = .5f },
            FlyingKick,
            FlyingKick with { Hips = new(0, 2, 1), HipsTurn = new(-44, -30, 8), RFoot = new(-.6f, 14, 20), LFoot = new(1, 8, -1), Cases = .9f },
            (1.35f, FlyingKick with { Hips = new(0, 6, 1), HipsTurn = new(-56, -34, 10), RFoot = new(-.6f, 18, 20), LFoot = new(1, 13, 1), Cases = 1.2f })),
    ];

    /// <summary>
    /// The strike of punch and combo2 punch. Hands and feet count x outwards from their own side, y
    /// upwards and z ahead, so LHand at (-.06, .06, .99) points straight forward and a little
    /// inwards, and its length of about .99 means an arm that is nearly stretched. Elbows holds the
    /// right one first, then the left: the small .3 goes with the stretched arm, and in RifleOut it
    /// is the other way round.
    /// </summary>
    private static Stance LeftOut => Guard with
    {
        Hips = new(0, -3.6f, 3.4f),
        HipsTurn = new(18, 44, 0),
        Chest = new(12, 18, 0),
        LHand = new(-.06f, .06f, .99f),
        RHand = new(.3f, -.4f, .1f),
        Elbows = new(1, .3f),
        LFoot = new(2.2f, 0, 7),
        RSole = new(34, 30, 0),
        Cases = .3f,
    };

    /// <summary>
    /// The strike of punch2 and punch3, and the base of their follow-throughs. Hips and chest turn
    /// to -26 where the left punch has 44 and 18, because here the right shoulder has to come
    /// forward. The left foot leads all the same, and the right sole at 50 has its heel up. Gun has
    /// to follow RHand: as punch3 raises the hand from .04 to .3, it takes the gun from -90 to
    /// -112.
    /// </summary>
    private static Stance RifleOut => Guard with
    {
        Hips = new(0, -4, 4.4f),
        HipsTurn = new(18, -26, 0),
        Chest = new(14, -26, 0),
        RHand = new(-.04f, .04f, .99f),
        LHand = new(.56f, -.4f, -.1f),
        Elbows = new(.3f, 1),
        Gun = new(-90, 0, 0),
        LFoot = new(2.2f, 0, 6.4f),
        RSole = new(50, 10, 0),
        Cases = .35f,
    };

    /// <summary>
    /// The moment at which combo1 head strikes, not yet its deepest point. The bend is shared out
    /// over HipsTurn, Chest and Look, with 46, 34 and 66, so the horn's path depends on all three
    /// together. Both hands go out to the sides and behind, at z = -.5, while the trunk comes down.
    /// </summary>
    private static Stance HeadDown => Guard with
    {
        Hips = new(0, -4.6f, 4.6f),
        HipsTurn = new(46, 4, 0),
        Chest = new(34, 0, 0),
        Look = new(66, 0, 0),
        RHand = new(.8f, -.1f, -.5f),
        LHand = new(.8f, 0, -.5f),
        Gun = new(44, 40, 0),
        LFoot = new(2.2f, 0, 7),
        RSole = new(44, 20, 0),
        Cases = .7f,
    };

    /// <summary>
    /// The left leg out, for kick. The hips shift .8 to the right, over the standing foot, and lean
    /// back by 28 against a leg that reaches 18.6 ahead at a height of 16. RFoot has the same (.6,
    /// 0, -1.6) as in the wind-up, and the follow-through inherits it; if one of them changed
    /// alone, the standing foot would slide during the kick.
    /// </summary>
    private static Stance LeftKicks => Guard with
    {
        Hips = new(.8f, -.8f, 2.4f),
        HipsTurn = new(-28, 26, -24),
        Chest = new(4, -22, -2),
        Look = new(0, 0, 0),
        RHand = new(.7f, -.6f, -.2f),
        LHand = new(.8f, -.4f, .2f),
        Gun = new(-30, 30, 0),
        LFoot = new(2, 16, 18.6f),
        LSole = new(-70, 0, 0),
        RFoot = new(.6f, 0, -1.6f),
        RSole = new(8, 56, 0),
        Cases = .7f,
    };

    /// <summary>
    /// The base of kick2's hits, with the hips shifted .8 to the left, over the standing foot. It
    /// is no exact mirror image of LeftKicks: the sideways lean is 10 here and -24 there. LFoot at
    /// (.6, 0, 1.4) is the same in the wind-up and in all the keys built on this stance, which
    /// keeps the foot planted through both hits. Each of those keys sets its own RFoot, so the
    /// height of a hit is tuned there: 10.4 for the belly, 20 for the head.
    /// </summary>
    private static Stance RightKicks => Guard with
    {
        Hips = new(-.8f, -.8f, .4f),
        HipsTurn = new(-24, -30, 10),
        Chest = new(4, 20, -6),
        Look = new(0, 0, 0),
        RHand = new(.8f, -.5f, 0),
        LHand = new(.8f, -.4f, .2f),
        Gun = new(-20, 30, 0),
        RFoot = new(-.6f, 16, 18),
        RSole = new(-70, 0, 0),
        LFoot = new(.6f, 0, 1.4f),
        LSole = new(8, 50, 0),
        Cases = .6f,
    };

    /// <summary>
    /// The strike of kick3, with both feet in the air, the left one tucked up at 11. It sets again
    /// every field that RightKicks changes, so an edit to RightKicks does not reach it; what
    /// neither of them sets comes from Guard. The clip lets the hips rise from 4 to 6 at 1.35 and
    /// sink to 2 at its end, an arc that the feet follow.
    /// </summary>
    private static Stance FlyingKick => RightKicks with
    {
        Hips = new(0, 4, 1),
        HipsTurn = new(-50, -32, 10),
        Chest = new(10, 22, 0),
        Look = new(-6, 0, 0),
        RHand = new(.86f, -.1f, -.3f),
        LHand = new(.5f, -.2f, .6f),
        Gun = new(-40, 50, 0),
        RFoot = new(-.6f, 16, 20),
        RSole = new(-78, 0, 0),
        LFoot = new(1, 11, 0),
        LSole = new(40, 10, 0),
        Cases = 1,
    };
}
