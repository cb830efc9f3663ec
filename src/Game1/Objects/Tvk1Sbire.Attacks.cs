/*
 * Gives a minion its attack and carries it out frame by frame. A set-up method looks the plan up
 * by kind and attack number and copies its speed, length and distances onto the minion; attack
 * then fetches the plan again through Type_Attack and hands over to a volley, laser, rush or mine
 * routine, so set-up has to come first. What lasts between frames, such as Reload_Attack and
 * Cpt_Attack, is kept on the minion. What it should do in this frame, such as flash, turn or
 * vanish, goes back through the AttackMove passed by reference.
 */
using Tarvik.Engine;
using SBIRES_STRUCTURE = Tarvik.Tvk1Insert.SBIRES_STRUCTURE;

namespace Tarvik;

public static partial class Tvk1Sbire
{
    /// <summary>
    /// Frames between lasers; volleys bring their own Reload instead.
    /// </summary>
    private const float ShotReload = 80;

    /// <summary>
    /// Frames before it has reloaded in which a minion begins to glow for a laser; it glows on while it turns to the robot.
    /// </summary>
    private const int LaserGlow = 36;

    /// <summary>The same before its balls, which take a while to arrive.</summary>
    private const int ShotGlow = 18;

    private const float GlowSize = 1.2f;

    /// <summary>How near the robot is then.</summary>
    private const float MineWakes = 180;
    /// <summary>
    /// Nearer than this the mine blows up; at exactly 90 it still waits. Between 180 and 90 its
    /// glow grows from nothing to full.
    /// </summary>
    private const float MineBursts = 90;

    /// <summary>One frame of an attack: what it goes by, and what it wants.</summary>
    internal struct AttackMove
    {
        public float Distance;

        /// <summary>How far the minion faces past the robot; below 64 is good enough to fire.</summary>
        public float Misaligned;
        public bool Visible;
        /// <summary>
        /// Overwritten while a laser burns; the other moves leave the caller's value as it is.
        /// </summary>
        public bool Turns;
        public float WantedSpeed;
        /// <summary>
        /// Null means no flash. Most branches write it just on the frames that flash, so the caller
        /// should fill it afresh each frame.
        /// </summary>
        public Color? Flash;
        public bool Vanishes;
    }

    /// <summary>
    /// Mine has no case of its own in attack but falls to the default, so a new move without a case
    /// would behave as a mine.
    /// </summary>
    internal enum Move : byte
    {
        Volley,
        Laser,
        Rush,
        Mine,
    }

    /// <param name="Number">Which of the volleys below, or of the lasers in Tvk1Insert.SbireLasers.cs.</param>
    /// <param name="SpeedFactor">On the difficulty's speed; 0 takes <paramref name="MaxSpeed"/> as it is.</param>
    internal readonly record struct AttackPlan(
        Move Move, int Number, int Frames, float SpeedFactor, float MaxSpeed, float EndDistance, float Range);

    private readonly record struct Ball(float RotX, float RotY, float Speed = 250);

    /// <summary>
    /// R, G and B are 0 or 1 and colour the balls, the glow before them and the minion's flash
    /// alike.
    /// </summary>
    private readonly record struct Volley(byte R, byte G, byte B, byte Smokes, int Reload, Ball[] Balls);

    /// <summary>
    /// AttackPlan.Number is an index into this list, so putting an entry in the middle would change
    /// the attack of plans that point further down. The fourth fires eight balls and reloads for
    /// 240 frames, three times as long as the others.
    /// </summary>
    private static readonly Volley[] Volleys =
    [
        new(0, 1, 0, 0, 80, [new(0, -128), new(-64, 0), new(0, 128)]),
        new(0, 1, 0, 1, 80, [new(-64, 0), new(0, 0, 350), new(64, 0)]),
        new(0, 1, 0, 0, 80, [new(0, -8), new(0, 8), new(0, 0)]),
        new(1, 0, 0, 0, 240, [new(0, -128), new(0, 128), new(-128, 0), new(128, 0), new(-64, -64), new(-64, 64), new(64, -64), new(64, 64)]),
        new(0, 1, 0, 0, 80, [new(0, -128), new(0, 128), new(-128, 0), new(128, 0), new(0, 0)]),
        new(0, 0, 1, 1, 80, [new(-128, 0), new(0, 0, 350), new(128, 0)]),
        new(1, 0, 0, 0, 80, [new(0, -32), new(0, 32)]),
        new(1, 0, 0, 1, 80, [new(-64, 0), new(0, 0, 350), new(64, 0)]),
    ];

