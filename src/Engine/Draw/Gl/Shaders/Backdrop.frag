#include Frame
#include Air
#include Heavens
#include Tone

in vec2 uv;
out vec4 result;

uniform vec4 right;     // the camera's directions, scaled to the edges of the picture
uniform vec4 top;
uniform vec4 forward;

void main()
{
    vec3 d = normalize(forward.xyz + right.xyz * (uv.x * 2.0 - 1.0) + top.xyz * (uv.y * 2.0 - 1.0));
    vec3 c = heavens(d);
    // The place gets darker or of another tint as a whole.
    c *= fog.w > 0.0 && fogLight.w > 0.0 ? fogLight.rgb : trackTint.rgb;
#ifdef FINISHED
    c = screenOf(c * clock.z);
#endif
    result = vec4(c, 1.0);
}
