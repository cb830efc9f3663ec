/*
 * Runs game one's introduction as a camera flight along KeyPoint, with opening pictures and
 * vignettes drawn over it. init sets up the state, the hangar and the overlay; update then moves
 * everything on once per call, and free takes it down. PathCamera is the position on the path,
 * while fade links pictures and flight: the camera moves only while fade is below 1. The intro
 * ends through SkipIntro, either past LastPoint or on a button.
 */
using System.Numerics;
using Tarvik.Engine;
using static Tarvik.EnumSprite.SPRtarvik1;
using static Tarvik.Tarvik1GameController;
using BUTTON = Tarvik.NewHelpBar.BUTTON;

namespace Tarvik;

/// <summary>
/// Game one's introduction: a flight through the hangar, which waits while the opening pictures are shown, and three drawn
/// scenes at its end.
/// </summary>
public static class Tarvik1IntroScript
{
    /// <summary>
    /// Positions on the path are indexes into KeyPoint, with the fraction giving the way to the
    /// next point. From 6 to 24 at 0.01 a frame takes 1800 frames, half a minute, plus the time the
    /// flight waits for pictures.
    /// </summary>
    private const float FirstPoint = 6;
    private const float LastPoint = 24;

    /// <summary>From here on the camera stands round the middle of the hangar and looks at it.</summary>
    private const int FirstStation = 15;
    private const float CorridorFog = 300;
    private const float HallFog = 1200;
    private const int Pictures = 3;
    private const int PictureList = 0;

    /// <summary>Where the camera flies, in hundredths of a unit, y down.</summary>
    private static readonly Vector3[] KeyPoint =
    [
        new(3700, 4951, 440737), new(8325, 3299, 408144), new(4856, 5969, 376205), new(6874, 6096, 345451), new(7201, 3172, 317455),
        new(4623, 3680, 308664), new(5800, 5206, 296832), new(3701, 6223, 264189), new(8040, 4951, 236106), new(10067, 3035, 198658),
        new(17299, 3671, 175977), new(16131, 2515, 145744), new(10066, 2388, 112987), new(9200, 4951, 79033), new(4014, 4951, 37467),
        new(0, -3000, 33000), new(0, -2000, 33000), new(0, -3000, 33000),
        new(30000, -3000, -30000), new(30000, -2000, -30000), new(30000, -3000, -30000),
        new(-39000, 3000, -32000), new(-39000, 2000, -32000), new(-39000, 3000, -32000),
        new(4014, 4951, 37467), new(9200, 4951, 79033), new(10066, 2388, 112987), new(16131, 2515, 145744), new(16131, 2515, 145744),
    ];

    /// <summary>What it looks at: ahead, then the middle.</summary>
    private static readonly Vector3[] KeyPointVue =
        [.. KeyPoint[..FirstStation], .. Enumerable.Repeat(new Vector3(0, -3000, 0), KeyPoint.Length - FirstStation)];

    /// <summary>The scene that is drawn when the flight comes past a point.</summary>
    private static readonly (int Point, int Vignette)[] Vignettes = [(15, 2), (18, 0), (21, 1)];

    private static SceneObject? TheRoom;
    private static SpriteRendererTarvik1 SpriteOverlay = null!;
    /// <summary>
    /// Set by SkipIntro so that update triggers the ending only once, although its condition may go
    /// on holding.
    /// </summary>
    private static bool isEnding;
    private static float PathCamera;

    /// <summary>In 4096ths of a turn.</summary>
    private static float RotCameraZ;
    private static float IntroFog;

    /// <summary>Frames until the next opening picture comes or goes.</summary>
    private static float delay;
    private static int next_screen;

    /// <summary>The opening picture shown, or -1.</summary>
    private static int current_screen;
    /// <summary>
    /// Opacity of the opening picture and also the brake of the flight, which stands still at 1.
    /// </summary>
    private static float fade;
    private static float zoom;
    private static int NumeroVignette;

    /// <summary>Frames that the vignette has been there, or -1.</summary>
    private static int CptVignette;
    private static int XposVignette;
    private static float AlphaVignette;

