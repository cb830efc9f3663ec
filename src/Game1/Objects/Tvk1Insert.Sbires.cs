/*
 * Runs the minions, from the pool of models to the crash. PrepareSbires makes a record with two
 * collision bodies for each pooled model; insert_sbire, which needs those records, resets one and
 * brings it into play, and free_sbire returns the model to its rest pose. In between,
 * process_sbire runs each frame: it takes a hit first, lets the state fill a SbireFrame, and from
 * this moves, poses, draws and records the minion. Flight leads to attack and back, a hit to
 * trembling or the dive, and trembling back to flight. ForgetSbires releases the bodies and
 * skeletons.
 */
using System.Numerics;
using Tarvik.Engine;

namespace Tarvik;

public static partial class Tvk1Insert
{
    /// <summary>A minion. Each model has one record, which is used again whenever the model is.</summary>
    public sealed class SBIRES_STRUCTURE
    {
        public int Type;
        /// <summary>
        /// Types count from 1: type 1 is GV.Minions[0].
        /// </summary>
        internal MinionKind Kind => GV.Minions[Type - 1];
        public int Etat;
        public int LifeTimeCpt;
        public GV.SKELETON o = null!;
        public Tvk1FlatColorShader script = null!;
        public Light? light;

        /// <summary>The model, from the pool of its kind.</summary>
        public SceneObject sbire = null!;
        public SceneObject? c0;
        public SceneObject? c1;
        public SceneObject? c2;
        public Vector3 Pos_univers;
        public Vector3 Rot_univers;
        public Vector3 Rot_univers_c0;
        public Vector3 Rot_univers_c1;
        public Vector3 Rot_univers_c2;

        // How the moving parts came out of the pool, and must go back into it.
        public Vector3 OffsetRom_c0;
        public Vector3 OffsetRom_c1;
        public Vector3 OffsetRom_c2;
        public Quaternion RotationRom_c0;
        public Quaternion RotationRom_c1;
        public Quaternion RotationRom_c2;
        public float Speed;
        public float Max_Speed;
        public int Cpt_Vol;
        public float Pos_Ahead_Z;
        public float Percentage_Gauche_Droite;
        public float Percentage_Haut_Bas;
        /// <summary>
        /// Runs down from 30 after a hit; the flash, the shake and the length of the trembling all
        /// depend on it.
        /// </summary>
        public int Cpt;
        public int Vie;
        /// <summary>
        /// 0 until the minion has once been more than 50 ahead of the camera, then 1 until the
        /// record is used again; hits before that have no effect.
        /// </summary>
        public int Vulnerable;
        public int Cpt_Attack;
        public int Reload_Attack;
        public float Distance_Attack;
        public float Range_Attack;
        public int Type_Attack;
        public int Local_Cpt;
        public readonly GV.SPRITE_3D_SHADOW Shadow = new();
        public GV.OBJET_COLLISION Objet_Collision_Offensive = null!;
        public GV.OBJET_COLLISION Objet_Collision_Defensive = null!;
        public ushort NumeroZone = 0xFFFF;
        public float BaseYSol;
        public readonly GV.LOCK_INFO Lock = new();
        public LASER_SBIRE_STRUCTURE? Structure_Laser;

        /// <summary>The fire that gathers before a shot.</summary>
        public readonly GV.SPRITE_3D Gathering = new();
        /// <summary>
        /// Its slot in GV.Liste_Sbire_ID, 0 to 31. There 1 means in play, 2 destroyed and 0 given
        /// back.
        /// </summary>
        public ushort Sbire_ID;
    }

    private const int SbireLifetime = 1800;
    private const int SbireShakeFrames = 30;
    private const int DropDelay = 480;

    /// <summary>Forces from here on are nobody's merit: the decor, the end of a fight.</summary>
    private const uint ForceOfTheWorld = 30000;

