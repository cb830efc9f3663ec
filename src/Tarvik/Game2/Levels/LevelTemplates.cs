using System.Numerics;
using Tarvik.Content.Game2.Lava;
using Tarvik.Content.Game2.Space;
using Tarvik.Engine;

namespace Tarvik;

/// <summary>Skies, weather and the large pieces of the levels.</summary>
internal static class LevelTemplates
{
    /// <summary>Skies are made turned by so much: what must stand by the sun is turned back.</summary>
    private const float SkyTurn = 80;

    public static void Register()
    {
        Sky("SkySphereLevel1", "SkyCloudsLevel1");
        Sky("SkySphereLevel2", null, "LV2MockSuns");
        Sky("SkySphereLevel3", null);
        Sky("SkySphereLevel4", null);
        Sky("SkySphereLevel5", "SkyLevel5");
        Templates.Register("SkySphereLevel0", SpaceSky);
        Templates.Register("SnowPrefab", () => Weather(new ParticleSystem(900, new Material(Shader.Ribbon))
        {
            Rate = 220,
            Life = 4,
            StartSize = 0.55f,
            EndSize = 0.4f,
            Box = new Vector3(160, 90, 170),
            Velocity = new Vector3(8, -3, 8),
            Spread = 3,
            StartColor = new Color(1.6f, 1.9f, 2, 0.9f),
            EndColor = new Color(1.6f, 1.9f, 2, 0),
        }));
        Templates.Register("CendrePrefab", AshFall.Make);
        Templates.Register("WorldBelow", WorldBelow);
        Templates.Register("Tarvik2Font3DPrefab", () => Assets.Model("Tarvik2Font3DPrefab").Instantiate());
        foreach (var (template, _) in level0script.Segments.DistinctBy(s => s.Template)) Templates.Register(template, () => Segment(template));
        for (int i = 1; i <= 3; i++)
        {
            string junk = $"Junk{i}Prefab";
            Templates.Register(junk, () => Assets.Model(junk).Instantiate());
        }

        // The way inside the earth: what closes the view there, and the doors in it.
        Templates.Register("TunnelDoorSet", () => Inside(
            "LV2",
            [("ShortRidge", 364, 407, 0, 0), ("TunnelBay", 364, 407, 0, 100), ("LongRidge", 732, 782, 0, 0), ("TunnelBay", 732, 782, 0, 100)],
            [(385, 375, 0, 100), (756, 746, 0, 100)]));
        Templates.Register("CliefDoorSetPrefab", () => Inside("LV3", [("Cave", 777, 809, CaveFloor, 0)], [(779, 767, CaveFloor, 184)]));
        Templates.Register("CaveDoorSet", () => Inside("LV4", [("Cave", 289, 335, CaveFloor, 0), ("LowerCave", 669, 716, CaveFloor, 0)], [(299, 290, CaveFloor, 210), (680, 671, CaveFloor, 210)]));
        Templates.Register("HPipeDoorSet1Prefab", () => Inside("LV5", [], [(542, 534, 0, 250), (976, 967, 0, 250)]));
    }

    /// <summary>The floor of caves lies so much below the middle of the way.</summary>
    private const float CaveFloor = -140;

    /// <summary>There are many bays in a tunnel; from farther away nobody looks into it.</summary>
    private const float BaySight = 4500;

    /// <summary>Caves are large, and seen as hills from outside.</summary>
    private const float RoomSight = 9000;

    /// <summary>For so many thousandths behind the robot a door is still there.</summary>
    private const int DoorStays = 40;

    /// <summary>Lays rooms along the path and sets doors into them. All places are in thousandths of it.</summary>
    /// <param name="rooms">Each from one place to another; of rooms with a length, as many as fit.</param>
    /// <param name="doors">Where they stand, from where on they open, and how far their leaves slide: all within a second.</param>
    private static SceneObject Inside(string land, ReadOnlySpan<(string Model, int From, int To, float Floor, float Every)> rooms, ReadOnlySpan<(int At, int OpensFrom, float Floor, float Width)> doors)
    {
        var root = new SceneObject("Inside");
        foreach (var (model, from, to, floor, every) in rooms)
        {
            var start = MiddleOf(from, out _);
            var way = (MiddleOf(to, out _) - start) with { Y = 0 };
            var turn = Maths.LookRotation(way);
            float length = way.Length(), last = every > 0 ? length : 0;
            GameController.TheTerrainScript!.AddMouth(from, to, start + way, way);
            for (float z = 0; z <= last; z += MathF.Max(every, 1))
            {
                var room = Assets.Model(land + model).Instantiate(root);
                room.SetPose(start + Vector3.Transform(new Vector3(0, floor, z), turn), turn);
                LevelSetup.BecomeScenery(room, RoomSight);
                if (every > 0) room.GetComponent<MeshRenderer>()!.Reach = BaySight;
                if (every > 0 && z / every % 3 == 1) AddLamp(room);
            }
        }
        foreach (var (at, opensFrom, floor, width) in doors)
        {
            var middle = MiddleOf(at, out var ahead);
            var frame = Assets.Model(land + "DoorFrame").Instantiate(root);
            frame.SetPose(middle + new Vector3(0, floor, 0), Maths.LookRotation(ahead with { Y = 0 }));
            LevelSetup.BecomeScenery(frame);
            frame.AddComponent(new DoorTunnelScript
            {
                DoorMaterial = new Material(Shader.Lit),
                DoorLeft = Assets.Model(land + "DoorLeft").Mesh,
                DoorRight = Assets.Model(land + "DoorRight").Mesh,
                ProgressionStart = opensFrom - DoorStays,
                ProgressionEnd = at + DoorStays,
                ActivationStart = opensFrom,
                MaxOuverture = width,
                Speed = width,
                LightMode = true,
            });
        }
        return root;
    }

