using System.Numerics;
using Tarvik.Engine;
using static Tarvik.EnumSprite;

namespace Tarvik;

/// <summary>
/// Life in the chooser: sparks that drift past the robots, light in their visors, a glint that runs over the title,
/// and the figures' short way out once a game is chosen.
/// </summary>
public sealed class ChooserGlow : Component
{
    private const int Figures = 0;
    private const int Lights = 1;
    private const int TitleLights = 2;
    private const int Sparks = 44;

    /// <summary>Seconds.</summary>
    private const float GlintEvery = 4.2f;
    private const float GlintLasts = 0.9f;
    private const float LeaveLasts = 0.4f;

    private static readonly Color[] SparkColors = [new(1, .52f, .2f), new(.62f, .5f, 1)];

    /// <summary>Visors of each game's robots where they stand, how far away their robots come from, and their light.</summary>
    private static readonly (float X, float Y, float From, Color Color)[][] Visors =
    [
        [(281, 383, 1480, new(1, .93f, .7f)), (624, 349, 1280, new(.8f, .7f, 1)), (1041, 466, 1080, new(.5f, .9f, 1))],
        [(967, 463, 1080, new(1, .9f, .45f))],
    ];

    /// <summary>Figures that leave to their own side.</summary>
    private static readonly (SPRfrontend Sprite, float X, float Y, float To)[][] Leaving =
    [
        [(SPRfrontend.SPR_TARVIK1_ROBOT3, 290, 1200, -260), (SPRfrontend.SPR_TARVIK1_ROBOT2, 640, 1200, 0), (SPRfrontend.SPR_TARVIK1_ROBOT1, 990, 1200, 260)],
        [(SPRfrontend.SPR_TARVIK2_ORB, 290, 800, -200), (SPRfrontend.SPR_TARVIK2_ROBOT, 990, 1200, 260)],
    ];

    /// <summary>A title's left and right end and the line that the glint follows.</summary>
    private static readonly (float From, float To, float Y)[] Glints = [(250, 1100, 205), (160, 1120, 190)];

    public required Texture[] Atlas;

    private SpriteRendererFrontEnd sprites = null!;
    private int firstFigure;
    private float time;

    protected override void Start()
    {
        sprites = FrontEndController.TheCamera2D.AddComponent<SpriteRendererFrontEnd>();
        sprites.Initialize(
            SpriteRenderer.CameraType.CameraType2D,
            Sparks + 8,
            [
                new(SpriteRenderer.Blending.Alpha, 4003, true),
                new(SpriteRenderer.Blending.Additive, 4003, true),
                new(SpriteRenderer.Blending.Additive, 4004, true),
            ],
            2);
        sprites.AddInfo(LogoSprites.Table, [Assets.Texture("logo-parts")]);
        firstFigure = sprites.AddInfo(frontendSpriteInfo.spriteInfo, Atlas);
    }

    protected override void Step()
    {
        if (FrontEndController.ThePhaseGame != FrontEndController.PHASE_GAME.PHASE_choose_game || FrontEndController.TypePhaseGame != 2)
            return;
        time += Clock.DeltaTime;
        int game = FrontEndScript.CurrentGame;
        bool browsing = FrontEndScript.Phase == 0;
        if (!browsing) Leave(game);
        float light = browsing ? FrontEndScript.Cpt : 1;
        sprites.SetRenderingParametersIndex(Lights);
        DrawSparks(SparkColors[game], light);
        if (browsing) DrawVisors(game);
        if (browsing) DrawGlint(game);
    }

    private void Leave(int game)
    {
        float way = FrontEndScript.Cpt / LeaveLasts;
        if (way >= 1) return;
        sprites.SetRenderingParametersIndex(Figures);
        foreach (var (sprite, x, y, to) in Leaving[game])
        {
            // The front end's numbers begin with its two backgrounds.
            int number = firstFigure + (int)sprite - (int)SPRfrontend.SPR_TARVIK1_TITLE;
            sprites.Insert2DSprite(new Vector3(x + to * way * way, y, 0), new Color(1, 1, 1, 1 - way), number);
        }
    }

    /// <summary>Every spark has a lane, a pace and a flicker of its own, and starts anew at the bottom.</summary>
    private void DrawSparks(Color color, float light)
    {
        for (int i = 0; i < Sparks; i++)
        {
            float lane = Fraction(i * 0.6180340f), pace = 0.05f + 0.09f * Fraction(i * 0.7548777f);
            float way = Fraction(time * pace + i * 0.5698403f);
            float x = -40 + 1360 * lane + MathF.Sin(time * (0.4f + lane) + i) * 34;
            float flicker = 0.55f + 0.45f * MathF.Sin(time * (3 + 5 * lane) + i * 2);
            float strength = MathF.Sin(way * MathF.PI) * flicker * light;
            float size = 0.035f + 0.07f * Fraction(i * 0.3247180f);
            sprites.Insert2DSprite(new Vector3(x, 830 - 870 * way, 0), new Vector3(size), color with { A = strength }, LogoSprites.Shine);
        }
    }

    /// <summary>They flash as the robots come to a stop, and glimmer from then on.</summary>
    private void DrawVisors(int game)
    {
        float left = 1 - FrontEndScript.Cpt1;
        float flash = MathF.Exp(-MathF.Pow((left - 0.06f) / 0.03f, 2));
        int i = 0;
        foreach (var (x, y, from, color) in Visors[game])
        {
            float glimmer = 0.16f + 0.08f * MathF.Sin(time * 2.1f + i++ * 2);
            var place = new Vector3(x + from * left, y, 0);
            sprites.Insert2DSprite(place, new Vector3(0.5f + 0.5f * flash), color with { A = glimmer + 0.6f * flash }, LogoSprites.Shine);
            sprites.Insert2DSprite(
                place, new Vector3(0.5f + 1.4f * flash, 0.5f, 1), color with { A = glimmer + 0.7f * flash }, LogoSprites.Streak);
        }
    }

    private void DrawGlint(int game)
    {
        float way = time % GlintEvery / GlintLasts;
        if (way >= 1 || FrontEndScript.Cpt2 < 0.98f) return;
        var (from, to, y) = Glints[game];
        float strength = MathF.Sin(way * MathF.PI);
        var place = new Vector3(from + (to - from) * way, y - 30 * way, 0);
        sprites.SetRenderingParametersIndex(TitleLights);
        sprites.Insert2DSprite(place, new Vector3(0.8f), new Color(1, 1, 1, 0.35f * strength), LogoSprites.Shine);
        sprites.Insert2DSprite(place, new Vector3(1, 0.8f, 1), new Color(1, 1, 1, 0.8f * strength), -62, LogoSprites.Streak);
    }

    private static float Fraction(float value) => value - MathF.Floor(value);
}
