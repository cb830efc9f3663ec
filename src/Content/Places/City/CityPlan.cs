using System.Numerics;

namespace Tarvik.Content;

/// <summary>Measures that all of the city keeps to, and places along its street.</summary>
internal static class CityPlan
{
    /// <summary>Height of a floor of a house; the grid that walls and windows stand on.</summary>
    public const float Storey = 10;

    /// <summary>Shops are twice as high.</summary>
    public const float ShopHeight = 20;

    /// <summary>From the middle of the street to the kerb, and to the fronts of the houses. The course lies within.</summary>
    public const float KerbAside = 97;
    public const float FrontAside = 126;
    public const float PavementHeight = 1.5f;


    public static Course Course => Level1.Course;

    /// <summary>A place by its distance to the right of the street's middle and its height above the street.</summary>
    public static Vector3 At(float aside, float height, float z)
    {
        var section = Course.SectionAt(z);
        return new Vector3(section.Center.X + aside, section.Bottom + height, z);
    }

    /// <summary>Where the street leads there, in degrees to the right.</summary>
    public static float Heading(float z) =>
        MathF.Atan2(Course.CenterAt(z + 12).X - Course.CenterAt(z - 12).X, 24) * 180 / MathF.PI;

    /// <summary>Turns what was made for the right side, its front towards -x, to where it stands.</summary>
    public static float Turn(int side, float z) => Heading(z) + (side > 0 ? 0 : 180);
}
