/*
 * Compares the heights HeightTile reports and stores with the triangles it would draw. Image makes
 * the 16-bit height picture from a formula, HeightTile builds meshes from it, and HeightOf finds
 * the height of a mesh at any place by searching its triangles. The same search serves for the
 * ground under feet and for the change from a finer mesh to a coarser one.
 */
using System.Numerics;
using Tarvik.Engine;

namespace Tarvik.Tests.Draw;

public sealed class HeightTileTests
{
    /// <summary>Hills that repeat with the tile.</summary>
    private static readonly HeightTile Hills = new(
        Image((x, y) => .3f + .15f * MathF.Sin(x * MathF.Tau) + .1f * MathF.Cos(y * 2 * MathF.Tau)));

    [Fact]
    public void Feet_stand_on_the_ground_that_is_drawn()
    {
        var mesh = Hills.Mesh(50, 25);
        var random = new Random(1);
        for (int i = 0; i < 500; i++)
        {
            int x = random.Next(HeightTile.Size), z = random.Next(HeightTile.Size);
            // Mesh positions begin at -1500, while HeightAt counts from 0.
            float drawn = HeightOf(mesh, new Vector2(x - 1500, z - 1500), v => v.Position.Y);
            // Grid steps are rounded to whole units on one side and to 1/128 on the other.
            Assert.Equal(drawn, Hills.HeightAt(x, z, out _), .8f);
        }
    }

    [Theory]
    [InlineData(50, 25)]
    [InlineData(25, 13)]
    public void A_mesh_takes_on_the_shape_of_the_one_that_replaces_it(int vertices, int coarser)
    {
        var next = Hills.Mesh(coarser, coarser);
        // A vertex carries in Tangent.Y the height that the coarser mesh has at its place. Only
        // the first vertices * vertices entries are compared, as they form the grid.
        foreach (var v in Hills.Mesh(vertices, coarser).Vertices.Take(vertices * vertices))
            Assert.Equal(HeightOf(next, new Vector2(v.Position.X, v.Position.Z), n => n.Position.Y), v.Tangent.Y, .8f);
    }

    [Fact]
    public void Level_ground_costs_two_triangles() => Assert.Equal(6, new HeightTile(Image((_, _) => .2f)).Mesh(50, 25).Indices.Length);

    private static byte[] Image(Func<float, float, float> at)
    {
        byte[] image = new byte[HeightTile.ImageSize * HeightTile.ImageSize * 2];
        for (int i = 0; i < image.Length / 2; i++)
        {
            // Dividing by ImageSize in whole numbers gives the row. The low byte comes first: a
            // height of .3 becomes 19660, stored as 204 and 76.
            int value = (int)(at(i % HeightTile.ImageSize / 256f, i / HeightTile.ImageSize / 256f) * ushort.MaxValue);
            (image[2 * i], image[2 * i + 1]) = ((byte)value, (byte)(value >> 8));
        }
        return image;
    }

    /// <summary>Of the triangle over a place.</summary>
    private static float HeightOf(MeshData mesh, Vector2 place, Func<Vertex, float> height)
    {
        // Looks at the triangles from above and writes the place as a + s * (b - a) + t * (c - a);
        // it lies inside when s and t are not negative and add up to 1 at most.
        for (int i = 0; i < mesh.Indices.Length; i += 3)
        {
            Vertex a = mesh.Vertices[mesh.Indices[i]], b = mesh.Vertices[mesh.Indices[i + 1]], c = mesh.Vertices[mesh.Indices[i + 2]];
            Vector2 p = Flat(a), u = Flat(b) - p, v = Flat(c) - p, w = place - p;
            float area = u.X * v.Y - u.Y * v.X;
            // Seen from above, an upright triangle has next to no area, and dividing by it would
            // give useless weights.
            if (MathF.Abs(area) < 1) continue;
            float s = (w.X * v.Y - w.Y * v.X) / area, t = (u.X * w.Y - u.Y * w.X) / area;
            // The small allowance keeps a place on a shared edge from falling between two
            // triangles.
            if (s >= -1e-4f && t >= -1e-4f && s + t <= 1.0001f)
                return height(a) + s * (height(b) - height(a)) + t * (height(c) - height(a));
        }
        throw new ArgumentException($"Nothing lies at {place}.");
    }

    private static Vector2 Flat(Vertex v) => new(v.Position.X, v.Position.Z);
}
