using System.Numerics;
using Tarvik.Engine;

namespace Tarvik;

/// <summary>The boss of the lava.</summary>
public sealed partial class Boss4Script : Component, IActor
{
    public void Init(Vector3 pos) => throw new NotImplementedException();
}
