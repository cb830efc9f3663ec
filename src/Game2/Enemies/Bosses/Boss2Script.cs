using System.Numerics;
using Tarvik.Engine;
using Wrap = Tarvik.Engine.WrapMode;

namespace Tarvik;

/// <summary>
/// The boss of the second level: a derrick that has got up. It never leaves its place; it punches, throws its burning head,
/// breathes smoke, and laughs at whom it has struck.
/// </summary>
public sealed class Boss2Script : Boss
{
    // Its clips.
    private const string ANIME_arrive = "appear", ANIME_static = "idle", ANIME_mort = "death", ANIME_encaisse_gauche = "hit",
        ANIME_encaisse_droit = "hit2", ANIME_encaisse_centre = "hit3", ANIME_rire = "laugh", ANIME_shoot1 = "shoot", ANIME_shoot2 = "shoot2",
        ANIME_shoot3 = "shoot3", ANIME_parade = "block";

    private const float HeadSpeed = 800;

    // The head in the air, and the places where it was.
    private readonly Vector3[] Trainee = new Vector3[8];
    private readonly Color[] TraineeColor = new Color[8];
    private int IndexTrainee;
    private Vector3 PosTete;
    private Vector3 SpeedTete;
    private Quaternion TurnTete;
    private Mesh MeshTete = null!;
    private Material MatTete = null!;
    private Material MatTeteFlat = null!;
    private Material MatTrainee = null!;

    /// <summary>Seconds in which a fist leaves its arm, or comes back.</summary>
    private const float FistFlies = 0.15f;

    // The fist that is out, where it strikes, and how much of the way there it is. Its chain hangs between it and the arm.
    private readonly SceneObject[] chain = new SceneObject[12];
    private SceneObject RightFist = null!;
    private SceneObject LeftFist = null!;
    private SceneObject? fist;
    private Vector3 fistAt;
    private float fistOut;

    protected override (string, Vector3, Vector3)[] WeakPoints =>
    [
        ("Head", new(0, 0, -300), new(0, 0, -100)),
        ("LElbow", new(0, -50, -400), new(0, -50, -100)),
        ("RElbow", new(0, -50, -400), new(0, -50, -100)),
    ];

    protected override Clip[] Clips =>
    [
        new(ANIME_arrive, Wrap.Once, 0.6f), new(ANIME_static, Wrap.Loop), new(ANIME_mort, Wrap.ClampForever, 0.4f),
        new(ANIME_encaisse_gauche, Wrap.Once), new(ANIME_encaisse_droit, Wrap.Once), new(ANIME_encaisse_centre, Wrap.Once), new(ANIME_rire, Wrap.ClampForever),
        new(ANIME_shoot1, Wrap.ClampForever), new(ANIME_shoot2, Wrap.ClampForever), new(ANIME_shoot3, Wrap.ClampForever), new(ANIME_parade, Wrap.ClampForever),
    ];

    protected override string[] Loose { get; } = ["RGuard", "BREAST", "LGuard", "MAST", "RFist", "LFist"];

    protected override int Label => 163;

    protected override float ImpactMultiplicateur => 1;

    protected override string Idle => ANIME_static;

    protected override string[] Hits { get; } = [ANIME_encaisse_centre, ANIME_encaisse_droit, ANIME_encaisse_gauche];

    protected override string[] Attacks { get; } = [ANIME_shoot1, ANIME_shoot2, ANIME_shoot3];

    protected override string Guard => ANIME_parade;

    protected override string Death => ANIME_mort;

    protected override Stamp[] Stamps { get; } = [new(6, true, 1, 0.7f), new(7, false, 1, 0.7f)];

    public void Init(Vector3 pos)
    {
        Object.Position = pos;
        Begin(pos, 300, -200, 0.8f, 600, 150);
    }

