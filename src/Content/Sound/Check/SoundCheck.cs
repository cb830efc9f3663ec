/*
 * Runs the sound checks from the command line and turns their findings into a table and an exit
 * code. Run goes through effects, voices and songs, filtered by the names given, and gathers what
 * their checks yield. Without names it adds CheckTogether, which mixes a battle for each game and
 * measures levels, warning sounds and, if a speech recogniser is there, how well words are
 * understood. Understood and StandsOut do the measuring for that last part, reading clips through
 * the same function as the rest.
 */
using Tarvik.Engine;

namespace Tarvik.Content;

/// <summary>
/// Measures all sounds and prints a table: <c>check-sound [--pictures FOLDER] [name...]</c>. With a folder, it also
/// draws each sound, and each song as a score.
/// </summary>
public static class SoundCheck
{
    /// <returns>The exit code: 1 if something is out of bounds.</returns>
    public static int Run(string[] args, ContentStore store)
    {
        int picturesAt = Array.IndexOf(args, "--pictures");
        // If the option comes last, no folder follows and no pictures are drawn.
        string? folder = picturesAt >= 0 && picturesAt + 1 < args.Length ? args[picturesAt + 1] : null;
        // Leaves out the option and its value: "--pictures out laser" gives the folder "out" and
        // the single name "laser".
        string[] names = [.. args.Where((_, i) => picturesAt < 0 || (i != picturesAt && i != picturesAt + 1))];
        bool Wanted(string name) => names.Length == 0 || names.Any(n => name.Contains(n, StringComparison.OrdinalIgnoreCase));
        SoundData Read(string name) => ContentFile.ReadSound(store.Read(ContentKind.Sound, name));
        if (folder != null) Directory.CreateDirectory(folder);

        var effects = SoundModule.Effects.ToList();
        var voices = SoundModule.Voices.ToList();
        string[] songs = [.. Resources.Names(".song").Select(file => Path.GetFileNameWithoutExtension(file)!)];
        var findings = new List<Finding>();
        foreach (var effect in effects.Where(e => Wanted(e.Name)))
        {
            // Every take is a clip of its own, counted from 1, while the picture below is rendered
            // anew and drawn once per effect.
            for (int take = 1; take <= effect.Takes; take++) findings.AddRange(EffectCheck.Check(effect, Read(AudioClip.NameOf(effect.Name, take))));
            if (folder == null) continue;
            SoundPicture.Save(SoundPicture.Draw(EffectSynth.Render(effect), effect.Name, 640, 400), Path.Combine(folder, $"{effect.Name}.png"));
        }
        foreach (var clip in voices.Where(v => Wanted(v.Name))) findings.AddRange(VoiceCheck.Check(clip, Read(clip.Name)));
        // One after another, tidied up in between: with all its parts apart, a long song takes up to four gigabytes.
        foreach (string name in songs.Where(Wanted))
        {
            var song = SongReader.Read(Resources.Text($"{name}.song"), Resources.Text);
            if (folder != null)
            {
                SoundPicture.Save(ScorePicture.Draw(song, Math.Max(1900, 32 * song.Bars), 760), Path.Combine(folder, $"{name}-score.png"));
                SoundPicture.Save(SoundPicture.Draw(BuiltSound.Read(Read(name), Signal.Rate, HouseLevels.MusicGain), song.Title, 1600, 420), Path.Combine(folder, $"{name}.png"));
            }
            // AddRange enumerates the findings to the end, so the rendering is done with before
            // the collection that follows.
            findings.AddRange(MusicCheck.Check(name, song, Read(name)));
            GC.Collect();
        }
        // Needs all effects, voices and battle clips, so a run limited to some names leaves it
        // out.
        if (names.Length == 0) findings.AddRange(CheckTogether(effects, voices, Read));
        foreach (var finding in findings) Console.WriteLine(finding);
        int bad = findings.Count(f => !f.IsFine);
        Console.WriteLine($"{findings.Count - bad} of {findings.Count} measures are fine");
        return bad == 0 ? 0 : 1;
    }

