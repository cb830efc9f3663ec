/*
 * Checks that components in a template wake only when the whole object is built and stands in its
 * final place. Eye writes down in Awake what it can see of its root, position, turn and cannon;
 * the tests register templates, instantiate them and compare that note.
 */
using System.Numerics;
using Tarvik.Engine;

namespace Tarvik.Tests;

public sealed class TemplatesTests : IDisposable
{
    public TemplatesTests() => World.Clear(survivorsToo: true);

    public void Dispose() => World.Clear(survivorsToo: true);

    private sealed class Eye : Component
    {
        public string Seen = "";

        protected override void Awake() =>
            Seen = $"{Object.Root.Name} {Object.Position} {MathF.Round(Object.Euler.Y)} {Object.Find("cannon")?.GetComponent<BoxCollider>()?.WorldCenter}";
    }

    /// <summary>Scenery measures its height and turrets their aim when they wake; both belong to the place where they stand.</summary>
    [Fact]
    public void ComponentsWakeWhereTheirObjectStandsWithAllItsParts()
    {
        Templates.Register("turret", () =>
        {
            var made = new SceneObject("anything");
            made.AddComponent<Eye>();
            // The cannon is added after the Eye, so an Eye that woke as soon as it was added would
            // find none.
            new SceneObject("cannon", made) { LocalPosition = new Vector3(0, 5, 10) }.AddComponent<BoxCollider>();
            return made;
        });
        var turret = Templates.Instantiate("turret", new Vector3(100, 20, 3000), Maths.Euler(0, 90, 0))!;
        // The name comes from the registration, not from the object. A turn of 90 degrees swings
        // the cannon's (0, 5, 10) to (10, 5, 0), which gives (110, 25, 3000).
        Assert.Equal($"turret(Clone) {new Vector3(100, 20, 3000)} 90 {new Vector3(110, 25, 3000)}", turret.GetComponent<Eye>()!.Seen);
    }

    [Fact]
    public void TemplatesWithinTemplatesWakeOnceAndInPlace()
    {
        Templates.Register("gun", () =>
        {
            var made = new SceneObject("gun");
            made.AddComponent<Eye>();
            return made;
        });
        Templates.Register("ship", () =>
        {
            var made = new SceneObject("ship");
            Templates.Instantiate("gun")!.SetParent(made, keepWorldPose: false);
            return made;
        });
        var ship = Templates.Instantiate("ship", new Vector3(0, 0, 700))!;
        // An Eye that woke inside the inner Instantiate would name the gun as its root and stand
        // at the origin. The note ends in a space because there is no cannon.
        Assert.Equal($"ship(Clone) {new Vector3(0, 0, 700)} 0 ", ship.GetComponentInChildren<Eye>()!.Seen);
    }
}
