using System.Numerics;
using Tarvik.Content.Kit;
using Tarvik.Engine;
using static Tarvik.Content.Game2.Space.ChainSegments;
using static Tarvik.Content.Game2.Space.SpacePaints;

namespace Tarvik.Content.Game2.Space;

/// <summary>The world of fire is bled: its melt runs through an open channel, past moulds and hammers that make new chains of it.</summary>
internal sealed class FireChain : ICaptorChain
{
    private const float Pitch = 310;
    private const float Wide = 130;

    private static readonly Paint Melt = new(0x5A1E08, .4f, 0, .62f);
    private static readonly Paint Ember = new(0x6A1A08, .4f, .1f, .40f);
    private static readonly Paint Slag = new(0x2A2226, .35f, .1f, 0, Surfaces.Rock, 60);
    private static readonly Paint Iron = new(0x2E2A2C, .5f, .45f, 0, Surfaces.Armour, 70);
    private static readonly Vector3 Fire = new(1, .34f, .08f);

    private readonly Piece[] channel = [Channel(1), Channel(2), Channel(3)];
    private readonly Piece arch = Arch();
    private readonly Piece basin = Basin();
    private readonly Piece moulds = Moulds();
    private readonly Piece anvil = Anvil();
    private readonly MeshData hammer = Hammer();
    private readonly MeshData fall = Fall();
    private readonly MeshData sparks = Sparks();
    private readonly MeshData floe = Mesh.From(Floe(new Random(5), 46), 0, .2f).ToData();

