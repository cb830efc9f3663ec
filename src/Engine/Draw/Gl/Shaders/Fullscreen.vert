out vec2 uv;

uniform vec4 uvFrame = vec4(0.0, 0.0, 1.0, 1.0);

// One triangle that covers the picture, as far away as can be.
void main()
{
    vec2 corner = vec2((gl_VertexID << 1) & 2, gl_VertexID & 2);
    uv = uvFrame.xy + corner * uvFrame.zw;
#ifdef FAR_IS_ONE
    gl_Position = vec4(corner * 2.0 - 1.0, 1.0, 1.0);
#else
    gl_Position = vec4(corner * 2.0 - 1.0, 0.0, 1.0);
#endif
}
