/*
 * Runs the sea boss on top of the shared logic in Tvk1Boss: its keyframe timings, part names,
 * arrival and four attacks. This class gives its one instance, Self, nothing but fixed data; what
 * changes during a fight lives in the BOSS4_STRUCTURE handed to each call. Tvk1Insert enters
 * through the static process_boss4, which forwards to Self. The arrival and the attacks watch the
 * current animation key and act when it reaches set values, so those values and Ranges must be
 * changed together. Equip has to fill in the part indexes before an attack or the arrival can find
 * its parts.
 */
using System.Numerics;
using Tarvik.Engine;
using BOSS_STRUCTURE = Tarvik.Tvk1Insert.BOSS_STRUCTURE;
using BOSS4_STRUCTURE = Tarvik.Tvk1Insert.BOSS4_STRUCTURE;

namespace Tarvik;

/// <summary>The beast of the deep, wrapped in its own bubbles.</summary>
public sealed class Tvk1Boss4 : Tvk1Boss
{
    /// <summary>
    /// Height forced on the beast throughout its arrival, whatever height it was inserted at.
    /// </summary>
    private const float Depth = -617;
    /// <summary>
    /// Z where the arrival ends; it starts 1000 units further out.
    /// </summary>
    private const float Lair = 4696;
    /// <summary>
    /// The charge gathers up to this key, then the beam burns until LastBeamKey; both must stay
    /// inside the fourth attack's range, 400 to 490.
    /// </summary>
    private const float FirstBeamKey = 430;
    private const float LastBeamKey = 475;

    /// <summary>From here on the lantern needs no help to be seen.</summary>
    private const float LanternInSight = 380;

    private const float ShineSize = 28;

    public static readonly Tvk1Boss4 Self = new();

    protected override int Qui => 3;

    /// <summary>
    /// Built anew at each read, so the clips are looked up when needed and not when Self is
    /// created.
    /// </summary>
    protected override Throat Voice => new(Game.PawlenCall, Game.PawlenGroan, Game.PawlenPain);

    protected override int GaugeScale => 21;

    protected override byte[] AnimationAsset => Game.Boss4_ani;

    /// <summary>
    /// Indexed by the ETAT_BOSS constants, as Arrive does, so the order of entries matters. The
    /// keys tested in Attack must lie in the matching range: 137 in 100 to 190, 228 in 200 to 280,
    /// 345 in 300 to 380.
    /// </summary>
    protected override KeyRange[] Ranges { get; } =
    [
        new(10, 80, 10, 1, -30), new(650, 680, 680, 1, 0),
        new(100, 190, 190, 1, -5), new(200, 280, 280, 1, -5), new(300, 380, 380, 0.75f, -5), new(400, 490, 490, 1, -5),
        new(700, 790, 790, 0.2f, -12), new(830, 980, 980, 0.25f, 0),
        new(1000, 1050, 1000, 1, -30), new(1060, 1110, 1060, 1, -30), new(500, 610, 610, 1, -6),
    ];

    protected override string[] BodyParts { get; } = ["DEFAULT13", "DEFAULT05", "DEFAULT07", "DEFAULT01"];

    protected override float BodyScale => 0.5f;

    /// <summary>Small parts, large targets.</summary>
    protected override WeakPoint[] WeakPoints { get; } = [new("DEFAULT03", 7), new("DEFAULT09", 7), new("DEFAULT08", 7)];

    /// <summary>
    /// DEFAULT02, in the last entry, is the part the third attack throws from, which is why that
    /// attack asks IsThere first.
    /// </summary>
    protected override Breakage[] Breakages { get; } =
    [
        new(4, -1),
        new(4, -1, "DEFAULT06", "DEFAULT07"),
        new(4, -1, "DEFAULT14"),
        new(4, -1, "DEFAULT04", "DEFAULT05"),
        new(4, -1, "DEFAULT02"),
    ];

    /// <summary>
    /// Lies in the arrival range, 830 to 980, six keys before the Wallop at 970.
    /// </summary>
    protected override float RoarKey => 964;

    /// <summary>
    /// Lies in the death range, 700 to 790, five keys ahead of BurstKey.
    /// </summary>
    protected override float RattleKey => 775;

    protected override float BurstKey => 780;

    protected override float DeathBrightness => 0.3f;

    public static void animation_boss4_static(GV.DATA_ANIME a) => Self.Animate(a, GV.ETAT_BOSS_STATIC);

    public static void animation_boss4_choc(GV.DATA_ANIME a) => Self.Animate(a, GV.ETAT_BOSS_CHOC);

    public static void animation_boss4_attack1(GV.DATA_ANIME a) => Self.Animate(a, GV.ETAT_BOSS_ATTACK1);

    public static void animation_boss4_attack2(GV.DATA_ANIME a) => Self.Animate(a, GV.ETAT_BOSS_ATTACK2);

    public static void animation_boss4_attack3(GV.DATA_ANIME a) => Self.Animate(a, GV.ETAT_BOSS_ATTACK3);

