using Silk.NET.OpenGL;

namespace Tarvik.Engine;

// The painted surfaces that all models share.
public sealed unsafe partial class GlRenderer
{
    /// <summary>At least as many layers as models name, for content that lacks the pictures.</summary>
    private const int FallbackLayers = 32;

    private GpuTexture? surfaces;
    private GpuTexture? relief;

    private void BindSurfaces()
    {
        surfaces ??= LoadLayers("surfaces", 128, 128, 128, 128);
        relief ??= LoadLayers("surfaces-relief", 128, 128, 217, 255);
        gl.ActiveTexture(TextureUnit.Texture2);
        gl.BindTexture(TextureTarget.Texture2DArray, surfaces.Name);
        gl.ActiveTexture(TextureUnit.Texture3);
        gl.BindTexture(TextureTarget.Texture2DArray, relief.Name);
    }

    private GpuTexture LoadLayers(string name, params ReadOnlySpan<byte> plain)
    {
        TextureData strip;
        if (Assets.Store.Has(ContentKind.Texture, name))
        {
            strip = ContentFile.ReadTexture(Assets.Store.Read(ContentKind.Texture, name));
        }
        else
        {
            var pixels = new byte[FallbackLayers * 4];
            for (int i = 0; i < pixels.Length; i++) pixels[i] = plain[i % 4];
            strip = new TextureData(1, FallbackLayers, pixels);
        }
        var made = GpuTexture.MakeLayers(device, strip);
        // Sharper at flat angles, but a processor would need several times as long for a picture.
        if (!IsSoftware) made.SetAnisotropy(8);
        return made;
    }
}