    protected override void Awake()
    {
        base.Awake();
        var head = PointOf(0).GetComponent<MeshRenderer>()!;
        MeshTete = head.Mesh;
        MatTete = Painted(head, GameController.GCO.DiffuseColor_shader);
        MatTeteFlat = Painted(head, GameController.GCO.DiffuseColorAdd_shader);
        MatTrainee = new Material(GameController.GCO.FlatColorAdd_shader);
        RightFist = Part("RFist");
        LeftFist = Part("LFist");
        var link = Part("LINK").GetComponent<MeshRenderer>()!;
        for (int i = 0; i < chain.Length; i++)
        {
            chain[i] = new SceneObject("Link", Object);
            chain[i].AddComponent(new MeshRenderer(link.Mesh) { SharedMaterials = link.SharedMaterials, Enabled = false });
        }
    }

    protected override void Prepare(float dt) => fist = null;

    /// <summary>The clip has put the fists on their arms.</summary>
    protected override void LateStep()
    {
        bool isOut = fist != null && fistOut > 0;
        foreach (var link in chain) link.GetComponent<MeshRenderer>()!.Enabled = isOut;
        if (!isOut) return;
        var wrist = fist!.Position;
        var way = (fistAt - wrist) * fistOut;
        var ahead = Maths.LookRotation(way);
        for (int i = 0; i < chain.Length; i++)
            chain[i].SetPose(wrist + way * ((i + 0.5f) / chain.Length), ahead * Maths.AngleAxis(i % 2 * 90, Vector3.UnitZ));
        // The knuckles point down the arm.
        fist.SetPose(wrist + way, ahead * Maths.Euler(-90, 0, 0));
    }

    private void ThrowFist(SceneObject which, Vector3 at, float part) => (fist, fistAt, fistOut) = (which, at, Math.Clamp(part, 0, 1));

    protected override void Watch(float dt)
    {
        base.Watch(dt);
        if (Etat == StateBoss.ETAT_static && StateTime > 1 && GameController.Heros_Energy == 0) choisi_etat_rire(ANIME_rire);
    }

    protected override void Attack(int n, float t, float dt)
    {
        Touchable = t >= (n == 2 ? 3 : 2);
        TurnRate = n == 1 ? t <= 1.2f ? 10 : Committed : t < 3 ? 5 : Committed;
        if (n > 0) Announce(Head + Object.Forward * 1.4f * RadiusOf(0), 1.2f - t);
        switch (n)
        {
            case 0: Punch(t); break;
            case 1: ThrowHead(t, dt); break;
            default: Breathe(t, dt); break;
        }
        if (t > (n == 1 ? 2 : 3)) Rest();
    }

    /// <summary>Half of the time it laughs at whom it has struck.</summary>
    protected override void Rest()
    {
        Invincible = 0;
        if (HasImpacted && Any <= 0.5f) choisi_etat_rire(ANIME_rire);
        else choisi_etat_static();
    }

    /// <summary>One elbow after the other.</summary>
    private void Punch(float t)
    {
        if ((Cpt == 0 && t >= 1) || (Cpt == 1 && t >= 2))
        {
            Cpt++;
            Shout();
            Shake(P, 3 + Any);
        }
        // The right one runs out from the elbow, away from the head; the left one strikes where the arm points.
        Vector3 elbow = CenterOf(2), way = (elbow - Head) * (Math.Clamp(t - 1.1f, 0, 0.6f) * 3);
        Vector3 right = elbow + way with { Y = 0 }, left = PointOf(1).TransformPoint(new Vector3(0, -100, 300));
        if (Cpt == 1 && t <= 1.7f) Strike(right, HitForce.Flames | 10, 50);
        else if (Cpt == 2 && t <= 2.7f) Strike(left, HitForce.Flames | 20, 50);
        if (t < 1.7f + FistFlies) ThrowFist(RightFist, right, MathF.Min(t - 1.1f, 1.7f + FistFlies - t) / FistFlies);
        else ThrowFist(LeftFist, left, MathF.Min(t - 2 + FistFlies, 2.7f + FistFlies - t) / FistFlies);
    }

