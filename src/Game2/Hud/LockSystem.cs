using System.Numerics;
using Tarvik.Engine;

namespace Tarvik;

/// <summary>
/// Everything that can be locked on, and the marks on what is. What wants to be a target asks for a place with
/// <see cref="GetLock(SceneObject, float, float)"/> while it has none, keeps its <see cref="GetLockID"/>, replaces its place by
/// <see cref="UpdateLock"/> in every step, and gives it up with <see cref="DeleteLock"/>.
/// </summary>
public sealed partial class LockSystem
{
    public const int MaxLockInfo = 32;

    /// <summary>Milliseconds that a mark flies until it sits on its target.</summary>
    private const float FlightTime = 400;

    /// <summary>What a mark on its way covers of the picture at most in the plain look.</summary>
    private const float LargestMark = 0.1f;

    public readonly LockInfo[] ArrayLockInfo = new LockInfo[MaxLockInfo];

    private int GlobalUniqueID;

    public LockSystem() => ClearAllLock();

    /// <summary>Something can be locked and is not yet.</summary>
    public bool TargetInRange { get; private set; }

    public bool LockInProgress { get; private set; }

    /// <summary>Something is locked that no missile has left for.</summary>
    public bool IsReadyToLaunch { get; private set; }

    // ---------- for targets ----------

    /// <returns>A place, or -1 if all are taken.</returns>
    public int GetLock(
        SceneObject o, float scale, float priority, float offsety, float offsetz, bool usecollidercenter, float coef_orientation)
    {
        for (int i = MaxLockInfo - 1; i >= 0; i--)
        {
            if (ArrayLockInfo[i].target != null) continue;
            RemoveLock(i);
            ref var slot = ref ArrayLockInfo[i];
            slot.target = o;
            slot.LockedID = GlobalUniqueID++;
            slot.Scale = scale;
            slot.WhatType = -1;
            slot.Action = -1;
            slot.GROUND_priority = priority;
            slot.GROUND_in_area = false;
            slot.GROUND_orientation_coef = coef_orientation;
            slot.OffsetY = offsety;
            slot.OffsetZ = offsetz;
            slot.UseColliderCenter = usecollidercenter;
            slot.PosRel.Z = -1;
            slot.RangeZ = 3000;
            return i;
        }
        return -1;
    }

    public int GetLock(SceneObject o, float scale, float coef_orientation) => GetLock(o, scale, 1, 0, 0, false, coef_orientation);

    public int GetLockID(int index) => index < 0 ? -1 : ArrayLockInfo[index].LockedID;

    /// <returns>The place, or -1 if it was taken away.</returns>
    public int UpdateLock(int index, int id, bool visible)
    {
        if (index < 0) return index;
        if (ArrayLockInfo[index].LockedID != id) return -1;
        ArrayLockInfo[index].Visible = visible;
        return index;
    }

    public void DeleteLock(int index, int id)
    {
        if (IsHeld(index, id)) RemoveLock(index);
    }

    public void RemoveLock(int index)
    {
        ref var slot = ref ArrayLockInfo[index];
        slot.target = null;
        slot.LockedID = -1;
        slot.phase = 0;
        slot.Visible = slot.canbelocked = slot.MissileIsLaunched = slot.MissileLocked = false;
        slot.NeedSound = true;
    }

    public void ClearAllLock()
    {
        for (int i = 0; i < MaxLockInfo; i++)
        {
            RemoveLock(i);
            ref var slot = ref ArrayLockInfo[i];
            slot.Cible_Start = slot.Cible_Destination2D = slot.Cible_Destination = slot.PosRel = Vector3.Zero;
            slot.GROUND_totarget = Quaternion.Identity;
            slot.GROUND_orientation_coef = 0;
        }
        TargetInRange = IsReadyToLaunch = false;
        GlobalUniqueID = 0;
    }

    public void SetWhatType(int index, int id, int type)
    {
        if (IsHeld(index, id)) ArrayLockInfo[index].WhatType = type;
    }

    public int GetWhatType(int index, int id) => IsHeld(index, id) ? ArrayLockInfo[index].WhatType : -1;

    public void SetAction(int index, int id, int action)
    {
        if (IsHeld(index, id)) ArrayLockInfo[index].Action = action;
    }

    public int GetAction(int index, int id) => IsHeld(index, id) ? ArrayLockInfo[index].Action : -1;

