/*
 * Sets a bitten ship across the way at ShipZ and nine young around it. The ship is modelled with x
 * along the hull, y as height and z across the beam; Lowest and Deck give its lower and upper edge
 * at each x, and plates, frames and decks are fitted to them, so a change to the bite carries
 * through. Leave places the ship and picks a home for each of the young, and Hover gives it its
 * motion. BeastNest borrows Young, Hover and Green.
 */
using System.Numerics;
using Tarvik.Content.Kit;
using Tarvik.Engine;
using static Tarvik.Content.SeaSite;
using static Tarvik.Content.Site;

namespace Tarvik.Content;

/// <summary>
/// What announces the beast of the deep: a ship wedged across the trench, bitten through where the way leads, and
/// the beast's young behind it, whose green lanterns sway in the dark.
/// </summary>
internal static class BeastTraces
{
    private const float ShipZ = 3935;

    /// <summary>The bite leaves the whole corridor free.</summary>
    private const float BiteRadius = 168;
    /// <summary>
    /// Height of the centre of the bite's circle. Its crown is at 62 + 168 = 230, which leaves less
    /// than 22 of hull below the deck line at 252.
    /// </summary>
    private const float BiteHeight = 62;

    private const float HalfLength = 300;
    private const float HalfBeam = 30;
    private const float Bay = 15;

    private static readonly Paint Tooth = new(0xE8E2C8, .6f, .3f, 0, Surfaces.Plain, 12);
    private static readonly Paint Hide = new(0x8A6A34, .6f, .1f, 0, Surfaces.Plain, 12);
    private static readonly Paint Fin = new(0x22606E, .6f, .1f, 0, Surfaces.Plain, 12);
    private static readonly Paint Lantern = new(0x86FF58, .5f, 0, .6f);
    public static readonly Vector3 Green = new(.35f, 1.6f, .45f);

    public static void Leave(SeaSite site)
    {
        site.Large.Add(Shaded(Ship(), 18), At(0, 0, ShipZ));
        foreach (int side in (int[])[-1, 1]) site.Light(At(side * 110, 205, ShipZ - 70), Green, 210);
        var young = Young();
        var random = new Random(3);
        for (int i = 0; i < 9; i++)
        {
            // The first look through the bite, over the heads of those who fly below; the others keep to the walls.
            bool isGuard = i < 3;
            float z = ShipZ + (isGuard ? 26 + i * 12 : i * 44 - 40), side = i % 2 * 2 - 1;
            // The three guards hang at x = -62, 0 and 62 and heights 188, 200 and 188, below the
            // rim of the bite, which is about 218 high at x = 62.
            var home = isGuard
                ? At(i * 62 - 62, 200 - MathF.Abs(i - 1) * 12, z)
                : At(side * (Way.SectionAt(z).Half + 8 + random.Next(30)), 70 + random.Next(90), z);
            // The young are modelled looking along +z, so half a turn makes them face those who
            // come from lower z.
            Hover(site, young, home, MathF.PI, random.NextSingle() * MathF.Tau);
            if (i % 2 == 0) site.Light(home + new Vector3(0, 10, -16), Green, 120);
        }
    }

    /// <summary>Lets one of the young sway about its place.</summary>
    /// <param name="heading">Where it looks.</param>
    public static void Hover(SeaSite site, MeshData young, Vector3 home, float heading, float start) => site.Room.AddMoving(young, share =>
    {
        // The sines take whole multiples of this angle, so share 1 gives the same pose as share 0
        // and the round closes without a jump. A fractional multiple would break that.
        float angle = share * MathF.Tau + start;
        var turn = Quaternion.CreateFromYawPitchRoll(heading + .5f * MathF.Sin(angle), .12f * MathF.Sin(angle * 2), 0);
        return (home + new Vector3(11 * MathF.Sin(angle), 6 * MathF.Sin(angle * 2), 10 * MathF.Cos(angle)), turn);
    }, rounds: 6);

    /// <summary>
    /// The absolute value lets the ragged edge only rise, so it never reaches down into the
    /// opening.
    /// </summary>
    private static float Jag(float x) => 7 * MathF.Abs(SpatialNoise.At(x / 9, 3, 5));

    /// <summary>Where the steel begins above a place: its keel, or the rim of the bite.</summary>
    private static float Lowest(float x)
    {
        float keel = 96 + 60 * MathF.Pow(MathF.Abs(x) / HalfLength, 4);
        float room = BiteRadius * BiteRadius - x * x;
        // Past x = 168 the circle has ended and a root of room would fail, so the keel counts.
        // Just inside that the arc is still lower than the keel, and the larger value wins; at x =
        // 0 the rim is 230 plus the jag.
        return room <= 0 ? keel : MathF.Max(keel, BiteHeight + MathF.Sqrt(room) + Jag(x));
    }

    private static float Deck(float x) => 252 + 16 * x * x / (HalfLength * HalfLength);

