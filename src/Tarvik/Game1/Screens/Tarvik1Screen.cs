using System.Numerics;
using Tarvik.Engine;
using static Tarvik.SpriteRenderer;
using MUSIC = Tarvik.Tarvik1GameController.MUSIC;

namespace Tarvik;

/// <summary>Game one, as far as the pages common to both games deal with it.</summary>
public interface ITarvik1Screen : IScreen
{
    static bool IScreen.WantExit
    {
        get => Tarvik1GameController.WantExit;
        set => Tarvik1GameController.WantExit = value;
    }

    static float IScreen.SpeedFade
    {
        set => Tarvik1GameController.SpeedFade = value;
    }

    static uint IScreen.JoyRebond
    {
        get => Tarvik1GameController.JoyRebond;
        set => Tarvik1GameController.JoyRebond = value;
    }

    static int IScreen.VblCounter_Display => Tarvik1GameController.VblCounter_Display;

    static uint IScreen.runjoy() => Tarvik1GameController.runjoy();

    static void IScreen.PlayExtra2D(int voice, AudioClip clip, float volume, float pitch) => Tarvik1GameController.PlayExtra2D(voice, clip, volume, pitch);

    static void IScreen.PlayConfirm() => Tarvik1Screen.PlayConfirm();

    static void IScreen.FadeMusicOut() => Tarvik1GameController.PlayMusic(MUSIC.MUSIC_none, false);

    static void IScreen.DropDrawn() => Tarvik1Screen.DropDrawn();
}

/// <summary>How game one's pages begin and end.</summary>
internal static class Tarvik1Screen
{
    private static Tarvik1GameController Scene => Tarvik1GameController.GCO;

    /// <summary>The state that every page begins in: fading in, blind to buttons that are still held, an empty violet space behind it.</summary>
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
        RenderSettings.Look = Tarvik1Looks.Menus;
        Tarvik1GameController.InitPhaseGameDone = true;
    }

    /// <summary>A renderer on the virtual screen.</summary>
    public static SpriteRendererTarvik1 Add(int quads, params RenderingParameters[] lists)
    {
        var sprite = Tarvik1GameController.TheCamera2D.AddComponent<SpriteRendererTarvik1>();
        sprite.Initialize(CameraType.CameraType2D, quads, lists, 2);
        return sprite;
    }

    /// <summary>The lists of a page of pictures: three on top of each other, and boxes without texture.</summary>
    public static SpriteRendererTarvik1 AddForPictures(int boxQueue = 4003, int quads = 128) => Add(
        quads, new(Blending.Alpha, 4000, true), new(Blending.Alpha, 4001, true), new(Blending.Alpha, 4002, true), new(Blending.NoTextureAlpha, boxQueue, true));

    /// <summary>Registers the atlas of the score pages.</summary>
    public static void AddStatAtlas(SpriteRenderer sprite) =>
        sprite.AddInfo(statSpriteInfo.spriteInfo, [Assets.Texture("StatTexture0"), Assets.Texture("StatTexture1"), Assets.Texture("StatTexture2")]);

    /// <summary>For letters and large digits, which stand in the atlas of the display.</summary>
    public static SpriteRendererTarvik1 AddForLetters()
    {
        var sprite = AddForPictures();
        sprite.AddInfo(interfaceSpriteInfo.spriteInfo, [Scene.interfacetex0, Scene.interfacetex1, Scene.interfacetex2]);
        return sprite;
    }

    /// <summary>The quiet picture behind menus.</summary>
    public static SpriteRendererTarvik1 AddBackground()
    {
        var sprite = Add(8, new RenderingParameters(Blending.Alpha, 3990, true));
        AddPicture(sprite, tvk1backTextureInfo.textureInfo, "tvk1back");
        return sprite;
    }

    public static void AddPicture(SpriteRenderer sprite, SCRTextureFile layout, string texture) => sprite.AddInfo(layout, [Assets.Texture(texture)]);

    public static void PlayConfirm() => Tarvik1GameController.PlayExtra2D(1, Scene.SAMPLE_decide, 1, -1024);

    /// <summary>Forgets what the pages have drawn in this step.</summary>
    public static void DropDrawn()
    {
        var made = Tarvik1GameController.TheCamera2D.Components;
        for (int i = 0; i < made.Count; i++) (made[i] as SpriteRenderer)?.DropQueued();
    }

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
