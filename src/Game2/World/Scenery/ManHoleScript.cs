/*
 * Drives a manhole from closed, through a short warning, to a lid that flies off and comes to
 * rest. Step handles the fade-in first, then the current state, and last the collision object that
 * makes the lid hurt. That object is borrowed from a pool while Offensive is true: Blow sets the
 * flag, Land clears it, and Step borrows or releases to match. VC and VCs are therefore set and
 * cleared together.
 */
using System.Numerics;
using Tarvik.Engine;
using static Tarvik.ChangeShaderCollider;

namespace Tarvik;

/// <summary>A manhole whose lid blows off under the feet of whoever comes near.</summary>
public sealed class ManHoleScript : LevelActor
{
    private const int Closed = 0;
    private const int AboutToBlow = 1;
    private const int LidFlies = 2;
    private const int LidLies = 3;
    private const float Weight = 256;

    /// <summary>Five points; it sets on fire and throws back.</summary>
    private const int LidForce = HitForce.Throws | HitForce.Flames | 5;

    private bool FirstTime;
    private SceneObject Futa = null!;
    private int Etat;
    private float Cpt;
    /// <summary>
    /// The lid's vertical speed, positive upwards, and not an acceleration; Weight is what pulls it
    /// down.
    /// </summary>
    private float Gravity;
    private Vector3 Speed;
    /// <summary>
    /// Becomes true when the manhole is first seen and is not cleared here; before that the lid
    /// does not blow.
    /// </summary>
    private bool IsVisible;

    /// <summary>The lid hurts whom it hits.</summary>
    private bool Offensive;
    private SceneObject? VC;
    private VirtualCollisionScript? VCs;

    protected override void Awake()
    {
        // The lid is used without further checks later on, so a model lacking one fails here at
        // once.
        Futa = GameController.GetChild(Object, "futa") ?? throw new InvalidOperationException($"{Object.Name} has no lid \"futa\".");
        Build("manhole");
        cs.SetVisible(false);
    }

    protected override void OnBecameVisible() => IsVisible = true;

    public override void Init(int idx, int deb)
    {
        Wake(idx);
        alpha = 0;
        Offensive = false;
        FirstTime = true;
        VC = null;
        VCs = null;
    }

    protected override void Step()
    {
        if (IsPassed)
        {
            // Step will not run again once this is switched off, so the borrowed collision object
            // has to go back first.
            Release();
            Object.SetActiveWithChildren(false);
            return;
        }
        Appear();
        switch (Etat)
        {
            case Closed:
                var off = GameController.TheHeros!.Position - Object.Position;
                // Height is left out of the distance. A faster hero sets it off from further away:
                // at a speed of 20 the reach is 100.
                if (!IsVisible || !GameController.Heros_CanShoot || !Hero.OnGround
                    || new Vector2(off.X, off.Z).Length() >= Hero.Speed.Length() + 80)
                {
                    break;
                }
                Etat = AboutToBlow;
                Cpt = 0;
                break;
            case AboutToBlow:
                Cpt += DeltaTime;
                // Red on odd frames and normal on even ones, for about a second.
                if ((GameController.VblCounter_Display & 1) != 0) cs.SetShader(ShaderType.FLATCOLOR, new Color(1, 0, 0), false);
                else cs.SetShader(ShaderType.ORIGINAL, Color.White, false);
                if (Cpt > 1) Blow();
                break;
            case LidFlies:
                FlyLid();
                break;
        }
        // Tested after the state has run, so a lid that landed in this very step stops hurting at
        // once.
        if (!Offensive)
        {
            Release();
            return;
        }
        var lid = Futa.Position;
        // If the pool has nothing free, the lid flies on harmlessly and asks again at the next
        // step.
        if (VCs == null && GameController.GetVirtualCollisionFromPool() is { } free)
        {
            VC = free;
            VCs = free.GetComponent<VirtualCollisionScript>()!;
            free.SetActiveWithChildren(true);
            VCs.Init(GameController.LAYERMASK.OFFSENSIVE_ALL, lid, 30, LidForce, 0, -1, -1, 1);
        }
        VCs?.Run(lid, 30, true);
    }

