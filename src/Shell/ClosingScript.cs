using System.Globalization;
using System.Text;
using Tarvik.Engine;

namespace Tarvik;

/// <summary>Leaves the screen's settings in a file when the application ends.</summary>
public static class ClosingScript
{
    public const string FileName = "ScreenSelectorPrefs.txt";

    private static readonly string[] Settings =
    [
        "Screenmanager Resolution Width",
        "Screenmanager Resolution Height",
        "Screenmanager Fullscreen mode",
        "Screenmanager Stereo 3D",
        "Quality",
        "Monitor",
    ];

    /// <summary>To be called once, before the first scene.</summary>
    public static void RunOnStart()
    {
        App.Quitting -= Quit;
        App.Quitting += Quit;
    }

    /// <summary>One number a line. A file that cannot be written must not keep the application from ending.</summary>
    public static void Quit()
    {
        var lines = new StringBuilder();
        foreach (string setting in Settings) lines.Append(Preferences.Get(setting).ToString(CultureInfo.InvariantCulture)).Append('\n');
        Storage.Write(FileName, Encoding.ASCII.GetBytes(lines.ToString()));
    }
}
