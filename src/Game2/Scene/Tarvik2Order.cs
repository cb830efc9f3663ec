using Tarvik.Engine;

namespace Tarvik;

/// <summary>
/// The order in which components step. All of them read the times that the controller writes and the places that the robot took in the same
/// step; the camera comes last, when all have moved. Late: mounts take the robot's pose, then whoever was hit forgets it,
/// then the controller runs the effects, the locks and the score.
/// </summary>
internal static class Tarvik2Order
{
    // Steps.
    public const int Controller = -100;
    public const int Hero = -90;
    public const int Enemies = -80;
    public const int LevelActors = -70;
    public const int Shots = -60;
    public const int Mounts = -50;
    public const int Camera = 100;

    // Late steps.
    public const int LateMounts = -100;
    public const int LateActors = -50;
    public const int LateController = 100;

    public static void Register()
    {
        StepOrder.Set<GameController>(step: Controller, late: LateController);
        StepOrder.Set<HeroScript>(step: Hero, late: LateActors);
        StepOrder.Set<CameraScript>(step: Camera);
        StepOrder.Set<Boss>(step: Enemies);
        StepOrder.Set<EnemyScript>(step: Enemies);
        StepOrder.Set<CruiserScript>(step: Enemies);
        StepOrder.Set<EnemyGroundScript>(step: Enemies, late: LateActors);
        StepOrder.Set<L5EnemyballScript>(step: Enemies);
        StepOrder.Set<Bullet>(step: Shots);
        StepOrder.Set<Warhead>(step: Shots);
        StepOrder.Set<LobbedBall>(step: Shots);
        StepOrder.Set<LaserScript>(step: Shots);
        StepOrder.Set<PlasmaGunScript>(step: Shots);
        StepOrder.Set<GroundVortexScript>(step: Shots);
        StepOrder.Set<RayStrickScript>(step: Shots);
        StepOrder.Set<BonusScript>(step: Shots);
        StepOrder.Set<BonusPlasmaGunScript>(step: Shots);
        StepOrder.Set<BigTourelleScript>(step: LevelActors);
        StepOrder.Set<Mount>(step: Mounts, late: LateMounts);
        StepOrder.Set<HeroIceScript>(step: Mounts);
        StepOrder.Set<LevelActor>(step: LevelActors, stopsInPause: true);
        StepOrder.Set<LevelOBJ>(step: LevelActors, stopsInPause: true);
        StepOrder.Set<SnowBallScript>(step: LevelActors, late: LateActors, stopsInPause: true);
        StepOrder.Set<AsteroidScript>(step: LevelActors, stopsInPause: true);
        StepOrder.Set<StargateScript>(step: LevelActors, stopsInPause: true);
        StepOrder.Set<TerrainScript>(step: Camera + 1);
        StepOrder.Set<FarLandmark>(step: Camera + 1);
    }
}