    public static void animation_boss4_attack4(GV.DATA_ANIME a) => Self.Animate(a, GV.ETAT_BOSS_ATTACK4);

    public static void animation_boss4_mort(GV.DATA_ANIME a) => Self.Animate(a, GV.ETAT_BOSS_MORT);

    public static void animation_boss4_arrive(GV.DATA_ANIME a) => Self.Animate(a, GV.ETAT_BOSS_ARRIVE);

    public static void animation_boss4_tourne_droite(GV.DATA_ANIME a) => Self.Animate(a, GV.ETAT_BOSS_TOURNE_DROITE);

    public static void animation_boss4_tourne_gauche(GV.DATA_ANIME a) => Self.Animate(a, GV.ETAT_BOSS_TOURNE_GAUCHE);

    public static void animation_boss4_parade(GV.DATA_ANIME a) => Self.Animate(a, GV.ETAT_BOSS_PARADE);

    public static void boss4_sound(Vector3 pos) => Stomp(pos);

    public static void boss4_cri(Vector3 pos, AudioClip sample, int channel) => Roar(pos, sample, channel);

    public static void set_boss4_attack(BOSS4_STRUCTURE b, int attack) => Self.SetAttack(b, attack);

    public static void choisi_boss4_attack(BOSS4_STRUCTURE b) => Self.ChooseAttack(b);

    public static void apply_broken_boss4(BOSS4_STRUCTURE b) => Self.BreakUp(b);

    /// <summary>
    /// True means the boss is over: Tvk1Insert.ProcessBoss copies the result into the object's
    /// destroy flag.
    /// </summary>
    public static bool process_boss4(BOSS4_STRUCTURE b) => Self.Process(b);

    /// <summary>
    /// Must be this type, because Equip, Arrive and Attack cast the record back to it and would
    /// throw on another.
    /// </summary>
    protected override BOSS_STRUCTURE NewRecord() => new BOSS4_STRUCTURE();

    /// <summary>
    /// Turns part names into indexes once, so the attacks need no search by name. The one AddLaser
    /// call makes laser 0, the number FireBeam passes.
    /// </summary>
    protected override void Equip(BOSS_STRUCTURE boss)
    {
        var b = (BOSS4_STRUCTURE)boss;
        b.ID_red = PartIndex(b, "DEFAULT03");
        b.ID_eye_gauche = PartIndex(b, "DEFAULT08");
        b.ID_eye_droite = PartIndex(b, "DEFAULT09");
        b.ID_bouche = PartIndex(b, "DEFAULT01");
        b.ID_queue1 = PartIndex(b, "DEFAULT17");
        b.ID_queue2 = PartIndex(b, "DEFAULT02");
        AddLaser(b, 1, 0, 1, 0, 8);
    }

    protected override void SmokeFrom(BOSS_STRUCTURE b, GV.OBJET_SKELETON part, Vector3 step)
    {
        // A part that is no longer shown gives no smoke.
        if (b.script.GetLocalVisibility(part.Name)) Puff(part.T.Position, step);
    }

    protected override void Breathe(BOSS_STRUCTURE b)
    {
        // One bubble every fourth frame; Die doubles that rate.
        if ((Frame & 3) == 0) BubbleSomewhere(b);
    }

    /// <summary>
    /// The remainder keeps the index below Nb_O, which must not be zero or the division throws.
    /// </summary>
    private static void BubbleSomewhere(BOSS_STRUCTURE b) => BubbleAt(Part(b, GV.my_rand() % b.Nb_O).Position);

    private static void BubbleAt(Vector3 pos) => Tvk1Insert.insert_bubble(pos, 0, 0.5f + GV.my_frand(), 0, 20, 0.5f);

    /// <summary>A stomp that stirs up the water.</summary>
    private static void Wallop(BOSS_STRUCTURE b, Vector3 position, float force)
    {
        Stomp(position);
        Tvk1Camera.Set_Camera_Choc_Force(force, 10);
        // Each bubble draws its own part, so they scatter over the body and one part may get
        // several.
        for (int i = 0; i < 20; i++) BubbleSomewhere(b);
    }

    /// <summary>Out of the dark, swaying, a thousand units along the sea floor.</summary>
    protected override void Arrive(BOSS_STRUCTURE b, ref Pose pose)
    {
        // Tried every 32nd frame; 65 of the 256 possible values pass, about one try in four.
        if ((Frame & 31) == 0 && (GV.my_rand() & 255) >= 191) Roar(pose.Position, Game.SAMPLE_drag1, b.Boss_Channel);
        var range = Ranges[GV.ETAT_BOSS_ARRIVE];
        pose.Position.Y = Depth;
        // Distance follows the animation key, not a speed: key 830 gives Z 5696, key 905 gives
        // 5196 and key 980 gives 4696. The clamp stops it from overshooting the lair.
        pose.Position.Z = Lair + 1000 * Math.Clamp((range.End - b.Anime.key_current) / (range.End - range.Start), 0, 1);
        Breathe(b);
        ShineFromAfar((BOSS4_STRUCTURE)b);
        // Swings up to 22 degrees either side of 180.
        pose.Angles.Y = 180 + 22 * GV.my_sin((uint)(16 * b.Cpt));
        if (Passes(b, 970)) Wallop(b, pose.Position, 2000);
    }

