/*
 * Hangs ice in the canyon in three ways. Build goes through the vertices of the finished land and
 * puts clusters from Icicles under those that face down, then sets frozen falls at listed places,
 * and last calls EdgeOfTheRiver for the shaft. Fall and EdgeOfTheRiver both probe the rock point
 * by point and sweep a strand along the path they find. The random numbers are seeded, but the
 * clusters also depend on the order of the land's vertices.
 */
using System.Numerics;
using Tarvik.Content.Kit;
using static Tarvik.Content.CanyonSite;
using static Tarvik.Content.Site;

namespace Tarvik.Content;

/// <summary>Icicles under everything that overhangs, and waterfalls that froze on the walls.</summary>
internal static class HangingIce
{
    /// <param name="land">Tells where something overhangs.</param>
    public static void Build(CanyonSite site, Mesh land)
    {
        Mesh[] icicles = [Icicles(1), Icicles(2), Icicles(3)];
        var random = new Random(4);
        var taken = new HashSet<(int, int, int)>();
        foreach (var vertex in land.Vertices)
        {
            var p = vertex.Position;
            bool isIce = p.Z is > Level4.Glacier - 40 and < Level4.Fortress + 40;
            bool isGorge = p.Z is > Level4.Gorge and < Level4.Village;
            bool isMouth = p.Z is > Level4.Valley - 40 and < Level4.Valley + 90;
            if (vertex.Normal.Y > (isIce ? -.55f : -.35f) || !(isIce || isGorge || isMouth)) continue;
            float gap = isIce ? 44 : 36;
            // One cluster at most for each cell, whichever vertex comes first. The cell is taken
            // before the height is tested, so a vertex too near the ground uses it up. The casts
            // cut toward zero, so X from -35 to 35 falls into one cell where the gap is 36.
            if (!taken.Add(((int)(p.X / gap), (int)(p.Y / 40), (int)(p.Z / gap)))) continue;
            if (p.Y - Way.GroundAt(p.X, p.Z) < 50) continue;
            // They end above what flies.
            var section = Way.SectionAt(p.Z);
            bool isBeside = MathF.Abs(p.X - section.Center.X) > section.Half + 22;
            // Over the corridor only the space down to its top is free, but 7 is granted at least.
            // Beside it 40 will do.
            float room = isBeside ? 40 : MathF.Max(p.Y - section.Top, 7);
            // The longest icicle measures 22 and hangs from 2 above the vertex. With room 40 the
            // scale stops at about 1.9, and the tip ends just under 40 below the vertex.
            site.Small.Add(
                icicles[random.Next(3)], p + Vector3.UnitY * 2, random.Next(360),
                MathF.Min((isIce ? .9f : .7f) + 1.1f * random.NextSingle(), room / 21));
        }
        foreach (var (z, side, width) in ((float, int, float)[])
            [(560, -1, 60), (1560, 1, 40), (1660, -1, 34), (1840, 1, 50), (1990, -1, 44), (2130, 1, 36), (2290, -1, 56), (2420, 1, 40), (2700, -1, 50), (3010, 1, 30), (5560, -1, 50), (5900, 1, 60)])
        {
            site.Large.Add(Fall(z, side, width), At(0, 0, z));
        }
        EdgeOfTheRiver(site);
    }

    /// <summary>A strand beside another, each down the wall from ledge to ledge.</summary>
    private static Mesh Fall(float z, int side, float width)
    {
        // Seeded by its place, so each fall keeps its shape when others are added or removed.
        var random = new Random((int)z);
        var ice = new Skin(CanyonPaints.Icicle);
        for (float across = -width / 2; across < width / 2; across += 5 + 4 * random.NextSingle())
        {
            // Strands start highest in the middle, 205 to 230 up, and 30 lower at the sides. The
            // start then sinks by steps of 8 until there is solid wall behind it, or to about 40.
            float top = 205 - 60 * MathF.Abs(across) / width + 25 * random.NextSingle(), thick = 3 + 3.5f * random.NextSingle();
            while (top > 40 && !IsWall(z + across, side, top + 8)) top -= 8;
            var path = new Vector3[9];
            float last = 0;
            for (int i = 0; i < path.Length; i++)
            {
                float height = top * (1 - i / 8f);
                // Water leaves the wall under an overhang and falls straight.
                float wall = WallAt(z + across, side, MathF.Max(height, 6));
                // A ledge that juts out moves the strand at once, but it goes back by 2 a step at
                // most. Walls at 120, 110 and 140 give 120, 110 and 112, so it hangs free under
                // the ledge.
                last = i == 0 ? wall : MathF.Min(wall, last + 2);
                // The first point is set 12 deeper, so that the strand comes out of the rock.
                path[i] = new Vector3(side * (last - 1 + (i == 0 ? 12 : 0)), height - 3, across);
            }
            ice.Add(
                Skin.Sweep(
                    CanyonPaints.Icicle, 5,
                    (t, _) => thick * MathF.Min(1, .25f + t * 5) * (.8f + .5f * t + .25f * MathF.Sin(t * 30 + across)), path));
        }
        var mesh = ice.ToMesh();
        Occlusion.Bake([mesh], 9, 20, .35f);
        return mesh;
    }

