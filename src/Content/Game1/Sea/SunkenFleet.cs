/*
 * Models the wrecks, masts, fallen booms, anchors and cargo of a sunken fleet and stands them
 * along the course. Build is the entry: it takes a Solid from each private builder, has
 * Site.Shaded turn it into a mesh with baked shade, and adds placed copies to site.Large, or to
 * site.Small for the cargo. Wrecks, anchors and cargo are modelled once and reused, while each
 * mast or boom is made to the measure of an obstacle in Way. The builders share no state, and
 * their random seeds are fixed, so the fleet comes out the same each time.
 */
using System.Numerics;
using Tarvik.Content.Kit;
using static Tarvik.Content.SeaSite;
using static Tarvik.Content.Site;

namespace Tarvik.Content;

/// <summary>Ships of two ages that went down in one place: sailing ships to their ribs, and steel hulls broken in two.</summary>
internal static class SunkenFleet
{
    public static void Build(SeaSite site)
    {
        // Shade is baked into the model before it is placed, so the copies share it, and it knows
        // only the parts of its own piece, not the sea bed or a neighbour.
        var galleon = Shaded(Galleon(), 16, 0, .15f);
        var bow = Shaded(SteelHull(isBow: true), 18);
        var stern = Shaded(SteelHull(isBow: false), 18);
        foreach (var (piece, aside, z, turn, heel, pitch, scale) in ((Mesh, float, float, float, float, float, float)[])
        [
            (galleon, -215, 3170, 25, 18, 6, 1.3f), (bow, 205, 3230, 12, 14, -9, 1.1f), (galleon, 225, 3420, 150, 20, -5, 1.15f), (stern, -190, 3400, 8, 16, 7, 1.1f),
            (bow, -205, 3640, 170, 12, -14, 1.15f), (galleon, 220, 3700, -30, 24, 8, 1.35f),
        ])
        {
            // They lean away from the course, whichever way they lie.
            float lean = heel * -MathF.Sign(aside) * MathF.Sign(MathF.Cos(turn * MathF.PI / 180));
            // Scale comes first and the move last, so the 8 that a wreck sinks into the ground
            // does not grow with its scale. Roll acts before yaw, which is why lean needs the sign
            // of the cosine: the galleon at 225 turned by 150 has both signs negative and gets
            // +20, and the yaw then swings that lean to the outer side.
            var stand = Matrix4x4.CreateScale(scale)
                * Matrix4x4.CreateFromQuaternion(Quaternion.CreateFromYawPitchRoll(turn * MathF.PI / 180, pitch * MathF.PI / 180, lean * MathF.PI / 180))
                * Matrix4x4.CreateTranslation(Foot(aside, z) - Vector3.UnitY * 8);
            site.Large.Add(piece, stand);
        }
        // These pieces give a shape to obstacles of the course, so their place and size must come
        // from the obstacle and not from a table here.
        foreach (var obstacle in Way.Obstacles.Where(o => o.From.Z is > Level5.Fleet and < 3900))
        {
            bool isBoom = obstacle.Kind == ObstacleKind.Beam;
            // A mast starts 4 higher and its height is measured from there, so its top still ends
            // at obstacle.To.Y: from 0 to 100 gives a mast 96 high that starts at 4. Mast adds 8
            // below its own origin, which puts the foot 4 under From. A boom needs both ends exact
            // and is not raised.
            var from = obstacle.From + (isBoom ? Vector3.Zero : Vector3.UnitY * 4);
            site.Large.Add(
                Shaded(isBoom ? Boom(obstacle.To - from, obstacle.Radius) : Mast(obstacle.To.Y - from.Y, obstacle.Radius), 9), from);
        }
        var anchor = Shaded(Anchor(), 5);
        foreach (var (aside, z, turn) in ((float, float, float)[])[(-136, 3110, 20), (150, 3330, 20), (-134, 3500, 100), (142, 3760, 300)])
            site.Large.Add(anchor, Foot(aside, z) - Vector3.UnitY * 3, turn);
        var chests = Shaded(Cargo(), 4);
        var random = new Random(4);
        // One pile each 70 along the course. The factor from random.Next(2) is -1 or 1 and picks
        // the side, and the distance is 52 to 101, so the middle stays free. An added or removed
        // draw would shift all later piles.
        for (float z = Level5.Fleet + 40; z < Level5.Abyss - 60; z += 70)
        {
            site.Small.Add(
                chests, Foot((random.Next(2) * 2 - 1) * (52 + random.Next(50)), z), random.Next(360), .8f + .4f * random.NextSingle());
        }
    }

