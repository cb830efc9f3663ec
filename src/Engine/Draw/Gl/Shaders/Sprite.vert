#include Frame
#include Object
layout(location = 0) in vec3 vertexPosition;
layout(location = 3) in vec2 vertexUv;
layout(location = 4) in vec4 vertexColor;

out vec3 place;
out vec2 uv;
out vec4 color;

void main()
{
    place = placeOf(vertexPosition);
    uv = vertexUv * TEXTURE_SCALE + TEXTURE_OFFSET;
    color = vertexColor * COLOR;
    gl_Position = toPicture * vec4(place, 1.0);
}
