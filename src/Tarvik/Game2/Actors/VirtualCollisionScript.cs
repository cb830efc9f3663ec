using System.Numerics;
using Tarvik.Engine;

namespace Tarvik;

/// <summary>
/// The invisible sphere with which fists, beams, flames and blasts hit. Whoever needs one takes it from its pool,
/// switches it on, calls <see cref="Init"/> and then <see cref="Run"/> in every step of the attack, and gives it back after
/// <see cref="Stop"/>.
/// </summary>
public sealed class VirtualCollisionScript : Component
{
    public int Force { get; private set; }

    public bool IsEnabled { get; private set; }

    /// <summary>Steps that it was live since <see cref="Init"/>.</summary>
    public int FrameRun { get; private set; }

    /// <param name="layermask">One of <see cref="GameController.LAYERMASK"/>: who can be hit.</param>
    /// <param name="delay">Seconds after a hit until it can hit again.</param>
    /// <param name="sound">Below 0 none, 0 to 99 a blow, 100 an explosion, 101 electricity.</param>
    /// <param name="typeimpact">0 sparks, 1 a flash, others nothing.</param>
    /// <param name="scale">Of the impact.</param>
    public void Init(uint layermask, Vector3 pos, float radius, int force, float delay, int sound, int typeimpact, float scale) => throw new NotImplementedException();

    public void SetLayer(uint layermask) => throw new NotImplementedException();

    /// <summary>It freezes in place of hurting. After <see cref="Init"/>.</summary>
    public void SetIce(bool mode) => throw new NotImplementedException();

    /// <summary>Its hits count as those of a missile. After <see cref="Init"/>.</summary>
    public void SetMissile(bool mode) => throw new NotImplementedException();

    public void Run(Vector3 pos, float r, bool enable) => throw new NotImplementedException();

    public void Stop() => throw new NotImplementedException();

    /// <summary>It has hit something since <see cref="Init"/>.</summary>
    public bool AllTimeCollided() => throw new NotImplementedException();
}
