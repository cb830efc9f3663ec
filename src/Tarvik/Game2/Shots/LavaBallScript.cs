using System.Numerics;
using Tarvik.Engine;

namespace Tarvik;

/// <summary>The glowing rock that geysers throw.</summary>
public sealed class LavaBallScript : Component, IActor
{
    public int Force = 20;

    public void Init(Vector3 pos, float scale) => throw new NotImplementedException();

    public void ApplyDamage(ColInfo data) => throw new NotImplementedException();
}
