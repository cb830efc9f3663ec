/*
 * Synthesizes single drum strokes as stereo signals, computed sample by sample from oscillators,
 * seeded noise and filters. Tune works out a pitch factor that fits a drum to a key, in the same
 * terms as the tune that Play takes. Play picks a maker and its settings by the drum's name, lets
 * it fill a new signal, and then applies the strength of the stroke and a short fade to the
 * result. The makers share no changing state: noise, filters and oscillators are created anew for
 * each stroke, so strokes can be made in any order.
 */
namespace Tarvik.Content;

/// <summary>The drums that songs can name, each made of one or two falling tones, filtered noise, or both.</summary>
public static class Drums
{
    /// <summary>Six unrelated tones; their square waves together sound like beaten sheet metal.</summary>
    private static readonly float[] Metal = [205.3f, 304.4f, 369.6f, 522.7f, 540, 800];

    /// <summary>The drums that sing a note, in hertz.</summary>
    public static IReadOnlyDictionary<string, float> Notes { get; } = new Dictionary<string, float>
    {
        ["taiko"] = 62, ["tomh"] = 190, ["tomm"] = 140, ["toml"] = 98, ["congah"] = 330, ["congal"] = 220, ["wood"] = 920,
    };

    /// <summary>The nearest tuning in which a drum suits every chord of a key: on its root, its fourth or its fifth.</summary>
    /// <param name="tune">As the drum was asked for.</param>
    public static float Tune(string kind, float tune, Key key)
    {
        // Drums without a note of their own keep the tuning they came with. So do unknown names,
        // which are rejected only in Play.
        if (!Notes.TryGetValue(kind, out float hertz)) return tune;
        // Half tones from the key's root up to the drum as it would sound with the tuning asked
        // for; it may be negative or span several octaves.
        float height = 12 * MathF.Log2(hertz * tune / Scales.Hertz(key.Root));
        // Larger than any distance found below, which is 6 at most, so the first note that the
        // scale contains is always taken.
        float way = 12;
        foreach (int note in (int[])[0, 5, 7])
        {
            // The remainder lies between -6 and 6, so octaves do not matter and the drum goes up
            // or down, whichever is shorter. A drum 6.5 half tones above the root gets 5.5 for the
            // root, -1.5 for the fourth and 0.5 for the fifth; the fifth wins and the tuning rises
            // by 2^(0.5/12), about 3%.
            float there = MathF.IEEERemainder(note - height, 12);
            // The lydian scale has no 5, so there a drum can only go to the root or the fifth.
            if (key.Scale.Contains(note) && Math.Abs(there) < Math.Abs(way)) way = there;
        }
        return tune * MathF.Pow(2, way / 12);
    }

