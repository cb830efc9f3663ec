/*
 * Checks which colliders touch, who is told of it and in what order. Make gives an object a
 * collider and an Ear, and the ears write what they hear into one shared list. Step empties that
 * list, runs one World.Step and returns the entries joined in order, so a test can compare a whole
 * pass as a string. The layers Shot and Target meet for the length of a test; Dispose parts them
 * again because Triggers is static.
 */
using System.Numerics;
using Tarvik.Engine;

namespace Tarvik.Tests;

public sealed class TriggersTests : IDisposable
{
    private const int Shot = 30;
    private const int Target = 31;
    private readonly List<string> heard = [];

    private sealed class Ear(List<string> heard) : Component
    {
        public Action? OnEnter { get; init; }

        protected override void OnTriggerEnter(Collider own, Collider other)
        {
            heard.Add($"{Object.Name} enters {other.Object.Name}");
            // The handler runs after the entry was written, so what it switches off can't change
            // the order of this line.
            OnEnter?.Invoke();
        }

        protected override void OnTriggerStay(Collider own, Collider other) => heard.Add($"{Object.Name} stays {other.Object.Name}");
    }

    public TriggersTests()
    {
        World.Clear(survivorsToo: true);
        Triggers.LetMeet(Shot, Target);
    }

    public void Dispose()
    {
        World.Clear(survivorsToo: true);
        Triggers.LetMeet(Shot, Target, false);
    }

    private SceneObject Make(string name, int layer, Vector3 position, Collider collider, Action? onEnter = null)
    {
        var made = new SceneObject(name) { Layer = layer, LocalPosition = position };
        made.AddComponent(collider);
        made.AddComponent(new Ear(heard) { OnEnter = onEnter });
        return made;
    }

    private string Step()
    {
        heard.Clear();
        World.Step();
        return string.Join(", ", heard);
    }

    /// <summary>A ball of 2 at 10, and a plank across the way at 30, turned so that its end reaches into it.</summary>
    [Theory]
    [InlineData(0, 0, 20, true)]
    [InlineData(3, 0, 20, false)]
    [InlineData(0, 9, 20, false)]
    [InlineData(0, 0, 9, false)]
    [InlineData(3, 20, 40, true)]
    [InlineData(7, 20, 40, false)]
    [InlineData(3, 20, 27, false)]
    public void WhatLiesBetweenTwoPlacesHidesOneFromTheOther(float x, float from, float to, bool isHidden)
    {
        Make("ball", Target, new Vector3(0, 0, 10), new SphereCollider { Radius = 2 });
        // A collider that holds one end of the line hides nothing. The ball covers z 8 to 12, so
        // lines that end or start at 9 are open. At x = 3 the turned plank covers about 26.3 to
        // 27.7, so a line to 40 is blocked and one to 27 is not.
        Make("plank", Target, new Vector3(0, 0, 30), new BoxCollider { Size = new Vector3(12, 2, 1) }).Rotation = Maths.Euler(0, 45, 0);
        Step();
        Assert.Equal(isHidden, Triggers.IsBetween(new Vector3(x, 0, from), new Vector3(x, 0, to), Target));
        // Both things are on the target layer, so asking for the other layer finds nothing in the
        // way.
        Assert.False(Triggers.IsBetween(new Vector3(x, 0, from), new Vector3(x, 0, to), Shot));
    }

    [Fact]
    public void EnterComesOncePerTouchAndStayInEveryPass()
    {
        // The higher layer was made first, and still hears last.
        var target = Make("target", Target, Vector3.Zero, new SphereCollider { Radius = 2 });
        var shot = Make("shot", Shot, new Vector3(0, 0, 9), new SphereCollider { Radius = 1 });
        Make("bystander", Shot, new Vector3(0, 0, 9), new SphereCollider { Radius = 1 });
        const string Enter = "shot enters target, target enters shot, shot stays target, target stays shot";
        const string Stay = "shot stays target, target stays shot";
        Assert.Equal("", Step());
        // The distance is now 3, exactly the sum of the radii 2 and 1, and that counts as
        // touching.
        shot.Position = new Vector3(0, 0, 3);
        Assert.Equal(Enter, Step());
        Assert.Equal(Stay, Step());

        // A pooled object that went away and came back between two passes touches anew.
        shot.SetActive(false);
        shot.SetActive(true);
        Assert.Equal(Enter, Step());
        var sphere = shot.GetComponent<SphereCollider>()!;
        // A collider that is no trigger drops its touches, so switching it back brings a new enter
        // and not just a stay.
        sphere.IsTrigger = false;
        Assert.Equal("", Step());
        sphere.IsTrigger = true;
        Assert.Equal(Enter, Step());
        sphere.Radius = 0.5f;
        Assert.Equal("", Step());
        // The smaller shot needs 2.5 and stands at 3. A sphere grows with the largest axis of its
        // scale, even one across the way: 2 × 1.5 + 0.5 = 3.5 reaches it.
        target.LocalScale = new Vector3(1, 1.5f, 1);
        Assert.Equal(Enter, Step());
    }

