/*
 * Declares an enemy bolt with two ways to set it up; InitBoss takes what Init takes and a radius
 * besides.
 */
using System.Numerics;
using Tarvik.Engine;

namespace Tarvik;

/// <summary>The red bolt of every enemy gun.</summary>
public sealed class BulletScript : Component
{
    public int Force = 5;

    public float Speed = 2048;

    /// <summary>
    /// Four entries, as in TheColorBoss, so an index must stay within 0 to 3.
    /// </summary>
    public Color[] TheColor = new Color[4];

    public Color[] TheColorBoss = new Color[4];

    public void Init(Vector3 pos, Quaternion rot, int force, float speed, int sound, float liv, int type) => throw new NotImplementedException();

    public void InitBoss(Vector3 pos, Quaternion rot, int force, float speed, int sound, float liv, int type, int radius) => throw new NotImplementedException();
}
