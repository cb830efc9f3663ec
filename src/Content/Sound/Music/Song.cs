namespace Tarvik.Content;

/// <summary>A piece of music as its author wrote it: a form with chords, and what each player does in each section.</summary>
public sealed class Song
{
    public string Title { get; set; } = "";

    public float BeatsPerMinute { get; set; } = 150;

    /// <summary>Places for notes in a beat of the tempo.</summary>
    public int BeatSteps { get; set; } = 4;

    /// <summary>Lengths in steps of what a bar stresses: four beats as a rule, 6 4 4 for seven eighths.</summary>
    public int[] Stresses { get; set; } = [4, 4, 4, 4];

    /// <summary>Places for notes in a bar: 16, or 12 for a swinging rhythm, or what its metre asks for.</summary>
    public int Steps => Stresses.Sum();

    public Key Key { get; set; } = new(0, [0, 2, 4, 5, 7, 9, 11]);

    /// <summary>A loop leads from its last bar back to the first; other pieces end and ring out.</summary>
    public bool Loops { get; set; } = true;

    /// <summary>Seconds that a piece rings on after its last bar.</summary>
    public float Tail { get; set; } = 2.5f;

    public float LoudnessTarget { get; set; } = -16;

    /// <summary>Seconds between which the game needs the piece to end; zeros if it does not care.</summary>
    public (float Least, float Most) Lasts { get; set; }

    public Dictionary<string, SongSection> Sections { get; } = [];

    public List<SongSection> Order { get; } = [];

    public List<SongPart> Parts { get; } = [];

    public int Bars => Order.Sum(section => section.Chords.Count);

    public double StepSeconds => 60 / (double)BeatsPerMinute / BeatSteps;

    /// <summary>Sample at which a step of the whole piece begins.</summary>
    public int SampleAt(double step) => (int)Math.Round(step * StepSeconds * Signal.Rate);
}

/// <summary>A stretch of the form.</summary>
/// <param name="Shift">Half tones that the whole section lies above the key.</param>
/// <param name="Chords">One for each bar.</param>
public sealed record SongSection(string Name, int Shift, List<Chord> Chords)
{
    /// <summary>The last section of a loop: after it comes the beginning again.</summary>
    private const string Closing = "close";

    /// <summary>Bars in which the band's last stroke rings.</summary>
    public const int RingingBars = 2;

    /// <summary>
    /// How loud the kinds of sections are, in dB from their start to their end, so that a chorus has something to rise above.
    /// </summary>
    private static readonly Dictionary<string, (float From, float To)> Levels = new()
    {
        ["intro"] = (-2, -1),
        ["verse"] = (-2, -1.5f),
        ["lift"] = (-2, -0.5f),
        ["break"] = (-4.5f, -4),
        ["build"] = (-4, 0),
        [Closing] = (-1, -3),
    };

    /// <summary>Its name without a number: "verse" for "verse2".</summary>
    public string Kind { get; } = Name.TrimEnd("0123456789".ToCharArray());

    public bool Closes => Kind == Closing;

    /// <summary>In dB, from its start to its end.</summary>
    public (float From, float To) Level => Levels.GetValueOrDefault(Kind);
}

/// <summary>One player: an instrument or a drum, its place in the mix, and its lines by section.</summary>
public sealed class SongPart(string name, Options options)
{
    /// <summary>The line for sections that have none of their own.</summary>
    public const string Elsewhere = "*";

    public string Name => name;

    public Options Options { get; set; } = options;

    public Dictionary<string, SongLine> Lines { get; } = [];

    public bool IsDrum => Options.Has("drum");

    /// <summary>What it is in the mix: the table of levels knows roles.</summary>
    public string Role => Options.Text("role", Options.Text("drum", Options.Text("patch", "lead")));

    /// <summary>The line for "verse2" is that of "verse2", else that of "verse", else that for everywhere.</summary>
    public SongLine? LineIn(SongSection section) =>
        Lines.GetValueOrDefault(section.Name) ?? Lines.GetValueOrDefault(section.Kind) ?? Lines.GetValueOrDefault(Elsewhere);
}

/// <summary>What a player does in one section: bars of one character a step, played round and round, and changes of sound.</summary>
public sealed record SongLine(IReadOnlyList<string> Bars, Options Options);
