/*
 * Assembles a round hall of 24 wall sections under an open shaft, with three gates and three
 * standing places at 180, 300 and 60 degrees. Build makes each part's mesh once, mostly from the
 * Solid methods, and adds it to one Arrangement as often as needed, turned about Y or raised along
 * the shaft. Wall parts are modelled at +Z at their true distance, so a turn alone puts them in
 * place. The angles 180 + 120 * i recur in Build, Floor and Light and must change together, or
 * gates, pads and glow would no longer line up.
 */
using System.Numerics;
using Tarvik.Content.Kit;
using Tarvik.Content.Pictures.Lettering;
using Tarvik.Engine;
using static Tarvik.Content.Kit.Solid;
using static Tarvik.Content.Site;

namespace Tarvik.Content.Models.MenuRooms;

/// <summary>
/// The foot of a launch shaft: three gates round a lift. Nothing tall stands within a radius of 34, for the camera turns
/// there; the shaft is open far beyond where the lift is followed.
/// </summary>
internal static class LaunchHall
{
    /// <summary>
    /// Each section takes 15 degrees. The tests on i % 8 in Build rely on 24 being three times 8,
    /// one group for each gate.
    /// </summary>
    private const int Sides = 24;
    private const float Radius = 47;
    /// <summary>
    /// Upper side of the deck. Walls, ribs, gates and desks start .6 lower, since the floor drops
    /// by that much beyond a radius of 34.
    /// </summary>
    private const float Ground = -1;
    private const float Top = 150;
    /// <summary>
    /// Distance of the standing places from the axis, shared by the pads in Floor and the glow in
    /// Light.
    /// </summary>
    private const float RobotsAt = 20;

    private static readonly Paint Wall = new(0x4A5566, .5f, .35f, 0, Surfaces.HullPanels, 14);
    private static readonly Paint Rib = new(0x8A949E, .55f, .4f, 0, Surfaces.MetalPlate, 9);
    private static readonly Paint Deck = new(0x39414C, .62f, .4f, 0, Surfaces.MetalPlate, 7);
    private static readonly Paint White = new(0xD8DEE2, .5f, .1f, 0, Surfaces.Armour, 8);
    private static readonly Paint Orange = new(0xE8582A, .5f);
    private static readonly Paint Screen = new(0x2AA8D8, .6f, 0, .42f);

    private static readonly Vector3 Warm = new(2.6f, 1.7f, 1.0f);
    private static readonly Vector3 Cold = new(.7f, 1.6f, 2.4f);

    public static ModelData Build()
    {
        var hall = new Arrangement("hall");
        hall.Add(Shaded(Floor(), 5, 8).ToData(SurfaceKind.Detail), default);
        // The index in this array is the kind that WallPanel takes, and Build goes through the
        // three in turn.
        MeshData[] walls = [Shaded(WallPanel(0), 4, 10).ToData(SurfaceKind.Detail), Shaded(WallPanel(1), 4, 10).ToData(SurfaceKind.Detail), Shaded(WallPanel(2), 4, 10).ToData(SurfaceKind.Detail)];
        var rail = Shaded(ShaftRail(), 5).ToData(SurfaceKind.Detail);
        var rib = Shaded(WallRib(), 5, 12).ToData(SurfaceKind.Detail);
        var ring = Shaded(ShaftRing(), 4).ToData(SurfaceKind.Detail);
        var gate = Shaded(Gate(), 5, 8).ToData(SurfaceKind.Detail);
        var desk = Shaded(Desk(), 2).ToData(SurfaceKind.Detail);
        for (int i = 0; i < Sides; i++)
        {
            // The half step puts panels at 7.5, 22.5 degrees and so on, while rails and ribs, 7.5
            // back, fall on the joints at multiples of 15.
            float turn = 360f / Sides * (i + .5f);
            // Behind each robot stands a gate in place of the wall.
            bool isGate = i % 8 is 3 or 4;
            // Panels go round without a break, behind the gates as well; isGate only keeps desks
            // away. Sections 3 and 4 lie at 52.5 and 67.5 degrees, on either side of the gate at
            // 60.
            hall.Add(walls[i % 3], default, turn);
            hall.Add(rail, default, turn - 180f / Sides);
            // The rib left out would stand at 60, 180 or 300 degrees, in the middle of a gate.
            if (i % 8 != 4) hall.Add(rib, default, turn - 180f / Sides);
            // Even sections outside the gates get a desk, which makes nine.
            if (!isGate && i % 2 == 0) hall.Add(desk, default, turn);
        }
        for (int i = 0; i < 3; i++)
        {
            float turn = 180 + 120 * i;
            hall.Add(gate, default, turn);
            var way = new Vector3(MathF.Sin(turn * MathF.PI / 180), 0, MathF.Cos(turn * MathF.PI / 180));
            hall.AddLamp(way * 37 + new Vector3(0, 17, 0), Warm, 46);
            hall.AddLamp(way * 6 + new Vector3(0, 26, 0), new Vector3(1.5f, 1.5f, 1.6f), 50);
            // The way turned by a right angle in the floor plane, which puts the cold lamp to one
            // side of the gate.
            var side = new Vector3(way.Z, 0, -way.X);
            hall.AddLamp(way * 30 + side * 22 + new Vector3(0, 4, 0), Cold, 34);
        }
        // Rings at 34, 52, 70 and so on up to 142. ShaftRail sets its lights halfway between them,
        // so both steps of 18 belong together.
        for (float y = 34; y < Top; y += 18) hall.Add(ring, new Vector3(0, y, 0));
        // Lamps at 44, 80 and 116, one for every second gap between rings.
        for (float y = 44; y < Top; y += 36) hall.AddLamp(new Vector3(0, y, 0), Cold, 60);
        hall.Add(Shaded(Hatch(), 6).ToData(SurfaceKind.Detail), default);
        // Turned so that no sheet of the beam lies in line with a robot and the camera.
        hall.Add(Light().ToMesh().ToData(SurfaceKind.Glow), default);
        hall.Add(
            new Air().Shaft(new Vector3(0, 120, 0), new Vector3(0, Ground, 0), 12, 30, new Vector3(.55f, .8f, 1), .5f).ToMesh()
            .ToData(SurfaceKind.Glow),
            default, 17);
        return hall.Build();
    }

