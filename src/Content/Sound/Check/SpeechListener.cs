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
        string folder = Directory.CreateTempSubdirectory("listen").FullName;
        try
        {
            File.WriteAllLines(Path.Combine(folder, "words.dict"), File.ReadLines(Path.Combine(Model, "cmudict-en-us.dict")).Concat(pronunciations));
            string phrases = string.Join('|', clips.Select(c => c.Words).Concat(Decoys.Split('|')).Distinct());
            File.WriteAllText(Path.Combine(folder, "phrases.jsgf"), $"#JSGF V1.0;\ngrammar g;\npublic <phrase> = {phrases};\n");
            File.WriteAllLines(Path.Combine(folder, "clips"), Enumerable.Range(0, clips.Count).Select(i => $"{i}"));
            for (int i = 0; i < clips.Count; i++) File.WriteAllBytes(Path.Combine(folder, $"{i}.raw"), Samples(clips[i].Heard));
            Run(folder);
            var understood = new string[clips.Count];
            Array.Fill(understood, "");
            foreach (string line in File.ReadLines(Path.Combine(folder, "heard")))
            {
                if (Result().Match(line) is { Success: true } match) understood[int.Parse(match.Groups[2].Value)] = match.Groups[1].Value.Trim();
            }
            return understood;
        }
        finally
        {
            Directory.Delete(folder, true);
        }
    }

    private static void Run(string folder)
    {
        string[] arguments =
        [
            "-adcin", "yes", "-cepdir", folder, "-cepext", ".raw", "-ctl", "clips", "-hmm", Path.Combine(Model, "en-us"), "-dict", "words.dict",
            "-jsgf", "phrases.jsgf", "-hyp", "heard", "-logfn", "log", "-backtrace", "no", "-cmn", "batch",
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
