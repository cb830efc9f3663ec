using System.Numerics;
using Tarvik.Engine;

namespace Tarvik;

/// <summary>A hit, as the one who deals it tells it to the one who takes it.</summary>
/// <param name="force">Damage points, with what <see cref="HitForce"/> adds to them.</param>
/// <param name="pos">Where it struck.</param>
/// <param name="hit">What was touched, not the root that hears of it: bosses know their weak points by it.</param>
/// <param name="missile">Dealt by a homing missile or the plasma gun.</param>
public readonly struct ColInfo(int force, Vector3 pos, SceneObject hit, bool missile = false)
{
    public readonly int force = force;
    public readonly Vector3 pos = pos;
    public readonly SceneObject hit = hit;
    public readonly bool missile = missile;
}
