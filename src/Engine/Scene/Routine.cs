namespace Tarvik.Engine;

/// <summary>A piece of work that runs over several steps.</summary>
public sealed class Routine
{
    internal Routine(Component owner, IEnumerator<float> parts)
    {
        Owner = owner;
        Parts = parts;
    }

    internal Component Owner { get; }

    internal IEnumerator<float> Parts { get; }

    /// <summary>Unscaled seconds until the next part.</summary>
    internal float Wait { get; set; }

    internal long StartedAt { get; } = Clock.Steps;

    public bool IsRunning { get; internal set; } = true;

    public void Stop() => IsRunning = false;
}

/// <summary>All running routines; they advance after the per-step callbacks.</summary>
public sealed class RoutineList
{
    private readonly List<Routine> running = [];

    internal Routine Start(Component owner, IEnumerator<float> parts)
    {
        var routine = new Routine(owner, parts);
        Advance(routine);
        if (routine.IsRunning) running.Add(routine);
        return routine;
    }

    internal void Step()
    {
        for (int i = 0; i < running.Count; i++)
        {
            var routine = running[i];
            if (!routine.Owner.IsAlive) routine.IsRunning = false;
            if (!routine.IsRunning || routine.StartedAt == Clock.Steps || !routine.Owner.Object.IsActive) continue;
            routine.Wait -= Clock.StepSeconds;
            // Half a step of tolerance: 0.1 s is six steps, whatever the rounding says.
            if (routine.Wait < Clock.StepSeconds / 2) Advance(routine);
        }
        running.RemoveAll(static r => !r.IsRunning);
    }

    private static void Advance(Routine routine)
    {
        if (routine.Parts.MoveNext()) routine.Wait = routine.Parts.Current;
        else routine.IsRunning = false;
    }
}
