/*
 * Holds the settings of each pitched instrument under the name that a song's patch option gives.
 * SongMixer asks for a patch by that name when it plays a part that is not a drum, hands it to
 * Instrument.Play for each new take, and asks again before distortion to learn whether left and
 * right differ. The table is filled once, when the class is first used, and is only read after
 * that. Songs that render side by side therefore share the same Patch objects without a lock,
 * which holds only as long as nothing writes to the table later.
 */
namespace Tarvik.Content;

/// <summary>The instruments that songs can name.</summary>
public static class Patches
{
    /// <summary>
    /// Looks the name up exactly, so case counts: "Lead" does not find "lead". An unknown name
    /// throws instead of falling back to another instrument, and as the mixer asks before it reads
    /// the part's notes, one misspelt patch stops the whole song from rendering. The mixer passes
    /// "lead" for parts that name no patch, so that entry must stay in the table. The caller gets
    /// the shared object itself, not a copy; a variation for one part needs a new record made with
    /// a "with" expression.
    /// </summary>
    public static Patch Get(string name) =>
        All.TryGetValue(name, out var patch) ? patch : throw new FormatException($"There is no instrument \"{name}\".");

    /// <summary>
    /// An entry states its own settings and takes the rest from the defaults in Patch. That is why
    /// "bell" writes Sustain = 0: left out, it would be 0.8 and the note would not die away while
    /// held. Width counts only with more than one voice: "lead" has 3 voices and 0.35, so it is
    /// wide, while "bass" has 2 voices but no width and is not. A name written twice raises no
    /// error here; the later entry replaces the earlier. Names also serve as mix roles for parts
    /// without a role of their own: "pad" finds -15.5 in SongMixer's levels, "sawlead" finds none
    /// and gets -14.
    /// </summary>
    private static readonly Dictionary<string, Patch> All = new()
    {
        // basses
        ["bass"] = new()
        {
            Voices = 2, Detune = 7, Sub = 0.75f, Cut = 380, Resonance = 1.3f, Open = 2.6f, OpenFall = 0.13f, OpenRest = 0.18f, Follow = 0.5f,
            Attack = 0.002f, Decay = 0.22f, Sustain = 0.7f, Release = 0.035f,
        },
        ["fmbass"] = new()
        {
            Fm = 2.6f, FmFall = 0.11f, FmRest = 0.35f, Sub = 0.3f, Attack = 0.002f, Decay = 0.2f, Sustain = 0.75f, Release = 0.04f,
            Cut = 4200,
        },
        ["pickbass"] = new()
        {
            String = 2.2f, Sub = 0.5f, Cut = 1900, Open = 0.6f, OpenFall = 0.1f, Attack = 0.001f, Decay = 2, Sustain = 0.6f,
            Release = 0.04f,
        },
        ["deepbass"] = new()
        {
            Wave = Wave.Triangle, Sub = 0.9f, Cut = 520, Open = 0.8f, OpenFall = 0.2f, Attack = 0.006f, Decay = 0.5f, Sustain = 0.85f,
            Release = 0.08f, Glide = 0.05f,
        },
        ["growlbass"] = new()
        {
            Fm = 3, FmRatio = 0.5f, FmFall = 0.16f, FmRest = 0.45f, Sub = 0.55f, Attack = 0.003f, Decay = 0.25f, Sustain = 0.75f, Release = 0.04f,
            Cut = 2300, Open = 0.8f, OpenFall = 0.12f,
        },
        ["widebass"] = new()
        {
            Voices = 3, Detune = 22, Sub = 0.85f, Cut = 420, Open = 1.1f, OpenFall = 0.5f, OpenRest = 0.4f, Attack = 0.005f, Decay = 0.4f,
            Sustain = 0.9f, Release = 0.05f,
        },

        // melodies
        ["lead"] = new()
        {
            Wave = Wave.Pulse, Voices = 3, Detune = 9, Width = 0.35f, Pulse = 0.36f, Octave = 0.18f, Cut = 2900, Resonance = 0.9f,
            Open = 1.3f, OpenFall = 0.25f, OpenRest = 0.45f, Follow = 0.5f,
            Attack = 0.006f, Decay = 0.3f, Sustain = 0.78f, Release = 0.1f, Vibrato = 22, Glide = 0.035f, LowCut = 220,
        },
        ["sawlead"] = new()
        {
            Voices = 5, Detune = 15, Width = 0.7f, Cut = 4800, Resonance = 0.8f, Open = 0.9f, OpenFall = 0.3f, OpenRest = 0.5f,
            Attack = 0.01f, Decay = 0.35f, Sustain = 0.8f, Release = 0.14f, Vibrato = 18, Glide = 0.03f, LowCut = 240,
        },
        ["softlead"] = new()
        {
            Wave = Wave.Triangle, Voices = 2, Detune = 6, Width = 0.3f, Octave = 0.16f, Cut = 4200, Open = 0.6f, OpenFall = 0.3f, OpenRest = 0.5f,
            Attack = 0.02f, Decay = 0.4f, Sustain = 0.8f, Release = 0.2f, Vibrato = 20, Glide = 0.05f, LowCut = 200,
        },
        ["brass"] = new()
        {
            Voices = 4, Detune = 10, Width = 0.6f, Cut = 900, Resonance = 0.8f, Open = 2.1f, OpenFall = 0.5f, OpenRest = 0.6f,
            Attack = 0.028f, Decay = 0.3f, Sustain = 0.8f, Release = 0.1f, Vibrato = 10, VibratoDelay = 0.4f, Scoop = -0.4f, LowCut = 160,
        },
        ["horn"] = new()
        {
            Voices = 3, Detune = 7, Width = 0.4f, Cut = 1050, Open = 1.5f, OpenFall = 0.6f, OpenRest = 0.65f, Attack = 0.05f, Decay = 0.4f,
            Sustain = 0.85f, Release = 0.16f, Vibrato = 8, VibratoDelay = 0.5f, Glide = 0.02f, Scoop = -0.3f, LowCut = 150,
        },
        ["reed"] = new()
        {
            Wave = Wave.Pulse, Voices = 2, Detune = 4, Width = 0.2f, Pulse = 0.2f, Breath = 0.03f, Cut = 2700, Open = 0.5f, OpenFall = 0.3f,
            OpenRest = 0.6f, Formant = 1300, FormantLevel = 0.8f, Attack = 0.03f, Decay = 0.3f, Sustain = 0.85f, Release = 0.11f,
            Vibrato = 34, VibratoHertz = 5.2f, VibratoDelay = 0.2f, Glide = 0.05f, Scoop = -0.7f, LowCut = 220,
        },
        ["theremin"] = new()
        {
            Wave = Wave.Triangle, Breath = 0.05f, Octave = 0.3f, Cut = 5200, Attack = 0.06f, Decay = 0.4f, Sustain = 0.95f, Release = 0.22f, Vibrato = 36,
            VibratoHertz = 5.3f, VibratoDelay = 0.18f, Glide = 0.1f, LowCut = 250,
        },
        ["flute"] = new()
        {
            Wave = Wave.Triangle, Breath = 0.06f, Octave = 0.11f, Cut = 3600, Resonance = 0.8f, Open = 0.5f, OpenFall = 0.3f, OpenRest = 0.5f,
            Attack = 0.045f, Decay = 0.3f, Sustain = 0.85f, Release = 0.16f, Vibrato = 16, VibratoHertz = 5, VibratoDelay = 0.3f,
            Glide = 0.02f, Scoop = -0.25f, LowCut = 200,
        },
        ["violin"] = new()
        {
            Voices = 2, Detune = 5, Width = 0.2f, Cut = 3200, Open = 0.5f, OpenFall = 0.3f, OpenRest = 0.6f, Formant = 2900, FormantLevel = 0.5f,
            Attack = 0.05f, Decay = 0.4f, Sustain = 0.85f, Release = 0.14f, Vibrato = 26, VibratoDelay = 0.15f, Glide = 0.04f, LowCut = 220,
        },
        ["whistle"] = new()
        {
            Wave = Wave.Sine, Breath = 0.03f, Octave = 0.14f, Cut = 5000, Attack = 0.03f, Decay = 0.3f, Sustain = 0.9f, Release = 0.12f,
            Vibrato = 24, Glide = 0.06f, Scoop = -0.6f, LowCut = 300,
        },

        // struck and plucked
        ["bell"] = new()
        {
            Fm = 2.4f, FmRatio = 3.5f, FmFall = 0.5f, FmRest = 0.05f, Attack = 0.001f, Decay = 1.1f, Sustain = 0, Release = 0.5f,
            Cut = 9000, LowCut = 300,
        },
        ["chime"] = new()
        {
            Fm = 1.6f, FmRatio = 2.76f, FmFall = 0.9f, FmRest = 0.1f, Attack = 0.001f, Decay = 2.2f, Sustain = 0, Release = 1, Cut = 8000,
            LowCut = 250,
        },
        ["celesta"] = new()
        {
            Fm = 1, FmRatio = 4, FmFall = 0.22f, FmRest = 0.06f, Attack = 0.001f, Decay = 0.9f, Sustain = 0, Release = 0.5f, Cut = 8000,
            LowCut = 280,
        },
        ["marimba"] = new()
        {
            Fm = 1.9f, FmRatio = 4, FmFall = 0.035f, Attack = 0.001f, Decay = 0.32f, Sustain = 0, Release = 0.2f, Cut = 6000, LowCut = 120,
        },
        ["piano"] = new()
        {
            Fm = 1.5f, FmRatio = 1, FmFall = 0.35f, FmRest = 0.12f, Octave = 0.05f, Attack = 0.001f, Decay = 0.9f, Sustain = 0.12f,
            Release = 0.16f, Cut = 5200, Open = 0.8f, OpenFall = 0.2f, Touch = 0.7f, LowCut = 110,
        },
        ["epiano"] = new()
        {
            Fm = 1.1f, FmRatio = 14, FmFall = 0.06f, FmRest = 0.02f, Sub = 0.5f, Attack = 0.002f, Decay = 1.1f, Sustain = 0.2f,
            Release = 0.18f, Cut = 5000, Touch = 0.7f, LowCut = 120,
        },
        ["harp"] = new() { String = 1.6f, Cut = 6500, Attack = 0.001f, Decay = 2, Sustain = 0.5f, Release = 0.3f, LowCut = 120 },
        ["dulcimer"] = new()
        {
            String = 1.9f, Octave = 0.03f, Cut = 8000, Attack = 0.001f, Decay = 1.4f, Sustain = 0.35f, Release = 0.25f, LowCut = 180,
        },
        ["oud"] = new()
        {
            String = 1.2f, Cut = 2400, Open = 1.2f, OpenFall = 0.06f, OpenRest = 0.3f, Attack = 0.001f, Decay = 1, Sustain = 0.45f,
            Release = 0.07f, LowCut = 100,
        },
        ["guitar"] = new() { String = 3.2f, Cut = 5200, Attack = 0.001f, Decay = 2.5f, Sustain = 0.8f, Release = 0.025f, LowCut = 80, Touch = 0.3f },
        ["cleanguitar"] = new() { String = 2.4f, Cut = 7000, Attack = 0.001f, Decay = 2, Sustain = 0.6f, Release = 0.08f, LowCut = 140 },

        // chords and patterns
        ["pad"] = new()
        {
            Voices = 6, Detune = 17, Width = 1, Cut = 1250, Open = 0.7f, OpenFall = 0.9f, OpenRest = 0.5f, Attack = 0.09f, Decay = 0.8f,
            Sustain = 0.8f, Release = 0.35f, LowCut = 230,
        },
        ["strings"] = new()
        {
            Voices = 7, Detune = 13, Width = 0.9f, Cut = 2600, Open = 0.5f, OpenFall = 0.6f, OpenRest = 0.5f, Formant = 1200, FormantLevel = 0.3f,
            Attack = 0.07f, Decay = 0.5f, Sustain = 0.85f, Release = 0.25f, Vibrato = 7, LowCut = 180,
        },
        ["staccato"] = new()
        {
            Voices = 6, Detune = 12, Width = 0.8f, Cut = 2300, Open = 1, OpenFall = 0.1f, OpenRest = 0.2f, Formant = 1200,
            FormantLevel = 0.3f, Attack = 0.012f, Decay = 0.16f, Sustain = 0.35f, Release = 0.08f, LowCut = 160,
        },
        ["choir"] = new()
        {
            Voices = 8, Detune = 20, Width = 1, Cut = 900, Resonance = 1.6f, Formant = 1150, FormantLevel = 1.1f, Breath = 0.05f, Follow = 0.15f,
            Attack = 0.12f, Decay = 0.6f, Sustain = 0.9f, Release = 0.3f, Vibrato = 14, VibratoDelay = 0.1f, VibratoHertz = 5.1f, LowCut = 170,
        },
        ["organ"] = new()
        {
            Wave = Wave.Pulse, Pulse = 0.5f, Voices = 3, Detune = 3, Width = 0.5f, Octave = 0.4f, Sub = 0.4f, Cut = 2800, Attack = 0.012f,
            Decay = 0.1f, Sustain = 0.95f, Release = 0.07f, LowCut = 90, Touch = 0.1f,
        },
        ["stab"] = new()
        {
            Voices = 6, Detune = 14, Width = 0.9f, Cut = 1700, Resonance = 1.1f, Open = 2, OpenFall = 0.13f, OpenRest = 0.15f,
            Attack = 0.002f, Decay = 0.22f, Sustain = 0.45f, Release = 0.09f, LowCut = 260,
        },
        ["arp"] = new()
        {
            Wave = Wave.Pulse, Pulse = 0.25f, Voices = 2, Detune = 6, Width = 0.8f, Cut = 2600, Resonance = 1.4f, Open = 1.8f, OpenFall = 0.07f,
            Attack = 0.001f, Decay = 0.13f, Sustain = 0.12f, Release = 0.09f, LowCut = 350,
        },
        ["pluck"] = new()
        {
            Voices = 5, Detune = 15, Width = 0.9f, Cut = 900, Resonance = 1.2f, Open = 2.9f, OpenFall = 0.1f, OpenRest = 0.1f, Follow = 0.5f,
            Attack = 0.002f, Decay = 0.26f, Sustain = 0.15f, Release = 0.13f, LowCut = 250,
        },
        ["glass"] = new()
        {
            Wave = Wave.Sine, Voices = 4, Detune = 9, Width = 1, Octave = 0.06f, Cut = 4000, Attack = 0.16f, Decay = 0.8f, Sustain = 0.8f,
            Release = 0.6f, LowCut = 250,
        },
    };
}
