namespace Tarvik.Engine;

/// <summary>
/// The built content on disk: files named by the hash of what they were made from,
/// and one index that says which of them a name stands for.
/// </summary>
public sealed class ContentStore
{
    /// <summary>Starts the index's line that says which version of the builder it comes from.</summary>
    private const string BuiltBy = "built by ";

    private readonly Dictionary<(ContentKind Kind, string Name), string> files = [];
    private string builtBy = "";

    /// <summary>Where built files are kept for all checkouts on this machine.</summary>
    public static string DefaultFolder { get; } =
        Environment.GetEnvironmentVariable("TARVIK_CONTENT") is { Length: > 0 } folder
            ? folder
            : Path.Combine(Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.DoNotVerify), "tarvik", "content");

    public string Folder { get; }

    public ContentStore(string folder) => Folder = folder;

    public IEnumerable<(ContentKind Kind, string Name)> Entries => files.Keys;

    /// <exception cref="ContentException">Nothing was built yet, or the index is damaged.</exception>
    public static ContentStore Open(string folder, string indexFile)
    {
        var store = new ContentStore(folder);
        try
        {
            foreach (string line in File.ReadLines(indexFile))
            {
                if (line.StartsWith(BuiltBy, StringComparison.Ordinal)) store.builtBy = line[BuiltBy.Length..];
                else if (line.Split('\t') is [var kind, var name, { Length: > 2 } hash]) store.files[(Enum.Parse<ContentKind>(kind), name)] = hash;
                else throw new InvalidDataException("its index is cut short");
            }
            return store;
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException or ArgumentException or InvalidDataException)
        {
            throw new ContentException($"The built content is missing or damaged ({e.Message}). Start the game again to build it.");
        }
    }

    public void Add(ContentKind kind, string name, string hash) => files[(kind, name)] = hash;

    /// <summary>Whether the index comes from that version of the builder, and all its files are there.</summary>
    public static bool IsWhole(string folder, string indexFile, string builder)
    {
        if (!File.Exists(indexFile)) return false;
        try
        {
            var store = Open(folder, indexFile);
            return store.builtBy == builder && store.files.Values.All(store.IsBuilt);
        }
        catch (ContentException)
        {
            // The builder writes another.
            return false;
        }
    }

    public void WriteIndex(string indexFile, string builder)
    {
        string text = $"{BuiltBy}{builder}\n" + string.Concat(files.OrderBy(f => f.Key).Select(f => $"{f.Key.Kind}\t{f.Key.Name}\t{f.Value}\n"));
        File.WriteAllText(indexFile + ".new", text);
        File.Move(indexFile + ".new", indexFile, overwrite: true);
    }

    /// <summary>Whether that file is there. Empty ones are left behind when the machine loses its power.</summary>
    public bool IsBuilt(string hash) => new FileInfo(PathOf(hash)) is { Exists: true, Length: > 0 };

    public string PathOf(string hash) => Path.Combine(Folder, hash[..2], hash);

    public bool Has(ContentKind kind, string name) => files.ContainsKey((kind, name));

    /// <summary>Removes a file that turned out to be damaged, so that it is built anew.</summary>
    public void Discard(ContentKind kind, string name)
    {
        try
        {
            File.Delete(PathOf(files[(kind, name)]));
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"The damaged {kind.ToString().ToLowerInvariant()} \"{name}\" cannot be removed from {Folder}: {e.Message}");
        }
    }

    /// <summary>The bytes of one file.</summary>
    /// <exception cref="ContentException">The name is unknown or its file cannot be read.</exception>
    public byte[] Read(ContentKind kind, string name)
    {
        if (!files.TryGetValue((kind, name), out string? hash))
            throw new ContentException($"There is no {kind.ToString().ToLowerInvariant()} named \"{name}\" in the built content.");
        try
        {
            return File.ReadAllBytes(PathOf(hash));
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            throw new ContentException($"The {kind.ToString().ToLowerInvariant()} \"{name}\" cannot be read ({e.Message}). Start the game again to build it anew.");
        }
    }
}

/// <summary>Content that is missing or damaged; the message names it and says what to do.</summary>
public sealed class ContentException(string message) : Exception(message);
