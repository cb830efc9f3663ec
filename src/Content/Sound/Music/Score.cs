namespace Tarvik.Content;

/// <summary>One note to be played.</summary>
/// <param name="Step">When it begins, in steps of the whole piece.</param>
/// <param name="Length">Steps that it is held.</param>
/// <param name="Pitch">Its height, 69 for the A of 440 Hz; 0 for drums.</param>
/// <param name="From">Height that it slides up or down from; negative if it is struck anew.</param>
public readonly record struct PlayedNote(double Step, double Length, int Pitch, int From, float Velocity);

/// <summary>Turns the lines of a player into notes: the chords decide what its degrees and patterns mean.</summary>
public static class Score
{
    /// <param name="doubt">Hears of long melody notes that do not belong to their chord.</param>
    public static List<PlayedNote> NotesOf(Song song, SongPart part, Action<string>? doubt = null)
    {
        var notes = new List<PlayedNote>();
        var reader = new PartReader(song, part, notes, doubt);
        int bar = 0;
        foreach (var section in song.Order)
        {
            var line = part.LineIn(section);
            if (line is { Bars.Count: > 0 }) reader.Read(section, line, bar);
            bar += section.Chords.Count;
        }
        return notes;
    }

    private sealed class PartReader(Song song, SongPart part, List<PlayedNote> notes, Action<string>? doubt)
    {
        private const int BreathSteps = 2;

        private readonly string mode = part.Options.Text("mode", part.IsDrum ? "drum" : "key");
        private readonly int octave = 12 * ((int)part.Options.Number("oct", 4) + 1);
        private readonly float gate = part.Options.Number("gate", 0.96f);
        private Noise random = new((uint)part.Name.Length * 31 + part.Name[0]);
        private int[]? lastVoicing;
        private int lastPitch = -1;

        public void Read(SongSection section, SongLine line, int firstBar)
        {
            string grid = string.Concat(Enumerable.Range(0, section.Chords.Count).Select(bar => line.Bars[bar % line.Bars.Count]));
            if (section.Closes && mode != "key") grid = Close(grid);
            for (int i = 0; i < grid.Length; i++)
            {
                char sign = grid[i];
                if (sign is '.' or '-') continue;
                int end = i + 1;
                while (end < grid.Length && grid[end] == '-') end++;
                int held = end - i;
                float length = held > 1 ? held - (1 - gate) * 0.5f : gate;
                int root = octave + song.Key.Root + section.Shift;
                if (mode == "key" && !part.Options.Has("below") && IsLong(i, held) && !Belongs(section, i, sign)
                    && !Resolves(section, sign, grid, end))
                    doubt?.Invoke($"{part.Name}, {section.Name}, bar {i / song.Steps + 1}, step {i % song.Steps + 1}: the long note {sign} is not in the chord");
                bool breathes = mode == "key" && i == Breath(grid, i);
                if (breathes) length -= BreathSteps;
                AddNotes(sign, section, i, firstBar * song.Steps + i, length, held, root, joined: i > 0 && grid[i - 1] != '.');
                if (breathes) lastPitch = -1;
            }
        }

        private void AddNotes(char sign, SongSection section, int place, int step, float length, int held, int root, bool joined)
        {
            var chord = section.Chords[place / song.Steps];
            float velocity = Accent(place);
            switch (mode)
            {
                case "drum":
                    float force = sign switch
                    {
                        'X' => 1.12f,
                        'x' => 0.88f * (0.9f + 0.1f * velocity),
                        'o' => 0.42f,
                        _ => throw new FormatException($"{part.Name}: \"{sign}\" is not a stroke; there are X, x and o."),
                    };
                    notes.Add(new PlayedNote(step, held, 0, -1, force));
                    return;
                case "voicing":
                    lastVoicing = Voicing(chord, lastVoicing);
                    foreach (int tone in lastVoicing) notes.Add(new PlayedNote(step, length, root + tone, -1, velocity));
                    return;
            }
            int degree = DegreeOf(sign) - 1;
            int pitch = mode == "key" ? root + Key.Step(chord.Scale, degree) : ChordNote(chord, degree, root);
            if (part.Options.Has("below")) pitch = Below(chord, pitch, root);
            int from = joined && lastPitch >= 0 ? lastPitch : -1;
            notes.Add(new PlayedNote(step, length, pitch, from, velocity));
            if (mode == "power")
            {
                notes.Add(new PlayedNote(step, length, pitch + 7, -1, velocity * 0.9f));
                notes.Add(new PlayedNote(step, length, pitch + 12, -1, velocity * 0.6f));
            }
            lastPitch = pitch;
        }

