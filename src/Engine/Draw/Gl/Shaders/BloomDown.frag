in vec2 uv;
out vec4 result;

uniform sampler2D source;
uniform vec4 texel;   // size of a pixel of the source; what stays dark; how many halvings this one is

void main()
{
    vec3 sum = vec3(0.0);
    for (int i = 0; i < 4; i++)
    {
        vec3 c = min(texture(source, uv + (vec2(i & 1, i >> 1) - 0.5) * texel.xy * texel.w).rgb, vec3(12.0));
        float strongest = max(c.r, max(c.g, c.b));
        sum += c * max(strongest - texel.z, 0.0) / max(strongest, 1e-4);
    }
    result = vec4(sum * 0.25, 0.0);
}
