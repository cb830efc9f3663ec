using Tarvik.Engine;

namespace Tarvik;

/// <summary>An actor's place in the list of targets. With none free it asks again in its next step.</summary>
internal sealed class HeldLock
{
    public int LockIndex { get; private set; } = -1;

    public int LockID { get; private set; } = -1;

    /// <summary>For every step in which the actor can be aimed at.</summary>
    /// <returns>It has taken a place just now: whatever else missiles must know of it is still to be said.</returns>
    public bool Keep(
        SceneObject body, float scale, float priority, float offsetY, float offsetZ, bool fromCollider, float orientation, bool visible)
    {
        var list = GameController.MissileLockSystem!;
        bool isNew = LockIndex < 0;
        if (isNew)
        {
            LockIndex = list.GetLock(body, scale, priority, offsetY, offsetZ, fromCollider, orientation);
            LockID = list.GetLockID(LockIndex);
        }
        LockIndex = list.UpdateLock(LockIndex, LockID, visible);
        return isNew && LockIndex >= 0;
    }

    public void GiveBack()
    {
        if (LockIndex >= 0) GameController.MissileLockSystem!.DeleteLock(LockIndex, LockID);
        LockIndex = -1;
    }

    /// <summary>At the start of a life: the list was emptied with the last level.</summary>
    public void Forget() => LockIndex = LockID = -1;
}
