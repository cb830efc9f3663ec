using System.Numerics;
using Tarvik.Engine;
using static Tarvik.SpriteRenderer;
using MUSIC = Tarvik.Tarvik1GameController.MUSIC;

namespace Tarvik;

/// <summary>Game one, as far as the pages common to both games deal with it.</summary>
public interface ITarvik1Screen : IScreen
{
    static bool IScreen.WantExit => Tarvik1GameController.WantExit;

    static bool IScreen.LeavePhase() => Tarvik1GameController.LeavePhase(1);

    static uint IScreen.JoyRebond
    {
        get => Tarvik1GameController.JoyRebond;
        set => Tarvik1GameController.JoyRebond = value;
    }

    static int IScreen.VblCounter_Display => Tarvik1GameController.VblCounter_Display;

    static uint IScreen.runjoy() => Tarvik1GameController.runjoy();

    static void IScreen.PlayExtra2D(int voice, AudioClip clip, float volume, float pitch) =>
        Tarvik1GameController.PlayExtra2D(voice, clip, volume, pitch);

    static void IScreen.PlayConfirm() => Tarvik1Screen.PlayConfirm();

    static void IScreen.FadeMusicOut() => Tarvik1GameController.PlayMusic(MUSIC.MUSIC_none, false);

    static void IScreen.ShowHints(ReadOnlySpan<(NewHelpBar.BUTTON Button, string Text)> hints, float room, Vector2? at)
    {
        Tvk1NewHelpBar.clear();
        foreach (var (button, text) in hints) Tvk1NewHelpBar.add(button, text);
        Tvk1NewHelpBar.start(3600, room, at);
    }

    static void IScreen.DropDrawn() => PageSprites.DropDrawn(Tarvik1GameController.TheCamera2D);

    static float IScreen.FrameTime => GV.PZK_smoothDeltaTime();
}

/// <summary>How game one's pages begin and end.</summary>
internal static class Tarvik1Screen
{
    private static Tarvik1GameController Scene => Tarvik1GameController.GCO;

    /// <summary>
    /// The state that every page begins in: fading in, blind to buttons that are still held, an empty violet space behind it.
    /// </summary>
    /// <param name="speedFade">Change of the full-screen fade per second.</param>
    public static void Begin(float speedFade)
    {
        Tarvik1GameController.VblCounter_Display = 0;
        Tarvik1GameController.VblCounterFloat = 0;
        Tarvik1GameController.SpeedFade = speedFade;
        Tarvik1GameController.Joy = 0;
        Tarvik1GameController.JoyRebond = uint.MaxValue;
        Tarvik1GameController.TheCamera.SetPose(Vector3.Zero, Quaternion.Identity);
        Scene.MainLight.Object.Rotation = Maths.Euler(50, 0, 0);
        Tvk1Camera.reset_all_camera(0);
        Tvk1Camera.set_isbg(16, 0, 64);
        Tvk1Camera.set_fogColor(16, 0, 64);
        Tvk1Camera.set_fogDistance(-1, -1);
        RenderSettings.Look = new Look();
        // A lost level ends in blue, a won one in the dark.
        GV.Master_Track_RGB = GV.Current_Master_Track_RGB = Color.White;
        Tarvik1GameController.InitPhaseGameDone = true;
    }

    /// <summary>A renderer on the virtual screen.</summary>
    public static SpriteRendererTarvik1 Add(int quads, params RenderingParameters[] lists) =>
        PageSprites<SpriteRendererTarvik1>.Add(Tarvik1GameController.TheCamera2D, quads, lists);

    public static SpriteRendererTarvik1 AddForPictures(int boxQueue = 4003, int quads = 128) =>
        PageSprites<SpriteRendererTarvik1>.AddForPictures(Tarvik1GameController.TheCamera2D, boxQueue, quads);

    /// <summary>For letters and large digits, which stand in the atlas of the display.</summary>
    public static SpriteRendererTarvik1 AddForLetters()
    {
        var sprite = AddForPictures();
        sprite.AddInfo(interfaceSpriteInfo.spriteInfo, [Scene.interfacetex0, Scene.interfacetex1, Scene.interfacetex2]);
        return sprite;
    }

    public static SpriteRendererTarvik1 AddBackground() =>
        PageSprites<SpriteRendererTarvik1>.AddBackground(Tarvik1GameController.TheCamera2D, tvk1backTextureInfo.textureInfo, "tvk1back");

    /// <summary>Its only picture.</summary>
    public static void DrawBackground(SpriteRenderer background) => background.InsertSCRFullScreen(0);

    public static void PlayConfirm() => Tarvik1GameController.PlayExtra2D(1, Scene.SAMPLE_decide, 1, -1024);

    public static void PlayLoud(AudioClip clip, float pitch) => Tarvik1GameController.PlayExtra2D(clip, 1, pitch, true);

    /// <summary>Ends a page: silence, no fog, and nothing left of what only the page needed.</summary>
    public static void End(params ReadOnlySpan<SpriteRenderer?> renderers)
    {
        Tarvik1GameController.StopMusicNow();
        Tarvik1GameController.StopAllSFX();
        EndQuietly(renderers);
    }

    /// <summary>The same for pages that the music plays on after.</summary>
    public static void EndQuietly(params ReadOnlySpan<SpriteRenderer?> renderers)
    {
        foreach (var renderer in renderers) renderer?.DestroyAtOnce();
        RenderSettings.Fog = false;
        Tarvik1GameController.ReleaseAssets();
    }
}
