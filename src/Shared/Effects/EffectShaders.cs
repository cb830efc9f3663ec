/*
 * Holds the GLSL of the image effects as constant strings and assembles them into shaders, each a
 * numbered list of passes. An effect picks a pass by its position when it calls Graphics.Blit, so
 * the order of the passes is a contract with the effect scripts: inserting or moving one silently
 * changes what they draw. In the same way the uniform names must match the names that the scripts
 * set on their materials. The sources read the picture from _MainTex at uv and write to result.
 * Some passes also carry a blend mode, which combines their output with what the target already
 * holds.
 */
using Tarvik.Engine;

namespace Tarvik;

/// <summary>The passes of the image effects, by the numbers that the effects ask for.</summary>
public static class EffectShaders
{
    /// <summary>
    /// Also used to fill positions in the pass lists below, which keeps the later numbers where the
    /// effects expect them.
    /// </summary>
    private const string Copy = "void main() { result = texture(_MainTex, uv); }";

    /// <summary>
    /// The mean of four places lying diagonally around the pixel, one texel away each. The weights
    /// sum to 1, so brightness is kept. Nothing here halves anything by itself: the size of the
    /// target does, and between equal sizes the pass merely softens.
    /// </summary>
    private const string SmallerByHalf = """
        void main()
        {
            vec2 texel = _MainTex_Size.zw;
            result = 0.25 * (texture(_MainTex, uv + texel) + texture(_MainTex, uv - texel)
                + texture(_MainTex, uv + vec2(texel.x, -texel.y)) + texture(_MainTex, uv + vec2(-texel.x, texel.y)));
        }
        """;

    /// <summary>
    /// Nine samples on a line whose weights sum to 1: 0.225 + 2 * (0.150 + 0.110 + 0.075 + 0.0525)
    /// = 1, so repeated blurring neither brightens nor darkens. _Offsets is a step in texture
    /// coordinates, not in texels; the caller divides.
    /// </summary>
    private const string BlurAlong = """
        uniform vec4 _Offsets;
        void main()
        {
            vec4 sum = 0.225 * texture(_MainTex, uv);
            sum += 0.150 * (texture(_MainTex, uv + _Offsets.xy) + texture(_MainTex, uv - _Offsets.xy));
            sum += 0.110 * (texture(_MainTex, uv + 2.0 * _Offsets.xy) + texture(_MainTex, uv - 2.0 * _Offsets.xy));
            sum += 0.075 * (texture(_MainTex, uv + 3.0 * _Offsets.xy) + texture(_MainTex, uv - 3.0 * _Offsets.xy));
            sum += 0.0525 * (texture(_MainTex, uv + 4.0 * _Offsets.xy) + texture(_MainTex, uv - 4.0 * _Offsets.xy));
            result = sum;
        }
        """;

    /// <summary>
    /// Here _MainTex is the glow and _ColorBuffer the picture. Each channel moves towards white by
    /// the glow's share of what is left: 0.6 with a glow of 0.5 gives 0.6 + 0.5 * 0.4 = 0.8, so it
    /// cannot pass 1 unless the picture already did.
    /// </summary>
    private const string ScreenOverColor = """
        uniform sampler2D _ColorBuffer;
        uniform vec4 _Intensity;
        void main()
        {
            vec4 color = texture(_ColorBuffer, uv);
            vec3 bloom = clamp(texture(_MainTex, uv).rgb * _Intensity.rgb, 0.0, 1.0);
            // What is brighter than white already has nothing to gain.
            result = vec4(color.rgb + bloom * max(1.0 - color.rgb, 0.0), color.a);
        }
        """;

    /// <summary>
    /// Same inputs as the screen version, but a plain sum without limits: 0.6 and 0.5 give 1.1.
    /// That suits targets that hold values above 1.
    /// </summary>
    private const string AddToColor = """
        uniform sampler2D _ColorBuffer;
        uniform vec4 _Intensity;
        void main()
        {
            vec4 color = texture(_ColorBuffer, uv);
            result = vec4(color.rgb + texture(_MainTex, uv).rgb * _Intensity.rgb, color.a);
        }
        """;

