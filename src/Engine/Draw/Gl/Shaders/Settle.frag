#include Frame
#include Tone

in vec2 uv;
out vec4 result;

uniform sampler2D scene;      // light, and how much of the picture it covers
uniform sampler2D bloom;
uniform sampler2D rays;
uniform vec4 strength;        // of bloom, rays and vignette

void main()
{
    vec4 seen = texture(scene, uv);
    vec3 light = seen.rgb;
    if (strength.x > 0.0) light += texture(bloom, uv).rgb * strength.x;
    if (strength.y > 0.0)
    {
        // Softened over a few pixels, which takes the grain out.
        vec3 shafts = vec3(0.0);
        for (int x = -1; x <= 1; x++)
        {
            for (int y = -1; y <= 1; y++) shafts += texture(rays, uv + vec2(x, y) * 2.5 / picture.xy).rgb;
        }
        light += shafts / 9.0 * strength.y;
    }
    vec3 c = screenOf(light * clock.z);
    vec2 q = uv - 0.5;
    result = vec4(c * (1.0 - dot(q, q) * strength.z), seen.a);
}