    /// <summary>Keel, ribs and torn planking of a ship 190 long; its bow looks along z.</summary>
    private static Solid Galleon()
    {
        const float length = 190;
        var ship = new Solid();
        // Half width at t, from 0 at the stern to 1 at the bow. The sine's argument stays between
        // .10 and .94 of pi, so the base of the power is positive; outside 0 to pi it would give
        // NaN. The ends come to about 15 and 11, the widest place to 30.
        float Width(float t) => 30 * MathF.Pow(MathF.Sin(MathF.PI * (.10f + .84f * t)), .6f);
        // A point on the hull's skin. Angle 0 is the keel, a quarter turn the widest place, and
        // more than that curls inward. The keel climbs from y -4 at the stern to 14.5 at the bow.
        Vector3 On(float t, float angle) =>
            new(MathF.Sin(angle) * Width(t), 30 - MathF.Cos(angle) * 34 * (1 - .25f * t) + 10 * t * t, (t - .5f) * length);
        foreach (int side in (int[])[-1, 1])
        {
            for (int i = 0; i <= 13; i++)
            {
                // Noise shortens each rib by its own amount. The longest reach 1.9 radians, past
                // the quarter turn of about 1.57, and so bend inward at the top.
                float t = i / 13f, top = 1.9f - .9f * MathF.Abs(SpatialNoise.At(i * 2.7f, side, 4));
                var rib = new Vector3[6];
                for (int k = 0; k < rib.Length; k++) rib[k] = On(t, side * top * k / 5f);
                ship.Add(Solid.Tube(SeaPaints.Planks, 1.7f, 4, rib));
            }
            for (int i = 0; i < 13; i++)
            {
                for (int strake = 0; strake < 5; strake++)
                {
                    // A plank is left out where the noise is too high, and the limit falls with
                    // each strake: .16 at the keel, but -.20 for the fifth. So the planking has
                    // more gaps toward the top.
                    if (SpatialNoise.At(i * .55f, strake * .8f + side * 7, 3) + strake * .09f > .16f) continue;
                    float t = i / 13f, u = (i + 1) / 13f, a = strake * .34f * side, b = (strake + 1) * .34f * side;
                    // The outer face of a plank: a little wider, pushed outward and .9 lower. The
                    // fixed .6 is needed at the keel, where X is 0 and the factor alone would move
                    // nothing.
                    Vector3 Out(Vector3 p) => new(p.X * 1.06f + side * .6f, p.Y - .9f, p.Z);
                    ship.Add(
                        Solid.Hull(
                            SeaPaints.Planks, 0, On(t, a), On(u, a), On(t, b), On(u, b), Out(On(t, a)), Out(On(u, a)), Out(On(t, b)),
                            Out(On(u, b))));
                }
            }
        }
        // The keel beam lies just under the ribs' feet, and its upper edge rises to 14 at the
        // front to meet the climbing skin.
        ship.Add(Solid.Hull(SeaPaints.Planks, .5f,
            new(-2, -6, -length * .46f), new(2, -6, -length * .46f), new(-2, -6, length * .46f), new(2, -6, length * .46f),
            new(-2, -1, -length * .5f), new(2, -1, -length * .5f), new(-2, 14, length * .56f), new(2, 14, length * .56f)));
        // Two broken masts with different leans and one yard. The last spar points forward to z
        // 146, well past the hull's end at 95, so the wreck takes more room ahead than its length
        // says.
        ship.Add(Solid.Tube(SeaPaints.Planks, t => 2.2f - t, 6, new(0, 0, 20), new(5, 60, 24), new(14, 118, 30)), Solid.Tube(SeaPaints.Planks, 1, 5, new(-24, 74, 22), new(36, 90, 24)));
        ship.Add(Solid.Tube(SeaPaints.Planks, t => 1.9f - t, 6, new(0, 0, -40), new(-3, 74, -44)), Solid.Tube(SeaPaints.Planks, t => 1.8f - t, 5, new(0, 18, 100), new(0, 44, 146)));
        return ship;
    }

