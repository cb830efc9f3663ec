using System.Numerics;
using System.Runtime.InteropServices;

namespace Tarvik.Engine;

/// <summary>
/// Where a picture has anything at all, in small blocks. What is drawn large from it leaves out the rest: a pixel that stays
/// as it is costs as much as any other.
/// </summary>
public sealed class FilledBlocks
{
    /// <summary>Pixels along the side of a block. Smaller copies of the picture mix no more than that with their neighbours.</summary>
    private const int Side = 4;

    /// <summary>The alpha of two pixels.</summary>
    private const ulong Alphas = 0xFF000000_FF000000;

    private readonly int width;
    private readonly int height;
    private readonly bool[] filled;

    private FilledBlocks(int width, int height) => (this.width, this.height, filled) = (width, height, new bool[width * height]);

    /// <returns>Null if nothing could be left out, or nobody draws parts of it.</returns>
    public static FilledBlocks? Of(TextureData picture)
    {
        if (picture.Wrap != Wrap.Clamp || picture.Width % Side != 0 || picture.Height % Side != 0) return null;
        var blocks = new FilledBlocks(picture.Width / Side, picture.Height / Side);
        var pixels = MemoryMarshal.Cast<byte, ulong>(picture.Rgba);
        for (int row = 0; row < picture.Height; row++)
        {
            var line = pixels.Slice(row * picture.Width / 2, picture.Width / 2);
            var found = blocks.filled.AsSpan(row / Side * blocks.width, blocks.width);
            for (int x = 0; x < found.Length; x++) found[x] |= ((line[2 * x] | line[2 * x + 1]) & Alphas) != 0;
        }
        return blocks.filled.Contains(false) ? blocks : null;
    }

    /// <summary>
    /// A polygon around all that is within a part of the picture: how far its left and its right side are across that part, 0 to 1,
    /// at as many heights as there is room for, the first at the top and the last at the bottom.
    /// </summary>
    /// <returns>False if it would be hardly smaller than the part.</returns>
    public bool Outline(Vector2 topLeft, Vector2 bottomRight, Span<Vector2> sides)
    {
        // V runs upwards.
        float left = topLeft.X * width, right = bottomRight.X * width, top = (1 - topLeft.Y) * height,
            bottom = (1 - bottomRight.Y) * height;
        if (right <= left || bottom <= top) return false;
        int last = sides.Length - 1;
        float step = (bottom - top) / last;
        for (int i = 0; i <= last; i++) sides[i] = Reach(left, right, top + i * step, top + i * step);
        float area = 0;
        for (int i = 0; i < last; i++)
        {
            // Between two heights the picture may bulge over the line from one to the other.
            for (var over = Vector2.One; over != Vector2.Zero;)
            {
                over = Vector2.Zero;
                for (float y = 0; y < step; y++)
                {
                    var reach = Reach(left, right, top + i * step + y, top + i * step + MathF.Min(y + 1, step));
                    var (above, below) = (Vector2.Lerp(sides[i], sides[i + 1], y / step), Vector2.Lerp(sides[i], sides[i + 1], MathF.Min((y + 1) / step, 1)));
                    over = Vector2.Max(over, new Vector2(MathF.Max(above.X, below.X) - reach.X, reach.Y - MathF.Min(above.Y, below.Y)));
                }
                if (MathF.Max(over.X, over.Y) < 0.0001f) break;
                sides[i] = Widened(sides[i], over);
                sides[i + 1] = Widened(sides[i + 1], over);
            }
        }
        for (int i = 0; i < last; i++) area += (sides[i].Y - sides[i].X + sides[i + 1].Y - sides[i + 1].X) / 2 / last;
        return area < 0.9f;
    }

    /// <summary>Never beyond the part: other sprites stand beside it.</summary>
    private static Vector2 Widened(Vector2 side, Vector2 over) => new(MathF.Max(side.X - over.X, 0), MathF.Min(side.Y + over.Y, 1));

    /// <summary>From where to where something is in these rows and those beside them, with a block to spare on both sides.</summary>
    private Vector2 Reach(float left, float right, float from, float to)
    {
        int first = int.MaxValue, last = -1;
        int start = Math.Max((int)left, 0), end = Math.Min((int)MathF.Ceiling(right), width);
        for (int y = Math.Max((int)from - 1, 0); y <= Math.Min((int)to + 1, height - 1); y++)
        {
            var row = filled.AsSpan(y * width + start, end - start);
            int found = row.IndexOf(true);
            if (found < 0) continue;
            first = Math.Min(first, start + found);
            last = Math.Max(last, start + row.LastIndexOf(true));
        }
        if (last < 0) return new Vector2(0.5f);
        return new Vector2(MathF.Max((first - 1 - left) / (right - left), 0), MathF.Min((last + 2 - left) / (right - left), 1));
    }
}
