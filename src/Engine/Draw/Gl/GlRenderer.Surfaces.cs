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
        if (surfaces == null || relief == null)
        {
            var reading = Task.Run(() => Load("surfaces-relief", 128, 128, 217, 255));
            surfaces = Upload(Load("surfaces", 128, 128, 128, 128));
            relief = Upload(reading.Result);
        }
        gl.ActiveTexture(TextureUnit.Texture2);
        gl.BindTexture(TextureTarget.Texture2DArray, surfaces.Name);
        gl.ActiveTexture(TextureUnit.Texture3);
        gl.BindTexture(TextureTarget.Texture2DArray, relief.Name);
    }

    private static LayerStack Load(string name, params ReadOnlySpan<byte> plain)
    {
        if (Assets.Store.Has(ContentKind.Texture, name))
            return LayerStack.Of(ContentFile.ReadTexture(Assets.Store.Read(ContentKind.Texture, name)));
        var pixels = new byte[FallbackLayers * 4];
        for (int i = 0; i < pixels.Length; i++) pixels[i] = plain[i % 4];
        return LayerStack.Of(new TextureData(1, FallbackLayers, pixels));
    }

    private GpuTexture Upload(LayerStack stack)
    {
        var made = GpuTexture.MakeLayers(device, stack);
        // Sharper at flat angles, but a processor would need several times as long for a picture.
        made.SetAnisotropy(8);
        return made;
    }
}
