using System.Numerics;
using Tarvik.Content.Kit;

namespace Tarvik.Content.Game2.Enemies;

/// <summary>Keeps the feet of a figure where they are told to stand, whatever its body does.</summary>
/// <param name="body">The part from which the legs hang.</param>
internal sealed class Stance(Rig rig, string body)
{
    private readonly List<(RigPart Thigh, RigPart Shin, RigPart? Foot, Vector3 Ankle)> legs = [];

    /// <summary>A leg of three parts, in the order in which steps are given.</summary>
    public Stance Leg(string thigh, string shin, string foot)
    {
        legs.Add((rig[thigh], rig[shin], rig[foot], rig[foot].Pivot));
        return this;
    }

    /// <summary>A leg that ends in a point.</summary>
    public Stance Stilt(string thigh, string shin, Vector3 tip)
    {
        legs.Add((rig[thigh], rig[shin], null, tip));
        return this;
    }

    /// <summary>Bends every leg so that its foot comes to stand as far from its modelled place as its step says.</summary>
    /// <param name="steps">For each leg the shift of its ankle and the degrees by which the foot looks down.</param>
    public Pose Plant(Pose pose, params ReadOnlySpan<(Vector3 Shift, float Tilt)> steps)
    {
        Matrix4x4.Invert(Place(rig[body], pose), out var intoBody);
        for (int i = 0; i < legs.Count; i++)
        {
            var (thigh, shin, foot, ankle) = legs[i];
            var (shift, tilt) = i < steps.Length ? steps[i] : default;
            Reach(pose, thigh, shin, ankle, Vector3.Transform(ankle + shift, intoBody));
            if (foot != null) Turn(pose, foot.Name, new(tilt, 0, 0));
        }
        return pose;
    }

    /// <summary>Turns a part to look somewhere in the world, whatever the parts before it do.</summary>
    public Pose Turn(Pose pose, string part, Vector3 turn)
    {
        var before = Quaternion.CreateFromRotationMatrix(Place(rig[part].Parent!, pose));
        pose[part] = Degrees(Quaternion.Inverse(before) * Pose.Rotation(turn));
        return pose;
    }

    /// <summary>The keys of a walk on the spot, in which the ground passes below the feet.</summary>
    /// <param name="carriage">What the body does at each moment of the round, 0 to 1; two steps make a round.</param>
    /// <param name="phases">When each leg begins its step.</param>
    public (float, Pose)[] Walk(float seconds, float stride, float lift, float[] phases, Func<float, Pose> carriage)
    {
        const int count = 8;
        var keys = new (float, Pose)[count + 1];
        for (int i = 0; i <= count; i++)
        {
            float t = i % count / (float)count;
            var steps = new (Vector3, float)[legs.Count];
            for (int k = 0; k < steps.Length; k++) steps[k] = Step((t + phases[k]) % 1, stride, lift);
            keys[i] = (seconds * i / count, Plant(carriage(t), steps));
        }
        return keys;
    }

    private static (Vector3, float) Step(float t, float stride, float lift)
    {
        const float onGround = .58f;
        if (t < onGround) return (new(0, 0, stride * (.5f - t / onGround)), 0);
        float air = (t - onGround) / (1 - onGround);
        return (new(0, lift * MathF.Sin(MathF.PI * air), stride * (air * air * (3 - 2 * air) - .5f)), 34 * MathF.Sin(MathF.PI * air * .9f) * (1 - air));
    }

    /// <summary>The knee bends in the plane in which it was modelled, then the whole leg swings to its target.</summary>
    private static void Reach(Pose pose, RigPart thigh, RigPart shin, Vector3 ankle, Vector3 target)
    {
        Vector3 upper = shin.Pivot - thigh.Pivot, lower = ankle - shin.Pivot, way = target - thigh.Pivot;
        float a = upper.Length(), b = lower.Length();
        float reach = Math.Clamp(way.Length(), MathF.Abs(a - b) * 1.02f, (a + b) * .999f);
        float bent = MathF.Acos(Math.Clamp(Vector3.Dot(upper, lower) / (a * b), -1, 1));
        float needed = MathF.Acos(Math.Clamp((reach * reach - a * a - b * b) / (2 * a * b), -1, 1));
        var knee = Quaternion.CreateFromAxisAngle(Vector3.Normalize(Vector3.Cross(upper, lower)), needed - bent);
        var whole = Vector3.Normalize(upper + Vector3.Transform(lower, knee));
        way = Vector3.Normalize(way);
        var swing = Quaternion.Normalize(new Quaternion(Vector3.Cross(whole, way), 1 + Vector3.Dot(whole, way)));
        pose[thigh.Name] = Degrees(swing);
        pose[shin.Name] = Degrees(knee);
    }

    private static Matrix4x4 Place(RigPart part, Pose pose)
    {
        var own = Matrix4x4.CreateTranslation(-part.Pivot) * Matrix4x4.CreateFromQuaternion(Pose.Rotation(pose.Turn(part.Name)))
            * Matrix4x4.CreateTranslation(part.Pivot + pose.Moves.GetValueOrDefault(part.Name));
        return part.Parent == null ? own : own * Place(part.Parent, pose);
    }

    private static Vector3 Degrees(Quaternion turn)
    {
        var ahead = Vector3.Transform(Vector3.UnitZ, turn);
        var right = Vector3.Transform(Vector3.UnitX, turn);
        var up = Vector3.Transform(Vector3.UnitY, turn);
        return new Vector3(-MathF.Asin(Math.Clamp(ahead.Y, -1, 1)), MathF.Atan2(ahead.X, ahead.Z), MathF.Atan2(right.Y, up.Y))
            * (180 / MathF.PI);
    }
}
