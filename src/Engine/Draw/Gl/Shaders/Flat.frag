#include Frame
#include Object
#include Air
#include Tone

in vec3 place;
in vec3 normal;
out vec4 result;

#ifdef GAPS
#include Gaps
#endif

void main()
{
#ifdef GAPS
    leaveGaps();
#endif
    vec3 light = clock.y > 0.0 ? lightThatShows(COLOR.rgb, clock.z) : COLOR.rgb;
#ifdef OUTLINE
    result = vec4(light, 1.0);
    return;
#endif
    float facing = abs(dot(normalize(normal), normalize(place)));
#ifdef ADDITIVE
    // A shell of energy: bright along its edges, clear enough to look through where it faces the eye.
    light *= mix(1.25, 0.22, smoothstep(0.15, 0.95, facing));
    result = vec4(light * COLOR.a * (1.0 - fogAt(length(place))), 0.0);
#else
    // Edges are darker, so that a figure that flashes keeps its shape.
    float strongest = max(light.r, max(light.g, light.b));
    float pale = dot(light, vec3(0.3, 0.6, 0.1));
    light *= mix(0.3, 1.0, facing);
    // Deep colours would swallow it all the same: those shine like glaze, along the edges and where they look up.
    float glaze = 0.75 * pow(1.0 - facing, 2.5) + 0.3 * smoothstep(0.1, 0.9, normalize(normal).y);
    light += glaze * strongest * (1.0 - smoothstep(0.1, 0.4, pale)) * vec3(0.6, 0.85, 1.0);
    result = vec4(throughAir(light, place) * COLOR.a, COLOR.a);
#endif
}
