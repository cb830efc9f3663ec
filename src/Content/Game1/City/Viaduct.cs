/*
 * Builds one section of a city street with an elevated railway over it, from From to To. Build is
 * the entry: it lays the road and fills both sides with houses, then makes one stretch of deck and
 * one column pair as meshes and repeats them along z. The station is made once and joined to the
 * city near the end, followed by street furniture and skyline. Every part is modelled around its
 * own origin, so the heights in the Make methods count from the street, and Deck ties girders,
 * lamps and columns together.
 */
using System.Numerics;
using Tarvik.Content.Kit;
using Tarvik.Engine;
using static Tarvik.Content.CityShapes;
using static Tarvik.Content.Kit.Solid;

namespace Tarvik.Content;

/// <summary>
/// The elevated railway above the street: riveted girders on columns, sleepers with strips of sky between them, and
/// a station across its end.
/// </summary>
internal static class Viaduct
{
    public const float From = MarketHall.To;
    public const float To = 4290;

    /// <summary>
    /// Four stretches make up the 215 between columns, so each is 53.75 long. Build steps its
    /// columns by a literal 215, which has to change together with this.
    /// </summary>
    private const float Pitch = 215 / 4f;
    /// <summary>
    /// An absolute depth that does not follow From: if the section's start moves, columns and deck
    /// stay where they are.
    /// </summary>
    private const float FirstColumn = 3335;

    /// <summary>Lower edge of the girders, above all that flies.</summary>
    private const float Deck = 112;

    private static readonly Paint Steel = new(0x4A5560, .45f, .35f, 0, Surfaces.SheetMetal, 16);
    private static readonly Paint Rust = new(0x6A4232, .35f, .25f, 0, Surfaces.SheetMetal, 12);
    private static readonly Paint Sleeper = new(0x40342C, .25f, 0, 0, Surfaces.Bark, 16);

    public static void Build(StageSet city, House[] houses, Furniture furniture)
    {
        Roadway.Lay(city, From, To);
        Roadway.Mark(city, From + 10, To, hasMedian: false);
        var blocks = new Blocks(city, houses, 23);
        foreach (int side in (ReadOnlySpan<int>)[1, -1]) blocks.Fill(side, From + 32, To - 28);

        var span = MakeSpan();
        var columns = MakeColumns();
        // Begins two stretches before the first column, at 3227.5, so that every fourth stretch
        // starts exactly at a column. The last one starts at 4195 and ends at 4251.75, inside the
        // station, whose near wall stands at 4228.
        for (float z = FirstColumn - 2 * Pitch; z < To - 70; z += Pitch) city.Lay(span, z, Pitch, 1500);
        for (float z = FirstColumn; z < To - 100; z += 215)
        {
            city.Place(columns, 1, 0, 0, z, 1500);
            city.AddLamp(CityPlan.At(0, 100, z + 100), new Vector3(.7f, .45f, .25f), 115);
        }
        city.Join(MakeStation().Move(CityPlan.At(0, 0, To - 34)));

        MeshData[] things = [furniture.Vending, furniture.Bench, furniture.Bins, furniture.Booth, furniture.Kiosk, furniture.Bollards];
        // The fixed seed gives the same street on every build. Both sides draw from this one
        // sequence, so another step, range or number of things changes the picks on the left side
        // too.
        var random = new Random(31);
        foreach (int side in (ReadOnlySpan<int>)[1, -1])
        {
            for (float z = From + 50; z < To - 60; z += 58)
            {
                var thing = things[random.Next(things.Length)];
                city.Place(
                    thing, side, thing == furniture.Vending ? 121 : thing == furniture.Bollards ? 99.5f : 106, CityPlan.PavementHeight, z,
                    560);
            }
        }
        Skyline.Add(city, 22, From, To + 60, 270, 640, 150, 420, 130);
    }

