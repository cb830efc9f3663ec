/*
 * Registers, by prefab name, how turrets, hazards and lights are made. Most go through Add, which
 * takes a factory that presets the script's figures and, where needed, a fit: an action that
 * completes the made object. Head and Laser return such fits, and + chains them so that they run
 * from left to right. Two lights go straight to Templates.Register with factories that build the
 * whole object. Equip hands the cannon part to those turrets that keep it in a public field.
 */
using System.Numerics;
using Tarvik.Engine;
using LAYER = Tarvik.GameController.LAYER;

namespace Tarvik;

/// <summary>Those that shoot, and what floats, rolls and tumbles in the way.</summary>
internal static partial class WorldTemplates
{
    private static readonly Color Carmine = new(1, 0.22f, 0.25f);
    private static readonly Color Ice = new(0.5f, 0.85f, 1);

    private static void RegisterTurrets()
    {
        // The initializer replaces the script's own defaults, here a Force of 20 by 3. The height
        // given to Head equals OffsetY, so the two should be changed together.
        Add("L3Turret05Prefab", Body.None, static () => new L3ShooterScript { OffsetY = 70, Force = 3 }, fit: Head(70, 46));
        // Of two barrels, and mostly both strike; the second kind fires at somebody who can't go far.
        Add("L5Turret04Prefab", Body.None, static () => new L5ShooterScript { OffsetY = 65, Force = 3 }, fit: Head(65, 46));
        // It has no OffsetY, and its collider is centered on the object's own origin.
        Add("L5FThrower01Prefab", Body.None, static () => new L5TunnelShooterScript { Force = 7, Live = 7 }, fit: Head(0, 46));
        // Its script finds its part "Cannon" by itself in Awake, so Equip has nothing to give it.
        Add("MissleLanchPrefab", Body.None, static () => new MissileLauncherScript { OffsetY = 60, Live = 1 }, fit: Head(60, 48));
        // LaserLauncherScript.Awake throws if there is no LaserScript below the object, so a
        // launcher can't do without the Laser fit.
        Add(
            "L3FThrower02Prefab", Body.None,
            static () => new LaserLauncherScript { OffsetY = 65, SprName = 19, Force = 5, SpeedToTarget = 1 },
            fit: Head(65, 46) + Laser("Laser", Carmine));
        // Force and SpeedToTarget aren't set here, so the script's defaults of 20 and 2 apply.
        Add(
            "L5Turret08Prefab", Body.None, static () => new LaserLauncherScript { OffsetY = 65, SprName = 21, ShootIce = true },
            fit: Head(65, 46) + Laser("Laser", Ice));
        // The laser is fitted to the cannon itself here, not to a part named "Laser".
        Add(
            "LaserTurretPrefab", Body.None,
            static () => new LaserLauncherScript { OffsetY = 70, SprName = 19, Force = 3, SpeedToTarget = 2.5f },
            fit: Head(66, 40) + Laser("TheCannon", Carmine));
        // Both part names must match those that ToweLaserScript.Awake asks for, or it throws.
        // There is no Head fit; the body comes from Body.Balls.
        Add("L5Base03Prefab", Body.Balls, static () => new ToweLaserScript { SprName = 20, Force = 15, CanBeLocked = true, AppearWithFade = true, ChildrenRotateAngle = new Vector3(0, 90, 0), OffsetY = 150 },
            fit: Laser("LaserEnemy1", Carmine) + Laser("LaserEnemy2", Carmine));
        Add("Antenna1Prefab", Body.None, static () => new AntennaScript(), fit: Head(0, 40));
        Add("Antenna2Prefab", Body.None, static () => new AntennaScript(), fit: Head(0, 40));
        Add(
            "L5CTower01Prefab", Body.Balls,
            static () => new AntennaScript { AppearWithFade = true, PreRotate = new Vector3(14, 0, 0), OffsetY = 150 });
        Add(
            "L5CTower03Prefab", Body.Balls,
            static () => new AntennaScript { AppearWithFade = true, PreRotate = new Vector3(14, 0, 0), OffsetY = 190 });
    }

