using System.Numerics;
using Tarvik.Content.Kit;

namespace Tarvik.Content.Game2.Robots;

/// <summary>From a <see cref="Stance"/> to the turns of the hero's parts.</summary>
internal sealed partial class HeroRobot
{
    private static readonly Vector3 HipsPivot = new Vector3(0, 10.1f, 0) * Size;
    private static readonly Vector3 HeelEdge = new(1.68f, 0, -1.6f);

    private static readonly Limb RightArm = new(Shoulder * Size, Elbow * Size, Wrist * Size, BendsForward: true);
    private static readonly Limb RightLeg = new(Hip * Size, Knee * Size, Ankle * Size, BendsForward: false);

    /// <summary>How far out the cases stand in flight, in degrees from hanging straight down.</summary>
    private static readonly float[] OpenedCases = [126, 92, 60, 30];

    /// <summary>How far each pair rears up from the back, so that it faces whoever flies behind.</summary>
    private static readonly float[] RearedCases = [-30, -16, 0, 12];

    /// <summary>Two bones with a hinge between them that keeps to the side on which it was modelled.</summary>
    private sealed record Limb(Vector3 Root, Vector3 Joint, Vector3 End, bool BendsForward)
    {
        public float Upper { get; } = Vector3.Distance(Root, Joint);

        public float Lower { get; } = Vector3.Distance(Joint, End);

        public float Length => Upper + Lower;

        public Limb Mirrored() => new(Flip(Root), Flip(Joint), Flip(End), BendsForward);

        /// <summary>Turns of both bones that bring the end to a place.</summary>
        /// <param name="root">Where the limb begins.</param>
        /// <param name="hinge">About which it bends when it hangs.</param>
        /// <param name="aside">Pulls the joint this way.</param>
        public (Quaternion Upper, Quaternion Lower) Reach(Vector3 root, Vector3 end, Vector3 hinge, Vector3 aside)
        {
            var way = end - root;
            float far = Math.Clamp(way.Length(), Length * .28f, Length * .999f);
            way = Vector3.Normalize(way);
            var bulge = (BendsForward ? Vector3.Cross(hinge, way) : Vector3.Cross(way, hinge)) + aside;
            bulge = Vector3.Normalize(bulge - way * Vector3.Dot(bulge, way));
            float along = (Upper * Upper - Lower * Lower + far * far) / (2 * far);
            float off = MathF.Sqrt(MathF.Max(0, Upper * Upper - along * along));
            var joint = way * along + bulge * off;
            var axis = BendsForward ? Vector3.Cross(way, bulge) : Vector3.Cross(bulge, way);
            return (Turn(Joint - Root, joint, axis), Turn(End - Joint, way * far - joint, axis));
        }

        private static Quaternion Turn(Vector3 modelled, Vector3 now, Vector3 axis) =>
            Quaternion.Normalize(Bone(now, axis) * Quaternion.Inverse(Bone(modelled, Vector3.UnitX)));

        private static Quaternion Bone(Vector3 down, Vector3 axis)
        {
            var y = -Vector3.Normalize(down);
            var x = Vector3.Normalize(axis - y * Vector3.Dot(axis, y));
            var z = Vector3.Cross(x, y);
            return Quaternion.CreateFromRotationMatrix(new Matrix4x4(x.X, x.Y, x.Z, 0, y.X, y.Y, y.Z, 0, z.X, z.Y, z.Z, 0, 0, 0, 0, 1));
        }
    }

