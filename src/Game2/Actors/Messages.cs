/*
 * Climbs from the touched object to its root and calls the matching IActor method on each
 * component there that implements it, in the order of the list. The calls run at once, so the
 * listeners have answered when a method returns.
 */
using Tarvik.Engine;

namespace Tarvik;

/// <summary>Carries what happened to the root of whatever was touched. Roots where nobody listens let it pass.</summary>
public static class Messages
{
    public static void ApplyDamage(SceneObject touched, in ColInfo data)
    {
        var root = touched.Root;
        for (int i = 0; i < root.Components.Count; i++) (root.Components[i] as IActor)?.ApplyDamage(data);
    }

    /// <summary>
    /// Listeners get the same array one after another: what one writes into it, as a shield does
    /// with entry 4, the next one reads.
    /// </summary>
    public static void LevelOBJCollision(SceneObject touched, float[] data)
    {
        var root = touched.Root;
        for (int i = 0; i < root.Components.Count; i++) (root.Components[i] as IActor)?.LevelOBJCollision(data);
    }

    public static void FrontOBJCollisionProcess(SceneObject touched, float y)
    {
        var root = touched.Root;
        for (int i = 0; i < root.Components.Count; i++) (root.Components[i] as IActor)?.FrontOBJCollisionProcess(y);
    }

    public static void FrozeCollisionProcess(SceneObject touched)
    {
        var root = touched.Root;
        for (int i = 0; i < root.Components.Count; i++) (root.Components[i] as IActor)?.FrozeCollisionProcess();
    }
}
