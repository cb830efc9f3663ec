/*
 * Supplies the first boss's data and behaviour to the engine it inherits from Tvk1Boss, along with
 * static helpers for torn-off parts that are written for use by other bosses too. The static entry
 * points forward to the one instance, Self, while the state of a fight lives in the
 * BOSS1_STRUCTURE passed along. NewRecord makes that record and Equip stores the part indexes and
 * the laser, which must be in place before Idle, PrepareAttack or Attack runs. Timing hangs on the
 * animation key: the overrides compare it with fixed keys to place a volley, a flame or a stomp.
 */
using System.Numerics;
using Tarvik.Engine;
using BOSS_STRUCTURE = Tarvik.Tvk1Insert.BOSS_STRUCTURE;
using BOSS1_STRUCTURE = Tarvik.Tvk1Insert.BOSS1_STRUCTURE;
using BROKEN_STRUCTURE = Tarvik.Tvk1Insert.BROKEN_STRUCTURE;

namespace Tarvik;

/// <summary>The two-headed giant that rises out of the city's ground.</summary>
public sealed class Tvk1Boss1 : Tvk1Boss
{
    private const float Ground = 35;
    private const float UpKey = 1370;

    public static readonly Tvk1Boss1 Self = new();

    protected override int Qui => 0;

    protected override Throat Voice => new(Game.VelkaranCall, Game.VelkaranGroan, Game.VelkaranPain);

    protected override int GaugeScale => 12;

    protected override byte[] AnimationAsset => Game.Boss1_ani;

    /// <summary>
    /// The row order has to agree with the GV.ETAT_BOSS_* values, because Arrive picks its row with
    /// one of them. The keys written into the code must stay inside their rows: attack 0 fires at
    /// 554 in 500 to 600, attack 1 at 736 in 700 to 800, and the flames of attack 2 run from 947 to
    /// 1005 in 900 to 1070.
    /// </summary>
    protected override KeyRange[] Ranges { get; } =
    [
        new(50, 200, 50, 1, -30), new(300, 320, 320, 1, 0),
        new(500, 600, 600, 1, -5), new(700, 800, 800, 1, -5), new(900, 1070, 1070, 1, -5), new(1100, 1180, 1180, 1, -5),
        new(1200, 1275, 1275, 0.2f, -12), new(1300, 1400, 1400, 0.25f, 0),
        new(1410, 1460, 1410, 1, -30), new(1470, 1520, 1470, 1, -30), new(1530, 1690, 1690, 1, -6),
    ];

    protected override string[] BodyParts { get; } =
        ["_BODY00", "_BODY01", "L01", "L02", "L03", "L04", "L05", "L06", "L07", "R01", "R02", "R03", "R04", "R05", "R06", "R07", "LHAND01", "RHAND01"];

    protected override WeakPoint[] WeakPoints { get; } = [new("RED", 1), new("LHEAD01", 1), new("RHEAD01", 1)];

    /// <summary>
    /// The second number is the index in WeakPoints of a target that goes with the parts, or -1 if
    /// none of them is a target. RHEAD01 is entry 2 there, so reordering WeakPoints means changing
    /// this too.
    /// </summary>
    protected override Breakage[] Breakages { get; } =
    [
        new(2, -1, "RHAND02", "RHAND03", "RFINGER01", "RFINGER02", "RFINGER03", "RFINGER04"),
        new(2, -1, "LHAND03", "LFINGER01", "LFINGER02", "LFINGER03", "LFINGER04"),
        new(2.5f, 2, "R07", "RHEAD01", "RHEAD02"),
    ];

    /// <summary>
    /// Lies in the arrival row, 1300 to 1400, before the closing stomp at 1400.
    /// </summary>
    protected override float RoarKey => 1350;

    protected override float RattleKey => 1260;

    protected override float BurstKey => 1260;

    // ---------- shared by all bosses ----------

