/*
 * Init starts or restarts a strike, and Step plays it until its time is up and then switches the
 * object off. Awake must have run first, as it fetches the line and the light that Init turns on.
 * Aim picks the place once and CenterPos keeps it, while the object itself jitters around it. The
 * sphere that hurts is put at CenterPos a few steps in, unless the strike is fake, and is released
 * when the object is disabled.
 */
using System.Numerics;
using Tarvik.Engine;

namespace Tarvik;

/// <summary>
/// One strike of light from the sky, for half a second of real time. It looks for something that can be locked on, or hits
/// somewhere before the camera.
/// </summary>
public sealed class RayStrickScript : Component
{
    private const float Lasts = 0.5f, Reach = 1500, Radius = 200;
    private const int Damage = HitForce.SlowMotion | HitForce.Throws | HitForce.Flames | 30;

    /// <summary>The step in which it begins to hurt.</summary>
    private const int HitStep = 5;

    public Color OriginalStart = Color.White;
    public Color OriginalEnd = Color.White;

    private readonly HeldSphere sphere = new();
    private LineRenderer lr = null!;
    private Light l = null!;
    private float OriginalLightRange;
    private Color originalLightColor;
    private Vector3 CenterPos;

    /// <summary>Seconds left.</summary>
    private float Cpt;

    /// <summary>Steps.</summary>
    private int Cpti;
    private bool IsFake;

    /// <param name="fake">For show: it aims at nothing and hurts nobody.</param>
    public void Init(bool fake)
    {
        Cpt = Lasts;
        Cpti = 0;
        IsFake = fake;
        l.Range = OriginalLightRange;
        l.Color = originalLightColor;
        lr.Enabled = l.Enabled = true;
        // Aim reads IsFake, so that is set first; Smoke reads the object's position, so the object
        // is moved before it.
        CenterPos = Aim();
        Object.Position = CenterPos;
        lr.Count = 2;
        lr.Points[0] = Vector3.Zero;
        // Height above the hit: the top ends 400 above the camera, but the line is at least 400
        // long. With the camera at 300 and the hit at 50 it is 650 long and ends at 700.
        lr.Points[1] = new Vector3(0, MathF.Max(400, GameController.TheCamera.Position.Y + 400 - CenterPos.Y), 0);
        Shine(OriginalStart, OriginalEnd);
        Blast.Shake(CenterPos, 3, 3);
        Blast.Sound(CenterPos);
        GameController.InsertNewExploDebris(CenterPos, 0.5f);
        Smoke(1);
        GameController.MainLight.Color = Color.Black;
        // A sphere left from an earlier strike must not hurt during the steps before this one
        // takes its own.
        ReleaseVirtualCollision(true);
    }

    public void SetVirtualCollision(Vector3 pos, float radius) =>
        sphere.Strike(GameController.LAYERMASK.HEROS_OFFENSIF, pos, radius, Damage, stays: 2);

    public void ReleaseVirtualCollision(bool now) => sphere.Release(now);

    protected override void Awake()
    {
        lr = Object.GetComponent<LineRenderer>()!;
        // Step changes the texture scale, which should not show on other lines with the same
        // material.
        lr.Material = lr.Material.Copy();
        l = Object.GetComponentInChildren<Light>()!;
        OriginalLightRange = l.Range;
        originalLightColor = l.Color;
        lr.Enabled = l.Enabled = false;
    }

    protected override void OnDisable() => ReleaseVirtualCollision(true);

    protected override void Step()
    {
        // The countdown uses real time, so the pause is checked here; a paused strike keeps its
        // time and its step count.
        if (PauseScript.PauseStatus > 0) return;
        Cpt -= GameController.DeltaTimeFloatReal;
        if (Cpt <= 0)
        {
            Object.SetActiveWithChildren(false);
            return;
        }
        Cpti++;
        if (Cpti == HitStep && !IsFake) SetVirtualCollision(CenterPos, Radius);
        if ((Cpti & 1) != 0) Shine(Color.White, Color.White);
        else Shine(OriginalStart, OriginalEnd);
        // Only steps 4, 8, 12 and so on get past this.
        if (Cpti % 4 != 0) return;
        var random = SeededRandom.Shared;
        lr.Material.MainTextureScale = new Vector2(1 + random.Next(), 1);
        Object.Position = CenterPos + new Vector3(random.Range(-10, 10), random.Range(-10, 10), random.Range(-10, 10));
        Smoke(0.5f);
    }

    private Vector3 Aim()
    {
        var random = SeededRandom.Shared;
        var target = Vector3.Zero;
        // The draw is made only once a target is found, and then about half the strikes take it;
        // the others overwrite it below.
        if (!IsFake && GameController.MissileLockSystem!.GetTargetRandom(ref target, GameController.TheHeros!.Position, Reach)
            && random.Next() <= 0.5f)
        {
            return target;
        }
        target = GameController.TheCamera.TransformPoint(
            new Vector3(random.Range(-200, 200), random.Range(-500, 200), random.Range(40, 400)));
        // Raises a point that lies under the ground, and leaves one in the air where it is.
        if (GameController.TheTerrainScript is { } terrain) target.Y = MathF.Max(target.Y, terrain.GetBaseY(target));
        return target;
    }

    private void Shine(Color start, Color end)
    {
        lr.StartColor = start;
        lr.EndColor = end;
    }

    private void Smoke(float scale) =>
        GameController.myStructManager.insert_smoke(
            Object.Position, (1 + 2 * SeededRandom.Shared.Next()) * scale, Vector3.Zero, 50 * SeededRandom.Shared.Next(),
            EffectList.Shining);
}
