/*
 * Gives each kind of enemy a number and a description: its template, its voice clips and, for a
 * Walker, its measures and a settings function. GroundTemplates registers a template for every
 * Walker in the table and calls the settings on each script that it builds; the lambdas go through
 * Shooter, Striker or Worm, which turn a few numbers into fields of the script. OwnVoice searches
 * the same table by template name to find the clips. The numbers also serve as indices, as in
 * EnemyTypeDebris, so constants and entries have to stay in step.
 */
using System.Numerics;
using static Tarvik.EnemyGroundScript.TagType;

namespace Tarvik;

// A new kind of enemy is a number and an entry here, a Flyer or a Walker. Its model is in the content's GuestModels under the name that
// it has here; then a level can have it among its Enemies, and its script can send it.
public static partial class GameScript
{
    /// <summary>
    /// The numbers run without a gap from 0 to 27, and each equals the position of its entry in
    /// Enemies. A new kind takes 28 and goes to the end of the table; one inserted in the middle
    /// would shift the entries behind it away from their numbers.
    /// </summary>
    public const short ID_shark = 0;
    public const short ID_manta = 1;
    public const short ID_crab = 2;
    public const short ID_sfship1 = 3;
    public const short ID_sfship2 = 4;
    public const short ID_sfship3 = 5;
    public const short ID_raptor = 6;
    public const short ID_trooper = 7;
    public const short ID_crawler = 8;
    public const short ID_mecha = 9;
    public const short ID_raptor2 = 10;
    public const short ID_trooper2 = 11;
    public const short ID_boss2 = 12;
    public const short ID_enemyball = 13;
    public const short ID_helico = 14;
    public const short ID_dog = 15;
    public const short ID_mecha2 = 16;
    public const short ID_boss1 = 17;
    public const short ID_lavatroll = 18;
    public const short ID_gargoyle = 19;
    public const short ID_boss4 = 20;
    public const short ID_l3ship1 = 21;
    public const short ID_l3bomber = 22;
    public const short ID_l3mecha = 23;
    public const short ID_l3worm = 24;
    public const short ID_l3worm2 = 25;
    public const short ID_boss3 = 26;
    public const short ID_boss5 = 27;

