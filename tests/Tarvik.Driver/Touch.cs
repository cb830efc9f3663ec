using System.Numerics;
using Tarvik.Engine;

namespace Tarvik.Driver;

/// <summary>
/// Compares what is drawn at the robot and before it with what touches it: who is pushed by nothing, who flies through
/// something solid, who is hidden by it for longer than a blink, and who comes no farther.
/// </summary>
internal abstract class Touch
{
    /// <summary>Steps that nobody minds.</summary>
    private const int Blink = 12;

    /// <summary>Steps without getting on that anybody minds.</summary>
    private const int Patience = 120;

    /// <summary>So far round the robot shapes are looked at; the camera stands within it.</summary>
    private const float Reach = 160;

    private readonly DrawnShapes shapes = new();
    private readonly Dictionary<string, (int Since, int Last, int Times, float Worst, string Where)> running = [];
    private readonly List<(string What, int Length)> told = [];
    private int now;
    private Vector3 before;
    private float farthest;
    private int since;

    public static Touch Of(string scene) => scene == Tarvik1Scene.Name ? new Game1Touch() : new Game2Touch();

    /// <summary>The level is won, or its boss has come.</summary>
    public abstract bool IsOver { get; }

    /// <summary>Nobody watches: between levels, in films, on foot.</summary>
    protected abstract bool IsFlying { get; }

    protected abstract SceneObject Robot { get; }

    protected abstract SceneObject Eye { get; }

    protected abstract float Radius { get; }

    /// <summary>Between the robot's body and what pushes it, more than this is seen as air.</summary>
    protected abstract float Air { get; }

    /// <summary>From there on nothing is cleared out of the camera's way to the robot.</summary>
    protected virtual Vector3 SeenFrom => Eye.Position;

    /// <summary>What pushed or stopped it in this step, or null.</summary>
    protected abstract string? Pushed();

    protected abstract string Where { get; }

    /// <summary>Along the course.</summary>
    protected abstract float Distance { get; }

    protected abstract bool IsSolid(SceneObject thing);

    /// <summary>Once a step, after it.</summary>
    public void Look()
    {
        now++;
        string? pushed = Pushed();
        if (!IsFlying)
        {
            before = default;
            since = now;
            farthest = 0;
            return;
        }
        var place = Robot.Position;
        shapes.LookRound(place, Reach, IsSolid);
        if (pushed != null)
        {
            float gap = shapes.Gap(place, Reach);
            if (gap > Radius + Air) Note("PUSHED BY NOTHING", pushed, gap - Radius);
        }
        if (before != default && Vector3.Distance(before, place) < Reach && shapes.Between(before, place) is { } crossed)
            Note("THROUGH", crossed, 0);
        if (shapes.Between(SeenFrom, place, Eye.GetComponent<Camera>()!.Subject == Robot) is { } hiding) Note("HIDDEN", hiding, 0);
        before = place;
        if (Distance > farthest) (farthest, since) = (Distance, now);
        else if (now > since + Patience) Note("HELD", pushed ?? "nothing", 0);
        foreach (var (what, event_) in running.ToArray())
        {
            if (event_.Last < now - Blink) End(what);
        }
    }

    public void Tell()
    {
        foreach (string what in running.Keys.ToArray()) End(what);
        Console.WriteLine(
            $"{told.Count} places; {string.Join(", ", told.GroupBy(one => one.What).Select(kind => $"{kind.Key} {kind.Count()}"))}");
    }

    private void Note(string what, string thing, float size)
    {
        string name = $"{what} {thing}";
        var known = running.GetValueOrDefault(name, (now, now, 0, 0, Where));
        running[name] = (known.Item1, now, known.Item3 + 1, MathF.Max(known.Item4, size), known.Item5);
    }

    private void End(string what)
    {
        running.Remove(what, out var one);
        if (what.StartsWith("HIDDEN", StringComparison.Ordinal) && one.Times <= Blink) return;
        told.Add((what.StartsWith('P') ? "pushed by nothing" : what.StartsWith('T') ? "through" : what.StartsWith("HE", StringComparison.Ordinal) ? "held" : "hidden", one.Times));
        Console.WriteLine(
            $"{one.Since,6}  {one.Where}  {what} for {one.Times / 60f:F2} s{(one.Worst > 0 ? $", {one.Worst:F0} away" : "")}");
    }
}
