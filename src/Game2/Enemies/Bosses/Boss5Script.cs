/*
 * Scripts a boss on GroundBoss that drops from above, with two blade attacks and a leap. Init
 * gathers the scenery round its home and finds the object that is shown after its death; both must
 * already be among the dynamic objects. Finish lets the scenery fall during the arrival. For the
 * sweep, choisi_etat_attack chooses cutting or freezing and restarts the ribbon, and Attack then
 * adds a section to it in each step and draws it. Awake must run first, as it looks up the sword's
 * two ends and fills the ribbon's color tables.
 */
using System.Numerics;
using Tarvik.Engine;
using Wrap = Tarvik.Engine.WrapMode;

namespace Tarvik;

/// <summary>
/// The boss of the fifth level: a cathedral that has taken up its sword. It drops out of the sky, slashes, leaps, and sweeps
/// its blade through the air; a blue ribbon behind the blade freezes.
/// </summary>
public sealed class Boss5Script : GroundBoss
{
    // Its clips.
    private const string ANIME_arrive = "jump", ANIME_static = "idle2", ANIME_static2 = "idle", ANIME_walk = "walk", ANIME_mort = "death2",
        ANIME_encaisse_gauche = "hit1", ANIME_encaisse_droit = "hit2", ANIME_encaisse_centre = "hit3", ANIME_shoot1 = "attack3",
        ANIME_shoot2 = "attack6", ANIME_shoot3 = "attack2", ANIME_parade = "attack5", ANIME_emotion1 = "emotion1",
        ANIME_emotion2 = "emotion2";

    /// <summary>
    /// Each section has two corners, so 8 sections make 16 corners and 7 quads. The color tables
    /// and the mesh are sized from this.
    /// </summary>
    private const int Sections = 8;

    /// <summary>Seconds into an attack when its blade begins to hurt.</summary>
    private const float Strikes = 0.7f;

    // The ribbon behind the blade, from its newest section back.
    private readonly Color32[] TraineeRed = new Color32[Sections * 2];
    private readonly Color32[] TraineeBlue = new Color32[Sections * 2];
    /// <summary>
    /// Two triangles join each section to the next: for the first pair, corners 0, 1, 2 and 2, 1,
    /// 3.
    /// </summary>
    private readonly DynamicMesh TraineeMesh = new(Sections * 2, [.. Enumerable.Range(0, Sections - 1).SelectMany(k => new[] { 2 * k, 2 * k + 1, 2 * k + 2, 2 * k + 2, 2 * k + 1, 2 * k + 3 })]);
    private Material MatTrainee = null!;
    /// <summary>
    /// Sections added since the attack began. It goes on counting past the length of the ribbon.
    /// </summary>
    private int IndexTrainee;

    /// <summary>The sweep freezes instead of cutting.</summary>
    private bool TypeShoot3;

    /// <summary>
    /// What stands round its home, a frozen splash: it falls back into the sea before he lands there, or nobody would see him drop.
    /// </summary>
    private readonly List<SceneObject> splash = new(16);
    /// <summary>
    /// Shared by all pieces of the splash; Finish scales it for each.
    /// </summary>
    private float fallSpeed;

    /// <summary>Seconds into the arrival when the splash begins to fall.</summary>
    private const float Opens = 1;

    /// <summary>Seconds into its death, right after the last blast.</summary>
    private const float DayBreaks = 13.7f;
    /// <summary>
    /// Null when Init finds none, and then nothing is switched on after its death.
    /// </summary>
    private SceneObject? daybreak;
    private SceneObject Shoulder = null!;
    private SceneObject SwordDummy1 = null!;
    private SceneObject SwordDummy2 = null!;

    protected override (string, Vector3, Vector3)[] WeakPoints =>
    [
        ("Bip01 Head", new(0, 0, -300), new(0, 0, -100)),
        // The window lies above the joint that carries it.
        ("Bip01 Spine1", new(0, 50, -300), new(0, 50, -100)),
        ("Bip01 L Hand", new(0, -50, -400), new(0, -50, -100)),
    ];

