namespace Tarvik.Content;

/// <summary>Tells whoever watches how far the building is: lines over one another, or in a log one every few seconds.</summary>
public static class Progress
{
    private const int LogEvery = 1000;
    private static readonly Lock Gate = new();
    private static long lastLogged = -LogEvery;
    private static bool isOpen;

    public static void Show(string line)
    {
        lock (Gate)
        {
            if (Console.IsOutputRedirected)
            {
                if (Environment.TickCount64 - lastLogged < LogEvery) return;
                lastLogged = Environment.TickCount64;
                Console.WriteLine(line);
                return;
            }
            int width = Math.Max(20, Console.WindowWidth) - 1;
            Console.Write("\r" + (line.Length > width ? line[..width] : line.PadRight(width)));
            isOpen = true;
        }
    }

    public static void End()
    {
        if (isOpen) Console.WriteLine();
        isOpen = false;
    }
}
