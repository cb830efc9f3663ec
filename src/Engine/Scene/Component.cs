using System.Reflection;

namespace Tarvik.Engine;

/// <summary>
/// Behaviour on a scene object. The engine calls the virtual methods at fixed points of a step;
/// those that a class leaves alone cost nothing.
/// </summary>
public abstract class Component
{
    private static readonly Dictionary<Type, Callbacks> CallbacksOf = [];
    private bool enabled = true;
    private bool wasEnabled;
    private bool isAwake;

    [Flags]
    internal enum Callbacks
    {
        None = 0,
        Step = 1,
        LateStep = 2,
        Start = 4,
    }

    internal Callbacks Calls { get; }

    internal bool Started { get; set; }

    /// <summary>The object that this component sits on.</summary>
    public SceneObject Object { get; internal set; } = null!;

    /// <summary>False once it or its object is destroyed, or marked to be at the end of this step.</summary>
    public bool IsAlive { get; internal set; } = true;

    /// <summary>Disabled components get no steps and draw nothing; everything else works on them.</summary>
    public bool Enabled
    {
        get => enabled;
        set
        {
            enabled = value;
            RefreshEnabled();
        }
    }

    /// <summary>Alive, enabled, and so are the object and all its ancestors.</summary>
    public bool IsActive => enabled && IsAlive && Object.IsActive;

    protected Component()
    {
        var type = GetType();
        lock (CallbacksOf)
        {
            if (!CallbacksOf.TryGetValue(type, out var calls))
            {
                if (Overrides(type, nameof(Step))) calls |= Callbacks.Step;
                if (Overrides(type, nameof(LateStep))) calls |= Callbacks.LateStep;
                if (Overrides(type, nameof(Start))) calls |= Callbacks.Start;
                CallbacksOf[type] = calls;
            }
            Calls = calls;
        }
    }

    /// <summary>
    /// Runs once, within the call that adds the component. Those of a template wait until the whole object is built, named and
    /// placed: the engine's own first, then the game's, in the order in which they were added.
    /// </summary>
    protected internal virtual void Awake()
    {
    }

    /// <summary>Runs whenever the component becomes active.</summary>
    protected internal virtual void OnEnable()
    {
    }

    protected internal virtual void OnDisable()
    {
    }

    /// <summary>
    /// Runs once: before any step of the frame in which it is first active, or right before its own if it became so in the middle.
    /// </summary>
    protected internal virtual void Start()
    {
    }

    protected internal virtual void Step()
    {
    }

    protected internal virtual void LateStep()
    {
    }

    protected internal virtual void OnDestroy()
    {
    }

    /// <summary>A collider below this object has begun to touch another one.</summary>
    protected internal virtual void OnTriggerEnter(Collider own, Collider other)
    {
    }

    /// <summary>A collider below this object touches another one, the first pass included.</summary>
    protected internal virtual void OnTriggerStay(Collider own, Collider other)
    {
    }

    /// <summary>Called on a root's components when a renderer below them comes into a camera's view.</summary>
    protected internal virtual void OnBecameVisible()
    {
    }

    /// <summary>
    /// Runs a routine piece by piece: its first part now, the next after each wait. It yields the seconds to wait,
    /// 0 for the next step, and ends with this component.
    /// </summary>
    public Routine StartRoutine(IEnumerator<float> parts) => World.Routines.Start(this, parts);

    /// <summary>Removes the component at the end of this step.</summary>
    public void Destroy() => World.MarkForDestruction(this);

    /// <summary>Removes the component before this call returns.</summary>
    public void DestroyAtOnce() => Object.RemoveComponent(this);

    internal bool IsOfEngine => GetType().Assembly == typeof(Component).Assembly;

    internal void WakeUp()
    {
        if (isAwake || !IsAlive) return;
        isAwake = true;
        Awake();
        if (!IsAlive) return;
        RefreshEnabled();
        World.Schedule(this);
    }

    /// <summary>Those that never woke are only forgotten.</summary>
    internal void Retire()
    {
        IsAlive = false;
        RefreshEnabled();
        World.NoteDeath();
        if (isAwake) OnDestroy();
    }

    internal void RefreshEnabled()
    {
        if (!isAwake) return;
        bool now = IsActive;
        if (now == wasEnabled) return;
        wasEnabled = now;
        if (now) OnEnable();
        else OnDisable();
    }

    private static bool Overrides(Type type, string method) =>
        type.GetMethod(method, BindingFlags.Instance | BindingFlags.NonPublic | BindingFlags.Public, [])!.DeclaringType != typeof(
            Component);
}
