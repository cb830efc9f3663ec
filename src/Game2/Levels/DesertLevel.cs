/*
 * Describes the desert level, mostly as data: Level gathers its land, light, sounds, enemies and
 * course of events for the code that runs levels. Dress and AddExtras are handed over as methods
 * and do their work only when called, while Script is read once, when Level is set up. Places
 * along the way are plain numbers shared by the settings and the script, so a stretch that moves
 * has to be moved in both. BlowSand is the one real calculation: it searches the terrain beside
 * the path for crests.
 */
using System.Numerics;
using Tarvik.Content.Game2.Desert;
using Tarvik.Content.Game2.Lands;
using Tarvik.Engine;
using static Tarvik.BonusScript.BonusType;
using static Tarvik.GameScript;
using MUSIC = Tarvik.GameController.MUSIC;
using Wayside = Tarvik.Content.Game2.Wayside;

namespace Tarvik;

/// <summary>The third level: a desert where castles stand on the bones of giants. Wind, a drive in the buggy, and a cave.</summary>
internal static class DesertLevel
{
    /// <summary>
    /// Course and BossCall are lambdas, so GameController.GCO is read when they are called and not
    /// when this field is set up. The cave ties several entries together: Inside, Sounds and the
    /// door begin at 779, where Script darkens the colour, and Inside changes its look at 789,
    /// where Script opens the last zone. Each enemy that Script names has its entry in Enemies. The
    /// second Soil colour divides the same numbers by 512 instead of 255, which makes it about half
    /// as bright: 173 gives 0.68 and 0.34. Ambient repeats the first Soil colour.
    /// </summary>
    public static readonly Tarvik2Level Level = new()
    {
        Course = static () => GameController.GCO.pathLevel3,
        Land = "LV3Geometry",
        Sky = new("SkySphereLevel3", new(1, 1, 1.2f)),
        Look = DesertLook.Day with { Land = LandLooks.Desert },
        Inside = [new(779, 788, DesertLook.Cave), new(789, 807, DesertLook.CaveMouth)],
        Sounds = [new("PlaceDesert"), new("PlaceHollow", 779, 807)],
        Music = MUSIC.MUSIC_level3,
        FightMusic = "MusicLevel3Battle",
        Ambient = new(0.6784314f, 0.36862746f, 0.12156863f),
        Sun = new(0.5f, Color.White, new(45, 300, 190)),
        Fog = [new(0, 999, 2000, 10000, 2000, 10000, 112, 192, 255)],
        Dress = Dress,
        Tunnels = new("CliefDoorSetPrefab", "LV3")
        {
            Rooms = [new("Cave", 777, 809, LevelTunnels.CaveFloor, 0)],
            Doors = [new(779, 767, LevelTunnels.CaveFloor, 184)],
        },
        Stargates = [5, 25, 65, 85],
        Placements = "level3.csv",
        Kinds =
        [
            new("BigAntennaPrefab"),
            new("Bone1Prefab", 3, IsGrounded: true),
            new("Bone2Prefab", 3, IsGrounded: true),
            new("Castle02Prefab"),
            new("CastleBridgePrefab"),
            new("CastleTowerAPrefab"),
            new("CastleTowerBPrefab"),
            new("CastleTowerCPrefab"),
            new("DesertPlantPrefab", IsGrounded: true),
            new("Dome02Prefab", 4, IsGrounded: true),
            new("L3EnemyBasePrefab", 4, IsGrounded: true),
            new("L3FThrower02Prefab", 3, IsGrounded: true),
            new("L3Rocks01Prefab", IsGrounded: true),
            new("L3Rocks02Prefab", IsGrounded: true),
            new("L3Rocks03Prefab", IsGrounded: true),
            new("L3Rocks04Prefab", IsGrounded: true),
            new("L3Rocks05Prefab", IsGrounded: true),
            new("L3Rocks06Prefab", IsGrounded: true),
            new("L3Turret05Prefab", 3, IsGrounded: true),
            new("MonsterBonePrefab", 3, IsGrounded: true),
            new("MonsterHandPrefab", 3, IsGrounded: true),
            new("MountainPrefab"),
            new("RockBridge2Prefab"),
            new("RockBridgePrefab"),
            new("RuinBuilding1Prefab", 3, IsGrounded: true),
            new("RuinBuilding2Prefab", 3, IsGrounded: true),
            new("RuinTower1Prefab", 3, IsGrounded: true),
            new("RuinTower2Prefab", 3, IsGrounded: true),
            new("BarrelPrefab", IsBarrel: true),
        ],
        Enemies =
        [
            (ID_l3ship1, 8, true),
            (ID_l3bomber, 8, true),
            (ID_sfship2, 8, true),
            (ID_trooper, 4, false),
            (ID_trooper2, 4, false),
            (ID_l3mecha, 4, false),
            (ID_l3worm, 4, false),
            (ID_l3worm2, 4, false),
            (ID_raptor2, 4, false),
            (ID_boss3, 1, false),
        ],
        HasWind = true,
        BossCall = static () => GameController.GCO.SOUND_tavreVSberunt,
        FarVoice = ("GateRoar", 912, 968, new(1, 0.5f, 0.15f)),
        Soil = (new(173 / 255f, 94 / 255f, 31 / 255f), new(173 / 512f, 94 / 512f, 31 / 512f)),
        HerbsBelow = 200,
        AddExtras = AddExtras,
        Script = Script,
    };