    /// <summary>What matters only when all sounds meet: room for each, and words that are understood.</summary>
    private static IEnumerable<Finding> CheckTogether(List<Effect> effects, List<VoiceClip> voices, Func<string, SoundData> read)
    {
        var rates = effects.ToDictionary(e => e.Name, e => e.HeardRate);
        Signal Clip(string name)
        {
            var data = read(name);
            // A gain of 0 keeps the level that the clip was built with, since here the groups have
            // to meet at their true proportions. Names that aren't effects, such as music and
            // voices, play at their own rate.
            return BuiltSound.Read(data, rates.GetValueOrDefault(name, data.SampleRate), 0);
        }
        // Both battles are mixed before the first finding comes out, as the voices below need them
        // too.
        BattleMix[] battles = [new(1, Clip), new(2, Clip)];
        for (int game = 1; game <= 2; game++)
        {
            var battle = battles[game - 1];
            string name = $"battle of game {game}";
            yield return Finding.AtMost(name, "peak, dB", Scales.Decibels(battle.Everything().Peak()), 0);
            yield return Finding.Near(name, "effects over music, LU", Loudness.Of(battle.Effects).Whole - Loudness.Of(battle.Music).Whole, 0, 4);
            // StandsOut takes the clip at full volume, and a factor on it is a plain shift in
            // decibels: a sign at 0.5 loses 6 dB, so it has to rise that far above the fight.
            foreach (var (warning, volume) in battle.Signs)
                yield return Finding.AtLeast(name, $"{warning} stands out, dB", StandsOut(Clip(warning), battle.WithoutWarnings()) + Scales.Decibels(volume), 0);
        }

        // Without the recogniser, the findings on speech are missing rather than bad, and the exit
        // code rests on the others.
        if (!SpeechListener.IsThere)
        {
            Console.WriteLine("Words are not checked: that needs Debian's packages pocketsphinx and pocketsphinx-en-us.");
            yield break;
        }
        // Cuts off the seven characters of "sounds " and keeps the rest of the line.
        string[] pronunciations = [.. Resources.Names(".voice").SelectMany(file => Resources.Text(file).Split('\n')).Where(l => l.StartsWith("sounds ")).Select(l => l[7..].Trim())];
        yield return Understood("voices", "alone", voices, (clip, _) => Clip(clip.Name), pronunciations, 0.9f);
        (Signal, string)[] story = [.. voices.Where(clip => clip.Words.Contains('.')).Select(clip => (Clip(clip.Name), clip.Words))];
        yield return Finding.AtLeast("narration", "words taken down", SpeechListener.TakeDown(story, pronunciations), 0.7f);
        // The prefix tells the game whose battle surrounds the voice, and the index moves each
        // voice to another spot in it.
        yield return Understood("voices", "in battle", voices, (clip, i) => battles[clip.Name.StartsWith("SAMPLE_") ? 0 : 1].Behind(clip.Name, clip.Speech, i), pronunciations, 0.95f);
    }

    private static Finding Understood(string name, string where, List<VoiceClip> voices, Func<VoiceClip, int, Signal> hear, string[] pronunciations, float least)
    {
        // Voices without words can't be checked, and those with a full stop are the narration,
        // which is taken down separately. The filtered list replaces the old one, so that the
        // indices below match the answers.
        voices = [.. voices.Where(clip => clip.Words != "" && !clip.Words.Contains('.'))];
        string[] understood = SpeechListener.Listen([.. voices.Select((clip, i) => (hear(clip, i), clip.Words))], pronunciations);
        int right = 0;
        for (int i = 0; i < voices.Count; i++)
        {
            // Only the exact words count. Misheard ones are printed at once, ahead of the table.
            if (understood[i] == voices[i].Words) right++;
            else Console.WriteLine($"{where}, \"{voices[i].Words}\" was heard as \"{understood[i]}\"");
        }
        return Finding.AtLeast(name, $"understood {where}", (float)right / voices.Count, least);
    }

    /// <summary>
    /// How far a sound rises above the noise in nine of ten cases, whenever in a fight it comes: at its strongest moment
    /// and in its strongest third-octave. What is as loud there as all the rest is heard.
    /// </summary>
    private static float StandsOut(Signal sound, Signal noise)
    {
        const int Size = 4096;
        float[] clip = sound.ToMono();
        float[] mono = noise.ToMono();
        var moments = new List<float[]>();
        // The first window is taken even if the clip is shorter than it, so there is at least one
        // moment to compare.
        for (int at = 0; at == 0 || at + Size <= clip.Length; at += Size / 4) moments.Add(ThirdOctaves(clip, at, Size));
        var rises = new List<float>();
        for (int at = 0; at + Size < mono.Length; at += Signal.Rate / 4)
        {
            float[] others = ThirdOctaves(mono, at, Size);
            // Takes the best ratio of powers over all moments of the clip and all bands. The tiny
            // addend prevents a division by zero where the noise is silent.
            rises.Add(moments.Max(own => own.Zip(others, (a, b) => a / (b + 1e-12f)).Max()));
        }
        rises.Sort();
        // Of 100 sorted rises this picks index 10, passing over the ten worst. As these are
        // powers, the factor is 10, and 0 dB means equally loud.
        return 10 * MathF.Log10(rises[rises.Count / 10]);
    }

    private static float[] ThirdOctaves(float[] samples, int at, int size)
    {
        var power = new double[size / 2];
        Spectrum.Power(samples, at, size, power);
        var bands = new List<float>();
        // Thirteen bands, each a third of an octave wide; the last one starts at about 6.4 kHz and
        // ends just above 8 kHz.
        for (float hertz = 400; hertz < 8000; hertz *= 1.26f) bands.Add((float)Spectrum.Sum(power, hertz, hertz * 1.26f, size));
        return [.. bands];
    }
}
