/*
 * Builds a chain that is an open channel of melt, laid segment by segment, with a broken end from
 * which the melt falls. The parts are modelled once per instance; Lay repeats three channel pieces
 * along the segment, adds bridges and drifting scabs, and lets the station choose between a basin,
 * rows of moulds and hammers at their anvils. Iron and stone go through Piece as ordinary solids,
 * while hot surfaces are made by Melt and handed over finished. Scabs carry both kinds of face, so
 * Rims must part them before the solid is turned into a mesh.
 */
using System.Numerics;
using Tarvik.Content.Kit;
using Tarvik.Engine;
using static Tarvik.Content.Game2.Space.ChainSegments;
using static Tarvik.Content.Game2.Space.SpacePaints;

namespace Tarvik.Content.Game2.Space;

/// <summary>The world of fire is bled: its melt runs through an open channel, past moulds and hammers that make new chains of it.</summary>
internal sealed class FireChain : ICaptorChain
{
    /// <summary>
    /// The distance from one channel piece to the next. Channel builds each piece 12 longer at both
    /// ends, 334 in all, so neighbours overlap by 24.
    /// </summary>
    private const float Pitch = 310;
    private const float Wide = 130;

    private static readonly Paint Slag = new(0x2A2226, .35f, .1f, 0, Surfaces.Rock, 60);
    /// <summary>
    /// Also a mark: Rims takes every face with this paint out of a solid and makes melt of it. Iron
    /// painted so in the banks or the basin would go with them.
    /// </summary>
    private static readonly Paint Rim = new(0xE0500E, .3f, 0, .26f);
    private static readonly Paint Iron = new(0x2E2A2C, .5f, .45f, 0, Surfaces.Armour, 70);
    private static readonly Vector3 Fire = new(1, .34f, .08f);

    /// <summary>
    /// The seed sets the scatter of fittings and scabs, and seed - 1 is the crossing that is
    /// painted red.
    /// </summary>
    private readonly Piece[] channel = [Channel(1), Channel(2), Channel(3)];
    private readonly Piece arch = Arch();
    private readonly Piece basin = Basin();
    private readonly Piece moulds = Moulds();
    private readonly Piece anvil = Anvil();
    private readonly MeshData hammer = Hammer();
    private readonly MeshData fall = Fall();
    private readonly MeshData sparks = Sparks();
    private readonly MeshData floe = Drifting();

    public void Lay(Arrangement room, in ChainSegment segment)
    {
        foreach (var piece in (Piece[])[.. channel, arch, basin, moulds, anvil]) room.FromAfar(piece.Full, piece.Plain, 1500);
        Wind(room, segment, Pitch, Wide, i => channel[i % 3].Full);
        // The lambda and the local function below cannot capture an in parameter, so both values
        // are copied first.
        float place = segment.Z, length = segment.Length;
        Vector3 At(float z) => Winds(z, place, Wide);
        for (float z = 760; z < length; z += 930) room.Add(arch.Full, At(z));
        for (int i = 0; i < 4; i++)
        {
            // The scabs keep a quarter of the segment between them and start again at its head
            // when they reach its end. At t = .9 the one with .25 ahead has wrapped to .15 of the
            // length.
            float ahead = i / 4f;
            room.AddMoving(floe, t => (At((t + ahead) % 1 * length) + new Vector3(i % 2 * 50 - 25, 6, 0), Quaternion.CreateFromAxisAngle(Vector3.UnitY, t * MathF.Tau)), 2, 24, 2600);
        }
        switch (segment.Station)
        {
            case Station.Wheels:
                room.Add(basin.Full, At(420)).AddLamp(At(420) + new Vector3(0, 120, 0), FurnaceLight * 1.6f, 620);
                // The fall is modelled to the right; the half turn gives the one on the left.
                foreach (float side in new[] { -1f, 1 }) room.Add(fall, At(420), side < 0 ? 180 : 0);
                break;
            case Station.Yokes:
                // These stand on the straight axis and do not follow the channel's bends, unlike
                // what is placed by At.
                for (int i = 0; i < 3; i++) room.Add(moulds.Full, new(0, Axis, 260 + i * 620));
                break;
            default:
                for (int i = 0; i < 4; i++)
                {
                    float side = i % 2 == 0 ? -1 : 1, early = i * .23f;
                    // The anvil's arm reaches 240 inwards from its middle, so from 430 it ends at
                    // 190, by the outer edge of the bank. The left one is turned half round to
                    // point inwards too.
                    var at = new Vector3(side * 430, Axis - 60, 240 + i * 290);
                    room.Add(anvil.Full, at, side < 0 ? 180 : 0).Add(sparks, at + new Vector3(0, 34, 0), reach: 2200);
                    // Slowly up, and down at once.
                    room.AddMoving(hammer, t =>
                    {
                        // The lift takes .8 of the beat and the blow .2, and both give full height
                        // at .8, so the path has no step. At .4 and again at .9 the hammer is
                        // halfway, 109 above the anvil's place.
                        float beat = (t + early) % 1;
                        return (at + new Vector3(0, 44 + 130 * (beat < .8f ? beat / .8f : (1 - beat) * 5), 0), Quaternion.Identity);
                    }, 24, 10);
                }
                break;
        }
    }

