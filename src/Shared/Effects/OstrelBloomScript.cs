/*
 * Builds the glow in small temporary targets and lays it over the picture. OnRenderImage shrinks
 * the source, keeps what exceeds the threshold, blurs it in rounds, lets AddFlares draw into the
 * result if flares are on, and finally blends with the source. Two targets run through it all: b
 * holds the glow, while a is first the shrunk picture, then the collection of blur rounds and at
 * last scratch space for the flares. The materials keep their values between calls, so the order
 * of Set and Blit matters throughout.
 */
using System.Numerics;
using Tarvik.Engine;

namespace Tarvik;

/// <summary>Makes what is bright glow, and draws lens flares from it if asked to. Sits on the games' 2D cameras.</summary>
public sealed class OstrelBloomScript : PostEffectBaseScript
{
    public enum TweakMode
    {
        Basic,
        Complex,
    }

    /// <summary>
    /// The values are used directly as pass numbers of ScreenBlend, so their order must follow its
    /// first two passes.
    /// </summary>
    public enum BloomScreenBlendMode
    {
        Screen,
        Add,
    }

    public enum HDRBloomMode
    {
        Auto,
        On,
        Off,
    }

    public enum BloomQuality
    {
        Cheap,
        High,
    }

    public enum LensFlareStyle
    {
        Ghosting,
        Anamorphic,
        Combined,
    }

    /// <summary>From this width on, buffers are half as fine.</summary>
    private const int LargePicture = 1280;

    /// <summary>Spreads are given in this part of a buffer's size.</summary>
    private const float SpreadUnit = 512;

    public TweakMode tweakMode = TweakMode.Basic;
    public BloomScreenBlendMode screenBlendMode = BloomScreenBlendMode.Add;
    public HDRBloomMode hdr = HDRBloomMode.Auto;
    /// <summary>
    /// Take reads this for each target, so it has to be decided before the first one is taken.
    /// </summary>
    private bool doHdr;
    public float sepBlurSpread = 2.5f;
    public BloomQuality quality = BloomQuality.High;
    public float bloomIntensity = 0.5f;
    public float bloomThreshhold = 0.5f;
    public Color bloomThreshholdColor = Color.White;
    public int bloomBlurIterations = 2;
    public int hollywoodFlareBlurIterations = 2;
    public float flareRotation;
    public LensFlareStyle lensflareMode = LensFlareStyle.Anamorphic;
    public float hollyStretchWidth = 2.5f;
    /// <summary>
    /// Zero by default, which leaves AddFlares out entirely.
    /// </summary>
    public float lensflareIntensity;
    public float lensflareThreshhold = 0.3f;
    public float lensFlareSaturation = 0.75f;
    public Color flareColorA = new(0.4f, 0.4f, 0.8f, 0.75f);
    public Color flareColorB = new(0.4f, 0.8f, 0.8f, 0.75f);
    public Color flareColorC = new(0.8f, 0.4f, 0.8f, 0.75f);
    public Color flareColorD = new(0.8f, 0.4f, 0, 0.75f);
    public float blurWidth = 1;
    public Texture? lensFlareVignetteMask;
    public Shader? lensFlareShader = EffectShaders.LensFlare;
    private Material? lensFlareMaterial;
    public Shader? screenBlendShader = EffectShaders.ScreenBlend;
    private Material? screenBlend;
    public Shader? blurAndFlaresShader = EffectShaders.BlurAndFlares;
    private Material? blurAndFlaresMaterial;
    public Shader? brightPassFilterShader = EffectShaders.BrightPassFilter;
    private Material? brightPassFilterMaterial;

    /// <summary>As both games' 2D cameras carry it: only what is nearly white glows, and texts stay sharp.</summary>
    public static OstrelBloomScript ForGames() =>
        new() { bloomThreshhold = 0.78f, bloomIntensity = 0.45f, sepBlurSpread = 4, bloomBlurIterations = 3 };

    protected override bool IsForFullLook => true;

    public override bool CheckResources()
    {
        CheckSupport(false);
        screenBlend = CheckShaderAndCreateMaterial(screenBlendShader, screenBlend);
        lensFlareMaterial = CheckShaderAndCreateMaterial(lensFlareShader, lensFlareMaterial);
        blurAndFlaresMaterial = CheckShaderAndCreateMaterial(blurAndFlaresShader, blurAndFlaresMaterial);
        brightPassFilterMaterial = CheckShaderAndCreateMaterial(brightPassFilterShader, brightPassFilterMaterial);
        if (!isSupported) ReportAutoDisable();
        return isSupported;
    }