    [Fact]
    public void ACollidersObjectAndItsRootHearButNothingBetweenThem()
    {
        var root = new SceneObject("root") { LocalPosition = new Vector3(0, 0, 100) };
        var middle = new SceneObject("middle", root);
        var part = new SceneObject("part", middle) { Layer = Target };
        part.AddComponent<SphereCollider>();
        foreach (var o in new[] { root, middle, part }) o.AddComponent(new Ear(heard));
        new SceneObject("shot") { Layer = Shot, LocalPosition = new Vector3(0, 0, 101) }.AddComponent<SphereCollider>();
        // The middle object has an Ear as well but is missing here: events go to the collider's
        // own object and then to its root.
        Assert.Equal("part enters shot, root enters shot, part stays shot, root stays shot", Step());
    }

    [Fact]
    public void WhatAHandlerSwitchesOffTouchesNothingElseInThatPass()
    {
        SceneObject? rock = null;
        Make("first", Shot, Vector3.Zero, new SphereCollider(), () => rock!.SetActive(false));
        Make("second", Shot, Vector3.Zero, new SphereCollider());
        rock = Make("rock", Target, Vector3.Zero, new BoxCollider());
        // The pair at hand is finished for the one that switched the rock off, so its stay still
        // comes. The rock hears nothing more, and the second shot no longer finds it.
        Assert.Equal("first enters rock, first stays rock", Step());
    }

    [Theory]
    [InlineData(true, "missile enters wall")]
    [InlineData(false, "")]
    public void SweptCollidersDoNotJumpOverThinThings(bool isSwept, string expected)
    {
        Make("wall", Target, new Vector3(0, 0, 50), new BoxCollider { Size = new Vector3(20, 20, 1) });
        var missile = Make("missile", Shot, Vector3.Zero, new SphereCollider { IsSwept = isSwept });
        Assert.Equal("", Step());
        missile.Position = new Vector3(0, 0, 100);
        Assert.StartsWith(expected, Step());
        // Every string starts with an empty one, so the check above proves nothing for the
        // collider that isn't swept; this one demands silence there.
        Assert.Equal(expected == "", heard.Count == 0);

        // One that is shot again from elsewhere did not fly there.
        missile.SetActive(false);
        missile.Position = Vector3.Zero;
        missile.SetActive(true);
        // Coming back from 100 to 0 would cross the wall too, but switching off forgets the old
        // place, so no path is swept.
        Assert.Equal("", Step());
    }

    /// <summary>A box of 4 × 2 × 2, turned about z, against others.</summary>
    [Theory]
    [InlineData("sphere at its end", 0, 2.9f, 0, 0, true, false)]
    [InlineData("sphere past its end", 0, 3.1f, 0, 0, false, false)]
    [InlineData("sphere off its corner", 0, 2.8f, 1.8f, 0, false, false)]
    [InlineData("sphere, turned away", 90, 2.9f, 0, 0, false, false)]
    [InlineData("sphere, turned toward", 90, 0, 2.9f, 0, true, false)]
    [InlineData("box at its end", 0, 2.9f, 0, 0, true, true)]
    [InlineData("box, turned away", 90, 2.9f, 0, 0, false, true)]
    [InlineData("box at a slanted side", 45, 2.5f, -1.2f, 0, false, true)]
    [InlineData("box on a slanted side", 45, 2, -1, 0, true, true)]
    public void ShapesTouchAsTheyAreTurned(string what, float angle, float x, float y, float z, bool touches, bool isBox)
    {
        var box = Make("box", Target, new Vector3(500, -20, 7000), new BoxCollider { Size = new Vector3(4, 2, 2) });
        box.Rotation = Maths.Euler(0, 0, angle);
        // The slanted rows need the box's own axes. At (2.5, -1.2) the centres are 2.62 apart
        // across the slanted side, and the boxes reach 1 + 1.41 = 2.41, so they miss although
        // their upright bounds overlap. At (2, -1) it is 2.12, and they touch.
        Make("other", Shot, box.Position + new Vector3(x, y, z), isBox ? new BoxCollider { Size = new Vector3(2) } : new SphereCollider());
        Assert.True(touches == (Step() != ""), what);
    }

    [Fact]
    public void AFullSceneLeavesNoGarbage()
    {
        // Neighbours in a run of seven are 10 and 20 apart, about 22.4, within the 24 of two
        // radii. They are on different layers, so the passes have real touches to handle.
        for (int i = 0; i < 600; i++)
            Make($"{i}", i % 2 == 0 ? Shot : Target, new Vector3(i % 7 * 10, 0, i * 20), new SphereCollider { Radius = 12 });
        var quiet = new List<Ear>();
        foreach (var root in World.Roots) quiet.Add(root.GetComponent<Ear>()!);
        // The ears build strings, which would count as garbage. They are gathered first so that
        // nothing is destroyed while World.Roots is being walked.
        foreach (var ear in quiet) ear.DestroyAtOnce();
        // These steps let buffers grow to their lasting size before the count begins.
        for (int i = 0; i < 30; i++) World.Step();
        long before = GC.GetAllocatedBytesForCurrentThread();
        for (int i = 0; i < 10; i++) World.Step();
        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - before);
    }
}
