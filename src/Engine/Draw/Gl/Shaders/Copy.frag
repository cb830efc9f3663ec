in vec2 uv;
out vec4 result;

uniform sampler2D mainTexture;

void main()
{
    result = vec4(texture(mainTexture, uv).rgb, 1.0);
}
