using System.Numerics;
using Tarvik.Engine;

namespace Tarvik.Driver;

/// <summary>What is drawn of solid things around a place.</summary>
internal sealed class DrawnShapes
{
    private readonly List<(MeshSurface Surface, Matrix4x4 Stands, string Name, bool IsLand)> near = [];

    /// <summary>Collects it anew.</summary>
    /// <param name="counts">Leaves out what the caller doesn't want.</param>
    public void LookRound(Vector3 place, float reach, Predicate<SceneObject> counts)
    {
        near.Clear();
        foreach (var renderer in Graphics.Renderers)
        {
            if (renderer is MeshRenderer { Enabled: true, Object.IsActive: true } thing && thing.WorldBounds.DistanceTo(place) < reach
                && counts(thing.Object))
                near.Add((MeshSurface.Of(thing.Mesh.Data), thing.Object.LocalToWorld, thing.Object.Root.Name, false));
        }
        foreach (var request in Graphics.Requests)
        {
            // What bursts flies apart on another layer.
            if (request.Geometry is Mesh mesh && request.Layer is GameController.LAYER.LEVEL_OBJ or GameController.LAYER.LEVEL_OBJNoLight
                && MeshRenderer.Transformed(mesh.Bounds, request.Matrix).DistanceTo(place) < reach)
                near.Add(
                    (MeshSurface.Of(mesh.Data), request.Matrix, $"the land or a tunnel ({request.Material.Name}, {request.Layer})", true));
        }
    }

    /// <returns>How far away the nearest of it is, or the reach.</returns>
    public float Gap(Vector3 place, float reach)
    {
        Vector3 nearest = default, outward = default;
        foreach (var (surface, stands, _, _) in near) surface.FindNearest(stands, place, ref reach, ref nearest, ref outward);
        return reach;
    }

    /// <param name="landOnly">A camera shows its subject through all else.</param>
    /// <returns>The name of something that is drawn between two places, or null.</returns>
    public string? Between(Vector3 from, Vector3 to, bool landOnly = false)
    {
        foreach (var (surface, stands, name, isLand) in near)
        {
            if ((isLand || !landOnly) && surface.IsBetween(stands, from, to)) return name;
        }
        return null;
    }
}
