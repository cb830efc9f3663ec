using System.Diagnostics;
using System.Text.RegularExpressions;
using Tarvik.Engine;

namespace Tarvik.Content;

/// <summary>
/// Lets a speech recogniser hear voices and asks which of all phrases it understood. For authors: it needs Debian's
/// packages pocketsphinx and pocketsphinx-en-us.
/// </summary>
public static partial class SpeechListener
{
    private const string Model = "/usr/share/pocketsphinx/model/en-us";
    private const int Rate = 16000;

    /// <summary>Phrases that no clip says, so that guessing does not pay.</summary>
    private const string Decoys =
        "get ready|stage clear|final stage|warning|danger|mission start|mission complete|player one|player two|new record|perfect|well done|" +
        "try again|shields are down|energy low|missiles incoming|lock on|fire|attack|victory|extra life|here they come|full power|combo|retreat|welcome|options";

    public static bool IsThere => File.Exists("/usr/bin/pocketsphinx_batch") && Directory.Exists(Model);

    /// <param name="clips">What is heard, and the words that should be understood.</param>
    /// <param name="pronunciations">Lines of a dictionary for words that no dictionary has.</param>
    /// <returns>The words understood, in the same order.</returns>
    public static string[] Listen(IReadOnlyList<(Signal Heard, string Words)> clips, IEnumerable<string> pronunciations)
    {
        string phrases = string.Join('|', clips.Select(c => c.Words).Concat(Decoys.Split('|')).Distinct());
        return Run([.. clips.Select(c => c.Heard)], pronunciations, $"#JSGF V1.0;\ngrammar g;\npublic <phrase> = {phrases};\n");
    }

    /// <summary>
    /// Takes down whole sentences without knowing what to expect, and returns the share of words that are right. It is a
    /// poor stenographer: of clear speech it gets four words in five.
    /// </summary>
    public static float TakeDown(IReadOnlyList<(Signal Heard, string Words)> clips, IEnumerable<string> pronunciations)
    {
        string[] written = Run([.. clips.Select(c => c.Heard)], pronunciations, grammar: null);
        int wrong = 0;
        int all = 0;
        for (int i = 0; i < clips.Count; i++)
        {
            string[] words = clips[i].Words.Replace(".", "").Split(' ', StringSplitOptions.RemoveEmptyEntries);
            wrong += Distance(words, written[i].Split(' ', StringSplitOptions.RemoveEmptyEntries));
            all += words.Length;
        }
        return 1 - (float)wrong / all;
    }

    /// <summary>Words to be changed, left out or put in to get from one text to the other.</summary>
    private static int Distance(string[] a, string[] b)
    {
        int[] row = [.. Enumerable.Range(0, b.Length + 1)];
        for (int i = 1; i <= a.Length; i++)
        {
            int corner = row[0]++;
            for (int k = 1; k <= b.Length; k++)
            {
                int change = corner + (a[i - 1] == b[k - 1] ? 0 : 1);
                corner = row[k];
                row[k] = Math.Min(change, 1 + Math.Min(row[k], row[k - 1]));
            }
        }
        return row[^1];
    }

    private static string[] Run(Signal[] clips, IEnumerable<string> pronunciations, string? grammar)
    {
        string folder = Directory.CreateTempSubdirectory("listen").FullName;
        try
        {
            File.WriteAllLines(
                Path.Combine(folder, "words.dict"), File.ReadLines(Path.Combine(Model, "cmudict-en-us.dict")).Concat(pronunciations));
            if (grammar != null) File.WriteAllText(Path.Combine(folder, "phrases.jsgf"), grammar);
            File.WriteAllLines(Path.Combine(folder, "clips"), Enumerable.Range(0, clips.Length).Select(i => $"{i}"));
            for (int i = 0; i < clips.Length; i++) File.WriteAllBytes(Path.Combine(folder, $"{i}.raw"), Samples(clips[i]));
            Run(folder, grammar != null ? ["-jsgf", "phrases.jsgf"] : ["-lm", Path.Combine(Model, "en-us.lm.bin")]);
            var understood = new string[clips.Length];
            Array.Fill(understood, "");
            foreach (string line in File.ReadLines(Path.Combine(folder, "heard")))
            {
                if (Result().Match(line) is { Success: true } match)
                    understood[int.Parse(match.Groups[2].Value)] = match.Groups[1].Value.Trim();
            }
            return understood;
        }
        finally
        {
            Directory.Delete(folder, true);
        }
    }

    private static void Run(string folder, string[] expected)
    {
        string[] arguments =
        [
            .. expected, "-adcin", "yes", "-cepdir", folder, "-cepext", ".raw", "-ctl", "clips", "-hmm", Path.Combine(Model, "en-us"), "-dict", "words.dict",
            "-hyp", "heard", "-logfn", "log", "-backtrace", "no", "-cmn", "batch",
            "-beam", "1e-80", "-wbeam", "1e-60", "-pbeam", "1e-80", "-remove_noise", "no", "-dither", "yes",
        ];
        var start = new ProcessStartInfo("/usr/bin/pocketsphinx_batch", arguments) { WorkingDirectory = folder, RedirectStandardOutput = true };
        using var process = Process.Start(start) ?? throw new ContentException("The speech recogniser does not start.");
        process.StandardOutput.ReadToEnd();
        process.WaitForExit();
    }

    /// <summary>A quarter of a second of silence around the sound, at three decibels below full scale.</summary>
    private static byte[] Samples(Signal heard)
    {
        float[] samples = Resampler.Convert(heard.ToMono(), Signal.Rate, Rate);
        float scale = 23000 / Math.Max(1e-6f, Signal.PeakOf(samples));
        var bytes = new byte[2 * (samples.Length + Rate / 2)];
        for (int i = 0; i < samples.Length; i++) BitConverter.TryWriteBytes(bytes.AsSpan(2 * (i + Rate / 4)), (short)(samples[i] * scale));
        return bytes;
    }

    [GeneratedRegex(@"^(.*)\((\d+) -?\d+\)$")]
    private static partial Regex Result();
}