    /// <summary>The channel breaks off, and the river falls all the way back to its world.</summary>
    public void End(Arrangement room, Vector3 at)
    {
        at = at with { X = Winds(at.Z, 33970, Wide).X };
        var river = Solid.Tube(Slag, t => 34 - 8 * t, 8, Solid.Curve(5, new Vector3(0, -36, -30), new(0, -30, 60), new(0, -110, 210), new(0, -620, 330), new(0, -4600, 900))).Scale(3.4f, 1, 1);
        var gate = new Solid();
        // Only the right half is built here, and Both adds the left below. Each of the three
        // frames stands 92 further on, 30 wider and 44 higher than the last.
        for (int i = 0; i < 3; i++)
        {
            gate.Add(Solid.Hull(i == 1 ? Red : Iron, 7, new(130, -110, -150 + i * 92), new(250 + i * 30, -130, -150 + i * 92), new(130, 70 + i * 44, -150 + i * 92), new(200 + i * 30, 40 + i * 44, -150 + i * 92), new(130, -110, -76 + i * 92), new(250 + i * 30, -130, -76 + i * 92), new(130, 70 + i * 44, -76 + i * 92), new(200 + i * 30, 40 + i * 44, -76 + i * 92)));
            gate.Add(Solid.Box(Beacon, 0, 160 + i * 16, 78 + i * 44, -112 + i * 92, 12, 10, 12), Solid.Box(Cabins, 0, 190, 20, -112 + i * 92, 84, 16, 76));
        }
        var spray = new Air().Ball(new(0, -60, 190), 230, Fire, .5f, 2).Shaft(new(0, -90, 210), new(0, -4600, 900), 260, 150, Fire, .9f, 4);
        // A fixed seed scatters the motes alike in every build.
        var random = new Random(4);
        for (int i = 0; i < 60; i++)
        {
            spray.Mote(
                new(random.Next(-190, 190), random.Next(-120, 150), random.Next(120, 420)), 3 + 5 * random.NextSingle(), new(1, .55f, .18f),
                2.2f);
        }
        room.Add(Piece.Of(gate.Both(), null, 40).Full, at)
            .Add(Mesh.ToData((SurfaceKind.Solid, Melt.Stream(river)), (SurfaceKind.Glow, spray.ToMesh())), at)
            .AddLamp(at + new Vector3(0, 160, 160), FurnaceLight * 2, 760);
    }

