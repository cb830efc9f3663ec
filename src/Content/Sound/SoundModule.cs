using Tarvik.Engine;

namespace Tarvik.Content;

/// <summary>
/// Puts all sounds into the catalog. Each one's routine takes its own piece of text along, so that a change to one
/// sound builds that one anew and leaves its neighbours alone.
/// </summary>
public sealed class SoundModule : IContentModule
{
    public void Register(ContentCatalog catalog)
    {
        foreach (string text in Effect.Split(Resources.Text("effects.sfx"))) catalog.Sound(Effect.Parse(text).Name, EffectRoutine(text));
        foreach (var clip in VoiceClip.Read(Resources.Text("announcer.voice"))) catalog.Sound(clip.Name, VoiceRoutine($"{clip.Name}.ogg", clip.Treatment, clip.Longest), $"{clip.Name}.ogg");
    }

    private static Func<SoundData> EffectRoutine(string text) => () => EffectSynth.Make(text);

    private static Func<SoundData> VoiceRoutine(string recording, VoiceTreatment treatment, float longest) => () => VoiceMaker.Make(recording, treatment, longest);
}
