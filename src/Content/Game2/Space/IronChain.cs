/*
 * Lays out the iron chain round the frozen world, one segment at a time, and closes it with a
 * great lock. The meshes are built once with the object and then only placed, so Lay can run for
 * many segments from the same set. Lay puts down the links, then what belongs to the segment's
 * station, then frost and tugs; End reuses the tethers and rime. Positions in Lay are measured
 * from the segment's own start at z = 0, while End works from the point it is given.
 */
using System.Numerics;
using Tarvik.Content.Kit;
using Tarvik.Engine;
using static Tarvik.Content.Game2.Space.ChainSegments;
using static Tarvik.Content.Game2.Space.SpacePaints;

namespace Tarvik.Content.Game2.Space;

/// <summary>The frozen world lies in iron. Links are stretched a little, so that the chain never shows a joint.</summary>
internal sealed class IronChain : ICaptorChain
{
    /// <summary>It has been wound up: no two links lie level, and one looks through all of them.</summary>
    private const float Twist = 24;

    private readonly Piece[] links = [ChainLink.Build(3), ChainLink.Build(4), ChainLink.Build(5)];
    private readonly Piece wheel = TensionWheel.Wheel();
    private readonly Piece bridge = TensionWheel.Bridge();
    private readonly MeshData tethers = TensionWheel.Tethers();
    private readonly Piece yoke = Yoke.Build();
    private readonly Piece quay = Quay.Build();
    private readonly MeshData tug = Quay.Tug();
    private readonly MeshData post = Searchlight.Post();
    private readonly MeshData lamp = Searchlight.Lamp();
    private readonly MeshData[] rime = [Rime(1), Rime(2), Rime(3)];
    private readonly MeshData frost = Searchlight.Frost(3, 900);

    public void Lay(Arrangement room, in ChainSegment segment)
    {
        // Pairs each detailed mesh with its plain form for distances from 1500. The pairing goes
        // by the Full mesh, which is the one placed further down.
        foreach (var piece in (Piece[])[.. links, wheel, bridge, yoke, quay]) room.FromAfar(piece.Full, piece.Plain, 1500);
        // The stretch back to the neighbour is laid apart from the segment proper, so that a joint
        // falls exactly on z = 0. With Before at 0 this call does nothing.
        AddLinks(room, -segment.Before, 0);
        AddLinks(room, 0, segment.Length);
        // Quay is handled by default, so a new Station value would get a quay too until it has a
        // case of its own.
        switch (segment.Station)
        {
            case Station.Wheels:
                AddWheels(room, 420);
                break;
            case Station.Yokes:
                AddYokes(room, segment.Length);
                break;
            default:
                room.Add(quay.Full, new(0, Axis, 520));
                AddGuard(room, new(-304, Axis - 40, 210), 40);
                AddGuard(room, new(304, Axis - 40, 830), -140);
                break;
        }
        for (float z = 0; z < segment.Length; z += 900) room.Add(frost, new(0, Axis, z), reach: 2200);
        AddTugs(room, segment.Length);
    }

    /// <summary>The lock, with ropes to the ground of the world.</summary>
    public void End(Arrangement room, Vector3 at)
    {
        var body = Solid.Lathe(Hull, 26, (0, -80), (300, -74), (336, -50), (336, 36), (300, 62), (212, 70), (206, 52), (0, 56));
        // Lit parts are kept out of the body because Piece.Of takes them separately. They lie at
        // heights of 57 to 59, just above the lock's face, which would hide them if they sank
        // below about 56.
        var current = new Solid();
        for (int i = 0; i < 13; i++)
        {
            // Thirteen teeth stand about 27.7 degrees apart. The deck plates add 14, roughly half
            // of that, and so sit between teeth.
            float turn = i * 360f / 13;
            body.Add(Solid.Hull(i % 4 == 0 ? Red : Pale, 5, new(-38, -60, 312), new(38, -60, 312), new(-38, 50, 312), new(38, 50, 312), new(-26, -34, 372), new(26, -34, 372), new(-26, 22, 372), new(26, 22, 372)).RotY(turn));
            current.Add(Solid.Box(Charge, 0, 0, 57, 180, 74, 2, 9).RotY(turn));
            if (i % 2 == 0) body.Add(Solid.Box(Deck, 4, 0, 62, 130, 44, 16, 74).RotY(turn + 14));
        }
        // The keyhole.
        current.Add(Solid.Lathe(Charge, 18, (46, 59), (0, 59)), Solid.Hull(Charge, 0, new(-12, 58, 0), new(12, 58, 0), new(-30, 58, -120), new(30, 58, -120), new(0, 59, -60)));
        // The lock's middle is 330 beyond the given point and its body has a radius of 336, so its
        // near edge just covers the end of the chain.
        room.Add(Piece.Of(body, current, 50).Full, at + new Vector3(0, 20, 330)).Add(tethers, at + new Vector3(0, -40, 330));
        for (int i = 0; i < 5; i++)
        {
            // The offset is turned first and moved by 330 afterwards, which rings the ice round
            // the lock and not round the given point.
            room.Add(
                rime[i % 3],
                at + Vector3.Transform(new Vector3(0, -90, 400), Quaternion.CreateFromAxisAngle(Vector3.UnitY, 1.1f * i + .6f))
                + new Vector3(0, 0, 330),
                i * 80, .6f);
        }
    }

