namespace Tarvik.Engine;

/// <summary>Components in the order of their places, and within one place in the order in which they were added.</summary>
internal sealed class CallbackList
{
    private readonly SortedList<int, Bucket> buckets = [];

    private sealed class Bucket
    {
        public readonly List<Component> Components = [];
        public readonly List<bool> StopsInPause = [];
    }

    public void Add(int place, Component component, bool stopsInPause)
    {
        if (!buckets.TryGetValue(place, out var bucket)) buckets.Add(place, bucket = new Bucket());
        bucket.Components.Add(component);
        bucket.StopsInPause.Add(stopsInPause);
    }

    /// <summary>First calls of all that have never had one, then they leave the list. Those that sleep wait.</summary>
    public void Start(bool paused)
    {
        for (int b = 0; b < buckets.Count; b++)
        {
            var bucket = buckets.Values[b];
            int place = buckets.Keys[b];
            int kept = 0;
            for (int i = 0; i < bucket.Components.Count; i++)
            {
                var component = bucket.Components[i];
                if (component.IsActive && !component.Started && !(paused && bucket.StopsInPause[i])) Begin(component);
                if (component.Started || !component.IsAlive) continue;
                bucket.Components[kept] = component;
                bucket.StopsInPause[kept++] = bucket.StopsInPause[i];
            }
            bucket.Components.RemoveRange(kept, bucket.Components.Count - kept);
            bucket.StopsInPause.RemoveRange(kept, bucket.StopsInPause.Count - kept);
            while (buckets.Keys[b] != place) b++;
        }
    }

    /// <summary>
    /// Calls all that are active; what is added meanwhile in a later place, or later in the same one, still gets its turn.
    /// </summary>
    public void Call(bool late, bool paused)
    {
        for (int b = 0; b < buckets.Count; b++)
        {
            var bucket = buckets.Values[b];
            int place = buckets.Keys[b];
            for (int i = 0; i < bucket.Components.Count; i++)
            {
                var component = bucket.Components[i];
                if (!component.IsActive || (paused && bucket.StopsInPause[i])) continue;
                if (late)
                {
                    component.LateStep();
                    continue;
                }
                if (!component.Started)
                {
                    Begin(component);
                    if (!component.IsActive) continue;
                }
                if ((component.Calls & Component.Callbacks.Step) != 0) component.Step();
            }
            // A component with an earlier place may have opened a new bucket in front of this one.
            while (buckets.Keys[b] != place) b++;
        }
    }

    private static void Begin(Component component)
    {
        component.Started = true;
        component.Start();
    }

    public void RemoveDead()
    {
        for (int b = 0; b < buckets.Count; b++)
        {
            var bucket = buckets.Values[b];
            int kept = 0;
            for (int i = 0; i < bucket.Components.Count; i++)
            {
                if (!bucket.Components[i].IsAlive) continue;
                bucket.Components[kept] = bucket.Components[i];
                bucket.StopsInPause[kept++] = bucket.StopsInPause[i];
            }
            bucket.Components.RemoveRange(kept, bucket.Components.Count - kept);
            bucket.StopsInPause.RemoveRange(kept, bucket.StopsInPause.Count - kept);
        }
    }
}
