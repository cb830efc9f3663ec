in vec2 uv;
out vec4 result;

uniform sampler2D source;
uniform vec4 texel;

void main()
{
    vec3 sum = vec3(0.0);
    for (int x = -1; x <= 1; x++)
    {
        for (int y = -1; y <= 1; y++) sum += texture(source, uv + vec2(x, y) * texel.xy).rgb * float((2 - abs(x)) * (2 - abs(y)));
    }
    result = vec4(sum / 16.0, 0.0);
}
