namespace Tarvik;

/// <summary>
/// What can happen to anything that stands at the top of the scene. Whoever touches something tells its root, and each
/// component there that cares answers at once: by recording it, for the effect comes in its next step.
/// </summary>
public interface IActor
{
    void ApplyDamage(ColInfo data)
    {
    }

    /// <summary>Ran into something solid and round.</summary>
    /// <param name="data">
    /// Its centre (x, y, z) and radius, and 0, or 1 if a shield passed it on. Read it at once: the sender fills it anew.
    /// </param>
    void LevelOBJCollision(float[] data)
    {
    }

    /// <summary>Ran into something that blocks the way.</summary>
    /// <param name="y">How high its middle lies.</param>
    void FrontOBJCollisionProcess(float y)
    {
    }

    void FrozeCollisionProcess()
    {
    }
}
