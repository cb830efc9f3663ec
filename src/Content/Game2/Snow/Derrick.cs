/*
 * Builds the whole rig as one still model out of painted solids placed by fixed coordinates. Build
 * calls the private methods, each of which returns a fresh Solid, so their order doesn't matter.
 * Iron and ice are shaded apart and joined into one solid surface, while the flames become a
 * second, glowing one. What binds the parts is their shared numbers: heights counted from Deck,
 * and Fire, which sets both the boom's end and the root of the flames. Seeded randomness gives the
 * same icicles and flames at each build.
 */
using System.Numerics;
using Tarvik.Content.Kit;
using Tarvik.Engine;
using static Tarvik.Content.Kit.Solid;

namespace Tarvik.Content.Game2.Snow;

/// <summary>
/// "Derrick1Prefab": a rig that the sea has frozen in. A black lattice tower on a deck with a beard of ice, and a boom that
/// burns off gas downwind. Its foot is the origin; the game turns it, but fire and ice always point with the wind.
/// </summary>
public static class Derrick
{
    /// <summary>
    /// The platform reaches from one below this height to seven above it, 39 to 47. What stands on
    /// it starts at Deck + 6 or + 7, sunk in or flush, so that no gap shows. The tower's upper
    /// levels are absolute and don't follow a change here.
    /// </summary>
    private const float Deck = 40;
    /// <summary>
    /// Moves only the cap, mast and lamp; the lattice ends at 232 whatever this is.
    /// </summary>
    private const float Top = 250;

    /// <summary>Where the fire burns and smoke rises.</summary>
    public static readonly Vector3 Fire = new(92, 142, 92);

    public static ModelData Build()
    {
        var rig = new Solid().Add(Legs(), Platform(), Tower(), Boom(), Cabins());
        var ice = new Solid().Add(Beard(), Snow());
        var mesh = Kit.Mesh.Join(Site.Shaded(rig, 26), Site.Shaded(ice, 14, shade: 0));
        var data = Kit.Mesh.ToData((SurfaceKind.Solid, mesh), (SurfaceKind.Glow, Kit.Mesh.From(Flames())));
        return ModelData.Of("Derrick1Prefab", data);
    }

    private static Solid Legs()
    {
        var legs = new Solid();
        foreach (int x in (int[])[-1, 1])
        {
            foreach (int z in (int[])[-1, 1])
            {
                // Starts 20 below the origin, so the foot stays buried, and ends one inside the
                // platform.
                legs.Add(Lathe(SnowPaints.RedLead, 6, (11, -20), (11, 14), (8, 18), (8, Deck)).Move(x * 34, 0, z * 34));
                // The leg at the other end of the side sends back its own brace, and the two make
                // a cross.
                legs.Add(Tube(SnowPaints.Lattice, 1.6f, 3, new(x * 34, 4, z * 34), new(-x * 34, Deck - 4, z * 34)));
                legs.Add(Tube(SnowPaints.Lattice, 1.6f, 3, new(x * 34, 4, z * 34), new(x * 34, Deck - 4, -z * 34)));
            }
        }
        return legs;
    }

    /// <summary>
    /// Faces with an almost level normal are the deck's edges; only they get the signal colour.
    /// </summary>
    private static Solid Platform() => Box(SnowPaints.Iron, 0, 0, Deck + 3, 0, 104, 8, 104)
        .Repaint(f => MathF.Abs(f.Normal.Y) < .1f ? SnowPaints.Signal : f.Paint);

