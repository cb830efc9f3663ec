/*
 * Builds one house as a set of meshes from a style, a seed and its size in bays and storeys.
 * HouseBuilder.Build makes a builder for one use; the Add methods fill four solids and a light,
 * with z along the front and +x into the house, and Finish turns these into the House record. The
 * solid a piece is added to decides in which mesh it is drawn. The Add methods share one seeded
 * Random, so the same arguments give the same house, and adding, removing or reordering a draw
 * changes what follows.
 */
using System.Numerics;
using Tarvik.Content.Kit;
using Tarvik.Engine;
using static Tarvik.Content.CityShapes;

namespace Tarvik.Content;

/// <summary>
/// One house, its front towards -x at the origin's plane. Its walls are always drawn, joined with those of its neighbours;
/// its signs and roof are seen from farther away than what makes it a house to fly past.
/// </summary>
internal sealed record House(float Width, float Height, Mesh Walls, Mesh Signs, Mesh Letters, MeshData Detail)
{
    public const float DetailReach = 560;
}

/// <summary>Puts a house together from floors, bays, shops, a roof and signs.</summary>
internal sealed class HouseBuilder
{
    private const float Bay = CityPlan.Storey;
    /// <summary>
    /// Ledge and Pane count outwards from the front, towards -x, so there the shop's back wall is
    /// at -ShopDepth. Sheet and Solid.Crate take plain x, where the same wall is at +ShopDepth.
    /// Mixing the two puts a piece on the wrong side of the front.
    /// </summary>
    private const float ShopDepth = 9;

    private readonly HouseStyle style;
    private readonly Random random;
    private readonly int bays;
    private readonly float depth;
    private readonly Solid walls = new();
    private readonly Solid signs = new();
    private readonly Solid letters = new();
    private readonly Solid detail = new();
    private readonly Air light = new();

    private HouseBuilder(HouseStyle style, int seed, int bays)
    {
        this.style = style;
        this.bays = bays;
        random = new Random(seed);
        // The first draw of the seed: a depth of 70, 80, 90 or 100.
        depth = 70 + random.Next(4) * 10;
    }

    private float Left => -bays * Bay / 2;

    private float Right => bays * Bay / 2;

    /// <param name="bays">Windows side by side.</param>
    /// <param name="storeys">Above the shops, up to the cornice.</param>
    /// <param name="crown">Storeys of a narrower part on top; 0 has none.</param>
    public static House Build(HouseStyle style, int seed, int bays, int storeys, int crown = 0)
    {
        var b = new HouseBuilder(style, seed, bays);
        float eaves = CityPlan.ShopHeight + storeys * CityPlan.Storey;
        b.AddShops();
        b.AddShaft(eaves);
        float top = eaves;
        // A crown loses one bay at each end, so it needs three or more. With two its edges
        // coincide, and Math.Clamp in AddCrown throws because its lower bound exceeds the upper.
        if (crown > 0) top = b.AddCrown(eaves, eaves + crown * CityPlan.Storey);
        // The distance that crates, tank and mast keep from the front. A crown's wall stands 12
        // back, so 16 puts them behind it.
        b.AddRoof(top, crown > 0 ? 16 : 6);
        // Blade signs hang on the lower walls, so they are limited by eaves even where a crown
        // makes top higher.
        if (style.HasSigns) b.AddBladeSigns(eaves);
        return b.Finish(top);
    }

    private float Between(float low, float high) => low + (high - low) * random.NextSingle();

    private bool Chance(float share) => random.NextSingle() < share;

    private T Any<T>(T[] list) => list[random.Next(list.Length)];

    // ---------- ground floor ----------

