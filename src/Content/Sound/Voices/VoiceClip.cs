using Tarvik.Engine;

namespace Tarvik.Content;

public enum VoiceTreatment
{
    /// <summary>A large voice in a hall, over everything.</summary>
    Announcer,

    /// <summary>A helmet radio.</summary>
    Radio,

    /// <summary>The machine itself speaks.</summary>
    Robot,

    /// <summary>Somebody who tells a story, close by.</summary>
    Narrator,
}

/// <summary>One line of a voice table: a recording, how it is treated and what it says.</summary>
/// <param name="Longest">Seconds that the clip may last, because the game goes on.</param>
/// <param name="Tune">
/// The pitch of the voice in hertz over the clip (0 to 1) as a <see cref="Curve"/>; empty if it speaks as it was recorded.
/// </param>
/// <param name="Words">What a listener should understand, in sentences for longer texts; empty if that is not checked.</param>
public sealed record VoiceClip(string Name, VoiceTreatment Treatment, float Longest, string Tune, Speech Speech, string Words)
{
    public static IEnumerable<VoiceClip> Read(string table)
    {
        foreach (string line in table.Split('\n'))
        {
            if (!line.StartsWith("voice ")) continue;
            string[] cells = [.. line.Split('|').Select(c => c.Trim())];
            string[] words = cells[0].Split((char[]?)null, StringSplitOptions.RemoveEmptyEntries);
            var options = new Options(words.Skip(3), "most speaker pitch pace tune japanese praise");
            yield return new VoiceClip(
                words[1], Enum.Parse<VoiceTreatment>(words[2], ignoreCase: true), options.Number("most", 10), options.Text("tune", ""),
                options.Has("praise") ? Speech.Praise : Speech.Words, options.Has("japanese") ? "" : cells[^1]);
        }
    }
}
