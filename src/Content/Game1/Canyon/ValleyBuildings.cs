/*
 * Build turns the pillars before the gorge that CanyonRock hasn't grown into masts and strings two
 * ropes from the mine over their tops to the gorge, with buckets at loose intervals. Then it sets
 * two watch-towers with a light each. Mast, Bucket and WatchTower make the shapes once, and Build
 * places copies. Arm ties the work together: ropes, crossarm and wheels take their distance from
 * it.
 */
using System.Numerics;
using Tarvik.Content.Kit;
using static Tarvik.Content.CanyonSite;
using static Tarvik.Content.Site;

namespace Tarvik.Content;

/// <summary>The ore railway on its masts from the mine to the gorge, a watch-tower and huts with lit windows.</summary>
internal static class ValleyBuildings
{
    /// <summary>Half the distance between the two ropes.</summary>
    private const float Arm = 11;

    private static readonly Vector3 WindowLight = new(2.1f, 1.05f, .4f);

    public static void Build(CanyonSite site)
    {
        // The ropes join the masts in the order of this list, which isn't sorted here. At least
        // one must match, since the first gives the height for all.
        var masts = Way.Obstacles.Where(o => o.Kind == ObstacleKind.Pillar && o.From.Z < Level4.Gorge && !CanyonRock.IsGrown(o)).ToArray();
        float height = masts[0].To.Y - masts[0].From.Y - 12;
        var mast = Shaded(Mast(height), 10);
        var bucket = Shaded(Bucket(), 3);
        var random = new Random(3);
        var from = At(-72, height + 4, Level4.Valley - 30);
        // Each stop ends one span and starts the next; the extra one carries the ropes past the
        // last mast.
        foreach (var stop in masts.Select(m => m.To).Append(At(-110, height + 20, Level4.Gorge + 60)))
        {
            foreach (int side in (int[])[-1, 1])
            {
                // Both ends shift along the world's x, as the masts are placed without a turn.
                Vector3 a = from + Vector3.UnitX * side * Arm, b = stop + Vector3.UnitX * side * Arm;
                // The rope hangs 11 lower at half way and not at all at its ends.
                Vector3 On(float t) => Vector3.Lerp(a, b, t) - Vector3.UnitY * 44 * t * (1 - t);
                var rope = new Vector3[9];
                for (int i = 0; i < rope.Length; i++) rope[i] = On(i / 8f) - a;
                site.Large.Add(Mesh.From(Solid.Tube(Palette.Cable, .45f, 3, rope)), a);
                // A start under .19 gives three buckets to a span, such as .12, .5 and .88; a
                // later one gives two.
                for (float t = .12f + .2f * random.NextSingle(); t < .95f; t += .38f) site.Large.Add(bucket, On(t));
            }
            from = stop;
        }
        // Lifted by the 12 that was taken off the height, so the top meets the pillar's end, where
        // the ropes are tied.
        foreach (var m in masts) site.Large.Add(mast, m.From + Vector3.UnitY * 12);

        var tower = Shaded(WatchTower(), 16);
        foreach (var (aside, z, turn) in ((float, float, float)[])[(176, 905, 200), (-196, 1290, 160)])
        {
            // Sunk by 3 so that no edge shows on sloping ground.
            var foot = Foot(aside, z) - Vector3.UnitY * 3;
            site.Large.Add(tower, foot, turn);
            site.Light(foot + new Vector3(-MathF.Sign(aside) * 22, 20, -22), WindowLight, 130, 14);
        }
    }