    /// <param name="tune">Factor on all pitches.</param>
    /// <param name="barSeconds">Risers and swells last two bars.</param>
    public static Signal Play(string kind, float velocity, float tune, uint seed, float barSeconds)
    {
        // Zero for drums that are not in Notes; only the arms of drums listed there may use it.
        float note = Notes.GetValueOrDefault(kind) * tune;
        // The tuning reaches just the arms that mention note or tune; kicks, claps, shakers and
        // most cymbals ignore it. A swell fills one bar and a riser two.
        var drum = kind switch
        {
            "kick" => Skin(0.42f, seed, (47, 150, 0.028f, 420), fall: 0.15f, drive: 1.7f, click: 0.9f),
            "softkick" => Skin(0.4f, seed, (50, 90, 0.03f, 120), fall: 0.13f, drive: 1.1f, click: 0.25f),
            "taiko" => Skin(1.3f, seed, (note, 40 * tune, 0.05f, 60), fall: 0.42f, drive: 1.5f, click: 0.5f, skin: 900),
            "tomh" => Skin(0.55f, seed, (note, 100 * tune, 0.035f, 0), fall: 0.17f, drive: 1.4f, click: 0.5f, skin: 2200, pan: -0.35f),
            "tomm" => Skin(0.6f, seed, (note, 77 * tune, 0.035f, 0), fall: 0.19f, drive: 1.4f, click: 0.5f, skin: 2000),
            "toml" => Skin(0.7f, seed, (note, 54 * tune, 0.035f, 0), fall: 0.22f, drive: 1.4f, click: 0.5f, skin: 1800, pan: 0.35f),
            "congah" => Skin(0.35f, seed, (note, 60 * tune, 0.012f, 0), fall: 0.09f, drive: 1, click: 0.35f, skin: 2600, pan: -0.25f),
            "congal" => Skin(0.45f, seed, (note, 45 * tune, 0.014f, 0), fall: 0.13f, drive: 1, click: 0.3f, skin: 2000, pan: 0.25f),
            "wood" => Skin(0.16f, seed, (note, 200 * tune, 0.004f, 0), fall: 0.028f, drive: 1, click: 0.3f, skin: 3200, pan: 0.3f),
            "snare" => Snare(0.4f, seed, 185 * tune, ring: 0.07f, rattle: 0.085f),
            "deepsnare" => Snare(0.6f, seed, 150 * tune, ring: 0.12f, rattle: 0.15f),
            "rim" => Snare(0.14f, seed, 420 * tune, ring: 0.02f, rattle: 0.012f),
            "clap" => Clap(seed),
            "hat" => Cymbal(0.14f, seed, fall: 0.024f + 0.012f * velocity, pitch: 1.83f, low: 7600),
            "ohat" => Cymbal(0.5f, seed, fall: 0.15f, pitch: 1.83f, low: 7600),
            "ride" => Cymbal(0.9f, seed, fall: 0.28f, pitch: 1.83f, low: 6200, ping: 0.8f),
            "crash" => Cymbal(2.6f, seed, fall: 0.75f, pitch: 1.31f, low: 4200, wide: 0.5f),
            "anvil" => Cymbal(0.8f, seed, fall: 0.14f, pitch: 2.4f * tune, low: 1700, ping: 0.7f, wide: 0.4f),
            "shaker" => Shaker(0.14f, seed, 6200, rise: 0.022f, fall: 0.028f),
            "tamb" => Shaker(0.24f, seed, 8800, rise: 0.001f, fall: 0.06f),
            "swell" => Swell(barSeconds, seed, 3800, 8000),
            "riser" => Swell(barSeconds * 2, seed, 500, 9500),
            "boom" => Boom(seed),
            _ => throw new FormatException($"There is no drum \"{kind}\"."),
        };
        // Strength is applied after the makers have clipped their tones, so a soft stroke is
        // quieter but not cleaner. The hat alone also rings longer when struck harder: 0.036
        // seconds at velocity 1, 0.03 at 0.5.
        drum.Scale(velocity);
        // The decays never quite reach zero, and a signal cut off there would click. The last
        // sample is multiplied by 1/240, the one before it by 2/240 and so on; a shorter signal
        // fades over its whole length.
        int fade = Math.Min(240, drum.Length);
        for (int i = 1; i <= fade; i++)
        {
            drum.Left[^i] *= (float)i / fade;
            drum.Right[^i] *= (float)i / fade;
        }
        return drum;
    }

    /// <summary>A tone that falls quickly to its pitch, with the knock of the stick on top.</summary>
    /// <param name="tone">Pitch, how far above it the tone begins, seconds of that fall, and a still quicker snap above both.</param>
    private static Signal Skin(
        float seconds, uint seed, (float Hertz, float Above, float Seconds, float Snap) tone, float fall, float drive, float click,
        float skin = 3500, float pan = 0)
    {
        var drum = new Signal((int)(seconds * Signal.Rate));
        var noise = new Noise(seed);
        var stick = new StateFilter(skin, 0.8f);
        var body = new Oscillator(0);
        for (int i = 0; i < drum.Length; i++)
        {
            float time = (float)i / Signal.Rate;
            // The kick starts at 47 + 150 + 420 = 617 Hz, is down to about 103 Hz after 0.028
            // seconds and settles at 47 Hz.
            float hertz = tone.Hertz + tone.Above * MathF.Exp(-time / tone.Seconds) + tone.Snap * MathF.Exp(-time / 0.0045f);
            // The decay sits inside the clipper, so drive colours the loud beginning and the tail
            // turns into a plain sine.
            float value = SoftClip.Clip(drive * body.Sine(hertz / Signal.Rate) * MathF.Exp(-time / fall));
            stick.Run(noise.Next());
            // Added after the clipper, so the knock stays distinct from the driven tone. Filters
            // above 3000 Hz, as for the kicks and the wood, give a dry tick of 4 ms; lower ones a
            // longer slap of 18 ms.
            value += stick.Band * click * 1.2f * MathF.Exp(-time / (skin > 3000 ? 0.004f : 0.018f));
            // The two factors add up to 2: a pan of -0.35 gives 1.35 on the left and 0.65 on the
            // right.
            drum.Left[i] = value * (1 - pan);
            drum.Right[i] = value * (1 + pan);
        }
        return drum;
    }

