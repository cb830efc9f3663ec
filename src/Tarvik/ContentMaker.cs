using System.ComponentModel;
using System.Diagnostics;
using System.Globalization;
using System.Runtime.InteropServices;
using System.Text;
using System.Text.RegularExpressions;
using Tarvik.Content;
using Tarvik.Engine;

namespace Tarvik;

/// <summary>Has the content built that this version of the game needs and that isn't there yet.</summary>
internal static partial class ContentMaker
{
    private const int MillisecondsPerPicture = 100;

    /// <returns>False if it cannot be built, or could not be seen; why has been said.</returns>
    public static bool Prepare(string index)
    {
        if (ContentStore.IsWhole(ContentStore.DefaultFolder, index, ContentBuilder.Version)) return true;
        Console.WriteLine("Models, pictures and sounds are being made. The first time this takes some minutes.");
        try
        {
            using var window = new WaitWindow($"{App.ProductName} makes its models, pictures and sounds, this once:");
            return Build(index, window);
        }
        catch (HostException e)
        {
            GameHost.ShowFault(e.Message);
            return false;
        }
    }

    private static bool Build(string index, WaitWindow window)
    {
        // A process of its own: what building needs, up to some gigabytes, is gone before play begins.
        string builder = Path.Combine(AppContext.BaseDirectory, OperatingSystem.IsWindows() ? "Tarvik.Content.exe" : "Tarvik.Content");
        float done = 0;
        var faults = new StringBuilder();
        try
        {
            using var building = new Process { StartInfo = new(builder, ["--index", index]) { RedirectStandardOutput = true, RedirectStandardError = true } };
            building.OutputDataReceived += (_, e) =>
            {
                if (e.Data == null) return;
                Console.WriteLine(e.Data);
                if (Share().Match(e.Data) is { Success: true } share) done = Number(share.Groups[1]) / Number(share.Groups[2]);
            };
            building.ErrorDataReceived += (_, e) => faults.AppendLine(e.Data);
            building.Start();
            building.BeginOutputReadLine();
            building.BeginErrorReadLine();
            // Whoever ends the game now doesn't want minutes of work to go on.
            using var terminate = PosixSignalRegistration.Create(PosixSignal.SIGTERM, _ => building.Kill());
            using var hangUp = PosixSignalRegistration.Create(PosixSignal.SIGHUP, _ => building.Kill());
            using var interrupt = PosixSignalRegistration.Create(PosixSignal.SIGINT, _ => building.Kill());
            using var quit = PosixSignalRegistration.Create(PosixSignal.SIGQUIT, _ => building.Kill());
            while (!building.WaitForExit(MillisecondsPerPicture))
            {
                if (window.Show(done)) continue;
                building.Kill();
                return false;
            }
            building.WaitForExit();
            if (building.ExitCode == 0) return true;
            // Whoever runs out of memory is ended without a word.
            GameHost.ShowFault(faults.ToString().Trim() is { Length: > 0 } said ? said : "The models, pictures and sounds could not all be made: something has ended their maker, as systems do that run out of memory. Close other programs and start the game again; it goes on from there.");
            return false;
        }
        catch (Win32Exception e)
        {
            GameHost.ShowFault($"{builder} cannot be started: {e.Message}");
            return false;
        }
    }

    private static float Number(Group digits) => int.Parse(digits.ValueSpan, CultureInfo.InvariantCulture);

    [GeneratedRegex(@"(\d+)/(\d+)")]
    private static partial Regex Share();
}
