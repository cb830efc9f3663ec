using System.Numerics;
using Tarvik.Engine;
using LAYER = Tarvik.GameController.LAYER;

namespace Tarvik;

/// <summary>
/// Whatever is fired, thrown, dropped, ridden or picked up. The robot's side shines in jade, blue and violet, the enemies'
/// in red and amber: whoever sees red has to move.
/// </summary>
internal static partial class ShotTemplates
{
    /// <summary>By rifle.</summary>
    private static readonly Color[] HeroBolts = [new(0.45f, 0.85f, 1), new(0.4f, 1, 0.55f), new(0.8f, 0.55f, 1), new(1, 0.85f, 0.4f)];

    private static readonly Color[] GuestBolts = [new(1, 0.14f, 0.03f), new(1, 0.05f, 0.16f), new(1, 0.28f, 0.02f), new(1, 0.7f, 0.05f)];
    private static readonly Color[] BossBolts = [new(1, 0.3f, 0.1f), new(1, 0.25f, 0.45f), new(1, 0.5f, 0.1f), new(0.95f, 0.3f, 1)];

    private static readonly Color Jade = new(0.35f, 1, 0.65f);
    private static readonly Color Carmine = new(1, 0.3f, 0.2f);

    /// <summary>Soft bands and dots of light.</summary>
    private static readonly Material Glow = new(Shader.Ribbon);

    public static void Register()
    {
        RegisterBolts();
        Register(
            "MissilePrefab", LAYER.HEROS_OFFENSIF, 3, 120, Jade, Trail(0.45f, 2.2f, Jade), () => new MissileScript { ColorEngine = Jade });
        Register(
            "MissileEnemyPrefab", LAYER.ENEMY_AND_ENENY_OFFENSIF, 5, 150, Carmine, Trail(0.5f, 3, Carmine),
            () => new MissileEnemyScript { ColorEngine = Carmine });
        Register(
            "BossMissilePrefab", LAYER.ENEMY_AND_ENENY_OFFENSIF, 30, 900, Carmine, Trail(1.2f, 38, Carmine),
            () => new Boss1MissileScript { ColorEngine = Carmine });
        Register(
            "FatMamaPrefab", LAYER.ENEMY_AND_ENENY_OFFENSIF, 12, 200, Carmine, Trail(0.8f, 5, Carmine),
            () => new FatMamaScript { ColorEngine = Carmine });
        Register("LavaBall", 56, new Color(1, 0.55f, 0.15f), () => new LavaBallScript { Force = 6 });
        Register("Boss3BallPrefab", 22, new Color(0.3f, 1, 0.3f), () => new Boss3BallScript());
        RegisterPickUps();
        RegisterMounts();
        RegisterSuperWeapons();
    }

    /// <summary>Gives an object a beam along its +z; whoever owns it aims and fires it.</summary>
    /// <param name="muzzle">Colour there.</param>
    /// <param name="tip">And at the far end.</param>
    public static LaserScript AddLaser(SceneObject emitter, Color muzzle, Color tip, float width = 8, float range = 200)
    {
        emitter.AddComponent(new LineRenderer(20, Beams) { Width = width, StartColor = muzzle, EndColor = tip });
        emitter.AddComponent(new Light { Kind = LightKind.Point, Color = muzzle, Range = range, Intensity = 3 });
        return emitter.AddComponent(new LaserScript { c1 = muzzle, c2 = tip });
    }

    private static readonly Material Beams = new(Shader.Ribbon, ShotTextures.Beam) { Color = new Color(1.6f, 1.6f, 1.6f), MainTextureScale = new Vector2(6, 1) };

    // ---------- bolts ----------

    private static void RegisterBolts()
    {
        Color warm = new(1, 0.9f, 0.6f), hot = new(1.9f, 1.4f, 0.7f);
        Material[][] hero = Looks(HeroBolts, warm), guest = Looks(GuestBolts, hot), boss = Looks(BossBolts, hot);
        Templates.Register(
            "BulletWeapon0Prefab",
            () => Bolt("BulletWeapon0Prefab", LAYER.HEROS_OFFENSIF, 10, 220, new HeroBulletScript { TheColor = HeroBolts, Looks = hero }));
        Templates.Register(
            "BulletRedPrefab",
            () => Bolt(
                "BulletRedPrefab", LAYER.ENEMY_OFFENSIF, 10, 260,
                new BulletScript { TheColor = GuestBolts, TheColorBoss = BossBolts, Looks = guest, BossLooks = boss }));
    }

    /// <summary>A set of materials for each colour: the heart, its halo and the shell.</summary>
    /// <param name="heart">Half of what the heart shines in.</param>
    private static Material[][] Looks(Color[] colors, Color heart) => Array.ConvertAll(colors, color =>
    {
        var shell = new Material(Shader.FlatColor) { Color = color };
        return new[] { new Material(Shader.FlatColor) { Color = Color.Lerp(color, heart, 0.5f) }, shell, shell };
    });

    private static SceneObject Bolt(string model, int layer, float radius, float range, Bullet script)
    {
        var bolt = Assets.Model(model).Instantiate();
        bolt.AddComponent(new SphereCollider { Radius = radius });
        bolt.AddComponent(new Light { Kind = LightKind.Point, Range = range, Intensity = 2 });
        // From the side it is the ribbon that shows where it flies.
        new SceneObject("Ribbon", bolt) { LocalPosition = new Vector3(0, 0, -4) }.AddComponent(new TrailRenderer(10, Glow));
        return Finish(bolt, layer, script);
    }

    // ---------- missiles and bombs ----------

    /// <param name="color">Of its light, and of its flame.</param>
    private static void Register(
        string name, int layer, float radius, float range, Color color, Func<TrailRenderer> trail, Func<Warhead> script)
    {
        var look = new MaterialSet(name, Shader.LitedDiffuseSpecular);
        Templates.Register(name, () =>
        {
            var body = look.PutOn(Assets.Model(name).Instantiate());
            // Light and trail start at the engine.
            var engine = new SceneObject("Engine", body) { LocalPosition = new Vector3(0, 0, -radius * 1.4f) };
            engine.AddComponent(new Light { Kind = LightKind.Point, Color = color, Range = range, Intensity = 2 });
            engine.AddComponent(trail());
            body.AddComponent(new SphereCollider { Radius = radius, IsSwept = true });
            return Finish(body, layer, script());
        });
    }

    private static Func<TrailRenderer> Trail(float seconds, float width, Color color) => () => new TrailRenderer(24, Glow)
    {
        Duration = seconds,
        StartWidth = width,
        EndWidth = width * 0.3f,
        StartColor = Color.Lerp(color, Color.White, 0.35f) with { A = 0.9f },
        EndColor = color with { A = 0 },
    };

    private static void Register(string name, float radius, Color light, Func<LobbedBall> script)
    {
        var look = new MaterialSet(name, Shader.LitedDiffuse);
        Templates.Register(name, () =>
        {
            var ball = look.PutOn(Assets.Model(name).Instantiate());
            ball.AddComponent(new SphereCollider { Radius = radius });
            ball.AddComponent(new Light { Kind = LightKind.Point, Color = light, Range = 400, Intensity = 2 });
            return Finish(ball, LAYER.ENEMY_AND_ENENY_OFFENSIF, script());
        });
    }

    /// <summary>The script comes last, for it takes stock of everything else.</summary>
    private static SceneObject Finish(SceneObject made, int layer, Component script)
    {
        made.SetLayerWithChildren(layer);
        made.AddComponent(script);
        return made;
    }
}