    private void AddShops()
    {
        const float top = CityPlan.ShopHeight, opening = 15.5f, sill = CityPlan.PavementHeight;
        walls.Add(Pane(style.Trim.Dim(.8f), 0, opening, top, Left, Right), Sheet(CityPaints.Board, 0, ShopDepth, sill + .1f, Left, Right));
        // Sides that show where a street turns off.
        var side = Solid.Crate(style.Trim.Dim(.75f), 0, 0, Left, depth, top, Right);
        // Keeps only the two end faces, whose normals run along the street. The crate's front
        // would otherwise close the shop windows.
        side.Faces.RemoveAll(f => MathF.Abs(f.Normal.Z) < .5f);
        walls.Add(side);
        // Whole division: seven bays give two shops of 3.5 bays each, and fewer than three bays
        // still give one.
        int shops = Math.Max(1, bays / 3);
        float width = bays * Bay / shops;
        for (int i = 0; i <= shops; i++)
        {
            // A pillar is 2.6 wide and centred on the border between shops; the clamp pulls the
            // first and last inwards so that they end flush with the house.
            float z = Math.Clamp(Left + i * width, Left + 1.3f, Right - 1.3f);
            detail.Add(
                Ledge(style.Trim, -ShopDepth, 1.4f, sill, top, z - 1.3f, z + 1.3f),
                Ledge(style.Trim.Dim(.8f), 1.4f, 2.1f, sill, sill + 3, z - 1.7f, z + 1.7f));
        }
        for (int i = 0; i < shops; i++) AddShop(Left + i * width + 1.3f, Left + (i + 1) * width - 1.3f, opening);
        detail.Add(Ledge(style.Trim, 0, 2.2f, top - .8f, top + 1, Left, Right));
    }

    private void AddShop(float from, float to, float opening)
    {
        const float floor = CityPlan.PavementHeight;
        bool isCool = Chance(.35f);
        bool isClosed = Chance(.12f);
        float middle = (from + to) / 2;
        // A closed shop gets only a shutter, without room, sign or glow. Both chances are drawn
        // before this, but the draws below are skipped, so a change to the share of closed shops
        // changes the rest of the house too.
        if (isClosed)
        {
            walls.Add(Pane(CityPaints.Plates.Dim(.9f), -1, floor, opening, from, to));
            return;
        }
        var room = (isCool ? CityPaints.CoolRoom : CityPaints.WarmRoom).Lit(Between(.20f, .30f));
        var tube = isCool ? CityPaints.CoolTube : CityPaints.WarmTube;
        walls.Add(Pane(room, -ShopDepth, floor, opening, from, to));
        detail.Add(Ledge(room.Lit(room.Emission * .7f), -ShopDepth, -.4f, opening, opening + .2f, from, to));
        detail.Add(Ledge(tube, -5, -4, opening - .7f, opening - .3f, from + 2, to - 2));

        // Shelves and counters stand dark against the light.
        for (float z = from + 1.5f; z < to - 4; z += Between(4, 8))
        {
            // A shelf starts before to - 4 and is at most 5 wide, so it can pass the shop's end by
            // less than 1 and vanishes in the pillar there.
            float w = Between(2.5f, 5), h = Between(3, 9);
            detail.Add(Ledge(Any(Goods), -ShopDepth + .1f, -ShopDepth + 2, floor, floor + h, z, z + w));
        }

        // Glass in thin bars; the door stands a little back.
        float door = Chance(.5f) ? from + 1 : to - 8;
        for (float z = from + 6; z < to - 2; z += 6) detail.Add(Ledge(CityPaints.Iron, -.9f, -.4f, floor, opening, z - .2f, z + .2f));
        detail.Add(
            Ledge(CityPaints.Iron, -1, -.3f, opening - 3.2f, opening - 2.8f, from, to),
            Ledge(CityPaints.Iron, -1, -.2f, floor, floor + 1.3f, from, to));
        // The two door posts span 7 together. With door at from + 1 or to - 8, the door stays 1
        // away from whichever end it is near.
        detail.Add(
            Ledge(Any(Goods), -1.2f, -.8f, floor, opening - 3, door, door + .6f),
            Ledge(Any(Goods), -1.2f, -.8f, floor, opening - 3, door + 6.4f, door + 7));

        AddFascia(middle, to - from, opening);
        if (Chance(.55f)) AddAwning(from + .5f, to - .5f, opening + .2f);
        var glow = isCool ? CityPaints.CoolLight : CityPaints.LampLight;
        light.Pool(new Vector3(-11, floor + .25f, middle), Vector3.UnitY, (to - from) * .72f, glow, .30f);
    }

