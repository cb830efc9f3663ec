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
    internal readonly record struct Burner(
        string Part, Vector3 Place, Vector3 Speed, Color Color, float Size, float Life = 0.2f);

    public static void Light(SceneObject root, string model)
    {
        foreach (var b in Array.Find(GV.Minions, kind => kind.Template == model)?.Flames ?? [])
        {
            var part = b.Part == "" ? root : root.Find(b.Part);
            Add(part ?? throw new ContentException($"GV.Minions.cs: {model} has a flame on part \"{b.Part}\", which its model lacks."), b);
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
