using System.Numerics;
using Tarvik.Engine;
using static Tarvik.GameController;

namespace Tarvik;

/// <summary>The robots with their armour, packs, rifles and shoulder cannons.</summary>
internal static class RobotTemplates
{
    /// <summary>Around its trunk, standing and lying in the air alike.</summary>
    private static readonly Vector3 BodyCenter = new(0, -1, 0);
    private const float BodyRadius = 12;

    private static readonly Color Jade = new(0.36f, 1, 0.65f);

    public static void Register()
    {
        // Flames are drawn apart from the body: they show only while the engine is on.
        var paint = new MaterialSet("Hero", Shader.LitedDiffuseSpecular).With("Jet", "Engine", Shader.Glow);
        var trail = new Material(Shader.Ribbon);
        for (int i = 0; i < 4; i++)
        {
            string robot = $"Robot{i}Prefab", chest = $"Chest{i}Prefab", rifle = $"Rifle{i}Prefab";
            string model = $"Robot{i}ShopPrefab";
            Templates.Register(robot, () => Robot(robot, paint, trail));
            Templates.Register(model, () => Part(model, paint));
            Templates.Register(chest, () => Part(chest, paint));
            Templates.Register(rifle, () => Part(rifle, paint));
        }
        Templates.Register("DancingRobotPrefab", () => Dancer(paint));
        Templates.Register("ShopPressPrefab", () => Part("ShopPressPrefab", paint));
        Templates.Register("HeroCannonPrefab", () => Part("HeroCannonPrefab", paint));
    }

    private static SceneObject Part(string name, MaterialSet paint)
    {
        var part = paint.PutOn(Assets.Model(name).Instantiate());
        part.SetLayerWithChildren(LAYER.HEROS);
        return part;
    }

    /// <summary>It stands on its feet where it is put.</summary>
    private static SceneObject Dancer(MaterialSet paint)
    {
        var stage = new SceneObject("Dancer");
        var dancer = paint.PutOn(Assets.Model("DancingRobotPrefab").Instantiate(stage));
        dancer.LocalPosition = new Vector3(0, 17, 0);
        dancer.Find("RJetSole")?.SetActive(false);
        dancer.Find("LJetSole")?.SetActive(false);
        var skin = new List<MeshRenderer>();
        dancer.GetComponentsInChildren(skin);
        foreach (var part in skin) part.SunFactor = 4;
        stage.SetLayerWithChildren(LAYER.HEROS);
        return stage;
    }

    private static SceneObject Robot(string name, MaterialSet paint, Material trail)
    {
        var robot = Part(name, paint);
        robot.AddComponent<AudioSource>();
        robot.AddComponent(new SphereCollider { Center = BodyCenter, Radius = BodyRadius });
        if (robot.Find("Trunk") is { } trunk)
        {
            var lamp = new SceneObject("JetLight", trunk) { LocalPosition = new Vector3(0, 2, -9), Layer = LAYER.HEROS };
            lamp.AddComponent(new Light { Kind = LightKind.Point, Color = Jade, Range = 60 });
        }
        foreach (string foot in (ReadOnlySpan<string>)["LFoot", "RFoot"])
        {
            if (robot.Find(foot) is not { } sole) continue;
            var spoor = new SceneObject("Trail", sole) { LocalPosition = new Vector3(0, -2.6f, 0), Layer = LAYER.HEROS };
            spoor.AddComponent(new TrailRenderer(40, trail)
            {
                Duration = 0.4f,
                StartWidth = 2.6f,
                StartColor = Jade * 0.9f,
                EndColor = new Color(0.1f, 0.5f, 0.3f, 0),
            });
        }
        if (J_Level < 10)
        {
            // In space it is small, and what passes below it may be as bright or as blue as itself.
            var outline = new Material(Shader.Outline) { Color = new Color(1.3f, 1.14f, 0.72f) };
            var skin = new List<MeshRenderer>();
            robot.GetComponentsInChildren(skin);
            foreach (var part in skin) part.Outline = outline;
        }
        // It turns its back to the camera, which would be dark on dark ground, and brown under a low sun. In space it is small as well. The
        // lamp shines on nobody else.
        var back = new SceneObject("BackLight", robot) { LocalPosition = new Vector3(-14, 26, -38), Layer = LAYER.HEROS };
        back.AddComponent(new Light
        {
            Kind = LightKind.Point,
            Color = new Color(0.85f, 0.93f, 1),
            Range = 90,
            Intensity = J_Level < 10 ? 3.4f : Tarvik2Levels.Current is { IsNight: true } ? 1.7f : 3,
            LayerMask = 1 << LAYER.HEROS,
        });
        robot.AddComponent<HeroScript>();
        return robot;
    }
}
