using Tarvik.Content.Kit;
using Tarvik.Engine;

namespace Tarvik.Content.Game2.Desert;

/// <summary>Placed objects on their way into the game: one node with baked shade, as if they stood on the sand.</summary>
internal static class Pieces
{
    /// <param name="reach">How far parts shade each other, in units.</param>
    public static ModelData Finish(string name, float reach, params Mesh[] meshes)
    {
        var box = Bounds.Around([.. meshes.SelectMany(m => m.Vertices)]);
        float half = MathF.Max(box.Extents.X, box.Extents.Z) * 1.3f;
        var floor = Skin.Ground(DesertPaints.Bone, (_, _) => 0, -half, half, -half, half, half / 4).ToMesh();
        Occlusion.Bake([.. meshes, floor], reach, 40, .25f, 1.15f);
        return ModelData.Of(name, Mesh.ToData(meshes.Select(m => (SurfaceKind.Solid, m))));
    }

    public static ModelData Finish(string name, float reach, Solid solid, float maxEdge = 0) =>
        Finish(name, reach, Mesh.From(solid, maxEdge, .12f));
}
