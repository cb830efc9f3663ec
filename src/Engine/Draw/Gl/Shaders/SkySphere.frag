#include Frame
#include Object
#include Tone

in vec2 uv;
in vec4 color;
out vec4 result;

uniform sampler2D mainTexture;
uniform sampler2D secondTexture;   // drifts over the first, by its own alpha

void main()
{
    vec4 c = texture(mainTexture, uv);
    vec4 over = texture(secondTexture, uv + SECOND_OFFSET);
    vec3 painted = (c.rgb * (1.0 - over.a) + over.rgb) * COLOR.rgb;
    result = vec4(clock.y > 0.0 ? lightThatShows(painted, clock.z) : painted, 1.0);
}
