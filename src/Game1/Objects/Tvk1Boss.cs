using System.Numerics;
using Tarvik.Engine;
using BOSS_STRUCTURE = Tarvik.Tvk1Insert.BOSS_STRUCTURE;

namespace Tarvik;

/// <summary>
/// The design that the five bosses share: gauge, weak points, anger, the parts that break off, arrival and death.
/// Each boss adds its data, its attacks and its entrance.
/// </summary>
public abstract partial class Tvk1Boss
{
    private const int Angry = 256;
    private const int AngerOfAHit = 70;
    private const int GatheringFrames = 45;
    private const float GatheringSize = 8;

    /// <summary>Round a part that is about to be thrown.</summary>
    protected const float ThrowingSize = 5;

    /// <summary>Farther than this no boss reaches from where it fires.</summary>
    private const float BeforeTheBody = 130;

    /// <summary>Of the sprites that add their light to the picture.</summary>
    protected const int AdditiveLayer = 1;

    /// <summary>A stretch of the boss's animation, as the player is told it.</summary>
    protected readonly record struct KeyRange(float Start, float End, float Loop, float Speed, float Transition);

    /// <param name="Scale">Of the sphere round the part.</param>
    protected readonly record struct WeakPoint(string Part, float Scale);

    /// <param name="Parts">What falls off; the first leaves a stump.</param>
    protected readonly record struct Breakage(float ArcScale, int FreedLock, params string[] Parts);

    /// <param name="Call">Idle, or at its arrival.</param>
    /// <param name="Groan">When it is hit.</param>
    /// <param name="Pain">When it loses a part, and at its end.</param>
    protected readonly record struct Throat(AudioClip Call, AudioClip Groan, AudioClip Pain);

    /// <summary>Of the boss that stands in the level.</summary>
    private static Throat throat;

    protected static Vector3 HerosPosition => GV.The_Heros.ox.Position;

    protected static int Frame => Tarvik1GameController.VblCounter_Display;

    protected static Tarvik1GameController Game => Tarvik1GameController.GCO;

    // ---------- what a boss is ----------

    /// <summary>Its number on the gauge.</summary>
    protected abstract int Qui { get; }

    /// <summary>A twelfth of its energy.</summary>
    protected abstract int GaugeScale { get; }

    /// <summary>What it has in place of the roars that all would share.</summary>
    protected abstract Throat Voice { get; }

    protected abstract byte[] AnimationAsset { get; }

    /// <summary>One for each state, by the state's number.</summary>
    protected abstract KeyRange[] Ranges { get; }

    protected abstract string[] BodyParts { get; }

    protected virtual float BodyScale => 1;

    protected abstract WeakPoint[] WeakPoints { get; }

    protected abstract Breakage[] Breakages { get; }

    protected abstract float RoarKey { get; }

    /// <summary>Until here the dying boss groans.</summary>
    protected abstract float RattleKey { get; }

    /// <summary>Here it bursts.</summary>
    protected abstract float BurstKey { get; }

    protected virtual float DeathBrightness => 0.2f;

    protected abstract BOSS_STRUCTURE NewRecord();

    /// <summary>Finds the parts that it fights with, and makes its beams.</summary>
    protected abstract void Equip(BOSS_STRUCTURE b);

    /// <summary>One frame of one of the four attacks.</summary>
    protected abstract void Attack(BOSS_STRUCTURE b, int attack, ref Pose pose);

    protected virtual void Arrive(BOSS_STRUCTURE b, ref Pose pose)
    {
    }

    protected virtual void Idle(BOSS_STRUCTURE b)
    {
    }

    protected virtual void Die(BOSS_STRUCTURE b, ref Pose pose)
    {
    }

    protected virtual void PrepareAttack(BOSS_STRUCTURE b, int attack)
    {
    }

    /// <summary>Runs in every frame of a state that the boss spends in the open.</summary>
    protected virtual void Breathe(BOSS_STRUCTURE b)
    {
    }

    protected virtual void SmokeFrom(BOSS_STRUCTURE b, GV.OBJET_SKELETON part, Vector3 step) => Puff(part.T.Position, step);

    protected virtual void CastShadow(BOSS_STRUCTURE b, Vector3 position)
    {
    }

    protected virtual void EndOfLevel() => Tvk1Heros.choisi_etat_robot_introduction_gagne();

    // ---------- insertion ----------