    public void SetRangeZ(int index, int id, float range)
    {
        if (IsHeld(index, id)) ArrayLockInfo[index].RangeZ = range;
    }

    public float GetDistanceHerosGROUND(int index, int id) => IsHeld(index, id) ? ArrayLockInfo[index].GROUND_distance_heros : 1000000;

    public Vector3 GetPositionGROUND(int index, int id) => IsHeld(index, id) ? ArrayLockInfo[index].Cible_Destination : Vector3.Zero;

    // ---------- every step ----------

    /// <summary>Late in the controller's frame, when all have moved: says what can be locked, and draws the marks.</summary>
    public void ManageLock()
    {
        int ms = (int)(GameController.DeltaTimeFloat * 1000);
        var toCamera = GameController.TheCamera.WorldToLocal;
        TargetInRange = LockInProgress = IsReadyToLaunch = false;
        if (GameController.SpriteEffect != null) GameController.SpriteEffect.renderParamsIdx = EffectList.Shining;
        for (int i = 0; i < MaxLockInfo; i++)
        {
            ref var slot = ref ArrayLockInfo[i];
            if (slot.target is not { IsAlive: true } target)
            {
                slot.canbelocked = false;
                continue;
            }
            var place = slot.UseColliderCenter ? CenterOf(target) : target.Position;
            slot.PosRel = Vector3.Transform(place, toCamera);
            if (slot.phase >= 1) LockInProgress = true;
            if (slot.phase >= 1 && !slot.MissileIsLaunched) IsReadyToLaunch = true;
            slot.canbelocked = slot.Visible && slot.PosRel.Z >= 0 && slot.PosRel.Z <= slot.RangeZ;
            if (!slot.canbelocked) continue;
            if (!slot.MissileLocked) TargetInRange = true;
            slot.Cible_Destination = place + new Vector3(0, slot.OffsetY, 0);
            slot.Cible_Destination2D = convert3D2D(slot.Cible_Destination);
            if (slot.phase >= 1) MoveMark(ref slot, ms);
        }
    }

    private static void MoveMark(ref LockInfo slot, int ms)
    {
        slot.phase += ms;
        float f = slot.phase / FlightTime;
        if (f > 1 && slot.NeedSound)
        {
            slot.NeedSound = false;
            GameController.PlayExtra2D(GameController.GCO.SOUND_lock, 0.4f, 1);
        }
        float t = Math.Clamp(f, 0, 1);
        float depth = slot.Cible_Destination2D.Z;
        float size = (slot.Scale + 1 - t + 0.01f * depth) * 0.07f;
        float grey = MathF.Max(1 - 0.00025f * depth, 0.3f);
        var place = adjust3D(Vector3.Lerp(slot.Cible_Start, slot.Cible_Destination, t), slot.OffsetZ);
        if (GameController.SpriteEffect is not { } sprites) return;
        // It sets out right before the camera.
        size = sprites.AtMostWhenPlain(LargestMark, place, size, (int)EnumSprite.SPR.SPR_LOCK);
        sprites.Insert3DSprite(
            place, new Vector3(size, size, 1), new Color(grey, grey, grey), slot.phase / 4 % 360, (int)EnumSprite.SPR.SPR_LOCK);
    }

    private bool IsHeld(int index, int id) => index >= 0 && ArrayLockInfo[index].LockedID == id;

    private static Vector3 CenterOf(SceneObject target) => target.GetComponentInChildren<Collider>()?.WorldBounds.Center ?? target.Position;

    // ---------- between world and screen ----------

    /// <summary>Where a point shows on the screen of 1280 × 800, and how deep it lies.</summary>
    public static Vector3 convert3D2D(Vector3 p)
    {
        var view = GameController.TheCamera.GetComponent<Camera>()!.WorldToViewport(p);
        return new Vector3(view.X * 1280, 800 - view.Y * 800, view.Z);
    }

    /// <summary>The point of the world that shows there.</summary>
    public static Vector3 convert2D3D(Vector3 p) =>
        GameController.TheCamera.GetComponent<Camera>()!.ViewportToWorld(new Vector3(p.X / 1280, 1 - p.Y / 800, p.Z));

    /// <summary>A point moved towards the camera.</summary>
    public static Vector3 adjust3D(Vector3 p, float z) => p + Maths.NormalizeOrZero(GameController.TheCamera.Position - p) * z;
}