    private static Solid Floor()
    {
        // The profile runs from the wall inward: a low rim, a step up at 34, a shallow groove
        // round the lift at radius 9, then flat to the axis.
        var floor = Lathe(
            Deck, 48, (Radius + 1, Ground - .6f), (34, Ground - .6f), (33.4f, Ground), (9.4f, Ground), (9, Ground - .25f), (8.6f, Ground),
            (0, Ground));
        // Light runs round the lift and to the three places.
        floor.Add(Lathe(Palette.BlueLight, 48, (33.6f, Ground - .3f), (33.1f, Ground + .05f), (32.8f, Ground + .05f)));
        floor.Add(Lathe(Palette.BlueLight, 32, (10.4f, Ground + .05f), (10, Ground + .05f)));
        for (int i = 0; i < 3; i++)
        {
            // The pad's inner face lies .01 above the deck, for at the same height the two would
            // flicker.
            var place = Lathe(White, 24, (8.2f, Ground), (8, Ground + .12f), (6.7f, Ground + .12f), (6.5f, Ground + .01f), (0, Ground + .01f));
            place.Add(Lathe(Palette.AmberLight, 24, (7.2f, Ground + .15f), (6.9f, Ground + .15f)));
            for (int k = 0; k < 4; k++) place.Add(Box(Orange, .1f, 0, Ground + .1f, 8.8f, 2.6f, .5f, .9f).RotY(45 + 90 * k));
            // Move comes before RotY, so the turn swings the pad round the hall's axis; the other
            // way round, all three would end up in one spot.
            floor.Add(place.Move(0, 0, RobotsAt).RotY(180 + 120 * i));
            foreach (float aside in (float[])[-3.4f, 3.4f])
                floor.Add(Box(Palette.YellowLine, .02f, aside, Ground + .02f, 30.5f, .5f, .06f, 5).RotY(180 + 120 * i));
        }
        return floor;
    }

