/*
 * Models the two-part mask that the enemies wear and the muzzle behind it. Wear hangs both halves
 * on a head part, and Opened turns them about their hinges in a pose. The relief comes from one
 * function, Depth, which reads the table of rows; shell, rim and painted strokes all take their z
 * from it, so they stay aligned when the table changes. Only the right half is modelled, and the
 * left is its mirror image.
 */
using System.Numerics;
using Tarvik.Content.Kit;

namespace Tarvik.Content.Game2.Enemies;

/// <summary>
/// Selects the curves of eyes, brows and mouth in Half; the relief is the same for both.
/// </summary>
internal enum Mood
{
    Laughing,
    Weeping,
}

/// <summary>
/// The face of the army: a smooth mask that looks ahead, 11 high and 8 wide at size 1, cut down the middle. Closed it
/// smiles; before an attack its halves swing open like doors round the muzzle behind them.
/// </summary>
internal static class Mask
{
    /// <summary>Height, half the width there, and how far the middle stands out.</summary>
    private static readonly Vector3[] Rows =
    [
        new(5.2f, 1.0f, .4f), new(4.5f, 2.5f, 1.3f), new(3.2f, 3.6f, 2.0f), new(1.8f, 4.05f, 2.3f), new(.5f, 4.05f, 2.3f), new(-.9f, 3.8f, 2.35f),
        new(-1.5f, 3.6f, 2.35f), new(-2.9f, 2.85f, 2.35f), new(-4.3f, 1.75f, 2.2f), new(-5.3f, .85f, 1.9f), new(-6, .15f, 1.5f),
    ];

    /// <summary>Turns of the right half's hinge: closed, and open for the shot.</summary>
    public const float Open = 112;

    /// <summary>
    /// Half the width of the cut between the halves. Shell and rim begin at this x and strokes are
    /// held to it, so nothing crosses into the other half.
    /// </summary>
    private const float Gap = .07f;

    /// <summary>Adds muzzle and both halves, the parts "Mask R" and "Mask L".</summary>
    /// <param name="nod">Degrees by which the face looks down.</param>
    /// <param name="suffix">For figures with two faces.</param>
    public static void Wear(
        Rig rig, string head, Vector3 at, float size, Livery livery, float nod = 0, Mood mood = Mood.Laughing, float turn = 0,
        string suffix = "")
    {
        // Scale, nod, turn and move must keep this order, because Hinge repeats it for the pivots.
        Solid Placed(Solid solid) => solid.Scale(size).RotX(nod).RotY(turn).Move(at);
        Vector3 Hinge(float side)
        {
            // The matrices apply from left to right, nod before turn, as in Placed. At size 1.4,
            // nod 4 and at (0, -1, 11.6), the right hinge lands near (5.46, -1.01, 11.74).
            var hinge = Vector3.Transform(
                new Vector3(side * 3.9f * size, 0, .1f * size),
                Matrix4x4.CreateRotationX(nod * MathF.PI / 180) * Matrix4x4.CreateRotationY(turn * MathF.PI / 180));
            return hinge + at;
        }
        // The muzzle joins the head's own shape and so stays put when the doors turn. The head
        // must already be in the rig.
        rig[head].Shape.Add(Placed(Muzzle(livery)));
        rig.Add($"Mask R{suffix}", head, Hinge(1), Placed(Half(livery, mood)));
        // Mirrored before it is placed, so that a turned face keeps its direction on both sides.
        rig.Add($"Mask L{suffix}", head, Hinge(-1), Placed(Half(livery, mood).Mirrored()));
    }

    /// <summary>A pose with the doors open by a share.</summary>
    public static Pose Opened(Pose pose, float share, string suffix = "") => new(pose)
    {
        [$"Mask R{suffix}"] = new(0, Open * share, 0),
        [$"Mask L{suffix}"] = new(0, -Open * share, 0),
    };