    protected override void OnRenderImage(RenderTexture source, RenderTexture destination)
    {
        if (!CheckResources() || screenBlend == null || lensFlareMaterial == null || blurAndFlaresMaterial == null
            || brightPassFilterMaterial == null)
        {
            Graphics.Blit(source, destination);
            return;
        }
        // Auto asks for both a floating point source and a camera that allows HDR. Without support
        // for such textures even On has no effect.
        doHdr = supportHDRTextures && hdr switch
        {
            HDRBloomMode.Auto => source.IsFloat && (Object.GetComponent<Camera>()?.AllowHdr ?? false),
            HDRBloomMode.On => true,
            _ => false,
        };
        // A source of 1920 by 1080 is divided by 4 into 480 by 270 and then 240 by 135; one of
        // 1000 by 600 by 2 into 500 by 300 and then 250 by 150.
        int divider = source.Width < LargePicture ? 2 : 4;
        var (midWidth, midHeight) = (source.Width / divider, source.Height / divider);
        var (width, height) = (source.Width / (divider * 2), source.Height / (divider * 2));
        float aspect = (float)source.Width / source.Height;
        bool isHigh = quality == BloomQuality.High;

        var a = Take(width, height);
        var mid = Take(midWidth, midHeight);
        if (isHigh)
        {
            Graphics.Blit(source, mid, screenBlend, 2);
            var between = Take(width, height);
            Graphics.Blit(mid, between, screenBlend, 2);
            // Both targets have the same size here, so this pass only softens, which calms small
            // bright points before the threshold.
            Graphics.Blit(between, a, screenBlend, 6);
            Graphics.ReleaseTemporary(between);
        }
        else
        {
            Graphics.Blit(source, mid);
            Graphics.Blit(mid, a, screenBlend, 6);
        }
        Graphics.ReleaseTemporary(mid);

        var b = Take(width, height);
        // From here on b is the glow and the content of a is no longer needed, so a is free to
        // collect the rounds.
        BrightFilter(bloomThreshholdColor * bloomThreshhold, a, b);
        bloomBlurIterations = Math.Clamp(bloomBlurIterations, 1, 10);
        for (int i = 0; i < bloomBlurIterations; i++)
        {
            // Each round reaches farther: with a spread of 4 the three rounds use 4, 5 and 6,
            // divided by SpreadUnit. The horizontal step is also divided by the aspect, to be
            // equally long in pixels.
            float spread = (1 + 0.25f * i) * sepBlurSpread;
            var blurred = Take(width, height);
            Blur(b, blurred, new Vector2(0, spread / SpreadUnit));
            Graphics.ReleaseTemporary(b);
            b = Take(width, height);
            Blur(blurred, b, new Vector2(spread / aspect / SpreadUnit, 0));
            Graphics.ReleaseTemporary(blurred);
            // At low quality only the last round counts, and it is already in b.
            if (!isHigh) continue;
            if (i == 0)
            {
                // The first round replaces the shrunk picture in a. Later ones keep the brighter
                // value per pixel, so the narrow core of the glow survives beside the wide, faint
                // rounds.
                Graphics.Clear(a, Color.Black);
                Graphics.Blit(b, a);
            }
            else
            {
                Graphics.Blit(b, a, screenBlend, 10);
            }
        }
        if (isHigh)
        {
            // Brings the collected rounds back into b, so that the steps below find the glow there
            // at either quality.
            Graphics.Clear(b, Color.Black);
            Graphics.Blit(a, b, screenBlend, 6);
        }
        if (lensflareIntensity > float.Epsilon) AddFlares(a, b, aspect);

        // These have to be set after the flares, because AddTo overwrites _Intensity and Vignette
        // overwrites _ColorBuffer on the same material.
        screenBlend.Set("_Intensity", bloomIntensity);
        screenBlend.Set("_ColorBuffer", source);
        // HDR always adds, whatever screenBlendMode says, as screening would clamp the glow to 1.
        int finalPass = doHdr ? 1 : (int)screenBlendMode;
        if (isHigh)
        {
            // Enlarging in two steps gives a smoother result than going from the smallest target
            // straight to the full picture.
            var larger = Take(midWidth, midHeight);
            Graphics.Blit(b, larger);
            Graphics.Blit(larger, destination, screenBlend, finalPass);
            Graphics.ReleaseTemporary(larger);
        }
        else
        {
            Graphics.Blit(b, destination, screenBlend, finalPass);
        }
        Graphics.ReleaseTemporary(a);
        Graphics.ReleaseTemporary(b);
    }

