using System.Numerics;
using Tarvik.Engine;

namespace Tarvik;

// What a boss loses: a part whenever a fifth of its life is gone, and all the others while it dies.
public abstract partial class Boss
{
    /// <summary>Game seconds of its death within which the last part has come off.</summary>
    private const float FallsApartFrom = 1.5f, FallsApartWithin = 13;

    /// <summary>The view never turns farther from straight ahead, in units aside for each one ahead.</summary>
    private const float WidestView = 0.42f;

    /// <summary>From where its coming and its death are watched, seen from the robot.</summary>
    private const float BehindRobot = 75;
    private const float KeepsUp = 20;

    /// <summary>For each unit behind it.</summary>
    private static readonly Vector3 BesideRobot = new(0.27f, 0.07f, 0);

    /// <summary>Of the picture's height at a distance of 1, between the bars of a film: so much may be taken up by a boss.</summary>
    private const float ShownBetweenBars = 0.6f;

    /// <summary>Farther behind the robot the player would lose it.</summary>
    private const float FarthestBehind = 300;

    /// <summary>
    /// Degrees by which it may be above or below the robot before the camera looks up or down at it, and the most that it does.
    /// </summary>
    private const float LevelView = 6, SteepestView = 26;

    private MeshRenderer[] loose = [];

    /// <summary>All that is seen of it.</summary>
    private MeshRenderer[] body = [];

    /// <summary>The lights of its weak points, out when its heart has burst.</summary>
    private Light[] lamps = [];

    /// <summary>How many are off, and how many were when it began to die.</summary>
    private int lost, lostBefore;
    private bool hasBurst;

    /// <summary>Parts that come off, the first one first. None of them carries a weak point or a weapon that it still needs.</summary>
    protected virtual string[] Loose { get; } = [];

    /// <summary>How large the last blast is: it must be seen from where the robot hovers.</summary>
    protected virtual float LastBlast => 3;

    /// <summary>A part flies off burning, if there is one left.</summary>
    private void BreakOff()
    {
        if (lost == loose.Length) return;
        var part = loose[lost++];
        var at = part.WorldBounds.Center;
        Burst(at, 2);
        GameController.myStructManager.insert_light(at, 1, 0.3f, 0.06f, 6, 600, 1);
        var away = Maths.NormalizeOrZero((at - P) with { Y = 0 }) * 30 + 20 * SeededRandom.Shared.OnSphere();
        GameController.myStructManager.insert_objet_explode(
            part.Object.Position, part.Object.Rotation, part.Mesh, part.SharedMaterials[0], away, 70 + 50 * Any, true,
            part.Object.WorldScale, new Color(-1, 0, 0));
        part.Enabled = false;
    }

    private void PutTogether()
    {
        foreach (var part in loose) part.Enabled = true;
        foreach (var lamp in lamps) lamp.Enabled = true;
        lost = 0;
        hasBurst = false;
    }

    /// <summary>The rest comes off bit by bit.</summary>
    private void FallApart(float t)
    {
        float share = (t - FallsApartFrom) / (FallsApartWithin - FallsApartFrom);
        if (lost < lostBefore + share * (loose.Length - lostBefore)) BreakOff();
        if (share >= 1 && !hasBurst) BurstHeart();
    }

    /// <summary>The end: one blast after all the small ones, and its lights go out.</summary>
    private void BurstHeart()
    {
        hasBurst = true;
        foreach (var weak in WeakPoint) GameController.InsertNewExplo(weak.Center, 3, 4);
        for (int i = 0; i < 6; i++) GameController.myStructManager.insert_explosion2(parts[AnyOf(parts.Length)].Position, LastBlast);
        GameController.myStructManager.insert_light(Head, 1, 0.6f, 0.3f, 8, 1500, 1);
        GameController.PlayExtra3D(P, GameController.GCO.SOUND_explo, 2, 0.35f);
        Shake(P, 10, 4);
        foreach (var lamp in lamps) lamp.Enabled = false;
    }

    /// <summary>A player who dives or climbs away from one blow must see the next one coming.</summary>
    private void StayInView(float dt)
    {
        if (GameController.TheCameraScript.CameraMode != CameraScript.Follow || GameController.Heros_Energy < 1) return;
        var way = HeadPosition - RobotPosition;
        float up = MathF.Atan2(way.Y, new Vector2(way.X, way.Z).Length()) / Maths.DegreesToRadians;
        float beyond = MathF.CopySign(Math.Clamp(MathF.Abs(up) - LevelView, 0, SteepestView), up);
        Robot.TiltCameraGameFly(beyond, 2 * dt);
    }

    /// <summary>By how much of the way, in a second, the view turns to it.</summary>
    protected virtual float TurnsAfterIt => 2.5f;

    /// <summary>
    /// It comes and goes outside a view that looks straight ahead: the camera turns after it, and keeps the robot before the left
    /// side of the picture however it flies.
    /// </summary>
    protected virtual void KeepInView(float dt)
    {
        var camera = GameController.TheCameraScript;
        if (camera.CameraMode != CameraScript.Follow || GameController.Heros_Energy < 1) return;
        float top = float.MinValue, foot = float.MaxValue;
        foreach (var part in body)
        {
            if (!part.Enabled) continue;
            var bounds = part.WorldBounds;
            top = MathF.Max(top, bounds.Center.Y + bounds.Extents.Y);
            foot = MathF.Min(foot, bounds.Center.Y - bounds.Extents.Y);
        }
        var way = GameController.TheHeros!.InverseTransformPoint(HeadPosition with { Y = (top + foot) / 2 });
        var aside = Vector3.Clamp(way / MathF.Max(way.Z, 1), new Vector3(-WidestView), new Vector3(WidestView)) with { Z = 1 };
        float behind = Math.Clamp((top - foot) / ShownBetweenBars - way.Z, BehindRobot, FarthestBehind);
        camera.ChangeOffsetPos(behind * (BesideRobot - Vector3.Normalize(aside)), 5000 * aside, TurnsAfterIt * dt);
        camera.ModeNoWindow = true;
        camera.PositionDamping = KeepsUp;
    }
}
