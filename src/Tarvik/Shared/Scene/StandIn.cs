using System.Numerics;
using Tarvik.Engine;

namespace Tarvik;

/// <summary>
/// Built content, or something plain in its place while it isn't built yet: the game runs on, and the log names what is
/// missing.
/// </summary>
public static class StandIn
{
    private static readonly HashSet<(ContentKind, string)> Missing = [];
    private static readonly Dictionary<float, Mesh> Boxes = [];
    private static readonly SoundData Silence = new(44100, 1, 4410, SoundCoding.Pcm16, new byte[8820]);

    /// <summary>A texture, or plain white.</summary>
    public static Texture Texture(string name) => Has(ContentKind.Texture, name) ? Assets.Texture(name) : Engine.Texture.White;

    /// <summary>A sound, or a tenth of a second of silence.</summary>
    public static AudioClip Sound(string name) => Has(ContentKind.Sound, name) ? Assets.Sound(name) : new AudioClip(name, Silence);

    /// <summary>Data, or zeros that pass for a list without entries.</summary>
    public static byte[] Bytes(string name) => Has(ContentKind.Bytes, name) ? Assets.Bytes(name) : new byte[8];

    /// <summary>The font, or one whose letters have no size.</summary>
    public static ScreenFont Font() => Has(ContentKind.Bytes, "font-metrics")
        ? ScreenFont.Load()
        : new ScreenFont(Engine.Texture.White, new FontData(new FontGlyph[FontData.Last - FontData.First + 1]));

    /// <summary>A model, or boxes that carry the names of the parts that the game looks for in it.</summary>
    public static SceneObject Model(string name, float size, string parts) =>
        Has(ContentKind.Model, name) ? Assets.Model(name).Instantiate() : BuildBoxes(size, parts.Split(' '));

    private static bool Has(ContentKind kind, string name)
    {
        if (Assets.Store.Has(kind, name)) return true;
        lock (Missing)
        {
            if (Missing.Add((kind, name))) Log.Warning($"[StandIn] There is no {kind.ToString().ToLowerInvariant()} \"{name}\" in the built content.");
        }
        return false;
    }

    /// <summary>The first part at the root's place, the others to its left and right in turn.</summary>
    private static SceneObject BuildBoxes(float size, string[] parts)
    {
        var root = new SceneObject("stand-in");
        for (int i = 0; i < parts.Length; i++)
        {
            float side = (i + 1) / 2 * (i % 2 == 0 ? 1 : -1);
            var part = new SceneObject(parts[i], root) { LocalPosition = new Vector3(side * size * 1.1f, 0, 0) };
            part.AddComponent(new MeshRenderer(BoxOf(size)));
        }
        return root;
    }

    private static Mesh BoxOf(float size)
    {
        if (Boxes.TryGetValue(size, out var known)) return known;
        var vertices = new List<Vertex>();
        var indices = new List<int>();
        foreach (var normal in (ReadOnlySpan<Vector3>)[Vector3.UnitX, -Vector3.UnitX, Vector3.UnitY, -Vector3.UnitY, Vector3.UnitZ, -Vector3.UnitZ])
        {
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
        return Boxes[size] = new Mesh(new MeshData([.. vertices], [.. indices], [new SubMesh(0, indices.Count, SurfaceKind.Solid)]));
    }
}