    /// <param name="sway">How far the cases have swung away from where the stance holds them: off the back, to the right.</param>
    public static Pose Posed(Stance stance, Vector2 sway = default)
    {
        var pose = new Pose();
        var lie = Pose.Rotation(stance.Lie);
        var upright = Quaternion.Inverse(lie);
        var hips = Pose.Rotation(stance.HipsTurn);
        var chest = hips * Pose.Rotation(stance.Chest);
        var middle = HipsPivot + stance.Hips;
        Vector3 OnHips(Vector3 place) => middle + Vector3.Transform(place - HipsPivot, hips);

        if (stance.Lie == default) middle.Y -= MathF.Max(Missing(1, stance.RFoot, stance.RSole), Missing(-1, stance.LFoot, stance.LSole));
        Leg("R", 1, stance.RFoot, stance.RSole);
        Leg("L", -1, stance.LFoot, stance.LSole);

        var waist = OnHips(TrunkPivot * Size);
        Arm("R", 1, stance.RHand, stance.Elbows.X);
        Arm("L", -1, stance.LHand, stance.Elbows.Y);

        var whole = Pose.Rotation(stance.Spin) * lie;
        pose["Pelvis"] = Angles(whole * hips);
        pose.Moves["Pelvis"] = Vector3.Transform(middle - HipsPivot, whole);
        pose["Trunk"] = stance.Chest;
        pose["Head"] = Angles(Quaternion.Inverse(chest) * upright * Pose.Rotation(stance.Look));

        // The pack's mount hangs from the pelvis, yet it lies on the trunk.
        var reach = PackMount + (Origin - TrunkPivot) * Size;
        pose["Chest"] = stance.Chest;
        pose.Moves["Chest"] = Vector3.Transform(reach, Pose.Rotation(stance.Chest)) - reach;
        OpenCases(pose, stance.Cases, sway);
        return pose;

        (Vector3 Ankle, Quaternion Sole) FootAt(float side, Vector3 foot, Vector3 sole)
        {
            var turn = Pose.Rotation(sole * new Vector3(1, side, side));
            var pivot = Sided((sole.X > 0 ? Ball with { Y = 0 } : HeelEdge) * Size, side);
            var ankle = Sided(Ankle * Size, side);
            return (pivot + Sided(foot, side) + Vector3.Transform(ankle - pivot, turn), turn);
        }

        // By how much the hips are too high for a foot that carries weight.
        float Missing(float side, Vector3 foot, Vector3 sole)
        {
            if (foot.Y > .5f) return 0;
            var way = FootAt(side, foot, sole).Ankle - OnHips(Sided(Hip * Size, side));
            float reach = RightLeg.Length * .992f, flat = MathF.Min(way.X * way.X + way.Z * way.Z, reach * reach * .8f);
            return MathF.Max(0, -way.Y - MathF.Sqrt(reach * reach - flat));
        }

        void Leg(string name, float side, Vector3 foot, Vector3 sole)
        {
            var (ankle, turn) = FootAt(side, foot, sole);
            var hinge = Vector3.Normalize(
                Vector3.Transform(Vector3.UnitX, hips) + Vector3.Transform(Vector3.UnitX, Pose.Rotation(new(0, sole.Y * side, 0))));
            var aside = Vector3.Transform(new Vector3(side * .14f, 0, .1f), hips);
            var (thigh, shin) = (side > 0 ? RightLeg : RightLeg.Mirrored()).Reach(OnHips(Sided(Hip * Size, side)), ankle, hinge, aside);
            var local = Quaternion.Inverse(hips) * thigh;
            pose[name + "Thigh"] = Angles(local);
            pose[name + "Shin"] = Angles(Quaternion.Inverse(thigh) * shin);
            pose[name + "Foot"] = Angles(Quaternion.Inverse(shin) * turn);
            float onGround = stance.Lie == default ? Math.Clamp(1 - foot.Y / 3, 0, 1) : 0;
            pose[name + "Toe"] = new Vector3(float.Lerp(-12, -Math.Clamp(sole.X, 0, 60), onGround), 0, 0);

            // The skirt gives way to the thigh.
            var down = Vector3.Transform(-Vector3.UnitY, local);
            float raised = MathF.Asin(Math.Clamp(down.Z, -.85f, 1)) * (180 / MathF.PI);
            pose[name + "Skirt"] = new Vector3(
                -raised * .5f, 0, side * (4 + MathF.Max(0, raised) * .24f + MathF.Max(0, side * down.X) * 40));
        }

        void Arm(string name, float side, Vector3 hand, float elbow)
        {
            var shoulder = waist + Vector3.Transform(Sided((Shoulder - TrunkPivot) * Size, side), chest);
            var hinge = Vector3.Normalize(Vector3.Transform(Vector3.UnitX, chest) + Vector3.UnitX);

            // Down and back as well: a hand straight out to the side would leave the elbow no direction.
            var aside = Vector3.Transform(new Vector3(side * elbow * MathF.Max(0, 1 - hand.X * hand.X * 1.2f), -.4f, -.5f), chest);
            var (upper, lower) = (side > 0 ? RightArm : RightArm.Mirrored())
                .Reach(shoulder, shoulder + Sided(hand, side) * RightArm.Length, hinge, aside);
            var local = Quaternion.Inverse(chest) * upper;
            pose[name + "Arm"] = Angles(local);
            pose[name + "Pauldron"] = Follow(Vector3.Transform(-Vector3.UnitY, local) + new Vector3(side * .3f, 0, 0), .25f);
            pose[name + "Forearm"] = Angles(Quaternion.Inverse(upper) * lower);
            pose[name + "Hand"] = side > 0 ? Angles(Quaternion.Inverse(lower) * upright * Pose.Rotation(stance.Gun)) : stance.Fist;
        }
    }

