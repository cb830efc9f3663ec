/*
 * Keys two stage clips as stances at set times: a looping dance and a bow that leads into a
 * backward walk and holds its last key. Keys are built from a few base stances, varied using
 * `with` and turned to the other side by Mirrored(). A `with` after Mirrored() overrides values
 * already flipped, so it must be written for the other side. Static fields initialise in textual
 * order, so the base stances here must stay above Stage, which reads them at once.
 */
using Tarvik.Engine;

namespace Tarvik.Content.Game2.Robots;

internal static partial class HeroClips
{
    /// <summary>Half a turn to the side with a fist in the air: what every fourth beat ends on.</summary>
    private static readonly Stance Salute = new()
    {
        Hips = new(1.6f, -1.6f, 0), HipsTurn = new(4, 22, 8), Chest = new(-12, -30, -12), Look = new(-12, -14, 0),
        RHand = new(.28f, .92f, .1f), LHand = new(.62f, -.5f, .1f), Elbows = new(.4f, 1), Gun = new(-178, 0, 0), Fist = new(0, 0, 20),
        RFoot = new(2.6f, 0, 0), LFoot = new(4.4f, 0, 2.4f), RSole = new(0, 14, 0), LSole = new(-14, 26, 0), Cases = .9f,
    };

    /// <summary>
    /// Both hands have negative X, which counts outward from each shoulder, so the arms cross
    /// before the chest. This stance stands at both 0 and 4 in the dance, which closes the loop
    /// without a jump.
    /// </summary>
    private static readonly Stance Crossing = new()
    {
        Hips = new(0, -3.4f, 0), HipsTurn = new(8, -24, 0), Chest = new(14, 30, 0), Look = new(8, 0, 0),
        RHand = new(-.2f, -.3f, .62f), LHand = new(-.2f, -.2f, .62f), Elbows = new(1, 1), Gun = new(-60, 50, 0),
        RFoot = new(3.4f, 0, 1.4f), LFoot = new(3, 0, -1.6f), RSole = new(0, 22, 0), LSole = new(26, 12, 0), Cases = .15f,
    };

    /// <summary>
    /// With RFoot.Y at 5.4, over the .5 limit in HeroRobot.Posed, only the left leg decides how far
    /// the hips must sink.
    /// </summary>
    private static readonly Stance Kick = new()
    {
        Hips = new(-1.8f, -.6f, 0), HipsTurn = new(-6, 8, 12), Chest = new(6, -14, -14), Look = new(6, 0, 4),
        RHand = new(.9f, -.1f, .2f), LHand = new(.5f, -.5f, .5f), Elbows = new(.7f, 1), Gun = new(-70, 60, 0),
        RFoot = new(3.2f, 5.4f, 5.6f), LFoot = new(.6f, 0, 0), RSole = new(-26, 18, 0), LSole = new(0, 12, 0), Cases = .6f,
    };

    /// <summary>For the stage: eight beats there, eight beats mirrored, then it bows and walks off.</summary>
    public static readonly HeroClip[] Stage =
    [
        new("dancing", WrapMode.Loop, 1,
            (0, Crossing),
            (.25f, Crossing with { Hips = new(.8f, -1.6f, 0), Chest = new(4, 12, 6), Cases = .4f }),
            (.5f, Salute),
            (.75f, Salute with { Hips = new(1.2f, -3, 0), RHand = new(.4f, .6f, .3f), Cases = .7f }),
            (1, Crossing.Mirrored()),
            (1.25f, Kick with { RFoot = new(3, 2, 1), RSole = new(20, 10, 0), Hips = new(-1.2f, -2, 0) }),
            (1.5f, Kick),
            (1.75f, Crossing with { Hips = new(-.8f, -2.2f, 0) }),
            (2, Crossing.Mirrored()),
            (2.25f, Crossing.Mirrored() with { Hips = new(-.8f, -1.6f, 0), Cases = .4f }),
            (2.5f, Salute.Mirrored()),
            (2.75f, Salute.Mirrored() with { Hips = new(-1.2f, -3, 0), Cases = .7f }),
            (3, Crossing),
            (3.25f, Kick.Mirrored() with { LFoot = new(3, 2, 1), LSole = new(20, 10, 0), Hips = new(1.2f, -2, 0) }),
            (3.5f, Kick.Mirrored()),
            (3.75f, Crossing.Mirrored() with { Hips = new(.8f, -2.2f, 0) }),
            (4, Crossing)),
        new("end", WrapMode.ClampForever, 1,
        [
            (0, Stand),
            (.4f, Stand with { HipsTurn = new(30, 0, 0), Chest = new(26, 0, 0), Look = new(40, 0, 0), RHand = new(-.1f, -.5f, .5f), Cases = .5f }),
            (1.1f, Stand with { HipsTurn = new(32, 0, 0), Chest = new(28, 0, 0), Look = new(44, 0, 0), RHand = new(-.1f, -.5f, .5f), Cases = .8f }),
            (1.7f, Stand),
            .. StepsBack(1.7f, 6),
        ]),
    ];

    /// <summary>Backs away, waving.</summary>
    private static IEnumerable<(float, Stance)> StepsBack(float from, int steps)
    {
        // With no steps, only the closing key is returned.
        for (int i = 0; i < steps; i++)
        {
            // Even steps lift the right foot and shift the hips left, over the foot that stands.
            bool isRight = i % 2 == 0;
            var step = Stand with
            {
                Hips = new(isRight ? -1.4f : 1.4f, -.8f, 0),
                HipsTurn = new(2, isRight ? 8 : -8, 0),
                RFoot = isRight ? new(1.2f, 2.2f, -3) : new(1.2f, 0, 1),
                LFoot = isRight ? new(1.2f, 0, 1) : new(1.2f, 2.2f, -3),
                LHand = new(isRight ? .3f : .6f, .9f, .1f),
                Fist = new(0, 0, isRight ? -20 : 20),
                Cases = .3f,
            };
            // The .35 keeps the first step after the caller's own key at `from`: from 1.7, six
            // steps fall at 2.05 to 4.55.
            yield return (from + .35f + i * .5f, step);
        }
        // Comes .75 after the last step, at 5.3 for that call, with both feet down and the hand
        // still raised.
        yield return (from + .6f + steps * .5f, Stand with { LHand = new(.4f, .9f, .1f) });
    }
}