    private static void RegisterHazards()
    {
        Add("EnemyMinePrefab", Body.None, static () => new MineScript(), LAYER.ENEMY_AND_ENENY_OFFENSIF, ball: 20);
        for (int i = 1; i <= 3; i++)
            Add($"Asteroid{i}Prefab", Body.Balls, static () => new AsteroidScript(), LAYER.ENEMY_AND_ENENY_OFFENSIF);
        // What bursts out of it waits as particles.
        var puff = new Material(Shader.RibbonAlpha) { Name = "ExploEngine" };
        // The material is made once and captured, so all snowballs share it and a change to it
        // shows on each. The end color differs from the start only in its alpha of 0: the dust
        // fades without changing its tint.
        Add("SnowBallPrefab", Body.None, static () => new SnowBallScript { GuardbaseY = 32 }, LAYER.ENEMY_AND_ENENY_OFFENSIF, ball: 36, fit: ball => new SceneObject("Snow dust", ball).AddComponent(new ParticleSystem(90, puff)
        {
            Burst = 80, Duration = 0.2f, Life = 1.6f, StartSize = 14, EndSize = 44, Spread = 130, Gravity = new Vector3(0, -90, 0),
            StartColor = new Color(0.92f, 0.97f, 1, 0.8f), EndColor = new Color(0.92f, 0.97f, 1, 0),
        }));
    }

    private static void RegisterLights()
    {
        Add("CavelightPrefab", Body.None, static () => new CaveLightScript { AppearWithFade = true }, Untouchable, fit: static lamp =>
        {
            // A lamp whose model brings its own light keeps it; only one without gets this point
            // light, so none ends up with two.
            if (lamp.GetComponentInChildren<Light>() == null)
            {
                new SceneObject("Light", lamp)
                    .AddComponent(new Light { Kind = LightKind.Point, Color = new Color(0.75f, 1, 0.96f), Range = 520, Intensity = 2.4f });
            }
        });
        Add("LightPolePrefab", Body.None, static () => new L5LightPoleScript { AppearWithFade = true, OffsetRay = new Vector3(-306, 236, 0), OffsetLight = new Vector3(-306, 160, 0) }, Untouchable);
        // The lightning is dimmed and flares by its own material, or the whole ring would.
        Add(
            "StargatePrefab", Body.None, static () => new StargateScript(), Untouchable,
            fit: static ring => ring.Find("GateLightening")!.GetComponent<MeshRenderer>()!.SharedMaterials = [new Material(Shader.Glow)]);
        // The factory returns a finished object made from nothing, with the light on a child and
        // the script on the root. The material is created inside it, so each ray has its own.
        Templates.Register("RaylightPrefab", static () =>
        {
            var ray = new SceneObject("Raylight");
            new SceneObject("Light", ray).AddComponent(new Light { Kind = LightKind.Point });
            ray.AddComponent(new RaylightScript { mat = new Material(Shader.Ribbon, Assets.Texture("LightCurtain")) });
            return ray;
        });
        Templates.Register("GroundGatePrefab", static () =>
        {
            var gate = new SceneObject("GroundGate");
            // Light alone can't be seen on snow: it needs something dark behind it.
            gate.AddComponent(new GroundGateScript
            {
                mat = new Material(Shader.Ribbon, Assets.Texture("GroundGate")), Shade = new Material(Shader.RibbonAlpha) { Color = new Color(0, 0, 0, 0.6f) },
                Post = Assets.Model("GroundGatePost").Mesh, PostLook = new Material(Shader.Lit),
            });
            return gate;
        });
    }

    /// <summary>Its body is the head that turns; the leg below can't be hit.</summary>
    private static Action<SceneObject> Head(float height, float radius) =>
        made => made.AddComponent(new SphereCollider { Center = new Vector3(0, height, 0), Radius = radius });

    /// <summary>
    /// The part is looked up when the fit runs, not at registration, so a wrong name throws only
    /// once such an object is made. The second color lies 0.4 of the way to white: the red of Ice
    /// goes from 0.5 to 0.7.
    /// </summary>
    private static Action<SceneObject> Laser(string part, Color color) => made =>
    {
        var muzzle = made.Find(part) ?? throw new InvalidOperationException($"{made.Name} has no part \"{part}\" for its laser.");
        ShotTemplates.AddLaser(muzzle, color, Color.Lerp(color, Color.White, 0.4f));
    };

    /// <summary>
    /// It has to run before the turret's Awake turns TheCannon. A turret that is neither of these
    /// two kinds is left as it is, so a new kind with a TheCannon field needs its own branch.
    /// </summary>
    private static void Equip(Turret turret, SceneObject made)
    {
        var cannon = made.Find("TheCannon")!;
        if (turret is GunTurret gun) gun.TheCannon = cannon;
        else if (turret is LaserLauncherScript launcher) launcher.TheCannon = cannon;
    }
}