    /// <summary>The right half, at +x.</summary>
    public static Solid Half(Livery livery, Mood mood)
    {
        // The columns are shares of the half width. They crowd towards the middle because the nose
        // falls off quickly there: at x = .55 about a third of it is left.
        var half = Shell(livery.Face, [0, .13f, .3f, .55f, .8f, 1], 0, isInside: false);
        // The lining lies .42 behind the face, and Rim spans that same distance. Change both
        // together, or a slit opens along the edges.
        half.Add(Shell(livery.Lining, [0, .6f, 1], -.42f, isInside: true), Rim(livery.Rib));
        bool laughs = mood == Mood.Laughing;
        // Narrow eyes that climb outward, or fall.
        Vector2[] eye = laughs ? [new(.7f, .15f), new(1.5f, .75f), new(2.5f, 1.4f), new(3.5f, 2.6f)] : [new(.8f, 1.7f), new(1.6f, 1.45f), new(2.5f, .7f), new(3.3f, -.5f)];
        // The eye is .1 wide at both ends and swells between them. At t = .42 the sine reaches 1
        // and the width is about .1 + 1.4 * .85 = 1.29.
        half.Add(Stroke(Livery.Ink, .05f, t => .1f + 1.4f * MathF.Sin(MathF.PI * MathF.Pow(t, .8f)) * (1 - .35f * t), eye));
        // Outside the middle stretch the width is 0, and Stroke drops the empty faces. The higher
        // lift puts the glow in front of the ink.
        half.Add(Stroke(Livery.Ember, .12f, t => t is > .3f and < .7f ? .34f : 0, eye));
        // Painted brows.
        Vector2[] brow = laughs ? [new(.45f, 1.5f), new(1.3f, 2.7f), new(2.5f, 3.35f), new(3.3f, 3.5f)] : [new(.5f, 3.4f), new(1.4f, 3.1f), new(2.5f, 2.4f), new(3.4f, 1.5f)];
        half.Add(Stroke(livery.Lining, .05f, t => .16f + .42f * MathF.Sin(MathF.PI * t), brow));
        // One half of a grin from ear to ear, with light behind it.
        Vector2[] mouth = laughs ? [new(Gap, -3.05f), new(1.2f, -2.85f), new(2.3f, -2.05f), new(3.2f, -.6f)] : [new(Gap, -2.4f), new(.9f, -2.55f), new(1.7f, -3.2f), new(2.05f, -4.1f)];
        // The mouth is widest at the cut, 1.43 at t = 0, so the two halves join into one grin, and
        // it narrows to .08 at the corner.
        half.Add(
            Stroke(Livery.Ink, .05f, t => .08f + 1.35f * (1 - t * t), mouth), Stroke(Livery.Ember, .1f, t => .04f + .2f * (1 - t), mouth));
        return half;
    }

    /// <summary>The whole face as an ornament that never opens.</summary>
    public static Solid Token(Livery livery)
    {
        var half = Shell(livery.Face, [0, .45f, 1], 0, isInside: false);
        // The lines lie higher than on the worn mask, .15 instead of .05, since this coarse shell
        // meets the relief only at the corners of its faces.
        half.Add(Stroke(Livery.Ink, .15f, t => .2f + 1.5f * MathF.Sin(MathF.PI * t), [new(.8f, .3f), new(2.2f, 1.3f), new(3.5f, 2.6f)]));
        return half.Add(Stroke(Livery.Ink, .15f, t => .1f + 1.5f * (1 - t * t), [new(Gap, -3), new(2.1f, -2.3f), new(3.3f, -.5f)])).Both();
    }

    /// <summary>What the doors hide.</summary>
    private static Solid Muzzle(Livery livery)
    {
        var muzzle = Solid.Lathe(Livery.Ink, 10, (3.5f, -2.2f), (3.7f, -.5f), (3.3f, -.2f), (2.5f, -1.1f));
        muzzle.Add(Solid.Lathe(livery.Lining, 10, (2.5f, -1.1f), (1.5f, -1.7f)), Solid.Lathe(Livery.Fire, 8, (1.5f, -1.7f), (1.3f, -.6f), (0, -.1f)));
        // The profile is drawn along y and turned to look along +z. Its heights are all below 0,
        // so it stays behind the plane from which Depth measures.
        return muzzle.RotX(90);
    }

