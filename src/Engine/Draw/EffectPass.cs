namespace Tarvik.Engine;

/// <summary>How a pass over a picture meets what the target holds.</summary>
public enum PassBlend : byte
{
    Replace,
    Add,
    Multiply,

    /// <summary>Of each channel the brighter value stays.</summary>
    Lighten,
}

/// <summary>One way to draw a whole picture into another.</summary>
/// <param name="Source">
/// The fragment shader's text after its first line. It gets <c>in vec2 uv</c>, <c>out vec4 result</c>, the picture
/// as <c>uniform sampler2D _MainTex</c> and its size in <c>uniform vec4 _MainTex_Size</c> (width, height and the size
/// of a pixel); <c>farness(vec2)</c> tells the scene's depth there, 1 where nothing stands. All other settings of the material are uniforms
/// of their names, values as <c>vec4</c>.
/// </param>
public sealed record EffectPass(string Source, PassBlend Blend = PassBlend.Replace)
{
    /// <summary>What the renderer has made of it.</summary>
    internal object? Program { get; set; }
}

/// <summary>What the graphics card can do. Tests take abilities away to see how effects cope.</summary>
public sealed record GraphicsSupport(
    bool ImageEffects = true, bool RenderTextures = true, bool HalfFloatTextures = true, bool DepthTextures = true, int ShaderLevel = 33,
    bool ComputeShaders = false);
