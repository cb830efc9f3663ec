#include Frame
#include Object
#include Air
#include Tone
#include Noise
#include Shade

in vec3 place;
in vec3 normal;
in vec3 tangent;
in vec2 uv;
in vec4 color;
flat in vec4 surface;   // texture layer, gloss, metal (or how much cover it takes), emission
out vec4 result;

#ifdef GAPS
#include Gaps
#endif

uniform sampler2DArray surfaces;   // tint and gloss
uniform sampler2DArray relief;     // normal x and y, openness, mask
uniform sampler2D mirror;
uniform sampler2D mainTexture;

const float ROCK = 9.0;
const float STRATA = 11.0;
const float ASPHALT = 7.0;
const float GLASS_WALL = 5.0;
const float SAND = 13.0;
const float PALEST_LEAF = 0.42;
const float PALEST_SNOW = 0.42;

// One texture seen from three sides. Bands of strata run level, so what looks up shows plain rock.
vec4 fromThreeSides(float layer, vec3 at, vec3 weights, out vec3 bump, out float openness)
{
    float top = layer == STRATA ? ROCK : layer;
#ifdef LOW
    bump = vec3(0.0);
    openness = 0.85;
    if (weights.y > max(weights.x, weights.z)) return texture(surfaces, vec3(at.xz, top));
    return texture(surfaces, vec3(weights.x > weights.z ? at.zy : at.xy, layer));
#else
    vec4 x = texture(relief, vec3(at.zy, layer));
    vec4 y = texture(relief, vec3(at.xz, top));
    vec4 z = texture(relief, vec3(at.xy, layer));
    openness = dot(weights, vec3(x.z, y.z, z.z));
    bump = weights.x * vec3(0.0, x.yx * 2.0 - 1.0) + weights.y * vec3(y.x * 2.0 - 1.0, 0.0, y.y * 2.0 - 1.0) + weights.z * vec3(z.xy * 2.0 - 1.0, 0.0);
    return weights.x * texture(surfaces, vec3(at.zy, layer)) + weights.y * texture(surfaces, vec3(at.xz, top)) + weights.z * texture(surfaces, vec3(at.xy, layer));
#endif
}

#ifndef LOW
// The net of light that waves throw on the ground.
float caustics(vec2 at)
{
    vec2 p = mod(at, 6.2831853) - 250.0;
    vec2 i = p;
    float sum = 1.0;
    for (int n = 0; n < 4; n++)
    {
        float t = clock.x * 0.7 * (1.0 - 3.5 / float(n + 1));
        i = p + vec2(cos(t - i.x) + sin(t + i.y), sin(t - i.y) + cos(t + i.x));
        sum += 1.0 / length(vec2(p.x / (sin(i.x + t) / 0.005), p.y / (cos(i.y + t) / 0.005)));
    }
    return min(raised(abs(1.17 - raised(sum / 4.0, 1.4)), 8.0), 3.0);
}
#endif

