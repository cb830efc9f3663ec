using System.Numerics;
using Tarvik.Engine;

namespace Tarvik;

/// <summary>
/// The invisible sphere with which fists, beams, flames and blasts hit. Whoever needs one takes it from its pool,
/// switches it on, calls <see cref="Init"/> and then <see cref="Run"/> in every step of the attack, and gives it back after
/// <see cref="Stop"/>.
/// </summary>
public sealed class VirtualCollisionScript : Component
{
    private const int ExplosionSound = 100;
    private const int ElectricSound = 101;

    private SphereCollider collider = null!;
    private float DelayBetweenCollision;

    /// <summary>Seconds until it can hit again.</summary>
    private float Cpt;
    private bool AllTimeHasCollided;
    private int TypeSound;
    private int TypeImpact;
    private float Scale;
    private bool IsIce;
    private bool IsMissile;

    public int Force { get; private set; }

    public bool IsEnabled { get; private set; }

    /// <summary>Steps that it was live since <see cref="Init"/>.</summary>
    public int FrameRun { get; private set; }

    /// <param name="layermask">One of <see cref="GameController.LAYERMASK"/>: who can be hit.</param>
    /// <param name="delay">Seconds after a hit until it can hit again.</param>
    /// <param name="sound">Below 0 none, 0 to 99 a blow, 100 an explosion, 101 electricity.</param>
    /// <param name="typeimpact">0 sparks, 1 a flash, others nothing.</param>
    /// <param name="scale">Of the impact.</param>
    public void Init(uint layermask, Vector3 pos, float radius, int force, float delay, int sound, int typeimpact, float scale)
    {
        SetLayer(layermask);
        Object.Position = pos;
        collider.Radius = radius;
        Force = force;
        DelayBetweenCollision = delay;
        (TypeSound, TypeImpact, Scale) = (sound, typeimpact, scale);
        AllTimeHasCollided = IsIce = IsMissile = false;
        Cpt = 0;
        FrameRun = 0;
        Stop();
    }

    public void SetLayer(uint layermask)
    {
        if (BitOperations.IsPow2(layermask) && layermask < 1u << 31) Object.Layer = BitOperations.Log2(layermask);
    }

    /// <summary>It freezes in place of hurting. After <see cref="Init"/>.</summary>
    public void SetIce(bool mode) => IsIce = mode;

    /// <summary>Its hits count as those of a missile. After <see cref="Init"/>.</summary>
    public void SetMissile(bool mode) => IsMissile = mode;

    public void Run(Vector3 pos, float r, bool enable)
    {
        Object.Position = pos;
        collider.Radius = r;
        if (enable != IsEnabled) Switch(enable);
        if (IsEnabled) FrameRun++;
    }

    public void Stop() => Switch(false);

    /// <summary>It has hit something since <see cref="Init"/>.</summary>
    public bool AllTimeCollided() => AllTimeHasCollided;

    protected override void Awake()
    {
        collider = Object.GetComponent<SphereCollider>()
            ?? throw new InvalidOperationException($"{Object.Name} can't hit without a sphere.");
        Stop();
    }

    protected override void Step()
    {
        // Real time: slow motion makes no attack hit more often.
        if (PauseScript.PauseStatus <= 0) Cpt = MathF.Max(Cpt - GameController.DeltaTimeFloatReal, 0);
    }

    protected override void OnTriggerEnter(Collider own, Collider other)
    {
        if (Cpt > 0) return;
        var place = Object.Position;
        if (IsIce) Messages.FrozeCollisionProcess(other.Object);
        else Messages.ApplyDamage(other.Object, new ColInfo(Force, place, other.Object, IsMissile));
        AllTimeHasCollided = true;
        if (HitSound() is { } sound)
        {
            float pitch = TypeSound < ExplosionSound ? 0.9f : SeededRandom.Shared.Range(0.5f, 1);
            GameController.PlayExtra3D(place, sound, 1, pitch);
            GameController.myStructManager.insert_light(place, 0.06f, 0.3f, 1, 8, 50, 2);
        }
        if (TypeImpact == 0)
        {
            GameController.myStructManager.insert_impact(
                place, (int)EnumSprite.SPR.SPR_IMPACT2, 3, Scale, SeededRandom.Shared.Next() > 0.5f);
        }
        else if (TypeImpact == 1) GameController.myStructManager.insert_impact(place, (int)EnumSprite.SPR.SPR_IMPACT1, 4, Scale, false);
        // A wall beside the fight doesn't use up the blow, nor does a boss's armour.
        if (other.Object.Layer is not (GameController.LAYER.LEVEL_OBJ or GameController.LAYER.LEVEL_OBJNoLight or GameController.LAYER.NOBOSSDAMAGE)) Cpt = DelayBetweenCollision;
    }

    private AudioClip? HitSound()
    {
        var clips = GameController.GCO;
        return TypeSound switch
        {
            >= 0 and < ExplosionSound => SeededRandom.Shared.Range(0, 4) switch
            {
                0 => clips.SOUND_choc1,
                1 => clips.SOUND_choc2,
                2 => clips.SOUND_choc3,
                _ => clips.SOUND_choc4,
            },
            ExplosionSound => clips.SOUND_explo,
            ElectricSound => clips.SOUND_electro,
            _ => null,
        };
    }

    private void Switch(bool on)
    {
        IsEnabled = on;
        collider.Enabled = on;
        collider.IsTrigger = on;
    }
}
