/*
 * Builds the covered market over a stretch of the street and puts it into the stage. Build makes a
 * few meshes once (a bay with columns and one without, three strings of lanterns, three side
 * fronts) and repeats them along the hall at a fixed pitch, then closes both ends with a gable.
 * RoofAt gives the curve of the roof, and bays, columns, braces and gables take their heights from
 * it, so they fit together as long as they go on asking it. The columns have to agree with the
 * obstacles that Level1 sets up. Variety comes from random numbers with fixed seeds, so the hall
 * comes out the same each time.
 */
using System.Numerics;
using Tarvik.Content.Kit;
using Tarvik.Engine;
using static Tarvik.Content.CityShapes;
using static Tarvik.Content.Kit.Solid;

namespace Tarvik.Content;

/// <summary>
/// The old market: a hall of iron and glass over the street, stalls and galleries on both sides, lanterns under the roof.
/// </summary>
internal static class MarketHall
{
    /// <summary>
    /// The gables stand at From and To, and the number of bays follows from the distance: 1048 /
    /// 53.75 is 19.5 less a trifle and rounds to 19. A small change of either end can add or drop a
    /// bay.
    /// </summary>
    public const float From = 2180;
    public const float To = 3228;

    /// <summary>Columns stand at every fourth arch.</summary>
    private const float Pitch = 215 / 4f;
    /// <summary>
    /// The same start as the first rows of obstacles in Level1, which stand 215 apart, four times
    /// Pitch. Change one without the other and the player hits columns that can't be seen, or flies
    /// through those that can.
    /// </summary>
    private const float FirstColumn = 2260;

    private const float Half = CityPlan.FrontAside;
    /// <summary>
    /// The roof is half an ellipse: it starts at this height at the sides and reaches 92 + 76 = 168
    /// in the middle. RoofAt cuts negative values to 0 before the root, so places beyond Half give
    /// 92 and not NaN.
    /// </summary>
    private const float Spring = 92;
    private const float Rise = 76;

    private static readonly Paint Iron = new(0x2F5048, .5f, .35f);
    private static readonly Paint DarkIron = new(0x22342F, .45f, .35f);
    private static readonly Paint Gilt = new(0xC8963C, .7f, .6f);
    private static readonly Paint PaperRed = new(0xFF5A34, .5f, 0, .40f);
    private static readonly Paint PaperWhite = new(0xFFE0B0, .5f, 0, .46f);

    /// <summary>Height of the roof above a place across the hall.</summary>
    private static float RoofAt(float aside) => Spring + Rise * MathF.Sqrt(MathF.Max(0, 1 - aside * aside / (Half * Half)));

    public static void Build(StageSet city, Furniture furniture)
    {
        // The road starts 20 before the gable, the markings only at it.
        Roadway.Lay(city, From - 20, To);
        Roadway.Mark(city, From, To, hasMedian: false);
        // Built once and laid many times; only the place differs from bay to bay.
        var bay = MakeBay(hasColumns: false);
        var columnBay = MakeBay(hasColumns: true);
        MeshData[] lanterns = [MakeLanterns(1), MakeLanterns(2), MakeLanterns(3)];
        int count = (int)MathF.Round((To - From) / Pitch);
        for (int i = 0; i < count; i++)
        {
            // Counting from i - 1 puts one arch before the first column, at 2206.25. The arches
            // with i = 1, 5, 9, 13 and 17 have columns, at 2260, 2475 and so on up to 3120.
            float z = FirstColumn + (i - 1) * Pitch;
            bool isColumn = (i - 1) % 4 == 0;
            city.Lay(isColumn ? columnBay : bay, z, Pitch, 1600);
            // Halfway between two arches, so the strings don't run into the ties of the column
            // bays.
            city.Place(lanterns[i % 3], 1, 0, 0, z + Pitch / 2, 700);
            if (i % 2 == 0) city.AddLamp(CityPlan.At(0, 104, z), new Vector3(.8f, .45f, .24f), 115);
        }
        MeshData[] fronts = [MakeFront(1), MakeFront(2), MakeFront(3)];
        // A front is two bays long, so half as many are needed, rounded up: ten for 19 bays.
        for (int i = 0; i * 2 < count; i++)
        {
            // A front is built around its middle and reaches one Pitch either way. The first has
            // its middle at 2233.1 and so starts at 2179.4, about where the gable stands; the next
            // one follows 107.5 further without a gap.
            float z = FirstColumn + (i * 2 - 1) * Pitch + Pitch / 2;
            city.Place(fronts[i % 3], 1, Half, 0, z, 1600);
            // The other side takes the next variant, so two equal fronts never face each other.
            city.Place(fronts[(i + 1) % 3], -1, Half, 0, z, 1600);
        }
        city.Join(MakeGable("CENTRAL MARKET").Move(CityPlan.At(0, 0, From)));
        city.Join(MakeGable("HARBOR GATE").Move(CityPlan.At(0, 0, To)));
        // The lamps on the other side stand 30 further on. Stopping 30 before To keeps those
        // inside the hall as well.
        for (float z = From + 40; z < To - 30; z += 74)
        {
            city.Place(furniture.TwinLamp, 1, 101, CityPlan.PavementHeight, z, 620);
            city.Place(furniture.TwinLamp, -1, 101, CityPlan.PavementHeight, z + 30, 620);
        }
    }

