/*
 * Builds the strip of keyed poses that animates this boss. Build lays the moves one after another
 * on a single strip; a move method writes its keys counted from zero, and Placed shifts them to
 * the start it is given. The poses come from Of, which spreads a few plain values for body, wings,
 * arms and dragon over named joints, with AddWing and AddArm filling in the two sides. Moves that
 * lead back to the idle flight end on Hover(0). Angles are in degrees and the travel in Flight is
 * in units; nothing is remembered between calls.
 */
using System.Numerics;
using Tarvik.Content.Kit;

namespace Tarvik.Content.Models.Bosses;

/// <summary>
/// How the last boss moves: it hangs from its wings, so every blow begins in them. Knight and dragon are two: one keeps
/// still while the other strikes.
/// </summary>
internal static class RostivaMotions
{
    /// <summary>
    /// Must reach past the last key laid down in Build: the second Bank starts at 1000 and its own
    /// keys run to 60, so 1060 is the highest.
    /// </summary>
    private const int Length = 1070;

    /// <summary>Where the whole figure is, in units from its place, and how it leans.</summary>
    private readonly record struct Flight(float Ahead = 0, float Right = 0, float Up = 0, float Pitch = 0, float Yaw = 0, float Roll = 0);

    /// <summary>A wing raised and swept forward at its root, bent at its elbow, and its fans spread.</summary>
    private readonly record struct Wing(float Raise = 0, float Forward = 0, float Bend = 0, float Spread = 0);

    /// <summary>An arm raised forward and outward, turned inward, the elbow bent; the hand tilted up and swung in.</summary>
    private readonly record struct Arm(float Forward = 0, float Out = 0, float Turn = 0, float Elbow = 0, float Tilt = 0, float Swing = 0);

    /// <summary>
    /// The dragon's neck bent ahead and to the left in its lower half, ahead in its upper; the head nods and looks aside.
    /// </summary>
    private readonly record struct Dragon(float Low = 0, float Aside = 0, float High = 0, float Nod = 0, float Look = 0, float Jaw = 0);

    /// <summary>
    /// The start numbers are the addresses of the moves, so whatever plays a move has to use the
    /// same ones. Changing a start here moves its keys without touching the move itself.
    /// </summary>
    public static KeyStrip Build()
    {
        var strip = new KeyStrip(Length);
        // Hover is handed over as a function of phase, not as a list of keys like the other moves.
        strip.Cycle(10, 100, Hover);
        // A move must end before the next one starts. This one has own keys up to 80 and so fills
        // 110 to 190, and the next begins at 200; lengthening a move by more than the gap behind
        // it means shifting the starts that follow.
        strip.Range(AimLance(110));
        strip.Range(BreatheFire(200));
        strip.Range(FireLasers(310));
        strip.Range(ThrowSwords(400));
        strip.Range(Recoil(510));
        strip.Range(Guard(560));
        strip.Range(Descend(670));
        strip.Range(Fall(800));
        // The two turns are loops because their first and last keys hold the same pose. They are
        // one move mirrored by the flag, each 60 keys long.
        strip.Loop(Bank(920, toRight: true));
        strip.Loop(Bank(1000, toRight: false));
        return strip;
    }

