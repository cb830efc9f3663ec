namespace Tarvik.Engine;

/// <summary>Which of the renderer's programs serves a shader.</summary>
public enum ShaderStyle : byte
{
    /// <summary>Lit by sun, sky and lamps, and fogged.</summary>
    Surface,

    /// <summary>A lit surface seen from both sides, its outline cut from the texture; it sways.</summary>
    Foliage,

    Water,

    /// <summary>Ground of height tiles: its relief, its light and what lies on it are painted, not modelled.</summary>
    Land,

    /// <summary>Light that fades toward the silhouette, so that a plain cone looks like gas.</summary>
    Glow,

    /// <summary>One unlit colour.</summary>
    Flat,

    /// <summary>A line around a figure.</summary>
    Outline,

    /// <summary>A sphere around everything.</summary>
    Sky,

    /// <summary>Texture × vertex colour, as painted.</summary>
    Sprite,

    /// <summary>Vertex colour alone, as painted.</summary>
    Box,

    /// <summary>Vertex colour, its alpha × the texture's coverage.</summary>
    Font,

    /// <summary>Camera-facing bands and dots of light or smoke; fades away in the fog.</summary>
    Ribbon,

    /// <summary>Passes over a whole picture, for image effects.</summary>
    Effect,
}
