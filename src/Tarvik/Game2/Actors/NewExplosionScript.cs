using System.Numerics;
using Tarvik.Engine;

namespace Tarvik;

/// <summary>A pooled explosion of particles that gives itself back.</summary>
public sealed class NewExplosionScript : Component
{
    public void Init(Vector3 pos, float time) => throw new NotImplementedException();
}