    /// <summary>
    /// Turns the plain values into one pose. Right and left are the figure's own sides, the lance
    /// goes with the right arm and the shield with the left, and a value left out of a record
    /// counts as zero.
    /// </summary>
    private static Pose Of(
        Flight at, Vector3 chest, Vector3 head, Wing right, Wing left, Arm lance, Arm shield, Dragon dragon, float robe = 0)
    {
        // Travel is made by turning a joint that carries the figure at the distance Lever: the
        // angle whose sine is way / Lever moves it by just that way. The arcsine gives NaN once
        // the travel is longer than Lever; the farthest travel asked for here is 96 downward, at
        // the end of Fall.
        static float Turn(float way) => MathF.Asin(way / Rostiva.Lever) * 180 / MathF.PI;
        // Ahead and right share one joint on two axes, while up has a joint of its own, since it
        // would need the same X axis as ahead.
        var drift = new Vector3(Turn(at.Ahead), 0, -Turn(at.Right));
        var swell = new Vector3(-Turn(at.Up), 0, 0);
        var pose = new Pose
        {
            ["DRIFT"] = drift,
            ["SWELL"] = swell,
            // What carries it must not tilt it.
            ["DEFAULT09"] = new Vector3(at.Pitch, at.Yaw, at.Roll) - drift - swell,
            ["ROBE"] = new(robe, 0, 0),
            ["DEFAULT06"] = chest,
            ["DEFAULT"] = head,
            ["NECK1"] = new(dragon.Low * .5f, 0, dragon.Aside * .5f),
            ["NECK2"] = new(dragon.Low * .5f, 0, dragon.Aside * .5f),
            ["NECK3"] = new(dragon.High / 3, 0, 0),
            ["NECK4"] = new(dragon.High / 3, 0, 0),
            ["NECK5"] = new(dragon.High / 3, 0, 0),
            ["NAPE"] = new(dragon.Nod, dragon.Look, 0),
            ["KAO2"] = new(dragon.Jaw, 0, 0),
        };
        // The last number is the side: 1 for the right, -1 for the left. The same Wing or Arm
        // given to both sides therefore makes a mirrored pair.
        AddWing(pose, "WING", "DEFAULT13", "DEFAULT14", "DEFAULT11", 1, right);
        AddWing(pose, "DEFAULT16", "DEFAULT17", "DEFAULT18", "DEFAULT15", -1, left);
        AddArm(pose, "DEFAULT07", "FOREARM", "DEFAULT08", 1, lance);
        AddArm(pose, "DEFAULT03", "DEFAULT05", "DEFAULT04", -1, shield);
        return pose;
    }

    /// <summary>
    /// Spreads one Wing over four joints, writing into the pose it is given. Side flips the turns
    /// about Y and Z, which is what mirroring left and right asks for, and X stays zero.
    /// </summary>
    private static void AddWing(Pose pose, string root, string arm, string outer, string lower, float side, Wing wing)
    {
        // The root takes the whole forward sweep and the joints after it take .4, .3 and .3 of it,
        // so the wing curves instead of swinging like a board. With Forward 92 on the right side
        // the turns about Y are -92, -36.8, -27.6 and -27.6.
        pose[root] = new(0, -side * wing.Forward, side * wing.Raise);
        pose[arm] = new(0, -side * wing.Forward * .4f, side * wing.Bend);
        pose[outer] = new(0, -side * wing.Forward * .3f, side * wing.Spread);
        // The lower fan turns against the outer one by .4 of the spread, so one value opens the
        // two away from each other, and a negative value closes them.
        pose[lower] = new(0, -side * wing.Forward * .3f, -side * wing.Spread * .4f);
    }

    /// <summary>
    /// Writes one arm into the pose. Turns about X are the same on both sides, so only those about
    /// Y and Z carry the side.
    /// </summary>
    private static void AddArm(Pose pose, string upper, string fore, string hand, float side, Arm arm)
    {
        pose[upper] = new(-arm.Forward, -side * arm.Turn, side * arm.Out);
        pose[fore] = new(-arm.Elbow, 0, 0);
        pose[hand] = new(-arm.Tilt, 0, -side * arm.Swing);
    }

    /// <summary>One beat of the wings: it rises on the stroke and sinks between; the robe follows late, the dragon looks about.</summary>
    private static Pose Hover(float phase)
    {
        // A sine in which late is a share of the wave's own cycle. With two cycles per phase, late
        // .2 is a delay of only .1 in phase. Times has to stay whole, or phase 1 would no longer
        // meet phase 0 and the idle flight would jump.
        float Sway(float size, float late, int times = 1) => size * MathF.Sin(MathF.Tau * (phase * times - late));
        // The wings beat twice in a phase. Raise runs from -11 to 19 and peaks at phase .125, the
        // sweep follows at .225, and this lag is what makes the wing look pliant.
        var beat = new Wing(4 + Sway(15, 0, 2), 4 + Sway(9, .2f, 2), Sway(12, .12f, 2), Sway(9, .2f, 2));
        return Of(
            new(Sway(5, .1f), Sway(9, 0), Sway(11, .3f, 2), 2 + Sway(2, .4f, 2), Sway(2, .1f), Sway(1.6f, .1f)),
            new(Sway(2, .5f, 2), Sway(2, .2f), 0), new(-2, Sway(4, .3f), 0), beat, beat,
            new(4 + Sway(4, .2f), 4 + Sway(3, .3f), 0, 6 + Sway(4, .3f)), new(6 + Sway(4, .7f), 4 + Sway(3, .8f), 0, 8 + Sway(4, .8f)),
            new(Sway(7, .2f, 2), Sway(8, .1f), Sway(9, .35f, 2), Sway(7, .5f, 2), Sway(20, .25f), 4 + Sway(7, .6f, 2)), 3 + Sway(6, .55f, 2));
    }

