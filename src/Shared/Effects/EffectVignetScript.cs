/*
 * Draws the edge effects in two steps: an optional one that darkens and blurs towards the corners,
 * then the colour aberration, which also writes the destination. For the blur, Blurred makes a
 * half-size copy of the source and passes it repeatedly through BlurredAlong. Intermediate
 * pictures are temporary targets, and OnRenderImage gives back the two it ends up holding.
 */
using System.Numerics;
using Tarvik.Engine;

namespace Tarvik;

/// <summary>Darkens and blurs the edges of the picture, and lets its colours drift apart there.</summary>
public sealed class EffectVignetScript : PostEffectBaseScript
{
    public enum AberrationMode
    {
        Simple,
        Advanced,
    }

    private const float SpreadUnit = 512;

    public AberrationMode mode = AberrationMode.Simple;
    public float intensity = 0.375f;
    public float chromaticAberration = 0.2f;
    public float axialAberration = 0.5f;
    /// <summary>
    /// Zero skips making the blurred copy altogether; if intensity is zero too, the whole first
    /// step falls away.
    /// </summary>
    public float blur;
    public float blurSpread = 0.75f;
    public float luminanceDependency = 0.25f;
    public float blurDistance = 2.5f;
    public Shader? vignetteShader = EffectShaders.Vignette;
    private Material? vignetteMaterial;
    public Shader? separableBlurShader = EffectShaders.SeparableBlur;
    private Material? separableBlurMaterial;
    public Shader? chromAberrationShader = EffectShaders.ChromaticAberration;
    private Material? chromAberrationMaterial;
    /// <summary>
    /// At zero the corners still get the half-size copy, only without further blurring.
    /// </summary>
    public int BlurIteration = 1;

    public override bool CheckResources()
    {
        CheckSupport(false);
        vignetteMaterial = CheckShaderAndCreateMaterial(vignetteShader, vignetteMaterial);
        separableBlurMaterial = CheckShaderAndCreateMaterial(separableBlurShader, separableBlurMaterial);
        chromAberrationMaterial = CheckShaderAndCreateMaterial(chromAberrationShader, chromAberrationMaterial);
        if (!isSupported) ReportAutoDisable();
        return isSupported;
    }

    protected override void OnRenderImage(RenderTexture source, RenderTexture destination)
    {
        if (!CheckResources() || vignetteMaterial == null || separableBlurMaterial == null || chromAberrationMaterial == null)
        {
            Graphics.Blit(source, destination);
            return;
        }
        RenderTexture? darkened = null;
        RenderTexture? blurred = null;
        if (blur != 0 || intensity != 0)
        {
            darkened = Graphics.GetTemporary(source.Width, source.Height, source.IsFloat);
            if (blur != 0) blurred = Blurred(source);
            vignetteMaterial.Set("_Intensity", intensity);
            vignetteMaterial.Set("_Blur", blur);
            vignetteMaterial.Set("_VignetteTex", blurred);
            Graphics.Blit(source, darkened, vignetteMaterial, 0);
        }
        chromAberrationMaterial.Set("_ChromaticAberration", chromaticAberration);
        chromAberrationMaterial.Set("_AxialAberration", axialAberration);
        chromAberrationMaterial.Set("_BlurDistance", new Vector4(-blurDistance, blurDistance, 0, 0));
        // The inverse becomes the gain in the shader: 0.25 gives 4, so a brightness change of 0.25
        // already mixes in the soft colour fully. A larger value weakens it.
        chromAberrationMaterial.Set("_Luminance", 1 / MathF.Max(luminanceDependency, float.Epsilon));
        var last = darkened ?? source;
        // The aberration samples beside the pixel, beyond the border at the edges; clamping
        // repeats the edge there instead of bringing in the opposite side.
        last.Wrap = Wrap.Clamp;
        Graphics.Blit(last, destination, chromAberrationMaterial, mode == AberrationMode.Advanced ? 2 : 1);
        Graphics.ReleaseTemporary(darkened);
        Graphics.ReleaseTemporary(blurred);
    }

    /// <summary>
    /// The caller owns the returned target and has to release it.
    /// </summary>
    private RenderTexture Blurred(RenderTexture source)
    {
        float aspect = (float)source.Width / source.Height;
        var half = Graphics.GetTemporary(source.Width / 2, source.Height / 2, source.IsFloat);
        Graphics.Blit(source, half, chromAberrationMaterial!, 0);
        for (int i = 0; i < BlurIteration; i++)
        {
            half = BlurredAlong(half, new Vector2(0, blurSpread / SpreadUnit));
            // Divided by the aspect so that the blur reaches equally far in pixels both ways: at
            // 1600 by 900, s / aspect * 1600 equals s * 900.
            half = BlurredAlong(half, new Vector2(blurSpread / SpreadUnit / aspect, 0));
        }
        return half;
    }

    /// <summary>
    /// Takes over its input: from is released here, so the caller must go on with the returned
    /// target and not touch the old one.
    /// </summary>
    private RenderTexture BlurredAlong(RenderTexture from, Vector2 offset)
    {
        separableBlurMaterial!.Set("offsets", new Vector4(offset, 0, 0));
        var to = Graphics.GetTemporary(from.Width, from.Height, from.IsFloat);
        Graphics.Blit(from, to, separableBlurMaterial);
        Graphics.ReleaseTemporary(from);
        return to;
    }
}
