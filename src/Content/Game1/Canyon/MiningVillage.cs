/*
 * Build fills the canyon between village and glacier: rows of houses on both walls, a chimney or
 * covered bridge for each obstacle there, then the street, the cable cars and two headframes.
 * Still things go into site.Large and site.Small as shared meshes with a place and a turn; wheels
 * and cabins go to site.Room as functions that give their pose for a share of the cycle. The
 * private builders return geometry about an origin that the placing code counts on, such as a
 * house's foot or a wheel's hub. House rows and street draw from one random sequence, so their
 * order is part of the layout.
 */
using System.Numerics;
using Tarvik.Content.Kit;
using static Tarvik.Content.CanyonSite;
using static Tarvik.Content.Site;

namespace Tarvik.Content;

/// <summary>Houses on both walls with warm windows, bridges between them, chimneys, and cable cars high above.</summary>
internal static class MiningVillage
{
    /// <summary>
    /// Houses and lamp posts keep to this shorter stretch; obstacles are taken from the whole way
    /// between village and glacier.
    /// </summary>
    private const float From = Level4.Village + 60;
    private const float To = Level4.Glacier - 130;

    private static readonly Vector3 WindowLight = new(1.9f, .95f, .36f);

    public static void Build(CanyonSite site)
    {
        // Street goes on with this same sequence. A draw added among the houses moves the houses
        // after it and also the lamp posts and logs.
        var random = new Random(12);
        Mesh[] houses = [Shaded(House(26, 21, 2), 12), Shaded(House(19, 18, 1), 12), Shaded(House(34, 22, 1), 12), Shaded(House(20, 20, 3), 12)];
        var deck = Shaded(Deck(), 10);
        // Rows of houses one above another, each on a deck that is let into the rock.
        foreach (int side in (int[])[-1, 1])
        {
            // The row at 6 stands on the ground and is treated apart below; the others hang on the
            // wall.
            foreach (float height in (float[])[6, 52, 96, 142])
            {
                // Steps are 38 to 83, but up to 127 in the top row, which is therefore thinner.
                for (float z = From + random.Next(40); z < To; z += 38 + random.Next(height > 100 ? 90 : 46))
                {
                    // The wall is measured 10 before and 10 behind the middle, and the nearer
                    // value counts, so a bulge at one end of the house pushes it inward.
                    float wall = MathF.Min(WallAt(z - 10, side, height + 6), WallAt(z + 10, side, height + 6));
                    float aside = wall - 9;
                    // Where the canyon is too narrow the place stays empty, which keeps houses at
                    // least 22 outside the section's half width.
                    if (aside < Way.SectionAt(z).Half + 22) continue;
                    var at = At(side * aside, height, z);
                    // The lowest row takes the ground's height 10 nearer the middle, but climbs no
                    // more than 20 above its own level.
                    if (height < 10) at.Y = MathF.Min(Foot(side * (aside - 10), z).Y, at.Y + 20);
                    // A house looks along z, so -90 on the positive side and 90 on the other turn
                    // its front to the middle; up to 9 degrees either way loosen the row. The deck
                    // must get the same turn to keep its railing in front.
                    float turn = side * -90 + random.Next(-9, 10);
                    site.Large.Add(houses[random.Next(houses.Length)], at, turn);
                    site.Large.Add(deck, at, turn);
                    if (random.Next(3) == 0) site.Light(at + new Vector3(-side * 24, 13, 0), WindowLight, 105);
                }
            }
        }
        foreach (var obstacle in Way.Obstacles.Where(o => o.From.Z is > Level4.Village and < Level4.Glacier))
        {
            // The 12 added here is the 12 that Chimney takes off its height, so the rim ends level
            // with the pillar's top. Any other kind of obstacle becomes a bridge, centred between
            // its two ends.
            if (obstacle.Kind == ObstacleKind.Pillar) site.Large.Add(Shaded(Chimney(obstacle), 14), obstacle.From + Vector3.UnitY * 12);
            else site.Large.Add(Shaded(CoveredBridge(obstacle), 12), (obstacle.From + obstacle.To) / 2);
        }
        // Must come after the house rows, as it uses up the same random sequence.
        Street(site, random);
        CableCars(site);
        var headframe = Shaded(Headframe(), 14);
        var wheel = Mesh.From(Wheel()).ToData();
        foreach (var (aside, z, turn) in ((float, float, float)[])[(-140, 3420, 20), (158, 3800, -70)])
        {
            var foot = Foot(aside, z);
            site.Large.Add(headframe, foot, turn);
            var stand = Quaternion.CreateFromAxisAngle(Vector3.UnitY, turn * MathF.PI / 180);
            // The right-hand factor acts first: the wheel spins about its own hub and is then
            // turned with the tower. Swapped, it would spin about the world's x axis. One whole
            // share is one full turn, so the motion repeats without a jump.
            site.Room.AddMoving(
                wheel, share => (foot + Vector3.UnitY * 106, stand * Quaternion.CreateFromAxisAngle(Vector3.UnitX, share * MathF.Tau)), 9,
                6);
        }
    }