    /// <summary>The lance is drawn back over the shoulder, then thrust at the robot; it fires at key 58.</summary>
    private static (float, Pose)[] AimLance(float from)
    {
        // The dragon keeps this pose through the blow, apart from lowering its neck at key 57, so
        // that the knight alone strikes.
        var watching = new Dragon(-14, 10, -10, 10, 20, 0);
        var back = new Wing(26, -24, 10, 14);
        var thrust = new Wing(-20, 30, -14, 6);
        // The long draw and the short thrust give the blow its weight: 46 keys lead back to 40
        // behind its place, then 11 keys carry it to 44 ahead. The elbow goes from 112 to -24 in
        // the same time.
        return Placed(from,
        [
            (0, Hover(0)),
            (26, Of(new(-30, 0, 12, -10, -26), new(-6, -24, 0), new(0, 44, 0), back, back, new(40, 50, 0, 100, -20), new(70, 10, 30, 60), watching, 12)),
            (46, Of(new(-40, 0, 18, -12, -34), new(-8, -28, 0), new(0, 54, 0), back with { Raise = 32 }, back with { Raise = 32 }, new(44, 58, 0, 112, -24), new(76, 10, 34, 64), watching, 16)),
            (57, Of(new(44, 0, -6, 14, 16), new(8, 14, 0), new(-14, -26, 0), thrust, thrust, new(85, 0, 0, -24, 7, 27), new(-30, 30, 0, 40), watching with { Low = -24 }, -20)),
            (60, Of(new(34, 0, -2, 4, 12), new(-4, 10, 0), new(-6, -20, 0), thrust, thrust, new(98, 6, 0, -20, 7, 27), new(-20, 34, 0, 40), watching, -14)),
            (68, Of(new(26, 0, 4, 6, 8), new(2, 8, 0), new(-6, -14, 0), new(6, 10), new(6, 10), new(70, 4, 0, -10, 0, 22), new(0, 16, 0, 20), watching, 6)),
            (80, Hover(0)),
        ]);
    }

    /// <summary>The knight leans aside to make room; the dragon coils, and sweeps with fire from key 19 to 75.</summary>
    private static (float, Pose)[] BreatheFire(float from)
    {
        var folded = new Wing(18, -20, 8, -6);
        var aside = new Arm(20, 20, 0, 30);
        var keys = new List<(float, Pose)>
        {
            (0, Hover(0)),
            (9, Of(new(-16, 14, 6, -6, 8, -6), new(-8, 8, -4), new(0, -14, 6), folded, folded, aside, new(50, 10, 20, 50), new(-50, 4, 40, -10, 0, 0), 6)),
            (15, Of(new(-22, 18, 10, -8, 12, -8), new(-10, 10, -5), new(0, -18, 8), folded, folded, aside, new(54, 10, 20, 54), new(-64, 2, 50, -12, 0, -8), 8)),
        };
        for (int i = 0; i < 9; i++)
        {
            // Shake flips its sign from key to key. Sweep turns the dragon's head along a sine
            // lowered by 6, from about 10 at i = 2 to about -22 at i = 6.
            float shake = i % 2 == 0 ? 1 : -1, sweep = MathF.Sin(i * .8f) * 16 - 6;
            var braced = new Wing(-6 + shake * 5, 14, shake * 4, 8);
            // Nine keys, seven apart, run from 20 to 76. The body starts 22 ahead and loses 2 with
            // each key, down to 6, as if the fire pushed it back; the jaw trembles between 30 and
            // 38.
            keys.Add((20 + i * 7, Of(new(22 - i * 2, 8, shake * 3, 8, 6, -4), new(6 + shake, 4, -3), new(-6, -10, 4), braced, braced, aside, new(-10, 34, 0, 40), new(30 + shake * 3, 16 + shake * 3, -22, -10 + shake * 2, sweep, 34 + shake * 4), -8 + shake * 3)));
        }
        keys.Add((86, Of(new(4, 2, 0, 4), new(2, 0, 0), default, new(4), new(4), new(10, 10), new(10, 10), new(14, 4, 14, 8, 0, 6), 2)));
        keys.Add((100, Hover(0)));
        return Placed(from, [.. keys]);
    }

