/*
 * Builds the stretch of avenue from just past the underpass to the mouth of the plaza. Build makes
 * a small set of houses, then walks the side streets in order: each one closes a block, whose
 * road, house fronts and furniture are laid before the walk moves on. Building sites leave gaps in
 * the house rows during that walk and are filled afterwards, together with screens, skybridges and
 * the skyline. The Make methods return pieces modelled around their own origin, and Build or
 * AddSite turns and moves them into place.
 */
using System.Numerics;
using Tarvik.Content.Kit;
using Tarvik.Engine;
using static Tarvik.Content.CityShapes;
using static Tarvik.Content.Kit.Solid;

namespace Tarvik.Content;

/// <summary>The quarter of glass towers: screens as high as houses, bridges between the towers, and two that still grow.</summary>
internal static class NewTown
{
    private const float From = Underpass.To + 12;
    private const float To = Plaza.Mouth;

    /// <summary>
    /// Middles of the side streets, in rising order and between From and To. Build takes each one
    /// as the end of a block and the start of the next, so an unsorted entry would give a block of
    /// negative length.
    /// </summary>
    private static readonly float[] SideStreets = [7895, 8435, 8955];

    /// <summary>Building sites: side of the street and where they begin.</summary>
    private static readonly (int Side, float Z)[] Sites = [(1, 8000), (-1, 8540)];
    /// <summary>
    /// A site has to fit whole into one block. The one at 8000 takes 8000 to 8140, well before the
    /// side street at 8435; Build checks only where a site begins, not where it ends.
    /// </summary>
    private const float SiteLength = 140;

    private static readonly HouseStyle Blue = new(CityPaints.BlueGlazing, CityPaints.Cream.Dim(.6f)) { PierEvery = 1, PierDepth = 2.6f, BandEvery = 0, Cornice = 3, Fittings = 0 };
    private static readonly HouseStyle Ribbed = new(CityPaints.Glazing, CityPaints.Cast.Dim(.75f)) { PierEvery = 2, PierDepth = 3.4f, BandEvery = 6, Cornice = 2, Fittings = 0 };

    /// <summary>
    /// The position in this list also goes into the seed (300 + i), so inserting or reordering
    /// entries changes the look of the houses after it, not just their order.
    /// </summary>
    private static readonly (HouseStyle Style, int Bays, int Storeys, int Crown)[] Kinds =
    [
        (HouseStyle.Glass, 9, 26, 8),
        (HouseStyle.Dark, 8, 34, 0),
        (Blue, 10, 22, 10),
        (Ribbed, 8, 29, 6),
        (HouseStyle.Dark, 10, 19, 9),
        (Blue, 7, 31, 0),
        (Ribbed, 9, 17, 12),
        (HouseStyle.Glass, 8, 38, 5),
    ];