    private void Appear()
    {
        if (FirstTime)
        {
            if (!IsInSight(Object.Position)) return;
            FirstTime = false;
            cs.SetVisible(true);
            alpha = 0;
        }
        // Only a closed manhole fades in. Later states choose their own shaders, which this would
        // overwrite.
        if (Etat != Closed) return;
        alpha += GameController.DeltaTimeFloatReal;
        if (alpha < 1)
        {
            cs.SetShader(ShaderType.LITEDDIFFUSECOLORBLEND, new Color(1, 1, 1, alpha), true);
            return;
        }
        alpha = 1;
        cs.SetShader(ShaderType.ORIGINAL, Color.White, false);
    }

    private void Blow()
    {
        // With 256 upwards against a Weight of 256, the lid climbs for about one second, to some
        // 128 above its start.
        Gravity = 256;
        Etat = LidFlies;
        var v = Dice.OnSphere();
        Speed = new Vector3(10 * v.X, 0, 10 * v.Z);
        cs.SetShader(ShaderType.LITEDDIFFUSECOLOR, new Color(0.2f, 0.2f, 0.2f), true);
        Cpt = 0;
        var lid = Futa.Position;
        GameController.myStructManager.insert_light(lid + new Vector3(0, 0, 10), 1, 0.3f, 0.06f, 4, 300, 1);
        GameController.myStructManager.insert_explosion(lid + new Vector3(0, 0, 10), 0.3f, Vector3.Zero);
        GameController.PlayExtra3D(lid, GameController.GCO.SOUND_explo, 1, 0.5f + 0.5f * Dice.Next());
        GameController.TheCameraScript.SetCameraChoc3D(lid, 2, 2);
        Offensive = true;
    }

    private void FlyLid()
    {
        Gravity -= Weight * DeltaTime;
        var q = Futa.Position + Speed * DeltaTime;
        Speed = Maths.Ease(Speed, Vector3.Zero, DeltaTime);
        q.Y += Gravity * DeltaTime;
        float ground = GroundAt(q) + 2;
        Futa.Turn(160 * DeltaTime, -180 * DeltaTime, 0);
        // The lid starts out close to the ground, so without the test for falling it could land in
        // its first step.
        if (q.Y <= ground && Gravity < 0) Land(ref q, ground);
        // Written after Land, which may have moved q up to ground level.
        Futa.Position = q;
        if (Cpt < 1 && IsVisible && GameController.VblCounter_Display % 4 == 0)
            GameController.myStructManager.insert_smoke_color(
                Object.Position, 0.2f, 0.3f, Vector3.Zero, 70, EffectList.Shining, new Color(1, 0.7f, 0.3f), Color.Black);
    }

    private void Land(ref Vector3 q, float ground)
    {
        Offensive = false;
        q.Y = ground;
        // Lays the lid level again after its tumbling.
        Futa.Rotation = Quaternion.Identity;
        Etat = LidLies;
        GameController.TheCameraScript.SetCameraChoc3D(q, 2, 2);
        GameController.PlayExtra3D(q, GameController.GCO.SOUND_choc, 0.3f, 1);
        if (!IsVisible) return;
        // Five puffs scattered around the lid, sized 5, 7, 9, 11 and 13.
        for (int i = 0; i < 5; i++)
        {
            var v = Dice.OnSphere();
            GameController.myStructManager.insert_smoke(
                q + 5 * new Vector3(v.X, 0, v.Z), 0.15f, Vector3.Zero, 5 + 2 * i, EffectList.Darkening);
        }
    }

    /// <summary>
    /// May be called at any time: with nothing borrowed it returns at once.
    /// </summary>
    private void Release()
    {
        if (VC == null) return;
        VCs!.Stop();
        VC.SetActiveWithChildren(false);
        VC = null;
        VCs = null;
    }
}
