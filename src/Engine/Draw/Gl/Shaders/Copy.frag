in vec2 uv;
out vec4 result;

uniform sampler2D source;
#ifdef VEILED
uniform vec4 veil;
#endif

void main()
{
    result = texture(source, uv);
#ifdef VEILED
    result.rgb = mix(result.rgb, veil.rgb, veil.a);
#endif
#ifndef KEEPS_ALPHA
    result.a = 1.0;
#endif
}
