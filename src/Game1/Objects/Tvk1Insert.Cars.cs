/*
 * Runs the parked vehicles: placing them, taking hits, blowing up and burning out. Each step
 * process_car applies gravity, then acts on the state, which only moves forward from parked to
 * airborne to wreck. Hits are read from the defensive body, while the offensive one is what the
 * robot runs into; both are recorded again at each step. The lock-on record is renewed only while
 * the car is parked and is given up when it explodes. Once the car is well behind the camera and
 * the robot is flying, it is marked for destruction and free_car releases it.
 */
using System.Numerics;
using Tarvik.Engine;

namespace Tarvik;

public static partial class Tvk1Insert
{
    private const ushort QuiVehicle = 0x8001;

    /// <summary>A parked vehicle: it hops when shot, flies up when it blows, and burns out on the ground.</summary>
    public sealed class CAR_STRUCTURE
    {
        public GV.SKELETON o = null!;
        public Tvk1FlatColorShader script = null!;
        public GV.OBJET_COLLISION Objet_Collision_Defensive = null!;
        public GV.OBJET_COLLISION Objet_Collision_Offensive = null!;
        public readonly GV.LOCK_INFO Lock = new();
        public readonly GV.GRAVITIQUE Gravite = new();
        /// <summary>
        /// Height of the ground for gravity, taken from where the car was placed.
        /// </summary>
        public float base_y_sol;

        /// <summary>0 parked, 1 in the air, 2 a wreck.</summary>
        public int Etat;
        public int Vie;
    }

    /// <summary>Hundredths of a unit, y down.</summary>
    public static void insert_car(string prefab, float x, float y, float z)
    {
        if (Insert(process_car, free_car) is not { } o) return;
        // Scales to units and turns y round: (1200, -350, 90000) becomes (12, 3.5, 900).
        var pos = new Vector3(x, -y, z) * 0.01f;
        var model = Templates.Need(prefab, pos);
        var c = new CAR_STRUCTURE
        {
            o = Tvk1Anime.BuildSkx(model),
            script = model.GetComponentInChildren<Tvk1FlatColorShader>()!,
            base_y_sol = pos.Y,
            Vie = 5,
        };
        o.mystruct = c;
        // Built before the defensive body, whose Id has to refer to it.
        c.Objet_Collision_Offensive = PropBody(QuiVehicle, ContactForce, c.o, 0, 0);
        c.Objet_Collision_Defensive = PropBody(QuiVehicle, 0, c.o, 0, 0);
        c.Objet_Collision_Defensive.Flag_Test_Decor = 0;
        c.Objet_Collision_Defensive.Id = c.Objet_Collision_Offensive;
        c.Gravite.Poids = 2;
        c.Gravite.Flag_Sur_Sol = 1;
        Tvk1Lock.init_lock_info(c.Lock, 1, 0, 10, 0, 50);
    }

    /// <summary>Running into things hurts only if the option says so.</summary>
    private static uint ContactForce => GV.Operator_Damage > 0 ? 1u : 0;

    /// <summary>A body of boxes round some of a model's parts.</summary>
    private static GV.OBJET_COLLISION PropBody(ushort qui, uint force, GV.SKELETON model, int firstPart, int lastPart, bool useBoxes = true)
    {
        var body = Tvk1Collisio.request_objet_collision();
        body.Qui = qui;
        body.Force = force;
        body.useBoundedBox = useBoxes;
        // Both ends are included, so 0, 0 takes the first part alone.
        for (int i = firstPart; i <= lastPart; i++) Tvk1Collisio.build_objet_collision(body, model.Ox[i], GV.TEXTURE_fer, 1);
        return body;
    }