    /// <summary>What a state wants of the frame's motion and looks.</summary>
    private struct SbireFrame
    {
        public Vector3 Aim;
        public float WantedSpeed;
        public bool Turns;
        public bool CanBeLocked;
        public Color? Flash;
        public Vector2 Shake;
        public bool Vanishes;
    }

    /// <summary>
    /// insert_sbire looks a model up here without a test, so a model that PrepareSbires has not
    /// entered would throw.
    /// </summary>
    private static readonly Dictionary<SceneObject, SBIRES_STRUCTURE> SbireOfModel = [];

    /// <summary>Makes the records of all models that wait for their turn, so that play makes none.</summary>
    public static void PrepareSbires()
    {
        for (int i = Tvk1Dynamic.dyn_SBIRE; i < Tvk1Dynamic.dyn_SBIRE + Tvk1Dynamic.SbireCount; i++)
        {
            var model = Tvk1Dynamic.DynamicObject[i]!;
            // Only what is seen counts as a part.
            model.SetActiveWithChildren(true);
            var parts = Tvk1Anime.BuildSkx(model);
            SbireOfModel[model] = new SBIRES_STRUCTURE
            {
                sbire = model,
                script = model.GetComponentInChildren<Tvk1FlatColorShader>()!,
                o = parts,
                Objet_Collision_Offensive = BodyOfSbire(parts),
                Objet_Collision_Defensive = BodyOfSbire(parts),
            };
            SbireOfModel[model].script.SetShade(Tarvik1Levels.Current.FigureLight);
            model.SetActiveWithChildren(false);
        }
    }

    /// <summary>Lets go of the models at the end of the level.</summary>
    public static void ForgetSbires()
    {
        foreach (var s in SbireOfModel.Values)
        {
            Tvk1Collisio.free_objet_collision(s.Objet_Collision_Defensive);
            Tvk1Collisio.free_objet_collision(s.Objet_Collision_Offensive);
            Tvk1Anime.FreeSkx(s.o);
        }
        SbireOfModel.Clear();
    }

    /// <param name="ahead_z_creation">From the camera's depth; negative ones come from behind.</param>
    public static void insert_sbire(int type, float ahead_z_creation)
    {
        // The model is asked for first, so that no object is inserted when there is none; the
        // record is left alone until both are there.
        if (Tvk1Dynamic.GetSbire(type) is not { } model || Insert(process_sbire, free_sbire) is not { } o) return;
        var s = SbireOfModel[model];
        o.mystruct = s;
        s.Type = type;
        // The record still holds the values of its last minion, so its counters and links must
        // start afresh here.
        s.LifeTimeCpt = s.Cpt_Vol = s.Cpt = s.Local_Cpt = 0;
        s.Cpt_Attack = s.Reload_Attack = s.Type_Attack = 0;
        s.Distance_Attack = s.Range_Attack = 0;
        s.Speed = 0;
        s.Vulnerable = 0;
        s.Structure_Laser = null;
        s.NumeroZone = s.Shadow.Numero_Zone = 0xFFFF;
        s.Shadow.Safe_Y = 0;
        model.SetActiveWithChildren(true);
        s.script.SetEngine(true);
        s.script.SetFlat(-1, -1, -1);
        s.script.SetIntensite(1);
        s.Pos_univers = Tvk1Camera.The_Camera.Pos_univers + new Vector3(0, 0, ahead_z_creation);
        // Comes before the heading is read, which is taken from GV.Current_Path.
        Tvk1Zonex.Find_Current_Path(s.Pos_univers.Z);
        float heading = GV.Current_Path.Angle_Y;
        Tvk1Sbire.find_new_sbire_target(s);
        bool fromBehind = ahead_z_creation < 0;
        // In flight this is a percentage of the robot's speed: with 5 and a speed of 60, Fly asks
        // for 3 at most.
        s.Max_Speed = fromBehind ? 5 : 4;
        s.Vie = s.Kind.Life;
        s.Etat = GV.ETAT_SBIRE_VOL;
        PrepareBodyOfSbire(s.Objet_Collision_Offensive, type);
        PrepareBodyOfSbire(s.Objet_Collision_Defensive, type);
        s.Objet_Collision_Defensive.Id = s.Objet_Collision_Offensive;
        Tvk1Lock.init_lock_info(s.Lock, 1, 0, 0, 0, 50);
        GV.Global_Nb_Sbire++;
        while (GV.Liste_Sbire_ID[GV.Current_Sbire_ID] == 1) GV.Current_Sbire_ID = (byte)((GV.Current_Sbire_ID + 1) & 31);
        // The loop before this starts at the slot given out last and goes round the 32 until it
        // meets one that is not 1, so one such slot must exist. A 2 is taken like a 0, and after
        // slot 31 comes slot 0.
        s.Sbire_ID = GV.Current_Sbire_ID;
        GV.Liste_Sbire_ID[s.Sbire_ID] = 1;
        // One from behind flies along the path; one from ahead is turned round to come the other
        // way.
        s.Rot_univers = new Vector3(0, fromBehind ? heading : heading + 180, 0);
        model.Position = s.Pos_univers;
        model.LocalEuler = s.Rot_univers;
        s.BaseYSol = Tvk1Zonex.get_info_zonex(s.Pos_univers.X, s.Pos_univers.Z, ref s.NumeroZone);
        // Reads the pose in which the model lies in the pool. free_sbire must have restored it, or
        // the last turn of a part would become its rest pose.
        s.c0 = TakePart(model, "c0", out s.RotationRom_c0, out s.OffsetRom_c0, out s.Rot_univers_c0);
        s.c1 = TakePart(model, "c1", out s.RotationRom_c1, out s.OffsetRom_c1, out s.Rot_univers_c1);
        s.c2 = TakePart(model, "c2", out s.RotationRom_c2, out s.OffsetRom_c2, out s.Rot_univers_c2);
        GV.Heros_stat_nmi_total++;
    }