    /// <summary>Arms and wings are thrown open round the heart, and it is held against the lasers' thrust.</summary>
    private static (float, Pose)[] FireLasers(float from)
    {
        // This move does not start from Hover: its first key is already the gathered pose, with
        // the arms crossed before the chest.
        var keys = new List<(float, Pose)> { (0, Of(new(-10, 0, 4, 10), new(16, 0, 0), new(14, 0, 0), new(-30, 40, -20, -10), new(-30, 40, -20, -10), new(40, -10, 40, 80), new(40, -10, 40, 80), new(20, -10, 20, 10, 10), 8)) };
        for (int i = 0; i < 16; i++)
        {
            float shake = i % 2 == 0 ? 1 : -1;
            var open = new Wing(22 + shake * 3, -6 + shake * 3, 14, 20 + shake * 4);
            var arm = new Arm(10 + shake * 3, 66 + shake * 3, 0, 30, 0, 10);
            // Sixteen keys, 3.6 apart, run from 7 to 61 while the body is driven from 10 ahead to
            // 11 behind. The shield arm shakes against the lance arm, its sign turned, so the two
            // do not move as one piece.
            keys.Add((7 + i * 3.6f, Of(new(10 - i * 1.4f, 0, 12 + shake * 2, -10 + shake, shake, 0), new(-12 + shake * 1.5f, 0, shake), new(-8 - shake * 2, 0, 0), open, open, arm, arm with { Forward = 10 - shake * 3 }, new(-30 + shake * 4, 34, 10, 10, -20 + shake * 6, 26 + shake * 8), -12 + shake * 4)));
        }
        keys.Add((70, Hover(0)));
        return Placed(from, [.. keys]);
    }

    /// <summary>Both wings are raised over the head and beaten down: swords fly at key 40, and again at key 82.</summary>
    private static (float, Pose)[] ThrowSwords(float from)
    {
        var raised = new Wing(46, -34, 24, 24);
        var beaten = new Wing(-40, 66, -24, -14);
        var crossed = new Arm(50, -14, 44, 84);
        var wide = new Arm(-20, 50, 0, 24);
        // More draws the same pose farther: back, up, leaning and with higher wings. High(8) after
        // High(0) lets the figure go on rising until it strikes.
        Pose High(float more) =>
            Of(
                new(-34 - more, 0, 30 + more, -14 - more), new(-14, 0, 0), new(-4, 0, 0), raised with { Raise = 46 + more },
                raised with { Raise = 46 + more }, crossed, crossed, new(-24, 10, 10, 4, 10), 18);
        // One pose serves four keys. Standing at 40 and 46, and again at 82 and 88, it keeps the
        // figure at the bottom of the beat for six keys before the next movement.
        var low = Of(new(36, 0, -16, 24), new(18, 0, 0), new(-30, 0, 0), beaten, beaten, wide, wide, new(20, 10, -10, -10, 0, 34), -30);
        return Placed(from,
        [
            (0, Hover(0)),
            (22, High(0)),
            (32, High(8)),
            (40, low),
            (46, low),
            (62, High(0)),
            (74, High(8)),
            (82, low),
            (88, low),
            (100, Hover(0)),
        ]);
    }

    /// <summary>It hides behind the shield and shuts its wings before the heart like a gate.</summary>
    private static (float, Pose)[] Guard(float from)
    {
        var shut = new Wing(-24, 92, -18, -20);
        var lance = new Arm(50, -20, 50, 70, 0, 40);
        var shield = new Arm(62, -16, 54, 44, 10, 0);
        // Turn sways the closed figure as a whole, while head and dragon look the other way and so
        // stay on the enemy. Shut(6, 1) moves it 6 to the right, yaws it 2.4, and turns the
        // dragon's head by -12.
        Pose Shut(float turn, float lean) =>
            Of(
                new(-20, turn, 0, 10, turn * .4f), new(10, turn * .3f, lean), new(8, -turn, 0), shut, shut, lance, shield,
                new(-30, 16, 30, 0, -turn * 2, 4), 8);
        // Between 10 and 76 it only sways from side to side and back to the middle. Key 85 throws
        // wings and arms open before the idle flight returns.
        return Placed(from,
        [
            (0, Hover(0)),
            (10, Shut(0, 0)),
            (34, Shut(6, 1)),
            (60, Shut(-6, -1)),
            (76, Shut(0, 0)),
            (85, Of(new(20, 0, 16, -14), new(-14, 0, 0), new(-12, 0, 0), new(30, -20, 16, 24), new(30, -20, 16, 24), new(10, 64, 0, 20), new(10, 64, 0, 20), new(-20, 20, 10, -10, 0, 40), -20)),
            (100, Hover(0)),
        ]);
    }

