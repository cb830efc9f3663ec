using System.Numerics;
using Tarvik.Engine;

namespace Tarvik;

/// <summary>One model that is being cut, and its pieces.</summary>
public sealed class DebrisMeshHolder
{
    // What the steps cost beside the vertices that they go through.
    private const int COPY_VERTEX_INCREASE_FACTOR = 500;
    private const int MEMORY_CREATE_VERTEX_INCREASE_FACTOR = 500;
    private const int REFERENCE_POINT_GENERATION_INC = 1000;
    private const int COPY_MATERIALS_INCREASE_FACTOR = 500;

    private readonly MeshRenderer[] childList;

    /// <summary>From the frame of each part to that of the whole.</summary>
    private readonly Matrix4x4[] places;
    private readonly IEnumerator<int> work;

    public DebrisMeshHolder(MeshRenderer[] childList, int numToGenerate, Vector3 originalScale, SceneObject? whole)
    {
        this.childList = childList;
        places = Array.ConvertAll(
            childList, part => whole == null || part.Object == whole ? Matrix4x4.Identity : part.Object.LocalToWorld * whole.WorldToLocal);
        this.numToGenerate = numToGenerate;
        this.originalScale = originalScale;
        debrisMeshes = new DebrisMesh[childList.Length * numToGenerate];
        for (int i = 0; i < debrisMeshes.Length; i++) debrisMeshes[i] = new DebrisMesh();
        work = Generate();
    }

    /// <summary>So many for each part of the model, part by part.</summary>
    public readonly DebrisMesh[] debrisMeshes;
    public readonly int numToGenerate;

    /// <summary>Of the model in the world, when it was asked for.</summary>
    public readonly Vector3 originalScale;

    public bool generationCompleted { get; private set; }

    /// <summary>The next piece of work.</summary>
    /// <returns>What it cost.</returns>
    internal int Continue()
    {
        if (work.MoveNext()) return work.Current;
        generationCompleted = true;
        return 0;
    }

    private IEnumerator<int> Generate()
    {
        for (int i = 0; i < debrisMeshes.Length; i++) debrisMeshes[i].originalMeshMaterials = childList[i / numToGenerate].SharedMaterials;
        yield return COPY_MATERIALS_INCREASE_FACTOR;

        for (int child = 0; child < childList.Length; child++) PlaceReferencePoints(child);
        yield return REFERENCE_POINT_GENERATION_INC;

        for (int child = 0; child < childList.Length; child++)
        {
            var mesh = childList[child].Mesh.Data;
            foreach (var part in mesh.Parts)
            {
                // Jets and halos go out when their thing bursts.
                if (part.Kind == SurfaceKind.Glow) continue;
                for (int i = part.Start; i < part.Start + part.Count; i += 3)
                {
                    debrisMeshes[child * numToGenerate + PieceOf(child, mesh, i)].copyTrianglesList.Add(i);
                    yield return 3 * numToGenerate;
                }
            }
        }

        for (int i = 0; i < debrisMeshes.Length; i++)
        {
            int child = i / numToGenerate;
            yield return COPY_VERTEX_INCREASE_FACTOR + MEMORY_CREATE_VERTEX_INCREASE_FACTOR
                + debrisMeshes[i].Build(childList[child].Mesh.Data, places[child]);
        }
    }

    /// <summary>On a ring about the part's x axis. The angle counts as radians, so that the cuts look torn.</summary>
    private void PlaceReferencePoints(int child)
    {
        var box = childList[child].Mesh.Data.Bounds;
        float radius = MathF.Max(box.Max.X, MathF.Max(box.Max.Y, box.Max.Z));
        for (int k = 0; k < numToGenerate; k++)
        {
            var (sin, cos) = MathF.SinCos(360f / numToGenerate * k);
            debrisMeshes[child * numToGenerate + k].referencePoint = box.Center + new Vector3(0, sin, cos) * radius;
        }
    }

    /// <summary>The piece that most of a triangle's corners are nearest to.</summary>
    private int PieceOf(int child, MeshData mesh, int triangle)
    {
        int d = Nearest(child, mesh.Vertices[mesh.Indices[triangle]].Position);
        int e = Nearest(child, mesh.Vertices[mesh.Indices[triangle + 1]].Position);
        int c = Nearest(child, mesh.Vertices[mesh.Indices[triangle + 2]].Position);
        if (c == d) return c;
        if (d == e || c == e) return e;
        return SeededRandom.Shared.Range(0, numToGenerate - 1) switch
        {
            0 => d,
            1 => e,
            2 => c,
            _ => 0,
        };
    }

    private int Nearest(int child, Vector3 corner)
    {
        int nearest = 0;
        float least = float.MaxValue;
        for (int k = 0; k < numToGenerate; k++)
        {
            float distance = Vector3.DistanceSquared(corner, debrisMeshes[child * numToGenerate + k].referencePoint);
            if (distance >= least) continue;
            least = distance;
            nearest = k;
        }
        return nearest;
    }
}
