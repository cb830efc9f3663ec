using System.Numerics;
using Tarvik.Engine;

namespace Tarvik;

/// <summary>The boss of the desert.</summary>
public sealed partial class Boss3Script : Component, IActor
{
    public void Init(Vector3 pos) => throw new NotImplementedException();
}
