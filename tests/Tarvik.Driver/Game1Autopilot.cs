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
        if (Tvk1Camera.The_Camera.Camera_Mode == Tvk1Camera.CAMERA_MODE_boss) way = new Vector3(40 * MathF.Sin(step * 0.02f), HeightOfTarget(way.Y + place.Y) - place.Y, 0);
        state.Move(GameAxis.LstickHorizontal, Math.Clamp(way.X / FullStickAt, -1, 1));
        state.Move(GameAxis.LstickVertical, Math.Clamp(way.Y / FullStickAt, -1, 1));
        // Pressed and let go again: a held button fires once.
        if (step % 12 < 6) state.Hold(GameAction.ButtonA);
        if (step % 50 < 3) state.Hold(GameAction.ButtonB);
    }

    /// <summary>Of one of the targets in turn, a few seconds each.</summary>
    private float HeightOfTarget(float otherwise) =>
        GV.Nb_Lock_Info == 0 ? otherwise : GV.Liste_Lock_Info[step / 300 % GV.Nb_Lock_Info].pos_univers.Y;
}