void main()
{
#ifdef GAPS
    leaveGaps();
#endif
#ifdef MIRRORED_PICTURE
    if (place.y < picture.w + 0.12) discard;
#endif
    float layer = floor(surface.x * 255.0 + 0.5);
    bool natural = layer == ROCK || (layer > 10.5 && layer < 16.5) || layer == 21.0 || layer == 26.0 || layer == 29.0;
    bool windowed = layer > 3.5 && layer < 6.5;
    vec3 toEye = -normalize(place);
    float distance = length(place);
    // Meshes that code writes have no normals: their faces say it.
    vec3 n = dot(normal, normal) > 1e-8 ? normalize(normal) : normalize(cross(dFdx(place), dFdy(place)));
    if (dot(normal, normal) <= 1e-8 && dot(n, toEye) < 0.0) n = -n;
    vec3 world = place + TEXTURE_ORIGIN;

    vec4 paint;
    vec4 detail = vec4(0.5, 0.5, 0.85, 0.0);
    float covered = 0.0;
    float crust = 0.0;
#ifdef FOLIAGE
    float outline = 1.0;
#endif
    if (natural)
    {
        vec3 at = world / max(uv.x, 4.0);
        vec3 weights = pow(abs(n), vec3(6.0));
        weights /= weights.x + weights.y + weights.z;
        vec3 coarseBump, fineBump;
        float coarseOpen, fineOpen;
        paint = fromThreeSides(layer, at, weights, coarseBump, coarseOpen);
        crust = paint.g;
        float near = 1.0 - smoothstep(60.0, 320.0, distance);
        detail.z = coarseOpen;
        vec3 bump = coarseBump * 1.1;
#ifndef LOW
        vec4 fine = fromThreeSides(layer, at * 4.7 + 0.37, weights, fineBump, fineOpen);
        paint = mix(paint, paint * (0.4 + 1.2 * fine), 0.75 * near);
        detail.z = coarseOpen * mix(1.0, fineOpen / 0.85, near * 0.6);
        bump += fineBump * 0.7 * near;
#endif
        vec3 plain = n;
        n = normalize(n + bump);
        // Moss, sand or snow settles on what looks up, with a ragged rim that follows the relief.
        covered = surface.z * smoothstep(cover.w - coverSurface.w, cover.w + coverSurface.w, plain.y * 0.75 + n.y * 0.25 + (paint.g - 0.42) * 0.8);
#ifndef LOW
        if (covered > 0.0)
        {
            vec4 coarse = texture(relief, vec3(world.xz / coverSurface.y, coverSurface.x));
            vec4 small = texture(relief, vec3(world.zx / coverSurface.y * 3.1, coverSurface.x));
            n = normalize(plain + bump * (1.0 - covered)
                + vec3(coarse.x * 2.0 - 1.0, 0.0, coarse.y * 2.0 - 1.0) * covered * 0.9
                + vec3(small.y * 2.0 - 1.0, 0.0, small.x * 2.0 - 1.0) * covered * 0.5 * near);
            detail.z = mix(detail.z, coarse.z, covered);
        }
#endif
    }
    else
    {
        paint = texture(surfaces, vec3(uv, layer));
#ifdef FOLIAGE
        detail = texture(relief, vec3(uv, layer));
        // Cards that are seen from their edge fade, and far ones keep more of their leaves.
        float edge = abs(dot(normalize(cross(dFdx(place), dFdy(place))), toEye));
        float mask = detail.a * smoothstep(0.04, 0.34, edge) - 0.5 + 0.32 * clamp(distance / 350.0, 0.0, 1.0) - THIN_OUT;
        // With several samples a pixel the outline takes a share of them.
        outline = clamp(mask / max(fwidth(mask), 0.001) + 0.5, 0.0, 1.0);
        if (clock.w > 0.0 ? outline <= 0.0 : mask < 0.0) discard;
        detail.z = 0.85;
#elif defined(LOW)
        if (windowed) detail = texture(relief, vec3(uv, layer));
#else
        detail = texture(relief, vec3(uv, layer));
        if (dot(tangent, tangent) > 1e-8)
        {
            vec3 along = normalize(tangent - n * dot(n, tangent));
            vec2 slope = detail.xy * 2.0 - 1.0;
            n = normalize(n + along * slope.x + cross(along, n) * slope.y);
        }
#endif
    }

    vec3 painted = lightOf(color.rgb);
    vec3 albedo = painted * paint.rgb * paint.rgb * 4.0;
    float alpha = COLOR.a;
    if (HAS_TEXTURE > 0.0)
    {
        vec4 t = texture(mainTexture, uv + TEXTURE_OFFSET);
        albedo *= lightOf(t.rgb / max(t.a, 0.004));
        alpha *= t.a;
    }
    float gloss = clamp(surface.y * paint.a * 2.0, 0.0, 1.0);
#ifdef FOLIAGE
    // No leaf is as pale as paint: in full sun it keeps its colour. Snow on it stays white, but keeps its shades.
    float brightest = max(max(albedo.r, albedo.g), max(albedo.b, 0.001));
    float snowy = smoothstep(0.55, 0.8, min(min(albedo.r, albedo.g), albedo.b) / brightest);
    albedo *= min(mix(PALEST_LEAF, PALEST_SNOW, snowy) / brightest, 1.0);
    float metal = 0.0;
#else
    float metal = natural ? 0.0 : surface.z;
#endif
    float open = color.a * min(detail.z / 0.85, 1.1);
    if (covered > 0.0)
    {
        vec4 coarse = texture(surfaces, vec3(world.xz / coverSurface.y, coverSurface.x));
        vec4 large = texture(surfaces, vec3(world.zx / coverSurface.y * 0.23, coverSurface.x));
        albedo = mix(albedo, lightOf(cover.rgb) * coarse.rgb * large.rgb * 4.0, covered);
        gloss = mix(gloss, coverSurface.z * coarse.a * 2.0, covered);
    }
#ifndef FOLIAGE
    if (!natural)
    {
        // Dust gathers where little light comes.
        float dirt = (1.0 - smoothstep(0.12, 0.75, color.a)) * smoothstep(0.25, 0.6, paint.g + 0.12);
        albedo *= mix(vec3(1.0), vec3(0.60, 0.47, 0.38), dirt);
        gloss *= 1.0 - dirt * 0.4;
    }
#endif

    vec3 emission = painted * surface.w * surface.w * 14.0;
    if (natural && surface.w > 0.0)
    {
        // Crust over lava: only the cracks glow.
        float crack = mix(1.0 - smoothstep(0.36, 0.42, crust), 0.30, smoothstep(0.95 * uv.x, 5.0 * uv.x, distance));
        emission *= crack * 1.5 + 0.02;
        emission.gb *= 0.45 + 0.75 * crack;
        albedo = mix(vec3(0.035, 0.03, 0.035), albedo, crack);
    }
    if (windowed)
    {
        // Each pane draws lots for lit or dark, tint and strength; floors tend to be lit together.
        vec2 panes = uv * (layer == GLASS_WALL ? vec2(8.0, 4.0) : vec2(4.0, 4.0));
        vec2 pane = floor(panes);
        float lot = hash(pane) * 0.7 + hash(vec2(pane.y, floor(pane.x / 6.0) + 91.0)) * 0.3;
        float hue = hash(pane + 17.0);
        vec3 lamp = hue > 0.90 ? vec3(0.45, 0.80, 1.0) : mix(vec3(1.0, 0.50, 0.17), vec3(1.0, 0.80, 0.52), hue);
        vec3 shine = lamp * step(lot, surface.w) * (0.6 + 1.5 * hash(pane + 5.0) * hash(pane + 3.0));
        // Panes smaller than a pixel would sparkle: there the wall shines as they do on average.
        vec2 size = fwidth(panes);
        emission = detail.a * mix(shine, surface.w * vec3(0.92, 0.63, 0.385), smoothstep(0.2, 0.6, max(size.x, size.y)));
        gloss = mix(gloss, 1.0, detail.a);
    }

    vec3 tint = COLOR.rgb * COLOR.rgb;
    if (COLORS_GLOW_ONLY)
    {
        emission *= tint;
        tint = vec3(1.0);
    }

    float facing = dot(n, sun.xyz);
    // What stands for good and is large keeps the sun off by a baked share.
    float baked = natural ? 1.0 - uv.y : 1.0;
    vec3 aroundLight = mix(ambientDown.rgb, ambientUp.rgb, n.y * 0.5 + 0.5);
    float viewed = max(dot(n, toEye), 0.0);
    vec3 light;
#ifdef LOW
    light = albedo * (sunLight.rgb * max(facing, 0.0) * baked * SUN_FACTOR + aroundLight * color.a) + emission;
    light += rim.rgb * raised(1.0 - viewed, 3.0) * color.a * (0.3 + albedo) * 0.6;
#else
    float shade = sunlit() * baked;
    float lit = max(facing, 0.0) * shade;
    aroundLight *= open * mix(1.0, SUN_FACTOR, 0.8);
    if (absorb.w > 0.0) lit *= 0.4 + absorb.w * caustics((world.xz - sun.xz / max(sun.y, 0.2) * world.y) * 0.16) * smoothstep(-0.2, 0.6, n.y);
#ifdef FOLIAGE
    // Light passes through leaves, but they never shine both from before and from behind: they would burn out.
    lit = (0.25 + max(0.5 * max(facing + 0.25, 0.0), 0.5 * raised(max(dot(-toEye, sun.xyz), 0.0), 3.0) * color.a)) * shade;
#endif
    lit *= SUN_FACTOR;
    vec3 base = mix(vec3(0.04), albedo, metal);
    vec3 between = normalize(toEye + sun.xyz);
    // Where relief turns within a pixel, its highlights are as wide as all of its directions, or they would sparkle.
    vec3 bendX = dFdx(n), bendY = dFdy(n);
    float exponent = exp2(1.0 + gloss * 9.0);
    exponent /= 1.0 + exponent * min(0.5 * (dot(bendX, bendX) + dot(bendY, bendY)), 0.25);
    vec3 fresnel = base + (max(vec3(gloss), base) - base) * raised(1.0 - viewed, 5.0);
    vec3 highlight = sunLight.rgb * raised(max(dot(n, between), 0.0), exponent) * (exponent + 8.0) * 0.04 * lit
        * (base + raised(1.0 - max(dot(toEye, between), 0.0), 5.0) * 0.6);
    vec3 back = reflect(-toEye, n);
    back.y = mix(back.y, abs(back.y) * 0.5, (1.0 - gloss) * 0.5);
    vec3 reflection = mix(aroundLight * 1.1, sky(back), gloss * gloss) * fresnel * open;
    float level = picture.z > 0.0 && layer == ASPHALT ? 1.0 - smoothstep(1.0, 9.0, abs(place.y - picture.w)) : 0.0;
    if (level > 0.0)
    {
        // Damp ground mirrors the scene: the rougher, the blurrier. What rises from the mirror's height leaves it softly.
        vec2 at = gl_FragCoord.xy / picture.xy + n.xz * vec2(0.05, 0.10);
        vec3 seen = textureLod(mirror, at, (1.0 - gloss) * 6.0 + 0.6).rgb;
        reflection = mix(reflection, seen * (0.05 + 0.95 * raised(1.0 - viewed, 3.0)) * (0.15 + 0.85 * gloss * gloss) * open, level);
    }
    light = albedo * (1.0 - metal) * (sunLight.rgb * lit + aroundLight) + highlight + reflection + emission;
    light += rim.rgb * (natural ? 0.45 : 1.0) * raised(1.0 - viewed, 3.5) * (0.35 + 0.65 * smoothstep(-0.4, 0.7, n.y)) * open * open * (0.3 + albedo);
#endif
    for (int i = 0; i < LAMP_COUNT; i++)
    {
        vec3 way = LAMP(i).xyz - place;
        float reach = dot(way, way) * LAMP(i).w * LAMP(i).w;
        float fall = max(1.0 - reach, 0.0);
        light += albedo * LAMP_LIGHT(i).rgb * fall * fall * max(dot(n, normalize(way)) * 0.8 + 0.2, 0.0) * color.a;
    }
    if (NEEDS_NO_LIGHT) light = albedo + emission;
    light *= tint;
    if (NEEDS_NO_LIGHT)
    {
        // Soot is no hole in the picture: daylight plays on it, and embers glow in its creases.
        float soot = 1.0 - smoothstep(0.045, 0.08, max(tint.r, max(tint.g, tint.b)));
        light += soot * (0.04 * (sunLight.rgb * max(facing, 0.0) + aroundLight) + vec3(1.4, 0.3, 0.05) * (1.0 - smoothstep(0.1, 0.45, color.a)));
    }
    if (TAKES_TRACK_TINT) light *= trackTint.rgb;
    if (IMPACT.w > 0.0)
    {
        float near = clamp(1.0 - length(IMPACT.xyz - place) / IMPACT.w, 0.0, 1.0);
        // It colours what it falls on: light added would burn out a front that fills the picture.
        light = mix(light, lightOf(IMPACT_LIGHT.rgb) * (0.35 + 2.2 * dot(light, vec3(0.3, 0.5, 0.2))), min(IMPACT_LIGHT.a * near * near, 0.7));
    }
    else if (IMPACT_LIGHT.z > 0.0 && natural)
    {
        // Sand that the wind drives over the ground in streaks.
        vec2 at = vec2(world.x / 90.0 - IMPACT_LIGHT.x * 20.0, world.z / 420.0 - IMPACT_LIGHT.y * 5.0);
        float streak = smoothstep(0.40, 0.62, texture(surfaces, vec3(at, SAND)).g) * smoothstep(0.1, 0.8, n.y);
        light = mix(light, lightOf(cover.rgb) * (sunLight.rgb * 0.6 + ambientUp.rgb), streak * IMPACT_LIGHT.z * 0.7);
    }
    if (SECOND_OFFSET.x > 0.0)
    {
        result = vec4(light * alpha * (1.0 - fogAt(distance)), 0.0);
        return;
    }
#ifdef VISTA
    vec3 far = place / distance;
    vec3 haze = sky(normalize(vec3(far.x, max(far.y, 0.0) * 0.6 + 0.015, far.z)));
    light = mix(light, haze, mix(0.90, 0.46, smoothstep(-0.02, 0.30, far.y))) * trackTint.rgb;
#else
    light = throughAir(light, place);
#endif
    if (clock.y <= 0.0) light = screenOf(light * clock.z);
#ifdef FOLIAGE
    result = vec4(light, clock.w > 0.0 ? outline : 1.0);
#else
    result = vec4(light * alpha, alpha);
#endif
}
