/*
 * Describes one level almost wholly as data: its land, sky, fog, sounds, enemies and a timeline of
 * steps, gathered in one static value. GameScript checks that value, then runs it frame by frame:
 * it wakes the scenery, brings enemies from the bags and carries out the steps until one has to
 * wait. Two methods add what lists can't say, the dressing of the land and the extra prefabs. Most
 * places are thousandths of the path and recur in several lists, so a tunnel or a fight can only
 * be moved by changing its numbers in each of them.
 */
using Tarvik.Content.Game2.Lands;
using Tarvik.Content.Game2.Snow;
using static Tarvik.BonusScript.BonusType;
using static Tarvik.GameScript;
using MUSIC = Tarvik.GameController.MUSIC;
using Wayside = Tarvik.Content.Game2.Wayside;

namespace Tarvik;

/// <summary>The second level: a sea that froze over its oil fleet. Fights on the ice, and two tunnels.</summary>
internal static class FrozenSeaLevel
{
    /// <summary>
    /// Script is a property and Dress a method, so this initializer can name them although it runs
    /// before the fields further down are filled; a static field in their place would still be null
    /// here. The first tunnel shows how the lists hang together: its look, fog and sound cover 365
    /// to 406, its rooms reach one thousandth beyond at both ends, and the script hides the terrain
    /// at 365 and shows it again at 406. The enemy counts add up to 49, which must fit into
    /// PoolEnemy, and a kind that the script sends for must be listed. Stargates count in
    /// hundredths.
    /// </summary>
    public static readonly Tarvik2Level Level = new()
    {
        Course = static () => GameController.GCO.pathLevel2,
        Land = "LV2Geometry",
        Sky = new("SkySphereLevel2", new(1, 1, 1.5f), Lights: "LV2MockSuns"),
        Look = SnowLook.Day with { Land = LandLooks.Snow },
        Inside = [new(160, 183, SnowLook.OnFoot), new(365, 395, SnowLook.Tunnel), new(396, 406, SnowLook.TunnelMouth), new(733, 769, SnowLook.Tunnel), new(770, 781, SnowLook.TunnelMouth)],
        Sounds = [new("PlaceSnow"), new("PlaceHollow", 365, 406), new("PlaceHollow", 733, 781)],
        Music = MUSIC.MUSIC_level2,
        Sun = new(0.5f, new(0.5019608f, 1, 1), new(0, 100, 0)),
        HasLensFlare = true,
        HasSnow = true,
        // Clear over the open ice, thick before the villages, and green in the tunnels.
        Fog =
        [
            new(0, 80, 0, 50000, 0, 18000, 175, 225, 255),
            new(81, 165, 0, 18000, 0, 30000, 175, 225, 255),
            new(166, 183, 0, 30000, 0, 50000, 175, 225, 255),
            new(184, 210, 0, 50000, 0, 18000, 175, 225, 255),
            new(211, 364, 0, 18000, 0, 19000, 175, 225, 255),
            new(365, 406, 0, 2000, 0, 2000, 175, 255, 225),
            new(407, 500, 0, 50000, 0, 5000, 175, 225, 255),
            new(501, 589, 0, 5000, 0, 50000, 175, 225, 255),
            new(590, 593, 0, 50000, 0, 50000, 175, 225, 255),
            new(593, 615, 0, 50000, 0, 50000, 175, 225, 255),
            new(616, 732, 0, 50000, 0, 19000, 175, 225, 255),
            new(733, 781, 0, 2000, 0, 2000, 175, 255, 225),
            new(782, 819, 0, 50000, 0, 4000, 175, 225, 255),
            new(820, 840, 0, 4000, 0, 18000, 175, 225, 255),
            new(841, 980, 0, 18000, 0, 50000, 175, 225, 255),
            new(881, 999, 0, 50000, 0, 50000, 175, 225, 255),
        ],
        Dress = Dress,
        Tunnels = new("TunnelDoorSet", "LV2")
        {
            Rooms = [new("ShortRidge", 364, 407, 0, 0), new("TunnelBay", 364, 407, 0, 100), new("LongRidge", 732, 782, 0, 0), new("TunnelBay", 732, 782, 0, 100)],
            Doors = [new(385, 375, 0, 100), new(756, 746, 0, 100)],
        },
        Stargates = [5],
        Placements = "level2.csv",
        Kinds =
        [
            new("Antenna1Prefab", 3, IsGrounded: true),
            new("Antenna2Prefab", 3, IsGrounded: true),
            new("BarrelPrefab", IsBarrel: true),
            new("BigAntennaPrefab"),
            new("BunkerPrefab", 3, IsGrounded: true),
            new("Derrick1Prefab", 4, IsGrounded: true),
            new("MissleLanchPrefab", 2, IsGrounded: true),
            new("Rocks01GPrefab", 3, IsGrounded: true),
            new("Rocks02GPrefab", 3, IsGrounded: true),
            new("Rocks06WPrefab", 3, IsGrounded: true),
            new("TankerPrefab", 4, IsGrounded: true),
            new("Tree01GPrefab", 6, IsGrounded: true),
            new("Tree02GPrefab", 6, IsGrounded: true),
            new("VillaPrefab", IsGrounded: true),
        ],
        Enemies =
        [
            (ID_sfship1, 8, true),
            (ID_sfship2, 8, true),
            (ID_sfship3, 8, true),
            (ID_raptor, 4, false),
            (ID_trooper, 4, false),
            (ID_crawler, 4, false),
            (ID_mecha, 4, false),
            (ID_raptor2, 4, false),
            (ID_trooper2, 4, false),
            (ID_boss2, 1, false),
        ],
        LeastGlow = 0,
        BossCall = static () => GameController.GCO.SOUND_tavreVSquelo,
        FarVoice = ("GiantRoar", 845, 968, new(0.5f, 1, 0.3f)),
        AddExtras = AddExtras,
        Script = Script,
    };