    private static readonly Paint[] Goods =
        [new(0x3A2A22, .4f), new(0x23303A, .4f), new(0x51301F, .4f), new(0x1E2A22, .4f), new(0x6A2A24, .45f), new(0x24405A, .45f), new(0x7A6230, .45f)];

    /// <summary>The shop's name over its window.</summary>
    private void AddFascia(float z, float width, float y)
    {
        var neon = Any(CityPaints.Neon);
        string name = Any(SignWords.Shops);
        // The name shrinks to leave 4 of the width free: 40 wide at size 2.9 over a shop of 24
        // gives 2.9 * 20 / 40 = 1.45. Short names stay at 2.9.
        float size = MathF.Min(2.9f, 2.9f * (width - 4) / SignText.Width(name, SignWords.Face, 2.9f));
        bool isLightbox = Chance(.4f);
        var board = isLightbox ? neon.Lit(.26f) : CityPaints.Board;
        var text = SignText.Line(isLightbox ? CityPaints.Board : neon.Hot(), name, SignWords.Face, size);
        // Letters are made facing -z, and the quarter turn makes them face the street. They stand
        // at -1.3, just in front of the board, which comes out by 1.2.
        detail.Add(Ledge(board, 0, 1.2f, y + .3f, y + 4, z - width / 2 + 1.5f, z + width / 2 - 1.5f), text.RotY(90).Move(-1.3f, y + 2.15f, z));
    }

    private void AddAwning(float from, float to, float y)
    {
        var cloth = Any(Cloths);
        const float reach = 8;
        float drop = y - 4.2f;
        // Stripes are about 3 wide: 23 gives 7 of 3.29 each. Below 3 the count is 0, and the loop
        // that divides by it doesn't run.
        int stripes = (int)((to - from) / 3);
        for (int i = 0; i < stripes; i++)
        {
            float a = from + (to - from) * i / stripes, b = from + (to - from) * (i + 1) / stripes;
            var paint = i % 2 == 0 ? cloth : CityPaints.Cream.Dim(.75f);
            var group = new SmoothGroup();
            Vector3 P(float o, float height, float z) => new(-o, height, z);
            detail.Faces.Add(new Face([P(0, y, a), P(reach, drop + 1.2f, a), P(reach, drop + 1.2f, b), P(0, y, b)], paint, group));
            // The underside lies .2 below the cloth and lists its points the other way round, so
            // that it faces down and is seen from the pavement.
            detail.Faces.Add(
                new Face([P(0, y - .2f, b), P(reach, drop + 1, b), P(reach, drop + 1, a), P(0, y - .2f, a)], paint.Dim(.6f), group));
            detail.Faces.Add(
                new Face(
                    [P(reach, drop, a), P(reach, drop, b), P(reach, drop + 1.2f, b), P(reach, drop + 1.2f, a)], paint, new SmoothGroup()));
        }
    }

    private static readonly Paint[] Cloths = [CityPaints.Petrol, CityPaints.Crimson, CityPaints.Orange.Dim(.7f), new(0x2C5A3A, .4f), new(0x3A3F6A, .4f)];

    // ---------- walls ----------