    private static GV.OBJET_COLLISION BodyOfSbire(GV.SKELETON parts)
    {
        var body = Tvk1Collisio.request_objet_collision();
        Tvk1Collisio.build_objet_collision(body, parts.Ox[0], GV.TEXTURE_fer, 1);
        return body;
    }

    private static void PrepareBodyOfSbire(GV.OBJET_COLLISION body, int type)
    {
        // Type 1 gives 9. The flags below go to 0 so that a hit on the model's last minion is not
        // taken for one on this.
        body.Qui = (ushort)(type + 8);
        body.Flag_Collision = 0;
        body.Flag_Qui = 0;
        body.Force = 0;
        body.Structure = null;
    }

    private static SceneObject? TakePart(SceneObject model, string name, out Quaternion rotation, out Vector3 offset, out Vector3 angles)
    {
        // A model need not have the part: null then comes back with a neutral pose, and PoseSbire
        // and PutBack pass over it.
        var part = findByName(model, name);
        rotation = part?.LocalRotation ?? Quaternion.Identity;
        offset = part?.LocalPosition ?? Vector3.Zero;
        angles = part?.LocalEuler ?? Vector3.Zero;
        return part;
    }

    public static byte process_sbire(MyObject o)
    {
        var s = (SBIRES_STRUCTURE)o.mystruct!;
        var heros = GV.The_Heros;
        float depth = Tvk1Camera.GetPos_relative(s.Pos_univers).Z;
        s.BaseYSol = Tvk1Zonex.get_info_zonex(s.Pos_univers.X, s.Pos_univers.Z, ref s.NumeroZone);
        s.LifeTimeCpt++;
        s.Local_Cpt++;
        // The force lasts one frame: unless it is set again during this one, the offensive body is
        // not recorded below.
        s.Objet_Collision_Offensive.Force = 0;
        bool visible = Tvk1Sbire.check_sbire_visible(s.Pos_univers);
        // Minions leave while the boss is introduced and when Boss_Energie is exactly 0; values
        // below 0 and from 1 on let them play.
        if (heros.playerState == GV.EtatRobot.ETAT_ROBOT_INTRODUCTION_BOSS || GV.Boss_Energie == 0)
        {
            Vanish(o, s);
            return 0;
        }
        if (depth > 50) s.Vulnerable = 1;
        // Comes before the states, so that the trembling or the dive starts in the frame of the
        // hit. Vie is 0 during the dive, so a minion cannot be destroyed twice.
        if (s.Objet_Collision_Defensive.Flag_Collision != 0 && s.Vie >= 1 && s.Vulnerable == 1) HitSbire(s);

        var frame = new SbireFrame { Turns = true, CanBeLocked = true };
        switch (s.Etat)
        {
            case GV.ETAT_SBIRE_VOL:
                Fly(s, ref frame, visible);
                break;
            case GV.ETAT_SBIRE_CHOC:
                Tremble(s, ref frame);
                break;
            case GV.ETAT_SBIRE_MORT:
                Dive(s, ref frame);
                break;
            default:
                Attack(s, ref frame, visible, depth);
                break;
        }
        if (frame.Vanishes)
        {
            Vanish(o, s);
            return 0;
        }
        // The order matters: MoveSbire sets position and angles, the kind's MoveParts has its
        // turn, and PoseSbire then writes them to the model, so a change that MoveParts makes to
        // the angles of the parts shows in the same frame.
        MoveSbire(s, in frame);
        s.Kind.MoveParts?.Invoke(s, s.Etat == GV.ETAT_SBIRE_ATTACK);
        PoseSbire(s, frame.Shake);
        if (!Tarvik1Levels.Current.IsUnderWater) calcul_ombre(s.Pos_univers, 13.24f, 13.24f, s.Shadow, 0.5f);
        Show(s.script, s.Pos_univers, frame.Flash);
        if (frame.CanBeLocked)
        {
            Tvk1Lock.update_lock_info(s.Pos_univers, s.sbire, s.Lock);
            Tvk1Lock.record_lock_info(s.Lock);
        }
        Tvk1Collisio.record_objet_collision_defensive(s.Objet_Collision_Defensive);
        if (s.Objet_Collision_Offensive.Force != 0) Tvk1Collisio.record_objet_collision_offensive(s.Objet_Collision_Offensive);
        else s.Objet_Collision_Offensive.Flag_Collision = 0;
        return 0;
    }