    private static readonly Ball[] MineBalls = [new(0, -128), new(0, 128), new(-128, 0), new(128, 0), new(0, 0)];

    /// <summary>What a firing minion flashes in, by laser.</summary>
    private static readonly Color[] LaserFlashes =
    [
        new(0, 1, 0.5f), new(0, 0.5f, 1), new(1, 0, 0), new(0, 0.5f, 1), new(0, 0.5f, 1), new(0, 0, 1), new(1, 0.5f, 0), new(1, 0, 0.5f), new(1, 0, 0), new(0, 1, 0),
    ];

    // ---------- set-up ----------

    public static void setup_attaque_STARTREK(SBIRES_STRUCTURE s, int a) => Prepare(s, GV.Sbire_STARTREK, 0);

    /// <summary>
    /// From here on the caller picks the attack with a, while the set-up above disregards it and
    /// takes attack 0.
    /// </summary>
    public static void setup_attaque_MINE(SBIRES_STRUCTURE s, int a) => Prepare(s, GV.Sbire_MINE, a);

    public static void setup_attaque_RAIE_MANTA(SBIRES_STRUCTURE s, int a) => Prepare(s, GV.Sbire_RAIE_MANTA, a);

    public static void setup_attaque_SOUCOUPE(SBIRES_STRUCTURE s, int a) => Prepare(s, GV.Sbire_SOUCOUPE, a);

    public static void setup_attaque_POISSON(SBIRES_STRUCTURE s, int a) => Prepare(s, GV.Sbire_POISSON, a);

    public static void setup_attaque_5_TORCHES(SBIRES_STRUCTURE s, int a) => Prepare(s, GV.Sbire_5_TORCHES, a);

    public static void setup_attaque_CRABE(SBIRES_STRUCTURE s, int a) => Prepare(s, GV.Sbire_CRABE, a);

    public static void setup_attaque_BOULE_POINTE(SBIRES_STRUCTURE s, int a) => Prepare(s, GV.Sbire_BOULE_POINTE, a);

    public static void setup_attaque_BOOMERANG(SBIRES_STRUCTURE s, int a) => Prepare(s, GV.Sbire_BOOMERANG, a);

    public static void setup_attaque_HELICE(SBIRES_STRUCTURE s, int a) => Prepare(s, GV.Sbire_HELICE, a);

    public static void setup_attaque_OISEAU(SBIRES_STRUCTURE s, int a) => Prepare(s, GV.Sbire_OISEAU, a);

    public static void setup_attaque_TRIANGLE(SBIRES_STRUCTURE s, int a) => Prepare(s, GV.Sbire_TRIANGLE, a);

    /// <summary>The set-up of the minion's own kind.</summary>
    internal static void setup_attaque(SBIRES_STRUCTURE s, int a) => Prepare(s, s.Type, a);

    /// <summary>
    /// Kinds count from 1 but the table from 0, so kind 1 reads entry 0 and kind 0 would be out of
    /// range. The reload starts at 0, which lets a minion fire as soon as it sees the robot and
    /// faces it.
    /// </summary>
    private static void Prepare(SBIRES_STRUCTURE s, int kind, int a)
    {
        var plan = GV.Minions[kind - 1].Attack(a);
        s.Type_Attack = a;
        s.Cpt_Attack = plan.Frames;
        s.Reload_Attack = 0;
        s.Etat = GV.ETAT_SBIRE_ATTACK;
        s.Max_Speed = plan.SpeedFactor > 0 ? plan.SpeedFactor * GV.Difficulty_Speed : plan.MaxSpeed;
        s.Distance_Attack = plan.EndDistance;
        s.Range_Attack = plan.Range;
    }

