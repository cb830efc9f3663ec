using System.Numerics;
using Tarvik.Engine;

namespace Tarvik;

/// <summary>What the full-screen effects of the cameras share: whether they can run here, and what happens if not.</summary>
public class PostEffectBaseScript : ImageEffect
{
    public bool supportHDRTextures = true;
    public bool supportDX11;
    public bool isSupported = true;

    /// <summary>Whether the effect may draw this frame; every effect has its own.</summary>
    public virtual bool CheckResources()
    {
        Log.Warning($"CheckResources () for {this} should be overwritten.");
        return isSupported;
    }

    public bool CheckSupport() => CheckSupport(false);

    public bool CheckSupport(bool needDepth)
    {
        var support = Graphics.Support;
        isSupported = true;
        supportHDRTextures = support.HalfFloatTextures;
        supportDX11 = support.ShaderLevel >= 50 && support.ComputeShaders;
        if (!support.ImageEffects || !support.RenderTextures || (needDepth && !support.DepthTextures))
        {
            NotSupported();
            return false;
        }
        if (needDepth && Object.GetComponent<Camera>() is { } camera) camera.RendersDepthTexture = true;
        return true;
    }

    public bool CheckSupport(bool needDepth, bool needHdr)
    {
        if (!CheckSupport(needDepth)) return false;
        if (!needHdr || supportHDRTextures) return true;
        NotSupported();
        return false;
    }

    public bool Dx11Support() => supportDX11;

    /// <summary>The material for a shader: the one that is there if it fits, so that it is made only once.</summary>
    public Material? CheckShaderAndCreateMaterial(Shader? s, Material? m2Create)
    {
        if (s == null)
        {
            Log.Info($"Missing shader in {this}");
            Enabled = false;
            return null;
        }
        if (s.IsSupported) return m2Create?.Shader == s ? m2Create : new Material(s);
        NotSupported();
        Log.Info($"The shader {s} on effect {this} is not supported on this platform!");
        return null;
    }

    /// <summary>As <see cref="CheckShaderAndCreateMaterial"/>, but the effect stays on in any case.</summary>
    public Material? CreateMaterial(Shader? s, Material? m2Create)
    {
        if (s == null)
        {
            Log.Info($"Missing shader in {this}");
            return null;
        }
        if (!s.IsSupported) return null;
        return m2Create?.Shader == s ? m2Create : new Material(s);
    }

    public bool CheckShader(Shader s)
    {
        Log.Info($"The shader {s} on effect {this} is no longer part of the standard effect suite. Use the current suite instead.");
        if (!s.IsSupported) NotSupported();
        return false;
    }

    public void NotSupported()
    {
        Enabled = false;
        isSupported = false;
    }

    public void ReportAutoDisable() =>
        Log.Warning($"The image effect {this} has been disabled as it's not supported on the current platform.");

    /// <summary>A frame of one texel along the edges, drawn with every pass of the material.</summary>
    public void DrawBorder(RenderTexture dest, Material material)
    {
        for (int pass = 0; pass < material.Shader.Passes.Length; pass++)
        {
            Graphics.BlitPart(dest, material, pass, 0, 0, 1, dest.Height);
            Graphics.BlitPart(dest, material, pass, dest.Width - 1, 0, 1, dest.Height);
            Graphics.BlitPart(dest, material, pass, 0, 0, dest.Width, 1);
            Graphics.BlitPart(dest, material, pass, 0, dest.Height - 1, dest.Width, 1);
        }
    }

    public override string ToString() => $"{Object.Name} ({GetType().Name})";

    protected override void OnEnable() => isSupported = true;

    protected override void Start() => CheckResources();

    protected override void OnRenderImage(RenderTexture source, RenderTexture destination) => Graphics.Blit(source, destination);

    protected static Vector4 ToVector(Color color, float factor) => color.ToVector() * factor;
}
