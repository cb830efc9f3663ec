using System.Numerics;
using Tarvik.Engine;

namespace Tarvik;

// Shots that present enemies and weak points. Up to eight wait in a queue; after the last one the camera returns to where
// the game's view has moved meanwhile.
public sealed partial class CameraScript
{
    private const int MostShots = 8;

    /// <summary>Of <see cref="JumpSlider"/>: 2.2 seconds.</summary>
    private const float ShotLasts = 1.1f;

    /// <summary>No shot comes nearer to the robot.</summary>
    private const float RobotsRoom = 30;

    /// <summary>The camera counts as back when it is that near.</summary>
    private const float Back = 20;

    /// <summary>Far ways lead over what stands between: so much higher for each unit that is left, but for the last ones.</summary>
    private const float Steepness = 0.6f, LevelWithin = 120, HighestArc = 260;

    private struct Jump
    {
        public Vector3 JumpPosition;
        public Vector3 JumpTarget;
        public Vector3 JumpTargetRelative;
        public SceneObject? JumpTransform;
        public int JumpPresentationUserData;

        /// <summary>The caption's number, or -1.</summary>
        public int JumpPresentationID;
        public float JumpFOV;
    }

    private readonly Jump[] jumps = new Jump[MostShots];

    /// <summary>Shines on whoever is introduced by name at night.</summary>
    private Light spot = null!;

    /// <summary>How many shots are left, the present one included.</summary>
    private int JumpBackupIndex;
    private Vector3 JumpBackupPos;
    private Quaternion JumpBackupRot = Quaternion.Identity;
    private float JumpBackupFOV;
    private float JumpSlider;

    /// <summary>The player lost control to the shots, and gets it back when they are over.</summary>
    private bool hasTakenControl;

    /// <summary>A shot is on, or the camera returns from it: the game goes on in slow motion.</summary>
    public bool JumpInProgress { get; set; }

    /// <summary>Something small that the present shots show: whoever steps before it is seen through.</summary>
    public SceneObject? Presented { get; set; }

    /// <summary>Enemies crowd round one who has been hit.</summary>
    private SceneObject? Shown => Presented ?? jumps[0].JumpTransform;

    /// <summary>Queues a shot.</summary>
    /// <param name="pos">
    /// Where the camera goes: a place in the world, or seen from <paramref name="t"/> with the robot's directions.
    /// </param>
    /// <param name="target">What it looks at, in the same way.</param>
    /// <param name="presentationID">The caption, which counts as shown from now on, or -1.</param>
    /// <param name="user">Whatever the caller wants to find again.</param>
    /// <returns>False if there can't be a shot now.</returns>
    public bool SetCameraJumper(Vector3 pos, Vector3 target, int presentationID, SceneObject? t, int user, float fov)
    {
        if (JumpBackupIndex == MostShots || GameController.Heros_Energy == 0 || CameraMode != Follow) return false;
        if (GameController.SlowMotion || GameController.HalfSlowMotion) return false;
        ref var jump = ref jumps[JumpBackupIndex];
        jump = new Jump
        {
            JumpPosition = pos,
            JumpTarget = target,
            JumpTargetRelative = target,
            JumpTransform = t,
            JumpPresentationUserData = user,
            JumpPresentationID = presentationID,
            JumpFOV = fov,
        };
        if (t != null && GameController.TheHeros is { } hero)
        {
            jump.JumpPosition = t.Position + Vector3.Transform(pos, hero.Rotation);
            jump.JumpPosition.Y = MathF.Min(jump.JumpPosition.Y, hero.Position.Y + 200);
            jump.JumpTarget = t.Position + Vector3.Transform(target, hero.Rotation);
        }
        if (presentationID >= 0) GameController.NmiPresentation[presentationID] = true;
        if (++JumpBackupIndex > 1) return true;
        JumpSlider = 0;
        if (JumpInProgress) return true;
        JumpBackupPos = Object.Position;
        JumpBackupRot = Object.Rotation;
        JumpBackupFOV = FieldOfView;
        JumpInProgress = true;
        hasTakenControl |= VirtualControllerManager.PlayerHasControl;
        VirtualControllerManager.AllowPlayerControl(false);
        PlayPassing();
        return true;
    }

    /// <summary>What was handed over with the present shot; -1 without one.</summary>
    public int GetCameraJumperUserData() => JumpBackupIndex > 0 ? jumps[0].JumpPresentationUserData : -1;

