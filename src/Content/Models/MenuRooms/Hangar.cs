/*
 * Builds the scene that the camera flies through, gathered in one Arrangement: the tunnel, then
 * the hall, then the figure in its middle. Repeated parts are modelled once and placed many times.
 * Tunnel parts are made around the z axis and turned along the path by LookAlong; hall parts such
 * as Bay, Column and Gantry are made on the +z side and turned about the y axis. Some measures tie
 * the methods together: the tunnel enters at +z, where BuildHall leaves out a bay, and the figure
 * stands on the top step of the hall's floor.
 */
using System.Numerics;
using Tarvik.Content.Kit;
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
    /// Less than HallRadius, so that the tunnel's mouth reaches inside the wall: the last point
    /// kept on the path lies at z 582.5, the wall at 620.
    /// </summary>
    private const float TunnelEnd = 560;
    private const float TunnelRadius = 46;
    private const float RibStep = 56;

    private const float HallRadius = 620;
    private const float HallFloor = -112;
    private const float HallTop = 420;
    private const int HallSides = 36;

    /// <summary>How much larger than its pilots' robots the one in the middle is.</summary>
    private const float Giant = 13.5f;

    private static readonly Paint Skin = new(0x56606E, .5f, .35f, 0, Surfaces.HullPanels, 26);
    private static readonly Paint Rib = new(0x8C959E, .55f, .4f, 0, Surfaces.MetalPlate, 16);
    private static readonly Paint Pipe = new(0xA8663A, .6f, .5f);
    private static readonly Paint Deck = new(0x414A56, .6f, .4f, 0, Surfaces.MetalPlate, 22);
    private static readonly Paint White = new(0xD4DADE, .5f, .1f, 0, Surfaces.Armour, 20);
    private static readonly Paint Orange = new(0xE8582A, .5f);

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
        // Ten points with eight steps between them give 73 places. Those that fall on a point take
        // it as it is, which also keeps the last one from reading past the end of Way. As z falls
        // all along the path, the cut at TunnelEnd trims only its end and leaves 69.
        var line = Enumerable.Range(0, (Way.Length - 1) * steps + 1)
            .Select(i => i % steps == 0 ? Way[i / steps] : Vector3.Lerp(Way[i / steps], Way[i / steps + 1], i % steps / (float)steps))
            .Where(p => p.Z > TunnelEnd).ToArray();
        var skin = new Solid();
        var group = new SmoothGroup();
        const int sides = 12;
        Vector3 At(int i, int k)
        {
            // The direction runs from the previous place to the next, so the two pieces that meet
            // at a bend share one ring of corners and leave no gap. At either end the place itself
            // stands in for the missing neighbour.
            var along = Vector3.Normalize(line[Math.Min(i + 1, line.Length - 1)] - line[Math.Max(i - 1, 0)]);
            // The path must not run straight up or down, for then this cross product is zero and
            // has no direction.
            var right = Vector3.Normalize(Vector3.Cross(Vector3.UnitY, along));
            // The half step puts corners at 15, 45, 75 degrees and so on, with a flat side at the
            // bottom. The beams of TunnelRib, at multiples of 30, then lie along the flat sides.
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
                // Compares the normal with the direction to the path's middle. If it points
                // outwards, the corners are reversed, and a new face is made from them so that its
                // normal fits.
                if (Vector3.Dot(face.Normal, (line[i] + line[i + 1]) / 2 - middle) < 0) Array.Reverse(corners);
                skin.Faces.Add(new Face(corners, face.Paint, group));
            }
        }
        new Slices(room, 240, width: 2000).Cut(Shaded(skin, 12, 34)).Finish();

        var rib = Shaded(TunnelRib(), 9, 20).ToData();
        var door = Shaded(DoorFrame(), 9, 20).ToData();
        var pipes = Shaded(Pipes(), 7).ToData();
        var glow = new Air().Disc(default, -Vector3.UnitZ, 12, Vector3.One, .5f).ToMesh();
        // Both are lengths along the whole path and carry over from piece to piece, so ribs keep
        // their distance through bends and pieces of uneven length.
        float next = 0, travelled = 0;
        int number = 0;
        for (int i = 0; i + 1 < line.Length; i++)
        {
            float length = Vector3.Distance(line[i], line[i + 1]);
            for (; next < travelled + length; next += RibStep, number++)
            {
                // The first pieces are about 15.07 long: rib 0 falls in the first, and the rib at
                // 56 in the fourth, (56 - 45.2) / 15.07 or about .72 of the way along it.
                var at = Vector3.Lerp(line[i], line[i + 1], (next - travelled) / length);
                var turn = LookAlong(line[i + 1] - line[i]);
                // Ribs 3, 9, 15 and so on are doors. These numbers are odd and lamps hang only at
                // even ones, so no lamp shares a place with a door.
                room.Add(number % 6 == 3 ? door : rib, at, turn, Vector3.One);
                room.Add(pipes, at, turn, Vector3.One);
                if (number % 2 != 0) continue;
                bool isCold = number % 4 == 0;
                // Lamps come every 112 and change side and colour: 0 and 4 are cold at x -30, 2
                // and 6 warm at 30. The offset is turned before it is added, so it follows the
                // bends.
                room.AddLamp(at + Vector3.Transform(new Vector3(isCold ? -30 : 30, 18, 0), turn), isCold ? Cold : Warm, 120);
            }
            travelled += length;
        }
    }

    /// <summary>
    /// Gives the turn that takes +z to this direction without any roll, so the grating in Pipes
    /// stays level from side to side. For (0, 0, -1) it is half a turn about y. The direction must
    /// not have a length of zero.
    /// </summary>
    private static Quaternion LookAlong(Vector3 way)
    {
        way = Vector3.Normalize(way);
        return Quaternion.CreateFromYawPitchRoll(MathF.Atan2(way.X, way.Z), -MathF.Asin(way.Y), 0);
    }

    private static Solid TunnelRib()
    {
        var rib = new Solid();
        const int parts = 12;
        // Half a side of a twelve-sided ring at radius 42 is 42 * tan 15° = 11.3; the .6 more
        // makes neighbouring beams overlap at the corners.
        float half = (TunnelRadius - 4) * MathF.Tan(MathF.PI / parts) + .6f;
        for (int i = 0; i < parts; i++)
        {
            var beam = Box(i % 3 == 1 ? White : Rib, .5f, 0, TunnelRadius - 3.4f, 0, half * 2, 5, 7).Plate(-Vector3.UnitY, 1, -.6f, Palette.Dark);
            if (i % 3 == 1) beam.Add(Box(i == 4 ? Palette.Lamp : Palette.BlueHot, .1f, 0, TunnelRadius - 6.2f, 0, half, .8f, 2));
            rib.Add(beam.RotZ(360f / parts * i));
        }
        return rib;
    }

    /// <summary>A pressure door, open: its wings stand in the wall.</summary>
    private static Solid DoorFrame()
    {
        var frame = new Solid();
        const int parts = 8;
        float half = (TunnelRadius - 9) * MathF.Tan(MathF.PI / parts) + .8f;
        for (int i = 0; i < parts; i++)
        {
            var wing = Box(i % 2 == 0 ? Orange : White, .8f, 0, TunnelRadius - 5.5f, 0, half * 2, 11, 16).Plate(-Vector3.UnitZ, 1.6f, .6f).Stripes(-Vector3.UnitY, 1.4f, 5, Palette.YellowLine);
            // LookAlong turns +z towards the hall, so this light, just before the wing's face at z
            // -8, is on the side that a camera from the far end sees.
            wing.Add(Box(Palette.NeonRed, .1f, 0, TunnelRadius - 9, -8.4f, 6, 1, .6f));
            frame.Add(wing.RotZ(360f / parts * (i + .5f)));
        }
        return frame;
    }

    private static Solid Pipes()
    {
        // Sets stand 56 apart but are 60 long, so each overlaps the next by 4, which covers the
        // joints where the path bends gently.
        const float half = RibStep / 2 + 2;
        var pipes = new Solid();
        foreach (var (angle, radius, paint) in ((float, float, Paint)[])[(28, 2.6f, Pipe), (38, 1.6f, Rib), (150, 3.2f, Rib), (163, 1.4f, Pipe), (232, 2.2f, Pipe), (316, 1.5f, Palette.Cable), (322, 1.1f, Palette.Cable)])
        {
            var (sin, cos) = MathF.SinCos(angle * MathF.PI / 180);
            // Keeps pipes clear of the wall, whose flat sides come as near as 46 * cos 15° = 44.4:
            // a radius of 3.2 gives 40.2, so the pipe reaches out to 43.4.
            float at = TunnelRadius - radius - 2.6f;
            pipes.Add(Tube(paint, radius, 8, new Vector3(cos * at, sin * at, -half), new Vector3(cos * at, sin * at, half)));
            pipes.Add(Box(Rib, .2f, cos * (at + 1), sin * (at + 1), 9, radius * 2.4f, radius * 2.4f, 2));
        }
        // A grating to walk on.
        pipes.Add(Box(Deck, .3f, 0, -TunnelRadius + 8, 0, 20, 1.2f, half * 2));
        foreach (int side in (int[])[-1, 1]) pipes.Add(Tube(Palette.YellowLine, .45f, 5, new Vector3(side * 10, -TunnelRadius + 15, -half), new Vector3(side * 10, -TunnelRadius + 15, half)));
        return pipes;
    }

    // ---------- the hall ----------

    private static void BuildHall(Arrangement room)
    {
        // Half of one wall side is 620 * tan 5° = 54.2; the 1 more makes neighbouring bays
        // overlap.
        float half = HallRadius * MathF.Tan(MathF.PI / HallSides) + 1;
        // The profile runs from the rim inwards as radius and height, with steps at 14 and 20
        // above the floor. BuildGiant counts on the 20.
        var floor = Lathe(Deck, 72, (HallRadius + 4, HallFloor), (210, HallFloor), (204, HallFloor + 14), (120, HallFloor + 14), (116, HallFloor + 20), (0, HallFloor + 20));
        floor.Add(Lathe(Palette.BlueLight, 48, (207, HallFloor + 14.6f), (203, HallFloor + 14.6f)));
        floor.Add(Lathe(Palette.AmberLight, 48, (112, HallFloor + 20.4f), (108, HallFloor + 20.4f)));
        for (int i = 0; i < 12; i++) floor.Add(Box(Palette.YellowLine, .1f, 0, HallFloor + .3f, 400, 5, .6f, 330).RotY(30 * i + 15));
        room.Add(Shaded(floor, 30, 60).ToData(), default);

        var bay = Shaded(Bay(half), 24, 60).ToData();
        var column = Shaded(Column(), 20, 60).ToData();
        // The way in lies toward +z: no bay stands before it.
        for (int i = 0; i < HallSides; i++)
        {
            float turn = 360f / HallSides * i;
            if (i != 0) room.Add(bay, default, turn);
            // Half a side further, 5 degrees, so that the column covers the joint between two
            // bays.
            room.Add(column, default, turn + 180f / HallSides);
            // Nine lamps, 40 degrees apart from 20 on, warm and cold by turns. Nine is odd, so the
            // last and the first, sides 34 and 2, are both warm.
            if (i % 4 == 2) room.AddLamp(Round(turn, 540, 60), i % 8 == 2 ? Warm * 1.6f : Cold * 1.4f, 330);
        }
        var gantry = Shaded(Gantry(), 14, 40).ToData();
        // The turns leave out 0, where the tunnel comes in.
        foreach (float turn in (float[])[60, 180, 300]) room.Add(gantry, default, turn);
        var bridge = Shaded(Bridge(), 12).ToData();
        // Each bridge passes the middle at a distance of 250 and crosses its neighbours about 289
        // from it; the heights 250 and 300 by turns keep those from running through each other.
        for (int i = 0; i < 6; i++) room.Add(bridge, new Vector3(0, 250 + i % 2 * 50, 0), 60 * i + 12);
        foreach (float turn in (float[])[40, 160, 280]) room.AddLamp(Round(turn, 190, 90), Warm * 1.8f, 330);
        foreach (float turn in (float[])[100, 220, 340]) room.AddLamp(Round(turn, 200, -40), Cold * 1.4f, 300);
        var air = new Air();
        for (int i = 0; i < 6; i++) air.Shaft(Round(60 * i + 20, 170, 330), Round(60 * i + 20, 70, HallFloor), 30, 110, new Vector3(.6f, .8f, 1), .35f);
        room.Add(air.ToMesh().ToData(SurfaceKind.Glow), default);
    }

    /// <summary>
    /// Turn 0 points to +z and 90 to +x, so turn 0 is the side of the tunnel.
    /// </summary>
    private static Vector3 Round(float turn, float radius, float height)
    {
        var (sin, cos) = MathF.SinCos(turn * MathF.PI / 180);
        return new Vector3(sin * radius, height, cos * radius);
    }

    /// <summary>A workshop in the wall: floors behind glass, a robot's berth below.</summary>
    private static Solid Bay(float half)
    {
        var bay = Box(Skin, 1, 0, (HallFloor + HallTop) / 2, HallRadius + 8, half * 2, HallTop - HallFloor, 16);
        bay.Add(Box(Palette.Dark, .6f, 0, HallFloor + 62, HallRadius - 2, half * 1.3f, 112, 6));
        foreach (int side in (int[])[-1, 1]) bay.Add(Box(White, 1, side * half * .74f, HallFloor + 62, HallRadius - 5, 9, 124, 14).Stripes(-Vector3.UnitZ, 1.5f, 8, Orange));
        bay.Add(Box(Palette.Lamp, .2f, 0, HallFloor + 121, HallRadius - 8, half * 1.1f, 3, 2));
        for (int floor = 0; floor < 4; floor++)
        {
            float y = HallFloor + 150 + floor * 46;
            bay.Add(Box(Rib, .6f, 0, y, HallRadius - 6, half * 1.9f, 7, 20));
            bay.Add(Box(floor % 2 == 0 ? new Paint(0xFFC890, .6f, 0, .40f) : new Paint(0x7CC8E8, .6f, 0, .32f), .2f, 0, y + 20, HallRadius - 1, half * 1.5f, 20, 2));
            for (int k = -2; k <= 2; k++) bay.Add(Box(Rib, .2f, k * half * .35f, y + 20, HallRadius - 3, 2, 24, 3));
        }
        return bay;
    }

    private static Solid Column()
    {
        var column = Block(Rib, 1.4f, (0, HallFloor, HallRadius - 14, 26, 34), (0, 300, HallRadius - 6, 16, 20)).Plate(-Vector3.UnitZ, 4, -2, Palette.Dark);
        // The foot starts at 296, 4 below the top of the block under it, so the two overlap; the
        // upper end leans in over the hall.
        column.Add(Hull(White, 1.4f, new(-9, 296, HallRadius), new(9, 296, HallRadius), new(-9, 296, HallRadius - 20), new(9, 296, HallRadius - 20), new(-6, 420, HallRadius - 130), new(6, 420, HallRadius - 130), new(-6, 440, HallRadius - 120), new(6, 440, HallRadius - 120)));
        column.Add(Box(Palette.BlueHot, .3f, 0, 90, HallRadius - 25, 3, 200, 1.4f));
        return column;
    }

    /// <summary>Scaffolding up to the giant's shoulders, with lamps and a crane.</summary>
    private static Solid Gantry()
    {
        const float z = 176;
        var gantry = new Solid();
        foreach (int side in (int[])[-1, 1])
        {
            foreach (int deep in (int[])[0, 1]) gantry.Add(Box(Orange, .6f, side * 22, HallFloor + 140, z + deep * 34, 6, 262, 6));
        }
        for (int i = 0; i < 8; i++)
        {
            float y = HallFloor + 30 + i * 32;
            gantry.Add(Box(Deck, .4f, 0, y, z + 17, 52, 2.4f, 42));
            gantry.Add(Tube(Palette.YellowLine, .8f, 5, new(-26, y + 9, z - 4), new(26, y + 9, z - 4)));
            gantry.Add(Tube(Rib, 1.1f, 5, new(-22, y, z), new(22, y + 30, z)));
            if (i % 2 == 1) gantry.Add(Box(Palette.Lamp, .2f, 0, y - 2, z - 3, 18, 1.6f, 1.6f));
        }
        gantry.Add(Box(Orange, 1, 0, HallFloor + 276, z - 24, 12, 12, 150).Plate(-Vector3.UnitY, 2, -1, Palette.Dark));
        // The cables run from the beam's underside, 276 - 6 = 270, to the top of the load, 200 + 6
        // = 206. Move one and the others must follow.
        foreach (float x in (float[])[-3, 3]) gantry.Add(Tube(Palette.Cable, .8f, 5, new(x, HallFloor + 270, z - 70), new(x, HallFloor + 206, z - 70)));
        gantry.Add(Box(White, .8f, 0, HallFloor + 200, z - 70, 14, 12, 14));
        return gantry;
    }

    /// <summary>A catwalk from wall to wall, high above.</summary>
    private static Solid Bridge()
    {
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
        var robot = StandingRobots.Standard();
        // Scaled first and then moved, so the offset is not enlarged: the figure's origin lands at
        // -112 + 20 = -92, the top step of the floor.
        var at = Matrix4x4.CreateScale(Giant) * Matrix4x4.CreateTranslation(0, HallFloor + 20, 0);
        var places = new StudioFigure(robot, at).Places();
        for (int i = 0; i < places.Length; i++)
        {
            // Add takes position, turn and scale apart, so a matrix that cannot be split into them
            // is passed over, as is a node without a mesh. Entry i of places must belong to node
            // i.
            if (robot.Nodes[i].Mesh is not { } mesh || !Matrix4x4.Decompose(places[i], out var scale, out var turn, out var place)) continue;
            room.Add(mesh, place, turn, scale);
        }
    }
}