    public static void Build(StageSet city, Furniture f)
    {
        const float half = Blocks.SideStreet / 2;
        var houses = new House[Kinds.Length];
        // Each pass writes only its own slot and takes its seed from i, so the result doesn't
        // depend on how the threads are scheduled. Parallel.For returns when all are done, so
        // Blocks gets a full array.
        Parallel.For(
            0, houses.Length,
            i => houses[i] = HouseBuilder.Build(Muted(Kinds[i].Style), 300 + i, Kinds[i].Bays, Kinds[i].Storeys, Kinds[i].Crown));
        var blocks = new Blocks(city, houses, 61);
        float z = From;
        // The appended To + half is no real street: taking half away again gives exactly To, so
        // the last block runs up to the plaza. The street < To test below keeps a side street from
        // being added there.
        foreach (float street in SideStreets.Append(To + half))
        {
            float end = street - half;
            Roadway.Lay(city, z, end);
            Roadway.Mark(city, z + 12, end - 34, hasMedian: true);
            foreach (int side in (ReadOnlySpan<int>)[1, -1])
            {
                // FindIndex gives -1 when this side has no site in the block, and then one Fill
                // covers it whole. Otherwise the row is filled up to the site and again from its
                // far end, for instance up to 8000 and on from 8140. Only the first match is used,
                // so a block can hold one site per side.
                int site = Array.FindIndex(Sites, s => s.Side == side && s.Z > z && s.Z < end);
                blocks.Fill(side, z, site < 0 ? end : Sites[site].Z);
                if (site >= 0) blocks.Fill(side, Sites[site].Z + SiteLength, end);
            }
            Furnish(city, f, z, end);
            if (street < To) blocks.AddSideStreet(street);
            z = street + half;
        }
        // AddSite wants the middle of a site, not its start: 8000 becomes 8070.
        foreach (var (side, at) in Sites) AddSite(city, side, at + SiteLength / 2);
        MeshData[] screens = [MakeScreen(0), MakeScreen(1), MakeScreen(2)];
        // Three meshes serve eight places. Sides alternate every 212, from 7560 to 9044, while
        // picture and height (96, 118, 140) repeat every third, so neighbours differ in both.
        for (int i = 0; i < 8; i++)
        {
            int side = i % 2 == 0 ? 1 : -1;
            city.Place(screens[i % 3], side, CityPlan.FrontAside - 13, 96 + i % 3 * 22, 7560 + i * 212, 0, side * -25);
        }
        // Turned to the heading of the street before being moved, so the bridge swings about its
        // own middle and lies square across the way even where that bends.
        foreach (float at in (ReadOnlySpan<float>)[7690, 8250, 8790])
            city.Join(MakeSkybridge().RotY(CityPlan.Way.Heading(at)).Move(CityPlan.At(0, 0, at)));
        // The callback answers true near a side street: within half its width plus 45 of the
        // middle.
        Skyline.Add(city, 62, From - 40, To - 60, 280, 900, 220, 640, 130, (_, at) => SideStreets.Any(s => MathF.Abs(at - s) < half + 45));
    }

    /// <summary>These fronts rush past so close that windows as bright as elsewhere would make half the picture flicker.</summary>
    private static HouseStyle Muted(HouseStyle style) => style with { Wall = style.Wall.Lit(.65f * style.Wall.Emission) };

    private static void Furnish(StageSet city, Furniture f, float z0, float z1)
    {
        // Seeded by the start of the block, so a block looks the same on each build while blocks
        // differ. The draws are shared by trees and things on both sides; one more or one fewer
        // shifts all that follow.
        var random = new Random((int)z0);
        MeshData[] things = [f.Shelter, f.Bench, f.Vending, f.Bollards, f.Tables, f.Planter];
        foreach (int side in (ReadOnlySpan<int>)[1, -1])
        {
            // The three rows interleave by their offsets: a lamp at 20, a tree at 44, a thing at
            // 66, a tree at 90, the next lamp at 112. Changing one start or step can put two in
            // the same spot.
            for (float z = z0 + 20; z < z1 - 10; z += 92) city.Place(f.Lamp, side, 107, CityPlan.PavementHeight, z, 800);
            for (float z = z0 + 44; z < z1 - 10; z += 46) city.Place(f.Trees[random.Next(3)], side, 107, CityPlan.PavementHeight, z, 620);
            for (float z = z0 + 66; z < z1 - 40; z += 92)
            {
                var thing = things[random.Next(things.Length)];
                city.Place(thing, side, thing == f.Vending ? 121 : thing == f.Bollards ? 99.5f : 114, CityPlan.PavementHeight, z, 560);
            }
            city.Place(f.Signal, side, 100.5f, CityPlan.PavementHeight, z1 - 4, 700);
        }
        for (float z = z0 + 30; z < z1 - 50; z += 50) city.Place(f.LongPlanter, 1, 0, 0, z, 700);
    }