    /// <summary>Half of an armoured ship, torn open at z = 0: the bow with its guns, or the stern with funnel and bridge.</summary>
    private static Solid SteelHull(bool isBow)
    {
        // Both halves begin at the break with the same section, 27 wide to each side and 42 high,
        // and run along positive z from there. The stern's end therefore also looks along z until
        // Build turns it.
        var ship = new Solid();
        // Cross-sections: along, half width, keel, deck.
        (float Z, float Half, float Keel, float Deck)[] frames = isBow
            ? [(0, 27, 0, 42), (40, 26, 0, 43), (80, 20, 1, 46), (112, 10, 6, 51), (130, 1.5f, 20, 56)]
            : [(0, 27, 0, 42), (40, 27, 0, 42), (84, 24, 3, 42), (112, 16, 14, 43), (124, 9, 26, 43)];
        // Each pair of neighbouring frames makes one stretch of hull, so five frames give four
        // stretches.
        for (int i = 0; i + 1 < frames.Length; i++)
        {
            var (a, b) = (frames[i], frames[i + 1]);
            // Four corners of the lower half of a section, from a narrow bottom to full width at
            // half height. At the break that is 14.85 to each side at y 0 and 27 at y 21. Upper
            // starts from the same two points, so no gap opens where the two paints meet.
            Vector3[] Lower((float Z, float Half, float Keel, float Deck) f) => [new(-f.Half * .55f, f.Keel, f.Z), new(f.Half * .55f, f.Keel, f.Z), new(-f.Half, f.Keel + (f.Deck - f.Keel) * .5f, f.Z), new(f.Half, f.Keel + (f.Deck - f.Keel) * .5f, f.Z)];
            Vector3[] Upper((float Z, float Half, float Keel, float Deck) f) => [new(-f.Half, f.Keel + (f.Deck - f.Keel) * .5f, f.Z), new(f.Half, f.Keel + (f.Deck - f.Keel) * .5f, f.Z), new(-f.Half * 1.04f, f.Deck, f.Z), new(f.Half * 1.04f, f.Deck, f.Z)];
            ship.Add(
                Solid.Hull(SeaPaints.RedLead, .4f, [.. Lower(a), .. Lower(b)]),
                Solid.Hull(SeaPaints.Hull, .4f, [.. Upper(a), .. Upper(b)]));
        }
        // Torn plates and decks where it broke.
        var random = new Random(isBow ? 1 : 2);
        for (int i = 0; i < 16; i++)
        {
            // Sixteen shards side by side from x -25 to 24.5. Their roots lie at z 2, inside the
            // hull, and their points stick out to between -5 and -19, which hides the straight
            // cut.
            float x = -25 + i * 3.3f, y = 3 + random.NextSingle() * 37;
            ship.Add(
                Solid.Hull(
                    SeaPaints.Rust, 0, new(x, y, 2), new(x + 7, y + 1, 2), new(x, y + 3, 2), new(x + 6, y + 5, 2),
                    new(x + 2, y + random.Next(-5, 6), -5 - 14 * random.NextSingle())));
        }
        ship.Add(Solid.Box(SeaPaints.Rust, .2f, 0, 16, -6, 44, 1.4f, 18), Solid.Box(SeaPaints.Rust, .2f, -4, 29, -4, 42, 1.4f, 14));
        if (isBow)
        {
            foreach (float z in (float[])[34, 74])
            {
                // Follows the rising deck, so that both turrets sit on it: at z 74 this gives
                // 45.59, where the deck between its frames is at 45.55.
                float y = 43 + z * .035f;
                ship.Add(Solid.Prism(SeaPaints.Hull, 12, 15, 14, 5, .6f).Move(0, y, z));
                ship.Add(Solid.Hull(SeaPaints.Hull, .8f, new(-12, y + 5, z - 12), new(12, y + 5, z - 12), new(-11, y + 5, z + 12), new(11, y + 5, z + 12), new(-10, y + 14, z - 11), new(10, y + 14, z - 11), new(-7, y + 11, z + 10), new(7, y + 11, z + 10)));
                foreach (int side in (int[])[-1, 1])
                {
                    // The side also changes the muzzle's height, so one barrel ends at y + 15 and
                    // its twin at y + 11.
                    ship.Add(
                        Solid.Tube(
                            SeaPaints.Hull, t => 1.9f - .6f * t, 8, new(side * 4.5f, y + 9, z + 8),
                            new(side * 4.8f, y + 13 + side * 2, z + 42)));
                }
            }
            return ship;
        }
        ship.Add(Solid.Block(SeaPaints.Hull, .8f, (0, 42, 34, 36, 46), (0, 60, 32, 30, 38)), Solid.Block(SeaPaints.Hull, .8f, (0, 60, 26, 24, 22), (0, 76, 24, 20, 18)));
        ship.Add(Solid.Box(SeaPaints.Rust, .3f, 0, 71, 14.2f, 17, 4, 1.5f), Solid.Box(SeaPaints.Hull, .5f, 0, 78, 24, 34, 3, 14));
        // The outline climbs to 88, turns inward to radius 7 and goes back down to 78, which
        // leaves an open mouth 10 deep.
        ship.Add(Solid.Lathe(SeaPaints.Rust, 12, (9.5f, 42), (8.5f, 82), (9.6f, 84), (9.6f, 88), (7, 88), (7, 78)).RotX(9, new Vector3(0, 42, 62)).Move(0, 0, 62));
        return ship.Add(Solid.Tube(SeaPaints.Rust, t => 1.5f - .8f * t, 6, new(0, 76, 22), new(3, 122, 12)), Solid.Tube(SeaPaints.Rust, .7f, 4, new(-14, 104, 15), new(18, 110, 17)));
    }

