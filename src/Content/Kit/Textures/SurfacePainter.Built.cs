/*
 * Paints built surfaces one texel at a time: a painter takes a place in the tile, often with its
 * grain, and returns height, tint, gloss and, for walls with windows, the light of the pane. The
 * usual path is to scale u and v to a grid, measure the distance to lines or shapes, turn it into
 * soft masks with Step, and add these with signed weights. Lots come from Hash on cell numbers, so
 * a cell looks the same at each of its texels. Grids use whole counts and wrapped cell numbers,
 * because the tile has to join itself at its edges.
 */
using System.Numerics;
using static Tarvik.Content.Kit.TileNoise;

namespace Tarvik.Content.Kit;

/// <summary>What people and machines make.</summary>
internal static partial class SurfacePainter
{
    /// <summary>Large plates in an uneven grid with hairline joints, one kind of fitting a plate, worn places.</summary>
    private static Texel Armour(float u, float v, Grain grain)
    {
        int row = (int)(v * 4) & 3;
        // Each row is shifted by its own lot so that upright joints do not line up. The wrapped
        // column carries a plate across the tile's edge: u = .9 with a shift of .5 gives x = 2.3
        // and column 0 again.
        float x = u * 2 + Hash(row, 7, 3), y = v * 4;
        int column = (int)MathF.Floor(x) & 1;
        // Dividing by the cell counts turns both distances into tile units, so joints are equally
        // wide in both directions.
        float line = Step(.0008f, .0022f, MathF.Min(ToEdge(x) / 2, ToEdge(y) / 4));
        float tone = Hash(column, row, 9) - .5f;
        // Both grains must be high at once, which breaks the worn places into specks inside larger
        // patches.
        float wear = Step(.60f, .72f, grain.Coarse) * Step(.5f, .65f, grain.Fine);
        float streak = Streaks(u, v, 77);

        // Distances from the plate's corner, in tiles.
        float px = Fraction(x) * .5f, py = Fraction(y) * .25f;
        float cut = 0, bolts = 0;
        // The lot gives 0 to 4, and 3 and 4 have no case, so those plates stay bare.
        switch ((int)(Hash(column, row, 21) * 5))
        {
            case 0: // a hatch
                // Negative inside the hatch, zero on its outline, positive outside; the absolute
                // value below therefore cuts a thin line and not the whole area.
                float border = MathF.Max(MathF.Abs(px - .36f) - .075f, MathF.Abs(py - .15f) - .045f);
                cut = 1 - Step(.0012f, .003f, MathF.Abs(border));
                bolts = Bolt(px - .30f, py - .12f) + Bolt(px - .42f, py - .18f);
                break;
            case 1: // slits
                bool isInside = MathF.Abs(px - .12f) < .035f && MathF.Abs(py - .12f) < .03f;
                cut = isInside ? Step(.3f, .5f, MathF.Abs(Fraction(py * 60) - .5f) * 2) : 0;
                break;
            case 2: // a row of bolts
                for (int i = 0; i < 5; i++) bolts += Bolt(px - .08f - i * .03f, py - .03f);
                break;
        }
        float tint = .5f + tone * .06f - (1 - line) * .16f - cut * .17f - bolts * .06f - wear * .06f + (streak - .5f) * .10f + (grain.Coarse - .5f) * .05f;
        float gloss = .5f + (grain.Coarse - .5f) * .5f - wear * .25f + tone * .14f;
        return new Texel(line * .3f + grain.Fine * .02f - cut * .25f + bolts * .12f, tint, gloss);
    }

    /// <summary>Round ribs with a tight gap.</summary>
    private static Texel Bellows(float v, Grain grain)
    {
        float y = Fraction(v * 8) * 2 - 1;
        // The factor .98 leaves a height of about .14 at the rib's edge, so that the gap does not
        // fall to zero.
        float rib = MathF.Sqrt(MathF.Max(0, 1 - y * y * .98f));
        return new Texel(
            rib * .5f + grain.Fine * .02f, .30f + .2f * rib + (grain.Coarse - .5f) * .1f, .45f + rib * .1f + (grain.Coarse - .5f) * .4f);
    }

