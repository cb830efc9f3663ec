/*
 * Turns linear light samples into the bytes of a picture with straight alpha. Develop first asks
 * Bloom for the light that spills from bright places, at pixel size, then adds it to the samples,
 * grades them one by one and averages them into pixels. Bloom builds a chain of ever smaller
 * pictures with Bright and Halved, then walks back up it with Spread. The parallel loops write
 * separate rows, so they need no locks.
 */
using System.Numerics;
using Tarvik.Engine;

namespace Tarvik.Content.Kit;

/// <summary>From light to a picture: bloom, a soft shoulder that bleaches strong light, contrast and colour.</summary>
internal static class StudioFilm
{
    /// <summary>
    /// Number of halvings. A texel of the sixth level spans 64 pixels, which sets how far light can
    /// reach.
    /// </summary>
    private const int BloomLevels = 6;

    /// <summary>Light above this shines into its surroundings.</summary>
    private const float BloomFrom = 1.05f;

    /// <summary>
    /// Expects samples and covered to hold width * smoothing by height * smoothing entries, row by
    /// row.
    /// </summary>
    public static TextureData Develop(Vector3[] samples, bool[] covered, int width, int height, int smoothing, Look look)
    {
        var bloom = Bloom(samples, width, height, smoothing);
        var rgba = new byte[width * height * 4];
        int columns = width * smoothing;
        float share = 1f / (smoothing * smoothing);
        Parallel.For(0, height, y =>
        {
            for (int x = 0; x < width; x++)
            {
                var around = bloom[y * width + x] * look.Bloom * .35f;
                var sum = Vector3.Zero;
                float alpha = 0;
                for (int sy = 0; sy < smoothing; sy++)
                {
                    for (int sx = 0; sx < smoothing; sx++)
                    {
                        int i = (y * smoothing + sy) * columns + x * smoothing + sx;
                        // Grading comes before averaging. It caps a sample at 1, so one very
                        // bright sample can't outweigh its neighbours and roughen an edge.
                        var color = Graded((samples[i] + around) * look.Exposure);
                        // Light in front of nothing covers as much as it shines.
                        alpha += share * (covered[i] ? 1 : MathF.Max(color.X, MathF.Max(color.Y, color.Z)));
                        // This sum is already weighted by coverage, because an empty, unlit sample
                        // grades to black and adds nothing.
                        sum += color * share;
                    }
                }
                // Such an alpha would round to 0. Skipping it leaves the pixel's zero bytes and
                // avoids dividing by zero.
                if (alpha < .5f / 255) continue;
                // Takes the coverage out of the colour again: two of four samples at .8 sum to .4
                // with alpha .5, which gives .8. A sample's alpha is never below its brightest
                // channel, so the result stays within 1.
                var straight = sum / alpha;
                int at = (y * width + x) * 4;
                rgba[at] = Color32.Round(straight.X);
                rgba[at + 1] = Color32.Round(straight.Y);
                rgba[at + 2] = Color32.Round(straight.Z);
                rgba[at + 3] = Color32.Round(alpha);
            }
        });
        return new TextureData(width, height, rgba);
    }

    /// <summary>
    /// Maps light of any strength to a display colour from 0 to 1. The steps build on each other:
    /// bleaching and shoulder work on linear light, contrast and tint on the gamma-encoded colour.
    /// </summary>
    private static Vector3 Graded(Vector3 light)
    {
        // Negative light must go first, as MathF.Pow gives NaN for it.
        light = Vector3.Max(light, Vector3.Zero) * 1.35f;
        float most = MathF.Max(light.X, MathF.Max(light.Y, light.Z));
        // Pulls strong light towards white at its own peak. The factor .75 leaves a quarter of the
        // hue even at a full step.
        light = Vector3.Lerp(light, new Vector3(most), Field.Step(1.5f, 14, most) * .75f);
        // Light of 1 comes out near .55 and light of about 3.74 reaches 1; the minimum cuts off
        // what is stronger.
        light = Vector3.Min(light * (Vector3.One + light / 20) / (Vector3.One + light * .92f), Vector3.One);
        var color = new Vector3(MathF.Pow(light.X, 1 / 2.2f), MathF.Pow(light.Y, 1 / 2.2f), MathF.Pow(light.Z, 1 / 2.2f));
        // An S-curve that keeps 0, .5 and 1 in place and, mixed in at .55, takes .25 down to about
        // .20.
        color = Vector3.Lerp(color, color * color * (new Vector3(3) - 2 * color), .55f);
        float grey = Vector3.Dot(color, new Vector3(.3f, .6f, .1f));
        // Moves the colour away from its grey, which can push channels out of range; the clamp at
        // the end catches that.
        color = new Vector3(grey) + (color - new Vector3(grey)) * 1.12f;
        // Cools the shadows: the tint fades as grey rises and is gone at white.
        color = Vector3.Lerp(color, color * new Vector3(.92f, .98f, 1.10f), (1 - grey) * .35f);
        return Vector3.Clamp(color, Vector3.Zero, Vector3.One);
    }

