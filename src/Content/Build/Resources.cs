using Tarvik.Engine;

namespace Tarvik.Content;

/// <summary>The text and sound files that lie beside the code and are compiled into it.</summary>
public static class Resources
{
    public static Stream Open(string name) =>
        typeof(Resources).Assembly.GetManifestResourceStream(name)
        ?? throw new ContentException($"There is no file \"{name}\" beside the content's code.");

    /// <summary>Names of all that end so, in a fixed order.</summary>
    public static IEnumerable<string> Names(string ending) =>
        typeof(Resources).Assembly.GetManifestResourceNames().Where(name => name.EndsWith(ending, StringComparison.Ordinal))
        .Order(StringComparer.Ordinal);

    public static string Text(string name)
    {
        using var reader = new StreamReader(Open(name));
        return reader.ReadToEnd();
    }
}
