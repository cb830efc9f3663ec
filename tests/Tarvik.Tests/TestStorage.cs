using System.Runtime.CompilerServices;
using Tarvik.Engine;

namespace Tarvik.Tests;

/// <summary>Tests never touch what the player has saved.</summary>
internal static class TestStorage
{
    [ModuleInitializer]
    internal static void UseOwnFolder()
    {
        string folder = Directory.CreateTempSubdirectory("tarvik").FullName;
        Storage.Folder = folder;
        AppDomain.CurrentDomain.ProcessExit += (_, _) => Directory.Delete(folder, recursive: true);
    }

    /// <summary>For tests that save: the next ones begin with nothing.</summary>
    internal static void Forget()
    {
        foreach (string file in Directory.GetFiles(Storage.Folder)) File.Delete(file);
    }
}
