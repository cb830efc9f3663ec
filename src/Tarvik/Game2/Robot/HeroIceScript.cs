using System.Numerics;
using Tarvik.Engine;

namespace Tarvik;

/// <summary>The block of ice around the frozen robot.</summary>
public sealed class HeroIceScript : Component
{
    public Vector3 Offset;

    public void Init() => throw new NotImplementedException();

    public void Stop() => throw new NotImplementedException();
}
