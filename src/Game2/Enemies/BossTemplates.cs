using System.Numerics;
using Tarvik.Engine;

namespace Tarvik;

/// <summary>The five bosses. Whatever glows in a boss's own colour can be hurt, and throws its light on the rest.</summary>
internal static class BossTemplates
{
    /// <param name="Center">Of the ball that can be hit, in the part's frame.</param>
    private readonly record struct Spot(string Name, Vector3 Center, float Radius);

    /// <summary>A part that shots burst on without hurting anybody. Its box lies within the part's own, or what is given.</summary>
    private readonly record struct Plate(string Name, Vector3 Center = default, Vector3 Size = default);

    /// <summary>What lights a weak point's surroundings.</summary>
    public const string LampName = "Lamp";

    /// <summary>Of the part's own size, so that no plate stands before a weak point.</summary>
    private const float Inside = 0.8f;

    /// <summary>So far before a boss.</summary>
    private const float BeamsMeet = 1100;

    /// <summary>So that tail and blade reach whoever stays, but not who rolls or ducks, also while shots tilt the boss.</summary>
    private static readonly Dictionary<string, float> Sizes = new() { ["DragonPrefab"] = 0.9f, ["KnightPrefab"] = 1.18f };

    private static readonly Dictionary<string, Plate[]> Armour = new()
    {
        ["Boss01Prefab"] = [new("ZeSphere", new(0, -38, -50), new(260, 320, 190)), new("DOME"), new("Boss01_Bar"), new("PYLON R"), new("PYLON L")],
        ["Boss02Prefab"] = [new("HIPS"), new("CHEST"), new("RShoulder", new(60, 22, 27), new(130, 50, 60)), new("LShoulder", new(-42, 20, 50), new(100, 50, 100)), new("RFist"), new("LFist"), new("MAST")],
        ["Boss03Prefab"] = [new("HIPS"), new("GATE"), new("BARREL D"), new("BARREL G"), new("jambe1 D"), new("jambe1 G"), new("PIED D"), new("PIED G")],
        ["DragonPrefab"] = [new("Bip01 Head", new(0, -14, 50), new(80, 60, 110)), .. Enumerable.Range(5, 32).Select(i => new Plate($"Bip01 Spine{i}"))],
        ["KnightPrefab"] = [new("Bip01 Pelvis"), new("APSE"), new("TOWER R"), new("TOWER L"), new("Bip01 R UpperArm"), new("Bip01 R Thigh"), new("Bip01 L Thigh"), new("Bip01 R Calf"), new("Bip01 L Calf")],
    };

    // Their lives last the first rifle two to three minutes, in good hands.
    public static void Register()
    {
        Register("Boss01Prefab", () => new Boss1Script { TheLife = 850 }, new Color(2.6f, 1.5f, 0.5f), 520, new Vector3(0, 0, 210), ["oeil"],
            new Spot("oeil", default, 104));
        Register("Boss02Prefab", () => new Boss2Script { TheLife = 2200 }, new Color(0.7f, 2.4f, 0.3f), 190, new Vector3(0, 30, 46), ["FLARE", "LElbow", "RElbow"],
            new("Head", new(0, 25, 2), 75), new("LElbow", default, 77), new("RElbow", default, 77));
        Register("Boss03Prefab", () => new Boss3Script { TheLife = 1900 }, new Color(2.4f, 1.1f, 0.25f), 110, new Vector3(0, 0, 46), ["tete", "jambe3 G", "jambe3 D"],
            new("tete", new(0, 0, 10), 48), new("jambe3 G", new(-1, -16, 10), 68), new("jambe3 D", new(1, -16, 10), 68));
        Register("DragonPrefab", () => new Boss4Script { TheLife = 1500 }, new Color(0.07f, 0.36f, 0.52f), 120, new Vector3(0, 0, 46), ["Bip01 HeadNub", "Bip01 R Hand", "Bip01 L Hand"],
            new("Bip01 HeadNub", default, 27), new("Bip01 R Hand", new(6, 31, 16), 85), new("Bip01 L Hand", new(-6, 31, 16), 85));
        Register("KnightPrefab", () => new Boss5Script { TheLife = 1400 }, new Color(2, 0.45f, 0.95f), 170, new Vector3(0, 0, 46), ["ROSE", "SHIELD", "Bip01 Head"],
            new("Bip01 Head", new(0, 40, 10), 30), new("Bip01 Spine1", new(0, 50, 36), 36), new("Bip01 L Hand", new(0, -6, 27), 71));
    }

    /// <param name="light">Of the lamps, one before each of <paramref name="lamps"/>.</param>
    private static void Register(string name, Func<Boss> script, Color light, float range, Vector3 before, string[] lamps, params Spot[] spots)
    {
        var look = new MaterialSet(name, Shader.LitedDiffuseSpecular);
        Templates.Register(name, () =>
        {
            var boss = look.PutOn(Assets.Model(name).Instantiate());
            foreach (var (part, center, radius) in spots)
                boss.Find(part)!.AddComponent(new SphereCollider { Center = center, Radius = radius });
            foreach (string lamp in lamps)
            {
                var at = new SceneObject(LampName, boss.Find(lamp)) { LocalPosition = before };
                at.AddComponent(new Light { Kind = LightKind.Point, Color = light, Range = range });
            }
            if (Sizes.TryGetValue(name, out float size)) boss.LocalScale = new Vector3(size);
            AddLasers(boss);
            boss.SetLayerWithChildren(GameController.LAYER.ENEMY);
            foreach (var plate in Armour[name]) AddPlate(boss.Find(plate.Name)!, plate);
            boss.AddComponent(script());
            return boss;
        });
    }

    private static void AddPlate(SceneObject part, Plate plate)
    {
        var own = part.GetComponent<MeshRenderer>()!.Mesh.Bounds;
        var box = plate.Size == Vector3.Zero
            ? new BoxCollider { Center = own.Center, Size = 2 * Inside * own.Extents }
            : new BoxCollider { Center = plate.Center, Size = plate.Size };
        // An object of its own: the part may be a weak point's, and this layer hurts nobody.
        new SceneObject("Armour", part) { Layer = GameController.LAYER.NOBOSSDAMAGE }.AddComponent(box);
    }

    private static void AddLasers(SceneObject part)
    {
        if (part.Name.StartsWith("LaserEnemy", StringComparison.Ordinal))
        {
            // As thick as what strikes.
            var beam = ShotTemplates.AddLaser(part, new Color(1, 0.75f, 0.35f), new Color(1, 0.25f, 0.1f), width: 60, range: 500);
            (beam.SizeDisc, beam.SizeFlare) = (3, 6);
            // Several beams meet where the robot hovers.
            part.LocalRotation = Maths.LookRotation(new Vector3(0, 0, BeamsMeet) - part.LocalPosition);
        }
        foreach (var child in part.Children) AddLasers(child);
    }
}