    private void ThrowHead(float t, float dt)
    {
        if (Cpt == 0 && t >= 0.5f)
        {
            Cpt = 1;
            Shout();
            Shake(P, 3 + Any);
        }
        if (Cpt == 1 && t >= 1.2f)
        {
            Cpt = 2;
            PosTete = HeadPosition;
            TurnTete = PointOf(0).Rotation;
            SpeedTete = Maths.NormalizeOrZero(RobotPosition - Head) * HeadSpeed;
            for (int i = 0; i < 5; i++) GroundSmoke();
            GameController.PlayExtra3D(P, GameController.GCO.SOUND_choc, 1, 0.5f);
            Shake(P, 8, 2);
            HeadBang();
            Array.Clear(TraineeColor);
            IndexTrainee = 0;
        }
        if (Cpt >= 2) FlyHead(dt);
    }

    private void FlyHead(float dt)
    {
        bool isEven = (GameController.VblCounter_Display & 1) == 0;
        if (isEven)
        {
            Trainee[IndexTrainee] = PosTete;
            TraineeColor[IndexTrainee] = new Color(1, 1, 0);
            IndexTrainee = (IndexTrainee + 1) & 7;
        }
        PosTete += SpeedTete * dt;
        // It comes so near that it fills the picture: it may flash, but less than three times a second.
        DrawHead(PosTete, GameController.VblCounter_Display % 24 >= 4 ? MatTete : MatTeteFlat, Color.White);
        if (IsBeforeCamera(PosTete)) draw_flamme_tete();
        Strike(PosTete, HitForce.Flames | 20, 25);
        for (int i = 0; i < Trainee.Length; i++)
        {
            ref var color = ref TraineeColor[i];
            if (color.R <= 0) continue;
            // Near the camera they fill the picture, one upon another: the plain look does with every second.
            if (RenderSettings.IsFullLook || i % 2 == 0) DrawHead(Trainee[i], MatTrainee, color);
            color.R = MathF.Max(0, color.R - 4 * dt);
            color.G = MathF.Max(0, color.G - 6 * dt);
        }
    }

    /// <summary>Past the robot it would fill the picture, and then show its inside.</summary>
    private bool IsBeforeCamera(Vector3 at) => Vector3.Distance(at, GameController.TheCamera.Position) > 2.2f * RadiusOf(0);

    public void draw_flamme_tete() => DrawFire(PosTete, RadiusOf(0), RadiusOf(0), 1, new Color(0.8f, 1, 0.5f));

    /// <summary>How far his breath has come.</summary>
    private ref float BreathReach => ref VarF[1];

    /// <summary>The sphere runs ahead of the smoke.</summary>
    private void Breathe(float t, float dt)
    {
        if (t <= 1.2f) return;
        if (Cpt == 0)
        {
            Cpt = 1;
            Shout();
        }
        var ahead = Object.Forward;
        if (t < 2 && GameController.VblCounter_Display % 3 == 0)
        {
            GameController.myStructManager.insert_smoke(Head + ahead * 100, 0.5f + 0.25f * Any, ahead * 1000, 0, EffectList.Shining);
            Shake(P, 3 + Any);
        }
        Strike(Head + ahead * BreathReach, HitForce.Flames | 20, 20);
        BreathReach += 800 * dt;
    }

    private void Strike(Vector3 at, int force, float radius)
    {
        SetVirtualCollision(at, force, radius);
        GameController.Heros_stat_dodge_bullet_in_progress = 1;
    }

    private void Shout()
    {
        sound_hu();
        sound_voice3(true);
        HeadBang();
    }

    private void HeadBang() => Voice(GameController.GCO.SOUND_explo, 0.8f + 0.1f * Any);

    private void DrawHead(Vector3 at, Material material, Color color)
    {
        if (!IsBeforeCamera(at)) return;
        var pose = Matrix4x4.CreateFromQuaternion(TurnTete);
        pose.Translation = at;
        Graphics.DrawMesh(MeshTete, pose, material, GameController.LAYER.LEVEL_OBJNoLight, color);
    }

    private static Material Painted(MeshRenderer head, Shader shader)
    {
        var copy = head.SharedMaterials[0].Copy();
        copy.Shader = shader;
        copy.Color = new Color(0, 1, 0);
        return copy;
    }
}
