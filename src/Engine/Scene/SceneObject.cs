using System.Numerics;

namespace Tarvik.Engine;

/// <summary>
/// A thing in the scene: a name, a place in a tree, a pose, and components.
/// World poses are computed when they are read, so they are right in the statement after a move.
/// </summary>
public sealed class SceneObject
{
    private readonly List<SceneObject> children = [];
    private readonly List<Component> components = [];
    private Vector3 localPosition;
    private Quaternion localRotation = Quaternion.Identity;
    private Vector3 localScale = Vector3.One;
    private Matrix4x4 localToWorld;
    private Quaternion rotation;
    private bool stale = true;
    private bool activeSelf = true;

    /// <param name="parent">The new object stands at its parent's origin; without one, at the top of the scene.</param>
    public SceneObject(string name, SceneObject? parent = null)
    {
        Name = name;
        Parent = parent;
        parent?.children.Add(this);
        IsActive = parent?.IsActive ?? true;
        if (parent == null) World.AddRoot(this);
        World.NoteBirth();
    }

    public string Name { get; set; }

    /// <summary>0 to 31: decides which cameras see it, which lights reach it, and which colliders meet.</summary>
    public int Layer { get; set; }

    public string Tag { get; set; } = "";

    public SceneObject? Parent { get; private set; }

    public ItemList<SceneObject> Children => new(children);

    public ItemList<Component> Components => new(components);

    /// <summary>False once it is destroyed, or marked to be at the end of this step.</summary>
    public bool IsAlive { get; internal set; } = true;

    /// <summary>The object's own flag.</summary>
    public bool ActiveSelf => activeSelf;

    /// <summary>It and all its ancestors are active.</summary>
    public bool IsActive { get; private set; }

    /// <summary>Root objects marked so are still there after a scene change.</summary>
    public bool SurvivesScenes { get; set; }

    public SceneObject Root
    {
        get
        {
            var top = this;
            while (top.Parent != null) top = top.Parent;
            return top;
        }
    }

    // ---------- pose ----------

    public Vector3 LocalPosition
    {
        get => localPosition;
        set
        {
            localPosition = value;
            MarkStale();
        }
    }

    public Quaternion LocalRotation
    {
        get => localRotation;
        set
        {
            localRotation = value;
            MarkStale();
        }
    }

    public Vector3 LocalScale
    {
        get => localScale;
        set
        {
            localScale = value;
            MarkStale();
        }
    }

    public Vector3 LocalEuler
    {
        get => Maths.ToEuler(localRotation);
        set => LocalRotation = Maths.Euler(value);
    }

    public Vector3 Position
    {
        get => LocalToWorld.Translation;
        set => LocalPosition = Parent == null ? value : Vector3.Transform(value, Parent.WorldToLocal);
    }

    public Quaternion Rotation
    {
        get
        {
            Refresh();
            return rotation;
        }
        set => LocalRotation = Parent == null ? value : Quaternion.Normalize(Quaternion.Inverse(Parent.Rotation) * value);
    }

    public Vector3 Euler
    {
        get => Maths.ToEuler(Rotation);
        set => Rotation = Maths.Euler(value);
    }

    /// <summary>The scales of all levels multiplied: exact as long as turned parts have even scales.</summary>
    public Vector3 WorldScale => Parent == null ? localScale : localScale * Parent.WorldScale;

    public Vector3 Right => Vector3.Transform(Vector3.UnitX, Rotation);

    public Vector3 Up => Vector3.Transform(Vector3.UnitY, Rotation);

    public Vector3 Forward => Vector3.Transform(Vector3.UnitZ, Rotation);

    public Matrix4x4 LocalToWorld
    {
        get
        {
            Refresh();
            return localToWorld;
        }
    }

    public Matrix4x4 WorldToLocal => Matrix4x4.Invert(LocalToWorld, out var inverse) ? inverse : Matrix4x4.Identity;

    public void SetPose(Vector3 position, Quaternion worldRotation)
    {
        Position = position;
        Rotation = worldRotation;
    }

    /// <summary>Turns by degrees about its own axes.</summary>
    public void Turn(float x, float y, float z) => LocalRotation = Quaternion.Normalize(LocalRotation * Maths.Euler(x, y, z));

    /// <summary>Turns in place, about an axis of the world.</summary>
    public void TurnAbout(Vector3 worldAxis, float degrees) =>
        Rotation = Quaternion.Normalize(Maths.AngleAxis(degrees, worldAxis) * Rotation);

    /// <summary>A local point in the world.</summary>
    public Vector3 TransformPoint(Vector3 point) => Vector3.Transform(point, LocalToWorld);

    public Vector3 InverseTransformPoint(Vector3 point) => Vector3.Transform(point, WorldToLocal);

    /// <summary>A local vector in the world, its length scaled.</summary>
    public Vector3 TransformVector(Vector3 vector) => Vector3.TransformNormal(vector, LocalToWorld);

    /// <summary>A local direction in the world, only turned.</summary>
    public Vector3 TransformDirection(Vector3 direction) => Vector3.Transform(direction, Rotation);

