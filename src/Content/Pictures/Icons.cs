/*
 * Draws each picture from a few outlines whose coordinates are fractions of the wanted size,
 * mostly as hundredths of it measured from the middle (x, y), with y growing downwards. Methods
 * that take a board issue their parts from back to front, so the order of the Shine, Fill and
 * Build calls decides what covers what. The methods that return a Shape hold outlines that are
 * needed in more than one size or finish, such as the shield's and the chevron's. Slanted things
 * are laid out level and then turned round the shared middle, which keeps their parts together.
 * Nothing is kept between calls.
 */
using System.Numerics;

namespace Tarvik.Content.Pictures;

/// <summary>Small pictures of things, each drawn into a square of the given size round its middle.</summary>
public static class Icons
{
    /// <summary>The dark plate that most icons lie on, edged in a colour of their own.</summary>
    public static void Tile(Board board, float x, float y, float size, int color, float height = 0)
    {
        // A height of 0 asks for a square plate.
        if (height == 0) height = size;
        // Cuts and edge follow the shorter side, so a long plate keeps the corners of a small one.
        // A plate of 100 by 100 gets cuts of 16 and 6.4 and an edge of 3.5.
        float left = x - size / 2, top = y - height / 2, cut = MathF.Min(size, height) * 0.16f, edge = MathF.Min(size, height) * 0.035f;
        var plate = Shape.Plate(left, top, size, height, cut, cut * 0.4f, cut, cut * 0.4f);
        // The outline is drawn in by exactly the width of the rim, 2.1 on a plate of 100, to leave
        // room for it.
        board.Build(plate.Grow(-edge * 0.6f), new Finish
        {
            Face = new((0, Ramp.Hex(0x2C5C7C)), (0.5f, Ramp.Hex(0x17364E)), (1, Ramp.Hex(0x0D2030))),
            Edge = Ramp.Of(0x081622, color, 0xFFFFFF),
            Bevel = edge,
            Rims = [new(edge * 0.6f, Finishes.Night)],
        });
        // Taking a smaller plate from a larger one leaves a thin line that follows the border.
        // With an edge of 3.5 it runs from 11.9 to 14.35 inside the outline, 2.45 wide.
        board.Shine(plate.Grow(-edge * 3.4f) - plate.Grow(-edge * 4.1f), color, edge * 1.6f, 0.35f, 0.4f);
    }

    /// <summary>
    /// A zigzag of seven corners, 60 hundredths of the size wide and 96 high. The caller chooses
    /// the finish, so any bevel in it has to suit the size.
    /// </summary>
    public static void Bolt(Board board, float x, float y, float size, Finish finish)
    {
        float u = size / 100;
        board.Build(Shape.Points(
            x + 12 * u, y - 48 * u, x - 30 * u, y + 6 * u, x - 5 * u, y + 6 * u, x - 14 * u, y + 48 * u, x + 30 * u, y - 10 * u, x + 6 * u, y - 10 * u, x + 26 * u, y - 48 * u), finish);
    }

    /// <summary>
    /// Eight corners, mirrored about x, going round from the top middle. The shape is 76 hundredths
    /// of the size wide and 96 high, so it stays inside its square.
    /// </summary>
    public static Shape ShieldShape(float x, float y, float size)
    {
        float u = size / 100;
        return Shape.Points(
            x, y - 48 * u, x + 38 * u, y - 34 * u, x + 38 * u, y + 6 * u, x + 24 * u, y + 32 * u, x, y + 48 * u, x - 24 * u, y + 32 * u, x - 38 * u, y + 6 * u, x - 38 * u, y - 34 * u);
    }

    /// <summary>An armour shield with the mark of the robots' chests.</summary>
    public static void Shield(Board board, float x, float y, float size, int color)
    {
        float u = size / 100;
        board.Build(ShieldShape(x, y, size), Finishes.Plate(5 * u));
        // The same outline at 74% leaves the white plate showing as a border. The face runs down
        // to a darker tone of the colour: red and green fall to 40%, blue only to 50%, and the
        // last factor of 1 leaves alpha alone.
        board.Build(ShieldShape(x, y, size * 0.74f), new Finish { Face = new Ramp((0, Ramp.Hex(color)), (1, Ramp.Hex(color) * new Vector4(0.4f, 0.4f, 0.5f, 1))), Edge = Ramp.Of(0x081622, color, 0xFFFFFF), Bevel = 3 * u });
        Chevron(board, x, y, size * 0.42f);
    }

