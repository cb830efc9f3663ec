/*
 * Declares a pick-up that Init sets up with a position, one of five numbered kinds, and a movement
 * flag.
 */
using System.Numerics;
using Tarvik.Engine;

namespace Tarvik;

/// <summary>A pick-up.</summary>
public sealed class BonusScript : Component
{
    public enum BonusType
    {
        GOLD = 0,
        LOCK = 1,
        SHIELD = 2,
        LIFE = 3,
        POWER = 4,
    }

    public void Init(Vector3 pos, BonusType type, bool moving) => throw new NotImplementedException();
}
