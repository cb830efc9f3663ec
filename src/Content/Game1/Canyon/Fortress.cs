/*
 * Builds the ruins, the towers with their fires, the keep on the far rim and the lake in the
 * shaft. Build calls one method for each, and each adds its meshes to site.Large by itself; Towers
 * and Lake also set lights. Places follow the course: Foot puts things on the ground beside the
 * centre line, At measures from the bottom of the section. Seeds are fixed numbers or counted up,
 * so the same course gives the same fortress.
 */
using System.Numerics;
using Tarvik.Content.Kit;
using Tarvik.Engine;
using static Tarvik.Content.CanyonSite;
using static Tarvik.Content.Site;

namespace Tarvik.Content;

/// <summary>The ruined fortress on both banks, the edge that the river froze over, the lake below, and the keep beyond it.</summary>
internal static class Fortress
{
    private static readonly Masonry Old = new(CanyonPaints.Wall, CanyonPaints.CarvedWall);
    private static readonly Vector3 FireLight = new(1.7f, .62f, .16f);

    public static void Build(CanyonSite site)
    {
        Ruins(site);
        Towers(site);
        Keep(site);
        Lake(site);
    }

    private static void Ruins(CanyonSite site)
    {
        // One counter serves columns, bridges and walls, so an obstacle more or less in the course
        // changes the look of what is built after it.
        int seed = 1;
        foreach (var obstacle in Way.Obstacles.Where(o => o.From.Z > Level4.Fortress))
        {
            if (obstacle.Kind == ObstacleKind.Pillar)
            {
                // Length, radius and place come from the obstacle, so that the stone one sees
                // stays with the thing one can hit when Level4 moves it. The mesh is made 20
                // longer than the obstacle.
                var column = Old.Column(seed++, (obstacle.To - obstacle.From).Y + 20, obstacle.Radius, .88f);
                site.Large.Add(Shaded(column, 14), obstacle.From + Vector3.UnitY * 11);
            }
            else
            {
                site.Large.Add(
                    Shaded(Old.Bridge(seed++, Vector3.Distance(obstacle.From, obstacle.To) + 60, obstacle.Radius, 18), 14),
                    (obstacle.From + obstacle.To) / 2);
            }
        }
        // Walls with gaps, ever more of them toward the edge.
        for (float z = Level4.Fortress + 70; z < Level4.Edge - 60; z += 96)
        {
            // The step is even: eight pairs of walls, from z 5420 to 6092.
            foreach (int side in (int[])[-1, 1])
            {
                float aside = Way.SectionAt(z).Half + 30 + 14 * SpatialNoise.At(z / 90, side, 2);
                var wall = Shaded(Old.Wall(seed++, 92, 74, 13, .75f), 16);
                // Sunk by 7, so that the base doesn't hang free where the ground falls away along
                // the wall.
                site.Large.Add(wall, Foot(side * aside, z) - Vector3.UnitY * 7, 90 + 8 * SpatialNoise.At(z / 50, side, 7));
            }
        }
    }

    private static void Towers(CanyonSite site)
    {
        // Three meshes serve eight towers. The last number of each entry below is the index here,
        // and only towers of kind 0 carry fire and lit slits.
        Mesh[] towers = [Shaded(Old.Tower(3, 24, 150), 22), Shaded(Old.Tower(4, 22, 160, .62f), 22), Shaded(Old.Tower(5, 20, 130, .8f), 22)];
        var fire = Shaded(Brazier(), 4);
        foreach (var (z, side, kind) in ((float, int, int)[])[(5700, -1, 0), (5700, 1, 0), (5880, -1, 1), (5930, 1, 2), (6060, -1, 2), (6090, 1, 1), (6196, -1, 0), (6196, 1, 0)])
        {
            // Level4 lays a bridge across at 5700, and the two towers there stand 6 closer to the
            // line than the others.
            float aside = Way.SectionAt(z).Half + (z == 5700 ? 38 : 44);
            var foot = Foot(side * aside, z) - Vector3.UnitY * 8;
            // z serves as the turn in degrees too, so that towers of one kind don't all face
            // alike: 5700 comes to 300 degrees, 6196 to 76.
            site.Large.Add(towers[kind], foot, z);
            if (kind != 0) continue;
            var top = foot + new Vector3(0, 152, 0);
            site.Large.Add(fire, top).Add(Flames, top, kind: SurfaceKind.Glow);
            // Minus side points to the line, so the light hangs off the tower on the side where
            // one flies.
            site.Light(top + new Vector3(-side * 30, 4, -10), FireLight, 190);
            // Firelight out of the arrow slits.
            for (int i = 0; i < 3; i++)
                site.Large.Add(Slit, foot + new Vector3(-side * 23.2f, 46 + i * 30, -6 + i * 5));
        }
        for (float z = Level4.Fortress + 130; z < Level4.Edge; z += 150)
        {
            // The step equals the divisor, so the quotient grows by one each time and the sides
            // alternate: 5480 gives 36 and side -1, 5630 gives 37 and side 1.
            int side = (int)(z / 150) % 2 * 2 - 1;
            var foot = Foot(side * (Way.SectionAt(z).Half + 12), z);
            site.Large.Add(fire, foot).Add(Flames, foot, kind: SurfaceKind.Glow);
            site.Light(foot + Vector3.UnitY * 14, FireLight, 150, 12);
        }
    }

