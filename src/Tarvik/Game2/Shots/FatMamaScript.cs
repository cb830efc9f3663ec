using System.Numerics;
using Tarvik.Engine;

namespace Tarvik;

/// <summary>The bomb that tears a line of blasts into the ground.</summary>
public sealed class FatMamaScript : Component, IActor
{
    public Color ColorEngine = Color.White;

    public void Init(Vector3 p, Quaternion Q, int f, float sped) => throw new NotImplementedException();

    public void ApplyDamage(ColInfo data) => throw new NotImplementedException();
}
