using System.Numerics;
using Tarvik.Content.Game2.Courses;

namespace Tarvik.Content.Game2;

/// <summary>
/// Scenes beside the ways of the levels, and gates over them, where the placed objects leave long stretches to themselves.
/// None of it has colliders: it keeps out of the box in which the robot flies.
/// </summary>
public static class Wayside
{
    /// <summary>A piece of a scene.</summary>
    /// <param name="Place">In thousandths of the course.</param>
    /// <param name="Aside">To the right of the way.</param>
    /// <param name="Turn">Away from the way ahead, in degrees.</param>
    private readonly record struct Piece(string Name, float Place, float Aside = 0, float Turn = 0, float Scale = 1, float Up = 0);


    /// <summary>Half of a city block: nothing is set up within.</summary>
    private const float Block = 1150;

    /// <summary>The festival on the squares and streets that the robot rides through.</summary>
    public static IEnumerable<Standing> OfCity()
    {
        var things = Placement.Read("level1.csv");
        var houses = things.Where(p => p.Kind.StartsWith("Build", StringComparison.Ordinal))
            .Select(p => new Vector2(p.Position.X, p.Position.Z)).Distinct().ToArray();
        return Along(LevelCourses.City,
        [
            .. Facing("LV1Stalls", 272, 284, 4, 330, 1), .. Facing("LV1Stalls", 353, 362, 4, 330, 1), .. Masts(352, 595, 9), .. Facing("LV1Stalls", 428, 436, 4, 300, 1),
            .. Facing("LV1Stalls", 585, 593, 4, 300, 1), .. Facing("LV1Stalls", 738, 750, 4, 330, 1), .. Masts(789, 934, 9), .. Facing("LV1Stalls", 866, 878, 4, 300, 1),
            .. Facing("LV1Stalls", 908, 916, 4, 300, 1), .. Facing("LV1Stalls", 948, 960, 4, 330, 1),
        ]).Where(thing => !Array.Exists(houses, h => MathF.Max(MathF.Abs(h.X - thing.At.X), MathF.Abs(h.Y - thing.At.Y)) < Block)).Concat(
            from crane in things
            where crane.Kind == "cranePrefab"
            select new Standing(
                "LV1CraneFoot", new Vector2(crane.Position.X, crane.Position.Z),
                2 * MathF.Atan2(crane.Rotation.Y, crane.Rotation.W) * 180 / MathF.PI))
            // The two roofs on which the robot lands.
            .Append(new Standing("LV1RoofGarden", new Vector2(7682, 19034), 90, Height: 1007)).Append(new Standing("LV1RoofGarden", new Vector2(35530, 27732), Height: 1007));
    }

    private static IEnumerable<Piece> Masts(float from, float to, float step)
    {
        for (float place = from; place <= to; place += step) yield return new Piece("LV1Masts", place);
    }

    /// <summary>The sea of fire: the harvest, gates of crystal, and the hoard at the end.</summary>
    public static IEnumerable<Standing> OfLava() => Posts().Concat(Along(LevelCourses.Lava,
    [
        // Two rows of jars lead to the plants that fill them.
        .. Alley("SmallTowerGrPrefab", 368, 388, 5, 330, 0, 1.5f),
        new("PowerPlantPrefab", 394, -460, 200, 1.5f), new("PowerPlantPrefab", 399, 470, 20, 1.5f),
        .. Gate("Crystal2Prefab", 426, 600, 4), .. Gate("Crystal2Prefab", 432, 600, 4.4f),
        // Domes gather the thunder.
        new("ThunderDomePrefab", 491, -550, 0, 2.3f), new("ThunderDomePrefab", 498, 500, 0, 2), new("ThunderDomePrefab", 545, -480, 0, 1.7f),
        .. Gate("Crystal2Prefab", 540, 600, 4),
        .. Alley("SmallTowerGrPrefab", 596, 612, 5, 340, 0, 1.5f),
        new("PowerPlantPrefab", 774, -450, 200, 1.4f), .. Gate("Crystal2Prefab", 762, 600, 4), new("ThunderDomePrefab", 806, 460, 0, 1.9f), .. Gate("Crystal2Prefab", 852, 600, 4.2f),
        // What the dragon has carried home.
        .. Gate("Crystal2Prefab", 893, 600, 4), .. Alley("CrystalPrefab", 900, 930, 7, 400, 0, 2.4f), .. Gate("Crystal2Prefab", 912, 620, 4.4f), .. Gate("Crystal2Prefab", 931, 640, 5),
        new("PowerPlantPrefab", 939, 510, 150, 1.4f, -60), new("SmallTowerGrPrefab", 943, -380, 30, 1.6f, -40),
    ]));

