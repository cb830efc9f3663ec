/*
 * Puts barriers across the rail that open either once Boss_Energie is no longer negative or once
 * they are shot. insert_door builds the model hidden and ties its slot to process_door and
 * free_door. In each frame process_door shows a door that has come near, leaves damage to HitDoor
 * and movement to OpenDoor, then records the collision bodies. Etat and Cpt carry the progress
 * from one frame to the next. OpenDoor merely sets o.destroy at the end; what the door holds is
 * released in free_door. IsBehindDoor searches the list of slots for doors that are shut.
 */
using System.Numerics;
using Tarvik.Engine;

namespace Tarvik;

public static partial class Tvk1Insert
{
    /// <summary>
    /// Above 1 and without QuiWorldBit, so Bursts takes this code neither for the robot's nor for
    /// the world's.
    /// </summary>
    private const ushort QuiDoor = 0x7FFF;
    private const int DoorOfBoss = 0;
    private const int DoorSlides = 1;
    private const int DoorRises = 2;
    /// <summary>
    /// Enough for one missile of force 10, which leaves 5, but not for a second.
    /// </summary>
    private const int DoorLife = 15;
    private const float HitGlow = 0.6f;
    private const int GlowFrames = 32;

    /// <summary>A barrier across the rail.</summary>
    public sealed class DOOR_STRUCTURE
    {
        public GV.SKELETON o = null!;
        public Tvk1FlatColorShader script = null!;
        public GV.OBJET_COLLISION Objet_Collision_Defensive = null!;
        public GV.OBJET_COLLISION Objet_Collision_Offensive = null!;
        public readonly GV.LOCK_INFO Lock = new();

        /// <summary>0 hidden, 1 shut, 2 shot open.</summary>
        public int Etat;
        public int Vie;

        /// <summary>0 opens for a boss; 1 slides, 2 rises, 3 spreads like an iris once it is shot.</summary>
        public int Type;

        /// <summary>Frames that it still glows after a hit.</summary>
        public int AsFlat;
        /// <summary>
        /// Steps of opening made so far, not frames since the door was inserted.
        /// </summary>
        public int Cpt;
    }

    /// <summary>Hundredths of a unit, y down.</summary>
    public static void insert_door(string prefab, int type, float x, float y, float z)
    {
        // Without a slot there is no door; this comes before the model is made, so none is left
        // that nothing frees.
        if (Insert(process_door, free_door) is not { } o) return;
        // y changes sign as well as scale: -500 becomes 5 units up.
        var model = Templates.Need(prefab, new Vector3(x, -y, z) * 0.01f);
        var d = new DOOR_STRUCTURE { script = model.GetComponent<Tvk1FlatColorShader>()!, o = Tvk1Anime.BuildSkx(model), Type = type, Vie = DoorLife };
        o.mystruct = d;
        d.script.SetGlobalVisibility(false);
        d.Objet_Collision_Defensive = PropBody(QuiDoor, 0, d.o, 0, d.o.Ox.Length - 1);
        d.Objet_Collision_Defensive.Flag_Test_Decor = 0;
        d.Objet_Collision_Offensive = PropBody(QuiDoor, 1, d.o, 0, d.o.Ox.Length - 1);
        d.Objet_Collision_Offensive.Flag_Perce_Shield = 1;
        d.Objet_Collision_Defensive.Id = d.Objet_Collision_Offensive;
        Tvk1Lock.init_lock_info(d.Lock, 1, 0, 0, 0, 50);
    }

    public static byte process_door(MyObject o)
    {
        var d = (DOOR_STRUCTURE)o.mystruct!;
        var model = d.script.Object;
        float ahead = model.Position.Z - Tvk1Camera.The_Camera.Pos_univers.Z;
        if (d.Etat == 0 && ahead <= 2000)
        {
            d.script.SetGlobalVisibility(true);
            d.Etat = 1;
        }
        bool stopsShots = false;
        bool hurts = false;
        if (d.Type == DoorOfBoss)
        {
            // A boss door does not go through HitDoor, so shots cannot wear it down. Etat stays 1
            // while it slides, yet it no longer stops shots then.
            stopsShots = d.Etat == 1 && GV.Boss_Energie < 0;
            if (d.Etat == 1 && GV.Boss_Energie >= 0) OpenDoor(o, d, 300);
        }
        else if (d.Etat == 1)
        {
            // One that was passed at some cost is no longer worth a shot.
            if (ahead is > 0 and <= 500) GV.Shoot_Door_Flag = 1;
            // In the frame in which this opens the door both bodies are still recorded once more;
            // Etat 2 leaves them out from the next frame on.
            HitDoor(o, d, model);
            stopsShots = hurts = true;
        }
        else if (d.Etat == 2)
        {
            // HitDoor has made the first step already. A sliding door goes after 150 steps of
            // 0.64, with each half 96 units from its place.
            OpenDoor(o, d, d.Type == DoorRises ? 200 : 150);
        }
        // The count drops before it is used: a hit starts at 1 + 0.6 * 31 / 32, about 1.58, and
        // the last frame sets exactly 1.
        if (d.AsFlat > 0)
        {
            // It fills the picture: white flashes as fast as shots strike would blind.
            float shade = 1 + HitGlow * --d.AsFlat / GlowFrames;
            d.script.SetShade(new Color(shade, shade, shade));
        }
        // A body that is not recorded has its flag cleared here, or an old hit would stay in it.
        if (stopsShots) Tvk1Collisio.record_objet_collision_defensive(d.Objet_Collision_Defensive);
        else d.Objet_Collision_Defensive.Flag_Collision = 0;
        if (hurts) Tvk1Collisio.record_objet_collision_offensive(d.Objet_Collision_Offensive);
        return 0;
    }

