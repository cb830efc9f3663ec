namespace Tarvik.Engine;

/// <summary>Notes for whoever looks into a problem; on standard error, so that output can be piped.</summary>
public static class Log
{
    private static readonly Lock Whole = new();

    /// <summary>Everything written, for tests and for a file if somebody wants one.</summary>
    public static event Action<string>? Written;

    public static void Info(string message) => Write("info", message);

    public static void Warning(string message) => Write("warning", message);

    public static void Error(string message) => Write("error", message);

    private static void Write(string level, string message)
    {
        // In pieces: notes come in play as well, where nothing is to leave garbage.
        lock (Whole)
        {
            try
            {
                Console.Error.Write('[');
                Console.Error.Write(level);
                Console.Error.Write("] ");
                Console.Error.WriteLine(message);
            }
            catch (IOException)
            {
                // The terminal was closed.
            }
        }
        Written?.Invoke($"[{level}] {message}");
    }
}
