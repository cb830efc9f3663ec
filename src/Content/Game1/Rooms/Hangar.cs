/*
 * Assembles a static scene: a twelve-sided tunnel along a camera path, a round hall of 36 wall
 * sections, and an enlarged robot on the raised middle of its floor. Build hands one Arrangement
 * to BuildTunnel, BuildHall and BuildGiant in turn, then has it make the model. Most methods that
 * return a Solid model one part, for the hall often at its true distance from the axis, so that a
 * turn about Y puts it in place. A part is shaded into a mesh once, and that mesh may be added
 * many times. Way leads the tunnel, so the gate's turn and height must agree with it.
 */
using System.Numerics;
using Tarvik.Content.Kit;
using Tarvik.Content.Pictures.Lettering;
using Tarvik.Engine;
using static Tarvik.Content.Kit.Solid;
using static Tarvik.Content.Site;

namespace Tarvik.Content.Models.MenuRooms;

/// <summary>
/// Where the introduction flies: a winding service tunnel, then a round hangar with a robot in its middle that is as high as
/// a house.
/// </summary>
internal static class Hangar
{
    /// <summary>
    /// Path points whose Z is not above this are dropped, which ends the tunnel's skin inside the
    /// gate's collar. With eight steps to a stretch the last point kept has Z 582.5, about 586 from
    /// the hall's axis, and the collar fills the distances from 622 down to 572.
    /// </summary>
    private const float TunnelEnd = 560;
    /// <summary>
    /// Distance from the path to the corners of the skin. Its flats lie nearer, at 46 * cos 15° =
    /// 44.4. Ribs, doors, pipes and the gate's hole are measured from this value.
    /// </summary>
    private const float TunnelRadius = 46;
    private const float RibStep = 56;

    /// <summary>
    /// Distance from the axis to the flat front of a wall section, not to the joints between
    /// sections, which lie a little farther out.
    /// </summary>
    private const float HallRadius = 620;
    private const float HallFloor = -112;
    private const float HallTop = 420;
    /// <summary>
    /// Each section takes 10 degrees and is about 110 wide, which leaves room for the gate's hole
    /// of radius 45.5. From 44 sides on, a section would be too narrow for it.
    /// </summary>
    private const int HallSides = 36;

    /// <summary>Where the tunnel comes through the wall, and how far small things in the tunnel are seen.</summary>
    private const float GateTurn = 6.5f;
    /// <summary>
    /// With GateTurn this puts the hole where Way crosses the wall. At 6.5 degrees and a radius of
    /// 620 the gate's middle has X 70.2 and Z 616; the last stretch of Way, from (92, -50, 790) to
    /// (40, -50, 375), passes there at X 70.2 and height -50. If one is moved, the others must
    /// follow.
    /// </summary>
    private const float GateHeight = -50;
    private const float TunnelSight = 640;

    /// <summary>How much larger than its pilots' robots the one in the middle is.</summary>
    private const float Giant = 13.5f;

    private static readonly Paint Skin = new(0x56606E, .5f, .35f, 0, Surfaces.HullPanels, 26);
    private static readonly Paint Rib = new(0x8C959E, .55f, .4f, 0, Surfaces.MetalPlate, 16);
    private static readonly Paint Pipe = new(0xA8663A, .6f, .5f);
    private static readonly Paint Deck = new(0x414A56, .6f, .4f, 0, Surfaces.MetalPlate, 22);
    private static readonly Paint White = new(0xD4DADE, .5f, .1f, 0, Surfaces.Armour, 20);
    private static readonly Paint Orange = new(0xE8582A, .5f);

    private static readonly Paint Cabin = new(0xFFC488, .6f, 0, .36f);

    /// <summary>
    /// Lamp colours as strengths that may exceed 1. The tunnel takes them as they are, the hall
    /// multiplies them by 1.4 to 1.8.
    /// </summary>
    private static readonly Vector3 Warm = new(3.4f, 1.9f, .9f);
    private static readonly Vector3 Cold = new(.8f, 2.1f, 3.2f);

    /// <summary>The points that the camera flies by, straight from one to the next, from the tunnel's far end to the hall.</summary>
    private static readonly Vector3[] Way =
    [
        new(46, -37, 3087), new(58, -52, 2968), new(37, -62, 2642), new(80, -50, 2361), new(101, -30, 1987), new(173, -37, 1760), new(161, -25, 1457),
        new(101, -24, 1130), new(92, -50, 790), new(40, -50, 375),
    ];