    /// <summary>One that is shut stands between the robot and that place: nobody could see what is fired from there.</summary>
    internal static bool IsBehindDoor(Vector3 pos)
    {
        for (int s = Debut_Struct_Utilise; s >= 0; s = List_Struct[s].suivant)
        {
            if (List_Struct[s].mystruct is not DOOR_STRUCTURE { Etat: 1 } door) continue;
            float z = door.script.Object.Position.Z;
            if (z > HerosPosition.Z && z < pos.Z) return true;
        }
        return false;
    }

    private static void HitDoor(MyObject o, DOOR_STRUCTURE d, SceneObject model)
    {
        var body = d.Objet_Collision_Defensive;
        // Codes 0 and 1 are the robot's; a touch by others counts as force 0.
        int force = body.Flag_Collision != 0 && body.Flag_Qui < 2 ? (int)body.Force : 0;
        if (force == 10)
        {
            // The missile is spent, but the door may take another.
            Tvk1Lock.free_lock_info(d.Lock);
            Tvk1Lock.init_lock_info(d.Lock, 1, 0, 0, 0, 50);
        }
        // The lock follows the door in frames without a hit too, so this stands before the return.
        Tvk1Lock.update_lock_info(model.Position, model, d.Lock);
        Tvk1Lock.record_lock_info(d.Lock);
        if (force == 0) return;
        d.AsFlat = GlowFrames;
        // Force equal to what is left opens the door as well.
        if (force < d.Vie)
        {
            d.Vie -= force;
            Tarvik1GameController.PlayExtra3D(model.Position, Tarvik1GameController.GCO.SAMPLE_chocboss, 0.9f, -500, false);
            return;
        }
        d.Vie = 0;
        d.Etat = 2;
        Tvk1Lock.free_lock_info(d.Lock);
        Tarvik1GameController.PlayExtra3D(model.Position, Tarvik1GameController.GCO.SAMPLE_door_electric, 1, -768, false);
        // The limit keeps this first step from ending the door; process_door passes the real one
        // from the next frame on.
        OpenDoor(o, d, int.MaxValue);
    }

    /// <summary>One frame of opening.</summary>
    private static void OpenDoor(MyObject o, DOOR_STRUCTURE d, int frames)
    {
        const float Step = 0.64f;
        var parts = d.o.Ox;
        switch (d.Type)
        {
            case DoorOfBoss or DoorSlides:
                parts[0].T.LocalPosition += new Vector3(Step, 0, 0);
                parts[1].T.LocalPosition -= new Vector3(Step, 0, 0);
                break;
            case DoorRises:
                parts[0].T.LocalPosition += new Vector3(0, 2.2f, 0);
                break;
            default:
                // Depth counts in the length but is then dropped, so a part set off in depth moves
                // less than Step, and one right at the center stays.
                var center = d.script.Object.Position;
                for (int i = 0; i < parts.Length; i++)
                {
                    var outward = Maths.NormalizeOrZero(parts[i].T.Position - center);
                    parts[i].T.Position += new Vector3(outward.X, outward.Y, 0) * Step;
                }
                break;
        }
        if (++d.Cpt >= frames) o.destroy = true;
    }

    public static byte free_door(MyObject o)
    {
        var d = (DOOR_STRUCTURE)o.mystruct!;
        Tvk1Collisio.free_objet_collision(d.Objet_Collision_Defensive);
        Tvk1Collisio.free_objet_collision(d.Objet_Collision_Offensive);
        Tvk1Lock.free_lock_info(d.Lock);
        d.script.Object.DestroyAtOnce();
        Tvk1Anime.FreeSkx(d.o);
        // Last, once everything reached through the slot's record has been released.
        free_struct(o.index);
        return 0;
    }
}
