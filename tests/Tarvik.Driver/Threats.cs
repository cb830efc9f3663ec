using System.Numerics;
using Tarvik.Engine;

namespace Tarvik.Driver;

/// <summary>What flies or rolls at the robot in game two, as a player sees it: where it is, and where it goes.</summary>
internal sealed class Threats
{
    /// <summary>Seconds that the pilot looks ahead.</summary>
    private const float Ahead = 1.2f;

    /// <summary>Half the width of the way that is kept clear of a beam.</summary>
    private const float BesideBeam = 110;

    private const float BoltSpeed = 400;

    private readonly List<LaserScript> beams = [];
    private readonly List<SceneObject> shots = [];
    private readonly List<Vector3> before = [];
    private readonly List<float> sizes = [];
    private readonly List<(Vector3 Place, Vector3 Speed, float Size)> seen = new(128);
    private LevelPathManager? course;
    private Vector3 robotBefore, robotSpeed;

    /// <param name="isPerson">Only what the picture shows.</param>
    public void Look(bool isPerson)
    {
        if (course != GameController.pathManager) FindShots();
        var robot = GameController.TheHeros!.Position;
        robotSpeed = 60 * (robot - robotBefore);
        robotBefore = robot;
        seen.Clear();
        for (int i = 0; i < shots.Count; i++)
        {
            if (!shots[i].IsActive) continue;
            var place = shots[i].Position;
            var speed = 60 * (place - before[i]);
            before[i] = place;
            if (shots[i].GetComponent<FatMamaScript>() != null && speed == Vector3.Zero)
            {
                SeeBlasts(shots[i]);
                continue;
            }
            // What has only just been fired isn't where it was put away.
            if (speed.Length() > 6000 || Vector3.Distance(place, robot) > 1500) continue;
            if (!isPerson || Sight.IsOnPicture(place)) seen.Add((place, speed, sizes[i]));
        }
        if (isPerson) SeeStars();
    }

    /// <summary>The star at a flyer's muzzle says that a bolt will come.</summary>
    private void SeeStars()
    {
        foreach (var enemy in GameController.PoolEnemy)
        {
            if (enemy is not { IsActive: true } || enemy.GetComponent<EnemyScript>() is not { ShootPlease: true, TargetIsHero: true }
                || GameController.AttackGroundInProgress > 0.4f)
            {
                continue;
            }
            if (Sight.IsOnPicture(enemy.Position)) seen.Add((enemy.Position, BoltSpeed * enemy.Forward, 10));
        }
    }

    /// <summary>A bomb that has struck tears up the ground on along its way: it's best high above that.</summary>
    private void SeeBlasts(SceneObject bomb)
    {
        var way = Vector3.Transform(Vector3.UnitZ, bomb.Rotation) with { Y = 0 };
        if (way == Vector3.Zero) return;
        for (int i = 0; i < 7; i++) seen.Add((bomb.Position + 150 * i * Vector3.Normalize(way), Vector3.Zero, 200));
    }

    /// <summary>How badly it would be hit, flying on with that speed to the side and upwards; 0 if not at all.</summary>
    public float Danger(HeroScript hero, Vector2 aside)
    {
        var heading = hero.CurrentOrientation;
        var ahead = Vector3.Transform(Vector3.UnitZ, heading);
        var own = ahead * Vector3.Dot(robotSpeed, ahead) + Vector3.Transform(new Vector3(aside, 0), heading);
        float danger = 0;
        foreach (var (place, speed, size) in seen)
        {
            var apart = place - hero.Object.Position;
            var closing = speed - own;
            float time = Math.Clamp(-Vector3.Dot(apart, closing) / MathF.Max(closing.LengthSquared(), 1), 0, Ahead);
            float near = (apart + closing * time).Length() / (size + 35);
            if (near < 1) danger += (1.5f - near) * (1.5f - time);
        }
        foreach (var beam in beams)
        {
            if (beam.Busy()) danger += DangerOf(beam, hero.Object.Position + Vector3.Transform(new Vector3(0.4f * aside, 0), heading));
        }
        return danger;
    }

    /// <summary>Beams turn after the robot, but slowly: who goes on to one side stays ahead of them.</summary>
    private static float DangerOf(LaserScript beam, Vector3 place)
    {
        var seen = beam.Object.InverseTransformPoint(place);
        return seen.Z is > 0 and < 2500 ? MathF.Max(1 - new Vector2(seen.X, seen.Y).Length() / BesideBeam, 0) : 0;
    }

    private void FindShots()
    {
        course = GameController.pathManager;
        beams.Clear();
        foreach (var root in World.Roots)
        {
            if (root != GameController.TheHeros) root.GetComponentsInChildren(beams);
        }
        shots.Clear();
        before.Clear();
        sizes.Clear();
        foreach (var thing in GameController.DynamicObject)
        {
            if (thing == null || !thing.Components.Any(c => c is BulletScript or MissileEnemyScript or Boss1MissileScript or FatMamaScript or LobbedBall or AsteroidScript or MineScript)) continue;
            shots.Add(thing);
            before.Add(thing.Position);
            // Bombs tear up much of the ground around them.
            sizes.Add(thing.GetComponent<FatMamaScript>() != null ? 150 : thing.GetComponentInChildren<SphereCollider>()?.Radius ?? 10);
        }
    }
}