    /// <summary>
    /// Needs the terrain and the path manager to be there already, because BlowSand measures
    /// heights along the path and doesn't check either for null.
    /// </summary>
    private static void Dress()
    {
        BlowSand();
        // Haze hides the rest.
        LevelSetup.Landscape(Wayside.OfDesert(), reach: 9000);
        // 342 and 655 are also the places where Script saves and opens a zone; 677 lies inside the
        // second zone, 654 to 680.
        LevelSetup.Birds("LV3Vultures", 342, 655, 677);
    }

    /// <summary>The wind takes sand off the sharpest crests beside the way.</summary>
    private static void BlowSand()
    {
        // Places are shares of the whole path, so 0.008 gives about 124 of them. On each side 20
        // spots are tried, from 330 to 1470 in strides of 60. A smaller stride costs more than
        // time: it also shortens the distance over which the fall is measured, so sharp would have
        // to change with it.
        const float between = 0.008f, nearest = 330, farthest = 1500, stride = 60, sharp = 14;
        // The wind is given on the flat ground, so its Y becomes the world's Z.
        var wind = new Vector3(DesertLand.Wind.X, 0, DesertLand.Wind.Y);
        var terrain = GameController.TheTerrainScript!;
        MovementPathData path = default;
        for (float place = between; place < 1; place += between)
        {
            GameController.pathManager!.CalculatePathPlaneAtPathPercentage(ref path, place, 0);
            for (int side = -1; side <= 1; side += 2)
            {
                // Both start afresh for each side, so a side gets one smoke at most for each
                // place. Starting at sharp lets only steeper crests count.
                Vector3 crest = default;
                float steepest = sharp;
                for (float aside = nearest; aside < farthest; aside += stride)
                {
                    // The plane's rotation turns the offset, so it points across the way even in a
                    // bend.
                    var here = path.pathPlane.planeCenter
                        + Vector3.Transform(new Vector3(side * aside, 0, 0), path.pathPlane.localToWorldRotation);
                    // The path's own height is of no use here. The terrain's height has to be set
                    // before the fall is taken from it.
                    here.Y = terrain.GetBaseY(here);
                    // It falls off before the wind, and hardly rises toward it.
                    float fall = here.Y - terrain.GetBaseY(here + stride * wind)
                        - MathF.Abs(here.Y - terrain.GetBaseY(here - 0.5f * stride * wind));
                    // With a height of 100 here, 70 one stride down the wind and 98 half a stride
                    // up the wind, the fall is 30 - 2 = 28, which beats 14. Were it 80 up the
                    // wind, 30 - 20 = 10 would not: that is a steep hill on both sides, not a
                    // crest. On a tie the spot nearer to the way stays.
                    if (fall > steepest) (steepest, crest) = (fall, here);
                }
                // Nothing beat the limit, so crest was never set, and smoke would land at the
                // world's origin.
                if (steepest <= sharp) continue;
                var smoke = Assets.Model("LV3SandSmoke").Instantiate(GameController.TheTerrain);
                smoke.Position = crest;
                smoke.LocalScale = new Vector3(1.6f);
                smoke.SetLayerWithChildren(GameController.LAYER.LEVEL_OBJ);
            }
        }
    }

