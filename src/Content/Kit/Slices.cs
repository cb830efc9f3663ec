using System.Numerics;
using Tarvik.Engine;

namespace Tarvik.Content.Kit;

/// <summary>
/// Copies of pieces along a course, joined into tiles: many small things then cost few draws, and what is out of view
/// costs nothing. Tiles must be small enough that no more than eight lamps reach one, or their borders show.
/// </summary>
/// <param name="length">Of a tile along the course.</param>
/// <param name="reach">Tiles aren't drawn farther away than this; 0 is always.</param>
/// <param name="width">Of a tile across the course.</param>
public sealed class Slices(Arrangement room, float length, float reach = 0, float width = 200)
{
    private readonly SortedDictionary<(int Along, int Across), List<(SurfaceKind Kind, Mesh Mesh)>> tiles = [];

    /// <param name="stand">Where the piece stands; it belongs to the tile that its origin lies in.</param>
    public Slices Add(Mesh piece, Matrix4x4 stand, SurfaceKind kind = SurfaceKind.Solid)
    {
        Put(TileAt(stand.Translation), kind, piece.Apply(stand));
        return this;
    }

    /// <param name="turn">About y, in degrees.</param>
    public Slices Add(Mesh piece, Vector3 at, float turn = 0, float scale = 1, SurfaceKind kind = SurfaceKind.Solid) =>
        Add(piece, Matrix4x4.CreateScale(scale) * Matrix4x4.CreateRotationY(turn * MathF.PI / 180) * Matrix4x4.CreateTranslation(at), kind);

    /// <summary>Cuts up what already stands in its place.</summary>
    public Slices Cut(Mesh standing, SurfaceKind kind = SurfaceKind.Solid)
    {
        var parts = new Dictionary<(int, int), List<int>>();
        for (int i = 0; i < standing.Indices.Length; i += 3)
        {
            var corners = standing.Indices.AsSpan(i, 3);
            var tile = TileAt(
                (standing.Vertices[corners[0]].Position + standing.Vertices[corners[1]].Position + standing.Vertices[corners[2]].Position)
                / 3);
            if (!parts.TryGetValue(tile, out var part)) parts[tile] = part = [];
            part.AddRange(corners);
        }
        foreach (var (tile, part) in parts) Put(tile, kind, standing.Picked(part));
        return this;
    }

    /// <summary>Hands everything to the place.</summary>
    public void Finish()
    {
        foreach (var (tile, meshes) in tiles)
        {
            var origin = new Vector3(tile.Across * width, 0, tile.Along * length);
            room.Add(Mesh.ToData(meshes.Select(m => (m.Kind, m.Mesh.Move(-origin)))), origin, reach: reach);
        }
        tiles.Clear();
    }

    private (int Along, int Across) TileAt(Vector3 place) => ((int)MathF.Floor(place.Z / length), (int)MathF.Floor(place.X / width));

    private void Put((int, int) tile, SurfaceKind kind, Mesh mesh)
    {
        if (!tiles.TryGetValue(tile, out var list)) tiles[tile] = list = [];
        list.Add((kind, mesh));
    }
}
