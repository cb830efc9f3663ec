/*
 * Runs the winged boss: its keyframe timings, part names and four attacks, with arrival and death
 * left to Tvk1Boss. Static methods forward to the one instance, Self, while the state of a fight
 * stays in the BOSS6_STRUCTURE passed along. Each step Attack tracks the robot, then compares the
 * animation key with fixed values to gather a charge, fire or throw. Two attacks depend on parts
 * that can break off, so they check that the part is still there. Key constants and Ranges belong
 * together: a key outside its attack's range is not reached.
 */
using System.Numerics;
using Tarvik.Engine;
using BOSS_STRUCTURE = Tarvik.Tvk1Insert.BOSS_STRUCTURE;
using BOSS6_STRUCTURE = Tarvik.Tvk1Insert.BOSS6_STRUCTURE;

namespace Tarvik;

/// <summary>The winged lord of the fortress, with a dragon for a shoulder.</summary>
public sealed class Tvk1Boss6 : Tvk1Boss
{
    /// <summary>
    /// Fire keys lie in the second attack's range, 200 to 300; feather keys lie in the fourth's,
    /// 400 to 500.
    /// </summary>
    private const float FirstFireKey = 219;
    private const float LastFireKey = 275;
    private const float FirstFeatherKey = 440;
    private const float LastFeatherKey = 482;

    private static readonly Color FeatherGlow = new(0, 1, 1);

    /// <summary>Where the lasers start around the weak point: hundredths, y down.</summary>
    public static readonly float[] boss6_laser = [-500, -500, 0, 500, -500, 0, 500, 500, 0, -500, 500, 0];

    public static readonly Tvk1Boss6 Self = new();

    protected override int Qui => 4;

    protected override Throat Voice => new(Game.RostivaCall, Game.RostivaGroan, Game.RostivaPain);

    protected override int GaugeScale => 24;

    protected override byte[] AnimationAsset => Game.Boss6_ani;

    /// <summary>
    /// The order follows the state numbers: rest, shock, four attacks, death, arrival, two turns,
    /// parade. Moving a range means moving the keys that lie in it, such as 168 for the lance in
    /// 110 to 190.
    /// </summary>
    protected override KeyRange[] Ranges { get; } =
    [
        new(10, 100, 10, 1, -30), new(510, 550, 550, 1, 0),
        new(110, 190, 190, 1, -5), new(200, 300, 300, 0.5f, -5), new(310, 380, 380, 1, -5), new(400, 500, 500, 1, -5),
        new(800, 910, 910, 0.2f, -12), new(670, 760, 760, 0.5f, 0),
        new(920, 980, 920, 1, -30), new(1000, 1060, 1000, 1, -30), new(560, 660, 660, 1, -6),
    ];

    protected override string[] BodyParts { get; } =
    [
        "DEFAULT06", "DEFAULT09", "DEFAULT13", "DEFAULT14", "DEFAULT11", "DEFAULT17", "DEFAULT18", "DEFAULT15",
        "DEFAULT03", "DEFAULT04", "DEFAULT05", "DEFAULT07", "DEFAULT08",
    ];

    /// <summary>
    /// DEFAULT10 is also the part the four lasers start from.
    /// </summary>
    protected override WeakPoint[] WeakPoints { get; } = [new("DEFAULT10", 1), new("DEFAULT", 1)];

    /// <summary>
    /// The wing parts DEFAULT14 and DEFAULT18 and the dragon head KAO1 drive attacks. Here
    /// DEFAULT18 and KAO1 are among the parts named, so their attacks must cope with the loss.
    /// </summary>
    protected override Breakage[] Breakages { get; } =
    [
        new(4, -1, "DEFAULT05", "DEFAULT04"),
        new(4, -1, "DEFAULT16", "DEFAULT17", "DEFAULT18", "DEFAULT15"),
        new(4, -1, "KAO1", "KAO2"),
    ];

