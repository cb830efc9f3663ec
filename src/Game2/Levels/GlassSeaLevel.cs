/*
 * Supplies LevelSetup.Build and RunTimeline with the data of a level whose second half leads
 * through a tube. Build makes the land with its inside looks and tunnel, calls Dress for the
 * scenery, warms up the placements, fills the enemy pools and calls AddExtras. The tube, roughly
 * 540 to 975 in thousandths of the path, is written down in several places that must agree:
 * Inside, Sounds, Fog, the tunnel doors, OverTheTube and the Terrain and Tube rows of the script.
 * AddExtras leaves template names and pool indexes in statics of GameController.
 */
using System.Numerics;
using Tarvik.Content.Game2.Alien;
using Tarvik.Content.Game2.Lands;
using Tarvik.Engine;
using static Tarvik.BonusScript.BonusType;
using static Tarvik.GameScript;
using MUSIC = Tarvik.GameController.MUSIC;
using Wayside = Tarvik.Content.Game2.Wayside;

namespace Tarvik;

/// <summary>The last level: castles of light on a sea of black glass. Rolling balls, and a ride through a tube on the skate.</summary>
internal static class GlassSeaLevel
{
    /// <summary>
    /// The Inside ranges of the tube join without a gap, 634 to 635, 719 to 720 and so on. Ground
    /// gives each of them the Land of the outer Look, so a Land set in one of them is overwritten.
    /// The fog bands cover 0 to 999, and each starts with the distances that the one before ended
    /// with: far falls from 8000 to 6000 over 536 and 537 and is back at 8000 by 990. Stargates are
    /// percent of the path, so 25 is passed on as 0.25. ComeFirst puts the tunnel in before the
    /// ground gate.
    /// </summary>
    public static readonly Tarvik2Level Level = new()
    {
        Course = static () => GameController.GCO.pathLevel5,
        Land = "LV5Geometry",
        Sky = new("SkySphereLevel5", Color.White, Clouds: "SkyLevel5"),
        Look = AlienLooks.Land with { Land = LandLooks.Alien },
        Inside =
        [
            new(287, 299, AlienLooks.GunDeck),
            new(540, 634, AlienLooks.Tube),
            new(635, 719, AlienLooks.GreenTube),
            new(720, 799, AlienLooks.VioletTube),
            new(800, 884, AlienLooks.PaleTube),
            new(885, 975, AlienLooks.GoldenTube),
        ],
        Sounds = [new("PlaceGlass"), new("PlaceTube", 540, 975, HurriesAlong: true)],
        Music = MUSIC.MUSIC_level5,
        FightMusic = "MusicLevel5Battle",
        Ambient = new(0.0625f, 0.076171875f, 0.0859375f),
        Sun = new(0.8f, Color.White, new(45, 300, 190)),
        // The tube is black; before and behind it lies night.
        Fog =
        [
            new(0, 535, 2000, 8000, 2000, 8000, 18, 27, 46),
            new(536, 537, 2000, 8000, 2000, 6000, 0, 0, 0),
            new(538, 939, 2000, 6000, 2000, 6000, 0, 0, 0),
            new(940, 990, 2000, 6000, 2000, 8000, 18, 27, 46),
            new(991, 999, 2000, 8000, 2000, 8000, 18, 27, 46),
        ],
        Dress = Dress,
        Tunnels = new("HPipeDoorSet1Prefab", "LV5") { Doors = [new(542, 534, 0, 250), new(976, 967, 0, 250)], ComeFirst = true },
        Stargates = [5, 25, 45],
        Placements = "level5.csv",
        Kinds =
        [
            new("AlienDeco01Prefab", 5, IsGrounded: true),
            new("AlienDeco02Prefab", 5, IsGrounded: true),
            new("BlueStonePrefab", 5, IsGrounded: true),
            new("CannonPolePrefab"),
            new("Curve01Prefab"),
            new("Curve02Prefab"),
            new("Curve03Prefab"),
            new("Curve04Prefab"),
            new("Curve05Prefab"),
            new("Curve06Prefab"),
            new("Curve07Prefab"),
            new("DefTurretPrefab"),
            new("L5Base01Prefab", 5, IsGrounded: true),
            new("L5Base03Prefab", 3, IsGrounded: true),
            new("L5Base05Prefab", 3),
            new("L5Base06Prefab"),
            new("L5Base07Prefab", 5, IsGrounded: true),
            new("L5Base08Prefab", 3, IsGrounded: true),
            new("L5CTower01Prefab", 3, IsGrounded: true),
            new("L5CTower03Prefab", 3, IsGrounded: true),
            new("L5CastleDecoPrefab"),
            new("L5CastlePrefab"),
            new("L5CastleRingPrefab"),
            new("L5FThrower01Prefab", 3, IsGrounded: true),
            new("L5Rock1Prefab", IsGrounded: true),
            new("L5Rock2Prefab", IsGrounded: true),
            new("L5Rock3Prefab", IsGrounded: true),
            new("L5Rock4Prefab", IsGrounded: true),
            new("L5Rock5Prefab", IsGrounded: true),
            new("L5Rock6Prefab", IsGrounded: true),
            new("L5Tower01Prefab", 5, IsGrounded: true),
            new("L5Tower02Prefab", 5, IsGrounded: true),
            new("L5Tower03Prefab", 5, IsGrounded: true),
            new("L5Turret04Prefab", 3, IsGrounded: true),
            new("L5Turret08Prefab", 3, IsGrounded: true),
            new("LightPolePrefab"),
            new("SkateBlockPrefab"),
            new("SkateEnterPrefab"),
            new("SkateRingPrefab"),
        ],
        DebrisEntries = 400,
        Enemies =
        [
            (ID_sfship1, 8, true),
            (ID_sfship2, 8, true),
            (ID_sfship3, 8, true),
            (ID_trooper, 4, false),
            (ID_trooper2, 4, false),
            (ID_l3mecha, 4, false),
            (ID_l3worm, 4, false),
            (ID_l3worm2, 4, false),
            (ID_raptor2, 4, false),
            (ID_enemyball, 4, true),
            (ID_boss5, 1, false),
        ],
        HasTurningSky = true,
        IsNight = true,
        LeastGlow = 0.8f,
        BossCall = static () => GameController.GCO.SOUND_tavreVSivadrel,
        FarVoice = ("KnightRoar", 967, 989, new(0.65f, 0.2f, 0.4f)),
        Soil = (new(0.5f, 0.5f, 0.5f), Color.Black),
        HerbsBelow = 400,
        TurretStand = "L5Base06Prefab(Clone)",
        AddExtras = AddExtras,
        Script = Script,
    };

