using System.Numerics;
using Tarvik.Engine;

namespace Tarvik.Driver;

/// <summary>
/// Remembers the last pictures, to tell afterwards for how long a person could have noticed something on them: not beside
/// them, not too small, and not behind land, scenery or the robot itself.
/// </summary>
internal sealed class Notice
{
    /// <summary>Steps: who has seen something longer ago doesn't reckon with it any more.</summary>
    public const int Span = 180;

    /// <summary>Every other picture is looked at again.</summary>
    private const int Every = 2;

    /// <summary>Half the size of what can be noticed, as a part of the picture's height: three of 800 lines.</summary>
    private const float Smallest = 3f / 800;

    /// <summary>How much land lies before a place is looked up at so many points on the way there.</summary>
    private const int Points = 24;

    private readonly Dictionary<object, Track> tracks = [];
    private readonly View[] views = new View[Span];

    /// <summary>Where things stood a while ago: what has moved since hid something else.</summary>
    private Dictionary<SceneObject, Vector3> stood = [], standing = [];
    private readonly List<MeshRenderer> found = [];
    private readonly List<Cover> inTheWay = [];
    private readonly List<Cover> own = [];

    /// <summary>The number of the present picture.</summary>
    public int Now { get; private set; }

    /// <summary>Why it couldn't be noticed in the picture that was looked at last.</summary>
    private string reason = "";

    /// <summary>Why what was asked for last could not be noticed all the time, and for how many steps.</summary>
    public Dictionary<string, int> Reasons { get; } = [];

    /// <summary>One picture.</summary>
    private readonly record struct View(Matrix4x4 ToPicture, Vector3 Eye, Quaternion Heading, float Zoom, Vector3 Robot);

    /// <summary>Something that can stand before others.</summary>
    private readonly record struct Cover(MeshRenderer Shape, Bounds Box, Matrix4x4 ToMesh);

    private sealed class Track
    {
        public readonly (int Step, Vector3 Place, float Size)[] Places = new (int, Vector3, float)[Span];
    }

    /// <summary>The next picture.</summary>
    public void Turn(SceneObject eye, Vector3 robot)
    {
        Now++;
        var camera = eye.GetComponent<Camera>()!;
        if (Now % Span == 0)
        {
            (stood, standing) = (standing, stood);
            standing.Clear();
            foreach (var root in World.Roots) standing[root] = root.Position;
        }
        views[Now % Span] = new View(
            camera.WorldToCamera * camera.Projection, eye.Position, eye.Rotation, 1 / MathF.Tan(camera.FieldOfView * MathF.PI / 360),
            robot);
    }

    public void Forget() => tracks.Clear();

    /// <summary>What is used again is another one.</summary>
    public void Forget(object thing) => tracks.Remove(thing);

    /// <summary>It is there in this picture.</summary>
    /// <param name="size">Half of its size.</param>
    public void Put(object thing, Vector3 place, float size)
    {
        if (!tracks.TryGetValue(thing, out var track)) tracks.Add(thing, track = new Track());
        track.Places[Now % Span] = (Now, place, size);
    }

    /// <summary>Seconds of the last three for which it could be noticed.</summary>
    /// <param name="body">What belongs to it, and hides nothing of it.</param>
    /// <param name="ago">Steps since the last picture that counts.</param>
    /// <param name="steps">How many pictures before that count.</param>
    /// <param name="shinesThrough">It is seen through whatever stands before it but land.</param>
    /// <param name="shinesPastRobot">The robot hides nothing of it.</param>
    /// <param name="land">The height of the ground.</param>
    public float Seconds(
        object thing, SceneObject? body, SceneObject robot, Func<Vector3, float>? land, int ago = 0, int steps = Span,
        bool shinesThrough = false, bool shinesPastRobot = false)
    {
        if (!tracks.TryGetValue(thing, out var track)) return 0;
        Gather(body, robot);
        if (shinesThrough || shinesPastRobot) own.Clear();
        if (shinesThrough) inTheWay.Clear();
        Reasons.Clear();
        int count = 0;
        for (int step = Now - ago; step > Now - Span && step > Now - ago - steps && step > 0; step -= Every)
        {
            var (at, place, size) = track.Places[step % Span];
            if (at != step) continue;
            if (IsSeen(views[step % Span], place, size, robot.Position, land)) count += Every;
            else Reasons[reason] = Reasons.GetValueOrDefault(reason) + Every;
        }
        return count / 60f;
    }

    private void Gather(SceneObject? body, SceneObject robot)
    {
        inTheWay.Clear();
        own.Clear();
        Gather(robot, own);
        foreach (var root in World.Roots)
        {
            if (root.IsActive && root != body && root != robot && root.GetComponent<TerrainScript>() == null && Stands(root))
                Gather(root, inTheWay);
        }
    }