    /// <summary>
    /// Starts on the blow itself, without a lead from Hover, so it answers at once. The pitch
    /// swings out as it dies away: -24, then 12, then -3. Fall opens with this same first pose, so
    /// a last blow begins like any other.
    /// </summary>
    private static (float, Pose)[] Recoil(float from) => Placed(from,
    [
        (0, Of(new(-40, 10, 6, -24, 8, 10), new(-16, 8, 6), new(-24, 10, 10), new(30, 30, 20, 24), new(10, 40, -10, 10), new(-30, 50, 0, 50), new(40, 44, 0, 60), new(-40, 20, 30, 30, 30, 40), 26)),
        (11, Of(new(-26, -6, -14, 12, -6, -8), new(12, -6, -4), new(14, -6, -6), new(-24, 10, -16), new(10, -10, 10), new(20, 10, 0, 30), new(0, 24, 0, 20), new(30, -10, 10, -10, -24, 8), -20)),
        (25, Of(new(-8, 2, -4, -3, 2, 3), new(-3, 2, 1), new(-4, 2, 2), new(18, -8, 8, 8), new(16, -8, 8, 8), new(0, 8, 0, 10), new(8, 8, 0, 14), new(-12, 4, 10, 6, 10, 10), 10)),
        (40, Hover(0)),
    ]);

    /// <summary>
    /// It stands wrapped in its wings like a bud of swords, lance upright; they open with a roar of both at key 60, and it
    /// salutes.
    /// </summary>
    private static (float, Pose)[] Descend(float from)
    {
        var wrapped = new Wing(-26, 100, -20, -24);
        var resting = new Arm(36, -16, 50, 84, 0, 30);
        // Up and turn are the only things that change on the way down: from 70 above its place and
        // turned by -40, it comes to 12 below and faces ahead.
        Pose Wrapped(float up, float turn) =>
            Of(new(0, 0, up, 6, turn), new(10, 0, 0), new(30, 0, 0), wrapped, wrapped, resting, resting, new(-20, -16, 50, 40, 10, -10), 0);
        var wide = new Wing(30, -14, 18, 24);
        // Shake moves the wings against each other, 30 plus and minus twice its value, and swings
        // the dragon's head by six times as much: 18 at shake 3.
        Pose Roaring(float shake) => Of(new(14, 0, 20, -14, shake), new(-16, shake, shake), new(-18, shake * 2, 0), wide with { Raise = 30 + shake * 2 }, wide with { Raise = 30 - shake * 2 }, new(30, 80, 0, 10, 0, 20), new(30, 76, 0, 10), new(-6, 16, -6, -24, shake * 6, 46), -18 + shake * 3);
        return Placed(from,
        [
            (0, Wrapped(70, -40)),
            (18, Wrapped(44, -14)),
            (34, Wrapped(10, 4)),
            (44, Wrapped(-12, 0)),
            (50, Of(new(-6, 0, -16, 12), new(18, 0, 0), new(24, 0, 0), wrapped, wrapped, resting, resting, new(-30, -10, 50, 20), 4)),
            (58, Roaring(0)),
            (64, Roaring(3)),
            (70, Roaring(-3)),
            (76, Roaring(2)),
            (83, Of(new(6, 0, 4, 6), new(6, 0, 0), new(8, 0, 0), new(-14, 14, -6), new(-14, 14, -6), new(100, 0, 0, 50, 0, 20), new(20, 10, 10, 50), new(10, 6, 10, 4, 10), 10)),
            (90, Hover(0)),
        ]);
    }

