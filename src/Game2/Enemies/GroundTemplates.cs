using System.Numerics;
using Tarvik.Engine;
using static Tarvik.EnemyGroundScript.TagType;
using LAYER = Tarvik.GameController.LAYER;

namespace Tarvik;

/// <summary>The army on foot. Second versions of a kind live longer and hit harder.</summary>
internal static class GroundTemplates
{
    private static readonly Color Beam = new(1, 0.25f, 0.2f);
    private static readonly Color Ember = new(2.4f, 0.8f, 0.2f);

    /// <param name="Radius">
    /// Of the ball that is its body, <paramref name="Middle"/> above the ground. It is wider than what is seen: the robot's aim follows
    /// whoever walks round it a little late.
    /// </param>
    /// <param name="Beam">Where its beam leaves; zero is none.</param>
    private sealed record Walker(string Name, EnemyGroundScript.TagType Kind, float Radius, float Middle, int Life, Action<EnemyGroundScript> Settings, Vector3 Beam = default);

    private static readonly Walker[] Walkers =
    [
        new("TrooperPrefab", TROOPER, 25, 22, 15, static e => Shooter(e, 90, 170)),
        new("Trooper2Prefab", TROOPER, 25, 22, 25, static e => Shooter(e, 90, 190, 0.1f)),
        new("RaptorPrefab", ALIEN, 21, 21, 30, static e => Striker(e, 8, 15)),
        new("RaptorPrefab2", ALIEN, 21, 21, 45, static e => Striker(e, 10, 16, -0.1f)),
        new("CrawlerPrefab", QUADRIPOD, 25, 24, 40, static e => Shooter(e, 100, 180), new Vector3(0, 24, 12)),
        new("MechPrefab", MECHA, 26, 24, 50, static e => Shooter(e, 90, 170)),
        new("MechCityPrefab", MECHA2, 25, 24, 50, static e => Shooter(e, 100, 190)),
        new("Chimera2_Jungle_Prefab", L3MECHA, 25, 24, 50, static e => Shooter(e, 100, 190), new Vector3(0, 27, 14)),
        new("DogPrefab", DOG, 19, 14, 20, static e =>
        {
            Striker(e, 4, 16, 0.3f);
            e.SpeedRun = 280;
        }),
        new("MonsterTrollPrefab", LAVATROLL, 24, 22, 60, static e => Striker(e, 10, 18, -0.4f)),
        new("GargoylePrefab", GARGOYLE, 21, 20, 35, static e =>
        {
            Striker(e, 8, 17, 0.1f);
            e.CanFly = true;
        }),
        new("WurmPrefab", L3WORM, 21, 21, 35, static e => Worm(e, 9)),
        new("Wurm2Prefab", L3WORM, 21, 21, 50, static e => Worm(e, 11)),
    ];

    public static void Register()
    {
        foreach (var walker in Walkers)
        {
            var looks = new MaterialSet(walker.Name, Shader.LitedDiffuseSpecular);
            Templates.Register(walker.Name, () => Build(walker, looks));
        }
        var ball = new MaterialSet("EnemyBallPrefab", Shader.LitedDiffuseSpecular);
        Templates.Register("EnemyBallPrefab", () =>
        {
            var made = ball.PutOn(Assets.Model("EnemyBallPrefab").Instantiate());
            made.SetLayerWithChildren(LAYER.ENEMY_GROUND);
            // Smaller than it looks: it pushes away whoever it meets, but hurts him first.
            made.AddComponent(new SphereCollider { Center = new Vector3(0, 14, 0), Radius = 8 });
            made.AddComponent(new L5EnemyballScript { OffsetY = 14 });
            return made;
        });
    }

    private static SceneObject Build(Walker walker, MaterialSet looks)
    {
        var made = looks.PutOn(Assets.Model(walker.Name).Instantiate());
        made.AddComponent(new SphereCollider { Center = new Vector3(0, walker.Middle, 0), Radius = walker.Radius });
        if (walker.Beam != default)
        {
            ShotTemplates.AddLaser(
                new SceneObject("Beam", made) { LocalPosition = walker.Beam }, Beam, Color.Lerp(Beam, Color.White, 0.5f));
        }
        if (walker.Kind == LAVATROLL)
        {
            new SceneObject("Lamp", made) { LocalPosition = new Vector3(0, 24, 14) }.AddComponent(
                new Light { Kind = LightKind.Point, Color = Ember, Range = 110 });
        }
        made.SetLayerWithChildren(LAYER.ENEMY_GROUND);
        var script = new EnemyGroundScript { TheType = walker.Kind, StartLife = walker.Life, TargetOffsetY = walker.Middle, KickAttackSound1 = 0, KickAttackSound2 = 0, Ember = looks.Body };
        // A blast throws the heavy ones less high, and nobody out of the picture: his end would not be seen.
        script.ForceEjecteGravityFlamme = 225 - 1.5f * walker.Life;
        walker.Settings(script);
        made.AddComponent(script);
        return made;
    }

    private static void Shooter(EnemyGroundScript e, float near, float far, float pitch = 0)
    {
        (e.RangeAttackNear, e.RangeAttackFar) = (near, far);
        e.SoundPITCH = pitch;
    }

    private static void Striker(EnemyGroundScript e, int force, int reach, float pitch = 0)
    {
        e.ForceKick1 = e.ForceKick2 = force;
        e.KickAttackRadius1 = e.KickAttackRadius2 = reach;
        e.SoundPITCH = pitch;
    }

    private static void Worm(EnemyGroundScript e, int force)
    {
        Striker(e, force, 18, -0.2f);
        e.CanTeleport = true;
    }
}
