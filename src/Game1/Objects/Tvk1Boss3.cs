/*
 * Supplies the third boss's data and behaviour to the engine it inherits from Tvk1Boss. The static
 * entry points forward to the one instance, Self, and the state of a fight travels in the
 * BOSS3_STRUCTURE that NewRecord creates. Equip must have stored the part indexes and the four
 * lasers before Attack uses them. Attack throws from either claw through ThrowClaw, sprays four
 * balls from the tail through SprayFromTail, or fires the four lasers from the body. Arrival and
 * death have no override here and are left to the base class.
 */
using System.Numerics;
using Tarvik.Engine;
using BOSS_STRUCTURE = Tarvik.Tvk1Insert.BOSS_STRUCTURE;
using BOSS3_STRUCTURE = Tarvik.Tvk1Insert.BOSS3_STRUCTURE;

namespace Tarvik;

/// <summary>The scorpion of the sanctuary.</summary>
public sealed class Tvk1Boss3 : Tvk1Boss
{
    /// <summary>Where the lasers start in the body's frame: eighths of hundredths, y down.</summary>
    public static readonly float[] boss3_laser = [-233, 527, 805, 233, 527, 805, -125, 651, 805, 125, 651, 805];

    public static readonly Tvk1Boss3 Self = new();

    protected override int Qui => 2;

    protected override Throat Voice => new(Game.GrelmotCall, Game.GrelmotGroan, Game.GrelmotPain);

    protected override int GaugeScale => 18;

    protected override byte[] AnimationAsset => Game.Boss3_ani;

    /// <summary>
    /// Keys used elsewhere must stay inside these rows: the claws throw at 218 in 200 to 240 and at
    /// 268 in 250 to 290, and the tail sprays at 354 in 300 to 360.
    /// </summary>
    protected override KeyRange[] Ranges { get; } =
    [
        new(50, 150, 50, 1, -30), new(650, 680, 680, 1, 0),
        new(200, 240, 240, 1, -5), new(250, 290, 290, 1, -5), new(300, 360, 360, 1, -5), new(400, 470, 470, 1, -5),
        new(800, 860, 860, 0.2f, -12), new(1000, 1080, 1080, 0.5f, 0),
        new(1150, 1180, 1150, 1, -30), new(1100, 1130, 1100, 1, -30), new(550, 640, 640, 1, -6),
    ];

    protected override string[] BodyParts { get; } =
    [
        "BODDY00", "SIPPO01", "SIPPO02", "SIPPO03", "SIPPO04", "SIPPO05", "SIPPO06", "SIPPO07", "SIPPO08", "SIPPO09",
        "LARM01A", "LARM01B", "LARM01C", "RARM01A", "RARM01B", "RARM01C",
    ];

    /// <summary>
    /// The order counts, because Breakages refers to SIPPO11 by its index here, 1.
    /// </summary>
    protected override WeakPoint[] WeakPoints { get; } = [new("RED", 1), new("SIPPO11", 1.5f)];

    protected override Breakage[] Breakages { get; } =
    [
        new(4, -1, "LARM02B", "LARM02C"),
        new(4, -1, "RARM03B", "RARM03C"),
        new(4, -1, "LARM01B", "LARM01C"),

        // With the tail goes its target: a missile on its way there must not circle for ever.
        new(4, 1, "SIPPO06", "SIPPO07", "SIPPO08", "SIPPO09", "SIPPO10", "SIPPO11"),
    ];

    /// <summary>
    /// Lies in the arrival row, 1000 to 1080.
    /// </summary>
    protected override float RoarKey => 1050;

    protected override float RattleKey => 860;

    /// <summary>
    /// Comes shortly before the dying row ends at 860, where RattleKey lies.
    /// </summary>
    protected override float BurstKey => 855;

    public static void animation_boss3_static(GV.DATA_ANIME a) => Self.Animate(a, GV.ETAT_BOSS_STATIC);

    public static void animation_boss3_choc(GV.DATA_ANIME a) => Self.Animate(a, GV.ETAT_BOSS_CHOC);

    public static void animation_boss3_attack1(GV.DATA_ANIME a) => Self.Animate(a, GV.ETAT_BOSS_ATTACK1);

    public static void animation_boss3_attack2(GV.DATA_ANIME a) => Self.Animate(a, GV.ETAT_BOSS_ATTACK2);

    public static void animation_boss3_attack3(GV.DATA_ANIME a) => Self.Animate(a, GV.ETAT_BOSS_ATTACK3);

    public static void animation_boss3_attack4(GV.DATA_ANIME a) => Self.Animate(a, GV.ETAT_BOSS_ATTACK4);

    public static void animation_boss3_mort(GV.DATA_ANIME a) => Self.Animate(a, GV.ETAT_BOSS_MORT);

    public static void animation_boss3_arrive(GV.DATA_ANIME a) => Self.Animate(a, GV.ETAT_BOSS_ARRIVE);

    public static void animation_boss3_tourne_droite(GV.DATA_ANIME a) => Self.Animate(a, GV.ETAT_BOSS_TOURNE_DROITE);

