/*
 * Describes the volcano level as one Tarvik2Level record and holds the script that leads from the
 * first flight to the boss. Level is built once, when the type is initialised, and reads Script at
 * that moment, while Dress and AddExtras are handed over as delegates and do their work only when
 * called. The places in the mood, sound, tunnel and script entries are thousandths of the same
 * way, so a cave that moves has to move in several of them. Enemies lists the ids that the script
 * calls on.
 */
using System.Numerics;
using Tarvik.Content.Game2.Lands;
using Tarvik.Content.Game2.Lava;
using Tarvik.Engine;
using static Tarvik.BonusScript.BonusType;
using static Tarvik.GameScript;
using MUSIC = Tarvik.GameController.MUSIC;
using Wayside = Tarvik.Content.Game2.Wayside;

namespace Tarvik;

/// <summary>
/// The fourth level: a volcano like a beehive, its fire harvested in jars. Fights in two caves and on two platforms, under thunder.
/// </summary>
internal static class VolcanoLevel
{
    /// <summary>
    /// Script has to stay a property: static fields are set from top to bottom, so a script or
    /// flyer list kept in a field below this one would still be null here. TheWarAbove can be such
    /// a field because Dress reads it only later. The caves appear as 290 to 334 and 670 to 715 in
    /// Inside and Sounds, with Rooms one thousandth wider at both ends, and the script takes the
    /// terrain away at 290 and 670. FarVoice ends at 968, just before the script meets the boss at
    /// 970. The enemy counts add up to 45.
    /// </summary>
    public static readonly Tarvik2Level Level = new()
    {
        Course = static () => GameController.GCO.pathLevel4,
        Land = "LV4Geometry",
        Sky = new("SkySphereLevel4", new(0, 0.66f, 0.885f)),
        Look = LavaLook.Land with { Land = LandLooks.Lava },
        Inside = [new(290, 334, LavaLook.Cave), new(670, 715, LavaLook.Cave)],
        Sounds = [new("PlaceLava"), new("PlaceHollow", 290, 334), new("PlaceHollow", 670, 715)],
        Music = MUSIC.MUSIC_level4,
        FightMusic = "MusicLevel4Battle",
        Ambient = new(0.32f, 0.19f, 0.19f),
        Sun = new(1, new(0.627451f, 0.3372549f, 0.27058825f), new(0, 100, 0)),
        HasAsh = true,
        Fog = [new(0, 999, 0, 30000, 0, 30000, 16, 16, 64)],
        HasFog = false,
        Dress = Dress,
        Tunnels = new("CaveDoorSet", "LV4")
        {
            Rooms = [new("Cave", 289, 335, LevelTunnels.CaveFloor, 0), new("LowerCave", 669, 716, LevelTunnels.CaveFloor, 0)],
            Doors = [new(299, 290, LevelTunnels.CaveFloor, 210), new(680, 664, LevelTunnels.CaveFloor, 210)],
        },
        Stargates = [5, 25, 45, 65, 85],
        Placements = "level4.csv",
        Kinds =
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
        ],
        Enemies =
        [
            (ID_shark, 8, true),
            (ID_manta, 8, true),
            (ID_crab, 8, true),
            (ID_raptor, 4, false),
            (ID_lavatroll, 4, false),
            (ID_crawler, 4, false),
            (ID_gargoyle, 4, false),
            (ID_raptor2, 4, false),
            (ID_boss4, 1, false),
        ],
        HasTurningSky = true,
        IsNight = true,
        HasLanterns = true,
        SkyFlash = new(0, 3, 3),
        LeastGlow = 0.8f,
        BossCall = static () => GameController.GCO.SOUND_tavreVSulvanir,
        FarVoice = ("DragonRoar", 912, 968, new(0.12f, 0.55f, 0.6f)),
        Soil = (new(1, 1, 0), new(1, 0, 0)),
        TurretStand = "DefTowerPrefab(Clone)",
        AddExtras = AddExtras,
        Script = Script,
    };

    /// <summary>The way leads round the volcano.</summary>
    private static void Dress()
    {
        var volcano = Assets.Model("LV4Volcano").Instantiate(GameController.TheTerrain);
        volcano.AddComponent(
            new FarLandmark { Place = new Vector3(-11000, 0, 18000), Dawn = Assets.Model("LV4Dawn").Instantiate(volcano) });
        // Comes after the dawn model has been put under the volcano, so that this one call reaches
        // both.
        volcano.SetLayerWithChildren(GameController.LAYER.LEVEL_OBJNoLight);
        LevelSetup.Landscape(Wayside.OfLava());
        // Duel spreads into four entries, two ships and their salvos, before the list gets here.
        // Duel(148, -1) gives the Frigate -560 and the RebelFrigate 640, with 0 and 180 for their
        // salvos; a side of 1 swaps the signs and the angles. The list isn't sorted by place: 196
        // stands before 176.
        LevelSetup.Along(5000, TheWarAbove);
    }

    /// <summary>Over the land the rebels fight for its fire, all the way to the last gate, where the fleet waits.</summary>
    private static readonly LevelSetup.Passing[] TheWarAbove =
    [
        .. Duel(148, -1), new("BurstMoon", 196, 2300, 1100, 40, 1.7f), new("Crucible", 176, -900, 420, 0, 1),
        new("RebelFrigate", 412, 900, 520, 30, 1.6f), new("RebelFrigate", 418, 1300, 620, 30, 1.3f), .. Duel(522, -1),
        new("Frigate", 566, 620, -60, 60, 1.6f, Lean: 24), new("BurstMoon", 606, -2300, 1100, 200, 1.7f), .. Duel(736, 1), new("RebelFrigate", 770, -760, -50, -130, 1.5f, Lean: 20),
        new("Crucible", 806, 950, 440, 30, 1), .. Duel(846, -1), new("BurstMoon", 884, 2400, 1000, 120, 1.9f),
        new("Frigate", 944, -900, 430, 60, 2), new("Frigate", 944, 900, 430, -60, 2), new("Frigate", 958, -1000, 470, 60, 2.2f), new("Frigate", 958, 1000, 470, -60, 2.2f),
        // What the dragon has brought down just now: their engines still burn.
        new("Frigate", 960, 560, -70, 50, 1.4f, Lean: 20), new("RebelFrigate", 966, -600, -80, 205, 1.3f, Lean: 24), new("Frigate", 972, 760, -60, 150, 1.7f, Lean: 16),
        new("Frigate", 978, -900, -70, 20, 1.6f, Lean: 22), new("RebelFrigate", 999, 1500, -80, 240, 1.7f, Lean: 20), new("Frigate", 999, -1500, -60, 110, 2, Lean: 26),
        // Over the last gate: whoever has won there looks up to them.
        new("RebelFrigate", 983, 640, 620, 150, 1.3f), new("RebelFrigate", 976, 520, 760, 165, 1), new("RebelFrigate", 972, 60, 800, 180, 1.2f), new("BurstMoon", 960, 1500, 1500, 60, 1.2f),
    ];

    /// <summary>Two ships exchange fire across the way, high above it.</summary>
    private static LevelSetup.Passing[] Duel(int at, float side) =>
    [
        new("Frigate", at, side * 560, 560, 0, 1.7f), new("RebelFrigate", at, side * -640, 600, 0, 1.5f),
        new("Salvo", at, side * 560, 570, side > 0 ? 180 : 0, 1.5f, Every: 1.7f), new("RebelSalvo", at, side * -640, 610, side > 0 ? 0 : 180, 1.5f, Every: 2.3f),
    ];

    private static void AddExtras()
    {
        LevelSetup.Planets([1, 2, 3, 1], new Color(0.5f, 1, 1, 0.5f));
        // This name and the next match templates in Kinds, so a kind that is renamed there must be
        // renamed here too.
        GameController.L4Crystal = "CrystalPrefab";
        GameController.DefTurret = "DefTurretPrefab";
        GameController.IndexAsteroid = LevelSetup.Pool("LavaBall", 16);
        // DebrisOf takes the index that Pool has just returned, so the pool of LavaBall has to be
        // made first.
        GameController.AsteroidDebris = LevelSetup.DebrisOf(GameController.IndexAsteroid, 3);
        GameController.IndexBoss1Missile = LevelSetup.Pool("BossMissilePrefab", 8);
    }

    /// <summary>
    /// Sixteen entries, sharks and mantas first, then mostly crabs. The script uses this order for
    /// the opening flight and after the fights of zones 1 and 4. An id added here needs an entry in
    /// Enemies as well.
    /// </summary>
    private static (short, int)[] LavaFlyers =>
    [
        (ID_shark, 3), (ID_shark, 4), (ID_shark, 3), (ID_shark, 4), (ID_manta, 3), (ID_manta, 4), (ID_manta, 3), (ID_manta, 4),
        (ID_crab, 5), (ID_crab, 6), (ID_crab, 5), (ID_crab, 6), (ID_crab, 5), (ID_shark, 6), (ID_shark, 3), (ID_shark, 4),
    ];

    /// <summary>
    /// The two halves of LavaFlyers in swapped order, so crabs lead. It follows the fights of zones
    /// 2, 3, 5 and 6. A change to one list has to be repeated in the other if both are to keep the
    /// same mix.
    /// </summary>
    private static (short, int)[] LavaFlyersToo =>
    [
        (ID_crab, 5), (ID_crab, 6), (ID_crab, 5), (ID_crab, 6), (ID_crab, 5), (ID_shark, 6), (ID_shark, 3), (ID_shark, 4),
        (ID_shark, 3), (ID_shark, 4), (ID_shark, 3), (ID_shark, 4), (ID_manta, 3), (ID_manta, 4), (ID_manta, 3), (ID_manta, 4),
    ];

    /// <summary>
    /// Set again when the robot takes off after each fight, because the fights change all three
    /// values. The ambient colour equals the one in Level. Thunder isn't among them: a row that
    /// leaves a cave has to turn it on itself.
    /// </summary>
    private static Command LightOfAir => All(Colour255(255, 174, 57), Sun(279, 347, 143), Ambient(0.32f, 0.19f, 0.19f));
    /// <summary>
    /// For the fights outside the caves, zones 1, 3, 4 and 5. The f makes the division a float one:
    /// 128 / 255f is about 0.5, where whole numbers would give 0.
    /// </summary>
    private static Command LightOfSurface => All(Colour255(250, 170, 50), Sun(180, 0, 0), Ambient(128 / 255f, 32 / 255f, 32 / 255f));
    /// <summary>
    /// For zones 2 and 6. The ambient red is half that of the surface, 64 against 128, and thunder
    /// is turned off until a later row calls Thunder(true).
    /// </summary>
    private static Command LightOfCave =>
        All(Colour255(50, 34, 10), Sun(180, 0, 0), Ambient(64 / 255f, 32 / 255f, 32 / 255f), Thunder(false));

    /// <summary>
    /// The rows go along the way, and their Reached values only rise, from 105 to 970. Each Save
    /// bears the number of the Reached beside it. Zones 1 and 4 have two waves, the second behind
    /// GroundIsClear and a Reached that equals the zone's third number, 115 or 562. Zones 2 and 6
    /// lie in the caves; 3 and 5 follow a Floor(true, ...) and have no Ground call. Terrain, sky
    /// and thunder are switched off on the way into a cave and on again in the row that flies out,
    /// so these calls must be kept in pairs.
    /// </summary>
    private static Row[] Script =>
    [
        new([Attacks(1.7f, 2.7f), NoFlare(), Thunder(true), Tint(0.2f, 0.2f, 0.2f), Colour255(255, 174, 57), Sun(279, 347, 143), Is(Flying), Sun(279, 347, 143),
             CanShoot()]),
        new([StartPlay(), Speed(275), Reload(), Sky(LavaFlyers), Max(3)]),
        new([Reached(105), Save(105), Zone(105, 124, 115, 1), Max(0)]),
        new([Is(Standing), LightOfSurface, Delay(60)]),
        new([MaxGround(4), Ground(ID_lavatroll), GroundBudget(4)]),
        new([GroundIsClear(), Gate(105, 124, 123), Reached(115),
             Ground(ID_raptor, ID_raptor, ID_raptor, ID_raptor, ID_raptor2, ID_raptor2, ID_raptor2, ID_raptor2), GroundBudget(10), MaxGround(4),
             Gate(114, 125, 124)]),
        new([GroundIsClear(), Gate(114, 125, -1), Max(0)]),
        new([Is(Flying), LightOfAir, Ring(1800, LIFE, 10, 50), Sky(LavaFlyers), Max(3)]),
        new([Reached(285), Save(285), Max(0), Watcher(290, 295, 20, -5)]),
        new([Reached(290), Terrain(false), Floor(false, 232)]),
        new([Reached(305), Zone(305, 326, 315, 2), LightOfCave, Max(0)]),
        new([Is(Standing), Delay(60), SkyIsVisible(false)]),
        new([MaxGround(4), Ground(ID_raptor, ID_raptor, ID_raptor2, ID_gargoyle, ID_raptor2, ID_raptor2), GroundBudget(12)]),
        new([GroundIsClear(), Gate(302, 326, -1), Max(0), Spiral(31.6f, GOLD, 10, 20, 10, true, 20)]),
        new([Is(Flying), SkyIsVisible(true), Thunder(true), Watcher(334, 335, -200, -300), Ring(1800, LIFE, 10, 50), LightOfAir, Terrain(true),
             Sky(LavaFlyersToo), Max(3)]),
        new([Reached(460), Save(460), Max(0), Watcher(465, 468, 100, 100), Floor(true, 315, 3902, 220, 29135, 350)]),
        new([Reached(470), Zone(470, 474, 474, 3), LightOfSurface]),
        new([Is(Standing), Delay(60)]),
        new([Zone(470, 474, -1, 3)]),
        new([Is(Flying), NoFloor(), Watcher(477, 480, 50, -400), LightOfAir, Sky(LavaFlyersToo), Max(3)]),
        new([Reached(550), Save(550), Zone(550, 575, 562, 4), Max(0)]),
        new([Is(Standing), LightOfSurface, Delay(60)]),
        new([MaxGround(3), Ground(ID_raptor, ID_raptor, ID_raptor2, ID_raptor2, ID_raptor2), GroundBudget(8)]),
        new([GroundIsClear(), Gate(550, 575, 568), Reached(562),
             Ground(ID_raptor, ID_raptor, ID_raptor, ID_raptor, ID_raptor2, ID_raptor2, ID_raptor2, ID_raptor2, ID_crawler, ID_crawler), GroundBudget(10),
             MaxGround(4), Gate(561, 575, 569)]),
        new([GroundIsClear(), Gate(561, 575, -1), Max(0)]),
        new([Is(Flying), LightOfAir, Sky(LavaFlyers), Max(3)]),
        new([Reached(580), Save(580), Watcher(585, 590, 200, -100)]),
        new([]),
        new([Reached(630), Max(0), Watcher(632, 634, 100, 100), Floor(true, 327, 416, 350, 40023, 220)]),
        new([Reached(634), Zone(634, 637, 637, 5), LightOfSurface]),
        new([Is(Standing), Delay(60)]),
        new([Zone(634, 637, -1, 5), Sky((ID_manta, 3), (ID_manta, 4), (ID_manta, 3), (ID_manta, 4)), Max(1)]),
        new([Is(Flying), NoFloor(), Watcher(640, 643, 50, -400), LightOfAir, Sky(LavaFlyersToo), Max(3)]),
        new([Reached(660), Save(660), Max(0), Watcher(665, 670, 20, -5)]),
        new([Reached(670), Terrain(false), Floor(false, 232)]),
        new([Reached(686), Zone(686, 705, 700, 6), LightOfCave, Max(0)]),
        new([Is(Standing), Delay(60), SkyIsVisible(false)]),
        new([MaxGround(4), Ground(ID_gargoyle, ID_raptor, ID_raptor, ID_lavatroll, ID_lavatroll, ID_lavatroll), GroundBudget(12)]),
        new([GroundIsClear(), Gate(686, 705, -1), Max(0), Spiral(70, GOLD, 10, 20, 10, true, 20)]),
        new([Is(Flying), SkyIsVisible(true), Thunder(true), Watcher(715, 717, -200, -300), Ring(1800, LIFE, 10, 50), LightOfAir, Terrain(true),
             Sky(LavaFlyersToo), Max(3)]),
        new([Reached(910), Save(910), Max(0), Ring(1600, LIFE, 10, 100)]),
        new([Reached(920), Ring(1600, LOCK, 10, 100)]),
        new([Reached(930), Ring(1600, LIFE, 10, 100)]),
        new([Reached(940), Ring(1600, SHIELD, 10, 100)]),
        new([Reached(970), MeetsBoss()]),
        new([IsNot(MeetingBoss), Boss(ID_boss4, -21353, -22, 32449)]),
        new([BossIsDown(), Won()]),
    ];
}
