/*
 * Gives each level its table as one shared array, read from a CSV by a static initializer. With a
 * class per level, using one table doesn't read the others, and a change to a row stays for the
 * whole run.
 */
namespace Tarvik;

// What stands on each level, read once.

public static class Level1StaticAndDynamicObjectInfo
{
    public static readonly TaggedObjectInfo[] taggedObjectInfo = LevelTable.Read("level1.csv");
}

public static class level2StaticAndDynamicObjectInfo
{
    public static readonly TaggedObjectInfo[] taggedObjectInfo = LevelTable.Read("level2.csv");
}

public static class level3StaticAndDynamicObjectInfo
{
    public static readonly TaggedObjectInfo[] taggedObjectInfo = LevelTable.Read("level3.csv");
}

public static class level4StaticAndDynamicObjectInfo
{
    public static readonly TaggedObjectInfo[] taggedObjectInfo = LevelTable.Read("level4.csv");
}

public static class level5StaticAndDynamicObjectInfo
{
    public static readonly TaggedObjectInfo[] taggedObjectInfo = LevelTable.Read("level5.csv");
}
