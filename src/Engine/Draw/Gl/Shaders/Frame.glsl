// What all programs know about the picture that is being drawn. Places are relative to the camera, so that worlds
// of a hundred thousand units don't tremble.
layout(std140) uniform Frame
{
    mat4 toPicture;
    mat4 toShadowMap;
    vec4 clock;           // seconds; 1 if the target holds light, 0 if it holds finished colours; exposure; 1 if pixels have samples
    vec4 picture;         // width, height, 1 if there is a mirror, height of the mirror above the camera
    vec4 sun;             // toward the sun; if there is a shadow map, how much nearer things must be to throw a shadow
    vec4 sunLight;        // and how far surfaces are lifted out of their own shadow
    vec4 ambientUp;
    vec4 ambientDown;
    vec4 rim;
    vec4 fog;             // start, 1 / (end - start), 1 if there is fog, how much the sky's own light tints it
    vec4 fogLight;
    vec4 horizon;
    vec4 middle;
    vec4 zenith;
    vec4 glow;
    vec4 glowDirection;
    vec4 ground;          // and the strength of the clouds
    vec4 cover;           // colour of what settles on surfaces, the steepness it stops at
    vec4 coverSurface;    // its layer, tile size, gloss and the softness of its rim
    vec4 mist;            // height above the camera, thickness, density
    vec4 mistLight;
    vec4 absorb;          // what water takes in a unit; strength of the net of light
    vec4 trackTint;
    vec4 subject;         // whom the player must see, and how wide that figure is; 0 for nobody
};

// Painted colours as light.
vec3 lightOf(vec3 painted)
{
    return painted * painted * (0.3 * painted + 0.7);
}

// pow() is undefined for what rounding has pushed below 0, and one such pixel blackens all that glows around it.
float raised(float base, float exponent)
{
    return pow(max(base, 1e-5), exponent);
}
