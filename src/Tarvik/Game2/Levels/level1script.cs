/*
 * Builds the first level before play and wakes it piece by piece during play. init lays path and
 * ground, then what rests on them, then the table's objects and the enemy pools. Later
 * WakeUpStaticLevel wakes things by progression and WakeUpGroundLevel wakes barrels by ground
 * section; both depend on the table, kinds and places that the warm-up leaves in LevelSetup and
 * GameController.
 */
using System.Numerics;
using Tarvik.Content.Game2;
using Tarvik.Content.Game2.City;
using Tarvik.Content.Game2.Lands;
using Tarvik.Engine;

namespace Tarvik;

/// <summary>The first level: a white city on the morning of its leaf festival.</summary>
public static class level1script
{
    /// <summary>
    /// A row's itemId is the index into this list, so the order must match the table: 18 is
    /// JeepPrefab, which bursts into three pieces and is set on the ground if placed within 100 of
    /// it. Kinds without a number get no debris.
    /// </summary>
    private static readonly LevelKind[] Kinds =
    [
        new("ArcdetriomphePrefab"),
        new("BarrelPrefab", IsBarrel: true),
        new("BorderPrefab"),
        new("BuildWareHouse"),
        new("Building1a"),
        new("Building2a"),
        new("Building3a"),
        new("Building4a"),
        new("Building5a"),
        new("Building6a"),
        new("CableAPrefab"),
        new("CableASPrefab"),
        new("CableBPrefab"),
        new("CableBSPrefab"),
        new("DomePrefab"),
        new("EboxPrefab"),
        new("FountainAPrefab"),
        new("HighwayPrefab"),
        new("JeepPrefab", 3, IsGrounded: true),
        new("ManHolePrefab", IsGrounded: true),
        new("MissleLanchPrefab", 2, IsGrounded: true),
        new("MonumentPrefab"),
        new("PancarteHPrefab"),
        new("PancarteVPrefab"),
        new("PedBridgePrefab"),
        new("RoofFencePrefab"),
        new("TankVillePrefab", 3, IsGrounded: true),
        new("TrafficLightPrefab"),
        new("aerationPrefab"),
        new("barrierPrefab", 3, IsGrounded: true),
        new("camionPrefab", 3, IsGrounded: true),
        new("carPrefab", 3, IsGrounded: true),
        new("cranePrefab"),
        new("fencePrefab"),
        new("guardRailPrefab"),
        new("guardRailSPrefab"),
        new("pipelinePrefab"),
    ];

    public static void init()
    {
        LevelSetup.Light(new Color(0.1254902f, 0.2509804f, 0.5019608f), 0.6f);
        LevelSetup.Time();
        LevelSetup.Path(GameController.GCO.pathLevel1);
        // Must come before Landscape, Detail, Street and the warm-up, which hang things on the
        // terrain or ask for its height.
        LevelSetup.Ground("LV1Geometry");
        LevelSetup.Mood(GardenCityLook.Flight with { Land = LandLooks.City });
        GameController.InsertGroundGate();
        LevelSetup.Landscape(Wayside.OfCity(), sun: 0.7f);
        LevelSetup.Detail();
        LevelSetup.Street("LV1Boulevard");
        LevelSetup.Sky("SkySphereLevel1", Color.White);
        WarmUpStaticAndDynamicLevel();
        LevelSetup.Enemies(
            (GameScript.ID_sfship1, 8, true),
            (GameScript.ID_sfship2, 8, true),
            (GameScript.ID_sfship3, 8, true),
            (GameScript.ID_helico, 8, true),
            (GameScript.ID_raptor, 4, false),
            (GameScript.ID_trooper, 4, false),
            (GameScript.ID_crawler, 4, false),
            (GameScript.ID_mecha2, 4, false),
            (GameScript.ID_raptor2, 4, false),
            (GameScript.ID_trooper2, 4, false),
            (GameScript.ID_dog, 4, false),
            (GameScript.ID_boss1, 1, false));
        // Holds the place of the first missile; the other three sleep in the places after it.
        GameController.IndexBoss1Missile = LevelSetup.Pool("BossMissilePrefab", 4);
        GameController.IndexChopper = LevelSetup.Pool("ChopperPrefab", 1);
        LevelSetup.Sun(new Color(0.5019608f, 1, 1), new Vector3(0, 100, 0));
        LevelSetup.LensFlare();
        GameController.RegisterFOG(0, 999, 0, 15000, 0, 15000, 107, 99, 224);
        GameController.EnableFog = GameController.TegraMode;
    }

    /// <summary>
    /// The table's last row only marks the end: nothing is made of it, but WakeUp reads it before
    /// it sees that the total is reached.
    /// </summary>
    public static void WarmUpStaticAndDynamicLevel() => LevelSetup.WarmUp(Level1StaticAndDynamicObjectInfo.taggedObjectInfo, Kinds, Level1StaticAndDynamicObjectInfo.taggedObjectInfo.Length - 1);

    /// <summary>
    /// A row with startingPercentage 0.3 wakes at progression 250, which is 300 less the 50 of
    /// WakeAhead. Barrels are passed over here.
    /// </summary>
    public static void WakeUpStaticLevel() => LevelSetup.WakeUp();

    /// <summary>
    /// Searches the whole table and keeps no progress, so a second call for the same ground runs
    /// Init on its barrels again.
    /// </summary>
    public static void WakeUpGroundLevel(int ground) => LevelSetup.WakeUpGround(ground);
}
