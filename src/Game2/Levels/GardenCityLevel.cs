/*
 * Holds the city level as data: one record names the path, land, sky, light, placed things and
 * enemies, and carries the functions that add the rest. LevelSetup.Build reads it, makes the land
 * and sky, calls Dress, puts the placed things to sleep, fills the enemy pools and then calls
 * AddExtras. GameScript.Level1 later hands the same record to RunTimeline, with the rows of Script
 * in it. Places along the way are thousandths of the path, and those in Dress and in Script have
 * to be kept in step by hand.
 */
using Tarvik.Content.Game2.City;
using Tarvik.Content.Game2.Lands;
using Tarvik.Engine;
using static Tarvik.BonusScript.BonusType;
using static Tarvik.GameScript;
using MUSIC = Tarvik.GameController.MUSIC;
using Wayside = Tarvik.Content.Game2.Wayside;

namespace Tarvik;

/// <summary>
/// The first level: a white city on the morning of its leaf festival. Over and on its roofs, through its streets on the bike.
/// </summary>
internal static class GardenCityLevel
{
    /// <summary>
    /// An itemId in the placement table counts into Kinds: 1 is BarrelPrefab and 18 is JeepPrefab,
    /// so a kind put in the middle shifts the meaning of all later numbers. WarmUp makes the three
    /// pieces of a jeep at the first jeep it meets and keeps them at debris entry 18 for the
    /// others, so DebrisEntries must stay above the highest kind number. The enemy pools are filled
    /// in list order, 61 enemies in all. Course and BossCall are functions so that GCO is read when
    /// they are called, not when this field is initialised.
    /// </summary>
    public static readonly Tarvik2Level Level = new()
    {
        Course = static () => GameController.GCO.pathLevel1,
        Land = "LV1Geometry",
        Sky = new("SkySphereLevel1", Color.White, Clouds: "SkyCloudsLevel1"),
        Look = GardenCityLook.Flight with { Land = LandLooks.City },
        Sounds = [new("PlaceCity")],
        Music = MUSIC.MUSIC_level1,
        FightMusic = "MusicLevel1Battle",
        Ambient = new(0.1254902f, 0.2509804f, 0.5019608f),
        Sun = new(0.6f, new(0.5019608f, 1, 1), new(0, 100, 0)),
        HasLensFlare = true,
        Fog = [new(0, 999, 0, 15000, 0, 15000, 107, 99, 224)],
        Dress = Dress,
        Placements = "level1.csv",
        Kinds =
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
        ],
        DebrisEntries = 675,
        Enemies =
        [
            (ID_sfship1, 8, true),
            (ID_sfship2, 8, true),
            (ID_sfship3, 8, true),
            (ID_helico, 8, true),
            (ID_raptor, 4, false),
            (ID_trooper, 4, false),
            (ID_crawler, 4, false),
            (ID_mecha2, 4, false),
            (ID_raptor2, 4, false),
            (ID_trooper2, 4, false),
            (ID_dog, 4, false),
            (ID_boss1, 1, false),
        ],
        BossCall = static () => GameController.GCO.SOUND_tavreVSsevra,
        FarVoice = ("EyeVoice", 941, 974, new(1, 0.55f, 0.15f)),
        AddExtras = AddExtras,
        Script = Script,
    };

    /// <summary>
    /// Build calls this after the land is made and before the placements are warmed up. Landscape
    /// and Street hang their models under TheTerrain, and Landscape asks TheTerrainScript for
    /// heights, so neither can run earlier.
    /// </summary>
    private static void Dress()
    {
        // A piece with a Height of its own stands at just that height; the others get the ground
        // below them plus their Up. As reach stays 0, the renderers keep the reach they came with.
        LevelSetup.Landscape(Wayside.OfCity(), sun: 0.7f);
        // Street makes the boulevard scenery with a sun factor of 0.72 and then turns on the
        // shadows of all its renderers.
        LevelSetup.Street("LV1Boulevard");
        // The four places are where the script's zones 1 to 4 begin, so a zone that moves needs
        // its flock moved too. Each flock hangs 50 units to the right of the path's middle and 210
        // above it, and turns 24 degrees a second.
        LevelSetup.Birds("LV1Doves", 183, 339, 657, 779);
    }

    /// <summary>
    /// Runs once the enemy pools are filled. A missing template or a full object table throws a
    /// ContentException, which stops the build.
    /// </summary>
    private static void AddExtras()
    {
        // The index is the object count from before the first of the four missiles goes in: with
        // 900 objects there already, it is 900.
        GameController.IndexBoss1Missile = LevelSetup.Pool("BossMissilePrefab", 4);
        // A pool of one, so the index points at the chopper itself.
        GameController.IndexChopper = LevelSetup.Pool("ChopperPrefab", 1);
    }

    /// <summary>
    /// A property, because Level reads it while it is being initialised: static fields get their
    /// values in the order they are written, so a field down here would still be null then. The
    /// four zones share a shape: Zone with Max(0), a row with Is(Standing) and Delay(60), the
    /// enemies, GroundIsClear or Kills, and a Gate. Zones 2 and 4 go on to a Bike ride. What a
    /// stretch changes, a later row has to set back: Speed(400) at 700 returns to 275 at 750, and
    /// GroundBudget(300) of each ride to 0 at the next Is(Flying).
    /// </summary>
    private static Row[] Script =>
    [
        new([Attacks(2, 3), Light(0.7f), Sun(50, -30, 0), NoFlare(), Is(Flying), Colour255(255, 174, 57), Sun(0, 100, 0), CanShoot()]),
        new([StartPlay(), Speed(275), Reload(), Stargate(0.05f), MaxGround(3),
             Sky((ID_helico, 7), (ID_sfship2, 4), (ID_helico, 7), (ID_helico, 7), (ID_sfship2, 3), (ID_helico, 7), (ID_sfship2, 3), (ID_helico, 7),
                 (ID_sfship3, 5), (ID_sfship3, 6), (ID_sfship3, 5), (ID_sfship3, 6), (ID_sfship3, 5), (ID_sfship3, 6), (ID_sfship3, 3), (ID_sfship3, 4)),
             Max(3)]),
        new([Reached(123), Save(123), Watcher(126, 130, -10, -5), Floor(true, 1007, 7277, 811, 18854, 360)]),
        new([Reached(183), Zone(183, 188, 187, 1), Light(0.8f), Sun(51, 130, 16), Max(0)]),
        new([Is(Standing), Delay(60)]),
        new([Sky((ID_helico, 8), (ID_sfship2, 3), (ID_sfship2, 3), (ID_sfship2, 4), (ID_sfship1, 4)), Max(3)]),
        new([Kills(6), Gate(183, 188, -1), Max(0)]),
        new([Is(Flying), Watcher(194, 195, -10, -5), NoFloor(), Light(0.7f),
             Sky((ID_sfship2, 4), (ID_sfship2, 3), (ID_sfship1, 4), (ID_helico, 7), (ID_sfship2, 4), (ID_helico, 7), (ID_sfship1, 3), (ID_sfship3, 4)), Max(3),
             Sun(0, 100, 0), Stargate(0.22f)]),
        new([Reached(269), Watcher(273, 277, -25, 0), Stargate(0.3f)]),
        new([Reached(280), Ring(2200, LIFE, 10, 50)]),
        new([Reached(332), Watcher(335, 338, 25, 0)]),
        new([Reached(339), Save(339), Max(0), Light(0.8f), Zone(339, 347, 343, 2)]),
        new([Is(Standing), Delay(60), PlasmaGun(340)]),
        new([MaxGround(3), Ground(ID_mecha2, ID_dog, ID_dog, ID_dog, ID_dog, ID_dog, ID_dog), GroundBudget(7)]),
        new([GroundIsClear(), Gate(339, 347, 345), Reached(343), Ground(ID_trooper, ID_trooper2, ID_dog, ID_dog, ID_trooper), GroundBudget(8), MaxGround(4),
             Gate(339, 347, 346)]),
        new([GroundIsClear(), Gate(339, 602, 350), Bike(348)]),
        new([Is(OnBike), Gate(339, 602, -1), Ground(ID_trooper2, ID_trooper2, ID_dog, ID_trooper, ID_trooper, ID_dog), MaxGround(4), Sun(0, 100, 0)]),
        new([Reached(370), GroundBudget(300), IsNot(ThrownOffBike), WatcherIfFree(374, 378, 10, 40, 1), Slide(0)]),
        new([Reached(432), IsNot(ThrownOffBike), WatcherIfFree(436, 440, 10, 40, 1), Slide(0)]),
        new([Reached(540), IsNot(ThrownOffBike), WatcherIfFree(544, 548, 0, 40, 1), Slide(1)]),
        new([Is(Flying), GroundBudget(0), Light(0.7f),
             Sky((ID_sfship2, 4), (ID_sfship2, 3), (ID_sfship1, 4), (ID_helico, 7), (ID_sfship2, 4), (ID_helico, 7), (ID_sfship1, 3), (ID_sfship3, 4)), Max(3)]),
        new([Reached(604), Save(604), Watcher(608, 612, 0, -40, 1), Floor(true, 1007, 35348, 376, 27306, 809)]),
        new([Reached(612), Ring(2000, LIFE, 10, 100), Ring(4000, LIFE, 10, 100)]),
        new([Reached(657), Zone(657, 662, 661, 3), Light(0.8f), Sun(51, 130, 16), Max(0)]),
        new([Is(Standing), Delay(60)]),
        new([Ground(ID_trooper, ID_trooper2, ID_trooper2, ID_trooper, ID_trooper), MaxGround(3), GroundBudget(5)]),
        new([GroundIsClear(),
             Sky((ID_sfship2, 4), (ID_sfship2, 3), (ID_sfship1, 4), (ID_helico, 8), (ID_sfship2, 4), (ID_helico, 8), (ID_sfship1, 3), (ID_sfship3, 4)), Max(3)]),
        new([Kills(6), Gate(657, 662, -1), Max(0), MaxGround(0)]),
        new([Is(Flying), NoFloor(), Ring(2200, LIFE, 10, 50),
             Sky((ID_sfship2, 4), (ID_sfship2, 3), (ID_sfship1, 4), (ID_sfship2, 3), (ID_sfship2, 4), (ID_sfship2, 3), (ID_sfship1, 3), (ID_sfship3, 4)),
             Max(3), Light(0.7f), Sun(0, 100, 0)]),
        new([Reached(700), Speed(400), Spiral(71, GOLD, 10, 40, 25, false, 100)]),
        new([Reached(740)]),
        new([Reached(750), Watcher(755, 760, 20, -200, 1), Speed(275)]),
        new([Reached(779), Save(779), Max(0), Light(0.8f), Zone(779, 784, 783, 4)]),
        new([Is(Standing), Delay(60)]),
        new([MaxGround(4), Ground(ID_dog), GroundBudget(5)]),
        new([GroundIsClear(), Gate(779, 786, 785), Reached(783), Ground(ID_mecha2, ID_trooper2, ID_trooper, ID_trooper2, ID_trooper, ID_trooper),
             GroundBudget(6), MaxGround(3), Gate(782, 787, 786)]),
        new([GroundIsClear(), Gate(782, 789, 788), Bike(787)]),
        new([Is(OnBike), Gate(782, 938, -1), Ground(ID_trooper2, ID_trooper2, ID_dog, ID_trooper, ID_trooper, ID_dog), MaxGround(4), GroundBudget(0),
             Sun(0, 100, 0), Delay(120)]),
        new([GroundBudget(300), Reached(850), IsNot(ThrownOffBike), WatcherIfFree(854, 858, 10, 40, 1), Slide(1)]),
        new([Reached(895), IsNot(ThrownOffBike), WatcherIfFree(899, 903, 10, 40, 1), Slide(0)]),
        new([Reached(920), IsNot(ThrownOffBike), WatcherIfFree(923, 926, 10, 40, 1), Slide(1)]),
        new([Is(Flying), GroundBudget(0), MaxGround(0), Max(0)]),
        new([Reached(940), Save(940), Light(0.7f), Sun(58, 206, 3), Ring(1300, LIFE, 10, 70)]),
        new([Reached(945), Ring(1300, LOCK, 10, 70)]),
        new([Reached(950), Ring(1300, LIFE, 10, 70)]),
        new([Reached(955), Ring(1300, SHIELD, 10, 70)]),
        new([Reached(960), Ring(1300, LOCK, 10, 70)]),
        new([Reached(975), MeetsBoss()]),
        new([IsNot(MeetingBoss), AtmosphereSpeed(0.2f), Boss(ID_boss1, 53968, 533.62f, 57856)]),
        new([BossIsDown(), AtmosphereSpeed(0.8f), Sun(21, 148, 2.4f), Colour255(255, 174, 56), Won()]),
    ];
}
