using Tarvik.Engine;

namespace Tarvik.Content.Game2.Robots;

/// <summary>
/// All that the hero does. Every clip is a row of stances at the clip's own times (seconds of play times speed); what must
/// happen at a set time stands beside its key.
/// </summary>
internal static partial class HeroClips
{
    public static IEnumerable<HeroClip> All => [.. Flight, .. OnFoot, .. Hits, .. Blows, .. Mounted, .. Barrel];

    /// <summary>At ease: the weight on the right leg, the rifle hanging.</summary>
    public static readonly Stance Stand = new()
    {
        Hips = new(.7f, -.4f, 0), HipsTurn = new(1, 8, 3), Chest = new(-3, -5, -4), Look = new(2, -6, 0),
        RHand = new(.12f, -.86f, .18f), LHand = new(.22f, -.88f, .12f), Elbows = new(.5f, .55f), Gun = new(20, -4, 0), Fist = new(0, 0, 8),
        RFoot = new(1.2f, 0, -1), LFoot = new(2.2f, 0, 1.6f), RSole = new(0, 16, 0), LSole = new(0, 14, 0),
    };

    /// <summary>Ready to strike: left side ahead, knees bent, the rear heel light, elbows out so that the back shows it.</summary>
    private static readonly Stance Guard = new()
    {
        Hips = new(0, -2.6f, -.3f), HipsTurn = new(10, 26, 0), Chest = new(10, -8, 0), Look = new(4, 0, 0),
        RHand = new(.34f, -.34f, .4f), LHand = new(.12f, -.08f, .62f), Elbows = new(1, .8f), Gun = new(-76, -8, 0), Fist = new(-10, 0, 0),
        RFoot = new(2.4f, 0, -4.6f), LFoot = new(2.2f, 0, 4.6f), RSole = new(14, 34, 0), LSole = new(0, -4, 0), Cases = .2f,
    };

    /// <summary>Lying in the air before the camera: rifle ahead, soles behind, one knee drawn up, all cases open.</summary>
    private static readonly Stance Fly = new()
    {
        Hips = new(0, .9f, -1.8f), Chest = new(-16, -6, -4), Look = new(8, 0, 0), Lie = new(64, 0, 0),
        RHand = new(.2f, -.08f, .72f), LHand = new(.52f, -.46f, .38f), Elbows = new(1, 1), Gun = new(-90, 0, 0), Fist = new(-10, 0, 0),
        RFoot = new(2, .9f, -6.4f), LFoot = new(1.4f, 3.4f, -4.2f), RSole = new(38, 4, 0), LSole = new(40, 6, 0), Cases = 1,
    };

    /// <summary>Upright in the air, toes hanging.</summary>
    private static readonly Stance Hover = new()
    {
        Hips = new(0, 1, 0), HipsTurn = new(-4, 0, 0), Chest = new(4, 0, 0), Look = new(2, 0, 0),
        RHand = new(.34f, -.78f, .22f), LHand = new(.46f, -.74f, .1f), Elbows = new(.8f, .8f), Gun = new(10, 0, 0),
        RFoot = new(.8f, 2.0f, -2.4f), LFoot = new(.8f, 4.2f, 1.6f), RSole = new(38, 6, 0), LSole = new(30, 6, 0), Cases = .7f,
    };

    /// <summary>A clip of one stance that never plays but must be there.</summary>
    private static HeroClip Still(string name, WrapMode wrap, float speed, Stance stance) =>
        new(name, wrap, speed, (0, stance), (.5f, stance));

    /// <summary>A loop given as a stance for every moment of the circle, 0 to 1.</summary>
    private static HeroClip Cycle(string name, float speed, float length, Func<float, Stance> stance)
    {
        const int steps = 24;
        var keys = new (float, Stance)[steps + 1];
        for (int i = 0; i <= steps; i++) keys[i] = (length * i / steps, stance(i % steps / (float)steps));
        return new HeroClip(name, WrapMode.Loop, speed, keys);
    }

    /// <summary>-1 to 1 and back, so many times a circle, later by a part of the circle.</summary>
    private static float Wave(float phase, float late = 0, int times = 1) => MathF.Sin(MathF.Tau * times * (phase - late));

    private static readonly HeroClip[] Barrel =
    [
        Still("takeBarrel", WrapMode.Once, 2, Guard),
        Still("waitBarrel", WrapMode.Loop, 1.2f, Stand),
        Still("walkBarrel", WrapMode.Loop, 1.5f, Stand),
        Still("throwBarrel", WrapMode.Once, 2, Guard),
        Still("rush", WrapMode.ClampForever, 1, Guard),
        Still("spin", WrapMode.Once, 2, Guard),
    ];
}
