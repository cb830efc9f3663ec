#include Frame

in vec2 uv;
out vec4 result;

uniform sampler2D source;

float brightness(vec3 c)
{
    return dot(c, vec3(0.3, 0.6, 0.1));
}

// Steps along edges become slopes: blurs along an edge where neighbours differ, and leaves the rest alone.
void main()
{
    vec2 texel = 1.0 / picture.xy;
    vec4 here = texture(source, uv);
    float m = brightness(here.rgb);
    float nw = brightness(texture(source, uv + vec2(-0.5, 0.5) * texel).rgb);
    float ne = brightness(texture(source, uv + vec2(0.5, 0.5) * texel).rgb);
    float sw = brightness(texture(source, uv + vec2(-0.5, -0.5) * texel).rgb);
    float se = brightness(texture(source, uv + vec2(0.5, -0.5) * texel).rgb);
    float darkest = min(m, min(min(nw, ne), min(sw, se)));
    float lightest = max(m, max(max(nw, ne), max(sw, se)));
    result = here;
    if (lightest - darkest < max(0.035, lightest * 0.09)) return;
    vec2 along = vec2((sw + se) - (nw + ne), (nw + sw) - (ne + se));
    float shortest = min(abs(along.x), abs(along.y)) + max((nw + ne + sw + se) * 0.03, 0.008);
    along = clamp(along / shortest, -6.0, 6.0) * texel;
    vec4 near = 0.5 * (texture(source, uv + along * (1.0 / 3.0 - 0.5)) + texture(source, uv + along * (2.0 / 3.0 - 0.5)));
    vec4 wide = near * 0.5 + 0.25 * (texture(source, uv - along * 0.5) + texture(source, uv + along * 0.5));
    float w = brightness(wide.rgb);
    result = w < darkest || w > lightest ? near : wide;
}