    private const string TimesMask = "uniform sampler2D _ColorBuffer; void main() { result = texture(_MainTex, uv) * texture(_ColorBuffer, uv); }";
    /// <summary>
    /// Ignores _MainTex altogether. Used with the Multiply blend, it darkens what is already in the
    /// target, so a texture can be masked in place without being read and written at once.
    /// </summary>
    private const string Mask = "uniform sampler2D _ColorBuffer; void main() { result = texture(_ColorBuffer, uv); }";
    private const string Scaled = "uniform vec4 _Intensity; void main() { result = texture(_MainTex, uv) * _Intensity; }";

    /// <summary>
    /// Subtracts per channel, so colours shift as well as darken: (0.9, 0.5, 0.2) with a threshold
    /// of 0.5 leaves (0.4, 0, 0). Alpha passes through.
    /// </summary>
    private const string AboveThreshold = """
        uniform vec4 _Threshhold;
        void main()
        {
            vec4 color = texture(_MainTex, uv);
            result = vec4(max(color.rgb - _Threshhold.rgb, 0.0), color.a);
        }
        """;

    /// <summary>The brightest of some places along a line: points grow into streaks.</summary>
    private const string Stretched = """
        uniform vec4 _Offsets;
        uniform vec4 _StretchWidth;
        void main()
        {
            vec4 brightest = texture(_MainTex, uv);
            for (int i = 1; i <= 3; i++)
            {
                vec2 way = float(i) * _StretchWidth.x * _Offsets.xy;
                brightest = max(brightest, max(texture(_MainTex, uv + way), texture(_MainTex, uv - way)) * (1.0 - 0.12 * float(i)));
            }
            result = brightest;
        }
        """;

    /// <summary>
    /// Smooths along the direction with weights 0.25, 0.5, 0.25, cuts off at _Threshhold.x and
    /// multiplies by _Threshhold.y. _Saturation.x then mixes between grey at 0 and the full colour
    /// at 1, before the tint. Unlike in the blur, _Offsets is multiplied by the texel size here, so
    /// it is a direction in texels.
    /// </summary>
    private const string StreakSource = """
        uniform vec4 _Offsets;
        uniform vec4 _Threshhold;
        uniform vec4 _TintColor;
        uniform vec4 _Saturation;
        void main()
        {
            vec2 way = _Offsets.xy * _MainTex_Size.zw;
            vec3 color = 0.5 * texture(_MainTex, uv).rgb + 0.25 * (texture(_MainTex, uv + way).rgb + texture(_MainTex, uv - way).rgb);
            color = max(color - _Threshhold.x, 0.0) * _Threshhold.y;
            float grey = dot(color, vec3(0.3, 0.59, 0.11));
            result = vec4(mix(vec3(grey), color, _Saturation.x) * _TintColor.rgb, 1.0);
        }
        """;

    /// <summary>
    /// The plain mean of seven places, the centre and three on either side. _Offsets counts texels
    /// here too.
    /// </summary>
    private const string StreakSmoothed = """
        uniform vec4 _Offsets;
        void main()
        {
            vec2 way = _Offsets.xy * _MainTex_Size.zw;
            vec4 sum = texture(_MainTex, uv);
            for (int i = 1; i <= 3; i++) sum += texture(_MainTex, uv + way * float(i)) + texture(_MainTex, uv - way * float(i));
            result = sum / 7.0;
        }
        """;

    /// <summary>Bright spots seen again on the other side of the lens, in four sizes and tints.</summary>
    private const string Ghosts = """
        uniform vec4 colorA;
        uniform vec4 colorB;
        uniform vec4 colorC;
        uniform vec4 colorD;
        vec3 ghost(float size, vec4 tint)
        {
            vec2 at = (uv - 0.5) * size + 0.5;
            vec2 edge = abs(at - 0.5);
            return texture(_MainTex, at).rgb * tint.rgb * tint.a * (1.0 - smoothstep(0.35, 0.5, max(edge.x, edge.y)));
        }
        void main()
        {
            result = vec4(ghost(-1.7, colorA) + ghost(-2.5, colorB) + ghost(-0.9, colorC) + ghost(2.2, colorD), 0.0);
        }
        """;