    // ---------- hits ----------

    private static void HitSbire(SBIRES_STRUCTURE s)
    {
        var game = Tarvik1GameController.GCO;
        var body = s.Objet_Collision_Defensive;
        EndLaser(s);
        // Raised to 30000, the force earns no points below and outweighs any smaller Vie, so that
        // one hit ends the minion. This goes for sources from 0x7FFF on, for a Difficulty_Nb_Sbire
        // of 0, and once the robot has no energy left.
        if (body.Flag_Qui >= 0x7FFF || GV.Difficulty_Nb_Sbire == 0 || GV.The_Heros_Data.Energie <= 0) body.Force = ForceOfTheWorld;
        uint force = body.Force;
        bool byHeros = body.Flag_Qui == QuiHeros;
        if (byHeros) Tvk1Tableau.record_hit_bonus();
        s.Speed = GV.The_Heros.speed * 0.03f;
        // Moves its target ten points toward the middle, at times past it: 70 becomes 60, and 45
        // becomes 55.
        s.Percentage_Gauche_Droite += s.Percentage_Gauche_Droite > 50 ? -10 : 10;
        Tarvik1GameController.PlayExtra3D(s.Pos_univers, game.SAMPLE_explode2, 1, -(3000 + (GV.my_rand() & 255)), false);
        s.Cpt = SbireShakeFrames;
        s.Vie -= (int)force;
        if (s.Vie >= 1)
        {
            s.Etat = GV.ETAT_SBIRE_CHOC;
            return;
        }
        if (byHeros) GV.Heros_stat_nmi_destroyed++;
        s.script.SetEngine(false);
        s.script.SetIntensite(0.3f);
        s.Vie = 0;
        s.Etat = GV.ETAT_SBIRE_MORT;
        // From here insert_sbire may give the slot away, though this minion is still diving.
        GV.Liste_Sbire_ID[s.Sbire_ID] = 2;
        float size = (25 * GV.my_frand() + 25) * 0.01f;
        insert_explosion(s.Pos_univers, ExplosionSprite, size, size, default, 1, 1, 1);
        Tarvik1GameController.PlayExtra3D(s.Pos_univers, game.SAMPLE_missileB, 1, -(3800 + (GV.my_rand() & 255)), false);
        // Dive clears CanBeLocked, so process_sbire neither updates nor records the lock after
        // this.
        Tvk1Lock.free_lock_info(s.Lock);
        if (force < ForceOfTheWorld) GV.The_Heros_Data.Score += s.Kind.Points;
        if (ChooseDrop(force) is { } kind) insert_bonus(s.Pos_univers, kind, 1);
    }