    /// <summary>The water swallows the beast itself until it is near, but not the light of its lantern.</summary>
    private static void ShineFromAfar(BOSS4_STRUCTURE b)
    {
        var shine = b.Lantern;
        shine.pos_univers = Part(b, b.ID_red).Position;
        float depth = Tvk1Camera.GetPos_relative(shine.pos_univers).Z;
        // Fades with nearness: nothing at depth 380 or less, half at 530, full from 680 on. The
        // sine makes it flicker between 0.7 and 1 of that value.
        float strength = Math.Clamp((depth - LanternInSight) / 300, 0, 1) * (0.85f + 0.15f * GV.my_sin((uint)(48 * b.Cpt)));
        shine.scale = new Vector3(ShineSize, ShineSize, 1);
        shine.color = new Color(0.25f * strength, strength, 0.45f * strength);
        shine.n = (int)EnumSprite.SPRtarvik1.SPR_LIGHT;
        Tvk1Insert.DirectSprite(shine, AdditiveLayer);
    }

    protected override void Attack(BOSS_STRUCTURE boss, int attack, ref Pose pose)
    {
        var b = (BOSS4_STRUCTURE)boss;
        RoarAndTrack(b, ref pose);
        switch (attack)
        {
            case 0:
                // Passes picks out the step in which the key is reached, so the blast line is
                // fired once and not on each step after it.
                if (!Passes(b, 137)) break;
                Tarvik1GameController.PlayExtra3D(pose.Position, Game.SAMPLE_chocboss, 1, -(600 + (GV.my_rand() & 255)), false);
                Tvk1Insert.insert_ligne_explosion(Part(b, b.ID_bouche).Position, b.Objet_Collision_Defensive, 8);
                break;
            case 1:
                Gather(b, Part(b, b.ID_bouche).Position, 228, new Color(1, 0.3f, 1));
                if (Passes(b, 228))
                {
                    Launch(pose.Position, 1);
                    BallCross(b, Part(b, b.ID_bouche).Position, 1, 0, 1);
                }
                // The body lands at the end of the animation, with less than half the shake of the
                // arrival.
                if (HasEnded(b)) Wallop(b, pose.Position, 900);
                break;
            case 2:
                // Without this part there is neither charge nor shot, though the animation and
                // tracking go on.
                if (!IsThere(b, b.ID_queue2)) break;
                Gather(b, Part(b, b.ID_queue2).Position, 345, new Color(0.3f, 0.5f, 1), ThrowingSize);
                if (!Passes(b, 345)) break;
                Launch(pose.Position, 1);
                Flash(0, 0, 0.2f);
                Tvk1Insert.insert_ball_objet(Part(b, b.ID_queue2), b.Objet_Collision_Defensive, 0, 0, 0, 0, 0.5f, 4000, 0.7f);
                break;
            default:
                Gather(b, Part(b, b.ID_bouche).Position, FirstBeamKey, new Color(0, 1, 0));
                // The upper bound is exclusive: at key 475 the beam is no longer fired.
                if (b.Anime.key_current is >= FirstBeamKey and < LastBeamKey) FireBeam(b);
                break;
        }
    }

    /// <summary>It aims once, and holds on to it.</summary>
    private static void FireBeam(BOSS4_STRUCTURE b)
    {
        var mouth = Part(b, b.ID_bouche).Position;
        // Aims only while Cpt is 0. The next line raises it at once, so Laser_Rot stays fixed and
        // the player can step out of the line; Cpt must be 0 again before another beam.
        if (b.Cpt == 0) Tvk1Camera.calcul_angle_alignement_vector_2_angles(mouth, HerosPosition, ref b.Laser_Rot, 0.02f);
        if (b.Cpt <= 31) b.Cpt += 2;
        // Grows the value handed to FireLaser, faster on higher difficulty. The test comes before
        // the addition, so it can end just above 32: with a factor of 1.5 it climbs by 3 and stops
        // at 33.
        if (b.Cptf < 32) b.Cptf += 2 * GV.Difficulty_Speed_Boss;
        // Jitter of -7 to 8 steps of 360/4096 degree, about -0.6 to 0.7 degrees. It is added to a
        // copy, so the stored aim does not wander.
        float x = ((GV.my_rand() & 15) - 7) * 360 / 4096f;
        float y = ((GV.my_rand() & 15) - 7) * 360 / 4096f;
        BubbleAt(FireLaser(b, 0, mouth, b.Laser_Rot + new Vector3(x, y, 0), b.Cptf, 0, 12.8f, true));
    }

    protected override void Die(BOSS_STRUCTURE b, ref Pose pose)
    {
        if ((Frame & 1) == 0) BubbleSomewhere(b);
    }
}
