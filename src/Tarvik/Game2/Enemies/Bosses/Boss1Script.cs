using System.Numerics;
using Tarvik.Engine;

namespace Tarvik;

/// <summary>The boss of the city.</summary>
public sealed partial class Boss1Script : Component, IActor
{
    public void Init(Vector3 pos) => throw new NotImplementedException();
}
