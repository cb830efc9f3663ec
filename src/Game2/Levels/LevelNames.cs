/*
 * Forwards fixed public names to the level records and to LevelSetup. An init builds a level and
 * warms up its placements, the wake methods then rouse them in play, and the GameScript methods
 * run its timeline. The wake methods take no level: they work on the tables that the last WarmUp
 * left, whichever class they are called through.
 */
namespace Tarvik;

// The names by which others build, wake and read a level. All that it is made of stands in its own file.

public static class level0script
{
    /// <summary>
    /// A sublevel out of range is pulled in: -1 builds stage 0 and 7 builds stage 3.
    /// </summary>
    public static void init(int sublevel) => LevelSetup.Build(SpaceStages.All[Math.Clamp(sublevel, 0, 3)]);
}

public static class level1script
{
    public static void init() => LevelSetup.Build(GardenCityLevel.Level);

    /// <summary>
    /// Build does this itself for a level with Placements; each call inserts a new set of sleepers
    /// and replaces the index tables.
    /// </summary>
    public static void WarmUpStaticAndDynamicLevel() => LevelSetup.WarmUp(GardenCityLevel.Level);

    /// <summary>
    /// Goes on from where the last call stopped. With the robot at 123, a record starting at 0.17
    /// wakes and one at 0.18 waits.
    /// </summary>
    public static void WakeUpStaticLevel() => LevelSetup.WakeUp();

    /// <summary>
    /// Barrels wake only here, when their spawnGround equals the number given.
    /// </summary>
    public static void WakeUpGroundLevel(int ground) => LevelSetup.WakeUpGround(ground);
}

public static class level2script
{
    public static void init() => LevelSetup.Build(FrozenSeaLevel.Level);

    public static void WarmUpStaticAndDynamicLevel() => LevelSetup.WarmUp(FrozenSeaLevel.Level);

    public static void WakeUpStaticLevel() => LevelSetup.WakeUp();

    public static void WakeUpGroundLevel(int ground) => LevelSetup.WakeUpGround(ground);
}

public static class level3script
{
    public static void init() => LevelSetup.Build(DesertLevel.Level);

    public static void WarmUpStaticAndDynamicLevel() => LevelSetup.WarmUp(DesertLevel.Level);

    public static void WakeUpStaticLevel() => LevelSetup.WakeUp();

    public static void WakeUpGroundLevel(int ground) => LevelSetup.WakeUpGround(ground);
}

public static class level4script
{
    public static void init() => LevelSetup.Build(VolcanoLevel.Level);

    public static void WarmUpStaticAndDynamicLevel() => LevelSetup.WarmUp(VolcanoLevel.Level);

    public static void WakeUpStaticLevel() => LevelSetup.WakeUp();

    public static void WakeUpGroundLevel(int ground) => LevelSetup.WakeUpGround(ground);
}

public static class level5script
{
    public static void init() => LevelSetup.Build(GlassSeaLevel.Level);

    public static void WarmUpStaticAndDynamicLevel() => LevelSetup.WarmUp(GlassSeaLevel.Level);

    public static void WakeUpStaticLevel() => LevelSetup.WakeUp();

    public static void WakeUpGroundLevel(int ground) => LevelSetup.WakeUpGround(ground);
}

public static class Level1StaticAndDynamicObjectInfo
{
    /// <summary>
    /// The last record only marks the end: WarmUp leaves it out and WakeUp stops there.
    /// </summary>
    public static TaggedObjectInfo[] taggedObjectInfo => GardenCityLevel.Level.Table;
}

public static class level2StaticAndDynamicObjectInfo
{
    public static TaggedObjectInfo[] taggedObjectInfo => FrozenSeaLevel.Level.Table;
}

public static class level3StaticAndDynamicObjectInfo
{
    public static TaggedObjectInfo[] taggedObjectInfo => DesertLevel.Level.Table;
}

public static class level4StaticAndDynamicObjectInfo
{
    public static TaggedObjectInfo[] taggedObjectInfo => VolcanoLevel.Level.Table;
}

public static class level5StaticAndDynamicObjectInfo
{
    public static TaggedObjectInfo[] taggedObjectInfo => GlassSeaLevel.Level.Table;
}

public static partial class GameScript
{
    /// <summary>
    /// A to D are stages 0 to 3, the same numbers that level0script.init takes.
    /// </summary>
    public static void Level0A() => RunTimeline(SpaceStages.All[0]);

    public static void Level0B() => RunTimeline(SpaceStages.All[1]);

    public static void Level0C() => RunTimeline(SpaceStages.All[2]);

    public static void Level0D() => RunTimeline(SpaceStages.All[3]);

    public static void Level1() => RunTimeline(GardenCityLevel.Level);

    public static void Level2() => RunTimeline(FrozenSeaLevel.Level);

    public static void Level3() => RunTimeline(DesertLevel.Level);

    public static void Level4() => RunTimeline(VolcanoLevel.Level);

    public static void Level5() => RunTimeline(GlassSeaLevel.Level);
}
