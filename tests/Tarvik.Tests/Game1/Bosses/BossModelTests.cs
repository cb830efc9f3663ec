/*
 * Checks that weak points can be reached, that looping motions join up and that event keys pass
 * exactly once. The first test sets a boss in its arena and moves an imagined ball through its
 * collision spheres, without firing a shot. The other two need no level: one compares poses read
 * from the key strips, the other runs an animation player through one cycle.
 */
using System.Numerics;
using Tarvik.Content.Kit;
using Tarvik.Engine;

namespace Tarvik.Tests.Game1.Bosses;

/// <summary>What the fights need of the bosses' models and motions.</summary>
public class BossModelTests
{
    /// <summary>The spheres of the armour are wider than the armour: a weak point has to stand out of them.</summary>
    [Theory]
    [InlineData(0, "RED", "LHEAD01", "RHEAD01")]
    [InlineData(1, "KAO", "RED")]
    [InlineData(2, "RED", "SIPPO11")]
    [InlineData(4, "DEFAULT03", "DEFAULT09", "DEFAULT08")]
    [InlineData(5, "DEFAULT10", "DEFAULT")]
    public void EveryWeakPointCanBeShotFromTheFront(int level, params string[] weakPoints)
    {
        var boss = Arena.Face(level);
        // One of them sways as it arrives, and has yet to turn to the robot.
        boss.ox.Rotation = Maths.Euler(new Vector3(0, 180, 0));
        var arena = Tvk1Camera.The_Camera;
        // Current_Path gives the upper bound and the middle below, so it is looked up for the
        // robot's depth first.
        Tvk1Zonex.Find_Current_Path(GV.The_Heros.ox.Position.Z);
        float low = GV.The_Heros.Base_Y_Sol + arena.Camera_Boss_MinH;
        float high = GV.Current_Path.Haut_Droite.Y;
        // Weak points come first and the armour last, so an index below weakPoints.Length means a
        // weak point.
        GV.OBJET_COLLISION[] targets = [.. boss.Objet_Collision_Defensive_Weak, boss.Objet_Collision_Defensive];
        // The boss was turned by hand, so the world positions of the spheres have to be worked out
        // again before they are read.
        foreach (var target in targets) Tvk1Collisio.calcul_collision_objet(target);
        float[] open = new float[targets.Length];
        float middle = GV.Current_Path.Centre.Y, besideMiddle = float.PositiveInfinity;
        for (float y = low; y < high; y += 2)
        {
            // A ball leaves the hand at any distance; what its first contact touches is hit.
            for (float start = 0; start < 20.48f; start += 5.12f)
            {
                // The four starts divide one ball step of 20.48 into quarters, as the place of
                // first contact depends on where the ball left.
                var ball = new Vector3(arena.Camera_Boss_Pivot.X, y, arena.Camera_Boss_Pivot.Z - arena.Camera_Boss_Radius + start);
                while (ball.Z < arena.Camera_Boss_Pivot.Z + 200 && !targets.Any(t => Touches(t, ball))) ball.Z += 20.48f;
                // Whatever the ball touches at its first stop counts. A weak point that is reached
                // only after the armour gains nothing.
                for (int k = 0; k < targets.Length; k++)
                {
                    if (!Touches(targets[k], ball)) continue;
                    // Four starts of 0.5 make up the height step of 2, so open is a height
                    // averaged over the starts. Eleven heights hit from all four starts give 22,
                    // enough for the limit of 20.
                    open[k] += 0.5f;
                    if (k < weakPoints.Length) besideMiddle = MathF.Min(besideMiddle, MathF.Abs(y - middle));
                }
            }
        }
        for (int k = 0; k < weakPoints.Length; k++)
        {
            // Ties each index to its part, or the heights could be credited to the wrong weak
            // point.
            Assert.Equal(weakPoints[k], targets[k].Liste_Objet[0].Objet3D!.Name);
            Assert.True(open[k] > 20, $"{weakPoints[k]} can be hit over a height of {open[k]}");
        }

        // Stays infinite if no weak point was hit, and fails then too.
        Assert.True(besideMiddle < 12, $"a knock ends {besideMiddle} above or below where a weak point can be hit");

        // Adds squares instead of squaring the sum of the radii, with 100 as the ball's share: a
        // Radius_Square of 300 is touched up to 20 away.
        static bool Touches(GV.OBJET_COLLISION body, Vector3 ball) =>
            body.Liste_Objet.Any(s => Vector3.DistanceSquared(s.WorldPosSphere, ball) <= s.Radius_Square + 100);
    }

