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


    public static readonly Wayside Way = new(Level1.Course);

    /// <summary>A place by its distance to the right of the street's middle and its height above the street.</summary>
    public static Vector3 At(float aside, float height, float z) => Way.At(aside, height, z);
}
