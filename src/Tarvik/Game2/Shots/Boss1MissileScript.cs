using System.Numerics;
using Tarvik.Engine;

namespace Tarvik;

/// <summary>The heavy missile that can be locked on and shot down.</summary>
public sealed class Boss1MissileScript : Component, IActor
{
    public Color ColorEngine = Color.White;

    public void Init(Vector3 pos, Quaternion rot, int force, float speedr, float ms, float ml, Vector3 oftarget) => throw new NotImplementedException();

    public void ApplyDamage(ColInfo data) => throw new NotImplementedException();
}