    public Vector3 InverseTransformDirection(Vector3 direction) => Vector3.Transform(direction, Quaternion.Inverse(Rotation));

    // ---------- tree ----------

    /// <param name="keepWorldPose">
    /// It stays where it stands, as it is turned and as large as it is; otherwise it keeps its local pose.
    /// </param>
    public void SetParent(SceneObject? parent, bool keepWorldPose = true)
    {
        if (parent == Parent) return;
        var scale = WorldScale;
        var position = Position;
        var worldRotation = Rotation;
        if (Parent == null) World.RemoveRoot(this);
        else Parent.children.Remove(this);
        Parent = parent;
        if (parent == null) World.AddRoot(this);
        else parent.children.Add(this);
        MarkStale(force: true);
        if (keepWorldPose)
        {
            SetPose(position, worldRotation);
            LocalScale = parent == null ? scale : scale / Vector3.Max(parent.WorldScale, new Vector3(1e-6f));
        }
        RefreshActive();
    }

    /// <summary>Itself or the first descendant of that exact name, depth first, inactive ones included.</summary>
    public SceneObject? Find(string name)
    {
        if (Name == name) return this;
        foreach (var child in children)
        {
            if (child.Find(name) is { } found) return found;
        }
        return null;
    }

    public void SetActive(bool active)
    {
        activeSelf = active;
        RefreshActive();
    }

    /// <summary>Writes the flag of this object and of every descendant.</summary>
    public void SetActiveWithChildren(bool active)
    {
        // From the leaves up when waking, so that everything below is ready when a parent's callbacks run.
        for (int i = 0; i < children.Count; i++) children[i].SetActiveWithChildren(active);
        SetActive(active);
    }

    public void SetLayerWithChildren(int layer)
    {
        Layer = layer;
        foreach (var child in children) child.SetLayerWithChildren(layer);
    }

    /// <summary>Removes the object and everything below it at the end of this step.</summary>
    public void Destroy() => World.MarkForDestruction(this);

    /// <summary>Removes the object and everything below it before this call returns.</summary>
    public void DestroyAtOnce()
    {
        if (Parent == null) World.RemoveRoot(this);
        else Parent.children.Remove(this);
        Dismantle();
    }

    // ---------- components ----------

    public T AddComponent<T>() where T : Component, new() => AddComponent(new T());

    /// <summary>
    /// Adds a component whose fields were set beforehand; its set-up has finished when this returns, unless a template is
    /// being built: then it follows once the object stands in its place.
    /// </summary>
    public T AddComponent<T>(T component) where T : Component
    {
        component.Object = this;
        components.Add(component);
        if (!Templates.LetsWait(component)) component.WakeUp();
        return component;
    }

    /// <summary>The first component of that type on this object, or null.</summary>
    public T? GetComponent<T>() where T : class
    {
        for (int i = 0; i < components.Count; i++)
        {
            if (components[i] is T found) return found;
        }
        return null;
    }

    /// <summary>The first component of that type on this object or below it, depth first, inactive ones included.</summary>
    public T? GetComponentInChildren<T>() where T : class
    {
        if (GetComponent<T>() is { } own) return own;
        for (int i = 0; i < children.Count; i++)
        {
            if (children[i].GetComponentInChildren<T>() is { } found) return found;
        }
        return null;
    }

    /// <summary>Appends every component of that type on this object and below it, depth first in child order.</summary>
    public void GetComponentsInChildren<T>(List<T> into, bool includeInactive = true) where T : class
    {
        if (!includeInactive && !IsActive) return;
        for (int i = 0; i < components.Count; i++)
        {
            if (components[i] is T found) into.Add(found);
        }
        for (int i = 0; i < children.Count; i++) children[i].GetComponentsInChildren(into, includeInactive);
    }

    internal void RemoveComponent(Component component)
    {
        if (components.Remove(component)) component.Retire();
    }

    private void Dismantle()
    {
        IsAlive = false;
        activeSelf = false;
        RefreshActive();
        while (children.Count > 0)
        {
            var last = children[^1];
            children.RemoveAt(children.Count - 1);
            last.Dismantle();
        }
        while (components.Count > 0) RemoveComponent(components[^1]);
    }

    private void RefreshActive()
    {
        bool now = activeSelf && (Parent?.IsActive ?? true);
        if (now == IsActive) return;
        IsActive = now;
        for (int i = 0; i < components.Count; i++) components[i].RefreshEnabled();
        for (int i = 0; i < children.Count; i++) children[i].RefreshActive();
    }

    private void MarkStale(bool force = false)
    {
        if (stale && !force) return;
        stale = true;
        for (int i = 0; i < children.Count; i++) children[i].MarkStale(force);
    }

    private void Refresh()
    {
        if (!stale) return;
        var local = Matrix4x4.CreateScale(localScale) * Matrix4x4.CreateFromQuaternion(localRotation);
        local.Translation = localPosition;
        if (Parent == null)
        {
            localToWorld = local;
            rotation = localRotation;
        }
        else
        {
            localToWorld = local * Parent.LocalToWorld;
            rotation = Parent.Rotation * localRotation;
        }
        stale = false;
    }
}
