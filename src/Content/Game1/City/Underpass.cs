/*
 * Builds the road tunnel between From and To and hands it to a StageSet. Build lays the road,
 * kerbs and markings, then repeats a few pieces made once, the bays and the columns, along the
 * course, and adds lamps, portals, signs and the towers above and beside it. The Make methods
 * model around a local origin and know nothing of the course; Build and StageSet put their results
 * in place. Solid parts and glow are gathered apart, in a Solid and an Air, and meet only in
 * Mesh.ToData.
 */
using System.Numerics;
using Tarvik.Content.Kit;
using Tarvik.Engine;
using static Tarvik.Content.CityShapes;
using static Tarvik.Content.Kit.Solid;

namespace Tarvik.Content;

/// <summary>The road tunnel: tiled walls, two rows of columns, bands of orange light that run ahead into the bend.</summary>
internal static class Underpass
{
    public const float From = 5945;
    public const float To = 7410;

    private const float Bay = 45;
    /// <summary>
    /// Seven bays after From (5945 + 7 * 45), so that columns stand where two bays meet; the step
    /// of BaysToColumn whole bays keeps them there.
    /// </summary>
    private const float FirstColumn = 6260;
    private const int BaysToColumn = 4;

    private const float Half = 118;
    private const float Ceiling = 124;

    private static readonly Paint Tile = new(0xB8B4A4, .72f, 0, 0, Surfaces.Tiles, 26);
    private static readonly Paint GreenTile = new(0x2F6A5C, .72f, 0, 0, Surfaces.Tiles, 26);
    private static readonly Paint Vault = new(0x6C6866, .3f, 0, 0, Surfaces.Concrete, 40);
    private static readonly Paint Duct = new(0x6A7078, .5f, .5f, 0, Surfaces.SheetMetal, 16);
    private static readonly Paint Band = new(0xFF9A3C, .5f, 0, .66f);
    private static readonly Paint Exit = new(0x38E08A, .5f, 0, .62f);

    public static void Build(StageSet city)
    {
        Roadway.Lay(city, From, To, hasPavement: false);
        Roadway.Mark(city, From, To, hasMedian: false);
        var walk = new Solid();
        foreach (int side in (ReadOnlySpan<int>)[1, -1])
            walk.Add(
                CityPlan.Way.Sided(CityPaints.Kerb, side, CityPlan.KerbAside, Half + 2, 3, From, To),
                CityPlan.Way.Riser(CityPaints.Kerb, side * CityPlan.KerbAside, 0, 3, From, To));
        city.Join(walk);

        // Each kind of bay is built once and shared by its placements. StageSet knows pieces by
        // reference, so a mesh made anew in the loop would also get a plain twin of its own each
        // time.
        var plain = MakeBay(0);
        var fans = MakeBay(1);
        var door = MakeBay(2);
        var columns = MakeColumns();
        // The cast drops a part bay: 1465 / 45 is 32.6, which gives 32 bays, the last starting at
        // 7340.
        int count = (int)((To - From) / Bay);
        for (int i = 0; i < count; i++)
        {
            float z = From + i * Bay;
            // Fans are asked for first and win where both patterns meet: bay 19 fits both and gets
            // fans, while 1, 7, 13, 25 and 31 get the door.
            city.Lay(i % 8 == 3 ? fans : i % 6 == 1 ? door : plain, z, Bay, 1600);
            // Multiples of three are even and odd by turns, so the lamps, 135 apart, change sides
            // each time: bay 0 at 60, bay 3 at -60, bay 6 at 60.
            if (i % 3 == 0) city.AddLamp(CityPlan.At(i % 2 == 0 ? 60 : -60, 100, z), new Vector3(1.1f, .56f, .2f), 125);
        }
        // The piece holds the columns of both sides, hence an aside of 0. The end is inclusive:
        // 6260 + 6 * 180 is exactly 7340, the seventh and last set.
        for (float z = FirstColumn; z <= 7340; z += Bay * BaysToColumn) city.Place(columns, 1, 0, 0, z, 1600);
        city.Join(MakePortal("CITY TUNNEL").Move(CityPlan.At(0, 0, From)));
        city.Join(MakePortal("TOWER GATE").Move(CityPlan.At(0, 0, To)));
        // Signs hang at 6275, 6695 and 7115. Each is a mesh of its own, because MakeSigns chooses
        // its text by z.
        for (float z = From + 330; z < To - 200; z += 420) city.Place(MakeSigns(z), 1, 0, 0, z, 1100);

        // The city goes on over the tunnel.
        Skyline.Add(city, 51, From + 70, To - 60, 30, 260, 60, 300, 120, foot: 150);
        // These stand on the ground, so they start at 330, outside the portals' outer edge at 270;
        // the row before stands at 150, above the ceiling at 124.
        Skyline.Add(city, 52, From + 70, To - 40, 330, 800, 190, 520, 130);
    }

