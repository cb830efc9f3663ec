in vec2 uv;
out vec4 result;

uniform sampler2D light;
uniform vec4 source;   // where the sun stands on the screen, and how far its rays reach

void main()
{
    vec2 stride = (source.xy - uv) * source.z / 40.0;
    // A different start for every pixel turns steps into fine grain.
    vec2 at = uv + stride * fract(sin(dot(gl_FragCoord.xy, vec2(12.9898, 78.233))) * 43758.5453);
    vec3 sum = vec3(0.0);
    float weight = 1.0;
    float total = 0.0;
    for (int i = 0; i < 40; i++)
    {
        float inside = step(0.0, at.x) * step(at.x, 1.0) * step(0.0, at.y) * step(at.y, 1.0);
        sum += textureLod(light, at, 0.0).rgb * weight * inside;
        total += weight;
        weight *= 0.965;
        at += stride;
    }
    result = vec4(sum / total, 1.0);
}
