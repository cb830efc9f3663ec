layout(location = 0) in vec3 vertexPosition;
layout(location = 3) in vec2 vertexUv;
layout(location = 5) in vec4 vertexSurface;

uniform vec4 object[3];
uniform mat4 toMap;
out vec3 card;

void main()
{
    vec4 p = vec4(vertexPosition, 1.0);
    gl_Position = toMap * vec4(dot(object[0], p), dot(object[1], p), dot(object[2], p), 1.0);
#ifdef DEPTH_FROM_ZERO
    gl_Position.z = gl_Position.z * 0.5 + 0.5;
#endif
    card = vec3(vertexUv, floor(vertexSurface.x * 255.0 + 0.5));
}
