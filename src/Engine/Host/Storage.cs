namespace Tarvik.Engine;

/// <summary>The application's own data folder. Old files stay whole until new ones are.</summary>
public static class Storage
{
    /// <summary>Settable for tests.</summary>
    public static string Folder { get; set; } =
        Path.Combine(Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.DoNotVerify), "tarvik", "saves");

    /// <summary>Why nothing can be written to a folder, which is made if need be; null if all is well.</summary>
    public static string? FaultOf(string folder)
    {
        try
        {
            Directory.CreateDirectory(folder);
            string probe = Path.Combine(folder, $"probe.{Environment.ProcessId}");
            File.WriteAllBytes(probe, []);
            File.Delete(probe);
            return null;
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            return e.Message;
        }
    }

    /// <summary>The whole file, or null if there is none or it cannot be read.</summary>
    public static byte[]? Read(string name)
    {
        try
        {
            string path = PathOf(name);
            return File.Exists(path) ? File.ReadAllBytes(path) : null;
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"{name} cannot be read: {e.Message}");
            return null;
        }
    }

    /// <summary>Writes beside the old file, flushes, and puts the new one in its place. Failures are logged.</summary>
    public static bool Write(string name, ReadOnlySpan<byte> content)
    {
        try
        {
            Directory.CreateDirectory(Folder);
            string path = PathOf(name);
            // Two games may run at once.
            string fresh = $"{path}.{Environment.ProcessId}.new";
            using (var file = new FileStream(fresh, FileMode.Create, FileAccess.Write))
            {
                file.Write(content);
                file.Flush(flushToDisk: true);
            }
            File.Move(fresh, path, overwrite: true);
            return true;
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            Log.Error($"{name} cannot be written to {Folder}: {e.Message} What was saved before is kept.");
            return false;
        }
    }

    public static void Delete(string name)
    {
        try
        {
            File.Delete(PathOf(name));
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            Log.Error($"{name} cannot be deleted: {e.Message}");
        }
    }

    private static string PathOf(string name) =>
        Path.GetFileName(name) == name && name.Length > 0 ? Path.Combine(Folder, name) : throw new ArgumentException($"\"{name}\" is not a plain file name.");
}
