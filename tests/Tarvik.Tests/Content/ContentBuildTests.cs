/*
 * Tests how content is fingerprinted, stored and built. The small static methods serve as test
 * data by their code rather than their results: CodeHash reads them through the method behind a
 * delegate. The other tests send a model and a texture through ContentFile and back, and fill
 * catalogs whose items differ in captured values or hold faults. Each test makes its own data, so
 * none relies on another having run.
 */
using System.Numerics;
using Tarvik.Content;
using Tarvik.Engine;

namespace Tarvik.Tests;

public class ContentBuildTests
{
    private static int Inner(int x) => x * 3;

    /// <summary>
    /// Gives 12, as CallsNothing does, so the result can't tell the two apart, only the code can.
    /// </summary>
    private static int CallsInner() => Inner(4);

    private static int CallsNothing() => 12;

    [Fact]
    public void AFingerprintIsStableAndFollowsCalls()
    {
        string Of(Func<int> f) => CodeHash.Of(f.Method, []);
        Assert.Equal(Of(CallsInner), Of(CallsInner));
        Assert.NotEqual(Of(CallsInner), Of(CallsNothing));
        Assert.NotEqual(Of(CallsInner), Of(() => Inner(4) + 1));
    }

    private static IEnumerable<int> Yields()
    {
        yield return Inner(4);
    }

    private static async Task<int> Awaits()
    {
        await Task.Yield();
        return Inner(4);
    }

    /// <summary>The compiler moves what such routines do into classes of its own.</summary>
    [Fact]
    public void AFingerprintSeesWhatYieldsOrAwaits()
    {
        var inner = ((Func<int, int>)Inner).Method;
        Assert.Contains(inner, CodeHash.Reach(((Func<IEnumerable<int>>)Yields).Method));
        Assert.Contains(inner, CodeHash.Reach(((Func<Task<int>>)Awaits).Method));
        // The counter-check: a Reach that simply listed every method would pass the two lines
        // above, but not this one.
        Assert.DoesNotContain(inner, CodeHash.Reach(((Func<int>)CallsNothing).Method));
    }

    /// <summary>One lambda for all of them: only what it took along tells them apart.</summary>
    [Fact]
    public void AFingerprintSeesWhatALambdaTookAlong()
    {
        var catalog = new ContentCatalog();
        (string Name, Func<int> Size)[] crates = [("small", CallsNothing), ("large", CallsInner)];
        foreach (var crate in crates)
        {
            int times = 0;
            foreach (char letter in "ab")
            {
                times++;
                // Size gives 12 for both crates, so "small 1" and "large 1" would both make 12 *
                // 97 = 1164 zero bytes. Four different hashes therefore can't come from the bytes
                // alone. The lambda captures crate and letter; times goes only into the name.
                catalog.Bytes($"{crate.Name} {times}", () => new byte[crate.Size() * letter]);
            }
        }
        Assert.Equal(4, catalog.Items.Select(item => ContentBuilder.HashOf(catalog, item)).Distinct().Count());
    }

    [Fact]
    public void ModelsAndTexturesComeBackAsTheyWereWritten()
    {
        var mesh = new MeshData(
            [new Vertex { Position = new(1, 2, 3), Color = new(1, 2, 3, 4) }, default, default], [0, 1, 2], [new(0, 3, SurfaceKind.Glow)]);
        var model = new ModelData(
            [
                new("root", -1, Vector3.Zero, Quaternion.Identity, Vector3.One),
                new("arm", 0, Vector3.UnitY, Quaternion.Identity, Vector3.One, mesh),
                new("other arm", 0, -Vector3.UnitY, Quaternion.Identity, Vector3.One, mesh, 300, new LampData(Vector3.UnitX, 40), mesh, 90),
            ],
            [new("wave", 2, WrapMode.Loop, [new("arm", [0, 2], [Quaternion.Identity, Quaternion.Identity])])]);
        var back = ContentFile.ReadModel(ContentFile.Write(model));
        Assert.Equal("arm", back.Nodes[1].Name);
        Assert.Equal(mesh.Vertices[0], back.Nodes[1].Mesh!.Vertices[0]);
        Assert.Equal(mesh.Parts, back.Nodes[1].Mesh!.Parts);
        // Both arms were given one mesh object. Same asks for one object again, not for two equal
        // copies, so the sharing has to survive the file.
        Assert.Same(back.Nodes[1].Mesh, back.Nodes[2].Mesh);
        Assert.Equal((300, new LampData(Vector3.UnitX, 40)), (back.Nodes[2].Reach, back.Nodes[2].Lamp));
        Assert.Equal(90, back.Nodes[2].PlainFrom);
        Assert.Same(back.Nodes[2].Mesh, back.Nodes[2].Plain);
        Assert.Equal(WrapMode.Loop, back.Clips[0].Wrap);

        var texture = new TextureData(2, 1, [10, 20, 30, 40, 255, 0, 0, 255], Wrap.Repeat, false);
        var read = ContentFile.ReadTexture(ContentFile.Write(texture));
        Assert.Equal(texture.Rgba, read.Rgba);
        Assert.Equal(Wrap.Repeat, read.Wrap);
        // Cut off after 120 bytes, a model must be refused as invalid data, not read as far as it
        // goes.
        Assert.Throws<InvalidDataException>(() => ContentFile.ReadModel(ContentFile.Write(model)[..120]));
    }

    [Fact]
    public void TheBuilderNamesWhatFailsAndWhatIsMissing()
    {
        // A new, empty folder keeps the results of earlier builds out of this one.
        string folder = Directory.CreateTempSubdirectory("tarvik").FullName;
        var catalog = new ContentCatalog();
        catalog.Model("crane", () => new ModelData([new("hook", -1, Vector3.Zero, Quaternion.Identity, Vector3.One)], []));
        // The model has only a hook, so of these two parts just the cabin is missing.
        catalog.ExpectParts("crane", "hook", "cabin");
        catalog.Bytes("broken", () => throw new InvalidOperationException("no steel"));
        // One exception has to carry both faults, so the build must go on past the first one
        // before it throws.
        var fault = Assert.Throws<ContentException>(() => ContentBuilder.Build(catalog, folder, Path.Combine(folder, "index"), _ => { }));
        Assert.Contains("\"cabin\" is missing", fault.Message);
        Assert.Contains("no steel", fault.Message);
        Assert.DoesNotContain("hook\" is missing", fault.Message);
        Directory.Delete(folder, true);
    }
}
