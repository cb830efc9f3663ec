using System.Numerics;
using Tarvik.Engine;

namespace Tarvik;

// Being hit: what arrives between two steps is counted together in the next one.
public abstract partial class Boss
{
    /// <summary>The camera's cuts to a weak point that was hit in slow motion carry this and its number.</summary>
    private const int CutToHit = 100;

    /// <summary>Nearer to the camera than the plate that was hit, or it would hide them.</summary>
    private const float SparksAhead = 40;

    /// <summary>For each unit of distance: they are seen as well on who stands far away.</summary>
    private const float SparksSize = 0.0012f;

    /// <summary>Of the light on a weak point, for each unit of its radius.</summary>
    private const float HaloSize = 0.03f;

    /// <summary>What a halo covers of the picture at most.</summary>
    private const float LargestHalo = 0.06f;

    /// <summary>By which that light beats in each step: once a second.</summary>
    private const float Beat = MathF.Tau / 60;

    public virtual void ApplyDamage(ColInfo data)
    {
        if (Life <= 0) return;
        int hit = getweakpoint(data.hit);
        if (hit < 0)
        {
            if (data.hit.Layer == GameController.LAYER.NOBOSSDAMAGE) Deflect(data.pos);
            return;
        }
        var weak = WeakPoint[hit];
        GameController.Check_Shoot_Accuracy();
        weak.CurrenDamageMissile = data.missile;
        if ((data.force & HitForce.SlowMotion) != 0 && weak.CurrentDamageSlowMotionDelay <= 0) weak.CurrentDamageSlowMotion = true;
        if ((data.force & HitForce.Flames) != 0) weak.CurrentDamageFlamme = true;
        weak.CurrentDamage += data.force & HitForce.Damage;
    }

    /// <summary>The armour rings and throws sparks: who aims there must notice that it does no harm.</summary>
    private static void Deflect(Vector3 at)
    {
        var way = GameController.TheCamera.Position - at;
        GameController.myStructManager.insert_impact(
            at + SparksAhead * Maths.NormalizeOrZero(way), (int)EnumSprite.SPR.SPR_IMPACT2, 3, MathF.Max(0.4f, SparksSize * way.Length()),
            Any > 0.5f);
        GameController.PlayExtra3D(at, GameController.GCO.SOUND_choc4, 0.6f, 1.5f + 0.2f * Any);
    }

    /// <summary>Where it can be hurt now beats with the light of its lamps.</summary>
    private void ShowWhereToAim()
    {
        if (!IsTarget || !Touchable || Invincible > 0) return;
        if (GameController.SpriteEffect is not { } sprites) return;
        var lamp = lamps[0].Color;
        float strength = (0.45f + 0.25f * MathF.Sin(Beat * GameController.VblCounter_Display))
            / MathF.Max(lamp.R, MathF.Max(lamp.G, lamp.B));
        var light = new Color(lamp.R * strength, lamp.G * strength, lamp.B * strength);
        foreach (var weak in WeakPoint)
        {
            var way = Maths.NormalizeOrZero(GameController.TheCamera.Position - weak.Center);
            var place = weak.Center + way * weak.Radius;
            // Whoever flies past is not to be blinded.
            float size = sprites.AtMost(LargestHalo, place, weak.Radius * HaloSize, (int)EnumSprite.SPR.SPR_BULLETF);
            EffectSprites.DrawGlow(place, size, size, light);
        }
    }

    /// <returns>Which weak point the part is, or -1.</returns>
    public int getweakpoint(SceneObject? part)
    {
        for (int i = 0; i < WeakPoint.Length; i++)
        {
            if (WeakPoint[i].Point == part) return i;
        }
        return -1;
    }

    /// <returns>The damage that counts.</returns>
    private int TakeHits(float dt)
    {
        int sum = 0;
        bool wasHit = false;
        for (int i = 0; i < NbWeakPoint; i++)
        {
            var weak = WeakPoint[i];
            weak.CurrentDamageSlowMotionDelay -= dt;
            if (weak.CurrentDamageSlowMotionDelay <= 0.1f) weak.CurrentDamageSlowMotionDelay = 0;
            var camera = GameController.TheCameraScript;
            if (camera.JumpInProgress && camera.GetCameraJumperUserData() == CutToHit + i)
            {
                camera.SetCameraJumperUserData(-1);
                choisi_etat_encaisse(AnyOf(HitsInFilm));
                ExplosePoint(i);
            }
            if (weak.ImpactInFlamme > 0)
            {
                draw_flamme(i, weak.ImpactInFlamme);
                weak.ImpactInFlamme = MathF.Max(0, weak.ImpactInFlamme - 0.5f * dt);
            }
            if (weak.CurrentDamage <= 0) continue;
            wasHit = true;
            TakeHit(i, weak, ref sum);
        }
        if (wasHit && Enerve < 10) Enerve++;
        return sum;
    }

