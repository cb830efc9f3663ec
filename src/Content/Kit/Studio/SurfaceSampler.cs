/*
 * Gives filtered reads of painted layers from memory. Color and Relief turn a layer into an even
 * or odd map number; Read fetches that map's pyramid, which Pyramid paints and halves on first
 * use, and blends four texels of the nearest level. The pyramids stay in a shared concurrent
 * dictionary, so several threads may sample at once.
 */
using System.Collections.Concurrent;
using System.Numerics;

namespace Tarvik.Content.Kit;

/// <summary>Reads the painted surfaces as a graphics card does: filtered, in halved sizes for what is far.</summary>
internal static class SurfaceSampler
{
    /// <summary>
    /// 512 halved nine times is 1, so the last of the ten levels is a single texel.
    /// </summary>
    private const int Levels = 10;

    private static readonly ConcurrentDictionary<int, Vector4[][]> Known = new();

    /// <param name="level">Log2 of how many texels fall on one sample.</param>
    public static Vector4 Color(int layer, Vector2 uv, float level) => Read(layer * 2, uv, level);

    public static Vector4 Relief(int layer, Vector2 uv, float level) => Read(layer * 2 + 1, uv, level);

    private static Vector4 Read(int map, Vector2 uv, float level)
    {
        var pyramid = Known.GetOrAdd(map, Pyramid);
        int l = Math.Clamp((int)MathF.Round(level), 0, Levels - 1);
        var texels = pyramid[l];
        int size = Surfaces.Size >> l;
        // Texel centres lie at halves, hence the shift. At uv 0 and full size x is -.5, its floor
        // -1, and the mask wraps that to 511; this needs a size that is a power of two.
        float x = uv.X * size - .5f, y = uv.Y * size - .5f;
        float fx = MathF.Floor(x), fy = MathF.Floor(y);
        int x0 = (int)fx & size - 1, y0 = (int)fy & size - 1;
        int x1 = x0 + 1 & size - 1, y1 = y0 + 1 & size - 1;
        var near = Vector4.Lerp(texels[y0 * size + x0], texels[y0 * size + x1], x - fx);
        var far = Vector4.Lerp(texels[y1 * size + x0], texels[y1 * size + x1], x - fx);
        return Vector4.Lerp(near, far, y - fy);
    }

    private static Vector4[][] Pyramid(int map)
    {
        var layer = SurfacePainter.Layer(map / 2);
        byte[] rgba = map % 2 == 0 ? layer.Color : layer.Relief;
        var levels = new Vector4[Levels][];
        levels[0] = new Vector4[rgba.Length / 4];
        for (int i = 0; i < levels[0].Length; i++) levels[0][i] = new Vector4(rgba[i * 4], rgba[i * 4 + 1], rgba[i * 4 + 2], rgba[i * 4 + 3]) / 255;
        for (int l = 1; l < Levels; l++)
        {
            int size = Surfaces.Size >> l;
            var finer = levels[l - 1];
            var texels = levels[l] = new Vector4[size * size];
            for (int y = 0; y < size; y++)
            {
                for (int x = 0; x < size; x++)
                {
                    // The finer level is size * 2 wide: for size 256, texel (1, 1) starts at 1026,
                    // which is row 2, column 2.
                    int i = y * 2 * size * 2 + x * 2;
                    texels[y * size + x] = (finer[i] + finer[i + 1] + finer[i + size * 2] + finer[i + size * 2 + 1]) / 4;
                }
            }
        }
        return levels;
    }
}
