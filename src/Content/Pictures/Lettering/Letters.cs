/*
 * Turns the stroke plans of single characters into finished outlines, measured in heights of a
 * capital with y upwards. Outline looks in the shared cache and lets Make build what is missing:
 * Shape chooses the plan and adds marks, Draw thickens its strokes and joins them. Place and Line
 * prepare each stroke's middle line before Clipper widens it. Slant comes last, in Make, so the
 * earlier steps can rely on upright stems and level bars.
 */
using System.Collections.Concurrent;
using System.Globalization;
using System.Numerics;
using Clipper2Lib;

namespace Tarvik.Content.Pictures.Lettering;

/// <summary>The project's typeface: draws any of its characters in any weight, width and slant.</summary>
public static class Letters
{
    /// <summary>
    /// How far descenders reach below the base line; a "D" in a plan puts the stroke's outer edge
    /// exactly there.
    /// </summary>
    public const float Descent = 0.25f;

    /// <summary>
    /// The stroke weight at which a plan's width holds unchanged; Draw and BesideStem correct for
    /// the difference from it.
    /// </summary>
    private const float PlannedWeight = 0.21f;

    /// <summary>Outlines are put together on a grid of this many decimal places.</summary>
    private const int Digits = 5;

    /// <summary>
    /// Shared by all callers and threads. Callers get the stored outline itself, so they must not
    /// alter its contours.
    /// </summary>
    private static readonly ConcurrentDictionary<(char, TypeStyle), GlyphOutline> Known = new();

    /// <summary>
    /// Spacing is set to zero in the key, so styles that differ only in it share one outline. The
    /// result therefore leaves spacing out, and callers add it to the advance themselves.
    /// </summary>
    public static GlyphOutline Outline(char c, TypeStyle style) =>
        Known.GetOrAdd((c, style with { Spacing = 0 }), key => Make(key.Item1, key.Item2));

    /// <summary>Space left and right of an upright stem.</summary>
    public static float BesideStem(TypeStyle style) => 0.105f + (PlannedWeight - style.Weight) * 0.3f;

    private static GlyphOutline Make(char c, TypeStyle style)
    {
        float besideStem = BesideStem(style);
        var shape = Shape(c, style);
        var contours = new List<Vector2[]>();
        // Points on straight runs are dropped, then each point moves right by its height times the
        // slant: the base line stays put and a capital's top moves by the full slant.
        foreach (var path in shape)
            contours.Add([.. Clipper.TrimCollinear(path, 4).Select(p => new Vector2((float)p.x + (float)p.y * style.Slant, (float)p.y))]);
        // The last value is the advance of a blank and counts only when there are no contours. The
        // wide space takes 1, others 0.53 at a style width of 1.
        return new GlyphOutline(contours, besideStem, c == '\u3000' ? 1 : 0.3f + 0.23f * style.Width);
    }