    /// <summary>
    /// Inside the arrival range, 670 to 760; RattleKey and BurstKey are inside the death range, 800
    /// to 910.
    /// </summary>
    protected override float RoarKey => 730;

    protected override float RattleKey => 860;

    protected override float BurstKey => 888;

    public static void animation_boss6_static(GV.DATA_ANIME a) => Self.Animate(a, GV.ETAT_BOSS_STATIC);

    public static void animation_boss6_choc(GV.DATA_ANIME a) => Self.Animate(a, GV.ETAT_BOSS_CHOC);

    public static void animation_boss6_attack1(GV.DATA_ANIME a) => Self.Animate(a, GV.ETAT_BOSS_ATTACK1);

    public static void animation_boss6_attack2(GV.DATA_ANIME a) => Self.Animate(a, GV.ETAT_BOSS_ATTACK2);

    public static void animation_boss6_attack3(GV.DATA_ANIME a) => Self.Animate(a, GV.ETAT_BOSS_ATTACK3);

    public static void animation_boss6_attack4(GV.DATA_ANIME a) => Self.Animate(a, GV.ETAT_BOSS_ATTACK4);

    public static void animation_boss6_mort(GV.DATA_ANIME a) => Self.Animate(a, GV.ETAT_BOSS_MORT);

    public static void animation_boss6_arrive(GV.DATA_ANIME a) => Self.Animate(a, GV.ETAT_BOSS_ARRIVE);

    public static void animation_boss6_tourne_droite(GV.DATA_ANIME a) => Self.Animate(a, GV.ETAT_BOSS_TOURNE_DROITE);

    public static void animation_boss6_tourne_gauche(GV.DATA_ANIME a) => Self.Animate(a, GV.ETAT_BOSS_TOURNE_GAUCHE);

    public static void animation_boss6_parade(GV.DATA_ANIME a) => Self.Animate(a, GV.ETAT_BOSS_PARADE);

    public static void boss6_sound(Vector3 pos) => Stomp(pos);

    public static void boss6_cri(Vector3 pos, AudioClip sample, int channel) => Roar(pos, sample, channel);

    public static void set_boss6_attack(BOSS6_STRUCTURE b, int attack) => Self.SetAttack(b, attack);

    public static void choisi_boss6_attack(BOSS6_STRUCTURE b) => Self.ChooseAttack(b);

    public static void apply_broken_boss6(BOSS6_STRUCTURE b) => Self.BreakUp(b);

    /// <summary>
    /// Tvk1Insert.process_boss6 calls this for each step and takes true as the sign to destroy the
    /// object.
    /// </summary>
    public static bool process_boss6(BOSS6_STRUCTURE b) => Self.Process(b);

    protected override BOSS_STRUCTURE NewRecord() => new BOSS6_STRUCTURE();

    /// <summary>
    /// Needs the record made by NewRecord, or the cast throws. The indexes found here are what
    /// Attack uses in place of names.
    /// </summary>
    protected override void Equip(BOSS_STRUCTURE boss)
    {
        var b = (BOSS6_STRUCTURE)boss;
        b.ID_red = PartIndex(b, "DEFAULT10");
        b.ID_tete = PartIndex(b, "DEFAULT");
        b.ID_main_droite = PartIndex(b, "DEFAULT08");
        b.ID_tete_dragon = PartIndex(b, "KAO1");
        b.ID_aile_droite = PartIndex(b, "DEFAULT14");
        b.ID_aile_gauche = PartIndex(b, "DEFAULT18");
        // Four lasers, to match the four triples in boss6_laser; changing one count means changing
        // the other.
        for (int i = 0; i < 4; i++) AddLaser(b, 0, 1, 0, 0, 8);
    }

    /// <summary>
    /// Puffs start 20 units down the Z axis from the part, and no visibility test is made here.
    /// </summary>
    protected override void SmokeFrom(BOSS_STRUCTURE b, GV.OBJET_SKELETON part, Vector3 step) =>
        Puff(part.T.Position - new Vector3(0, 0, 20), step);