    public static ModelData Build()
    {
        var room = new Arrangement("hangar");
        BuildTunnel(room);
        BuildHall(room);
        BuildGiant(room);
        return room.Build();
    }

    // ---------- the tunnel ----------

    private static void BuildTunnel(Arrangement room)
    {
        const int steps = 8;
        // Nine stretches of eight steps give 73 points, of which 69 lie beyond TunnelEnd. At a
        // multiple of eight the point of Way is taken as it is, because at the last index Way[i /
        // steps + 1] would be out of range. Filtering by Z leaves one unbroken line only while Z
        // falls from each point of Way to the next.
        var line = Enumerable.Range(0, (Way.Length - 1) * steps + 1)
            .Select(i => i % steps == 0 ? Way[i / steps] : Vector3.Lerp(Way[i / steps], Way[i / steps + 1], i % steps / (float)steps))
            .Where(p => p.Z > TunnelEnd).ToArray();
        var skin = new Solid();
        var group = new SmoothGroup();
        // As many sides as TunnelRib has beams, so that each beam lies along a flat.
        const int sides = 12;
        // Corner k of the ring round path point i. The direction runs from the point before to the
        // point after, clamped at both ends, so two segments that meet share the same ring and no
        // gap opens at a bend.
        Vector3 At(int i, int k)
        {
            var along = Vector3.Normalize(line[Math.Min(i + 1, line.Length - 1)] - line[Math.Max(i - 1, 0)]);
            // The path must not run straight up or down: the cross product would be zero and the
            // corners not a number.
            var right = Vector3.Normalize(Vector3.Cross(Vector3.UnitY, along));
            // The half step puts corners at 15, 45, 75 degrees and so on, which gives the tunnel a
            // flat floor and a flat ceiling instead of an edge there.
            var (sin, cos) = MathF.SinCos((k + .5f) * MathF.Tau / sides);
            return line[i] + (right * cos + Vector3.Cross(along, right) * sin) * TunnelRadius;
        }
        for (int i = 0; i + 1 < line.Length; i++)
        {
            for (int k = 0; k < sides; k++)
            {
                // Inside out, for it is seen from within.
                Vector3[] corners = [At(i, k), At(i, k + 1), At(i + 1, k + 1), At(i + 1, k)];
                var middle = (corners[0] + corners[2]) / 2;
                var face = new Face(corners, k % 3 == 0 ? Skin.Dim(.75f) : Skin, group);
                // A normal that points away from the path means that the corners run the wrong way
                // round. They are reversed, and the face is built again below so that its normal
                // follows the final order.
                if (Vector3.Dot(face.Normal, (line[i] + line[i + 1]) / 2 - middle) < 0) Array.Reverse(corners);
                skin.Faces.Add(new Face(corners, face.Paint, group));
            }
        }
        new Slices(room, 240, width: 2000).Cut(Shaded(skin, 12, 34), SurfaceKind.Detail).Finish();

        var rib = Shaded(TunnelRib(), 9, 30).ToData(SurfaceKind.Detail);
        var door = Shaded(DoorFrame(), 9, 20).ToData(SurfaceKind.Detail);
        var pipes = Shaded(Pipes(), 7).ToData(SurfaceKind.Detail);
        // Both lengths count along the whole path, so the spacing carries on across segments. The
        // first segments are 15.07 long: after the rib at 0, the one at 56 falls into the fourth
        // segment, at (56 - 45.2) / 15.07 = .72 of it.
        float next = 0, travelled = 0;
        int number = 0;
        for (int i = 0; i + 1 < line.Length; i++)
        {
            float length = Vector3.Distance(line[i], line[i + 1]);
            // The next rib is not behind the segment's start here, so the fraction below begins at
            // 0 and stays under 1. A segment without length would skip the loop and so not divide
            // by zero.
            for (; next < travelled + length; next += RibStep, number++)
            {
                var at = Vector3.Lerp(line[i], line[i + 1], (next - travelled) / length);
                var turn = LookAlong(line[i + 1] - line[i]);
                // Doors take the numbers 3, 9, 15 and so on, 336 apart. These are odd, so a door
                // does not share its place with a lamp.
                room.Add(number % 6 == 3 ? door : rib, at, turn, Vector3.One, TunnelSight);
                room.Add(pipes, at, turn, Vector3.One, TunnelSight);
                if (number % 2 != 0) continue;
                // Lamps hang at even numbers, 112 apart, and change side and colour in turn: cold
                // at 0, 4, 8, warm at 2, 6, 10. The offset is turned with the rib, so a lamp keeps
                // its place in the cross-section.
                bool isCold = number % 4 == 0;
                room.AddLamp(at + Vector3.Transform(new Vector3(isCold ? -30 : 30, 18, 0), turn), isCold ? Cold : Warm, 120);
            }
            travelled += length;
        }
    }

