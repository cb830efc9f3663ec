using System.Globalization;

namespace Tarvik.Content;

/// <summary>The <c>name=value</c> words of a line in a sound text. Unknown names are refused, so that a slip shows.</summary>
public sealed class Options
{
    private readonly Dictionary<string, string> values = [];

    public Options(IEnumerable<string> words, string known)
    {
        string[] names = known.Split(' ');
        foreach (string word in words)
        {
            string[] pair = word.Split('=', 2);
            if (!names.Contains(pair[0])) throw new FormatException($"Unknown option \"{pair[0]}\"; known here: {known}.");
            values[pair[0]] = pair.Length > 1 ? pair[1] : "1";
        }
    }

    public bool Has(string name) => values.ContainsKey(name);

    public string Text(string name, string otherwise) => values.GetValueOrDefault(name, otherwise);

    public float Number(string name, float otherwise) => values.TryGetValue(name, out string? value) ? Parse(value) : otherwise;

    public float[] Numbers(string name, params float[] otherwise) =>
        values.TryGetValue(name, out string? value) ? [.. value.Split(',').Select(Parse)] : otherwise;

    public Curve Curve(string name, string otherwise) => new(values.GetValueOrDefault(name, otherwise));

    /// <summary>These options, with those of another line in place of the ones that it names, too.</summary>
    public Options With(Options other)
    {
        var both = new Options([], "");
        foreach (var (name, value) in values.Concat(other.values)) both.values[name] = value;
        return both;
    }

    public static float Parse(string number)
    {
        if (float.TryParse(number, NumberStyles.Float, CultureInfo.InvariantCulture, out float value)) return value;
        throw new FormatException($"\"{number}\" is not a number.");
    }
}
