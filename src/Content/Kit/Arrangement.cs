using System.Numerics;
using Tarvik.Engine;

namespace Tarvik.Content.Kit;

/// <summary>
/// A place put together from pieces. Each is made once, with its baked shade, and set up as often as wanted: the model
/// keeps one mesh of it.
/// </summary>
public sealed class Arrangement(string name)
{
    private readonly List<NodeData> nodes = [new(name, -1, Vector3.Zero, Quaternion.Identity, Vector3.One)];

    public int Count => nodes.Count;

    /// <param name="turn">About y, in degrees; what looks ahead turns right.</param>
    /// <param name="reach">Not drawn farther away than this; 0 is always.</param>
    public Arrangement Add(MeshData piece, Vector3 at, float turn = 0, float scale = 1, float reach = 0) =>
        Add(piece, at, Quaternion.CreateFromAxisAngle(Vector3.UnitY, turn * MathF.PI / 180), new Vector3(scale), reach);

    /// <param name="scale">One or three negative factors give the mirror image.</param>
    public Arrangement Add(MeshData piece, Vector3 at, Quaternion rotation, Vector3 scale, float reach = 0)
    {
        nodes.Add(new NodeData($"{name} {nodes.Count}", 0, at, rotation, scale, piece, reach));
        return this;
    }

    /// <param name="color">Linear light; it may exceed 1.</param>
    public Arrangement AddLamp(Vector3 at, Vector3 color, float range)
    {
        nodes.Add(new NodeData($"{name} {nodes.Count}", 0, at, Quaternion.Identity, Vector3.One, Lamp: new LampData(color, range)));
        return this;
    }

    public ModelData Build() => new([.. nodes], []);
}
