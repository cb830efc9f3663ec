using Tarvik.Engine;

namespace Tarvik;

/// <summary>Game one's scene: two cameras, the sun, the controller with everything it needs, and the buttons over it.</summary>
public static class Tarvik1Scene
{
    public const string Name = "tarvik1";

    public static void Register()
    {
        Tarvik1Templates.Register();
        // Arcs, rays and the buttons come first: the controller finds them done.
        StepOrder.Set<Tarvik1GameController>(step: 100);
        TarvikDebug.Games[TarvikDebug.Game.Tarvik1] = new(
            typeof(Tarvik1GameController.PHASE_GAME),
            () => Tarvik1GameController.ThePhaseGame.ToString(),
            phase =>
            {
                Tarvik1GameController.overridePhase = Enum.Parse<Tarvik1GameController.PHASE_GAME>(phase);
                Tarvik1GameController.WantExit = true;
                Tarvik1GameController.SpeedFade = 1;
            },
            gold => GV.The_Heros_Data.Sac_Gold = gold);
        Scenes.Register(Name, new SceneRecipe(ControllerContent.Preload<Tarvik1GameController>, Build));
    }

    private static void Build()
    {
        FirstUse.FillStatics(typeof(SpriteRenderer).Assembly, typeof(Tarvik1Scene).Assembly);
        RenderSettings.Ambient = new Color(0.35f, 0.35f, 0.4f);

        SceneCameras.CreateMain(near: 1, far: 9000).FieldOfView = 60;
        SceneCameras.CreateFlat().Object.AddComponent(OstrelBloomScript.ForGames()).Enabled = false;

        var sun = new SceneObject("sun") { LocalRotation = Maths.Euler(50, 0, 0) };
        var game = new SceneObject("game");
        // Music, comments and bonuses, in this order.
        for (int i = 0; i < 3; i++) game.AddComponent<AudioSource>();
        var controller = new Tarvik1GameController { MainLight = sun.AddComponent(new Light { Kind = LightKind.Directional }) };
        ControllerContent.HandTo(controller);
        game.AddComponent(controller);
        Tarvik1Overlay.Build();
    }
}
