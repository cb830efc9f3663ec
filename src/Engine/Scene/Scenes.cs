using System.Collections.Concurrent;

namespace Tarvik.Engine;

/// <summary>How a scene comes to be.</summary>
/// <param name="Preload">Names of content to load beforehand; runs on worker threads, so it touches no scene objects.</param>
/// <param name="Build">Creates the scene's objects; runs between two steps.</param>
public sealed record SceneRecipe(Action<SceneLoad> Preload, Action Build);

/// <summary>A scene change on its way.</summary>
public sealed class SceneLoad
{
    private const float Ready = 0.9f;
    private volatile float progress;

    internal SceneLoad(string name) => Name = name;

    public string Name { get; }

    /// <summary>0 to 0.9 while loading; it stays at 0.9 until activation is allowed.</summary>
    public float Progress
    {
        get => IsDone ? 1 : progress;
        set => progress = Math.Clamp(value, 0, Ready - 0.01f);
    }

    /// <summary>True once the new scene has taken over.</summary>
    public bool IsDone { get; internal set; }

    public bool AllowActivation { get; set; }

    /// <summary>What went wrong while loading; the host shows it and ends the application.</summary>
    public Exception? Fault { get; internal set; }

    internal Task? Work { get; set; }

    /// <summary>Comes at the end of a step, so that whoever asks for a scene always sees it loading first.</summary>
    internal void BecomeReady() => progress = Ready;

    /// <summary>What was loaded meanwhile. The scene keeps it for as long as it lasts.</summary>
    internal ConcurrentBag<object> Kept { get; } = [];
}

/// <summary>The scenes by name, and the change from one to the next at the end of a step.</summary>
public static class Scenes
{
    private static readonly Dictionary<string, SceneRecipe> Recipes = [];
    private static SceneLoad? next;

    /// <summary>Nobody reads it: what was loaded for the running scene must only not be given up while it lasts.</summary>
    private static ConcurrentBag<object> kept = [];

    public static string Current { get; private set; } = "";

    public static bool IsChanging => next != null;

    /// <summary>The scene has been built and has not stepped yet: nothing of it should be shown.</summary>
    public static bool IsFresh { get; internal set; }

    /// <summary>All that can be loaded.</summary>
    public static IReadOnlyCollection<string> Names => Recipes.Keys;

    public static void Register(string name, SceneRecipe recipe) => Recipes[name] = recipe;

    /// <summary>Changes to another scene at the end of this step; the caller's step goes on.</summary>
    public static void Load(string name)
    {
        var load = new SceneLoad(name) { AllowActivation = true };
        var recipe = Recipe(name);
        next = load;
        recipe.Preload(load);
    }

    /// <summary>Loads in the background while the old scene runs on; the change waits until it is allowed.</summary>
    public static SceneLoad LoadAsync(string name)
    {
        var load = new SceneLoad(name);
        var recipe = Recipe(name);
        next = load;
        load.Work = Task.Run(() => recipe.Preload(load));
        return load;
    }

    internal static void Keep(object loaded) => next?.Kept.Add(loaded);

    internal static void ChangeIfAsked()
    {
        if (next is not { } load) return;
        if (load.Work is { IsCompleted: false }) return;
        if (load.Work is { IsFaulted: true })
        {
            load.Fault = load.Work.Exception!.GetBaseException();
            next = null;
            throw new ContentException($"The scene \"{load.Name}\" cannot be loaded: {load.Fault.Message}");
        }
        load.BecomeReady();
        if (!load.AllowActivation) return;
        next = null;
        kept = load.Kept;
        World.Clear();
        // The plain look is one game's option, which the others' players couldn't take back.
        RenderSettings.HighQuality = true;
        Current = load.Name;
        Recipe(load.Name).Build();
        load.IsDone = true;
        IsFresh = true;
        Assets.ReleaseUnused();
    }

    private static SceneRecipe Recipe(string name) =>
        Recipes.TryGetValue(name, out var recipe) ? recipe : throw new ArgumentException($"There is no scene named \"{name}\".");
}
