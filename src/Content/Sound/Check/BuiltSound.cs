using Tarvik.Engine;

namespace Tarvik.Content;

/// <summary>
/// Finished clips, brought back to where they can be measured: as heard in the game, before their group's share of the level.
/// </summary>
public static class BuiltSound
{
    /// <param name="heardRate">Samples of the clip that the game plays in a second.</param>
    /// <param name="groupGain">What <see cref="HouseLevels"/> took from it.</param>
    public static Signal Read(SoundData data, float heardRate, float groupGain)
    {
        var reader = new SoundReader(data);
        var samples = new short[data.Frames * data.Channels];
        reader.Read(samples);
        var left = new float[data.Frames];
        var right = new float[data.Frames];
        float scale = Scales.Gain(-groupGain) / 32768;
        for (int i = 0; i < data.Frames; i++)
        {
            left[i] = samples[i * data.Channels] * scale;
            right[i] = samples[i * data.Channels + data.Channels - 1] * scale;
        }
        left = Resampler.Convert(left, heardRate, Signal.Rate);
        right = Resampler.Convert(right, heardRate, Signal.Rate);
        var signal = new Signal(left.Length);
        left.CopyTo(signal.Left, 0);
        right.CopyTo(signal.Right, 0);
        return signal;
    }

    /// <summary>
    /// How a loop's seam compares with the rest of it: the bend of the wave there over the bends that only one
    /// sample in a thousand exceeds. More than 1 clicks.
    /// </summary>
    public static float SeamStep(SoundData data)
    {
        var reader = new SoundReader(data);
        int length = Math.Min(data.Frames, 2 * data.SampleRate);
        var start = new short[length * data.Channels];
        var end = new short[length * data.Channels];
        reader.Read(start);
        reader.Seek(data.Frames - length);
        reader.Read(end);
        var bends = new List<float>();
        float Bend(int i) => Math.Abs(At(i) - 2 * At(i - 1) + At(i - 2));
        float At(int i) => i < 0 ? end[end.Length + i * data.Channels] : start[i * data.Channels];
        for (int i = 4 - length; i < length; i++) bends.Add(Bend(i));
        float seam = Math.Max(Bend(0), Bend(1));
        bends.Sort();
        return seam / (bends[(int)(bends.Count * 0.999)] + 1);
    }
}
