#include Frame

in vec2 uv;
out vec4 result;

float hash(vec2 p)
{
    p = fract(p * vec2(0.1031, 0.1030));
    p += dot(p, p.yx + 33.33);
    return fract((p.x + p.y) * p.x);
}

float noise(vec2 p)
{
    vec2 i = floor(p);
    vec2 f = fract(p);
    f = f * f * (3.0 - 2.0 * f);
    return mix(mix(hash(i), hash(i + vec2(1, 0)), f.x), mix(hash(i + vec2(0, 1)), hash(i + 1.0), f.x), f.y);
}

float clouds(vec2 p)
{
    float sum = 0.0;
    float strength = 0.5;
    for (int i = 0; i < 6; i++)
    {
        sum += strength * noise(p);
        p = mat2(1.6, 1.2, -1.2, 1.6) * p + 7.3;
        strength *= 0.5;
    }
    return sum;
}

// Where clouds and stars are, once for a place: azimuth across, height up. Their colours come from the light of the
// moment, so that a change of light needs no new dome.
void main()
{
    float azimuth = uv.x * 6.2831853;
    float elevation = uv.y * 1.7453 - 0.1745;
    vec3 d = vec3(cos(azimuth) * cos(elevation), sin(elevation), sin(azimuth) * cos(elevation));
    result = vec4(0.0);
    if (d.y <= 0.0) return;
    vec2 p = d.xz / (d.y + 0.09) * vec2(0.55, 1.1);
    float warp = clouds(p * 0.7 + 4.0);
    float mass = clouds(p + warp * 1.6);
    result.r = smoothstep(0.44, 0.72, mass) * smoothstep(0.0, 0.10, d.y);
    result.g = clamp((clouds(p + warp * 1.6 + glowDirection.xz * 0.22) - mass) * -3.5 + 0.45, 0.0, 1.0);
    vec2 cell = floor(d.xz / (d.y + 0.4) * 160.0);
    result.b = step(0.9975, hash(cell)) * smoothstep(0.25, 0.7, d.y) * 0.5 * hash(cell + 3.0);
}
