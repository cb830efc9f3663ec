using Tarvik.Engine;

namespace Tarvik.Content;

/// <summary>
/// Puts all sounds into the catalog. Each one's routine takes its own piece of text along, so that a change to one
/// sound builds that one anew and leaves its neighbours alone.
/// </summary>
public sealed class SoundModule : IContentModule
{
    public static IEnumerable<Effect> Effects =>
        Resources.Names(".sfx").SelectMany(file => Effect.Split(Resources.Text(file))).Select(Effect.Parse);

    public static IEnumerable<VoiceClip> Voices => Resources.Names(".voice").SelectMany(file => VoiceClip.Read(Resources.Text(file)));

    public void Register(ContentCatalog catalog)
    {
        foreach (var effect in Effects)
        {
            for (int take = 1; take <= effect.Takes; take++)
                catalog.Sound(AudioClip.NameOf(effect.Name, take), EffectRoutine(effect.Text, take));
        }
        foreach (var clip in Voices)
        {
            catalog.Sound(
                clip.Name, VoiceRoutine($"{clip.Name}.ogg", clip.Treatment, clip.Longest, clip.Tune, clip.Speech), $"{clip.Name}.ogg");
        }
        foreach (string file in Resources.Names(".song"))
        {
            string name = Path.GetFileNameWithoutExtension(file);
            catalog.Sound(name, SongRoutine(file), [file, .. Bands(file)]);
        }
    }

    /// <summary>The band texts that a song uses, and those that they use.</summary>
    private static IEnumerable<string> Bands(string file) =>
        Resources.Text(file).Split('\n').Where(line => line.StartsWith("use ")).Select(line => line[4..].Trim())
        .SelectMany(band => Bands(band).Prepend(band));

    private static Func<SoundData> SongRoutine(string file) => () => SongMixer.Make(file);

    private static Func<SoundData> EffectRoutine(string text, int take) => () => EffectSynth.Make(text, take);

    private static Func<SoundData> VoiceRoutine(string recording, VoiceTreatment treatment, float longest, string tune, Speech speech) =>
        () => VoiceMaker.Make(recording, treatment, longest, tune, speech);
}
