/*
 * Supplies content that the tests' store lacks, through a hook set when the test assembly loads
 * and so before any test runs. For answers first with long music and real course data; whatever is
 * left goes to Plain, which logs the gap and keeps one object for each kind and name. Models
 * become rows of boxes named after the parts that the content catalog expects, so that code
 * looking up a part by name can find it.
 */
using System.Collections.Concurrent;
using System.Numerics;
using System.Runtime.CompilerServices;
using Tarvik.Content;
using Tarvik.Engine;

namespace Tarvik.Tests;

/// <summary>
/// Whatever a test's content lacks: real courses, music that lasts, and boxes, white and silence for the rest, which the log
/// names.
/// </summary>
internal static class StandIn
{
    /// <summary>
    /// Times the sample rate this makes a count of 13,230,000, which the clip states without
    /// holding any sample bytes.
    /// </summary>
    private const int LongMusic = 300;

    /// <summary>All parts side by side.</summary>
    private const float Width = 20;

    /// <summary>
    /// Tests share these objects, so a change made to one is seen by whoever asks for the same kind
    /// and name later.
    /// </summary>
    private static readonly ConcurrentDictionary<(ContentKind, string), object> Made = new();
    private static readonly SoundData Silence = new(44100, 1, 4410, SoundCoding.Pcm16, new byte[8820]);
    /// <summary>
    /// Lazy, so the catalog is gone through only once a model is missing. Several entries for one
    /// model are joined into a single list of parts.
    /// </summary>
    private static readonly Lazy<Dictionary<string, string[]>> Parts = new(() =>
        ContentCatalog.Everything().ExpectedParts.GroupBy(e => e.Model)
            .ToDictionary(g => g.Key, g => g.SelectMany(e => e.Parts).ToArray()));

    [ModuleInitializer]
    internal static void Use() => Assets.StandIn = For;

    private static object For(ContentKind kind, string name)
    {
        if (kind == ContentKind.Sound && name.StartsWith("MUSIC_", StringComparison.Ordinal))
            return new AudioClip(name, new SoundData(44100, 2, LongMusic * 44100, SoundCoding.Pcm16, []));
        if (kind != ContentKind.Bytes || !name.StartsWith("Level", StringComparison.Ordinal)) return Plain(kind, name);
        // The one digit after "Level" picks the course, counted from 1: "Level3" gives index 2.
        // The last three letters then pick the rail, the ground or, for any other ending, the
        // spheres.
        var course = CourseModule.All[name["Level".Length] - '1'];
        return name[^3..] switch
        {
            "pth" => CourseData.Rail(course),
            "zon" => CourseData.Ground(course),
            _ => CourseData.Spheres(course),
        };
    }

    private static object Plain(ContentKind kind, string name) => Made.GetOrAdd((kind, name), static key =>
    {
        var (kind, name) = key;
        Log.Warning($"[StandIn] There is no {kind.ToString().ToLowerInvariant()} \"{name}\" in the built content.");
        return kind switch
        {
            ContentKind.Texture => Texture.White,
            ContentKind.Sound => new AudioClip(name, Silence),
            ContentKind.Model => new Model(name, BuildBoxes(Parts.Value.GetValueOrDefault(name, ["PART"]))),
            // Letters without a size; all other data passes for a list without entries.
            _ => name == "font-metrics" ? new FontData(new FontGlyph[FontData.Last - FontData.First + 1]).Write() : new byte[8],
        };
    });

    /// <summary>The first part at the root's place, the others to its left and right in turn.</summary>
    private static ModelData BuildBoxes(string[] parts)
    {
        float size = Width / parts.Length;
        var box = BuildBox(size);
        var nodes = new List<NodeData> { new("stand-in", -1, Vector3.Zero, Quaternion.Identity, Vector3.One) };
        for (int i = 0; i < parts.Length; i++)
        {
            // Whole-number division gives the sides 0, -1, 1, -2, 2 and so on. Four parts are 5
            // wide each and stand at 0, -5, 5 and -10, touching without overlapping.
            float side = (i + 1) / 2 * (i % 2 == 0 ? 1 : -1);
            nodes.Add(new NodeData(parts[i], 0, new Vector3(side * size, 0, 0), Quaternion.Identity, Vector3.One, box));
        }
        return new ModelData([.. nodes], []);
    }

    private static MeshData BuildBox(float size)
    {
        // Each face has four corners of its own, because its normal and tangent differ from its
        // neighbours': 24 vertices and 36 indices in all.
        var vertices = new List<Vertex>();
        var indices = new List<int>();
        foreach (var normal in (ReadOnlySpan<Vector3>)[Vector3.UnitX, -Vector3.UnitX, Vector3.UnitY, -Vector3.UnitY, Vector3.UnitZ, -Vector3.UnitZ])
        {
            // Moving the coordinates round by one place turns an axis into another axis at a right
            // angle to it: X gives Z, and the cross product then gives -Y as up.
            var right = new Vector3(normal.Y, normal.Z, normal.X);
            var up = Vector3.Cross(normal, right);
            int first = vertices.Count;
            foreach (var (x, y) in (ReadOnlySpan<(int, int)>)[(-1, -1), (-1, 1), (1, 1), (1, -1)])
            {
                vertices.Add(new Vertex
                {
                    Position = (normal + x * right + y * up) * size / 2,
                    Normal = normal,
                    Tangent = right,
                    Uv = new Vector2(x + 1, y + 1) / 2,
                    Color = new Color32(255, 0, 200, 255),
                });
            }
            // The order of the corners in which Cross(b - a, c - a) points outward.
            indices.AddRange([first, first + 2, first + 1, first, first + 3, first + 2]);
        }
        return new MeshData([.. vertices], [.. indices], [new SubMesh(0, indices.Count, SurfaceKind.Solid)]);
    }
}
