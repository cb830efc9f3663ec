using System.Numerics;
using Tarvik.Engine;

namespace Tarvik.Content.Kit;

/// <summary>
/// A figure of rigid parts. All are modelled in one frame, standing in place; building moves each into its own frame,
/// whose origin is the part's pivot.
/// </summary>
/// <param name="right">Ending of the names of right parts, which lie at +x when the figure looks towards +z.</param>
/// <param name="left">Ending of the names of left parts.</param>
public sealed partial class Rig(string right = "D", string left = "G")
{
    private readonly List<ClipData> clips = [];

    public List<RigPart> Parts { get; } = [];

    /// <summary>
    /// A pose that is worked into the shapes: with it the parts are modelled standing straight, yet the finished figure
    /// rests in this pose with all its parts unturned.
    /// </summary>
    public Pose Rest { get; set; } = [];

    public RigPart this[string name] => Parts.Find(p => p.Name == name) ?? throw new ArgumentException($"The rig has no part \"{name}\".");

    /// <param name="parent">A part added before; null for the root.</param>
    /// <param name="pivot">In the frame in which the figure is modelled.</param>
    public RigPart Add(string name, string? parent, Vector3 pivot, Solid? shape = null, Solid? glow = null)
    {
        if (Parts.Exists(p => p.Name == name)) throw new ArgumentException($"The rig has two parts \"{name}\".");
        var part = new RigPart(name, parent == null ? null : this[parent], pivot) { Shape = shape ?? new Solid(), Glow = glow ?? new Solid() };
        Parts.Add(part);
        return part;
    }

    /// <summary>
    /// A right part as modelled and its mirrored left twin. A star in the names stands for the side: "ARM*" gives "ARMD" and "ARMG".
    /// </summary>
    public (RigPart Right, RigPart Left) Pair(string name, string parent, Vector3 pivot, Solid shape, Solid? glow = null)
    {
        string Side(string text, string side) => text.Replace("*", side);
        return (
            Add(Side(name, right), Side(parent, right), pivot, shape, glow),
            Add(Side(name, left), Side(parent, left), pivot with { X = -pivot.X }, shape.Mirrored(), glow?.Mirrored()));
    }

    /// <summary>Adds a named motion; times are in seconds, from 0.</summary>
    public void Clip(string name, WrapMode wrap, params (float Time, Pose Pose)[] keys)
    {
        const float step = 1 / 30f;
        var motion = new Motion(keys, wrap == WrapMode.Loop);
        var tracks = new List<TrackData>();
        foreach (string part in motion.TurnedParts.Union(motion.MovedParts))
        {
            var node = this[part];
            bool moves = motion.MovedParts.Contains(part);
            // Turns and moves share their times, so a part that moves keeps every sample.
            var samples = motion.Sampled(part, step);
            if (moves) samples = [.. Times(motion, step).Select(t => (t, motion.Rotation(part, t)))];
            var rest = LocalRest(node);
            tracks.Add(new TrackData(
                part,
                [.. samples.Select(s => s.Time)],
                [.. samples.Select(s => rest.Rotation * s.Rotation)],
                moves ? [.. samples.Select(s => rest.Position + motion.Move(part, s.Time))] : null));
        }
        clips.Add(new ClipData(name, motion.End, wrap, [.. tracks]));
    }