    /// <summary>The lamps that don't hang in a cave.</summary>
    private static IEnumerable<Standing> Posts() =>
        from lamp in Placement.Read("level4.csv")
        where lamp.Kind == "CavelightPrefab"
        let nearest = Enumerable.Range(0, 1001).MinBy(p => Vector3.DistanceSquared(LevelCourses.Lava.At(p / 1000f, out _), lamp.Position))
        where nearest is not (> 288 and < 336) and not (> 668 and < 717)
        select new Standing("LV4LampPost", new Vector2(lamp.Position.X, lamp.Position.Z), lamp.Position.X % 360, Height: lamp.Position.Y);

    /// <summary>The desert: chests of giants over the road, and hands that line the last part of it.</summary>
    public static IEnumerable<Standing> OfDesert() => Along(LevelCourses.Desert,
    [
        new("MonsterHandPrefab", 14, -420, 150, 1.5f), new("MonsterHandPrefab", 17, 400, 210, 1.3f), .. Bridge(24),
        new("MonsterBonePrefab", 297, 0, 0, 2.7f, -70), new("MonsterBonePrefab", 308, 20, 4, 2.7f, -70),
        // The first fight on foot is over somebody's houses.
        .. Alley("Dome02Prefab", 345, 354, 4.5f, 470, 90, 1.4f), new("Dome02Prefab", 350, -640, 40, 1.7f), new("RuinTower2Prefab", 357, 560, 30, 1.5f), new("MonsterHandPrefab", 361, -560, 150, 1.9f),
        .. Facing("Bone1Prefab", 492, 516, 6, 400, 1.7f), new("MonsterBonePrefab", 563, 0, 0, 2.7f, -70), .. Facing("Bone1Prefab", 604, 612, 4, 400, 1.7f), new("MonsterHandPrefab", 580, -430, 140, 1.5f), new("MonsterHandPrefab", 584, 430, 220, 1.5f),
        // Where the camera stands beside the way and looks on.
        new("MonsterHandPrefab", 626, -460, 150, 2.2f), .. Bridge(634), new("MonsterHandPrefab", 630, 560, 210, 1.9f),
        // The fight behind the high dune: somebody lived in its lee.
        .. Alley("Dome02Prefab", 660, 672, 6, 360, 90, 1.2f), .. Facing("Bone1Prefab", 664, 682, 6, 430, 1.7f), new("RuinTower2Prefab", 676, 330, 30, 1.5f), new("MonsterHandPrefab", 674, -360, 150, 2), new("RuinTower1Prefab", 668, -520, 30, 1.5f),
        .. Alley("Dome02Prefab", 694, 712, 6, 400, 90, 1.3f), .. Bridge(717),
        new("MonsterBonePrefab", 744, 0, 0, 2.7f, -70), new("Castle02Prefab", 752, -1150, 30, 1.1f),
        .. Alley("MonsterHandPrefab", 872, 900, 9, 480, 180, 1.5f), .. Bridge(905),
        new("MonsterBonePrefab", 930, 0, 0, 2.7f, -70), new("MonsterBonePrefab", 942, 0, -3, 2.8f, -70),
        .. Alley("RuinTower1Prefab", 951, 965, 7, 420, 90, 1.4f).Select(tower => tower with { Up = -32 }),
    ]).Concat(Court(
        // The castles of the realm look on, with hands and ribs between them.
        LevelCourses.Desert, new(-485, 55026),
        ("Castle02Prefab", 2300, 0, 1.6f), ("MonsterHandPrefab", 1500, 0, 2.2f), ("CastleTowerAPrefab", 2000, 0, 1.2f), ("MonsterBonePrefab", 1900, 0, 3),
        ("CastleTowerBPrefab", 2100, 0, 1.3f), ("MonsterHandPrefab", 1600, 0, 1.8f), ("CastleTowerCPrefab", 1900, 0, 1.1f)));

