using System.Numerics;
using Tarvik.Engine;

namespace Tarvik.Content.Kit;

/// <summary>A model in a picture: where it stands and how it is posed.</summary>
public sealed class StudioFigure(ModelData model, Matrix4x4? place = null, Pose? pose = null)
{
    private readonly Matrix4x4 place = place ?? Matrix4x4.Identity;
    private readonly Dictionary<string, (Quaternion Rotation, Vector3? Position)> clipped = new(StringComparer.OrdinalIgnoreCase);

    public ModelData Model { get; } = model;

    /// <summary>Figures may get more sun than the scenery around them.</summary>
    public float Key { get; init; } = 1;

    /// <summary>Surfaces of the kind Glow, such as jets, can be left out.</summary>
    public bool ShowsGlow { get; init; } = true;

    /// <summary>Takes the pose of a clip at a time in seconds.</summary>
    public StudioFigure At(string clip, float seconds)
    {
        var data = Array.Find(Model.Clips, c => c.Name == clip) ?? throw new ArgumentException($"The model has no clip \"{clip}\".");
        foreach (var track in data.Tracks)
        {
            int next = Array.FindIndex(track.Times, t => t > seconds);
            int b = next < 0 ? track.Times.Length - 1 : next;
            int a = Math.Max(0, next < 0 ? b : b - 1);
            float t = a == b ? 0 : (seconds - track.Times[a]) / (track.Times[b] - track.Times[a]);
            Vector3? position = track.Positions == null ? null : Vector3.Lerp(track.Positions[a], track.Positions[b], t);
            clipped[track.Node] = (Quaternion.Normalize(Quaternion.Lerp(track.Rotations[a], track.Rotations[b], t)), position);
        }
        return this;
    }

    /// <summary>Turns a node to a rotation that replaces its own, as the games do.</summary>
    public StudioFigure Turned(string node, Quaternion rotation)
    {
        clipped[node] = (rotation, null);
        return this;
    }

    /// <summary>Where each node stands in the picture's world.</summary>
    public Matrix4x4[] Places()
    {
        var places = new Matrix4x4[Model.Nodes.Length];
        for (int i = 0; i < places.Length; i++)
        {
            var node = Model.Nodes[i];
            var (rotation, position) = clipped.TryGetValue(node.Name, out var set) ? set : (node.Rotation, null);
            if (pose != null) rotation *= Pose.Rotation(pose.Turn(node.Name));
            var offset = (position ?? node.Position) + (pose?.Moves.GetValueOrDefault(node.Name) ?? default);
            var local = Matrix4x4.CreateScale(node.Scale) * Matrix4x4.CreateFromQuaternion(rotation) * Matrix4x4.CreateTranslation(offset);
            places[i] = local * (node.Parent < 0 ? place : places[node.Parent]);
        }
        return places;
    }

    /// <summary>Points that enclose the figure tightly enough to frame it.</summary>
    internal IEnumerable<Vector3> Corners()
    {
        var places = Places();
        for (int i = 0; i < places.Length; i++)
        {
            if (Model.Nodes[i].Mesh is not { } mesh) continue;
            foreach (var part in mesh.Parts)
            {
                if (part.Kind == SurfaceKind.Glow) continue;
                // Every few vertices are enough to frame it.
                for (int k = part.Start; k < part.Start + part.Count; k += 5)
                    yield return Vector3.Transform(mesh.Vertices[mesh.Indices[k]].Position, places[i]);
            }
        }
    }
}
