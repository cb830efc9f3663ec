using System.Numerics;
using Tarvik.Engine;

namespace Tarvik.Content.Kit;

/// <summary>
/// Copies of pieces along a course, joined into stretches: many small things then cost few draws, and what is out of view
/// costs nothing.
/// </summary>
/// <param name="length">Of one stretch.</param>
/// <param name="reach">Stretches aren't drawn farther away than this; 0 is always.</param>
public sealed class Slices(Arrangement room, float length, float reach = 0)
{
    private readonly SortedDictionary<int, List<(SurfaceKind Kind, Mesh Mesh)>> slices = [];

    /// <param name="stand">Where the piece stands; it belongs to the stretch that its origin lies in.</param>
    public Slices Add(Mesh piece, Matrix4x4 stand, SurfaceKind kind = SurfaceKind.Solid)
    {
        At(stand.M43).Add((kind, piece.Apply(stand)));
        return this;
    }

    /// <param name="turn">About y, in degrees.</param>
    public Slices Add(Mesh piece, Vector3 at, float turn = 0, float scale = 1, SurfaceKind kind = SurfaceKind.Solid) =>
        Add(piece, Matrix4x4.CreateScale(scale) * Matrix4x4.CreateRotationY(turn * MathF.PI / 180) * Matrix4x4.CreateTranslation(at), kind);

    /// <summary>Cuts up what already stands in its place.</summary>
    public Slices Cut(Mesh standing, SurfaceKind kind = SurfaceKind.Solid)
    {
        foreach (var (z, part) in standing.Slices(length)) At(z).Add((kind, part));
        return this;
    }

    /// <summary>Hands everything to the place.</summary>
    public void Finish()
    {
        foreach (var (slice, meshes) in slices)
        {
            var origin = new Vector3(0, 0, slice * length);
            room.Add(Mesh.ToData(meshes.Select(m => (m.Kind, m.Mesh.Move(-origin)))), origin, reach: reach);
        }
        slices.Clear();
    }

    private List<(SurfaceKind, Mesh)> At(float z)
    {
        int slice = (int)MathF.Floor(z / length + .001f);
        if (!slices.TryGetValue(slice, out var list)) slices[slice] = list = [];
        return list;
    }
}
