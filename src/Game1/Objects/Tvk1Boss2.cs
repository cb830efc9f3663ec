/*
 * Supplies the second boss's data and behaviour to the engine it inherits from Tvk1Boss. The
 * static entry points forward to the one instance, Self, and the state of a fight travels in the
 * BOSS2_STRUCTURE that NewRecord creates. Equip must have stored the part indexes and the four
 * lasers before Attack uses them. Attack throws from one hand, sends a line of explosions from the
 * other, or fires lasers from the head, each hand only while it is still attached. Die takes over
 * the position completely and moves the body along three fixed stretches tied to the animation
 * key.
 */
using System.Numerics;
using Tarvik.Engine;
using BOSS_STRUCTURE = Tarvik.Tvk1Insert.BOSS_STRUCTURE;
using BOSS2_STRUCTURE = Tarvik.Tvk1Insert.BOSS2_STRUCTURE;

namespace Tarvik;

/// <summary>The humanoid giant of the forest.</summary>
public sealed class Tvk1Boss2 : Tvk1Boss
{
    public static readonly Tvk1Boss2 Self = new();

    protected override int Qui => 1;

    protected override Throat Voice => new(Game.SunvaCall, Game.SunvaGroan, Game.SunvaPain);

    protected override int GaugeScale => 18;

    protected override byte[] AnimationAsset => Game.Boss2_ani;

    /// <summary>
    /// Keys used elsewhere must stay inside these rows: the throw at 233 in 200 to 280, the blow at
    /// 345 in 300 to 370, and the fall in Die from 760 to 840.
    /// </summary>
    protected override KeyRange[] Ranges { get; } =
    [
        new(10, 100, 10, 1, -30), new(600, 630, 630, 1, 0),
        new(200, 280, 280, 1, -5), new(300, 370, 370, 1, -5), new(400, 490, 490, 1, -5), new(500, 590, 590, 1, -5),
        new(760, 840, 840, 0.2f, -12), new(850, 1000, 1000, 0.5f, 0),
        new(1050, 1110, 1050, 1, -30), new(1150, 1210, 1150, 1, -30), new(640, 750, 750, 1, -6),
    ];

    protected override string[] BodyParts { get; } =
        ["KOSI", "MUNE", "MIKATA", "MIUDE", "MITE", "HIKATA", "HIUDE", "HITE", "MIMOMO", "MISUNE", "MIASHI", "HIMOMO", "HISUNE", "HIASHI"];

    protected override WeakPoint[] WeakPoints { get; } = [new("KAO", 1), new("RED", 1)];

    /// <summary>
    /// MITE and HITE are the hands Attack strikes and throws with, which is why it asks IsThere
    /// before using either.
    /// </summary>
    protected override Breakage[] Breakages { get; } = [new(4, -1), new(4, -1, "MIUDE", "MITE"), new(4, -1, "HITE")];

    protected override float RoarKey => 950;

    /// <summary>It groans to the end.</summary>
    protected override float RattleKey => 1260;

    /// <summary>
    /// Also the key at which Die passes from its second stretch to its third, so the two should
    /// move together.
    /// </summary>
    protected override float BurstKey => 820;

    public static void animation_boss2_static(GV.DATA_ANIME a) => Self.Animate(a, GV.ETAT_BOSS_STATIC);

    public static void animation_boss2_choc(GV.DATA_ANIME a) => Self.Animate(a, GV.ETAT_BOSS_CHOC);

    public static void animation_boss2_attack1(GV.DATA_ANIME a) => Self.Animate(a, GV.ETAT_BOSS_ATTACK1);

    public static void animation_boss2_attack2(GV.DATA_ANIME a) => Self.Animate(a, GV.ETAT_BOSS_ATTACK2);

    public static void animation_boss2_attack3(GV.DATA_ANIME a) => Self.Animate(a, GV.ETAT_BOSS_ATTACK3);

    public static void animation_boss2_attack4(GV.DATA_ANIME a) => Self.Animate(a, GV.ETAT_BOSS_ATTACK4);

