// One drawn thing; DrawItem.cs fills this in.
uniform vec4 object[25];

#define TO_WORLD_X object[0]
#define TO_WORLD_Y object[1]
#define TO_WORLD_Z object[2]
#define COLOR object[3]
#define SUN_FACTOR object[4].x
#define LAMP_COUNT int(object[4].y)
#define MIRRORED object[4].z
#define TAKES_TRACK_TINT (object[4].w == 1.0)
#define COLORS_GLOW_ONLY (object[4].w == 2.0)
#define NEEDS_NO_LIGHT (object[4].w == 3.0)
#define TEXTURE_ORIGIN object[5].xyz
#define HAS_TEXTURE object[5].w
#define TEXTURE_OFFSET object[6].xy
#define SECOND_OFFSET object[6].zw   // of a second texture; for ribbons x is the way they fade, for surfaces 1 if they add
#define THIN_OUT smoothstep(0.65, 0.97, length(place) * object[6].w)   // of leaves and glow, toward where they are no longer drawn
#define TEXTURE_SCALE object[7].xy   // of sprites and ribbons
#define IMPACT object[7]             // of surfaces: place and reach
#define POINTS (-object[7].w)        // without an impact: the share of its points that is drawn, and 1 more for those that others leave
#define IMPACT_LIGHT object[8]       // or, without an impact, how far dust has drifted and how thick it is
#define LAMP(i) object[9 + (i) * 2]
#define LAMP_LIGHT(i) object[10 + (i) * 2]

vec3 placeOf(vec3 p)
{
    vec4 q = vec4(p, 1.0);
    return vec3(dot(TO_WORLD_X, q), dot(TO_WORLD_Y, q), dot(TO_WORLD_Z, q));
}

vec3 turned(vec3 d)
{
    return vec3(dot(TO_WORLD_X.xyz, d), dot(TO_WORLD_Y.xyz, d), dot(TO_WORLD_Z.xyz, d));
}

// Normals stay square to their faces under uneven scale, and outside under a mirroring one.
vec3 turnedNormal(vec3 n)
{
    return MIRRORED * vec3(
        dot(cross(TO_WORLD_Y.xyz, TO_WORLD_Z.xyz), n),
        dot(cross(TO_WORLD_Z.xyz, TO_WORLD_X.xyz), n),
        dot(cross(TO_WORLD_X.xyz, TO_WORLD_Y.xyz), n));
}