    // ---------- moves ----------

    internal static void attack(SBIRES_STRUCTURE s, ref AttackMove move)
    {
        // Type_Attack is a number within the minion's own kind, so it must come from a set-up for
        // that same kind.
        var plan = s.Kind.Attack(s.Type_Attack);
        switch (plan.Move)
        {
            case Move.Volley:
                var volley = Volleys[plan.Number];
                if (CanFire(s, in move)) FireVolley(s, volley, ref move);
                else GlowBeforeShot(s, in move, ShotGlow, new Color(volley.R, volley.G, volley.B));
                break;
            case Move.Laser:
                // Called whether or not the minion is visible, since a beam already burning has to
                // go on steering and flashing; visibility is checked inside before a new one
                // starts.
                FireLaser(s, plan.Number, ref move);
                break;
            case Move.Rush:
                if (move.Visible) Rush(s, ref move);
                break;
            default:
                if (move.Visible && GV.The_Heros.Invincible == 0 && move.Distance < MineWakes) Tick(s, ref move);
                break;
        }
    }

    /// <summary>
    /// Range_Attack is a least distance: a minion nearer than that holds its fire. It also waits
    /// while the robot is invincible or a door hides the minion.
    /// </summary>
    private static bool WantsToFire(SBIRES_STRUCTURE s, in AttackMove move) =>
        move.Visible && move.Distance > s.Range_Attack && GV.The_Heros.Invincible == 0 && !Tvk1Insert.IsBehindDoor(s.Pos_univers);

    private static bool CanFire(SBIRES_STRUCTURE s, in AttackMove move) =>
        WantsToFire(s, in move) && move.Misaligned < 64 && s.Reload_Attack == 0;

    /// <summary>
    /// The glow grows as the reload runs out: with 36 frames, a reload of 18 gives 0.5 and a reload
    /// of 0 gives 1. It stays full while the minion is ready but still has to turn, as alignment is
    /// not asked for here.
    /// </summary>
    private static void GlowBeforeShot(SBIRES_STRUCTURE s, in AttackMove move, int frames, Color color)
    {
        if (WantsToFire(s, in move) && s.Reload_Attack < frames)
            Tvk1Insert.Gather(s.Gathering, s.Pos_univers, 1 - s.Reload_Attack / (float)frames, GlowSize, color);
    }

    private static void FireVolley(SBIRES_STRUCTURE s, in Volley volley, ref AttackMove move)
    {
        Tarvik1GameController.PlayExtra3D(s.Pos_univers, Tarvik1GameController.GCO.SAMPLE_laser2, 0.9f, -4096, false);
        foreach (var ball in volley.Balls)
            Tvk1Insert.insert_ball_sbire(s, s.sbire, ball.RotX, ball.RotY, volley.R, volley.G, volley.B, volley.Smokes, ball.Speed);
        s.Reload_Attack = volley.Reload;
        move.Flash = new Color(volley.R, volley.G, volley.B);
    }

    private static void FireLaser(SBIRES_STRUCTURE s, int laser, ref AttackMove move)
    {
        int frame = Tarvik1GameController.VblCounter_Display;
        // While a beam exists the minion neither reloads nor glows here. The masks let it turn on
        // every fourth frame with Difficulty_Fury set and on every eighth otherwise.
        if (s.Structure_Laser != null)
        {
            // The beam swings in steps, so that it can be dodged.
            move.Turns = (frame & (GV.Difficulty_Fury != 0 ? 3 : 7)) == 0;
            if ((frame & 1) != 0) move.Flash = LaserFlashes[laser];
        }
        else if (CanFire(s, in move))
        {
            Tvk1Insert.insert_laser_sbire(laser, s);
            s.Reload_Attack = (int)ShotReload;
        }
        else
        {
            GlowBeforeShot(s, in move, LaserGlow, LaserFlashes[laser]);
        }
    }