    /// <summary>The light on the robots' chests: the mark of this whole world.</summary>
    public static void Chevron(Board board, float x, float y, float size)
    {
        var mark = ChevronShape(x, y, size);
        // The glow goes down before the body, so that the body stays crisp on top. The finish
        // below therefore has its own rims and glow switched off, or there would be two glows.
        board.Shine(mark, Finishes.Cyan, size * 0.28f, 0.8f, 0);
        board.Build(mark, Finishes.Light(size * 0.7f) with { Rims = [], GlowWidth = 0 });
    }

    /// <summary>
    /// A broad V with a separate diamond in its notch. Level with the diamond's widest corners, 34
    /// above the middle, the notch is about 17 to either side and the diamond 11, so a gap of some
    /// 6 hundredths keeps the two apart. Moving either outline must keep that gap, or they melt
    /// into one.
    /// </summary>
    public static Shape ChevronShape(float x, float y, float size)
    {
        float u = size / 100;
        return Shape.Points(x - 50 * u, y - 46 * u, x - 24 * u, y - 46 * u, x, y - 2 * u, x + 24 * u, y - 46 * u, x + 50 * u, y - 46 * u, x + 30 * u, y + 2 * u, x, y + 50 * u, x - 30 * u, y + 2 * u)
            + Shape.Points(x, y - 50 * u, x + 11 * u, y - 34 * u, x, y - 16 * u, x - 11 * u, y - 34 * u);
    }

    /// <summary>A sight that has closed round its target.</summary>
    public static void Sight(Board board, float x, float y, float size, int color)
    {
        float r = size / 2;
        var ring = Shape.Ring(x, y, r * 0.82f, r * 0.17f, 8, 22.5f);
        // Each pass works on one quarter: it cuts a gap through the ring and then sets a pointer
        // into it. The gap is 0.26 r wide and the pointer 0.2 r, which leaves 0.03 r free on both
        // sides. Adding before cutting would wipe the pointer out again. Later cuts miss the
        // earlier pointers, whose tips stop 0.4 r from the middle.
        for (int i = 0; i < 4; i++)
        {
            ring -= Shape.Box(x - r * 0.13f, y - r, r * 0.26f, r).Turn(90 * i, x, y);
            ring += Shape.Points(x - r * 0.1f, y - r * 0.98f, x + r * 0.1f, y - r * 0.98f, x, y - r * 0.4f).Turn(90 * i, x, y);
        }
        // Joined only after the loop, because the cutting boxes reach the middle and would take
        // pieces out of the dot.
        var dot = Shape.Disc(x, y, r * 0.15f, 8, 22.5f);
        board.Shine(ring + dot, color, r * 0.22f, 0.6f, 0);
        board.Build(
            ring + dot, new Finish { Face = Ramp.Of(0xFFFFFF, color), Edge = Ramp.Of(0x0C2A1A, color, 0xFFFFFF), Bevel = r * 0.05f });
    }

    /// <summary>A gold piece stamped with the chevron, seen a little from the side.</summary>
    public static void Coin(Board board, float x, float y, float width, float height)
    {
        // The coin is laid out as a round one on the shorter side and then stretched. For 60 by
        // 100, r is 30 and the scales are 1 and 1.67. Both sides must be above zero, since r is a
        // divisor.
        float r = MathF.Min(width, height) / 2;
        // Scaling about (x, y) keeps the coin in place; about the origin it would wander off. Disc
        // and stamp share this matrix, so the chevron is foreshortened just like the coin.
        var squeeze = Matrix3x2.CreateScale(width / 2 / r, height / 2 / r, new Vector2(x, y));
        var gold = Finishes.Treasure(r);
        board.Build(Shape.Disc(x, y, r * 0.94f, 8, 22.5f).Map(squeeze), gold with { Bevel = r * 0.16f, Rims = [new(r * 0.06f, 0x2A1806)] });
        board.Build(
            ChevronShape(x, y + r * 0.04f, r * 1.05f).Map(squeeze),
            new Finish { Face = Ramp.Of(0xB86E12, 0x8A4A0A), Edge = Ramp.Of(0xFFE9A0, 0xB86E12, 0x5A2C06), Bevel = r * 0.06f });
    }