    /// <summary>Banks with walks and lamps, and between them melt under a crust that breaks.</summary>
    private static Piece Channel(int seed)
    {
        // One sequence serves both banks and then the scabs, so the two sides differ. An extra
        // draw anywhere changes all that is drawn after it.
        var random = new Random(seed);
        const float half = Pitch / 2 + 12;
        var banks = new Solid();
        var current = new Solid();
        foreach (float side in new[] { -1f, 1 })
        {
            var bank = Solid.Hull(
                Iron, 5, new(112, -70, -half), new(150, -84, -half), new(196, 20, -half), new(116, 36, -half), new(112, -70, half),
                new(150, -84, half), new(196, 20, half), new(116, 36, half));
            for (int i = 0; i < 3; i++)
            {
                float z = (i - 1) * 100;
                bank.Add(Solid.Hull(i == seed - 1 ? Red : Pale, 3, new(108, 20, z - 15), new(112, 52, z - 15), new(150, 46, z - 15), new(206, 12, z - 15), new(190, -20, z - 15), new(108, 20, z + 15), new(112, 52, z + 15), new(150, 46, z + 15), new(206, 12, z + 15), new(190, -20, z + 15)));
                bank.Add(Fittings.Any(random, 34, 62).RotZ(-11).Move(154, 30, z + 50));
            }
            bank.Add(Solid.Box(Lamp, 0, 170, 42, 0, 6, 8, 6));
            banks.Add(side < 0 ? bank.Mirrored() : bank);
            current.Add(Solid.Box(Charge, 0, side * 200, 15, 0, 6, 4, 2 * half));
        }
        banks.Add(Solid.Crate(Core, -150, -92, -half, 150, -62, half));
        for (int i = 0; i < 13; i++)
        {
            // Large where it lies still, under the banks; in the middle the stream has torn it to bits.
            int lane = i % 3 - 1;
            // The thirteen centres run from z -144 to 144, which keeps them inside the piece's own
            // half length of 167.
            banks.Add(
                Floe(random, lane == 0 ? 12 + 14 * random.NextSingle() : 26 + 24 * random.NextSingle())
                .Move(lane * 76 + random.Next(-16, 16), 0, (i - 6) * 24));
        }
        var river = Melt.Of(Flat(116, half), 36, (p, _) =>
        {
            // All channels are alike where they meet.
            float own = 1 - MathF.Pow(p.Z / half, 4), across = p.X / 116;
            // The weight own is 1 in the middle and 0 at both ends; halfway out it is still .94.
            // The second noise leaves out seed and z, so at its ends every piece shows the same
            // pattern across.
            float swirl = own * SpatialNoise.Layers(p.X / 34, seed * 7, p.Z / 120, 2) + (1 - own) * SpatialNoise.Layers(p.X / 34, 0, 0, 2);
            // Hottest along the middle: the square takes .34 off at either bank, which leaves .24
            // there before the swirl.
            return .58f - .34f * across * across + .60f * swirl;
        });
        // Rims strips the glowing faces from banks while the arguments are evaluated, so they are
        // gone when Piece.Of gets to work on it.
        return Piece.Of(banks, current, 40, finished: Mesh.Join(river, Rims(banks)));
    }

    private static MeshData Drifting()
    {
        // The order counts: Rims takes its faces out of the scab first, and Mesh.From then sees
        // only the slag. The other way round the glowing faces would be in both meshes.
        var floe = Floe(new Random(5), 46);
        return Mesh.Join(Rims(floe), Mesh.From(floe, 0, .2f)).ToData();
    }

    private static Solid Flat(float half, float length)
    {
        // Neighbours overlap: where one ends it lies above the next, or both would flicker.
        const float lift = .8f;
        var sheet = new Solid();
        // Both parameters are half measures. The sheet slopes from .8 at its front to -.8 at its
        // back, which keeps overlapping neighbours about 1.5 apart in height.
        sheet.Faces.Add(
            new Face(
                [new(-half, lift, length), new(half, lift, length), new(half, -lift, -length), new(-half, -lift, -length)], Rim,
                new SmoothGroup()));
        return sheet;
    }

