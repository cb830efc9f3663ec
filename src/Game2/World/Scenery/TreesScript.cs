/*
 * Takes a tree from standing through burning to exploded, with Etat as the gate between the steps.
 * Init places it and picks the flame spots, and ApplyDamage merely lights it. From then on Step
 * counts the burn time, darkens the model, adds flames and smoke, and calls ExploseMe when the
 * time is up. Init makes it ready to burn again.
 */
using System.Numerics;
using Tarvik.Engine;
using static Tarvik.ChangeShaderCollider;

namespace Tarvik;

/// <summary>A tree that catches fire at any hit and bursts when it has burnt for a while.</summary>
public sealed class TreesScript : LevelActor, IActor
{
    private const int Standing = 0;
    private const int Burning = 1;
    private const int Exploded = 3;
    private const float BurnSeconds = 15;

    private readonly Vector3[] OffsetFlamme = new Vector3[16];
    private int DebrisID = -1;
    private bool IsVisible;
    private int Etat;
    private float FlammeCpt;
    private int Cpt;

    protected override void Awake() => Build("tree", ShaderType.ORIGINAL);

    protected override void OnBecameVisible() => IsVisible = true;

    protected override void OnTriggerStay(Collider own, Collider other) => TellBall(other);

    public override void Init(int idx, int deb)
    {
        Wake(idx);
        DebrisID = deb;
        Etat = Standing;
        cs.ActiveNormalCollider();
        var p = Object.Position;
        // The random direction loses its height and gets that of the ground at the spot, so the
        // flames follow a slope.
        for (int i = 0; i < OffsetFlamme.Length; i++)
        {
            var v = Dice.OnSphere();
            var at = p + 0.25f * Radius * new Vector3(v.X, 0, v.Z);
            OffsetFlamme[i] = at with { Y = GroundAt(at) };
        }
        ScaleRadius();
    }

    public void ApplyDamage(ColInfo data)
    {
        // Only a standing tree catches fire, so further hits can't restart the counters and put
        // off the burst.
        if (Etat != Standing) return;
        Etat = Burning;
        FlammeCpt = 0;
        Cpt = 0;
    }

    protected override void Step()
    {
        if (IsPassed)
        {
            Object.SetActiveWithChildren(false);
            return;
        }
        if (Etat != Burning) return;
        FlammeCpt += DeltaTime;
        // Grows from 0.1 to its limit of 1 at 9 seconds. After 4 seconds it is 0.5, which makes
        // the grey below 0.65.
        float a = MathF.Min(0.1f * FlammeCpt + 0.1f, 1);
        if (IsVisible)
        {
            float c = 1 - 0.7f * a;
            cs.SetShader(ShaderType.DIFFUSECOLOR, new Color(c, c, c), true);
            draw_flamme(a);
        }
        // Counted in steps, not seconds: the first puff comes with the eighth step, whether the
        // tree is visible or not.
        if (++Cpt % 8 == 0) Smoke(Object.Position, Radius * 0.01f, new Vector3(0, 100 * a, 0));
        if (FlammeCpt > BurnSeconds) ExploseMe(Object.Position);
    }

    public void draw_flamme(float level)
    {
        for (int i = 0; i < 8; i++)
        {
            // Both sizes are rolled anew on every call, which makes the flames flicker.
            EffectSprites.DrawFlame(
                OffsetFlamme[i], 0.3f * level * (1 + Dice.Next()), level * (1 + Dice.Next()), new Color(level, level, level));
        }
    }

    public void ExploseMe(Vector3 pos)
    {
        cs.SetShader(ShaderType.ORIGINAL, Color.White, true);
        GameController.myStructManager.insert_explosion(pos, 0.1f, Vector3.Zero);
        GameController.myStructManager.insert_explosion2(pos with { Y = GroundAt(pos) }, 0.6f);
        GameController.PlayExtra3D(pos, GameController.GCO.SOUND_explo, 1, 0.5f + 0.5f * Dice.Next());
        GameController.PlayExtra3D(pos, GameController.GCO.WoodBreaks, 1, 0.9f);
        GameController.TheCameraScript.SetCameraChoc3D(pos, 2, 2);
        // Ends the burning for Step, and makes ApplyDamage refuse hits until Init is called.
        Etat = Exploded;
        // A negative DebrisID, as before Init, means no debris: the model is just hidden.
        if (DebrisID >= 0) cs.ExplodeWithDebrisGeneratorGROUND(Object, DebrisID, new Color(0.1f, 0.1f, 0.1f));
        else cs.SetVisible(false);
        cs.ActiveNoneCollider();
        Object.SetActiveWithChildren(false);
    }
}