    internal BOSS_STRUCTURE Create(Vector3 position)
    {
        var b = NewRecord();
        b.ox = Tvk1Dynamic.GetBoss();
        b.script = b.ox.GetComponentInChildren<Tvk1FlatColorShader>()!;
        b.ox.Position = position;
        b.ox.LocalEuler = new Vector3(0, 180, 0);
        Tvk1Anime.installe_anime(AnimationAsset, 1);
        var skeleton = Tvk1Anime.BuildSkx(b.ox);
        Tvk1Anime.assigne_animation_skeleton(GV.Liste_Struct_Anime[1]!, skeleton);
        Tvk1Anime.init_animation(b.Anime, skeleton);
        Enter(b, GV.ETAT_BOSS_ARRIVE);
        b.Boss_Channel = Tarvik1GameController.get_channel_locked(false);
        throat = Voice;
        GV.Boss_Qui = Qui;
        GV.Boss_Energie = 12 * GaugeScale;
        GV.Boss_Energie_Nb = GaugeScale;
        b.Old_Attack = -1;
        b.Nb_O = skeleton.Ox.Length;
        b.Objet_Collision_Defensive = NewBody();
        foreach (string part in BodyParts) AddSphere(b, b.Objet_Collision_Defensive, part, BodyScale);
        b.Objet_Collision_Defensive_Weak = new GV.OBJET_COLLISION[WeakPoints.Length];
        b.Lock = new GV.LOCK_INFO[WeakPoints.Length];
        b.Beacons = new GV.SPRITE_3D[WeakPoints.Length];
        for (int k = 0; k < WeakPoints.Length; k++)
        {
            b.Objet_Collision_Defensive_Weak[k] = NewBody();
            AddSphere(b, b.Objet_Collision_Defensive_Weak[k], WeakPoints[k].Part, WeakPoints[k].Scale);
            b.Lock[k] = new GV.LOCK_INFO();
            b.Beacons[k] = new GV.SPRITE_3D();
            Tvk1Lock.init_lock_info(b.Lock[k], 1, 0, 0, 0, 50);
        }
        Equip(b);
        Tvk1Insert.init_broken(b.Broken, Breakages.Length);
        // Its first step poses it for the entrance; until then it would stand here in full view for one frame.
        b.script.SetGlobalVisibility(false);
        return b;
    }

    /// <exception cref="ContentException">The model lacks the part.</exception>
    protected static int PartIndex(BOSS_STRUCTURE b, string name)
    {
        int index = Tvk1Anime.find_numero_objet_by_name_skeleton(name, b.Anime.skeleton);
        return index >= 0 ? index : throw new ContentException($"The model {b.ox.Name} lacks the part \"{name}\".");
    }

    protected static SceneObject Part(BOSS_STRUCTURE b, int index) => b.Anime.skeleton.Ox[index].T;

    protected static bool IsThere(BOSS_STRUCTURE b, int part) => b.script.GetLocalVisibility(b.Anime.skeleton.Ox[part].Name);

    /// <summary>A point in the frame of a part.</summary>
    protected static Vector3 Muzzle(BOSS_STRUCTURE b, int part, Vector3 offset)
    {
        var o = Part(b, part);
        return o.Position + o.TransformDirection(offset);
    }

    private GV.OBJET_COLLISION NewBody()
    {
        var body = Tvk1Collisio.request_objet_collision();
        body.Flag_Test_Decor = 0;
        body.Qui = (ushort)(100 + Qui);
        return body;
    }

    private static void AddSphere(BOSS_STRUCTURE b, GV.OBJET_COLLISION body, string part, float scale) =>
        Tvk1Collisio.build_objet_collision(body, b.Anime.skeleton.Ox[PartIndex(b, part)], GV.TEXTURE_fer, scale);

    // ---------- animation ----------

    /// <summary>Starts the stretch of a state.</summary>
    protected void Animate(GV.DATA_ANIME a, int state)
    {
        var range = Ranges[state];
        Tvk1Anime.choose_animation(a, range.Start, range.End, range.Loop, range.Speed, range.Transition);
    }

    protected static bool HasEnded(BOSS_STRUCTURE b) => b.Anime.nb_cycle_animation > 0;

    /// <summary>True in the one frame in which the animation reaches a key.</summary>
    protected static bool Passes(BOSS_STRUCTURE b, float key) =>
        key <= b.Anime.key_current && b.Anime.key_current < key + b.Anime.key_speed;

    private void Enter(BOSS_STRUCTURE b, int state)
    {
        b.Etat = state;
        Animate(b.Anime, state);
    }

    // ---------- sounds ----------

    protected static void Stomp(Vector3 pos) => Tarvik1GameController.PlayExtra3D(pos, Game.SAMPLE_chocboss, 0.9f, -500, false);

    /// <summary>The middle of the speeds at which they roar.</summary>
    private const float UsualRoar = 728;

    /// <summary>Under a hail of hits it still groans once at a time.</summary>
    private const int FramesOfAGroan = 30;

    private static int groanedIn;

    /// <summary>On the boss's own channel, or on any if there are plenty.</summary>
    protected static void Roar(Vector3 pos, AudioClip sample, int channel)
    {
        float pitch = (600 + (GV.my_rand() & 255)) / UsualRoar;
        sample = sample == Game.SAMPLE_drag1 ? throat.Call : sample == Game.SAMPLE_drag4 ? throat.Pain : throat.Groan;
        if (channel >= 0) Tarvik1GameController.PlayExtra3D(channel, pos, sample, 0.9f, pitch, false);
        else if (Math.Abs(Frame - groanedIn) >= FramesOfAGroan && Tarvik1GameController.GetNbFreeAudioChannel() > 4)
        {
            groanedIn = Frame;
            Tarvik1GameController.PlayExtra3D(pos, sample, 0.9f, pitch, false);
        }
    }

