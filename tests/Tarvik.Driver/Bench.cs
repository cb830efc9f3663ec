using System.Diagnostics;
using Tarvik.Engine;

namespace Tarvik.Driver;

/// <summary>The command "bench": what the steps of a scene cost, against what they may cost.</summary>
internal static class Bench
{
    private const int WarmUp = 120;

    /// <summary>Steps between two pictures that are counted.</summary>
    private const int PictureEvery = 90;

    public static int Start(Options options)
    {
        var clock = Stopwatch.StartNew();
        var stage = new Stage(options);
        // The first steps build the level.
        for (int i = 0; i < WarmUp; i++) stage.Step();
        double load = clock.Elapsed.TotalSeconds;
        var costs = new double[options.Steps];
        var garbage = new List<(int Step, long Bytes)>();
        int changing = 0;
        var full = new PictureCost(IsHigh: true);
        var plain = new PictureCost(IsHigh: false);
        for (int i = 0; i < costs.Length; i++)
        {
            long changes = World.Changes;
            long before = GC.GetAllocatedBytesForCurrentThread();
            // What code asks for to be drawn is plainer in the plain look, so that picture needs a step of its own.
            RenderSettings.HighQuality = i % PictureEvery != 1;
            long from = Stopwatch.GetTimestamp();
            stage.Step();
            costs[i] = Stopwatch.GetElapsedTime(from).TotalMilliseconds;
            long bytes = GC.GetAllocatedBytesForCurrentThread() - before;
            if (changes != World.Changes) changing++;
            else if (bytes > 0) garbage.Add((stage.Steps, bytes));
            if (i % PictureEvery > 1 || PictureMaker.WhyNot != null) continue;
            (i % PictureEvery == 0 ? full : plain).Count(stage.Steps);
        }
        double busiest = BusiestSecond(costs);
        double total = costs.Sum() / 1000;
        Array.Sort(costs);
        bool all = true;
        Console.WriteLine($"{options.Scene}{(options.Level is { } level ? $", level {level}" : "")}: {costs.Length} steps after {WarmUp}");
        Console.WriteLine($"{"",-34}{"is",12}{"may be",12}");
        Row("load, s", load, 3);
        Row("median step, ms", costs[costs.Length / 2], 4);
        Row("median of the busiest second, ms", busiest, 4);
        Row("worst step, ms", costs[^1], double.NaN);
        Row("steps that make or destroy", changing, options.Scene == "tarvik2" ? 0 : double.NaN);
        Row("other steps that allocate", garbage.Count, 0);
        Row("speed against play, times", costs.Length / 60.0 / total, 20, atLeast: true);
        Row("draws of a picture", full.Draws, 1000);
        Row("triangles of a picture", full.Triangles, 300_000);
        Row("full-screen passes", full.Passes, 8);
        Row("low quality: draws", plain.Draws, 400);
        Row("low quality: triangles", plain.Triangles, 150_000);
        Row("low quality: full-screen passes", plain.Passes, 3.2);
        Console.WriteLine($"  most triangles at step {full.Step}, in view then: {full.Heaviest}");
        Console.WriteLine($"  at low quality at step {plain.Step}: {plain.Heaviest}");
        foreach (var (step, bytes) in garbage.Take(5)) Console.WriteLine($"  step {step} leaves {bytes} bytes");
        stage.End();
        return all ? 0 : 1;

        void Row(string what, double value, double limit, bool atLeast = false)
        {
            bool good = double.IsNaN(limit) || (atLeast ? value >= limit : value <= limit);
            all &= good;
            Console.WriteLine($"{what,-34}{value,12:F2}{(double.IsNaN(limit) ? "" : $"{limit:0.#}"),12}{(good ? "" : "   too much")}");
        }
    }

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

        /// <summary>When there were most triangles.</summary>
        public int Step { get; private set; }

        /// <summary>What stood in view at that moment, by the triangles of its full meshes.</summary>
        public string Heaviest { get; private set; } = "";

        public void Count(int step)
        {
            // The games' graphics option switches more than the renderer: the glow on the finished picture goes with it.
            var glow = Graphics.Cameras.Select(camera => camera.Object.GetComponent<OstrelBloomScript>()).FirstOrDefault(effect => effect != null);
            bool glows = glow?.Enabled ?? false;
            if (glow != null) glow.Enabled &= IsHigh;
            PictureMaker.Capture(320, 200, IsHigh);
            if (glow != null) glow.Enabled = glows;
            if (RenderStats.Triangles > Triangles)
            {
                Step = step;
                Heaviest = NameHeaviest();
            }
            Draws = Math.Max(Draws, RenderStats.Draws);
            Triangles = Math.Max(Triangles, RenderStats.Triangles);
            Passes = Math.Max(Passes, RenderStats.FullScreenPasses);
        }

        private static string NameHeaviest()
        {
            var things = Graphics.Renderers.OfType<MeshRenderer>().Where(r => r.IsVisible).Select(r => (r.Object.Root.Name, Indices: r.Mesh.Data.Indices.Length))
                .Concat(Graphics.Requests.Where(r => r.Geometry is Mesh).Select(r => ($"asked for on layer {r.Layer}", ((Mesh)r.Geometry).Data.Indices.Length)));
            var kinds = things.GroupBy(thing => thing.Item1).Select(kind => (kind.Key, Parts: kind.Count(), Triangles: kind.Sum(thing => thing.Item2) / 3));
            return string.Join(", ", kinds.OrderByDescending(kind => kind.Triangles).Take(5).Select(kind => $"{kind.Key} {kind.Triangles} ({kind.Parts} parts)"));
        }
    }
}