    /// <summary>The wings fail one after the other; it climbs once more as it bursts, and falls like a dropped sword.</summary>
    private static (float, Pose)[] Fall(float from) => Placed(from,
    [
        (0, Of(new(-40, 10, 6, -24, 8, 10), new(-16, 8, 6), new(-24, 10, 10), new(30, 30, 20, 24), new(10, 40, -10, 10), new(-30, 50, 0, 50), new(40, 44, 0, 60), new(-40, 20, 30, 30, 30, 40), 26)),
        (12, Of(new(10, -20, -6, 14, -14, -20), new(10, -10, -8), new(16, -14, -10), new(30, -20, 20), new(-40, 30, -30, -20), new(60, 20, 0, 20), new(-20, 30, 0, 30), new(34, -16, 20, -20, -40, 20), -20)),
        (26, Of(new(-14, 24, 4, -16, 18, 22), new(-14, 12, 8), new(-20, 14, 10), new(-44, 30, -30, -20), new(34, -20, 24, 10), new(-20, 50, 0, 70), new(50, 20, 0, 40), new(-50, 30, -20, 30, 50, 46), 22)),
        (40, Of(new(6, -10, -14, 16, -10, -14), new(16, -6, -6), new(20, 10, -8), new(-10, 50, -20), new(-46, 20, -30, -20), new(40, 10, 20, 60), new(20, 10, 20, 60), new(40, -10, 30, -10, -30, 10), -14)),
        (54, Of(new(-6, 8, -22, 4, 8, 16), new(22, 6, 6), new(28, -6, 6), new(-40, 40, -34, -20), new(-20, 60, -24), new(10, 10, 10, 30), new(30, 6, 20, 70), new(-20, 20, 50, 40, 20, 40), 12)),
        (70, Of(new(0, 0, -32, 14, 0, -8), new(30, 0, 0), new(34, 0, -6), new(-46, 50, -36, -24), new(-46, 50, -36, -24), new(0, 4, 0, 20), new(6, 4, 0, 30), new(40, 0, 40, 10, 0, 6), 0)),
        (80, Of(new(4, 0, -36, 18, 0, 4), new(32, 0, 0), new(36, 0, 4), new(-48, 56, -36, -24), new(-48, 56, -36, -24), new(4, 4, 0, 30), new(10, 4, 0, 40), new(44, 0, 44, 14, 0, 4), 0)),
        (88, Of(new(-20, 0, 30, -34), new(-26, 0, 0), new(-34, 0, 0), new(44, -20, 30, 34), new(44, -20, 30, 34), new(20, 100, 0, 20), new(20, 100, 0, 20), new(-50, 20, -30, -20, 0, 56), -30)),
        (96, Of(new(-24, 0, 20, -40, 10, 10), new(-20, 4, 4), new(-20, 10, 0), new(10, 20, 0, 10), new(24, 10, 10, 20), new(30, 70, 0, 30), new(40, 70, 0, 30), new(-20, 10, 0, 10, 20, 40), 10)),
        (110, Of(new(30, 0, -96, 52, 30, 40), new(24, 0, 10), new(30, 10, 10), new(50, -30, 34, 20), new(40, -40, 30, 10), new(80, 30, 0, 10), new(70, 40, 0, 10), new(-30, 10, -20, 20, 10, 30), 30)),
    ]);

    /// <summary>It banks like a bird: the outer wing reaches ahead and pulls, the inner one is held still.</summary>
    private static (float, Pose)[] Bank(float from, bool toRight)
    {
        // Describes a turn by its outer and inner wing. Way carries the sign for right or left,
        // and the wings are swapped to match: in a turn to the right, the right wing is the inner
        // one. A roll of 12 also shifts the figure 7.2 toward the turn.
        Pose At(float up, float yaw, float roll, Wing outer, Wing inner, float robe)
        {
            float way = toRight ? 1 : -1;
            var arm = new Arm(6, 6, 0, 10);
            return Of(
                new(0, way * roll * .6f, up, 4, way * yaw, -way * roll), new(0, way * yaw * .4f, 0), new(-2, way * 8, 0),
                toRight ? inner : outer, toRight ? outer : inner, arm, arm, new(0, 0, 0, 0, way * 18, 6), robe);
        }

        // Kept in a variable because it is both the first and the last key; if the two differed,
        // the loop would jump at its seam.
        var pulled = At(8, 6, 12, new(-24, 24, -14, 4), new(10, 0, 6, 8), 8);
        return Placed(from,
        [
            (0, pulled),
            (20, At(-4, 0, 6, new(16, 4, 8, 10), new(14, -4, 8, 10), -2)),
            (38, At(-10, -4, 2, new(34, -20, 22, 20), new(16, -8, 8, 10), -10)),
            (50, At(0, 2, 8, new(4, 10, 0, 10), new(12, -2, 6, 8), 0)),
            (60, pulled),
        ]);
    }

    /// <summary>
    /// Adds the start to the keys and leaves the poses as they are: key 57 of AimLance(110) lands
    /// on 167. The key numbers named in the moves' summaries are counted before this shift.
    /// </summary>
    private static (float, Pose)[] Placed(float from, (float Key, Pose Pose)[] keys) => Array.ConvertAll(keys, k => (from + k.Key, k.Pose));
}
