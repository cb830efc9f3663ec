using System.Numerics;

namespace Tarvik;

/// <summary>A hit sphere that a weapon has taken from the pool. With none free, the weapon hurts nobody.</summary>
internal sealed class HeldSphere
{
    private int left;

    public VirtualCollisionScript? Script { get; private set; }

    /// <summary>Takes one, unless one is held, and arms it. Its <c>Run</c> switches it on.</summary>
    /// <param name="layermask">The side whose weapon it is.</param>
    /// <param name="delay">Seconds between two hits.</param>
    /// <param name="sound">Below 0 none, 101 electric.</param>
    /// <returns>Whether one is held now.</returns>
    public bool Take(uint layermask, Vector3 pos, float radius, int force, float delay = 0, int sound = -1, float scale = 1)
    {
        if (Script != null) return true;
        if (GameController.GetVirtualCollisionFromPool() is not { } sphere) return false;
        Script = sphere.GetComponent<VirtualCollisionScript>()!;
        sphere.SetActiveWithChildren(true);
        Script.Init(layermask, pos, radius, force, delay, sound, -1, scale);
        return true;
    }

    /// <summary>Lets it hit here, for so many releases after its last use.</summary>
    public void Strike(uint layermask, Vector3 pos, float radius, int force, int stays)
    {
        if (!Take(layermask, pos, radius, force)) return;
        Script!.Run(pos, radius, true);
        left = stays;
    }

    /// <param name="now">Rather than when its time is up.</param>
    public void Release(bool now)
    {
        if (left <= 0 && !now) return;
        left = now ? 0 : left - 1;
        if (left == 0) GiveBack();
    }

    public void GiveBack()
    {
        if (Script == null) return;
        Script.Stop();
        Script.Object.SetActiveWithChildren(false);
        Script = null;
    }
}
