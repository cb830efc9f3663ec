namespace Tarvik.Engine;

/// <summary>Notes for whoever looks into a problem; on standard error, so that output can be piped.</summary>
public static class Log
{
    /// <summary>Everything written, for tests and for a file if somebody wants one.</summary>
    public static event Action<string>? Written;

    public static void Info(string message) => Write("info", message);

    public static void Warning(string message) => Write("warning", message);

    public static void Error(string message) => Write("error", message);

    private static void Write(string level, string message)
    {
        string line = $"[{level}] {message}";
        Console.Error.WriteLine(line);
        Written?.Invoke(line);
    }
}