    protected override Clip[] Clips =>
    [
        new(ANIME_arrive, Wrap.Once, 0.3f), new(ANIME_static, Wrap.Loop), new(ANIME_static2, Wrap.Loop), new(ANIME_walk, Wrap.Loop), new(ANIME_mort, Wrap.ClampForever, 0.2f),
        new(ANIME_encaisse_gauche, Wrap.Once), new(ANIME_encaisse_droit, Wrap.Once), new(ANIME_encaisse_centre, Wrap.Once), new(ANIME_emotion1, Wrap.Once), new(ANIME_emotion2, Wrap.Once),
        new(ANIME_shoot1, Wrap.ClampForever, 1.5f), new(ANIME_shoot2, Wrap.ClampForever), new(ANIME_shoot3, Wrap.ClampForever), new(ANIME_parade, Wrap.ClampForever),
    ];

    protected override string[] Loose { get; } = ["BUTTRESS R", "TOWER L", "BUTTRESS L", "TOWER R", "PORTAL R", "SHIELD", "PORTAL L", "BLADE"];

    protected override int Label => 166;

    protected override string Idle => ANIME_static;

    protected override string Presentation => ANIME_static2;

    protected override string Walking => ANIME_walk;

    /// <summary>
    /// Walk goes on for one second after the boss is within 20 degrees of the robot, so it doesn't
    /// stop and start when the angle wavers about that limit.
    /// </summary>
    protected override float WalksOn => 1;

    protected override string[] Hits { get; } = [ANIME_encaisse_centre, ANIME_encaisse_droit, ANIME_encaisse_gauche];

    protected override string[] Attacks { get; } = [ANIME_shoot1, ANIME_shoot2, ANIME_shoot3];

    protected override string Guard => ANIME_parade;

    protected override string Death => ANIME_mort;

    protected override string Pelvis => "Bip01 Pelvis";

    /// <summary>
    /// Above its home this time: it hangs 900 up at first and is still 450 up when half of Appear's
    /// way is done.
    /// </summary>
    protected override float StartsAt => 900;

    protected override Stamp[] Stamps { get; } = [new(4.5f, false, 2, 0.5f), new(5.7f, true, 0, 0), new(6.7f, true, 0, 0)];

    protected override (float, float)[] Falls { get; } = [(7.5f, 1), (12.5f, 2)];

    protected override bool LeavesGold => false;

    public void Init(Vector3 pos)
    {
        Begin(pos, 400, -300, 0.8f, 600, 350);
        BeginAt(pos);
        // The list and the speed are left from the last fight if it was broken off, so both start
        // afresh before the search.
        splash.Clear();
        fallSpeed = 0;
        daybreak = Array.Find(GameController.DynamicObject, thing => thing?.Name == nameof(Daybreak));
        for (int i = 0; i < GameController.NbDynamicObject; i++)
        {
            // Only pieces within 300 of its home count, and the pattern passes over empty entries.
            if (GameController.DynamicObject[i] is { Name: "L5CastleDecoPrefab(Clone)" } arm && Vector3.Distance(arm.Position, pos) < 300)
                splash.Add(arm);
        }
    }

    protected override void Finish(float dt)
    {
        // The base draws the shadow, so it has to come before the early returns.
        base.Finish(dt);
        if (splash.Count == 0 || (Etat == StateBoss.ETAT_arrive && StateTime < Opens)) return;
        fallSpeed += 500 * dt;
        // The last two bits of the index give four speeds, 0.8, 0.93, 1.07 and 1.2 times the
        // common one, so the pieces drift apart.
        for (int i = 0; i < splash.Count; i++) splash[i].Position -= new Vector3(0, fallSpeed * (0.8f + 0.4f * (i & 3) / 3) * dt, 0);
        // The first piece has the slowest factor, so the others have fallen at least as far. From
        // the height of its home that takes about 2.7 seconds.
        if (splash[0].Position.Y > OriginalPos.Y - 1500) return;
        foreach (var arm in splash) arm.SetActiveWithChildren(false);
        splash.Clear();
    }