    /// <summary>A stretch of walls and ceiling.</summary>
    /// <param name="kind">0 plain, 1 with fans, 2 with a way out.</param>
    private static MeshData MakeBay(int kind)
    {
        // Bays are laid every 45 but reach 2 further, so neighbours overlap and no slit opens
        // where the course bends.
        const float length = Bay + 2;
        var s = new Solid();
        var light = new Air();
        foreach (int side in (ReadOnlySpan<int>)[1, -1])
        {
            // Panes that look to the middle: tiles up to the lamps, bare concrete above, the corner cut off.
            void Wall(Paint paint, float x0, float y0, float x1, float y1)
            {
                Vector3[] face = [new(side * x0, y0, 0), new(side * x0, y0, length), new(side * x1, y1, length), new(side * x1, y1, 0)];
                // Mirroring x turns the order of the corners round; reversing them makes the left
                // wall face the middle again.
                if (side < 0) Array.Reverse(face);
                s.Faces.Add(new Face(face, paint, new SmoothGroup()));
            }
            Wall(Tile, Half, 2, Half, 52);
            Wall(GreenTile, Half, 52, Half, 62);
            Wall(Vault, Half, 62, Half, 88);
            Wall(Vault, Half, 88, Half - 26, Ceiling);
            // Stands slightly in front of the tiles, since in the same plane the two would
            // flicker.
            Wall(GreenTile.Dim(.8f), Half - .1f, 2, Half - .3f, 14);

            // Two bands of light, high and low.
            s.Add(
                Box(CityPaints.Iron, 0, side * (Half - 2.4f), 74, length / 2, 5, 5, length),
                Box(Band, 0, side * (Half - 5.2f), 73.4f, length / 2, .8f, 2.6f, Bay - 9));
            // Strips shorter than the bay leave dark breaks that show speed: this one is lit for
            // 42 of every 45, the upper one for 36.
            s.Add(Box(Band.Lit(.5f), 0, side * (Half - .8f), 19, length / 2, .6f, .9f, Bay - 3));
            light.Pool(new Vector3(side * (Half - .8f), 66, Bay / 2), new Vector3(-side, 0, 0), 34, CityPaints.LampLight, .42f);
            light.Pool(new Vector3(side * 88, .3f, Bay / 2), Vector3.UnitY, 40, CityPaints.LampLight, .26f);

            // Pipes and trays of cables along the wall.
            foreach (var (y, r) in (ReadOnlySpan<(float, float)>)[(82, 2.2f), (87.4f, 1.6f)])
                s.Add(Tube(Duct, r, 6, new Vector3(side * (Half - 4), y, 0), new(side * (Half - 4), y, length)));
            s.Add(Box(CityPaints.Iron, 0, side * (Half - 3.6f), 84, 3, 8, 10, 1.4f));
        }

        // Ceiling between beams.
        var roof = new Face(
            [new(-Half + 26, Ceiling, length), new(-Half + 26, Ceiling, 0), new(Half - 26, Ceiling, 0), new(Half - 26, Ceiling, length)],
            Vault.Dim(.8f), new SmoothGroup());
        s.Faces.Add(roof);
        s.Add(Box(Vault, 0, 0, Ceiling - 3, 3, Half * 2 - 40, 6, 6), Box(Duct, 0, 0, Ceiling - 4, length / 2, 26, 7, length));
        foreach (float x in (ReadOnlySpan<float>)[-36, 36])
        {
            s.Add(Box(CityPaints.Iron, 0, x, Ceiling - 4.4f, Bay / 2, 5, 2, 26), Box(Band.Hot(.3f), 0, x, Ceiling - 5.6f, Bay / 2, 3, .7f, 24));
            light.Pool(new Vector3(x, .3f, Bay / 2), Vector3.UnitY, 34, CityPaints.LampLight, .22f);
        }
        if (kind == 1)
        {
            foreach (float x in (ReadOnlySpan<float>)[-68, 0, 68])
            {
                var fan = Lathe(Duct, 12, (5.4f, 0), (6.6f, 0), (6.6f, 26), (5.4f, 26), (5.2f, 2), (0, 3)).RotX(90).Move(x, Ceiling - 10.5f, 6);
                // Blades turn about the origin first and are moved afterwards; the other way round
                // they would swing about the tunnel's axis. They reach from .7 to 5.3, inside the
                // duct's radius of 5.4.
                for (int i = 0; i < 6; i++) fan.Add(Box(CityPaints.Iron, 0, 0, 3, 0, 1.4f, 4.6f, .4f).RotZ(i * 60).Move(x, Ceiling - 10.5f, 6.6f));
                s.Add(fan, Box(CityPaints.Iron, 0, x, Ceiling - 3, 10, 1, 6, 1), Box(CityPaints.Iron, 0, x, Ceiling - 3, 26, 1, 6, 1));
            }
        }
        if (kind == 2)
        {
            foreach (int side in (ReadOnlySpan<int>)[1, -1])
            {
                float x = side * (Half - .8f), z = Bay / 2;
                // Each layer comes further out of the wall, 1.2, 1.4 and 1.8 from x, so none is
                // buried in the one behind. The board is 10 wide before a lit panel of 12, which
                // leaves a green rim of 1 at each side.
                s.Add(
                    Box(CityPaints.Iron, 0, x, 12, z, 2.4f, 20, 15), Box(Exit.Lit(.3f), 0, x - side * 1.1f, 11.6f, z, .6f, 18, 12),
                    Box(CityPaints.Board, 0, x - side * 1.6f, 11, z, .4f, 17, 10));
                s.Add(
                    Box(Exit, 0, x - side * 2, 26, z, 3, 5, 14),
                    SignText.Line(CityPaints.Board, "EXIT", SignWords.Face, 3).RotY(side * 90).Move(x - side * 3.7f, 26, z));
                light.Pool(new Vector3(side * 110, 3.3f, z), Vector3.UnitY, 18, new Vector3(.2f, .9f, .5f), .45f);
            }
        }
        var mesh = Mesh.From(s);
        // Light by height, if Field.Step runs from 0 to 1: .30 at the foot, .55 between 60 and 90
        // where the lamps are, .40 at the ceiling. The glow is a separate mesh and keeps its own
        // values.
        foreach (ref var v in mesh.Vertices.AsSpan()) v.Color = v.Color with { A = Color32.Round(.30f + .25f * Field.Step(0, 60, v.Position.Y) - .15f * Field.Step(90, Ceiling, v.Position.Y)) };
        return Mesh.ToData((SurfaceKind.Solid, mesh), (SurfaceKind.Glow, light.ToMesh()));
    }