    /// <summary>The mast of a great ship, upright in the sand, with top and yard.</summary>
    private static Solid Mast(float height, float radius)
    {
        var mast = Solid.Tube(
            SeaPaints.Planks, t => radius * (1 - .22f * t), 11, new(0, -8, 0), new(0, height * .3f, 0), new(0, height * .66f, 0),
            new(0, height, 0));
        for (int i = 1; i < 7; i++)
        {
            // The bands narrow more slowly than the mast, so they stand out from the wood all the
            // way up: the sixth has .91 of the radius, the mast there about .81.
            float y = height * i / 7, ring = radius * (1.08f - .2f * i / 7);
            mast.Add(Solid.Lathe(SeaPaints.Rust, 11, (ring, y - 1.6f), (ring, y + 1.6f), (ring * .8f, y + 1.6f)));
        }
        // The top is twice as wide as the obstacle's radius; it and the yard reach beyond the
        // plain column.
        mast.Add(
            Solid.Lathe(
                SeaPaints.Planks, 10, (radius * .8f, height * .74f), (radius * 2, height * .8f), (radius * 2, height * .83f),
                (0, height * .83f)));
        mast.Add(
            Solid.Tube(
                SeaPaints.Planks, t => 2.6f - 2 * MathF.Abs(t - .5f), 6, new(-19, height * .6f, radius), new(0, height * .62f, radius),
                new(21, height * .66f, radius)));
        for (int i = 0; i < 5; i++) mast.Add(Solid.Tube(SeaPaints.Rust, .5f, 3, new(-8 + i * 4, height * .8f, 0), new(-12 + i * 6, -4, 16)));
        return mast;
    }

