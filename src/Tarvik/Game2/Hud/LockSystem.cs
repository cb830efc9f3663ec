using System.Numerics;
using Tarvik.Engine;

namespace Tarvik;

/// <summary>
/// Everything that can be locked on, and the marks on what is. Who wants to be a target asks for a place with
/// <see cref="GetLock(SceneObject, float, float)"/> while it has none, keeps its <see cref="GetLockID"/>, replaces its place by
/// <see cref="UpdateLock"/> in every step, and gives it up with <see cref="DeleteLock"/>.
/// </summary>
public sealed partial class LockSystem
{
    public const int MaxLockInfo = 32;

    public readonly LockInfo[] ArrayLockInfo = new LockInfo[MaxLockInfo];

    /// <summary>Something can be locked and is not yet.</summary>
    public bool TargetInRange { get; private set; }

    public bool LockInProgress { get; private set; }

    // ---------- for targets ----------

    /// <returns>A place, or -1 if all are taken.</returns>
    public int GetLock(SceneObject o, float scale, float priority, float offsety, float offsetz, bool usecollidercenter, float coef_orientation) => throw new NotImplementedException();

    public int GetLock(SceneObject o, float scale, float coef_orientation) => GetLock(o, scale, 1, 0, 0, false, coef_orientation);

    public int GetLockID(int index) => throw new NotImplementedException();

    /// <returns>The place, or -1 if it was taken away.</returns>
    public int UpdateLock(int index, int id, bool visible) => throw new NotImplementedException();

    public void DeleteLock(int index, int id) => throw new NotImplementedException();

    public void RemoveLock(int index) => throw new NotImplementedException();

    public void ClearAllLock() => throw new NotImplementedException();

    public void SetWhatType(int index, int id, int type) => throw new NotImplementedException();

    public int GetWhatType(int index, int id) => throw new NotImplementedException();

    public void SetAction(int index, int id, int action) => throw new NotImplementedException();

    public int GetAction(int index, int id) => throw new NotImplementedException();

    public void SetRangeZ(int index, int id, float range) => throw new NotImplementedException();

    public float GetDistanceHerosGROUND(int index, int id) => throw new NotImplementedException();

    public Vector3 GetPositionGROUND(int index, int id) => throw new NotImplementedException();

    // ---------- locking and launching ----------

    /// <summary>In flight: nearest to the aim on the screen.</summary>
    public bool LockeBestLock(Vector3 poscible) => throw new NotImplementedException();

    /// <summary>On the ground and on mounts: nearest to a point.</summary>
    public bool LockClosestLock(Vector3 poscible) => throw new NotImplementedException();

    public bool LockBestLockType(Vector3 pos, int type) => throw new NotImplementedException();

    /// <summary>A missile for everything locked.</summary>
    /// <returns>Whether one left.</returns>
    public bool LaunchMissile(SceneObject hero, HeroScript script) => throw new NotImplementedException();

    // ---------- where targets are ----------

    public bool GetTargetPos(int index, int id, ref Vector3 pos) => throw new NotImplementedException();

    public void CalculTargetGround(Vector3 pos, float mindistance, Quaternion qpath) => throw new NotImplementedException();

    public bool DoWeHaveTargetGROUND(float mind, float maxd, float minangle, ref int index, ref int id, ref Quaternion totarget, ref float orientation_coef) => throw new NotImplementedException();

    public bool DoWeHaveTargetGROUNDType(float mind, float maxd, float minangle, ref int index, ref int id, ref Quaternion totarget, ref float orientation_coef, int type) =>
        throw new NotImplementedException();

    /// <summary>Gives each cannon a target of its own.</summary>
    public void GetTargetCannon(SceneObject[] cannon, ref Vector3[] target, Quaternion heros) => throw new NotImplementedException();

    public void GetTargetCannon(SceneObject cannon, ref Vector3[] target, Quaternion heros) => throw new NotImplementedException();

    public bool GetTargetRandom(ref Vector3 target, Vector3 hpos, float max) => throw new NotImplementedException();

    public bool GetTargetRandomButBidon(ref Vector3 target, Vector3 hpos, float max) => throw new NotImplementedException();

    public bool GetTargetRandomPlasma(ref Vector3 target, Vector3 hpos, float max) => throw new NotImplementedException();

    public bool GetTargetRandomPlasmaButBidon(ref Vector3 target, Vector3 hpos, float max) => throw new NotImplementedException();

    /// <summary>Late in the controller's frame, when all have moved.</summary>
    public void ManageLock() => throw new NotImplementedException();
}