    public void Lay(Arrangement room, in ChainSegment segment)
    {
        foreach (var piece in (Piece[])[.. channel, arch, basin, moulds, anvil]) room.FromAfar(piece.Full, piece.Plain, 1500);
        Wind(room, segment, Pitch, Wide, i => channel[i % 3].Full);
        float place = segment.Z, length = segment.Length;
        Vector3 At(float z) => Winds(z, place, Wide);
        for (float z = 760; z < length; z += 930) room.Add(arch.Full, At(z));
        for (int i = 0; i < 4; i++)
        {
            float ahead = i / 4f;
            room.AddMoving(floe, t => (At((t + ahead) % 1 * length) + new Vector3(i % 2 * 50 - 25, 6, 0), Quaternion.CreateFromAxisAngle(Vector3.UnitY, t * MathF.Tau)), 2, 24, 2600);
        }
        switch (segment.Station)
        {
            case Station.Wheels:
                room.Add(basin.Full, At(420)).AddLamp(At(420) + new Vector3(0, 120, 0), FurnaceLight * 1.6f, 620);
                foreach (float side in new[] { -1f, 1 }) room.Add(fall, At(420), side < 0 ? 180 : 0);
                break;
            case Station.Yokes:
                for (int i = 0; i < 3; i++) room.Add(moulds.Full, new(0, Axis, 260 + i * 620));
                break;
            default:
                for (int i = 0; i < 4; i++)
                {
                    float side = i % 2 == 0 ? -1 : 1, early = i * .23f;
                    var at = new Vector3(side * 430, Axis - 60, 240 + i * 290);
                    room.Add(anvil.Full, at, side < 0 ? 180 : 0).Add(sparks, at + new Vector3(0, 34, 0), reach: 2200);
                    // Slowly up, and down at once.
                    room.AddMoving(hammer, t =>
                    {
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
        var river = Solid.Tube(Melt, t => 34 - 8 * t, 8, Solid.Curve(5, new Vector3(0, -36, -30), new(0, -30, 60), new(0, -110, 210), new(0, -620, 330), new(0, -4600, 900))).Scale(3.4f, 1, 1);
        var gate = new Solid();
        for (int i = 0; i < 3; i++)
        {
            gate.Add(Solid.Hull(i == 1 ? Red : Iron, 7, new(130, -110, -150 + i * 92), new(250 + i * 30, -130, -150 + i * 92), new(130, 70 + i * 44, -150 + i * 92), new(200 + i * 30, 40 + i * 44, -150 + i * 92), new(130, -110, -76 + i * 92), new(250 + i * 30, -130, -76 + i * 92), new(130, 70 + i * 44, -76 + i * 92), new(200 + i * 30, 40 + i * 44, -76 + i * 92)));
            gate.Add(Solid.Box(Beacon, 0, 160 + i * 16, 78 + i * 44, -112 + i * 92, 12, 10, 12), Solid.Box(Cabins, 0, 190, 20, -112 + i * 92, 84, 16, 76));
        }
        var spray = new Air().Ball(new(0, -60, 190), 230, Fire, .5f, 2).Shaft(new(0, -90, 210), new(0, -4600, 900), 260, 150, Fire, .9f, 4);
        var random = new Random(4);
        for (int i = 0; i < 60; i++) spray.Mote(new(random.Next(-190, 190), random.Next(-120, 150), random.Next(120, 420)), 3 + 5 * random.NextSingle(), new(1, .55f, .18f), 2.2f);
        room.Add(Piece.Of(gate.Both(), null, 40).Full, at).Add(Mesh.ToData((SurfaceKind.Solid, Mesh.From(river, 0)), (SurfaceKind.Glow, spray.ToMesh())), at).AddLamp(at + new Vector3(0, 160, 160), FurnaceLight * 2, 760);
    }

    /// <summary>Banks with walks and lamps, and between them melt under a crust that breaks.</summary>
    private static Piece Channel(int seed)
    {
        var random = new Random(seed);
        const float half = Pitch / 2 + 12;
        var banks = new Solid();
        var current = new Solid();
        foreach (float side in new[] { -1f, 1 })
        {
            var bank = Solid.Hull(Iron, 5, new(112, -70, -half), new(150, -84, -half), new(196, 20, -half), new(116, 36, -half), new(112, -70, half), new(150, -84, half), new(196, 20, half), new(116, 36, half));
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
        banks.Add(Solid.Crate(Core, -150, -92, -half, 150, -62, half), Solid.Crate(Melt, -116, -30, -half, 116, 0, half));
        for (int i = 0; i < 13; i++) banks.Add(Floe(random, 24 + 26 * random.NextSingle()).Move((i % 3 - 1) * 66 + random.Next(-20, 20), 0, (i - 6) * 24));
        return Piece.Of(banks, current, 40);
    }

    /// <summary>A scab of cold melt, red where it broke.</summary>
    private static Solid Floe(Random random, float size)
    {
        const int corners = 7;
        var rim = new Vector3[2 * corners];
        var glow = new Vector3[2 * corners];
        for (int i = 0; i < corners; i++)
        {
            var (sin, cos) = MathF.SinCos((i + .5f * random.NextSingle()) * MathF.Tau / corners);
            float far = size * (.7f + .5f * random.NextSingle());
            rim[i] = new(cos * far, -2, sin * far * 1.3f);
            rim[i + corners] = rim[i] * .86f + new Vector3(0, 8, 0);
            glow[i] = rim[i] * 1.13f;
            glow[i + corners] = glow[i] with { Y = 2 };
        }
        return Solid.Hull(Slag, 0, rim).Add(Solid.Hull(Ember, 0, glow));
    }

    /// <summary>A bridge over the melt, with the smiths' quarters on it.</summary>
    private static Piece Arch()
    {
        var arch = new Solid();
        for (int i = 0; i < 9; i++)
        {
            float turn = -72 + i * 18;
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
        basin.Add(Solid.Lathe(Melt, 28, (338, 6), (210, 2), (60, -8), (0, -14)));
        for (int i = 0; i < 14; i++) basin.Add(Solid.Box(i % 7 == 3 ? Red : Pale, 4, 376, 34, 0, 66, 44, 44).RotY(i * 360f / 14 + 13));
        var random = new Random(9);
        for (int i = 0; i < 26; i++)
        {
            // A spiral of scabs.
            float turn = i * 31, far = 60 + i * 9.4f;
            basin.Add(Floe(random, 16 + i * .9f).Move(far, 3, 0).RotY(turn));
        }
        foreach (float turn in new[] { 45f, 135, 225, 315 })
        {
            var crane = Solid.Beam(Pale, new(440, -60, 0), new(410, 170, 0), 26).Add(Solid.Beam(Red, new(440, 166, 0), new(180, 196, 0), 18), Solid.Beam(Core, new(188, 196, 0), new(188, 60, 0), 5), Solid.Lathe(Iron, 10, (10, 0), (34, 10), (40, 44), (34, 44), (30, 20)).Move(188, 20, 0));
            basin.Add(crane.Add(Solid.Box(Beacon, 0, 414, 184, 0, 10, 10, 10)).RotY(turn));
        }
        return Piece.Of(basin, null, 50);
    }

    /// <summary>What runs over the basin's rim falls back to where it came from.</summary>
    private static MeshData Fall()
    {
        var stream = Solid.Tube(Melt, t => 46 - 34 * t, 8, Solid.Curve(4, new Vector3(350, 14, 0), new(430, 34, 0), new(500, -90, 10), new(560, -900, 90), new(700, -4200, 500)));
        var air = new Air().Shaft(new(480, -40, 0), new(700, -4200, 500), 110, 40, Fire, .8f, 3);
        return Mesh.ToData((SurfaceKind.Solid, Mesh.From(stream, 0)), (SurfaceKind.Glow, air.ToMesh()));
    }

    /// <summary>Links in their moulds, from white-hot by the channel to black at the edge.</summary>
    private static Piece Moulds()
    {
        var row = new Solid();
        (int Color, float Glow)[] heats = [(0x8A5020, .75f), (0x7A300E, .65f), (0x5A180A, .35f), (0x2E282A, 0)];
        for (int i = 0; i < heats.Length; i++)
        {
            var hot = new Paint(heats[i].Color, .45f, .2f, heats[i].Glow);
            float x = 380 + i * 168;
            var mould = Solid.Box(Iron, 5, 0, -14, 0, 156, 40, 400).Add(Solid.Box(Slag, 2, 0, 6, 0, 136, 4, 380));
            var loop = new Vector3[21];
            for (int k = 0; k < loop.Length; k++)
            {
                var (sin, cos) = MathF.SinCos(k * MathF.Tau / 20);
                loop[k] = new(cos * 42, 14, MathF.Sign(sin) * 100 + sin * 46);
            }
            mould.Add(Solid.Tube(hot, 16, 6, loop));
            foreach (float z in new[] { -196f, 196 }) mould.Add(Solid.Box(i % 2 == 0 ? Red : Pale, 2, 0, 12, z, 110, 20, 14));
            row.Add(mould.RotZ(-3 * i).Move(x, -20 - i * 8, 0));
        }
        row.Add(Solid.Crate(Core, 200, -70, -40, 980, -44, 40));
        return Piece.Of(row.Both(), null, 40);
    }

    private static Piece Anvil()
    {
        var anvil = Solid.Hull(Iron, 6, new(-120, -80, -100), new(120, -80, -100), new(-120, -80, 100), new(120, -80, 100), new(-90, 0, -80), new(90, 0, -80), new(-90, 0, 80), new(90, 0, 80));
        anvil.Add(Solid.Box(Melt, 4, 0, 16, 0, 120, 30, 90), Solid.Beam(Iron, new(-240, -60, 0), new(-110, -50, 0), 44));
        foreach (float z in new[] { -112f, 112 }) anvil.Add(Solid.Beam(Pale, new(60, -60, z), new(60, 270, z), 26), Solid.Box(Beacon, 0, 60, 288, z, 9, 9, 9));
        return Piece.Of(anvil.Add(Solid.Beam(Red, new(60, 262, -124), new(60, 262, 124), 24)), null, 40);
    }

    private static MeshData Hammer()
    {
        var head = Solid.Box(Iron, 8, 0, 30, 0, 130, 56, 110).Add(Solid.Box(Red, 3, 0, 62, 0, 100, 14, 80), Solid.Prism(Pale, 8, 20, 16, 40, 2).Move(0, 66, 0));
        return Mesh.From(head, 20, .2f).ToData();
    }

    private static MeshData Sparks()
    {
        var random = new Random(2);
        var air = new Air().Disc(Vector3.Zero, Vector3.UnitY, 150, Fire, .9f, 0, 12);
        for (int i = 0; i < 40; i++)
        {
            var (sin, cos) = MathF.SinCos(i * 2.39996f);
            float far = 70 + 150 * random.NextSingle();
            air.Mote(new(cos * far, 10 + 110 * random.NextSingle(), sin * far), 2 + 3 * random.NextSingle(), new(1, .6f, .2f), 2.4f);
        }
        return air.ToMesh().ToData(SurfaceKind.Glow);
    }
}
