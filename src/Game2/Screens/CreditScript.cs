/*
 * Rolls six pages of credits upwards while a robot dances on a stage made by BuildStage.
 * update_credit moves the stage by SyncTime and the pages by YScroll, two counters that
 * init_credit starts together at zero. The screen is left once the music has stopped:
 * update_credit ends it when the pages are through, while EndCredits ends it early and sets
 * BreakCredit, which tells a skipped roll from a finished one. free_credit takes the scene down
 * and gives time and light back.
 */
using System.Numerics;
using Tarvik.Engine;
using static Tarvik.GameController;
using static Tarvik.SpriteRenderer.Blending;

namespace Tarvik;

/// <summary>The names of those who made the game: pages roll past a robot that dances on a dark stage.</summary>
public static class CreditScript
{
    private const int PictureList = 0;
    private const int EdgeList = 5;
    private const float BaseY = -16;
    private const string ANIME_dance = "dancing";
    private const string ANIME_gameover = "end";
    /// <summary>
    /// Sprites 110 to 115 are drawn, as many as the pictures added in init_credit; one more picture
    /// needs Pages raised too.
    /// </summary>
    private const int FirstPage = 110;
    private const int Pages = 6;
    private const int PageHeight = 800;

    /// <summary>By then the last line has gone, and the robot has left the light.</summary>
    private const float EmptyAt = 5250;

    private static readonly Color Warm = new(225 / 255f, 174 / 255f, 57 / 255f);

    private static SpriteRendererOstrel? Sprite;
    private static SceneObject? RobotDancing;

    private static SceneObject? Stage;
    /// <summary>
    /// Found inside the stage model and null if it has none; it is dropped together with Stage, not
    /// destroyed by itself.
    /// </summary>
    private static SceneObject? Beams;
    private static Light? Spotlight;

    /// <summary>Enemies that came to fight stay for the dance, on the other side of the names: model, place, turn, size, steps.</summary>
    private static readonly (string Model, Vector3 At, float Turn, float Size, string Steps, float Pace)[] Guests =
    [
        ("TrooperPrefab", new(33, BaseY, 92), 196, 0.62f, "walk fw", 0.8f),
        ("DogPrefab", new(39, BaseY, 80), 215, 0.5f, "walk", 0.7f),
        ("MechPrefab", new(65, BaseY, 134), 205, 0.8f, "walk fw", 0.7f),
    ];
    private static ClipPlayer Anime = null!;
    private static float YScroll;
    /// <summary>
    /// Seconds of the show, summed from the frame times; StepStage changes phase at 8 and at 82.5.
    /// </summary>
    private static float SyncTime;

    /// <summary>0 in the dark, 1 it dances, 2 it walks away.</summary>
    private static byte SyncPhase;
    private static Vector3 lastPosDancing;
    private static float FinalZ;

    /// <summary>A player who has just won must see them all.</summary>
    private static bool ButtonEnable;

    /// <summary>Pixels in a second.</summary>
    public static float CreditScrollSpeed = 60;

    /// <summary>The player has left them.</summary>
    public static bool BreakCredit;

    /// <summary>A finger hurries them on.</summary>
    public static bool forceSkip;

    public static void init_credit()
    {
        Tarvik2Screen.Begin();
        VblCounterFloat = 0;
        Tarvik2Screen.Light(Color.Black, 2, Color.Black, 300);
        RobotDancing = Templates.Instantiate("DancingRobotPrefab", new Vector3(-19, BaseY, 60), Maths.Euler(0, 180, 0));
        BuildStage();
        Anime = RobotDancing!.GetComponentInChildren<ClipPlayer>()!;
        Sprite = Tarvik2Screen.Add(
            256, new(Alpha, 3997, true), new(Alpha, 3998, true), new(Alpha, 3999, true), new(Alpha, 4000, true), new(Alpha, 4001, true),
            new(NoTextureAlpha, 4002, true), new(NoTextureAlpha, 4002, true), new(NoTextureAlpha, 3999, true));
        Sprite.AddStatAtlas(Tarvik2Screen.Atlases);
        Sprite.AddPicture(credit1TextureInfo.textureInfo, "credit1");
        Sprite.AddPicture(credit2TextureInfo.textureInfo, "credit2");
        Sprite.AddPicture(credit3TextureInfo.textureInfo, "credit3");
        Sprite.AddPicture(credit_s6_TextureInfo.s6Page1TextureInfo, "credit_s6_1");
        Sprite.AddPicture(credit_s6_TextureInfo.s6Page2textureInfo, "credit_s6_2");
        Sprite.AddPicture(credit4TextureInfo.textureInfo, "credit4");
        PreInstallSpriteOverlay(1000);
        // At level 100 the key, the finger and the back request are ignored, and the help bar is
        // not shown.
        ButtonEnable = J_Level != 100;
        PlayMusic(MUSIC.MUSIC_credit, false);
        Tarvik2Screen.KeepTime();
        Anime.Play(ANIME_dance);
        SyncTime = YScroll = 0;
        SyncPhase = 0;
        BreakCredit = forceSkip = false;
        if (!ButtonEnable) return;
        Tvk2NewHelpBar.add(NewHelpBar.BUTTON.A, ":skip");
        Tvk2NewHelpBar.start(3600, 80, NewHelpBar.Corner);
    }

