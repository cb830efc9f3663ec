#include Frame
#include Object
#include Air
#include Tone

in vec3 place;
in vec3 normal;
in vec4 color;   // of the deep; its alpha says how little is seen through
out vec4 result;

uniform sampler2DArray relief;
uniform sampler2D mirror;

const float RIPPLES = 27.0;

vec2 waves(vec2 at)
{
    return texture(relief, vec3(at, RIPPLES)).xy * 2.0 - 1.0;
}

void main()
{
    vec3 toEye = -normalize(place);
    vec3 world = place + TEXTURE_ORIGIN;
    float distance = length(place);
    // Two sets of waves that run across each other; the games' own drift circles under them.
    vec2 drift = SECOND_OFFSET * 0.02;
    vec2 slope = waves(world.xz / 34.0 + vec2(0.021, 0.034) * clock.x + drift) + waves(world.zx / 21.0 - vec2(0.038, 0.017) * clock.x + drift);
    slope += waves(world.xz / 170.0 - vec2(0.006, 0.009) * clock.x) * 0.8;
    vec3 up = normalize(normal);
    if (dot(up, toEye) < 0.0) up = -up;
    vec3 n = normalize(up + vec3(slope.x, 0.0, slope.y) * 0.22 / (1.0 + distance / 400.0));
    float viewed = max(dot(n, toEye), 0.0);
    float mirrored = 0.03 + 0.97 * raised(1.0 - viewed, 5.0);
    vec3 back = reflect(-toEye, n);
    back.y = abs(back.y);
    vec3 seen = fog.w > 0.0 ? sky(back) * fogLight.rgb : mix(ambientUp.rgb * 1.5, fogLight.rgb, 0.5);
    if (picture.z > 0.0 && abs(place.y - picture.w) < 8.0)
    {
        // Calm water mirrors the scene; waves draw its lights out towards the eye.
        vec2 at = gl_FragCoord.xy / picture.xy + n.xz * vec2(0.10, 0.45);
        seen = textureLod(mirror, clamp(at, 0.0, 1.0), 1.4).rgb;
        mirrored = 0.08 + 0.92 * raised(1.0 - viewed, 2.5);
    }
    vec3 deep = lightOf(color.rgb) * (sunLight.rgb * 0.35 * max(sun.y, 0.0) + ambientUp.rgb);
    vec3 between = normalize(toEye + sun.xyz);
    vec3 glitter = sunLight.rgb * raised(max(dot(n, between), 0.0), 320.0) * 14.0;
    vec3 light = mix(deep, seen, mirrored) + glitter;
    for (int i = 0; i < LAMP_COUNT; i++)
    {
        vec3 way = LAMP(i).xyz - place;
        float fall = max(1.0 - dot(way, way) * LAMP(i).w * LAMP(i).w, 0.0);
        light += LAMP_LIGHT(i).rgb * fall * fall * (lightOf(color.rgb) * 0.6 + raised(max(dot(n, normalize(toEye + normalize(way))), 0.0), 90.0) * 2.0);
    }
    float alpha = clamp(mix(color.a, 1.0, mirrored) * COLOR.a, 0.0, 1.0);
    if (TAKES_TRACK_TINT) light *= trackTint.rgb;
    light = throughAir(light * COLOR.rgb * COLOR.rgb, place);
    if (clock.y <= 0.0) light = screenOf(light * clock.z);
    result = vec4(light * alpha, alpha);
}
