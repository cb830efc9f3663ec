using System.Numerics;

namespace Tarvik.Engine;

/// <summary>
/// A sphere or box that notices others on the layers that its object's layer meets. It pushes nothing. Its object and
/// its object's root hear of every touch.
/// </summary>
public abstract class Collider : Component
{
    private bool isTrigger = true;
    internal int Place;

    /// <summary>While it is none, it touches nothing.</summary>
    public bool IsTrigger
    {
        get => isTrigger;
        set
        {
            isTrigger = value;
            Relist();
        }
    }

    /// <summary>Tested all the way from where it stood in the last pass, for what moves farther than it is wide.</summary>
    public bool IsSwept { get; set; }

    /// <summary>The middle in the world.</summary>
    public abstract Vector3 WorldCenter { get; }

    /// <summary>The box around it in the world; right at any time, also while it is off.</summary>
    public abstract Bounds WorldBounds { get; }

    /// <summary>Gives every collider its place in the order of calls.</summary>
    internal int Number { get; } = Triggers.NextNumber();

    /// <summary>Counts how often it was switched off: touches from before are forgotten.</summary>
    internal int Switches { get; private set; }

    internal bool IsListed { get; private set; }

    /// <summary>Where it stood in the last pass, if it was on in it.</summary>
    internal Vector3? LastCenter { get; set; }

    protected internal override void OnEnable() => Relist();

    protected internal override void OnDisable() => Relist();

    private void Relist()
    {
        bool listed = isTrigger && Object != null && IsActive;
        if (listed == IsListed) return;
        IsListed = listed;
        if (listed)
        {
            Triggers.Add(this);
            return;
        }
        Switches++;
        LastCenter = null;
        Triggers.Remove(this);
    }
}
