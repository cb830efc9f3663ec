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
    public static readonly Shader SpriteNone = new("Brivane/BlendingNone", BlendMode.None, 3000, ShaderStyle.Sprite);
    public static readonly Shader SpriteAdditive = new("Brivane/BlendingAdditive", BlendMode.Additive, 3000, ShaderStyle.Sprite);
    public static readonly Shader SpriteSubtractive = new("Brivane/BlendingSubtractive", BlendMode.Subtractive, 3000, ShaderStyle.Sprite);
    public static readonly Shader SpriteAlpha = new("Brivane/BlendingAlpha", BlendMode.Alpha, 3000, ShaderStyle.Sprite);
    public static readonly Shader BoxAlpha = new("Brivane/BlendingNoTextureAlpha", BlendMode.Alpha, 3000, ShaderStyle.Box);
    public static readonly Shader BoxAdditive = new("Brivane/BlendingNoTextureAdditive", BlendMode.Additive, 3000, ShaderStyle.Box);
    public static readonly Shader FontAlpha = new("Brivane/FontBlendingAlpha", BlendMode.Alpha, 3000, ShaderStyle.Font);

    // Models. What can be seen through comes right after what can't: explosions, which have queues from 2003 on, lie over both.
    public static readonly Shader Lit = new("Lit", BlendMode.None, 2000);
    public static readonly Shader Glow = new("Glow", BlendMode.Additive, 2500, ShaderStyle.Glow);
    public static readonly Shader Foliage = new("Foliage", BlendMode.None, 2001, ShaderStyle.Foliage);
    public static readonly Shader Water = new("Water", BlendMode.Alpha, 2002, ShaderStyle.Water);

    /// <summary>
    /// Height tiles, as the look's <see cref="LandLook"/> describes them. Main texture: colour of the ground, alpha how deep the
    /// cover lies. "_Form": slope along x and z, the sun's share, openness. "_Map": one picture of the whole level.
    /// The alpha of a draw's colour is 1 for the tile's own shape, 0 for that of its next coarser mesh.
    /// </summary>
    public static readonly Shader Land = new("Land", BlendMode.None, 2000, ShaderStyle.Land);

    /// <summary>Lit, and multiplied by the global colour "_TrackColorTint".</summary>
    public static readonly Shader TrackColor = new("TrackColor", BlendMode.None, 2000);

    /// <summary>
    /// The far land of a model that goes along with the camera: as TrackColor, but with the sky's own haze instead of the
    /// fog, and its textures go along with it.
    /// </summary>
    public static readonly Shader Vista = new("Vista", BlendMode.None, 2000);

    /// <summary>The model's shape in one unlit colour.</summary>
    public static readonly Shader FlatColor = new("FlatColor", BlendMode.None, 2000, ShaderStyle.Flat);
    public static readonly Shader FlatColorAdd = new("FlatColorAdd", BlendMode.Additive, 2500, ShaderStyle.Flat);

    /// <summary>A line around the model, in the material's colour; after all that is solid, and hidden by it.</summary>
    public static readonly Shader Outline = new("Outline", BlendMode.None, 2001, ShaderStyle.Outline);

    // Models of the second game, which are told apart by the names of their looks.

    /// <summary>The model's own colours × its colour, the same in the dark.</summary>
    public static readonly Shader DiffuseColor = new("Brivane/DiffuseColor", BlendMode.None, 2000);
    public static readonly Shader DiffuseColorAdd = new("Brivane/DiffuseColorAdd", BlendMode.Additive, 2500);

    public static readonly Shader LitedBumped = new("Brivane/LitedBumped", BlendMode.None, 2000);
    public static readonly Shader LitedBumpedSpecular = new("Brivane/LitedBumpedSpecular", BlendMode.None, 2000);
    public static readonly Shader LitedBumpedSpecularReflect = new("Brivane/LitedBumpedSpecularReflect", BlendMode.None, 2000);
    public static readonly Shader LitedDiffuse = new("Brivane/LitedDiffuse", BlendMode.None, 2000);
    public static readonly Shader LitedDiffuseColor = new("Brivane/LitedDiffuseColor", BlendMode.None, 2000);
    public static readonly Shader LitedDiffuseSpecular = new("Brivane/LitedDiffuseSpecular", BlendMode.None, 2000);
    public static readonly Shader LitedDiffuseReflect = new("Brivane/LitedDiffuseReflect", BlendMode.None, 2000);
    public static readonly Shader LitedDiffuseReflectColor = new("Brivane/LitedDiffuseReflectColor", BlendMode.None, 2000);

    /// <summary>Its colour scales only what shines by itself: black leaves an unlit lamp.</summary>
    public static readonly Shader LitedDiffuseGlow = new("Brivane/LitedDiffuseGlow", BlendMode.None, 2000);

    /// <summary>Fades away with its colour's alpha.</summary>
    public static readonly Shader LitedDiffuseColorBlend = new("Brivane/LitedDiffuseColorBlend", BlendMode.Alpha, 2002);

    /// <summary>Glow around the point "_Impact" (x, y, z, reach) in "_Color2", whose alpha is its strength.</summary>
    public static readonly Shader BossBSRImpact = new("Brivane/BossBSRImpact", BlendMode.None, 2000);
    public static readonly Shader BossBSImpact = new("Brivane/BossBSImpact", BlendMode.None, 2000);
    public static readonly Shader BossLDImpact = new("Brivane/BossLDImpact", BlendMode.None, 2000);

    /// <summary>
    /// A sphere seen from inside, behind everything: main texture × colour, with the texture "_BlendTex" over it, which
    /// the value of the same name moves. Without a main texture it shows the sky of the look.
    /// </summary>
    public static readonly Shader Sky = new("Sky", BlendMode.None, 1000, ShaderStyle.Sky);

    /// <summary>Ribbons, trails, particles and rays: vertex colour × texture × material colour, added.</summary>
    public static readonly Shader Ribbon = new("Ribbon", BlendMode.Additive, 2600, ShaderStyle.Ribbon);
    public static readonly Shader RibbonAlpha = new("RibbonAlpha", BlendMode.Alpha, 2600, ShaderStyle.Ribbon);

    public Shader(string name, BlendMode blend, int queue, ShaderStyle style = ShaderStyle.Surface)
    {
        Name = name;
        Blend = blend;
        Queue = queue;
        Style = style;
        ByName[name] = this;
    }

    /// <summary>A shader for image effects.</summary>
    public Shader(string name, params EffectPass[] passes) : this(name, BlendMode.None, 0, ShaderStyle.Effect) => Passes = passes;

    internal static IReadOnlyCollection<Shader> All => ByName.Values;

    public string Name { get; }

    public BlendMode Blend { get; }

    public ShaderStyle Style { get; }

    /// <summary>What an image effect's shader can do, by number.</summary>
    public EffectPass[] Passes { get; } = [];

    /// <summary>False for shaders that this machine cannot run; tests set it.</summary>
    public bool IsSupported { get; set; } = true;

    /// <summary>The render queue of materials that set none.</summary>
    public int Queue { get; }

    public override string ToString() => Name;

    /// <exception cref="ArgumentException">There is no such shader.</exception>
    public static Shader Find(string name) =>
        ByName.TryGetValue(name, out var shader) ? shader : throw new ArgumentException($"There is no shader named \"{name}\".");

    /// <summary>A value that every material sees which does not set it itself.</summary>
    public static void SetGlobal(string property, Vector4 value) => Globals[property] = value;

    public static void SetGlobal(string property, Color value) => Globals[property] = value.ToVector();

    public static Vector4 GetGlobal(string property, Vector4 otherwise = default) => Globals.GetValueOrDefault(property, otherwise);
}
