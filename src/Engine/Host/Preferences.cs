namespace Tarvik.Engine;

/// <summary>Whole numbers by name that the machine's side of the application keeps about itself while it runs.</summary>
public static class Preferences
{
    private static readonly Dictionary<string, int> Values = [];

    /// <summary>0 for a name that was never set.</summary>
    public static int Get(string name) => Values.GetValueOrDefault(name);

    public static void Set(string name, int value) => Values[name] = value;

    /// <summary>For tests that start over.</summary>
    public static void Clear() => Values.Clear();
}
