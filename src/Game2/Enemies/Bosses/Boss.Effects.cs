using System.Numerics;
using Tarvik.Engine;

namespace Tarvik;

// Voices, blasts, fire and the sphere of its blows.
public abstract partial class Boss
{
    protected static void Shake(Vector3 at, float force, float decay = 1) =>
        GameController.TheCameraScript.SetCameraChoc3D(at, force, decay);

    /// <summary>The ground trembles, and mostly it is heard.</summary>
    /// <param name="cries">It may cry as well.</param>
    /// <returns>Whether it was.</returns>
    protected bool Rumble(Vector3 at, float force, bool always = false, bool cries = true)
    {
        Shake(at, force);
        if (!always && Any <= 0.3f) return false;
        GameController.PlayExtra3D(at, GameController.GCO.SOUND_explo, 1, 0.3f + 0.2f * Any);
        if (cries) sound_voice(false);
        return true;
    }

    // ---------- voices ----------

    private OwnVoice throat = null!;

    /// <summary>When most of its last cry is over.</summary>
    private double hasBreathAt;

    public virtual void sound_voice(bool force)
    {
        if (force || Any > 0.5f) Cry(GameController.GCO.SOUND_monsterdead, 1 + 0.5f * Any, force);
    }

    public virtual void sound_voice2(bool force)
    {
        if (force || Any > 0.5f) Cry(GameController.GCO.SOUND_monsterdead2, 1.3f + 0.5f * Any, force);
    }

    public void sound_voice3(bool force)
    {
        if (force || Any > 0.5f) Cry(GameController.GCO.SOUND_monsterdead2, 0.5f + 0.5f * Any, force);
    }

    /// <param name="freq">Each laugh is a little lower.</param>
    public void sound_voice_rire(float freq) => Voice(GameController.GCO.SOUND_monsterdead2, freq);

    public void sound_hu() => Voice(Any >= 0.5f ? GameController.GCO.SOUND_hu1 : GameController.GCO.SOUND_hu2, 0.4f + 0.1f * Any);

    /// <summary>It has one throat: while it cries, only what it has to utter comes on top.</summary>
    protected void Cry(AudioClip clip, float pitch, bool force)
    {
        if (!force && Clock.Time < hasBreathAt) return;
        hasBreathAt = Clock.Time + 0.7f * throat.Of(clip).Seconds / pitch;
        Voice(clip, pitch);
    }

    protected void Voice(AudioClip clip, float pitch) => GameController.PlayExtra3D(Head, throat.Of(clip), 1, pitch);

    /// <summary>Something huge rushes through the air, once an attack.</summary>
    protected void Swing(SceneObject edge)
    {
        if (hasSwung) return;
        hasSwung = true;
        GameController.PlayExtra3D(edge.Position, GameController.GCO.SOUND_fouit, 1, 0.35f);
    }

    private bool hasSwung;

    // ---------- blasts ----------

    /// <summary>On the side that the camera sees; it leaves something to pick up.</summary>
    public virtual void ExplosePoint(int i)
    {
        var weak = WeakPoint[i];
        var at = weak.Center + Maths.NormalizeOrZero(GameController.TheCamera.Position - weak.Center) * weak.Radius;
        Burst(at, 3);
        var type = GameController.PowerUp_Delay > 899 ? BonusScript.BonusType.POWER : (BonusScript.BonusType)AnyOf(5);
        GameController.InsertBonus(at, type, false);
    }

    public virtual void ExploseRandomPoint()
    {
        var at = parts[AnyOf(parts.Length)].Position;
        Burst(at, 2);
        if (LeavesGold) GameController.InsertBonus(at, BonusScript.BonusType.GOLD, false);
    }

    /// <summary>What bursts off it while it dies.</summary>
    protected virtual bool LeavesGold => true;

    /// <summary>Nearer to the camera its blasts would fill the whole picture with light.</summary>
    private const float BlastsKeepOff = 450;

    protected void Burst(Vector3 at, float seconds)
    {
        var eye = GameController.TheCamera.Position;
        var way = at - eye;
        GameController.InsertNewExplo(way.Length() < BlastsKeepOff ? eye + BlastsKeepOff * Maths.NormalizeOrZero(way) : at, 3, seconds);
        Blast.Sound(at);
        Shake(at, 3 + Weight * Any);
    }

    /// <summary>A puff from the ground beside it.</summary>
    protected virtual void GroundSmoke() =>
        GameController.myStructManager.insert_smoke(BesideOnGround(P, 200), 1 + 2 * Any, Vector3.Zero, 50 * Any, EffectList.Shining);

    /// <summary>Smoke lit from within, where it breaks the ground.</summary>
    protected static void FieryGround(Vector3 around)
    {
        var at = BesideOnGround(around, 300);
        GameController.myStructManager.insert_light(at, 1, 0.3f, 0.06f, 4, 500, 1);
        GameController.myStructManager.insert_smoke(at, 1 + 2 * Any, Vector3.Zero, 50 * Any, EffectList.Shining);
    }

    protected static Vector3 BesideOnGround(Vector3 around, float distance)
    {
        var at = around + distance * SeededRandom.Shared.OnSphere();
        if (GameController.TheTerrainScript is { } terrain) at.Y = terrain.GetBaseY(at);
        return at;
    }

    /// <summary>Fire on a weak point.</summary>
    public void draw_flamme(int index, float level)
    {
        var weak = WeakPoint[index];
        level = Math.Clamp(level, 0, 1);
        DrawFire(weak.Center, weak.Radius, weak.Radius * level, 2, new Color(level, level, level));
    }

    /// <param name="tall">Height of the flames, in widths.</param>
    protected static void DrawFire(Vector3 center, float radius, float size, float tall, Color color)
    {
        for (int i = 0; i < 16; i++)
        {
            float s = size * (0.05f * Any + 0.05f) * 0.1f;
            EffectSprites.DrawFlame(center + radius * SeededRandom.Shared.InBall(), s, tall * s, color);
        }
    }

    /// <summary>A star grows where a shot will leave, for half a second.</summary>
    /// <param name="left">Seconds until then.</param>
    protected static void Announce(Vector3 muzzle, float left)
    {
        if (left > 0) EffectSprites.DrawWarning(muzzle, left, 0.5f, 3, new Color(1, 0.35f, 0.15f));
    }

    /// <summary>Soft, for ten of them a second light up the whole boss.</summary>
    protected static void FlashOfShot(Vector3 muzzle) => GameController.myStructManager.insert_light(muzzle, 1, 0.3f, 0.06f, 2, 600, 4);

    // ---------- blows ----------

    /// <summary>Keeps the blow at that place; without renewal it is over two steps later.</summary>
    public void SetVirtualCollision(Vector3 pos, int force, float radius, bool freezes = false)
    {
        if (!blow.Take(GameController.LAYERMASK.ENEMY_OFFENSIF, pos, radius, force, delay: 1)) return;
        blow.Script!.Run(pos, radius, true);
        blow.Script.SetIce(freezes);
        HasImpacted = blow.Script.AllTimeCollided();
        VirtualCollisionTimeoutCpt = 2;
    }

    public void ReleaseVirtualCollision(bool now)
    {
        if (VirtualCollisionTimeoutCpt > 0) VirtualCollisionTimeoutCpt--;
        if (now) VirtualCollisionTimeoutCpt = 0;
        if (VirtualCollisionTimeoutCpt == 0) blow.GiveBack();
    }
}