    protected override void Awake()
    {
        base.Awake();
        Shoulder = Part("Bip01 L UpperArm");
        SwordDummy1 = Part("SwordDummy1");
        SwordDummy2 = Part("SwordDummy2");
        // Fills the tables that choisi_etat_attack copies from, so it must run before the first
        // attack.
        BuildtraineeMesh();
    }

    public override void choisi_etat_arrive()
    {
        base.choisi_etat_arrive();
        // Queued behind the clip of the arrival instead of cutting it off.
        anime!.QueueCrossFade(ANIME_emotion1, 0.3f);
    }

    public override void choisi_etat_attack(int n)
    {
        base.choisi_etat_attack(n);
        ReleaseVirtualCollision(true);
        // Only the sweep can freeze, and not while the robot is frozen already. The choice holds
        // for the whole attack, so ribbon and collision agree.
        TypeShoot3 = n == 2 && Any <= 0.5f && Robot.HeroFrozen <= 0;
        // The next section restarts the ribbon at the blade, and AddPointTrainee overwrites all
        // corners that the last sweep left.
        IndexTrainee = 0;
        (TypeShoot3 ? TraineeBlue : TraineeRed).CopyTo(TraineeMesh.Colors, 0);
    }

    public override void choisi_etat_encaisse(int type)
    {
        base.choisi_etat_encaisse(type);
        var under = Hips;
        // The light lies 10 above the ground under the hips; without a terrain it stays at the
        // height of the hips.
        if (GameController.TheTerrainScript is { } terrain) under.Y = terrain.GetBaseY(under) + 10;
        GameController.myStructManager.insert_light(under, 1, 0.3f, 0.06f, 6, 800, 1);
    }

    public override void choisi_etat_mort()
    {
        base.choisi_etat_mort();
        Robot.StopIce();
    }

    protected override void Die(float dt)
    {
        base.Die(dt);
        // Prepare puts the goal back to its home in each step, so this doesn't add up: 5 seconds
        // into its death the goal is 10 above home.
        BossGoPos.Y += 2 * StateTime;
    }

    /// <summary>He drops from the sky, and would land below the picture.</summary>
    protected override float TurnsAfterIt => Etat == StateBoss.ETAT_arrive ? 6 : base.TurnsAfterIt;

    /// <summary>He is the last: from his last blast on there is more to see than his wreck.</summary>
    protected override void KeepInView(float dt)
    {
        // While the robot has less than 1 energy left the usual view stays, even after the time
        // has come.
        if (StateTime < DayBreaks || GameController.Heros_Energy < 1) base.KeepInView(dt);
        else daybreak?.SetActiveWithChildren(true);
    }