    private void AddShaft(float eaves)
    {
        const float foot = CityPlan.ShopHeight;
        walls.Add(Body(0, foot, eaves, Left, Right));
        // PierEvery must be 1 or more, or this loop never ends. The clamp keeps the outer piers,
        // 1.8 wide, within the house.
        for (int i = 0; i <= bays; i += style.PierEvery)
        {
            float z = Math.Clamp(Left + i * Bay, Left + .9f, Right - .9f);
            detail.Add(Ledge(style.Trim, 0, style.PierDepth, foot, eaves, z - .9f, z + .9f));
        }
        if (style.BandEvery > 0)
        {
            // Bands stop 5 short of the eaves, which leaves the space to the cornice, whose lowest
            // ledge starts 3 below them.
            for (float y = foot + style.BandEvery * CityPlan.Storey; y < eaves - 5; y += style.BandEvery * CityPlan.Storey)
                detail.Add(Ledge(style.Trim, 0, 1.3f, y - .9f, y + .7f, Left, Right));
        }
        if (style.Lines is { } line)
        {
            // Steps of twice PierEvery land only where a pier stands. The light strip starts at
            // PierDepth, so it lies on the pier's face instead of floating before the wall.
            for (int i = 0; i <= bays; i += Math.Max(style.PierEvery * 2, 2))
            {
                float z = Math.Clamp(Left + i * Bay, Left + 1, Right - 1);
                detail.Add(Ledge(line.Lit(.46f), style.PierDepth, style.PierDepth + .4f, foot + 2, eaves, z - .35f, z + .35f));
            }
        }
        AddCornice(0, eaves, Left, Right);
        AddFittings(eaves);
        // The ladder is centred on a border between bays, at least one bay from the left and three
        // from the right where there are enough: seven bays allow borders 1 to 4. With four or
        // fewer it is always the first.
        if (style.HasFireEscape) AddFireEscape(Left + (1 + random.Next(Math.Max(1, bays - 3))) * Bay, eaves);
    }

    private float AddCrown(float from, float top)
    {
        const float back = 12;
        float left = Left + Bay, right = Right - Bay;
        walls.Add(Body(-back, from, top, left, right));
        // The extra .1 lets the last pier through when repeated adding has carried z slightly past
        // right.
        for (float z = left; z <= right + .1f; z += Bay * 2)
        {
            float at = Math.Clamp(z, left + .8f, right - .8f);
            detail.Add(Ledge(style.Trim, -back, 1.4f - back, from, top + 2, at - .8f, at + .8f));
        }
        AddCornice(-back, top, left, right);
        return top;
    }

    /// <summary>Walls and a roof; the back is never seen.</summary>
    private Solid Body(float front, float y0, float y1, float z0, float z1)
    {
        var body = Solid.Crate(style.Wall, -front, y0, z0, depth, y1, z1, CityPaints.Plates);
        body.Faces.RemoveAll(f => f.Normal.X > .5f);
        return body;
    }

    private void AddCornice(float front, float y, float left, float right)
    {
        float reach = style.Cornice;
        detail.Add(
            Ledge(style.Trim, front, front + reach * .45f, y - 3, y - 1, left, right),
            Ledge(style.Trim, front, front + reach, y - 1, y + 1, left, right),
            Ledge(style.Trim.Dim(.9f), front - 2, front + reach * .3f, y + 1, y + 4, left, right));
        // A cornice that reaches out less than 4 goes without the row of small brackets.
        if (reach < 4) return;
        for (float z = left + 2; z < right - 1; z += 5)
            detail.Add(Ledge(style.Trim, front, front + reach * .85f, y - 2.8f, y - 1, z - .6f, z + .6f));
    }

    /// <summary>Coolers, balconies and flower boxes at windows drawn by lot.</summary>
    private void AddFittings(float eaves)
    {
        for (int i = 0; i < bays; i++)
        {
            for (float y = CityPlan.ShopHeight; y < eaves - 4; y += CityPlan.Storey)
            {
                if (!Chance(style.Fittings)) continue;
                float z = Left + (i + .5f) * Bay;
                // Cases 2 and 3 both fall to default, so half of the fittings are balconies. With
                // Fittings at .2, one window in ten gets a balcony, one in twenty a cooler and one
                // in twenty a flower box.
                switch (random.Next(4))
                {
                    case 0:
                        detail.Add(
                            Ledge(CityPaints.Cream.Dim(.55f), 0, 2.4f, y + .4f, y + 2.4f, z - 2, z + 2),
                            Pane(CityPaints.Board, 2.45f, y + .8f, y + 2, z - 1.5f, z + .4f));
                        break;
                    case 1:
                        detail.Add(
                            Ledge(
                                CityPaints.RustIron, 0, 2, y + .9f, y + 2, z - 3.2f, z + 3.2f,
                                new Paint(0x3F5A2C, .25f, 0, 0, Surfaces.Rock, 4)));
                        break;
                    default:
                        AddBalcony(y, z - 4.4f, z + 4.4f);
                        break;
                }
            }
        }
    }

