using System.Numerics;
using Tarvik.Engine;

namespace Tarvik;

/// <summary>
/// A loop that stands in the world, on one of the shared voices, which nobody else gets while it sounds. With none free it
/// stays silent, and asks again the next time.
/// </summary>
internal sealed class LockedLoop
{
    private int channel = -1;

    public bool IsPlaying => channel >= 0;

    /// <summary>Starts the loop, or moves and tunes the one that sounds.</summary>
    /// <param name="volume">Of the option's volume.</param>
    public void Play(AudioClip clip, Vector3 pos, float volume, float pitch)
    {
        bool isNew = channel < 0;
        if (isNew && (channel = GameController.GetAudioChannelLocked()) < 0) return;
        var voice = GameController.PoolAudioSource[channel];
        voice.Position = pos;
        var source = voice.GetComponent<AudioSource>()!;
        source.Volume = volume * GameController.DataOption.SfxVolume;
        source.Pitch = pitch;
        if (!isNew) return;
        source.Clip = clip;
        source.SpatialBlend = 1;
        source.Loop = true;
        source.Play();
    }

    public void Stop()
    {
        if (channel < 0) return;
        var source = GameController.PoolAudioSource[channel].GetComponent<AudioSource>()!;
        source.Stop();
        source.Loop = false;
        GameController.PoolAudioSourceLocked[channel] = false;
        channel = -1;
    }

    /// <summary>At the start of a level nothing is reserved any more, whatever was in flight when the last one ended.</summary>
    public void Forget() => channel = -1;
}
