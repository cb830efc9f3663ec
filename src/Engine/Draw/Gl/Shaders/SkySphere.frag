#include Frame
#include Object
#include Tone
#include Air
#include Heavens

in vec3 place;
in vec2 uv;
out vec4 result;

uniform sampler2D mainTexture;
uniform sampler2D secondTexture;   // drifts over the first, by its own alpha

void main()
{
    vec4 over = texture(secondTexture, uv + SECOND_OFFSET);
#ifdef DOME
    // A sphere without a picture of its own shows the sky of the place.
    vec3 light = heavens(place);
    light = mix(light, lightOf(over.rgb / max(over.a, 0.001)), over.a) * COLOR.rgb * COLOR.rgb;
    result = vec4(light, 1.0);
#else
    vec3 painted = (texture(mainTexture, uv).rgb * (1.0 - over.a) + over.rgb) * COLOR.rgb;
    result = vec4(clock.y > 0.0 ? lightThatShows(painted, clock.z) : painted, 1.0);
#endif
}
