namespace Tarvik.Content;

/// <summary>
/// How loud the groups of sounds are beside each other when the game plays them all at volume 1. Every sound is made
/// at full level first, where it can be compared with others of its kind, and turned down by its group's share last.
/// </summary>
public static class HouseLevels
{
    public const float MusicGain = -4;
    public const float EffectGain = -10;
    public const float VoiceGain = 0;
}