    /// <summary>Missiles and boss fights always pay; else the level's stock does, now and then, or luck.</summary>
    private static int? ChooseDrop(uint force)
    {
        if (force == 10 || GV.Boss_Energie >= 1) return RandomDrop();
        // Stock and delay are spent even when the robot's Power_Up is 2 or more. Nothing drops
        // then, and neither the booster nor luck is tried for this minion.
        if (GV.Delay_Power_Up == 0 && GV.Sac_Power_Up >= 1)
        {
            GV.Sac_Power_Up--;
            GV.Delay_Power_Up = DropDelay;
            return GV.The_Heros_Data.Power_Up <= 1 ? GV.BONUS_power : null;
        }
        if (GV.Delay_Booster == 0 && GV.Sac_Booster >= 1)
        {
            GV.Sac_Booster--;
            GV.Delay_Booster = DropDelay;
            return GV.The_Heros.Booster_Energie == 0 ? GV.BONUS_booster : null;
        }
        // 231 to 255 are 25 of 256 values, about one in ten.
        return (GV.my_rand() & 255) >= 231 ? RandomDrop() : null;
    }

    /// <summary>
    /// 221 to 255 are 35 of 256 values, so about one drop in seven is energy; the others are one of
    /// three kinds numbered from BONUS_gold on.
    /// </summary>
    private static int RandomDrop() => (GV.my_rand() & 255) >= 221 ? GV.BONUS_energie : GV.my_rand() % 3 + GV.BONUS_gold;

    // ---------- states ----------

