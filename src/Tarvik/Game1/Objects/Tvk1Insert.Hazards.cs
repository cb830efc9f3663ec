namespace Tarvik;

// Props and hazards of the courses: hundredths of a unit, y down.
public static partial class Tvk1Insert
{
    public static void insert_car(string prefab, float x, float y, float z)
    {
    }

    public static void insert_door(string prefab, int type, float x, float y, float z)
    {
    }

    public static void insert_trap(int type, float x, float y, float z)
    {
    }

    /// <summary>Leaves fall while the robot's progress lies in start up to end.</summary>
    public static void insert_nid_feuille(int start, int end, int maximum)
    {
    }
}