    /// <summary>Its front looks along z; the foot lies at the origin.</summary>
    private static Solid House(float width, float depth, int floors)
    {
        // Nine for each floor: one floor gives 13, three give 31.
        float eaves = 4 + floors * 9;
        var house = Solid.Box(CanyonPaints.Footing, 0, 0, 1, 0, width + 2, 6, depth + 2);
        house.Add(
            Solid.Crate(floors == 1 ? CanyonPaints.LogWall : CanyonPaints.Plaster, -width / 2, 3, -depth / 2, width / 2, eaves, depth / 2));
        foreach (int x in (int[])[-1, 1])
        {
            foreach (int z in (int[])[-1, 1])
            {
                house.Add(
                    Solid.Crate(
                        CanyonPaints.Timber, x * width / 2 - .9f, 3, z * depth / 2 - .9f, x * width / 2 + .9f, eaves, z * depth / 2 + .9f));
            }
        }
        // Bands lie between floors, so a house with one floor gets none and one with three gets
        // them at 12 and 21.
        for (int floor = 1; floor < floors; floor++)
        {
            house.Add(
                Solid.Crate(
                    CanyonPaints.Timber, -width / 2 - 1, 3 + floor * 9, -depth / 2 - 1, width / 2 + 1, 4.4f + floor * 9, depth / 2 + 1));
        }
        // A steep gable under a roof that carries snow.
        float ridge = eaves + depth * .42f;
        // The ridge runs along x, so the slopes face front and back. The prism starts .5 below the
        // eaves to leave no gap over the walls.
        house.Add(Solid.Hull(CanyonPaints.LogWall, 0,
            new(-width / 2, eaves - .5f, -depth / 2), new(-width / 2, eaves - .5f, depth / 2), new(-width / 2, ridge, 0),
            new(width / 2, eaves - .5f, -depth / 2), new(width / 2, eaves - .5f, depth / 2), new(width / 2, ridge, 0)));
        foreach (int side in (int[])[-1, 1])
        {
            // The slab runs on past the wall and down. For a depth of 21 its underside still
            // passes about .55 above the eaves at the wall, so the wall doesn't poke through.
            float over = depth / 2 + 3.5f, low = eaves - 2.4f, half = width / 2 + 3;
            house.Add(Solid.Hull(CanyonPaints.RoofSnow, 0,
                new(-half, low, side * over), new(half, low, side * over), new(-half, ridge + .6f, 0), new(half, ridge + .6f, 0),
                new(-half, low + 2.4f, side * over), new(half, low + 2.4f, side * over), new(-half, ridge + 3, 0), new(half, ridge + 3, 0)));
        }
        // It starts inside the gable and ends 4 above the snow on the ridge.
        house.Add(Solid.Crate(CanyonPaints.Brick, width * .22f, eaves, -depth * .3f, width * .22f + 4, ridge + 7, -depth * .3f + 4));
        // The door and its lamp.
        house.Add(Solid.Crate(CanyonPaints.Door, -3, 3.8f, depth / 2, 1.4f, 11, depth / 2 + .5f));
        house.Add(Solid.Box(Palette.Lamp, 0, 3.4f, 10, depth / 2 + 1, 1.2f, 1.6f, 1.2f));
        return house;
    }

