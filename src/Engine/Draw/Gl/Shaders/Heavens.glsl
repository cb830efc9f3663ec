// Clouds and stars of the place without their colours: how dense, how lit, how many stars. See Dome.frag.
uniform sampler2D dome;

// The whole sky in a direction. Farther below the horizon than the dome reaches nothing changes any more.
vec3 heavens(vec3 direction)
{
    vec3 d = normalize(vec3(direction.x, max(direction.y, -0.1763 * length(direction.xz)), direction.z));
    vec3 c = sky(d);
    vec3 painted = textureLod(dome, vec2(fract(atan(d.z, d.x) / 6.2831853), (asin(d.y) + 0.1745) / 1.7453), 0.0).rgb;
    float density = painted.r * ground.w;
    float toward = raised(max(dot(normalize(d.xz + 1e-5), normalize(glowDirection.xz + 1e-5)), 0.0), 2.0);
    vec3 hot = mix(horizon.rgb, horizon.rgb * 1.5 + glow.rgb * 0.5, toward);
    vec3 cool = mix(middle.rgb, zenith.rgb, 0.35) * 0.85;
    c = mix(c, mix(cool, hot, painted.g * exp(-d.y * 2.2)), density * 0.85);
    // Stars where the sky is dark enough.
    return c + (1.0 - smoothstep(0.04, 0.12, zenith.b)) * (1.0 - density) * painted.b;
}