    /// <summary>
    /// Makes the stock of things that come up during play and keeps their indices in
    /// GameController. The single buggy is for the Buggy row of Script, and the eight ray lights
    /// are more than the three that Script places.
    /// </summary>
    private static void AddExtras()
    {
        GameController.L3Rock1 = "L3Rocks01Prefab";
        GameController.IndexBuggy = LevelSetup.Pool("jeep03Prefab", 1);
        GameController.IndexRaylight = LevelSetup.Pool(GameController.GCO.RaylightPrefab, 8);
        GameController.IndexFatMama = LevelSetup.Pool("FatMamaPrefab", 4);
        GameController.IndexBoss1Missile = LevelSetup.Pool("BossMissilePrefab", 8);
        // The shared asteroid index holds this level's boss balls.
        GameController.IndexAsteroid = LevelSetup.Pool("Boss3BallPrefab", 8);
        // Reads the index set just before, so the two lines can't change places.
        GameController.AsteroidDebris = LevelSetup.DebrisOf(GameController.IndexAsteroid, 3);
    }

    /// <summary>
    /// Rows stand in the order of the way, and each Save repeats the place of the Reached before
    /// it. The ground fights share one pattern: a Zone, a wait until the robot stands, enemies with
    /// a budget, then GroundIsClear. Gates given a place are later set to -1 with the same first
    /// two numbers, as 341 and 605 are around the buggy ride; a changed range has to be changed in
    /// both rows. What the cave does to Colour, Terrain and Wind is put back in the row where the
    /// robot flies again.
    /// </summary>
    private static Row[] Script =>
    [
        new([Attacks(1.8f, 2.8f), NoFlare(), Tint(0.865f, 0.6f, 0.32f), Colour(1, 1, 1), Sun(45, 300, 190), Is(Flying), CanShoot()]),
        new([StartPlay(), Speed(275), Wind(true), Reload(),
             Sky((ID_l3ship1, 3), (ID_l3ship1, 4), (ID_l3ship1, 5), (ID_l3ship1, 4), (ID_l3bomber, 15), (ID_sfship2, 5), (ID_sfship2, 6), (ID_l3bomber, 15),
                 (ID_sfship2, 5), (ID_l3ship1, 6), (ID_l3ship1, 3), (ID_l3ship1, 4)), Max(3)]),
        new([Reached(145), Max(0), Watcher(150, 157, -10, -5)]),
        new([Reached(157), Max(3), Reached(230), Max(0), Spiral(25, LIFE, 10, 50, 15, false, 100)]),
        new([Reached(275), Watcher(275, 285, 20, -5)]),
        new([Reached(285), Ring(1500, SHIELD, 10, 100),
             Sky((ID_l3bomber, 12), (ID_l3bomber, 13), (ID_l3bomber, 14), (ID_sfship2, 5), (ID_l3bomber, 15), (ID_sfship2, 6), (ID_sfship2, 5), (ID_l3ship1, 6),
                 (ID_sfship2, 6), (ID_sfship2, 4), (ID_l3ship1, 3), (ID_l3ship1, 4)), Max(4)]),
        new([Reached(342), Save(342), Max(0), Zone(341, 349, 348, 0)]),
        new([Is(Standing), Delay(60)]),
        new([MaxGround(3), Ground(ID_l3mecha, ID_trooper, ID_trooper2, ID_l3worm, ID_l3worm, ID_l3worm2, ID_l3worm2, ID_l3worm2), GroundBudget(8)]),
        new([GroundIsClear(), Gate(341, 605, 352), Buggy(350)]),
        new([Is(OnBuggy), Gate(341, 605, -1), Speed(150), Ground(ID_l3worm2, ID_l3worm2, ID_trooper, ID_trooper, ID_l3mecha), MaxGround(3), GroundBudget(300)]),
        new([Is(Flying), Speed(275), GroundBudget(0)]),
        new([Watcher(613, 620, 20, -20)]),
        new([Reached(621), Ring(1500, LIFE, 10, 100),
             Sky((ID_l3ship1, 3), (ID_l3ship1, 4), (ID_l3ship1, 3), (ID_l3ship1, 4), (ID_l3bomber, 15), (ID_l3bomber, 16), (ID_l3bomber, 17), (ID_sfship2, 5),
                 (ID_sfship2, 6), (ID_sfship2, 5), (ID_sfship2, 6), (ID_sfship2, 5), (ID_l3ship1, 6), (ID_l3ship1, 3), (ID_l3ship1, 4)), Max(3)]),
        new([Reached(655), Save(655), Max(0), Zone(654, 680, 665, 1)]),
        new([Is(Standing), Delay(60)]),
        new([MaxGround(3), Ground(ID_l3worm, ID_l3worm, ID_l3worm, ID_l3worm, ID_trooper, ID_trooper, ID_trooper, ID_l3worm2, ID_l3worm2), GroundBudget(12)]),
        new([GroundIsClear(), Gate(654, 680, -1)]),
        new([Reached(665), Gate(664, 680, 675), Sky((ID_l3bomber, 18), (ID_l3bomber, 19), (ID_l3bomber, 20)), Max(2), Offensive(3000), SkyBudget(3)]),
        new([SkyIsClear(), Offensive(1000), Max(0), Ground(ID_l3mecha, ID_l3mecha, ID_trooper2, ID_trooper2, ID_trooper2, ID_trooper, ID_trooper),
             GroundBudget(8)]),
        new([GroundIsClear(), Gate(664, 680, -1), Spiral(67.8f, GOLD, 10, 20, 10, true, 20)]),
        new([Is(Flying)]),
        new([Watcher(685, 690, 100, -200)]),
        new([Sky((ID_l3bomber, 13), (ID_l3bomber, 14), (ID_l3bomber, 12), (ID_l3bomber, 13), (ID_l3ship1, 5), (ID_l3ship1, 6), (ID_l3ship1, 5), (ID_l3ship1, 6),
                 (ID_sfship2, 3), (ID_sfship2, 4), (ID_sfship2, 3), (ID_sfship2, 4), (ID_sfship2, 3), (ID_l3ship1, 6), (ID_l3ship1, 3), (ID_l3ship1, 4)),
             Max(3)]),
        new([Reached(722), Watcher(735, 737, -20, 0)]),
        new([Reached(760), Save(760), Max(0)]),
        new([Reached(779), Colour(0.15f, 0.15f, 0.02f), Terrain(false), Floor(false, 200), RayLight(800), RayLight(805), RayLight(794)]),
        new([Reached(789), Zone(789, 806, 800, 2), Wind(false)]),
        new([Is(Standing), Delay(60)]),
        new([PlasmaGun(795), MaxGround(4),
             Ground(ID_raptor2, ID_raptor2, ID_raptor2, ID_raptor2, ID_l3worm, ID_l3worm, ID_l3worm, ID_l3worm, ID_l3mecha, ID_l3mecha, ID_l3mecha),
             GroundBudget(15)]),
        new([GroundIsClear(), Gate(789, 806, -1), Max(0), Spiral(80, GOLD, 10, 20, 10, true, 20)]),
        new([Is(Flying), Ring(2600, LIFE, 10, 100), Colour(1, 1, 1), Wind(true), Terrain(true),
             Sky((ID_sfship2, 5), (ID_sfship2, 6), (ID_sfship2, 5), (ID_sfship2, 6), (ID_sfship2, 5), (ID_l3ship1, 6), (ID_l3ship1, 3), (ID_l3ship1, 4),
                 (ID_l3ship1, 3), (ID_l3ship1, 4), (ID_l3ship1, 3), (ID_l3ship1, 4), (ID_l3bomber, 14), (ID_l3bomber, 12), (ID_l3bomber, 13),
                 (ID_l3bomber, 14)), Max(3)]),
        new([Reached(910), Save(910), Max(0), Ring(1600, LIFE, 10, 100)]),
        new([Reached(920), Ring(1600, LOCK, 10, 100)]),
        new([Reached(930), Ring(1600, LIFE, 10, 100)]),
        new([Reached(940), Ring(1600, SHIELD, 10, 100)]),
        new([Reached(970), MeetsBoss()]),
        new([IsNot(MeetingBoss), Boss(ID_boss3, -485, 142, 55026)]),
        new([BossIsDown(), Won()]),
    ];
}
