using System.Numerics;
using Tarvik.Engine;

namespace Tarvik;

/// <summary>The gun under the roof of the tube. It aims at where the robot will be in half a second.</summary>
public sealed class L5TunnelShooterScript : GunTurret
{
    private static readonly Vector3[] Muzzles = [new(50, -20, 50), new(-50, -20, 50)];

    protected override ReadOnlySpan<Vector3> Barrels => Muzzles;

    protected override int BulletType => 1;

    protected override Color FlashColor => new(1, 0.3f, 0.06f);

    protected override int Presentation => -1;

    protected override float Range => 4000;

    protected override float Nearest => 250;

    protected override float LockRange => 4000;

    protected override bool IsInside => true;

    protected override bool HasItsLand => GameController.TheTerrainScript is { Visible: false };

    protected override bool MustLeave => base.MustLeave || Hero.PlayerState == HeroScript.StateRobot.ETAT_ROBOT_INTRODUCTION_BOSS;

    protected override Vector3 AimPoint => GameController.TheHeros!.TransformPoint(new Vector3(0, 0, 0.5f * Hero.Speed.Z));

    protected override bool Fight(Vector3 muzzle)
    {
        // Pieces of the tube hide it again and again.
        IsVisible = cs.IsVisible();
        return base.Fight(muzzle);
    }
}