    /// <summary>Lets the stump of a torn-off part crackle.</summary>
    public static void insert_broken_boss_arc(BROKEN_STRUCTURE b, SceneObject source, float scale)
    {
        // The old count is the new slot, shared by Arc, Parent_Arc and Sprite, so all three need
        // room for it. The slots are filled from 0 without gaps, which lets
        // process_broken_boss_arc walk them up to Nb_Arc.
        int i = b.Nb_Arc++;
        b.Arc[i] = Tvk1ArcElectric.request_arc_electrique(3, 0, 0.2f, 0.5f, 1);
        b.Parent_Arc[i] = source;
        var glow = b.Sprite[i];
        glow.scale = new Vector3(scale, scale, 1);
        glow.color = new Color(0.6f, 0.8f, 1);
        glow.n = 48;
        // Keeps the base size apart from glow.scale, which is overwritten whenever the arcs are
        // processed.
        glow.s = scale;
    }

    public static void process_broken_boss_arc(BROKEN_STRUCTURE b, float scale)
    {
        for (int i = 0; i < b.Nb_Arc; i++)
        {
            var arc = b.Arc[i]!;
            var stump = b.Parent_Arc[i]!;
            float x = 180 * GV.my_frand();
            arc.q = Maths.Euler(x, 180 * GV.my_frand(), 0) * stump.Rotation;
            // The last argument varies with the random draw: a draw of 0.5 and a scale of 1 give
            // 0.01 * 1500 = 15.
            Tvk1ArcElectric.set_key_arc_electrique(arc, 2, 0, 0, scale * 0.01f * (1000 * GV.my_frand() + 1000));
            Tvk1ArcElectric.update_arc_electrique(arc, stump.Position, 3, scale * 1.4f);
            Tvk1ArcElectric.record_arc_electrique(arc);
            var glow = b.Sprite[i];
            // Flickers from the stored base size, not from the last scale, so the glow can't
            // shrink away over time. A draw of 0.5 gives 0.6 of the base.
            float size = glow.s * (0.8f * GV.my_frand() + 0.2f);
            glow.pos_univers = stump.Position;
            glow.scale = new Vector3(size, size, 1);
            Tvk1Insert.DirectSprite(glow, 1);
        }
    }

    /// <summary>Tears a part off: it falls as a wreck, and its place is empty.</summary>
    public static void boss_perds(Tvk1FlatColorShader script, GV.OBJET_COLLISION col, SceneObject o)
    {
        script.SetFlat(-1, -1, -1);
        Tvk1Insert.insert_objet_explose_boss(o);
        // Shader and collision list both find the part by its name, so o.Name must be the name it
        // was registered under. Without the removal below, the hidden part would stay in the
        // collision list.
        script.SetLocalVisibility(o.Name, false);
        Tvk1Collisio.remove_objet_collision(col, o.Name);
    }

    // ---------- its own ----------

    public static void animation_boss1_static(GV.DATA_ANIME a) => Self.Animate(a, GV.ETAT_BOSS_STATIC);

    public static void animation_boss1_choc(GV.DATA_ANIME a) => Self.Animate(a, GV.ETAT_BOSS_CHOC);

    public static void animation_boss1_attack1(GV.DATA_ANIME a) => Self.Animate(a, GV.ETAT_BOSS_ATTACK1);

    public static void animation_boss1_attack2(GV.DATA_ANIME a) => Self.Animate(a, GV.ETAT_BOSS_ATTACK2);

    public static void animation_boss1_attack3(GV.DATA_ANIME a) => Self.Animate(a, GV.ETAT_BOSS_ATTACK3);

    public static void animation_boss1_attack4(GV.DATA_ANIME a) => Self.Animate(a, GV.ETAT_BOSS_ATTACK4);

    public static void animation_boss1_mort(GV.DATA_ANIME a) => Self.Animate(a, GV.ETAT_BOSS_MORT);

    public static void animation_boss1_arrive(GV.DATA_ANIME a) => Self.Animate(a, GV.ETAT_BOSS_ARRIVE);

    public static void animation_boss1_tourne_droite(GV.DATA_ANIME a) => Self.Animate(a, GV.ETAT_BOSS_TOURNE_DROITE);

    public static void animation_boss1_tourne_gauche(GV.DATA_ANIME a) => Self.Animate(a, GV.ETAT_BOSS_TOURNE_GAUCHE);

    public static void animation_boss1_parade(GV.DATA_ANIME a) => Self.Animate(a, GV.ETAT_BOSS_PARADE);

