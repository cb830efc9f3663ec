/*
 * Pairs a measured value with its bounds, so that different checks can be printed and counted
 * alike; the factory methods leave one side open with an infinity, by which ToString picks its
 * wording.
 */
namespace Tarvik.Content;

/// <summary>One measured property of a sound, and the bounds within which it is fine.</summary>
public readonly record struct Finding(string Sound, string Measure, float Value, float Least, float Most)
{
    /// <summary>
    /// Both bounds are inclusive. NaN fails both comparisons and so counts as bad.
    /// </summary>
    public bool IsFine => Value >= Least && Value <= Most;

    public static Finding AtMost(string sound, string measure, float value, float most) =>
        new(sound, measure, value, float.NegativeInfinity, most);

    public static Finding AtLeast(string sound, string measure, float value, float least) =>
        new(sound, measure, value, least, float.PositiveInfinity);

    /// <summary>
    /// Wanted -18 with tolerance 0.6 allows -18.6 to -17.4.
    /// </summary>
    public static Finding Near(string sound, string measure, float value, float wanted, float tolerance) =>
        new(sound, measure, value, wanted - tolerance, wanted + tolerance);

    public override string ToString()
    {
        string bounds = float.IsInfinity(Least) ? $"at most {Most:0.##}"
            : float.IsInfinity(Most) ? $"at least {Least:0.##}"
            : $"{Least:0.##} to {Most:0.##}";
        return FormattableString.Invariant($"{(IsFine ? "ok  " : "BAD ")} {Sound,-26} {Measure,-34} {Value,8:0.00}   {bounds}");
    }
}
