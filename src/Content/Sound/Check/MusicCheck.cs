/*
 * Judges a song by its score and by its finished clip. CheckQuickly reads the notes, the length
 * and the seam; Check passes those findings on, then measures loudness, peak and balance of the
 * clip. Only loops go further: tempo, the rise from verse to chorus, and a fresh rendering in
 * three groups that shows whether the melody leads and the notes keep to their scales. Findings
 * are computed while the caller enumerates them, so the costly steps run only if it goes that far.
 */
using Tarvik.Engine;

namespace Tarvik.Content;

/// <summary>Measures songs: what any listener would notice first, in numbers.</summary>
public static class MusicCheck
{
    /// <summary>What needs no rendering: lengths that the game relies on, and seams.</summary>
    public static IEnumerable<Finding> CheckQuickly(string name, Song song, SoundData data)
    {
        // An upper limit of 0 means that the song promises no length.
        if (song.Lasts is var (least, most) && most > 0) yield return new Finding(name, "seconds", data.Seconds, least, most);
        if (song.Loops) yield return Finding.AtMost(name, "step at the seam", BuiltSound.SeamStep(data), 1);
        int doubts = 0;
        // The notes are thrown away here; the call is made for its callback, which counts the
        // doubtful ones.
        foreach (var part in song.Parts) Score.NotesOf(song, part, _ => doubts++);
        yield return Finding.AtMost(name, "long notes outside their chord", doubts, 0);
        yield return Finding.AtLeast(name, "melody moves by steps, share", StepShare(song), 0.5f);
        yield return Finding.AtMost(name, "melody without a breath, seconds", LongestBreath(song), 15);
        // a loop that stops on its dominant never ends, it only begins again
        if (song.Loops && song.Order[^1].Closes)
            yield return Finding.AtMost(name, "ends beside the root by", song.Order[^1].Chords[^1].Degree, 0);
    }

    /// <summary>How often melodies go on to a neighbour, of all times that they move at all: what leaps about can't be sung.</summary>
    private static float StepShare(Song song)
    {
        int steps = 0;
        int moves = 0;
        foreach (var part in song.Parts.Where(p => p.Role is "lead" or "brass"))
        {
            var notes = Score.NotesOf(song, part);
            for (int i = 1; i < notes.Count; i++)
            {
                int way = Math.Abs(notes[i].Pitch - notes[i - 1].Pitch);
                // Repeated notes are no moves, and after a rest of more than half a bar a new
                // phrase begins, whose first leap doesn't count. Pitches 60, 62, 67, 67, 65
                // without rests give three moves, two of them steps: 0.67.
                if (way == 0 || notes[i].Step - notes[i - 1].Step - notes[i - 1].Length > song.Steps / 2) continue;
                moves++;
                if (way <= 2) steps++;
            }
        }
        // A song without melody passes with 1 instead of dividing by zero.
        return moves == 0 ? 1 : (float)steps / moves;
    }

    private static float LongestBreath(Song song)
    {
        const float SecondsOfRest = 0.1f;
        double longest = 0;
        foreach (var part in song.Parts.Where(p => p.Role is "lead" or "brass"))
        {
            double began = 0;
            double ended = double.NegativeInfinity;
            foreach (var note in Score.NotesOf(song, part))
            {
                // Gaps up to 0.1 s don't count as a breath. With steps of 0.125 s, notes of 4
                // steps at 0, 4 and 9 break before the third, so the longest stretch is 8 steps or
                // 1 s. The infinite start makes the first note open a stretch.
                if ((note.Step - ended) * song.StepSeconds > SecondsOfRest) began = note.Step;
                ended = note.Step + note.Length;
                longest = Math.Max(longest, ended - began);
            }
        }
        return (float)(longest * song.StepSeconds);
    }

    public static IEnumerable<Finding> Check(string name, Song song, SoundData data)
    {
        foreach (var finding in CheckQuickly(name, song, data)) yield return finding;
        var heard = BuiltSound.Read(data, data.SampleRate, HouseLevels.MusicGain);
        yield return Finding.Near(name, "loudness, LUFS", Loudness.Of(heard).Whole, song.LoudnessTarget, 0.5f);
        yield return Finding.AtMost(name, "true peak, dB", TruePeak.Decibels(heard), -1);
        float[] balance = Spectrum.Balance(heard);
        float worst = 0;
        // The worst single band decides; good ones don't make up for it.
        for (int k = 0; k < balance.Length; k++) worst = Math.Max(worst, Math.Abs(balance[k] - Mastering.HouseCurve[k]));
        yield return Finding.AtMost(name, "farthest from the house curve, dB", worst, 3);
        if (!song.Loops) yield break;

        yield return Finding.Near(name, "tempo found / written", Tempo.Find(heard, song.BeatsPerMinute) / song.BeatsPerMinute, 1, 0.01f);
        foreach (var finding in CheckForm(name, song, heard)) yield return finding;
        // The role is asked first, so a part counts as drums only if it is neither lead nor brass.
        float[][] groups = SongMixer.PlayGroups(song, 3, part => part.Role is "lead" or "brass" ? 0 : part.IsDrum ? 1 : 2);
        var (melody, drums, tones) = (groups[0], groups[1], groups[2]);
        // Add changes its second argument: from here on, drums holds all but the melody, while
        // tones is still without drums. The order matters, since adding the melody to tones first
        // would carry it into the accompaniment that it is measured against.
        Add(tones, drums);
        yield return Finding.AtLeast(name, "melody leads, share of its time", MelodyShare(melody, drums), 0.8f);
        // Now tones holds all but the drums, whose noise would blur the shares of the notes.
        Add(melody, tones);
        var (least, where, others) = KeyShares(song, tones);
        yield return Finding.AtLeast(name, $"share in scale, poorest bar: {where}", least, 0.65f);
        yield return Finding.AtMost(name, "best other key over the written one", others, 1);
    }