    public static void boss1_sound(Vector3 pos) => Stomp(pos);

    public static void boss1_cri(Vector3 pos, AudioClip sample, int channel) => Roar(pos, sample, channel);

    public static void set_boss1_attack(BOSS1_STRUCTURE b, int attack) => Self.SetAttack(b, attack);

    public static void choisi_boss1_attack(BOSS1_STRUCTURE b) => Self.ChooseAttack(b);

    public static void apply_broken_boss1(BOSS1_STRUCTURE b) => Self.BreakUp(b);

    public static bool process_boss1(BOSS1_STRUCTURE b) => Self.Process(b);

    protected override BOSS_STRUCTURE NewRecord() => new BOSS1_STRUCTURE();

    /// <summary>
    /// The cast holds because NewRecord makes this very type. The part names are resolved once
    /// here, and later code uses only the indexes; the single laser becomes number 0, the one
    /// Attack fires.
    /// </summary>
    protected override void Equip(BOSS_STRUCTURE boss)
    {
        var b = (BOSS1_STRUCTURE)boss;
        b.ID_red = PartIndex(b, "RED");
        b.ID_lhead01 = PartIndex(b, "LHEAD01");
        b.ID_rhead01 = PartIndex(b, "RHEAD01");
        AddLaser(b, 1, 1, 0, 0, 16);
    }

    /// <summary>Up through the ground, in dust and thunder.</summary>
    protected override void Arrive(BOSS_STRUCTURE b, ref Pose pose)
    {
        // Runs from 1 at the start of the row to 0 at UpKey and is held at 0 after that. With a
        // start of 1300, key 1335 gives 0.5 and a height of 35 - 142.5 = -107.5; from 1370 on the
        // giant stands at 35.
        float buried = MathF.Max(0, (UpKey - b.Anime.key_current) / (UpKey - Ranges[GV.ETAT_BOSS_ARRIVE].Start));
        pose.Position.Y = Ground - 285 * buried;
        // Shakes and smokes on one frame in eight, and stops once the giant is fully up.
        if ((Frame & 7) == 0 && buried > 0)
        {
            Tvk1Camera.Set_Camera_Choc_Force(500, 10);
            if (Tarvik1GameController.GetNbFreeAudioChannel() >= 8)
                Tarvik1GameController.PlayExtra3D(pose.Position, Game.SAMPLE_explode1, 1, -(800 + (GV.my_rand() & 255)), false);
            float x = 100 * GV.my_frand() - 50;
            float sideways = 0.9f * GV.my_frand();
            float deep = 0.9f * GV.my_frand();
            // The dust has a fixed height of 10, since the giant's own position is still below the
            // ground at this time.
            var dust = new Vector3(pose.Position.X + x, 10, pose.Position.Z - 15);
            Tvk1Insert.insert_fumee(dust, new Vector3(sideways, 0.8f + 0.8f * GV.my_frand(), deep), 15, 3.2f, 0);
        }
        if (!Passes(b, 1400)) return;
        Stomp(pose.Position);
        Tvk1Camera.Set_Camera_Choc_Force(900, 10);
    }

    protected override void Idle(BOSS_STRUCTURE boss)
    {
        // Steam comes in bursts: 8 frames on, 24 frames off.
        if ((Frame & 31) > 7) return;
        var b = (BOSS1_STRUCTURE)boss;
        Steam(Part(b, b.ID_rhead01), new Vector3(10, 0, 15));
        Steam(Part(b, b.ID_lhead01), new Vector3(-10, 0, 15));
    }

    private static void Steam(SceneObject head, Vector3 mouth)
    {
        // The turned offset serves twice: whole, it moves the puff from the head's centre to the
        // mouth, and at a hundredth it is the drift, so the steam blows straight out of the mouth.
        var away = head.TransformDirection(mouth);
        Tvk1Insert.insert_fumee(head.Position + away, 0.01f * away, 15, 0.4f, 1);
    }

    protected override void PrepareAttack(BOSS_STRUCTURE boss, int attack)
    {
        // Only the laser attack needs an aim beforehand. The direction is taken here from chest to
        // hero, and Attack then only reads it, so the hero can step out of the line.
        if (attack != 3) return;
        var b = (BOSS1_STRUCTURE)boss;
        b.Laser_Rot = Maths.ToEuler(Maths.LookRotation(HerosPosition - Chest(b)));
    }

