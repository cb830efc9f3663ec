using System.Text.RegularExpressions;
using Tarvik.Engine;

namespace Tarvik;

/// <summary>The file in which a level is written, to say on which line of it a slip is.</summary>
public sealed partial class LevelFile(string path)
{
    public string Name { get; } = Path.GetFileName(path);

    /// <summary>Players don't have the file, and make no slips in it.</summary>
    private string[] Lines => File.Exists(path) ? File.ReadAllLines(path) : [];

    public ContentException Slip(int line, string fault) => Slip([line], fault);

    /// <param name="entry">Of the level; the word is looked for there.</param>
    public ContentException Slip(string entry, object word, string fault)
    {
        string[] lines = Lines;
        int first = Array.FindIndex(lines, text => Has(text, entry + " ="));
        if (first < 0) return Slip([], fault);
        // It ends where the next one begins.
        int indent = IndentOf(lines[first]);
        int end = Array.FindIndex(
            lines, first + 1, text => IndentOf(text) == indent && indent < text.Length && char.IsLetter(text[indent]));
        int found = Array.FindIndex(lines, first, (end < 0 ? lines.Length : end) - first, text => Has(text, $"{word}"));
        return Slip(Math.Max(found, first) + 1, fault);
    }

    /// <param name="missing">It has the name in quotes; the file may have only a part of it.</param>
    public ContentException Slip(ContentException missing)
    {
        string name = Quoted().Match(missing.Message).Groups[1].Value, longest = "";
        // Whatever is wrong in a table that the level names is said with a line already.
        if (name == "" || missing.Message.Contains(", line ", StringComparison.Ordinal)) return Slip([], missing.Message);
        string[] lines = Lines;
        foreach (string text in lines)
        {
            foreach (Match part in Quoted().Matches(text))
            {
                if (part.Groups[1].Value is var written && written.Length > longest.Length
                    && name.Contains(written, StringComparison.Ordinal))
                {
                    longest = written;
                }
            }
        }
        return Slip(
            Enumerable.Range(1, lines.Length).Where(line => Has(lines[line - 1], longest.Length > 0 ? longest : name)), missing.Message);
    }

    private static int IndentOf(string text) => text.Length - text.TrimStart().Length;

    private static bool Has(string text, string word) => Regex.IsMatch(text, $@"(?<![\w.]){Regex.Escape(word)}(?![\w.])");

    private ContentException Slip(IEnumerable<int> lines, string fault) =>
        new(lines.Any() ? $"{Name}, line {string.Join(" or ", lines)}: {fault}" : $"{Name}: {fault}");

    [GeneratedRegex("\"([^\"]+)\"")]
    private static partial Regex Quoted();
}