    /// <summary>One stretch of the deck, seen from below.</summary>
    private static MeshData MakeSpan()
    {
        // Three units longer than the pitch, so that girders and rails run into the next stretch
        // and leave no slit at the seam.
        const float length = Pitch + 3;
        var s = new Solid();
        var light = new Air();
        foreach (float x in (ReadOnlySpan<float>)[-66, -22, 22, 66])
        {
            bool isEdge = MathF.Abs(x) > 60;
            float depth = isEdge ? 15 : 9;
            s.Add(
                Beam(Steel, x, Deck + (isEdge ? 0 : 4), 1.2f, depth, length),
                Beam(Steel, x, Deck + (isEdge ? 0 : 4) - .6f, 5, 1.2f, length),
                Beam(Steel, x, Deck + (isEdge ? 0 : 4) + depth, 5, 1, length));
            // Only the outer girders get stiffeners: isEdge in the condition ends the loop at once
            // for the inner ones.
            for (float z = 0; isEdge && z < length; z += Pitch / 4)
                s.Add(Box(Steel, 0, x, Deck + (isEdge ? 0 : 4) + depth / 2, z, 3.8f, depth - 1, .7f));
        }
        // Cross-beams stand at 0 and 26.875. The one at 53.75 is left to the next stretch, where
        // the second pair of diagonals ends.
        for (int i = 0; i < 2; i++)
        {
            float z = i * Pitch / 2;
            s.Add(Box(Rust, 0, 0, Deck + 8, z, 132, 7, 1.2f), Box(Rust, 0, 0, Deck + 4.4f, z, 132, .8f, 4));
            foreach (int side in (ReadOnlySpan<int>)[1, -1])
            {
                s.Add(
                    Bar(Rust, 1.2f, new(side * 22, Deck + 5, z), new(side * 66, Deck + 5, z + Pitch / 2)),
                    Bar(Rust, 1.2f, new(side * 66, Deck + 5, z), new(side * 22, Deck + 5, z + Pitch / 2)));
                // Brackets that hold up the walkways.
                s.Add(Bar(Steel, 1.2f, new(side * 66, Deck + 1, z), new(side * 80, Deck + 14, z)));
            }
        }
        foreach (int track in (ReadOnlySpan<int>)[-44, 44])
        {
            // Sleepers 4.4 deep every 8 units leave gaps of 3.6 for the sky. Their tops lie at
            // Deck + 16, just where the rails begin.
            for (float z = 1; z < length; z += 8) s.Add(Box(Sleeper, 0, track, Deck + 15, z, 34, 2, 4.4f));
            foreach (int rail in (ReadOnlySpan<int>)[-9, 9]) s.Add(Beam(Palette.Steel, track + rail, Deck + 16, 1, 1.6f, length));
        }
        foreach (int side in (ReadOnlySpan<int>)[1, -1])
            s.Add(
                Beam(Sleeper, side * 74, Deck + 14, 15, 1.2f, length), Beam(CityPaints.Iron, side * 81, Deck + 20, .8f, .8f, length),
                Beam(CityPaints.Iron, side * 81, Deck + 17, .5f, .5f, length));

        // Lamps under the cross-beams.
        foreach (float x in (ReadOnlySpan<float>)[-44, 0, 44])
        {
            // The stem ends at Deck + 4, the underside of the cross-beam at z = 0; the bulb hangs
            // down to Deck - 5, lower than the girders.
            s.Add(
                Lathe(CityPaints.Iron, 8, (3.2f, Deck - 3.4f), (1, Deck - .6f), (.4f, Deck + 4)).Move(x, 0, 0),
                Lathe(CityPaints.Sodium, 8, (0, Deck - 5), (1.4f, Deck - 4.4f), (1.8f, Deck - 3.2f)).Move(x, 0, 0));
            light.Pool(
                new Vector3(x, Deck - 4, 0), -Vector3.UnitZ, 11, CityPaints.LampLight, .5f).Pool(new Vector3(x, .3f, 0), Vector3.UnitY, 30, CityPaints.LampLight, .26f);
        }
        var mesh = Mesh.From(s);
        // Runs by ref to change the mesh's own vertices, and before ToData, which takes them over.
        // Faces that look down get the higher alpha.
        foreach (ref var v in mesh.Vertices.AsSpan()) v.Color = v.Color with { A = Color32.Round(v.Normal.Y < -.5f ? .55f : .4f) };
        return Mesh.ToData((SurfaceKind.Solid, mesh), (SurfaceKind.Glow, light.ToMesh()));
    }