    /// <summary>It narrows in two steps, so that it is no pyramid.</summary>
    private static Solid Tower()
    {
        var tower = new Solid();
        (float Y, float Half)[] levels = [(Deck + 7, 29), (78, 23), (110, 18), (142, 14.5f), (174, 12), (206, 10), (232, 9)];
        for (int i = 0; i + 1 < levels.Length; i++)
        {
            var (low, wide) = levels[i];
            var (high, narrow) = levels[i + 1];
            for (int side = 0; side < 4; side++)
            {
                // One side is laid out facing +z and turned by quarters. Each side brings just its
                // left corner post, since the next side brings the other.
                var turn = Quaternion.CreateFromAxisAngle(Vector3.UnitY, side * MathF.PI / 2);
                Vector3 At(float x, float y, float z) => Vector3.Transform(new Vector3(x, y, z), turn);
                tower.Add(Tube(SnowPaints.Lattice, 2.1f - i * .12f, 3, At(-wide, low, wide), At(-narrow, high, narrow)));
                tower.Add(Tube(SnowPaints.Lattice, 1.1f, 3, At(-narrow, high, narrow), At(narrow, high, narrow)));
                tower.Add(Tube(SnowPaints.Lattice, .9f, 3, At(-wide, low, wide), At(narrow, high, narrow)));
                // Only the two lowest, widest storeys have crossed braces; those above keep a
                // single diagonal.
                if (i < 2) tower.Add(Tube(SnowPaints.Lattice, .9f, 3, At(wide, low, wide), At(-narrow, high, narrow)));
            }
        }
        tower.Add(Box(SnowPaints.Signal, 0, 0, 235, 0, 27, 6, 27));
        tower.Add(Block(SnowPaints.Iron, 0, (0, 238, 0, 18, 12), (0, Top, 0, 11, 8)));
        tower.Add(Tube(SnowPaints.Lattice, .8f, 3, new(0, Top - 2, 0), new(0, Top + 26, 0)));
        tower.Add(Box(Palette.TailLight, 0, 0, Top + 27, 0, 3, 3, 3));
        // The string of pipes that stands in it, and the block that carries them.
        tower.Add(Tube(SnowPaints.Rust, 2.2f, 5, new(0, Deck + 6, 0), new(0, 168, 0)));
        // Spans 165 to 179 and so hides the end of the pipe at 168.
        tower.Add(Box(SnowPaints.Signal, 0, 0, 172, 0, 11, 14, 9));
        return tower;
    }

    private static Solid Boom()
    {
        Vector3 foot = new(38, Deck + 7, 38), tip = Fire - new Vector3(3, 6, 3), off = new(5, 0, -5);
        var boom = new Solid();
        // A point on one of the two lower rails: five to either side in x and z at the foot, 1.5
        // at the tip, where share is 1.
        Vector3 On(float share, float side) => Vector3.Lerp(foot, tip, share) + off * (side * (1 - share * .7f));
        foreach (int side in (int[])[-1, 1]) boom.Add(Tube(SnowPaints.Lattice, 1.5f, 3, On(0, side), On(1, side)));
        boom.Add(Tube(SnowPaints.Rust, 1.8f, 4, foot + Vector3.UnitY * 9, tip));
        // Each strut starts where the last one ended: side -1 to 1 for i = 0, then 1 to -1, a
        // zigzag without breaks.
        for (int i = 0; i < 6; i++) boom.Add(Tube(SnowPaints.Lattice, .8f, 3, On(i / 6f, i % 2 * 2 - 1), On((i + 1) / 6f, 1 - i % 2 * 2)));
        // The stay meets the tower's corner post just under the level at 174, so it must move with
        // that level.
        boom.Add(Tube(Palette.Cable, .7f, 3, tip, new Vector3(12, 172, 12)));
        return boom.Add(Lathe(SnowPaints.Hot, 7, (2.5f, -4), (4.5f, 3), (0, 2)).Move(tip));
    }

    private static Solid Cabins()
    {
        var cabins = Box(SnowPaints.White, 0, -36, Deck + 17, 20, 26, 20, 44);
        cabins.Add(Box(SnowPaints.Glass, 0, -36, Deck + 20, -2.2f, 20, 6, 1));
        cabins.Add(Box(SnowPaints.Signal, 0, -34, Deck + 33, 28, 18, 12, 22));
        cabins.Add(Lathe(SnowPaints.RedLead, 8, (9, Deck + 6), (9, Deck + 30), (5, Deck + 34), (0, Deck + 34)).Move(38, 0, -34));
        cabins.Add(Lathe(SnowPaints.RedLead, 8, (7, Deck + 6), (7, Deck + 24), (4, Deck + 27), (0, Deck + 27)).Move(20, 0, -40));
        // A crane with its arm over the edge.
        cabins.Add(Box(SnowPaints.Signal, 0, -38, Deck + 16, -36, 12, 20, 12));
        cabins.Add(Tube(SnowPaints.Signal, t => 3.2f - 2 * t, 4, new(-38, Deck + 26, -36), new(-96, Deck + 62, -50)));
        cabins.Add(Tube(Palette.Cable, .5f, 3, new(-96, Deck + 62, -50), new(-96, Deck + 2, -50)));
        return cabins;
    }

