using System.Numerics;
using Tarvik.Content.Kit;

namespace Tarvik.Content;

/// <summary>Where things can stand under water.</summary>
internal sealed class SeaSite(Arrangement room) : Site(room, 420)
{
    public static readonly Course Way = Level5.Course;

    /// <summary>A place given by what it lies beside and above.</summary>
    public static Vector3 At(float aside, float height, float z) => SeaBed.Bent(new Vector3(aside, height, z));

    /// <summary>On the bed.</summary>
    public static Vector3 Foot(float aside, float z) => At(aside, Level5.Bed(aside, z), z);

    /// <summary>How high something may stand there: the corridor stays free.</summary>
    public static float Tallest(float aside, float z) => 8.5f + 2.5f * MathF.Max(0, MathF.Abs(aside) - Way.SectionAt(z).Half - 4);

    /// <summary>The height over the floor at which something would come to rest; none where it would lie under an overhang.</summary>
    public static float? Rest(float aside, float z, float from = 60)
    {
        if (SeaBed.Distance(new(aside, from, z)) < 3) return null;
        for (float y = from; y > -40; y -= MathF.Max(.6f, SeaBed.Distance(new(aside, y, z)) * .8f))
        {
            if (SeaBed.Distance(new(aside, y, z)) < .4f) return y;
        }
        return null;
    }
}
