namespace Tarvik.Engine;

/// <summary>How the samples of a sound are kept.</summary>
public enum SoundCoding : byte
{
    /// <summary>16-bit samples, channels interleaved: effects, which start at once and change their speed.</summary>
    Pcm16,

    /// <summary>Opus packets, each with its length in front: music, which is decoded while it plays.</summary>
    Opus,
}

/// <summary>A sound as the content builder leaves it.</summary>
/// <param name="Frames">Samples per channel that are heard; a loop is exactly this long.</param>
/// <param name="IsVoice">Speech: while it plays, music and effects should give way by some 12 dB, or it is not understood.</param>
public sealed record SoundData(int SampleRate, int Channels, int Frames, SoundCoding Coding, byte[] Bytes, bool IsVoice = false)
{
    public float Seconds => (float)Frames / SampleRate;
}
