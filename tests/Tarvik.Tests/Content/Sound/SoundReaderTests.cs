/*
 * Packs a known tone as PCM and as Opus and checks that SoundReader gives back the same frames,
 * both when it is looped and after jumps. At is the reference in both tests: it gives the expected
 * left sample for a frame number, and the right one is its negative.
 */
using Tarvik.Content;
using Tarvik.Engine;

namespace Tarvik.Tests;

public class SoundReaderTests
{
    /// <summary>
    /// No multiple of the 777 frames read at a time: 64 full reads make 49,728, and the last one
    /// brings 273.
    /// </summary>
    private const int Frames = 50_001;

    /// <summary>What the codec may change; a sound that comes one frame early or late is off by 0.14.</summary>
    private const float Tolerance = 0.08f;

    private static float At(int frame) => (float)(0.5 * Math.Sin(2 * Math.PI * (2200.0 * frame / Frames)));

    /// <summary>A tone of whole cycles, so that its end leads on to its start; the right channel is turned over.</summary>
    private static float[][] Tone()
    {
        var left = new float[Frames];
        for (int i = 0; i < Frames; i++) left[i] = At(i);
        return [left, [.. left.Select(x => -x)]];
    }

    public static TheoryData<SoundCoding> Codings => [SoundCoding.Pcm16, SoundCoding.Opus];

    private static SoundData Make(SoundCoding coding) =>
        coding == SoundCoding.Opus ? SoundPacker.Opus(true, 128_000, Tone()) : SoundPacker.Pcm(48000, Tone());

    [Theory]
    [MemberData(nameof(Codings))]
    public void ALoopHasExactlyItsFramesAndNoGap(SoundCoding coding)
    {
        var reader = new SoundReader(Make(coding));
        var heard = new List<short>();
        var buffer = new short[2 * 777];
        for (int round = 0; round < 3; round++)
        {
            int frames = 0;
            for (int got; (got = reader.Read(buffer)) > 0; frames += got) heard.AddRange(buffer[..(2 * got)]);
            Assert.Equal(Frames, frames);
            // After the read that returned 0 the seek starts the next round.
            reader.Seek(0);
        }
        float worst = 0;
        // The index runs on through all three rounds; the tone has 2200 whole cycles, so frame
        // 50,001 must sound like frame 0.
        for (int i = 0; i < heard.Count / 2; i++)
        {
            float expected = At(i);
            worst = Math.Max(worst, Math.Max(Math.Abs(heard[2 * i] / 32768f - expected), Math.Abs(heard[2 * i + 1] / 32768f + expected)));
        }
        Assert.InRange(worst, 0, Tolerance);
    }

    [Theory]
    [MemberData(nameof(Codings))]
    public void SeekingLandsOnTheFrame(SoundCoding coding)
    {
        var reader = new SoundReader(Make(coding));
        var buffer = new short[2 * 64];
        // One jump forward, one back, and one so near the end that only 10 of 64 frames are left.
        foreach (int frame in new[] { 30_011, 5, Frames - 10 })
        {
            reader.Seek(frame);
            int got = reader.Read(buffer);
            Assert.Equal(Math.Min(64, Frames - frame), got);
            for (int i = 0; i < got; i++)
                Assert.Equal(At(frame + i), buffer[2 * i] / 32768f, Tolerance);
        }
        // A place beyond the end is no error; it reads as the end.
        reader.Seek(Frames + 5);
        Assert.Equal(0, reader.Read(buffer));
    }
}
