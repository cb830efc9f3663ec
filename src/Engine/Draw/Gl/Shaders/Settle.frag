#include Frame
#include Tone

in vec2 uv;
out vec4 result;

uniform sampler2D scene;      // light, and how much of the picture it covers
uniform sampler2D bloom;
uniform sampler2D rays;
uniform vec4 strength;        // of bloom, rays and vignette

uniform sampler2D depth;
uniform vec4 depthCurve;
uniform vec4 flare;           // a light's place on the screen, its strength, and the picture's width to its height
uniform vec4 flareLight;      // its colour, and the distance up to which things hide it

// How much of the light's disc nothing stands before.
float seenOfLight()
{
    float seen = 0.0;
    for (int i = 0; i < 8; i++)
    {
        float turn = float(i) * 2.4;
        vec2 at = flare.xy + vec2(cos(turn), sin(turn) * flare.w) * 0.0025 * float(i);
        float stored = texture(depth, clamp(at, 0.0, 1.0)).r * depthCurve.z + depthCurve.w;
        float distance = depthCurve.x / (stored - depthCurve.y + 1e-9);
        seen += distance <= 0.0 || distance > flareLight.w ? 0.125 : 0.0;
    }
    return seen;
}

float spot(vec2 from, float size, float rim)
{
    float d = length(from) / size;
    return (1.0 - smoothstep(0.75, 1.0, d)) * mix(1.0, d * d, rim);
}

// Halo and star around the light, and its ghosts on the line through the middle of the lens.
vec3 flares()
{
    vec2 scale = vec2(flare.w, 1.0);
    vec2 from = (uv - flare.xy) * scale;
    float d = length(from);
    float turn = atan(from.y, from.x);
    vec3 sum = flareLight.rgb * (0.02 / (d * d * 14.0 + 0.012) + 0.10 * exp(-d * 7.0) * (1.0 + 0.5 * sin(turn * 6.0 + 1.0) * sin(turn * 11.0))) * (1.0 - smoothstep(0.1, 0.8, d));
    sum += flareLight.rgb * 0.16 * exp(-abs(from.y) * 130.0) * exp(-abs(from.x) * 3.2);
    vec2 way = vec2(0.5) - flare.xy;
    vec2 here = uv - flare.xy;
    sum += vec3(0.30, 0.55, 1.00) * 0.050 * spot((here - way * 0.55) * scale, 0.045, 0.6);
    sum += vec3(0.45, 1.00, 0.65) * 0.035 * spot((here - way * 0.80) * scale, 0.022, 0.2);
    sum += vec3(1.00, 0.60, 0.30) * 0.035 * spot((here - way * 1.35) * scale, 0.070, 0.9);
    sum += vec3(0.50, 0.45, 1.00) * 0.045 * spot((here - way * 1.70) * scale, 0.035, 0.4);
    sum += vec3(0.35, 0.70, 1.00) * 0.030 * spot((here - way * 2.20) * scale, 0.130, 0.95);
    return sum * flare.z;
}

// What lies over the whole scene: glow, shafts and flares.
vec3 overall = vec3(0.0);

vec4 shown(vec2 at)
{
    vec4 seen = texture(scene, at);
    return vec4(screenOf((seen.rgb + overall) * clock.z), seen.a);
}

#ifdef SMOOTH
// The tone of greys, which is enough to find edges by. Whatever the scene doesn't cover counts as darker than all of it:
// a black model stands out before what lies behind the scene, too.
float brightness(vec2 at)
{
    vec4 seen = texture(scene, at);
    float x = dot(seen.rgb + overall, vec3(0.3, 0.6, 0.1)) * clock.z * 1.35;
    float c = sqrt(x / (1.0 + 0.92 * x));
    return mix(c, c * c * (3.0 - 2.0 * c), 0.55) - 2.0 * (1.0 - min(seen.a, 1.0));
}

// Steps along edges become slopes: blurs along an edge where neighbours differ, and leaves the rest alone.
vec4 smoothed()
{
    vec2 texel = 1.0 / picture.xy;
    float m = brightness(uv);
    float nw = brightness(uv + vec2(-0.5, 0.5) * texel);
    float ne = brightness(uv + vec2(0.5, 0.5) * texel);
    float sw = brightness(uv + vec2(-0.5, -0.5) * texel);
    float se = brightness(uv + vec2(0.5, -0.5) * texel);
    float darkest = min(m, min(min(nw, ne), min(sw, se)));
    float lightest = max(m, max(max(nw, ne), max(sw, se)));
    if (lightest - darkest < max(0.035, lightest * 0.09)) return shown(uv);
    vec2 along = vec2((sw + se) - (nw + ne), (nw + sw) - (ne + se));
    float shortest = min(abs(along.x), abs(along.y)) + max((nw + ne + sw + se) * 0.03, 0.008);
    along = clamp(along / shortest, -6.0, 6.0) * texel;
    vec4 near = 0.5 * (shown(uv + along * (1.0 / 3.0 - 0.5)) + shown(uv + along * (2.0 / 3.0 - 0.5)));
    vec4 wide = near * 0.5 + 0.25 * (shown(uv - along * 0.5) + shown(uv + along * 0.5));
    float w = dot(wide.rgb, vec3(0.3, 0.6, 0.1));
    vec4 c = w < darkest || w > lightest ? near : wide;
    // What is smaller than a pixel stands alone in one picture and is gone in the next: it spreads over its neighbours.
    float alone = smoothstep(0.1, 0.8, abs((nw + ne + sw + se) * 0.25 - m) / (lightest - darkest));
    vec4 around = shown(uv + vec2(-0.5, 0.5) * texel) + shown(uv + vec2(0.5, 0.5) * texel) + shown(uv + vec2(-0.5, -0.5) * texel) + shown(uv + vec2(0.5, -0.5) * texel);
    return mix(c, around * 0.25, alone * 0.9);
}
#endif

void main()
{
    if (strength.x > 0.0) overall += texture(bloom, uv).rgb * strength.x;
    if (strength.y > 0.0)
    {
        // Softened over a few pixels, which takes the grain out.
        vec3 shafts = vec3(0.0);
        for (int x = -1; x <= 1; x++)
        {
            for (int y = -1; y <= 1; y++) shafts += texture(rays, uv + vec2(x, y) * 2.5 / picture.xy).rgb;
        }
        overall += shafts / 9.0 * strength.y;
    }
    if (flare.z > 0.0) overall += flares() * seenOfLight();
#ifdef SMOOTH
    vec4 c = smoothed();
#else
    vec4 c = shown(uv);
#endif
    vec2 q = uv - 0.5;
    result = vec4(c.rgb * (1.0 - dot(q, q) * strength.z), c.a);
}