    public static void Bomb(Board board, float x, float y, float width, float height)
    {
        // Length and thickness have units of their own, so the bomb fits any box; 70 by 32 makes
        // both 2. Bevels use the upright unit only, because the body is thin in that direction.
        float u = height / 16, w = width / 35;
        var body = Shape.Points(
            x - 13 * w, y - 2 * u, x - 8 * w, y - 6 * u, x + 5 * w, y - 6 * u, x + 13 * w, y - 3 * u, x + 16 * w, y, x + 13 * w, y + 3 * u, x + 5 * w, y + 6 * u, x - 8 * w, y + 6 * u, x - 13 * w, y + 2 * u);
        var fins = Shape.Points(x - 8 * w, y - 3 * u, x - 13 * w, y - 7.4f * u, x - 17 * w, y - 7.4f * u, x - 14 * w, y, x - 17 * w, y + 7.4f * u, x - 13 * w, y + 7.4f * u, x - 8 * w, y + 3 * u);
        // The fins come first because their roots, from -13 to -8, lie under the body.
        board.Build(fins, Finishes.Steelwork(0.8f * u));
        board.Build(body, Finishes.Plate(1.8f * u));
        // The box is taller than the body on purpose: the intersection trims it to the body's
        // outline, so the band follows the curve without corners of its own.
        board.Build(body & Shape.Box(x + 2 * w, y - 8 * u, 4 * w, 16 * u), Finishes.Marking(1.4f * u));
        board.Build(body & Shape.Box(x - 7 * w, y - 8 * u, 1.6f * w, 16 * u), Finishes.Steelwork(0.5f * u) with { Rims = [] });
    }

    /// <summary>A missile in flight towards the upper right.</summary>
    public static void Missile(Board board, float x, float y, float size, float turn = -35)
    {
        float u = size / 100;
        // Laid out pointing right, then turned. Every part must turn by the same angle about the
        // same point, or the missile falls apart. The flame starts at -30 and the hull at -32, so
        // the hull covers the seam.
        var flame = Shape.Points(x - 30 * u, y - 8 * u, x - 62 * u, y - 5 * u, x - 50 * u, y, x - 62 * u, y + 5 * u, x - 30 * u, y + 8 * u).Turn(turn, x, y);
        board.Shine(flame, 0xFF9A3A, 8 * u, 0.7f);
        board.Fill(flame, (_, _) => Ramp.Hex(0xFFE9B0));
        board.Build(Shape.Points(x - 12 * u, y - 8 * u, x - 30 * u, y - 24 * u, x - 36 * u, y - 24 * u, x - 32 * u, y, x - 36 * u, y + 24 * u, x - 30 * u, y + 24 * u, x - 12 * u, y + 8 * u).Turn(turn, x, y), Finishes.Marking(2 * u) with { Rims = [new(2 * u, Finishes.Night)] });
        board.Build(Shape.Points(x - 32 * u, y - 10 * u, x + 22 * u, y - 10 * u, x + 44 * u, y, x + 22 * u, y + 10 * u, x - 32 * u, y + 10 * u).Turn(turn, x, y), Finishes.Plate(4 * u));
        // The nose lies about 2 hundredths inside the hull's outline, which leaves a white border
        // round it.
        board.Build(Shape.Points(x + 18 * u, y - 8 * u, x + 24 * u, y - 8 * u, x + 42 * u, y, x + 24 * u, y + 8 * u, x + 18 * u, y + 8 * u).Turn(turn, x, y), Finishes.Marking(2.4f * u));
        board.Build(Shape.Box(x - 14 * u, y - 9.5f * u, 5 * u, 19 * u).Turn(turn, x, y), Finishes.Steelwork(1 * u) with { Rims = [] });
    }

