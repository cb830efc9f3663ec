/*
 * Compares the built models of two courses with the shapes that the flight is reckoned by, in both
 * directions. Surface turns a model into points in the world; one test looks for points in the
 * open way that no obstacle accounts for, the other for obstacles that have no points near them.
 */
using System.Numerics;
using Tarvik.Content;
using Tarvik.Engine;

namespace Tarvik.Tests.Game1;

/// <summary>What is seen of a course must fit what one flies by.</summary>
public class PlaceTests
{
    /// <summary>
    /// Built once, when a test first asks for it, and then shared by all cases.
    /// </summary>
    private static readonly Lazy<ContentStore> Built = new(static () => BuiltContent.Of("course4bprefab", "course5prefab"));

    public static TheoryData<int, string> Places => new() { { 3, "course4bprefab" }, { 4, "course5prefab" } };

    /// <summary>Corners and middles of all solid triangles that stand still.</summary>
    private static List<Vector3> Surface(string name)
    {
        var model = ContentFile.ReadModel(Built.Value.Read(ContentKind.Model, name));
        // Nodes moved by a clip are left out, as their place in the model is not where they stay.
        var moving = model.Clips.SelectMany(c => c.Tracks).Select(t => t.Node).ToHashSet();
        var points = new List<Vector3>();
        foreach (var node in model.Nodes)
        {
            if (node.Mesh is not { } mesh || moving.Contains(node.Name)) continue;
            Vector3 At(int i) => Vector3.Transform(mesh.Vertices[mesh.Indices[i]].Position * node.Scale, node.Rotation) + node.Position;
            foreach (var part in mesh.Parts.Where(p => p.Kind == SurfaceKind.Solid))
            {
                for (int i = part.Start; i < part.Start + part.Count; i += 3)
                {
                    Vector3 a = At(i), b = At(i + 1), c = At(i + 2);
                    // The middle is added because a large triangle can reach into the way while
                    // its corners lie outside.
                    points.AddRange([a, b, c, (a + b + c) / 3]);
                }
            }
        }
        return points;
    }

    [Theory]
    [MemberData(nameof(Places))]
    public void NothingIsInTheWayButObstacles(int level, string name)
    {
        var course = CourseModule.All[level];
        var solid = course.Obstacles.Concat(course.Landmarks).ToArray();
        // The fourth course ends with a dive.
        float end = level == 3 ? 6150 : course.Length;
        var faults = new HashSet<string>();
        foreach (var p in Surface(name))
        {
            if (p.Z < 0 || p.Z > end) continue;
            var section = course.SectionAt(p.Z);
            // Margins let walls and ground be uneven: with the left side at -100, a point counts
            // only from X above -84, and it must be more than 20 over the ground.
            bool isInside = p.X > section.Left + 16 && p.X < section.Right - 16 && p.Y < section.Top - 14
                && p.Y > course.GroundAt(p.X, p.Z) + 20;
            // A point less than 16 from an obstacle or landmark belongs to it. Rounding to whole
            // units makes close neighbours give the same text, which the set keeps once.
            if (isInside && !solid.Any(o => o.DistanceTo(p) < 16))
                faults.Add($"{p.X - section.Center.X:F0} beside the line at {p.Z:F0}, {p.Y - section.Bottom:F0} high");
        }
        Assert.Empty(faults.Take(20));
    }

    [Theory]
    [MemberData(nameof(Places))]
    public void EveryObstacleIsSeen(int level, string name)
    {
        var course = CourseModule.All[level];
        var surface = Surface(name);
        foreach (var obstacle in course.Obstacles.Concat(course.Landmarks))
        {
            // Points on either side of the obstacle's skin count, up to 6 units away.
            var near = surface.FindAll(p => MathF.Abs(obstacle.DistanceTo(p)) < 6);
            // From end to end: in every fifth of its length, unless the ground hides it.
            for (int i = 0; i < 5; i++)
            {
                var middle = Vector3.Lerp(obstacle.From, obstacle.To, (i + .5f) / 5);
                // Half of a fifth of the length, plus the radius and 8 to spare. An obstacle 100
                // long with radius 10 gives 10 + 10 + 8 = 28 around the middles at 10, 30, 50, 70
                // and 90.
                float reach = Vector3.Distance(obstacle.From, obstacle.To) / 10 + obstacle.Radius + 8;
                Assert.True(near.Exists(p => Vector3.Distance(p, middle) < reach), $"{name}: nothing is seen of {obstacle} at {middle}");
            }
        }
    }
}