    /// <summary>Cast slabs with the holes of their moulds and the stains of years.</summary>
    private static Texel Concrete(float u, float v, Grain grain)
    {
        float line = Step(.001f, .004f, MathF.Min(ToEdge(u * 2) / 2, ToEdge(v * 4) / 4));
        // v is compressed to an eighth, which draws the stains out along the wall's height.
        float stain = TileNoise.Layers(u, v * .125f, 16, 4, 5);
        // The grid for holes is twice as fine across as the slabs, so each slab gets two.
        float hole = 1 - Step(.02f, .03f, new Vector2(Fraction(u * 4) - .5f, Fraction(v * 4) - .5f).Length());
        float tint = .5f + (grain.Coarse - .5f) * .3f + (stain - .5f) * .25f - (1 - line) * .15f - hole * .15f;
        return new Texel(line * .3f + grain.Fine * .1f - hole * .2f, tint, .35f);
    }

    /// <summary>4 × 4 windows in deep frames with sills and blinds.</summary>
    private static Texel Windows(float u, float v, Grain grain)
    {
        float x = Fraction(u * 4), y = Fraction(v * 4);
        float pane = Rectangle(x, y, .62f, .66f, .03f) * Step(.012f, .022f, MathF.Abs(x - .5f));
        float frame = Rectangle(x, y, .72f, .76f, .03f);
        // Adding .41 moves the strip's middle from .5 to .09, just below the frame, whose lower
        // edge is at .12.
        float sill = Rectangle(x, Fraction(y + .41f), .8f, .07f, .02f);
        float streak = Streaks(u, v, 5);
        float height = .6f - frame * .35f - pane * .25f + sill * .4f + grain.Fine * .03f;
        float tint = .5f + (grain.Coarse - .5f) * .2f + (streak - .5f) * .22f - frame * .18f + sill * .1f;
        // Outside the glass the wall's own tint and a dull gloss are enough, and no light value is
        // passed.
        if (pane <= .01f) return new Texel(height, tint, .35f);
        // A blind hangs from the pane's top at .83. A lot of .5 gives .225, so its lower edge is
        // at .83 - .225 * .66 = .68; above that only .45 of the light comes through. StudioShader
        // multiplies this value into the emission of lit panes.
        float blind = Hash((int)(u * 4) & 3, (int)(v * 4) & 3, 3) * .45f;
        float light = pane * (y > .83f - blind * .66f ? .45f : 1) * (.75f + .25f * Step(.2f, .6f, y));
        return new Texel(height, Vector3.Lerp(new Vector3(tint), new Vector3(.07f, .08f, .10f), pane), .35f + .65f * pane, light);
    }

    /// <summary>8 × 4 panes with thin bars and an opaque band between the floors.</summary>
    private static Texel GlassWall(float u, float v)
    {
        float y = Fraction(v * 4);
        // The glass begins at .17, where the opaque band has just ended, so the two masks do not
        // overlap.
        float pane = Step(.03f, .06f, ToEdge(u * 8)) * Step(.17f, .19f, y) * Step(.02f, .03f, 1 - y);
        float band = 1 - Step(.15f, .17f, y);
        var tint = Vector3.Lerp(new Vector3(.5f - band * .14f), new Vector3(.13f, .17f, .21f), pane);
        return new Texel(.5f - pane * .25f + band * .12f, tint, .6f + .4f * pane, pane * (.65f + .35f * y));
    }

    /// <summary>4 × 4 tall paired windows with lintels, courses of brick between.</summary>
    private static Texel BrickWall(float u, float v, Grain grain)
    {
        float x = Fraction(u * 4), y = Fraction(v * 4);
        float pane = Rectangle(x, y, .40f, .70f, .03f) * Step(.01f, .02f, MathF.Abs(x - .5f)) * Step(.01f, .02f, MathF.Abs(y - .62f));
        float frame = Rectangle(x, y, .50f, .78f, .03f);
        // The shift by .55 puts the lintel's middle at .95, above the frame, which ends at .89.
        float lintel = Rectangle(x, Fraction(y + .55f), .62f, .09f, .02f);
        // Every other course moves by half a brick. Bricks are twice as long as high, so the
        // distance along is doubled below to give joints of equal width, and the mask of 31 lets
        // the brick cut by the tile's edge keep one tone.
        float row = v * 64, along = u * 32 + MathF.Floor(row) % 2 * .5f;
        float brick = Step(.04f, .12f, MathF.Min(ToEdge(along) * 2, ToEdge(row)));
        float tone = Hash((int)MathF.Floor(along) & 31, (int)MathF.Floor(row) & 63, 4);
        float tint = .42f + brick * .07f + (tone - .5f) * .12f + (grain.Coarse - .5f) * .2f + lintel * .22f + (frame > .5f ? .1f : 0);
        float height = .5f + brick * .05f - frame * .2f - pane * .25f + lintel * .3f;
        return new Texel(height, Vector3.Lerp(new Vector3(tint), new Vector3(.06f, .07f, .09f), pane), .3f + .7f * pane, pane);
    }

