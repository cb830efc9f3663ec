using System.Numerics;
using Tarvik.Content.Kit;

namespace Tarvik.Content.Game2.Robots;

/// <summary>
/// The hero of game two, a beetle knight: lacquered wing-cases lie on its back like a cape and open when it flies. Each
/// armour lays one more shell over back, shoulders and calves and lets its horn grow, so that shells tell the level from afar.
/// It is modelled standing and 18 tall, as its brothers are, and then enlarged; only right limbs, at +x.
/// </summary>
internal sealed partial class HeroRobot
{
    /// <summary>From the modelled size to that of game two, where its soles are 17 below its origin.</summary>
    public const float Size = 5 / 3f;

    /// <summary>Where the game hangs the pack and the rifle, in its own units from the robot's origin.</summary>
    public static readonly Vector3 PackMount = new(0, 1.29f, -.71f);
    public static readonly Vector3 RifleMount = new(4.25f, -3.17f, 1.06f);

    public static readonly Vector3 TrunkPivot = new(0, 11.1f, 0);

    private static readonly Vector3 Origin = new(0, 17 / Size, 0);
    private static readonly Vector3 Ahead = Vector3.UnitZ;
    private static readonly Vector3 Behind = -Vector3.UnitZ;
    private static readonly Vector3 Up = Vector3.UnitY;
    private static readonly Vector3 Outward = Vector3.UnitX;

    private readonly int armour;
    private readonly bool isForShop;
    private readonly HeroPaints paints;

    private HeroRobot(int armour, bool isForShop)
    {
        this.armour = armour;
        this.isForShop = isForShop;
        paints = HeroPaints.ByArmour[armour];
    }

    /// <param name="armour">0 to 3.</param>
    /// <param name="isForShop">The shop's bodies rest with both mounts at their origin; their clip carries them to back and hand.</param>
    public static Rig Build(int armour, bool isForShop = false) => new HeroRobot(armour, isForShop).ToRig(HeroClips.All);

    /// <summary>The one that dances to the credits.</summary>
    public static Rig BuildDancer() => new HeroRobot(3, isForShop: false).ToRig(HeroClips.Stage);

    /// <summary>From the robot's own units to the frame in which it is modelled.</summary>
    public static Vector3 Modelled(Vector3 place) => Origin + place / Size;

    private Rig ToRig(IEnumerable<HeroClip> clips)
    {
        var rig = new Rig("R", "L");
        void Add(string part, string? parent, Vector3 pivot, Solid? shape = null, Solid? glow = null) =>
            rig.Add(part, parent, pivot * Size, shape?.Scale(Size), glow?.Scale(Size));
        void Pair(string part, string parent, Vector3 pivot, Solid shape, Solid? glow = null)
        {
            Add(part.Replace('*', 'R'), parent.Replace('*', 'R'), pivot, shape.Copy(), glow?.Copy());
            Add(part.Replace('*', 'L'), parent.Replace('*', 'L'), pivot with { X = -pivot.X }, shape.Mirrored(), glow?.Mirrored());
        }

        Add($"Robot{armour}", null, Origin);
        Add("Pelvis", $"Robot{armour}", new(0, 10.1f, 0), Pelvis());
        // The game takes the mount's parent for the pelvis, so the mount can't hang from the trunk: clips carry it along.
        Add("Chest", "Pelvis", isForShop ? Origin : Modelled(PackMount));
        Add("Trunk", "Pelvis", TrunkPivot, Trunk());
        Add("Head", "Trunk", new(0, 15.1f, 0), Head());
        for (int i = 0; i <= armour; i++)
        {
            Pair($"*Case{i}", "Trunk", CaseHinge(i), Case(i));
            Pair($"*JetWing{i}", $"*Case{i}", CaseHinge(i), new Solid(), Membrane(i));
        }
        Pair("*Pauldron", "Trunk", new(2.2f, 14.5f, -.1f), Pauldron());
        Pair("*Arm", "Trunk", Shoulder, UpperArm());
        Pair("*Forearm", "*Arm", Elbow, Forearm());
        Pair("*Hand", "*Forearm", Wrist, Hand());
        Add("Rifle", "RHand", isForShop ? Origin : Modelled(RifleMount));
        Pair("*Skirt", "Pelvis", new(1.5f, 10.2f, -.3f), Skirt());
        Pair("*Thigh", "Pelvis", Hip, Thigh());
        Pair("*Shin", "*Thigh", Knee, Shin());
        Pair("*Foot", "*Shin", Ankle, Foot());
        Pair("*JetSole", "*Foot", Ankle, new Solid(), SoleFlame());
        Pair("*Toe", "*Foot", Ball, Toe());
        AddClips(rig, clips);
        return rig;
    }
}
