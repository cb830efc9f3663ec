/*
 * Flies the robot's missile through the states in Etat: Drops, Ignited, Homes, Spent. Init gives
 * it a lock (LockIndex and LockID) and a hop to one side; Step then hands over to Drop, Home or
 * the fading of a spent missile. Home asks MissileLockSystem for the target anew in each step, and
 * a hit deletes that lock.
 */
using System.Numerics;
using Tarvik.Engine;

namespace Tarvik;

/// <summary>
/// The robot's homing missile. It drops out of the robot, lights its engine and flies to what was locked on. Without its
/// target it burns out silently.
/// </summary>
public sealed class MissileScript : HomingMissile
{
    /// <summary>
    /// The numbers don't follow the course of the flight: Ignited is 3, yet comes between Drops and
    /// Homes.
    /// </summary>
    private const int Drops = 0, Homes = 1, Spent = 2, Ignited = 3;
    private const float MaxLife = 20;
    private const float TrailStays = 5;
    private const int Damage = HitForce.Flames | 100;

    /// <summary>Ahead, as the robot flew when it left.</summary>
    public float SpeedStart;

    /// <summary>Where its target stands in the lock-on list, and which one it is.</summary>
    public int LockIndex = -1;
    public int LockID = -1;

    private Vector3 TargetPos;

    public void Init(int id, int index, float speed, Vector3 pos, Quaternion rot)
    {
        cs.ResetGlobalVar();
        Ignite(2, -5, 0.1f, 0.05f);
        GameController.myStructManager.SetOnOffParticule(ParticuleID, false);
        cs.SetVisible(true);
        cs.ActiveNoneCollider();
        Place(pos, rot);
        float side = 25 + 25 * SeededRandom.Shared.Next();
        SpeedV = new Vector3(SeededRandom.Shared.Next() > 0.5f ? -side : side, 60, 0);
        SpeedStart = speed;
        LockID = id;
        LockIndex = index;
        light.Enabled = false;
    }

    protected override void Step()
    {
        float dt = GameController.DeltaTimeFloat;
        PreviousPosition = Object.Position;
        Life += dt;
        switch (Etat)
        {
            case Drops:
                Drop(dt);
                break;
            case Ignited or Homes:
                Home(dt);
                break;
            default:
                FadeAway(dt);
                if (DelayDestroy > TrailStays) Leave();
                return;
        }
        // Home may have spent the missile in this very step, so the state is read again before it
        // moves.
        if (Etat != Spent) Move(dt, SpeedV + new Vector3(0, 0, SpeedStart));
    }

    protected override void OnTriggerEnter(Collider own, Collider other)
    {
        // The collider is on from Ignited, before Homes; touches until it has taken aim are
        // ignored.
        if (Etat != Homes) return;
        var pos = PointOfImpact;
        Strike(other, Damage, pos, missile: true);
        Spend();
        GameController.MissileLockSystem!.DeleteLock(LockIndex, LockID);
        Blast.Small(pos, 0.2f);
    }

    /// <summary>
    /// SpeedV.Y goes from 60 towards -50, closing the gap at a rate of 2 a second. The flame lights
    /// below -30, after about 0.85 seconds, and the missile ignites below -35, after about 1.
    /// Limits below -50 would never be reached.
    /// </summary>
    private void Drop(float dt)
    {
        float part = Math.Clamp(dt * 2, 0, 1);
        SpeedV.X -= SpeedV.X * part;
        SpeedV.Y += (-50 - SpeedV.Y) * part;
        if (SpeedV.Y < -30)
        {
            GameController.myStructManager.SetOnOffParticule(ParticuleID, true);
            light.Enabled = true;
        }
        if (SpeedV.Y >= -35) return;
        SpeedV.X = SpeedV.Y = 0;
        Etat = Ignited;
        smoke_cpt = 0;
        GameController.PlayExtra3D(Object.Position, GameController.GCO.SOUND_missile, 0.5f, 1);
        cs.ActiveNormalCollider();
    }

    private void Home(float dt)
    {
        // Counts homing steps: an even LockIndex puffs at 2 and 4, an odd one at 1, 3 and 5.
        smoke_cpt++;
        // Neighbours in a volley puff in turns.
        if (smoke_cpt <= 5 && ((smoke_cpt ^ LockIndex) & 1) == 0)
        {
            var drift = SeededRandom.Shared.InBall() with { Z = SpeedStart * 0.7f };
            GameController.myStructManager.insert_smoke(PreviousPosition, 0.1f, Object.TransformDirection(drift), 0, EffectList.Shining);
        }
        if (smoke_cpt == 3) ShowTrail();
        if (!GameController.MissileLockSystem!.GetTargetPos(LockIndex, LockID, ref TargetPos) || Life > MaxLife)
        {
            Spend();
            return;
        }
        var aim = Toward(TargetPos);
        SlowDownInTurns(aim, dt);
        if (Etat == Ignited)
        {
            // The first homing step faces the target outright; later ones turn gradually.
            Object.Rotation = aim;
            Etat = Homes;
        }
        else
        {
            Turn(aim, 4 * dt);
        }
        SpeedUp(1200, dt * 2);
    }
}
