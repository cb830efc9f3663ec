namespace Tarvik.Content;

/// <summary>The text and sound files that lie beside the code and are compiled into it.</summary>
public static class Resources
{
    public static Stream Open(string name) =>
        typeof(Resources).Assembly.GetManifestResourceStream(name) ?? throw new FileNotFoundException($"No embedded resource named \"{name}\".");

    public static string Text(string name)
    {
        using var reader = new StreamReader(Open(name));
        return reader.ReadToEnd();
    }
}
