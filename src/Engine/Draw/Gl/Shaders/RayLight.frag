#include Frame
#include Air

in vec2 uv;
out vec4 result;

uniform sampler2D scene;
uniform sampler2D depth;
uniform vec4 depthCurve;

// The light of the far air: what stands near keeps the sun's rays back.
void main()
{
    float stored = texture(depth, uv).r * depthCurve.z + depthCurve.w;
    float distance = depthCurve.x / (stored - depthCurve.y + 1e-9);
    float far = distance > 0.0 && distance < 1e6 ? fogAt(distance) : 1.0;
    result = vec4(min(texture(scene, uv).rgb, vec3(2.5)) * far * far, 1.0);
}