    /// <summary>The finished model, shaded, its parts depth first.</summary>
    /// <param name="reach">How far parts shade each other, in units: about a sixth of the figure's height.</param>
    /// <param name="maxEdge">Longer edges are halved so that shade can vary along them: about a fifth of the height; 0 leaves them.</param>
    /// <param name="shade">How much darker shapes are painted towards their foot.</param>
    public ModelData Build(float reach, float maxEdge = 0, int rays = 64, float shade = .24f)
    {
        var order = DepthFirst();
        var poses = new Dictionary<RigPart, Matrix4x4>();
        foreach (var part in order) poses[part] = RestMatrix(part);

        var solids = new Mesh[order.Count];
        Parallel.For(0, order.Count, i =>
        {
            var part = order[i];
            var shape = Occlusion.Cull(Mesh.From(part.Shape, maxEdge, shade));
            var others = part.Meshes.Where(m => m.Kind == SurfaceKind.Solid).Select(m => m.Mesh);
            solids[i] = Mesh.Join([shape, .. others]).Apply(poses[part]);
        });
        Occlusion.Bake(solids, reach, rays);

        var nodes = new NodeData[order.Count];
        for (int i = 0; i < nodes.Length; i++)
        {
            var part = order[i];
            Matrix4x4.Invert(Frame(part), out var intoFrame);
            var surfaces = new List<(SurfaceKind, Mesh)>
            {
                (SurfaceKind.Solid, solids[i].Apply(intoFrame)),
                (SurfaceKind.Glow, Mesh.From(part.Glow).Apply(poses[part] * intoFrame)),
            };
            foreach (var (kind, mesh) in part.Meshes)
            {
                if (kind != SurfaceKind.Solid) surfaces.Add((kind, mesh.Apply(poses[part] * intoFrame)));
            }
            var (position, rotation) = LocalRest(part);
            var data = Mesh.ToData(surfaces);
            int parent = part.Parent == null ? -1 : order.IndexOf(part.Parent);
            nodes[i] = new NodeData(part.Name, parent, position, rotation, Vector3.One, data.Indices.Length > 0 ? data : null);
        }
        return new ModelData(nodes, [.. clips]);
    }

    private static IEnumerable<float> Times(Motion motion, float step)
    {
        int count = Math.Max(1, (int)MathF.Ceiling((motion.End - motion.Start) / step - .001f));
        for (int i = 0; i <= count; i++) yield return i == count ? motion.End : motion.Start + i * step;
    }

    private List<RigPart> DepthFirst()
    {
        var order = new List<RigPart>();
        void Visit(RigPart part)
        {
            order.Add(part);
            foreach (var child in Parts)
            {
                if (child.Parent == part) Visit(child);
            }
        }
        foreach (var part in Parts)
        {
            if (part.Parent == null) Visit(part);
        }
        return order;
    }

    /// <summary>Takes a part from where it was modelled to where it rests. The root's pivot becomes the origin.</summary>
    private Matrix4x4 RestMatrix(RigPart part)
    {
        var turn = Matrix4x4.CreateFromQuaternion(Pose.Rotation(Rest.Turn(part.Name)));
        var own = Matrix4x4.CreateTranslation(-part.Pivot) * turn;
        var move = Rest.Moves.GetValueOrDefault(part.Name);
        if (part.Parent == null) return own * Matrix4x4.CreateTranslation(move);
        var parent = RestMatrix(part.Parent);
        return part.IsSteady
            ? own * Matrix4x4.CreateTranslation(Vector3.Transform(part.Pivot + move, parent))
            : own * Matrix4x4.CreateTranslation(part.Pivot + move) * parent;
    }

    /// <summary>From a part's own frame to that of the whole figure at rest.</summary>
    private Matrix4x4 Frame(RigPart part)
    {
        var rest = RestMatrix(part);
        var place = Matrix4x4.CreateTranslation(Vector3.Transform(part.Pivot, rest));
        rest.Translation = Vector3.Zero;
        return part.TurnsAxes ? rest * place : place;
    }

    private (Vector3 Position, Quaternion Rotation) LocalRest(RigPart part)
    {
        var frame = Frame(part);
        if (part.Parent != null)
        {
            Matrix4x4.Invert(Frame(part.Parent), out var intoParent);
            frame *= intoParent;
        }
        var rotation = Quaternion.Normalize(Quaternion.CreateFromRotationMatrix(frame));
        // Not quite unturned is unturned.
        if (MathF.Abs(rotation.W) > .9999995f) rotation = Quaternion.Identity;
        return (frame.Translation, rotation);
    }
}