    /// <summary>
    /// Numbers that the bloom asks for: 0 screen and 1 add, which must match BloomScreenBlendMode
    /// because its value is cast to the pass; 2 and 6 shrink or soften; 3 and 7 mask; 9 adds a
    /// scaled picture; 10 keeps the brighter of source and target.
    /// </summary>
    public static readonly Shader ScreenBlend = new("ScreenBlend",
        new EffectPass(ScreenOverColor),
        new EffectPass(AddToColor),
        new EffectPass(SmallerByHalf),
        new EffectPass(TimesMask),
        new EffectPass(Copy),
        new EffectPass(Copy),
        new EffectPass(SmallerByHalf),
        new EffectPass(Mask, PassBlend.Multiply),
        new EffectPass(Copy),
        new EffectPass(Scaled, PassBlend.Add),
        new EffectPass(Copy, PassBlend.Lighten));

    /// <summary>
    /// Both passes do the same; the bloom uses 1 for a colour threshold and 0 for a single number.
    /// </summary>
    public static readonly Shader BrightPassFilter = new(
        "BrightPassFilter", new EffectPass(AboveThreshold), new EffectPass(AboveThreshold));

    /// <summary>
    /// Pass 1 stretches streaks, 2 extracts their source, 3 smooths it and 4 is the blur that the
    /// glow uses too. The material is shared, so _Offsets has to be set in the unit of the pass
    /// that comes next.
    /// </summary>
    public static readonly Shader BlurAndFlares = new("BlurAndFlares",
        new EffectPass(Copy), new EffectPass(Stretched), new EffectPass(StreakSource), new EffectPass(StreakSmoothed), new EffectPass(BlurAlong));

    /// <summary>
    /// Added to the target, so the ghosts lie over what is there and the caller must not clear it
    /// first.
    /// </summary>
    public static readonly Shader LensFlare = new("LensFlare", new EffectPass(Ghosts, PassBlend.Add));

    // ---------- sun shafts ----------

    private const string RadialBlur = """
        uniform vec4 _BlurRadius4;
        uniform vec4 _SunPosition;
        void main()
        {
            vec2 way = (_SunPosition.xy - uv) * _BlurRadius4.xy;
            vec4 sum = vec4(0.0);
            for (int i = 0; i < 6; i++) sum += texture(_MainTex, uv + way * float(i));
            result = sum / 6.0;
        }
        """;

    /// <summary>
    /// Not a pass but a beginning for the two below, which get its uniforms and function by
    /// concatenation and must not declare them again. The value falls off linearly with distance
    /// from the sun: with _SunPosition.w at 0.75, a place 0.25 away gets 0.5, and beyond 0.75 it is
    /// 0.
    /// </summary>
    private const string NearSun = """
        uniform vec4 _SunPosition;
        uniform vec4 _NoSkyBoxMask;
        float nearSun()
        {
            return clamp(_SunPosition.w - length(_SunPosition.xy - uv), 0.0, 1.0);
        }
        """;

    /// <summary>
    /// Only places whose farness is at least 0.999 count as sky and give light; anything nearer
    /// turns black and so blocks the shafts. _NoSkyBoxMask.x at 1 blackens all of it.
    /// </summary>
    private const string ShaftsByDepth = NearSun + """

        void main()
        {
            vec4 color = texture(_MainTex, uv);
            float sky = step(0.999, farness(uv));
            result = vec4(color.rgb * nearSun() * sky * (1.0 - _NoSkyBoxMask.x), 1.0);
        }
        """;

    /// <summary>
    /// Tells the sky by colour instead of depth: a pixel counts as sky when none of its channels
    /// differs from the _Skybox picture by more than 0.2.
    /// </summary>
    private const string ShaftsBySky = NearSun + """

        uniform sampler2D _Skybox;
        void main()
        {
            vec4 color = texture(_MainTex, uv);
            vec3 off = abs(texture(_Skybox, uv).rgb - color.rgb);
            float sky = step(max(off.r, max(off.g, off.b)), 0.2);
            result = vec4(color.rgb * nearSun() * sky * (1.0 - _NoSkyBoxMask.x), 1.0);
        }
        """;