    /// <summary>A screen 90 wide that looks towards -x, showing one of three pictures.</summary>
    private static MeshData MakeScreen(int picture)
    {
        // The board behind is 4 larger each way, which leaves a rim of 2 around the picture. Its
        // front lies at z = .5 and the viewer is towards -z, so layers with smaller z cover those
        // with larger: backgrounds at .4, lettering at -.8.
        const float wide = 92, high = 58;
        var s = Box(CityPaints.Board, 0, 0, 0, 2, wide + 4, high + 4, 3);
        Paint Shown(int rgb, float light = .30f) => new(rgb, .5f, 0, light);
        // The order of the corners makes the face look towards -z; swapping x0 with x1 or y0 with
        // y1 would turn it away from the viewer.
        void Fill(Paint paint, float x0, float x1, float y0, float y1, float z) =>
            s.Faces.Add(new Face([new(x0, y1, z), new(x1, y1, z), new(x1, y0, z), new(x0, y0, z)], paint, new SmoothGroup()));
        Solid Disc(Paint paint, float x, float y, float radius, float z) =>
            Prism(paint, 28, radius, radius, .2f, .05f).RotX(-90).Move(x, y, z);
        switch (picture)
        {
            case 0: // a ringed planet over a red sky
                // Ten bands of 5.8 each, from the bottom up. Each adds 8 to green, at most 72, so
                // the hex sum doesn't carry into red: band 9 has 0x48 + 0x48 = 0x90.
                for (int i = 0; i < 10; i++) Fill(
                    Shown(i % 2 == 0 ? 0xC8281E + i * 0x000800 : 0xE0481E + i * 0x000800, .24f),
                    -wide / 2, wide / 2, -high / 2 + i * high / 10, -high / 2 + (i + 1) * high / 10, .4f);
                s.Add(Disc(Shown(0xFFE0A0, .4f), 20, 6, 19, .2f), Disc(Shown(0xE88A30), 24, 3, 15, 0));
                // 24 points at .2618 radians (15 degrees) close a full turn about the planet's
                // middle (20, 6). The added 8 * cos slants the ellipse: its right end lies at (52,
                // 14), its left at (-12, -2).
                s.Add(
                    Extrude(
                        Shown(0xFFF0D0, .46f), .2f, 0,
                        [.. Enumerable.Range(0, 24).Select(i => new Vector2(20 + 32 * MathF.Cos(i * .2618f), 6 + 4.4f * MathF.Sin(i * .2618f) + 8 * MathF.Cos(i * .2618f)))]).Move(0, 0, -.4f));
                s.Add(SignText.Line(Shown(0xFFFFFF, .5f), "NOVA", SignWords.Face, 15).Move(-22, -14, -.8f));
                break;
            case 1: // a bottle of soda in blue light
                for (int i = 0; i < 8; i++) Fill(
                    Shown(0x0E3A7A + i * 0x040C10, .26f), -wide / 2 + i * wide / 8, -wide / 2 + (i + 1) * wide / 8, -high / 2, high / 2,
                    .4f);
                // The outline is mirrored about x = -22, the middle of the disc behind it.
                s.Add(
                    Disc(Shown(0x6AD8FF, .34f), -22, 0, 22, .2f),
                    Extrude(
                        Shown(0xE83A2A, .34f), .3f, 0, new(-29, -24), new(-15, -24), new(-15, 4), new(-19, 13), new(-19, 22), new(-25, 22),
                        new(-25, 13), new(-29, 4)).Move(0, 0, -.3f));
                s.Add(
                    SignText.Line(Shown(0xFFFFFF, .5f), "ORBIT", SignWords.Face, 12).Move(18, 7, -.8f),
                    SignText.Line(Shown(0xFFD040, .5f), "ソーダ", SignWords.Face, 10).Move(18, -12, -.8f));
                break;
            default: // the evening's news
                Fill(Shown(0x2A1A5A, .26f), -wide / 2, wide / 2, -high / 2, high / 2, .4f);
                // Bars 6 wide with gaps of 3. The absolute sine keeps their tops between 2 and 16,
                // so none turns upside down over its foot at -10.
                for (int i = 0; i < 9; i++) Fill(
                    Shown(i % 3 == 0 ? 0xD45BFF : 0x7A4AE0, .30f), -40 + i * 9, -34 + i * 9, -10, 2 + 14 * MathF.Abs(MathF.Sin(i * 1.3f)), .1f);
                Fill(Shown(0xD82A3A, .34f), -wide / 2, wide / 2, -high / 2, -high / 2 + 14, 0);
                s.Add(
                    SignText.Line(Shown(0xFFFFFF, .5f), "ALERT  ALERT", SignWords.Face, 7).Move(0, -high / 2 + 7, -.4f),
                    SignText.Line(Shown(0xFFFFFF, .46f), "CITY 24", SignWords.Face, 6).Move(-24, 22, -.4f));
                break;
        }
        var light = new Air().Pool(
            new Vector3(0, 0, -2), -Vector3.UnitZ, 70,
            picture switch { 0 => new(1, .3f, .15f), 1 => new(.2f, .6f, 1), _ => new(.6f, .3f, 1) },
            .16f);
        // Struts from the back of the board at z = 3 to z = 26, the side away from the viewer.
        s.Add(
            Bar(CityPaints.Iron, 2, new(-30, 20, 3), new(-10, 20, 26)), Bar(CityPaints.Iron, 2, new(30, 20, 3), new(10, 20, 26)),
            Bar(CityPaints.Iron, 2, new(0, -20, 3), new(0, -20, 26)));
        // Picture and glow are separate surface kinds but need the same quarter turn, which takes
        // their front from -z to -x.
        return Mesh.ToData(
            (SurfaceKind.Detail, Mesh.From(s.RotY(90))), (SurfaceKind.Glow, light.ToMesh().Apply(Matrix4x4.CreateRotationY(MathF.PI / 2))));
    }

