using System.Numerics;
using Tarvik.Engine;
using static Tarvik.GameController;

namespace Tarvik;

// How the camera looks at the robot: places in the robot's own frame, how fast it turns and moves, always with 36 degrees.
public sealed partial class HeroScript
{
    private const float NormalView = 36;

    private static void Look(Vector3 place, Vector3 lookat, float turns, float moves) =>
        TheCameraScript.SetCameraFollow(place, lookat, turns, moves, NormalView);

    public void SetCameraGameFly()
    {
        TouchControlUI.ChangeButtonMode(CombatButtonMode.Tarvik2Air);
        if (Heros_Mode_ShootThemUp)
        {
            Look(new(0, 250, -170), new(0, 0, 120), 50, 70);
            TheCameraScript.ModeDirect = true;
        }
        else
        {
            Look(new(0, 8, ModeBoss ? -60 : -50), StraightAhead, 5, 7);
        }
    }

    /// <summary>
    /// A film ends in one cut: on the way from most of its places to behind the robot, parts of it would fill the picture.
    /// </summary>
    private static void CutToRobot() => TheCameraScript.ModeDirect = TheCameraScript.ModeNoWindow = true;

    private static readonly Vector3 StraightAhead = new(0, 0, 5000);

    /// <summary>In flight the camera goes round the robot to look up or down past it.</summary>
    /// <param name="up">Degrees.</param>
    /// <param name="part">How much of the way it goes now.</param>
    public void TiltCameraGameFly(float up, float part)
    {
        var tilt = Maths.Euler(-up, 0, 0);
        TheCameraScript.ChangeOffsetPos(Vector3.Transform(new Vector3(0, 8, -60), tilt), Vector3.Transform(StraightAhead, tilt), part);
    }

    public void SetCameraGameGround()
    {
        TouchControlUI.ChangeButtonMode(CombatButtonMode.Tarvik2GroundRanged);
        Look(new(0, 13, -50), new(0, 13, 100), 3.75f, 7);
    }

    public void SetCameraGameGroundTourrelle()
    {
        TouchControlUI.ChangeButtonMode(CombatButtonMode.Tarvik2VehicleTourrelle);
        Look(new(0, 35, -50), new(0, 35, 50), 7, 14);
    }

    public void SetCameraGameGroundBike()
    {
        TouchControlUI.ChangeButtonMode(CombatButtonMode.Tarvik2VehicleBike);
        Look(new(0, 50, -50), new(0, 26, 25), 2.5f, 7);
    }

    public void SetCameraGameGroundBikeChoc() => Look(new(0, 30, -50), new(0, 26, 25), 1.5f, 1.5f);

    public void SetCameraGameGroundBikeSlide() => Look(new(0, 30, -40), new(0, 26, 10), 2.5f, 5);

    public void SetCameraGameGroundEject() => Look(new(0, 13, -50), Vector3.Zero, 5, 7);

    public void SetCameraGameGroundBuggy()
    {
        TouchControlUI.ChangeButtonMode(CombatButtonMode.Tarvik2VehicleBuggy);
        Look(new(0, 50, -120), new(0, 40, 150), 2.5f, 7);
    }

    public void SetCameraGameGroundBuggyChoc() => Look(new(0, 50, -180), new(0, 20, 0), 1.5f, 0.5f);

    public void SetCameraGameGroundSkate()
    {
        TouchControlUI.ChangeButtonMode(CombatButtonMode.Tarvik2VehicleBike);
        Look(new(0, 20, -50), new(0, 10, 25), 2.5f, 9);
    }

    public void SetCameraGameGroundSkateChoc() => Look(new(0, 20, -50), new(0, 10, 25), 2.5f, 9);

    /// <summary>Whatever it showed: back to the robot, unless it follows it already.</summary>
    public void ForceGameCamera()
    {
        if (TheCameraScript.CameraMode == CameraScript.Follow) return;
        if (!OnGround) SetCameraGameFly();
        else if (OnBike) SetCameraGameGroundBike();
        else if (OnBuggy) SetCameraGameGroundBuggy();
        else if (OnTourelle) SetCameraGameGroundTourrelle();
        else SetCameraGameGround();
    }

    // ---------- beside the path ----------

    /// <summary>Caves are narrower than the open way: farther aside the camera would stand behind their pillars.</summary>
    private const float ShareInCaves = 0.4f;

    /// <summary>1 while the camera stands beside the path; until which thousandth; and what the level says about the shot.</summary>
    private int CameraWatcherCpt;
    private int CameraWatcherProgressionEnd;
    public int UserData;

    /// <summary>Parks the camera beside the path while the robot passes by itself. False if it can't be now.</summary>
    /// <param name="start">Where the camera stands, in thousandths of the path.</param>
    /// <param name="progressionend">Where the robot has passed.</param>
    public bool SetCameraGameWatcher(int start, int progressionend, Vector3 offset, int UData)
    {
        if (TheCameraScript.CameraMode is not (CameraScript.Follow or CameraScript.PassingBy) || Heros_Energy == 0) return false;
        UserData = UData;
        if (TheTerrainScript is { Visible: false }) offset.X *= ShareInCaves;
        var place = new MovementPathData();
        pathManager!.CalculatePathPlaneAtPathPercentage(ref place, start / 1000f, 0);
        var point = place.pathPlane.planeCenter + Vector3.Transform(offset, place.pathPlane.localToWorldRotation);
        if (TheTerrainScript is { } terrain)
        {
            float ground = terrain.GetBaseY(point);
            point.Y = OnGround ? ground + offset.Y : MathF.Max(point.Y, ground + 20);
        }
        TheCameraScript.SetCameraPassingBy(point, Vector3.Zero, 5, 7, NormalView);
        CameraWatcherProgressionEnd = progressionend;
        CameraWatcherCpt = 1;
        Heros_Time_Is_On = Heros_Draw_Overlay = Heros_CanShoot = false;
        AutoPilotZ = 400;
        VirtualControllerManager.AllowPlayerControl(false);
        return true;
    }

    public void GereCameraWatcher(float tf)
    {
        // A blow brings the camera back behind the robot: there it must not go on as if it stood beside the path.
        if (Heros_Progression < CameraWatcherProgressionEnd && Heros_Energy != 0 && TheCameraScript.CameraMode != CameraScript.Follow)
        {
            if (TheCameraScript.CameraMode == CameraScript.PassingBy) TheCameraScript.WatcherMove(Object.Position, tf * 0.7f);
            return;
        }
        CameraWatcherCpt = 0;
        bool runsOn = Heros_Energy != 0 && TheCameraScript.CameraMode == CameraScript.PassingBy && GameScript.FilmIsNext();
        if (!runsOn)
        {
            ForceGameCamera();
            TheCameraScript.ModeDirect = true;
        }
        Heros_Draw_Overlay = !runsOn;
        Heros_Time_Is_On = Heros_CanShoot = true;
        VirtualControllerManager.AllowPlayerControl(true);
        AutoPilotZ = 0;
        UserData = 0;
    }
}
