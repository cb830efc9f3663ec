using System.Numerics;

namespace Tarvik.Engine;

/// <summary>How what is drawn is put over what is there.</summary>
public enum BlendMode : byte
{
    /// <summary>Replaces it.</summary>
    None,

    /// <summary>source × its alpha + destination.</summary>
    Additive,

    /// <summary>destination − source × its alpha.</summary>
    Subtractive,

    /// <summary>Covers it by its alpha.</summary>
    Alpha,
}

/// <summary>
/// A way to draw, asked for by name. Every name is an identity of its own, even where one program serves several.
/// </summary>
public sealed class Shader
{
    private static readonly Dictionary<string, Shader> ByName = [];
    private static readonly Dictionary<string, Vector4> Globals = [];

    // Sprites: texture or plain colour times vertex colour, unlit, unfogged, no depth written, never culled.
    public static readonly Shader SpriteNone = new("Brivane/BlendingNone", BlendMode.None, 3000);
    public static readonly Shader SpriteAdditive = new("Brivane/BlendingAdditive", BlendMode.Additive, 3000);
    public static readonly Shader SpriteSubtractive = new("Brivane/BlendingSubtractive", BlendMode.Subtractive, 3000);
    public static readonly Shader SpriteAlpha = new("Brivane/BlendingAlpha", BlendMode.Alpha, 3000);
    public static readonly Shader BoxAlpha = new("Brivane/BlendingNoTextureAlpha", BlendMode.Alpha, 3000);
    public static readonly Shader BoxAdditive = new("Brivane/BlendingNoTextureAdditive", BlendMode.Additive, 3000);
    public static readonly Shader FontAlpha = new("Brivane/FontBlendingAlpha", BlendMode.Alpha, 3000);

    // Models.
    public static readonly Shader Lit = new("Lit", BlendMode.None, 2000);
    public static readonly Shader Glow = new("Glow", BlendMode.Additive, 2500);
    public static readonly Shader Foliage = new("Foliage", BlendMode.None, 2001);
    public static readonly Shader Water = new("Water", BlendMode.Alpha, 2400);

    /// <summary>Lit, and multiplied by the global colour "_TrackColorTint".</summary>
    public static readonly Shader TrackColor = new("TrackColor", BlendMode.None, 2000);

    /// <summary>The model's shape in one unlit colour.</summary>
    public static readonly Shader FlatColor = new("FlatColor", BlendMode.None, 2000);
    public static readonly Shader FlatColorAdd = new("FlatColorAdd", BlendMode.Additive, 2500);

    /// <summary>A sphere seen from inside, behind everything: main texture × colour, blended with "_BlendTex".</summary>
    public static readonly Shader Sky = new("Sky", BlendMode.None, 1000);

    /// <summary>Ribbons, trails, particles and rays: vertex colour × texture × material colour, added.</summary>
    public static readonly Shader Ribbon = new("Ribbon", BlendMode.Additive, 2600);
    public static readonly Shader RibbonAlpha = new("RibbonAlpha", BlendMode.Alpha, 2600);

    public Shader(string name, BlendMode blend, int queue)
    {
        Name = name;
        Blend = blend;
        Queue = queue;
        ByName[name] = this;
    }

    public string Name { get; }

    public BlendMode Blend { get; }

    /// <summary>The render queue of materials that set none.</summary>
    public int Queue { get; }

    /// <exception cref="ArgumentException">There is no such shader.</exception>
    public static Shader Find(string name) =>
        ByName.TryGetValue(name, out var shader) ? shader : throw new ArgumentException($"There is no shader named \"{name}\".");

    /// <summary>A value that every material sees which does not set it itself.</summary>
    public static void SetGlobal(string property, Vector4 value) => Globals[property] = value;

    public static void SetGlobal(string property, Color value) => Globals[property] = value.ToVector();

    public static Vector4 GetGlobal(string property, Vector4 otherwise = default) => Globals.GetValueOrDefault(property, otherwise);
}
