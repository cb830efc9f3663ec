using System.Numerics;
using Tarvik.Content.Kit;
using Tarvik.Engine;

namespace Tarvik.Content.Game2.Space;

/// <summary>What all that drifts beside the chain is made with.</summary>
internal static class SightParts
{
    /// <summary>A ring that lies flat.</summary>
    public static Solid Hoop(Paint paint, float radius, float thick, int steps)
    {
        var path = new Vector3[steps + 1];
        for (int i = 0; i <= steps; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / steps);
            path[i] = new Vector3(cos * radius, 0, sin * radius);
        }
        return Solid.Tube(paint, thick, 4, path);
    }

    /// <param name="reach">How far a neighbour's shade counts.</param>
    public static MeshData Finish(float reach, Air? air, params Mesh[] parts)
    {
        var mesh = Mesh.Join(parts);
        Occlusion.Bake([mesh], reach, 32, .2f);
        return air == null ? mesh.ToData() : Mesh.ToData((SurfaceKind.Solid, mesh), (SurfaceKind.Glow, air.ToMesh()));
    }
}
