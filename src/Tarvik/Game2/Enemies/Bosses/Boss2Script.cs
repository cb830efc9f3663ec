using System.Numerics;
using Tarvik.Engine;

namespace Tarvik;

/// <summary>The boss of the snow.</summary>
public sealed partial class Boss2Script : Component, IActor
{
    public void Init(Vector3 pos) => throw new NotImplementedException();
}
