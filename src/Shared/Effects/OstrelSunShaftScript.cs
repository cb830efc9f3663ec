/*
 * Draws the source through a shader into a texture that may be smaller, smears that texture
 * several times and blends it with the source into the destination. OnRenderImage runs the chain
 * after CheckResources has readied both materials; if that fails, the picture is copied unchanged.
 * The steps share one material, so its properties must be set before the Blit that needs them.
 * Temporary textures pass from step to step and are released once they have been drawn from.
 */
using System.Numerics;
using Tarvik.Engine;

namespace Tarvik;

/// <summary>Draws shafts of light that radiate from the sun's place on the screen.</summary>
public sealed class OstrelSunShaftScript : PostEffectBaseScript
{
    public enum SunShaftsResolution
    {
        Low,
        Normal,
        High,
    }

    public enum ShaftsScreenBlendMode
    {
        Screen,
        Add,
    }

    private const float RadiusUnit = 768;

    public SunShaftsResolution resolution = SunShaftsResolution.Normal;
    public ShaftsScreenBlendMode screenBlendMode = ShaftsScreenBlendMode.Screen;
    public SceneObject? sunTransform;
    public int radialBlurIterations = 2;
    public Color sunColor = Color.White;
    public float sunShaftBlurRadius = 2.5f;
    public float sunShaftIntensity = 1.15f;
    public float useSkyBoxAlpha = 0.75f;
    public float maxRadius = 0.75f;
    public bool useDepthTexture;
    public Shader? sunShaftsShader = EffectShaders.SunShafts;
    private Material? sunShaftsMaterial;
    public Shader? simpleClearShader = EffectShaders.SimpleClear;
    private Material? simpleClearMaterial;

    public override bool CheckResources()
    {
        // Must come first: it sets isSupported back to true, which a failing material check below
        // may then clear. A missing shader clears only Enabled, so true can be returned with a
        // null material, hence OnRenderImage's own null checks.
        CheckSupport(useDepthTexture);
        sunShaftsMaterial = CheckShaderAndCreateMaterial(sunShaftsShader, sunShaftsMaterial);
        simpleClearMaterial = CheckShaderAndCreateMaterial(simpleClearShader, simpleClearMaterial);
        if (!isSupported) ReportAutoDisable();
        return isSupported;
    }

    protected override void OnRenderImage(RenderTexture source, RenderTexture destination)
    {
        if (!CheckResources() || sunShaftsMaterial == null || simpleClearMaterial == null)
        {
            Graphics.Blit(source, destination);
            return;
        }
        var camera = Object.GetComponent<Camera>()!;
        if (useDepthTexture) camera.RendersDepthTexture = true;
        int divider = resolution switch
        {
            SunShaftsResolution.Normal => 2,
            SunShaftsResolution.High => 1,
            _ => 4,
        };
        // Without a sun object the shafts start at the screen's centre, and a Z of 0 passes the
        // later test that keeps their colour.
        var sun = sunTransform != null ? camera.WorldToViewport(sunTransform.Position) : new Vector3(0.5f, 0.5f, 0);
        var (width, height) = (source.Width / divider, source.Height / divider);
        var shafts = Graphics.GetTemporary(width, height, false);
        SetRadius(sunShaftBlurRadius);
        sunShaftsMaterial.Set("_SunPosition", new Vector4(sun, maxRadius));
        sunShaftsMaterial.Set("_NoSkyBoxMask", 1 - useSkyBoxAlpha);
        if (useDepthTexture)
        {
            Graphics.Blit(source, shafts, sunShaftsMaterial, 2);
        }
        else
        {
            var sky = Graphics.GetTemporary(source.Width, source.Height, false);
            Graphics.ClearWithSky(sky, camera);
            sunShaftsMaterial.Set("_Skybox", sky);
            Graphics.Blit(source, shafts, sunShaftsMaterial, 3);
            Graphics.ReleaseTemporary(sky);
        }

        // Writes the clamped value back to the public field: 0 becomes 1, 9 becomes 4.
        radialBlurIterations = Math.Clamp(radialBlurIterations, 1, 4);
        SetRadius(sunShaftBlurRadius / RadiusUnit);
        // Each turn smears twice, with the radius that was set just before. Two turns at 2.5 use
        // 2.5, 15, 30 and 45, each divided by 768.
        for (int i = 0; i < radialBlurIterations; i++)
        {
            shafts = Smeared(shafts);
            SetRadius((2 * i + 1) * 6 * sunShaftBlurRadius / RadiusUnit);
            shafts = Smeared(shafts);
            SetRadius((2 * i + 2) * 6 * sunShaftBlurRadius / RadiusUnit);
        }
        sunShaftsMaterial.Set("_SunColor", sun.Z >= 0 ? ToVector(sunColor, sunShaftIntensity) : Vector4.Zero);
        sunShaftsMaterial.Set("_ColorBuffer", shafts);
        Graphics.Blit(source, destination, sunShaftsMaterial, screenBlendMode == ShaftsScreenBlendMode.Screen ? 0 : 4);
        Graphics.ReleaseTemporary(shafts);
    }

    /// <summary>
    /// Takes over the texture it is given: that one is released here, so callers must go on with
    /// the returned one.
    /// </summary>
    private RenderTexture Smeared(RenderTexture from)
    {
        var to = Graphics.GetTemporary(from.Width, from.Height, false);
        Graphics.Blit(from, to, sunShaftsMaterial!, 1);
        Graphics.ReleaseTemporary(from);
        return to;
    }

    private void SetRadius(float radius) => sunShaftsMaterial!.Set("_BlurRadius4", new Vector4(radius, radius, 0, 0));
}
