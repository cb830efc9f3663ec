using System.Numerics;
using Tarvik.Engine;

namespace Tarvik.Driver;

/// <summary>
/// Plays game one with a pad's buttons and stick: it follows the middle of the course, fires all the time, locks on now
/// and then, and accepts every continue. In a boss fight it keeps moving from side to side at the height of a weak point.
/// </summary>
public sealed class Game1Autopilot : IDeviceFeed
{
    private const float LookAhead = 40;
    private const float FullStickAt = 25;
    private int step;

    public void Sample(Devices.DeviceState state)
    {
        step++;
        if (Tarvik1GameController.ThePhaseGame != Tarvik1GameController.PHASE_GAME.PHASE_play || GV.Nb_Path == 0 || GV.The_Heros.ox is not { IsAlive: true } robot) return;
        var place = robot.Position;
        Tvk1Zonex.Find_Current_Path(place.Z + LookAhead);
        var way = GV.Current_Path.Centre - place;
        if (Tvk1Camera.The_Camera.Camera_Mode >= Tvk1Camera.CAMERA_MODE_boss && GV.Nb_Lock_Info > 0)
        {
            // Into the line of fire with one target after the other, and never quite at rest.
            way = Miss(place, GV.Liste_Lock_Info[step / 240 % GV.Nb_Lock_Info].pos_univers) + new Vector3(20 * MathF.Sin(step * 0.05f), 0, 0);
            if (Tvk1Camera.The_Camera.Camera_Mode == Tvk1Camera.CAMERA_MODE_boss) way.X = 40 * MathF.Sin(step * 0.02f);
        }
        state.Move(GameAxis.LstickHorizontal, Math.Clamp(way.X / FullStickAt, -1, 1));
        state.Move(GameAxis.LstickVertical, Math.Clamp(way.Y / FullStickAt, -1, 1));
        // Pressed and let go again: a held button fires once.
        if (step % 12 < 6) state.Hold(GameAction.ButtonA);
        // The same button refuses a continue.
        if (step % 50 < 3 && GV.The_Heros.playerState != GV.EtatRobot.ETAT_ROBOT_MORT) state.Hold(GameAction.ButtonB);
    }

    /// <summary>How far beside a target a shot would pass.</summary>
    private static Vector3 Miss(Vector3 place, Vector3 target)
    {
        var aim = GV.The_Heros.Pos_Cible - place;
        return target - (place + aim * ((target.Z - place.Z) / MathF.Max(aim.Z, 1)));
    }
}