        /// <summary>
        /// Melodies take breath in every fourth bar: its last long note is cut short for that, unless there is a rest anyway.
        /// </summary>
        private int Breath(string grid, int place)
        {
            int phrase = 4 * song.Steps;
            int end = Math.Min(grid.Length, (place / phrase + 1) * phrase);
            int next = end;
            for (int i = end - 1; i >= end - song.Steps && grid[i] != '.'; i--)
            {
                if (grid[i] == '-') continue;
                if (next - i >= 2 * BreathSteps) return i;
                next = i;
            }
            return -1;
        }

        /// <summary>The band ends together: one last stroke, which rings while the melody says its last word.</summary>
        private string Close(string grid)
        {
            int played = grid.Length - SongSection.RingingBars * song.Steps;
            int first = grid.AsSpan().IndexOfAnyExcept('.', '-');
            return first < 0 ? grid : grid[..played] + grid[first] + new string(part.IsDrum ? '.' : '-', grid.Length - played - 1);
        }

        private bool Belongs(SongSection section, int place, char sign)
        {
            var chord = section.Chords[place / song.Steps];
            return chord.Has(Key.Step(chord.Scale, DegreeOf(sign) - 1));
        }

        /// <summary>A suspension: the note hangs over from elsewhere and sinks by a step into the chord.</summary>
        private bool Resolves(SongSection section, char sign, string grid, int next) =>
            next < grid.Length && grid[next] is not '.' && DegreeOf(grid[next]) == DegreeOf(sign) - 1 && Belongs(section, next, grid[next]);

        /// <summary>More than a beat, or a whole one at the start or in the middle of the bar.</summary>
        private bool IsLong(int place, int held) => held > song.BeatSteps || (held == song.BeatSteps && place % (song.Steps / 2) == 0);

        /// <summary>Beats are played harder than what lies between them, and nothing twice quite alike.</summary>
        private float Accent(int place)
        {
            int within = place % song.Steps;
            int beat = 0;
            while (within >= song.Stresses[beat]) within -= song.Stresses[beat++];
            float accent = within == 0 ? 1 : within % 2 == 0 && song.Stresses[beat] % 2 == 0 ? 0.86f : 0.76f;
            return accent * (1 + 0.04f * random.Next());
        }

        /// <summary>A degree counted from the chord's root, which stays within the octave above the part's lowest note.</summary>
        private int ChordNote(Chord chord, int degree, int root)
        {
            int chordRoot = chord.Scale[chord.Degree];
            int lowest = (int)part.Options.Number("low", root - 6);
            int pitch = root + Key.Step(chord.Scale, degree + chord.Degree);
            for (int at = root + chordRoot; at < lowest; at += 12) pitch += 12;
            for (int at = root + chordRoot; at >= lowest + 12; at -= 12) pitch -= 12;
            return pitch;
        }

        /// <summary>The second voice: the next note of the chord at least a third below the melody.</summary>
        private static int Below(Chord chord, int pitch, int root)
        {
            pitch -= 3;
            while (!chord.Has(pitch - root)) pitch--;
            return pitch;
        }

        private int DegreeOf(char sign) => sign switch
        {
            >= '1' and <= '9' => sign - '0',
            >= 'a' and <= 'f' => sign - 'a' + 10,
            _ => throw new FormatException($"{part.Name}: \"{sign}\" is not a note; there are 1 to 9 and a to f."),
        };

        /// <summary>The chord in close position, moved as little as possible from the one before.</summary>
        private static int[] Voicing(Chord chord, int[]? last)
        {
            int count = chord.Tones.Length;
            int[] wanted = last ?? [.. Enumerable.Range(0, count).Select(i => i * 4)];
            int[] best = [];
            double least = double.MaxValue;
            for (int lowest = 0; lowest < count; lowest++)
            {
                for (int octave = -1; octave <= 1; octave++)
                {
                    var voicing = new int[count];
                    voicing[0] = (chord.Tones[lowest] + 24) % 12 + 12 * octave;
                    for (int i = 1; i < count; i++)
                    {
                        int tone = (chord.Tones[(lowest + i) % count] + 24) % 12;
                        while (tone <= voicing[i - 1]) tone += 12;
                        voicing[i] = tone;
                    }
                    double way = Math.Abs(voicing.Average() - 5) * 0.6;
                    for (int i = 0; i < count; i++) way += Math.Abs(voicing[i] - wanted[Math.Min(i, wanted.Length - 1)]);
                    if (way >= least) continue;
                    least = way;
                    best = voicing;
                }
            }
            return best;
        }
    }
}