    private static PathsD Shape(char c, TypeStyle style)
    {
        if (c is ' ' or '\u3000') return [];
        if (LatinPlans.All.TryGetValue(c, out var plan)) return Draw(plan, style);
        // From here on the weight is the one for katakana, and the marks added below use it too.
        style = style with { Weight = style.Weight * KatakanaPlans.Weight };
        if (KatakanaPlans.All.TryGetValue(c, out plan)) return Draw(plan, style);
        if (!KatakanaPlans.TryDerived(c, out char root, out var mark))
            throw new ArgumentException($"The typeface has no character '{c}' (U+{(int)c:X4}).");
        plan = KatakanaPlans.All[root];
        // Little forms shrink the plan, not the pen, so their strokes stay as heavy as those of
        // their neighbours. They stand on the base line.
        if (mark == KanaMark.Little) return Draw(plan with { Width = plan.Width * 0.78f, Height = 0.72f }, style);
        var shape = Draw(plan with { Width = plan.Width * 0.9f, Height = 0.92f }, style);
        // The marks stand to the right of whatever is highest.
        float x = MathF.Max((float)shape.Max(path => path.Max(p => p.y > 0.8 ? p.x : 0)), plan.Width * style.Width * 0.58f);
        // The two ticks lean the same way, the second higher and further right. Both rise above
        // the height of a capital.
        if (mark == KanaMark.Voiced)
        {
            shape.Add(Tick(style.Weight * 0.9f, new(x - 0.02f, 1.12f), new(x + 0.07f, 0.90f)));
            shape.Add(Tick(style.Weight * 0.9f, new(x + 0.17f, 1.16f), new(x + 0.26f, 0.94f)));
            return Clipper.Union(shape, [], FillRule.NonZero, Digits);
        }
        var middle = new Vector2(x + 0.12f, 1.04f);
        // The mark is a hollow diamond: with a weight of 0.1 the radius of the hole is 0.16 -
        // 0.085 = 0.075.
        var ring = Clipper.Difference([Diamond(middle, 0.16f)], [Diamond(middle, 0.16f - style.Weight * 0.85f)], FillRule.NonZero, Digits);
        return Clipper.Union(shape, ring, FillRule.NonZero, Digits);
    }

    private static PathsD Draw(GlyphPlan plan, TypeStyle style)
    {
        float weight = style.Weight * plan.Pen;
        float bar = weight * plan.Bars;
        // Heavier strokes widen the glyph so that its inner spaces do not close up; it never gets
        // narrower than one stroke.
        float width = MathF.Max(plan.Width * style.Width + (weight - PlannedWeight) * 1.1f, weight);
        var all = new PathsD();
        foreach (string stroke in plan.Strokes.Split('|', StringSplitOptions.TrimEntries))
        {
            var points = new List<PlanPoint>();
            bool closed = false;
            foreach (string word in stroke.Split(' ', StringSplitOptions.RemoveEmptyEntries))
            {
                if (word == "z") closed = true;
                else points.Add(Place(word, width, weight, bar, plan.Height));
            }
            // Level strokes come out thinner because the pen is round on a sheet that is pressed flat afterwards.
            var line = Line(points, closed, plan.Free, style.Cut, weight, bar, 1 / plan.Bars);
            // Open ends are cut flat because Line has already drawn them out. For weight 0.2 and
            // bars 0.86, a level stroke at 0.5 is stretched to 0.581, inked from 0.481 to 0.681
            // and pressed back to 0.414 to 0.586, which is 0.172 thick.
            var inked = Clipper.InflatePaths([line], weight / 2, JoinType.Miter, closed ? EndType.Joined : EndType.Butt, 9, Digits);
            foreach (var path in inked)
                for (int i = 0; i < path.Count; i++) path[i] = new PointD(path[i].x, path[i].y * plan.Bars);
            if (!plan.Free)
            {
                // Slanted ends and pointed corners are cut off along the level band that the stroke may fill.
                float low = points.Min(p => p.At.Y) - bar / 2;
                float high = points.Max(p => p.At.Y) + bar / 2;
                // The sides are set far out, so only the upper and lower limits cut.
                inked = Clipper.RectClip(new RectD(-2, low, 5, high), inked, Digits);
            }
            all.AddRange(inked);
        }
        // Strokes overlap where they meet; the union leaves one outline without inner crossings.
        return Clipper.Union(all, [], FillRule.NonZero, Digits);
    }

    /// <summary>
    /// Plan coordinates name the stroke's middle, so half a stroke is kept free at each side. With
    /// width 0.6 and weight 0.2, x 0 becomes 0.1 and x 1 becomes 0.5.
    /// </summary>
    private static PlanPoint Place(string word, float width, float weight, float bar, float height)
    {
        bool sharp = word.EndsWith('!');
        bool stops = word.EndsWith('-');
        string[] parts = word.TrimEnd('!', '-').Split(',');
        float x = float.Parse(parts[0], CultureInfo.InvariantCulture);
        // "A" and "D" ignore the plan's own height, so a small letter's stem can still reach the
        // top of a capital.
        float y = parts[1] switch
        {
            "A" => 1 - bar / 2,
            "D" => bar / 2 - Descent,
            _ => bar / 2 + float.Parse(parts[1], CultureInfo.InvariantCulture) * (height - bar),
        };
        return new PlanPoint(new Vector2(weight / 2 + x * (width - weight), y), sharp, stops);
    }

