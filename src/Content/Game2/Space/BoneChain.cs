/*
 * Builds one of the chains as a spine, laid out segment by segment, with a head at its end. The
 * vertebrae, heart, fin, link and yoke are modelled once per instance, and Lay only places them.
 * Lay winds the vertebrae along the segment and then lets the segment's station choose what else
 * hangs there: a beating heart, three pairs of fins, or yokes with chains. End builds the head on
 * the spot and sets it where the spine's winding has brought it. Lay and End must wind by the same
 * width, or the parts leave the spine.
 */
using System.Numerics;
using Tarvik.Content.Kit;
using static Tarvik.Content.Game2.Space.ChainSegments;
using static Tarvik.Content.Game2.Space.SpacePaints;

namespace Tarvik.Content.Game2.Space;

/// <summary>
/// Round the last world lies something that was alive, or still is: a spine with ribs and fins, which iron holds down here and there.
/// </summary>
internal sealed class BoneChain : ICaptorChain
{
    private const float Pitch = 250;
    /// <summary>
    /// Goes to Wind for the spine and to Winds for whatever is fixed to it. A different value in
    /// one place would set hearts, fins or head beside the bones.
    /// </summary>
    private const float Wide = 170;

    private static readonly Paint Bone = new(0x5A5074, .55f, .05f, 0, Surfaces.Bellows, 60);
    private static readonly Paint Flesh = new(0x38205A, .75f, .1f, .02f, Surfaces.Coral, 70);
    private static readonly Paint Fin = new(0x1E4470, .8f, .15f, .04f, Surfaces.Comb, 90);
    private static readonly Paint Shine = new(0x48B890, .6f, 0, .5f);
    private static readonly Vector3 Teal = new(.2f, 1, .65f);

    /// <summary>
    /// The index is the kind, and Lay alternates the two by i % 2.
    /// </summary>
    private readonly Piece[] spine = [Vertebra(0), Vertebra(1)];
    private readonly Piece heart = Heart();
    private readonly Piece fin = MakeFin();
    private readonly Piece link = ChainLink.Build(3);
    private readonly Piece yoke = Yoke.Build();

    public void Lay(Arrangement room, in ChainSegment segment)
    {
        // The list holds the pieces for all stations, also those that this segment's station does
        // not place.
        foreach (var piece in (Piece[])[.. spine, heart, fin, link, yoke]) room.FromAfar(piece.Full, piece.Plain, 1500);
        Wind(room, segment, Pitch, Wide, i => spine[i % 2].Full);
        // Copied out because a local function cannot capture an in parameter.
        float place = segment.Z;
        Vector3 At(float z) => Winds(z, place, Wide);
        switch (segment.Station)
        {
            // The heart swings between y -2 and 42 about its place, and its tilt runs a quarter of
            // a cycle ahead of the rise. Both are back where they began at t = 1, so the loop has
            // no jump.
            case Station.Wheels:
                // It still beats.
                room.AddMoving(heart.Full, t => (At(430) + new Vector3(0, 20 + 22 * MathF.Sin(t * MathF.Tau), 0), Quaternion.CreateFromAxisAngle(Vector3.UnitZ, .06f * MathF.Cos(t * MathF.Tau))), 20, 8);
                room.AddLamp(At(430) + new Vector3(0, 260, 0), Teal * 1.5f, 640);
                break;
            case Station.Yokes:
                for (int i = 0; i < 3; i++)
                {
                    // Each pair runs .12 of a cycle ahead of the one before, so a wave passes
                    // along the body. The lambdas below hold early and z, which are new in each
                    // turn, and not i, which all turns share.
                    float early = i * .12f, z = 300 + i * 620;
                    foreach (float side in new[] { -1f, 1 })
                    {
                        // The fin is modelled to the right only. Half a turn about y carries it to
                        // the left, which reverses its z as well.
                        var turn = side < 0 ? Quaternion.CreateFromAxisAngle(Vector3.UnitY, MathF.PI) : Quaternion.Identity;
                        // The product turns the fin first and beats it afterwards, about the
                        // room's z axis. The factor side makes left and right rise together,
                        // between -.12 and .22 radians.
                        room.AddMoving(fin.Full, t => (At(z), Quaternion.CreateFromAxisAngle(Vector3.UnitZ, side * (.05f + .17f * MathF.Sin((t + early) * MathF.Tau))) * turn), 10, 12);
                    }
                }
                break;
            default:
                room.Add(yoke.Full, At(360)).Add(yoke.Full, At(980));
                for (int i = 0; i < 6; i++)
                {
                    // Even i go left from the first yoke, odd i right from the second, three links
                    // each at 380, 780 and 1180 from the middle.
                    float side = i % 2 == 0 ? -1 : 1, far = 380 + i / 2 * 400;
                    // Read from the last factor to the first: every second link rolls a quarter
                    // turn about its own length, then all are laid along x, then tilted down and
                    // outwards. The tilt of .42 matches the drop of .45 per unit below, since
                    // atan(.45) is about .42; change them together.
                    var lies = Quaternion.CreateFromAxisAngle(Vector3.UnitZ, -side * .42f)
                        * Quaternion.CreateFromAxisAngle(Vector3.UnitY, MathF.PI / 2)
                        * Quaternion.CreateFromAxisAngle(Vector3.UnitZ, i / 2 % 2 * MathF.PI / 2);
                    room.Add(
                        link.Full, At(i % 2 == 0 ? 360 : 980) + new Vector3(side * far, -40 - .45f * (far - 380), 0), lies, Vector3.One);
                }
                break;
        }
    }

