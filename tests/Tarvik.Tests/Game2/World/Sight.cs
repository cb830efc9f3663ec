/*
 * Tells whether solid triangles of a mesh cut the line between two points. IsBlocked takes the
 * line into the mesh's own space, where Meets tries the triangles and returns the nearest hit as a
 * multiple of the ray.
 */
using System.Numerics;
using Tarvik.Engine;

namespace Tarvik.Tests.Game2;

/// <summary>Lines of sight against the triangles that are drawn.</summary>
internal static class Sight
{
    public static bool IsBlocked(MeshRenderer shape, Vector3 from, Vector3 to)
    {
        // A mesh whose matrix has no inverse, such as one scaled to nothing, blocks no sight.
        if (!Matrix4x4.Invert(shape.Object.LocalToWorld, out var toMesh)) return false;
        // The ray is not normalized, so 1 is exactly `to`, and hits beyond it do not count.
        return Meets(shape.Mesh.Data, Vector3.Transform(from, toMesh), Vector3.TransformNormal(to - from, toMesh), fromBehind: true) <= 1;
    }

    /// <returns>How far along the ray something solid is met, in its lengths; the largest number if nothing is.</returns>
    public static float Meets(MeshData data, Vector3 from, Vector3 ray, bool fromBehind)
    {
        float nearest = float.MaxValue;
        foreach (var part in data.Parts)
        {
            if (part.Kind != SurfaceKind.Solid) continue;
            for (int i = part.Start; i < part.Start + part.Count; i += 3)
            {
                Vector3 a = data.Vertices[data.Indices[i]].Position, ab = data.Vertices[data.Indices[i + 1]].Position - a,
                    ac = data.Vertices[data.Indices[i + 2]].Position - a;
                var across = Vector3.Cross(ray, ac);
                float size = Vector3.Dot(ab, across);
                // Zero means that the ray runs along the triangle's plane or the triangle has no
                // area; below zero it comes from behind.
                if (size == 0 || size < 0 && !fromBehind) continue;
                var off = from - a;
                float u = Vector3.Dot(off, across) / size;
                if (u is < 0 or > 1) continue;
                var other = Vector3.Cross(off, ab);
                // With u and v as the shares of ab and ac, the hit is inside while neither is
                // negative and their sum is at most 1. A negative distance lies behind the start.
                float v = Vector3.Dot(ray, other) / size, distance = Vector3.Dot(ac, other) / size;
                if (v >= 0 && u + v <= 1 && distance >= 0) nearest = MathF.Min(nearest, distance);
            }
        }
        return nearest;
    }
}
