using System.Numerics;
using Tarvik.Content.Kit;

namespace Tarvik.Content;

/// <summary>Where things can stand in the canyon.</summary>
internal sealed class CanyonSite(Arrangement room) : Site(room, 700)
{
    public static readonly Course Way = Level4.Course;

    /// <summary>How far beside the line the wall stands at a height over the ground; a side is -1 or 1.</summary>
    public static float WallAt(float z, int side, float height)
    {
        var section = Way.SectionAt(z);
        float off = section.Half;
        while (off < 420 && CanyonRock.Distance(new(section.Center.X + side * off, section.Bottom + height, z)) > 0) off += 2;
        return off;
    }

    /// <summary>A place given by what it lies beside and above.</summary>
    public static Vector3 At(float aside, float height, float z)
    {
        var section = Way.SectionAt(z);
        return new Vector3(section.Center.X + aside, section.Bottom + height, z);
    }

    /// <summary>On the ground.</summary>
    public static Vector3 Foot(float aside, float z)
    {
        float x = Way.CenterAt(z).X + aside;
        return new Vector3(x, Way.GroundAt(x, z), z);
    }
}
