namespace Tarvik.Engine;

/// <summary>
/// The place of each component class within the per-step and the late callbacks, handed over by the game.
/// Lower numbers come first; classes that are not listed come at 0.
/// </summary>
public static class StepOrder
{
    private static readonly Dictionary<Type, Place> Places = [];

    /// <param name="StopsInPause">Whether the class gets no callbacks while the game is paused.</param>
    public readonly record struct Place(int Step, int Late, bool StopsInPause);

    public static void Set<T>(int step = 0, int late = 0, bool stopsInPause = false) where T : Component =>
        Places[typeof(T)] = new Place(step, late, stopsInPause);

    /// <summary>The entry of the class or of its nearest listed base class.</summary>
    public static Place Of(Type type)
    {
        for (var t = type; t != null; t = t.BaseType)
        {
            if (Places.TryGetValue(t, out var place)) return place;
        }
        return default;
    }
}