    public void SetCameraJumperUserData(int n)
    {
        if (JumpBackupIndex > 0) jumps[0].JumpPresentationUserData = n;
    }

    /// <summary>No caption is shown, or this one.</summary>
    public bool IsCurrentCameraJumperSpecial(int sprite) =>
        GameController.PresentationSpriteText < 0 || GameController.PresentationSpriteText == sprite;

    private void StepShots(float tr)
    {
        if (JumpBackupIndex > 0) StepShot(tr);
        else if (JumpInProgress) StepReturn(tr);
    }

    private void StepShot(float tr)
    {
        ref var jump = ref jumps[0];
        JumpSlider += 0.5f * tr;
        FieldOfView = jump.JumpFOV;
        if (jump.JumpTransform is { IsAlive: true } seen && GameController.TheHeros is { } hero)
        {
            jump.JumpTarget = seen.Position + Vector3.Transform(jump.JumpTargetRelative, hero.Rotation);
        }
        Glide(jump.JumpPosition, tr);
        Object.Rotation = Maths.Blend(Object.Rotation, Maths.LookRotation(jump.JumpTarget - Object.Position), 6 * tr);
        spot.Enabled = jump.JumpPresentationID >= 0 && Tarvik2Levels.Current is { IsNight: true };
        spot.Range = 2 * Vector3.Distance(jump.JumpPosition, jump.JumpTarget);
        GameController.PresentationSpriteText = jump.JumpPresentationID;
        GameController.PresentationSlider = MathF.Min(MathF.Min(JumpSlider, 1) * 4, 1);
        if (JumpSlider < ShotLasts) return;
        Array.Copy(jumps, 1, jumps, 0, MostShots - 1);
        jumps[^1] = default;
        JumpSlider = 0;
        if (--JumpBackupIndex > 0) PlayPassing();
    }

    private void StepReturn(float tr)
    {
        JumpSlider += tr;
        spot.Enabled = false;
        GameController.PresentationSpriteText = -1;
        Glide(JumpBackupPos, tr);
        Object.Rotation = Maths.Blend(Object.Rotation, JumpBackupRot, 6 * tr);
        FieldOfView = JumpBackupFOV;
        if (JumpSlider >= 1 || Vector3.Distance(Object.Position, JumpBackupPos) < Back) EndShots();
    }

    private void Glide(Vector3 to, float tr)
    {
        // On foot it would fly through whatever walls the place in.
        if (GameController.TheHeroScript is { IsOnFoot: true })
            to.Y += Math.Clamp(Steepness * (Vector3.Distance(Object.Position, to) - LevelWithin), 0, HighestArc);
        Object.Position = AboveTheGround(PastTheRobot(Object.Position + (to - Object.Position) * Math.Clamp(6 * tr, 0, 1)));
    }

    /// <summary>The robot stands in its way, both there and back: it passes its shoulder in place of flying through it.</summary>
    private static Vector3 PastTheRobot(Vector3 place)
    {
        if (GameController.TheHeros is not { IsAlive: true } robot) return place;
        var at = Vector3.Transform(place - robot.Position, Quaternion.Inverse(robot.Rotation));
        float room = RobotsRoom * RobotsRoom - at.Z * at.Z - at.Y * at.Y;
        if (room <= at.X * at.X) return place;
        at.X = MathF.CopySign(MathF.Sqrt(room), at.X);
        return robot.Position + Vector3.Transform(at, robot.Rotation);
    }

    private void EndShots()
    {
        JumpInProgress = spot.Enabled = false;
        Presented = null;
        if (hasTakenControl) VirtualControllerManager.AllowPlayerControl(true);
        hasTakenControl = false;
    }

    /// <summary>Another mode takes over at once.</summary>
    /// <param name="isOver">So is the level: nobody needs control back. Nor does a robot that is lost.</param>
    private void DropShots(bool isOver)
    {
        // The game's own view has gone on meanwhile: gliding back from a shot that breaks off, it would miss the robot.
        if (JumpInProgress && !isOver) Object.SetPose(JumpBackupPos, JumpBackupRot);
        JumpBackupIndex = 0;
        GameController.PresentationSpriteText = -1;
        if (isOver || GameController.Heros_Energy < 1) hasTakenControl = false;
        EndShots();
    }

    private static void PlayPassing() => GameController.PlayExtra2D(GameController.GCO.SOUND_passing, 1, 2);
}
