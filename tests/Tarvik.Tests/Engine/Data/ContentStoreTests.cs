using Tarvik.Engine;

namespace Tarvik.Tests;

public sealed class ContentStoreTests : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory().FullName;

    public void Dispose() => Directory.Delete(folder, recursive: true);

    /// <summary>The game starts at once with whole content, and has it built after an update or when files are gone.</summary>
    [Theory]
    [InlineData("new", false, true)]
    [InlineData("old", false, false)]
    [InlineData("new", true, false)]
    public void ContentIsWholeForItsOwnVersionWithAllFiles(string version, bool fileIsGone, bool isWhole)
    {
        string index = Path.Combine(folder, "index");
        Assert.False(ContentStore.IsWhole(folder, index, "new"));
        var store = new ContentStore(folder);
        store.Add(ContentKind.Bytes, "map", "aamap");
        Directory.CreateDirectory(Path.Combine(folder, "aa"));
        File.WriteAllBytes(store.PathOf("aamap"), [7]);
        store.WriteIndex(index, version);
        if (fileIsGone) File.Delete(store.PathOf("aamap"));
        Assert.Equal(isWhole, ContentStore.IsWhole(folder, index, "new"));
        Assert.True(ContentStore.Open(folder, index).Has(ContentKind.Bytes, "map"));
    }
}