    /// <summary>
    /// This boss closes its level by putting the robot into a state of its own.
    /// </summary>
    protected override void EndOfLevel() => Tvk1Heros.choisi_etat_robot_introduction_tout_explose();

    protected override void Attack(BOSS_STRUCTURE boss, int attack, ref Pose pose)
    {
        var b = (BOSS6_STRUCTURE)boss;
        // Runs before the switch, so the attacks below read the pose after tracking.
        RoarAndTrack(b, ref pose);
        switch (attack)
        {
            case 0:
                // Worked out each step from the moving hand, so the charge and the four balls
                // start from the same point.
                var lance = Muzzle(b, b.ID_main_droite, new Vector3(42, -80.5f, 21));
                Gather(b, lance, 168, Color.White);
                if (!Passes(b, 168)) break;
                Launch(pose.Position, 1);
                BallCross(b, lance, 1, 1, 1);
                break;
            case 1:
                // Once the dragon head is gone the attack still plays, but without sound or flame.
                if (IsThere(b, b.ID_tete_dragon)) BreatheFire(b, pose.Position);
                break;
            case 2:
                // Lasers are turned towards their target before they are fired, so the shot uses
                // this step's aim.
                FollowWithLasers(b, Part(b, b.ID_red).Position);
                FireFourLasers(b, b.ID_red, boss6_laser, 0.01f);
                break;
            default:
                // Picks the throw being charged: at key 430 the glow gathers for 440, at key 450
                // it gathers for 482. That gives two volleys in one animation.
                float key = b.Anime.key_current < FirstFeatherKey ? FirstFeatherKey : LastFeatherKey;
                if (IsThere(b, b.ID_aile_droite)) Gather(b, Part(b, b.ID_aile_droite).Position, key, FeatherGlow, ThrowingSize);
                if (IsThere(b, b.ID_aile_gauche)) Gather(b, Part(b, b.ID_aile_gauche).Position, key, FeatherGlow, ThrowingSize);
                // Past this line only in the two steps where a throw key is reached.
                if (!Passes(b, FirstFeatherKey) && !Passes(b, LastFeatherKey)) break;
                Launch(pose.Position, 1);
                Flash(0.2f, 0, 0);
                ThrowFeather(b, b.ID_aile_droite);
                ThrowFeather(b, b.ID_aile_gauche);
                break;
        }
    }

    private static void BreatheFire(BOSS6_STRUCTURE b, Vector3 position)
    {
        Gather(b, Part(b, b.ID_tete_dragon).Position, FirstFireKey, new Color(1, 0.5f, 0.15f));
        // Plays once, as the first flame key is reached.
        if (Passes(b, FirstFireKey)) Tarvik1GameController.PlayExtra3D(position, Game.SAMPLE_drag2, 1, -400, false);
        float key = b.Anime.key_current;
        // Flames come on odd frames only. The window runs one key_speed past 275, so the flame is
        // carried down to nothing instead of stopping short.
        if ((Frame & 1) == 0 || key < FirstFireKey || key >= LastFireKey + b.Anime.key_speed) return;
        // Falls as the animation runs: 56 at key 219, 28 at 247, 0 at 275. The two scaled
        // arguments follow it, from 1680 and 140 down to 840 and 70 at the halfway key.
        float strength = LastFireKey - key;
        var dragon = Part(b, b.ID_tete_dragon);
        Tvk1Insert.insert_fire_dragon(
            dragon.Position, b.Objet_Collision_Defensive, dragon.Rotation, -1050, 0, 0, 30 * strength, 0.5f, 0.5f, 0.5f, 2.5f * strength);
    }

    private static void ThrowFeather(BOSS6_STRUCTURE b, int wing)
    {
        // Each wing is checked alone, so with one lost the other still throws.
        if (IsThere(b, wing)) Tvk1Insert.insert_ball_objet(Part(b, wing), b.Objet_Collision_Defensive, 0, 0, 0, 1, 1, 4000, 0.7f);
    }
}
