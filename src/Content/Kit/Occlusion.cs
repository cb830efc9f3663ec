using System.Numerics;
using Tarvik.Engine;

namespace Tarvik.Content.Kit;

/// <summary>What the rest of a model does to its surfaces: it shades them and hides some altogether.</summary>
public static class Occlusion
{
    /// <summary>Drops triangles that lie wholly inside other solids of the same mesh: overlapping shapes then cost nothing.</summary>
    public static Mesh Cull(Mesh mesh)
    {
        var tree = new RayTree(mesh);
        var dome = Dome(24);
        float reach = Bounds.Around(mesh.Vertices).Extents.Length() * 2;
        var seen = new bool[mesh.Triangles];
        Parallel.For(0, seen.Length, i => seen[i] = IsSeen(mesh, i * 3, tree, dome, reach));
        var kept = new List<int>();
        for (int i = 0; i < seen.Length; i++)
        {
            if (seen[i]) kept.AddRange([mesh.Indices[i * 3], mesh.Indices[i * 3 + 1], mesh.Indices[i * 3 + 2]]);
        }
        return mesh.Picked(kept);
    }

    /// <summary>Writes how open to the sky each vertex is into the alpha of its colour.</summary>
    /// <param name="meshes">They shade each other, so all must stand in one frame.</param>
    /// <param name="reach">How far a neighbour counts, in units: about a sixth of a figure's height.</param>
    /// <param name="floor">The darkest that a corner gets.</param>
    public static void Bake(IReadOnlyList<Mesh> meshes, float reach, int rays = 64, float floor = .12f, float power = 1.35f)
    {
        var tree = new RayTree(meshes);
        var dome = Dome(rays);
        foreach (var mesh in meshes)
        {
            var vertices = mesh.Vertices;
            var openness = new float[vertices.Length];
            Parallel.For(0, vertices.Length, i =>
            {
                var (open, buried) = Probe(tree, vertices[i].Position, vertices[i].Normal, dome, reach);
                openness[i] = buried > .45f ? -1 : open;
            });
            FillBuried(mesh, openness);
            for (int i = 0; i < vertices.Length; i++)
            {
                float shaded = floor + (1 - floor) * MathF.Pow(openness[i], power);
                vertices[i].Color = vertices[i].Color with { A = Color32.Round(shaded) };
            }
        }
    }

    /// <summary>
    /// A buried corner says nothing about the visible part of its triangles: it takes a darkened mean of the other corners.
    /// </summary>
    private static void FillBuried(Mesh mesh, float[] openness)
    {
        var sums = new float[openness.Length];
        var counts = new int[openness.Length];
        for (int i = 0; i < mesh.Indices.Length; i += 3)
        {
            for (int k = 0; k < 3; k++)
            {
                int corner = mesh.Indices[i + k];
                if (openness[corner] >= 0) continue;
                for (int other = 0; other < 3; other++)
                {
                    float open = openness[mesh.Indices[i + other]];
                    if (open < 0) continue;
                    sums[corner] += open;
                    counts[corner]++;
                }
            }
        }
        for (int i = 0; i < openness.Length; i++)
        {
            if (openness[i] < 0) openness[i] = counts[i] > 0 ? sums[i] / counts[i] * .55f : .3f;
        }
    }

    private static bool IsSeen(Mesh mesh, int first, RayTree tree, Vector3[] dome, float reach)
    {
        var a = mesh.Vertices[mesh.Indices[first]].Position;
        var b = mesh.Vertices[mesh.Indices[first + 1]].Position;
        var c = mesh.Vertices[mesh.Indices[first + 2]].Position;
        var normal = Vector3.Cross(b - a, c - a);
        if (normal.Length() < 1e-9f) return false;
        normal = Vector3.Normalize(normal);
        var middle = (a + b + c) / 3;
        Span<Vector3> samples = [middle, a, b, c, (a + b) / 2, (b + c) / 2, (c + a) / 2];
        foreach (var sample in samples)
        {
            // Just inside the rim: on it, a ray would meet the neighbour.
            if (!IsBuried(tree, Vector3.Lerp(sample, middle, .06f), normal, dome, reach)) return true;
        }
        return false;
    }

    /// <summary>Whether all rays from a point, give or take one, meet the inside of something.</summary>
    private static bool IsBuried(RayTree tree, Vector3 point, Vector3 normal, Vector3[] dome, float reach)
    {
        var (u, v) = Across(normal);
        point += normal * (reach * .0001f + .004f);
        int open = 0;
        foreach (var ray in dome)
        {
            tree.Trace(point, u * ray.X + v * ray.Y + normal * ray.Z, reach, out bool fromBehind);
            if (!fromBehind && ++open > 1) return false;
        }
        return true;
    }

    private static (Vector3 U, Vector3 V) Across(Vector3 normal)
    {
        var u = Vector3.Normalize(Vector3.Cross(normal, MathF.Abs(normal.Y) < .9f ? Vector3.UnitY : Vector3.UnitX));
        return (u, Vector3.Cross(normal, u));
    }

    /// <summary>Openness as seen from a surface point, and the share of rays that meet the inside of something first.</summary>
    private static (float Open, float Buried) Probe(RayTree tree, Vector3 point, Vector3 normal, Vector3[] dome, float reach)
    {
        var (u, v) = Across(normal);
        point += normal * (reach * .002f + .004f);
        float open = 0;
        int inside = 0;
        foreach (var ray in dome)
        {
            float distance = tree.Trace(point, u * ray.X + v * ray.Y + normal * ray.Z, reach, out bool fromBehind);
            if (fromBehind) inside++;
            else open += distance / reach;
        }
        return (open / (dome.Length - inside + .001f), (float)inside / dome.Length);
    }

    /// <summary>Directions over a half sphere around z, denser towards its top, where light counts most.</summary>
    private static Vector3[] Dome(int rays)
    {
        var directions = new Vector3[rays];
        for (int i = 0; i < rays; i++)
        {
            float share = (i + .5f) / rays;
            float angle = i * 2.39996f;
            float radius = MathF.Sqrt(share);
            directions[i] = new Vector3(radius * MathF.Cos(angle), radius * MathF.Sin(angle), MathF.Sqrt(1 - share));
        }
        return directions;
    }
}
