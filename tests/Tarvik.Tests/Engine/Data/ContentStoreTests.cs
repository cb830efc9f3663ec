using Tarvik.Engine;

namespace Tarvik.Tests;

public sealed class ContentStoreTests : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory().FullName;

    public void Dispose() => Directory.Delete(folder, recursive: true);

    /// <summary>The game starts at once with whole content, and has it built after an update or whatever has become of the files.</summary>
    [Theory]
    [InlineData("", true)]
    [InlineData("another version", false)]
    [InlineData("no file", false)]
    [InlineData("an empty file", false)]
    [InlineData("half an index", false)]
    public void ContentIsWholeForItsOwnVersionWithAllFiles(string fault, bool isWhole)
    {
        string index = Path.Combine(folder, "index");
        Assert.False(ContentStore.IsWhole(folder, index, "new"));
        var store = new ContentStore(folder);
        store.Add(ContentKind.Bytes, "map", "aamap");
        Directory.CreateDirectory(Path.Combine(folder, "aa"));
        if (fault != "no file") File.WriteAllBytes(store.PathOf("aamap"), fault == "an empty file" ? [] : [7]);
        store.WriteIndex(index, fault == "another version" ? "old" : "new");
        if (fault == "half an index") File.WriteAllText(index, File.ReadAllText(index)[..^6]);
        Assert.Equal(isWhole, ContentStore.IsWhole(folder, index, "new"));
    }
}
