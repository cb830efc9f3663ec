using System.Globalization;

namespace Tarvik.Engine;

/// <summary>The application's own data folder. Old files stay whole until new ones are.</summary>
public static class Storage
{
    /// <summary>
    /// Ends the name of a file that is being written, after the number of the process that writes it: two games may run at once.
    /// </summary>
    private const string Unfinished = ".new";

    private const string Probe = "probe";

    /// <summary>Others look at files for a moment: backups, virus scanners.</summary>
    private const int ReadingTries = 5;
    private const int MillisecondsBetweenTries = 100;

    /// <summary>Of one name; then the last gives way to the next: what was worth most is the oldest.</summary>
    private const int MostKept = 9;

    /// <summary>Files to be set aside before they are replaced; also the lock of what two threads use.</summary>
    private static readonly HashSet<string> ToBeKept = [];

    /// <summary>The last of the writes under way, which follow one another: no disk is so slow that play would wait for it.</summary>
    private static Task writing = Task.CompletedTask;
    private static string? news;

    /// <summary>
    /// What could not be written the last time. On a full disk small files still get through: that is no end of the trouble.
    /// </summary>
    private static readonly HashSet<string> Failing = [];

    static Storage() => AppDomain.CurrentDomain.ProcessExit += static (_, _) => Finish();

    /// <summary>Counts what has been written: steps in which it stands still leave no copy of a file behind.</summary>
    public static int Writes { get; private set; }

    /// <summary>Settable for tests.</summary>
    public static string Folder { get; set; } =
        Path.Combine(
            Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.DoNotVerify),
            "tarvik", "saves");

    /// <summary>Why nothing can be written to a folder, which is made if need be; null if all is well.</summary>
    public static string? FaultOf(string folder)
    {
        try
        {
            Directory.CreateDirectory(folder);
            string probe = Path.Combine(folder, Probe);
            // A full disk takes empty files.
            Replace(probe, new byte[4096]);
            File.Delete(probe);
            return null;
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            return e.Message;
        }
    }

    /// <summary>
    /// The same for what is saved. Whoever is told so before anything was won need not hear it again from the first save.
    /// </summary>
    public static string? FaultOfSaves()
    {
        string? fault = FaultOf(Folder);
        if (fault != null) Failing.Add(Probe);
        return fault;
    }

    /// <summary>Removes what processes left behind that ended while they wrote.</summary>
    public static void Sweep(string folder)
    {
        try
        {
            if (!Directory.Exists(folder)) return;
            foreach (string file in Directory.EnumerateFiles(folder, $"*{Unfinished}", SearchOption.AllDirectories))
            {
                string writer = Path.GetExtension(file[..^Unfinished.Length]);
                if (int.TryParse(writer.AsSpan(Math.Min(1, writer.Length)), CultureInfo.InvariantCulture, out int process)
                    && !IsRunning(process))
                {
                    File.Delete(file);
                }
            }
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"Unfinished files stay in {folder}: {e.Message}");
        }
    }

    private static bool IsRunning(int process)
    {
        try
        {
            using var found = System.Diagnostics.Process.GetProcessById(process);
            return true;
        }
        catch (ArgumentException)
        {
            return false;
        }
    }

    /// <summary>Writes beside the old file, flushes, and puts the new one in its place.</summary>
    public static void Replace(string path, ReadOnlySpan<byte> content)
    {
        string fresh = $"{path}.{Environment.CurrentManagedThreadId}.{Environment.ProcessId}{Unfinished}";
        try
        {
            using (var file = new FileStream(fresh, FileMode.Create, FileAccess.Write))
            {
                file.Write(content);
                file.Flush(flushToDisk: true);
            }
            File.Move(fresh, path, overwrite: true);
        }
        catch
        {
            File.Delete(fresh);
            throw;
        }
    }

    /// <summary>The whole file, or null if there is none or it cannot be read; then it is kept beside the next one.</summary>
    public static byte[]? Read(string name)
    {
        string path = PathOf(name);
        Finish();
        for (int tries = 1; ; tries++)
        {
            try
            {
                return File.Exists(path) ? File.ReadAllBytes(path) : null;
            }
            catch (IOException) when (tries < ReadingTries)
            {
                Thread.Sleep(MillisecondsBetweenTries);
            }
            catch (Exception e) when (e is IOException or UnauthorizedAccessException)
            {
                Keep(name, e.Message);
                return null;
            }
        }
    }

    /// <summary>Says what is wrong with a file. The next one doesn't replace it: it may hold what somebody can still save.</summary>
    public static void Keep(string name, string fault)
    {
        Log.Warning($"{name} is damaged: {fault}");
        lock (ToBeKept) ToBeKept.Add(name);
    }

    /// <summary>False for a file that is to be kept beside the next one.</summary>
    public static bool IsSound(string name)
    {
        lock (ToBeKept) return !ToBeKept.Contains(name);
    }

    /// <summary>False if the last write of a file failed: then it is older than what is in memory.</summary>
    public static bool IsWritten(string name)
    {
        Finish();
        return !Failing.Contains(name);
    }

    /// <summary>Has a file written, in a moment. If it can't be, there is <see cref="TakeNews"/>.</summary>
    public static void Write(string name, ReadOnlySpan<byte> content)
    {
        string path = PathOf(name);
        byte[] bytes = content.ToArray();
        Writes++;
        lock (ToBeKept) writing = writing.ContinueWith(_ => WriteNow(name, path, bytes), TaskScheduler.Default);
    }

    /// <summary>Waits until all is on the disk.</summary>
    public static void Finish() => writing.Wait();

    /// <summary>Why files can't be written any more, once for whoever tells the player.</summary>
    public static string? TakeNews() => news == null ? null : Interlocked.Exchange(ref news, null);

    public static void Delete(string name)
    {
        string path = PathOf(name);
        Finish();
        try
        {
            SetAside(name, path);
            File.Delete(path);
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            Log.Error($"{name} cannot be deleted: {e.Message}");
        }
    }

    private static void WriteNow(string name, string path, byte[] content)
    {
        try
        {
            Directory.CreateDirectory(Path.GetDirectoryName(path)!);
            SetAside(name, path);
            Replace(path, content);
            Failing.Remove(name);
            Failing.Remove(Probe);
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            Log.Error($"{name} cannot be written to {Path.GetDirectoryName(path)}: {e.Message} What was saved before is kept.");
            if (Failing.Count == 0) news = e.Message;
            Failing.Add(name);
        }
    }

    private static void SetAside(string name, string path)
    {
        if (IsSound(name)) return;
        if (File.Exists(path))
        {
            int number = 1;
            while (number < MostKept && File.Exists($"{path}.kept{number}")) number++;
            File.Move(path, $"{path}.kept{number}", overwrite: true);
        }
        lock (ToBeKept) ToBeKept.Remove(name);
    }

    private static string PathOf(string name) =>
        Path.GetFileName(name) == name && name.Length > 0
            ? Path.Combine(Folder, name)
            : throw new ArgumentException($"\"{name}\" is not a plain file name.");
}
