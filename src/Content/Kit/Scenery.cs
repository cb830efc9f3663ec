using System.Numerics;
using Tarvik.Engine;

namespace Tarvik.Content.Kit;

/// <summary>A landscape or building on its way into a model: pieces that shade each other, foliage, water and light.</summary>
public sealed class Scenery
{
    private readonly List<(SurfaceKind Kind, Mesh Mesh, bool IsShaded)> pieces = [];

    public Scenery Add(Mesh mesh) => Add(SurfaceKind.Solid, mesh);

    public Scenery Add(Solid solid, float maxEdge = 0, float shade = 0) => Add(Mesh.From(solid, maxEdge, shade));

    public Scenery Add(SurfaceKind kind, Mesh mesh)
    {
        pieces.Add((kind, mesh, kind == SurfaceKind.Solid));
        return this;
    }

    /// <summary>Adds what is too far or too flat to need baked shade.</summary>
    public Scenery AddUnshaded(Mesh mesh)
    {
        pieces.Add((SurfaceKind.Solid, mesh, false));
        return this;
    }

    /// <summary>The model: a root and, below it, one node for each slice along z, nearest first.</summary>
    /// <param name="reach">How far neighbours shade each other, in units; 0 bakes nothing.</param>
    /// <param name="sliceLength">0 makes one node of all.</param>
    public ModelData Build(string name, float reach, float sliceLength = 0, int rays = 28, float floor = .12f, float power = 1.2f)
    {
        if (reach > 0) Occlusion.Bake([.. pieces.Where(p => p.IsShaded).Select(p => p.Mesh)], reach, rays, floor, power);
        if (sliceLength == 0)
        {
            return new ModelData(
                [new NodeData(name, -1, Vector3.Zero, Quaternion.Identity, Vector3.One, Mesh.ToData(pieces.Select(p => (p.Kind, p.Mesh))))],
                []);
        }

        var slices = new SortedDictionary<float, List<(SurfaceKind, Mesh)>>();
        foreach (var piece in pieces)
        {
            foreach (var (z, part) in piece.Mesh.Slices(sliceLength))
            {
                if (!slices.TryGetValue(z, out var list)) slices[z] = list = [];
                list.Add((piece.Kind, part.Move(new Vector3(0, 0, -z))));
            }
        }
        var nodes = new List<NodeData> { new(name, -1, Vector3.Zero, Quaternion.Identity, Vector3.One) };
        foreach (var (z, surfaces) in slices)
        {
            nodes.Add(
                new NodeData($"{name} {nodes.Count}", 0, new Vector3(0, 0, z), Quaternion.Identity, Vector3.One, Mesh.ToData(surfaces)));
        }
        return new ModelData([.. nodes], []);
    }
}