    /// <summary>Seen from the side: plates between frames, decks that end in the bite, teeth that broke off in it.</summary>
    private static Solid Ship()
    {
        var ship = new Solid();
        for (float x = -HalfLength; x < HalfLength; x += Bay)
        {
            float next = x + Bay - .4f;
            foreach (int side in (int[])[-1, 1])
            {
                Plate(ship, SeaPaints.RedLead, side, x, next, Lowest(x), Lowest(next), 176, 176);
                Plate(ship, SeaPaints.Hull, side, x, next, MathF.Max(176, Lowest(x)), MathF.Max(176, Lowest(next)), Deck(x), Deck(next));
            }
            // The frame runs from 5 below the lower edge to 1 below the deck line, so its broken
            // end shows under the plates.
            ship.Add(Solid.Box(SeaPaints.Rust, .3f, x, (Lowest(x) + Deck(x)) / 2 - 3, 0, 2.4f, Deck(x) - Lowest(x) + 4, HalfBeam * 1.7f));
            foreach (float height in (float[])[128, 160, 192, 222, 250])
            {
                // Leaves out decks that would hang in the bite: at x = 0 the edge is at least 230,
                // so 222 and those below it go.
                if (height > Lowest(x) - 6) ship.Add(Solid.Box(SeaPaints.Rust, 0, x + Bay / 2, height, 0, Bay, 2, HalfBeam * 1.9f));
            }
        }
        foreach (int side in (int[])[-1, 1])
        {
            ship.Add(Solid.Block(SeaPaints.Hull, 1, (side * 205, 256, 0, 70, 40), (side * 205, 286, 0, 54, 32)));
            ship.Add(Solid.Prism(SeaPaints.Hull, 12, 15, 13, 46, .8f).RotZ(side * -9).Move(side * 130, 250, 0));
            // The remainder varies the lengths without a random draw: the ends hang 12, 17, 22,
            // 14, 19 and 24 below the edge.
            for (int i = 0; i < 6; i++) ship.Add(Solid.Tube(SeaPaints.Rust, .8f, 4, new(side * (30 + i * 9), Lowest(30 + i * 9) + 6, -HalfBeam), new(side * (28 + i * 9), Lowest(30 + i * 9) - 12 - i * 5 % 13, -HalfBeam - 3)));
        }
        foreach (int degrees in (int[])[58, 71, 86, 99, 113, 124])
        {
            float angle = degrees * MathF.PI / 180;
            Vector3 On(float radius, float z) => new(MathF.Cos(angle) * radius, BiteHeight + MathF.Sin(angle) * radius, z);
            // Each tooth is rooted 9 outside the arc, within the hull, and its tip reaches 26 to
            // 35 inside it, thinning from 7.3 to .3.
            ship.Add(
                Solid.Tube(
                    Tooth, t => 7 * (1 - t) + .3f, 8, On(BiteRadius + 9, -HalfBeam + 3), On(BiteRadius - 6, -HalfBeam - 7),
                    On(BiteRadius - 26 - degrees % 4 * 3, -HalfBeam - 4)));
        }
        return ship;
    }

    private static void Plate(
        Solid ship, Paint paint, int side, float from, float to, float lowFrom, float lowTo, float highFrom, float highTo)
    {
        // A strip less than 2 high at either end is dropped. This also removes the lower row over
        // the bite, where the low edge lies above the high one.
        if (lowFrom > highFrom - 2 || lowTo > highTo - 2) return;
        // The sides lean outwards toward the deck.
        Vector3 On(float x, float y, float inward) => new(x, y, side * (HalfBeam * (.72f + .28f * Field.Step(96, 200, y)) - inward));
        ship.Add(
            Solid.Hull(
                paint, 0, On(from, lowFrom, 0), On(to, lowTo, 0), On(from, highFrom, 0), On(to, highTo, 0), On(from, lowFrom, 2),
                On(to, lowTo, 2), On(from, highFrom, 2), On(to, highTo, 2)));
    }

    /// <summary>A small angler with its mother's round body, needle teeth and lantern; it looks along z.</summary>
    public static MeshData Young()
    {
        // The profile turns around y and is then laid along z. Its last point steps back from 10.4
        // to 8, which hollows the mouth.
        var fish = Solid.Lathe(Hide, 12, (0, -15), (5, -13), (9.5f, -6), (11, 1), (9.6f, 7), (6.4f, 10.4f), (0, 8)).RotX(90);
        fish.Add(Solid.Hull(Fin, .2f, new(-.5f, 0, -13), new(.5f, 0, -13), new(0, 10, -25), new(0, -9, -24), new(0, 1, -21)));
        fish.Add(Solid.Hull(Fin, .2f, new(-.5f, 9, 4), new(.5f, 9, 4), new(0, 17, -5), new(0, 8, -10)));
        for (int i = 0; i < 9; i++)
        {
            // Nine teeth from 200 to 340 degrees, thus along the lower jaw, pointing up.
            float angle = (200 + i * 17.5f) * MathF.PI / 180;
            Vector3 foot = new(MathF.Cos(angle) * 7.4f, MathF.Sin(angle) * 7.4f, 9);
            fish.Add(
                Solid.Hull(
                    Tooth, 0, foot - Vector3.UnitX * .8f, foot + Vector3.UnitX * .8f, foot + Vector3.UnitZ,
                    foot + new Vector3(0, 5.4f, 3)));
        }
        foreach (int side in (int[])[-1, 1]) fish.Add(Solid.Prism(Lantern, 8, 1.7f, 1.2f, 1, .2f).RotX(70).Move(side * 5.2f, 4.6f, 8.2f));
        fish.Add(Solid.Tube(Fin, t => .9f - .4f * t, 5, Solid.Curve(3, new Vector3(0, 9, 3), new(0, 19, 9), new(0, 18, 18), new(0, 13, 21))));
        fish.Add(Solid.Lathe(Lantern, 10, (0, -2.6f), (2.2f, -1), (2.2f, 1), (0, 2.6f)).Move(0, 11, 21));
        var shine = new Air();
        // Dividing by Green's largest part brings the colour down to at most 1.
        shine.Disc(new(0, 11, 21), Vector3.UnitZ, 19, Green / 1.6f, 2.2f);
        return Mesh.ToData((SurfaceKind.Solid, Mesh.From(fish)), (SurfaceKind.Glow, shine.ToMesh()));
    }
}
