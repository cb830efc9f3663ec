using System.Numerics;
using Tarvik.Engine;

namespace Tarvik;

/// <summary>The plasma gun as it lies on the ground.</summary>
public sealed class BonusPlasmaGunScript : Component
{
    public float Energy;

    /// <summary>Which presentation shows it the first time.</summary>
    public int SprName = 12;

    public void Init(Vector3 pos, float ener, bool arriving) => throw new NotImplementedException();
}
