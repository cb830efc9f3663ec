/*
 * Times World.Step and mass switching of objects in a large scene, and checks that destruction can
 * spread from one object to the next. The constructor places 700 turning actors with five drawn
 * parts each, 200 buildings and 50 swept shots, on two layers that are made to meet. Fastest runs
 * an action many times and returns the best time, which the tests hold against a limit in
 * milliseconds. World and Triggers are static, so Dispose empties the one and parts the layers in
 * the other.
 */
using System.Diagnostics;
using System.Numerics;
using Tarvik.Engine;
using Xunit.Abstractions;

namespace Tarvik.Tests;

/// <summary>A level's worth of placed objects, colliders and shots must cost a small part of the 4 ms that a step has.</summary>
public sealed class CrowdTests : IDisposable
{
    private const int Scenery = 28;
    private const int Shots = 29;
    private const int Placed = 700;
    private readonly List<SceneObject> placed = [];
    private readonly ITestOutputHelper output;

    private sealed class Actor : Component
    {
        public int Touches;

        /// <summary>
        /// Turning in every step gives the engine changed transforms to deal with, so the timing
        /// doesn't measure a scene at rest.
        /// </summary>
        protected override void Step() => Object.LocalRotation = Maths.Euler(0, Clock.Steps % 360, 0);

        protected override void OnTriggerEnter(Collider own, Collider other) => Touches++;
    }

    private sealed class Flight : Component
    {
        /// <summary>
        /// A shot flies 60 a step and jumps back by 60000 once it is past that, so the shots keep
        /// passing the scenery however many steps are timed.
        /// </summary>
        protected override void Step() => Object.LocalPosition += new Vector3(0, 0, Object.LocalPosition.Z > 60000 ? -60000 : 60);
    }

    public CrowdTests(ITestOutputHelper output)
    {
        this.output = output;
        World.Clear(survivorsToo: true);
        Triggers.LetMeet(Scenery, Shots);
        new SceneObject("camera").AddComponent(new Camera { Far = 16000 });
        var corner = new Vertex { Position = new Vector3(40, 0, 0) };
        var mesh = new Mesh(
            new MeshData(
                [corner, corner with { Position = new Vector3(0, 40, 0) }, corner with { Position = new Vector3(0, 0, 40) }], [0, 1, 2],
                [new SubMesh(0, 3, SurfaceKind.Solid)]));
        for (int i = 0; i < Placed; i++)
        {
            // Seven lanes, 300 apart from -900 to 900. The shots use the same lanes, so they run
            // into what is placed there.
            var made = Add("placed", Scenery, i % 7 * 300 - 900, i * 80, new SphereCollider { Radius = 120 });
            made.AddComponent<Actor>();
            for (int part = 0; part < 5; part++) new SceneObject("part", made).AddComponent(new MeshRenderer(mesh));
            placed.Add(made);
        }
        for (int i = 0; i < 200; i++)
            Add("building", Scenery, i % 7 * 300 - 900, i * 280, new SphereCollider { Radius = 120 }).AddComponent(new MeshRenderer(mesh));
        for (int i = 0; i < 50; i++)
            Add("shot", Shots, i % 7 * 300 - 900, i * 900, new SphereCollider { Radius = 10, IsSwept = true }).AddComponent<Flight>();
    }

    private static SceneObject Add(string name, int layer, float x, float z, Collider collider)
    {
        var made = new SceneObject(name) { Layer = layer, LocalPosition = new Vector3(x, 0, z) };
        made.AddComponent(collider);
        return made;
    }

    public void Dispose()
    {
        World.Clear(survivorsToo: true);
        Triggers.LetMeet(Scenery, Shots, false);
    }

    /// <summary>The shortest of several times: others use the machine as well.</summary>
    private double Fastest(string what, int times, Action act, Action? between = null)
    {
        double best = double.MaxValue;
        for (int i = 0; i < times; i++)
        {
            long from = Stopwatch.GetTimestamp();
            act();
            best = Math.Min(best, Stopwatch.GetElapsedTime(from).TotalMilliseconds);
            // This runs after the time was taken, so undoing the action doesn't count.
            between?.Invoke();
        }
        output.WriteLine($"{what}: {best:F3} ms");
        return best;
    }

    [Fact]
    public void AStepOfALargeLevelIsShort()
    {
        for (int i = 0; i < Placed; i++) placed[i].SetActive(i < 60);
        World.Step();
        // 60 placed objects that are still on, 200 buildings and 50 shots.
        Assert.Equal(310, Triggers.Count);
        Assert.InRange(Fastest("step", 6000, World.Step), 0, 0.4);
        // Without touches the time above would say little, since the shots would have met nothing.
        Assert.True(placed.Sum(o => o.GetComponent<Actor>()!.Touches) > 20);
    }

    /// <summary>After a checkpoint everything behind it goes at once, in no order that suits the engine.</summary>
    [Fact]
    public void AWholeLevelFallsAsleepAndWakesWithinAStep()
    {
        void SetAll(bool active)
        {
            // 397 and 700 have no common factor, so the index runs through all objects once, in
            // the scattered order 0, 397, 94, 491 and so on.
            for (int i = 0; i < Placed; i++) placed[i * 397 % Placed].SetActive(active);
            World.Step();
        }
        double asleep = Fastest("asleep", 200, () => SetAll(false), () => SetAll(true));
        // The last run left all objects awake; the first timed waking needs them asleep.
        SetAll(false);
        double awake = Fastest("awake", 200, () => SetAll(true), () => SetAll(false));
        Assert.InRange(asleep, 0, 4);
        Assert.InRange(awake, 0, 4);
    }

    [Fact]
    public void WhoGoesMayTakeOthersAlong()
    {
        World.Clear(survivorsToo: true);
        var last = new SceneObject("last");
        var middle = new SceneObject("middle");
        middle.AddComponent(new Leader { Follower = last });
        // Destroying the first sets off a chain through OnDestroy: first takes middle, and middle
        // takes last. One step must be enough for all of it.
        new SceneObject("first").AddComponent(new Leader { Follower = middle }).Object.Destroy();
        World.Step();
        Assert.False(middle.IsAlive || last.IsAlive);
    }

    private sealed class Leader : Component
    {
        public required SceneObject Follower;

        protected override void OnDestroy() => Follower.Destroy();
    }
}
