using System.Numerics;
using Tarvik.Engine;

namespace Tarvik;

/// <summary>What burns on the enemies of game one: engines, torches and lanterns, each in the colour of its kind.</summary>
internal static class EnemyFlames
{
    private static readonly Material Flame = new(Shader.Ribbon);

    /// <summary>Not even murky water dims it.</summary>
    private static readonly Material Beacon = new(Shader.SpriteAdditive, SoftDot()) { Queue = Shader.Ribbon.Queue };

    /// <param name="Part">What it sits on; none is the model itself, for parts that spin would whirl it about.</param>
    /// <param name="Speed">Blown out of the nozzle, in units a second, in the part's frame.</param>
    private readonly record struct Burner(
        string Model, string Part, Vector3 Place, Vector3 Speed, Color Color, float Size, float Life = 0.2f);

    private static readonly Color Cyan = new(0.2f, 0.6f, 0.8f, 0.34f);
    private static readonly Color Green = new(0.2f, 0.75f, 0.3f, 0.32f);
    private static readonly Color Orange = new(0.9f, 0.42f, 0.12f, 0.36f);
    private static readonly Color Red = new(0.85f, 0.18f, 0.14f, 0.36f);
    private static readonly Color Blue = new(0.22f, 0.4f, 0.9f, 0.34f);
    private static readonly Color Yellow = new(0.75f, 0.6f, 0.12f, 0.24f);
    private static readonly Color Lime = new(0.5f, 0.8f, 0.16f, 0.3f);

    private static readonly Vector3 Back = new(0, 0, -60);
    private static readonly Vector3 Down = new(0, -40, 0);

    private static readonly Burner[] Burners =
    [
        new("tvk1enemy1prefab", "c0", new(7.6f, 0.6f, -12.5f), Back, Cyan, 4.6f),
        new("tvk1enemy1prefab", "c0", new(-7.6f, 0.6f, -12.5f), Back, Cyan, 4.6f),
        new("tvk1enemy2prefab", "", Vector3.Zero, Vector3.Zero, Yellow, 7),
        new("tvk1enemy3prefab", "c0", new(2.4f, 0.4f, -10), Back, Green, 3.6f),
        new("tvk1enemy3prefab", "c0", new(-2.4f, 0.4f, -10), Back, Green, 3.6f),
        new("tvk1enemy4prefab", "", new(0, -3, 0), Down, Green, 6),
        new("tvk1enemy5prefab", "c0", new(0, 0, -14), Back, Red, 4.4f),
        new("tvk1enemy6prefab", "c0", new(0, 0, -9), Back, Orange, 4),
        new("tvk1enemy6prefab", "c1", new(0, 11, 0), new(0, 16, -10), Orange, 4.4f, 0.26f),
        new("tvk1enemy6prefab", "c1", new(-10.5f, 3.4f, 0), new(-15, 5, -10), Orange, 4.4f, 0.26f),
        new("tvk1enemy6prefab", "c1", new(-6.5f, -8.9f, 0), new(-9, -13, -10), Orange, 4.4f, 0.26f),
        new("tvk1enemy6prefab", "c1", new(6.5f, -8.9f, 0), new(9, -13, -10), Orange, 4.4f, 0.26f),
        new("tvk1enemy6prefab", "c1", new(10.5f, 3.4f, 0), new(15, 5, -10), Orange, 4.4f, 0.26f),
        new("tvk1enemy7prefab", "c0", new(2, -0.2f, -9), Back, Blue, 3.8f),
        new("tvk1enemy7prefab", "c0", new(-2, -0.2f, -9), Back, Blue, 3.8f),
        new("tvk1enemy8prefab", "", Vector3.Zero, Vector3.Zero, Orange, 9),
        new("tvk1enemy9prefab", "c0", new(0, -5.4f, -7), Back, Red, 4.6f),
        new("tvk1enemy10prefab", "", new(0, -2, 0), Down, Lime, 6),
        new("tvk1enemy11prefab", "c0", new(1.6f, -0.2f, -7), Back, Orange, 3.2f),
        new("tvk1enemy11prefab", "c0", new(-1.6f, -0.2f, -7), Back, Orange, 3.2f),
        new("tvk1enemy12prefab", "c0", new(0, 0, -8), Back, Cyan, 5),
    ];

    public static void Light(SceneObject root, string model)
    {
        foreach (var b in Burners)
        {
            if (b.Model == model && (b.Part == "" ? root : root.Find(b.Part)) is { } part) Add(part, b);
        }
        if (model != "boss4prefab" || root.Find("DEFAULT03") is not { } lantern) return;
        AddLantern(lantern);
        // So deep down little daylight is left.
        var meshes = new List<MeshRenderer>();
        root.GetComponentsInChildren(meshes);
        foreach (var mesh in meshes) mesh.SunFactor = 3.2f;
    }

    private static void Add(SceneObject part, Burner b)
    {
        var jet = new SceneObject("JET", part) { LocalPosition = b.Place, Layer = part.Layer };
        jet.AddComponent(new ParticleSystem(20, Flame)
        {
            Rate = 60,
            Life = b.Life,
            StartSize = b.Size,
            EndSize = b.Size * 0.3f,
            StartColor = b.Color,
            EndColor = b.Color with { A = 0 },
            Velocity = b.Speed,
        });
    }

    /// <summary>The angler's bait: long before the beast itself, its light is seen coming through the dark.</summary>
    private static void AddLantern(SceneObject lantern)
    {
        var glow = new SceneObject("GLOW", lantern) { Layer = lantern.Layer };
        glow.AddComponent(new Light { Kind = LightKind.Point, Range = 190, Color = new Color(0.5f, 1, 0.35f), Intensity = 1.6f });
        var green = new Color(0.45f, 1, 0.35f, 0.65f);
        glow.AddComponent(new ParticleSystem(12, Beacon)
        {
            Rate = 40,
            Life = 0.2f,
            StartSize = 60,
            EndSize = 80,
            StartColor = green,
            EndColor = green with { A = 0 },
        });
    }

    private static Texture SoftDot()
    {
        const int size = 64;
        var rgba = new byte[size * size * 4];
        for (int i = 0; i < size * size; i++)
        {
            var off = new Vector2(i % size + 0.5f, i / size + 0.5f) / (size / 2f) - Vector2.One;
            float inward = MathF.Max(0, 1 - off.Length());
            rgba.AsSpan(i * 4, 3).Fill(255);
            rgba[i * 4 + 3] = Color32.Round(inward * inward * (0.35f + 0.65f * inward));
        }
        return new Texture("soft dot", new TextureData(size, size, rgba));
    }
}
