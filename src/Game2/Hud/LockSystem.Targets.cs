/*
 * Answers questions about the places in ArrayLockInfo: where a held target is, what to strike on
 * the ground, what each cannon aims at, a random target, and the nearest one out of the picture. A
 * ground strike takes two steps: CalculTargetGround writes the GROUND_ values for the robot's
 * present position, and PickGround then chooses from them, so stale values give a stale choice.
 * The searches for the least value share Keep with the missile code, and the random ones go
 * through Draw. Where nothing is found, the ref arguments keep what they had.
 */
using System.Numerics;
using Tarvik.Engine;

namespace Tarvik;

// Where targets are, for missiles, blows, cannons and super weapons.
public sealed partial class LockSystem
{
    private const float CannonRange = 8000;

    /// <summary>The numbers of the candidates of a draw.</summary>
    private readonly int[] candidates = new int[MaxLockInfo];

    public bool GetTargetPos(int index, int id, ref Vector3 pos)
    {
        // The index alone isn't enough, the id must fit as well. OffsetY counts only without the
        // collider's center, and goes straight up in the world however the target is turned.
        if (!IsHeld(index, id) || ArrayLockInfo[index].target is not { } target) return false;
        pos = ArrayLockInfo[index].UseColliderCenter ? CenterOf(target) : target.Position + new Vector3(0, ArrayLockInfo[index].OffsetY, 0);
        return true;
    }

    /// <summary>Looks around the robot for something to strike.</summary>
    /// <param name="qpath">The way that the path runs.</param>
    public void CalculTargetGround(Vector3 pos, float mindistance, Quaternion qpath)
    {
        for (int i = 0; i < MaxLockInfo; i++)
        {
            ref var slot = ref ArrayLockInfo[i];
            if (!slot.canbelocked) continue;
            // Cleared before the distance is tested, or a target that has moved away would keep
            // its mark from an earlier call.
            slot.GROUND_in_area = false;
            var way = slot.Cible_Destination - pos;
            var level = way with { Y = 0 };
            slot.GROUND_distance_heros = level.Length();
            // An upper limit in spite of its name: what is this far away or farther stays out of
            // the area.
            if (slot.GROUND_distance_heros >= mindistance) continue;
            slot.GROUND_in_area = true;
            // With the difference in height, while distance and angle are taken on the level.
            slot.GROUND_totarget = Maths.LookRotation(way);
            // A quaternion and its negative are the same turn, hence Abs; Min keeps rounding from
            // pushing Acos out of its range into NaN.
            float dot = MathF.Min(MathF.Abs(Quaternion.Dot(qpath, Maths.LookRotation(level))), 1);
            // Degrees from 0 to 180: a dot of 0.7071 gives 2 × 0.7854 × 57.29578, about 90.
            slot.GROUND_angle_path = dot > 0.999999f ? 0 : 2 * MathF.Acos(dot) * 57.29578f;
        }
    }

    /// <returns>False, and nothing is written, if there is none.</returns>
    public bool DoWeHaveTargetGROUND(
        float mind, float maxd, float minangle, ref int index, ref int id, ref Quaternion totarget, ref float orientation_coef) =>
        PickGround(mind, maxd, minangle, ref index, ref id, ref totarget, ref orientation_coef, null);

    public bool DoWeHaveTargetGROUNDType(
        float mind, float maxd, float minangle, ref int index, ref int id, ref Quaternion totarget, ref float orientation_coef, int type) =>
        PickGround(mind, maxd, minangle, ref index, ref id, ref totarget, ref orientation_coef, type);

    /// <summary>Gives each cannon a target of its own; a cannon without one keeps what it had.</summary>
    public void GetTargetCannon(SceneObject[] cannon, ref Vector3[] target, Quaternion heros)
    {
        // The marks hold for one call only. Cannons choose in the order of the array, so an
        // earlier one can take the target nearest to a later one.
        for (int i = 0; i < MaxLockInfo; i++) ArrayLockInfo[i].CannonTarget = false;
        for (int i = 0; i < cannon.Length; i++) AimCannon(cannon[i], ref target[i]);
    }

    public void GetTargetCannon(SceneObject cannon, ref Vector3[] target, Quaternion heros)
    {
        for (int i = 0; i < MaxLockInfo; i++) ArrayLockInfo[i].CannonTarget = false;
        AimCannon(cannon, ref target[0]);
    }

    /// <summary>Any one nearer than a distance.</summary>
    public bool GetTargetRandom(ref Vector3 target, Vector3 hpos, float max) => Draw(ref target, hpos, max, onScreen: false, barrels: true);

    /// <summary>No barrel, as long as there is something else.</summary>
    public bool GetTargetRandomButBidon(ref Vector3 target, Vector3 hpos, float max) =>
        Draw(ref target, hpos, max, onScreen: false, barrels: false) || GetTargetRandom(ref target, hpos, max);

