using System.Numerics;
using Tarvik.Content.Kit;
using Tarvik.Engine;

namespace Tarvik.Content;

/// <summary>Plants trees: their outlines are joined into long slices of the course, their details stand one by one.</summary>
internal sealed class Woods(Arrangement room, float sliceLength)
{
    private readonly SortedDictionary<int, (List<Mesh> Trunks, List<Mesh> Crowns)> slices = [];

    public void Plant(ForestTree tree, Vector3 foot, float turn, float scale, bool isNear = true)
    {
        var stand = Matrix4x4.CreateScale(scale) * Matrix4x4.CreateRotationY(turn * MathF.PI / 180) * Matrix4x4.CreateTranslation(foot);
        int slice = (int)MathF.Floor(foot.Z / sliceLength);
        if (!slices.TryGetValue(slice, out var meshes)) slices[slice] = meshes = ([], []);
        meshes.Trunks.Add(tree.Trunk.Apply(stand));
        meshes.Crowns.Add(tree.Crown.Apply(stand));
        // A tree shows its roots, limbs and single leaves from where they are large enough to be seen.
        if (isNear) room.Add(tree.Detail, foot, turn, scale, 240 + 15 * tree.Radius * scale);
    }

    public void Finish()
    {
        foreach (var (slice, meshes) in slices)
        {
            var origin = new Vector3(0, 0, slice * sliceLength);
            room.Add(
                Mesh.ToData(
                    (SurfaceKind.Solid, Mesh.Join(meshes.Trunks).Move(-origin)),
                    (SurfaceKind.Foliage, Mesh.Join(meshes.Crowns).Move(-origin))),
                origin);
        }
    }
}