    private void AddBalcony(float y, float from, float to)
    {
        const float reach = 4.6f;
        detail.Add(
            Ledge(style.Trim, 0, reach, y, y + .6f, from, to),
            Ledge(CityPaints.Iron, reach - .4f, reach - .05f, y + 3.4f, y + 3.8f, from, to));
        // The bars are flat panes that face the street, one every 1.4, and fill the gap between
        // floor and hand rail.
        for (float z = from + .3f; z < to; z += 1.4f) detail.Add(Pane(CityPaints.Iron, reach - .1f, y + .6f, y + 3.4f, z - .14f, z + .14f));
    }

    private void AddFireEscape(float z, float eaves)
    {
        const float reach = 6.5f, half = 8;
        for (float y = CityPlan.ShopHeight + 1; y < eaves - 8; y += CityPlan.Storey)
        {
            detail.Add(
                Ledge(CityPaints.RustIron, 0, reach, y, y + .4f, z - half, z + half),
                Ledge(CityPaints.RustIron, reach - .3f, reach, y + 3, y + 3.4f, z - half, z + half));
            detail.Add(
                Bar(CityPaints.RustIron, .4f, new(-reach, y + 3.2f, z - half), new(0, y + 3.2f, z - half)),
                Bar(CityPaints.RustIron, .4f, new(-reach, y + 3.2f, z + half), new(0, y + 3.2f, z + half)));
            for (float at = -half; at <= half; at += half / 2)
                detail.Add(Pane(CityPaints.RustIron, reach - .1f, y + .4f, y + 3.2f, z + at - .15f, z + at + .15f));
            // The topmost platform has no stair, since no other follows above it.
            if (y + CityPlan.Storey >= eaves - 8) continue;
            // The parity of the storey turns each flight against the one below, so the stairs
            // zigzag. The loop then makes the two sides of the flight, 2 and 4.6 out from the
            // wall.
            float up = (int)(y / CityPlan.Storey) % 2 == 0 ? 1 : -1;
            foreach (float o in (ReadOnlySpan<float>)[2, 4.6f])
            {
                detail.Add(
                    Bar(
                        CityPaints.RustIron, .5f, new(-o, y + .3f, z - up * (half - 1.5f)),
                        new(-o, y + CityPlan.Storey, z + up * (half - 3))));
            }
        }
    }

    // ---------- roof ----------

    private void AddRoof(float y, float front)
    {
        for (int i = 0; i < 5; i++)
        {
            float size = Between(4, 9), z = Between(Left + 6, Right - 16), x = Between(front + 4, depth - 14);
            signs.Add(Solid.Crate(CityPaints.Plates.Dim(Between(.8f, 1.3f)), x, y, z, x + size * 1.5f, y + size, z + size * 1.3f));
        }
        if (Chance(.5f)) AddWaterTank(new Vector3(front + 14, y, Between(Left + 10, Right - 10)));
        if (Chance(.5f)) AddMast(new Vector3(front + 8, y, Between(Left + 8, Right - 8)), Between(26, 54));
        if (Chance(.45f) && style.HasSigns) AddRoofBoard(y);
    }

