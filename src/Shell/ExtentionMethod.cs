using Tarvik.Engine;

namespace Tarvik;

public static class ExtentionMethod
{
    /// <summary>Switches an object and then everything below it.</summary>
    public static void SetActiveRecursivelyExt(this SceneObject obj, bool state)
    {
        obj.SetActive(state);
        foreach (var child in obj.Children) child.SetActiveRecursivelyExt(state);
    }
}
