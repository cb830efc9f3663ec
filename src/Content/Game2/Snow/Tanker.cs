/*
 * Builds a tanker broken in two, with a fringe of ice slabs along both sides. Bow and Stern model
 * their halves in the upright ship's own frame, with the break at z = 0, the bow towards +z and
 * the deck at y = 46. Build then tilts and shifts each half, shades them as one solid and joins
 * the separately shaded ice. HullBand, Pipes, DeckSnow and Cap serve the halves; Bow can also be
 * called from outside for a wreck that stands on end.
 */
using System.Numerics;
using Tarvik.Content.Kit;
using Tarvik.Engine;
using static Tarvik.Content.Kit.Solid;

namespace Tarvik.Content.Game2.Snow;

/// <summary>
/// "TankerPrefab": an oil tanker whose back the ice has broken. The bow has been heaved out of the sea, the stern has
/// settled. It lies along z, its bow ahead; the ice around it is at y = 0.
/// </summary>
public static class Tanker
{
    /// <summary>
    /// Deck height before the halves are tilted. Fittings are placed relative to it, but the lower
    /// hull heights and the dark boxes in the break are plain numbers and do not follow a change.
    /// </summary>
    private const float Deck = 46;
    /// <summary>
    /// Half the width amidships, before flare: with 1.06 the bow's upper edge comes to about 32.9.
    /// DeckSnow has its own widths, which must be kept in step by hand.
    /// </summary>
    private const float HalfBeam = 31;

    public static ModelData Build()
    {
        // The turns come before the move, so each half pivots about the break at z = 0 and not
        // about its own middle. The moves of +14 and -10 along z then open the gap.
        var bow = Bow().RotX(-13).RotZ(5).Move(2, -6, 14);
        var stern = Stern().RotX(3).RotZ(-7).Move(-4, -8, -10);
        var ship = Site.Shaded(bow.Add(stern), 30);
        var ice = Site.Shaded(Rubble(), 16, shade: 0);
        return ModelData.Of("TankerPrefab", Kit.Mesh.Join(ship, ice).ToData());
    }

    /// <summary>The front half; it ends at z = 0 with torn tanks.</summary>
    /// <param name="isAfloat">Not when it stands on end: then no snow lies on its deck.</param>
    public static Solid Bow(bool isAfloat = true)
    {
        // The two bands meet at y = 12. The end lies farther out with height, from 138 to 186,
        // which gives the stem its rake.
        var bow = HullBand(SnowPaints.RedLead, (-30, 138), (12, 164), 1);
        bow.Add(HullBand(SnowPaints.Tar, (12, 165), (Deck, 186), 1.06f));
        // The forecastle, with the anchor in its hawse.
        bow.Add(SymHull(SnowPaints.Tar, .8f, new(0, Deck - 1, 187), new(0, Deck + 13, 197), new(23, Deck - 1, 142), new(25, Deck + 13, 143), new(30, Deck - 1, 108), new(31, Deck + 8, 108)));
        foreach (int side in (int[])[-1, 1]) bow.Add(Box(SnowPaints.Rust, 0, side * 20, Deck - 12, 152, 5, 14, 9));
        bow.Add(Tube(SnowPaints.White, t => 2.4f - t, 5, new(0, Deck + 8, 128), new(0, Deck + 62, 126)));
        bow.Add(Tube(SnowPaints.White, 1, 3, new(-15, Deck + 44, 127), new(15, Deck + 44, 127)));
        bow.Add(Pipes(6, 104));
        // Torn plating and the dark of the tanks.
        bow.Add(Box(SnowPaints.Inside, 0, 0, 14, 1, 56, 50, 4));
        for (int i = 0; i < 6; i++)
        {
            // Torn strips reach past the break, towards the stern, by 6 to 15: the first by 6, the
            // second by about 12.7. Their tips hang below the deck.
            float x = -27 + i * 9, length = 6 + 9 * MathF.Abs(MathF.Sin(i * 2.3f));
            bow.Add(
                Hull(
                    i % 2 == 0 ? SnowPaints.Tar : SnowPaints.Rust, 0, new(x - 4, Deck, 2), new(x + 4, Deck, 2), new(x - 4, Deck - 2, 2),
                    new(x + 4, Deck - 2, 2), new(x + 1, Deck - 5, -length), new(x, Deck - 6, -length)));
        }
        return isAfloat ? bow.Add(DeckSnow(10, 100)) : bow;
    }