    protected override void Attack(int n, float t, float dt)
    {
        Touchable = t >= 2;
        TurnRate = t < 3 ? 5 : Committed;
        // The two ends of the blade take turns.
        var blade = ((GameController.VblCounter_Display & 1) != 0 ? SwordDummy2 : SwordDummy1).Position;
        // Light runs up the blade before it comes down.
        if (n != 1) Announce(SwordDummy2.Position, (n == 0 ? 1.4f : 1.1f) - t);
        switch (n)
        {
            case 0:
                LookOffset = new Vector3(10, 100, 0);
                if (t >= 1.25f) Swing(SwordDummy2);
                // It hurts from 0.7 on, well before Swing joins at 1.25, and rests early when it
                // has hit.
                if (t is >= Strikes and <= 2.2f) SetVirtualCollision(blade, HitForce.Flames | 20, 70);
                if (t > 2.5f || HasImpacted) Rest();
                break;
            case 1:
                LookOffset = new Vector3(0, 50, 0);
                // The sphere sits near the shoulder, a fifth of the way towards the robot, and
                // only while Leap is true, from 0.38 until 1.3.
                if (Leap(t, 0.6f, 0.5f)) SetVirtualCollision(Vector3.Lerp(Shoulder.Position, RobotPosition, 0.2f), 20, 80);
                if (t > 1.5f || HasImpacted) Rest();
                break;
            default:
                LookOffset = new Vector3(0, -10, 0);
                if (t >= 1.05f) Swing(SwordDummy2);
                if (t is >= Strikes and < 1.5f)
                {
                    // Aimed anew in each step, unlike the leap, so it follows the robot, 30
                    // percent of the way from home. After 1.5 the goal is its home again, and it
                    // glides back.
                    AimLeap(0.3f);
                    BossGoPos = BossGoAttackPos;
                    SetVirtualCollision(blade, HitForce.Flames | 20, 70, TypeShoot3);
                }
                // Goes on after the blow is over, so the ribbon keeps following the blade until
                // the attack ends.
                if (t >= Strikes) AddPointTrainee();
                if (IndexTrainee >= 1)
                    Graphics.DrawMesh(TraineeMesh, Matrix4x4.Identity, MatTrainee, GameController.LAYER.LEVEL_OBJNoLight);
                if (t > 3 || HasImpacted) Rest();
                break;
        }
    }

    public void BuildtraineeMesh()
    {
        MatTrainee = new Material(GameController.GCO.BlendingNoTextureAdditive_shader) { Queue = 2102 };
        for (int i = 0; i < Sections * 2; i++)
        {
            // The halved index is the section. Green falls twice as fast as the other channel:
            // yellow at the blade becomes (0.65, 0.3, 0) at the last section, and cyan becomes (0,
            // 0.3, 0.65).
            float fast = MathF.Max(0, 1 - 0.1f * (i / 2)), slow = MathF.Max(0, 1 - 0.05f * (i / 2));
            TraineeRed[i] = new Color32(new Color(slow, fast, 0));
            TraineeBlue[i] = new Color32(new Color(0, fast, slow));
        }
    }

    /// <summary>Every section moves back and grows narrower; the first one is the blade, twice as long.</summary>
    public void AddPointTrainee()
    {
        var points = TraineeMesh.Positions;
        // From the back to the front, so that each section is read before it is overwritten.
        // Widths run 2, 1.4, 0.98 and so on, in lengths of the blade.
        for (int k = Sections - 1; k > 0; k--) SetSection(k, points[2 * k - 2], points[2 * k - 1], 0.7f);
        SetSection(0, SwordDummy1.Position, SwordDummy2.Position, 2);
        // Sections not reached yet are laid onto the oldest real one, so their quads have no area.
        // On the first call all 8 coincide; from the eighth on there is nothing to fill.
        for (int k = IndexTrainee + 1; k < Sections; k++) SetSection(k, points[2 * IndexTrainee], points[2 * IndexTrainee + 1], 1);
        IndexTrainee++;
        // The corners are places in the world and move in each step, so the box round them is
        // measured anew.
        Vector3 min = points[0], max = min;
        foreach (var point in points)
        {
            min = Vector3.Min(min, point);
            max = Vector3.Max(max, point);
        }
        TraineeMesh.Bounds = Bounds.FromMinMax(min, max);
        TraineeMesh.Changed();
    }

    /// <summary>
    /// Scales the line from a to b about its middle: ends at 0 and 10 with width 2 become -5 and
    /// 15, with 0.7 they become 1.5 and 8.5. A width of 1 copies it.
    /// </summary>
    private void SetSection(int k, Vector3 a, Vector3 b, float width)
    {
        var middle = (a + b) / 2;
        TraineeMesh.Positions[2 * k] = middle + (a - middle) * width;
        TraineeMesh.Positions[2 * k + 1] = middle + (b - middle) * width;
    }
}