    /// <summary>Worn, with patches, tar seams, and smooth damp places that mirror the sky.</summary>
    private static Texel Asphalt(float u, float v, Grain grain)
    {
        float patch = Step(.52f, .535f, TileNoise.Layers(u, v, 4, 2, 40));
        // Noise crosses .5 along thin winding lines, and the distance from .5 draws them as
        // cracks. The next mask keeps them to some regions only.
        float crack = 1 - Step(.002f, .007f, MathF.Abs(TileNoise.Layers(u, v, 5, 4, 91) - .5f));
        crack *= Step(.45f, .6f, TileNoise.Layers(u, v, 5, 2, 13));
        float wet = Step(.50f, .66f, TileNoise.Layers(u, v, 5, 4, 55));
        float grit = Hash((int)(u * Size), (int)(v * Size), 2);
        float tint = .46f + patch * .05f + (grain.Coarse - .5f) * .22f + (grit - .5f) * .08f * (1 - wet) - crack * .13f - wet * .13f;
        // Water fills the relief: fully wet places keep 7 percent of their roughness and reach a
        // gloss of 1, which makes StudioShader mirror the sky there.
        return new Texel((grain.Fine * .22f + grit * .10f) * (1 - wet * .93f) - crack * .03f, tint, .30f + wet * .70f);
    }

    private static Texel Paving(float u, float v, Grain grain)
    {
        // Alternate rows move by half a stone. A stone is twice as wide as high, which is why
        // ToEdge(y) is halved for the joint.
        float y = v * 4, x = u * 2 + MathF.Floor(y) % 2 * .5f;
        float stone = Step(.006f, .018f, MathF.Min(ToEdge(x), ToEdge(y) / 2));
        float tone = Hash((int)MathF.Floor(x) & 1, (int)y & 3, 12);
        return new Texel(
            stone * .3f + grain.Fine * .06f, .42f + stone * .1f + (tone - .5f) * .12f + (grain.Coarse - .5f) * .25f,
            .4f + (grain.Coarse - .5f) * .7f);
    }

    /// <summary>Upright ribs with a cross joint and a little rust: roofs, containers, sheds.</summary>
    private static Texel SheetMetal(float u, float v, Grain grain)
    {
        float rib = Step(.08f, .16f, ToEdge(u * 8));
        float joint = Step(.002f, .005f, ToEdge(v * 2) / 2);
        float rust = Step(.58f, .75f, grain.Coarse) * .12f;
        // The joint multiplies the rib, so the ribs sink to nothing where two sheets meet.
        return new Texel(rib * .35f * joint + grain.Fine * .03f, .45f + rib * .05f - (1 - joint) * .2f - rust, .5f - rust * 2);
    }

    /// <summary>Rolled floor plate: short raised bars that lie crosswise in turn.</summary>
    private static Texel MetalPlate(float u, float v, Grain grain)
    {
        float x = u * 16, y = v * 16;
        // Addition binds before the mask, so this is a chessboard of odd and even cells; swapping
        // the axes in odd cells turns their bar by a right angle.
        bool isTurned = ((int)x + (int)y & 1) == 1;
        var off = new Vector2(Fraction(x) - .5f, Fraction(y) - .5f);
        if (isTurned) off = new Vector2(off.Y, off.X);
        float lens = MathF.Abs(off.X) / .34f;
        // The squared term narrows the bar towards its ends, giving it the shape of a lens; the
        // next line cuts it off where lens reaches 1.
        float bar = 1 - Step(.05f, .12f, MathF.Abs(off.Y) + .06f * lens * lens);
        bar *= 1 - Step(.8f, 1, lens);
        float seam = Step(.001f, .003f, MathF.Min(ToEdge(u * 2), ToEdge(v * 2)) / 2);
        float worn = Step(.5f, .7f, grain.Coarse);
        float tint = .43f + bar * (.08f + .06f * worn) + (grain.Coarse - .5f) * .2f - (1 - seam) * .2f;
        return new Texel(bar * .45f + seam * .2f + grain.Fine * .04f, tint, .42f + bar * worn * .3f + (grain.Fine - .5f) * .2f);
    }