    private static MeshData MakeColumns()
    {
        var s = new Solid();
        foreach (int side in (ReadOnlySpan<int>)[1, -1])
        {
            float x = side * Level1.ColumnAside;
            s.Add(
                Loft(
                    Vault, Ring(x, 0, 0, 13, 16), Ring(x, 10, 0, 13, 16), Ring(x, 13, 0, 10, 12), Ring(x, 96, 0, 10, 12),
                    Ring(x, Ceiling - 5, 0, 30, 20), Ring(x, Ceiling, 0, 30, 20)));
            // Four stripes, each 3 high, stack without gaps from 13.5 to 25.5. They are .6 wider
            // than the shaft, so they cover it on all four sides.
            for (int i = 0; i < 4; i++) s.Add(Box(i % 2 == 0 ? Palette.YellowLine : CityPaints.Board, 0, x, 15 + i * 3, 0, 10.6f, 3, 12.6f));
            s.Add(Box(Band, 0, x, 62, -6.4f, 2, 50, .8f), Box(Band, 0, x, 62, 6.4f, 2, 50, .8f), Box(Band, 0, x, 5, -8.2f, 8, .8f, .5f));
        }
        s.Add(Box(Vault, 0, 0, Ceiling - 6, 0, Half * 2 - 44, 12, 12));
        var mesh = Mesh.From(s, 34);
        // The sheet of road is there only to shade the columns' feet and is not returned. Baking
        // has to come before ToData, which packs the mesh.
        Occlusion.Bake([mesh, Mesh.From(Sheet(CityPaints.Road, -110, 110, 0, -50, 50))], 24, 24, .2f);
        var light = new Air();
        foreach (int side in (ReadOnlySpan<int>)[1, -1])
            light.Pool(new Vector3(side * Level1.ColumnAside, 60, -7.4f), -Vector3.UnitZ, 30, CityPaints.LampLight, .34f);
        return Mesh.ToData((SurfaceKind.Solid, mesh), (SurfaceKind.Glow, light.ToMesh()));
    }

