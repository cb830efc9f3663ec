using System.Numerics;

namespace Tarvik.Engine;

/// <summary>Recipes for objects that the games create by resource name.</summary>
public static class Templates
{
    private static readonly Dictionary<string, Func<SceneObject>> Recipes = [];

    /// <summary>What the template that is being built has added so far.</summary>
    private static List<Component>? waiting;

    /// <param name="build">Makes one new object with all its children and components, at the origin.</param>
    public static void Register(string name, Func<SceneObject> build) => Recipes[name] = build;

    /// <summary>
    /// A new object, ready for use when this returns; null if there is no such template. Its components wake when it is
    /// whole, named and in its place.
    /// </summary>
    public static SceneObject? Instantiate(string name, Vector3 position = default, Quaternion? rotation = null)
    {
        if (!Recipes.TryGetValue(name, out var build)) return null;
        // A template within another one wakes with it.
        bool isOuter = waiting == null;
        var added = waiting ??= [];
        SceneObject made;
        try
        {
            made = build();
            made.Name = name + "(Clone)";
            made.LocalPosition = position;
            made.LocalRotation = rotation ?? Quaternion.Identity;
        }
        finally
        {
            if (isOuter) waiting = null;
        }
        if (!isOuter) return made;
        for (int i = 0; i < added.Count; i++)
        {
            if (added[i].IsOfEngine) added[i].WakeUp();
        }
        for (int i = 0; i < added.Count; i++) added[i].WakeUp();
        return made;
    }

    /// <summary>The same for whoever can't do without it.</summary>
    /// <exception cref="ContentException">There is no such template.</exception>
    public static SceneObject Need(string name, Vector3 position = default, Quaternion? rotation = null) =>
        Instantiate(name, position, rotation) ?? throw new ContentException($"There is no template \"{name}\".");

    internal static bool LetsWait(Component added)
    {
        waiting?.Add(added);
        return waiting != null;
    }
}
