using System.Numerics;
using Tarvik.Engine;

namespace Tarvik.Content.Kit;

/// <summary>
/// A place put together from pieces. Each is made once, with its baked shade, and set up as often as wanted: the model
/// keeps one mesh of it.
/// </summary>
public sealed class Arrangement(string name)
{
    /// <summary>The clip that moves what lives in the place. The game starts it together with the place.</summary>
    public const string Life = "life";

    private const float LifeSeconds = 60;

    private readonly List<NodeData> nodes = [new(name, -1, Vector3.Zero, Quaternion.Identity, Vector3.One)];

    private readonly List<TrackData> tracks = [];

    private readonly Dictionary<MeshData, (MeshData Mesh, float From)> plain = new(ReferenceEqualityComparer.Instance);

    public int Count => nodes.Count;

    /// <param name="turn">About y, in degrees; what looks ahead turns right.</param>
    /// <param name="reach">Not drawn farther away than this; 0 is always.</param>
    public Arrangement Add(MeshData piece, Vector3 at, float turn = 0, float scale = 1, float reach = 0) =>
        Add(piece, at, Quaternion.CreateFromAxisAngle(Vector3.UnitY, turn * MathF.PI / 180), new Vector3(scale), reach);

    /// <param name="scale">One or three negative factors give the mirror image.</param>
    public Arrangement Add(MeshData piece, Vector3 at, Quaternion rotation, Vector3 scale, float reach = 0)
    {
        var (simple, from) = plain.GetValueOrDefault(piece);
        nodes.Add(new NodeData($"{name} {nodes.Count}", 0, at, rotation, scale, piece, reach, Plain: simple, PlainFrom: from));
        return this;
    }

    /// <summary>Wherever the piece is set up from now on, a simpler one stands for it from a distance on, and throws its shadows.</summary>
    public Arrangement FromAfar(MeshData piece, MeshData simple, float distance)
    {
        plain[piece] = (simple, distance);
        return this;
    }

    /// <param name="color">Linear light; it may exceed 1.</param>
    public Arrangement AddLamp(Vector3 at, Vector3 color, float range)
    {
        nodes.Add(new NodeData($"{name} {nodes.Count}", 0, at, Quaternion.Identity, Vector3.One, Lamp: new LampData(color, range)));
        return this;
    }

    /// <summary>A piece that moves all the time: fish, cabins, wheels.</summary>
    /// <param name="pose">Where it is at a moment of its round, 0 to 1; 0 and 1 are the same.</param>
    /// <param name="rounds">How often it goes round in a minute.</param>
    /// <param name="steps">Poses of a round; it moves straight between them.</param>
    public Arrangement AddMoving(
        MeshData piece, Func<float, (Vector3 At, Quaternion Turn)> pose, int rounds, int steps = 16, float reach = 0)
    {
        int count = rounds * steps + 1;
        var (times, turns, places) = (new float[count], new Quaternion[count], new Vector3[count]);
        for (int i = 0; i < count; i++)
        {
            times[i] = LifeSeconds * i / (count - 1);
            (places[i], turns[i]) = pose(i % steps / (float)steps);
            if (i > 0 && Quaternion.Dot(turns[i], turns[i - 1]) < 0) turns[i] = -turns[i];
        }
        Add(piece, places[0], turns[0], Vector3.One, reach);
        tracks.Add(new TrackData(nodes[^1].Name, times, turns, places));
        return this;
    }

    /// <summary>Rises and starts again from below: for columns of bubbles that repeat after that height.</summary>
    public Arrangement AddRising(MeshData piece, Vector3 at, float height, int rounds, float reach = 0)
    {
        var (times, turns, places) = (new float[rounds * 2], new Quaternion[rounds * 2], new Vector3[rounds * 2]);
        Array.Fill(turns, Quaternion.Identity);
        for (int i = 0; i < rounds; i++)
        {
            times[2 * i] = LifeSeconds * i / rounds;
            times[2 * i + 1] = LifeSeconds * (i + 1) / rounds - .001f;
            places[2 * i] = at;
            places[2 * i + 1] = at + Vector3.UnitY * height;
        }
        Add(piece, at, Quaternion.Identity, Vector3.One, reach);
        tracks.Add(new TrackData(nodes[^1].Name, times, turns, places));
        return this;
    }

    public ModelData Build() => new([.. nodes], tracks.Count > 0 ? [new ClipData(Life, LifeSeconds, WrapMode.Loop, [.. tracks])] : []);
}