    public static void init()
    {
        Tarvik1Screen.Begin(-0.5f);
        isEnding = false;
        PathCamera = FirstPoint;
        // Must be set before SetCamera, which tilts the view by it: 200 of 4096 is about 17.6
        // degrees.
        RotCameraZ = 200;
        SetCamera(FirstPoint, 0.5f);
        TheRoom = Templates.Instantiate("introprefab");
        IntroFog = CorridorFog;
        Tvk1Camera.set_fogDistance(0, IntroFog);
        fade = next_screen = 0;
        // -1 means that nothing is shown, so the first picture waits for the delay of 120 frames,
        // two seconds.
        current_screen = CptVignette = -1;
        delay = 120;
        cdda_play(MUSIC.MUSIC_intro, 0);
        GV.Master_Track_RGB = GV.Current_Master_Track_RGB = new Color(0.7f, 0.8f, 0.9f);

        SpriteOverlay = Tarvik1Screen.AddForPictures();
        SpriteOverlay.AddInfo(tvk1introSpriteInfo.spriteInfo, [Assets.Texture("tvk1introTexture0")]);
        for (int i = 1; i <= Pictures; i++) SpriteOverlay.AddPicture(tvk1open1TextureInfo.textureInfo, $"tvk1open{i}");
        Tvk1NewHelpBar.add(BUTTON.A, ":skip");
        Tvk1NewHelpBar.start(3600, 80);
        // Called once by hand to match the help bar and hint to the joysticks already plugged in;
        // the subscription covers later changes.
        OnJoystickCountUpdate();
        VirtualControllerManager.OnJoystickCountUpdate += OnJoystickCountUpdate;
    }

    public static void update(float tf)
    {
        float frames = tf * 60;
        uint joy = runjoy();
        SpriteOverlay.renderParamsIdx = PictureList;
        ChangePicture(frames);
        // DrawVignette raises the counter by exactly one per update, so each of these values is
        // met once and each sound plays once. Scaling the counter by time could jump over them.
        switch (CptVignette)
        {
            case 8: Tarvik1Screen.PlayLoud(GCO.SAMPLE_impact, -2048); break;
            case 40: Tarvik1Screen.PlayLoud(GCO.SAMPLE_bang, -2048); break;
            case 200: Tarvik1Screen.PlayLoud(GCO.SAMPLE_esquive, -3000); break;
        }
        SetCamera(PathCamera, 2);
        // A picture reaches full opacity after about 84 frames and stays for 600, so the flight
        // waits for roughly 516 frames per picture.
        if (fade < 1) Fly(frames);
        if (!isEnding && (PathCamera > LastPoint || (joy & (TheJoyScript.JOY_A | TheJoyScript.JOY_START)) != 0)) SkipIntro();
        if (PathCamera > 12)
        {
            // Opens the view from 300 to 1200 in 90 frames once the flight has passed point 12.
            IntroFog = MathF.Min(HallFog, IntroFog + 10 * frames);
            Tvk1Camera.set_fogDistance(0, IntroFog);
        }
        DrawPicture(frames);
        if (CptVignette >= 0) DrawVignette();
        PageDrawing.DrawCinemaBars(SpriteOverlay);
        Tvk1Camera.gere_camera(tf);
    }

    public static void SkipIntro()
    {
        cdda_stop(1);
        isEnding = true;
        Tarvik1Screen.PlayLoud(GCO.SAMPLE_laser2, 1);
        Tarvik1Screen.PlayLoud(GCO.SAMPLE_explode1, -3800);
        if (LeavePhase()) Tvk1NewHelpBar.stop();
    }

    /// <summary>
    /// The event is static and would go on calling into the finished introduction, so the handler
    /// has to be taken off here.
    /// </summary>
    public static void free()
    {
        VirtualControllerManager.OnJoystickCountUpdate -= OnJoystickCountUpdate;
        TheRoom?.DestroyAtOnce();
        TheRoom = null;
        Tarvik1Screen.End(SpriteOverlay);
        SpriteOverlay = null!;
    }

    public static void OnJoystickCountUpdate()
    {
        Tarvik1UIManager.Instance?.ToggleIntroHint();
        Tvk1NewHelpBar.ToggleVisibility(VirtualControllerManager.IsJoystickPluggedIn);
    }

    // ---------- the flight ----------

    public static Vector3 GetKeyPos(float i) => PointAt(KeyPoint, i);

    public static Vector3 GetKeyPosVue(float i) => PointAt(KeyPointVue, i);

