/*
 * Sends a point to the screen and back through a turned and tilted camera, in perspective and
 * flat, and expects it within 0.1 units of where it was.
 */
using System.Numerics;
using Tarvik.Engine;

namespace Tarvik.Tests;

public sealed class CameraTests : IDisposable
{
    public CameraTests() => World.Clear(survivorsToo: true);

    public void Dispose() => World.Clear(survivorsToo: true);

    /// <summary>Targets are chosen on the screen and hit in the world.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void PlacesOnTheScreenLeadBackToTheWorld(bool isFlat)
    {
        var made = new SceneObject("camera") { LocalPosition = new Vector3(300, 50, 9000), LocalRotation = Maths.Euler(12, 200, 30) };
        var camera = made.AddComponent(new Camera { Orthographic = isFlat, OrthographicSize = 80, FieldOfView = 41 });
        var place = new Vector3(270, 90, 8800);
        // The screen position has to carry the depth, too, since x and y alone give only a line of
        // sight.
        Assert.InRange(Vector3.Distance(place, camera.ScreenToWorld(camera.WorldToScreen(place))), 0, 0.1f);
    }
}