    /// <summary>
    /// The first two steps need the terrain, which Build has made by now; the planets go to the
    /// camera instead.
    /// </summary>
    private static void Dress()
    {
        LevelSetup.Street("LV5River");
        // With sun left at 1 and reach at 0, these pieces get full sunlight and no drawing limit
        // beyond their own.
        LevelSetup.Landscape(Wayside.OfGlass());
        // The numbers pick sprites from planets0SpriteInfo, and one outside that table throws a
        // ContentException. The first planet stands at 30 degrees; each next one is turned further
        // by 40 degrees plus 40 times a random draw, so 60 for a draw of 0.5.
        LevelSetup.Planets([3, 1, 3, 1], new Color(0.6f, 0.6f, 1));
        // None of the 18 entries sets Every, Spin or Speed, so Along gives them no Drifting. The
        // jelly at 648 hangs 330 units left of the path's middle and 420 above it. Each takes an
        // object slot before the placements get theirs.
        LevelSetup.Along(4500, OverTheTube);
    }

    /// <summary>What the rider sees through the wave's open crest, by its place along the way.</summary>
    private static readonly LevelSetup.Passing[] OverTheTube =
    [
        new("Leviathan", 596, 0, 620, 80, 0.7f), new("L5CastleRingPrefab", 622, 0, 420, 0, 1),
        new("VoidJelly", 648, -330, 420, 180, 1.2f), new("VoidJelly", 655, 260, 520, 180, 0.9f), new("VoidJelly", 663, 0, 460, 180, 1.5f), new("VoidJelly", 676, -240, 500, 180, 1), new("VoidJelly", 684, 330, 440, 180, 1.3f),
        new("VoidReef", 706, 520, 380, 0, 1.3f), new("VoidReef", 735, -540, 380, 90, 1.4f), new("VoidReef", 752, 520, 420, 200, 1.5f), new("Leviathan", 778, 0, 640, -76, 0.9f),
        new("IceBerg", 812, -560, 420, 0, 1.1f), new("IceBerg", 830, 560, 460, 90, 1.3f), new("IceBerg", 848, -60, 760, 40, 0.9f), new("IceBerg", 866, 560, 400, 140, 1),
        new("VoidJelly", 893, 300, 430, 0, 1.1f), new("VoidJelly", 905, -300, 480, 0, 1.4f), new("Leviathan", 930, 0, 640, 180, 0.8f),
    ];