    /// <summary>A lit passage from tower to tower, above all that flies.</summary>
    private static Solid MakeSkybridge()
    {
        // Each end reaches 8 past the house fronts, so it sinks into the towers instead of
        // stopping short. Floor, glass and roof stack without gaps: 206 to 210, to 230, to 234.
        const float half = CityPlan.FrontAside + 8, low = 206;
        var s = Box(CityPaints.BlueGlazing.Lit(.8f), 0, 0, low + 14, 0, half * 2, 20, 22).Add(
            Box(CityPaints.Cast, 0, 0, low + 2, 0, half * 2, 4, 26), Box(CityPaints.Plates, 0, 0, low + 26, 0, half * 2, 4, 26),
            Box(Palette.NeonCyan, 0, 0, low - .6f, -12, half * 2, 1, 1));
        // Each pass draws one bar up and one down over 26, ending where the next begins. At -11.6
        // they stand just before the glass, whose face is at -11.
        for (float x = -half + 10; x < half; x += 26) s.Add(
            Bar(CityPaints.Cream, 2, new(x, low + 4, -11.6f), new(x + 13, low + 24, -11.6f)),
            Bar(CityPaints.Cream, 2, new(x + 13, low + 24, -11.6f), new(x + 26, low + 4, -11.6f)));
        return s;
    }

    // ---------- building sites ----------

    private static void AddSite(StageSet city, int side, float z)
    {
        var at = CityPlan.At(side * CityPlan.FrontAside, 0, z);
        float turn = city.Turn(side, z);
        city.Join(MakeSkeleton().RotY(turn).Move(at));
        // Unlike the skeleton, the crane has a fixed turn for each side, and its offset is in
        // world axes, not along the street.
        city.Join(MakeCrane().RotY(side > 0 ? 200 : -28).Move(at + new Vector3(side * 62, 0, 20)));
        var fence = new Solid();
        // Seven panels at steps of 20 make up the 140 of SiteLength, each 19.4 long to leave a
        // seam. If SiteLength changes, this count must follow.
        for (int i = 0; i < 7; i++)
            fence.Add(
                Ledge(
                    i % 2 == 0 ? CityPaints.Orange.Dim(.8f) : CityPaints.Cream.Dim(.8f),
                    2, 3, CityPlan.PavementHeight, 14, -SiteLength / 2 + i * 20, -SiteLength / 2 + i * 20 + 19.4f),
                Ledge(CityPaints.Sodium, 2, 4, 14, 15.6f, -SiteLength / 2 + i * 20 + 8, -SiteLength / 2 + i * 20 + 11));
        city.Place(Mesh.From(fence).ToData(), side, CityPlan.FrontAside, 0, z, 900);
    }