    /// <summary>
    /// Gives the turn that brings +Z onto the way, without roll, so that the tops of ribs stay up.
    /// The pitch is negated because a positive turn about X tips +Z downward.
    /// </summary>
    private static Quaternion LookAlong(Vector3 way)
    {
        // Asin needs the height of a unit vector. A way of zero length would give a turn that is
        // not a number.
        way = Vector3.Normalize(way);
        return Quaternion.CreateFromYawPitchRoll(MathF.Atan2(way.X, way.Z), -MathF.Asin(way.Y), 0);
    }

    private static Solid TunnelRib()
    {
        var rib = new Solid();
        const int parts = 12;
        // Half a side of a twelve-sided ring is its inner radius times tan 15°: 42 * .268 = 11.25.
        // The .6 on top lets neighbouring beams overlap at the corners.
        float half = (TunnelRadius - 4) * MathF.Tan(MathF.PI / parts) + .6f;
        for (int i = 0; i < parts; i++)
        {
            var beam = Box(i % 3 == 1 ? White : Rib, .5f, 0, TunnelRadius - 3.4f, 0, half * 2, 5, 7)
                .Plate(-Vector3.UnitY, 1, -.6f, Palette.Dark);
            // The white beams 1, 4, 7 and 10 carry a light on their inner side; number 4 has the
            // plain lamp, the others the blue one.
            if (i % 3 == 1) beam.Add(Box(i == 4 ? Palette.Lamp : Palette.BlueHot, 0, 0, TunnelRadius - 6.2f, 0, half, .8f, 2));
            rib.Add(beam.RotZ(360f / parts * i));
        }
        return rib;
    }

    /// <summary>A pressure door, open: its wings stand in the wall.</summary>
    private static Solid DoorFrame()
    {
        var frame = new Solid();
        const int parts = 8;
        // The same rule for eight sides: 37 * tan 22.5° = 15.3, and .8 of overlap.
        float half = (TunnelRadius - 9) * MathF.Tan(MathF.PI / parts) + .8f;
        for (int i = 0; i < parts; i++)
        {
            var wing = Box(i % 2 == 0 ? Orange : White, .8f, 0, TunnelRadius - 5.5f, 0, half * 2, 11, 16).Plate(-Vector3.UnitZ, 1.6f, .6f)
                .Stripes(-Vector3.UnitY, 1.4f, 5, Palette.YellowLine);
            // The lamp sits on the -Z side. LookAlong points +Z toward the hall, so the red light
            // meets whoever comes from the far end.
            wing.Add(Box(Palette.NeonRed, .1f, 0, TunnelRadius - 9, -8.4f, 6, 1, .6f));
            frame.Add(wing.RotZ(360f / parts * (i + .5f)));
        }
        return frame;
    }

    private static Solid Pipes()
    {
        // A piece is 60 long for a step of 56, so it overlaps the next by 4 and the pipes stay
        // joined where the path bends a little.
        const float half = RibStep / 2 + 2;
        var pipes = new Solid();
        foreach (var (angle, radius, paint) in ((float, float, Paint)[])[(28, 2.6f, Pipe), (38, 1.6f, Rib), (150, 3.2f, Rib), (163, 1.4f, Pipe), (232, 2.2f, Pipe), (316, 1.5f, Palette.Cable), (322, 1.1f, Palette.Cable)])
        {
            var (sin, cos) = MathF.SinCos(angle * MathF.PI / 180);
            // Takes off the pipe's own radius, so that thick and thin pipes alike reach out to
            // 43.4 from the middle.
            float at = TunnelRadius - radius - 2.6f;
            pipes.Add(Tube(paint, radius, 8, new Vector3(cos * at, sin * at, -half), new Vector3(cos * at, sin * at, half)));
            pipes.Add(Box(Rib, .2f, cos * (at + 1), sin * (at + 1), 9, radius * 2.4f, radius * 2.4f, 2));
        }
        // A grating to walk on.
        pipes.Add(Box(Deck, .3f, 0, -TunnelRadius + 8, 0, 20, 1.2f, half * 2));
        foreach (int side in (int[])[-1, 1])
        {
            pipes.Add(
                Tube(
                    Palette.YellowLine, .45f, 5, new Vector3(side * 10, -TunnelRadius + 15, -half),
                    new Vector3(side * 10, -TunnelRadius + 15, half)));
        }
        return pipes;
    }