    /// <summary>
    /// Comes after WarmUp, so the placed things exist already but sleep; their Init runs only when
    /// they are woken.
    /// </summary>
    private static void AddExtras()
    {
        // This name and the nine below repeat templates from Kinds, so a template renamed there
        // has to be renamed here too.
        GameController.DefTurret = "DefTurretPrefab";
        GameController.L5AlienDeco01 = "AlienDeco01Prefab";
        GameController.L5BlueStone = "BlueStonePrefab";
        GameController.L5Base01 = "L5Base01Prefab";
        GameController.L5Base05 = "L5Base05Prefab";
        GameController.L5Base07 = "L5Base07Prefab";
        GameController.L5Base08 = "L5Base08Prefab";
        GameController.L5Castle = "L5CastlePrefab";
        GameController.L5SkateBlock = "SkateBlockPrefab";
        GameController.L5SkateRing = "SkateRingPrefab";
        // A static outlives the level, so each build has to put it back to zero.
        GameController.SkateBlocUV = Vector2.Zero;
        GameController.IndexRaylight = LevelSetup.Pool(GameController.GCO.RaylightPrefab, 8);
        GameController.IndexHeroIce = LevelSetup.Pool("HeroIcePrefab", 1);
        // Must follow the pool: DebrisOf takes the object at IndexHeroIce as the model for the
        // five pieces.
        GameController.HeroIceDebris = LevelSetup.DebrisOf(GameController.IndexHeroIce, 5);
        // Twice as many as in the city, under the same index, though the boss here is ID_boss5.
        GameController.IndexBoss1Missile = LevelSetup.Pool("BossMissilePrefab", 8);
        // Makes 16 sleeping mines and their debris; the script lays mines from 140 to 200 and from
        // 445 to 475.
        LevelSetup.Mines();
        Daybreak.PutUp();
        // The skate has no index of its own: it goes where IndexBuggy points.
        GameController.IndexBuggy = LevelSetup.Pool("SkatePrefab", 1);
    }

    /// <summary>
    /// Sixteen flyers, shared by four rows of the script. It has to be a property, since Script
    /// reads it while Level is still being initialised; each read makes a new array.
    /// </summary>
    private static (short, int)[] AlienFlyers =>
    [
        (ID_sfship2, 3), (ID_sfship2, 4), (ID_sfship2, 3), (ID_sfship2, 4), (ID_sfship2, 3), (ID_sfship2, 4), (ID_sfship2, 3), (ID_sfship2, 4),
        (ID_sfship3, 5), (ID_sfship3, 6), (ID_sfship3, 5), (ID_sfship3, 6), (ID_sfship3, 5), (ID_sfship3, 6), (ID_sfship3, 3), (ID_sfship3, 4),
    ];