    /// <summary>One arch with the roof up to the next: metal at the sides, panes of sky along the middle.</summary>
    private static MeshData MakeBay(bool hasColumns)
    {
        // Even steps of the angle, not of the width, put more points near the feet, where the roof
        // is steepest.
        const int steps = 16;
        // Overlapping, for the street bends.
        const float length = Pitch + 7;
        var iron = new Solid();
        var points = new Vector3[steps + 1];
        for (int i = 0; i <= steps; i++)
        {
            float aside = -Half * MathF.Cos(i * MathF.PI / steps);
            points[i] = new Vector3(aside, RoofAt(aside), 0);
        }
        // Arches that rest on columns are heavier than those between.
        float depth = hasColumns ? 9 : 5, width = hasColumns ? 3 : 1.6f;
        for (int i = 0; i < steps; i++)
        {
            var (a, b) = (points[i], points[i + 1]);
            // A rib is a chain of convex pieces, each spanned between the cross sections at two
            // neighbouring points.
            iron.Add(Hull(Iron, 0, Section(a, depth, width).Concat(Section(b, depth, width)).ToArray()));

            // Dark metal over the sides, thin bars where the sky looks in.
            var paint = MathF.Abs(a.X + b.X) / 2 > 68 ? DarkIron : default(Paint?);
            // The cover lies 1 above the line of the arch, clear of the top of the ribs. A face
            // shows from one side only, so the same points are added again in reverse order for
            // the view from the other.
            if (paint is { } cover)
            {
                var over = new Face(
                    [a with { Y = a.Y + 1 }, a with { Y = a.Y + 1, Z = length }, b with { Y = b.Y + 1, Z = length }, b with { Y = b.Y + 1 }],
                    cover with { Layer = Surfaces.SheetMetal, Tile = 18 },
                    new SmoothGroup());
                iron.Faces.Add(over);
                iron.Faces.Add(new Face([.. over.Points.Reverse()], over.Paint, new SmoothGroup()));
            }
            else if (i % 2 == 0)
            {
                // Only the open middle gets bars lengthwise, one for every second piece of the
                // arch.
                iron.Add(Bar(DarkIron, 1.1f, a, a with { Z = length }));
            }
        }
        foreach (float z in (ReadOnlySpan<float>)[Pitch / 3, Pitch * 2 / 3])
        {
            for (int i = 0; i < steps; i++)
            {
                // Counterpart of the test for the metal cover above: these bars belong to the open
                // part alone. Whoever changes 68 has to change it in both places.
                if (MathF.Abs(points[i].X + points[i + 1].X) / 2 < 68)
                    iron.Add(Bar(DarkIron, .8f, points[i] with { Z = z }, points[i + 1] with { Z = z }));
            }
        }
        if (hasColumns)
        {
            // Ties between the columns and the feet of the arch, with a cast rosette where they meet.
            foreach (int side in (ReadOnlySpan<int>)[1, -1])
            {
                // RoofAt is even, so the positive distance serves both sides. The shaft ends 3
                // below the line of the roof, within the depth of 9 that the rib has here.
                float aside = side * Level1.ColumnAside, top = RoofAt(Level1.ColumnAside) - 3;
                iron.Add(Lathe(Iron, 10, (7.6f, 0), (7.6f, 3), (5.6f, 6), (5, 9), (4.6f, 84), (5.8f, 88), (5.8f, 92), (4.4f, 95), (4, top)).Move(aside, 0, 0));
                iron.Add(Lathe(Gilt, 10, (5.3f, 10), (5.9f, 11), (5.3f, 12)).Move(aside, 0, 0), Lathe(Gilt, 10, (6, 88.5f), (6.7f, 90), (6, 91.5f)).Move(aside, 0, 0));
                // Braces leave the column at height 92. The outer one meets the roof at 84 + 26 =
                // 110 from the middle, the inner one at 84 - 34 = 50, each 2 below the curve and
                // so inside the rib.
                iron.Add(
                    Tube(
                        Iron, 1.3f, 5,
                        Curve(
                            4, new Vector3(aside, 92, 0), new(aside + side * 14, 112, 0),
                            new(aside + side * 26, RoofAt(Level1.ColumnAside + 26) - 2, 0))));
                iron.Add(
                    Tube(
                        Iron, 1.3f, 5,
                        Curve(
                            4, new Vector3(aside, 92, 0), new(aside - side * 12, 118, 0),
                            new(aside - side * 34, RoofAt(Level1.ColumnAside - 34) - 2, 0))));
            }
            // The tie at 118 stays above the course's ceiling, which is 108 at most along this
            // hall.
            iron.Add(
                Bar(Iron, 1.6f, new(-Level1.ColumnAside, 118, 0), new(Level1.ColumnAside, 118, 0)),
                Bar(Iron, 1.2f, new(0, 118, 0), new(0, RoofAt(0), 0)));
        }
        var mesh = Mesh.From(iron);
        // Alpha rises with height, from .45 near the ground to .75 under the roof. The loop goes
        // by reference, so it changes the mesh itself, and it has to run before ToData.
        foreach (ref var v in mesh.Vertices.AsSpan())
            v.Color = v.Color with { A = Color32.Round(.45f + .3f * Field.Step(20, 160, v.Position.Y)) };
        return mesh.ToData();
    }

