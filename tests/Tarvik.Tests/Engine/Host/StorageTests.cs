using System.Text;
using Tarvik.Engine;

namespace Tarvik.Tests;

public sealed class StorageTests : IDisposable
{
    private const string Name = "campaign";

    public void Dispose() => TestStorage.Forget();

    /// <summary>On a machine that damages them again and again, they don't fill the disk; what was worth most is the oldest.</summary>
    [Fact]
    public void NineDamagedFilesAreKept()
    {
        TestStorage.Forget();
        for (int i = 1; i <= 12; i++)
        {
            Storage.Write(Name, Encoding.ASCII.GetBytes($"{i}"));
            Storage.Finish();
            Storage.Keep(Name, "a test says so");
        }
        Save();
        Assert.Equal(
            ["sound", "1", "2", "3", "4", "5", "6", "7", "8", "12"],
            Directory.GetFiles(Storage.Folder).Order().Select(File.ReadAllText));
    }

    /// <summary>At the start and then with the first save would be twice; but what begins to fail later is news again.</summary>
    [Fact]
    public void TheSameTroubleIsToldOnce()
    {
        TestStorage.Forget();
        // Folders stand where files should be: as on a full disk, nothing can be written.
        string[] inTheWay = [Path.Combine(Storage.Folder, "probe"), Path.Combine(Storage.Folder, Name)];
        foreach (string folder in inTheWay) Directory.CreateDirectory(Path.Combine(folder, "full"));
        Assert.NotNull(Storage.FaultOfSaves());
        Save();
        Assert.Null(Storage.TakeNews());

        foreach (string folder in inTheWay) Directory.Delete(folder, recursive: true);
        Save();
        File.Delete(inTheWay[1]);
        Directory.CreateDirectory(Path.Combine(inTheWay[1], "full"));
        Save();
        Assert.NotNull(Storage.TakeNews());
        Directory.Delete(inTheWay[1], recursive: true);
        Save();
    }

    private static void Save()
    {
        Storage.Write(Name, "sound"u8);
        Storage.Finish();
    }
}
