using System.Numerics;
using Tarvik.Engine;

namespace Tarvik;

// Locking targets, and sending missiles to them.
public sealed partial class LockSystem
{
    /// <summary>A missile leaves no sooner after its lock than this, in milliseconds.</summary>
    private const int ShortestLock = 100;

    /// <summary>In flight: what is nearest to the aim on the screen.</summary>
    public bool LockeBestLock(Vector3 poscible)
    {
        var aim = convert3D2D(poscible);
        int best = -1;
        float least = float.MaxValue;
        for (int i = 0; i < MaxLockInfo; i++)
        {
            ref readonly var slot = ref ArrayLockInfo[i];
            if (!slot.canbelocked || slot.MissileLocked) continue;
            Keep(i, Vector3.DistanceSquared(slot.Cible_Destination2D, aim), ref best, ref least);
        }
        return PayLock(best);
    }

    /// <summary>On the ground and on mounts: what is nearest to a point.</summary>
    public bool LockClosestLock(Vector3 poscible) => PayLock(Closest(poscible, null));

    /// <summary>Costs nothing and needs no stock.</summary>
    public bool LockBestLockType(Vector3 pos, int type)
    {
        int best = Closest(pos, type);
        if (best < 0) return false;
        Lock(best);
        return true;
    }

    /// <summary>A missile for everything locked.</summary>
    /// <returns>Whether one left.</returns>
    public bool LaunchMissile(SceneObject hero, HeroScript script)
    {
        bool launched = false;
        for (int i = 0; i < MaxLockInfo; i++)
        {
            ref var slot = ref ArrayLockInfo[i];
            if (slot.MissileIsLaunched || slot.phase < ShortestLock || slot.target == null) continue;
            if (GameController.GetMissileFromPool() is not { } missile) continue;
            missile.SetActiveWithChildren(true);
            slot.MissileIsLaunched = true;
            missile.GetComponent<MissileScript>()!.Init(slot.LockedID, i, script.Speed.Z, hero.Position, hero.Rotation);
            launched = true;
        }
        if (launched) GameController.Start_Shoot_Accuracy(5);
        return launched;
    }

    private int Closest(Vector3 point, int? type)
    {
        int best = -1;
        float least = float.MaxValue;
        for (int i = 0; i < MaxLockInfo; i++)
        {
            ref readonly var slot = ref ArrayLockInfo[i];
            if (!slot.canbelocked || slot.MissileLocked || (type != null && slot.WhatType != type)) continue;
            Keep(i, Vector3.DistanceSquared(slot.Cible_Destination, point), ref best, ref least);
        }
        return best;
    }

    private static void Keep(int candidate, float value, ref int best, ref float least)
    {
        if (value >= least) return;
        least = value;
        best = candidate;
    }

    private bool PayLock(int slot)
    {
        if (slot < 0 || !TargetInRange || GameController.Heros_Lock == 0) return false;
        GameController.Heros_Lock = Math.Max(GameController.Heros_Lock - 2, 0);
        Lock(slot);
        return true;
    }

    /// <summary>The mark flies in from one side of the camera or the other.</summary>
    private void Lock(int index)
    {
        ref var slot = ref ArrayLockInfo[index];
        slot.MissileLocked = true;
        slot.phase = 1;
        slot.Cible_Start = GameController.TheCamera.TransformPoint(new Vector3((GlobalUniqueID & 1) != 0 ? -100 : 100, 30, 10));
    }
}
