/*
 * Furnishes the desert's chain: beads strung along each segment, side pieces that depend on the
 * station, and a burst globe at the end. The pieces are built once, with the instance, and Lay
 * only places them; End builds its own meshes whenever it is called. The three kinds of large bead
 * share one contract: each fills the solid it is given with its glowing parts and returns frame
 * and glass, all round the origin. Beads then shifts these together, adds a small bead and the
 * string, and makes one Piece of them.
 */
using System.Numerics;
using Tarvik.Content.Kit;
using Tarvik.Engine;
using static Tarvik.Content.Game2.Space.ChainSegments;
using static Tarvik.Content.Game2.Space.SpacePaints;

namespace Tarvik.Content.Game2.Space;

/// <summary>The world of sand is carried off like beads on a string: glass globes full of dunes, and wings that feed on its sun.</summary>
internal sealed class SandChain : ICaptorChain
{
    private const float Large = 176;
    private const float Small = 92;
    /// <summary>
    /// One large and one small bead with 22 between neighbours: 2 * (176 + 92) + 2 * 22 = 580. The
    /// 11 in Beads is half such a gap, so the two must change together.
    /// </summary>
    private const float Pitch = 2 * (Large + Small) + 44;

    private static readonly Paint Dune = new(0x8A5A30, .70f, .05f, .02f, Surfaces.Ripples, 110);
    private static readonly Paint Gilt = new(0x7E5C2E, .66f, .70f, 0, Surfaces.MetalPlate, 50);
    private static readonly Paint Clay = new(0x74452E, .35f, .05f, 0, Surfaces.CarvedStone, 60);
    private static readonly Paint Cells = new(0x145062, .88f, .40f, .03f, Surfaces.Tiles, 44);

    // What shines a little keeps its roundness where others are seen as boxes from afar.
    private static readonly Paint Jar = Clay with { Emission = .02f };
    private static readonly Paint Hoop = Gilt with { Emission = .02f };

    /// <summary>
    /// The order counts: Lay picks from this array by number.
    /// </summary>
    private readonly Piece[] beads = [Beads(Globe), Beads(Hourglass), Beads(Urn)];
    private readonly Piece wings = Wings();
    private readonly Piece lens = Lens();
    private readonly Piece town = Town();
    private readonly MeshData ray = Ray();

    /// <summary>
    /// Every segment gets the string of beads; the station decides only what stands beside it, and
    /// any station not named in the switch gets the two towns.
    /// </summary>
    public void Lay(Arrangement room, in ChainSegment segment)
    {
        // Pairs each full mesh with its plain one. A new piece must join this list to have its
        // plain form used; the ray is a bare mesh without one.
        foreach (var piece in (Piece[])[.. beads, wings, lens, town]) room.FromAfar(piece.Full, piece.Plain, 1500);
        int first = (int)segment.Station;
        // The station's number shifts the sequence: with 1, the beads run hourglass, urn, globe
        // and so on. The sum must not be negative, as the remainder would then be a negative
        // index.
        Wind(room, segment, Pitch, 0, i => beads[(i + first) % beads.Length].Full);
        switch (segment.Station)
        {
            case Station.Wheels:
                // The lens carries its arm toward -x, so the left one is turned half round and
                // both arms end 20 from the middle of the chain. The ray is not turned, or the
                // left one would slant backward.
                foreach (float side in new[] { -1f, 1 })
                    room.Add(lens.Full, new(side * 500, Axis - 60, 420), side < 0 ? 180 : 0).Add(ray, new(side * 500, Axis - 60, 420));
                break;
            case Station.Yokes:
                for (int i = 0; i < 3; i++) room.Add(wings.Full, new(0, Axis - 30, 240 + i * 560));
                break;
            default:
                // The bulge of each crescent faces the chain: its middle lies 70 toward +x from
                // the town's origin, and the half turn mirrors that for the right-hand one.
                room.Add(town.Full, new(-420, Axis - 90, 520)).Add(town.Full, new(420, Axis - 90, 900), 180);
                break;
        }
    }