    /// <summary>
    /// Four corners of a rib's cross section, hanging down from the point: with depth 5 and width
    /// 1.6, a point at 168 gives corners at 168 and 163, .8 to either side along the street.
    /// </summary>
    private static IEnumerable<Vector3> Section(Vector3 at, float depth, float width) =>
        [at + new Vector3(0, 0, -width / 2), at + new Vector3(0, 0, width / 2), at - new Vector3(0, depth, -width / 2), at - new Vector3(0, depth, width / 2)];

    /// <summary>A string of paper lanterns across the hall, above those who fly.</summary>
    private static MeshData MakeLanterns(int seed)
    {
        var random = new Random(seed);
        var s = new Solid();
        var light = new Air();
        // Even seeds give white paper, odd ones red, and the glow is chosen by the same test to
        // match.
        var paper = seed % 2 == 0 ? PaperWhite : PaperRed;
        var glow = seed % 2 == 0 ? CityPaints.LampLight : new Vector3(1, .3f, .14f);
        float left = 128 + random.NextSingle() * 8, right = 128 + random.NextSingle() * 8;
        // A line between two ends of slightly different height, less a sag that is 0 at both ends
        // and 44 / 4 = 11 in the middle. With both ends at 128 the cable comes down to 117.
        Vector3 At(float t) => new(-100 + 200 * t, left + (right - left) * t - 44 * t * (1 - t), 0);
        const int count = 9;
        for (int i = 0; i < count; i++) s.Add(Bar(Palette.Cable, .5f, At((float)i / count), At((i + 1f) / count)));
        for (int i = 0; i < count; i++)
        {
            // The lanterns hang under the middle of each piece of cable. The lowest has its middle
            // at about 112.4 when the ends are at 128.
            var at = At((i + .5f) / count) - new Vector3(0, 4.6f, 0);
            s.Add(
                Lathe(paper, 8, (0, -3.4f), (1.6f, -3.2f), (3, 0), (1.6f, 3.2f), (0, 3.4f)).Move(at),
                Box(Palette.Cable, 0, at + new Vector3(0, -4, 0), new Vector3(1.4f, .9f, 1.4f)));
            light.Pool(at, -Vector3.UnitZ, 9, glow, .34f);
        }
        return Mesh.ToData((SurfaceKind.Detail, Mesh.From(s)), (SurfaceKind.Glow, light.ToMesh()));
    }

