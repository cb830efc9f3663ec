namespace Tarvik.Engine;

/// <summary>What the games would sound like, step by step, without a sound device.</summary>
public sealed unsafe class SoundRecorder : IDisposable
{
    public const int Rate = 48000;
    private const int StepFrames = Rate / 60;

    /// <summary>Voices are led several times within a step, as when they are heard.</summary>
    private const int Parts = 2;

    private readonly List<SourceSnapshot> sources = [];
    private readonly List<float> samples = [];
    private readonly nint device;
    private readonly nint context;
    private readonly VoiceBank voices;
    private SceneObject? listener;

    /// <exception cref="NotSupportedException">The sound library cannot record.</exception>
    public SoundRecorder()
    {
        device = OpenAl.OpenLoopback(null);
        int* wishes = stackalloc int[] { OpenAl.OutputChannels, OpenAl.OutputStereo, OpenAl.OutputType, OpenAl.OutputFloat, OpenAl.Frequency, Rate, 0 };
        if (device != 0) context = OpenAl.CreateContext(device, wishes);
        if (context == 0) throw new NotSupportedException("Sound cannot be recorded here.");
        OpenAl.MakeContextCurrent(context);
        voices = new VoiceBank();
    }

    /// <summary>Left and right in turn, -1 to 1.</summary>
    public IReadOnlyList<float> Samples => samples;

    /// <summary>Clips that the sound library holds in its memory.</summary>
    public int LiveClips => voices.LiveClips;

    /// <summary>Records a sixtieth of a second; to be called after each step.</summary>
    public void RecordStep()
    {
        SourceSnapshot.TakeAll(sources, ref listener);
        float* part = stackalloc float[StepFrames / Parts * 2];
        for (int i = 0; i < Parts; i++)
        {
            voices.Update(sources, 1f / 60 / Parts);
            OpenAl.RenderSamples(device, part, StepFrames / Parts);
            samples.AddRange(new ReadOnlySpan<float>(part, StepFrames / Parts * 2));
        }
    }

    /// <summary>Writes all so far as a WAV file.</summary>
    public void Save(string file)
    {
        using var w = new BinaryWriter(File.Create(file));
        int bytes = samples.Count * sizeof(short);
        w.Write("RIFF"u8);
        w.Write(36 + bytes);
        w.Write("WAVEfmt "u8);
        w.Write(16);
        w.Write((short)1);
        w.Write((short)2);
        w.Write(Rate);
        w.Write(Rate * 4);
        w.Write((short)4);
        w.Write((short)16);
        w.Write("data"u8);
        w.Write(bytes);
        foreach (float sample in samples) w.Write((short)(Math.Clamp(sample, -1, 1) * short.MaxValue));
    }

    public void Dispose()
    {
        voices.Delete();
        OpenAl.MakeContextCurrent(0);
        OpenAl.DestroyContext(context);
        OpenAl.CloseDevice(device);
    }
}
