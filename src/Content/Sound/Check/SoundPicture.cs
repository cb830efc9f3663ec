/*
 * Turns a signal into a bitmap with a spectrogram on top, the wave in a strip below and scales
 * over both. Draw works out the cell colours in parallel through Level and Heat, copies them to
 * the bitmap on one thread, then has DrawWave and DrawScales paint over it. Level and DrawScales
 * must keep the same logarithmic axis, and Draw and DrawWave the same division of samples into
 * columns, or the parts no longer line up.
 */
using SkiaSharp;

namespace Tarvik.Content;

/// <summary>
/// Draws a sound for those who cannot listen: frequencies from 30 Hz to 20 kHz over time, the wave below.
/// </summary>
public static class SoundPicture
{
    private const float Lowest = 30;
    private const float Highest = 20000;
    private const int Left = 40;
    private const int Top = 20;
    private const int WaveHeight = 70;

    /// <summary>
    /// The picture must be at least Left wide and Top + WaveHeight high, or the colour array would
    /// get a negative size. The caller owns the bitmap.
    /// </summary>
    public static SKBitmap Draw(Signal signal, string title, int width, int height)
    {
        var picture = new SKBitmap(width, height);
        using var canvas = new SKCanvas(picture);
        canvas.Clear(new SKColor(12, 12, 18));
        float[] samples = signal.ToMono();
        int rows = height - WaveHeight - Top;
        int columns = width - Left;
        // Long windows separate close pitches but smear time, so short sounds get short ones: at
        // 48 kHz, 1024 samples last 21 ms and 8192 last 171 ms.
        int size = samples.Length > 20 * Signal.Rate ? 8192 : samples.Length > 3 * Signal.Rate ? 4096 : 1024;
        var colors = new SKColor[columns, rows];
        Parallel.For(0, columns, x =>
        {
            var power = new double[size / 2];
            // The window is centred on the column's moment, so the first ones begin before sample
            // 0. The product is a long because 1000 columns times 3 million samples overflow an
            // int.
            Spectrum.Power(samples, (int)((long)x * samples.Length / columns) - size / 2, size, power);
            for (int y = 0; y < rows; y++) colors[x, y] = Heat(Level(power, size, y, rows));
        });
        for (int x = 0; x < columns; x++)
        {
            for (int y = 0; y < rows; y++) picture.SetPixel(Left + x, Top + y, colors[x, y]);
        }
        DrawWave(canvas, samples, columns, height);
        DrawScales(canvas, title, samples.Length, width, height, rows);
        return picture;
    }

    public static void Save(SKBitmap picture, string file)
    {
        using var data = picture.Encode(SKEncodedImageFormat.Png, 90);
        using var stream = File.Create(file);
        data.SaveTo(stream);
    }

    /// <summary>
    /// Row 0 reaches up to 20 kHz, the last row down to 30 Hz. At 100 Hz, -88 dB gives 0 and -10 dB
    /// gives 1; each octave higher adds 2.5 dB.
    /// </summary>
    private static double Level(double[] power, int size, int y, int rows)
    {
        double from = Lowest * Math.Pow(Highest / Lowest, 1 - (y + 1.0) / rows) * size / Signal.Rate;
        double to = Lowest * Math.Pow(Highest / Lowest, 1 - (double)y / rows) * size / Signal.Rate;
        double strongest = 0;
        // Rows narrower than a bin still read one, so neighbouring low rows can share it.
        for (int k = (int)from; k <= Math.Min((int)to, power.Length - 1); k++) strongest = Math.Max(strongest, power[k]);
        // highs are drawn brighter, as they carry less
        return (10 * Math.Log10(strongest + 1e-13) + Math.Log2(from * Signal.Rate / size / 100) * 2.5 + 88) / 78;
    }

    private static SKColor Heat(double level)
    {
        level = Math.Clamp(level, 0, 1);
        double red = Math.Clamp(level * 2.4 - 0.35, 0, 1);
        double green = Math.Clamp(level * 2.6 - 1.35, 0, 1);
        // Blue leads, sinks while red and green take over, and returns for the loudest, which end
        // near white.
        double blue = level < 0.45 ? level * 1.5 : level < 0.75 ? 0.675 - (level - 0.45) * 1.9 : (level - 0.75) * 3.4;
        return new SKColor((byte)(red * 255), (byte)(green * 255), (byte)(Math.Clamp(blue, 0, 1) * 255));
    }

    private static void DrawWave(SKCanvas canvas, float[] samples, int columns, int height)
    {
        using var paint = new SKPaint { Color = new SKColor(90, 200, 255) };
        float middle = height - WaveHeight / 2f;
        for (int x = 0; x < columns; x++)
        {
            int from = (int)((long)x * samples.Length / columns);
            // With fewer samples than columns the range would be empty, so it is kept at one
            // sample.
            int to = Math.Max(from + 1, (int)((long)(x + 1) * samples.Length / columns));
            float low = 1;
            float high = -1;
            for (int i = from; i < Math.Min(to, samples.Length); i++)
            {
                low = Math.Min(low, samples[i]);
                high = Math.Max(high, samples[i]);
            }
            // Full scale takes 30 of the 35 pixels on either side; the extra pixel gives silence a
            // visible line.
            canvas.DrawLine(Left + x, middle - high * 30, Left + x, middle - low * 30 + 1, paint);
        }
    }

    private static void DrawScales(SKCanvas canvas, string title, int length, int width, int height, int rows)
    {
        using var text = new SKPaint { Color = SKColors.White, IsAntialias = true };
        using var line = new SKPaint { Color = new SKColor(255, 255, 255, 40) };
        using var font = new SKFont(SKTypeface.Default, 11);
        canvas.DrawText(title, Left + 4, 14, SKTextAlign.Left, font, text);
        foreach (float hertz in new float[] { 50, 100, 200, 500, 1000, 2000, 5000, 10000 })
        {
            // Inverse of the axis in Level: 1000 Hz lies 0.54 of the way up.
            float y = Top + rows * (1 - MathF.Log(hertz / Lowest) / MathF.Log(Highest / Lowest));
            canvas.DrawLine(Left, y, width, y, line);
            canvas.DrawText(hertz >= 1000 ? $"{hertz / 1000}k" : $"{hertz}", 6, y + 4, SKTextAlign.Left, font, text);
        }
        float seconds = (float)length / Signal.Rate;
        float step = seconds > 20 ? 5 : seconds > 4 ? 1 : seconds > 0.7f ? 0.2f : 0.05f;
        for (float time = 0; time < seconds; time += step)
        {
            float x = Left + time / seconds * (width - Left);
            canvas.DrawLine(x, Top, x, height, line);
            canvas.DrawText(
                time.ToString("0.##", System.Globalization.CultureInfo.InvariantCulture), x + 2, height - 3, SKTextAlign.Left, font, text);
        }
    }
}
