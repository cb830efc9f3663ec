using System.Numerics;
using Tarvik.Engine;

namespace Tarvik;

/// <summary>A rock that drifts through space.</summary>
public sealed partial class AsteroidScript : Component
{
    public void Init(Vector3 pos) => throw new NotImplementedException();
}