    /// <summary>
    /// Handed to Level as a method and not called while Level is built, so TheLastHunt, which is
    /// filled after Level, isn't read too early.
    /// </summary>
    private static void Dress()
    {
        LevelSetup.Landscape([.. Dressing.All(), .. Wayside.OfSnow()]);
        // 160 and 590 are also where the script saves and has the robot land for its two fights on
        // foot; if those zones move, look at this pair too.
        LevelSetup.Birds("LV2Skuas", 160, 590);
        // The ships have 952 to 962, just short of 970, where the script starts the meeting with
        // the boss; a later value would run into that scene.
        LevelSetup.Along(5000, TheLastHunt);
    }

    /// <summary>Before the giant the rebels bring down the fleet's last ship, right over the way.</summary>
    private static readonly LevelSetup.Passing[] TheLastHunt =
    [
        new("Frigate", 952, -1000, 190, 92, 0.8f, Speed: 190, Bursts: 4.6f), new("RebelFrigate", 958, -1380, 240, 90, 0.45f, Speed: 210),
        new("RebelFrigate", 962, -1480, 330, 95, 0.45f, Speed: 210),
    ];

    /// <summary>
    /// Prepares what isn't in Kinds. The script lays mines at 120, 130 and 140, then eight more
    /// from 745 to 780 in fives, and has snowballs from 160 to 180.
    /// </summary>
    private static void AddExtras()
    {
        // This name and the next repeat entries of Kinds as plain text, and no compiler ties them
        // together: rename a template there and it must be renamed here.
        GameController.L2Derrick = "Derrick1Prefab";
        GameController.L2Tanker = "TankerPrefab";
        GameController.IndexSnowBall = LevelSetup.Pool("SnowBallPrefab", 4);
        LevelSetup.Mines();
    }

