#include Frame
#include Object
#include Air
#include Tone

in vec3 place;
in vec2 uv;
in vec4 color;
out vec4 result;

uniform sampler2D mainTexture;   // colours multiplied by their alpha, so that edges filter well

void main()
{
    vec4 c = color;
#if defined(FONT)
    c.a *= texture(mainTexture, uv).a;
#elif defined(TEXTURED)
    vec4 t = texture(mainTexture, uv);
    c *= vec4(t.rgb / max(t.a, 0.001), t.a);
#endif
#ifdef RIBBON
    // Without a texture, bands fade to both sides and dots all round, with a hot core in what shines.
    float inward = 0.0;
    if (SECOND_OFFSET.x == 1.0) inward = 1.0 - abs(uv.y * 2.0 - 1.0);
    if (SECOND_OFFSET.x == 2.0) inward = max(1.0 - length(uv * 2.0 - 1.0), 0.0);
    if (SECOND_OFFSET.x > 0.0) c.a *= inward * inward * (3.0 - 2.0 * inward);
#endif
    vec3 rgb = c.rgb;
    if (clock.y > 0.0)
    {
#ifdef SUBTRACTIVE
        // Light has no negative: a shadow takes the share that darkens a middle grey by as much as it says.
        rgb = 1.0 - pow(max(1.0 - 2.0 * rgb * c.a, 0.0), vec3(2.2));
        c.a = 1.0;
#else
        rgb = lightThatShows(rgb, clock.z);
#endif
    }
#ifdef RIBBON
    float clear = 1.0 - fogAt(length(place));
#ifdef ADDITIVE
    rgb += max(rgb.r, max(rgb.g, rgb.b)) * smoothstep(0.5, 1.0, inward) * 0.6;
    rgb *= clear;
#else
    rgb = throughAir(rgb, place);
#endif
#endif
#if defined(ADDITIVE) || defined(SUBTRACTIVE)
    result = vec4(rgb * c.a, 0.0);
#elif defined(OPAQUE)
    result = vec4(rgb, 1.0);
#else
    result = vec4(rgb * c.a, c.a);
#endif
}