    protected static void RoarNowAndThen(BOSS_STRUCTURE b, Vector3 pos)
    {
        if ((Frame & 127) == 0 && (GV.my_rand() & 255) >= 191) Roar(pos, Game.SAMPLE_drag1, b.Boss_Channel);
    }

    private static void Groan(Vector3 pos) => Roar(pos, (GV.my_rand() & 255) > 128 ? Game.SAMPLE_drag2 : Game.SAMPLE_drag3, -1);

    // ---------- attacks ----------

    protected void ChooseAttack(BOSS_STRUCTURE b)
    {
        int r = GV.my_rand();
        SetAttack(b, (r + (b.Old_Attack == (r & 3) ? 1 : 0)) & 3);
    }

    protected void SetAttack(BOSS_STRUCTURE b, int attack)
    {
        b.Cpt = 0;
        b.Cptf = 0;
        b.Old_Attack = attack;
        if (b.Enerve_Cpt > Angry) b.Invincible_Cpt = 60;
        if (attack is < 0 or > 3) return;
        PrepareAttack(b, attack);
        Enter(b, GV.ETAT_BOSS_ATTACK1 + attack);
    }

    /// <summary>The usual company of an attack: a roar now and then, and slowly after the robot.</summary>
    protected static void RoarAndTrack(BOSS_STRUCTURE b, ref Pose pose)
    {
        RoarNowAndThen(b, pose.Position);
        pose.TurnToHeros(b, 1 / 64f);
    }

    protected static void Launch(Vector3 pos, float volume) =>
        Tarvik1GameController.PlayExtra3D(pos, Game.SAMPLE_missileB, volume, -3096, false);

    protected static void Flash(float r, float g, float b) =>
        GV.Current_Master_Track_RGB = new Color(r, g, b, GV.Current_Master_Track_RGB.A);

    /// <summary>A glow that grows where the shot is about to leave, for those who watch it to get out of the way.</summary>
    /// <param name="key">When it leaves.</param>
    protected static void Gather(BOSS_STRUCTURE b, Vector3 from, float key, Color color, float size = GatheringSize)
    {
        float left = (key - b.Anime.key_current) / b.Anime.key_speed;
        if (left <= 0 || left > GatheringFrames) return;
        // Before the whole figure, and as much smaller: a boss that fires from its mouth, or over its back, would hide it.
        var eye = Tarvik1GameController.TheCamera.Position;
        float nearer = MathF.Min(0.5f, BeforeTheBody / Vector3.Distance(from, eye));
        Tvk1Insert.Gather(b.Gathering, Vector3.Lerp(from, eye, nearer), 1 - left / GatheringFrames, size * (1 - nearer), color);
    }

    /// <summary>Five balls in a cross.</summary>
    protected static void BallCross(BOSS_STRUCTURE b, Vector3 from, byte rr, byte gg, byte bb)
    {
        var owner = b.Objet_Collision_Defensive;
        Tvk1Insert.insert_ball_boss(from, owner, 0, 0, rr, gg, bb);
        Tvk1Insert.insert_ball_boss(from, owner, -64, 0, rr, gg, bb);
        Tvk1Insert.insert_ball_boss(from, owner, 64, 0, rr, gg, bb);
        Tvk1Insert.insert_ball_boss(from, owner, 0, -64, rr, gg, bb);
        Tvk1Insert.insert_ball_boss(from, owner, 0, 64, rr, gg, bb);
    }

    protected static void Puff(Vector3 pos, Vector3 step) => Tvk1Insert.insert_fumee(pos, step, 15, 1, 1);

    /// <summary>Where a boss stands and looks in this frame.</summary>
    protected struct Pose
    {
        public Vector3 Position;

        /// <summary>Degrees about x, y and z.</summary>
        public Vector3 Angles;
        public Color? Flash;
        public bool JustDied;

        /// <summary>From the boss's facing to the robot, in 4096ths of a turn.</summary>
        public readonly float Bearing =>
            Tvk1Camera.calcul_delta_angle(Tvk1Camera.calcul_angle_visee_vector(Position, HerosPosition) - Angles.Y) * 4096 / 360;

        public void TurnToHeros(BOSS_STRUCTURE b, float calmly)
        {
            float heading = Tvk1Camera.calcul_angle_visee_vector(Position, HerosPosition);
            Angles.Y = Tvk1Camera.compense_delta_angle(Angles.Y, heading, b.Enerve_Cpt >= Angry ? 0.25f : calmly);
        }
    }
}