    /// <summary>
    /// The fights at 217 and 418 run alike: clear the ground, go on to 227 or 427, make ten kills,
    /// clear a second ground wave, and the Gate with -1 follows. The row at 545 turns the terrain
    /// off and the tube on, and the one at 975 reverses both, so they have to change together. The
    /// skate ride's Speed(500) and GroundBudget(300) go back to 275 and 0 in the Is(Flying) row
    /// after it. Thunder starts with play and stops at 990, before the boss.
    /// </summary>
    private static Row[] Script =>
    [
        new([Attacks(1.5f, 2.5f), NoFlare(), Tint(0.2f, 0.2f, 0.2f), Colour(1, 1, 1), Sun(45, 300, 190), Is(Flying), CanShoot()]),
        new([StartPlay(), Speed(275), Thunder(true), Reload(), Sky(AlienFlyers), Max(3)]),
        new([Reached(110), Watcher(115, 120, 20, -5)]),
        new([Reached(130), Mines(140, 200, 10, 2000)]),
        new([Reached(217), Save(217), Max(0), Zone(217, 240, 227, 0)]),
        new([Is(Standing), Delay(60)]),
        new([PlasmaGun(222), MaxGround(3), Ground(ID_l3worm, ID_l3worm, ID_l3worm, ID_l3worm, ID_trooper, ID_trooper, ID_trooper, ID_l3worm2, ID_l3worm2),
             GroundBudget(12)]),
        new([GroundIsClear(), Gate(217, 240, -1)]),
        new([Reached(227), Gate(227, 240, 237), Sky((ID_sfship2, 3), (ID_sfship2, 3), (ID_sfship2, 4), (ID_sfship1, 4)), Max(3)]),
        new([Kills(10), Max(0), Ground(ID_l3mecha, ID_l3mecha, ID_trooper2, ID_trooper2, ID_trooper2, ID_trooper, ID_trooper), GroundBudget(8)]),
        new([GroundIsClear(), Gate(227, 240, -1), Spiral(23.8f, LIFE, 10, 20, 10, true, 20)]),
        new([Is(Flying), Sky(AlienFlyers), Max(3), Sun(220, 0, 0), Colour(0.8f, 0.9f, 1)]),
        new([Reached(286), Save(286), Max(0), Watcher(288, 288, 100, 100), Floor(true, 500, -604, 1500, 23413, 1600)]),
        new([Reached(290), Zone(289, 296, 291, 0)]),
        new([Is(Standing), Delay(60)]),
        new([Zone(289, 296, -1, 0)]),
        new([Is(Flying), Sun(45, 300, 190), Colour(1, 1, 1), NoFloor(), Watcher(298, 300, 50, -400), Sky(AlienFlyers), Max(3)]),
        new([Reached(390), Watcher(400, 402, -20, -5)]),
        new([Reached(418), Save(418), Max(0), Zone(418, 440, 427, 1)]),
        new([Is(Standing), Delay(60)]),
        new([MaxGround(4),
             Ground(ID_enemyball, ID_enemyball, ID_enemyball, ID_l3mecha, ID_enemyball, ID_enemyball, ID_enemyball, ID_enemyball, ID_enemyball, ID_enemyball),
             GroundBudget(10)]),
        new([GroundIsClear(), Gate(418, 440, -1)]),
        new([Reached(427), Gate(427, 440, 437), Sky((ID_sfship2, 3), (ID_sfship2, 3), (ID_sfship2, 4), (ID_sfship1, 4)), Max(3)]),
        new([Kills(10), Max(0), Ground(ID_l3mecha, ID_l3mecha, ID_trooper2, ID_trooper2, ID_trooper2, ID_trooper, ID_trooper), GroundBudget(8)]),
        new([GroundIsClear(), Gate(427, 440, -1), Spiral(43.8f, LOCK, 10, 20, 10, true, 20)]),
        new([Is(Flying), Save(440), Mines(445, 475, 5, 1000), Sky(AlienFlyers), Max(3)]),
        new([Reached(530), Save(530), Max(0)]),
        new([Reached(540), Sun(220, 45, 0), Colour(1, 1, 1), Watcher(541, 548, -100, -5)]),
        new([Reached(545), Terrain(false), Tube(true, 245, 550)]),
        new([Reached(548), Zone(548, 960, 553, 0)]),
        new([Is(Standing), Spiral(55.1f, GOLD, 10, 20, 10, true, 20), Skate(552)]),
        new([Is(OnSkate), Gate(548, 960, -1), Speed(500), Ground(ID_trooper2, ID_trooper2, ID_l3worm, ID_l3worm, ID_l3worm, ID_trooper, ID_trooper),
             GroundBudget(300)]),
        new([FliesAt(300), MaxGround(4)]),
        new([Reached(700), Ring(1600, LIFE, 10, 70, -130)]),
        new([Reached(800), Ring(1600, LIFE, 10, 70, -130)]),
        new([Reached(900), Ring(1600, LIFE, 10, 70, -130)]),
        new([Is(Flying), Save(960), Speed(275), Max(0), GroundBudget(0), Ring(1600, LIFE, 10, 100)]),
        new([Reached(965), Ring(1600, LOCK, 10, 100)]),
        new([Reached(970), Ring(1600, LIFE, 10, 100)]),
        new([Reached(975), Terrain(true), Tube(false, 0, 0), Colour(1, 1, 1), Sun(45, 300, 190), SkyColour(1, 1, 1), Ring(1600, SHIELD, 10, 100)]),
        new([Reached(990), Max(0), Thunder(false), Colour(0.63750005f, 0.67499995f, 0.75f), MeetsBoss()]),
        new([IsNot(MeetingBoss), Boss(ID_boss5, 10961, 160, 70758)]),
        new([BossIsDown(), Won()]),
    ];
}