    /// <summary>
    /// A row is retried from its start until its questions are answered, so GroundIsClear stands in
    /// a row after GroundBudget; behind it in the same row, the budget would be refilled each frame
    /// and never run out. Delay(60) doesn't stop the row after it, which still runs in that frame;
    /// it then holds back enemies and steps for 60 frames. Save stores the row's index, so adding
    /// or removing rows above a checkpoint shifts it, and IsCheckpoint refuses a saved game whose
    /// row no longer has its place. Places may not fall behind an earlier Reached, or Check throws.
    /// </summary>
    private static Row[] Script =>
    [
        new([Attacks(1.9f, 2.9f), NoFlare(), Snow(1), Sun(50, -30, 0), Is(Flying), Colour(0.8f, 1, 1), Sun(0, 100, 0), CanShoot()]),
        new([StartPlay(), Speed(275), Reload(),
             Sky((ID_sfship2, 3), (ID_sfship2, 4), (ID_sfship2, 3), (ID_sfship2, 4), (ID_sfship2, 3), (ID_sfship2, 4), (ID_sfship2, 3), (ID_sfship2, 4),
                 (ID_sfship3, 5), (ID_sfship3, 6), (ID_sfship3, 5), (ID_sfship3, 6), (ID_sfship3, 5), (ID_sfship3, 6), (ID_sfship3, 3), (ID_sfship3, 4)),
             Max(3), Mines(120, 140, 10, 1000)]),
        new([Reached(160), Save(160), Zone(160, 183, 170, 1), SnowBalls(160, 180), Sun(51, 130, 16), Max(0)]),
        new([Is(Standing), Delay(60)]),
        new([MaxGround(3), Ground(ID_trooper, ID_trooper, ID_trooper, ID_crawler, ID_crawler), GroundBudget(8)]),
        new([GroundIsClear(), Gate(160, 183, 180), Reached(170),
             Ground(ID_raptor, ID_raptor, ID_raptor, ID_raptor, ID_raptor2, ID_raptor2, ID_raptor2, ID_raptor2, ID_crawler, ID_crawler), GroundBudget(10),
             MaxGround(4), Gate(169, 183, 180)]),
        new([GroundIsClear(), Sky((ID_sfship2, 3), (ID_sfship2, 3), (ID_sfship2, 4), (ID_sfship1, 4)), Max(3)]),
        new([Kills(6), Gate(160, 183, -1), Max(0)]),
        new([Is(Flying), Ring(1800, LIFE, 10, 50),
             Sky((ID_sfship2, 4), (ID_sfship2, 3), (ID_sfship1, 4), (ID_sfship2, 3), (ID_sfship2, 4), (ID_sfship2, 3), (ID_sfship1, 3), (ID_sfship3, 4)),
             Colour(0.8f, 1, 1), Max(3), Sun(0, 100, 0)]),
        new([Reached(330), Max(0)]),
        new([Reached(340), Watcher(347, 354, 20, -5)]),
        new([Reached(365), Terrain(false), Snow(-1), Sun(80, 112, 181), Colour255(165, 244, 0), Spiral(37.3f, GOLD, 10, 40, 25, false, 100), Blinking(true),
             Speed(400)]),
        new([Reached(406), Terrain(true), Colour(0.8f, 1, 1), Snow(0.1f), Sun(0, 100, 0), Blinking(false), Speed(275)]),
        new([Reached(413), Watcher(413, 430, -5, -5)]),
        new([Reached(430),
             Sky((ID_sfship2, 3), (ID_sfship2, 4), (ID_sfship2, 3), (ID_sfship2, 4), (ID_sfship2, 3), (ID_sfship2, 4), (ID_sfship2, 3), (ID_sfship2, 4),
                 (ID_sfship3, 3), (ID_sfship3, 4), (ID_sfship3, 3), (ID_sfship3, 4), (ID_sfship3, 3), (ID_sfship3, 4), (ID_sfship3, 3), (ID_sfship3, 4)),
             Max(3), Ring(1300, SHIELD, 10, 50)]),
        new([Reached(590), Save(590), Max(0), Zone(590, 615, 600, 2), Colour(0.8f, 1, 1), Sun(78, 37, 241)]),
        new([Is(Standing), Delay(60)]),
        new([MaxGround(3), Ground(ID_trooper2, ID_trooper2, ID_trooper2, ID_trooper, ID_trooper, ID_crawler), GroundBudget(8)]),
        new([GroundIsClear(), Gate(590, 615, 613), Reached(600), PlasmaGun(607), Ground(ID_mecha, ID_crawler, ID_crawler), GroundBudget(7), MaxGround(4),
             Gate(599, 615, 613)]),
        new([GroundIsClear(), Gate(590, 615, -1)]),
        new([Is(Flying),
             Sky((ID_sfship2, 4), (ID_sfship2, 3), (ID_sfship1, 4), (ID_sfship2, 3), (ID_sfship2, 4), (ID_sfship1, 3), (ID_sfship3, 3), (ID_sfship3, 4)),
             Colour(0.8f, 1, 1), Max(3), Sun(0, 100, 0), Ring(1300, GOLD, 10, 50)]),
        new([Reached(670), Watcher(675, 677, -20, -5)]),
        new([Reached(677)]),
        new([Reached(710), Watcher(727, 728, 20, -5), Max(0)]),
        new([Reached(731)]),
        new([Reached(733), Terrain(false), Snow(-1), Sun(62, 324, 324), Colour255(165, 244, 0), Mines(745, 780, 5, 1000), Blinking(true), Speed(400)]),
        new([Reached(781), Terrain(true), Colour(0.8f, 1, 1), Snow(0.1f), Sun(0, 100, 0), Blinking(false), Speed(275)]),
        new([Reached(840), Save(840), Ring(1300, LIFE, 10, 100)]),
        new([Reached(860), Ring(1300, LOCK, 10, 100)]),
        new([Reached(880), Ring(1300, LIFE, 10, 100)]),
        new([Reached(900), Ring(1300, SHIELD, 10, 100)]),
        new([Reached(920), Ring(1300, LOCK, 10, 100)]),
        new([Reached(970), MeetsBoss()]),
        new([IsNot(MeetingBoss), Boss(ID_boss2, 34806, 24, 25621)]),
        new([BossIsDown(), Sun(21, 148, 2.4f), Colour255(255, 174, 56), Won()]),
    ];
}