    private static Vector3 PointAt(Vector3[] points, float i)
    {
        // Stops one short of the last index, so that points[n + 1] exists: with 29 points i ends
        // at 27. There is no lower limit, so i must not be negative.
        i = MathF.Min(i, points.Length - 2);
        int n = (int)i;
        // Turns hundredths into units and y upwards: (0, -3000, 33000) becomes (0, 30, 330).
        return Vector3.Lerp(points[n], points[n + 1], i - n) * new Vector3(0.01f, -0.01f, 0.01f);
    }

    /// <param name="vue">How many points ahead the camera looks.</param>
    public static void SetCamera(float pos, float vue)
    {
        var from = GetKeyPos(pos);
        var up = Vector3.Transform(Vector3.UnitY, Maths.Euler(0, 0, -RotCameraZ * 360 / 4096));
        // The two positions must differ, or there is no direction to look in. With vue at 2 the
        // camera faces the middle from point 13 on, two points before FirstStation.
        var turn = Maths.LookRotation(GetKeyPosVue(pos + vue) - from, up);
        Tvk1Camera.The_Camera.Pos_univers = from;
        Tvk1Camera.The_Camera.Matrix_Local = turn;
        // The main light turns with the camera and so keeps its angle to the view.
        GCO.MainLight.Object.Rotation = turn;
    }

    private static void Fly(float frames)
    {
        // The roll slows down as the camera nears point 15: 9 a frame at point 6, 1 at point 14.
        // In all it adds about 4050, nearly a whole turn.
        if (PathCamera < FirstStation) RotCameraZ += (FirstStation - PathCamera) * frames;
        PathCamera += 0.01f * frames;
        // The whole part of PathCamera stays the same for about 100 frames, so without this the
        // vignette would start anew in each of them.
        if (CptVignette >= 0) return;
        foreach (var (point, vignette) in Vignettes)
        {
            if ((int)PathCamera != point) continue;
            NumeroVignette = vignette;
            XposVignette = -40;
            AlphaVignette = CptVignette = 0;
        }
    }

    // ---------- the pictures ----------

    private static void ChangePicture(float frames)
    {
        delay -= frames;
        if (delay > 0) return;
        // Pictures of 600 frames and gaps of 120 take turns. After the third picture neither
        // branch applies, and the flight is not stopped again.
        if (current_screen >= 0)
        {
            current_screen = -1;
            delay = 120;
            // Also releases the flight, which has been waiting since the picture reached full
            // opacity.
            fade = 0;
        }
        else if (next_screen < Pictures)
        {
            current_screen = next_screen++;
            delay = 600;
            fade = 0;
            zoom = 1;
            Tarvik1Screen.PlayLoud(GCO.SAMPLE_bang, -2048);
        }
    }

    private static void DrawPicture(float frames)
    {
        if (current_screen < 0) return;
        // The offset keeps the point (640, 400) in place while the picture grows: at a zoom of 1.1
        // it is (-64, -40).
        SpriteOverlay.InsertSCRFullScreenZoomRGB(
            (zoom - 1) * -640, (zoom - 1) * -400, (int)SCR_INTRO1 + current_screen, zoom, new Color(1, 1, 1, fade));
        fade = MathF.Min(1, fade + 0.012f * frames);
        zoom += 0.00025f * frames;
    }

    private static void DrawVignette()
    {
        CptVignette++;
        // Fades in within 25 updates and drifts from -40 to -1, then stands still until 200.
        if (CptVignette < 40)
        {
            AlphaVignette = MathF.Min(1, AlphaVignette + 0.04f);
            XposVignette++;
        }
        else if (CptVignette > 200)
        {
            AlphaVignette = MathF.Max(0, AlphaVignette - 0.04f);
            XposVignette -= 16;
            // Frees the slot, so that Fly can start the next vignette.
            if (AlphaVignette == 0) CptVignette = -1;
        }
        var size = new Vector3(1.8f, 2, 1);
        // The shadow goes in before the picture, shifted by 16 on both axes and half as opaque, so
        // it fades along with it.
        SpriteOverlay.Insert2DSprite(new Vector3(XposVignette + 16, 96, 1), size, new Color(0, 0, 0, AlphaVignette / 2), NumeroVignette);
        SpriteOverlay.Insert2DSprite(new Vector3(XposVignette, 80, 1), size, new Color(1, 1, 1, AlphaVignette), NumeroVignette);
    }
}
