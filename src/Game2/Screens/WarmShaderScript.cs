/*
 * Shows a full-screen picture while the graphics are prepared for play. init_shader sets up the
 * light, atlases and overlay, update_shader waits for the fade before it prepares and counts
 * frames, and free_shader undoes the setup.
 */
using Tarvik.Engine;
using static Tarvik.GameController;
using static Tarvik.SpriteRenderer.Blending;

namespace Tarvik;

/// <summary>The first page: it asks for patience while the graphics card gets to know all materials.</summary>
public static class WarmShaderScript
{
    private const int Frames = 30;

    private static SpriteRendererOstrel? Sprite;
    private static int Cpt;

    public static void init_shader()
    {
        Tarvik2Screen.Begin();
        VblCounterFloat = 0;
        Tarvik2Screen.Light(Color.White, 1, Color.Black, 4000);
        Sprite = Tarvik2Screen.Add(
            256, new(Alpha, 3996, true), new(Alpha, 3997, true), new(Alpha, 3998, true), new(Alpha, 3999, true), new(NoTextureAlpha, 4000, true),
            new(NoTextureAlpha, 3995, true), new(NoTextureAlpha, 3996, true), new(NoTextureAlpha, 3997, true), new(Alpha, 4003, true), new(Alpha, 4004, true));
        Sprite.AddPicture(shaderTextureInfo.textureInfo, DataOption.Language == 1 ? "shaderj" : "shader");
        Sprite.AddStatAtlas(Tarvik2Screen.Atlases);
        Sprite.AddOptionAtlas(Tarvik2Screen.Atlases);
        PreInstallSpriteOverlay(1000);
        Cpt = 0;
    }

    public static void update_shader()
    {
        Sprite!.InsertSCRFullScreen(0);
        // Begin starts a fade; nothing is prepared or counted until its speed is back at 0.
        if (SpeedFade != 0) return;
        if (Cpt == 0) Graphics.PrepareForPlay();
        // Leaves on the 31st counted frame. Cpt keeps growing, so the preparation above runs only
        // once.
        if (++Cpt > Frames) LeavePhase();
    }

    public static void free_shader()
    {
        Graphics.EndPlay();
        StopMusicNow();
        PreInstallSpriteOverlay(-1);
        // Puts back what Light saved in init_shader, so it must follow that call.
        Tarvik2Screen.RestoreLight();
        StopAllSFX();
        Tarvik2Screen.End(Sprite);
        Sprite = null;
    }
}
