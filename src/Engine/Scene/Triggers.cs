namespace Tarvik.Engine;

/// <summary>A sphere or box that notices others.</summary>
public abstract class Collider : Component
{
}

/// <summary>Finds which colliders touch, once a step, and tells their objects.</summary>
public static class Triggers
{
    internal static void Pass()
    {
    }
}
