// Lets the player see his figure through what stands between it and the camera: that is drawn in ever fewer points.
// The ground below both stays whole.
float hidesSubject()
{
    if (subject.w <= 0.0) return 0.0;
    float far = length(subject.xyz);
    vec3 toward = subject.xyz / far;
    float ahead = dot(place, toward);
    float aside = length(place - toward * ahead);
    float hides = (1.0 - smoothstep(0.7, 0.9, ahead / far)) * (1.0 - smoothstep(0.8, 1.3, aside / subject.w));
    // Right before the camera even the last points would be a veil over the whole picture.
    hides *= 1.0 - 0.2 * smoothstep(0.2, 0.5, ahead / far);
    float level = smoothstep(0.6, 0.9, abs(normalize(cross(dFdx(place), dFdy(place))).y));
    return hides * (1.0 - smoothstep(4.0, 7.0, (min(subject.y, 0.0) - place.y) * (1.0 + 1.5 * level)));
}

void leaveGaps()
{
    float lot = fract(52.98 * fract(dot(gl_FragCoord.xy, vec2(0.0671, 0.00584))));
    if (lot < hidesSubject()) discard;
    // What comes into sight has some of the points; what makes room for another mesh has those that it leaves.
    if (POINTS > 0.0 && (POINTS <= 1.0 ? lot >= POINTS : lot < 2.0 - POINTS)) discard;
}