    /// <param name="kind">What stands in its recess: 0 switchgear, 1 pipes, 2 a window on a workshop.</param>
    private static Solid WallPanel(int kind)
    {
        // Seen from inside, so it looks toward the middle.
        float half = Radius * MathF.Tan(MathF.PI / Sides) + .1f;
        var panel = new Solid();
        // Bounds of the wall's six pieces. The one from 9 to 19 is the recess, and the fittings of
        // each kind are placed round its middle height of 14.
        float[] heights = [Ground - .6f, 9, 19, 31, 60, 100, Top];
        for (int i = 0; i + 1 < heights.Length; i++)
        {
            // Each piece is .15 lower than its share, which leaves a thin seam between pieces.
            var piece = Box(
                i % 2 == 0 ? Wall : Wall.Dim(.8f), .25f, 0, (heights[i] + heights[i + 1]) / 2, Radius + 1, half * 2,
                heights[i + 1] - heights[i] - .15f, 2);
            // The lowest three pieces get a plate facing the middle: sunk and dark for the recess,
            // raised for its neighbours. The result is not taken, as the call works on the piece
            // itself.
            if (i < 3) piece.Plate(-Vector3.UnitZ, 1.2f, i == 1 ? -.5f : .35f, i == 1 ? Palette.Dark : null);
            if (i == 2) piece.Groove(-Vector3.UnitZ, 2.2f, .2f);
            panel.Add(piece);
        }
        panel.Add(Box(Palette.Lamp, .05f, 0, 30.4f, Radius - .4f, half * 1.2f, .5f, .3f));
        const float z = Radius - .1f;
        switch (kind)
        {
            case 0:
                for (int k = 0; k < 4; k++)
                {
                    float x = -3.6f + 2.4f * k;
                    panel.Add(Box(k == 2 ? White : Rib, .12f, x, 14, z, 2.1f, 7, 1).Plate(-Vector3.UnitZ, .25f, -.15f, Palette.Dark));
                    for (int row = 0; row < 4; row++)
                    {
                        // Amber falls on a diagonal, since cabinet and row are added: cabinet 0
                        // has it in rows 0 and 3, cabinet 1 in row 2.
                        panel.Add(
                            Box(
                                (k + row) % 3 == 0 ? Palette.AmberLight : Palette.BlueLight, 0, x, 11.6f + 1.6f * row, z - .5f, 1.1f, .22f,
                                .2f));
                    }
                }
                break;
            case 1:
                foreach (var (y, radius, paint) in ((float, float, Paint)[])[(10.8f, .55f, Orange), (12.6f, .8f, Rib), (14.6f, .5f, White), (16.4f, .9f, Rib)])
                    panel.Add(Tube(paint, radius, 8, new Vector3(-half * .9f, y, z), new Vector3(half * .9f, y, z)));
                foreach (float x in (float[])[-3.5f, 3.5f]) panel.Add(Box(Palette.YellowLine, .1f, x, 13.8f, z, .7f, 8.4f, 2.2f));
                panel.Add(Lathe(Palette.NeonRed, 10, (0, 0), (.9f, 0), (.7f, .5f), (0, .5f)).RotX(-90).Move(0, 14.6f, z - .9f));
                break;
            // Any kind other than 0 or 1 gives the window.
            default:
                panel.Add(Box(new Paint(0xFFC488, .6f, 0, .3f), .05f, 0, 14, z + .2f, half * 1.5f, 6.4f, .3f));
                for (int k = -2; k <= 2; k++) panel.Add(Box(Rib, .08f, k * 2.3f, 14, z - .1f, .35f, 7.4f, .7f));
                // Whoever works there looks out.
                foreach (float x in (float[])[-3.2f, 1.4f]) panel.Add(Block(Palette.Dark, .1f, (x, 10.8f, z - .05f, 1.5f, .2f), (x, 13.4f, z - .05f, 1.1f, .2f)), Prism(Palette.Dark, 8, .42f, .36f, .95f, .1f).Move(x, 13.6f, z));
                break;
        }
        return panel;
    }

    private static Solid WallRib()
    {
        var rib = Block(Rib, .3f, (0, Ground - .6f, Radius - 1, 3.4f, 4.6f), (0, 27, Radius - 1.4f, 2.6f, 3.4f));
        rib.Seam(-Vector3.UnitZ, Vector3.UnitY, .3f, .12f).Stripes(-Vector3.UnitZ, .5f, 1.6f, Palette.YellowLine);
        rib.Add(Hull(White, .3f, new(-1.6f, 26, Radius), new(1.6f, 26, Radius), new(-1.6f, 26, Radius - 4), new(1.6f, 26, Radius - 4), new(-1.1f, 34, Radius), new(1.1f, 34, Radius), new(-1.1f, 33, Radius - 7), new(1.1f, 33, Radius - 7)));
        return rib;
    }