    public static void update_credit()
    {
        float tf = DeltaTimeFloat;
        uint held = runjoy();
        StepStage(tf, Math.Clamp(tf, 0, 1));
        PageDrawing.gouraud_bar(Sprite!, EdgeList, -10, -4, 1300, 90, 1, 0);
        PageDrawing.gouraud_bar(Sprite!, EdgeList, -10, 720, 1300, 84, 0, 1);
        Sprite!.renderParamsIdx = PictureList;
        for (int k = 0; k < Pages; k++)
        {
            // Page k starts below the view and rises. At YScroll 1000 page 0 is at -200 and page 1
            // at 600, so both are drawn; page 2 at 1400 is left out.
            float y = PageHeight * (k + 1) - YScroll;
            if (y is > -PageHeight and < PageHeight) Sprite.InsertSCR(new Vector3(-100, y, 1), Color.White, 1, 1, FirstPage + k);
        }
        // At 60 a second EmptyAt is passed after 87.5 seconds, five seconds after the robot starts
        // to leave.
        YScroll += tf * CreditScrollSpeed;
        // Nobody is to look at a dark stage until the music is over.
        if (YScroll > EmptyAt && !WantExit) PlayMusic(MUSIC.MUSIC_none, false);
        if (ButtonEnable && ((held & TheJoyScript.JOY_A) != 0 || forceSkip || Tarvik2Screen.WantsBack())) EndCredits();
        // Both endings come through here. The button is shut off with the music, so EndCredits
        // cannot run from a later frame and count a finished roll as skipped.
        if (IsMusicPlaying()) return;
        ButtonEnable = false;
        LeavePhase();
    }

    public static void EndCredits()
    {
        // A refused LeavePhase changes nothing, so BreakCredit is not set by a press that did not
        // end the credits.
        if (!LeavePhase()) return;
        forceSkip = ButtonEnable = false;
        PlayMusic(MUSIC.MUSIC_none, false);
        BreakCredit = true;
    }

    public static void free_credit()
    {
        Tarvik2Screen.RestoreTime();
        StopMusicNow();
        // Destroyed on its own, because it was instantiated without the stage as its parent.
        RobotDancing?.DestroyAtOnce();
        Stage?.DestroyAtOnce();
        RobotDancing = Stage = Beams = null;
        Spotlight = null;
        Tarvik2Screen.RestoreLight();
        PreInstallSpriteOverlay(-1);
        StopAllSFX();
        Tarvik2Screen.End(Sprite);
        Sprite = null;
    }

    private static void BuildStage()
    {
        Stage = new SceneObject("stage");
        var paint = new MaterialSet("Stage", Shader.LitedDiffuseGlow);
        var boards = paint.PutOn(Assets.Model("dance-stage").Instantiate(Stage));
        Beams = boards.Find("beams");
        Beams?.SetActive(false);
        foreach (var (model, at, turn, size, steps, pace) in Guests)
        {
            var guest = paint.PutOn(Assets.Model(model).Instantiate(Stage));
            guest.SetPose(at, Maths.Euler(0, turn, 0));
            guest.LocalScale = new Vector3(size);
            // A guest without a ClipPlayer stays on the stage but is given no steps.
            if (guest.GetComponentInChildren<ClipPlayer>() is not { } player) continue;
            player.Play(steps);
            if (player[steps] is { } dance) dance.Speed = pace;
        }
        Spotlight = new Light { Kind = LightKind.Point, Color = Color.Black, Range = 110, Intensity = 1 };
        new SceneObject("spotlight", Stage) { LocalPosition = new Vector3(4, 34, 52) }.AddComponent(Spotlight);
    }

    private static void StepStage(float tf, float c)
    {
        SyncTime += tf;
        if (SyncTime >= 8 && SyncPhase == 0) SyncPhase = 1;
        // A second test and not an else, so one very long frame can pass from 0 through 1 to 2 and
        // still record where the robot stood.
        if (SyncTime >= 82.5f && SyncPhase == 1)
        {
            SyncPhase = 2;
            lastPosDancing = RobotDancing!.Position;
            FinalZ = lastPosDancing.Z + 20;
            Anime.CrossFade(ANIME_gameover, 0.5f);
        }
        if (SyncPhase == 2)
        {
            RobotDancing!.Position = lastPosDancing;
            // The target keeps X, lies 20 further in Z and has BaseY as height. With c 0.02 a
            // frame covers 2% of what is left, so the robot slows down as it gets there.
            lastPosDancing += (new Vector3(lastPosDancing.X, BaseY, FinalZ) - lastPosDancing) * c;
        }
        Beams?.SetActive(SyncPhase == 1);
        // In phase 0 the lights stay black, as init_credit set them.
        if (SyncPhase == 0) return;
        // The main light leads: ambient takes a tenth of its red, about 0.088 at Warm, and the
        // spotlight copies it, so the three fade together.
        MainLight.Color = Color.Lerp(MainLight.Color, SyncPhase == 1 ? Warm : Color.Black, c);
        float grey = MainLight.Color.R * 0.1f;
        RenderSettings.Ambient = new Color(grey, grey, grey);
        if (Spotlight != null) Spotlight.Color = MainLight.Color;
    }
}
