out vec2 uv;

// One triangle that covers the picture, as far away as can be.
void main()
{
    uv = vec2((gl_VertexID << 1) & 2, gl_VertexID & 2);
#ifdef FAR_IS_ONE
    gl_Position = vec4(uv * 2.0 - 1.0, 1.0, 1.0);
#else
    gl_Position = vec4(uv * 2.0 - 1.0, 0.0, 1.0);
#endif
}