    /// <summary>The skin of great ships and stations: panels within panels, pipes' covers and rows of small ports.</summary>
    private static Texel HullPanels(float u, float v, Grain grain)
    {
        // Each of 4 x 4 fields is halved up to three times, this way or that, by lot.
        float x = u * 4, y = v * 4;
        // Wrapped field numbers give the same start on both sides of the tile's edge. The halvings
        // below change id, so each panel draws its own lots later.
        int id = ((int)x & 3) * 7 + ((int)y & 3) * 31;
        float left = MathF.Floor(x), bottom = MathF.Floor(y), width = 1, height = 1;
        for (int i = 0; i < 3; i++)
        {
            float lot = Hash(id, i, 61);
            // A low lot ends the halving early, which leaves larger panels among the small ones.
            if (lot < .25f) break;
            // Both comparisons are made before the equality. A lot below .62 halves the longer
            // side, a higher one the shorter, and a square counts as wide. With lots of .4 twice,
            // a square of 1 x 1 becomes .5 x 1 and then .5 x .5.
            if (lot < .62f == width >= height)
            {
                width /= 2;
                bool isFar = x >= left + width;
                if (isFar) left += width;
                id = id * 2 + (isFar ? 1 : 0);
            }
            else
            {
                height /= 2;
                bool isFar = y >= bottom + height;
                if (isFar) bottom += height;
                // The added 77 separates panels halved in height from those halved in width, which
                // would otherwise reach the same id and look alike.
                id = id * 2 + (isFar ? 1 : 0) + 77;
            }
        }
        float px = x - left, py = y - bottom;
        float edge = MathF.Min(MathF.Min(px, width - px), MathF.Min(py, height - py));
        float panel = Step(.008f, .024f, edge);
        float lift = Hash(id, 3, 62), tone = Hash(id, 4, 62) - .5f;
        float port = 0, slats = 0;
        // One lot sets both height and fitting: ports go only on the most raised panels that are
        // at most .5 high, slats on the lowest, and the rest stay plain.
        if (lift > .8f && height <= .5f)
            port = Rectangle(Fraction(px * 8), .5f, .4f, 1, .1f) * Step(0, .02f, .05f - MathF.Abs(py - height / 2));
        else if (lift < .16f) slats = Step(.2f, .4f, MathF.Abs(Fraction(py * 14) - .5f)) * Step(.05f, .07f, edge);
        float streak = Streaks(u, v, 47);
        float tint = .48f + tone * .13f - (1 - panel) * .2f - port * .25f - slats * .14f + (streak - .5f) * .16f + (grain.Coarse - .5f) * .08f;
        return new Texel(
            panel * (.2f + lift * .35f) - port * .3f - slats * .2f + grain.Fine * .02f, tint,
            .46f + tone * .2f + (grain.Coarse - .5f) * .3f);
    }

    /// <summary>Sandstone blocks with bands of carving: meanders, and signs in sunk fields.</summary>
    private static Texel CarvedStone(float u, float v, Grain grain)
    {
        float row = v * 4;
        int band = (int)row & 3;
        float y = Fraction(row);
        float carved = band % 2 == 0 ? Meander(u * 8, y) : Signs(u * 4, y, band);
        // Grain added to the distance makes the joint's width waver, so that blocks look chipped.
        // Odd bands move by half a block.
        float joint = Step(.003f, .012f, MathF.Min(ToEdge(row) / 4, ToEdge(u * 2 + band % 2 * .5f) / 2) + (grain.Coarse - .5f) * .008f);
        float worn = Step(.35f, .65f, grain.Coarse);
        // Carving keeps at least .45 of its depth, and all of it where the coarse grain is high.
        carved *= .45f + .55f * worn;
        float pits = Step(.62f, .75f, grain.Fine) * .25f;
        float tint = .40f + joint * .06f - carved * .12f + (grain.Coarse - .5f) * .22f + (grain.Fine - .5f) * .14f;
        return new Texel(joint * .5f - carved * .42f - pits * .25f + grain.Coarse * .25f, tint, .26f);
    }

