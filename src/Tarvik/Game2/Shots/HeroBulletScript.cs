using System.Numerics;
using Tarvik.Engine;

namespace Tarvik;

/// <summary>A bolt of the robot's guns, and the shell of the big turret.</summary>
public sealed class HeroBulletScript : Component
{
    public int Force = 5;

    public float Speed = 2048;

    public Color[] TheColor = new Color[4];

    public void Init(Vector3 pos, Quaternion rot, int force, float speed, int sound, float liv, int type) => throw new NotImplementedException();

    public void InitBigBullet(Vector3 pos, Quaternion rot, int force, float speed, int sound, float liv) => throw new NotImplementedException();
}