    /// <summary>
    /// The same formula as ScreenOverColor with the inputs swapped: here _MainTex is the picture
    /// and _ColorBuffer holds the light to add. Binding them the other way round would tint the
    /// picture by the sun's colour.
    /// </summary>
    private const string ShaftsScreened = """
        uniform sampler2D _ColorBuffer;
        uniform vec4 _SunColor;
        void main()
        {
            vec4 color = texture(_MainTex, uv);
            vec3 shafts = clamp(texture(_ColorBuffer, uv).rgb * _SunColor.rgb, 0.0, 1.0);
            result = vec4(color.rgb + shafts * max(1.0 - color.rgb, 0.0), color.a);
        }
        """;

    /// <summary>
    /// The unclamped counterpart, with the inputs as in ShaftsScreened.
    /// </summary>
    private const string ShaftsAdded = """
        uniform sampler2D _ColorBuffer;
        uniform vec4 _SunColor;
        void main()
        {
            vec4 color = texture(_MainTex, uv);
            result = vec4(color.rgb + texture(_ColorBuffer, uv).rgb * _SunColor.rgb, color.a);
        }
        """;

    /// <summary>
    /// Order: 0 screens the shafts over the picture, 1 blurs towards the sun, 2 and 3 find the sky
    /// by depth or by colour, 4 adds the shafts.
    /// </summary>
    public static readonly Shader SunShafts = new("SunShafts",
        new EffectPass(ShaftsScreened), new EffectPass(RadialBlur), new EffectPass(ShaftsByDepth), new EffectPass(ShaftsBySky), new EffectPass(ShaftsAdded));

    /// <summary>
    /// Writes zero to alpha as well, not only to the colours.
    /// </summary>
    public static readonly Shader SimpleClear = new("SimpleClear", new EffectPass("void main() { result = vec4(0.0); }"));

    // ---------- edges of the picture ----------

    private const string DarkEdges = """
        uniform vec4 _Intensity;
        uniform vec4 _Blur;
        uniform sampler2D _VignetteTex;
        void main()
        {
            vec2 off = (uv - 0.5) * 2.0;
            float edge = dot(off, off) * 0.5;
            vec4 color = texture(_MainTex, uv);
            if (_Blur.x > 0.0) color = mix(color, texture(_VignetteTex, uv), clamp(edge * _Blur.x, 0.0, 1.0));
            result = vec4(color.rgb * max(1.0 - edge * _Intensity.x, 0.0), color.a);
        }
        """;

    /// <summary>
    /// Seven samples with weights that sum to 1: 0.4 + 2 * (0.15 + 0.10 + 0.05). The uniform is
    /// called offsets without an underscore, and the script has to set it under exactly that name.
    /// </summary>
    private const string BlurOnce = """
        uniform vec4 offsets;
        void main()
        {
            vec4 sum = 0.4 * texture(_MainTex, uv);
            sum += 0.15 * (texture(_MainTex, uv + offsets.xy) + texture(_MainTex, uv - offsets.xy));
            sum += 0.10 * (texture(_MainTex, uv + 2.0 * offsets.xy) + texture(_MainTex, uv - 2.0 * offsets.xy));
            sum += 0.05 * (texture(_MainTex, uv + 3.0 * offsets.xy) + texture(_MainTex, uv - 3.0 * offsets.xy));
            result = sum;
        }
        """;

    /// <summary>Green moves against red and blue, the more the farther out.</summary>
    private const string ColorsApart = """
        uniform vec4 _ChromaticAberration;
        void main()
        {
            vec2 off = (uv - 0.5) * 2.0;
            vec4 color = texture(_MainTex, uv);
            color.g = texture(_MainTex, uv - _MainTex_Size.zw * _ChromaticAberration.x * off * dot(off, off)).g;
            result = color;
        }
        """;