    /// <summary>Bright light spread over ever larger surroundings.</summary>
    private static Vector3[] Bloom(Vector3[] samples, int width, int height, int smoothing)
    {
        var levels = new List<(Vector3[] Light, int Width, int Height)> { (Bright(samples, width, height, smoothing), width, height) };
        // Stops early once a side is down to one pixel.
        for (int i = 1; i <= BloomLevels && levels[^1].Width > 1 && levels[^1].Height > 1; i++) levels.Add(Halved(levels[^1]));
        // Runs from coarse to fine, so a level already carries the light of the coarser ones when
        // it is spread further.
        for (int i = levels.Count - 1; i > 0; i--)
        {
            var (coarse, finer) = (levels[i], levels[i - 1]);
            // The finest level only receives: what shines is in the picture already.
            if (i == 1) Array.Clear(finer.Light);
            Spread(coarse, finer);
        }
        return levels[0].Light;
    }

    /// <summary>
    /// Keeps the excess over the threshold, averaged per pixel: a peak of 2.1 keeps half of its
    /// light. The test is made per sample, so a highlight smaller than a pixel still counts.
    /// </summary>
    private static Vector3[] Bright(Vector3[] samples, int width, int height, int smoothing)
    {
        var bright = new Vector3[width * height];
        for (int y = 0; y < height * smoothing; y++)
        {
            for (int x = 0; x < width * smoothing; x++)
            {
                // The cap keeps a single extreme sample from flooding its surroundings.
                var light = Vector3.Min(samples[y * width * smoothing + x], new Vector3(12));
                float most = MathF.Max(light.X, MathF.Max(light.Y, light.Z));
                if (most > BloomFrom)
                    bright[y / smoothing * width + x / smoothing] += light * ((most - BloomFrom) / most / (smoothing * smoothing));
            }
        }
        return bright;
    }

    /// <summary>
    /// Rounds odd sizes up: a width of 5 becomes 3, and the last texel reads column 4 twice instead
    /// of running past the edge.
    /// </summary>
    private static (Vector3[] Light, int Width, int Height) Halved((Vector3[] Light, int Width, int Height) from)
    {
        int width = (from.Width + 1) / 2, height = (from.Height + 1) / 2;
        var light = new Vector3[width * height];
        for (int y = 0; y < height; y++)
        {
            for (int x = 0; x < width; x++)
            {
                int x0 = x * 2, y0 = y * 2, x1 = Math.Min(x0 + 1, from.Width - 1), y1 = Math.Min(y0 + 1, from.Height - 1);
                light[y * width + x] = (from.Light[y0 * from.Width + x0] + from.Light[y0 * from.Width + x1]
                    + from.Light[y1 * from.Width + x0] + from.Light[y1 * from.Width + x1]) / 4;
            }
        }
        return (light, width, height);
    }

    /// <summary>Adds a coarse level, softened, to the next finer one.</summary>
    private static void Spread((Vector3[] Light, int Width, int Height) coarse, (Vector3[] Light, int Width, int Height) finer)
    {
        // A separate buffer, because the neighbours still need the unsoftened values.
        var soft = new Vector3[coarse.Light.Length];
        for (int y = 0; y < coarse.Height; y++)
        {
            for (int x = 0; x < coarse.Width; x++)
            {
                var sum = Vector3.Zero;
                for (int j = -1; j <= 1; j++)
                {
                    for (int i = -1; i <= 1; i++)
                    {
                        int at = Math.Clamp(y + j, 0, coarse.Height - 1) * coarse.Width + Math.Clamp(x + i, 0, coarse.Width - 1);
                        // Weights 1, 2, 1 both ways, which add up to 16. Clamped positions repeat
                        // the border, so edges don't darken.
                        sum += coarse.Light[at] * ((2 - Math.Abs(i)) * (2 - Math.Abs(j)));
                    }
                }
                soft[y * coarse.Width + x] = sum / 16;
            }
        }
        Parallel.For(0, finer.Height, y =>
        {
            // Lines up texel centres of the two sizes: fine rows 1 and 2 fall at .25 and .75
            // between coarse rows 0 and 1.
            float v = Math.Clamp((y + .5f) / 2 - .5f, 0, coarse.Height - 1);
            int y0 = (int)v, y1 = Math.Min(y0 + 1, coarse.Height - 1);
            for (int x = 0; x < finer.Width; x++)
            {
                float u = Math.Clamp((x + .5f) / 2 - .5f, 0, coarse.Width - 1);
                int x0 = (int)u, x1 = Math.Min(x0 + 1, coarse.Width - 1);
                var above = Vector3.Lerp(soft[y0 * coarse.Width + x0], soft[y0 * coarse.Width + x1], u - x0);
                var below = Vector3.Lerp(soft[y1 * coarse.Width + x0], soft[y1 * coarse.Width + x1], u - x0);
                finer.Light[y * finer.Width + x] += Vector3.Lerp(above, below, v - y0);
            }
        });
    }
}