    /// <summary>A scab of cold melt that still glows where it broke.</summary>
    private static Solid Floe(Random random, float size)
    {
        const int corners = 7;
        var rim = new Vector3[2 * corners];
        var glow = new Vector3[2 * corners];
        for (int i = 0; i < corners; i++)
        {
            // The jitter is less than half a step, so the corners keep their order round the scab
            // and the glowing band cannot cross itself.
            var (sin, cos) = MathF.SinCos((i + .5f * random.NextSingle()) * MathF.Tau / corners);
            float far = size * (.7f + .5f * random.NextSingle());
            rim[i] = new(cos * far, -2, sin * far * 1.3f);
            rim[i + corners] = rim[i] * .86f + new Vector3(0, 8, 0);
            // A margin that still glows, from the scab's foot down to the melt.
            glow[i] = (rim[i] * 1.16f) with { Y = .5f };
            // The scab has drawn in to about .92 of its foot at this height, so at .98 the band
            // stays just outside the slag.
            glow[i + corners] = (rim[i] * .98f) with { Y = 3 };
        }
        var floe = Solid.Hull(Slag, 0, rim);
        var broken = new SmoothGroup();
        for (int i = 0; i < corners; i++)
        {
            int next = (i + 1) % corners;
            floe.Faces.Add(new Face([glow[i], glow[i + corners], glow[next + corners], glow[next]], Rim, broken));
        }
        return floe;
    }

    /// <summary>Takes the glowing rims out of what is made of scabs.</summary>
    private static Mesh Rims(Solid scabs)
    {
        var rims = new Solid();
        // AddRange runs the query at once, so the faces are copied before the next line removes
        // them. The solid passed in is changed: a second call would find none.
        rims.Faces.AddRange(scabs.Faces.Where(f => f.Paint == Rim));
        scabs.Faces.RemoveAll(f => f.Paint == Rim);
        return Melt.Of(rims, 0, (p, n) => .60f + .16f * SpatialNoise.At(p / 60));
    }

    /// <summary>A bridge over the melt, with the smiths' quarters on it.</summary>
    private static Piece Arch()
    {
        var arch = new Solid();
        for (int i = 0; i < 9; i++)
        {
            float turn = -72 + i * 18;
            // Blocks are set at radius 214, turned into place and lowered by 40. The outermost, at
            // 72 degrees, come to about 204 from the middle, so the bridge stands on the banks.
            arch.Add(Solid.Box(i % 4 == 0 ? Red : Iron, 4, 0, 214, 0, 74, 34, 92).Add(Solid.Box(Cabins, 0, 0, 222, 0, 60, 10, 95)).RotZ(turn).Move(0, -40, 0));
        }
        arch.Add(Solid.Box(Cabins, 4, 0, 202, 0, 90, 26, 60), Solid.Lathe(Pale, 10, (17, 0), (12, 46), (15, 50), (9, 50), (7, 30)).Move(30, 210, 12), Solid.Box(Beacon, 0, -36, 220, 0, 7, 9, 7));
        // Flat enough for the carrier to pass above it.
        return Piece.Of(arch.Scale(1, .5f, 1), null, 40);
    }

