using System.Diagnostics;
using System.Globalization;
using System.Numerics;
using Tarvik.Engine;

namespace Tarvik.Driver;

/// <summary>The command "bench": what the steps of a scene cost, against what they may cost.</summary>
internal static class Bench
{
    private const int WarmUp = 120;

    /// <summary>Steps between two pictures that are counted.</summary>
    private const int PictureEvery = 120;

    /// <summary>The same at the end of a course, and in films, which are short.</summary>
    private const int PictureOfEndEvery = 240, PictureOfFilmEvery = 20;

    /// <summary>What is drawn follows a change of the look within so many steps.</summary>
    private const int ToPlain = 30;

    /// <summary>The longest that a fight against a boss is watched.</summary>
    private const int LongestEnd = 9000;

    /// <summary>So many bytes in one step are no garbage of play: a level was lost and is being built anew.</summary>
    private const long ALevel = 1 << 20;

    /// <summary>How finely graphics cards draw edges at high quality; a processor would smooth them in the finished picture.</summary>
    private const int SamplesOfCards = 4;

    /// <summary>
    /// A pixel of light is read and written as four half floats, and with depth and textures moves some 30 bytes; a chip
    /// built into the processor shares 25 GB a second with it.
    /// </summary>
    private const double PixelsOfChip = 0.8e9;
    private const double MillisecondsOfLayer = 1920 * 1080 / PixelsOfChip * 1000;

    /// <summary>Has a run print its bare figures, for the table of all courses.</summary>
    private const string Bare = "--bare";

    private static readonly (string Scene, int Level)[] Courses =
    [
        (Tarvik1Scene.Name, 0), (Tarvik1Scene.Name, 1), (Tarvik1Scene.Name, 2), (Tarvik1Scene.Name, 3), (Tarvik1Scene.Name, 4), (Tarvik1Scene.Name, 5),
        (Tarvik2Scene.Name, 10), (Tarvik2Scene.Name, 20), (Tarvik2Scene.Name, 30), (Tarvik2Scene.Name, 40), (Tarvik2Scene.Name, 50),
        (Tarvik2Scene.Name, 0), (Tarvik2Scene.Name, 1), (Tarvik2Scene.Name, 2), (Tarvik2Scene.Name, 3),
    ];

    private static readonly Budget[] Budgets =
    [
        new("load, s", "load s", 3, "F1"),
        new("median of the busiest second, ms", "ms", 4, "F2"),
        new("longest step, ms", "longest", 1000 / 60.0, "F1"),
        new("steps that leave garbage", "garbage", 0),
        new("speed against play, times", "speed", 20, IsLeast: true),
        new("draws of a picture", "draws", 1000),
        new("triangles of a picture", "triangles", 300_000),
        new("full-screen passes", "passes", 8, "F2"),
        new("layers filled", "layers", 5, "F1"),
        // A chip that is too slow for it gets the plain look by itself.
        new("1080p on a built-in chip, about ms", "~ms", double.PositiveInfinity, "F1"),
        new("low quality: draws", "draws", 400),
        new("low quality: triangles", "triangles", 150_000),
        new("low quality: full-screen passes", "passes", 3, "F2"),
        new("low quality: layers filled", "layers", 3, "F1"),
        new("low quality: 1080p, about ms", "~ms", 16.6, "F1"),
    ];

    /// <param name="Short">Its name over a column.</param>
    private sealed record Budget(string What, string Short, double Limit, string Format = "F0", bool IsLeast = false)
    {
        public string Text(double value) => double.IsInfinity(value) ? "any" : value.ToString(Format, CultureInfo.InvariantCulture);

        public bool IsMet(double value) => IsLeast ? value >= Limit : value <= Limit;
    }

    /// <returns>1 if a budget is missed.</returns>
    public static int Start(string[] args)
    {
        if (args.Length == 0) return MeasureAll();
        bool isBare = args[^1] == Bare;
        var notes = new List<string>();
        double[] figures = Measure(Options.Read(isBare ? args[..^1] : args), notes);
        if (isBare)
        {
            Console.WriteLine(string.Join(' ', figures.Select(figure => figure.ToString("R", CultureInfo.InvariantCulture))));
            return 0;
        }
        Console.WriteLine($"{"",-34}{"is",12}{"may be",12}");
        foreach (var (budget, figure) in Budgets.Zip(figures))
            Console.WriteLine(
                $"{budget.What,-34}{budget.Text(figure),12}{budget.Text(budget.Limit),12}{(budget.IsMet(figure) ? "" : "   missed")}");
        foreach (string note in notes) Console.WriteLine($"  {note}");
        return Budgets.Zip(figures).All(pair => pair.First.IsMet(pair.Second)) ? 0 : 1;
    }

