/*
 * Gives GunTurret the figures of a gun with two barrels, so a volley sends up to two bullets that
 * each carry the full Force.
 */
using System.Numerics;
using Tarvik.Engine;

namespace Tarvik;

/// <summary>The gun on the sea of glass: two barrels.</summary>
public sealed class L5ShooterScript : GunTurret
{
    private static readonly Vector3[] Muzzles = [new(35, 20, 50), new(-35, 20, 50)];

    /// <summary>
    /// While AppearWithFade holds, GunTurret.Fight neither fires nor offers a lock.
    /// </summary>
    public L5ShooterScript() => AppearWithFade = true;

    protected override ReadOnlySpan<Vector3> Barrels => Muzzles;

    protected override int BulletType => 3;

    protected override Color FlashColor => new(0.3f, 1, 0.06f);

    protected override int Presentation => 18;

    protected override Vector3 AimPoint => GameController.TheHeros!.TransformPoint(new Vector3(0, -25, 50));
}
