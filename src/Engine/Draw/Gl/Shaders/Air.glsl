// The sky is one function: backdrop, fog and reflections all ask it, which binds a picture together.
vec3 sky(vec3 direction)
{
    float height = direction.y;
    vec3 c = mix(horizon.rgb, middle.rgb, smoothstep(-0.02, 0.22, height));
    c = mix(c, zenith.rgb, smoothstep(0.10, 0.75, height));
    vec2 across = normalize(direction.xz + 1e-5);
    float toward = max(dot(across, normalize(glowDirection.xz + 1e-5)), 0.0);
    c += glow.rgb * (raised(toward, 5.0) * exp(-abs(height - 0.02) * 6.0) + 0.6 * raised(max(dot(direction, glowDirection.xyz), 0.0), 48.0));
    return mix(ground.rgb, c, smoothstep(-0.30, -0.02, height));
}

// The games' own fog colour, or what the sky makes of it in this direction.
vec3 fogToward(vec3 direction)
{
    if (fog.w <= 0.0) return fogLight.rgb;
    vec3 air = sky(normalize(vec3(direction.x, max(direction.y, 0.0) * 0.5 + 0.015, direction.z)));
    return air * fogLight.rgb;
}

float fogAt(float distance)
{
    return fog.z * clamp((distance - fog.x) * fog.y, 0.0, 1.0);
}

// What the air between the camera and a place does to the light that comes from there.
vec3 throughAir(vec3 light, vec3 place)
{
    float distance = length(place);
    vec3 direction = place / max(distance, 1e-4);
    light *= exp(-distance * absorb.rgb);
    vec3 air = fogToward(direction);
    if (mist.z > 0.0)
    {
        // Mist that lies low, summed up along the way.
        float rise = place.y / mist.y;
        float along = abs(rise) < 0.01 ? 1.0 : (1.0 - exp(-rise)) / rise;
        float density = 1.0 - exp(-mist.z * distance * exp(min(mist.x / mist.y, 20.0)) * along);
        light = mix(light, mistLight.rgb * (0.6 + 0.4 * air / (dot(air, vec3(0.333)) + 0.02)), density);
    }
    return mix(light, air, fogAt(distance));
}