    /// <summary>1 in the grooves of a squared spiral band.</summary>
    private static float Meander(float x, float y)
    {
        x = Fraction(x);
        if (y is < .12f or > .88f) return Step(.03f, .05f, .08f - MathF.Abs(y - (y < .5f ? .06f : .94f)) + .02f);
        // The strips above and below are already handled, so the remaining height is stretched to
        // 0 to 1 for the grid.
        y = (y - .12f) / .76f;
        // The spiral on a grid of 5 x 5 squares; 1 is cut.
        ReadOnlySpan<byte> rows = [0b11111, 0b10001, 0b10101, 0b10111, 0b10000];
        int column = Math.Min(4, (int)(x * 5)), line = Math.Min(4, (int)(y * 5));
        // The subtraction is done before the shift, so column 0 reads the highest bit. Row 0b10001
        // gives 1 in column 0 and 0 in column 2.
        return rows[line] >> 4 - column & 1;
    }

    /// <summary>1 in the strokes of one of several signs that stand in a row.</summary>
    private static float Signs(float x, float y, int band)
    {
        int sign = (int)(Hash((int)x & 3, band, 83) * 5);
        var p = new Vector2(Fraction(x) - .5f, y - .5f) * 2;
        float frame = MathF.Max(MathF.Abs(p.X), MathF.Abs(p.Y));
        // Each case gives the distance to the nearest line of a sign, and small values are drawn
        // below. The eye's second term turns negative inside its ellipse, which fills the pupil,
        // while the sun's + .05 leaves just a small dot.
        float strokes = sign switch
        {
            0 => MathF.Min(MathF.Abs(p.Length() - .45f), p.Length() + .05f), // a sun
            1 => MathF.Min(MathF.Abs(p.Y - .3f * MathF.Sin(p.X * 9)), 1), // a wave
            2 => MathF.Min(MathF.Abs(MathF.Abs(p.X) + p.Y * .7f - .25f), MathF.Abs(p.Y + .42f)), // a mountain
            3 => MathF.Min(MathF.Abs(MathF.Abs(p.X) - .3f), MathF.Abs(p.Y)), // a gate
            _ => MathF.Min(MathF.Abs(MathF.Abs(p.X) + MathF.Abs(p.Y) - .55f), (p * new Vector2(1, 2)).Length() - .1f), // an eye
        };
        // Signs stop at .66 so that their lines do not run into the border drawn at .8.
        float drawn = frame < .66f ? 1 - Step(.06f, .11f, strokes) : 0;
        float border = 1 - Step(.03f, .06f, MathF.Abs(frame - .8f));
        return MathF.Max(drawn, border * .8f);
    }

    /// <summary>Glazed square tiles in two sizes of field.</summary>
    private static Texel Tiles(float u, float v, Grain grain)
    {
        float x = u * 8, y = v * 8;
        float edge = MathF.Min(ToEdge(x), ToEdge(y));
        float tile = Step(.02f, .07f, edge);
        float dome = Step(.0f, .3f, edge);
        int cx = (int)x & 7, cy = (int)y & 7;
        float tone = Hash(cx, cy, 33) - .5f;
        // The outermost ring of the 8 x 8 tiles gets a darker tint and frames the field.
        bool isBorder = cx is 0 or 7 || cy is 0 or 7;
        bool isCracked = Hash(cx, cy, 34) > .86f;
        // Cracks follow the .5 line of a noise that runs on across tiles, but appear only on those
        // whose lot chose them; the noise is not computed for the others.
        float crack = isCracked ? 1 - Step(.004f, .018f, MathF.Abs(TileNoise.Layers(u, v, 12, 3, 35) - .5f)) : 0;
        float tint = .28f + tile * (isBorder ? .12f : .21f) + tone * .07f * tile + (grain.Coarse - .5f) * .1f - crack * .16f;
        return new Texel(tile * .35f + dome * .05f - crack * .15f + grain.Fine * .015f, tint, .2f + tile * (.55f + tone * .2f));
    }

    /// <summary>
    /// Takes the offset from the bolt's centre in tile units: 1 up to a radius of .0035, fading to
    /// 0 at .006.
    /// </summary>
    private static float Bolt(float x, float y) => 1 - Step(.0035f, .006f, MathF.Sqrt(x * x + y * y));

    /// <summary>Streaks that rain leaves on upright walls, 0 to 1.</summary>
    private static float Streaks(float u, float v, int seed) => TileNoise.Layers(u, v * .125f, 32, 3, seed);
}