    /// <summary>Floors and columns without walls; work lamps burn on every other one.</summary>
    private static Solid MakeSkeleton()
    {
        const int floors = 22;
        const float height = 13, half = SiteLength / 2 - 8, depth = 76;
        var s = new Solid();
        var slab = CityPaints.Cast.Dim(.9f);
        for (int i = 1; i <= floors; i++)
        {
            // The top four floors are cut back by 13, 26, 39 and 52 from one end, so the building
            // looks unfinished there; floor 22 runs from -10 to 62 only.
            float y = i * height, cut = i > floors - 4 ? (i - floors + 4) * 13 : 0;
            s.Add(Crate(slab, 2, y - 2, -half + cut, depth, y, half, CityPaints.Cast));
            if (i % 2 == 0) s.Add(Box(CityPaints.CoolTube, 0, 5, y - 3, -half / 2 + i % 4 * 20, 2, 1.6f, 12));
            if (i % 5 == 3) s.Add(Pane(new Paint(0x2A6A5A, .3f), -1.4f, y - height, y, -half + 10, -half + 60));
        }
        for (int k = 0; k <= 6; k++)
        {
            // The first three rows of columns stop 3, 2 and 1 floors short to follow the cut
            // slabs, then stick out by 12 or 5. Row 0 ends at 19 * 13 + 12 = 259.
            float z = -half + 3 + k * (half * 2 - 6) / 6, top = (floors - (k < 3 ? 3 - k : 0)) * height + (k % 2 == 0 ? 12 : 5);
            foreach (float x in (ReadOnlySpan<float>)[5, 40, 72]) s.Add(Box(CityPaints.RustIron, 0, x, top / 2, z, 4, top, 4));
        }
        return s;
    }

    /// <summary>A tower crane with a lattice mast; its arm points towards -x, high over the street.</summary>
    private static Solid MakeCrane()
    {
        const float height = 372, reach = 190;
        var yellow = new Paint(0xD89A1C, .5f, .1f);
        var s = new Solid();
        foreach (int x in (ReadOnlySpan<int>)[-6, 6])
            foreach (int z in (ReadOnlySpan<int>)[-6, 6]) s.Add(Box(yellow, 0, x, height / 2, z, 1.8f, height, 1.8f));
        // One brace each way on the two z faces and one on the -x face per 18 of height; the last
        // starts at 342 and ends at 360, below the arm at 372.
        for (float y = 0; y < height - 18; y += 18)
            s.Add(
                Bar(yellow, 1.2f, new(-6, y, -6), new(6, y + 18, -6)), Bar(yellow, 1.2f, new(6, y, 6), new(-6, y + 18, 6)),
                Bar(yellow, 1.2f, new(-6, y, 6), new(-6, y + 18, -6)));
        // Both beams run from -190 to 60: the long arm, and a short one behind the mast for the
        // counterweight at 50.
        foreach (int z in (ReadOnlySpan<int>)[-5, 5]) s.Add(Box(yellow, 0, 30 - reach / 2, height, z, reach + 60, 2, 2));
        s.Add(Box(yellow, 0, -reach / 2, height + 12, 0, reach - 20, 1.8f, 1.8f));
        // Each pass rises from the beam at z = -5 to the upper chord and falls to the one at z =
        // 5, tying the three together.
        for (float x = -reach + 8; x < 0; x += 16) s.Add(
            Bar(yellow, 1, new(x, height, -5), new(x + 8, height + 12, 0)),
            Bar(yellow, 1, new(x + 8, height + 12, 0), new(x + 16, height, 5)));
        s.Add(
            Box(yellow, 0, 0, height + 22, 0, 4, 46, 4),
            Bar(Palette.Cable, 1, new(0, height + 44, 0), new(-reach * .7f, height + 12, 0)),
            Bar(Palette.Cable, 1, new(0, height + 44, 0), new(56, height, 0)));
        s.Add(
            Box(CityPaints.Cast, 0, 50, height - 8, 0, 18, 16, 12), Box(CityPaints.Cream, 0, -8, height - 10, -8, 9, 12, 9),
            Box(CityPaints.WarmRoom, 0, -12.8f, height - 9, -8, .6f, 7, 7));
        s.Add(Bar(Palette.Cable, .9f, new(-120, height, 0), new(-120, height - 88, 0)), Box(CityPaints.RustIron, 0, -120, height - 90, 0, 30, 3, 3));
        return s.Add(Box(CityPaints.Beacon, 0, 0, height + 47, 0, 4, 4, 4), Box(CityPaints.Beacon, 0, -reach, height + 3, 0, 4, 4, 4));
    }
}