    /// <summary>The largest globe has burst, and its desert runs out into the night.</summary>
    public void End(Arrangement room, Vector3 at)
    {
        // Every measure of the globe and its shards hangs on this radius, but the path of the sand
        // is in fixed numbers and would not follow a change.
        const float wide = 400;
        var globe = Solid.Lathe(
            Gilt, 26, (0, -wide * .8f), (wide * .62f, -wide * .74f), (wide * .95f, -wide * .30f), (wide, 0), (wide * .96f, 22),
            (wide * .93f, 0));
        globe.Add(Solid.Lathe(Dune, 26, (wide * .94f, -8), (wide * .6f, 30), (wide * .25f, 96), (0, 122)));
        var current = new Solid();
        for (int i = 0; i < 13; i++)
        {
            // The remainder makes the broken edge ragged without chance: shard 3 is 90 + 159 = 249
            // high, shard 4 only 90 + 42 = 132.
            float turn = i * 360f / 13, high = 90 + i * 53 % 170;
            // Two neighbours left out, with their hoops and lights, open a breach of about 55
            // degrees.
            if (i is 5 or 6) continue;
            var shard = Solid.Hull(
                Cells with { Emission = .08f }, 0, new(-88, 10, wide), new(88, 10, wide), new(i % 2 * 90 - 45, high, wide * .93f),
                new(-88, 10, wide - 9), new(88, 10, wide - 9), new(i % 2 * 90 - 45, high, wide * .91f));
            globe.Add(shard.RotY(turn), SightParts.Hoop(Gilt, 12, 4, 6).Move(0, 24, wide).RotY(turn));
            current.Add(Solid.Box(Charge, 0, 0, -26, wide + 4, 150, 8, 3).RotY(turn));
        }
        var stream = Solid.Tube(Dune, t => 76 - 50 * t, 9, Solid.Curve(4, new Vector3(170, 30, -60), new(380, 26, -150), new(500, -160, -200), new(600, -900, -200), new(800, -4400, 100)));
        var dust = new Air().Shaft(new(480, -60, -190), new(800, -4400, 100), 150, 300, new(.9f, .55f, .25f), .35f, 3);
        // The globe's near edge comes 40 before the given point, so it overlaps the end of the
        // chain instead of leaving a gap.
        var place = at + new Vector3(0, -10, wide - 40);
        room.Add(Piece.Of(globe, current, 60).Full, place)
            .Add(Mesh.ToData((SurfaceKind.Solid, Mesh.From(stream, 0)), (SurfaceKind.Glow, dust.ToMesh())), place);
        room.AddLamp(place + new Vector3(0, 260, 0), LampLight * 1.4f, 700);
    }

    /// <summary>One large bead, one small one, and the string that runs through both.</summary>
    /// <param name="large">Makes the large one, with its current, round the origin.</param>
    private static Piece Beads(Func<Solid, (Solid Frame, Mesh Glass)> large)
    {
        var (current, small) = (new Solid(), new Solid());
        // The large bead must be made before anything is moved, since this call is what fills its
        // current.
        var (frame, glass) = large(current);
        var (frameOfSmall, glassOfSmall) = Bead(Small, small, 20, 12);
        // The large bead then spans -279 to 73 and the small one 95 to 279, which leaves 22
        // between them and 11 at either end.
        var (before, behind) = (new Vector3(0, 0, -Small - 11), new Vector3(0, 0, Large + 11));
        var beads = frame.Move(before).Add(frameOfSmall.Move(behind));
        current.Move(before).Add(small.Move(behind));
        // Added after the moves and therefore centred on the origin. It is exactly one Pitch long,
        // so the strings of neighbouring pieces meet end to end.
        beads.Add(Solid.Beam(Core, new(0, 0, -Pitch / 2), new(0, 0, Pitch / 2), 26));
        foreach (float x in new[] { -24f, 24 }) current.Add(Solid.Box(Charge, 0, x, 14, 0, 5, 3, Pitch));
        return Piece.Of(beads, current, 60, finished: Mesh.Join(glass.Move(before), glassOfSmall.Move(behind)));
    }

    private static (Solid Frame, Mesh Glass) Globe(Solid current) => Bead(Large, current, 30, 20);