    /// <summary>Each course in a process of its own, as after the start of the game.</summary>
    private static int MeasureAll()
    {
        int missed = 0;
        Console.WriteLine($"{"",-56}{"high quality:",-45}low quality:");
        PrintRow("", Budgets.Select(budget => budget.Short));
        PrintRow("may be", Budgets.Select(budget => budget.Text(budget.Limit)));
        foreach (var (scene, level) in Courses)
        {
            double[] figures = MeasureApart(scene, level);
            PrintRow(
                $"{scene} {level}",
                Budgets.Zip(figures, (budget, figure) => budget.IsMet(figure) ? budget.Text(figure) : $"!{budget.Text(figure)}"));
            missed += Budgets.Zip(figures).Count(pair => !pair.First.IsMet(pair.Second));
        }
        Console.WriteLine(missed == 0 ? "All budgets are met." : $"Missed, marked by !: {missed}");
        return missed == 0 ? 0 : 1;
    }

    private static void PrintRow(string name, IEnumerable<string> cells) =>
        Console.WriteLine($"{name,-11}{string.Concat(cells.Select(cell => $"{cell,9}"))}");

    private static double[] MeasureApart(string scene, int level)
    {
        string program = Environment.ProcessPath!;
        var start = new ProcessStartInfo(program) { RedirectStandardOutput = true, RedirectStandardError = true };
        if (Path.GetFileNameWithoutExtension(program) == "dotnet") start.ArgumentList.Add(typeof(Bench).Assembly.Location);
        foreach (string word in (string[])["bench", scene, "--level", $"{level}", "--autopilot", "--steps", "6000", Bare])
            start.ArgumentList.Add(word);
        using var run = Process.Start(start)!;
        var notes = run.StandardError.ReadToEndAsync();
        string last = run.StandardOutput.ReadToEnd().TrimEnd().Split('\n')[^1];
        run.WaitForExit();
        if (run.ExitCode != 0) throw new IOException($"{scene}, level {level}, ended with {run.ExitCode}: {notes.Result}");
        return Array.ConvertAll(last.Split(' '), word => double.Parse(word, CultureInfo.InvariantCulture));
    }

    /// <summary>The figures in the order of the budgets.</summary>
    private static double[] Measure(Options options, List<string> notes)
    {
        var clock = Stopwatch.StartNew();
        var stage = new Stage(options);
        // The first steps build the level.
        for (int i = 0; i < WarmUp; i++) stage.Step();
        double load = clock.Elapsed.TotalSeconds;
        // As it is for whoever comes through the menus.
        GameSetup.CompileAhead().Wait();
        var costs = new double[options.Steps];
        double longest = 0;
        double lastCost = 0;
        // The first call leaves garbage.
        _ = OwnTime.Milliseconds;
        int longestAt = 0;
        if (PictureMaker.WhyNot == null)
        {
            PictureMaker.Capture(320, 200);
            GlRenderer.Current!.SamplesPerPixel = SamplesOfCards;
            GlRenderer.Current.MeasuresLayers = true;
        }
        var garbage = new List<(int Step, long Bytes)>(options.Steps);
        int changing = 0;
        var full = new PictureCost(IsHigh: true);
        var plain = new PictureCost(IsHigh: false);
        for (int i = 0; i < costs.Length; i++)
        {
            long changes = World.Changes;
            long before = GC.GetAllocatedBytesForCurrentThread();
            // What code asks for to be drawn is plainer in the plain look, so that picture needs steps of its own.
            RenderSettings.HighQuality = i % PictureEvery is 0 or > ToPlain;
            long files = Storage.Writes;
            double from = OwnTime.Milliseconds;
            stage.Step();
            costs[i] = OwnTime.Milliseconds - from;
            long bytes = GC.GetAllocatedBytesForCurrentThread() - before;
            // Before a level is built, what the last one needed is cleared away, in the dark as well.
            if (bytes < ALevel && lastCost > longest) (longest, longestAt) = (lastCost, stage.Steps - 1);
            lastCost = bytes < ALevel ? costs[i] : 0;
            // Game one makes and destroys scene objects in play, and may.
            bool makesObjects = changes != World.Changes;
            if (makesObjects) changing++;
            if (bytes is > 0 and < ALevel && files == Storage.Writes && !(makesObjects && options.Scene == Tarvik1Scene.Name)
                && !IsTableOfCasts(bytes))
            {
                garbage.Add((stage.Steps, bytes));
            }
            if (i % PictureEvery is not (0 or ToPlain) || PictureMaker.WhyNot != null) continue;
            (i % PictureEvery == 0 ? full : plain).Count(stage.Steps);
        }
        if (options.Autopilot && PictureMaker.WhyNot == null) CountEnd(stage, full, plain);
        double busiest = BusiestSecond(costs);
        double total = costs.Sum() / 1000;
        Array.Sort(costs);
        notes.Add(
            $"median step {costs[costs.Length / 2]:F2} ms, the longest was step {longestAt}; {changing} steps made or destroyed objects");
        notes.Add($"most triangles at step {full.Step}, in view then: {full.Heaviest}");
        notes.Add($"at low quality at step {plain.Step}: {plain.Heaviest}");
        notes.Add($"most layers at step {full.FullestStep}: {full.Fullest}");
        notes.Add($"at low quality at step {plain.FullestStep}: {plain.Fullest}");
        notes.AddRange(garbage.Take(5).Select(left => $"step {left.Step} leaves {left.Bytes} bytes"));
        World.Clear(survivorsToo: true);
        return
        [
            load, busiest, longest, garbage.Count, costs.Length / 60.0 / total,
            full.Draws, full.Triangles, full.Passes, full.Layers, full.Milliseconds,
            plain.Draws, plain.Triangles, plain.Passes, plain.Layers, plain.Milliseconds,
        ];
    }

