using System.Numerics;
using Tarvik.Engine;

namespace Tarvik;

/// <summary>
/// The bubble that takes the hits for its owner and lights up where it is struck. The owner reads in its step what the
/// shield took; late in the same step the shield forgets it.
/// </summary>
public sealed class ShieldEffectScript : Component, IActor
{
    private readonly ImpactStruct[] impact = new ImpactStruct[4];

    /// <summary>The impacts that still glow.</summary>
    private readonly int[] index = new int[4];
    private readonly float[] bump = new float[5];
    private ChangeShaderCollider cs = null!;
    private SphereCollider? myCollider;

    /// <summary>What is seen of it: of radius 1, brightest ahead.</summary>
    private SceneObject? bubble;
    private Quaternion bubbleRotation = Quaternion.Identity;

    /// <param name="pos">From the middle to where it was struck.</param>
    /// <param name="force">1 at the blow, then fading.</param>
    public record struct ImpactStruct(Vector3 pos, float force);

    public float ShieldRadius { get; private set; } = 1;

    /// <summary>In the shield's own frame.</summary>
    public Vector3 ShieldCenter { get; private set; }

    /// <summary>Whom it protects and follows; null in the pool.</summary>
    public SceneObject? Owner { get; set; }

    public int CurrentDamage { get; set; }

    public bool CurrentDamageEject { get; private set; }

    public bool CurrentDamageFlamme { get; private set; }

    public bool CurrentDamageSlowMotion { get; private set; }

    public int MaxImpact { get; set; } = 4;

    public bool IsHero { get; set; }

    public ReadOnlySpan<ImpactStruct> Impacts => impact;

    /// <summary>Puts a sleeping one around an enemy.</summary>
    /// <param name="free">From the pool, which may be empty.</param>
    public static ShieldEffectScript? Raise(SceneObject? free, SceneObject owner, Vector3 center, float radius)
    {
        if (free == null) return null;
        free.SetActiveWithChildren(true);
        var shield = free.GetComponent<ShieldEffectScript>()!;
        shield.Owner = owner;
        shield.Init(center, radius);
        return shield;
    }

    /// <summary>Back to the pool.</summary>
    public void Drop()
    {
        TurnOFF();
        Owner = null;
        Object.SetActiveWithChildren(false);
    }

    /// <summary>Owners set <see cref="Owner"/>, and the robot <see cref="IsHero"/>, after this.</summary>
    public void Init(Vector3 offset, float rad)
    {
        ResetGlobalVar();
        if (myCollider != null)
        {
            ShieldRadius = myCollider.Radius = rad;
            ShieldCenter = myCollider.Center = offset;
            FitBubble();
        }
        // What broke it for its last owner: it was put away before it could forget.
        CurrentDamage = 0;
        CurrentDamageEject = CurrentDamageFlamme = CurrentDamageSlowMotion = false;
        MaxImpact = 4;
        IsHero = false;
        Array.Clear(impact);
    }

    public void ResetGlobalVar() => cs.ResetGlobalVar();

    public void TurnON() => cs.ActiveNormalCollider();

    public void TurnOFF() => cs.ActiveNoneCollider();

    /// <summary>The weakest impact, which gives way to a new one.</summary>
    public int GetImpactIndex()
    {
        int weakest = 0;
        for (int i = 1; i < MaxImpact; i++)
        {
            if (impact[i].force <= impact[weakest].force) weakest = i;
        }
        return weakest;
    }

    // ---------- messages ----------

    public void ApplyDamage(ColInfo data)
    {
        CurrentDamageSlowMotion |= (data.force & HitForce.SlowMotion) != 0;
        CurrentDamageEject |= (data.force & HitForce.Throws) != 0;
        CurrentDamageFlamme |= (data.force & HitForce.Flames) != 0;
        int damage = data.force & HitForce.Damage;
        if (damage == 0) return;
        if (IsHero) GameController.Heros_stat_dodge_collision = true;
        else GameController.Check_Shoot_Accuracy();
        impact[GetImpactIndex()] = new ImpactStruct(Maths.NormalizeOrZero(data.pos - Object.Position) * ShieldRadius, 1);
        CurrentDamage += damage;
    }

    public void LevelOBJCollision(float[] data)
    {
        if (Owner == null) return;
        data[4] = 1;
        Messages.LevelOBJCollision(Owner, data);
    }

    public void FrontOBJCollisionProcess(float y)
    {
        if (Owner != null) Messages.FrontOBJCollisionProcess(Owner, y);
    }

    public void FrozeCollisionProcess()
    {
        if (Owner != null) Messages.FrozeCollisionProcess(Owner);
    }

    // ---------- every step ----------

    protected override void Awake()
    {
        cs = new ChangeShaderCollider(Object, "shield");
        myCollider = Object.GetComponentInChildren<SphereCollider>();
        bubble = Object.GetComponentInChildren<MeshRenderer>()?.Object;
        if (myCollider == null) return;
        ShieldRadius = myCollider.Radius;
        ShieldCenter = myCollider.Center;
        FitBubble();
    }

    protected override void Step()
    {
        int live = 0;
        for (int i = 0; i < MaxImpact; i++)
        {
            impact[i].force = MathF.Max(impact[i].force - 2 * GameController.DeltaTimeFloat, 0);
            if (impact[i].force > 0) index[live++] = i;
        }
        if (live == 0)
        {
            cs.SetVisible(false);
            Object.LocalScale = Vector3.One;
            return;
        }
        // The bubble shows one blow at a time, the next one in each frame.
        ref readonly var shown = ref impact[index[GameController.VblCounter_Display % live]];
        bubbleRotation = Maths.LookRotation(shown.pos) * Maths.AngleAxis(shown.force * 720, Vector3.UnitZ);
        for (int i = 0; i < live; i++) ShowSpark(impact[index[i]]);
        cs.SetVisible(true);
        cs.SetShader(ChangeShaderCollider.ShaderType.DIFFUSECOLORADD, new Color(shown.force, shown.force, shown.force), true);
    }

    protected override void LateStep()
    {
        if (Owner != null) Object.SetPose(Owner.Position, Owner.Rotation);
        if (bubble != null) bubble.Rotation = bubbleRotation;
        CurrentDamage = 0;
        CurrentDamageEject = CurrentDamageFlamme = CurrentDamageSlowMotion = false;
    }

    protected override void OnTriggerStay(Collider own, Collider other)
    {
        var place = Object.Position;
        (bump[0], bump[1], bump[2], bump[3], bump[4]) = (place.X, place.Y, place.Z, ShieldRadius, 0);
        Messages.LevelOBJCollision(other.Object, bump);
    }

    private void FitBubble()
    {
        if (bubble == null || bubble == Object) return;
        bubble.LocalScale = new Vector3(ShieldRadius);
        bubble.LocalPosition = ShieldCenter;
    }

    private void ShowSpark(in ImpactStruct blow)
    {
        if (GameController.SpriteEffect is not { } sprites) return;
        float t = blow.force;
        sprites.renderParamsIdx = EffectList.Shining;
        int picture = (int)EnumSprite.SPR.SPR_EXPLO + (int)(16 * t) % 3;
        sprites.Insert3DSprite(
            Object.Position + blow.pos, new Vector3(((1 - t) * 2 + 0.5f) * 0.05f), new Color(0.4f * t, t, 0.4f * t), picture);
    }
}
