using System.Numerics;
using Tarvik.Engine;

namespace Tarvik;

/// <summary>The boss of the city.</summary>
public sealed partial class Boss1Script : Component, IActor
{
    /// <summary>Heavy missiles in the air keep it at 10; it is counted down by one a step, and no attack begins before 0.</summary>
    public static short BossMissileFlag;

    public void Init(Vector3 pos) => throw new NotImplementedException();
}