    /// <summary>Lane signals and directions under the ceiling.</summary>
    private static MeshData MakeSigns(float z)
    {
        var s = new Solid();
        // True only for the sign at 6275, as the limit is 6345; the later ones announce the plaza.
        bool isFirst = z < From + 400;
        foreach (var (x, text, under) in (ReadOnlySpan<(float, string, string)>)[(-36, "HARBOR", "700"), (36, isFirst ? "TOWERS" : "PLAZA", isFirst ? "1200" : "2400")])
            s.Add(
                Box(CityPaints.Petrol.Lit(.16f), 0, x, Ceiling - 9, 0, 46, 11, 1),
                SignText.Line(CityPaints.Cream.Lit(.38f), text, SignWords.Face, 4.2f).Move(x - 5, Ceiling - 8.4f, -.8f),
                SignText.Line(CityPaints.Cream.Lit(.38f), under, SignWords.Face, 2.2f).Move(x + 16, Ceiling - 9.4f, -.8f));
        foreach (float x in (ReadOnlySpan<float>)[-84, 84])
        {
            var lamp = x > 0 ? Exit : Palette.NeonRed;
            s.Add(
                Box(CityPaints.Board, 0, x, Ceiling - 12, 0, 10, 10, 1),
                Bar(lamp, 1.2f, new(x - 3, Ceiling - 15, -.9f), new(x + 3, Ceiling - 9, -.9f)),
                Bar(lamp, 1.2f, new(x + 3, Ceiling - 15, -.9f), new(x - 3, Ceiling - 9, -.9f)));
        }
        return Mesh.ToData((SurfaceKind.Detail, Mesh.From(s)));
    }

    /// <summary>The mouth: a concrete front with a band of light round the opening.</summary>
    private static Solid MakePortal(string name)
    {
        const float top = 176, outer = 270, thick = 24;
        var s = new Solid();
        // Closes the front from the ceiling at 124 up to 176; the loop below adds the walls beside
        // it, from 118 out to 270.
        s.Add(Box(Vault, 0, 0, (Ceiling + top) / 2, 0, Half * 2, top - Ceiling, thick));
        foreach (int side in (ReadOnlySpan<int>)[1, -1])
        {
            s.Add(
                Box(Vault, 0, side * (Half + outer) / 2, top / 2, 0, outer - Half, top, thick),
                Hull(
                    Vault, 0, new(side * (Half + 1), 88, -thick / 2), new(side * (Half + 1), Ceiling + 1, -thick / 2),
                    new(side * (Half - 26), Ceiling + 1, -thick / 2), new(side * (Half + 1), 88, thick / 2),
                    new(side * (Half + 1), Ceiling + 1, thick / 2), new(side * (Half - 26), Ceiling + 1, thick / 2)));
            foreach (int end in (ReadOnlySpan<int>)[1, -1])
            {
                // Just outside the front or back face, as the portal is seen from both ends. The
                // bars meet at the same corner points on either face, so the band runs unbroken
                // round the opening.
                float z = end * (thick / 2 + .8f);
                s.Add(
                    Bar(Band, 2.4f, new(side * (Half + 3), 3, z), new(side * (Half + 3), 90, z)),
                    Bar(Band, 2.4f, new(side * (Half + 3), 90, z), new(side * (Half - 25), Ceiling + 4, z)));
                for (int i = 0; i < 3; i++) s.Add(Box(CityPaints.Ashlar, 0, side * (Half + 26 + i * 42), top / 2, z, 14, top - 20, 3));
            }
        }
        foreach (int end in (ReadOnlySpan<int>)[1, -1])
        {
            s.Add(
                Bar(
                    Band, 2.4f, new(25 - Half, Ceiling + 4, end * (thick / 2 + .8f)),
                    new(Half - 25, Ceiling + 4, end * (thick / 2 + .8f))));
        }
        s.Add(Box(CityPaints.Ashlar, 0, 0, top + 3, 0, outer * 2 + 8, 7, thick + 8));
        // The board takes its width from the measured text, with 9 to spare at each end, so a
        // longer name needs no other change. The letters stand .5 before it on the -z face, for
        // those who drive towards +z.
        return s.Add(
            Box(CityPaints.Board, 0, 0, 150, -thick / 2 - 1, SignText.Width(name, SignWords.Face, 15) + 18, 26, 1.4f),
            SignText.Line(Palette.NeonYellow.Hot(.3f), name, SignWords.Face, 15).Move(0, 150, -thick / 2 - 2.2f));
    }
}
