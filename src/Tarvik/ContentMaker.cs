using System.ComponentModel;
using System.Diagnostics;
using System.Runtime.InteropServices;
using Tarvik.Content;
using Tarvik.Engine;

namespace Tarvik;

/// <summary>Has the content built that this version of the game needs and that isn't there yet.</summary>
internal static class ContentMaker
{
    /// <returns>False if it cannot be built, or could not be seen; why has been said.</returns>
    public static bool Prepare(string index)
    {
        if (ContentStore.IsWhole(ContentStore.DefaultFolder, index, ContentBuilder.Version)) return true;
        if (!GameHost.HasDisplay()) return false;
        Console.WriteLine("Models, pictures and sounds are being made. The first time this takes some minutes.");
        // A process of its own: what building needs, up to some gigabytes, is gone before play begins.
        string builder = Path.Combine(AppContext.BaseDirectory, OperatingSystem.IsWindows() ? "Tarvik.Content.exe" : "Tarvik.Content");
        try
        {
            using var building = Process.Start(new ProcessStartInfo(builder, ["--index", index]))!;
            // Whoever ends the game now doesn't want minutes of work to go on.
            using var terminate = PosixSignalRegistration.Create(PosixSignal.SIGTERM, _ => building.Kill());
            building.WaitForExit();
            return building.ExitCode == 0;
        }
        catch (Win32Exception e)
        {
            Console.Error.WriteLine($"{builder} cannot be started: {e.Message}");
            return false;
        }
    }
}