    /// <summary>
    /// The top lies at y 0, level with the house's origin. One size serves all houses: the widest
    /// footing is 36 of the deck's 42.
    /// </summary>
    private static Solid Deck()
    {
        var deck = Solid.Box(CanyonPaints.Timber, 0, 0, -1.2f, 4, 42, 2.4f, 34);
        foreach (int x in (int[])[-1, 1])
        {
            // The struts run down and back toward negative z, which is the rock side once the deck
            // is turned.
            deck.Add(Solid.Tube(CanyonPaints.Timber, 1.1f, 4, new(x * 17, -1, 18), new(x * 17, -27, -9)));
            deck.Add(Solid.Tube(CanyonPaints.Timber, 1.1f, 4, new(x * 17, -2, 2), new(x * 17, -32, -6)));
        }
        // The last post ends at 20.2, within the handrail, and the tops reach .2 into it.
        for (int i = 0; i < 7; i++) deck.Add(Solid.Crate(CanyonPaints.Timber, -20 + i * 6.6f, 0, 20, -19.4f + i * 6.6f, 4.4f, 20.6f));
        deck.Add(Solid.Crate(CanyonPaints.Timber, -20.5f, 4.2f, 19.8f, 20.5f, 4.9f, 20.8f));
        return deck;
    }

    private static Solid Chimney(Obstacle pillar)
    {
        // Without the lowest 12 of the pillar, which Build makes up for by lifting the chimney.
        float height = pillar.To.Y - pillar.From.Y - 12, radius = pillar.Radius;
        var chimney = Solid.Box(CanyonPaints.Footing, .8f, 0, 2, 0, radius * 2.9f, 14, radius * 2.9f);
        chimney.Add(
            Solid.Lathe(
                CanyonPaints.Brick, 14, (radius * 1.2f, 6), (radius * .82f, height - 5), (radius * 1.05f, height - 3),
                (radius * 1.05f, height), (radius * .6f, height), (radius * .6f, height - 6)));
        for (int i = 1; i < 4; i++)
        {
            // The rings shrink with the shaft but stay just outside the brick: on a chimney 100
            // high the middle ring has 1.06 of the radius, the shaft there about 1.01.
            float y = height * i / 4, ring = radius * (1.24f - .36f * i / 4);
            chimney.Add(Solid.Lathe(CanyonPaints.Iron, 14, (ring, y), (ring, y + 1.6f), (ring * .9f, y + 1.6f)));
        }
        // A glowing disc closes the flue 1 below the rim.
        chimney.Add(Solid.Lathe(Palette.AmberLight, 14, (radius * .6f, height - 1), (0, height - 1)));
        for (int i = 0; i < 4; i++) chimney.Add(Solid.Box(Palette.TailLight, 0, radius * 1.1f, height - 1.5f, 0, 1, 1.4f, 1.4f).RotY(45 + i * 90));
        return chimney;
    }

    /// <summary>A timber bridge with a roof and lit windows, from wall to wall; its middle is the origin.</summary>
    private static Solid CoveredBridge(Obstacle beam)
    {
        var way = beam.To - beam.From;
        // 76 more at each end lets the bridge run into the walls.
        float half = way.Length() / 2 + 76;
        var bridge = Solid.Crate(CanyonPaints.Timber, -half, -9, -7, half, -5, 7);
        bridge.Add(Solid.Crate(CanyonPaints.BridgeWall, -half, -5, -6, half, 6, 6));
        bridge.Add(
            Solid.Hull(
                CanyonPaints.RoofSnow, .5f, new(-half, 5, -9), new(half, 5, -9), new(-half, 5, 9), new(half, 5, 9), new(-half, 10.5f, 0),
                new(half, 10.5f, 0)));
        for (float x = -half; x < half; x += 21)
        {
            foreach (int side in (int[])[-1, 1])
                bridge.Add(Solid.Crate(CanyonPaints.Timber, x - .8f, -9, side * 6.5f - .8f, x + .8f, 6, side * 6.5f + .8f));
            bridge.Add(Solid.Tube(Palette.Cable, .3f, 3, new(x, -9, 0), new(x, -13, 0)), Solid.Lathe(Palette.Lamp, 6, (0, -15), (1.1f, -14), (0, -13)).Move(x, 0, 0));
        }
        // The slope comes first, then the heading. The heading is negated because a positive turn
        // about y carries x toward negative z: a level way of (100, 0, 100) needs -45.
        return bridge.RotZ(MathF.Atan2(way.Y, way.X) * 180 / MathF.PI).RotY(-MathF.Atan2(way.Z, way.X) * 180 / MathF.PI);
    }

