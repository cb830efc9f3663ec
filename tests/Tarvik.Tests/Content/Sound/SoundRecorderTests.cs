/*
 * Plays clips through the engine, records the mix step by step and measures the samples. The
 * constructor empties the static World and sets a listener and a speaker at the same place, so
 * that distance and side matter only where a test moves or turns something. Hear drives the loop:
 * it steps the world, records the step and returns the left ear's samples, which Loudness, Cycles
 * and LargestStep reduce to one number. Sixty steps make one second.
 */
using System.Numerics;
using Tarvik.Content;
using Tarvik.Engine;

namespace Tarvik.Tests;

/// <summary>What reaches the ear, recorded from the real sound library.</summary>
public sealed class SoundRecorderTests : IDisposable
{
    private const int Rate = SoundRecorder.Rate;
    private readonly SoundRecorder recorder;
    private readonly SceneObject speaker;
    private readonly AudioSource source;

    public SoundRecorderTests()
    {
        World.Clear(survivorsToo: true);
        recorder = new SoundRecorder();
        new SceneObject("Main Camera") { LocalPosition = new Vector3(0, 0, 70000) };
        speaker = new SceneObject("speaker") { LocalPosition = new Vector3(0, 0, 70000) };
        source = speaker.AddComponent<AudioSource>();
    }

    public void Dispose()
    {
        recorder.Dispose();
        World.Clear(survivorsToo: true);
    }

    /// <summary>Whole cycles, so that a loop of it has no step.</summary>
    private static AudioClip Tone(float seconds, int cycles, SoundCoding coding = SoundCoding.Pcm16)
    {
        var samples = new float[(int)(seconds * Rate)];
        for (int i = 0; i < samples.Length; i++) samples[i] = 0.25f * MathF.Sin(2 * MathF.PI * cycles * i / samples.Length);
        return new AudioClip(
            "tone", coding == SoundCoding.Opus ? SoundPacker.Opus(true, 128_000, samples) : SoundPacker.Pcm(Rate, samples));
    }

    /// <summary>The left ear's samples of so many steps.</summary>
    private float[] Hear(int steps, Action<int>? before = null)
    {
        // Earlier recordings stay in the list, so only what comes after this count belongs to the
        // call. Left and right samples alternate, hence the halving below.
        int from = recorder.Samples.Count;
        for (int i = 0; i < steps; i++)
        {
            before?.Invoke(i);
            World.Step();
            recorder.RecordStep();
        }
        var left = new float[(recorder.Samples.Count - from) / 2];
        for (int i = 0; i < left.Length; i++) left[i] = recorder.Samples[from + i * 2];
        return left;
    }

    /// <summary>
    /// The root of the mean square; an empty span gives NaN.
    /// </summary>
    private static float Loudness(ReadOnlySpan<float> samples)
    {
        float sum = 0;
        foreach (float s in samples) sum += s * s;
        return MathF.Sqrt(sum / samples.Length);
    }

    /// <summary>
    /// Counts rises through zero. A tone that begins at exactly 0 has no rise there, but its return
    /// to 0 at the end counts, so 40 cycles followed by silence still give 40.
    /// </summary>
    private static int Cycles(ReadOnlySpan<float> samples)
    {
        int rises = 0;
        for (int i = 1; i < samples.Length; i++) rises += samples[i - 1] < 0 && samples[i] >= 0 ? 1 : 0;
        return rises;
    }

    /// <summary>
    /// A click is a jump between two neighbouring samples, so it shows here even when it is too
    /// short to change the loudness.
    /// </summary>
    private static float LargestStep(ReadOnlySpan<float> samples)
    {
        float largest = 0;
        for (int i = 1; i < samples.Length; i++) largest = MathF.Max(largest, MathF.Abs(samples[i] - samples[i - 1]));
        return largest;
    }

    [Theory]
    [InlineData(SoundCoding.Pcm16)]
    [InlineData(SoundCoding.Opus)]
    public void LoopsHaveNoSeamAndPitchChangesInFlight(SoundCoding coding)
    {
        source.Clip = Tone(0.5f, 100, coding);
        source.Loop = true;
        source.Play();
        var heard = Hear(120);
        // 200 Hz for two seconds; a seam would show as a step larger than the wave's own.
        Assert.InRange(Cycles(heard), 396, 401);
        // A stretch away from the start gives the wave's own steepest step, and the whole run is
        // held against it.
        float steepest = LargestStep(heard.AsSpan(4800, 9600));
        Assert.InRange(LargestStep(heard), steepest * 0.9f, steepest * 1.15f);
        source.Pitch = 0.1f;
        // The steps right after the change are not judged. From then on 200 Hz at a tenth of the
        // pitch is 20 cycles in 60 steps.
        Hear(6);
        Assert.InRange(Cycles(Hear(60)), 19, 21);
    }

