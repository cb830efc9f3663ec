/*
 * Supplies what Mount leaves open for a two-wheeled mount: sounds, riding state, shadow and wheel
 * roll. Each LateStep runs Advance, which calls FollowRider while the robot gets on or rides, then
 * applies the returned position and CurrentOrientation together.
 */
using System.Numerics;
using Tarvik.Engine;

namespace Tarvik;

/// <summary>The bike of the first level.</summary>
public sealed class ChopperScript : Mount
{
    private SceneObject RoueAV = null!;
    private SceneObject RoueAR = null!;

    protected override AudioClip EngineClip => GameController.GCO.SOUND_engine;

    protected override AudioClip SkidClip => GameController.GCO.SOUND_slide;

    protected override float EngineVolume => 0.5f;

    protected override HeroScript.StateRobot RidingState => HeroScript.StateRobot.ETAT_ROBOT_STATIC_BIKE;

    public void BikeExplode(Vector3 sp, bool explode) => Explode(sp, explode);

    public void FreeBike() => Free();

    /// <param name="n">Degrees.</param>
    public void RotateRoue(float n)
    {
        var turn = Maths.AngleAxis(n, Vector3.UnitX);
        // Adds to the present angle, so n is an increment; normalizing keeps rounding errors from
        // piling up over many steps.
        RoueAV.LocalRotation = Quaternion.Normalize(RoueAV.LocalRotation * turn);
        RoueAR.LocalRotation = Quaternion.Normalize(RoueAR.LocalRotation * turn);
    }

    protected override void Awake()
    {
        // Sets cs, which Init needs, and laudio, which StartMotor plays.
        base.Awake();
        RoueAV = Object.Find("front")!;
        RoueAR = Object.Find("rear")!;
    }

    protected override void LateStep() => Advance();

    protected override void TakeRider() => Robot.choisi_etat_ride_bike();

    protected override Vector3 FollowRider(Vector3 p, float dt)
    {
        // At speed 10 and dt 0.02 the wheels turn 6 degrees; Abs makes them roll the same way in
        // reverse.
        if (Etat == IsRidden) RotateRoue(dt * MathF.Abs(Robot.Speed.Z) * 30);
        CurrentOrientation = Robot.Object.Rotation;
        return Robot.Object.Position;
    }

    /// <summary>Long as it is, it would sink into every bump of the street.</summary>
    protected override void DrawShadow(Vector3 p) => EffectSprites.DrawShadow(p, 40, 0.5f, above: 3);
}