    /// <summary>In the order of their numbers. Second versions of a kind live longer and hit harder.</summary>
    internal static readonly EnemyKind[] Enemies =
    [
        new Flyer(ID_shark, "SharkPrefab", "SharkEngine", 42, HasBeam: true),
        new Flyer(ID_manta, "MantaPrefab", "MantaEngine", 44),
        new Flyer(ID_crab, "CrabPrefab", "CrabEngine", 42, HasBeam: true),
        new Flyer(ID_sfship1, "SfBigShip", "BigShipEngine", 76),
        new Flyer(ID_sfship2, "SfHover", "HoverEngine", 74, HasBeam: true),
        new Flyer(ID_sfship3, "SfShip1", "ShipEngine", 70),
        new Walker(ID_raptor, "RaptorPrefab", ALIEN, 21, 21, 30, static e => Striker(e, 8, 15)) { Cry = "RaptorCry" },
        new Walker(ID_trooper, "TrooperPrefab", TROOPER, 25, 22, 15, static e => Shooter(e, 90, 170)),
        new Walker(ID_crawler, "CrawlerPrefab", QUADRIPOD, 25, 24, 40, static e => Shooter(e, 100, 180), new(0, 24, 12)) { Cry = "CrawlerCry" },
        new Walker(ID_mecha, "MechPrefab", MECHA, 26, 24, 50, static e => Shooter(e, 90, 170)) { Call = "MechCall" },
        new Walker(ID_raptor2, "RaptorPrefab2", ALIEN, 21, 21, 45, static e => Striker(e, 10, 16, -0.1f)) { Cry = "RaptorCry" },
        new Walker(ID_trooper2, "Trooper2Prefab", TROOPER, 25, 22, 25, static e => Shooter(e, 90, 190, 0.1f)),
        new(ID_boss2, "Boss02Prefab") { Cry = "GiantVoice", Roar = "GiantRoar" },
        new(ID_enemyball, "EnemyBallPrefab"),
        new Flyer(ID_helico, "HelicoPrefab", "SOUND_helico", 68) { Arms = Flyer.Weapon.Missiles },
        new Walker(ID_dog, "DogPrefab", DOG, 19, 14, 20, static e =>
        {
            // Striker covers force, reach and pitch; what it has no parameter for is set on the
            // script directly afterwards.
            Striker(e, 4, 16, 0.3f);
            e.SpeedRun = 280;
        })
        { Cry = "DogCry" },
        new Walker(ID_mecha2, "MechCityPrefab", MECHA2, 25, 24, 50, static e => Shooter(e, 100, 190)) { Call = "MechCall" },
        new(ID_boss1, "Boss01Prefab") { Call = "EyeVoice" },
        new Walker(ID_lavatroll, "MonsterTrollPrefab", LAVATROLL, 24, 22, 60, static e => Striker(e, 10, 18, -0.4f)) { Cry = "TrollCry" },
        new Walker(ID_gargoyle, "GargoylePrefab", GARGOYLE, 21, 20, 35, static e =>
        {
            Striker(e, 8, 17, 0.1f);
            e.CanFly = true;
        })
        { Cry = "GargoyleCry" },
        new(ID_boss4, "DragonPrefab") { Cry = "DragonVoice", Roar = "DragonRoar" },
        new Flyer(ID_l3ship1, "L3Fighter12Prefab", "FighterEngine", 42, HasBeam: true),
        new Flyer(ID_l3bomber, "L3Bomber02Prefab", "BomberEngine", 76) { Arms = Flyer.Weapon.HeavyMissile },
        new Walker(ID_l3mecha, "Chimera2_Jungle_Prefab", L3MECHA, 25, 24, 50, static e => Shooter(e, 100, 190), new(0, 27, 14)) { Cry = "ChimeraCry" },
        new Walker(ID_l3worm, "WurmPrefab", L3WORM, 21, 21, 35, static e => Worm(e, 9)) { Cry = "WurmCry" },
        new Walker(ID_l3worm2, "Wurm2Prefab", L3WORM, 21, 21, 50, static e => Worm(e, 11)) { Cry = "WurmCry" },
        new(ID_boss3, "Boss03Prefab") { Cry = "GateVoice", Roar = "GateRoar" },
        new(ID_boss5, "KnightPrefab") { Cry = "KnightVoice", Roar = "KnightRoar" },
    ];

    /// <summary>
    /// Sets the two bounds of the range attack; the pitch stays 0 unless a kind gives one. The
    /// second trooper, for example, gets 90, 190 and 0.1.
    /// </summary>
    private static void Shooter(EnemyGroundScript e, float near, float far, float pitch = 0)
    {
        (e.RangeAttackNear, e.RangeAttackFar) = (near, far);
        e.SoundPITCH = pitch;
    }

    /// <summary>
    /// Gives both kicks the same force and the same reach, so a kind needs one number for each. The
    /// first raptor ends with 8 in both forces, 15 in both radii and a pitch of 0.
    /// </summary>
    private static void Striker(EnemyGroundScript e, int force, int reach, float pitch = 0)
    {
        e.ForceKick1 = e.ForceKick2 = force;
        e.KickAttackRadius1 = e.KickAttackRadius2 = reach;
        e.SoundPITCH = pitch;
    }

    /// <summary>
    /// A striker whose reach and pitch are the same for both worms, 18 and -0.2, so that their
    /// calls differ in force alone: 9 and 11.
    /// </summary>
    private static void Worm(EnemyGroundScript e, int force)
    {
        Striker(e, force, 18, -0.2f);
        e.CanTeleport = true;
    }
}