    /// <summary>The frozen sea: a convoy that never arrived.</summary>
    public static IEnumerable<Standing> OfSnow() => Along(LevelCourses.Snow,
    [
        new("LV2 Tower", 62, 400, 20, 2.4f),
        // Where the robot first sets foot on the ice, people live.
        .. Alley("LV2 Flags", 165, 181, 8, 350, 90, 1.3f), .. Alley("LV2 Long house", 164, 182, 9, 560, 62, 1.5f), .. Alley("LV2 Large house", 168.5f, 178, 9, 640, 75, 1.5f),
        new("LV2 Sledge", 167, -330, 30, 1.5f), new("LV2 Rack", 171, 345, 10, 1.5f), new("LV2 Sledge", 177, 335, 200, 1.5f), new("LV2 Tower", 187, 520, 15, 2.2f), new("Derrick1Prefab", 191, -560, 20, 1.4f),
        .. Alley("Tree01GPrefab", 187, 199, 3, 300, 40, 1.7f), .. Alley("LV2 Long house", 420, 436, 8, 350, 70, 1.5f).Select(house => house with { Up = -12 }), new("LV2 Tower", 441, 380, 15, 2.6f, -70),
        // On the long way between, what is left of the battle for the oil.
        new("LV2FrozenSplash", 214, 620, 40, 1.3f), new("LV2FrozenSplash", 236, -660, 160, 1.7f), new("LV2FrozenSplash", 262, 560, 250, 1.1f), new("LV2FrozenSplash", 297, -620, 10, 1.5f),
        new("LV2FrozenSplash", 462, 760, 80, 1.6f), new("LV2FrozenSplash", 488, -600, 200, 1.3f), new("LV2FrozenSplash", 519, 740, 300, 1.5f), new("LV2FrozenSplash", 640, 620, 100, 1.5f),
        .. Alley("LV2 Large house", 550, 562, 6, 380, 40, 1.4f), .. Alley("LV2 Flags", 594, 610, 8, 350, 90, 1.3f), new("LV2 Long house", 599, -560, 70, 1.5f), new("LV2 Large house", 607, 600, -60, 1.5f), new("LV2 Rack", 603, -345, 10, 1.5f), new("LV2 Sledge", 610, 335, 30, 1.5f), new("LV2 Long house", 617, 540, -70, 1.5f),
        new("LV2 Tower", 654, -420, -30, 2.6f), .. Alley("Derrick1Prefab", 700, 716, 8, 400, 20, 1.2f), .. Alley("LV2 Long house", 846, 862, 8, 390, 60, 1.5f),
        .. Alley("TankerPrefab", 893, 913, 10, 550, 0, 1.5f),
        new("LV2Wreck", 924), .. Alley("TankerPrefab", 936, 948, 12, 520, 8, 1.5f),
    ]).Concat(Court(
        // The rest of the fleet froze in where the giant stands up.
        LevelCourses.Snow, new(34806, 25621),
        ("LV2 Tower", 1900, 20, 3), ("TankerPrefab", 1500, 70, 2), ("Derrick1Prefab", 1700, 0, 2.2f), ("TankerPrefab", 2000, 120, 2.4f), ("LV2 Large house", 1600, 30, 2)));