    [Fact]
    public void ClipsThatNobodyKnowsLeaveTheLibrary()
    {
        for (int i = 0; i < 50; i++)
        {
            source.Clip = Tone(0.05f, 20);
            source.Play();
            Hear(5);
        }
        // Without this, a library that had never taken up a clip would pass the check at the end.
        Assert.True(recorder.LiveClips > 0);
        // The source holds the last reference to a tone; once it is gone the collector may take
        // them all. The step after each collection gives the library a chance to let go.
        source.Clip = null;
        for (int i = 0; i < 3; i++)
        {
            GC.Collect();
            GC.WaitForPendingFinalizers();
            Hear(1);
        }
        Assert.InRange(recorder.LiveClips, 0, 2);
    }

    [Fact]
    public void AShortSoundIsHeardWholeAndNeverTwice()
    {
        source.Clip = Tone(0.1f, 40);
        source.Play();
        var heard = Hear(60);
        // The 40 cycles last 0.1 of the second that is heard; a repeat would bring the count to
        // 80.
        Assert.InRange(Cycles(heard), 39, 41);
        Assert.False(source.IsPlaying);
    }

    [Fact]
    public void StoppingAndPausingDoNotClick()
    {
        source.Clip = Tone(5, 500);
        source.Play();
        // The tone's own steepest step is the measure for a click. Cutting the sound off at a
        // crest would jump by the whole height of the wave, far more than 1.5 times this.
        float wave = LargestStep(Hear(20));
        source.Pause();
        Assert.InRange(LargestStep(Hear(10)), 0, wave * 1.5f);
        // The ten steps before leave time for a fade; from here on the silence must be exact.
        Assert.Equal(0, Loudness(Hear(10)));
        source.UnPause();
        Assert.InRange(LargestStep(Hear(10)), 0, wave * 1.5f);
        source.Stop();
        Assert.InRange(LargestStep(Hear(10)), 0, wave * 1.5f);
        Assert.Equal(0, Loudness(Hear(10)));
    }

    /// <summary>
    /// The shares lie on a line from 1 at 100 to 0 at 2500: at 1300 it is (2500 - 1300) / 2400 =
    /// 0.5.
    /// </summary>
    [Theory]
    [InlineData(100, 1)]
    [InlineData(1300, 0.5f)]
    [InlineData(2500, 0)]
    public void DistanceFadesInAStraightLine(float distance, float share)
    {
        source.Clip = Tone(5, 500);
        source.SpatialBlend = 1;
        source.Play();
        speaker.Position += new Vector3(0, 0, 50);
        Hear(10);
        float near = Loudness(Hear(10));
        // The speaker already stands 50 away, so only the rest is added. The first ten steps after
        // each move are left out of the measurement.
        speaker.Position += new Vector3(0, 0, distance - 50);
        Hear(10);
        Assert.Equal(share, Loudness(Hear(10)) / near, 0.02f);
    }

    [Fact]
    public void SoundsComeFromTheirSide()
    {
        source.Clip = Tone(5, 500);
        source.SpatialBlend = 1;
        source.Play();
        World.Find("Main Camera")!.Euler = new Vector3(0, 90, 0);
        // Ahead in the world is on the left of a listener who looks to the right.
        speaker.Position += new Vector3(0, 0, 500);
        float left = Loudness(Hear(20));
        // Hear returns only the left ear, so the right one is taken from the recording itself,
        // which holds just the 20 steps above.
        float right = Loudness([.. recorder.Samples.Where((_, i) => i % 2 == 1)]);
        Assert.True(left > right * 2, $"left {left}, right {right}");
    }

    [Theory]
    [InlineData(Speech.Words, 0.355f)]
    [InlineData(Speech.Praise, 0.5f)]
    public void EverythingGivesWayToSpeech(Speech kind, float share)
    {
        source.Clip = Tone(5, 500);
        source.Play();
        float alone = Loudness(Hear(30));
        var speech = Tone(1, 1);
        var voice = speaker.AddComponent<AudioSource>();
        // Zeroed PCM bytes make the speech silent while it still counts as speech, so that the
        // loudness measured is that of the other sound alone.
        voice.Clip = new AudioClip("speech", speech.Data with { Speech = kind, Bytes = new byte[speech.Data.Bytes.Length] });
        voice.Play();
        Hear(20);
        Assert.Equal(share, Loudness(Hear(20)) / alone, 0.02f);
        // The speech lasts 60 steps, of which 40 have passed. These 60 reach 40 steps beyond its
        // end, time enough for the sound to come back to its full loudness.
        Hear(60);
        Assert.Equal(1, Loudness(Hear(20)) / alone, 0.02f);
    }
}
