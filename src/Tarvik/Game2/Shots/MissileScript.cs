/*
 * Declares a missile that Init gives an id, an index, a speed and a starting pose.
 */
using System.Numerics;
using Tarvik.Engine;

namespace Tarvik;

/// <summary>The robot's homing missile.</summary>
public sealed class MissileScript : Component
{
    public float SpeedStart;

    /// <summary>
    /// Starts below any valid array index, as LockIndex does.
    /// </summary>
    public int LockID = -1;

    public int LockIndex = -1;

    public Color ColorEngine = Color.White;

    public void Init(int id, int index, float speed, Vector3 pos, Quaternion rot) => throw new NotImplementedException();
}
