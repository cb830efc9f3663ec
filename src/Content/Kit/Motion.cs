using System.Numerics;

namespace Tarvik.Content.Kit;

/// <summary>
/// Poses at times, with soft motion between them: a part eases out of and into every turning point and never swings
/// further than its keys say.
/// </summary>
/// <param name="keys">In rising order of time.</param>
/// <param name="loops">The last pose flows into the first, which it must equal.</param>
public sealed class Motion((float Time, Pose Pose)[] keys, bool loops)
{
    public float Start => keys[0].Time;

    public float End => keys[^1].Time;

    /// <summary>Every part that some pose turns, in the order of first mention.</summary>
    public IEnumerable<string> TurnedParts => keys.SelectMany(k => k.Pose.Keys).Distinct();

    public IEnumerable<string> MovedParts => keys.SelectMany(k => k.Pose.Moves.Keys).Distinct();

    public Quaternion Rotation(string part, float time) => Pose.Rotation(At(time, i => keys[i].Pose.Turn(part)));

    public Vector3 Move(string part, float time) => At(time, i => keys[i].Pose.Moves.GetValueOrDefault(part));

    /// <summary>
    /// Samples of a rotation that are needed so that straight blending between them stays within a fraction of a degree.
    /// </summary>
    /// <param name="step">Spacing of the samples that are looked at.</param>
    public List<(float Time, Quaternion Rotation)> Sampled(string part, float step)
    {
        int count = Math.Max(1, (int)MathF.Ceiling((End - Start) / step - .001f));
        var all = new (float Time, Quaternion Rotation)[count + 1];
        for (int i = 0; i <= count; i++)
        {
            float time = i == count ? End : Start + i * step;
            var rotation = Rotation(part, time);
            // Neighbours on the same side: blending must take the short way round.
            if (i > 0 && Quaternion.Dot(rotation, all[i - 1].Rotation) < 0) rotation = -rotation;
            all[i] = (time, rotation);
        }
        var kept = new List<(float, Quaternion)> { all[0] };
        int last = 0;
        for (int i = 2; i <= count; i++)
        {
            if (IsStraight(all, last, i)) continue;
            last = i - 1;
            kept.Add(all[last]);
        }
        kept.Add(all[^1]);
        return kept;
    }

    private static bool IsStraight((float Time, Quaternion Rotation)[] samples, int from, int to)
    {
        // The blend is only even for small angles.
        if (Quaternion.Dot(samples[from].Rotation, samples[to].Rotation) < .97f) return false;
        for (int i = from + 1; i < to; i++)
        {
            float t = (samples[i].Time - samples[from].Time) / (samples[to].Time - samples[from].Time);
            var blended = Quaternion.Normalize(Quaternion.Lerp(samples[from].Rotation, samples[to].Rotation, t));
            if (Quaternion.Dot(blended, samples[i].Rotation) < .9999995f) return false;
        }
        return true;
    }

    private Vector3 At(float time, Func<int, Vector3> value)
    {
        if (time <= Start || keys.Length == 1) return value(0);
        if (time >= End) return value(keys.Length - 1);
        int i = 0;
        while (keys[i + 1].Time <= time) i++;
        float length = keys[i + 1].Time - keys[i].Time;
        float t = (time - keys[i].Time) / length;
        var (a, b) = (value(i), value(i + 1));
        var outOfA = Slope(i, value) * length;
        var intoB = Slope(i + 1, value) * length;
        float t2 = t * t, t3 = t2 * t;
        return a * (2 * t3 - 3 * t2 + 1) + outOfA * (t3 - 2 * t2 + t) + b * (3 * t2 - 2 * t3) + intoB * (t3 - t2);
    }

    /// <summary>How fast the value passes a key: not at all at ends and turning points.</summary>
    private Vector3 Slope(int key, Func<int, Vector3> value)
    {
        int last = keys.Length - 1;
        bool isEnd = key == 0 || key == last;
        if (isEnd && !loops) return Vector3.Zero;
        int before = key == 0 ? last - 1 : key - 1;
        int after = key == last ? 1 : key + 1;
        float lengthBefore = key == 0 ? keys[last].Time - keys[last - 1].Time : keys[key].Time - keys[before].Time;
        float lengthAfter = key == last ? keys[1].Time - keys[0].Time : keys[after].Time - keys[key].Time;
        var slopeBefore = (value(key == 0 ? last : key) - value(before)) / lengthBefore;
        var slopeAfter = (value(after) - value(key == last ? 0 : key)) / lengthAfter;
        return new Vector3(Gentle(slopeBefore.X, slopeAfter.X), Gentle(slopeBefore.Y, slopeAfter.Y), Gentle(slopeBefore.Z, slopeAfter.Z));
    }

    /// <summary>The harmonic mean keeps the curve between its keys.</summary>
    private static float Gentle(float a, float b) => a * b <= 0 ? 0 : 2 * a * b / (a + b);
}