    /// <summary>
    /// Adds the flares to b, which is also their source, and overwrites a. Both must have the same
    /// size, and both stay owned by the caller.
    /// </summary>
    private void AddFlares(RenderTexture a, RenderTexture b, float aspect)
    {
        var flares = Take(a.Width, a.Height);
        if (lensflareMode == LensFlareStyle.Ghosting)
        {
            BrightFilter(lensflareThreshhold, b, flares);
            if (quality == BloomQuality.High)
            {
                Graphics.Clear(a, Color.Black);
                // A light blur of one and a half texels per step, down and then across, which ends
                // in flares again.
                Blur(flares, a, new Vector2(0, 1.5f / a.Height));
                Graphics.Clear(flares, Color.Black);
                Blur(a, flares, new Vector2(1.5f / a.Width, 0));
            }
            Vignette(1, flares, flares);
            BlendFlares(flares, b);
        }
        else
        {
            // The angle is in radians; 0 gives (1, 0), so streaks run horizontally. Passes 2 and 3
            // multiply by the texel size themselves and get the bare direction.
            var direction = new Vector2(MathF.Cos(flareRotation), MathF.Sin(flareRotation));
            var material = blurAndFlaresMaterial!;
            material.Set("_Offsets", new Vector4(direction, 0, 0));
            material.Set("_Threshhold", new Vector4(lensflareThreshhold, 1, 0, 0));
            material.Set("_TintColor", ToVector(flareColorA, flareColorA.A * lensflareIntensity));
            material.Set("_Saturation", lensFlareSaturation);
            // The streaks come from what glows, as the ghosts do.
            Graphics.Blit(b, a, material, 2);
            Graphics.Blit(a, flares, material, 3);
            float unit = hollyStretchWidth / aspect / SpreadUnit;
            // Pass 1 does not scale by the texel size, so the direction is now turned into texture
            // coordinates.
            material.Set("_Offsets", new Vector4(direction * unit, 0, 0));
            // Three stretches at one, two and four times the width, swapping source and target
            // each time; an odd number of them leaves the streaks in a.
            material.Set("_StretchWidth", hollyStretchWidth);
            Graphics.Blit(flares, a, material, 1);
            material.Set("_StretchWidth", hollyStretchWidth * 2);
            Graphics.Blit(a, flares, material, 1);
            material.Set("_StretchWidth", hollyStretchWidth * 4);
            Graphics.Blit(flares, a, material, 1);
            // Blurs in pairs for the same reason: the result is back in a, and with zero rounds it
            // never left.
            for (int i = 0; i < hollywoodFlareBlurIterations; i++)
            {
                Blur(a, flares, direction * unit * 2);
                Blur(flares, a, direction * unit * 2);
            }
            if (lensflareMode == LensFlareStyle.Combined)
            {
                // Ghosts of the streaks are added onto the streaks themselves, before all of it
                // goes to b.
                Vignette(1, a, flares);
                BlendFlares(flares, a);
            }
            AddTo(1, a, b);
        }
        Graphics.ReleaseTemporary(flares);
    }

    public void BrightFilter(Color threshold, RenderTexture from, RenderTexture to)
    {
        brightPassFilterMaterial!.Set("_Threshhold", threshold);
        Graphics.Blit(from, to, brightPassFilterMaterial, 1);
    }

    public void BrightFilter(float threshold, RenderTexture from, RenderTexture to)
    {
        brightPassFilterMaterial!.Set("_Threshhold", threshold);
        Graphics.Blit(from, to, brightPassFilterMaterial, 0);
    }

    /// <summary>
    /// The offset is in texture coordinates. It stays behind in _Offsets, so code that needs
    /// another direction must set it again.
    /// </summary>
    private void Blur(RenderTexture from, RenderTexture to, Vector2 offset)
    {
        blurAndFlaresMaterial!.Set("_Offsets", new Vector4(offset, 0, 0));
        Graphics.Blit(from, to, blurAndFlaresMaterial, 4);
    }

    /// <summary>Keeps flares away from where the mask is dark.</summary>
    public void Vignette(float amount, RenderTexture from, RenderTexture to)
    {
        if (lensFlareVignetteMask != null)
        {
            // When both are the same target, the mask is multiplied onto it by blending and no
            // source is needed; otherwise the product of source and mask is written. Without a
            // mask the picture is merely copied, or left alone.
            screenBlend!.Set("_ColorBuffer", lensFlareVignetteMask);
            if (from == to) Graphics.Blit(null, to, screenBlend, 7);
            else Graphics.Blit(from, to, screenBlend, 3);
        }
        else if (from != to)
        {
            Graphics.Clear(to, Color.Black);
            Graphics.Blit(from, to);
        }
    }

    public void BlendFlares(RenderTexture from, RenderTexture to)
    {
        lensFlareMaterial!.Set("colorA", ToVector(flareColorA, lensflareIntensity));
        lensFlareMaterial.Set("colorB", ToVector(flareColorB, lensflareIntensity));
        lensFlareMaterial.Set("colorC", ToVector(flareColorC, lensflareIntensity));
        lensFlareMaterial.Set("colorD", ToVector(flareColorD, lensflareIntensity));
        Graphics.Blit(from, to, lensFlareMaterial);
    }

    /// <summary>
    /// Leaves its intensity in the shared material, where the final blend would find it if it did
    /// not set its own.
    /// </summary>
    public void AddTo(float intensity, RenderTexture from, RenderTexture to)
    {
        screenBlend!.Set("_Intensity", intensity);
        Graphics.Blit(from, to, screenBlend, 9);
    }

    private RenderTexture Take(int width, int height) => Graphics.GetTemporary(width, height, doHdr);
}