    /// <summary>A song rises: choruses above verses, the last one on top.</summary>
    private static IEnumerable<Finding> CheckForm(string name, Song song, Signal heard)
    {
        var verses = new List<float>();
        var choruses = new List<float>();
        var breaks = new List<float>();
        int bar = 0;
        foreach (var section in song.Order)
        {
            int from = song.SampleAt(bar * song.Steps);
            bar += section.Chords.Count;
            // The clip may end a little before the written bars do, so the last section is cut to
            // its length.
            float level = Loudness.Of(heard.Slice(from, Math.Min(song.SampleAt(bar * song.Steps), heard.Length) - from)).Whole;
            if (section.Name == "verse") verses.Add(level);
            if (section.Kind == "chorus") choruses.Add(level);
            if (section.Kind == "break") breaks.Add(level);
        }
        if (verses.Count == 0 || choruses.Count == 0) yield break;
        yield return Finding.AtLeast(name, "chorus over verse, LU", choruses.Average() - verses.Average(), 0.7f);
        if (breaks.Count > 0) yield return Finding.AtLeast(name, "break under chorus, LU", choruses.Average() - breaks.Average(), 5);
        // The difference can't exceed 0, as the last chorus is among those compared: it may lie at
        // most 0.15 LU under the loudest.
        yield return Finding.AtLeast(name, "last chorus over the others, LU", choruses[^1] - choruses.Max(), -0.15f);
    }

    /// <summary>
    /// How much of the time that a melody sounds it stands out: it holds the upper hand in two third-octaves or more.
    /// </summary>
    private static float MelodyShare(float[] melody, float[] rest)
    {
        const int Size = 4096;
        float loudest = Signal.PeakOf(melody);
        var powerA = new double[Size / 2];
        var powerB = new double[Size / 2];
        int sounding = 0;
        int leading = 0;
        for (int at = 0; at + Size < melody.Length; at += Signal.Rate / 5)
        {
            // Windows below 15 % of the melody's highest peak count as rests and leave the share
            // as it is.
            if (Signal.PeakOf(melody[at..(at + Size)]) < 0.15f * loudest) continue;
            sounding++;
            Spectrum.Power(melody, at, Size, powerA);
            Spectrum.Power(rest, at, Size, powerB);
            int ahead = 0;
            // A factor of 1.26 is close to the cube root of 2, a third of an octave; twelve bands
            // start below 6 kHz.
            for (float hertz = 400; hertz < 6000; hertz *= 1.26f)
            {
                if (Spectrum.Sum(powerA, hertz, hertz * 1.26f, Size) > Spectrum.Sum(powerB, hertz, hertz * 1.26f, Size)) ahead++;
            }
            if (ahead >= 2) leading++;
        }
        return sounding == 0 ? 1 : (float)leading / sounding;
    }

    private static void Add(float[] samples, float[] to)
    {
        // Runs over the target's length, so samples must be at least as long.
        for (int i = 0; i < to.Length; i++) to[i] += samples[i];
    }

    /// <summary>How much of the sound lies on notes of the bar's scale, and how the best of the eleven other keys would do.</summary>
    private static (float Least, int Where, float Others) KeyShares(Song song, float[] samples)
    {
        float least = 1;
        int where = 0;
        var keys = new float[12];
        int bar = 0;
        foreach (var section in song.Order)
        {
            foreach (var chord in section.Chords)
            {
                double[] notes = NotePowers(samples, song.SampleAt(bar * song.Steps), song.SampleAt((bar + 1) * song.Steps));
                // Counted before silent bars are skipped, so the position stays right and the
                // reported bar counts from 1.
                bar++;
                double all = notes.Sum();
                if (all == 0) continue;
                for (int shift = 0; shift < 12; shift++)
                {
                    double inside = 0;
                    // Scale steps count from the root; the double remainder keeps the index in 0
                    // to 11 even for negative sums: -3 becomes 9.
                    foreach (int step in chord.Scale) inside += notes[((step + song.Key.Root + section.Shift + shift) % 12 + 12) % 12];
                    keys[shift] += (float)(inside / all);
                    // Only the written key, at shift 0, decides the poorest bar; the other shifts
                    // just add to their sums.
                    if (shift > 0 || inside / all >= least) continue;
                    least = (float)(inside / all);
                    where = bar;
                }
            }
        }
        // Both sums run over the same bars, so their ratio needs no averaging: 0.7 a bar for the
        // best other key against 0.8 gives 0.875. Above 1, another key fits better.
        return (least, where, keys.Skip(1).Max() / keys[0]);
    }

    /// <summary>Power of the twelve notes between 160 Hz and 2.5 kHz; below, quick notes are too short to have a clear pitch.</summary>
    private static double[] NotePowers(float[] samples, int from, int to)
    {
        const int Size = 16384;
        var notes = new double[12];
        var power = new double[Size / 2];
        // Windows overlap by half, and the last ones reach into the next bar.
        for (int at = from; at < to; at += Size / 2)
        {
            Spectrum.Power(samples, at, Size, power);
            for (int k = 160 * Size / Signal.Rate; k < 2500 * Size / Signal.Rate; k++)
            {
                // Turns the bin's frequency into a note number with 69 at 440 Hz. Octaves fold
                // together: 440 Hz and 880 Hz give 69 and 81, both 9 after the remainder.
                int note = (int)Math.Round(69 + 12 * Math.Log2(k * (double)Signal.Rate / Size / 440));
                notes[note % 12] += power[k];
            }
        }
        return notes;
    }
}