    /// <summary>A crane's boom that fell across the way.</summary>
    private static Solid Boom(Vector3 way, float radius)
    {
        float length = way.Length();
        var boom = new Solid();
        // The corners lie r times the root of 2 from the axis, about 1.05 of the radius, so the
        // lattice fills the obstacle's round beam.
        float r = radius * .74f;
        // The corners are numbered around the square, so corner and corner + 1 share a side; the
        // braces depend on that.
        Vector3 At(int corner, float x) => new(x, corner is 0 or 1 ? r : -r, corner is 0 or 3 ? r : -r);
        for (int corner = 0; corner < 4; corner++)
        {
            // The boom is built along x from the origin and runs 50 past both ends, so that it
            // does not stop in sight at the obstacle's limits.
            boom.Add(Solid.Tube(SeaPaints.Rust, 1.9f, 4, At(corner, -50), At(corner, length + 50)));
            // Keeps a bay near 17 long with the extra 100 counted in: a length of 170 gives 16
            // bays of 16.9.
            int bays = (int)(length / 17) + 6;
            for (int i = 0; i < bays; i++)
            {
                float a = -50 + i * (length + 100) / bays, b = a + (length + 100) / bays;
                // Odd bays swap their ends, so each brace starts where the last one stopped and
                // the row forms one zigzag.
                boom.Add(Solid.Tube(SeaPaints.Rust, 1, 3, At(corner, i % 2 == 0 ? a : b), At((corner + 1) % 4, i % 2 == 0 ? b : a)));
            }
        }
        return boom.RotZ(MathF.Atan2(way.Y, way.X) * 180 / MathF.PI).RotY(-MathF.Atan2(way.Z, way.X) * 180 / MathF.PI);
    }

    private static Solid Anchor()
    {
        var anchor = Solid.Tube(SeaPaints.Rust, 2.2f, 6, new(0, 0, 0), new(8, 44, -4));
        var arms = Solid.Curve(4, new Vector3(-20, 14, 0), new Vector3(-12, 3, 0), new Vector3(0, -1, 0), new Vector3(12, 3, 0), new Vector3(20, 14, 0));
        // Thickest at the crown, where the radius is 3, and 1.4 at both tips.
        anchor.Add(Solid.Tube(SeaPaints.Rust, t => 3 - 1.6f * MathF.Abs(2 * t - 1), 6, arms));
        foreach (int side in (int[])[-1, 1])
        {
            anchor.Add(
                Solid.Hull(
                    SeaPaints.Rust, .3f, new(side * 15, 10, -5), new(side * 15, 10, 5), new(side * 24, 20, 0), new(side * 18, 9, 0)));
        }
        anchor.Add(Solid.Tube(SeaPaints.Rust, 1.3f, 5, new(0, 38, -16), new(14, 38, 8)));
        for (int i = 0; i < 12; i++)
        {
            // The chain falls 9 with each link, from 46, and from the sixth link on it lies at 2,
            // swaying sideways.
            var at = new Vector3(10 + i * 4.2f, MathF.Max(2, 46 - i * 9), -6 + 5 * MathF.Sin(i * .8f));
            // Height and depth change places from link to link, as in a real chain.
            anchor.Add(Solid.Box(SeaPaints.Rust, .8f, at, i % 2 == 0 ? new(6, 2, 4) : new(6, 4, 2)));
        }
        return anchor;
    }

    /// <summary>
    /// One pile around y 0, set on the ground without sinking. The barrel turned by 82 degrees lies
    /// on its side; the one turned by 8 stands, a little sunk.
    /// </summary>
    private static Solid Cargo() => new Solid().Add(
        Solid.Box(SeaPaints.Planks, .3f, 0, 2.4f, 0, 10, 7, 7).RotZ(12),
        Solid.Prism(SeaPaints.Planks, 9, 3, 3, 8, .5f).RotZ(82).Move(14, 2.4f, 5),
        Solid.Prism(SeaPaints.Planks, 9, 3, 3, 8, .5f).RotX(8).Move(-9, -1, 9),
        Solid.Box(SeaPaints.OldGold, .3f, 4, 1, 11, 4, 2, 3),
        Solid.Tube(SeaPaints.Rust, 1.4f, 7, new(-14, 1.4f, -6), new(6, 2.2f, -13)));
}