    // ---------- the hall ----------

    /// <remarks>The sun of this place goes along with the camera: walls and roof would keep it off, so they throw no shadow.</remarks>
    private static void BuildHall(Arrangement room)
    {
        // Half a section's width: 620 * tan 5° = 54.2, and 1 more so that neighbours overlap.
        float half = HallRadius * MathF.Tan(MathF.PI / HallSides) + 1;
        // The profile runs from the wall to the axis and climbs twice, to 14 above the floor at
        // radius 204 and to 20 at radius 116. Tower's foot and BuildGiant's robot repeat these
        // heights and must change with them.
        var floor = Lathe(
            Deck, 72, (HallRadius + 4, HallFloor), (210, HallFloor), (204, HallFloor + 14), (120, HallFloor + 14), (116, HallFloor + 20),
            (0, HallFloor + 20));
        // The light rings lie .6 and .4 above the deck, for two surfaces at one height would
        // flicker.
        floor.Add(Lathe(Palette.BlueLight, 48, (207, HallFloor + 14.6f), (203, HallFloor + 14.6f)));
        floor.Add(Lathe(Palette.AmberLight, 48, (112, HallFloor + 20.4f), (108, HallFloor + 20.4f)));
        for (int i = 0; i < 12; i++) floor.Add(Box(Palette.YellowLine, .1f, 0, HallFloor + .3f, 400, 5, .6f, 330).RotY(30 * i + 15));
        room.Add(Shaded(floor, 30, 110).ToData(SurfaceKind.Detail), default);

        var bay = Shaded(Bay(half), 24, 130).ToData(SurfaceKind.Detail);
        var column = Shaded(Column(), 20, 150).ToData(SurfaceKind.Detail);
        var sleepers = StandingRobots.FarSleepers();
        for (int i = 0; i < HallSides; i++)
        {
            float turn = GateTurn + 360f / HallSides * i;
            // Half a section further on, so that a column covers the joint between two sections.
            // It comes before the skip below because section 0 needs its column too.
            room.Add(column, default, turn + 180f / HallSides);
            // The gate takes this section and is added after the loop at the same turn.
            if (i == 0) continue;
            room.Add(bay, default, turn);
            // Most berths are taken.
            if (i % 5 != 3) room.Add(sleepers[i % 3], Round(turn, HallRadius - 20, HallFloor), turn + 180, 5.6f);
            // Nine lamps, at sections 2, 6, 10 up to 34, warm and cold in turn.
            if (i % 4 == 2) room.AddLamp(Round(turn, 540, 60), i % 8 == 2 ? Warm * 1.6f : Cold * 1.4f, 330);
        }
        room.Add(Shaded(Gate(half), 20, 90).ToData(SurfaceKind.Detail), default, GateTurn);
        var tower = Shaded(Tower(), 12, 40).ToData();
        // Between the giant's wings, out of the camera's way.
        foreach (float turn in (float[])[149, 211]) room.Add(tower, default, turn);
        var depot = Shaded(Depot(), 10, 30).ToData();
        // The remainder scatters the distances and yet gives the same hall at each build: 48
        // leaves 6, so that depot stands at 262 + 54 = 316, while 95 leaves 4 and stands at 298.
        foreach (float turn in (float[])[48, 95, 128, 232, 265, 318])
            room.Add(depot, Round(turn, 262 + turn % 7 * 9, HallFloor), turn * 2.3f);
        var crane = Shaded(Crane(), 10, 40).ToData(SurfaceKind.Detail);
        foreach (var (turn, who) in ((float, int)[])[(75, 1), (160, 2), (285, 2), (215, 0)])
        {
            room.Add(crane, Round(turn, 330, 0), turn);
            // The robot's origin hangs at 92 so that, at a scale of 5.2, its shoulders come to the
            // crane's harness. A change of scale needs a new height.
            room.Add(sleepers[who], Round(turn, 330, 92), turn + 150, 5.2f);
        }
        var bridge = Shaded(Bridge(), 12).ToData(SurfaceKind.Detail);
        // Neighbouring bridges cross 144 from their middles, so they alternate between heights of
        // 250 and 300. The three of one height meet near their ends and form a triangle.
        for (int i = 0; i < 6; i++) room.Add(bridge, new Vector3(0, 250 + i % 2 * 50, 0), 60 * i + 12);
        foreach (float turn in (float[])[40, 160, 280]) room.AddLamp(Round(turn, 190, 90), Warm * 1.8f, 330);
        foreach (float turn in (float[])[100, 220, 340]) room.AddLamp(Round(turn, 200, -40), Cold * 1.4f, 300);
        var air = new Air();
        for (int i = 0; i < 6; i++) air.Shaft(Round(60 * i + 20, 170, 330), Round(60 * i + 20, 70, HallFloor), 30, 110, new Vector3(.6f, .8f, 1), .35f);
        room.Add(air.ToMesh().ToData(SurfaceKind.Glow), default);
    }