    /// <summary>Here the channel widens to a lake, in which a whirl turns, and runs over.</summary>
    private static Piece Basin()
    {
        var basin = Solid.Lathe(Iron, 28, (190, -170), (300, -90), (392, 8), (400, 40), (372, 48), (340, 20), (336, 2));
        var lake = Melt.Of(Solid.Lathe(Rim, 28, (338, 6), (210, 2), (60, -8), (0, -14)), 70, (p, _) =>
        {
            // Drawn out along the whirl.
            float far = new Vector2(p.X, p.Z).Length(), turn = MathF.Atan2(p.Z, p.X) - far / 90;
            // Subtracting far / 90 from the angle winds the pattern into a spiral. The angle goes
            // in as cosine and sine because atan2 jumps from pi to -pi, which would leave a seam
            // across the lake.
            return .80f - far / 560 + .55f * SpatialNoise.At(3 * MathF.Cos(turn), far / 130, 3 * MathF.Sin(turn));
        });
        for (int i = 0; i < 14; i++) basin.Add(Solid.Box(i % 7 == 3 ? Red : Pale, 4, 376, 34, 0, 66, 44, 44).RotY(i * 360f / 14 + 13));
        var random = new Random(9);
        for (int i = 0; i < 26; i++)
        {
            // A spiral of scabs.
            float turn = i * 31, far = 60 + i * 9.4f;
            basin.Add(Floe(random, 16 + i * .9f).Move(far, 3, 0).RotY(turn));
        }
        // The cranes stand on the diagonals, clear of the channel along z and of the falls along
        // x.
        foreach (float turn in new[] { 45f, 135, 225, 315 })
        {
            var crane = Solid.Beam(Pale, new(440, -60, 0), new(410, 170, 0), 26).Add(Solid.Beam(Red, new(440, 166, 0), new(180, 196, 0), 18), Solid.Beam(Core, new(188, 196, 0), new(188, 60, 0), 5), Solid.Lathe(Iron, 10, (10, 0), (34, 10), (40, 44), (34, 44), (30, 20)).Move(188, 20, 0));
            basin.Add(crane.Add(Solid.Box(Beacon, 0, 414, 184, 0, 10, 10, 10)).RotY(turn));
        }
        return Piece.Of(
            basin, null, 50, finished: Mesh.Join(lake, Rims(basin)), haze: new Air().Disc(new(0, 60, 0), Vector3.UnitY, 400, Fire, .5f));
    }

    /// <summary>What runs over the basin's rim falls back to where it came from.</summary>
    private static MeshData Fall()
    {
        // The tube and the glow around it end at the same point; move one and the other must
        // follow.
        var stream = Solid.Tube(Rim, t => 46 - 34 * t, 8, Solid.Curve(4, new Vector3(350, 14, 0), new(430, 34, 0), new(500, -90, 10), new(560, -900, 90), new(700, -4200, 500)));
        var air = new Air().Shaft(new(480, -40, 0), new(700, -4200, 500), 110, 40, Fire, .8f, 3);
        return Mesh.ToData((SurfaceKind.Solid, Melt.Stream(stream)), (SurfaceKind.Glow, air.ToMesh()));
    }

    /// <summary>Lengths of new chain in their moulds, from white-hot by the channel to black at the edge.</summary>
    private static Piece Moulds()
    {
        var row = new Solid();
        var hot = new List<Mesh>();
        var haze = new Air();
        float[] heats = [.88f, .62f, .36f, 0];
        for (int i = 0; i < heats.Length; i++)
        {
            // Mould and chain pass through the same placing, so they stay together as each row
            // lies 168 further out, 8 lower and 3 degrees steeper.
            Solid Place(Solid part) => part.RotZ(-3 * i).Move(380 + i * 168, -20 - i * 8, 0);
            var mould = Solid.Box(Iron, 5, 0, -14, 0, 156, 40, 400).Add(Solid.Box(Slag, 2, 0, 6, 0, 136, 4, 380));
            foreach (float z in new[] { -196f, 196 }) mould.Add(Solid.Box(i % 2 == 0 ? Red : Pale, 2, 0, 12, z, 110, 20, 14));
            foreach (float x in new[] { -73f, 73 }) mould.Add(Solid.Box(Iron, 3, x, 12, 0, 12, 16, 384));
            var chain = Place(NewChain());
            row.Add(Place(mould));
            // The cold chain joins the ordinary solids and gets its mirror image from row.Both()
            // at the end. The hot ones are meshes by then and miss that step, so they are mirrored
            // before casting.
            if (heats[i] == 0)
            {
                row.Add(chain);
                continue;
            }
            hot.Add(Melt.Cast(chain.Both(), heats[i]));
            foreach (float side in new[] { -1f, 1 })
                haze.Disc(new(side * (380 + i * 168), 30, 0), Vector3.UnitY, 200, Fire, .6f * heats[i], 0, 12);
        }
        row.Add(Solid.Crate(Core, 200, -70, -40, 980, -44, 40));
        return Piece.Of(row.Both(), null, 40, finished: Mesh.Join(hot), haze: haze);
    }

