using System.Numerics;
using Tarvik.Engine;

namespace Tarvik;

/// <summary>
/// The bubble that takes the hits for its owner and lights up where it is struck. The owner reads in its step what the
/// shield took; late in the same step the shield forgets it.
/// </summary>
public sealed partial class ShieldEffectScript : Component, IActor
{
    public float ShieldRadius { get; private set; } = 1;

    /// <summary>In the shield's own frame.</summary>
    public Vector3 ShieldCenter { get; private set; }

    /// <summary>Whom it protects and follows; null in the pool.</summary>
    public SceneObject? Owner { get; set; }

    public int CurrentDamage { get; private set; }

    public bool CurrentDamageEject { get; private set; }

    public bool CurrentDamageFlamme { get; private set; }

    public bool CurrentDamageSlowMotion { get; private set; }

    public bool IsHero { get; set; }

    /// <summary>Owners set <see cref="Owner"/>, and the robot <see cref="IsHero"/>, after this.</summary>
    public void Init(Vector3 offset, float rad) => throw new NotImplementedException();

    public void ResetGlobalVar() => throw new NotImplementedException();

    public void TurnON() => throw new NotImplementedException();

    public void TurnOFF() => throw new NotImplementedException();
}
