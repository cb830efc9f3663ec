using System.Numerics;
using Tarvik.Content;
using Tarvik.Engine;

namespace Tarvik.Tests.Game1;

/// <summary>What is seen must not stand where the robot may fly, unless the course has an obstacle there.</summary>
public class CorridorTests
{
    /// <summary>Things may reach so far into the corridor: its edge is kept from the robot.</summary>
    private const float Leeway = 12;

    /// <summary>Low things lie under the lowest flight.</summary>
    private const float LowestFlight = 10;

    [Theory]
    [InlineData("course1bprefab", 0)]
    [InlineData("course6prefab", 5)]
    public void SceneryLeavesTheWayFree(string model, int level)
    {
        var catalog = new ContentCatalog();
        new CityModels().Register(catalog);
        new FortressModels().Register(catalog);
        var room = (ModelData)catalog.Find(ContentKind.Model, model)!.Make.DynamicInvoke()!;
        var course = CourseModule.All[level];
        // Beyond it the fight is fought from a circle.
        float end = course.Arena!.Value.Pivot.Z - course.Arena.Value.Radius;
        var faults = new SortedSet<string>();
        foreach (var node in room.Nodes)
        {
            if (node.Mesh == null) continue;
            var stand = Matrix4x4.CreateScale(node.Scale) * Matrix4x4.CreateFromQuaternion(node.Rotation)
                * Matrix4x4.CreateTranslation(node.Position);
            foreach (var part in node.Mesh.Parts)
            {
                if (part.Kind is SurfaceKind.Glow or SurfaceKind.Water) continue;
                for (int i = part.Start; i < part.Start + part.Count; i += 3)
                {
                    Vector3 Corner(int k) => Vector3.Transform(node.Mesh.Vertices[node.Mesh.Indices[i + k]].Position, stand);
                    foreach (var point in Over(Corner(0), Corner(1), Corner(2)))
                    {
                        if (point.Z > 0 && point.Z < end && IsInTheWay(course, point)) faults.Add($"z {point.Z / 50:F0} x 50: {point}");
                    }
                }
            }
        }
        Assert.Empty(faults);
    }

    private static bool IsInTheWay(Course course, Vector3 point)
    {
        var section = course.SectionAt(point.Z);
        if (point.X < section.Left + Leeway || point.X > section.Right - Leeway || point.Y > section.Top - Leeway) return false;
        if (point.Y < course.GroundAt(point.X, point.Z) + LowestFlight + Leeway) return false;
        return !Array.Exists(course.Obstacles, o => MathF.Abs(o.From.Z - point.Z) < 60 && o.DistanceTo(point) < Leeway / 2);
    }

    /// <summary>Points all over a triangle, some twenty units apart.</summary>
    private static IEnumerable<Vector3> Over(Vector3 a, Vector3 b, Vector3 c)
    {
        float longest = MathF.Max(Vector3.Distance(a, b), MathF.Max(Vector3.Distance(b, c), Vector3.Distance(c, a)));
        int steps = Math.Clamp((int)(longest / 20), 1, 30);
        for (int u = 0; u <= steps; u++)
        {
            for (int v = 0; u + v <= steps; v++) yield return a + ((b - a) * u + (c - a) * v) / steps;
        }
    }
}
