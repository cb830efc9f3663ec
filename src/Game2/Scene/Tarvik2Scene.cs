using Tarvik.Engine;

namespace Tarvik;

/// <summary>Game two's scene: three cameras, the sun, the controller with everything it needs, and the buttons over it.</summary>
public static class Tarvik2Scene
{
    public const string Name = "tarvik2";
    public const string PostEffectCamera = "Main CameraPostEffect";
    public const string Sun = "MainLight";
    public const string Flare = "LensFlareLight";

    /// <summary>Planets stand 15,000 away.</summary>
    private const float FarthestSight = 20000;

    /// <summary>Nearer than this nothing comes to the camera; far surfaces need it to be apart.</summary>
    private const float NearestSight = 5;

    /// <summary>Static fields outlive their scene, and the next one must not see what this one left.</summary>
    private static readonly FirstValues Statics = new(typeof(GameController), typeof(GameScript), typeof(PauseScript));

    public static void Register()
    {
        Tarvik2Order.Register();
        EffectTemplates.Register();
        ShotTemplates.Register();
        RobotTemplates.Register();
        WorldTemplates.Register();
        EnemyTemplates.Register();
        GroundTemplates.Register();
        BossTemplates.Register();
        LevelTemplates.Register();
        TarvikDebug.Games[TarvikDebug.Game.Tarvik2] = new(
            typeof(GameController.PHASE_GAME),
            () => GameController.ThePhaseGame.ToString(),
            phase =>
            {
                GameController.overridePhase = Enum.Parse<GameController.PHASE_GAME>(phase);
                GameController.WantExit = true;
                GameController.SpeedFade = 1;
            },
            gold => GameController.Heros_Gold = gold);
        Scenes.Register(Name, new SceneRecipe(Preload, Build));
    }

    /// <summary>Reads the clips and textures of the whole game; levels load their own models.</summary>
    private static void Preload(SceneLoad load)
    {
        ButtonIcons.Preload();
        ControllerContent.Preload<GameController>(load);
    }

    private static void Build()
    {
        FirstUse.FillStatics(typeof(SpriteRenderer).Assembly, typeof(Tarvik2Scene).Assembly);
        Statics.Restore();
        RenderSettings.Ambient = new Color(0.35f, 0.35f, 0.4f);
        RenderSettings.FogColor = Color.Black;
        AudioSource.SilentDistance = GameController.FarthestSound;

        var camera = SceneCameras.CreateMain(NearestSight, FarthestSight);
        camera.FieldOfView = 36;
        camera.Object.AddComponent(new EffectVignetScript { Enabled = false });
        camera.Object.AddComponent(new GetRenderTextureScript { Enabled = false });
        camera.Object.AddComponent<CameraScript>();
        new SceneObject(PostEffectCamera)
            .AddComponent(new Camera { FieldOfView = 36, Near = NearestSight, Far = FarthestSight, CullingMask = camera.CullingMask });
        SceneCameras.CreateFlat().Object.AddComponent(OstrelBloomScript.ForGames());
        new SceneObject(Sun) { LocalRotation = Maths.Euler(50, -30, 0) }.AddComponent(new Light { Kind = LightKind.Directional });
        new SceneObject(Flare).AddComponent(new Light { Kind = LightKind.Point, LayerMask = 0, Flare = 1 });

        var game = new SceneObject("game");
        // Music, comments and bonuses, in this order.
        for (int i = 0; i < 3; i++) game.AddComponent<AudioSource>();
        var controller = new GameController();
        ControllerContent.HandTo(controller);
        game.AddComponent(controller);
        Tarvik2Overlay.Build();
    }
}