    /// <summary>Four links with a stud across each, flat and upright by turns, half sunk in the sand that they were cast in.</summary>
    private static Solid NewChain()
    {
        // The pitch equals the opening inside a link, 130 - 48 = 82, so neighbouring links just
        // touch. Four of them measure 3 * 82 + 130 = 376, which fits the sand's 380.
        const float thick = 12, half = 65, wide = 42, pitch = 2 * half - 4 * thick;
        const int steps = 14;
        var chain = new Solid();
        for (int i = 0; i < 4; i++)
        {
            var loop = new Vector3[steps + 1];
            for (int k = 0; k <= steps; k++)
            {
                // The half step keeps every corner off sin = 0, where Sign would give 0 and pull
                // the corner to the link's middle. The last k repeats the first point to close the
                // loop.
                var (sin, cos) = MathF.SinCos((k + .5f) * MathF.Tau / steps);
                loop[k] = new(cos * (wide - thick), 0, MathF.Sign(sin) * (half - wide) + sin * (wide - thick));
            }
            var link = Solid.Tube(Iron, thick, 5, loop)
                .Add(Solid.Beam(Iron, new(thick - wide, 0, 0), new(wide - thick, 0, 0), 1.3f * thick));
            chain.Add((i % 2 == 0 ? link : link.RotZ(90)).Move(0, 16, (i - 1.5f) * pitch));
        }
        return chain;
    }

    private static Piece Anvil()
    {
        var anvil = Solid.Hull(Iron, 6, new(-120, -80, -100), new(120, -80, -100), new(-120, -80, 100), new(120, -80, 100), new(-90, 0, -80), new(90, 0, -80), new(-90, 0, 80), new(90, 0, 80));
        anvil.Add(Solid.Beam(Iron, new(-240, -60, 0), new(-110, -50, 0), 44));
        foreach (float z in new[] { -112f, 112 })
            anvil.Add(Solid.Beam(Pale, new(60, -60, z), new(60, 270, z), 26), Solid.Box(Beacon, 0, 60, 288, z, 9, 9, 9));
        var block = Melt.Cast(Solid.Box(Rim, 4, 0, 16, 0, 120, 30, 90), .8f, 40);
        // The glowing block is cast already, so it goes in as finished and not among the iron.
        return Piece.Of(anvil.Add(Solid.Beam(Red, new(60, 262, -124), new(60, 262, 124), 24)), null, 40, finished: block);
    }

    private static MeshData Hammer()
    {
        // The head begins just above its own origin, so the height that Lay gives is nearly that
        // of its striking face.
        var head = Solid.Box(Iron, 8, 0, 30, 0, 130, 56, 110).Add(Solid.Box(Red, 3, 0, 62, 0, 100, 14, 80), Solid.Prism(Pale, 8, 20, 16, 40, 2).Move(0, 66, 0));
        return Mesh.From(head, 20, .2f).ToData();
    }

    private static MeshData Sparks()
    {
        var random = new Random(2);
        var air = new Air().Disc(Vector3.Zero, Vector3.UnitY, 150, Fire, .9f, 0, 12);
        for (int i = 0; i < 40; i++)
        {
            // Each mote lies about 137.5 degrees further round than the last, so forty of them
            // spread round the anvil without forming rows.
            var (sin, cos) = MathF.SinCos(i * 2.39996f);
            float far = 70 + 150 * random.NextSingle();
            air.Mote(new(cos * far, 10 + 110 * random.NextSingle(), sin * far), 2 + 3 * random.NextSingle(), new(1, .6f, .2f), 2.4f);
        }
        return air.ToMesh().ToData(SurfaceKind.Glow);
    }
}
