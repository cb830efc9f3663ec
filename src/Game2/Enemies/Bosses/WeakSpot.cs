using System.Numerics;
using Tarvik.Engine;

namespace Tarvik;

/// <summary>A part of a boss that can be hurt, and what has struck it since the last step.</summary>
/// <param name="offset">Where the camera shows it from, in the robot's axes.</param>
/// <param name="lookAt">What the camera looks at meanwhile.</param>
internal sealed class WeakSpot(SceneObject point, Vector3 offset, Vector3 lookAt)
{
    public readonly SceneObject Point = point;
    public readonly Vector3 WeakPointOffset = offset;
    public readonly Vector3 WeakPointLookAt = lookAt;

    private readonly HeldLock mark = new();

    public int CurrentDamage;
    public bool CurrentDamageFlamme;
    public bool CurrentDamageSlowMotion;
    public bool CurrenDamageMissile;

    /// <summary>Seconds until it asks for slow motion again.</summary>
    public float CurrentDamageSlowMotionDelay;

    /// <summary>The glow of a hit; its alpha is what is left of it.</summary>
    public Color ImpactShaderColor;

    /// <summary>How fiercely it burns, 1 to 0.</summary>
    public float ImpactInFlamme;

    private readonly SphereCollider ball = point.GetComponent<SphereCollider>()
        ?? throw new ArgumentException($"The weak point \"{point.Name}\" has no sphere to be hit.");

    public Vector3 Center => ball.WorldCenter;

    public float Radius => ball.WorldRadius;

    public void Reset()
    {
        Forget();
        mark.Forget();
        ImpactShaderColor = default;
        ImpactInFlamme = 0;
        CurrentDamageSlowMotionDelay = 0;
    }

    /// <summary>The hits of this step are dealt with.</summary>
    public void Forget()
    {
        CurrentDamage = 0;
        CurrentDamageFlamme = CurrentDamageSlowMotion = CurrenDamageMissile = false;
    }

    public void KeepLock(bool isTarget)
    {
        if (isTarget) mark.Keep(Point, 2, 1, 0, 100, true, 1, visible: true);
        else mark.GiveBack();
    }
}
