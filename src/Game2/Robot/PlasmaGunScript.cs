using System.Numerics;
using Tarvik.Engine;

namespace Tarvik;

/// <summary>
/// The crackling beam of the plasma gun. It bends from the muzzle towards a target that changes several times a second, and
/// one point of it at a time hurts.
/// </summary>
public sealed class PlasmaGunScript : Component
{
    private const int Points = 20;
    private const float Reach = 1000, SphereRadius = 40, OverGround = 5;
    private const int Damage = HitForce.Throws | HitForce.Flames | 30;

    /// <summary>Seconds for which it goes on by itself.</summary>
    private const float Patience = 0.5f;

    /// <summary>Of its glow, at the muzzle and at the target.</summary>
    public Color c1 = Color.White;
    public Color c2 = Color.White;
    public float SizeDisc = 1;
    public float SizeFlare = 1.5f;

    /// <summary>Seconds that the beam stays on without <see cref="Active"/>.</summary>
    public float WatchDog;

    private readonly HeldSphere sphere = new();
    private readonly LockedLoop hum = new();
    private LineRenderer lr = null!;
    private Light l = null!;
    private bool Master;
    private float U;
    private float Speed;
    private Vector3 Target;
    private Vector3 CurrentTarget;

    /// <summary>Seconds since it chose its target; 0 before the first one.</summary>
    private float CptF;
    private float SoundPitch = 0.5f;

    /// <param name="s">How fast its light runs.</param>
    /// <param name="ms">Not used.</param>
    public void StartPlasma(float s, float ms)
    {
        Master = true;
        Speed = s;
        CptF = 0;
        WatchDog = Patience;
        // The last beam may still hold one, if a hit broke it off.
        sphere.GiveBack();
        sphere.Take(GameController.LAYERMASK.HEROS_OFFENSIF, Object.Position, SphereRadius, Damage, 0.1f, sound: 101, scale: 0);
        SoundPitch = 0.5f;
    }

    /// <summary>The robot still fires.</summary>
    public void Active() => WatchDog = Patience;

    public void StopPlasma()
    {
        Master = false;
        WatchDog = 0;
        sphere.GiveBack();
        hum.Stop();
    }

    protected override void Awake()
    {
        lr = Object.GetComponent<LineRenderer>()!;
        lr.Material = lr.Material.Copy();
        lr.Count = Points;
        l = Object.GetComponent<Light>()!;
        lr.Enabled = l.Enabled = false;
    }

    protected override void OnDisable()
    {
        if (Master) StopPlasma();
    }

    protected override void Step()
    {
        lr.Enabled = l.Enabled = Master;
        if (!Master) return;
        float dt = GameController.DeltaTimeFloat;
        WatchDog -= dt;
        if (WatchDog < 0)
        {
            StopPlasma();
            return;
        }
        if (CptF is 0 or > 0.15f) ChooseTarget();
        hum.Play(GameController.GCO.SOUND_turbine, Object.Position, 1, MathF.Min(SoundPitch, 3));
        SoundPitch += (2.5f - SoundPitch) * Math.Clamp(2 * dt, 0, 1);
        CurrentTarget += (Target - CurrentTarget) * Math.Clamp(10 * dt, 0, 1);
        CptF += dt;
        U = (U + dt * Speed * 0.2f) % 1;
        lr.Material.MainTextureOffset = new Vector2(1 - U, 0);
        Crackle();
    }

    private void ChooseTarget()
    {
        var random = SeededRandom.Shared;
        var robot = GameController.TheHeros!;
        if (!GameController.MissileLockSystem!.GetTargetRandomPlasmaButBidon(ref Target, robot.Position, Reach) || random.Next() > 0.8f)
            Target = robot.TransformPoint(new Vector3(random.Range(-50, 50), random.Range(-50, 50), random.Range(100, 200)));
        Target += new Vector3(random.Range(-10, 10), random.Range(-10, 10), random.Range(-10, 10));
        Target = OverTheGround(Target);
        if (CptF == 0) CurrentTarget = Target;
        CptF = 0.001f;
    }

    /// <summary>Twenty points, each turned a little more towards the target than the one before.</summary>
    private void Crackle()
    {
        var p = Object.Position;
        var r = Object.Rotation;
        float step = Vector3.Distance(CurrentTarget, p) / Points;
        var sprites = GameController.SpriteEffect!;
        sprites.SetRenderingParametersIndex(EffectList.Shining);
        int frame = GameController.VblCounter_Display;
        for (int i = 0; i < Points; i++)
        {
            float size = (40 - i) / 200f * (1 + SeededRandom.Shared.Next());
            lr.Points[i] = p;
            if (((i ^ frame) & 1) == 0)
                sprites.Insert3DSprite(p, new Vector3(size * SizeDisc, size * SizeDisc, 1), Color.Lerp(c1, c2, (float)i / Points), 1);
            if (i == Points - 1)
                sprites.Insert3DSprite(p, new Vector3(size * SizeFlare, size * SizeFlare, 1), Color.Lerp(c1, c2, 0.95f), 11 + frame % 3);
            if (i == frame % Points)
            {
                if (sphere.Script is { } script)
                {
                    script.SetMissile(true);
                    script.Run(p, SphereRadius, true);
                }
                if (frame % 8 == 0) Blast.Shake(p);
            }
            p = OverTheGround(p + Vector3.Transform(new Vector3(0, 0, step), r));
            r = Maths.Blend(r, Maths.LookRotation(CurrentTarget - p), 0.3f);
        }
    }

    private static Vector3 OverTheGround(Vector3 p)
    {
        if (GameController.TheTerrainScript is { } terrain) p.Y = MathF.Max(p.Y, terrain.GetBaseY(p) + OverGround);
        return p;
    }
}
