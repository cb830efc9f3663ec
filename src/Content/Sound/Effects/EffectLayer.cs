/*
 * Turns the words of one line into a layer: the first word picks the kind and the options it
 * knows, the rest become its Options. EffectSynth sends generators to EffectGenerators.Add and
 * applies treatments itself.
 */
namespace Tarvik.Content;

public enum LayerKind
{
    Tone,
    Noise,
    Metal,
    Crackle,
    Treatment,
}

/// <summary>One generator of a sound effect, or a treatment of all generators above it.</summary>
public sealed record EffectLayer(LayerKind Kind, Options Options)
{
    /// <summary>
    /// Options of the four generators; a treatment takes none of these.
    /// </summary>
    private const string Common = "env at rep vol pan am";

    public static EffectLayer Parse(string[] words)
    {
        var (kind, known) = words[0] switch
        {
            "tone" => (LayerKind.Tone, $"{Common} wave f fm det pw vib wild lp bp hp q"),
            "noise" => (LayerKind.Noise, $"{Common} lp bp hp q brown wide"),
            "metal" => (LayerKind.Metal, $"{Common} f n bright"),
            "crackle" => (LayerKind.Crackle, $"{Common} rate f wide"),
            "fx" => (LayerKind.Treatment, "drive lp hp peak echo room"),
            _ => throw new FormatException($"Unknown layer \"{words[0]}\"."),
        };
        return new EffectLayer(kind, new Options(words.Skip(1), known));
    }
}