    private static Solid Stern()
    {
        var stern = HullBand(SnowPaints.RedLead, (-30, -136), (12, -152), 1);
        stern.Add(HullBand(SnowPaints.Tar, (12, -153), (Deck, -158), 1.04f));
        stern.Add(SymHull(SnowPaints.Tar, .8f, new(31, Deck - 1, -86), new(31, Deck + 10, -86), new(30, Deck - 1, -140), new(30, Deck + 10, -142), new(18, Deck - 1, -158), new(18, Deck + 10, -161)));
        // The house, with the bridge across its top.
        stern.Add(Block(SnowPaints.White, 1, (0, Deck + 9, -116, 48, 44), (0, Deck + 34, -117, 46, 38)));
        // Starts 1 below the top of the block beneath, so no gap opens between the storeys.
        stern.Add(Block(SnowPaints.White, 1, (0, Deck + 33, -114, 38, 30), (0, Deck + 50, -115, 36, 26)));
        stern.Add(Box(SnowPaints.White, 0, 0, Deck + 56, -110, 66, 12, 18));
        stern.Add(Box(SnowPaints.Glass, 0, 0, Deck + 57, -100.6f, 60, 5, 1));
        stern.Add(Box(SnowPaints.Signal, 0, 0, Deck + 63, -110, 68, 2, 20));
        for (int i = 0; i < 2; i++) stern.Add(Box(SnowPaints.Glass, 0, 0, Deck + 18 + i * 9, -94.5f + i * 1.2f, 40, 3, 1.4f));
        stern.Add(Block(SnowPaints.Signal, 1.2f, (0, Deck + 33, -142, 20, 20), (0, Deck + 74, -147, 16, 16)));
        stern.Add(Block(SnowPaints.Tar, 0, (0, Deck + 74, -147, 17, 17), (0, Deck + 83, -148, 15, 15)));
        stern.Add(Tube(SnowPaints.White, t => 2 - t, 4, new(0, Deck + 62, -112), new(0, Deck + 100, -114)));
        stern.Add(Tube(SnowPaints.White, .9f, 3, new(-12, Deck + 84, -113), new(12, Deck + 84, -113)));
        stern.Add(Pipes(-8, -80));
        stern.Add(Box(SnowPaints.Inside, 0, 0, 14, -1, 56, 50, 4));
        stern.Add(Text(SnowPaints.Flag, "NORDA", 9, 1.5f).RotY(180).Move(0, Deck - 12, -158.5f));
        return stern.Add(DeckSnow(-6, -82)).Add(Cap(0, Deck + 64, -110, 64, 17), Cap(0, Deck + 83, -148, 14, 14));
    }

    /// <summary>A band of the hull between two heights, from amidships to one end, which is pointed at the bow.</summary>
    private static Solid HullBand(Paint paint, (float Y, float End) low, (float Y, float End) high, float flare)
    {
        // Four points along one side, which SymHull mirrors. For the bow's upper edge (46, 186) at
        // 1.06 they are about 32.9 wide at z = 0 and 115, 26.3 at 153 and 0 at 186. A negative end
        // keeps 55% of the width, so the stern is blunt.
        static Vector3[] Line((float Y, float End) at, float wide) =>
        [
            new(HalfBeam * wide, at.Y, 0), new(HalfBeam * wide, at.Y, at.End * .62f), new(HalfBeam * .8f * wide, at.Y, at.End * .82f),
            new(at.End > 0 ? 0 : HalfBeam * .55f * wide, at.Y, at.End),
        ];
        return SymHull(paint, .8f, [.. Line(low, 1), .. Line(high, flare)]);
    }

    private static Solid Pipes(float from, float to)
    {
        var pipes = new Solid();
        foreach (int x in (int[])[-7, 0, 7])
            pipes.Add(Tube(x == 0 ? SnowPaints.Signal : SnowPaints.Rust, 1.8f, 4, new(x, Deck + 6, from), new(x, Deck + 6, to)));
        // Negative for the stern, where to lies below from; the supports then step aft from -17 to
        // -71 without a special case.
        float step = (to - from) / 4;
        for (int i = 0; i < 4; i++) pipes.Add(Box(SnowPaints.Iron, 0, 0, Deck + 3, from + (i + .5f) * step, 44, 6, 4));
        return pipes;
    }

    /// <summary>
    /// The drift lies mostly on the -x side, sunk .5 into the deck. Its crest is set in by a fifth
    /// at each end: 10 to 100 puts it at 28 and 82, and falling z works as well.
    /// </summary>
    private static Solid DeckSnow(float from, float to) => Hull(SnowPaints.Snow, 0,
        new(-30, Deck - .5f, from), new(12, Deck - .5f, from), new(-31, Deck - .5f, to), new(4, Deck - .5f, to),
        new(-26, Deck + 7, from * .8f + to * .2f), new(-25, Deck + 6, to * .8f + from * .2f));

    /// <summary>
    /// Here y is the top of what carries the snow, such as Deck + 64 for the bridge roof, 2 thick
    /// around Deck + 63. The cap starts .5 lower to leave no slit.
    /// </summary>
    private static Solid Cap(float x, float y, float z, float width, float depth) =>
        Block(SnowPaints.Snow, 0, (x, y - .5f, z, width, depth), (x, y + 3.5f, z, width * .8f, depth * .7f));

    /// <summary>Slabs that the ship has been pushed into.</summary>
    private static Solid Rubble()
    {
        var rubble = new Solid();
        // The fixed seed gives the same rubble at each build. All slabs draw from this one
        // sequence, so an added or reordered draw changes those after it.
        var random = new Random(9);
        for (int i = 0; i < 18; i++)
        {
            // i / 2 is an integer division: slabs come in pairs, one on each side, at nine places
            // from z = -150 to 160.
            float share = i / 2 / 8f, z = -150 + 310 * share, side = i % 2 * 2 - 1;
            // Past 80% of the length the rows close in on the narrowing bow: x is 39 at first,
            // about 36.6 at share .875 and 31.2 at the end.
            float x = side * (HalfBeam + 8) * (share > .8f ? 1.9f - share * 1.1f : 1);
            rubble.Add(
                IceBlocks.Slab(random, 22 + random.Next(16), 5 + random.Next(4)).RotZ(side * -(28 + random.Next(34)))
                .RotY(random.Next(-30, 30)).Move(x, 4, z));
        }
        return rubble;
    }
}