    private static void Fly(SBIRES_STRUCTURE s, ref SbireFrame frame, bool visible)
    {
        var heros = HerosPosition;
        s.Cpt_Vol++;
        float targetZ = heros.Z + s.Pos_Ahead_Z;
        var target = Tvk1Sbire.calcul_sbire_target(targetZ, s.Percentage_Gauche_Droite, s.Percentage_Haut_Bas);
        // A target 20 or more ahead is not aimed at directly: the minion steers for a point with
        // the same percentages, only 20 ahead of itself.
        bool far = targetZ - s.Pos_univers.Z >= 20;
        frame.Aim = far ? Tvk1Sbire.calcul_sbire_target(s.Pos_univers.Z + 20, s.Percentage_Gauche_Droite, s.Percentage_Haut_Bas) : target;
        var camera = Tvk1Camera.The_Camera;
        float clearance = camera.Camera_Mode == Tvk1Camera.CAMERA_MODE_boss ? camera.Camera_Boss_MinH : 20;
        frame.Aim.Y = MathF.Max(frame.Aim.Y, s.BaseYSol + clearance);
        float distance = Vector3.Distance(s.Pos_univers, target);
        // A tenth of the distance makes it slow down on arrival: 30 away, it asks for 3 at most.
        frame.WantedSpeed = MathF.Min(distance / 10, GV.The_Heros.speed * s.Max_Speed / 100);
        bool close = distance < s.Speed * 11;
        // Its time is up after 1800 frames, but it leaves only on reaching a target no more than
        // 50 ahead of the robot. Until then it goes on choosing targets and may still attack.
        if ((GV.Difficulty_Nb_Sbire == 0 || s.LifeTimeCpt >= SbireLifetime) && s.Pos_Ahead_Z <= 50 && close)
        {
            frame.Vanishes = true;
            return;
        }
        // Goes on to a choice when the target is reached, or in the 121st frame at the latest, so
        // that a target it cannot reach does not hold it.
        if ((far || !close) && s.Cpt_Vol <= 120) return;
        // 65 to 255 are 191 of 256 values, so about three choices in four become an attack if all
        // the other conditions hold; otherwise it takes a new target.
        if ((GV.my_rand() & 255) >= 65 && s.Pos_univers.Z - heros.Z > 100 && GV.Last_Nb_Nmi_Attack < GV.Difficulty_Nb_Sbire_Fire
            && GV.The_Heros.Touchable > 0 && visible && GV.Time_Is_On > 0)
        {
            int a = (GV.my_rand() & 128) == 0 ? 1 : 0;
            // It counts for the next frame as well, in which it has not been asked yet when another one chooses.
            GV.Last_Nb_Nmi_Attack++;
            GV.Nb_Nmi_Attack++;
            Tvk1Sbire.setup_attaque(s, a);
            return;
        }
        RetargetSbire(s);
        s.Max_Speed = (GV.The_Heros.Booster_Energie != 0 ? 1.1f : 2) + GV.my_frand();
    }

    /// <summary>
    /// The common way back to flight, after an arrival, a trembling or an attack. The callers set
    /// Max_Speed themselves afterwards.
    /// </summary>
    private static void RetargetSbire(SBIRES_STRUCTURE s)
    {
        s.Etat = GV.ETAT_SBIRE_VOL;
        Tvk1Sbire.find_new_sbire_target(s);
        s.Cpt_Vol = 0;
    }

    private static void Tremble(SBIRES_STRUCTURE s, ref SbireFrame frame)
    {
        frame.Turns = false;
        frame.Flash = HitFlash(s);
        frame.Shake = ShakeOf(s);
        frame.WantedSpeed = GV.The_Heros.speed * 0.02f;
        // Cpt is 30 in the first of these frames, so the state lasts 30 frames unless another hit
        // sets it back.
        if (--s.Cpt != 0) return;
        RetargetSbire(s);
        s.Max_Speed = 1.1f + GV.my_frand();
    }

    private static void Dive(SBIRES_STRUCTURE s, ref SbireFrame frame)
    {
        frame.CanBeLocked = false;
        var ahead = Tvk1Sbire.calcul_sbire_target(s.Pos_univers.Z + 80, s.Percentage_Gauche_Droite, s.Percentage_Haut_Bas);
        frame.Aim = ahead with { Y = s.BaseYSol };
        frame.Flash = HitFlash(s);
        frame.Shake = ShakeOf(s);
        // Stops at 0, since the dive may outlast the 30 frames; below 0 the shake would grow
        // again.
        if (s.Cpt > 0) s.Cpt--;
        float drift = GV.my_frand();
        if (!EveryOtherFrame) insert_fumee(s.Pos_univers, new Vector3((32 * drift - 16) * 0.01f, 0, 0), 8, 0.2f, 1);
        var body = s.Objet_Collision_Defensive;
        bool hitWorld = body.Flag_Collision != 0 && (body.Flag_Qui & QuiWorldBit) != 0;
        frame.WantedSpeed = 3.6f;
        // It crashes on touching the world or when less than 10 above the ground. The explosions
        // go on the ground beneath it, the sound where it is.
        if (!hitWorld && s.Pos_univers.Y >= s.BaseYSol + 10) return;
        var ground = s.Pos_univers with { Y = s.BaseYSol };
        Tvk1Camera.Set_Camera_Choc(200, 10);
        insert_explosion(ground, ColumnSprite, 0.3f, 0.3f, default, 1, 1, 1);
        insert_explosion(ground, ExplosionSprite, 0.6f, 0.6f, default, 1, 1, 1);
        ExplosionSound(s.Pos_univers, 1, 2800, 255);
        frame.Vanishes = true;
    }