    private static Vector3 MiddleOf(int place, out Vector3 ahead)
    {
        MovementPathData found = default;
        GameController.pathManager!.CalculatePathPlaneAtPathPercentage(ref found, place / 1000f, 0);
        ahead = Vector3.Transform(Vector3.UnitZ, found.pathPlane.localToWorldRotation);
        return found.pathPlane.planeCenter;
    }

    private static void AddLamp(SceneObject bay)
    {
        var lamp = new SceneObject("Lamp", bay) { LocalPosition = new Vector3(60, 50, 0) };
        lamp.AddComponent(new Light { Kind = LightKind.Point, Color = new Color(0.6f, 1.9f, 1.3f), Range = 330 });
    }

    // ---------- space ----------

    private static CaptiveWorld Captive => CaptiveWorld.All[Math.Clamp(GameController.J_Level, 0, 3)];

    /// <summary>Gas and stars turn with the flight; the world below stands still.</summary>
    private static SceneObject SpaceSky()
    {
        var sky = Assets.Model("space-sky").Instantiate();
        sky.GetComponentInChildren<MeshRenderer>()!.SharedMaterials = [new Material(Shader.Sky, Assets.Texture($"sky-{Captive.Name}"))];
        var stars = Assets.Model("space-stars").Instantiate(sky);
        stars.GetComponentInChildren<MeshRenderer>()!.SharedMaterials = [new Material(Shader.BoxAdditive) { Queue = 1001 }];
        sky.SetLayerWithChildren(GameController.LAYER.SKYBOX);
        return sky;
    }

    private static SceneObject WorldBelow()
    {
        var world = Assets.Model("world-below").Instantiate();
        world.GetComponentInChildren<MeshRenderer>()!.SharedMaterials = [new Material(Shader.SpriteAlpha, Assets.Texture($"world-{Captive.Name}")) { Queue = 1003 }];
        var air = Assets.Model($"air-{Captive.Name}").Instantiate(world);
        air.GetComponentInChildren<MeshRenderer>()!.SharedMaterials = [new Material(Shader.BoxAdditive) { Queue = 1002 }];
        world.SetLayerWithChildren(GameController.LAYER.SKYBOX);
        return world;
    }

    /// <summary>A piece of the chain. What is pure white in it is the current, which has the colour of the world's captors.</summary>
    private static SceneObject Segment(string template)
    {
        var segment = Assets.Model(template).Instantiate();
        var found = new List<MeshRenderer>();
        segment.GetComponentsInChildren(found);
        foreach (var renderer in found)
        {
            renderer.CastsShadow = true;
            if (renderer.Mesh.Data.Parts is not [.., { Kind: SurfaceKind.Glow } glow]) continue;
            var color = renderer.Mesh.Data.Vertices[renderer.Mesh.Data.Indices[glow.Start]].Color;
            if (color is not { R: 255, G: 255, B: 255 }) continue;
            renderer.SharedMaterials = Array.ConvertAll(renderer.SharedMaterials, m => m.Shader == Shader.Glow ? new Material(Shader.Glow) { Color = Color.FromHex(Captive.Current) * 1.25f } : m);
        }
        segment.GetComponent<ClipPlayer>()?.Play("life");
        return segment;
    }

    /// <param name="clouds">A picture that drifts over the place's own sky.</param>
    /// <param name="lights">A model of what shines in it.</param>
    private static void Sky(string name, string? clouds, string? lights = null)
    {
        var material = new Material(Shader.Sky) { Name = name };
        Templates.Register(name, () =>
        {
            if (clouds != null) material.Set("_BlendTex", Assets.Texture(clouds));
            var sphere = Assets.Model(name).Instantiate();
            sphere.SetLayerWithChildren(GameController.LAYER.SKYBOX);
            sphere.GetComponentInChildren<MeshRenderer>()!.SharedMaterials = [material];
            if (lights == null) return sphere;
            var shining = Assets.Model(lights).Instantiate(sphere);
            shining.LocalRotation = Maths.Euler(0, -SkyTurn, 0);
            shining.SetLayerWithChildren(GameController.LAYER.SKYBOX);
            return sphere;
        });
    }

    private static SceneObject Weather(ParticleSystem flakes)
    {
        var weather = new SceneObject("Weather");
        weather.AddComponent(flakes);
        return weather;
    }
}