    private void AddWaterTank(Vector3 foot)
    {
        signs.Add(Solid.Lathe(CityPaints.Tank, 10, (6.5f, 8), (6.5f, 20), (0, 25)).Move(foot));
        for (int i = 0; i < 4; i++)
        {
            // i % 2 picks the side in x and i / 2 the side in z, which gives the four corners at
            // -4 and 4. The legs are 8 tall, where the tank's own profile begins.
            var corner = new Vector3(i % 2 * 8 - 4, 0, i / 2 * 8 - 4);
            detail.Add(Bar(CityPaints.Iron, 1, foot + corner, foot + corner + Vector3.UnitY * 8));
        }
        detail.Add(Solid.Crate(CityPaints.Iron, -7, 7.2f, -7, 7, 8, 7).Move(foot));
    }

    private void AddMast(Vector3 foot, float height)
    {
        signs.Add(
            Solid.Lathe(CityPaints.Iron, 4, (.9f, 0), (.3f, height)).Move(foot),
            Solid.Box(CityPaints.Beacon, 0, foot + Vector3.UnitY * height, new Vector3(1.5f)));
        // Four cross bars that get shorter with height, 6 down to 3 long. On a mast of 44 they sit
        // at 8, 16, 24 and 32.
        for (int i = 1; i < 5; i++)
            detail.Add(Solid.Box(CityPaints.Iron, 0, foot + Vector3.UnitY * height * i / 5.5f, new Vector3(.4f, .4f, 7 - i)));
    }

    /// <summary>Two large signs on frames, one for each side of the street that the house may stand on.</summary>
    private void AddRoofBoard(float y)
    {
        var neon = Any(CityPaints.Neon);
        string name = Any(SignWords.Boards);
        const float size = 13;
        float width = SignText.Width(name, SignWords.Face, size) + 10;
        var sign = new Solid().Add(Solid.Box(CityPaints.Board, 0, 0, 17, 1.5f, width, 22, 2));
        for (float x = -width / 2 + 4; x < width / 2; x += 16) sign.Add(
            Bar(CityPaints.Iron, .9f, new(x, 0, 2), new(x, 7, 2)), Bar(CityPaints.Iron, .7f, new(x, 16, 2), new(x, 0, 12)));
        var text = SignText.Line(neon.Hot(.25f), name, SignWords.Face, size).Add(Frame(neon, width - 2, 20, .6f)).Move(0, 17, .4f);
        // A turn of 90 would face straight across the street. 62 and 118 are each 28 off that, so
        // one board looks towards -z and the other towards +z.
        foreach (float turn in (ReadOnlySpan<float>)[62, 118])
        {
            // The distance back grows with the width because a turned board swings one end
            // forward. At a width of 100 the centre is 48 back and that end comes 50 * cos 62° =
            // 23.5 nearer, still 24.5 behind the front.
            var at = new Vector3(width * .42f + 6, y, turn > 90 ? 8 : -8);
            signs.Add(sign.Copy().RotY(turn).Move(at));
            letters.Add(text.Copy().RotY(turn).Move(at));
        }
    }

    // ---------- signs ----------

    private void AddBladeSigns(float eaves)
    {
        int count = 1 + random.Next(2);
        for (int i = 0; i < count; i++)
        {
            // Each sign keeps to its own share of the front. With a front of 80 and two signs, the
            // first lands 16.6 to 27.4 from the left end and the second 52.6 to 63.4, so they
            // can't meet.
            float z = Left + (bays * Bay - 8) * (i + Between(.35f, .65f)) / count + 4;
            AddBladeSign(z, Between(24, 34), eaves);
        }
    }