    /// <summary>An even number, so that flat and upright links go on taking turns in the next segment.</summary>
    private void AddLinks(Arrangement room, float from, float to)
    {
        if (to <= from) return;
        // Rounds to whole pairs, with one pair as the least, and then fits the step to the span. A
        // span of 7.3 pitches gives 8 links squeezed to .91 of their length; one of 5 pitches
        // gives 4 links stretched to 1.25, because a half rounds to the even number.
        int count = Math.Max(2, 2 * (int)MathF.Round((to - from) / ChainLink.Pitch / 2));
        float step = (to - from) / count;
        for (int i = 0; i < count; i++)
        {
            var turn = Quaternion.CreateFromAxisAngle(Vector3.UnitZ, (i % 2 * 90 + Twist) * MathF.PI / 180);
            var at = new Vector3(0, Axis, from + (i + .5f) * step);
            room.Add(links[i * 2 % 3].Full, at, turn, new(1, 1, step / ChainLink.Pitch));
            // Rime sits at the far joint of each link, the last at the end of the span. The joint
            // at the start is left to the stretch before it.
            room.Add(rime[i % 3], at + new Vector3(0, 0, step / 2), i * 137 % 360, 1, 2400);
        }
    }

    /// <summary>Where two links meet, ice has grown out of them.</summary>
    private static MeshData Rime(int seed)
    {
        var ice = new Paint(0x5A8CB0, .88f, .15f, .03f, Surfaces.Ice, 70);
        // A fixed seed grows the same thorns every time. Height and width draw from it in turn, so
        // reordering the draws changes the shapes.
        var random = new Random(seed);
        var mesh = Skin.Boulder(ice, seed, new Vector3(96, 62, 120), 1).ToMesh();
        var thorns = new Solid();
        for (int i = 0; i < 9; i++)
        {
            // Later thorns lean further, from 14 to about 73 degrees, and their random extra
            // height shrinks, so tall ones stand in the middle and short ones lie at the edge.
            float turn = i * 137.5f, lean = 14 + 66 * i / 9f, high = 120 + 130 * random.NextSingle() * (1 - i / 15f), wide = 15 + 15 * random.NextSingle();
            thorns.Add(
                Solid.Lathe(i % 4 == 1 ? ice.In(0x9CC4DC) : ice, 5, (wide * .8f, 0), (wide, high * .62f), (0, high)).Move(0, 22, 0)
                .RotX(lean).RotY(turn));
        }
        return SightParts.Finish(50, null, mesh, Mesh.From(thorns, 0, .2f));
    }

    private void AddWheels(Arrangement room, float z)
    {
        foreach (float side in new[] { -1f, 1 })
        {
            var at = new Vector3(side * (TensionWheel.Radius + 92), Axis - 14, z);
            // The side's sign makes the two wheels turn against each other. One whole turn over t
            // brings the motion back to its start without a jump.
            room.AddMoving(wheel.Full, t => (at, Quaternion.CreateFromAxisAngle(Vector3.UnitY, side * t * MathF.Tau)), 1, 24);
        }
        AddGuard(room, new(-440, Axis - 50, z + 90), 60);
        AddGuard(room, new(440, Axis - 50, z - 90), -120);
        room.Add(bridge.Full, new(0, Axis - 40, z)).Add(tethers, new(0, Axis - 40, z));
    }

    private void AddYokes(Arrangement room, float length)
    {
        // Yokes stop 300 short of the end. A length of 2000 gets them at 200, 820 and 1440; a
        // length of 500 or less gets none.
        for (float z = 200; z < length - 300; z += 620) room.Add(yoke.Full, new(0, Axis, z));
        room.Add(tethers, new(0, Axis - 40, 200));
    }

    /// <param name="turn">Where its light points in the middle of its sweep.</param>
    private void AddGuard(Arrangement room, Vector3 at, float turn)
    {
        room.Add(post, at).AddLamp(at + new Vector3(0, 70, 0), LampLight * 1.3f, 240);
        room.AddMoving(lamp, t =>
        {
            // Swings 34 degrees to either side in a sine, slowing at the ends: a turn of 40 sweeps
            // from 6 to 74. Yaw is in degrees until converted below, but the pitch of .07 is
            // already in radians.
            float yaw = turn + 34 * MathF.Sin(t * MathF.Tau);
            return (at + new Vector3(0, 42, 0), Quaternion.CreateFromYawPitchRoll(yaw * MathF.PI / 180, .07f, 0));
        }, 6, 16, 2600);
    }

    /// <summary>They go about their work beside and below the chain, and never above it.</summary>
    private void AddTugs(Arrangement room, float length)
    {
        for (int i = 0; i < 3; i++)
        {
            float side = i % 2 == 0 ? 1 : -1, far = 270 + i * 90, low = -110 - i * 70;
            room.AddMoving(tug, t =>
            {
                // The way falls from 1 to 0 and rises again, so a tug starts at the far end,
                // reaches 150 at t = .5 and returns. For a length of 2000 that is 1850, 150, 1850.
                // The heading flips at the same moment, which only fits the motion while length is
                // above 300.
                float way = MathF.Abs(t * 2 - 1), z = 150 + way * (length - 300);
                return (new(side * far, low, z), Quaternion.CreateFromAxisAngle(Vector3.UnitY, t < .5f ? MathF.PI : 0));
            }, 1, 30);
        }
    }
}
