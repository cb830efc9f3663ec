/*
 * Registers the chooser scene and assembles its objects in code. Its recipe pairs Preload, which
 * asks for the pictures and the emblem's model, with Build, which creates cameras, arrows, emblem,
 * controller and glow. From then on FrontEndController drives the scene and switches arrows and
 * emblem through the references it is given here.
 */
using System.Numerics;
using Tarvik.Content.Pictures.Shell;
using Tarvik.Engine;

namespace Tarvik;

/// <summary>The scene in which the player picks one of the two games.</summary>
public static class FrontEndScene
{
    private const string AudioTemplate = "front-end voice";

    private static readonly string[] Pictures = ["Bg1tex", "Bg2tex", "FrontEndtex0", "FrontEndtex1", "FrontEndtex2", "FrontEndtex3", "FrontEndtex4", "FrontEndtex5"];

    public static void Register()
    {
        // The controller's Awake instantiates this template once for each pooled voice, so it must
        // be registered before the scene is built. PlayExtra2D relies on the AudioSource being
        // there.
        Templates.Register(AudioTemplate, static () =>
        {
            var voice = new SceneObject(AudioTemplate);
            voice.AddComponent<AudioSource>();
            return voice;
        });
        Scenes.Register(InitializationControllerScript.NextScene, new SceneRecipe(Preload, Build));
    }

    private static void Preload(SceneLoad load)
    {
        foreach (string picture in Pictures) Assets.Texture(picture);
        Assets.Model("Embleme");
    }

    private static void Build()
    {
        // The controller's Awake looks both cameras up by name, so they have to exist when it
        // runs.
        var camera = SceneCameras.CreateMain();
        camera.FieldOfView = 32;
        SceneCameras.CreateFlat();
        var (arrows, game, previous, next) = BuildArrows();
        // The order of navigationButtons counts: the controller's Start wires index 0 to the
        // previous game and index 1 to the next, and only if there are exactly two.
        var controller = new SceneObject("Front End").AddComponent(new FrontEndController
        {
            Embleme = BuildEmblem(),
            AudioSourceTemplate = AudioTemplate,
            Bg1tex = Assets.Texture("Bg1tex"),
            Bg2tex = Assets.Texture("Bg2tex"),
            FrontEndtex0 = Assets.Texture("FrontEndtex0"),
            FrontEndtex1 = Assets.Texture("FrontEndtex1"),
            FrontEndtex2 = Assets.Texture("FrontEndtex2"),
            FrontEndtex3 = Assets.Texture("FrontEndtex3"),
            FrontEndtex4 = Assets.Texture("FrontEndtex4"),
            FrontEndtex5 = Assets.Texture("FrontEndtex5"),
            TheFont0 = ScreenFont.Load(),
            buttontex0 = Assets.Texture("buttontex0"),
            SAMPLE_curmove = Assets.Sound("SAMPLE_curmove"),
            SAMPLE_decided = Assets.Sound("SAMPLE_decided"),
            SAMPLE_missile = Assets.Sound("SAMPLE_missile"),
            mobileUI = arrows,
            navigationButtons = [previous, next],
            playButton = game,
        });
        // Added after the controller, whose Awake sets the TheCamera2D that the glow's Start draws
        // on. The atlas keeps the order in which the controller passes the same textures with
        // frontendSpriteInfo.
        new SceneObject("Chooser Glow").AddComponent(new ChooserGlow
        {
            Atlas = [controller.FrontEndtex0, controller.FrontEndtex1, controller.FrontEndtex2, controller.FrontEndtex3, controller.FrontEndtex4, controller.FrontEndtex5],
        });
    }

    /// <summary>Turns alone on black while the game loads, so it brings its own light.</summary>
    private static SceneObject BuildEmblem()
    {
        RenderSettings.Fog = false;
        RenderSettings.Look = new Look
        {
            Sun = Vector3.Normalize(new Vector3(-.5f, .6f, -.6f)),
            SunColor = new Vector3(1.7f, 1.5f, 1.3f),
            Rim = new Vector3(.35f, .7f, 1),
        };
        var emblem = Assets.Model("Embleme").Instantiate();
        emblem.LocalPosition = new Vector3(0, 0, 92);
        // As a child it turns and hides with the emblem. At 26 a second for 3.5 seconds about 91
        // sparks live at once, below the 120 given; at speed 9 each climbs some 31 units.
        var sparks = new SceneObject("Sparks", emblem) { LocalPosition = new Vector3(0, -16, 0) };
        sparks.AddComponent(new ParticleSystem(120, new Material(Shader.Ribbon))
        {
            Rate = 26,
            Life = 3.5f,
            StartSize = .22f,
            EndSize = .05f,
            StartColor = new Color(.35f, .8f, 1, .9f),
            EndColor = new Color(.2f, .5f, 1, 0),
            Velocity = new Vector3(0, 9, 0),
            Spread = 1.2f,
            Box = new Vector3(15, 3, 15),
        });
        // Stays hidden until init_start_game switches it on.
        emblem.SetActive(false);
        return emblem;
    }

    /// <summary>For fingers, who have no left and right otherwise.</summary>
    private static (SceneObject Canvas, Button Game, Button Previous, Button Next) BuildArrows()
    {
        var root = new SceneObject("Arrows");
        root.AddComponent<CanvasScaler>();
        root.AddComponent<Canvas>();
        var previous = Rectangle.Create("Previous", root, new Vector2(0, .5f), new Vector2(86, 0), new Vector2(130));
        var next = Rectangle.Create("Next", root, new Vector2(1, .5f), new Vector2(-86, 0), new Vector2(130));
        // Has no picture of its own, since the game shown beneath is drawn by the sprite
        // renderers.
        var game = Rectangle.Create("Play", root, new Vector2(.5f), Vector2.Zero, new Vector2(760, 620)).Object.AddComponent<Button>();
        // All three buttons have the same type, so the compiler would not notice if two of them
        // were swapped here or in Build.
        return (root, game, TouchControls.AddButton(previous, TouchIcon.Previous).Button, TouchControls.AddButton(next, TouchIcon.Next).Button);
    }
}