    /// <summary>
    /// Gives the z of the relief at a point of the right half. The cheek is placed at positive x
    /// only, so callers pass x of Gap or more.
    /// </summary>
    private static float Depth(float x, float y)
    {
        // Finds the two rows around y and stops early enough that i + 1 exists. For y = 0 it ends
        // at i = 4, between heights .5 and -.9. This needs rows in strictly falling order.
        int i = 0;
        while (i < Rows.Length - 2 && y < Rows[i + 1].X) i++;
        // For y = 0 this is .5 / 1.4 = .36. The clamp gives points above or below the mask the
        // depth of the nearest end row.
        float t = Math.Clamp((Rows[i].X - y) / (Rows[i].X - Rows[i + 1].X), 0, 1);
        var row = Vector3.Lerp(Rows[i], Rows[i + 1], t);
        float across = MathF.Min(1, MathF.Abs(x) / row.Y);
        // The nose grows from nothing at y = 1.9 to its full 1.5 at -.9, then breaks off between
        // -1 and -1.6.
        float nose = Math.Clamp((1.9f - y) / 2.8f, 0, 1) * Math.Clamp((y + 1.6f) / .6f, 0, 1) * MathF.Exp(-x * x / .30f) * 1.5f;
        float cheek = .45f * MathF.Exp(-((x - 2.3f) * (x - 2.3f) + (y + .8f) * (y + .8f)) / 1.3f);
        // At the outer edge across is 1 and a tenth of the row's depth remains; the power keeps
        // the middle flat and bends the sides back.
        return row.Z * (1 - .9f * MathF.Pow(across, 2.3f)) + nose + cheek;
    }

    private static Solid Shell(Paint paint, float[] columns, float lift, bool isInside)
    {
        var shell = new Solid();
        var group = new SmoothGroup();
        Vector3 At(int row, int column)
        {
            float x = Gap + columns[column] * (Rows[row].Y - Gap);
            return new(x, Rows[row].X, Depth(x, Rows[row].X) + lift);
        }
        for (int row = 0; row + 1 < Rows.Length; row++)
        {
            for (int column = 0; column + 1 < columns.Length; column++)
            {
                // Counterclockwise as seen from the front, so the face looks along +z; the inside
                // reverses it to be seen from behind.
                Vector3[] corners = [At(row, column), At(row + 1, column), At(row + 1, column + 1), At(row, column + 1)];
                if (isInside) Array.Reverse(corners);
                shell.Faces.Add(new Face(corners, paint, group));
            }
        }
        return shell;
    }

    private static Solid Rim(Paint paint)
    {
        var rim = new Solid();
        var group = new SmoothGroup();
        for (int row = 0; row + 1 < Rows.Length; row++)
        {
            // Column 0 is the edge along the cut, column 1 the outer edge. The second is reversed
            // below so that both look away from the half.
            foreach (float column in (ReadOnlySpan<float>)[0, 1])
            {
                Vector3 At(int k, float lift)
                {
                    float x = Gap + column * (Rows[k].Y - Gap);
                    return new(x, Rows[k].X, Depth(x, Rows[k].X) + lift);
                }
                Vector3[] corners = [At(row, 0), At(row, -.42f), At(row + 1, -.42f), At(row + 1, 0)];
                if (column == 1) Array.Reverse(corners);
                rim.Faces.Add(new Face(corners, paint, group));
            }
        }
        return rim;
    }

    /// <summary>A painted line that follows the relief.</summary>
    private static Solid Stroke(Paint paint, float lift, Func<float, float> width, Vector2[] through)
    {
        var line = Solid.Curve(2, through);
        var stroke = new Solid();
        var group = new SmoothGroup();
        Vector3 At(int i, float side)
        {
            // The direction comes from the neighbours on both sides; at the ends the indices are
            // clamped and a single segment decides.
            var along = Vector2.Normalize(line[Math.Min(i + 1, line.Length - 1)] - line[Math.Max(i - 1, 0)]);
            var p = line[i] + new Vector2(-along.Y, along.X) * side * width((float)i / (line.Length - 1)) / 2;
            // Wide strokes that start at the cut would otherwise spill over it.
            p.X = MathF.Max(p.X, Gap);
            return new(p, Depth(p.X, p.Y) + lift);
        }
        for (int i = 0; i + 1 < line.Length; i++)
        {
            // Two strips, one on each side of the middle line, let the paint bend with the relief
            // along that line too.
            foreach (float side in (ReadOnlySpan<float>)[-1, 0])
            {
                Vector3[] corners = [At(i, side), At(i + 1, side), At(i + 1, side + 1), At(i, side + 1)];
                var face = new Face(corners, paint, group);
                if (face.Area.Z < 0) Array.Reverse(corners);
                // Stretches without width, or pressed flat against the cut, leave faces of no
                // area, which have no usable normal.
                if (face.Area.Length() > 1e-4f) stroke.Faces.Add(face);
            }
        }
        return stroke;
    }
}
