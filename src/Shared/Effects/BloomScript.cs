/*
 * Adds a glow to the camera's picture using one material with three passes. Each frame the bright
 * parts of the source go into tempRtB, are blurred across into tempRtA and back down into tempRtB,
 * and are then added to the source on the way to the destination. Offsets and strength travel
 * through the material's state, so they must be set before the Blit that reads them.
 */
using System.Numerics;
using Tarvik.Engine;

namespace Tarvik;

/// <summary>A light bloom of few passes into two targets of its own.</summary>
public sealed class BloomScript : ImageEffect
{
    public float intensity = 0.7f;
    /// <summary>
    /// The final gain is intensity / (1 - threshhold), so full white always glows at intensity:
    /// with 0.75 and 0.7 the gain is 2.8, and (1 - 0.75) * 2.8 = 0.7.
    /// </summary>
    public float threshhold = 0.75f;
    public float blurWidth = 1;
    public bool extraBlurry;
    public Material bloomMaterial = new(EffectShaders.SimpleBloom);
    private bool supported;
    public RenderTexture tempRtA = new(320, 200, true, false);
    public RenderTexture tempRtB = new(320, 200, true, false);

    public bool Supported()
    {
        // Only success is remembered; after a failure the next call asks again.
        if (!supported) supported = Graphics.Support is { ImageEffects: true, RenderTextures: true } && bloomMaterial.Shader.IsSupported;
        return supported;
    }

    /// <summary>
    /// True means that the picture has already been copied to the destination and the effect has
    /// switched itself off, so the caller must draw nothing more.
    /// </summary>
    public bool EarlyOutIfNotSupported(RenderTexture source, RenderTexture destination)
    {
        if (Supported()) return false;
        Enabled = false;
        Graphics.Blit(source, destination);
        return true;
    }

    protected override void OnRenderImage(RenderTexture source, RenderTexture destination)
    {
        if (EarlyOutIfNotSupported(source, destination)) return;
        float x = 1f / source.Width;
        float y = 1f / source.Height;
        // A threshold of 1 must not divide by zero.
        bloomMaterial.Set("_Parameter", new Vector4(0, 0, threshhold, intensity / MathF.Max(1 - threshhold, 0.001f)));
        SetOffsets(new Vector4(1.5f * x, 1.5f * y, -1.5f * x, 1.5f * y), new Vector4(-1.5f * x, -1.5f * y, 1.5f * x, -1.5f * y));
        Graphics.Blit(source, tempRtB, bloomMaterial, 1);
        // The result is in tempRtB after each round, so a second round blurs the first one's
        // output further.
        for (int i = 0; i < (extraBlurry ? 2 : 1); i++)
        {
            // Measured in source texels: for a source 1280 wide and blurWidth 1 this is 4 / 1280 =
            // 1 / 320, one texel of the target.
            float wide = 4 * blurWidth * x;
            float high = 4 * blurWidth * y;
            SetOffsets(new Vector4(1.5f * wide, 0, -1.5f * wide, 0), new Vector4(0.5f * wide, 0, -0.5f * wide, 0));
            Graphics.Blit(tempRtB, tempRtA, bloomMaterial, 2);
            SetOffsets(new Vector4(0, 1.5f * high, 0, -1.5f * high), new Vector4(0, 0.5f * high, 0, -0.5f * high));
            Graphics.Blit(tempRtA, tempRtB, bloomMaterial, 2);
        }
        bloomMaterial.Set("_Bloom", tempRtB);
        Graphics.Blit(source, destination, bloomMaterial, 0);
    }

    private void SetOffsets(Vector4 a, Vector4 b)
    {
        bloomMaterial.Set("_OffsetsA", a);
        bloomMaterial.Set("_OffsetsB", b);
    }
}
