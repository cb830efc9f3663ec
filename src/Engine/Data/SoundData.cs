namespace Tarvik.Engine;

/// <summary>How the samples of a sound are kept.</summary>
public enum SoundCoding : byte
{
    /// <summary>16-bit samples, channels interleaved: effects, which start at once and change their speed.</summary>
    Pcm16,

    /// <summary>Opus packets, each with its length in front: music, which is decoded while it plays.</summary>
    Opus,
}

/// <summary>Whether somebody speaks, and how much it matters to be understood.</summary>
public enum Speech : byte
{
    None,

    /// <summary>Words that a player needs.</summary>
    Words,

    /// <summary>Said often, and never missed.</summary>
    Praise,
}

/// <summary>A sound as the content builder leaves it.</summary>
/// <param name="Frames">Samples per channel that are heard; a loop is exactly this long.</param>
/// <param name="Speech">While somebody speaks, music and effects give way, or nobody is understood.</param>
public sealed record SoundData(int SampleRate, int Channels, int Frames, SoundCoding Coding, byte[] Bytes, Speech Speech = Speech.None)
{
    public bool IsVoice => Speech != Speech.None;

    public float LeavesToOthers => ShareBehind(Speech);

    /// <summary>
    /// What is left of music and effects: 9 dB less behind words, and 6 behind praise, which is heard so often that the fight has to go on
    /// around it.
    /// </summary>
    public static float ShareBehind(Speech speech) => speech switch
    {
        Speech.Words => 0.355f,
        Speech.Praise => 0.5f,
        _ => 1,
    };

    public float Seconds => (float)Frames / SampleRate;
}