    /// <summary>Four legs that lean together, braced, with arms for the ropes.</summary>
    private static Solid Mast(float height)
    {
        var mast = Solid.Box(CanyonPaints.Footing, .8f, 0, 0, 0, 24, 8, 24);
        // Half the width at a height: 7.5 at the foot, 3.3 at the top.
        float Wide(float y) => 7.5f - 4.2f * y / height;
        for (int corner = 0; corner < 4; corner++)
        {
            int x = corner is 0 or 3 ? 1 : -1, z = corner < 2 ? 1 : -1;
            // The next corner round the mast; after corner 3 comes corner 0 again.
            int nextX = corner is 0 or 1 ? -1 : 1, nextZ = corner is 1 or 2 ? -1 : 1;
            // Hides the imported At that Build uses; this one gives a point on a leg.
            Vector3 At(int sideX, int sideZ, float y) => new(sideX * Wide(y), y, sideZ * Wide(y));
            mast.Add(Solid.Tube(CanyonPaints.Rust, 1.1f, 4, At(x, z, 0), At(x, z, height)));
            const int bays = 7;
            for (int i = 0; i < bays; i++)
            {
                // Even bays climb to the next leg and odd ones back, so the braces form one
                // unbroken zigzag.
                float y = height * i / bays, top = height * (i + 1) / bays;
                mast.Add(
                    Solid.Tube(
                        CanyonPaints.Rust, .5f, 3, i % 2 == 0 ? At(x, z, y) : At(nextX, nextZ, y),
                        i % 2 == 0 ? At(nextX, nextZ, top) : At(x, z, top)));
            }
        }
        mast.Add(Solid.Box(CanyonPaints.Iron, .4f, 0, height, 0, 2 * Arm + 6, 2.6f, 6));
        foreach (int side in (int[])[-1, 1])
            mast.Add(Solid.Prism(CanyonPaints.Iron, 8, 2.4f, 2.4f, 1.4f, .2f).RotZ(90).Move(side * Arm + .7f, height + 2, 0));
        mast.Add(Solid.Box(Palette.TailLight, 0, 0, height + 3, 0, 2, 2.4f, 2));
        return mast;
    }

    /// <summary>
    /// Its origin is the point on the rope, so Build can place it straight at On(t).
    /// </summary>
    private static Solid Bucket() => new Solid().Add(
        Solid.Tube(CanyonPaints.Iron, .4f, 3, new(0, 0, 0), new(0, -8, 0)),
        Solid.Block(CanyonPaints.Rust, .4f, (0, -15, 0, 5, 6), (0, -8, 0, 8, 10)),
        Solid.Block(CanyonPaints.RoofSnow, .3f, (0, -8.4f, 0, 7, 9), (0, -6.6f, 0, 3, 4)));

    /// <summary>A tower of stone with a steep roof, and the guard's house beside it; its front looks along z.</summary>
    private static Solid WatchTower()
    {
        var tower = Solid.Block(CanyonPaints.Wall, 1, (0, -6, 0, 36, 36), (0, 50, 0, 25, 25));
        tower.Add(Solid.Box(CanyonPaints.CarvedWall, .6f, 0, 52, 0, 32, 4, 32));
        tower.Add(Solid.Block(CanyonPaints.Wall, .8f, (0, 54, 0, 24, 24), (0, 70, 0, 23, 23)));
        tower.Add(Solid.Block(CanyonPaints.RoofSnow, .8f, (0, 70, 0, 37, 37), (0, 74, 0, 33, 33)));
        tower.Add(Solid.Block(CanyonPaints.RoofSnow, .8f, (0, 74, 0, 33, 33), (0, 96, 0, 2, 2)));
        tower.Add(Solid.Block(CanyonPaints.Wall, .8f, (30, -6, 4, 42, 27), (30, 20, 4, 40, 25)));
        tower.Add(Solid.Hull(CanyonPaints.RoofSnow, .6f, new(6, 19, -13), new(54, 19, -13), new(6, 19, 21), new(54, 19, 21), new(8, 34, 4), new(52, 34, 4)));
        void Window(float x, float y, float z, float wide, float high) =>
            tower.Add(Solid.Box(CanyonPaints.WarmWindow, .1f, x, y, z, wide, high, 1));
        for (int i = -1; i < 2; i++)
        {
            Window(i * 6, 62, 12, 3, 7);
            Window(i * 6, 62, -12, 3, 7);
        }
        // The walls lean in, so each z is fitted to its height: at 34 the wall stands at about
        // 14.1, and the pane, 1 thick around 14.4, shows in front.
        Window(0, 34, 14.4f, 3, 7);
        Window(24, 9, 17.2f, 4, 6);
        Window(38, 9, 17.2f, 4, 6);
        Window(0, 7, 17.4f, 6, 11);
        return tower;
    }
}