    public static void animation_boss3_tourne_gauche(GV.DATA_ANIME a) => Self.Animate(a, GV.ETAT_BOSS_TOURNE_GAUCHE);

    public static void animation_boss3_parade(GV.DATA_ANIME a) => Self.Animate(a, GV.ETAT_BOSS_PARADE);

    public static void boss3_sound(Vector3 pos) => Stomp(pos);

    public static void boss3_cri(Vector3 pos, AudioClip sample, int channel) => Roar(pos, sample, channel);

    public static void set_boss3_attack(BOSS3_STRUCTURE b, int attack) => Self.SetAttack(b, attack);

    public static void choisi_boss3_attack(BOSS3_STRUCTURE b) => Self.ChooseAttack(b);

    public static void apply_broken_boss3(BOSS3_STRUCTURE b) => Self.BreakUp(b);

    public static bool process_boss3(BOSS3_STRUCTURE b) => Self.Process(b);

    protected override BOSS_STRUCTURE NewRecord() => new BOSS3_STRUCTURE();

    protected override void Equip(BOSS_STRUCTURE boss)
    {
        var b = (BOSS3_STRUCTURE)boss;
        // These names must match the model's parts exactly. LARM01C and SIPPO11 also appear in
        // Breakages, and Attack learns through these indexes whether they are still there.
        b.ID_pince_gauche = PartIndex(b, "LARM01C");
        b.ID_pince_droite = PartIndex(b, "RARM01C");
        b.ID_queue = PartIndex(b, "SIPPO11");
        b.ID_red = PartIndex(b, "RED");
        b.ID_body = PartIndex(b, "BODDY00");
        // One laser for each group of three numbers in boss3_laser; adding a starting point means
        // adding a laser too.
        for (int i = 0; i < 4; i++) AddLaser(b, 0, 1, 0.5f, 0, 8);
    }

    protected override void SmokeFrom(BOSS_STRUCTURE b, GV.OBJET_SKELETON part, Vector3 step) =>
        Puff(part.T.Position - new Vector3(0, 0, 20), step);

    protected override void CastShadow(BOSS_STRUCTURE b, Vector3 position) => Tvk1Insert.calcul_ombre(position, 200, 200, b.Shadow, 1);

    protected override void Attack(BOSS_STRUCTURE boss, int attack, ref Pose pose)
    {
        var b = (BOSS3_STRUCTURE)boss;
        // Comes before the switch, so the roar and the tracking go on even when the claw or tail
        // an attack needs is gone.
        RoarAndTrack(b, ref pose);
        switch (attack)
        {
            case 0:
                ThrowClaw(b, b.ID_pince_droite, 218, pose.Position);
                break;
            case 1:
                if (IsThere(b, b.ID_pince_gauche)) ThrowClaw(b, b.ID_pince_gauche, 268, pose.Position);
                break;
            case 2:
                // Returns before Gather as well, so no glow hangs where the tail used to be.
                if (!IsThere(b, b.ID_queue)) break;
                Gather(b, Part(b, b.ID_queue).Position, 354, new Color(0, 1, 0));
                if (Passes(b, 354)) SprayFromTail(b, pose.Position);
                break;
            default:
                // Aims from a point in the middle, between the left and right lasers. Its z of
                // 64.4 is the 805 of boss3_laser times the 0.08 passed below, so a change to the
                // table or the scale calls for a change here.
                FollowWithLasers(b, Muzzle(b, b.ID_body, new Vector3(0, -48, 64.4f)));
                FireFourLasers(b, b.ID_body, boss3_laser, 0.08f);
                break;
        }
    }

    /// <summary>
    /// Expects the claw to be attached; the caller checks that for the left one. The key is used
    /// both for the glow and for the throw, so the ball leaves just when the glow has finished
    /// gathering.
    /// </summary>
    private static void ThrowClaw(BOSS3_STRUCTURE b, int claw, float key, Vector3 position)
    {
        Gather(b, Part(b, claw).Position, key, new Color(1, 1, 0), ThrowingSize);
        if (!Passes(b, key)) return;
        Launch(position, 1);
        Flash(0.2f, 0.2f, 0);
        Tvk1Insert.insert_ball_objet(Part(b, claw), b.Objet_Collision_Defensive, 0, 0, 1, 1, 0, 3500, 0.7f);
    }

    private static void SprayFromTail(BOSS3_STRUCTURE b, Vector3 position)
    {
        Flash(0, 0.5f, 0);
        Launch(position, 0.9f);
        // Runs twice, with side at 1 and then -1, and sends two balls from each side of the tail.
        // Together they cover the four diagonals: (32, 32), (-32, 32), (32, -32) and (-32, -32).
        for (int side = 1; side >= -1; side -= 2)
        {
            // The two starting points lie 16.72 to either side of the tail's middle, in the tail's
            // own frame, so they turn with it.
            var from = Muzzle(b, b.ID_queue, new Vector3(16.72f * side, -12.48f, 0));
            Tvk1Insert.insert_ball_boss(from, b.Objet_Collision_Defensive, 32, 32 * side, 0, 1, 0);
            Tvk1Insert.insert_ball_boss(from, b.Objet_Collision_Defensive, -32, 32 * side, 0, 1, 0);
        }
    }
}
