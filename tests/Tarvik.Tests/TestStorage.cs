using System.Runtime.CompilerServices;
using Tarvik.Engine;

namespace Tarvik.Tests;

/// <summary>Tests never touch what the player has saved.</summary>
internal static class TestStorage
{
    /// <summary>All that tests write on the way; it goes when they end.</summary>
    internal static string Folder { get; } = Directory.CreateTempSubdirectory("tarvik").FullName;

    [ModuleInitializer]
    internal static void UseOwnFolder()
    {
        Storage.Folder = Directory.CreateDirectory(Path.Combine(Folder, "saves")).FullName;
        AppDomain.CurrentDomain.ProcessExit += (_, _) => Directory.Delete(Folder, recursive: true);
    }

    /// <summary>For tests that save: the next ones begin with nothing.</summary>
    internal static void Forget()
    {
        Storage.Finish();
        foreach (string file in Directory.GetFiles(Storage.Folder)) File.Delete(file);
    }
}