    /// <summary>
    /// Sizes are fractions of the radius, so one recipe serves both beads; sides and rings concern
    /// the glass alone.
    /// </summary>
    private static (Solid Frame, Mesh Glass) Bead(float radius, Solid current, int sides, int rings)
    {
        var bead = new Solid();
        // Four whole circles make eight ribs, 45 degrees apart.
        for (int i = 0; i < 4; i++) bead.Add(SightParts.Hoop(Gilt, radius * .95f, radius * .045f, 24).RotX(90).RotY(i * 45 + 22.5f));
        bead.Add(
            Solid.Lathe(
                Gilt, 22, (radius * .92f, -radius * .10f), (radius * 1.05f, -radius * .07f), (radius * 1.05f, radius * .07f),
                (radius * .92f, radius * .10f)));
        // A lantern on its crown.
        bead.Add(
            Solid.Lathe(
                Gilt, 16, (radius * .34f, radius * .86f), (radius * .34f, radius * .95f), (radius * .26f, radius * .97f),
                (radius * .22f, radius * 1.03f), (radius * .10f, radius * 1.04f)));
        bead.Add(Solid.Lathe(Lamp, 8, (radius * .10f, radius * 1.02f), (radius * .085f, radius * 1.10f), (0, radius * 1.12f)));
        for (int i = 0; i < 8; i++)
        {
            bead.Add(
                Solid.Hull(
                    i % 4 == 0 ? Red : Clay, 0, new(radius * .20f, radius * .98f, -radius * .05f),
                    new(radius * .20f, radius * .98f, radius * .05f), new(radius * .40f, radius * .90f, 0),
                    new(radius * .28f, radius * 1.05f, 0))
                .RotY(i * 45));
        }
        // Caps where the string goes in and out. They reach 1.06 of the radius, 186.6 on the large
        // bead, and so just stay within the 11 left at the end of the piece.
        foreach (float z in new[] { -1f, 1 })
        {
            bead.Add(
                Solid.Lathe(Gilt, 14, (radius * .34f, radius * .88f), (radius * .26f, radius * 1.06f), (0, radius * 1.06f)).RotX(z * 90));
        }
        // A little wider than the belt's 1.05, or the gilt would hide the light.
        current.Add(
            Solid.Lathe(Charge, 22, (radius * 1.055f, -radius * .02f), (radius * 1.055f, radius * .02f)),
            Solid.Lathe(Charge, 16, (radius * .36f, radius * .89f), (radius * .31f, radius * .92f)));
        return (bead, SandGlass.Globe(radius * .94f, sides, rings));
    }