    /// <summary>
    /// Turn is in degrees: 0 lies on +Z and 90 on +X. A part modelled at +Z and added with the same
    /// turn lands in the same direction.
    /// </summary>
    private static Vector3 Round(float turn, float radius, float height)
    {
        var (sin, cos) = MathF.SinCos(turn * MathF.PI / 180);
        return new Vector3(sin * radius, height, cos * radius);
    }

    /// <summary>A workshop in the wall: floors behind glass, a robot's berth below.</summary>
    private static Solid Bay(float half)
    {
        // The box is 16 thick and centred 8 behind the radius, so its front is exactly at
        // HallRadius. Parts with a smaller Z stand out into the hall.
        var bay = Box(Skin, 0, 0, (HallFloor + HallTop) / 2, HallRadius + 8, half * 2, HallTop - HallFloor, 16);
        bay.Add(Box(Palette.Dark, 0, 0, HallFloor + 62, HallRadius - 2, half * 1.3f, 112, 6));
        foreach (int side in (int[])[-1, 1])
            bay.Add(Box(White, 0, side * half * .74f, HallFloor + 62, HallRadius - 5, 9, 124, 14).Stripes(-Vector3.UnitZ, 1.5f, 8, Orange));
        bay.Add(Box(Palette.Lamp, 0, 0, HallFloor + 121, HallRadius - 8, half * 1.1f, 3, 2));
        return bay.Add(Storeys(half));
    }

    /// <summary>Galleries and lit workshops, one above another.</summary>
    private static Solid Storeys(float half)
    {
        var storeys = new Solid();
        for (int floor = 0; floor < 4; floor++)
        {
            // Floors at 38, 84, 130 and 176. Bay and Gate both call this, so the galleries run on
            // above the tunnel's mouth.
            float y = HallFloor + 150 + floor * 46;
            storeys.Add(Box(Rib, 0, 0, y, HallRadius - 6, half * 1.9f, 7, 20));
            storeys.Add(Box(Palette.YellowLine, 0, 0, y + 13, HallRadius - 15.5f, half * 1.9f, 1.2f, 1.2f));
            storeys.Add(Box(floor % 2 == 0 ? new Paint(0xFFC890, .6f, 0, .40f) : new Paint(0x7CC8E8, .6f, 0, .32f), 0, 0, y + 20, HallRadius - 1, half * 1.5f, 20, 2));
            for (int k = -2; k <= 2; k++) storeys.Add(Box(Rib, 0, k * half * .35f, y + 20, HallRadius - 3, 2, 24, 3));
        }
        return storeys;
    }

