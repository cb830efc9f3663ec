/*
 * Gives each boss its own entry point: the numbered ones take a position, with no number 5, while
 * the mid-boss takes none.
 */
namespace Tarvik;

// Bosses, in world units.
public static partial class Tvk1Insert
{
    public static void insert_boss1(float x, float y, float z)
    {
    }

    public static void insert_boss2(float x, float y, float z)
    {
    }

    public static void insert_boss3(float x, float y, float z)
    {
    }

    public static void insert_boss4(float x, float y, float z)
    {
    }

    public static void insert_boss6(float x, float y, float z)
    {
    }

    public static void insert_mboss()
    {
    }
}