    /// <summary>Lies along the way: one half has run empty.</summary>
    private static (Solid Frame, Mesh Glass) Hourglass(Solid current)
    {
        // Half the length, about 183. Wheels, rods and glass are all measured from it and so stay
        // together.
        const float end = Large * 1.04f;
        var frame = new Solid();
        foreach (float side in new[] { -1f, 1 })
        {
            // A wheel, so that one sees the sand through it.
            var wheel = Solid.Lathe(Hoop, 24, (134, end - 22), (160, end - 20), (168, end - 8), (158, end + 2), (136, end), (134, end - 22));
            wheel.Add(Solid.Lathe(Gilt, 14, (48, end - 24), (52, end - 4), (40, end + 8), (0, end + 8)));
            for (int i = 0; i < 6; i++) wheel.Add(Solid.Box(i % 3 == 0 ? Red : Clay, 2, 92, end - 10, 0, 96, 14, 15).RotY(i * 60 + 30));
            // Wheels are shaped lying flat round y and then tipped to either end of z; their
            // lights need the same turn.
            frame.Add(wheel.RotX(side * 90));
            current.Add(Solid.Lathe(Charge, 24, (168, end - 11), (168, end - 5)).RotX(side * 90));
        }
        frame.Add(Solid.Lathe(Clay, 18, (30, -16), (52, -12), (58, 0), (52, 12), (30, 16)).RotX(90));
        current.Add(Solid.Lathe(Charge, 18, (59, -3), (59, 3)).RotX(90));
        for (int i = 0; i < 6; i++)
        {
            // The rods lean, as if the whole had been wrung.
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / 6 + .3f);
            // Each rod ends .7 radians, about 40 degrees, further round than it starts. Its middle
            // lies 135 from the axis, well clear of the narrow waist.
            var (sinOn, cosOn) = MathF.SinCos(i * MathF.Tau / 6 + 1.0f);
            frame.Add(
                Solid.Tube(
                    i % 3 == 0 ? Red : Gilt, 7.5f, 6, new(cos * 146, sin * 146, 14 - end), new((cos + cosOn) * 72, (sin + sinOn) * 72, 0),
                    new(cosOn * 146, sinOn * 146, end - 14)));
        }
        var bulbs = SandGlass.Turned(28, 26, 30, [(112, 26 - end), (136, 40 - end), (142, 66 - end), (134, -84), (108, -58), (70, -36), (38, -18), (30, 0), (38, 18), (70, 36), (108, 58), (134, 84), (142, end - 66), (136, end - 40), (112, end - 26)]);
        // The glass is turned round y like the wheels, and must be laid along z to fit the frame.
        // The matrix wants radians, where the solids take degrees.
        return (frame, bulbs.Apply(Matrix4x4.CreateRotationX(MathF.PI / 2)));
    }

    /// <summary>What was too much for the globes goes into jars as large as a palace, fired from its own clay.</summary>
    private static (Solid Frame, Mesh Glass) Urn(Solid current)
    {
        var urn = Solid.Lathe(Jar, 22, (70, -Large), (78, -Large + 12), (62, -Large + 26), (112, -112), (146, -62), (156, -18));
        // The upper half starts at 26 and the lower one stops at -18; the hoop, from -20 to 28,
        // covers the open seam between them.
        urn.Add(Solid.Lathe(Jar, 22, (150, 26), (128, 66), (84, 104), (58, 122), (52, 146), (76, 168), (78, Large), (40, Large)));
        urn.Add(Solid.Lathe(Hoop, 22, (154, -20), (164, -16), (165, 24), (152, 28)), Solid.Lathe(Gilt, 18, (60, 118), (66, 122), (62, 132), (54, 134)));
        // Painted on its shoulders: bands, and teeth between them.
        var glaze = new Paint(0xD8BC8C, .7f, 0, .02f);
        urn.Add(Solid.Lathe(glaze, 22, (122, -99), (126, -93)), Solid.Lathe(glaze, 22, (142, -70), (147, -62)), Solid.Lathe(glaze, 22, (132, 62), (127, 70)), Solid.Lathe(glaze, 22, (101, 92), (96, 96)));
        for (int i = 0; i < 22; i++)
        {
            var tooth = new Solid();
            tooth.Faces.Add(
                new Face([new(-17, -67, 144.5f), new(17, -67, 144.5f), new(0, -94, 127)], i % 2 == 0 ? Cells : glaze, new SmoothGroup()));
            // The two base corners come in the opposite order to those of the lower tooth, because
            // this one points up: so both run the same way round and face outward.
            tooth.Faces.Add(
                new Face([new(14, 68, 128.5f), new(-14, 68, 128.5f), new(0, 92, 102)], i % 2 == 0 ? glaze : Cells, new SmoothGroup()));
            urn.Add(tooth.RotY(i * 360f / 22));
        }
        for (int i = 0; i < 11; i++) urn.Add(Solid.Prism(i % 3 == 0 ? Red : Cells, 4, 17, 10, 8, 1).RotX(90).Move(0, 4, 163).RotY(i * 360f / 11));
        foreach (float turn in new[] { 0f, 180 })
        {
            urn.Add(
                Solid.Tube(Gilt, 10, 6, Solid.Curve(3, new Vector3(60, 150, 0), new(126, 160, 0), new(160, 110, 0), new(142, 44, 0)))
                .RotY(turn));
        }
        current.Add(Solid.Lathe(Charge, 22, (166.5f, -22), (166.5f, -18)), Solid.Lathe(Charge, 22, (166.5f, 26), (166.5f, 30)));
        // All was shaped standing up; jar and lights must now be laid along the chain by the same
        // turn. Both are turned in place.
        urn.RotX(90);
        current.RotX(90);
        return (urn, Mesh.Empty);
    }

    /// <summary>Long arms full of cells, each panel turned a little more toward the light.</summary>
    private static Piece Wings()
    {
        var arm = Solid.Beam(Gilt, new(120, 0, 0), new(900, 26, 0), 16);
        for (int i = 0; i < 5; i++)
        {
            // Panels are 126 wide at steps of 142, which leaves gaps of 16, and grow shallower
            // outward, from 420 to 212.
            float x = 250 + i * 142, deep = 420 - i * 52;
            var panel = Solid.Box(Cells, 2, 0, 0, 0, 126, 6, deep);
            foreach (float z in new[] { -.5f, 0, .5f }) panel.Add(Solid.Box(Gilt, 1, 0, 2, z * (deep - 6), 130, 8, 7));
            // Tilted before it is moved, so that each panel turns about its own middle and not
            // about the chain.
            arm.Add(panel.RotZ(6 + i * 4).Move(x, 14 + i * 5, 0));
        }
        arm.Add(Solid.Prism(Red, 8, 15, 10, 26, 2).Move(908, 20, 0), Solid.Box(Beacon, 0, 908, 50, 0, 9, 9, 9));
        return Piece.Of(arm.Both(), null, 40);
    }

    /// <summary>A burning glass as wide as a town, on an arm.</summary>
    private static Piece Lens()
    {
        var lens = SightParts.Hoop(Gilt, 250, 22, 28).Add(SightParts.Hoop(Clay, 284, 11, 28));
        for (int i = 0; i < 10; i++) lens.Add(Solid.Box(i % 5 == 0 ? Red : Gilt, 3, 262, 6, 0, 60, 30, 26).RotY(i * 36));
        for (int i = 0; i < 5; i++) lens.Add(Solid.Beam(Gilt, new(60, -8, 0), new(240, 0, 0), 9).RotY(i * 72));
        lens.Add(Solid.Lathe(new Paint(0xFFC870, .9f, .1f, .16f), 20, (62, -10), (56, 8), (30, 20), (0, 24)));
        lens.Add(Solid.Beam(Clay, new(-480, -10, -60), new(-262, 0, -30), 26), Solid.Beam(Clay, new(-480, -10, 60), new(-262, 0, 30), 26));
        return Piece.Of(lens, null, 40);
    }

    /// <summary>What the glass gathers burns a line into the ground below.</summary>
    private static MeshData Ray() => new Air().Disc(Vector3.Zero, Vector3.UnitY, 236, new(1, .62f, .22f), .34f)
        .Shaft(new(0, -10, 0), new(0, -5200, 500), 210, 26, new(1, .58f, .20f), .55f, 4).ToMesh().ToData(SurfaceKind.Glow);

    /// <summary>Domes and towers on a crescent: who guards the sand is homesick.</summary>
    private static Piece Town()
    {
        var town = new Solid();
        // A fixed seed gives the same town each time. Each plot draws twice, first the radius and
        // then the height, so one more draw would alter all that come after.
        var random = new Random(17);
        for (int i = 0; i < 9; i++)
        {
            // Nine plots from -72 to 72 degrees. At this distance they stand 94 apart but are 104
            // wide, so they run into each other and leave no holes in the street.
            float turn = -72 + i * 18, far = 300;
            var plot = Solid.Box(Clay, 5, far, -22, 0, 190, 44, 104);
            plot.Add(Solid.Box(Deck, 2, far, 2, 0, 170, 6, 92));
            float radius = 26 + random.Next(22);
            plot.Add(Solid.Prism(Cabins, 12, radius, radius, 26 + random.Next(30), 1).Move(far - 34, 4, 0));
            plot.Add(Solid.Lathe(i % 3 == 1 ? Cells : Gilt, 14, (radius * 1.1f, 0), (radius * 1.05f, radius * .4f), (radius * .7f, radius * .9f), (radius * .2f, radius * 1.15f), (0, radius * 1.5f)).Move(far - 34, 40, 0));
            // Tower and stall change sides from plot to plot, each across from the other.
            plot.Add(Solid.Lathe(Clay, 8, (13, 0), (10, 90), (15, 94), (15, 104), (6, 108), (0, 132)).Move(far + 52, 4, i % 2 == 0 ? 24 : -24), Solid.Box(Lamp, 0, far + 52, 100, i % 2 == 0 ? 24 : -24, 32, 5, 5));
            plot.Add(Solid.Box(i % 2 == 0 ? Red : Pale, 1, far + 20, 12, i % 2 == 0 ? -26 : 26, 30, 16, 22));
            town.Add(plot.RotY(turn));
        }
        return Piece.Of(town.Move(-230, 0, 0), null, 40);
    }
}