    /// <summary>Pictures from shortly before the boss to the report: of landings, of the fight and of all films around it.</summary>
    private static void CountEnd(Stage stage, PictureCost full, PictureCost plain)
    {
        var pilot = stage.Pilot!;
        // Of a short course all has been seen.
        int from = Graphics.IsInPlay ? pilot.NearBoss : 0;
        // Game two builds the level anew for that.
        while (from > 0 && (!pilot.SkipTo(from) || !Graphics.IsInPlay)) stage.Step();
        for (int i = 0, next = 0; i < LongestEnd && Graphics.IsInPlay; i++)
        {
            stage.Step();
            if (i < next) continue;
            (RenderSettings.HighQuality ? full : plain).Count(stage.Steps);
            RenderSettings.HighQuality = !RenderSettings.HighQuality;
            next = i + (pilot.SeesFilm ? PictureOfFilmEvery : PictureOfEndEvery);
        }
    }

    /// <summary>.NET remembers which casts work, and doubles that table when it is full: 24 bytes for each of 2^n + 1.</summary>
    private static bool IsTableOfCasts(long bytes) =>
        bytes >= 3096 && (bytes - 24) % 24 == 0 && BitOperations.IsPow2((bytes - 24) / 24 - 1);

    private static double BusiestSecond(double[] costs)
    {
        double worst = 0;
        for (int from = 0; from + 60 <= costs.Length; from += 30)
        {
            var second = costs[from..(from + 60)];
            Array.Sort(second);
            worst = Math.Max(worst, second[30]);
        }
        return worst;
    }

    /// <summary>The most that a picture of one quality needed.</summary>
    private sealed record PictureCost(bool IsHigh)
    {
        public int Draws { get; private set; }

        public int Triangles { get; private set; }

        public float Passes { get; private set; }

        public float Layers { get; private set; }

        /// <summary>What the dearest picture takes a chip that is built into the processor, by the pixels that it fills.</summary>
        public double Milliseconds { get; private set; }

        /// <summary>When most was painted over, and by what.</summary>
        public int FullestStep { get; private set; }

        public string Fullest { get; private set; } = "";

        /// <summary>When there were most triangles.</summary>
        public int Step { get; private set; }

        /// <summary>What stood in view at that moment, by the triangles of its full meshes.</summary>
        public string Heaviest { get; private set; } = "";

        public void Count(int step)
        {
            // Of a scene that is held, only the first picture is dear, and a player sees it before anything stands in front.
            if (Graphics.HoldsScene) PictureMaker.Capture(320, 200, IsHigh);
            PictureMaker.Capture(320, 200, IsHigh);
            float layers = RenderStats.Layers.Values.Sum();
            if (layers > Layers)
            {
                Layers = layers;
                FullestStep = step;
                Fullest = string.Join(
                    ", ",
                    RenderStats.Layers.OrderByDescending(layer => layer.Value).Take(8).Select(layer => $"{layer.Key} {layer.Value:F2}"));
            }
            if (RenderStats.Triangles > Triangles)
            {
                Step = step;
                Heaviest = NameHeaviest();
            }
            Milliseconds = Math.Max(Milliseconds, (layers + RenderStats.FullScreenPasses) * MillisecondsOfLayer);
            Draws = Math.Max(Draws, RenderStats.Draws);
            Triangles = Math.Max(Triangles, RenderStats.Triangles);
            Passes = Math.Max(Passes, RenderStats.FullScreenPasses);
        }

        private static string NameHeaviest()
        {
            var things = Graphics.Renderers.OfType<MeshRenderer>().Where(r => r.IsVisible)
                .Select(r => (r.Object.Root.Name, Indices: r.Mesh.Data.Indices.Length))
                .Concat(Graphics.Requests.Where(r => r.Geometry is Mesh).Select(r => ($"asked for on layer {r.Layer}", ((Mesh)r.Geometry).Data.Indices.Length)));
            var kinds = things.GroupBy(thing => thing.Item1)
                .Select(kind => (kind.Key, Parts: kind.Count(), Triangles: kind.Sum(thing => thing.Item2) / 3));
            return string.Join(
                ", ",
                kinds.OrderByDescending(kind => kind.Triangles).Take(5)
                .Select(kind => $"{kind.Key} {kind.Triangles} ({kind.Parts} parts)"));
        }
    }
}
