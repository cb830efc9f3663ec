using System.Numerics;
using Tarvik.Engine;

namespace Tarvik;

/// <summary>The boss of the last world.</summary>
public sealed partial class Boss5Script : Component, IActor
{
    public void Init(Vector3 pos) => throw new NotImplementedException();
}
