/*
 * Answers the Touch base class for game one: when the robot flies, where it is, what is solid and
 * what struck it. Everything is read afresh from the game's static state; nothing is kept here.
 * Pushed also changes that state, refilling energy and time before it reads the collision flags.
 * IsSolid judges scene objects by their root instead.
 */
using System.Numerics;
using Tarvik.Engine;
using EtatRobot = Tarvik.GV.EtatRobot;

namespace Tarvik.Driver;

/// <summary>Game one's robot, whose body notes what hit it.</summary>
internal sealed class Game1Touch : Touch
{
    /// <summary>Whose bodies belong to the place: scenery, and what is parked or stands in it.</summary>
    private const ushort FirstOfPlace = 0x8000;

    public override bool IsOver =>
        Tarvik1GameController.ThePhaseGame == Tarvik1GameController.PHASE_GAME.PHASE_play && GV.The_Heros.playerState
        is EtatRobot.ETAT_ROBOT_INTRODUCTION_BOSS or EtatRobot.ETAT_ROBOT_INTRODUCTION_PLONGE;

    protected override bool IsFlying =>
        Tarvik1GameController.ThePhaseGame == Tarvik1GameController.PHASE_GAME.PHASE_play
        && GV.The_Heros is { ox.IsAlive: true, playerState: > EtatRobot.ETAT_ROBOT_PAUSE and < EtatRobot.ETAT_ROBOT_MEGABOMB }
            && Tvk1Camera.The_Camera.Camera_Mode == Tvk1Camera.CAMERA_MODE_game;

    protected override SceneObject Robot => GV.The_Heros.ox;

    protected override SceneObject Eye => Tarvik1GameController.TheCamera;

    protected override float Radius => 8;

    protected override float Air => 8;

    /// <summary>
    /// A fifth of the way from robot to camera: with 100 between them, 20 from the robot.
    /// </summary>
    protected override Vector3 SeenFrom => Vector3.Lerp(Eye.Position, Robot.Position, 0.8f);

    protected override string Where
    {
        get
        {
            // Must come before GV.Current_Path is read, so that the corners belong to the robot's
            // Z.
            Tvk1Zonex.Find_Current_Path(Robot.Position.Z);
            var (way, at) = (GV.Current_Path, Robot.Position);
            // Half extents, so the last two ratios run from -1 (left, bottom) to 1: with corners
            // at -100 and 100, X = 50 gives 0.5.
            float across = (way.Haut_Droite.X - way.Haut_Gauche.X) / 2, up = (way.Haut_Gauche.Y - way.Bas_Gauche.Y) / 2;
            return $"at {GV.The_Heros.Percent_Progression} % ({at.X:F0}, {at.Y:F0}, {at.Z:F0}; {(at.X - way.Haut_Gauche.X) / across - 1:F2}, {(at.Y - way.Bas_Gauche.Y) / up - 1:F2} of {across:F0} x {up:F0})";
        }
    }

    protected override float Distance => GV.The_Heros.Current_Progression;

    protected override string? Pushed()
    {
        var heros = GV.The_Heros;
        if (heros.ox is not { IsAlive: true }) return null;
        // It lives on, to see the whole course, and nobody else is there to throw it back.
        GV.Difficulty_Nb_Sbire = 0;
        (GV.The_Heros_Data.Energie, heros.Time) = (GV.The_Heros_Data.Energie_Nb, Tvk1Heros.Table_Time[GV.J_Level]);
        var body = heros.Objet_Collision_Defensive;
        // 0x8000 itself is scenery, anything above it a vehicle or trap; lower numbers give null
        // even when the collision flag is set.
        return body.Flag_Collision != 0 && body.Flag_Qui >= FirstOfPlace ? body.Flag_Qui == FirstOfPlace ? "scenery" : "vehicle or trap" : null;
    }

    protected override bool IsSolid(SceneObject thing) => thing.Root != Robot && IsOfPlace(thing.Root);

    private static bool IsOfPlace(SceneObject root)
    {
        int number = Array.IndexOf(Tvk1Dynamic.DynamicObject, root);
        // IndexOf gives -1 for a root outside the table, and only then does the name decide; a
        // listed root other than the room is never of the place.
        return number == Tvk1Dynamic.dyn_ROOM || number < 0 && !root.Name.StartsWith("Tvk1", StringComparison.Ordinal);
    }
}