    /// <summary>Part of the turn from hanging down to a direction.</summary>
    private static Vector3 Follow(Vector3 direction, float part)
    {
        direction = Vector3.Normalize(direction);
        var axis = Vector3.Normalize(Vector3.Cross(-Vector3.UnitY, direction));
        return Angles(Quaternion.CreateFromAxisAngle(axis, MathF.Acos(-direction.Y) * part));
    }

    /// <summary>Cases that this armour lacks are left out. The shop's bodies run, with both mounts carried to back and hand.</summary>
    private void AddClips(Rig rig, IEnumerable<HeroClip> clips)
    {
        foreach (var clip in clips)
        {
            if (isForShop && clip.Name != "run") continue;
            var poses = clip.Poses();
            foreach (var (_, pose) in poses)
            {
                foreach (string part in pose.Keys.Where(p => !rig.Parts.Exists(r => r.Name == p)).ToList()) pose.Remove(part);
                if (!isForShop) continue;
                pose.Moves["Chest"] += PackMount;
                pose.Moves["Rifle"] = RifleMount;
            }
            rig.Clip(clip.Name, clip.Wrap, poses);
        }
    }

    private static void OpenCases(Pose pose, float open, Vector2 sway)
    {
        for (int i = 0; i < 4; i++)
        {
            // The uppermost pair is the lightest to lift.
            float loose = 1 - i * .18f, turn = (OpenedCases[i] - 4 - i * 9) * open,
                lift = RearedCases[i] * open + MathF.Max(sway.X * loose, -2 - 12 * open);
            float spread = MathF.Max(0, sway.X) * loose * .5f, aside = sway.Y * loose;
            pose[$"RCase{i}"] = new(lift, -12 * open, MathF.Max(turn + spread + aside, -3));
            pose[$"LCase{i}"] = new(lift, 12 * open, MathF.Min(-turn - spread + aside, 3));
        }
    }

    private static Vector3 Flip(Vector3 place) => place with { X = -place.X };

    private static Vector3 Sided(Vector3 place, float side) => place with { X = place.X * side };

    /// <summary>The degrees that <see cref="Pose.Rotation"/> turns into a rotation.</summary>
    private static Vector3 Angles(Quaternion rotation)
    {
        var ahead = Vector3.Transform(Vector3.UnitZ, rotation);
        float x = -MathF.Asin(Math.Clamp(ahead.Y, -1, 1)), y = MathF.Atan2(ahead.X, ahead.Z);
        var side = Vector3.Transform(Vector3.UnitX, Quaternion.Inverse(Quaternion.CreateFromYawPitchRoll(y, x, 0)) * rotation);
        return new Vector3(x, y, MathF.Atan2(side.Y, side.X)) * (180 / MathF.PI);
    }
}
