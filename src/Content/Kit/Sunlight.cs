using System.Numerics;

namespace Tarvik.Content.Kit;

/// <summary>
/// Shade that large things throw over a whole place, where the sun stands still. Shadows drawn while playing reach only
/// a few hundred units.
/// </summary>
public static class Sunlight
{
    /// <summary>Writes into a natural surface's free coordinate how much of the sun is hidden from each vertex.</summary>
    /// <param name="toward">The sun's direction.</param>
    /// <param name="reach">How far away something can stand and still throw a shadow.</param>
    /// <param name="softness">Spread of the sun's rays: wide shade keeps its rim soft at the size of the triangles.</param>
    public static void Bake(IReadOnlyList<Mesh> lit, IReadOnlyList<Mesh> casters, Vector3 toward, float reach, float softness = .05f)
    {
        toward = Vector3.Normalize(toward);
        var side = Vector3.Normalize(Vector3.Cross(toward, Vector3.UnitY));
        var top = Vector3.Cross(side, toward);
        const int rays = 7;
        var directions = new Vector3[rays];
        for (int i = 0; i < rays; i++)
        {
            float radius = softness * MathF.Sqrt(i / (rays - 1f));
            float angle = i * 2.39996f;
            directions[i] = Vector3.Normalize(toward + (side * MathF.Cos(angle) + top * MathF.Sin(angle)) * radius);
        }
        var tree = new RayTree(casters);
        foreach (var mesh in lit)
        {
            Parallel.For(0, mesh.Vertices.Length, i =>
            {
                ref var vertex = ref mesh.Vertices[i];
                int hidden = 0;
                var from = vertex.Position + vertex.Normal * 1.5f;
                foreach (var direction in directions)
                {
                    if (tree.IsBlocked(from, direction, reach)) hidden++;
                }
                vertex.Uv.Y = (float)hidden / rays;
            });
        }
    }
}
