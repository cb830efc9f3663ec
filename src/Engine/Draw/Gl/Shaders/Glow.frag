#include Frame
#include Object
#include Air

in vec3 place;
in vec3 normal;
in vec4 color;
flat in vec4 surface;
out vec4 result;

// Jets, halos, pools of light: added on top, fading toward the silhouette.
void main()
{
    // Light in the air of a place gives way to the camera that flies through it, or the picture would flash.
    float apart = object[6].w > 0.0 ? smoothstep(10.0, 55.0, length(place)) : 1.0;
    float core = mix(raised(abs(dot(normalize(normal), normalize(place))), 2.2), 1.0, surface.y);
    // A sheet seen edge on is sampled beside itself, where its colours run far beyond what its corners have.
    vec4 shine = clamp(color, 0.0, 1.0);
    vec3 light = shine.rgb * shine.rgb * core * shine.a * surface.w * 6.0 * COLOR.rgb * COLOR.rgb * COLOR.a;
    if (TAKES_TRACK_TINT) light *= trackTint.rgb;
    result = vec4(light * (1.0 - fogAt(length(place))) * (1.0 - THIN_OUT) * apart * exp(-length(place) * absorb.rgb), 0.0);
}