    private void TakeHit(int i, WeakSpot weak, ref int sum)
    {
        weak.ImpactShaderColor = HitColor;
        if (weak.CurrentDamageFlamme)
        {
            weak.ImpactInFlamme = 1;
            weak.ImpactShaderColor.A = 3;
        }
        if (weak.CurrentDamageSlowMotion)
        {
            ShowImpactPoint(i);
            Touchable = true;
            Invincible = 0;
            weak.CurrentDamageSlowMotionDelay = 2;
        }
        if (weak.CurrenDamageMissile) Touchable = true;
        Shake(P, Weight * (1 + Any));
        if (Touchable && Invincible <= 0)
        {
            GameController.record_hit_bonus();
            GameController.Add_Score(50);
            ExtraRotation.X += 16;
            ExtraRotation.Y += AnyOf(8) - 4;
            if (Etat != StateBoss.ETAT_encaisse) choisi_etat_encaisse(AnyOf(Hits.Length));
            sum += weak.CurrentDamage;
        }
        else
        {
            ExtraRotation.X += 8;
            if (Etat == StateBoss.ETAT_parade) sum = 2;
        }
        ExtraRotation.X = MathF.Min(ExtraRotation.X, 20);
        ExtraRotation.Y = Math.Clamp(ExtraRotation.Y, -20, 20);
    }

    /// <summary>The camera cuts to it; when it is there, the boss reels and the weak point bursts.</summary>
    public void ShowImpactPoint(int n)
    {
        var weak = WeakPoint[n];
        GameController.TheCameraScript.SetCameraJumper(weak.WeakPointOffset, weak.WeakPointLookAt, -1, weak.Point, CutToHit + n, 36);
    }

    private void TakeDamage(int sum)
    {
        if (sum <= 0) return;
        GameController.BossEnergieDisplayImpact = 5;
        Life -= sum;
        // Without energy nobody wins.
        if (Life <= 0) Life = GameController.Heros_Energy == 0 ? 1 : 0;
        TotalDamage += sum;
        if (TotalDamage <= TheLifeCopy / 5 || Life < 1) return;
        TotalDamage = 0;
        BreakOff();
        for (int i = 0; i < NbWeakPoint; i++)
        {
            if (WeakPoint[i].CurrentDamageSlowMotionDelay == 0) ExplosePoint(i);
        }
    }

    /// <summary>The shimmer of who can't be hurt, or the glow where it was hit; several glows take turns.</summary>
    private void Paint(float dt)
    {
        if (Invincible > 0 && (GameController.VblCounter_Display & 1) != 0 && !GameController.TheCameraScript.JumpInProgress)
        {
            // Soft, for it may fill the whole picture.
            cs.SetShader(ChangeShaderCollider.ShaderType.LITEDDIFFUSECOLOR, new Color(0.9f, 0.8f, 0.8f), true);
            return;
        }
        if (Etat == StateBoss.ETAT_mort) return;
        int lit = 0;
        foreach (var weak in WeakPoint)
        {
            if (weak.ImpactShaderColor.A > 0) lit++;
        }
        if (lit == 0)
        {
            cs.SetShader(ChangeShaderCollider.ShaderType.ORIGINAL, Color.White, false);
            return;
        }
        int shown = GameController.VblCounter_Display % lit;
        foreach (var weak in WeakPoint)
        {
            if (weak.ImpactShaderColor.A <= 0) continue;
            if (shown-- == 0) cs.SetShaderBossImpact(weak.ImpactShaderColor, weak.Center, weak.Radius * ImpactMultiplicateur);
            weak.ImpactShaderColor.A = MathF.Max(0, weak.ImpactShaderColor.A - 8 * dt);
        }
    }
}
