/*
 * Gives callers public, bike-named ways into the protected Explode and Free of Mount, passing
 * arguments through unchanged.
 */
using System.Numerics;

namespace Tarvik;

/// <summary>The bike of the first level.</summary>
public sealed class ChopperScript : Mount
{
    public void BikeExplode(Vector3 sp, bool explode) => Explode(sp, explode);

    public void FreeBike() => Free();

    public void RotateRoue(float n) => throw new NotImplementedException();
}
