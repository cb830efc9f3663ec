/*
 * Checks when Assets lets go of loaded content and how Scenes moves from one scene to the next.
 * The constructor fills a store in a temporary folder with three small entries, and Dispose puts
 * the former store back. Weak references show whether content is still held by somebody other than
 * the test.
 */
using System.Runtime.CompilerServices;
using Tarvik.Engine;

namespace Tarvik.Tests;

public sealed class ScenesTests : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory().FullName;
    private readonly ContentStore before = Assets.Store;

    public ScenesTests()
    {
        World.Clear(survivorsToo: true);
        var store = new ContentStore(folder);
        foreach (string name in new[] { "used", "unused", "level" })
        {
            store.Add(ContentKind.Bytes, name, $"aa{name}");
            store.Save($"aa{name}", new byte[100]);
        }
        Assets.Store = store;
    }

    public void Dispose()
    {
        Assets.Store = before;
        World.Clear(survivorsToo: true);
        Directory.Delete(folder, recursive: true);
    }

    /// <summary>
    /// The array is loaded in a method of its own that isn't inlined, so no local or temporary of
    /// the test keeps it alive.
    /// </summary>
    [MethodImpl(MethodImplOptions.NoInlining)]
    private static WeakReference Load(string name) => new(Assets.Bytes(name));

    [Fact]
    public void OnlyWhatSomebodyUsesOutlivesARelease()
    {
        byte[] used = Assets.Bytes("used");
        var unused = Load("unused");
        Assets.ReleaseUnused();
        Assert.False(unused.IsAlive);
        Assert.Same(used, Assets.Bytes("used"));
    }

    [Fact]
    public void ALoadedSceneWaitsForItsLeaveAndKeepsWhatItLoaded()
    {
        WeakReference? level = null;
        int built = 0;
        Scenes.Register("test next", new SceneRecipe(load => { level = Load("level"); load.Progress = 1; }, () => built++));
        Scenes.Register("test last", new SceneRecipe(_ => { }, () => { }));
        new SceneObject("old");
        new SceneObject("lasting") { SurvivesScenes = true };
        var load = Scenes.LoadAsync("test next");
        SpinWait.SpinUntil(() => load.Progress > 0.8f, 5000);
        // Whoever asks in the same step must see it loading, or the fade-out is left out.
        Assert.InRange(load.Progress, 0.8f, 0.895f);
        Assets.ReleaseUnused();
        SpinWait.SpinUntil(() => { World.Step(); return load.Progress == 0.9f; }, 5000);
        World.Step();
        // The recipe has reported 1, yet progress stands at 0.9, nothing is built and both old
        // roots remain until activation is allowed.
        Assert.Equal((0.9f, 0, 2), (load.Progress, built, World.Roots.Count));

        load.AllowActivation = true;
        World.Step();
        Assert.Equal((1f, 1, "lasting"), (load.Progress, built, World.Roots.Single().Name));
        Assets.ReleaseUnused();
        // The test has only a weak reference, so it is the running scene that keeps the level
        // alive.
        Assert.True(level!.IsAlive);

        Scenes.Load("test last");
        // The variable is shared with the lambdas above, one of them in a registered recipe, so a
        // load left in it could stay reachable and hold the level.
        load = null;
        World.Step();
        Assets.ReleaseUnused();
        Assert.False(level.IsAlive);
    }
}
