namespace Tarvik.Content;

/// <summary>An instrument: waves, then a filter, then a volume that rises and falls. Times are in seconds.</summary>
public sealed record Patch
{
    public Wave Wave { get; init; } = Wave.Saw;

    /// <summary>Oscillators side by side, up to 8.</summary>
    public int Voices { get; init; } = 1;

    /// <summary>How far the outer voices are off the note, in hundredths of a half tone.</summary>
    public float Detune { get; init; }

    /// <summary>How far the voices spread to the sides, 0 to 1.</summary>
    public float Width { get; init; }

    /// <summary>Whether left and right differ at all.</summary>
    public bool IsWide => Width > 0 && Voices > 1;

    /// <summary>Share of a pulse wave's cycle that is high.</summary>
    public float Pulse { get; init; } = 0.5f;

    /// <summary>Level of a sine on the note itself, which keeps basses firm.</summary>
    public float Sub { get; init; }

    /// <summary>Level of a second wave an octave up.</summary>
    public float Octave { get; init; }

    public float Breath { get; init; }

    /// <summary>Frequency modulation in place of the waves: depth, ratio of the modulator, and how its depth dies away.</summary>
    public float Fm { get; init; }

    public float FmRatio { get; init; } = 1;

    public float FmFall { get; init; } = 0.2f;

    public float FmRest { get; init; }

    /// <summary>A plucked string in place of the waves: seconds that the A of 220 Hz rings.</summary>
    public float String { get; init; }

    /// <summary>The low pass: its frequency, how many octaves it opens at the start, and what remains of that.</summary>
    public float Cut { get; init; } = 20000;

    public float Resonance { get; init; } = 0.7f;

    public float Open { get; init; }

    public float OpenFall { get; init; } = 0.2f;

    public float OpenRest { get; init; }

    /// <summary>How much the filter follows the note: 1 keeps the same overtones everywhere.</summary>
    public float Follow { get; init; } = 0.4f;

    public float LowCut { get; init; }

    /// <summary>A second, fixed resonance, as a throat or a body has: frequency and level.</summary>
    public float Formant { get; init; }

    public float FormantLevel { get; init; }

    public float Attack { get; init; } = 0.003f;

    public float Decay { get; init; } = 0.15f;

    public float Sustain { get; init; } = 0.8f;

    public float Release { get; init; } = 0.06f;

    /// <summary>Hundredths of a half tone; it sets in after a while, as singers do it.</summary>
    public float Vibrato { get; init; }

    public float VibratoHertz { get; init; } = 5.6f;

    public float VibratoDelay { get; init; } = 0.22f;

    /// <summary>Seconds that a joined note takes to slide in from the one before.</summary>
    public float Glide { get; init; }

    /// <summary>Half tones that a note comes from at its very start.</summary>
    public float Scoop { get; init; }

    /// <summary>How much softer soft notes are, 0 to 1.</summary>
    public float Touch { get; init; } = 0.5f;
}
