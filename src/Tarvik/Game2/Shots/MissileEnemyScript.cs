/*
 * Declares an enemy missile that Init sets up with an offset, force and speeds, and that takes
 * hits through ApplyDamage.
 */
using System.Numerics;
using Tarvik.Engine;

namespace Tarvik;

/// <summary>The small homing missile of enemies and launchers.</summary>
public sealed class MissileEnemyScript : Component, IActor
{
    public Color ColorEngine = Color.White;

    public void Init(Vector3 offset, int force, SceneObject m, float speedr, bool showit, float maxs) => throw new NotImplementedException();

    public void ApplyDamage(ColInfo data) => throw new NotImplementedException();
}