    private void Gather(SceneObject root, List<Cover> into)
    {
        found.Clear();
        root.GetComponentsInChildren(found, includeInactive: false);
        foreach (var shape in found)
        {
            if (shape.Enabled && shape.SharedMaterials[0].Shader.Blend == BlendMode.None
                && Matrix4x4.Invert(shape.Object.LocalToWorld, out var toMesh))
            {
                into.Add(new Cover(shape, shape.WorldBounds, toMesh));
            }
        }
    }

    private bool Stands(SceneObject root) =>
        (!standing.TryGetValue(root, out var place) || place == root.Position)
            && (!stood.TryGetValue(root, out place) || place == root.Position);

    private bool IsSeen(in View view, Vector3 place, float size, Vector3 robotNow, Func<Vector3, float>? land)
    {
        if (IsSeen(view, place, place, size, robotNow, land)) return true;
        // A wing that reaches into the picture, or sticks out behind something, will do.
        string why = reason;
        var aside = 0.6f * size * Vector3.Transform(Vector3.UnitX, view.Heading);
        var up = 0.6f * size * Vector3.Transform(Vector3.UnitY, view.Heading);
        bool isSeen = IsSeen(view, place + aside, place, size, robotNow, land) || IsSeen(view, place - aside, place, size, robotNow, land)
            || IsSeen(view, place + up, place, size, robotNow, land) || IsSeen(view, place - up, place, size, robotNow, land);
        reason = why;
        return isSeen;
    }

    /// <param name="point">One of the thing.</param>
    private bool IsSeen(in View view, Vector3 point, Vector3 place, float size, Vector3 robotNow, Func<Vector3, float>? land)
    {
        var on = Vector4.Transform(new Vector4(point, 1), view.ToPicture);
        reason = "beside the picture";
        if (on.W < 1 || MathF.Abs(on.X) > on.W || MathF.Abs(on.Y) > on.W) return false;
        reason = "too small";
        if (size / Vector3.Distance(view.Eye, place) * view.Zoom < 2 * Smallest) return false;
        return !IsHidden(view, point, robotNow, land);
    }

    private bool IsHidden(in View view, Vector3 place, Vector3 robotNow, Func<Vector3, float>? land)
    {
        if (land != null)
        {
            for (int i = 1; i < Points; i++)
            {
                var between = Vector3.Lerp(view.Eye, place, (float)i / Points);
                if (land(between) <= between.Y + 5) continue;
                reason = "behind land";
                return true;
            }
        }
        foreach (var cover in inTheWay)
        {
            if (!Meets(cover, view.Eye, place)) continue;
            reason = $"behind {cover.Shape.Object.Root.Name}";
            return true;
        }
        // The robot has moved on since, and the look with it.
        var since = robotNow - view.Robot;
        foreach (var part in own)
        {
            if (!Meets(part, view.Eye + since, place + since)) continue;
            reason = "behind the robot";
            return true;
        }
        return false;
    }

    private static bool Meets(in Cover cover, Vector3 from, Vector3 to)
    {
        if (!Crosses(cover.Box, from, to)) return false;
        var start = Vector3.Transform(from, cover.ToMesh);
        var ray = Vector3.TransformNormal(to - from, cover.ToMesh);
        var data = cover.Shape.Mesh.Data;
        foreach (var part in data.Parts)
        {
            if (part.Kind is not (SurfaceKind.Solid or SurfaceKind.Foliage)) continue;
            for (int i = part.Start; i < part.Start + part.Count; i += 3)
            {
                Vector3 a = data.Vertices[data.Indices[i]].Position, ab = data.Vertices[data.Indices[i + 1]].Position - a,
                    ac = data.Vertices[data.Indices[i + 2]].Position - a;
                var across = Vector3.Cross(ray, ac);
                float facing = Vector3.Dot(ab, across);
                // Who stands behind a wall looks through it: only its face is drawn. Leaves have two.
                if (facing == 0 || facing < 0 && part.Kind == SurfaceKind.Solid) continue;
                var off = start - a;
                float u = Vector3.Dot(off, across) / facing;
                if (u is < 0 or > 1) continue;
                var other = Vector3.Cross(off, ab);
                float v = Vector3.Dot(ray, other) / facing, distance = Vector3.Dot(ac, other) / facing;
                if (v >= 0 && u + v <= 1 && distance is > 0 and < 0.98f) return true;
            }
        }
        return false;
    }

    private static bool Crosses(in Bounds box, Vector3 from, Vector3 to)
    {
        var way = to - from;
        float first = 0, last = 1;
        for (int axis = 0; axis < 3; axis++)
        {
            float a = (box.Min[axis] - from[axis]) / way[axis], b = (box.Max[axis] - from[axis]) / way[axis];
            first = MathF.Max(first, MathF.Min(a, b));
            last = MathF.Min(last, MathF.Max(a, b));
        }
        return first <= last;
    }
}
