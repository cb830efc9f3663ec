/*
 * Registers the logo scene with its two halves: Preload asks for the pictures and the robot's
 * model, Build sets light and cameras and starts a logoVideoScript with the film. AddFilm puts the
 * film together and needs both cameras, since LogoFilm looks them up in Awake.
 */
using System.Numerics;
using Tarvik.Engine;

namespace Tarvik;

/// <summary>What the application starts with.</summary>
public static class LogoScene
{
    public const string Name = "logo";

    private const string Hero = "heros1prefab";

    private static readonly string[] Textures = ["logo", "logo-parts", "logo-backdrop"];

    public static void Register() => Scenes.Register(Name, new SceneRecipe(Preload, Build));

    private static void Preload(SceneLoad load)
    {
        // The results are dropped here; Build and the film ask for the same names again later.
        foreach (string texture in Textures) Assets.Texture(texture);
        Assets.Model(Hero);
    }

    private static void Build()
    {
        RenderSettings.Look = new Look { Sun = new Vector3(-.4f, .5f, -.75f), SunColor = new Vector3(1.5f, 1.7f, 2), Rim = new Vector3(.3f, .6f, 1) };
        RenderSettings.Fog = false;
        var camera = SceneCameras.CreateMain(far: 2000);
        camera.FieldOfView = 50;
        SceneCameras.CreateFlat();

        new SceneObject("Logo").AddComponent(new logoVideoScript { video = AddFilm(), logo = Assets.Texture("logo") });
    }

    /// <summary>The film with all that is seen in it, for the two cameras of any scene.</summary>
    public static LogoFilm AddFilm()
    {
        // In its 2 seconds of life a particle travels 660 units, from about 420 to -240 in depth,
        // and so crosses the robot's whole path from 170 to 13.
        var dust = new SceneObject("Dust") { LocalPosition = new Vector3(0, 0, 420) }.AddComponent(new ParticleSystem(400, new Material(Shader.Ribbon))
        {
            Rate = 170,
            Life = 2,
            StartSize = .5f,
            EndSize = .8f,
            StartColor = new Color(.3f, .6f, 1, .5f),
            EndColor = new Color(.8f, .95f, 1),
            Velocity = new Vector3(0, 0, -330),
            Box = new Vector3(150, 100, 10),
        });
        return new SceneObject("Film").AddComponent(new LogoFilm { Robot = Assets.Model(Hero).Instantiate(), Dust = dust });
    }
}
