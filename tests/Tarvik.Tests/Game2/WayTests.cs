using System.Numerics;
using Tarvik.Engine;

namespace Tarvik.Tests.Game2;

public class WayTests
{
    /// <summary>Houses may reach into the edge of the way, and a road may cross it on pillars; nothing stands in the middle of it.</summary>
    [Fact]
    public void NoHouseStandsInTheWayThroughTheCity()
    {
        PlayScene.Start(10);
        PlayScene.Step(300);
        var path = new MovementPathData();
        GameController.TheHeroScript!.CopyPathData(ref path);
        var table = GameController.CurrentStaticAndDynamic!;
        int[] places = GameController.StaticAndDynamicReferenceIndex!;
        var inTheWay = new SortedSet<string>();
        for (int p = 0; p <= 980; p += 2)
        {
            GameController.pathManager!.CalculatePathPlaneAtPathPercentage(ref path, p / 1000f, 0);
            for (int row = 0; row < places.Length; row++)
            {
                if (table[row].startingPercentage * 1000 > p || table[row].endingPercentage * 1000 < p) continue;
                var thing = GameController.DynamicObject[places[row]]!;
                if (thing.GetComponent<BuildingScript>() == null || thing.Name.StartsWith("Highway", StringComparison.Ordinal)) continue;
                if (thing.Components.OfType<BoxCollider>().Any(box => Holds(box.WorldBounds, path.pathPlane))) inTheWay.Add($"{thing.Name} of row {row} at {p}");
            }
        }
        Assert.Empty(inTheWay);
        TestStorage.Forget();
    }

    private static bool Holds(in Bounds box, in MovementPathPlane plane)
    {
        for (float aside = -0.5f; aside <= 0.5f; aside += 0.25f)
        {
            var place = plane.planeCenter + Vector3.Transform(new Vector3(aside * plane.radiusX, 0, 0), plane.localToWorldRotation);
            var off = Vector3.Abs(place - box.Center) - box.Extents;
            if (MathF.Max(off.X, MathF.Max(off.Y, off.Z)) < 0) return true;
        }
        return false;
    }
}
