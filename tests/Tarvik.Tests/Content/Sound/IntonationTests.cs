using Tarvik.Content;

namespace Tarvik.Tests;

public class IntonationTests
{
    /// <summary>A statement that sinks becomes a call that rises, with the vowel that it had.</summary>
    [Fact]
    public void ASinkingVoiceCanBeLiftedAndKeepsItsVowel()
    {
        float[] statement = Vowel(seconds: 0.6f, from: 120, to: 80);
        float[] call = Intonation.Sing(statement, new Curve("100>130@1"));
        var (start, end) = Intonation.Ends(call);
        Assert.InRange(start, 96, 110);
        Assert.InRange(end, 119, 133);
        Assert.InRange(LoudestNear(call, 700) / LoudestNear(call, 1500), 3, float.MaxValue);
    }

    /// <summary>Short pulses that ring at 700 Hz, as those of a throat in a mouth.</summary>
    private static float[] Vowel(float seconds, float from, float to)
    {
        var samples = new float[(int)(seconds * Signal.Rate)];
        for (float at = 0; at < samples.Length; at += Signal.Rate / float.Lerp(from, to, at / samples.Length))
        {
            for (int i = 0; i < 1500 && (int)at + i < samples.Length; i++)
                samples[(int)at + i] += 0.3f * MathF.Exp(-i / 200f) * MathF.Sin(2 * MathF.PI * 700 * i / Signal.Rate);
        }
        return samples;
    }

    private static double LoudestNear(float[] samples, float hertz)
    {
        const int Size = 16384;
        var power = new double[Size / 2];
        Spectrum.Power(samples, 4000, Size, power);
        return Spectrum.Sum(power, hertz * 0.9f, hertz * 1.1f, Size);
    }
}
