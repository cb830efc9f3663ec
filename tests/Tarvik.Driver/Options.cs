/*
 * Turns the command line into one object that outsiders can read but whose properties they can't
 * set. Read takes the words from a queue one after another, and each option pulls as many further
 * words as it needs. Single values are overwritten when an option comes again, while shots,
 * prints, watches and changes add up. A missing value, an unknown option or a missing scene ends
 * in an ArgumentException, a malformed number in the exception of the parser.
 */
using System.Globalization;
using System.Numerics;

namespace Tarvik.Driver;

/// <summary>What a run is told on the command line.</summary>
internal sealed record Options
{
    public string Scene { get; private set; } = "";

    /// <summary>
    /// Null when not given, which differs from a level 0 that was asked for.
    /// </summary>
    public int? Level { get; private set; }

    public string? Phase { get; private set; }

    /// <summary>Where on a course the robot starts, in percent.</summary>
    public int From { get; private set; }

    public int Steps { get; private set; } = 600;

    public string Hands { get; private set; } = "";

    public bool Autopilot { get; private set; }

    /// <summary>The autopilot plays no better than a person.</summary>
    public bool Person { get; private set; }

    /// <summary>The person knows what comes where it has been lost before.</summary>
    public bool Learns { get; private set; }

    /// <summary>The autopilot shoots only at whoever bars the way.</summary>
    public bool Peaceful { get; private set; }

    /// <summary>Tells who hits the robot and whether that could be seen coming, and when there was nothing to do.</summary>
    public bool Fair { get; private set; }

    /// <summary>Tells what pushes the robot unseen, what it flies through and what hides it.</summary>
    public bool Touch { get; private set; }

    /// <summary>Where the autopilot flies, from -1 to 1 across and up.</summary>
    public Vector2? Edge { get; private set; }

    public List<(int Step, string File)> Shots { get; } = [];

    public (int Every, string File)? Sheet { get; private set; }

    /// <summary>The same, taken whenever a state has grown by so much.</summary>
    public (string Name, int Every, string File)? Tour { get; private set; }

    /// <summary>Where pictures of all scripted cameras go.</summary>
    public string? Cameras { get; private set; }

    public string? Sound { get; private set; }

    public (int Width, int Height) Size { get; private set; } = (640, 400);

    public bool Low { get; private set; }

    public List<string> Prints { get; } = [];

    public List<string> Watches { get; } = [];

    /// <summary>
    /// In the order of the command line, not sorted by step; what comes from --set has step 0.
    /// </summary>
    public List<(int Step, string Name, string Value)> Changes { get; } = [];

    public uint Seed { get; private set; } = 20261;

    public bool Twice { get; private set; }

    public static Options Read(string[] args)
    {
        var o = new Options();
        var words = new Queue<string>(args);
        // Takes the next word whatever it looks like: "--keys --low" makes "--low" the hands and
        // leaves Low false.
        string Next() => words.TryDequeue(out string? word) ? word : throw new ArgumentException("Something is missing at the end.");
        // Read with the invariant culture, as are the fractions below, so that a command means the
        // same on every machine.
        int Number() => int.Parse(Next(), CultureInfo.InvariantCulture);
        while (words.TryDequeue(out string? word))
        {
            switch (word)
            {
                case "--level":
                    o.Level = Number();
                    break;
                case "--from":
                    o.From = Number();
                    break;
                case "--phase":
                    o.Phase = Next();
                    break;
                case "--steps":
                    o.Steps = Number();
                    break;
                case "--input":
                    // The file is read at once, so a missing one stops the run here. It fills the
                    // same property as --keys, and the later of the two wins.
                    o.Hands = File.ReadAllText(Next());
                    break;
                case "--keys":
                    o.Hands = Next();
                    break;
                case "--autopilot":
                    o.Autopilot = true;
                    break;
                case "--person":
                    // A person is a kind of autopilot, so this option switches on both and
                    // --autopilot needn't be given too.
                    o.Autopilot = o.Person = true;
                    break;
                case "--learns":
                    // Implies --person and with it the autopilot; --peaceful below implies only
                    // the autopilot.
                    o.Autopilot = o.Person = o.Learns = true;
                    break;
                case "--peaceful":
                    o.Autopilot = o.Peaceful = true;
                    break;
                case "--fair":
                    o.Fair = true;
                    break;
                case "--touch":
                    o.Touch = true;
                    break;
                case "--edge":
                    // Across comes first, then up: "0.5,-1" becomes X 0.5 and Y -1. Without a
                    // comma there is no second part, and the index throws.
                    string[] parts = Next().Split(',');
                    o.Edge = new Vector2(
                        float.Parse(parts[0], CultureInfo.InvariantCulture), float.Parse(parts[1], CultureInfo.InvariantCulture));
                    break;
                case "--shot":
                    // C# evaluates a tuple from left to right, so the step must stand before the
                    // file on the command line. The sheet and the tour rely on the same order.
                    o.Shots.Add((Number(), Next()));
                    break;
                case "--sheet":
                    o.Sheet = (Number(), Next());
                    break;
                case "--tour":
                    o.Tour = (Next(), Number(), Next());
                    break;
                case "--cameras":
                    o.Cameras = Next();
                    break;
                case "--sound":
                    o.Sound = Next();
                    break;
                case "--size":
                    // Width and height with a small x between them, as in "640x400".
                    string[] sides = Next().Split('x');
                    o.Size = (int.Parse(sides[0], CultureInfo.InvariantCulture), int.Parse(sides[1], CultureInfo.InvariantCulture));
                    break;
                case "--low":
                    o.Low = true;
                    break;
                case "--print":
                    o.Prints.Add(Next());
                    break;
                case "--watch":
                    o.Watches.Add(Next());
                    break;
                case "--set":
                    // The same as --set-at with step 0, which leaves out the number.
                    o.AddChange(0, Next());
                    break;
                case "--set-at":
                    o.AddChange(Number(), Next());
                    break;
                case "--seed":
                    o.Seed = (uint)Number();
                    break;
                case "--twice":
                    o.Twice = true;
                    break;
                default:
                    // The one word without an option before it is the scene. A second such word is
                    // refused with the same message as an unknown option.
                    if (word.StartsWith('-') || o.Scene != "") throw new ArgumentException($"\"{word}\" is not an option.");
                    o.Scene = word;
                    break;
            }
        }
        // Checked only after all words are read, because the scene may stand anywhere among the
        // options.
        return o.Scene == "" ? throw new ArgumentException("Which scene?") : o;
    }

    private void AddChange(int step, string text)
    {
        // Split at the first equals sign, so the value may hold more of them: "a=b=c" sets a to
        // "b=c".
        int equals = text.IndexOf('=');
        if (equals < 0) throw new ArgumentException($"\"{text}\" has no =.");
        Changes.Add((step, text[..equals], text[(equals + 1)..]));
    }
}
