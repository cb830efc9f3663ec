using System.Numerics;

namespace Tarvik.Engine;

/// <summary>Recipes for objects that the games create by resource name.</summary>
public static class Templates
{
    private static readonly Dictionary<string, Func<SceneObject>> Recipes = [];

    /// <param name="build">Makes one new object with all its children and components, at the origin.</param>
    public static void Register(string name, Func<SceneObject> build) => Recipes[name] = build;

    public static bool Exists(string name) => Recipes.ContainsKey(name);

    /// <summary>A new object, ready for use when this returns; null if there is no such template.</summary>
    public static SceneObject? Instantiate(string name, Vector3 position = default, Quaternion? rotation = null)
    {
        if (!Recipes.TryGetValue(name, out var build)) return null;
        var made = build();
        made.Name = name + "(Clone)";
        made.LocalPosition = position;
        made.LocalRotation = rotation ?? Quaternion.Identity;
        return made;
    }
}
