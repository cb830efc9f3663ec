using Tarvik.Engine;

namespace Tarvik;

/// <summary>Copies what the camera sees into a texture, for waves of heat: as many pictures as were asked for.</summary>
public sealed class GetRenderTextureScript : ImageEffect
{
    public RenderTexture? MyRenderTexture { get; private set; }

    /// <summary>Pictures still to copy.</summary>
    public int NeedRendexTextureCpt { get; set; }

    public void Init(bool enable)
    {
        MyRenderTexture ??= new RenderTexture(Display.Width, Display.Height, isFloat: false, hasDepth: true);
        Switch(enable);
        if (enable) NeedRendexTextureCpt = 4;
    }

    public void ReInitAfterResize()
    {
        MyRenderTexture = null;
        Init(true);
    }

    public void Free()
    {
        MyRenderTexture = null;
        NeedRendexTextureCpt = 0;
        Switch(false);
    }

    protected override void OnRenderImage(RenderTexture source, RenderTexture destination)
    {
        if (MyRenderTexture != null) Graphics.Blit(source, MyRenderTexture);
        Graphics.Blit(source, destination);
        if (NeedRendexTextureCpt-- <= 1) Switch(false);
    }

    private void Switch(bool on)
    {
        Enabled = on;
        GameController.TheCameraPostEffect.GetComponent<Camera>()!.Enabled = on;
    }
}
