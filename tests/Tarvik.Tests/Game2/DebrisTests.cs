/*
 * Checks how a DebrisMeshGenerator cuts a model's meshes into pieces, works in slices and hands
 * out numbers for its jobs. Each test builds a small SceneObject model, gets a number from
 * GenerateDebris and calls DoGeneration until it returns false, after which the pieces are
 * complete. The tests cut the same Bar, and Corners turns meshes into sorted text, so that they
 * compare equal whatever the order of their triangles.
 */
using System.Numerics;
using Tarvik.Engine;

namespace Tarvik.Tests.Game2;

public class DebrisTests
{
    /// <summary>A row of crossed strips, and a halo around it.</summary>
    internal static readonly MeshData Bar = MakeBar();

    [Theory]
    [InlineData(1)]
    [InlineData(3)]
    [InlineData(5)]
    public void PiecesMakeUpTheModel(int pieces)
    {
        var generator = new DebrisMeshGenerator(50, 4);
        var model = new SceneObject("model");
        new SceneObject("left", model).AddComponent(new MeshRenderer(new Mesh(Bar)));
        new SceneObject("right", model).AddComponent(new MeshRenderer(new Mesh(Bar)));
        int id = generator.GenerateDebris(model, pieces);
        Assert.Equal(DebrisMeshGenerator.DebrisGenerationState.StillGenerating, generator.CheckGenerationStatus(id));
        // With 50 as its first argument the generator must need more than two calls that return
        // true; the other tests pass 5000 and don't count.
        int slices = 0;
        while (generator.DoGeneration()) slices++;
        Assert.True(slices > 2);
        Assert.Equal(DebrisMeshGenerator.DebrisGenerationState.Completed, generator.CheckGenerationStatus(id));

        var made = generator.GetGeneratedDebris(id)!;
        Assert.Equal(2 * pieces, made.Length);
        // Pieces come grouped by part: of 3 pieces each, 0 to 2 belong to one bar and 3 to 5 to
        // the other. Each group must add up to the solid half alone, so the glowing half yields no
        // debris.
        var solid = Corners(Bar, Vector3.Zero, Bar.Parts[0].Count);
        foreach (var side in (DebrisMesh[][])[made[..pieces], made[pieces..]])
            Assert.Equal(solid, side.SelectMany(p => Corners(p.debrisMesh!.Data, p.debrisBoundsCenter, int.MaxValue)).Order());
    }

    [Fact]
    public void PiecesFlyOffFromWhereTheirPartWas()
    {
        ActorScene.Open();
        var generator = GameController.TheDMG = new DebrisMeshGenerator(5000, 1);
        // The scale acts on the tail's offset too, which puts its origin at (10, 20 + 2 * 3, 50 -
        // 2 * 27) = (10, 26, -4).
        var model = new SceneObject("model") { LocalPosition = new Vector3(10, 20, 50), LocalScale = new Vector3(2) };
        var tail = new SceneObject("tail", model) { LocalPosition = new Vector3(0, 3, -27), LocalRotation = Maths.AngleAxis(90, Vector3.UnitY) };
        tail.AddComponent(new MeshRenderer(new Mesh(Bar)) { SharedMaterials = [new Material(Shader.Lit)] });
        int id = generator.GenerateDebris(model, 1);
        while (generator.DoGeneration())
        {
        }
        new ChangeShaderCollider(model, "model").ExplodeWithDebrisGenerator(model, id, Color.White, 20);
        var piece = Assert.Single(GameController.myStructManager.List_Struct, o => o.mesh != null);
        // No rotation enters this sum, so the quarter turn of the tail must already be in the
        // vertices of the piece.
        var corner = piece.pos + piece.scaleobj * piece.mesh!.Data.Vertices[0].Position;
        Assert.Equal(0, Vector3.Distance(tail.TransformPoint(Bar.Vertices[0].Position), corner), 0.01f);
    }

    [Fact]
    public void NumbersAreGivenOutAgain()
    {
        var generator = new DebrisMeshGenerator(5000, 2);
        var model = new SceneObject("model");
        Assert.Equal(-1, generator.GenerateDebris(model, 3));
        model.AddComponent(new MeshRenderer(new Mesh(Bar)));
        Assert.Equal(-1, generator.GenerateDebris(model, 0));
        Assert.Equal(
            [0, 1, -1], [generator.GenerateDebris(model, 1), generator.GenerateDebris(model, 1), generator.GenerateDebris(model, 1)]);
        // Given up while it is still cut, it is held no longer, but its number stays taken until the work is done.
        generator.DoneWithDebris(0);
        Assert.Null(generator.GetGeneratedDebris(0));
        Assert.Equal(-1, generator.GenerateDebris(model, 1));
        while (generator.DoGeneration())
        {
        }
        // Number 1 was not given back, so 0 is the one that is free.
        Assert.Equal(0, generator.GenerateDebris(model, 1));
    }

    private static IEnumerable<string> Corners(MeshData mesh, Vector3 shift, int count) =>
        mesh.Indices.Take(count).Select(i => $"{mesh.Vertices[i].Position + shift:F2}").Order();

    private static MeshData MakeBar()
    {
        var random = new SeededRandom(3);
        var vertices = new Vertex[60];
        for (int i = 0; i < vertices.Length; i++) vertices[i].Position = new Vector3(i / 4f, random.Signed() * 3, random.Signed() * 3);
        // Each vertex but the last two starts a triangle: 58 triangles, 174 indices, of which the
        // first 87 are solid and the other 87 glow.
        int[] indices = [.. Enumerable.Range(0, vertices.Length - 2).SelectMany(i => new[] { i, i + 1, i + 2 })];
        int solid = indices.Length / 6 * 3;
        return new MeshData(vertices, indices, [new(0, solid, SurfaceKind.Solid), new(solid, indices.Length - solid, SurfaceKind.Glow)]);
    }
}
