using System.Text.RegularExpressions;

namespace Tarvik.Content;

/// <summary>
/// Reads songs. A band text holds players with their usual patterns, and phrases that songs share; a song names its
/// bands and only what it changes.
/// </summary>
/// <remarks>
/// Chords are roman numerals; the name of a mode among them takes the rest of the section there. Melodies are steps of
/// the scale on a grid: 1 to 9 and a to f go up from the root over two octaves, <c>-</c> holds a note, <c>.</c> is a
/// rest, alone a whole bar's. In a line, <c>%</c> repeats the last bar, <c>*n</c> makes n times all so far, and
/// <c>$name</c> puts in a phrase. A part that <c>follows=</c> another plays the other's lines where it has none. A bar has four beats;
/// <c>metre 4 6 4 4</c> makes it one of seven eighths: steps of a
/// beat of the tempo, then lengths of the beats that the bar stresses.
/// </remarks>
public static class SongReader
{
    private const string PartOptions =
        "patch drum role mode oct low gate swing loose below pan rev dly duck drive amp chorus lvl tune follows";

    public static Song Read(string text, Func<string, string> bandText)
    {
        var song = Read(text, bandText, []);
        foreach (var part in song.Parts.Where(p => p.Options.Has("follows")))
        {
            string leader = part.Options.Text("follows", "");
            var lines = song.Parts.Find(p => p.Name == leader)?.Lines
                ?? throw new FormatException($"\"{song.Title}\": {part.Name} follows {leader}, who isn't there.");
            foreach (var (section, line) in lines) part.Lines.TryAdd(section, line);
        }
        return song;
    }

    private static Song Read(string text, Func<string, string> bandText, Dictionary<string, string[]> phrases)
    {
        var song = new Song();
        SongPart? part = null;
        int number = 0;
        foreach (string raw in text.Split('\n'))
        {
            number++;
            string line = Comment.Replace(raw, "").TrimEnd();
            string[] words = line.Split((char[]?)null, StringSplitOptions.RemoveEmptyEntries);
            if (words.Length == 0) continue;
            try
            {
                if (words[0] == "use")
                {
                    var band = Read(bandText(words[1]), bandText, phrases);
                    if (band.Parts.Count > 0) (song.BeatSteps, song.Stresses) = (band.BeatSteps, band.Stresses);
                    song.Parts.AddRange(band.Parts);
                }
                else if (char.IsWhiteSpace(line[0]) && part != null)
                {
                    var played = ReadLine(words, phrases, song.Steps);
                    foreach (string section in words[0].Split(',')) part.Lines[section] = played;
                }
                else
                {
                    part = ReadStatement(song, phrases, words);
                }
            }
            catch (Exception e) when (e is FormatException or KeyNotFoundException or IndexOutOfRangeException)
            {
                throw new FormatException($"\"{song.Title}\", line {number}: {e.Message}");
            }
        }
        return song;
    }

    private static SongPart? ReadStatement(Song song, Dictionary<string, string[]> phrases, string[] words)
    {
        switch (words[0])
        {
            case "title":
                song.Title = string.Join(' ', words.Skip(1));
                return null;
            case "bpm":
                song.BeatsPerMinute = Options.Parse(words[1]);
                return null;
            case "steps":
                song.BeatSteps = (int)Options.Parse(words[1]) / 4;
                song.Stresses = [song.BeatSteps, song.BeatSteps, song.BeatSteps, song.BeatSteps];
                return null;
            case "metre":
                song.BeatSteps = (int)Options.Parse(words[1]);
                song.Stresses = [.. words.Skip(2).Select(word => (int)Options.Parse(word))];
                return null;
            case "key":
                song.Key = Key.Parse(words[1], words[2]);
                return null;
            case "loop":
                song.Loops = words[1] == "yes";
                return null;
            case "tail":
                song.Tail = Options.Parse(words[1]);
                return null;
            case "lasts":
                song.Lasts = (Options.Parse(words[1]), Options.Parse(words[2]));
                return null;
            case "target":
                song.LoudnessTarget = Options.Parse(words[1]);
                return null;
            case "phrase":
                phrases[words[1]] = words[2..];
                return null;
            case "section":
                song.Sections[words[1]] = ReadSection(song, words);
                return null;
            case "order":
                foreach (string name in words.Skip(1)) song.Order.Add(song.Sections[name]);
                return null;
            case "silent":
                song.Parts.RemoveAll(p => words.Contains(p.Name));
                return null;
            case "part":
                var options = new Options(words.Skip(2), PartOptions);
                var part = song.Parts.Find(p => p.Name == words[1]);
                if (part == null) song.Parts.Add(part = new SongPart(words[1], options));
                else part.Options = part.Options.With(options);
                return part;
            default:
                throw new FormatException($"Unknown word \"{words[0]}\".");
        }
    }

    private static SongSection ReadSection(Song song, string[] words)
    {
        var section = new SongSection(words[1], words.Length > 2 && words[2][0] is '+' or '-' ? (int)Options.Parse(words[2]) : 0, []);
        var key = song.Key;
        foreach (string word in words.Skip(2))
        {
            if (word[0] is '+' or '-') continue;
            if (word == "%") section.Chords.Add(section.Chords[^1]);
            else if (word[0] == '*') Repeat(section.Chords, word);
            else if (Key.IsMode(word)) key = key.In(word);
            else section.Chords.Add(Chord.Parse(word, key));
        }
        return section;
    }

    private static SongLine ReadLine(string[] words, Dictionary<string, string[]> phrases, int steps)
    {
        var bars = new List<string>();
        var options = new List<string>();
        foreach (string word in words.Skip(1).SelectMany(w => w[0] == '$' ? phrases[w[1..]] : [w]))
        {
            if (word.Contains('=')) options.Add(word);
            else if (word == "%") bars.Add(bars[^1]);
            else if (word == ".") bars.Add(new string('.', steps));
            else if (word[0] == '*') Repeat(bars, word);
            else if (word.Length == steps) bars.Add(word);
            else throw new FormatException($"The bar \"{word}\" has {word.Length} steps instead of {steps}.");
        }
        return new SongLine(bars, new Options(options, "vol lp"));
    }

    private static void Repeat<T>(List<T> list, string word)
    {
        T[] once = [.. list];
        for (int i = 1; i < (int)Options.Parse(word[1..]); i++) list.AddRange(once);
    }

    /// <remarks>Not a generated one: its type's name holds the folder of the checkout, and songs would be built anew in each.</remarks>
    private static readonly Regex Comment = new(@"(^|\s)# .*$");
}