    /// <summary>Stands out of the front, its letters one below another, to be read from both ways of the street.</summary>
    private void AddBladeSign(float z, float foot, float eaves)
    {
        var neon = Any(CityPaints.Neon);
        string text = Any(SignWords.Blades);
        float size = Between(6, 8.5f), pitch = size * 1.32f, height = text.Length * pitch + 5, width = size * 1.5f;
        // A sign that would come within 4 of the eaves is dropped, not shortened. Six letters of
        // size 7 take 6 * 9.24 + 5 = 60.4, so from a foot of 30 they need eaves of at least 94.4.
        if (foot + height > eaves - 4) return;
        const float gap = 4;
        float x = -(gap + width / 2), middle = foot + height / 2;
        signs.Add(Solid.Box(CityPaints.Board, 0, x, middle, z, width, height, 2.6f));
        foreach (float y in (ReadOnlySpan<float>)[foot + height * .18f, foot + height * .82f])
            detail.Add(Ledge(CityPaints.Iron, 0, gap + 1, y - .4f, y + .4f, z - .4f, z + .4f));
        bool isFilled = Chance(.5f);
        var column = SignText.Column(text, pitch, letter => isFilled
            ? SignText.Line(neon.Hot(), letter, SignWords.Face, size)
            : SignText.Tubes(neon.Hot(.6f), letter, SignWords.Face, size, size * .085f)
            .Add(SignText.Line(neon.Lit(.3f), letter, SignWords.Face, size).Move(0, 0, .05f)));
        var front = column.Add(Frame(neon, width - 1.6f, height - 1.6f, .45f));
        // The board is 2.6 thick, so letters at 1.4 on either side lie just clear of it. One set
        // is turned by 180 to be read from the other direction; the first uses a copy because the
        // same column serves twice.
        letters.Add(front.Copy().Move(x, middle, z - 1.4f), front.RotY(180).Move(x, middle, z + 1.4f));
        // From afar only its colour counts.
        walls.Add(Solid.Box(neon.Lit(.34f), 0, x, middle, z, width - 2, height - 2, 2.2f));
        var glow = CityPaints.LightOf(neon);
        // Two pools in the sign's colour: one on the house wall, growing with the sign's height,
        // and one on the pavement below.
        light.Pool(new Vector3(-1.9f, middle, z), -Vector3.UnitX, height * .55f + 12, glow, .30f);
        light.Pool(new Vector3(-16, CityPlan.PavementHeight + .3f, z), Vector3.UnitY, 20, glow, .24f);
    }

    /// <summary>Four tubes around a sign, in the plane of its letters.</summary>
    private static Solid Frame(Paint neon, float width, float height, float tube)
    {
        var frame = new Solid();
        void Tube(float x0, float x1, float y0, float y1) =>
            frame.Faces.Add(new Face([new(x0, y1, 0), new(x1, y1, 0), new(x1, y0, 0), new(x0, y0, 0)], neon, new SmoothGroup()));
        float w = width / 2, h = height / 2;
        // The upright tubes run the full height and so overlap the level ones at the corners,
        // which closes the frame without mitred ends.
        Tube(-w, w, h - tube, h);
        Tube(-w, w, -h, tube - h);
        Tube(-w, tube - w, -h, h);
        Tube(w - tube, w, -h, h);
        return frame;
    }

    private House Finish(float top)
    {
        var far = Mesh.From(walls);
        foreach (ref var v in far.Vertices.AsSpan())
        {
            // Streets are darker at their foot.
            float open = .5f + .5f * Field.Step(0, 90, v.Position.Y);
            // Alpha holds how open a wall point is: .5 at street level, rising to 1 at a height of
            // 90. Only the walls get this; the detail is darkened by the bake below.
            v.Color = v.Color with { A = Color32.Round(open) };
        }
        var near = Mesh.From(detail, 0, .12f);
        var pavement = Mesh.From(Sheet(CityPaints.Pavement, -60, 2, CityPlan.PavementHeight, Left - 40, Right + 40));
        var body = Mesh.From(Body(0, CityPlan.ShopHeight, top, Left, Right));
        // Must come before ToData packs near, or the shading would be missing from the Detail
        // mesh.
        Occlusion.Bake([near, body, pavement], 16, 24, .25f);
        return new House(
            bays * Bay, top, far, Mesh.From(signs), Mesh.From(letters),
            Mesh.ToData((SurfaceKind.Solid, near), (SurfaceKind.Glow, light.ToMesh())));
    }
}
