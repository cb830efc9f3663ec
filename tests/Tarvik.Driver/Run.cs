/*
 * Steps a Stage until the wanted number of steps is done, the app wants to quit, or one of the
 * observers is over. After each step the watched states, the observers, the sound and the pictures
 * get their turn, in that order. What they gather is written after the loop, and then a hash of
 * the whole end state is taken. With Twice a fresh Stage runs the same options again, and the two
 * hashes decide the exit code.
 */
using System.Diagnostics;
using Tarvik.Engine;

namespace Tarvik.Driver;

/// <summary>The command "run".</summary>
internal static class Run
{
    /// <summary>Levels fade in for so many steps.</summary>
    private const int FirstOfTour = 300;

    public static int Start(Options options)
    {
        // First it measures how long the scene takes to stand; after the restart it measures the
        // steps.
        var clock = Stopwatch.StartNew();
        var stage = new Stage(options);
        Console.WriteLine($"{options.Scene} stands after {clock.Elapsed.TotalSeconds:F2} s");
        clock.Restart();
        var pictures = new TimeSpan();
        var sheet = new List<TextureData>();
        var tour = new List<TextureData>();
        // The value that the toured state must reach for the next picture.
        int next = 0;
        using var recorder = options.Sound == null ? null : new SoundRecorder();
        var fairness = options.Fair ? Fairness.Of(options.Scene) : null;
        var touch = options.Touch ? Touch.Of(options.Scene) : null;
        var cameras = options.Cameras == null ? null : new ScriptedCameras(options.Cameras, () => Picture(options));
        string[] watched = new string[options.Watches.Count];
        // An observer that wasn't asked for is null, and null passes these patterns, so it never
        // ends the loop.
        while (stage.Steps < options.Steps && !App.WantsToQuit && fairness is not { IsOver: true } && touch is not { IsOver: true })
        {
            // Scenes begin in the full look.
            if (options.Low) RenderSettings.HighQuality = false;
            // Steps counts up in here, so the first picture that can be asked for is that of step
            // 1.
            stage.Step();
            Watch(options, stage.Steps, watched);
            fairness?.Look();
            touch?.Look();
            // Sound and pictures are timed apart and taken off below, so that the speed told at
            // the end is that of the steps, the watching and the observers.
            var before = clock.Elapsed;
            recorder?.RecordStep();
            cameras?.Look(stage.Steps);
            foreach (var (step, file) in options.Shots)
            {
                if (step == stage.Steps) Save(Picture(options), file);
            }
            if (options.Sheet is { } s && stage.Steps % s.Every == 0) sheet.Add(Picture(options));
            // A state that is missing or no whole number doesn't parse and simply gives no
            // picture.
            if (options.Tour is { } t && stage.Steps >= FirstOfTour && int.TryParse(Look(t.Name), out int place) && place >= next)
            {
                tour.Add(Picture(options));
                // The next multiple above the place: with 10 for Every, 37 leads to 40. A leap
                // from 37 to 62 gives one picture, not three, and then waits for 70.
                next = (place / t.Every + 1) * t.Every;
            }
            pictures += clock.Elapsed - before;
        }
        double seconds = (clock.Elapsed - pictures).TotalSeconds;
        if (options.Sheet is { } asked && sheet.Count > 0) Save(ContactSheet.Of(sheet), asked.File);
        if (options.Tour is { } made && tour.Count > 0) Save(ContactSheet.Of(tour), made.File);
        // A shot that still runs when the steps are used up gets its sheet only through this call.
        cameras?.Finish();
        recorder?.Save(options.Sound!);
        fairness?.Tell();
        touch?.Tell();
        // Unlike a watched state, a wrong name here isn't caught: it ends the command with exit
        // code 1.
        foreach (string name in options.Prints) Console.WriteLine($"{name} = {State.Read(name)}");
        // Has to come before the world is cleared, or there would be nothing left to compare.
        ulong hash = StateHash.Compute();
        // Sixty steps are a second of play: 600 steps in 2 s are 600 / 60 / 2 = 5 times as fast.
        Console.WriteLine(
            $"{stage.Steps} steps in {seconds:F2} s, {stage.Steps / 60.0 / seconds:F0} times as fast as played; state {hash:x16}");
        World.Clear(survivorsToo: true);
        return options.Twice ? RunAgain(options, hash) : 0;
    }

    /// <summary>
    /// Prints a state only when its text differs from the last one. The array starts with nulls, so
    /// the first step prints each state once.
    /// </summary>
    private static void Watch(Options options, int step, string[] last)
    {
        for (int i = 0; i < last.Length; i++)
        {
            string now = Look(options.Watches[i]);
            if (now == last[i]) continue;
            Console.WriteLine($"{step,6}  {options.Watches[i]} = {now}");
            last[i] = now;
        }
    }

    /// <summary>What stands in a place may change its kind while the game runs.</summary>
    private static string Look(string name)
    {
        // The error's text stands in for the value, so a watch on an object that appears later
        // says so once and goes on.
        try
        {
            return State.Read(name);
        }
        catch (ArgumentException e)
        {
            return e.Message;
        }
    }

    private static TextureData Picture(Options options) => PictureMaker.Capture(options.Size.Width, options.Size.Height, !options.Low);

    private static void Save(TextureData picture, string file)
    {
        PictureMaker.Save(picture, file);
        Console.WriteLine($"picture {file}");
    }

    /// <summary>Levels and screens don't remember what ran before them.</summary>
    private static int RunAgain(Options options, ulong hash)
    {
        // Only steps, without sound or pictures. If taking those had changed the state in the
        // first run, the hashes would differ too.
        var stage = new Stage(options);
        while (stage.Steps < options.Steps && !App.WantsToQuit) stage.Step();
        bool same = StateHash.Compute() == hash;
        World.Clear(survivorsToo: true);
        Console.WriteLine(same ? "the second run ended alike" : "THE SECOND RUN ENDED DIFFERENTLY");
        return same ? 0 : 1;
    }
}