    /// <summary>The stroke's middle line with its corners cut and its ends drawn out to the glyph's edge.</summary>
    private static PathD Line(List<PlanPoint> points, bool closed, bool free, float cut, float weight, float bar, float stretch)
    {
        var line = new PathD();
        void Add(Vector2 v) => line.Add(new PointD(v.X, v.Y * stretch));
        for (int i = 0; i < points.Count; i++)
        {
            var p = points[i];
            bool first = i == 0, last = i == points.Count - 1;
            // Only open strokes have ends. They need at least two points, as the neighbour gives
            // the direction.
            if (!closed && (first || last))
            {
                var inner = points[first ? 1 : i - 1].At;
                Add(p.Stops ? p.At : DrawnOut(p.At, inner, free, weight, bar));
                continue;
            }
            if (p.Sharp)
            {
                Add(p.At);
                continue;
            }
            // A corner becomes two points, one towards each neighbour. The index wraps round for
            // closed strokes.
            Add(Towards(p.At, points[(i + points.Count - 1) % points.Count].At, cut));
            Add(Towards(p.At, points[(i + 1) % points.Count].At, cut));
        }
        return line;
    }

    /// <summary>
    /// Upright ends grow by half a bar and level ones by half a stroke, to the glyph's edge.
    /// Slanted ends overshoot by 1.6 strokes, for Draw to clip level; free ones stay, since Draw
    /// does not clip them.
    /// </summary>
    private static Vector2 DrawnOut(Vector2 end, Vector2 inner, bool free, float weight, float bar)
    {
        var way = end - inner;
        if (way.X == 0) return end + new Vector2(0, MathF.Sign(way.Y) * bar / 2);
        if (way.Y == 0) return end + new Vector2(MathF.Sign(way.X) * weight / 2, 0);
        return free ? end : end + Vector2.Normalize(way) * weight * 1.6f;
    }

    /// <summary>
    /// The cap of 48% keeps the cuts from both ends of a short piece from meeting: a length of 0.2
    /// allows 0.096 at most. The two points must differ, as their distance is a divisor.
    /// </summary>
    private static Vector2 Towards(Vector2 corner, Vector2 other, float distance)
    {
        var way = other - corner;
        float length = way.Length();
        return corner + way / length * MathF.Min(distance, length * 0.48f);
    }

    /// <summary>
    /// A rectangle round the line from one point to the other, with the weight as its thickness.
    /// The corners must be listed in order round it, or the sides would cross.
    /// </summary>
    private static PathD Tick(float weight, Vector2 from, Vector2 to)
    {
        var side = Vector2.Normalize(to - from) * weight / 2;
        side = new Vector2(-side.Y, side.X);
        return Polygon(from + side, from - side, to - side, to + side);
    }

    /// <summary>
    /// The radius runs from the middle to a corner, not to a side.
    /// </summary>
    private static PathD Diamond(Vector2 middle, float radius) => Polygon(
        middle + new Vector2(radius, 0), middle + new Vector2(0, radius), middle - new Vector2(radius, 0), middle - new Vector2(0, radius));

    private static PathD Polygon(params ReadOnlySpan<Vector2> points)
    {
        var path = new PathD(points.Length);
        foreach (var p in points) path.Add(new PointD(p.X, p.Y));
        return path;
    }

    /// <summary>
    /// Sharp matters only at corners and Stops only at the ends of open strokes.
    /// </summary>
    private readonly record struct PlanPoint(Vector2 At, bool Sharp, bool Stops);
}