    /// <summary>Watching and turning begin where they end. The second boss's wheel looks alike after a third of a turn.</summary>
    [Theory]
    [InlineData("Boss1_ani", "", 50, 200, 1410, 1460, 1470, 1520)]
    [InlineData("Boss2_ani", "HALO", 10, 100, 1050, 1110, 1150, 1210)]
    [InlineData("Boss3_ani", "", 50, 150, 1150, 1180, 1100, 1130)]
    [InlineData("Boss4_ani", "", 10, 80, 1000, 1050, 1060, 1110)]
    [InlineData("Boss6_ani", "", 10, 100, 920, 980, 1000, 1060)]
    public void LoopsClose(string strip, string wheel, params int[] ranges)
    {
        byte[] keys = Arena.Models.Value.Read(ContentKind.Bytes, strip);
        // The ranges are pairs of first and last key.
        for (int i = 0; i < ranges.Length; i += 2)
        {
            var first = KeyStrip.Read(keys, ranges[i]);
            foreach (var (part, last) in KeyStrip.Read(keys, ranges[i + 1]))
            {
                // The absolute value is taken because a quaternion and its negative are the same
                // rotation. 0.9999 allows about 1.6 degrees.
                if (part != wheel)
                    Assert.True(MathF.Abs(Quaternion.Dot(first[part], last)) > 0.9999f, $"{part} jumps at key {ranges[i + 1]}");
            }
        }
    }

    /// <summary>Keys advance in steps that floats can't hold: an event must neither be skipped nor come twice.</summary>
    [Fact]
    public void EveryEventKeyPassesOnce()
    {
        (Action<GV.DATA_ANIME> Start, float[] Keys)[] events =
        [
            (Tvk1Boss1.animation_boss1_attack1, [554]), (Tvk1Boss1.animation_boss1_attack2, [736]), (Tvk1Boss1.animation_boss1_attack3, [947]),
            (Tvk1Boss1.animation_boss1_mort, [1260]), (Tvk1Boss1.animation_boss1_arrive, [1350, 1400]),
            (Tvk1Boss2.animation_boss2_attack1, [233]), (Tvk1Boss2.animation_boss2_attack2, [345]), (Tvk1Boss2.animation_boss2_mort, [820]), (Tvk1Boss2.animation_boss2_arrive, [950]),
            (Tvk1Boss3.animation_boss3_attack1, [218]), (Tvk1Boss3.animation_boss3_attack2, [268]), (Tvk1Boss3.animation_boss3_attack3, [354]),
            (Tvk1Boss3.animation_boss3_mort, [855]), (Tvk1Boss3.animation_boss3_arrive, [1050]),
            (Tvk1Boss4.animation_boss4_attack1, [137]), (Tvk1Boss4.animation_boss4_attack2, [228]), (Tvk1Boss4.animation_boss4_attack3, [345]),
            (Tvk1Boss4.animation_boss4_mort, [780]), (Tvk1Boss4.animation_boss4_arrive, [964, 970]),
            (Tvk1Boss6.animation_boss6_attack1, [168]), (Tvk1Boss6.animation_boss6_attack2, [219]), (Tvk1Boss6.animation_boss6_attack4, [440, 482]),
            (Tvk1Boss6.animation_boss6_mort, [888]), (Tvk1Boss6.animation_boss6_arrive, [730]),
        ];
        foreach (var (start, keys) in events)
        {
            var player = new GV.DATA_ANIME();
            start(player);
            int[] passed = new int[keys.Length];
            for (bool isOver = false; !isOver; Tvk1Anime.next_animation(player))
            {
                // Noted before the keys are checked, so the position after the turn of the cycle
                // is still counted, and an event that comes again there shows.
                isOver = player.nb_cycle_animation > 0;
                for (int i = 0; i < keys.Length; i++)
                {
                    // A window one step wide, open at its end. At a speed of 0.4, key 554 is
                    // passed at 554.2 but not at 553.8 or 554.6.
                    if (keys[i] <= player.key_current && player.key_current < keys[i] + player.key_speed) passed[i]++;
                }
            }
            Assert.All(passed, count => Assert.Equal(1, count));
        }
    }
}
