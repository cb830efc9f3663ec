namespace Tarvik.Content;

/// <summary>Root note (0 is C) and the seven steps of the scale above it, in half tones.</summary>
public sealed record Key(int Root, int[] Scale)
{
    private static readonly string[] Notes = ["C", "C#", "D", "D#", "E", "F", "F#", "G", "G#", "A", "A#", "B"];

    private static readonly Dictionary<string, int[]> Modes = new()
    {
        ["major"] = [0, 2, 4, 5, 7, 9, 11],
        ["minor"] = [0, 2, 3, 5, 7, 8, 10],
        ["dorian"] = [0, 2, 3, 5, 7, 9, 10],
        ["phrygian"] = [0, 1, 3, 5, 7, 8, 10],
        ["lydian"] = [0, 2, 4, 6, 7, 9, 11],
        ["mixolydian"] = [0, 2, 4, 5, 7, 9, 10],
        ["oriental"] = [0, 1, 4, 5, 7, 8, 10],
    };

    public static Key Parse(string root, string mode)
    {
        int flat = root.EndsWith('b') ? 1 : 0;
        int note = Array.IndexOf(Notes, flat == 1 ? root[..^1] : root);
        if (note < 0 || !IsMode(mode)) throw new FormatException($"Unknown key \"{root} {mode}\".");
        return new Key((note - flat + 12) % 12, Modes[mode]);
    }

    public static bool IsMode(string word) => Modes.ContainsKey(word);

    /// <summary>The key on the same root in another mode.</summary>
    public Key In(string mode) => this with { Scale = Modes[mode] };

    public static string NameOf(int note) => Notes[(note % 12 + 12) % 12];

    /// <summary>Half tones above the root of a step of a scale; step 0 is the root, 7 the root an octave higher.</summary>
    public static int Step(int[] scale, int step)
    {
        int octave = (int)Math.Floor(step / 7.0);
        return scale[step - octave * 7] + 12 * octave;
    }
}

/// <summary>A chord, written as a roman numeral: the step of the scale it stands on, capitals for major.</summary>
/// <param name="Degree">Step of the scale that it stands on.</param>
/// <param name="Tones">Its notes in half tones above the key's root, from its own root upwards.</param>
/// <param name="Scale">The key's scale, bent where the chord needs another note: melodies follow it.</param>
public sealed record Chord(int Degree, int[] Tones, int[] Scale)
{
    private static readonly string[] Numerals = ["i", "ii", "iii", "iv", "v", "vi", "vii"];

    /// <summary>Reads <c>vi</c>, <c>bVII</c>, <c>IVmaj7</c>, <c>V7</c>, <c>Vsus4</c>, <c>iio</c> and their like.</summary>
    public static Chord Parse(string text, Key key)
    {
        int at = 0;
        int bend = 0;
        for (; at < text.Length && text[at] is 'b' or '#'; at++) bend += text[at] == 'b' ? -1 : 1;
        int end = at;
        while (end < text.Length && "iIvV".Contains(text[end])) end++;
        string kind = text[end..];
        int degree = Array.IndexOf(Numerals, text[at..end].ToLowerInvariant());
        if (degree < 0) throw new FormatException($"\"{text}\" is not a chord.");
        int root = key.Scale[degree] + bend;
        int third = kind.Contains("sus4") ? 5 : kind.Contains("sus2") ? 2 : char.IsUpper(text[at]) ? 4 : 3;
        var tones = new List<int> { root, root + third, root + (kind.Contains('o') ? 6 : kind.Contains('+') ? 8 : 7) };
        if (kind.Contains("maj7")) tones.Add(root + 11);
        else if (kind.Contains('7')) tones.Add(root + 10);
        int[] scale = [.. key.Scale];
        int[] steps = [0, third == 5 ? 3 : third == 2 ? 1 : 2, 4, 6];
        for (int i = 0; i < tones.Count; i++)
        {
            int step = (degree + steps[i]) % 7;
            int note = (tones[i] % 12 + 12) % 12;
            if (note - key.Scale[step] > 6) note -= 12;
            if (key.Scale[step] - note > 6) note += 12;
            scale[step] = note;
        }
        return new Chord(degree, [.. tones], scale);
    }

    /// <summary>Whether a note, in half tones above the key's root, belongs to the chord.</summary>
    public bool Has(int note)
    {
        foreach (int tone in Tones)
        {
            if ((note - tone) % 12 == 0) return true;
        }
        return false;
    }
}