    /// <summary>
    /// Averages the pixel with eight places on a circle, 45 degrees apart; 0.1 + 8 * 0.1125 = 1
    /// keeps the brightness. The radius in texels grows with the squared distance from the centre,
    /// within the limits of _BlurDistance. The soft colour is mixed in only as far as it changes
    /// the brightness: with _Luminance.x at 4, a difference of 0.1 mixes in 40 percent, so even
    /// areas stay as they are. Green is moved last, and only by half.
    /// </summary>
    private const string ColorsApartAndSoft = """
        uniform vec4 _ChromaticAberration;
        uniform vec4 _AxialAberration;
        uniform vec4 _BlurDistance;
        uniform vec4 _Luminance;
        void main()
        {
            vec2 off = (uv - 0.5) * 2.0;
            float edge = dot(off, off);
            vec4 color = texture(_MainTex, uv);
            vec3 soft = color.rgb * 0.1;
            for (int i = 0; i < 8; i++)
            {
                float turn = float(i) * 0.785398;
                vec2 way = vec2(cos(turn), sin(turn)) * clamp(_AxialAberration.x * edge, _BlurDistance.x, _BlurDistance.y) * _MainTex_Size.zw;
                soft += texture(_MainTex, uv + way).rgb * 0.1125;
            }
            // Bright places show it most.
            vec3 moved = soft - color.rgb;
            color.rgb = mix(color.rgb, soft, clamp(abs(dot(moved, vec3(0.3, 0.59, 0.11))) * _Luminance.x, 0.0, 1.0));
            color.g = mix(color.g, texture(_MainTex, uv - _MainTex_Size.zw * _ChromaticAberration.x * off * edge).g, 0.5);
            result = color;
        }
        """;

    /// <summary>
    /// The edge value is 0 in the centre and 1 in the corners, so an intensity of 0.375 leaves the
    /// corners 0.625 of their brightness. The blurred texture is read only when _Blur.x is above 0.
    /// </summary>
    public static readonly Shader Vignette = new("Vignette", new EffectPass(DarkEdges));
    public static readonly Shader SeparableBlur = new("SeparableBlur", new EffectPass(BlurOnce));

    /// <summary>
    /// Pass 0 serves the vignette's blur for shrinking; 1 is the simple and 2 the advanced
    /// aberration.
    /// </summary>
    public static readonly Shader ChromaticAberration = new("ChromaticAberration",
        new EffectPass(SmallerByHalf), new EffectPass(ColorsApart), new EffectPass(ColorsApartAndSoft));

    // ---------- simple bloom ----------

    private const string BloomAdded = """
        uniform sampler2D _Bloom;
        void main()
        {
            vec4 color = texture(_MainTex, uv);
            result = vec4(color.rgb + texture(_Bloom, uv).rgb, color.a);
        }
        """;

    /// <summary>
    /// Scales the whole colour by its strongest channel, which keeps the hue where a cut per
    /// channel would not. With a threshold of 0.5 and a gain of 2, (0.8, 0.4, 0) becomes (0.6, 0.3,
    /// 0). The lower bound of 0.001 avoids dividing by zero on black.
    /// </summary>
    private const string BloomSource = """
        uniform vec4 _Parameter;
        uniform vec4 _OffsetsA;
        uniform vec4 _OffsetsB;
        void main()
        {
            vec3 color = 0.25 * (texture(_MainTex, uv + _OffsetsA.xy) + texture(_MainTex, uv + _OffsetsA.zw)
                + texture(_MainTex, uv + _OffsetsB.xy) + texture(_MainTex, uv + _OffsetsB.zw)).rgb;
            float strongest = max(color.r, max(color.g, color.b));
            result = vec4(color / max(strongest, 0.001) * max(strongest - _Parameter.z, 0.0) * _Parameter.w, 1.0);
        }
        """;

    /// <summary>
    /// The four places come entirely from the offsets, so one pass blurs across or down depending
    /// on what the script sets.
    /// </summary>
    private const string BloomBlur = """
        uniform vec4 _OffsetsA;
        uniform vec4 _OffsetsB;
        void main()
        {
            result = 0.25 * (texture(_MainTex, uv + _OffsetsA.xy) + texture(_MainTex, uv + _OffsetsA.zw)
                + texture(_MainTex, uv + _OffsetsB.xy) + texture(_MainTex, uv + _OffsetsB.zw));
        }
        """;

    /// <summary>
    /// BloomScript relies on this order: 0 combines, 1 extracts the bright parts, 2 blurs.
    /// </summary>
    public static readonly Shader SimpleBloom = new(
        "SimpleBloom", new EffectPass(BloomAdded), new EffectPass(BloomSource), new EffectPass(BloomBlur));
}