    /// <summary>What the lift climbs by, from the ribs' heads to the hatch, with its light and cables.</summary>
    private static Solid ShaftRail()
    {
        // Spans 34 to 150, from the top of the ribs' heads to the hatch.
        var rail = Box(Rib, .2f, 0, 92, Radius - .5f, 1.8f, 116, 2);
        for (float y = 43; y < Top - 6; y += 18) rail.Add(Box(Palette.BlueLight, 0, 0, y, Radius - 1.7f, .4f, 13, .4f));
        foreach (float x in (float[])[-2.6f, 2.6f])
        {
            // The cables run down beside the rib at 2.6 from its middle and draw in to 1.56 above
            // it, where there is just the narrower rail.
            rail.Add(
                Tube(
                    Palette.Cable, .32f, 5, new(x, 2, Radius - .6f), new(x, 29, Radius - .6f), new(x * .6f, 36, Radius - .8f),
                    new(x * .6f, 90, Radius - .6f)));
        }
        return rail;
    }

    /// <summary>Guide rails' crown in the shaft, with lamps toward the lift.</summary>
    private static Solid ShaftRing()
    {
        var ring = new Solid();
        const int parts = 12;
        for (int i = 0; i < parts; i++)
        {
            // Half a side of a twelve-sided ring at radius 42: 42 * .268 = 11.25, and .2 so that
            // the beams overlap.
            float half = (Radius - 5) * MathF.Tan(MathF.PI / parts) + .2f;
            var beam = Box(Rib, .3f, 0, 0, Radius - 4, half * 2, 2.2f, 3).Plate(-Vector3.UnitZ, .4f, -.3f, Palette.Dark);
            if (i % 2 == 0) beam.Add(Box(Palette.BlueHot, .08f, 0, 0, Radius - 5.6f, 4, .5f, .3f));
            if (i % 4 == 1) beam.Add(Box(Orange, .2f, 0, -1.8f, Radius - 4, 5, 1.4f, 2.4f));
            ring.Add(beam.RotY(360f / parts * i));
        }
        return ring;
    }

    /// <summary>The shaft's upper end: leaves of an iris, drawn back, round the light of the flight deck.</summary>
    private static Solid Hatch()
    {
        var hatch = new Solid();
        const int leaves = 8;
        for (int i = 0; i < leaves; i++)
        {
            // A leaf is 40 wide at the wall, a little more than an eighth of the round needs
            // there. Its inner edge is askew, from (-12, 24) to (4, 21), which gives the ring of
            // leaves its twist.
            hatch.Add(Hull(i % 2 == 0 ? White : Orange, .4f, new(-20, Top, Radius), new(20, Top, Radius), new(-12, Top - 1, 24), new(4, Top - 1, 21), new(-20, Top + 3, Radius), new(20, Top + 3, Radius), new(-12, Top + 1, 24), new(4, Top + 1, 21))
                .RotY(360f / leaves * i));
        }
        // The profile runs outward from the axis, against the floor's, so that the disc faces
        // down. Its radius of 30 reaches past the leaves' inner edges.
        hatch.Add(Lathe(Palette.Lamp, 24, (0, Top + 6), (30, Top + 6)));
        return hatch;
    }

    /// <summary>What a robot came through: a frame in armour white, a lit chamber behind it, arms that let it go.</summary>
    private static Solid Gate()
    {
        const float z = Radius - 4.5f;
        // One side of the frame, modelled at positive X. Both makes the pair; what spans the
        // middle is added afterwards, so that it is not doubled.
        var half = new Solid();
        half.Add(Hull(White, .35f, new(8.6f, Ground - .6f, z - 1), new(13, Ground - .6f, z - 1), new(8.6f, Ground - .6f, z + 4), new(13, Ground - .6f, z + 4), new(7.6f, 20, z - 1), new(11.4f, 22, z - 1), new(7.6f, 20, z + 4), new(11.4f, 22, z + 4))
            .Plate(-Vector3.UnitZ, .6f, .25f).Seam(-Vector3.UnitZ, Vector3.UnitY, .34f, .14f, Orange));
        half.Add(Hull(Orange, .3f, new(7.5f, 20.2f, z - 1.4f), new(11.6f, 22.4f, z - 1.4f), new(3.4f, 25, z - 1.4f), new(4.8f, 28, z - 1.4f), new(7.5f, 20.2f, z + 2), new(11.6f, 22.4f, z + 2), new(3.4f, 25, z + 2), new(4.8f, 28, z + 2)));
        half.Add(Box(Palette.Lamp, .08f, 7.9f, 10, z + 1.6f, .5f, 17, .5f));
        // The arm that holds a shoulder, turned aside.
        half.Add(Tube(Rib, .55f, 7, new(12, 15, z - 1), new(10, 15.5f, z - 5), new(8.6f, 14.6f, z - 7.5f)));
        half.Add(Box(White, .2f, 8, 14.2f, z - 8.2f, 2.2f, 2.6f, 1.6f).Stripes(-Vector3.UnitZ, .2f, .7f, Palette.YellowLine));
        half.Add(Tube(Palette.Cable, .28f, 5, new(13, 22, z), new(14.5f, 12, z - 2.4f), new(13.4f, 3, z - 1.6f), new(13, Ground, z)));
        var gate = half.Both();
        gate.Add(SymHull(White, .35f, new(4.6f, 24.6f, z - 1.2f), new(4.6f, 28.4f, z - 1.2f), new(4.6f, 24.6f, z + 2), new(4.6f, 28.4f, z + 2)).Plate(-Vector3.UnitZ, .5f, -.25f, Screen));
        // The chamber: dark, with slats of light.
        gate.Add(Box(Palette.Dark, .1f, 0, 10, Radius - .4f, 17, 23, .5f));
        for (int i = 0; i < 6; i++) gate.Add(Box(i % 2 == 0 ? Palette.BlueLight : Rib, .1f, 0, 1.8f + 3.6f * i, Radius - 1, 13.6f, i % 2 == 0 ? .5f : 1.6f, .6f));
        return gate;
    }

