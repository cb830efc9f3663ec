using System.Buffers.Binary;
using System.Numerics;
using System.Runtime.InteropServices;
using System.Text;

namespace Tarvik.Engine;

/// <summary>
/// The built content on disk: files named by the hash of what they were made from,
/// and one index that says which of them a name stands for.
/// </summary>
public sealed class ContentStore
{
    /// <summary>Starts the index's line that says which version of the builder it comes from.</summary>
    private const string BuiltBy = "built by ";

    /// <summary>Ends the index: a checksum of all before it.</summary>
    private const string EndsWith = "ends with ";

    /// <summary>Every piece ends with a checksum of four bytes.</summary>
    private const int ChecksumBytes = 4;

    private readonly Dictionary<(ContentKind Kind, string Name), string> files = [];
    private string builtBy = "";

    /// <summary>Where built files are kept for all checkouts on this machine.</summary>
    public static string DefaultFolder { get; } =
        Environment.GetEnvironmentVariable("TARVIK_CONTENT") is { Length: > 0 } folder
            ? folder
            : Path.Combine(
                Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.DoNotVerify),
                "tarvik", "content");

    public string Folder { get; }

    public ContentStore(string folder) => Folder = folder;

    public IEnumerable<(ContentKind Kind, string Name)> Entries => files.Keys;

    /// <exception cref="ContentException">Nothing was built yet, or the index is damaged.</exception>
    public static ContentStore Open(string folder, string indexFile)
    {
        var store = new ContentStore(folder);
        try
        {
            string text = File.ReadAllText(indexFile);
            int end = text.LastIndexOf(EndsWith, StringComparison.Ordinal);
            if (end < 0 || text[end..] != EndOf(text[..end])) throw new InvalidDataException("its index is damaged");
            foreach (string line in text[..end].Split('\n', StringSplitOptions.RemoveEmptyEntries))
            {
                if (line.StartsWith(BuiltBy, StringComparison.Ordinal)) store.builtBy = line[BuiltBy.Length..];
                else if (line.Split('\t') is [var kind, var name, { Length: > 2 } hash])
                    store.files[(Enum.Parse<ContentKind>(kind), name)] = hash;
                else throw new InvalidDataException("its index is damaged");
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
        string text = $"{BuiltBy}{builder}\n"
            + string.Concat(files.OrderBy(f => f.Key).Select(f => $"{f.Key.Kind}\t{f.Key.Name}\t{f.Value}\n"));
        Storage.Replace(indexFile, Encoding.UTF8.GetBytes(text + EndOf(text)));
    }

    private static string EndOf(string text) => $"{EndsWith}{Checksum(Encoding.UTF8.GetBytes(text)):x8}\n";

    /// <summary>Whether that piece is there. Whether it is whole shows when it is read.</summary>
    public bool IsBuilt(string hash) => new FileInfo(PathOf(hash)) is { Exists: true, Length: > ChecksumBytes };

    public string PathOf(string hash) => Path.Combine(Folder, hash[..2], hash + ".piece");

    public void Save(string hash, ReadOnlySpan<byte> content)
    {
        var file = GC.AllocateUninitializedArray<byte>(content.Length + ChecksumBytes);
        content.CopyTo(file);
        BinaryPrimitives.WriteUInt32LittleEndian(file.AsSpan(content.Length), Checksum(content));
        Directory.CreateDirectory(Path.GetDirectoryName(PathOf(hash))!);
        Storage.Replace(PathOf(hash), file);
    }

    /// <summary>A piece by its hash; null if it is damaged. Then it is removed, so that it is built anew.</summary>
    public byte[]? Load(string hash)
    {
        string path = PathOf(hash);
        using (var file = new FileStream(path, FileMode.Open, FileAccess.Read, FileShare.Read, bufferSize: 0))
        {
            var content = GC.AllocateUninitializedArray<byte>((int)Math.Max(0, file.Length - ChecksumBytes));
            Span<byte> sum = stackalloc byte[ChecksumBytes];
            // Some file systems hand out less at a time than they are asked for: that is no damage.
            int read = file.ReadAtLeast(content, content.Length, throwOnEndOfStream: false);
            int summed = file.ReadAtLeast(sum, sum.Length, throwOnEndOfStream: false);
            if (read == content.Length && summed == sum.Length && BinaryPrimitives.ReadUInt32LittleEndian(sum) == Checksum(content))
                return content;
        }
        File.Delete(path);
        return null;
    }

    /// <summary>CRC-32C, for which processors have an instruction.</summary>
    private static uint Checksum(ReadOnlySpan<byte> bytes)
    {
        uint sum = uint.MaxValue;
        var words = MemoryMarshal.Cast<byte, ulong>(bytes);
        foreach (ulong word in words) sum = BitOperations.Crc32C(sum, word);
        foreach (byte rest in bytes[(words.Length * sizeof(ulong))..]) sum = BitOperations.Crc32C(sum, rest);
        // As it stands it would also be right for a file with a zero too many.
        return ~sum;
    }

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
        {
            throw new ContentException(
                $"There is no {kind.ToString().ToLowerInvariant()} named \"{name}\" in the built content. Is it misspelt, or still to be built by dotnet run --project src/Content?");
        }
        try
        {
            return Load(hash) ?? throw new IOException("it is damaged");
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            throw new ContentException($"The {kind.ToString().ToLowerInvariant()} \"{name}\" cannot be read ({e.Message}). Start the game again to build it anew.");
        }
    }
}

/// <summary>Content that is missing or damaged; the message names it and says what to do.</summary>
public sealed class ContentException(string message) : Exception(message);
