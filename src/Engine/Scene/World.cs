namespace Tarvik.Engine;

/// <summary>Everything that exists in the running scene, and the one method that advances it.</summary>
public static class World
{
    private static readonly List<SceneObject> RootList = [];
    private static readonly List<SceneObject> DoomedObjects = [];
    private static readonly List<Component> DoomedComponents = [];
    private static readonly CallbackList Starters = new();
    private static readonly CallbackList Steppers = new();
    private static readonly CallbackList LateSteppers = new();
    private static bool somethingDied;

    public static ItemList<SceneObject> Roots => new(RootList);

    /// <summary>While set, classes that stop in a pause get no callbacks, and nobody hears of touches.</summary>
    public static bool IsPaused { get; set; }

    /// <summary>Counts objects and components made and destroyed: steps in which it stands still leave no garbage.</summary>
    public static long Changes { get; private set; }

    internal static RoutineList Routines { get; } = new();

    /// <summary>One step of play: the whole frame, in its fixed order.</summary>
    public static void Step()
    {
        Scenes.IsFresh = false;
        Clock.Advance();
        Graphics.BeginStep();
        Devices.Sample();
        Canvas.StepPointers();
        if (!IsPaused) Triggers.Pass();
        Starters.Start(IsPaused);
        Steppers.Call(late: false, IsPaused);
        Routines.Step();
        ClipPlayer.StepAll();
        ParticleSystem.StepAll();
        LateSteppers.Call(late: true, IsPaused);
        TrailRenderer.StepAll();
        AudioSource.StepAll();
        RemoveDoomed();
        Graphics.TestVisibility();
        Scenes.ChangeIfAsked();
    }

    /// <summary>The first active object of that name in the whole scene, or null.</summary>
    public static SceneObject? Find(string name)
    {
        for (int i = 0; i < RootList.Count; i++)
        {
            if (FindActive(RootList[i], name) is { } found) return found;
        }
        return null;
    }

    /// <summary>The first component of that type on an active object, or null.</summary>
    public static T? FindComponent<T>() where T : Component
    {
        for (int i = 0; i < RootList.Count; i++)
        {
            if (RootList[i].IsActive && RootList[i].GetComponentInChildren<T>() is { } found) return found;
        }
        return null;
    }

    /// <summary>Destroys every object but those that survive scene changes.</summary>
    public static void Clear(bool survivorsToo = false)
    {
        for (int i = RootList.Count - 1; i >= 0; i--)
        {
            // A destroyed object may take others with it.
            if (i < RootList.Count && (survivorsToo || !RootList[i].SurvivesScenes)) RootList[i].DestroyAtOnce();
        }
        RemoveDoomed();
        Triggers.Forget();
        ParticleSystem.ForgetSeeds();
        IsPaused = false;
        Clock.TimeScale = 1;
    }

    internal static void AddRoot(SceneObject root) => RootList.Add(root);

    internal static void RemoveRoot(SceneObject root) => RootList.Remove(root);

    internal static void Schedule(Component component)
    {
        var place = StepOrder.Of(component.GetType());
        if ((component.Calls & Component.Callbacks.Start) != 0) Starters.Add(place.Step, component, place.StopsInPause);
        if ((component.Calls & (Component.Callbacks.Step | Component.Callbacks.Start)) != 0)
            Steppers.Add(place.Step, component, place.StopsInPause);
        if ((component.Calls & Component.Callbacks.LateStep) != 0) LateSteppers.Add(place.Late, component, place.StopsInPause);
    }

    internal static void MarkForDestruction(SceneObject doomed)
    {
        if (!doomed.IsAlive) return;
        DoomedObjects.Add(doomed);
        Silence(doomed);
    }

    internal static void MarkForDestruction(Component doomed)
    {
        if (!doomed.IsAlive) return;
        doomed.IsAlive = false;
        DoomedComponents.Add(doomed);
    }

    internal static void NoteBirth() => Changes++;

    internal static void NoteDeath()
    {
        somethingDied = true;
        Changes++;
    }

    /// <summary>What is marked gets no further callback but that of its destruction.</summary>
    private static void Silence(SceneObject doomed)
    {
        doomed.IsAlive = false;
        for (int i = 0; i < doomed.Components.Count; i++) doomed.Components[i].IsAlive = false;
        for (int i = 0; i < doomed.Children.Count; i++) Silence(doomed.Children[i]);
    }

    private static void RemoveDoomed()
    {
        if (DoomedObjects.Count > 0 || DoomedComponents.Count > 0)
        {
            // Objects that go may still doom others.
            for (int c = 0, o = 0; c < DoomedComponents.Count || o < DoomedObjects.Count;)
            {
                if (c < DoomedComponents.Count) DoomedComponents[c++].DestroyAtOnce();
                else DoomedObjects[o++].DestroyAtOnce();
            }
            DoomedComponents.Clear();
            DoomedObjects.Clear();
            somethingDied = true;
        }
        if (!somethingDied) return;
        somethingDied = false;
        Starters.RemoveDead();
        Steppers.RemoveDead();
        LateSteppers.RemoveDead();
    }

    private static SceneObject? FindActive(SceneObject from, string name)
    {
        if (!from.IsActive) return null;
        if (from.Name == name) return from;
        for (int i = 0; i < from.Children.Count; i++)
        {
            if (FindActive(from.Children[i], name) is { } found) return found;
        }
        return null;
    }
}
