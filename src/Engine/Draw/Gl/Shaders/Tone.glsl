// From light to the colours of a screen and back. Tone.cs has the same curve for single colours.

vec3 film(vec3 light)
{
    vec3 x = max(light, 0.0) * 1.35;
    // Only what is stronger than white bleaches; a painted red stays red.
    float strongest = max(x.r, max(x.g, x.b));
    x = mix(x, vec3(strongest), smoothstep(3.8, 17.0, strongest) * 0.75);
    return min(x * (1.0 + x / 20.0) / (1.0 + x * 0.92), 1.0);
}

vec3 grade(vec3 c)
{
    c = mix(c, c * c * (3.0 - 2.0 * c), 0.55);
    float grey = dot(c, vec3(0.3, 0.6, 0.1));
    c = mix(vec3(grey), c, 1.12);
    return c * mix(vec3(1.0), vec3(0.92, 0.98, 1.10), (1.0 - grey) * 0.35);
}

vec3 screenOf(vec3 light)
{
    return grade(pow(film(light), vec3(1.0 / 2.2)));
}

// The light that comes out as this painted colour, so that sprites among lit models keep their colours.
vec3 lightThatShows(vec3 painted, float exposure)
{
    vec3 c = clamp(painted, 0.0, 1.0);
    float grey = dot(c, vec3(0.3, 0.6, 0.1));
    c /= mix(vec3(1.0), vec3(0.92, 0.98, 1.10), (1.0 - grey) * 0.35);
    c = clamp(mix(vec3(grey), c, 1.0 / 1.12), 0.0, 0.985);
    vec3 x = c;
    for (int i = 0; i < 2; i++) x -= (x * 0.45 + 0.55 * x * x * (3.0 - 2.0 * x) - c) / (0.45 + 3.3 * x * (1.0 - x));
    vec3 shown = pow(max(x, 0.0), vec3(2.2));
    vec3 b = 1.0 - 0.92 * shown;
    vec3 light = (sqrt(b * b + 0.2 * shown) - b) * (10.0 / 1.35);
    vec3 beyond = max(painted, 1.0);
    return light * beyond * beyond / exposure;
}