    /// <summary>Somebody watches the launch from here.</summary>
    private static Solid Desk()
    {
        const float z = Radius - 3.4f;
        var desk = Block(Wall, .25f, (0, Ground - .6f, z, 7, 3.4f), (0, 3.6f, z + .4f, 7.6f, 2.4f)).Plate(new Vector3(0, .2f, -1), .4f, -.2f, Palette.Dark);
        desk.Add(Box(Screen, .1f, 0, 7.4f, z + 1.6f, 6.4f, 3.4f, .3f).RotX(-8, new Vector3(0, 7.4f, z + 1.6f)));
        desk.Add(Box(Rib, .1f, 0, 7.4f, z + 1.9f, 7, 4, .3f));
        // A robot's outline, its strengths in bars, and a line that beats.
        var lines = new Solid();
        lines.Add(SignText.Line(Palette.Dark, "LAUNCH", new TypeStyle(.2f), .5f).Move(-1.2f, 1.15f, 0));
        // The bars measure 1, 4, 3, 2 and 1 units of .7, from i * 3 % 4 worked left to right. Half
        // of each length goes into its X, so that all start at -2.6.
        for (int i = 0; i < 5; i++) lines.Add(Box(i == 1 ? Palette.AmberLight : Palette.Dark, 0, -2.6f + (1 + i * 3 % 4) * .35f, .45f - .42f * i, 0, (1 + i * 3 % 4) * .7f, .2f, .04f));
        lines.Add(Box(Palette.Dark, 0, 1.9f, .25f, 0, .8f, .95f, .04f), Box(Palette.Dark, 0, 1.9f, 1, 0, .35f, .35f, .04f), Box(Palette.Dark, 0, 1.2f, .2f, 0, .3f, 1, .04f), Box(Palette.Dark, 0, 2.6f, .2f, 0, .3f, 1, .04f), Box(Palette.Dark, 0, 1.65f, -.85f, 0, .3f, 1, .04f), Box(Palette.Dark, 0, 2.15f, -.85f, 0, .3f, 1, .04f));
        // Turned by the same angle about the same point as the screen, so the drawing stays just
        // in front of its surface. Change both together.
        desk.Add(lines.Move(0, 7.4f, z + 1.42f).RotX(-8, new Vector3(0, 7.4f, z + 1.6f)));
        foreach (float x in (float[])[-2.4f, -.8f, .8f, 2.4f])
            desk.Add(Box(x > 0 ? Palette.AmberLight : Palette.BlueLight, .05f, x, 3.8f, z - .2f, .9f, .2f, .8f));
        return desk;
    }

    /// <summary>
    /// A flat warm glow over each standing place, .6 above the deck, at the angles that Floor uses
    /// for its pads.
    /// </summary>
    private static Air Light()
    {
        var air = new Air();
        for (int i = 0; i < 3; i++)
        {
            var (sin, cos) = MathF.SinCos((180 + 120 * i) * MathF.PI / 180);
            air.Disc(new Vector3(sin * RobotsAt, Ground + .6f, cos * RobotsAt), Vector3.UnitY, 10, new Vector3(1, .7f, .4f), .35f);
        }
        return air;
    }
}