    /// <summary>
    /// Cpt goes from 30 down to 23 in this time, so the white lasts eight frames.
    /// </summary>
    private static Color? HitFlash(SBIRES_STRUCTURE s) => s.Cpt >= 23 ? Color.White : null;

    private static Vector2 ShakeOf(SBIRES_STRUCTURE s)
    {
        float x = GV.my_frand();
        float y = GV.my_frand();
        // The shake dies away with Cpt: the last factor is 0.01 at 30, 0.005 at 15 and 0 at 0.
        return new Vector2(1024 * x - 512, 1024 * y - 512) * (0.01f / SbireShakeFrames * s.Cpt);
    }

    private static void Attack(SBIRES_STRUCTURE s, ref SbireFrame frame, bool visible, float depth)
    {
        GV.Nb_Nmi_Attack++;
        s.Cpt_Attack--;
        if (s.Reload_Attack > 0) s.Reload_Attack--;
        var heros = HerosPosition;
        float distance = Vector3.Distance(s.Pos_univers, heros);
        frame.WantedSpeed = GV.The_Heros.speed * s.Max_Speed / 100;
        var aim = Maths.ToEuler(Maths.LookRotation(heros - s.Pos_univers));
        // The mean of the two turns, in 4096ths of a circle: 60 and 30 degrees give 90 / 720 *
        // 4096 = 512, an eighth of a circle.
        float misaligned = (TurnBetween(aim.X, s.Rot_univers.X) + TurnBetween(aim.Y, s.Rot_univers.Y)) / 720 * 4096;
        var move = new Tvk1Sbire.AttackMove { Distance = distance, Misaligned = misaligned, Visible = visible, Turns = true, WantedSpeed = frame.WantedSpeed };
        Tvk1Sbire.attack(s, ref move);
        frame.Turns = move.Turns;
        frame.Flash = move.Flash;
        frame.WantedSpeed = move.WantedSpeed;
        frame.Vanishes = move.Vanishes;
        frame.Aim = heros;
        // The attack lasts only while all of this holds. Coming nearer than Distance_Attack,
        // falling behind the camera, getting out of sight or running out of Cpt_Attack sends the
        // minion back to flight and ends its laser.
        if (distance >= s.Distance_Attack && depth >= 0 && s.Cpt_Attack > 0 && GV.The_Heros_Data.Energie > 0 && visible
            && GV.The_Heros.playerState != GV.EtatRobot.ETAT_ROBOT_MEGABOMB)
            return;
        RetargetSbire(s);
        s.Max_Speed = GV.my_frand() + 1.1f;
        EndLaser(s);
    }

    private static float TurnBetween(float a, float b) => MathF.Abs(Tvk1Camera.calcul_delta_angle(a - b));

    // ---------- motion ----------

