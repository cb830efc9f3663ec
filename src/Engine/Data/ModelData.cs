using System.Numerics;

namespace Tarvik.Engine;

/// <summary>
/// One node of a model's tree. Its mesh stands in the node's own frame, so the pivot is its origin.
/// </summary>
/// <param name="Name">Unique within the model unless the games look it up by order.</param>
/// <param name="Parent">Index of the parent, which stands earlier in the list; -1 for the root.</param>
/// <param name="Reach">The mesh isn't drawn farther away than this; 0 is always.</param>
/// <param name="Lamp">A light that stands at the node's origin.</param>
/// <param name="Plain">
/// A simpler mesh that takes the place of the other one from <paramref name="PlainFrom"/> on, and throws its shadows.
/// </param>
public sealed record NodeData(
    string Name, int Parent, Vector3 Position, Quaternion Rotation, Vector3 Scale, MeshData? Mesh = null, float Reach = 0,
    LampData? Lamp = null,
    MeshData? Plain = null, float PlainFrom = 0);

/// <summary>A lamp that belongs to a model. Its colour is light and may exceed 1; it ends at its range.</summary>
public sealed record LampData(Vector3 Color, float Range);

/// <summary>How a clip goes on when its last key is reached.</summary>
public enum WrapMode : byte
{
    Once,
    Loop,
    PingPong,
    ClampForever,
}

/// <summary>The motion of one node: rotations, and positions where it moves. Times rise from 0.</summary>
public sealed record TrackData(string Node, float[] Times, Quaternion[] Rotations, Vector3[]? Positions = null);

/// <summary>A named motion of a whole model, in seconds.</summary>
public sealed record ClipData(string Name, float Length, WrapMode Wrap, TrackData[] Tracks);

/// <summary>A tree of rigid parts, depth first, with the motions made for it.</summary>
public sealed record ModelData(NodeData[] Nodes, ClipData[] Clips)
{
    /// <summary>A model of one part.</summary>
    public static ModelData Of(string name, MeshData mesh) =>
        new([new NodeData(name, -1, Vector3.Zero, Quaternion.Identity, Vector3.One, mesh)], []);
}