    /// <summary>Its head. It looks up.</summary>
    public void End(Arrangement room, Vector3 at)
    {
        // Only X is replaced, so the head meets the bend of the spine; height and z stay the
        // caller's.
        at = at with { X = Winds(at.Z, 33970, Wide).X };
        var head = Solid.Lathe(Bone, 18, (0, -150), (84, -140), (150, -40), (196, 90), (170, 210), (112, 330), (70, 470), (30, 540), (0, 546)).RotX(90).Scale(1, .62f, 1);
        var current = new Solid();
        for (int i = 0; i < 4; i++)
        {
            float back = 1 - i * .2f;
            var horn = Solid.Tube(i % 2 == 0 ? Bone : Flesh, t => 40 * back * (1 - .9f * t), 9, Solid.Curve(4, new Vector3(130 - i * 24, 60 + i * 14, 40 - i * 44), new(300 * back, 130, -20 - i * 60), new(450 * back, 120 + i * 20, -200 - i * 60), new(470 * back, 40 + i * 60, -420 - i * 40)));
            head.Add(horn.Both());
        }
        for (int i = 0; i < 3; i++)
        {
            // Six eyes, and the ridge between them.
            var eye = Solid.Lathe(Charge, 10, (26 - i * 5, 0), (18 - i * 3, 9), (0, 12)).RotZ(-32).Move(118 - i * 22, 84 - i * 12, 170 + i * 74);
            current.Add(eye.Both());
            head.Add(Solid.SymHull(Flesh, 6, new(18, 80, 60 + i * 110), new(18, 66, 150 + i * 110), new(5, 158 - i * 26, 40 + i * 110), new(5, 120 - i * 26, 90 + i * 110)));
            head.Add(Solid.Tube(Bone, t => 15 - 11 * t, 6, new(96 - i * 16, -40, 300 + i * 70), new(150 - i * 12, -30, 340 + i * 74), new(146 - i * 22, -120, 380 + i * 80)).Both());
        }
        var whole = Piece.Of(head, current, 60).Full;
        // The nod runs twice for each sway and keeps the pitch between -.34 and -.06. It never
        // reaches zero, so the snout stays raised.
        room.AddMoving(whole, t => (at + new Vector3(0, 10, 130), Quaternion.CreateFromYawPitchRoll(.16f * MathF.Sin(t * MathF.Tau), -.20f - .14f * MathF.Sin(t * MathF.Tau * 2), 0)), 6, 16);
        room.AddLamp(at + new Vector3(0, 300, 300), Teal * 1.8f, 700);
    }

