namespace Tarvik.Content;

/// <summary>
/// A sound effect as a text: one line with its name, its length and loudness, then a stack of layers and treatments.
/// </summary>
/// <remarks>
/// A sound is written the way it is heard. Where the game plays a clip at another speed than its own, the head says
/// so: <c>speed</c> in 4096ths of 44,100 samples a second, <c>factor</c> as a plain factor. <c>slowest</c> and
/// <c>most</c> are for checks: at its slowest speed the clip must not last longer than that many seconds.
/// So is <c>sharp</c>: the sound answers a button or a hit and must be there at once. <c>takes</c> says how many
/// different recordings there are of a sound that is heard again and again.
/// </remarks>
public sealed record Effect(string Name, Options Head, IReadOnlyList<EffectLayer> Layers, string Text)
{
    private const string HeadOptions = "len loop lufs stereo sharp speed factor slowest most takes";

    /// <summary>Length of the loop in seconds; 0 for a sound that ends.</summary>
    public float Loop => Head.Number("loop", 0);

    public float Seconds => Loop > 0 ? Loop : Head.Number("len", 1);

    public bool Stereo => Head.Has("stereo");

    public int Takes => (int)Head.Number("takes", 1);

    /// <summary>The rate that the clip claims to have, so that the game's usual speed gives the written sound.</summary>
    public int SampleRate => Head.Has("speed") ? (int)MathF.Round(44100 * Head.Number("speed", 4096) / 4096) : 44100;

    /// <summary>Samples that stand for a second as heard.</summary>
    public float HeardRate => SampleRate * Head.Number("factor", 1);

    public static Effect Parse(string text)
    {
        string name = "";
        Options? head = null;
        var layers = new List<EffectLayer>();
        foreach (string line in text.Split('\n'))
        {
            string[] words = line.Split('#')[0].Split((char[]?)null, StringSplitOptions.RemoveEmptyEntries);
            if (words.Length == 0) continue;
            try
            {
                if (head == null)
                {
                    name = words[1];
                    head = new Options(words.Skip(2), HeadOptions);
                }
                else
                {
                    layers.Add(EffectLayer.Parse(words));
                }
            }
            catch (FormatException e)
            {
                throw new FormatException($"{name}: {line.Trim()}: {e.Message}");
            }
        }
        return new Effect(name, head ?? throw new FormatException("An effect begins with a line \"sound NAME\"."), layers, text);
    }

    /// <summary>Cuts a text of many effects at the lines that begin with "sound".</summary>
    public static IEnumerable<string> Split(string text)
    {
        int start = -1;
        for (int at = 0; at < text.Length; at = text.IndexOf('\n', at) is var end and >= 0 ? end + 1 : text.Length)
        {
            if (!text.AsSpan(at).StartsWith("sound ")) continue;
            if (start >= 0) yield return text[start..at];
            start = at;
        }
        if (start >= 0) yield return text[start..];
    }
}