    /// <summary>
    /// WallAt stops near 420 when it meets nothing, hence the limit of 400. Rock must still be
    /// there 14 farther in, so a thin ledge doesn't count.
    /// </summary>
    private static bool IsWall(float z, int side, float height) =>
        WallAt(z, side, height) is var off and < 400 && CanyonRock.Distance(At(side * (off + 14), height, z)) < 0;

    /// <summary>Where the river went over the edge of the shaft it hangs frozen, and thinner falls hang all round.</summary>
    private static void EdgeOfTheRiver(CanyonSite site)
    {
        var random = new Random(17);
        var ice = new Skin(CanyonPaints.Icicle);
        // Turn 0 is the point of the rim nearest to the one who comes. Stopping at 2.6 either way,
        // short of half a circle, leaves the far side bare.
        for (float turn = -2.6f; turn < 2.6f; turn += .022f + .05f * random.NextSingle())
        {
            float aside = MathF.Sin(turn) * Level4.ShaftRadius, z = Level4.Edge + Level4.ShaftRadius * (1 - MathF.Cos(turn));
            bool isRiver = MathF.Abs(aside - Level4.RiverAt(Level4.Edge)) < 42;
            if (!isRiver && SpatialNoise.At(turn * 5, 1, 2) < .1f) continue;
            float length = isRiver ? 210 + 110 * random.NextSingle() : 50 + 130 * random.NextSingle(), thick = 3 + 5 * random.NextSingle();
            var path = new Vector3[8];
            var inward = new Vector3(-MathF.Sin(turn), 0, MathF.Cos(turn));
            // Dry is asked 8 outside the rim, because the land itself drops away inside it.
            float rim = Level4.Dry(aside - 8 * inward.X, z - 8 * inward.Z) - 9;
            for (int i = 0; i < path.Length; i++)
            {
                float height = rim - length * i / 7f;
                // Down the rock, wherever it stands.
                float off = -14;
                while (off < 60 && CanyonRock.Distance(At(aside + inward.X * off, height - 4, z + inward.Z * off)) < 0) off += 2;
                path[i] = At(aside + inward.X * off, height, z + inward.Z * off);
            }
            ice.Add(Skin.Sweep(CanyonPaints.Icicle, 5, (t, _) => thick * (1.1f - t) + .8f * MathF.Sin(t * 20 + turn * 9) * (1 - t), path));
        }
        var mesh = ice.ToMesh();
        Occlusion.Bake([mesh], 14, 16, .35f);
        // The paths already hold places in the canyon, so the mesh is cut into the slices as it
        // stands, while Fall is built around its own z and must be placed.
        site.Large.Cut(mesh);
    }

    private static Mesh Icicles(int seed)
    {
        var random = new Random(seed);
        var cluster = new Solid();
        for (int i = 0; i < 6; i++)
        {
            // The square keeps most of them short: a draw of .5 gives about 9, and only 1 would
            // give 22. Each begins 2 above the origin, so that its root is hidden in the rock.
            float length = 5 + 17 * MathF.Pow(random.NextSingle(), 2), radius = .5f + length * .055f;
            cluster.Add(Solid.Lathe(CanyonPaints.Icicle, 4, (0, -length), (radius * .5f, -length * .5f), (radius * 1.3f, 2))
                .Move(8 * (random.NextSingle() - .5f), 0, 8 * (random.NextSingle() - .5f)));
        }
        return Shaded(cluster, 3);
    }
}
