using System.Numerics;
using Tarvik.Engine;
using static Tarvik.SpriteRenderer;

namespace Tarvik;

/// <summary>Game two, as far as the pages common to both games deal with it.</summary>
public interface ITarvik2Screen : IScreen
{
    static bool IScreen.WantExit => GameController.WantExit;

    static bool IScreen.LeavePhase() => GameController.LeavePhase();

    static uint IScreen.JoyRebond
    {
        get => GameController.JoyRebond;
        set => GameController.JoyRebond = value;
    }

    static int IScreen.VblCounter_Display => GameController.VblCounter_Display;

    static uint IScreen.runjoy() => GameController.runjoy();

    static void IScreen.PlayExtra2D(int voice, AudioClip clip, float volume, float pitch) =>
        GameController.PlayExtra2D(voice, clip, volume, pitch);

    static void IScreen.PlayConfirm() => Tarvik2Screen.PlayConfirm();

    static void IScreen.FadeMusicOut() => GameController.PlayMusic(GameController.MUSIC.MUSIC_none, false);

    static void IScreen.ShowHints(ReadOnlySpan<(NewHelpBar.BUTTON Button, string Text)> hints, float room, Vector2? at)
    {
        Tvk2NewHelpBar.clear();
        foreach (var (button, text) in hints) Tvk2NewHelpBar.add(button, text);
        Tvk2NewHelpBar.start(3600, room, at);
    }

    static void IScreen.DropDrawn() => PageSprites.DropDrawn(GameController.TheCamera2D);

    static float IScreen.FrameTime => GameController.DeltaTimeFloat;
}

/// <summary>How game two's pages begin and end.</summary>
internal static class Tarvik2Screen
{
    /// <summary>This game's own copies of the textures that both games lay out alike.</summary>
    public const string Atlases = "Tarvik2";

    private static GameController Scene => GameController.GCO;

    private static (Color Color, Quaternion Turn, float Intensity) sun;
    private static float speed;

    /// <summary>The state that every page begins in: fading in, and blind to buttons that are still held.</summary>
    /// <param name="heading">Where the camera looks, in degrees.</param>
    public static void Begin(float heading = 0)
    {
        PauseScript.BackHasBeenPressed = false;
        GameController.VblCounter_Display = 0;
        GameController.SpeedFade = -0.8f;
        MaterialManager.ResetMaterialManager();
        GameController.TheCamera.SetPose(Vector3.Zero, Maths.Euler(0, heading, 0));
        GameController.Joy = 0;
        GameController.JoyRebond = uint.MaxValue;
        GameController.InitPhaseGameDone = true;
    }

    public static SpriteRendererOstrel Add(int quads, params RenderingParameters[] lists) =>
        PageSprites<SpriteRendererOstrel>.Add(GameController.TheCamera2D, quads, lists);

    /// <summary>Pages without slow motion, whatever the game before them left.</summary>
    public static void KeepTime()
    {
        speed = GameController.TimeSpeed;
        SetSpeed(1);
    }

    public static void RestoreTime() => SetSpeed(speed);

    /// <summary>A light of the page's own.</summary>
    public static void Light(Color color, float intensity, Color fog, float fogEnd)
    {
        var light = GameController.MainLight;
        sun = (light.Color, light.Object.Rotation, light.Intensity);
        light.Color = color;
        light.Object.Rotation = Maths.Euler(17, 96, 10);
        light.Intensity = intensity;
        RenderSettings.Ambient = Color.Black;
        RenderSettings.FogColor = fog;
        RenderSettings.FogStart = 0;
        RenderSettings.FogEnd = fogEnd;
        RenderSettings.Fog = true;
    }

    public static void RestoreLight()
    {
        var light = GameController.MainLight;
        (light.Color, light.Object.Rotation, light.Intensity) = sun;
        RenderSettings.Ambient = GameController.OriginalAmbient;
        RenderSettings.Fog = false;
        RenderSettings.FogColor = GameController.OriginalFog;
    }

    /// <summary>Whether the back key asks to leave; it then counts again only after it was let go.</summary>
    public static bool WantsBack()
    {
        if (!PauseScript.BackHasBeenPressed) return false;
        PauseScript.BackHasBeenPressed = false;
        PauseScript.BackRebond = true;
        return true;
    }

    public static void PlayConfirm()
    {
        GameController.PlayExtra2D(0, Scene.SOUND_get_bonus2, 1, 1);
        GameController.PlayExtra2D(1, Scene.SOUND_get_bonus2, 1, 0.7f);
    }

    /// <summary>Ends a page: nothing is left of what only the page needed.</summary>
    public static void End(params ReadOnlySpan<SpriteRenderer?> renderers)
    {
        PauseScript.BackHasBeenPressed = false;
        foreach (var renderer in renderers) renderer?.DestroyAtOnce();
        GameController.ReleaseAssets();
    }

    private static void SetSpeed(float value)
    {
        Clock.TimeScale = 1;
        GameController.TimeSpeed = value;
        GameController.TimeScaleHasChanged = true;
    }
}