    private static Vector3 Chest(BOSS1_STRUCTURE b) => Muzzle(b, b.ID_red, new Vector3(0, 0, 8));

    protected override void Attack(BOSS_STRUCTURE boss, int attack, ref Pose pose)
    {
        var b = (BOSS1_STRUCTURE)boss;
        switch (attack)
        {
            case 0:
                // No check for the left head is needed, as no entry in Breakages names LHEAD01.
                // The right head can be torn off, so attack 1 tests for it first.
                Gather(b, Muzzle(b, b.ID_lhead01, new Vector3(-10, 0, 15)), 554, new Color(1, 0, 0));
                if (Passes(b, 554)) Volley(b, b.ID_lhead01, -10, pose.Position);
                break;
            case 1:
                if (!IsThere(b, b.ID_rhead01)) break;
                Gather(b, Muzzle(b, b.ID_rhead01, new Vector3(10, 0, 15)), 736, new Color(1, 0, 0));
                if (Passes(b, 736)) Volley(b, b.ID_rhead01, 10, pose.Position);
                break;
            case 2:
                BreatheFire(b, pose.Position);
                pose.TurnToHeros(b, 1 / 64f);
                // Leaves before RoarAndTrack, because the flames use their own turning rate of
                // 1/64 instead.
                return;
            default:
                // The beam grows by twice the difficulty speed until it reaches 32: from 0 at
                // speed 1 that takes 16 steps. The test comes before the addition, so the last
                // step may overshoot a little.
                if (b.Cptf < 32) b.Cptf += 2 * GV.Difficulty_Speed_Boss;
                FireLaser(b, 0, Chest(b), Trembling(b.Laser_Rot), b.Cptf, 0, 6.4f, true, pose.Position);
                break;
        }
        RoarAndTrack(b, ref pose);
    }

    private static void Volley(BOSS1_STRUCTURE b, int head, float side, Vector3 position)
    {
        Launch(position, 0.9f);
        // Uses the same mouth offset as the Gather call in Attack, so the balls leave from where
        // the glow collected.
        BallCross(b, Muzzle(b, head, new Vector3(side, 0, 15)), 1, 0, 0);
    }

    /// <summary>Both heads in turn, less and less.</summary>
    private static void BreatheFire(BOSS1_STRUCTURE b, Vector3 position)
    {
        const float First = 947;
        const float Last = 1005;
        var glow = new Color(1, 0.5f, 0.15f);
        Gather(b, Part(b, b.ID_lhead01).Position, First, glow);
        if (IsThere(b, b.ID_rhead01)) Gather(b, Part(b, b.ID_rhead01).Position, First, glow);
        if (Passes(b, First)) Tarvik1GameController.PlayExtra3D(position, Game.SAMPLE_drag2, 1, -400, false);
        float key = b.Anime.key_current;
        // Flames come on odd frames only, from First up to but not including Last, which keeps the
        // strength below positive.
        if (key < First || key >= Last || (Frame & 1) == 0) return;
        // Fades in a straight line: 464 at key 947, 8 at key 1004.
        float strength = (Last - key) * 8;
        // Splits the odd frames between the heads: of eight, 1 and 3 go to the left and 5 and 7 to
        // the right. If the right head is gone its turns stay empty, and the left one breathes no
        // more often.
        if ((Frame & 4) == 0)
        {
            var left = Part(b, b.ID_lhead01);
            Tvk1Insert.insert_fire_dragon(
                left.Position, b.Objet_Collision_Defensive, left.Rotation, -1000, 1000, 1500, 2 * strength, 1, 1, 1, strength / 2);
        }
        else if (IsThere(b, b.ID_rhead01))
        {
            var right = Part(b, b.ID_rhead01);
            Tvk1Insert.insert_fire_dragon(
                right.Position, b.Objet_Collision_Defensive, right.Rotation, 1000, 1000, 1500, 2 * strength, 0.5f, 0.5f, 0.5f, strength / 4);
        }
    }
}
