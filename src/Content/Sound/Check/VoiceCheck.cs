/*
 * Reads a built voice back at the game's voice gain and yields findings on its loudness, peak and
 * length, measured only when the caller enumerates them.
 */
using Tarvik.Engine;

namespace Tarvik.Content;

/// <summary>Measures finished voices; whether they are understood is another matter, see <see cref="SpeechListener"/>.</summary>
public static class VoiceCheck
{
    public static IEnumerable<Finding> Check(VoiceClip clip, SoundData data)
    {
        var heard = BuiltSound.Read(data, data.SampleRate, HouseLevels.VoiceGain);
        var loudness = Loudness.Of(heard);
        // The higher value counts: -19 as a whole and -14 at the loudest give -16.
        yield return Finding.Near(clip.Name, "while speaking, LUFS", Math.Max(loudness.Whole, loudness.Loudest - 2), -16, 1);
        yield return Finding.AtMost(clip.Name, "true peak, dB", TruePeak.Decibels(heard), -1);
        yield return Finding.AtMost(clip.Name, "seconds", data.Seconds, clip.Longest + 0.005f);
    }
}
