namespace Tarvik.Engine;

/// <summary>Gives voices to the sources that play, and follows what they ask for.</summary>
internal sealed class VoiceBank
{
    /// <summary>All that the games play at once, and the ends of what was before.</summary>
    private const int MostVoices = 96;

    /// <summary>
    /// From full volume to silence: it has given way before the first consonant is over, as an F or an S is covered most easily.
    /// </summary>
    private const float GiveWaySeconds = 0.045f;
    private const float ReturnSeconds = 0.6f;

    /// <summary>Effects are played at a tenth of their speed: this one keeps them free of rasp.</summary>
    private const string BestResampler = "11th order Sinc";

    private readonly ClipBuffers buffers = new();

    /// <summary>Clips in the library's memory.</summary>
    public int LiveClips => buffers.Count;
    private readonly List<Voice> voices = new(MostVoices);
    private readonly int resampler;
    private float share = 1;

    public VoiceBank()
    {
        OpenAl.DistanceModel(OpenAl.NoDistanceModel);
        resampler = -1;
        for (int i = OpenAl.GetInteger(OpenAl.ResamplerCount) - 1; i >= 0; i--)
        {
            if (OpenAl.NameOfResampler(i) == BestResampler) resampler = i;
        }
    }

    /// <param name="seconds">Since the last update.</param>
    public void Update(List<SourceSnapshot> sources, float seconds)
    {
        GiveWay(sources, seconds);
        for (int i = 0; i < sources.Count; i++) Follow(sources[i]);
        for (int i = 0; i < voices.Count; i++)
        {
            var voice = voices[i];
            if (voice.IsFree) continue;
            if (voice.Owner != 0 && !IsListed(sources, voice.Owner)) Close(voice);
            voice.Update();
        }
        buffers.DeleteForgotten();
    }

    public void Delete()
    {
        foreach (var voice in voices) voice.Delete();
        voices.Clear();
    }

    private void Follow(in SourceSnapshot source)
    {
        var voice = VoiceOf(source.Number);
        if (!source.IsPlaying)
        {
            if (voice == null) return;
            // A clip that has ended by the game's clock is still on its way to the ear.
            if (voice.Cuts == source.Cuts) voice.Owner = 0;
            else Close(voice);
            return;
        }
        if (voice != null && voice.Starts == source.Starts && voice.Clip == source.Clip)
        {
            voice.Follow(source, share);
            return;
        }
        if (voice != null) Close(voice);
        // What cannot be heard takes no voice until it can; loops may wait in one while there are plenty.
        bool mayWait = source.Clip.Data.Coding == SoundCoding.Opus || (source.IsLooping && voices.Count < MostVoices / 2);
        if (source.Gain > 0 || mayWait) FreeVoice()?.Start(source, share);
    }

    private static void Close(Voice voice)
    {
        voice.Owner = 0;
        voice.IsClosing = true;
    }

    private void GiveWay(List<SourceSnapshot> sources, float seconds)
    {
        float wanted = 1;
        for (int i = 0; i < sources.Count; i++)
        {
            if (sources[i].IsPlaying && sources[i].Gain > 0.05f) wanted = MathF.Min(wanted, sources[i].Clip.Data.LeavesToOthers);
        }
        share = wanted < share
            ? MathF.Max(wanted, share - seconds / GiveWaySeconds)
            : MathF.Min(wanted, share + seconds / ReturnSeconds);
    }

    private Voice? VoiceOf(int owner)
    {
        for (int i = 0; i < voices.Count; i++)
        {
            if (voices[i].Owner == owner) return voices[i];
        }
        return null;
    }

    private Voice? FreeVoice()
    {
        for (int i = 0; i < voices.Count; i++)
        {
            if (voices[i].IsFree) return voices[i];
        }
        if (voices.Count == MostVoices) return null;
        voices.Add(new Voice(buffers, resampler));
        return voices[^1];
    }

    private static bool IsListed(List<SourceSnapshot> sources, int number)
    {
        for (int i = 0; i < sources.Count; i++)
        {
            if (sources[i].Number == number) return true;
        }
        return false;
    }
}
