/*
 * Builds the volcano level by feeding its models, looks, enemies and colours to the shared
 * LevelSetup helpers and to static members of GameController. Control enters at init, which lays
 * path and ground, has Volcano set up the distant mountain, warms up the placed objects from the
 * level's table and Kinds, and then fills the pools. WakeUpStaticLevel forwards to LevelSetup,
 * while WakeUpGroundLevel does nothing whatever ground it is given.
 */
using System.Numerics;
using Tarvik.Content.Game2;
using Tarvik.Content.Game2.Lands;
using Tarvik.Content.Game2.Lava;
using Tarvik.Engine;

namespace Tarvik;

/// <summary>The fourth level: a volcano like a beehive, its fire harvested in jars.</summary>
public static class level4script
{
    /// <summary>
    /// No entry sets IsBarrel, which fits the empty WakeUpGroundLevel; adding a barrel here means
    /// giving that method a body. CrystalPrefab and DefTurretPrefab are repeated as strings in
    /// init.
    /// </summary>
    private static readonly LevelKind[] Kinds =
    [
        new("BigAntennaPrefab"),
        new("Crystal2Prefab", 3, IsGrounded: true),
        new("CrystalPrefab", 3, IsGrounded: true),
        new("DefTowerPrefab"),
        new("DefTurretPrefab"),
        new("Geyser1Prefab", IsGrounded: true),
        new("Geyser2Prefab", IsGrounded: true),
        new("LaserTurretPrefab", 3, IsGrounded: true),
        new("LavaRock1Prefab", IsGrounded: true),
        new("LavaRock2Prefab", IsGrounded: true),
        new("LavaRock6Prefab", IsGrounded: true),
        new("PowerPlantPrefab", 3, IsGrounded: true),
        new("SmallTowerGrPrefab", 3, IsGrounded: true),
        new("ThunderDomePrefab", 3, IsGrounded: true),
        new("CavelightPrefab"),
    ];

    public static void init()
    {
        LevelSetup.Light(new Color(0.32f, 0.19f, 0.19f), 1);
        LevelSetup.Time();
        LevelSetup.Path(GameController.GCO.pathLevel4);
        GameController.L4Crystal = "CrystalPrefab";
        GameController.DefTurret = "DefTurretPrefab";
        LevelSetup.Ground("LV4Geometry");
        // Copies LavaLook.Land with another Land, then lays the same cave look over two separate
        // stretches, 290 to 334 and 670 to 715.
        LevelSetup.Mood(
            LavaLook.Land with { Land = LandLooks.Lava },
            new(290, 334, LavaLook.Cave), new(670, 715, LavaLook.Cave));
        GameController.InsertGroundGate();
        LevelSetup.Detail();
        Volcano();
        LevelSetup.Landscape(Wayside.OfLava());
        LevelSetup.Doors("CaveDoorSet");
        LevelSetup.Sky("SkySphereLevel4", new Color(0, 0.66f, 0.885f));
        WarmUpStaticAndDynamicLevel();
        LevelSetup.Stargates(5, 25, 45, 65, 85);
        LevelSetup.Planets([1, 2, 3, 1], new Color(0.5f, 1, 1, 0.5f));
        LevelSetup.Enemies(
            (GameScript.ID_shark, 8, true),
            (GameScript.ID_manta, 8, true),
            (GameScript.ID_crab, 8, true),
            (GameScript.ID_raptor, 4, false),
            (GameScript.ID_lavatroll, 4, false),
            (GameScript.ID_crawler, 4, false),
            (GameScript.ID_gargoyle, 4, false),
            (GameScript.ID_raptor2, 4, false),
            (GameScript.ID_boss4, 1, false));
        GameController.IndexAsteroid = LevelSetup.Pool("LavaBall", 16);
        // Reads the index stored one line above, so the pool has to come first.
        GameController.AsteroidDebris = LevelSetup.DebrisOf(GameController.IndexAsteroid, 3);
        GameController.IndexBoss1Missile = LevelSetup.Pool("BossMissilePrefab", 8);
        LevelSetup.Sun(new Color(0.627451f, 0.3372549f, 0.27058825f), new Vector3(0, 100, 0));
        GameController.CendreSystem = LevelSetup.Weather("CendrePrefab", Color.White);
        // Registered although the switch below is off for this level in every mode, unlike the
        // levels that follow TegraMode.
        GameController.RegisterFOG(0, 999, 0, 30000, 0, 30000, 16, 16, 64);
        GameController.EnableFog = false;
    }

    /// <summary>The way leads round it.</summary>
    private static void Volcano()
    {
        var volcano = Assets.Model("LV4Volcano").Instantiate(GameController.TheTerrain);
        // The initializer makes the dawn, with the volcano as its parent, before the component is
        // added. The layer must be set after that, or the dawn would miss it.
        volcano.AddComponent(new FarLandmark { Place = new Vector3(-11000, 0, 18000), Dawn = Assets.Model("LV4Dawn").Instantiate(volcano) });
        volcano.SetLayerWithChildren(GameController.LAYER.LEVEL_OBJNoLight);
    }

    public static void WarmUpStaticAndDynamicLevel() => LevelSetup.WarmUp(level4StaticAndDynamicObjectInfo.taggedObjectInfo, Kinds);

    public static void WakeUpStaticLevel() => LevelSetup.WakeUp();

    /// <summary>No barrels stand here.</summary>
    public static void WakeUpGroundLevel(int ground)
    {
    }
}
