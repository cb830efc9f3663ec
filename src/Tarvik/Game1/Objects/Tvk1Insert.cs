using System.Numerics;
using Tarvik.Engine;

namespace Tarvik;

/// <summary>
/// The moving things of a level: 256 slots, each with a process and a free step of its kind. An insertion that finds no
/// slot or no model does nothing.
/// </summary>
public static partial class Tvk1Insert
{
    /// <summary>A homing missile on its way.</summary>
    public sealed partial class MISSILE_STRUCTURE
    {
        /// <summary>Its target; the missile ends when that is gone.</summary>
        public GV.LOCK_INFO? Lock;
    }

    public static void init_liste_structure()
    {
    }

    /// <summary>One frame of every used object; they record their bodies and lock-on targets.</summary>
    public static void process_liste_structure(float tf)
    {
    }

    public static void clear_liste_structure()
    {
    }

    /// <param name="ahead_z_creation">From the camera's depth; negative ones come from behind.</param>
    public static void insert_sbire(int type, float ahead_z_creation)
    {
    }

    // Props and hazards of the courses: hundredths of a unit, y down.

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

    // What the robot fires and what it catches.

    public static void insert_ball(Vector3 pos, Vector3 dest, float speed)
    {
    }

    public static void insert_megabomb(Vector3 pos, float roty, float ox, float oz, float base_y_sol)
    {
    }

    public static void insert_missile(Vector3 pos, GV.LOCK_INFO lck, float roty, float speed)
    {
    }

    public static void insert_bonus(Vector3 pos, int type, float coefSpeed)
    {
    }

    // Effects.

    public static void insert_objet_explose(SceneObject g)
    {
    }

    public static void insert_explosion(Vector3 pos, int base_spr, float scalex, float scaley, Vector3 pas, float rr, float gg, float bb)
    {
    }

    public static void insert_explosion_gravity(Vector3 pos, float scale, float gravity, float speed)
    {
    }

    public static void insert_fumee(Vector3 pos, Vector3 pas, ushort vitesse, float zoom, ushort type)
    {
    }

    public static void insert_bubble(Vector3 pos, float pasx, float pasy, float pasz, ushort vitesse, float zoom)
    {
    }

    // Bosses, in world units.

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
