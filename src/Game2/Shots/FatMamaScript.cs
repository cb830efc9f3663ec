/*
 * Takes a bomb through two states kept in Etat: 0 while it falls, 2 once it has landed or been
 * shot down. Init sets the state and the counters anew for each drop. Step calls Fall, which fills
 * NbExplo on landing; manage_ligne_explo then works that count off and hands the place of a blast
 * to Hurt through PosCollision and NeedActiveCollision. A hit in the air leaves the count at zero,
 * so no blasts follow.
 */
using System.Numerics;
using Tarvik.Engine;

namespace Tarvik;

/// <summary>
/// The bomb that bombers drop. Its nose sinks as it falls, and where it lands it tears a line of blasts into the ground, on
/// along its way. Shot down in time, it only leaves gold.
/// </summary>
public sealed class FatMamaScript : Warhead, IActor
{
    private const int Blasts = 7;
    private const float BlastsApart = 150;
    private const float BlastEvery = 0.25f;
    private const float BlastRadius = 200;

    private readonly LockedLoop whistle = new();
    private readonly HeldSphere sphere = new();
    private Vector3 Pos;

    /// <summary>In the bomb's own axes.</summary>
    private Vector3 Speed;
    private Quaternion TheQ;

    /// <summary>The way that the blasts go.</summary>
    private Quaternion OriginalQ;
    private int Force;
    private readonly HeldLock mark = new();
    private float Pitch;

    private Vector3 PosExplo;
    private int NbExplo;
    private float CptExplo;

    /// <summary>Steps for which the last blast still hurts, and where.</summary>
    private int NeedActiveCollision;
    private Vector3 PosCollision;

    /// <param name="f">Force of its blasts.</param>
    public void Init(Vector3 p, Quaternion Q, int f, float sped)
    {
        cs.ResetGlobalVar();
        Pos = p;
        TheQ = OriginalQ = Q;
        Object.SetPose(p, Q);
        Ignite(2, -5, 0.1f, 0.05f);
        Force = f;
        cs.SetVisible(true);
        cs.ActiveNormalCollider();
        Etat = 0;
        Speed = new Vector3(0, 0, sped);
        HideTrail();
        ShowTrail();
        light.Enabled = true;
        mark.Forget();
        NbExplo = 0;
        NeedActiveCollision = 0;
        whistle.Forget();
        Pitch = 2;
    }

    public void ApplyDamage(ColInfo data)
    {
        // Only a falling bomb can be hit: a second hit scores nothing, and one after landing does
        // not cut the blasts short.
        if (Etat != 0) return;
        GameController.Check_Shoot_Accuracy();
        Blast.Small(Pos, 0.1f);
        GameController.Add_Score(50);
        GameController.InsertBonus(Pos, BonusScript.BonusType.GOLD, false);
        Blast.Shake(Pos);
        Etat = 2;
        DelayDestroy = 0;
        NbExplo = 0;
    }

    protected override void Step()
    {
        float dt = GameController.DeltaTimeFloat;
        // Read before Fall can change Etat, so the step of landing still keeps the mark and the
        // fading starts one step later.
        bool wasFalling = Etat == 0;
        if (wasFalling)
        {
            Fall(dt);
        }
        else
        {
            manage_ligne_explo(dt);
            whistle.Stop();
            FadeAway(dt);
            trail.Duration = 1;
            // Step also drives the blasts, so the bomb must stay until their count is used up,
            // even with DelayDestroy past 1.
            if (DelayDestroy > 1 && NbExplo == 0)
            {
                sphere.GiveBack();
                mark.GiveBack();
                Leave();
                return;
            }
        }
        Hurt();
        if (wasFalling) mark.Keep(Object, 2, 0.5f, 0, 0, true, 0.5f, visible: true);
        else mark.GiveBack();
    }

    private void Fall(float dt)
    {
        whistle.Play(GameController.GCO.SOUND_turbine, Pos, 1, Pitch);
        // From 2 down by 0.2 a second, it reaches its floor of 0.5 after 7.5 seconds.
        Pitch = MathF.Max(Pitch - 0.2f * dt, 0.5f);
        // Speed is turned by TheQ below, so the path bends down together with the nose.
        TheQ = Maths.Blend(TheQ, Maths.LookRotation(-Vector3.UnitY, Vector3.Transform(Vector3.UnitY, TheQ)), 0.3f * dt);
        Pos += Vector3.Transform(Speed, TheQ) * dt;
        // Without terrain the ground lies at float.MinValue, and the bomb falls on until it is
        // shot.
        float ground = GameController.TheTerrainScript?.GetBaseY(Pos) ?? float.MinValue;
        if (Pos.Y <= ground)
        {
            Pos.Y = ground;
            Etat = 2;
            DelayDestroy = 0;
            PosExplo = Pos;
            NbExplo = Blasts;
            // The first one goes off at once.
            CptExplo = 1;
            manage_ligne_explo(dt);
        }
        Object.SetPose(Pos, TheQ);
    }

    private void manage_ligne_explo(float tf)
    {
        if (NbExplo == 0) return;
        CptExplo += tf;
        if (CptExplo <= BlastEvery) return;
        NbExplo--;
        CptExplo = 0;
        // The move to the next place ignores slopes, so the height is read again for each blast.
        if (GameController.TheTerrainScript is { } terrain) PosExplo.Y = terrain.GetBaseY(PosExplo);
        NeedActiveCollision = 5;
        PosCollision = PosExplo;
        GameController.myStructManager.insert_explosion2(PosExplo, 3);
        Blast.Sound(PosExplo);
        Blast.Shake(PosExplo, 3);
        GameController.InsertNewExploDebris(PosExplo, 2);
        GameController.myStructManager.insert_light(PosExplo, 1, 0.3f, 0.06f, 4, 500, 1);
        // OriginalQ keeps the heading of the drop, while TheQ has tipped downwards. The seventh
        // blast lies 6 * 150 = 900 units from the first, heights aside.
        PosExplo += Vector3.Transform(new Vector3(0, 0, BlastsApart), OriginalQ);
    }

    private void Hurt()
    {
        if (NeedActiveCollision == 0)
        {
            sphere.GiveBack();
            return;
        }
        // Counted before the strike: 5 allows five strikes, and the call after them returns the
        // sphere unless another blast has set the count again.
        NeedActiveCollision--;
        // Take arms a sphere only if none is held, and Run then gives it the current place. With
        // the pool empty, the next step tries again.
        if (sphere.Take(GameController.LAYERMASK.ENEMY_OFFENSIF, PosCollision, BlastRadius, Force))
            sphere.Script!.Run(PosCollision, BlastRadius, true);
    }
}
