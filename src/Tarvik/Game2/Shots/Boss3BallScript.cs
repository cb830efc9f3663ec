using System.Numerics;
using Tarvik.Engine;

namespace Tarvik;

/// <summary>The glowing ball that the third level's boss throws.</summary>
public sealed class Boss3BallScript : Component, IActor
{
    public int Force;

    public void Init(Vector3 pos, float scale, int f) => throw new NotImplementedException();

    public void ApplyDamage(ColInfo data) => throw new NotImplementedException();
}