    /// <summary>Two bays of the hall's side: stalls below, a gallery of shops above, tall arched windows on top.</summary>
    private static MeshData MakeFront(int seed)
    {
        // Built along z around 0, with offsets counted from the wall toward the street: positive
        // ones stand out, negative ones lie back. Toward the street is negative x.
        const float half = Pitch, floor = CityPlan.PavementHeight, gallery = 37;
        var random = new Random(seed * 7);
        var s = new Solid();
        var light = new Air();
        var wall = CityPaints.Brick with { Layer = Surfaces.Masonry, Tile = 40, Emission = 0, Color = Paint.Hex(0x7A4A38) };
        // Three planes make the depth: the upper wall at 0, the gallery's back wall at -6 and the
        // stalls' at -16. Their heights join at 37 and 55.
        s.Add(
            Pane(wall, 0, gallery + 18, Spring + 6, -half, half),
            Pane(CityPaints.Board, -16, floor, gallery, -half, half),
            Pane(CityPaints.WarmRoom.Lit(.20f), -6, gallery, gallery + 18, -half, half));
        // The first ledge is the floor of the gallery and the ceiling of the stalls in one.
        s.Add(
            Ledge(Iron, -16, 9, gallery - 3, gallery, -half, half, CityPaints.Wood),
            Ledge(Iron, -6, 1, gallery + 17, gallery + 20, -half, half),
            Ledge(CityPaints.Ashlar, 0, 4, Spring - 2, Spring + 3, -half, half));
        for (int i = 0; i <= 4; i++)
        {
            // Five posts, 26.9 apart. The outer two are pulled in by 1.5, to 52.25 from the
            // middle, so that with their own width they don't reach into the next front.
            float z = Math.Clamp((i - 2) * half / 2, 1.5f - half, half - 1.5f);
            s.Add(
                Ledge(Iron, 5, 8, floor, gallery - 3, z - 1.2f, z + 1.2f),
                Ledge(CityPaints.Ashlar, -6, 1.5f, gallery, Spring, z - 1.4f, z + 1.4f));
        }

        // Railing of the gallery.
        s.Add(Ledge(Iron, 8, 8.8f, gallery + 5.4f, gallery + 6.2f, -half, half));
        for (float z = -half + 1; z < half; z += 2.7f) s.Add(Pane(Iron, 8.4f, gallery, gallery + 5.4f, z - .25f, z + .25f));

        for (int i = 0; i < 4; i++)
        {
            // Four shops between the posts, with 1.5 left free at each end: the third runs from
            // 1.5 to 25.4.
            float a = (i - 2) * half / 2 + 1.5f, b = a + half / 2 - 3, middle = (a + b) / 2;
            // The stall, the shop and the window draw from one random sequence, so one draw more
            // or less in any of them changes all that follow in this front.
            AddStall(s, light, random, a, b);
            AddGalleryShop(s, random, a, b, gallery);

            // A window with a round head under the roof.
            var arch = new Vector2[11];
            // Nine points make the round head with radius 9; the first and last places are kept
            // for the lower corners. Once moved up to 79, the window reaches from 63 to 88, and
            // the bars below are cut to those heights.
            for (int k = 0; k < 9; k++) arch[k + 1] = new Vector2(-9 * MathF.Cos(k * MathF.PI / 8), 9 * MathF.Sin(k * MathF.PI / 8));
            (arch[0], arch[10]) = (new(-9, -16), new(9, -16));
            s.Add(
                Extrude(CityPaints.WarmRoom.Lit(.12f + .09f * random.NextSingle()), .4f, 0, arch).RotY(90).Move(-.3f, Spring - 13, middle));
            s.Add(
                Ledge(Iron, .3f, .9f, Spring - 29, Spring - 4, middle - .4f, middle + .4f),
                Ledge(Iron, .3f, .9f, Spring - 14, Spring - 13, middle - 9, middle + 9),
                Ledge(Iron, .3f, .7f, Spring - 21.6f, Spring - 21, middle - 9, middle + 9));
            // These bars end at 86, for 4.6 from the middle the round head is only 7.7 high and
            // reaches 86.7.
            foreach (float bar in (ReadOnlySpan<float>)[-4.6f, 4.6f])
                s.Add(Ledge(Iron, .3f, .7f, Spring - 29, Spring - 6, middle + bar - .3f, middle + bar + .3f));
        }
        var mesh = Mesh.From(s, 0, .1f);
        // The sheet of pavement is there for the bake alone, so that the ground darkens the foot
        // of the front; it isn't part of the result.
        Occlusion.Bake([mesh, Mesh.From(Sheet(CityPaints.Pavement, -50, 20, floor, -half, half))], 20, 24, .2f);
        return Mesh.ToData((SurfaceKind.Detail, mesh), (SurfaceKind.Glow, light.ToMesh()));
    }

