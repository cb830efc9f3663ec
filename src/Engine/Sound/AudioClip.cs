namespace Tarvik.Engine;

/// <summary>A sound that sources can play.</summary>
public sealed class AudioClip : GpuResource
{
    /// <param name="others">More recordings of the same.</param>
    public AudioClip(string name, SoundData data, params AudioClip[] others)
    {
        Name = name;
        Data = data;
        Takes = [this, .. others];
    }

    public string Name { get; }

    /// <summary>
    /// Of music from the built content everything but its packets, which <see cref="Open"/> reads: nobody hears all songs of a game at
    /// once.
    /// </summary>
    public SoundData Data { get; }

    /// <summary>This clip, and other recordings of what is heard again and again.</summary>
    public AudioClip[] Takes { get; }

    /// <summary>For whoever plays it. It may wait for the disk, so let no thread ask that steps the game.</summary>
    internal SoundReader Open() => new(Data.Coding == SoundCoding.Opus && Data.Bytes.Length == 0 ? Assets.ReadSound(Name) ?? Data : Data);

    /// <summary>At normal speed.</summary>
    public float Seconds => Data.Seconds;

    public int SampleRate => Data.SampleRate;

    /// <summary>The name under which content has a recording; the first one has that of the sound itself.</summary>
    /// <param name="take">Counts from 1.</param>
    public static string NameOf(string sound, int take) => take == 1 ? sound : $"{sound}.{take}";
}
