using System.Numerics;
using Tarvik.Engine;

namespace Tarvik;

/// <summary>Places around the robot for those who fight it on the ground.</summary>
internal static class GroundPlaces
{
    /// <summary>A place on the ground, inside the fences and the course, that moves with the robot and leads it.</summary>
    /// <param name="angle">Degrees from the robot's heading.</param>
    /// <param name="path">Where on the course the place is.</param>
    public static Vector3 AheadOfRobot(float distance, float angle, ref MovementPathData path)
    {
        var robot = GameController.TheHeros!;
        var hero = GameController.TheHeroScript!;
        var ahead = Vector3.Transform(Vector3.UnitZ, robot.Rotation) with { Y = 0 };
        var heading = Maths.LookRotation(ahead.LengthSquared() > 1e-6f ? ahead : Vector3.UnitZ);
        var offset = Vector3.Transform(new Vector3(0, 0, distance), heading * Maths.AngleAxis(angle, Vector3.UnitY));
        var place = robot.Position + Vector3.Transform(new Vector3(0, 0, MathF.Max(0, 2 * hero.Speed.Z)), hero.CurrentOrientation) + offset;
        if (GameController.TheGroundGateScript is { } gates)
        {
            gates.ClampGate(ref place, 30, false);
            gates.ClampGateStart(ref place, 30, false);
        }
        var paths = GameController.pathManager!;
        paths.UpdatePathData(ref path, place);
        var inside = place;
        if (paths.CollidePathInfoSimpleGROUND(path, ref inside, 0.8f) != LevelPathManager.CollidingPlane.None) place = inside;
        if (GameController.TheTerrainScript is { } terrain) place.Y = terrain.GetBaseY(place);
        return place;
    }
}