    /// <summary>
    /// Two sines for the skin, the upper at 1.78 times the pitch and dying sooner, under noise for
    /// the wires. Both tones start 40% sharp, so a snare of 185 Hz begins at 259 Hz.
    /// </summary>
    private static Signal Snare(float seconds, uint seed, float hertz, float ring, float rattle)
    {
        var drum = new Signal((int)(seconds * Signal.Rate));
        var noise = new Noise(seed);
        StateFilter wires = new(900, 0.7f), crack = new(5600, 0.5f);
        Oscillator low = new(0), high = new(0);
        for (int i = 0; i < drum.Length; i++)
        {
            float time = (float)i / Signal.Rate;
            if (i % 16 == 0) crack.Set(Scales.Glide(5600, 3300, time / 0.15f), 0.5f);
            float step = (hertz + 0.4f * hertz * MathF.Exp(-time / 0.012f)) / Signal.Rate;
            float skin = 0.62f * low.Sine(step) * MathF.Exp(-time / ring)
                + 0.3f * high.Sine(step * 1.78f) * MathF.Exp(-time / (0.65f * ring));
            float white = noise.Next();
            wires.Run(white);
            crack.Run(white);
            // Two decays in one: a burst of 12 ms marks the stroke, while rattle sets how long the
            // wires go on.
            float hiss = (0.35f * wires.High + 0.8f * crack.Band) * (MathF.Exp(-time / rattle) + 0.5f * MathF.Exp(-time / 0.012f));
            drum.Left[i] = drum.Right[i] = 0.75f * SoftClip.Clip(1.5f * (skin + 0.8f * hiss));
        }
        return drum;
    }

    /// <summary>Three hands slightly apart, then the room.</summary>
    private static Signal Clap(uint seed)
    {
        var clap = new Signal(Signal.Rate * 4 / 10);
        var noise = new Noise(seed);
        var hands = new StateFilter(1350, 1.4f);
        for (int i = 0; i < clap.Length; i++)
        {
            float time = (float)i / Signal.Rate;
            // The remainder restarts the decay at 0, 11 and 22 ms, and each clap falls to about 6%
            // before the next. At 33 ms the gain jumps back to 1 for the longer tail.
            float gain = time < 0.033f ? MathF.Exp(-(time % 0.011f) / 0.004f) : MathF.Exp(-(time - 0.033f) / 0.07f);
            hands.Run(noise.Next());
            clap.Left[i] = clap.Right[i] = 1.9f * hands.Band * gain;
        }
        return clap;
    }

