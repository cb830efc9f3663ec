using System.Numerics;
using Tarvik.Engine;

namespace Tarvik;

/// <summary>
/// It swings its tubes toward the middle of the way ahead of the robot, launches two homing missiles, and loads again.
/// </summary>
public sealed class MissileLauncherScript : Turret
{
    /// <summary>Eight points, and it throws back.</summary>
    private const int MissileForce = 264;
    private const float TurnRate = 4;
    private const float TopSpeed = 1200;

    private static readonly Vector3[] Tubes = [new(-35, 25, 30), new(35, 25, 30)];

    private SceneObject cannon = null!;

    /// <summary>0 it watches, up to 1 it aims, below 0 it loads.</summary>
    private float DelayShoot;

    /// <summary>Thousandths after which the robot has left for good, for records that say nothing of it.</summary>
    private int lastUse;

    protected override Vector3 Muzzle => cannon.Position;

    protected override float LockOrientation => 0.5f;

    protected override bool MustLeave => lastUse < GameController.Heros_Progression;

    protected override void Awake()
    {
        Build("missilelauncher");
        cannon = GameController.GetChild(Object, "Cannon") ?? throw new InvalidOperationException($"{Object.Name} has no part \"Cannon\".");
        cannon.Rotation = Quaternion.Identity;
    }

    public override void Init(int idx, int deb)
    {
        index = idx;
        lastUse = FindLastUse();
        base.Init(idx, deb);
        ScaleRadius();
        DelayShoot = 0;
    }

    protected override bool Fight(Vector3 muzzle)
    {
        EndFlash();
        if (DelayShoot < 0) DelayShoot = MathF.Min(DelayShoot + DeltaTime, 0);
        // It loses a robot that has flown into a tunnel.
        else if (!IsInReach) DelayShoot = 0;
        if (DelayShoot == 0 && IsInReach && IsInRange(muzzle, Sight, 50))
        {
            DelayShoot = 0.001f;
            qoriginal = cannon.Rotation;
        }
        if (DelayShoot > 0) Aim(muzzle);
        return IsBeforeGate && CanBeLocked;
    }

    private void Aim(Vector3 muzzle)
    {
        GameController.pathManager!.UpdatePathData(ref pathData, GameController.TheHeros!.TransformPoint(new Vector3(0, 0, 250)));
        cannon.Rotation = Maths.Blend(qoriginal, LookFrom(muzzle, pathData.pathPlane.planeCenter), DelayShoot);
        if (DelayShoot < 1)
        {
            DelayShoot = MathF.Min(DelayShoot + DeltaTime, 1);
            return;
        }
        DelayShoot = Hero.OnBike || Hero.OnBuggy || Hero.OnSkate ? -2.5f : -0.5f;
        if (!Hero.Touchable) return;
        bool isFirst = true;
        foreach (var tube in Tubes)
        {
            if (GameController.GetMissileEnemyFromPool() is not { } missile) continue;
            if (isFirst) Present(0, cannon.TransformPoint(new Vector3(95, 34, 210)), cannon.TransformPoint(new Vector3(0, 15, 0)));
            isFirst = false;
            missile.SetActiveWithChildren(true);
            missile.GetComponent<MissileEnemyScript>()!.Init(tube, MissileForce, cannon, TurnRate, false, TopSpeed);
        }
    }

    /// <summary>
    /// Some records end where they begin, at the place from which the launcher could first be seen. Those stay until the
    /// way has left them behind.
    /// </summary>
    private int FindLastUse()
    {
        var record = Record;
        if (record.endingPercentage > record.startingPercentage) return (int)(record.endingPercentage * 1000);
        var points = GameController.pathManager!.levelPath.pathPoints;
        for (int i = points.Length - 1; i > 0; i--)
        {
            if (Vector3.Distance(points[i].pathPlane.planeCenter, record.position) < record.clipDist)
                return (int)(points[i].pathPlane.percentage * 1000);
        }
        return (int)(record.endingPercentage * 1000);
    }
}