    /// <summary>The robots' rifle, muzzle to the right. Better ones have more to them.</summary>
    public static void Rifle(Board board, float x, float y, float size, int level, int color, float turn = -22)
    {
        float u = size / 100;
        // Takes x, y pairs in hundredths of the size from the rifle's middle and returns them
        // placed and turned. With a size of 200, the pair 10, 2 lands at x + 20, y + 4 before the
        // turn. The count must be even, as the loop reads two numbers at a time.
        Shape T(params ReadOnlySpan<float> p)
        {
            var moved = new float[p.Length];
            for (int i = 0; i < p.Length; i += 2) (moved[i], moved[i + 1]) = (x + p[i] * u, y + p[i + 1] * u);
            return Shape.Points(moved).Turn(turn, x, y);
        }

        var steel = Finishes.Steelwork(2.2f * u);
        var white = Finishes.Plate(2.8f * u);
        board.Build(T(-10, 6, 2, 6, -2, 30, -14, 30), steel);
        board.Build(T(10, 2, 20, 2, 18, 20, 10, 20), steel);
        board.Build(T(14, -8, 48, -8, 48, 0, 14, 0), steel);
        // Extras add up: level 1 brings the block under the barrel, level 2 keeps it and adds the
        // collar near the muzzle. Levels above 2 look like 2.
        if (level >= 1) board.Build(T(18, 2, 42, 2, 42, 8, 18, 8), steel);
        if (level >= 2)
            board.Build(T(40, -13, 50, -11, 50, 11, 40, 13), Finishes.Marking(2 * u) with { Rims = [new(1.5f * u, Finishes.Night)] });
        // The white parts follow the steel ones to cover the ends where those meet the body.
        board.Build(T(-48, -8, -20, -12, -16, 8, -26, 8, -34, 2, -48, 10), white);
        board.Build(T(-24, -16, 18, -16, 26, -8, 26, 6, -18, 8, -24, 2), white);
        var core = T(-12, -8, 12, -8, 16, -3, -12, -3);
        board.Shine(core, color, 6 * u, 0.9f);
        board.Fill(core, (_, _) => Vector4.Lerp(Ramp.Hex(color), Vector4.One, 0.55f));
        board.Build(T(-18, -24, 6, -24, 10, -17, -18, -17), Finishes.Marking(1.8f * u) with { Rims = [new(1.5f * u, Finishes.Night)] });
    }

    /// <summary>Light drawn into a whirl over the ground.</summary>
    public static void Vortex(Board board, float x, float y, float size, int color)
    {
        var tint = Ramp.Hex(color);
        float r0 = size / 2;
        board.Each((px, py) =>
        {
            // Stretching dy by 1.35 flattens the circle into an ellipse that lies on the ground:
            // for a size of 100 it reaches 50 sideways and about 37 up and down.
            float dx = (px - x) / r0, dy = (py - y) / r0 * 1.35f;
            float r = MathF.Sqrt(dx * dx + dy * dy);
            if (r >= 1) return default;
            float turn = MathF.Atan2(dy, dx) / MathF.Tau;
            // Three arms, bent into spirals by the logarithm. Where the angle jumps from half a
            // turn to minus half, arm jumps by exactly 3, which the rounding below cancels; a
            // factor that is not whole would show a seam. The 0.06 keeps the logarithm finite in
            // the middle.
            float arm = turn * 3 + MathF.Log(r + 0.06f) * 1.15f;
            // 0 on an arm's middle line, 1 halfway between two arms; an arm value of 1.25 gives
            // 0.5.
            float near = MathF.Abs(arm - MathF.Round(arm)) * 2;
            float cloud = Turbulence.Layers(new Vector3(dx * 4, dy * 4, 3), 3);
            // The arms fade over the outer third, so the ellipse has no hard rim. The bright core
            // ends at r = 0.42, and the inner maximum stops a negative base from turning the power
            // into NaN.
            float light = MathF.Pow(1 - near, 2.2f) * (0.5f + cloud) * Math.Clamp((1 - r) * 3, 0, 1)
                + MathF.Pow(MathF.Max(0, 1 - r * 2.4f), 1.5f) * 1.6f;
            // Opacity is full from a light of 0.8, while whitening only begins at 0.35 and ends at
            // 1.35, so faint parts keep the tint.
            return Vector4.Lerp(tint, Vector4.One, Math.Clamp(light - 0.35f, 0, 1)) with { W = Math.Clamp(light * 1.25f, 0, 1) };
        });
    }