    /// <summary>What one flies toward: the keep on the far rim, its windows still lit.</summary>
    private static void Keep(CanyonSite site)
    {
        var keep = new Solid();
        foreach (var (x, z, radius, height) in ((float, float, float, float)[])[(0, 30, 40, 300), (-64, 10, 26, 220), (70, 16, 28, 200), (-140, -4, 24, 150), (150, -6, 24, 140), (-220, 6, 22, 120), (226, 4, 22, 128)])
        {
            // The height is the seed as well. The heights in the list all differ, so the towers do
            // too.
            keep.Add(Old.Tower((int)height, radius, height).Move(x, 0, z));
            keep.Add(
                Solid.Lathe(
                    CanyonPaints.RoofSnow, 12, (radius * 1.25f, height + radius * .1f), (radius * .5f, height + radius * 1.3f),
                    (0, height + radius * 2.5f))
                .Move(x, 0, z));
            // Windows climb by 22 in three columns on the side of lower z, from which one comes.
            // The tower of 300 gets nine, from 90 up to 266.
            for (int i = 0; i < height / 34; i++)
                keep.Add(Solid.Box(CanyonPaints.WarmWindow, 0, x + (i % 3 - 1) * radius * .45f, height * .3f + i * 22, z - radius * .99f, 4, 9, 3));
        }
        keep.Add(Solid.Crate(CanyonPaints.Wall, -230, 0, 0, 230, 84, 24));
        for (int i = -15; i < 16; i++) keep.Add(Solid.Crate(CanyonPaints.Wall, i * 15 - 4, 84, 0, i * 15 + 4, 94, 8));
        // The far rim lies two radii behind the edge, at z 6875, and the keep 62 beyond it.
        site.Large.Add(Shaded(keep, 40), At(0, 4, Level4.Edge + 2 * Level4.ShaftRadius + 62));
    }

    private static void Lake(CanyonSite site)
    {
        // The sheet reaches 60 past the radius of the shaft, so that its border lies under the
        // land around.
        float middle = Level4.Edge + Level4.ShaftRadius, half = Level4.ShaftRadius + 60;
        var water = Skin.Ground(CanyonPaints.Lake, (_, _) => 0, -half, half, -half, half + 40, 60).ToMesh();
        site.Large.Add(water, new Vector3(Way.CenterAt(middle).X, Way.Water, middle), kind: SurfaceKind.Water);
        // Something shines in the depth where the robot goes in.
        var entry = new Vector3(34, Way.Water, 6545);
        // The smaller, brighter disc lies 1 above the wide one, and both are raised over the water
        // so that no two surfaces share a plane.
        var shine = new Air().Disc(default, Vector3.UnitY, 170, new(.08f, .75f, .95f), .55f)
            .Disc(Vector3.UnitY, Vector3.UnitY, 60, new(.3f, 1, 1), .5f);
        site.Large.Add(shine.ToMesh(), entry + Vector3.UnitY * 1.5f, kind: SurfaceKind.Glow);
        foreach (int side in (int[])[-1, 1]) site.Light(entry + new Vector3(side * 190, 30, 0), new(.2f, 1.4f, 1.8f), 260);
        var random = new Random(8);
        for (int i = 0; i < 70; i++)
        {
            // No floe has its middle within 99 of the shaft's middle, which keeps the water there
            // more open. The root offsets the crowding toward the centre that an even draw would
            // give.
            float angle = random.NextSingle() * MathF.Tau, off = Level4.ShaftRadius * (.30f + .70f * MathF.Sqrt(random.NextSingle())),
                size = 8 + 26 * random.NextSingle();
            var corners = new Vector3[14];
            for (int k = 0; k < 7; k++)
            {
                float turn = k * MathF.Tau / 7 + random.NextSingle() * .5f, radius = size * (.7f + .4f * random.NextSingle());
                corners[k] = new(MathF.Cos(turn) * radius, 1.6f, MathF.Sin(turn) * radius);
                // The lower ring is a little narrower and ends about 2.6 under the water, while
                // the top stands 1.6 over it.
                corners[k + 7] = corners[k] * .9f - Vector3.UnitY * 4;
            }
            var floe = Mesh.From(Solid.Hull(CanyonPaints.Floe, .5f, corners));
            site.Large.Add(floe, new Vector3(Way.CenterAt(middle).X + MathF.Cos(angle) * off, Way.Water, middle + MathF.Sin(angle) * off));
        }
    }

    /// <summary>
    /// Pairs are radius and height. The bowl's rim is at 12 and the embers rise from 11 to 13;
    /// Flames has the same origin and starts at 9 and 10, inside the bowl, so both are added at one
    /// place.
    /// </summary>
    private static Solid Brazier() => new Solid().Add(
        Solid.Lathe(CanyonPaints.Iron, 8, (1.4f, 0), (1, 6), (4, 9), (5, 12), (4, 12), (0, 9)),
        Solid.Lathe(Palette.AmberLight, 7, (4, 11), (2.4f, 12.6f), (0, 13)));

    private static readonly Mesh Flames = new Air()
        .Shaft(new(0, 9, 0), new(.6f, 29, 0), 11, 3, new(1, .30f, .05f), 2.6f, 4)
        .Shaft(new(0, 10, 0), new(-.5f, 22, .4f), 7, 2, new(1, .62f, .22f), 3.4f, 3)
        .Shaft(new(1.6f, 10, 0), new(3, 20, 0), 5, 1, new(1, .42f, .10f), 2.4f)
        .Shaft(new(-1.6f, 10, 1), new(-3.4f, 18, 1), 5, 1, new(1, .42f, .10f), 2.4f)
        .ToMesh();

    private static readonly Mesh Slit = Mesh.From(Solid.Box(CanyonPaints.WarmWindow, 0, 0, 0, 0, 2.4f, 9, 3));
}