    /// <summary>
    /// Six square waves and noise run through one high-pass into two more filters, so little is
    /// left of the low tones themselves.
    /// </summary>
    private static Signal Cymbal(float seconds, uint seed, float fall, float pitch, float low, float ping = 0, float wide = 0.15f)
    {
        var cymbal = new Signal((int)(seconds * Signal.Rate));
        var noise = new Noise(seed);
        StateFilter thin = new(low * 0.7f, 0.7f), bright = new(low, 0.7f), glow = new(low * 1.25f, 0.9f), sides = new(7000, 0.7f);
        Span<float> phases = stackalloc float[6];
        // Scattered starts keep the six squares from all switching together on the first sample.
        foreach (ref float phase in phases) phase = noise.Unit();
        for (int i = 0; i < cymbal.Length; i++)
        {
            float time = (float)i / Signal.Rate;
            float sheet = 0;
            for (int k = 0; k < 6; k++)
            {
                phases[k] += Metal[k] * pitch / Signal.Rate;
                phases[k] -= MathF.Floor(phases[k]);
                // Six times 0.17 keeps the sheet within about 1 either way.
                sheet += phases[k] < 0.5f ? 0.17f : -0.17f;
            }
            thin.Run(0.55f * sheet + 0.55f * noise.Next());
            bright.Run(thin.High);
            glow.Run(thin.High);
            float gain = MathF.Exp(-time / fall);
            // Ping adds a stroke that is gone in some 20 ms however long the cymbal rings; the
            // ride starts at 1.8 times its plain gain.
            float value = (0.8f * bright.High + 0.55f * glow.Band) * (gain + ping * MathF.Exp(-time / 0.02f)) * 0.9f;
            sides.Run(noise.Next());
            // Noise of its own, added on the left and taken away on the right, widens the sound
            // and cancels out when both sides are summed.
            float side = sides.High * wide * gain * 0.3f;
            cymbal.Left[i] = value + side;
            cymbal.Right[i] = value - side;
        }
        return cymbal;
    }

    /// <summary>
    /// One band of noise that rises in a straight line and then decays. Both halves give 1 at the
    /// moment of rise, so they join without a jump.
    /// </summary>
    private static Signal Shaker(float seconds, uint seed, float hertz, float rise, float fall)
    {
        var shaker = new Signal((int)(seconds * Signal.Rate));
        var noise = new Noise(seed);
        var grains = new StateFilter(hertz, 1.1f);
        for (int i = 0; i < shaker.Length; i++)
        {
            float time = (float)i / Signal.Rate;
            grains.Run(noise.Next());
            shaker.Left[i] = shaker.Right[i] = grains.Band * (time < rise ? time / rise : MathF.Exp(-(time - rise) / fall));
        }
        return shaker;
    }

    /// <summary>Noise that grows and climbs, and breaks off just before the next bar.</summary>
    private static Signal Swell(float seconds, uint seed, float from, float to)
    {
        var swell = new Signal((int)(seconds * Signal.Rate));
        var noise = new Noise(seed);
        StateFilter left = new(from, 2.2f), right = left;
        for (int i = 0; i < swell.Length; i++)
        {
            float part = (float)i / swell.Length;
            if (i % 16 == 0)
            {
                left.Set(Scales.Glide(from, to, part), 2.2f);
                // The right side starts 10% higher and ends 5% lower than the left, so the two
                // cross on the way up.
                right.Set(Scales.Glide(from * 1.1f, to * 0.95f, part), 2.2f);
            }
            left.Run(noise.Next());
            right.Run(noise.Next());
            // Growth is squared: halfway the gain is only 0.375. The last 1.5% of the length runs
            // down to zero, which is 0.03 seconds in a swell of two seconds.
            float gain = part * part * Math.Min(1, (1 - part) / 0.015f) * 1.5f;
            swell.Left[i] = left.Band * gain;
            swell.Right[i] = right.Band * gain;
        }
        return swell;
    }

    /// <summary>
    /// A sine dropping from 94 to 34 Hz, with noise whose low-pass closes over the first 1.2
    /// seconds, so the blast turns dull while the tone still rumbles.
    /// </summary>
    private static Signal Boom(uint seed)
    {
        var boom = new Signal(Signal.Rate * 5 / 2);
        var noise = new Noise(seed);
        var air = new StateFilter(2500, 0.7f);
        var body = new Oscillator(0);
        for (int i = 0; i < boom.Length; i++)
        {
            float time = (float)i / Signal.Rate;
            if (i % 16 == 0) air.Set(Scales.Glide(2500, 120, time / 1.2f), 0.7f);
            air.Run(noise.Next());
            float value = body.Sine((34 + 60 * MathF.Exp(-time / 0.12f)) / Signal.Rate) * MathF.Exp(-time / 0.6f)
                + 0.8f * air.Low * MathF.Exp(-time / 0.5f);
            boom.Left[i] = boom.Right[i] = value;
        }
        return boom;
    }
}