    public static void animation_boss2_mort(GV.DATA_ANIME a) => Self.Animate(a, GV.ETAT_BOSS_MORT);

    public static void animation_boss2_arrive(GV.DATA_ANIME a) => Self.Animate(a, GV.ETAT_BOSS_ARRIVE);

    public static void animation_boss2_tourne_droite(GV.DATA_ANIME a) => Self.Animate(a, GV.ETAT_BOSS_TOURNE_DROITE);

    public static void animation_boss2_tourne_gauche(GV.DATA_ANIME a) => Self.Animate(a, GV.ETAT_BOSS_TOURNE_GAUCHE);

    public static void animation_boss2_parade(GV.DATA_ANIME a) => Self.Animate(a, GV.ETAT_BOSS_PARADE);

    public static void boss2_sound(Vector3 pos) => Stomp(pos);

    public static void boss2_cri(Vector3 pos, AudioClip sample, int channel) => Roar(pos, sample, channel);

    public static void set_boss2_attack(BOSS2_STRUCTURE b, int attack) => Self.SetAttack(b, attack);

    public static void choisi_boss2_attack(BOSS2_STRUCTURE b) => Self.ChooseAttack(b);

    public static void apply_broken_boss2(BOSS2_STRUCTURE b) => Self.BreakUp(b);

    public static bool process_boss2(BOSS2_STRUCTURE b) => Self.Process(b);

    protected override BOSS_STRUCTURE NewRecord() => new BOSS2_STRUCTURE();

    /// <summary>Between two points in hundredths, y down, while the key lies between two others.</summary>
    public static void boss2_interpole_pos(
        ref Vector3 pos, float x1, float y1, float z1, float x2, float y2, float z2, float key1, float key2, float key)
    {
        // Outside the span pos is left alone, so calls for neighbouring spans can be chained. Both
        // ends count as inside, and key2 must be greater than key1, or the division below has no
        // usable result.
        if (key < key1 || key > key2) return;
        var blend = Vector3.Lerp(new Vector3(x1, y1, z1), new Vector3(x2, y2, z2), MathF.Min((key - key1) / (key2 - key1), 1));
        // Turns hundredths into units and flips y: -4369 becomes a height of 43.69, and 7262
        // becomes -72.62.
        pos = blend * new Vector3(0.01f, -0.01f, 0.01f);
    }

    protected override void Equip(BOSS_STRUCTURE boss)
    {
        var b = (BOSS2_STRUCTURE)boss;
        b.ID_tete = PartIndex(b, "KAO");
        b.ID_maing = PartIndex(b, "HITE");
        b.ID_maind = PartIndex(b, "MITE");
        b.ID_red = PartIndex(b, "RED");
        // The order of the lasers matters: this one gets number 0 for attack 2, and the three from
        // the loop get 1 to 3 for the last attack.
        AddLaser(b, 1, 1, 0.5f, 0, 20);
        for (int i = 0; i < 3; i++) AddLaser(b, 0, 0, 1, 0.1f, 16);
    }

    /// <summary>
    /// The puff starts 20 units lower in z than the part's centre.
    /// </summary>
    protected override void SmokeFrom(BOSS_STRUCTURE b, GV.OBJET_SKELETON part, Vector3 step) =>
        Puff(part.T.Position - new Vector3(0, 0, 20), step);

    protected override void CastShadow(BOSS_STRUCTURE b, Vector3 position) =>
        Tvk1Insert.calcul_ombre(position, 70.96f, 70.96f, b.Shadow, 0.8f);