    /// <summary>The tunnel's mouth: a collar of armour round the hole in the wall, and the hall's name above it.</summary>
    private static Solid Gate(float half)
    {
        const float hole = TunnelRadius - .5f;
        var opening = new Vector2[24];
        for (int i = 0; i < opening.Length; i++)
        {
            // The minus makes the hole run clockwise, against the wall's outline, which runs
            // counterclockwise.
            var (sin, cos) = MathF.SinCos(-i * MathF.Tau / opening.Length);
            opening[i] = new Vector2(cos * hole, GateHeight + sin * hole);
        }
        var gate = Extrude(Skin, 16, 0, [new(-half, HallFloor), new(half, HallFloor), new(half, HallTop), new(-half, HallTop)], [opening])
            .Move(0, 0, HallRadius + 8);
        var collar = Lathe(White, 24, (hole, 0), (60, 0), (60, 24), (56, 46), (50, 50), (46, 50), (hole, 46), (hole, 0));
        for (int i = 0; i < 12; i++)
        {
            collar.Add(Box(i % 3 == 0 ? Orange : Rib, .8f, 0, 20, 58, 15, 34, 9).Plate(Vector3.UnitZ, 2, .8f).RotY(30 * i));
            collar.Add(Box(i % 2 == 0 ? Palette.AmberLight : Palette.NeonRed, .2f, 0, 50.4f, 49, 8, 1, 2).RotY(30 * i + 15));
        }
        // The turn lays the collar's axis from +Y to -Z, so it reaches 50 into the hall.
        gate.Add(collar.RotX(-90).Move(0, GateHeight, HallRadius + 2));
        // The board spans heights 15 to 35, between the collar's upper edge at 10 and the lowest
        // gallery.
        gate.Add(
            Box(Palette.Dark, .8f, 0, 25, HallRadius - 6, half * 1.7f, 20, 6),
            SignText.Line(Palette.AmberLight, "HANGAR 07", new TypeStyle(.2f), 11).Move(0, 25, HallRadius - 9.3f));
        return gate.Add(Storeys(half));
    }

    private static Solid Column()
    {
        var column = Block(Rib, 1.4f, (0, HallFloor, HallRadius - 14, 26, 34), (0, 300, HallRadius - 6, 16, 20)).Plate(-Vector3.UnitZ, 4, -2, Palette.Dark);
        column.Add(Hull(White, 1.4f, new(-9, 296, HallRadius), new(9, 296, HallRadius), new(-9, 296, HallRadius - 20), new(9, 296, HallRadius - 20), new(-6, 420, HallRadius - 130), new(6, 420, HallRadius - 130), new(-6, 440, HallRadius - 120), new(6, 440, HallRadius - 120)));
        column.Add(Box(Palette.BlueHot, .3f, 0, 90, HallRadius - 25, 3, 200, 1.4f));
        return column;
    }