    public static byte process_car(MyObject o)
    {
        var c = (CAR_STRUCTURE)o.mystruct!;
        var part = c.o.Ox[0].T;
        var pos = part.Position;
        var rotation = part.Rotation;
        float depth = Tvk1Camera.GetPos_relative(pos).Z;
        // Kept from before gravity is applied; comparing it with the value afterwards shows the
        // moment when rising turns into falling.
        float rising = c.Gravite.Gravity;
        gere_gravite(c.Gravite, ref pos, c.base_y_sol);
        bool flashes = false;
        bool canBeLocked = false;
        switch (c.Etat)
        {
            case 0:
                canBeLocked = true;
                if (c.Objet_Collision_Defensive.Flag_Collision == 0) break;
                flashes = true;
                HitCar(c, pos, depth);
                // HitCar may have just blown the car up and freed its lock, which must then not be
                // recorded again below.
                canBeLocked = c.Etat == 0;
                break;
            case 1:
                // True at the top of the flight: upward speed before this step, none after it. The
                // coefSpeed of 0 lets the pick-up stay there.
                if (rising > 0 && c.Gravite.Gravity <= 0) insert_bonus(pos, GV.BONUS_lock, 0);
                rotation = Maths.Euler(3.25f, 3.25f, 0) * rotation;
                if ((Tarvik1GameController.VblCounter_Display & 7) == 0) BurnInTheAir(pos);
                // The launch speed set by BlowUpProp has been through gere_gravite by now, so this
                // flag tells of the flight and not of the parked car.
                if (c.Gravite.Flag_Sur_Sol == 0) break;
                Tvk1Camera.Set_Camera_Choc(400, 10);
                c.Etat = 2;
                break;
            default:
                if ((Tarvik1GameController.VblCounter_Display & 7) != 0) break;
                // Drawn before the height, so reordering these lines changes which random value
                // goes where.
                float x = 0.3f * GV.my_frand();
                float z = 0.3f * GV.my_frand();
                insert_fumee(pos, new Vector3(x, 0.2f + 0.2f * GV.my_frand(), z), 31, 0.4f, 1);
                break;
        }
        if (flashes) c.script.SetFlat(1, 1, 1);
        else c.script.SetFlat(-1, -1, -1);
        // More than 100 units behind the camera. In any other robot state the car is kept.
        if (depth < -100 && GV.The_Heros.playerState == GV.EtatRobot.ETAT_ROBOT_FLYING)
        {
            Tvk1Lock.free_lock_info(c.Lock);
            o.destroy = true;
            return 0;
        }
        // Moves the part before the lock-on and collision records below are made, so they use this
        // step's place.
        part.SetPose(pos, rotation);
        if (canBeLocked)
        {
            Tvk1Lock.update_lock_info(pos, part, c.Lock);
            Tvk1Lock.record_lock_info(c.Lock);
        }
        Tvk1Collisio.record_objet_collision_defensive(c.Objet_Collision_Defensive);
        Tvk1Collisio.record_objet_collision_offensive(c.Objet_Collision_Offensive);
        return 0;
    }

    private static void HitCar(CAR_STRUCTURE c, Vector3 pos, float depth)
    {
        // Damage counts only on the ground. The hop lifts the car, so shots that hit it in the air
        // make it flash but take no life.
        if (c.Gravite.Flag_Sur_Sol >= 1)
        {
            if (depth < 200) Tvk1Camera.Set_Camera_Choc(200, 10);
            c.Gravite.Gravity = 10;
            c.Vie -= (int)c.Objet_Collision_Defensive.Force;
        }
        if (c.Vie > 0)
        {
            // Darkens with each loss: 4 lives left give about 0.77, 1 gives about 0.34, and the
            // wreck is set to 0.2.
            c.script.SetIntensite(c.Vie / 7f + 0.2f);
            return;
        }
        c.Vie = 0;
        c.Etat = 1;
        BlowUpProp(c.Gravite, pos, c.Lock, c.script);
    }

    /// <summary>Thrown up by its own tank.</summary>
    private static void BlowUpProp(GV.GRAVITIQUE fall, Vector3 pos, GV.LOCK_INFO target, Tvk1FlatColorShader script)
    {
        // Five times the speed of a hop. The caller has to change the state itself, as this works
        // on the pieces it is given and not on the car.
        fall.Gravity = 50;
        Tvk1Camera.Set_Camera_Choc(400, 10);
        insert_explosion(pos, ColumnSprite, 1.2f, 1.2f, default, 1, 1, 1);
        ExplosionSound(pos, 1);
        GV.The_Heros_Data.Score += GV.Point500;
        Tvk1Lock.free_lock_info(target);
        script.SetIntensite(0.2f);
    }

    private static void BurnInTheAir(Vector3 pos)
    {
        // Up to 20 units from the centre on each axis.
        var place = pos + RandomOffset(40);
        // Between 0.45 and 0.9, used for both width and height.
        float size = (45 * GV.my_frand() + 45) * 0.01f;
        insert_explosion(place, ExplosionSprite, size, size, default, 1, 1, 1);
        Tvk1Camera.Set_Camera_Choc(300, 10);
        if ((GV.my_rand() & 1) != 0) ExplosionSound(place, 1);
    }

    /// <summary>Three draws, x first: a point in a cube of that width.</summary>
    private static Vector3 RandomOffset(float width)
    {
        float x = GV.my_frand();
        float y = GV.my_frand();
        float z = GV.my_frand();
        // Centres the cube on zero: draws of 0.5, 0 and 1 with width 40 give (0, -20, 20).
        return new Vector3(x, y, z) * width - new Vector3(width / 2);
    }

    /// <summary>
    /// Gives back both bodies, the model and its skeleton, then the slot. The lock is not touched
    /// here, since process_car frees it before it sets destroy.
    /// </summary>
    public static byte free_car(MyObject o)
    {
        var c = (CAR_STRUCTURE)o.mystruct!;
        Tvk1Collisio.free_objet_collision(c.Objet_Collision_Defensive);
        Tvk1Collisio.free_objet_collision(c.Objet_Collision_Offensive);
        c.script.Object.DestroyAtOnce();
        Tvk1Anime.FreeSkx(c.o);
        free_struct(o.index);
        return 0;
    }
}
