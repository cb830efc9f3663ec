using System.Numerics;
using Tarvik.Engine;

namespace Tarvik;

/// <summary>The gun among the dunes: one long barrel.</summary>
public sealed class L3ShooterScript : GunTurret
{
    private static readonly Vector3[] Muzzles = [new(0, 20, 150)];

    protected override ReadOnlySpan<Vector3> Barrels => Muzzles;

    protected override int BulletType => 1;

    protected override Color FlashColor => new(1, 0.3f, 0.06f);

    protected override int Presentation => 16;

    /// <summary>A little below and ahead of the robot, or the robot itself on a mount.</summary>
    protected override Vector3 AimPoint =>
        Hero.OnBuggy || Hero.OnSkate ? GameController.TheHeros!.Position : GameController.TheHeros!.TransformPoint(new Vector3(0, -25, 50));
}