    /// <summary>Only what the player sees.</summary>
    public bool GetTargetRandomPlasma(ref Vector3 target, Vector3 hpos, float max) =>
        Draw(ref target, hpos, max, onScreen: true, barrels: true);

    public bool GetTargetRandomPlasmaButBidon(ref Vector3 target, Vector3 hpos, float max) =>
        Draw(ref target, hpos, max, onScreen: true, barrels: false) || GetTargetRandomPlasma(ref target, hpos, max);

    /// <summary>The nearest target of a kind that the picture doesn't show.</summary>
    /// <param name="way">From the camera to it: right and up are positive.</param>
    public bool FindUnseen(int type, Vector3 pos, out Vector2 way)
    {
        // canbelocked isn't asked here, since a target out of the picture is what is wanted.
        way = default;
        float least = float.MaxValue;
        foreach (ref readonly var slot in ArrayLockInfo.AsSpan())
        {
            if (slot.WhatType != type || slot.target is not { IsAlive: true } target || IsOnScreen(target.Position)) continue;
            float distance = Vector3.DistanceSquared(target.Position, pos);
            if (distance >= least) continue;
            least = distance;
            way = new Vector2(slot.PosRel.X, slot.PosRel.Y);
        }
        // Right behind, either way is as good.
        way = way.LengthSquared() < 0.01f ? Vector2.UnitX : Vector2.Normalize(way);
        // When this is false, way is still (1, 0), so the result must be looked at first.
        return least < float.MaxValue;
    }

    /// <summary>
    /// The least product of distance and priority wins, so a low priority number is preferred: 500
    /// × 1 beats 300 × 2. Both distances are exclusive limits, and minangle is the largest angle
    /// allowed.
    /// </summary>
    private bool PickGround(
        float mind, float maxd, float minangle, ref int index, ref int id, ref Quaternion totarget, ref float orientation_coef, int? type)
    {
        int best = -1;
        float least = 1e9f;
        for (int i = 0; i < MaxLockInfo; i++)
        {
            ref readonly var slot = ref ArrayLockInfo[i];
            // An Action of 0 or more means that the robot is already busy with this target.
            if (!slot.canbelocked || !slot.GROUND_in_area || slot.Action >= 0 || (type != null && slot.WhatType != type)) continue;
            if (slot.GROUND_distance_heros <= mind || slot.GROUND_distance_heros >= maxd || MathF.Abs(slot.GROUND_angle_path) > minangle)
                continue;
            Keep(i, slot.GROUND_distance_heros * slot.GROUND_priority, ref best, ref least);
        }
        if (best < 0) return false;
        index = best;
        id = ArrayLockInfo[best].LockedID;
        totarget = ArrayLockInfo[best].GROUND_totarget;
        orientation_coef = ArrayLockInfo[best].GROUND_orientation_coef;
        return true;
    }

    private void AimCannon(SceneObject cannon, ref Vector3 target)
    {
        int best = -1;
        // Squared like the distances it is compared with. Keep takes only smaller values, so a
        // target at exactly 8000 is out of range.
        float least = CannonRange * CannonRange;
        for (int i = 0; i < MaxLockInfo; i++)
        {
            ref readonly var slot = ref ArrayLockInfo[i];
            if (slot.canbelocked && !slot.CannonTarget)
                Keep(i, Vector3.DistanceSquared(slot.Cible_Destination, cannon.Position), ref best, ref least);
        }
        if (best < 0) return;
        ArrayLockInfo[best].CannonTarget = true;
        target = ArrayLockInfo[best].Cible_Destination;
    }

    private bool Draw(ref Vector3 target, Vector3 hpos, float max, bool onScreen, bool barrels)
    {
        int count = 0;
        for (int i = 0; i < MaxLockInfo; i++)
        {
            ref readonly var slot = ref ArrayLockInfo[i];
            if (!slot.canbelocked || (!barrels && slot.WhatType == 0) || Vector3.Distance(slot.Cible_Destination, hpos) >= max) continue;
            if (onScreen && !IsOnScreen(slot.Cible_Destination)) continue;
            // There is one entry per place at most, so the array can't overflow. Entries from
            // count on are left from earlier draws and mustn't be read.
            candidates[count++] = i;
        }
        if (count == 0) return false;
        target = ArrayLockInfo[candidates[SeededRandom.Shared.Range(0, count)]].Cible_Destination;
        return true;
    }

    /// <param name="edge">
    /// So much of the picture doesn't count at its sides and at the top, and <paramref name="bottom"/> at the bottom.
    /// </param>
    public static bool IsOnScreen(Vector3 point, float edge = 0, float bottom = 0)
    {
        var at = GameController.TheCamera.GetComponent<Camera>()!.WorldToViewport(point);
        // Points behind the camera can also land between 0 and 1, hence the test of Z. With edge
        // 0.1 and bottom 0.2, X must lie in 0.1 to 0.9 and Y in 0.2 to 0.9.
        return at.Z > 0 && at.X >= edge && at.X <= 1 - edge && at.Y >= bottom && at.Y <= 1 - edge;
    }
}
