using System.Numerics;
using Tarvik.Engine;
using static Tarvik.ChangeShaderCollider;

namespace Tarvik;

/// <summary>A level actor that can be locked on, shot and burst.</summary>
public abstract class FightingActor : LevelActor, IActor
{
    /// <summary>Steps that a wreck smokes.</summary>
    protected const int WreckSteps = 100;

    protected const int Intact = 0;
    protected const int Exploding = 1;
    protected const int Finished = 100;

    protected int Etat;

    /// <summary>Steps until the wreck is gone.</summary>
    protected int Cpt;

    /// <summary>Its place in the list of targets.</summary>
    private protected readonly HeldLock mark = new();

    /// <summary>The ball that hurts what stands near while it bursts.</summary>
    protected SceneObject? VC;
    protected VirtualCollisionScript? VCs;
    protected int NeedActiveCollision;
    protected int FlashCpt;
    protected int DebrisID = -1;

    /// <summary>It has been seen once.</summary>
    protected bool IsVisible;

    /// <summary>Its own place on the path, in thousandths.</summary>
    protected int RomProgression;

    public bool CanBeLocked = true;

    /// <summary>Where missiles aim; the first also lifts the explosion on the ground.</summary>
    public float OffsetY, OffsetZ;
    public int Live = 3;
    public bool ContainGlass;

    /// <summary>What it is made of, as heard when it bursts.</summary>
    public AudioClip? Breaks;
    public bool UseBigExplosion;

    /// <summary>Its pieces keep their colours.</summary>
    public bool KeepSameMaterialExploded;

    void IActor.ApplyDamage(ColInfo data) => ApplyDamage(data);

    public abstract void ApplyDamage(ColInfo data);

    protected override void OnBecameVisible() => IsVisible = true;

    // ---------- being a target ----------

    /// <summary>It stands in a cave or a tunnel, not on the land above.</summary>
    protected virtual bool IsInside => false;

    /// <summary>No rock lies between it and a robot that is inside the earth.</summary>
    protected bool IsInReach => IsInside || GameController.TheTerrainScript is not { Visible: false };

    /// <summary>Asks for a mark while it may have one, and gives it back afterwards.</summary>
    protected void OfferLock(bool lockable, float orientation, float range = 0)
    {
        if (!lockable || !IsInReach)
        {
            mark.GiveBack();
            return;
        }
        if (mark.Keep(Object, 2, 1, OffsetY, OffsetZ, false, orientation, IsVisible) && range > 0)
            GameController.MissileLockSystem!.SetRangeZ(mark.LockIndex, mark.LockID, range);
    }

    /// <summary>Lies before the gate up to which the robot may go, or there is none.</summary>
    protected bool IsBeforeGate => RomProgression < GameController.GroundZoneCheckPoint || GameController.GroundZoneCheckPoint == -1;

    /// <summary>Lies between the two fences.</summary>
    protected bool IsInZone => RomProgression < GameController.GroundZoneCheckPoint && RomProgression > GameController.GroundZoneStart;

    // ---------- being hit ----------

    /// <param name="canDieAtOnce">A blow in slow motion takes all that is left.</param>
    /// <returns>Whether it must burst.</returns>
    protected bool Hurt(in ColInfo data, bool canDieAtOnce = true)
    {
        GameController.Check_Shoot_Accuracy();
        if (canDieAtOnce && data.force > 511) Live = 0;
        Live -= data.force & 0x7f;
        if (Live <= 0) return true;
        cs.SetShader(ShaderType.FLATCOLOR, Color.White, true);
        FlashCpt = 3;
        return false;
    }

    protected void EndFlash()
    {
        if (FlashCpt > 0 && --FlashCpt == 0) cs.SetShader(ShaderType.ORIGINAL, Color.White, true);
    }

    // ---------- bursting ----------

    /// <param name="pos">Where it was struck.</param>
    /// <param name="fromImpact">The blast stands where the blow came, not on the ground below.</param>
    /// <returns>The middle of it, at the height of the blast on the ground.</returns>
    protected Vector3 Burst(Vector3 pos, bool withscore, bool fromImpact)
    {
        var p = (pos + Object.Position) / 2;
        cs.SetShader(ShaderType.ORIGINAL, Color.White, true);
        GameController.myStructManager.insert_explosion(p, 0.1f, Vector3.Zero);
        float ground = GroundAt(p);
        var blast = p with { Y = (fromImpact ? MathF.Max(p.Y, ground) : ground) + OffsetY };
        GameController.InsertNewExplo(blast, UseBigExplosion ? 3 : Dice.Next() > 0.5f ? 0 : 2, 3);
        GameController.PlayExtra3D(p, GameController.GCO.SOUND_explo, 1, 0.5f + 0.5f * Dice.Next());
        if (ContainGlass) GameController.PlayExtra3D(p, GameController.GCO.SOUND_glass, 0.8f, 0.8f);
        if (Breaks != null) GameController.PlayExtra3D(p, Breaks, 1, 0.9f);
        if (withscore) GameController.Add_Score(50);
        GameController.TheCameraScript.SetCameraChoc3D(p, 2, 2);
        Etat = Exploding;
        return blast;
    }

    /// <summary>Throws off the pieces that were cut for its kind.</summary>
    protected void FlyApart()
    {
        if (DebrisID >= 0)
        {
            // Below 0 means: as it looked before.
            var tint = GameController.CurrentLevelTintExploded;
            if (KeepSameMaterialExploded) tint.R = -1;
            cs.ExplodeWithDebrisGeneratorGROUND(Object, DebrisID, tint);
        }
        else
        {
            cs.SetVisible(false);
        }
        cs.ActiveNoneCollider();
        Cpt = WreckSteps;
    }

    /// <summary>Keeps the ball that hurts alive as long as it is needed.</summary>
    protected void RunBlast(Vector3 place, uint mask = GameController.LAYERMASK.HEROS_OFFENSIF, float radius = 10, int force = 5)
    {
        if (NeedActiveCollision <= 0)
        {
            ReleaseBlast();
            return;
        }
        NeedActiveCollision--;
        if (VCs == null && GameController.GetVirtualCollisionFromPool() is { } free)
        {
            VC = free;
            VCs = free.GetComponent<VirtualCollisionScript>()!;
            free.SetActiveWithChildren(true);
            VCs.Init(mask, place, radius, force, 0, -1, -1, 1);
        }
        VCs?.Run(place, radius, true);
    }

    protected void ReleaseBlast()
    {
        if (VC == null) return;
        VCs!.Stop();
        VC.SetActiveWithChildren(false);
        VC = null;
        VCs = null;
    }

    /// <summary>Gives back all that it holds, and goes.</summary>
    protected virtual void Retire()
    {
        mark.GiveBack();
        ReleaseBlast();
        Object.SetActiveWithChildren(false);
    }
}
