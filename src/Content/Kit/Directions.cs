using System.Numerics;

namespace Tarvik.Content.Kit;

/// <summary>Of a figure as it is modelled: upright, looking to +z, its right side at +x. For <c>using static</c>.</summary>
internal static class Directions
{
    public static readonly Vector3 Ahead = Vector3.UnitZ;
    public static readonly Vector3 Behind = -Vector3.UnitZ;
    public static readonly Vector3 Up = Vector3.UnitY;
    public static readonly Vector3 Outward = Vector3.UnitX;
}