    /// <summary>Lamp posts, tracks, logs and crates down on the snow.</summary>
    private static void Street(CanyonSite site, Random random)
    {
        var post = Shaded(LampPost(), 4);
        var logs = Shaded(Logs(), 3);
        for (float z = From; z < To; z += 74)
        {
            int side = random.Next(2) * 2 - 1;
            var foot = Foot(side * (Way.SectionAt(z).Half + 8), z);
            // The post's arm points to negative z, so side * 90 brings it over the way. The light
            // below is moved 5 the same way, to the lamp.
            site.Small.Add(post, foot, side * 90);
            site.Light(foot + new Vector3(-side * 5, 23, 0), WindowLight, 120, 8);
            if (random.Next(2) == 0) site.Small.Add(logs, Foot(-side * (70 + random.Next(18)), z + 20), random.Next(360));
        }
    }

    private static Solid LampPost() => new Solid().Add(
        Solid.Box(CanyonPaints.Footing, .2f, 0, 0, 0, 3, 4, 3),
        Solid.Tube(Palette.Post, .55f, 5, new(0, 0, 0), new(0, 25, 0), new(0, 27, -2), new(0, 27, -5)),
        Solid.Lathe(CanyonPaints.Iron, 6, (1.8f, 25), (.4f, 27), (0, 27)).Move(0, 0, -5),
        Solid.Lathe(Palette.Lamp, 6, (0, 22.4f), (1.3f, 23.4f), (1.4f, 25), (0, 25)).Move(0, 0, -5));

    private static Solid Logs()
    {
        var logs = new Solid();
        // Two layers of three: i / 3 is the layer, i % 3 the place in it. Log 3 lies at z -1.75,
        // in the groove between the lower logs at -3.5 and 0.
        for (int i = 0; i < 6; i++) logs.Add(Solid.Tube(CanyonPaints.Timber, 1.7f, 7, new(-11 + i % 2, 1.4f + i / 3 * 3, (i % 3 - 1 + i / 3 * .5f) * 3.5f), new(11 + i % 2, 1.4f + i / 3 * 3, (i % 3 - 1 + i / 3 * .5f) * 3.5f)));
        return logs;
    }

    /// <summary>Cabins on cables from rim to rim, above all that flies.</summary>
    private static void CableCars(CanyonSite site)
    {
        var cabin = Shaded(Cabin(), 5).ToData();
        // The ends lie twice the slant apart along z. Place shifts each cabin's phase so that they
        // don't move in step: with .3 a cabin starts at about .63 of its cable.
        foreach (var (z, slant, place) in ((float, float, float)[])[(2960, 90, .3f), (3130, -60, .7f), (3400, 120, .42f), (3560, 70, .2f), (3700, -130, .64f), (3880, 80, .35f), (4080, -70, .75f)])
        {
            Vector3 from = At(-230, 262, z - slant), to = At(230, 250, z + slant);
            // A parabola that is zero at both ends and hangs 37.5 at the middle. Cable and cabin
            // both use it, so the cabin stays on its rope.
            Vector3 On(float t) => Vector3.Lerp(from, to, t) - Vector3.UnitY * 150 * t * (1 - t);
            var cable = new Vector3[15];
            for (int i = 0; i < cable.Length; i++) cable[i] = On(i / 14f);
            var middle = (from + to) / 2;
            // The points are taken relative to the middle and the mesh is put back there; both
            // must use the same point.
            site.Large.Add(Mesh.From(Solid.Tube(Palette.Cable, .55f, 3, cable).Move(-middle)), middle);
            // The heading stays the same on the way back, so a cabin returns without turning. The
            // cosine below keeps it between .08 and .92 of the cable, short of the ends.
            var along = Quaternion.CreateFromAxisAngle(Vector3.UnitY, MathF.Atan2(to.X - from.X, to.Z - from.Z));
            // Over and back again, slowest at the stations.
            site.Room.AddMoving(cabin, share => (On(.5f - .42f * MathF.Cos((share + place) * MathF.Tau)), along), 1, 40);
        }
    }

