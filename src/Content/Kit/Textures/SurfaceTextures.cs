using Tarvik.Engine;

namespace Tarvik.Content.Kit;

/// <summary>The surfaces as two textures: strips of square layers, one under another in the order of <see cref="Surfaces"/>.</summary>
public sealed class SurfaceTextures : IContentModule
{
    public void Register(ContentCatalog catalog)
    {
        catalog.Texture("surfaces", () => Strip(layer => layer.Color));
        catalog.Texture("surfaces-relief", () => Strip(layer => layer.Relief));
    }

    private static TextureData Strip(Func<SurfaceLayer, byte[]> channel)
    {
        const int layerBytes = Surfaces.Size * Surfaces.Size * 4;
        var rgba = new byte[layerBytes * Surfaces.Count];
        for (int i = 0; i < Surfaces.Count; i++) channel(SurfacePainter.Layer(i)).CopyTo(rgba, i * layerBytes);
        return new TextureData(Surfaces.Size, Surfaces.Size * Surfaces.Count, rgba, Wrap.Repeat);
    }
}
