using System.Numerics;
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
        Sky("SkySphereLevel5", "SkyLevel5");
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
        // The tunnels' doors; the tunnels themselves belong to the ground.
        Templates.Register("TunnelDoorSet", () => new SceneObject("TunnelDoorSet"));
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