    /// <summary>The earth shakes while it gets up.</summary>
    protected override void Arrive(BOSS_STRUCTURE b, ref Pose pose)
    {
        // Shakes on one frame in eight for the whole arrival. The height is not touched here,
        // unlike the first boss, which is pushed up out of the ground.
        if ((Frame & 7) != 0) return;
        Tvk1Camera.Set_Camera_Choc_Force(500, 10);
        // The rumble is skipped when fewer than eight channels are free, so it can't take the last
        // ones from other sounds. Its volume argument varies from -800 to -1055.
        if (Tarvik1GameController.GetNbFreeAudioChannel() >= 8)
            Tarvik1GameController.PlayExtra3D(pose.Position, Game.SAMPLE_explode1, 1, -(800 + (GV.my_rand() & 255)), false);
        // Spreads the smoke evenly to both sides: a draw of 0 gives -81.92, and 0.5 gives the
        // middle.
        float x = 163.84f * GV.my_frand() - 81.92f;
        float sideways = 0.9f * GV.my_frand();
        float deep = 0.9f * GV.my_frand();
        Tvk1Insert.insert_fumee(
            pose.Position + new Vector3(x, -120, -60), new Vector3(sideways, 1.6f + 1.6f * GV.my_frand(), deep), 15, 4.2f, 0);
    }

    protected override void Attack(BOSS_STRUCTURE boss, int attack, ref Pose pose)
    {
        var b = (BOSS2_STRUCTURE)boss;
        // Comes before the switch, so it runs for all attacks, including those whose hand is gone
        // and which then do nothing more.
        RoarAndTrack(b, ref pose);
        switch (attack)
        {
            case 0:
                if (!IsThere(b, b.ID_maing)) break;
                // Called on the way to key 233 so that the glow builds up in the hand; the throw
                // itself waits for Passes at the same key. Both keys must stay equal.
                Gather(b, Part(b, b.ID_maing).Position, 233, new Color(1, 1, 0), ThrowingSize);
                if (!Passes(b, 233)) break;
                Launch(pose.Position, 1);
                Flash(0.2f, 0.2f, 0);
                Tvk1Insert.insert_ball_objet(Part(b, b.ID_maing), b.Objet_Collision_Defensive, 0, 0, 1, 1, 0, 3500, 0.7f);
                break;
            case 1:
                // Without the hand there is neither sound nor explosion, though the animation
                // still plays.
                if (!Passes(b, 345) || !IsThere(b, b.ID_maind)) break;
                Tarvik1GameController.PlayExtra3D(pose.Position, Game.SAMPLE_chocboss, 1, -(600 + (GV.my_rand() & 255)), false);
                Tvk1Insert.insert_ligne_explosion(Part(b, b.ID_maind).Position, b.Objet_Collision_Defensive, 8);
                break;
            default:
                // Attacks 2 and 3 share the aiming and differ only in the beams: one of width 6.4,
                // or three of 3.2.
                var mouth = Muzzle(b, b.ID_tete, new Vector3(0, 15.5f, 37));
                FollowWithLasers(b, mouth);
                // Caps the growth passed to the beams at 32, whatever the counter has reached.
                float growth = MathF.Min(b.Cptf, 32);
                if (attack == 2)
                {
                    FireLaser(b, 0, mouth, Trembling(b.Laser_Rot), growth, 0, 6.4f, false);
                    break;
                }
                // Trembling is called anew for each beam, but all three start from the same mouth
                // and the same Laser_Rot.
                for (int i = 1; i < 4; i++) FireLaser(b, i, mouth, Trembling(b.Laser_Rot), growth, 10, 3.2f, false);
                break;
        }
    }

    /// <summary>Down on its knees, then backwards into the ground.</summary>
    protected override void Die(BOSS_STRUCTURE b, ref Pose pose)
    {
        float key = b.Anime.key_current;
        // The three stretches must stay in this order and share their end keys. At 805 the first
        // two both write, and the later one wins, with the same height of 17.41, so nothing jumps.
        // The height goes from 43.69 to 17.41, -29.78 and -72.62, while z grows from about 10254
        // to 10332. These are absolute positions, so wherever the boss stood before is
        // overwritten.
        boss2_interpole_pos(ref pose.Position, 69, -4369, 1025386, 68, -1741, 1025385, 760, 805, key);
        boss2_interpole_pos(ref pose.Position, 69, -1741, 1025386, 68, 2978, 1030198, 805, 820, key);
        boss2_interpole_pos(ref pose.Position, 68, 2978, 1030198, 68, 7262, 1033215, 820, 840, key);
    }
}
