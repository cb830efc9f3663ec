/*
 * Checks that a content store tells whole content from damaged or outdated content. Each test
 * writes one piece and an index into its own temporary folder, spoils something, and asks IsWhole,
 * which must refuse at once or, for some damage, after a read has failed.
 */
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
        // A folder without an index is not whole.
        Assert.False(ContentStore.IsWhole(folder, index, "new"));
        var store = new ContentStore(folder);
        store.Add(ContentKind.Bytes, "map", "aamap");
        store.Save("aamap", [7]);
        if (fault == "no file") File.Delete(store.PathOf("aamap"));
        if (fault == "an empty file") File.WriteAllBytes(store.PathOf("aamap"), []);
        store.WriteIndex(index, fault == "another version" ? "old" : "new");
        // Only the last six characters go, so the index still begins as it should.
        if (fault == "half an index") File.WriteAllText(index, File.ReadAllText(index)[..^6]);
        Assert.Equal(isWhole, ContentStore.IsWhole(folder, index, "new"));
    }

    /// <summary>Whatever has become of a piece or of the index: the next start builds it anew, and nobody plays with it.</summary>
    [Fact]
    public void EveryDamageIsNoticedAndMended()
    {
        string index = Path.Combine(folder, "index");
        // The fixed seed makes a failing round come back in the same way.
        var random = new SeededRandom(3);
        var piece = new byte[500];
        for (int i = 0; i < piece.Length; i++) piece[i] = (byte)random.Range(0, 256);
        for (int i = 0; i < 300; i++)
        {
            var store = new ContentStore(folder);
            store.Add(ContentKind.Bytes, "map", "aamap");
            store.Save("aamap", piece);
            store.WriteIndex(index, "new");
            // Even rounds spoil the index, odd ones the piece, and i / 2 % 4 picks the damage:
            // round 5 fills the piece with zeros.
            string victim = i % 2 == 0 ? index : store.PathOf("aamap");
            byte[] file = File.ReadAllBytes(victim);
            switch (i / 2 % 4)
            {
                case 0: file[random.Range(0, file.Length)] ^= (byte)(1 << random.Range(0, 8)); break;
                // At least the last byte goes, and at times the whole file.
                case 1: file = file[..random.Range(0, file.Length)]; break;
                case 2: Array.Clear(file, 0, file.Length); break;
                default: file = [.. file, 0]; break;
            }
            File.WriteAllBytes(victim, file);
            // IsWhole may miss some damage at first. The read must then throw, and it must leave
            // the content marked as not whole, or the next start would accept it again.
            if (ContentStore.IsWhole(folder, index, "new"))
                Assert.Throws<ContentException>(() => ContentStore.Open(folder, index).Read(ContentKind.Bytes, "map"));
            Assert.False(ContentStore.IsWhole(folder, index, "new"));
        }
    }
}
