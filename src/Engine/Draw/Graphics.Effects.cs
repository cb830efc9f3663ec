namespace Tarvik.Engine;

// What image effects draw with. It works while the renderer runs them, and does nothing without one.
public static partial class Graphics
{
    private static readonly List<RenderTexture> FreeTemporaries = [];

    public static GraphicsSupport Support { get; set; } = new();

    /// <summary>Targets that effects have handed back, kept for the next picture.</summary>
    public static IReadOnlyList<RenderTexture> Temporaries => FreeTemporaries;

    /// <summary>The renderer that runs effects now.</summary>
    internal static GlRenderer? Painter { get; set; }

    /// <summary>A target for the rest of this picture's making. What it holds is undefined.</summary>
    public static RenderTexture GetTemporary(int width, int height, bool isFloat)
    {
        width = Math.Max(1, width);
        height = Math.Max(1, height);
        for (int i = 0; i < FreeTemporaries.Count; i++)
        {
            var known = FreeTemporaries[i];
            if (known.Width != width || known.Height != height || known.IsFloat != isFloat) continue;
            FreeTemporaries.RemoveAt(i);
            known.LastUsed = Clock.Steps;
            return known;
        }
        return new RenderTexture(width, height, isFloat, false) { LastUsed = Clock.Steps };
    }

    public static void ReleaseTemporary(RenderTexture? temporary)
    {
        if (temporary != null) FreeTemporaries.Add(temporary);
    }

    /// <summary>Copies a picture, stretched to the destination's size.</summary>
    public static void Blit(Texture source, RenderTexture destination) => Painter?.Blit(source, destination);

    /// <summary>Draws a picture into another with one pass of an effect's material, or with all of them for -1.</summary>
    public static void Blit(Texture? source, RenderTexture destination, Material material, int pass = -1)
    {
        if (Painter == null) return;
        var passes = material.Shader.Passes;
        if (pass >= 0)
        {
            Painter.Blit(source, destination, material, passes[pass]);
            return;
        }
        for (int i = 0; i < passes.Length; i++) Painter.Blit(source, destination, material, passes[i]);
    }

    /// <summary>Draws one pass into a rectangle of the target, given in pixels; v runs downwards in it.</summary>
    public static void BlitPart(RenderTexture destination, Material material, int pass, int left, int bottom, int width, int height) =>
        Painter?.BlitPart(destination, material, material.Shader.Passes[pass], left, bottom, width, height);

    /// <summary>Fills the target with what a camera sees where nothing stands.</summary>
    public static void ClearWithSky(RenderTexture target, Camera camera) => Painter?.ClearWithSky(target, camera);

    public static void Clear(RenderTexture target, Color color) => Painter?.Clear(target, color);

    /// <summary>Drops temporary targets that no effect has asked for in a while.</summary>
    internal static void TrimTemporaries()
    {
        for (int i = FreeTemporaries.Count - 1; i >= 0; i--)
        {
            if (Clock.Steps - FreeTemporaries[i].LastUsed < 120) continue;
            FreeTemporaries[i].Dispose();
            FreeTemporaries.RemoveAt(i);
        }
    }
}
