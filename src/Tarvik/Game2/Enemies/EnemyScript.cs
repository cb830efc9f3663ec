using System.Numerics;
using Tarvik.Engine;

namespace Tarvik;

/// <summary>A flying enemy.</summary>
public sealed partial class EnemyScript : Component, IActor
{
    /// <param name="type">Its kind, one of the numbers in <see cref="GameScript"/>.</param>
    /// <param name="type_attack_pattern">The way it flies.</param>
    public void Init(Vector3 pos, Quaternion rot, int type, int type_attack_pattern, Vector3 FatherMovement, int DebrisGen) => throw new NotImplementedException();
}
