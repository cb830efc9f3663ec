using System.Numerics;
using Tarvik.Engine;

namespace Tarvik;

/// <summary>
/// A beam that grows out of its object along +z and is over when it has its full length. Its owner aims the object. One hit
/// sphere runs along the beam, from the muzzle to the tip in twenty steps.
/// </summary>
public sealed class LaserScript : Component
{
    private const int Points = 20;

    /// <summary>Longer than any shot lasts, so that each hurts once.</summary>
    private const float HitsAgainAfter = 4;

    /// <summary>Of the sprites at the muzzle and towards the tip.</summary>
    public Color c1 = Color.White;
    public Color c2 = Color.White;

    /// <summary>Size of the glow along the beam; 0 is none.</summary>
    public float SizeDisc = 1;
    public float SizeFlare = 1.5f;

    /// <summary>This shot has touched something, or run into the ground.</summary>
    public bool AllTimeHasCollided;

    private readonly HeldSphere sphere = new();
    private LineRenderer lineRenderer = null!;
    private Light l = null!;
    private float OriginalLightRange;
    private float CurrentSize;

    /// <summary>0 while no shot is under way.</summary>
    private float MaxSize;
    private float Speed;
    private float U;

    /// <summary>Line and light shine already.</summary>
    private bool isShining;
    private bool WarmUp;

    /// <param name="max">Its full length.</param>
    /// <param name="sp">Units that it grows a second.</param>
    /// <param name="IsIce">It freezes instead of hurting.</param>
    public void Fire(float max, float sp, int force, bool IsIce)
    {
        sphere.GiveBack();
        CurrentSize = 0;
        MaxSize = max;
        Speed = sp;
        U = 0;
        AllTimeHasCollided = false;
        lineRenderer.Count = Points;
        if (sphere.Take(GameController.LAYERMASK.ENEMY_OFFENSIF, Object.Position, 1, force, HitsAgainAfter, scale: 0))
            sphere.Script!.SetIce(IsIce);
    }

    public void Stop()
    {
        CurrentSize = MaxSize = Speed = U = 0;
        WarmUp = isShining = false;
        lineRenderer.Enabled = l.Enabled = false;
        sphere.GiveBack();
    }

    public bool Busy() => MaxSize > 0;

    /// <summary>The glow at the muzzle before a shot.</summary>
    public void SetWarmUp(bool n)
    {
        WarmUp = n;
        l.Enabled = n;
    }

    public bool AllTimeCollided() => AllTimeHasCollided;

    protected override void Awake()
    {
        lineRenderer = Object.GetComponent<LineRenderer>()!;
        // Each beam moves its own texture.
        lineRenderer.Material = lineRenderer.Material.Copy();
        l = Object.GetComponent<Light>()!;
        lineRenderer.Enabled = l.Enabled = false;
        OriginalLightRange = l.Range;
    }

    /// <summary>A laser that is switched off in the middle of a shot must not leave its hit sphere behind.</summary>
    protected override void OnDisable()
    {
        if (lineRenderer != null) Stop();
    }

    protected override void Step()
    {
        if (MaxSize > 0 && PauseScript.PauseStatus < 1) Shine(GameController.DeltaTimeFloat);
        else if (WarmUp) Glow();
    }

    private void Shine(float dt)
    {
        l.Range = OriginalLightRange;
        lineRenderer.Material.MainTextureOffset = new Vector2(1 - U, 0);
        float step = dt * Speed;
        U = (U + 0.2f * step) % 1;
        CurrentSize += step;
        float seg = CurrentSize / Points;
        var sprites = GameController.SpriteEffect!;
        sprites.SetRenderingParametersIndex(EffectList.Shining);
        int frame = GameController.VblCounter_Display;
        for (int i = 0; i < Points - 1; i++)
        {
            lineRenderer.Points[i] = new Vector3(0, 0, i * seg);
            float r = SeededRandom.Shared.Next();
            var at = Object.TransformPoint(new Vector3(0, 0, i * seg + 10 * SeededRandom.Shared.Next()));
            // Half of what lies between two points, however large its owner stands there.
            if (i == frame % Points) Sweep(at, Vector3.Distance(Object.TransformPoint(new Vector3(0, 0, seg)), Object.Position) / 2);
            float size = (1 + r) * (40 - i) / 200;
            if (SizeDisc > 0 && ((i ^ frame) & 1) == 0) Put(sprites, at, size * SizeDisc, Mix((float)i / Points), 0, 1);
            if (i == 0) Put(sprites, at, size * SizeFlare, c1, 0, 11 + frame % 3);
        }
        lineRenderer.Points[Points - 1] = new Vector3(0, 0, (Points - 1) * seg);
        if (CurrentSize >= MaxSize)
        {
            Stop();
        }
        else if (!isShining)
        {
            isShining = true;
            lineRenderer.Enabled = l.Enabled = true;
        }
    }

    private void Sweep(Vector3 at, float radius)
    {
        if (sphere.Script is { } script)
        {
            script.Run(at, radius, true);
            AllTimeHasCollided = script.AllTimeCollided();
        }
        if (GameController.TheTerrainScript is { } terrain && terrain.GetBaseY(at) > at.Y) AllTimeHasCollided = true;
    }

    private void Glow()
    {
        var sprites = GameController.SpriteEffect!;
        sprites.SetRenderingParametersIndex(EffectList.Shining);
        float a = (1 + SeededRandom.Shared.Next()) * 0.25f;
        l.Range = a * OriginalLightRange;
        var at = Object.TransformPoint(new Vector3(0, 0, 10 * SeededRandom.Shared.Next()));
        if (SizeDisc > 0) Put(sprites, at, a * SizeDisc, Mix(a), 0, 1);
        Put(sprites, at, a * SizeFlare, Mix(a), SeededRandom.Shared.Range(0, 360), 11 + GameController.VblCounter_Display % 3);
    }

    /// <summary>The lights along the beam take turns and change their size in every step.</summary>
    private static void Put(SpriteRenderer sprites, Vector3 at, float size, Color color, float turn, int sprite)
    {
        var scale = new Vector3(size, size, 1);
        color *= sprites.LeftOfFlash(at, ref scale, sprite);
        sprites.Insert3DSprite(at, scale, color, turn, sprite);
    }

    private Color Mix(float part) => Color.Lerp(c1, c2, Math.Clamp(part, 0, 1));
}