    private static void Rush(SBIRES_STRUCTURE s, ref AttackMove move)
    {
        int frame = Tarvik1GameController.VblCounter_Display;
        s.Objet_Collision_Offensive.Force = (uint)GV.Difficulty_Force;
        Tvk1Insert.ShineRoundHeros(s.Pos_univers, new Color(1, 0.3f, 0), 1);
        // One more contact is listed before the attack ends.
        if (s.Objet_Collision_Offensive.Flag_Collision != 0) s.Cpt_Attack = 0;
        // True once in 32 counts, at 7, 39, 71 and so on, so the cry repeats through a long rush
        // and sounds once more near its end. A contact has just set the count to 0, which keeps it
        // silent.
        if ((s.Cpt_Attack & 31) == 7)
            Tarvik1GameController.PlayExtra3D(
                s.Pos_univers, Tarvik1GameController.GCO.SAMPLE_banzai3, 0.9f, -(3800 + (GV.my_rand() & 255)), false);
        if ((frame & 3) == 0)
        {
            if (s.Type == GV.Sbire_HELICE) Tvk1Insert.insert_fumee_rgb(s.Pos_univers, default, 7, 0.3f, 0.1f, 0.5f, 0.1f, 0);
            else if (s.Type == GV.Sbire_TRIANGLE) Tvk1Insert.insert_fumee_rgb(s.Pos_univers, default, 3, 0.4f, 0.5f, 1, 1, 1);
            else Tvk1Insert.insert_fumee_rgb(s.Pos_univers, default, 3, 0.4f, 1, 0.8f, 0, 0);
        }
        // The propeller kind clears the flash on odd frames; the others leave it alone then, and
        // on even frames take turns between red and yellow, a cycle of four frames.
        if (s.Type == GV.Sbire_HELICE) move.Flash = (frame & 1) == 0 ? new Color(0.2f, 1, 0.2f) : null;
        else if ((frame & 1) == 0) move.Flash = (frame & 2) == 0 ? new Color(1, 0, 0) : new Color(1, 1, 0);
    }

    /// <summary>The mine's warning, ever faster, and its blast.</summary>
    private static void Tick(SBIRES_STRUCTURE s, ref AttackMove move)
    {
        int frame = Tarvik1GameController.VblCounter_Display;
        // These are bit masks for the frame counter: the ping comes every 32 frames from 150 up,
        // every 16 from 135 up, and every 8 below that.
        int rhythm = move.Distance < 135 ? 7 : move.Distance < 150 ? 15 : 31;
        if ((frame & rhythm) == 0)
            Tarvik1GameController.PlayExtra3D(s.Pos_univers, Tarvik1GameController.GCO.SAMPLE_ping, 0.9f, -2500, false);
        move.WantedSpeed = GV.The_Heros.speed * 0.001f;
        if ((frame & 3) == 0) move.Flash = new Color(1, 1, 0);
        Tvk1Insert.Gather(
            s.Gathering, s.Pos_univers, Math.Clamp((MineWakes - move.Distance) / (MineWakes - MineBursts), 0, 1), GlowSize,
            new Color(1, 1, 0));
        // The warning above also runs in the frame of the blast; everything below happens just
        // when the robot is nearer than 90.
        if (move.Distance >= MineBursts) return;
        Tvk1Insert.insert_explosion(s.Pos_univers, Tvk1Insert.ExplosionSprite, 0.6f, 0.6f, default, 1, 1, 1);
        Tarvik1GameController.PlayExtra3D(
            s.Pos_univers, Tarvik1GameController.GCO.SAMPLE_explode1, 1, -(2800 + (GV.my_rand() & 255)), false);
        foreach (var ball in MineBalls) Tvk1Insert.insert_ball_sbire(s, s.sbire, ball.RotX, ball.RotY, 1, 1, 0, 0, ball.Speed);
        // The caller has to take the mine away on this sign, or it would burst again in the next
        // frame with the robot still near.
        move.Vanishes = true;
    }

    /// <summary>Turns a moving part by and by.</summary>
    internal static void Tip(ref float angle, float toward) => angle = Tvk1Camera.compense_delta_angle(angle, toward, 0.125f);
}
