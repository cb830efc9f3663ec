using System.Numerics;

namespace Tarvik.Content.Kit;

/// <summary>
/// Distance fields: functions that say how far a point is from a surface, negative inside. <see cref="Skin.Field"/> makes
/// triangles of them.
/// </summary>
public static class Field
{
    /// <summary>0 at and before <paramref name="from"/>, 1 at and beyond <paramref name="to"/>, soft between; either way round.</summary>
    public static float Step(float from, float to, float x)
    {
        x = Math.Clamp((x - from) / (to - from), 0, 1);
        return x * x * (3 - 2 * x);
    }

    /// <summary>Both shapes, blended where they come closer than <paramref name="soft"/>.</summary>
    public static float Join(float a, float b, float soft)
    {
        float h = MathF.Max(soft - MathF.Abs(a - b), 0) / soft;
        return MathF.Min(a, b) - h * h * soft * .25f;
    }

    /// <summary>What the shapes have in common.</summary>
    public static float Common(float a, float b, float soft) => -Join(-a, -b, soft);

    /// <summary>A rod with round ends, which may taper.</summary>
    public static float Rod(Vector3 p, Vector3 from, Vector3 to, float radiusFrom, float radiusTo)
    {
        var along = to - from;
        float t = Math.Clamp(Vector3.Dot(p - from, along) / along.LengthSquared(), 0, 1);
        return Vector3.Distance(p, from + along * t) - (radiusFrom + (radiusTo - radiusFrom) * t);
    }

    /// <summary>A ball squashed to three radii; the distance is only about right.</summary>
    public static float Egg(Vector3 p, Vector3 center, Vector3 radii) =>
        (((p - center) / radii).Length() - 1) * MathF.Min(radii.X, MathF.Min(radii.Y, radii.Z));

    /// <summary>A box with rounded edges.</summary>
    public static float Block(Vector3 p, Vector3 center, Vector3 halfSize, float round)
    {
        var off = Vector3.Abs(p - center) - halfSize + new Vector3(round);
        return Vector3.Max(off, Vector3.Zero).Length() + MathF.Min(MathF.Max(off.X, MathF.Max(off.Y, off.Z)), 0) - round;
    }
}