    /// <summary>
    /// The mast that looks after the giant: legs that lean together, cabins and decks on them, arms that hold its back and
    /// hoses that hang from them.
    /// </summary>
    private static Solid Tower()
    {
        const float z = 138, foot = HallFloor + 14, top = 176;
        var tower = new Solid();
        Vector3 Leg(int x, int deep, float y)
        {
            // Half the distance between legs shrinks evenly from 21 at the foot to 12 at the top.
            // Braces and decks take their measures from Leg too, so they follow a change of this
            // taper.
            float spread = 21 - 9 * (y - foot) / (top - foot);
            return new Vector3(x * spread, y, z + deep * spread);
        }
        int[] sides = [-1, 1];
        foreach (int x in sides)
        {
            foreach (int deep in sides)
            {
                var (low, high) = (Leg(x, deep, foot), Leg(x, deep, top));
                tower.Add(
                    Block(Orange, .7f, (low.X, low.Y, low.Z, 8, 8), (high.X, high.Y, high.Z, 4.5f, 4.5f))
                    .Seam(new Vector3(0, 0, deep), Vector3.UnitY, .5f, .8f, White));
                tower.Add(Block(Rib, .8f, (low.X, low.Y, low.Z, 17, 17), (low.X, low.Y + 9, low.Z, 11, 11)));
            }
        }
        const int storeys = 6;
        float rise = (top - foot) / storeys;
        for (int i = 0; i < storeys; i++)
        {
            float y = foot + rise * i, next = y + rise;
            // Braces cross on all four sides.
            foreach (int side in sides)
            {
                tower.Add(
                    Tube(Rib, 1.2f, 5, Leg(-1, side, y), Leg(1, side, next)), Tube(Rib, 1.2f, 5, Leg(1, side, y), Leg(-1, side, next)));
                tower.Add(
                    Tube(Rib, 1.2f, 5, Leg(side, -1, y), Leg(side, 1, next)), Tube(Rib, 1.2f, 5, Leg(side, 1, y), Leg(side, -1, next)));
            }
            // Each deck reaches 8 past the legs' axes on all sides, about 55 wide on the first
            // storey and 40 at the top.
            float width = Leg(1, 1, next).X * 2 + 16;
            tower.Add(Box(Deck, .5f, 0, next, z, width, 2.6f, width).Stripes(-Vector3.UnitZ, .3f, 5, Palette.YellowLine));
            tower.Add(Box(Palette.Lamp, .1f, 0, next - 2, z - width / 2 + 1, width * .5f, 1, 1));
        }
        // The lift behind, a cabin half way up, the winch on top.
        tower.Add(Box(Palette.BlueLight, .3f, 0, (foot + top) / 2, z + 23, 2, top - foot, 1.4f), Box(White, 1, 0, 10, z + 26, 16, 22, 12).Plate(Vector3.UnitZ, 2, -.6f, Cabin));
        tower.Add(Block(White, 1.2f, (-24, 28, z - 4, 22, 26), (-24, 46, z - 4, 26, 32)).Plate(-Vector3.UnitZ, 2, -.8f, Cabin).Plate(-Vector3.UnitX, 3, -.8f, Cabin));
        tower.Add(Block(White, 1.2f, (0, top, z, 30, 36), (0, top + 16, z + 4, 20, 22)).Plate(-Vector3.UnitZ, 2.4f, .8f, Orange), Box(Palette.TailLight, .3f, 0, top + 18, z + 4, 3, 4, 3));
        // Arms end in padded clamps.
        foreach (var (y, reach, x) in ((float, float, float)[])[(-8, 74, 8), (52, 62, -6), (104, 70, 6)])
        {
            // Centred halfway between mast and clamp and z - reach long, the arm fills the gap: a
            // reach of 74 gives a block from 74 to 138. A smaller reach is therefore a longer arm.
            tower.Add(
                Block(Orange, .8f, (x, y - 5, (z + reach) / 2, 11, z - reach), (x, y + 4, (z + reach) / 2, 6, z - reach - 8))
                .Vent(Vector3.UnitX, 1.6f, 1.2f, 7, Palette.Dark, Rib));
            tower.Add(
                Hull(
                    White, .8f, new(x - 13, y - 8, reach), new(x + 13, y - 8, reach), new(x - 13, y + 8, reach), new(x + 13, y + 8, reach),
                    new(x - 7, y - 5, reach + 12), new(x + 7, y - 5, reach + 12), new(x - 7, y + 5, reach + 12),
                    new(x + 7, y + 5, reach + 12))
                .Stripes(Vector3.UnitY, 1, 4, Palette.YellowLine));
            foreach (float aside in (float[])[-9, 9])
            {
                tower.Add(
                    Tube(
                        aside < 0 ? Palette.Cable : Pipe, 1.5f, 6,
                        Curve(
                            3, new Vector3(x + aside, y + 24, z - 14), new(x + aside * 1.3f, y - 4, z - 34),
                            new(x + aside, y - 12, reach + 16), new(x + aside * .7f, y + 2, reach - 2))));
            }
        }
        return tower;
    }

    /// <summary>What stands about on the floor: tanks on a sled, crates, a tractor. Low enough to be flown over.</summary>
    private static Solid Depot()
    {
        var depot = Box(Rib, .8f, 0, 4, 0, 66, 3, 34).Stripes(Vector3.UnitZ, .3f, 5, Palette.YellowLine);
        for (int i = 0; i < 3; i++)
        {
            var tank = Lathe(i == 1 ? Orange : White, 14, (0, 0), (6, 1.5f), (8.6f, 6), (8.6f, 26), (6, 30.5f), (2.4f, 32), (2.4f, 35), (0, 35));
            tank.Add(Lathe(Palette.Dark, 14, (8.6f, 11), (9, 11), (9, 13.6f), (8.6f, 13.6f)), Lathe(Palette.Dark, 14, (8.6f, 20), (9, 20), (9, 22.6f), (8.6f, 22.6f)));
            depot.Add(tank.Move(-20 + 20 * i, 5.4f, 2));
            depot.Add(Tube(Palette.Cable, .8f, 5, Curve(3, new Vector3(-20 + 20 * i, 39, 2), new(-12 + 20 * i, 44, -8), new(-8 + 20 * i, 20, -15), new(-6 + 20 * i, 5, -14))));
        }
        // Lathe parts stand upright, so each roller, 36 long, is laid along Z by the turn and
        // drawn back by 18 to be centred under the sled.
        foreach (float x in (float[])[-24, 0, 24]) depot.Add(Lathe(Palette.Rubber, 10, (0, 0), (3.6f, 0), (4, 1), (4, 35), (3.6f, 36), (0, 36)).RotX(90).Move(x, 3.6f, -18));
        // The tractor that pulls it.
        var tractor = Block(Orange, 1, (0, 3, 0, 22, 30), (0, 11, -2, 20, 24)).Plate(Vector3.UnitZ, 2, -.6f, Palette.Dark);
        tractor.Add(Block(White, .8f, (0, 11, -5, 17, 15), (0, 20, -6, 13, 10)).Plate(Vector3.UnitZ, 1.2f, -.3f, Palette.Glass).Plate(Vector3.UnitX, 1.2f, -.3f, Palette.Glass));
        tractor.Add(Box(Palette.Lamp, .2f, -7, 7, 15, 3, 2, .8f), Box(Palette.Lamp, .2f, 7, 7, 15, 3, 2, .8f), Box(Palette.AmberLight, .2f, 0, 21, -6, 3, 2, 3));
        depot.Add(tractor.RotY(90).Move(54, 0, 0));
        // Crates are 17 high. The lower two end at 9 + 8.5 = 17.5, just where the one centred at
        // 26 begins; the test for y above 20 paints that one white.
        foreach (var (x, y, z, turn) in ((float, float, float, float)[])[(-52, 9, 8, 10), (-55, 9, -14, -6), (-53, 26, -2, 24)])
            depot.Add(Box(y > 20 ? White : Skin, 1, 0, 0, 0, 26, 17, 18).Plate(Vector3.UnitZ, 1.6f, -.5f).Plate(-Vector3.UnitZ, 1.6f, -.5f).Plate(Vector3.UnitY, 2, .6f).RotY(turn).Move(x, y, z));
        return depot;
    }

