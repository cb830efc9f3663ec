namespace Tarvik.Engine;

/// <summary>A sound that sources can play.</summary>
public sealed class AudioClip(string name, SoundData data) : GpuResource
{
    public string Name { get; } = name;

    public SoundData Data { get; } = data;

    /// <summary>At normal speed.</summary>
    public float Seconds => Data.Seconds;

    public int SampleRate => Data.SampleRate;
}
