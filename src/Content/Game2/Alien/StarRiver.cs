using System.Numerics;
using Tarvik.Content.Game2.Courses;
using Tarvik.Content.Game2.Lands;
using Tarvik.Content.Kit;
using Tarvik.Engine;

namespace Tarvik.Content.Game2.Alien;

/// <summary>
/// The starlight that the tube drinks: it has come all the way over the sea of glass, beside the course, and shows where that
/// leads.
/// </summary>
internal static class StarRiver
{
    private const float Row = 90;
    private const float Piece = 1800;

    /// <summary>So far over the glass it flows.</summary>
    private const float Above = 8;

    /// <summary>Where the tube's own river takes over, and the tube's place.</summary>
    private const float End = 39800, TubeX = 12250, TubeZ = 43000;

    /// <summary>A broad shimmer, and threads that wind about each other in it: half their width, and how far aside they stray.</summary>
    private static readonly (float Half, float Stray, Vector3 Light, float Strength)[] Layers =
        [(105, 0, new(1, .50f, .20f), .024f), (40, 18, new(1, .62f, .28f), .05f), (9, 46, new(1, .86f, .60f), .20f), (7, -52, new(1, .80f, .50f), .17f), (5, 70, new(.80f, .90f, 1), .12f)];

    public static ModelData Build()
    {
        var line = Line();
        int rows = (int)(Piece / Row);
        var nodes = new List<NodeData>();
        for (int from = 0; from + 1 < line.Count; from += rows)
        {
            int to = Math.Min(from + rows, line.Count - 1);
            var middle = line[(from + to) / 2];
            nodes.Add(
                new NodeData(
                    $"River {from / rows}", -1, middle, Quaternion.Identity, Vector3.One,
                    Stretch(line, from, to, middle).ToData(SurfaceKind.Glow)));
        }
        return new ModelData([.. nodes], []);
    }

    /// <summary>It winds around the course, and ends where the tube's petals let it in.</summary>
    private static List<Vector3> Line()
    {
        var line = new List<Vector3>();
        for (float way = 0; ; way += Row)
        {
            var place = LevelCourses.Alien.At(way / LevelCourses.Alien.Length, out var ahead);
            if (place.Z > End) return line;
            place += Vector3.Normalize(new Vector3(ahead.Z, 0, -ahead.X)) * 210 * SpatialNoise.At(way / 2600, 3, 7);
            place.X = float.Lerp(place.X, TubeX + TubeMouth.RiverMiddle(place.Z - TubeZ), Field.Step(End - 4500, End - 900, place.Z));
            line.Add(place with { Y = AlienLand.HeightAt(place.X, place.Z) + Above });
        }
    }

    private static Mesh Stretch(List<Vector3> line, int from, int to, Vector3 origin)
    {
        var vertices = new List<Vertex>();
        var indices = new List<int>();
        foreach (var (half, stray, light, strength) in Layers)
        {
            int parts = half > 20 ? 4 : 2;
            for (int j = from; j <= to; j++)
            {
                var along = Vector3.Normalize((line[Math.Min(j + 1, line.Count - 1)] - line[Math.Max(j - 1, 0)]) with { Y = 0 });
                var right = new Vector3(along.Z, 0, -along.X);
                // Brighter and darker waves run along it, and its ends fade.
                float shine = (.72f + .5f * SpatialNoise.At(j / 3.3f, half, 1)) * Field.Step(0, 9, j)
                    * Field.Step(line.Count - 1, line.Count - 10, j);
                float width = half * (.85f + .4f * SpatialNoise.At(j / 6f, 4, half));
                for (int i = 0; i <= parts; i++)
                {
                    float t = 2f * i / parts - 1;
                    var at = line[j] + right * (width * t + stray * MathF.Sin(j / 4.3f + half) + .4f * stray * MathF.Sin(j / 1.9f));
                    at.Y = AlienLand.HeightAt(at.X, at.Z) + Above;
                    int a = vertices.Count;
                    vertices.Add(new Vertex
                    {
                        Position = at - origin,
                        Normal = Vector3.UnitY,
                        Tangent = Vector3.UnitX,
                        Color = Mesh.Pack(light, Math.Clamp(shine, 0, 1) * (1 - MathF.Pow(MathF.Abs(t), 1.6f))),
                        Surface = new Color32(0, 255, 0, Color32.Round(strength)),
                    });
                    if (i < parts && j < to) indices.AddRange([a, a + parts + 1, a + parts + 2, a, a + parts + 2, a + 1]);
                }
            }
        }
        return new Mesh([.. vertices], [.. indices]);
    }
}