    /// <summary>A crab under the roof with a harness, which holds a robot's shoulders at a height of 175.</summary>
    private static Solid Crane()
    {
        var crane = Block(Orange, 1.2f, (0, 292, 0, 44, 30), (0, 312, 0, 34, 22)).Vent(Vector3.UnitZ, 3, 2, 5, Palette.Dark, Rib).Vent(-Vector3.UnitZ, 3, 2, 5, Palette.Dark, Rib);
        crane.Add(Box(Rib, 1, 0, 318, 0, 260, 10, 14), Box(Palette.AmberLight, .2f, 0, 290.6f, 0, 26, 1.4f, 5));
        foreach (int side in (int[])[-1, 1])
        {
            crane.Add(Tube(Palette.Cable, .9f, 5, new(side * 12, 292, 0), new(side * 20, 192, 0)));
            crane.Add(Hull(White, .8f, new(side * 14, 176, -9), new(side * 31, 170, -9), new(side * 14, 176, 9), new(side * 31, 170, 9), new(side * 16, 192, -4), new(side * 25, 190, -4), new(side * 16, 192, 4), new(side * 25, 190, 4)));
        }
        return crane.Add(Box(Orange, .8f, 0, 186, 0, 42, 5, 6));
    }

    /// <summary>A catwalk from wall to wall, high above.</summary>
    private static Solid Bridge()
    {
        // The catwalk is modelled 250 off the axis, so a turn about Y moves it round the hall and
        // not about its own middle.
        var bridge = Box(Deck, .6f, 250, 0, 0, 16, 3, 1040);
        foreach (int side in (int[])[-1, 1])
        {
            bridge.Add(Tube(Palette.YellowLine, .9f, 5, new(250 + side * 8, 10, -520), new(250 + side * 8, 10, 520)));
            bridge.Add(Box(Rib, .5f, 250 + side * 7, -6, 0, 3, 9, 1040));
        }
        for (float z = -480; z <= 480; z += 120) bridge.Add(Box(Palette.AmberLight, .2f, 250, -3, z, 8, 1.4f, 4));
        return bridge;
    }

    // ---------- the giant ----------

    private static void BuildGiant(Arrangement room)
    {
        var robot = StandingRobots.Sleeper();
        // Scale comes first, so that the translation is not enlarged with it. The feet then stand
        // on the floor's highest step.
        var at = Matrix4x4.CreateScale(Giant) * Matrix4x4.CreateTranslation(0, HallFloor + 20, 0);
        var places = new StudioFigure(robot, at).Places();
        for (int i = 0; i < places.Length; i++)
        {
            // Places and nodes share their index. A node without a mesh draws nothing, and a
            // matrix that cannot be split into scale, turn and place is passed over.
            if (robot.Nodes[i].Mesh is not { } mesh || !Matrix4x4.Decompose(places[i], out var scale, out var turn, out var place))
                continue;
            room.Add(mesh, place, turn, scale);
        }
    }
}
