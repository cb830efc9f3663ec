using Tarvik.Engine;

namespace Tarvik;

/// <summary>Searches among an object and all that hangs below it, sleeping ones included, in the scene's order.</summary>
public static class SceneTree
{
    /// <returns>Null if none has such a component.</returns>
    public static SceneObject[]? FindAllChildrenWithComponent<T>(SceneObject trans) where T : Component
    {
        var components = new List<T>();
        trans.GetComponentsInChildren(components);
        return components.Count == 0 ? null : components.ConvertAll(static c => c.Object).Distinct().ToArray();
    }

    public static SceneObject? FindChildInList(SceneObject[] transformList, string childName) =>
        Array.Find(transformList, o => o.Name == childName);

    public static SceneObject? GetChildObject(SceneObject o, string name) => o.Find(name);

    public static SceneObject? GetChildTransform(SceneObject o, string name) => o.Find(name);
}