    /// <summary>Spray that froze on the weather side, and hangs down from the deck.</summary>
    private static Solid Beard()
    {
        var beard = new Solid();
        var random = new Random(4);
        for (int i = 0; i < 14; i++)
        {
            // Along the two edges that face the wind, longest at their corner.
            float along = (i / 2 + .5f) / 7, length = 30 - 20 * along + random.Next(9);
            // Even i hang along the -z edge, odd ones along -x, in pairs with the same distance
            // from the corner. The first pair is 28 to 36 long, the last 11 to 19.
            var foot = i % 2 == 0 ? new Vector3(-52 + 100 * along, Deck, -53) : new Vector3(-53, Deck, -52 + 100 * along);
            beard.Add(
                Tube(
                    SnowPaints.Icicle, t => (1 - t) * (6 - 2.6f * along) + .1f, 3, foot + Vector3.UnitY * 5,
                    foot - Vector3.UnitY * length + new Vector3(3, 0, 3)));
        }
        // A mound of ice against the outer side of the windward leg, from below the origin almost
        // up to the deck.
        beard.Add(Hull(SnowPaints.Icicle, 0, new(-58, -6, -58), new(-22, -6, -56), new(-56, -6, -22), new(-44, Deck - 2, -50), new(-50, Deck - 2, -44), new(-30, Deck - 8, -46), new(-46, Deck - 8, -30), new(-38, -6, -38)));
        return beard;
    }

    private static Solid Snow()
    {
        var snow = Hull(SnowPaints.Snow, 0, new(-50, Deck + 6, -50), new(50, Deck + 6, -50), new(-50, Deck + 6, 6), new(12, Deck + 6, 50), new(50, Deck + 6, 20), new(-8, Deck + 10, -28), new(28, Deck + 10, -12));
        // Lies on the lower cabin's roof, at Deck + 27, and stops at z = 17, where the upper cabin
        // begins.
        snow.Add(Hull(SnowPaints.Snow, 0, new(-50, Deck + 26, -3), new(-22, Deck + 26, -3), new(-50, Deck + 26, 17), new(-22, Deck + 26, 17), new(-42, Deck + 31, 4), new(-30, Deck + 31, 12)));
        return snow;
    }

    private static Solid Flames()
    {
        // Many thin tongues that lick apart: one broad one is a cone of paint when the camera comes near.
        var flames = new Solid();
        var wind = Vector3.Normalize(new Vector3(1, .55f, 1));
        var random = new Random(12);
        for (int i = 0; i < 5; i++)
        {
            // These draws come before those in Off, so adding or moving one reshapes all the
            // flames after it.
            float reach = 38 + 58 * random.NextSingle(), radius = 3.4f + 4.4f * random.NextSingle(), early = 6 * random.NextSingle();
            // Height is drawn from -.35 to .65, so tongues stray upward more than down. The
            // growing amounts let them part further from their common root.
            Vector3 Off(float most) => new Vector3(random.NextSingle() - .5f, random.NextSingle() - .35f, random.NextSingle() - .5f) * most;
            var way = Curve(
                3, Fire, Fire + wind * reach * .35f + Off(6), Fire + wind * reach * .7f + Off(13),
                Fire + wind * reach + Vector3.UnitY * 10 + Off(18));
            // About half its width at the root, widest a quarter of the way along, then down to .1
            // at the tip; the inner sine ripples the edge by up to 22 percent.
            flames.Add(
                Tube(
                    SnowPaints.Flame with { Emission = .13f },
                    t => radius * MathF.Sin(MathF.PI * MathF.Pow(t * .96f + .04f, .55f)) * (1 + .22f * MathF.Sin(17 * t + early)) + .1f, 7,
                    way));
        }
        // The core is 34 long, shorter than the least reach of 38, so the tongues run on past it.
        flames.Add(
            Tube(
                SnowPaints.FlameCore with { Emission = .34f }, t => 5 * MathF.Sin(MathF.PI * MathF.Pow(t * .96f + .04f, .5f)) + .1f, 7,
                Curve(3, Fire, Fire + wind * 15, Fire + wind * 34)));
        return flames;
    }
}