    /// <summary>
    /// Colours of the goods in stalls and gallery shops. The length is read where they are drawn,
    /// so more can be added, though that changes what the fixed seeds pick.
    /// </summary>
    private static readonly int[] Fruit = [0xE8581C, 0xD82A20, 0xE8B428, 0x7AA83A, 0x8A3A6A, 0xD8D0B8, 0xC86A8A];

    /// <summary>Crates of goods on a slope, under a striped roof with a lamp.</summary>
    private static void AddStall(Solid s, Air light, Random random, float a, float b)
    {
        const float floor = CityPlan.PavementHeight;
        float middle = (a + b) / 2;
        for (int row = 0; row < 3; row++)
        {
            // Each row lies 4.4 further back and 2.6 higher than the one before, which makes the
            // slope.
            float o = 4 - row * 4.4f, y = floor + 3 + row * 2.6f;
            s.Add(Ledge(CityPaints.Wood, o - 4.4f, o, floor, y, a, b));
            // With a stall 23.9 wide this gives five crates, the last ending 23.8 from a. Another
            // width has to be checked, for a crate is 4.2 long and the loop stops only 3 before b.
            for (float z = a + .4f; z < b - 3; z += 4.8f)
            {
                s.Add(
                    Ledge(
                        new Paint(Fruit[random.Next(Fruit.Length)], .45f, 0, 0, Surfaces.Litter, 3), o - 3.9f, o - .4f, y, y + 1.1f, z,
                        z + 4.2f));
            }
        }
        var cloth = random.Next(3) switch { 0 => CityPaints.Crimson, 1 => new Paint(0x2C6A4A, .4f), _ => CityPaints.Petrol };
        for (int i = 0; i < 7; i++)
        {
            // An odd number of stripes, so both edges have the colour of the cloth.
            float z0 = a + (b - a) * i / 7, z1 = a + (b - a) * (i + 1) / 7;
            var paint = i % 2 == 0 ? cloth : CityPaints.Cream.Dim(.8f);
            Vector3 P(float o, float y, float z) => new(-o, y, z);
            s.Faces.Add(new Face([P(-4, 27, z0), P(11, 19.5f, z0), P(11, 19.5f, z1), P(-4, 27, z1)], paint, new SmoothGroup()));
            // The underside: .2 lower, with its points in the opposite order so that it faces
            // down, and darker.
            s.Faces.Add(
                new Face([P(-4, 26.8f, z1), P(11, 19.3f, z1), P(11, 19.3f, z0), P(-4, 26.8f, z0)], paint.Dim(.7f), new SmoothGroup()));
            s.Faces.Add(new Face([P(11, 17.6f, z0), P(11, 17.6f, z1), P(11, 19.5f, z1), P(11, 19.5f, z0)], paint, new SmoothGroup()));
        }
        // The lit pane is at -15.5, half a unit before the back wall, so the two don't share a
        // plane.
        s.Add(
            Ledge(CityPaints.WarmTube, 2, 4, 18, 19, middle - 1, middle + 1),
            Pane(CityPaints.WarmRoom.Lit(.2f), -15.5f, floor + 9, 26, a, b));
        light.Pool(
            new Vector3(-14, floor + .3f, middle), Vector3.UnitY, 20, CityPaints.LampLight, .34f).Pool(new Vector3(-5, 18, middle), -Vector3.UnitX, 8, CityPaints.LampLight, .4f);
    }

    private static void AddGalleryShop(Solid s, Random random, float a, float b, float y)
    {
        float middle = (a + b) / 2;
        var neon = CityPaints.Neon[random.Next(CityPaints.Neon.Length)];
        string name = SignWords.Shops[random.Next(SignWords.Shops.Length)];
        // Fits the name to the shop less a margin of 1 at each end, but at no more than size 3: a
        // name 30 wide there, in a shop of 23.9, gets about 2.2.
        float size = MathF.Min(3, 3 * (b - a - 2) / SignText.Width(name, SignWords.Face, 3));
        s.Add(
            Ledge(CityPaints.Board, 0, 1.6f, y + 12.6f, y + 17, a, b),
            SignText.Line(neon.Hot(), name, SignWords.Face, size).RotY(90).Move(-1.8f, y + 14.8f, middle));
        // Goods 2 to 9 high, standing just before the gallery's back wall at -6.
        for (float z = a + 1; z < b - 2; z += 5)
            s.Add(Ledge(new Paint(Fruit[random.Next(Fruit.Length)], .4f).Dim(.4f), -5.8f, -4, y, y + 2 + random.Next(8), z, z + 2.6f));
    }

