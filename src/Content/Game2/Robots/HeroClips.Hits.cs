/*
 * Makes the clips in which the hero is hit: doubled up, struck aside from the left or the right,
 * or thrown on its back. They begin in Guard, as the blows do. The three light ones share the key
 * times .08, .26 and .5, for the jolt, the catch and the recovery, and are back in Guard at .75,
 * while the heavy one ends on OnItsBack. StruckAside makes both sideways clips from one list of
 * stances.
 */
using Tarvik.Engine;

namespace Tarvik.Content.Game2.Robots;

internal static partial class HeroClips
{
    /// <summary>
    /// The first pose comes after only .08 or .1, so the blow snaps the hero out of its guard; in
    /// the light hits the gaps then grow, .18, .24 and .25, as it recovers. In the heavy one the
    /// hips drop from -1 over -7 and -10.6 to the -10.9 of OnItsBack, and the trunk tips to -96
    /// before it settles at -80. Its last key has to stay plain OnItsBack, because getUp2 starts
    /// from that very pose and would otherwise begin with a jump.
    /// </summary>
    private static HeroClip[] Hits =>
    [
        // Doubled up over the blow, thrown a step back, caught on the rear leg.
        new("impactC_Gr", WrapMode.Once, 1.5f,
            (0, Guard),
            (.08f, Guard with
            {
                Hips = new(0, -2, -3), HipsTurn = new(-14, 20, 0), Chest = new(40, -6, 0), Look = new(40, 0, 0), RHand = new(.5f, -.1f, .7f), LHand = new(.5f, 0, .8f), Gun = new(-110, 20, 0),
                LFoot = new(2.2f, 1.4f, 3), RSole = new(20, 34, 0), Cases = .3f,
            }),
            (.26f, Guard with
            {
                Hips = new(0, -4.4f, -4.6f), HipsTurn = new(-16, 26, -5), Chest = new(-12, -4, 4), Look = new(-18, 0, 0), RHand = new(.85f, -.4f, .1f), LHand = new(.9f, -.1f, .2f), Gun = new(-40, 30, 0),
                LFoot = new(2.2f, 0, 2.4f), RFoot = new(2.6f, 0, -7), LSole = new(-14, -4, 0), Cases = .8f,
            }),
            (.5f, Guard with { Hips = new(0, -4.6f, -1.6f), HipsTurn = new(16, 28, 0), Chest = new(16, -8, 0), LFoot = new(2.2f, 0, 3.6f), RFoot = new(2.5f, 0, -5.6f), Cases = .35f }),
            (.75f, Guard)),
        StruckAside("impactL_Gr", isFromLeft: true),
        StruckAside("impactR_Gr", isFromLeft: false),

        // Off its feet at once, flat through the air with all limbs trailing, down on its back at the very end.
        new("big impact_Gr2", WrapMode.Once, 1.5f,
            (0, Guard),
            (.1f, Guard with
            {
                Hips = new(0, 0, -2.6f), HipsTurn = new(-26, 10, 0), Chest = new(44, 0, 0), Look = new(44, 0, 0), RHand = new(.4f, 0, .85f), LHand = new(.4f, .1f, .88f), Gun = new(-120, 10, 0),
                RFoot = new(2.6f, 2, 1), LFoot = new(2.6f, 3, 5), RSole = new(10, 10, 0), LSole = new(0, 10, 0), Cases = .4f,
            }),
            (.45f, OnItsBack with
            {
                Hips = new(0, -1, -2), HipsTurn = new(-66, 0, 10), Chest = new(-18, 0, 0), Look = new(-80, 0, 0), RHand = new(.8f, .3f, .4f), LHand = new(.8f, .4f, .3f), Gun = new(-130, 20, 0),
                RFoot = new(3, 12, 9), LFoot = new(3, 16, 10), RSole = new(-30, 6, 0), LSole = new(-50, 6, 0), Cases = 1.1f,
            }),
            (1.05f, OnItsBack with
            {
                Hips = new(0, -7, -1), HipsTurn = new(-96, 0, -8), Chest = new(20, 0, 0), Look = new(-60, 0, 0), RHand = new(.9f, .1f, .3f), LHand = new(.9f, .2f, .3f), Gun = new(-100, 40, 0),
                RFoot = new(3, 14, 10), LFoot = new(3.4f, 11, 11), RSole = new(-60, 6, 0), LSole = new(-40, 6, 0), Cases = .8f,
            }),
            (1.4f, OnItsBack with { Hips = new(0, -10.6f, -1), Chest = new(-4, 0, 0), RFoot = new(2.4f, 5, 11), LFoot = new(2.8f, 8, 10), RSole = new(-40, 6, 0), LSole = new(-30, 6, 0), Cases = .7f }),
            (1.5f, OnItsBack)),
    ];

    /// <summary>Thrown over to the other side, the head left behind; one leg crosses over and catches it.</summary>
    private static HeroClip StruckAside(string name, bool isFromLeft)
    {
        (float Time, Stance Stance)[] fromLeft =
        [
            (.08f, Guard with
            {
                Hips = new(2.4f, -2, -.6f), HipsTurn = new(4, 44, -16), Chest = new(0, 14, -20), Look = new(0, -34, 26), RHand = new(.4f, -.5f, .3f), LHand = new(.95f, -.1f, .1f), Gun = new(-70, 20, 0),
                LFoot = new(1, 1, 3), LSole = new(20, 0, 0), Cases = .4f,
            }),
            (.26f, Guard with
            {
                Hips = new(5, -4.6f, -1), HipsTurn = new(14, 50, -10), Chest = new(16, 10, 14), Look = new(10, 14, -12), RHand = new(.95f, -.1f, .2f), LHand = new(.3f, -.3f, .6f), Gun = new(-60, 50, 0),
                RFoot = new(7, 0, -2), LFoot = new(.6f, 0, 2.6f), RSole = new(0, 30, 0), LSole = new(30, 0, 0), Cases = .7f,
            }),
            (.5f, Guard with { Hips = new(2, -4, -.6f), HipsTurn = new(12, 30, 3), Chest = new(12, -10, -3), RFoot = new(4.6f, 0, -3.4f), LFoot = new(1.4f, 0, 3.8f), Cases = .3f }),
        ];
        // Only the three middle keys are mirrored; the Guard at 0 and at .75 is added afterwards,
        // so both clips start and end in the same guard. Mirrored() is applied to the whole
        // stance, also to the fields that a key merely took over from Guard. Struck from the left,
        // the hips go 2.4 and then 5 to the right and are back at 2 by .5.
        return new(name, WrapMode.Once, 1.5f,
            [(0, Guard), .. fromLeft.Select(k => (k.Time, isFromLeft ? k.Stance : k.Stance.Mirrored())), (.75f, Guard)]);
    }
}
