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
    if (strength.y > 0.0) light += texture(rays, uv).rgb * strength.y;
    vec3 c = screenOf(light * clock.z);
    vec2 q = uv - 0.5;
    result = vec4(c * (1.0 - dot(q, q) * strength.z), seen.a);
}