    /// <summary>A body with its thorn, and ribs that reach up on both sides.</summary>
    private static Piece Vertebra(int kind)
    {
        var bone = Solid.Lathe(Bone, 20, (0, -118), (50, -116), (78, -96), (58, -40), (54, 20), (76, 88), (60, 112), (0, 114)).RotX(90);
        bone.Add(Solid.SymHull(Bone, 5, new(16, 40, -60), new(16, 40, 50), new(5, 150 + kind * 24, -96), new(4, 130 + kind * 24, -60)));
        bone.Add(Solid.SymHull(Flesh, 8, new(62, 10, -70), new(62, 10, 70), new(96, -30, -50), new(96, -30, 50), new(30, 56, -50), new(30, 56, 60)));
        // Kind 1 has the shorter ribs and, by the 24 added above, the taller thorn. A rib rises a
        // little from the flank to y 44 and then bends down to -190 at its tip.
        float far = kind == 0 ? 380 : 290;
        var rib = Solid.Tube(
            Bone, t => 25 - 19 * t, 9,
            Solid.Curve(7, new Vector3(50, 10, 0), new(far * .45f, 44, -14), new(far * .86f, -34, -40), new(far, -190, -90)));
        rib.Add(Solid.Ball(Shine, 11, 10).Move(far * .45f, 66, -14), Solid.Ball(Shine, 8, 10).Move(far * .70f, 34, -28));
        bone.Add(rib.Both());
        // Both ends lie at the same x and y, half a pitch before and behind, whatever the kind. So
        // the nerves of neighbours meet; an end moved alone would break the line.
        var nerve = Solid.Tube(Charge, 5, 7, Solid.Curve(4, new Vector3(-26, 62, -Pitch / 2), new(-30, 70, 0), new(-26, 62, Pitch / 2)))
            .Both();
        return Piece.Of(bone, nerve, 50);
    }

    private static Piece Heart()
    {
        var heart = Solid.Lathe(Flesh, 22, (0, -150), (130, -130), (214, -50), (226, 20), (186, 110), (110, 176), (40, 200), (0, 204));
        var current = new Solid();
        for (int i = 0; i < 9; i++)
        {
            // Nine steps of 40 degrees close the circle. Bones stand on the steps and the glowing
            // strands halfway between, at 20 degrees more.
            float turn = i * 40;
            heart.Add(Solid.Tube(Bone, t => 17 - 9 * t, 6, Solid.Curve(3, new Vector3(232, -60, 0), new(238, 22, 10), new(196, 116, 0), new(92, 198, -14))).RotY(turn));
            current.Add(Solid.Tube(Charge, 5, 4, Solid.Curve(3, new Vector3(226, 20, 0), new(190, 112, 12), new(112, 182, 0), new(40, 206, 0))).RotY(turn + 20));
            heart.Add(Solid.Ball(Shine, 15, 12).Move(226, 40, 0).RotY(turn + 20));
            if (i % 3 == 0) heart.Add(Solid.Tube(Flesh, t => 40 - 22 * t, 8, Solid.Curve(4, new Vector3(180, -20, 0), new(360, 30, 40), new(520, -120, 20), new(640, -620, 60))).RotY(turn + 30));
        }
        return Piece.Of(heart, current, 60);
    }

    /// <summary>A fin like a ray's, to the right; it beats.</summary>
    private static Piece MakeFin()
    {
        var fin = new Solid();
        const int spars = 6;
        // The tips spread over 750 in z but the roots over only 300, so the spars fan out. Their
        // reach shrinks with the square of i, from 900 at the front to 500 at the back.
        Vector3 Tip(int i) => new(900 - i * i * 16, 30 - i * 8, 250 - i * 150);
        Vector3 Root(int i) => new(70, 0, 150 - i * 60);
        for (int i = 0; i < spars; i++)
        {
            var middle = Vector3.Lerp(Root(i), Tip(i), .5f) + new Vector3(0, 60, 0);
            fin.Add(Solid.Tube(Bone, t => 17 - 13 * t, 6, Solid.Curve(3, Root(i), middle, Tip(i))), Solid.Ball(Shine, 13, 10).Move(Tip(i)));
            // The first spar has none before it to stretch skin to. The skin ends at .93 of the
            // outer half, so the tips stand free.
            if (i == 0) continue;
            var before = Vector3.Lerp(Root(i - 1), Tip(i - 1), .5f) + new Vector3(0, 60, 0);
            // The skin hangs a little between its spars.
            fin.Add(
                Skin(Root(i - 1), Root(i), before, middle),
                Skin(before, middle, Vector3.Lerp(before, Tip(i - 1), .93f), Vector3.Lerp(middle, Tip(i), .93f)));
        }
        return Piece.Of(fin, null, 50);
    }

    private static Solid Skin(Vector3 a, Vector3 b, Vector3 c, Vector3 d)
    {
        // A second set of corners 5 lower gives the sheet a thickness, and with it an underside.
        var down = new Vector3(0, -5, 0);
        return Solid.Hull(Fin, 0, a, b, c, d, a + down, b + down, c + down, d + down);
    }
}