    /// <summary>The sea of glass: waves that froze as they broke over the way.</summary>
    public static IEnumerable<Standing> OfGlass() => Along(LevelCourses.Alien,
    [
        new("L5Rock4Prefab", 9, -430, 90, 2.4f), new("L5Rock4Prefab", 12, 450, -90, 2.6f), new("L5Rock4Prefab", 15, -450, 90, 2.8f),
        new("L5Rock1Prefab", 22, 620, 0, 1.6f),
        new("L5Rock4Prefab", 318, 440, -90, 2.6f), new("L5Rock4Prefab", 322, -440, 90, 2.6f), new("L5Tower01Prefab", 328, -640, 0, 1),
    ]).Concat(Court(
        // The last castles stand round their cathedral, and their light lies on the glass.
        LevelCourses.Alien, new(10961, 70758),
        ("L5CastlePrefab", 2100, 0, 1.3f), ("L5Tower01Prefab", 1500, 0, 1.4f), ("L5Rock1Prefab", 1750, 40, 2.4f), ("L5Base01Prefab", 2000, 0, 1.6f), ("L5Tower03Prefab", 1450, 0, 1.5f)));

    /// <summary>What stands three times round the place of a boss; only where the robot comes in, it is open.</summary>
    /// <param name="round">How far away, and how it is turned from the way it looks at the middle.</param>
    private static List<Standing> Court(
        Courses.Course course, Vector2 middle, params ReadOnlySpan<(string Name, float Away, float Turn, float Scale)> round)
    {
        const int rounds = 3;
        const float entrance = 30;
        course.At(1, out var ahead);
        float way = MathF.Atan2(ahead.X, ahead.Z) * 180 / MathF.PI;
        var court = new List<Standing>(rounds * round.Length);
        for (int i = 0; i < court.Capacity; i++)
        {
            float angle = 360f * i / court.Capacity;
            if (MathF.Abs(angle - 180) < entrance) continue;
            var (name, away, turn, scale) = round[i % round.Length];
            var (sin, cos) = MathF.SinCos((way + angle) * MathF.PI / 180);
            court.Add(new Standing(name, middle + away * new Vector2(sin, cos), way + angle + turn, scale));
        }
        return court;
    }

    /// <summary>The same thing again and again on both sides.</summary>
    private static IEnumerable<Piece> Alley(string name, float from, float to, float step, float aside, float turn, float scale)
    {
        for (float place = from; place <= to; place += step)
        {
            yield return new Piece(name, place, -aside, turn, scale);
            yield return new Piece(name, place, aside, -turn, scale);
        }
    }

    /// <summary>Two of what leans to its own right, against each other.</summary>
    private static IEnumerable<Piece> Gate(string name, float place, float aside, float scale) =>
        [new(name, place, -aside, 0, scale), new(name, place, aside, 180, scale)];

    /// <summary>What looks or leans to its own left, on both sides of the way and towards it.</summary>
    private static IEnumerable<Piece> Facing(string name, float from, float to, float step, float aside, float scale)
    {
        for (float place = from; place <= to; place += step)
        {
            yield return new Piece(name, place, aside, 0, scale);
            yield return new Piece(name, place + step / 2, -aside, 180, scale);
        }
    }

    /// <summary>Over the way from tower to tower.</summary>
    private static IEnumerable<Piece> Bridge(float place) =>
        [new("CastleTowerCPrefab", place, -500, 0, 1), new("CastleBridgePrefab", place, 0, 0, 1.35f), new("CastleTowerAPrefab", place, 520, 90, 0.9f)];

    private static IEnumerable<Standing> Along(Courses.Course course, IEnumerable<Piece> pieces)
    {
        foreach (var piece in pieces)
        {
            var at = course.At(piece.Place / 1000, out var ahead);
            var right = Vector2.Normalize(new Vector2(ahead.Z, -ahead.X));
            float facing = MathF.Atan2(ahead.X, ahead.Z) * 180 / MathF.PI;
            yield return new Standing(
                piece.Name, new Vector2(at.X, at.Z) + piece.Aside * right, facing + piece.Turn, piece.Scale, piece.Up);
        }
    }
}
