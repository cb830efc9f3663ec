using System.Numerics;

namespace Tarvik.Driver;

/// <summary>Short ways through game one's courses, to test what lies at their ends.</summary>
public static class Game1Course
{
    /// <summary>Puts the robot and its camera farther down the course. The level's script catches up by itself.</summary>
    /// <returns>False while the robot doesn't fly yet.</returns>
    public static bool SkipTo(int percent)
    {
        var heros = GV.The_Heros;
        if (Tarvik1GameController.ThePhaseGame != Tarvik1GameController.PHASE_GAME.PHASE_play || heros.playerState != GV.EtatRobot.ETAT_ROBOT_FLYING) return false;
        Tvk1Zonex.Find_Current_Path(GV.Liste_Path[0].Centre.Z + Tvk1Zonex.get_total_progression() * percent / 100);
        var place = GV.Current_Path.Centre;
        heros.ox.Position = place;
        var camera = Tvk1Camera.The_Camera;
        camera.Pos_univers = camera.Last_Pos_univers = place - new Vector3(0, 0, 35);
        camera.Tracking = place + new Vector3(0, 0, 60);
        return true;
    }
}