    /// <summary>A forked stroke of lightning from the top to the foot.</summary>
    public static void Strike(Board board, float x, float y, float size, int color)
    {
        // A fixed seed gives the same lightning on every run. The branches draw from it in turn,
        // so changing their order or number of steps changes the picture.
        var random = new Random(12);
        void Branch(float fromX, float fromY, float toX, float toY, float width, int depth)
        {
            const int Steps = 6;
            var points = new float[2 * Steps + 2];
            for (int i = 0; i <= Steps; i++)
            {
                // The ends do not sway, so a side branch starts exactly on its parent. Other
                // points move by up to 8% of the size.
                float along = i / (float)Steps, sway = i is 0 or Steps ? 0 : (random.NextSingle() - 0.5f) * size * 0.16f;
                points[2 * i] = fromX + (toX - fromX) * along + sway;
                points[2 * i + 1] = fromY + (toY - fromY) * along + sway * 0.3f;
            }
            for (int i = 0; i < Steps; i++)
            {
                // The glow is laid piece by piece to let it taper, from the full width to half of
                // it on the last piece; the core below keeps one width.
                float w = width * (1 - 0.6f * i / Steps);
                var part = Shape.Line(w, points[2 * i], points[2 * i + 1], points[2 * i + 2], points[2 * i + 3]);
                board.Shine(part, color, w * 2.6f, 0.45f, 0);
            }
            var core = Shape.Line(width * 0.62f, points);
            board.Fill(core, (_, _) => Vector4.Lerp(Ramp.Hex(color), Vector4.One, 0.8f));
            if (depth == 0) return;
            // Side branches leave from points 2, 3 and 4, going left, right and left. Since depth
            // drops by one each time, the call with depth 1 draws one main stroke and three side
            // strokes.
            for (int i = 2; i < 5; i++)
                Branch(points[2 * i], points[2 * i + 1], points[2 * i] + (i % 2 == 0 ? -1 : 1) * size * 0.24f, points[2 * i + 1] + size * 0.24f, width * 0.45f, depth - 1);
        }

        Branch(x - size * 0.06f, y - size * 0.5f, x + size * 0.04f, y + size * 0.42f, size * 0.055f, 1);
    }

    /// <summary>The two guns that stand beside the robot's shoulders, firing to the upper right.</summary>
    public static void Cannons(Board board, float x, float y, float size, int color)
    {
        // The upper, smaller gun is drawn first, so the larger one overlaps it and seems nearer.
        Cannon(board, x - size * 0.1f, y - size * 0.15f, size * 0.86f, color);
        Cannon(board, x + size * 0.08f, y + size * 0.17f, size * 0.92f, color);
    }

    private static void Cannon(Board board, float x, float y, float size, int color)
    {
        const float Turn = -24;
        float u = size / 100;
        // Takes pairs in hundredths of the size, as an even count of numbers, and turns them about
        // this gun's own middle.
        Shape T(params ReadOnlySpan<float> p)
        {
            var moved = new float[p.Length];
            for (int i = 0; i < p.Length; i += 2) (moved[i], moved[i + 1]) = (x + p[i] * u, y + p[i + 1] * u);
            return Shape.Points(moved).Turn(Turn, x, y);
        }

        // The shot begins at 46, where the muzzle ends, and is drawn first so that its glow stays
        // behind the gun.
        var shot = T(46, -4, 62, 0, 46, 4);
        board.Shine(shot, color, 15 * u, 0.9f);
        board.Fill(shot, 0xFFFFFF);
        board.Build(T(0, -6, 42, -6, 42, 6, 0, 6), Finishes.Steelwork(2.4f * u));
        board.Build(T(33, -9, 46, -9, 46, 9, 33, 9), Finishes.Plate(2.4f * u));
        board.Build(T(8, -9, 24, -9, 24, 9, 8, 9), Finishes.Plate(2.4f * u));
        board.Build(T(-44, -10, -30, -17, 2, -15, 10, -8, 10, 9, 0, 15, -34, 15, -44, 8), Finishes.Plate(3 * u));
        board.Build(T(-24, -16, -14, -15.5f, -14, 15, -24, 15), Finishes.Marking(2 * u));
        board.Build(T(-6, -8, 4, -7, 4, 7, -6, 8), Finishes.Steelwork(1.4f * u) with { Rims = [] });
        // Comes last because it crosses both the sleeve and the bare barrel; it stops at 32, just
        // short of the muzzle piece at 33.
        board.Fill(T(12, -1.8f, 32, -1.8f, 32, 1.8f, 12, 1.8f), (_, _) => Vector4.Lerp(Ramp.Hex(color), Vector4.One, 0.4f));
    }

    /// <summary>A chevron that points right.</summary>
    public static Shape ArrowShape(float x, float y, float width, float height)
    {
        float w = width / 2, h = height / 2, thick = width * 0.56f;
        // Outer and inner slopes run parallel, so the stroke measures thick along any level line.
        // For a width of 100 the top edge runs from -50 to 6, the tip is at 50 and the notch at
        // -6.
        return Shape.Points(x - w, y - h, x - w + thick, y - h, x + w, y, x - w + thick, y + h, x - w, y + h, x + w - thick, y);
    }
}