    /// <summary>
    /// The origin is the point on the cable, and everything hangs below it.
    /// </summary>
    private static Solid Cabin()
    {
        var cabin = Solid.Tube(CanyonPaints.Iron, .5f, 4, new(0, 0, 0), new(0, -7, 0));
        cabin.Add(Solid.Box(CanyonPaints.Iron, .3f, 0, -.4f, 0, 2, 1.6f, 7));
        cabin.Add(Solid.Block(CanyonPaints.RedPaint, .9f, (0, -21, 0, 9, 14), (0, -14, 0, 11, 17)));
        cabin.Add(Solid.Block(CanyonPaints.CabinGlass, .3f, (0, -15, 0, 10.6f, 16.4f), (0, -9.5f, 0, 9.4f, 14.4f)));
        cabin.Add(Solid.Block(CanyonPaints.RoofSnow, .5f, (0, -9.5f, 0, 10.6f, 16), (0, -7, 0, 7, 11)));
        return cabin;
    }

    /// <summary>It turns at the top of the headframe; its hub is the origin.</summary>
    private static Solid Wheel()
    {
        // 19 points for 18 sides: the last repeats the first and closes the ring.
        var rim = new Vector3[19];
        for (int i = 0; i < rim.Length; i++) rim[i] = new(0, 12 * MathF.Cos(i * MathF.Tau / 18), 12 * MathF.Sin(i * MathF.Tau / 18));
        var wheel = Solid.Tube(CanyonPaints.Iron, 1.1f, 4, rim);
        // Nine points on is half a turn, so each tube crosses the hub and makes two spokes.
        for (int i = 0; i < 4; i++) wheel.Add(Solid.Tube(CanyonPaints.Iron, .5f, 3, rim[i * 2], rim[i * 2 + 9]));
        return wheel;
    }

    /// <summary>The tower over a pit.</summary>
    private static Solid Headframe()
    {
        var tower = new Solid();
        foreach (int side in (int[])[-1, 1])
        {
            tower.Add(Solid.Tube(CanyonPaints.Rust, 1.8f, 4, new(side * 15, -6, 15), new(side * 6, 92, 4)));
            tower.Add(Solid.Tube(CanyonPaints.Rust, 1.8f, 4, new(side * 15, -6, -15), new(side * 6, 92, -4)));
            tower.Add(Solid.Tube(CanyonPaints.Rust, 2.2f, 4, new(side * 12, -6, 62), new(side * 6, 90, 5)));
            for (int i = 0; i < 5; i++)
            {
                // Half the tower's width at the foot and head of each bay, following the legs from
                // about 15 down to 6, so the braces end on them.
                float y = 4 + i * 18, at = 15 - 9 * y / 92, next = 15 - 9 * (y + 18) / 92;
                tower.Add(Solid.Tube(CanyonPaints.Rust, .8f, 3, new(side * at, y, at), new(side * next, y + 18, -next)));
                // This one crosses to the other leg at the back; with both sides done, the pair
                // forms an X.
                tower.Add(Solid.Tube(CanyonPaints.Rust, .8f, 3, new(side * at, y, -at), new(-side * next, y + 18, -next)));
            }
        }
        tower.Add(Solid.Box(CanyonPaints.Iron, .5f, 0, 92, 0, 19, 3, 15));
        // Above the wheel, whose rim reaches 118 when its hub sits at 106.
        tower.Add(Solid.Box(Palette.TailLight, 0, 0, 120, 0, 2, 2, 2));
        tower.Add(Solid.Crate(CanyonPaints.LogWall, -16, -4, -14, 16, 18, 14, CanyonPaints.RoofSnow));
        return tower;
    }
}