    /// <summary>The wall at an end of the hall, open below the arch, with its name in lights.</summary>
    private static Solid MakeGable(string name)
    {
        const int steps = 24;
        const float top = 196, thick = 10;
        var stone = CityPaints.Cast with { Color = Paint.Hex(0x8A6A58) };
        var gable = new Solid();
        for (int i = 0; i < steps; i++)
        {
            // Cut into strips because a hull is convex: in one piece it would fill the arch. Each
            // strip reaches from 2 below the roof line up to 196.
            float a = -Half * MathF.Cos(i * MathF.PI / steps), b = -Half * MathF.Cos((i + 1) * MathF.PI / steps);
            const float back = thick / 2;
            gable.Add(Hull(
                stone, 0, new(a, RoofAt(a) - 2, -back), new(a, RoofAt(a) - 2, back), new(b, RoofAt(b) - 2, -back),
                new(b, RoofAt(b) - 2, back),
                new(a, top, -back), new(a, top, back), new(b, top, -back), new(b, top, back)));
            // A rim along the arch, standing 3 out from the front of the wall.
            gable.Add(Hull(
                CityPaints.Ashlar, 0, new(a, RoofAt(a) - 3, -back - 3), new(b, RoofAt(b) - 3, -back - 3), new(a, RoofAt(a) + 5, -back - 3),
                new(b, RoofAt(b) + 5, -back - 3),
                new(a, RoofAt(a) - 3, 0), new(b, RoofAt(b) - 3, 0), new(a, RoofAt(a) + 5, 0), new(b, RoofAt(b) + 5, 0)));
        }
        foreach (int side in (ReadOnlySpan<int>)[1, -1])
        {
            // A tower is 40 wide around Half + 16, so it overlaps the end of the wall by 4 and
            // leaves no gap.
            gable.Add(
                Box(stone, 1, side * (Half + 16), 118, 0, 40, 236, 40),
                Box(CityPaints.Ashlar, 1, side * (Half + 16), 238, 0, 46, 6, 46),
                Lathe(Iron, 8, (19, 240), (15, 262), (6, 276), (1, 300), (0, 302)).Move(side * (Half + 16), 0, 0));
            for (int i = 0; i < 5; i++) gable.Add(
                Box(CityPaints.WarmRoom, 0, side * (Half + 16), 50 + i * 36, -20, 12, 22, .6f),
                Box(Iron, 0, side * (Half + 16), 50 + i * 36, -20.4f, .8f, 22, .4f));
            gable.Add(Box(CityPaints.Beacon, 0, side * (Half + 16), 303, 0, 2.4f, 2.4f, 2.4f));
        }
        gable.Add(Box(CityPaints.Ashlar, 0, 0, top + 2, 0, Half * 2 + 6, 5, thick + 6));
        // The board and both neon lines are sized from the name, so a longer one widens them. The
        // lines are 4 shorter than the board and stay inside its edges.
        float width = SignText.Width(name, SignWords.Face, 15);
        gable.Add(Box(CityPaints.Board, 0, 0, top + 18, -1, width + 18, 26, 3));
        gable.Add(SignText.Line(Palette.NeonYellow.Hot(.3f), name, SignWords.Face, 15).Move(0, top + 18, -2.8f));
        foreach (float y in (ReadOnlySpan<float>)[7, 29]) gable.Add(Box(Palette.NeonRed, 0, 0, top + y, -2.8f, width + 14, .8f, .4f));

        // A clock over the arch.
        gable.Add(
            Prism(CityPaints.WarmRoom.Lit(.36f), 20, 11, 11, 1, .2f).RotX(-90).Move(0, 183, -thick / 2),
            Lathe(Gilt, 20, (11, 0), (12.6f, .5f), (11, 1.4f)).RotX(-90).Move(0, 183, -thick / 2));
        // The hands lie before the face and show three o'clock: the long one points up, the other
        // to the right as one flies in.
        gable.Add(Box(CityPaints.Board, 0, 0, 186, -6.4f, 1, 7, .3f), Box(CityPaints.Board, 0, 2.6f, 183, -6.4f, 6, 1, .3f));
        return gable;
    }
}