    /// <summary>
    /// Box wants its middle, while here y is the lower edge and the beam starts at z = 0: y = 112
    /// with height 15 is centred at 119.5 and reaches 127.
    /// </summary>
    private static Solid Beam(Paint paint, float x, float y, float width, float height, float length) =>
        Box(paint, 0, x, y + height / 2, length / 2, width, height, length);

    /// <summary>A pair of columns with a portal beam between them.</summary>
    private static MeshData MakeColumns()
    {
        var s = new Solid();
        foreach (int side in (ReadOnlySpan<int>)[1, -1])
        {
            float x = side * Level1.ColumnAside;
            s.Add(
                Block(CityPaints.Cast, .6f, (x, 0, 0, 15, 15), (x, 9, 0, 11, 11)),
                Box(Steel, 0, x, 60, 0, 1, 104, 8),
                Box(Steel, 0, x - 4, 60, 0, 1.2f, 104, 9),
                Box(Steel, 0, x + 4, 60, 0, 1.2f, 104, 9));
            for (float y = 14; y < 100; y += 12) s.Add(Box(Rust, 0, x, y, 0, 8.6f, 1.6f, 9.6f));
            s.Add(Tube(Steel, 1.8f, 4, Curve(3, new Vector3(x, 84, 0), new(x - side * 6, 102, 0), new(x - side * 24, Deck + 2, 0))));
            // Plates and sign sit in front of the column by small steps in z, from -4.9 to -5.6,
            // so that none is hidden in the rust bands, which reach -4.8.
            s.Add(Box(Palette.YellowLine, 0, x, 12.5f, -4.9f, 9, 5, .3f), Box(CityPaints.Board, 0, x, 12.5f, -5.1f, 9, 1.6f, .2f));
            s.Add(
                Box(CityPaints.WarmRoom, 0, x, 30, -5.2f, 8.4f, 13, .4f),
                SignText.Column(side > 0 ? "ギンガ" : "ソーダ", 4, c => SignText.Line(CityPaints.Crimson, c, SignWords.Face, 3))
                .Move(x, 30, -5.6f));
        }
        s.Add(Box(Steel, 0, 0, Deck - 1, 0, Level1.ColumnAside * 2 + 8, 5, 3));
        var mesh = Mesh.From(s, 40);
        // The sheet of road only takes part in the baking, as the ground beneath the columns; it
        // is not in the returned data.
        Occlusion.Bake([mesh, Mesh.From(Sheet(CityPaints.Road, -100, 100, 0, -40, 40))], 22, 24, .25f);
        return mesh.ToData();
    }

    /// <summary>The terminus: a lit hall that bridges the street.</summary>
    private static Solid MakeStation()
    {
        const float half = CityPlan.FrontAside + 24, depth = 56, low = 114;
        var hall = CityPaints.BlueGlazing with { Emission = .66f };
        var s = new Solid();
        s.Add(
            Box(hall, 0, 0, low + 36, 0, half * 2, 60, depth),
            Box(CityPaints.Cast, 0, 0, low + 3, 0, half * 2 + 6, 7, depth + 8),
            Box(CityPaints.Plates, 0, 0, low + 69, 0, half * 2 + 10, 6, depth + 12));
        for (float x = -half + 6; x < half; x += 24) s.Add(Box(CityPaints.Iron, 0, x, low + 36, -depth / 2 - 1, 2, 62, 2));
        foreach (int side in (ReadOnlySpan<int>)[1, -1]) s.Add(Box(CityPaints.Cast, 0, side * (half - 8), 58, 0, 18, 116, depth));
        float width = SignText.Width("HARBOR STATION", SignWords.Face, 13);
        // The same board is turned by 180 degrees for the far side, so the name reads properly
        // from both directions.
        foreach (int way in (ReadOnlySpan<int>)[0, 180])
        {
            s.Add(
                Box(CityPaints.Board, 0, 0, low + 84, -8, width + 16, 22, 2)
                .Add(SignText.Line(Palette.NeonCyan.Hot(.2f), "HARBOR STATION", SignWords.Face, 13).Move(0, low + 84, -9.4f)).RotY(way));
        }
        for (float x = -80; x <= 80; x += 32) s.Add(Box(CityPaints.CoolTube, 0, x, low - .8f, 0, 14, .6f, 1.6f));
        return s;
    }
}
