#include Frame
#include Object
layout(location = 0) in vec3 vertexPosition;
layout(location = 1) in vec3 vertexNormal;
layout(location = 2) in vec3 vertexTangent;
layout(location = 3) in vec2 vertexUv;
layout(location = 4) in vec4 vertexColor;
layout(location = 5) in vec4 vertexSurface;

#ifdef OUTLINE
const float OUTLINE_BEHIND = 25.0;
#endif

out vec3 place;
out vec3 normal;
out vec3 tangent;
out vec2 uv;
out vec4 color;
flat out vec4 surface;
out vec3 shadowPlace;

void main()
{
#ifdef LAND
    // Ground takes on the shape of its next coarser mesh before that one replaces it.
    place = placeOf(vec3(vertexPosition.x, mix(vertexTangent.y, vertexPosition.y, COLOR.a), vertexPosition.z));
#else
    place = placeOf(vertexPosition);
#endif
    normal = turnedNormal(vertexNormal);
#ifdef FOLIAGE
    // A breeze that wanders through the place; near neighbours move alike, so that cards of one clump stay together.
    vec3 where = place + TEXTURE_ORIGIN;
    float gust = sin(dot(where, vec3(0.021, 0.0, 0.017)) - clock.x * 0.9) * 0.6 + 0.6;
    vec3 sway = vec3(sin(where.z * 0.13 + clock.x * 1.7), 0.35 * sin(where.x * 0.17 + clock.x * 2.3), sin(where.x * 0.11 + clock.x * 1.3));
    // What is long and soft moves far, but not at its root, which is dark.
    float loose = vertexSurface.z * max(vertexColor.a - 0.25, 0.0);
    place += sway * gust * (0.35 + 12.0 * loose);
#endif
    tangent = turned(vertexTangent);
    uv = vertexUv;
    color = vertexColor;
    surface = vertexSurface;
    vec3 away = normal * inversesqrt(max(dot(normal, normal), 1e-12));
    shadowPlace = (toShadowMap * vec4(place + away * sunLight.w, 1.0)).xyz;
#ifdef OUTLINE
    // As wide on the screen near and far, and behind all of the figure, so that it shows only around it.
    float distance = length(place);
    place = (place + away * 0.0034 * distance) * (1.0 + OUTLINE_BEHIND / distance);
#endif
    gl_Position = toPicture * vec4(place, 1.0);
}