    private static void MoveSbire(SBIRES_STRUCTURE s, in SbireFrame frame)
    {
        var heros = GV.The_Heros;
        // From a Boss_Energie of 0 on, the state's WantedSpeed has no effect and Max_Speed alone
        // sets the pace. Below 0, WantedSpeed is scaled to the robot: a max_speed of 120 leaves it
        // as it is, 240 halves it.
        float wanted = GV.Boss_Energie < 0 ? frame.WantedSpeed * 120 / heros.max_speed : s.Max_Speed * 1.2f;
        float speed = heros.playerState == GV.EtatRobot.ETAT_ROBOT_MEGABOMB ? 0 : MathF.Max(wanted, 1.92f);
        var aim = Vector3.Zero;
        if (frame.Turns && Tvk1Camera.calcul_angle_alignement_vector_2_angles(s.Pos_univers, frame.Aim, ref aim, s.Speed) != 0)
        {
            float turn = TurnBetween(aim.X, s.Rot_univers.X) + TurnBetween(aim.Y, s.Rot_univers.Y);
            // Sharp turns cost speed, but not the dying.
            if (s.Etat != GV.ETAT_SBIRE_MORT) speed *= (32 - Math.Clamp(turn * 0.5f / 360 * 4096, 1, 8)) / 32;
            s.Rot_univers.Y = Tvk1Camera.compense_delta_angle(s.Rot_univers.Y, aim.Y, 0.125f);
            s.Rot_univers.X = Tvk1Camera.compense_delta_angle(s.Rot_univers.X, aim.X, 0.125f);
            s.Rot_univers.Z = 0;
        }
        s.Speed = Tvk1Camera.compense_delta_fl2(s.Speed, speed, 0.16f);
        // The step goes along the minion's own forward axis, so only turning changes its course;
        // while it trembles it keeps straight on.
        var step = Vector3.Transform(new Vector3(0, 0, s.Speed), Maths.Euler(s.Rot_univers));
        s.Objet_Collision_Defensive.Pas_Deplacement = step;
        s.Pos_univers += step;
    }

    private static void PoseSbire(SBIRES_STRUCTURE s, Vector2 shake)
    {
        if (s.c0 != null)
        {
            s.c0.LocalPosition = s.OffsetRom_c0 + new Vector3(shake.X, 0, shake.Y);
            s.c0.LocalEuler = s.Rot_univers_c0;
        }
        if (s.c1 != null) s.c1.LocalEuler = s.Rot_univers_c1;
        if (s.c2 != null) s.c2.LocalEuler = s.Rot_univers_c2;
        // Tests the walls a margin to one side, then, from the corrected point, a margin to the
        // other, and takes only X back. With no correction X stays as it was: X + m - 2m + m. This
        // must come before the model gets its position.
        var side = s.Pos_univers + new Vector3(WallMargin, 0, 0);
        Tvk1Heros.check_current_path_collision(ref side, 3);
        side.X -= 2 * WallMargin;
        Tvk1Heros.check_current_path_collision(ref side, 3);
        s.Pos_univers.X = side.X + WallMargin;
        s.sbire.Position = s.Pos_univers;
        s.sbire.LocalEuler = s.Rot_univers;
    }

    // ---------- the end ----------

    /// <summary>Gone without a trace.</summary>
    private static void Vanish(MyObject o, SBIRES_STRUCTURE s)
    {
        EndLaser(s);
        Tvk1Lock.free_lock_info(s.Lock);
        o.destroy = true;
    }

    private static void EndLaser(SBIRES_STRUCTURE s)
    {
        // The laser is an object of its own: it sees the 1 when it is next processed and destroys
        // itself then. Dropping the link at once leaves the field free for another laser.
        if (s.Structure_Laser != null) s.Structure_Laser.Etat = 1;
        s.Structure_Laser = null;
    }

    public static byte free_sbire(MyObject o)
    {
        var s = (SBIRES_STRUCTURE)o.mystruct!;
        GV.Global_Nb_Sbire--;
        // The id of a destroyed minion may already belong to another, which must keep it.
        if (s.Etat != GV.ETAT_SBIRE_MORT) GV.Liste_Sbire_ID[s.Sbire_ID] = 0;
        s.Structure_Laser = null;
        PutBack(s.c0, s.OffsetRom_c0, s.RotationRom_c0);
        PutBack(s.c1, s.OffsetRom_c1, s.RotationRom_c1);
        PutBack(s.c2, s.OffsetRom_c2, s.RotationRom_c2);
        s.sbire.SetActiveWithChildren(false);
        free_struct(o.index);
        return 0;
    }

    private static void PutBack(SceneObject? part, Vector3 position, Quaternion rotation)
    {
        if (part == null) return;
        part.LocalPosition = position;
        part.LocalRotation = rotation;
    }
}
