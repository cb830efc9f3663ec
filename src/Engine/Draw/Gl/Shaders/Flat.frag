#include Frame
#include Object
#include Air
#include Tone

in vec3 place;
out vec4 result;

void main()
{
    vec3 light = clock.y > 0.0 ? lightThatShows(COLOR.rgb, clock.z) : COLOR.rgb;
#ifdef ADDITIVE
    result = vec4(light * COLOR.a * (1.0 - fogAt(length(place))), 0.0);
#else
    result = vec4(throughAir(light, place) * COLOR.a, COLOR.a);
#endif
}
