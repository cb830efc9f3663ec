using System.Numerics;
using Tarvik.Content.Kit;
using Tarvik.Engine;

namespace Tarvik.Content;

/// <summary>
/// Sets the city up: outlines are joined into slices of the street that are always drawn, pieces with their details stand
/// one by one and are drawn from near by.
/// </summary>
internal sealed class CitySet(string name)
{
    private readonly Arrangement room = new(name);
    private readonly SortedDictionary<int, List<(SurfaceKind, Mesh)>> slices = [];
    private readonly Random random = new(7);

    /// <summary>Joins a mesh that stands in the world to the slice around a depth.</summary>
    public void Join(Mesh mesh, float z, SurfaceKind kind = SurfaceKind.Solid)
    {
        int slice = (int)MathF.Floor(z / CityPlan.Slice);
        if (!slices.TryGetValue(slice, out var list)) slices[slice] = list = [];
        list.Add((kind, mesh.Move(new Vector3(0, 0, -slice * CityPlan.Slice))));
    }

    public void Join(Solid solid, float z) => Join(Mesh.From(solid), z);

    /// <summary>Cuts a long mesh into the slices that it runs through.</summary>
    public void JoinAll(Mesh mesh, SurfaceKind kind = SurfaceKind.Solid)
    {
        foreach (var (z, part) in mesh.Slices(CityPlan.Slice)) Join(part, z + 1, kind);
    }

    /// <summary>Sets up a house, its front on the line of fronts.</summary>
    /// <param name="side">1 on the right, -1 on the left.</param>
    public void Place(House house, int side, float z, float aside = CityPlan.FrontAside, float reach = 900)
    {
        var at = CityPlan.At(side * aside, 0, z);
        float turn = CityPlan.Turn(side, z);
        Join(Relit(house.Walls).Apply(Matrix4x4.CreateRotationY(turn * MathF.PI / 180) * Matrix4x4.CreateTranslation(at)), z);
        room.Add(house.Detail, at, turn, 1, reach);
    }

    /// <summary>Sets up a piece that was made for the right side, its front towards -x.</summary>
    public void Place(MeshData piece, int side, float aside, float height, float z, float reach, float turn = 0) =>
        room.Add(piece, CityPlan.At(side * aside, height, z), CityPlan.Turn(side, z) + turn, 1, reach);

    /// <summary>Sets up a piece anywhere in the world.</summary>
    public void Place(MeshData piece, Vector3 at, float turn, float reach, float scale = 1) => room.Add(piece, at, turn, scale, reach);

    public void AddLamp(Vector3 at, Vector3 light, float range) => room.AddLamp(at, light, range);

    public ModelData Finish()
    {
        foreach (var (slice, meshes) in slices) room.Add(Mesh.ToData(meshes), new Vector3(0, 0, slice * CityPlan.Slice));
        return room.Build();
    }

    /// <summary>Windows draw lots by their place on the texture: moved by whole tiles, another set of them is lit.</summary>
    private Mesh Relit(Mesh walls)
    {
        var shift = new Vector2(random.Next(40) * 3, random.Next(40) * 3);
        return new Mesh(Array.ConvertAll(walls.Vertices, v => v with { Uv = v.Uv + shift }), walls.Indices);
    }
}
