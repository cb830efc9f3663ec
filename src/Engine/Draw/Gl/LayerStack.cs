namespace Tarvik.Engine;

/// <summary>Square pictures for one texture array, each with its smaller copies. Made on worker threads: drivers take longer.</summary>
internal sealed class LayerStack
{
    private LayerStack(int size, int count, byte[][] levels)
    {
        Size = size;
        Count = count;
        Levels = levels;
    }

    public int Size { get; }

    public int Count { get; }

    /// <summary>All layers one after another, from full size down to a pixel.</summary>
    public byte[][] Levels { get; }

    /// <param name="strip">Layers one under another.</param>
    public static LayerStack Of(TextureData strip)
    {
        int size = strip.Width;
        int count = strip.Height / size;
        var levels = new List<byte[]> { strip.Rgba };
        for (int side = size / 2; side >= 1; side /= 2)
        {
            byte[] larger = levels[^1];
            var smaller = new byte[side * side * 4 * count];
            // The rows of all layers follow each other, so halving needs to know nothing of layers.
            Parallel.For(0, side * count, row => HalveRow(larger, smaller, row, side));
            levels.Add(smaller);
        }
        return new LayerStack(size, count, [.. levels]);
    }

    private static void HalveRow(byte[] larger, byte[] smaller, int row, int side)
    {
        int wide = side * 8;
        var above = larger.AsSpan(row * 2 * wide, wide);
        var below = larger.AsSpan(row * 2 * wide + wide, wide);
        var to = smaller.AsSpan(row * side * 4, side * 4);
        for (int i = 0; i < to.Length; i++)
        {
            int from = i / 4 * 8 + i % 4;
            to[i] = (byte)((above[from] + above[from + 4] + below[from] + below[from + 4] + 2) >> 2);
        }
    }
}
