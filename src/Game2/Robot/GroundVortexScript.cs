/*
 * Drives a super weapon through four states kept in Etat: StartVortex makes it grow, Step leads it
 * on to spinning and the burst, and SendWaves ends it by switching the object off. ApplyScale
 * derives the circles' size and colour, the spark sizes and the lamp's colour from NowScale, and
 * Step the turning speed. Awake must have run before StartVortex, since it stores the template's
 * sizes and makes the material copies. OnDisable lets go of the hit sphere and the lamp when the
 * object is switched off.
 */
using System.Numerics;
using Tarvik.Engine;

namespace Tarvik;

/// <summary>
/// The super weapon that grows and spins around the robot, then sends three waves over the ground. It runs on real time, for
/// the rest of the world stands nearly still meanwhile.
/// </summary>
public sealed class GroundVortexScript : Component
{
    private const int Grows = 0, Spins = 1, Bursts = 2, Over = 3;
    /// <summary>
    /// A layer for DrawMesh rather than a mask, in spite of its name.
    /// </summary>
    private const int CAMERA_3D_LAYER_MASK = GameController.LAYER.LEVEL_OBJNoLight;

    /// <summary>Of the template, at its full size.</summary>
    private const float FullScale = 80;
    /// <summary>
    /// Three flags or-ed with 60 in one int, so another number must keep clear of the flags' bits.
    /// </summary>
    private const int Damage = HitForce.SlowMotion | HitForce.Throws | HitForce.Flames | 60;

    /// <summary>Radius of a wave's disc at scale 1, by which the hits keep behind it.</summary>
    private const float WaveRadius = 30;
    private const int Waves = 3;

    /// <summary>0 growing, 1 spinning, 2 waves, 3 over.</summary>
    public int Etat = Over;

    /// <summary>They turn about the robot, each at its own speed.</summary>
    public required SceneObject Circle1, Circle2;

    /// <summary>Of both circles; its colour is theirs at full size.</summary>
    public required Material VFX_Circle_mat;

    /// <summary>Sparks on their ways round.</summary>
    public required SceneObject Ring1, Ring2;
    public required Geometry WaveMesh;
    public required Material[] WaveMaterial;
    public required Color[] WaveColor;

    private readonly HeldSphere sphere = new();
    private readonly Material[] WaveMaterialCopy = new Material[Waves];
    private readonly float[] WaveScale = new float[Waves];
    private readonly float[] WaveLight = new float[Waves];
    private readonly ParticleSystem[] sparks = new ParticleSystem[3];
    private readonly Vector2[] sparkSizes = new Vector2[3];
    private Vector3 OriginalScale;
    private Color OriginalColorMaterial;
    private Material circleMaterial = null!;
    private float NowScale;
    private float Cpt;
    private float CptDisk;
    private int NbDisc;
    private SceneObject? TheLight;
    private Vector3 PosDisk;
    /// <summary>
    /// Distance of the hit sphere from the centre. It moves out in steps of 200, and only to where
    /// it is still short of NextCollisionRadius, the reach of the widest wave so far.
    /// </summary>
    private float CollisionRadius;
    private float NextCollisionRadius;

    public void StartVortex()
    {
        Etat = Grows;
        NowScale = 0.0001f;
        Cpt = 0;
        // A restart may find the last lamp still held, so that one is dropped before another is
        // taken. The pool may have none, and the weapon then runs without.
        DropLight();
        TheLight = GameController.GetLightFromPool();
        if (TheLight != null)
        {
            TheLight.SetActiveWithChildren(true);
            TheLight.Position = GameController.TheHeros!.Position;
            var lamp = TheLight.GetComponentInChildren<Light>()!;
            lamp.Intensity = 8;
            lamp.Range = 6000;
        }
        Array.Clear(WaveScale);
        Array.Clear(WaveLight);
        Object.SetActiveWithChildren(true);
        Follow();
        ApplyScale();
        // The sizes are already scaled down by now, so the first sparks are tiny as well.
        foreach (var spark in sparks) spark.Restart();
    }

    protected override void Awake()
    {
        OriginalScale = Object.LocalScale * FullScale;
        OriginalColorMaterial = VFX_Circle_mat.Color;
        // One copy for both circles: ApplyScale fades them through it and leaves the template's
        // material alone.
        circleMaterial = VFX_Circle_mat.Copy();
        Wear(Circle1);
        Wear(Circle2);
        sparks[0] = Object.GetComponent<ParticleSystem>()!;
        sparks[1] = Ring1.GetComponent<ParticleSystem>()!;
        sparks[2] = Ring2.GetComponent<ParticleSystem>()!;
        for (int i = 0; i < sparks.Length; i++) sparkSizes[i] = new Vector2(sparks[i].StartSize, sparks[i].EndSize);
        for (int i = 0; i < Waves; i++) WaveMaterialCopy[i] = WaveMaterial[i].Copy();
        Object.SetActiveWithChildren(false);
    }

    protected override void OnDisable()
    {
        ReleaseVirtualCollision(true);
        DropLight();
    }

    protected override void Step()
    {
        if (PauseScript.PauseStatus > 0) return;
        float t = GameController.DeltaTimeFloatReal;
        Follow();
        // Degrees for this frame: 80 a second at full size, 40 at half, none once Burst has set
        // the scale to 0.
        Turn(Circle2, 80 * t * NowScale);
        Turn(Circle1, 600 * t * NowScale);
        switch (Etat)
        {
            case Grows:
                // From nearly 0 to 1 in about 3.3 seconds of real time.
                NowScale += 0.3f * t;
                if (NowScale > 1)
                {
                    NowScale = 1;
                    Cpt = 0;
                    CptDisk = 0;
                    NbDisc = 0;
                    Etat = Spins;
                }
                ApplyScale();
                break;
            case Spins:
                Cpt += t;
                // Its light stays restless.
                ApplyScale();
                if (Cpt > 6.5f) Burst();
                break;
            case Bursts:
                SendWaves(t);
                break;
        }
    }

    private void Burst()
    {
        Etat = Bursts;
        // Hides the circles by size alone; the object stays active, as Step still has to send the
        // waves.
        NowScale = 0;
        Cpt = 0;
        ApplyScale();
        foreach (var spark in sparks) spark.Stop();
        NbDisc = 0;
        NextCollisionRadius = CollisionRadius = 100;
        DropLight();
    }

    private void SendWaves(float t)
    {
        // Cpt is now the share of a round, two rounds a second. After each round the sphere may
        // move out, but only while it remains behind the waves: from 100 to 300 once a wave
        // reaches beyond 300, which is at scale 10.
        Cpt += 2 * t;
        CptDisk += t;
        if (Cpt > 1)
        {
            Cpt = 0;
            if (CollisionRadius + 200 < NextCollisionRadius) CollisionRadius += 200;
        }
        if (CptDisk >= 0.3f)
        {
            // Keeping the remainder stops the 0.3 second beat from drifting. One frame sets off at
            // most one wave.
            CptDisk -= 0.3f;
            if (NbDisc < Waves)
            {
                // DrawDisk takes only the height from it: the waves follow the robot sideways but
                // stay level.
                if (NbDisc == 0) PosDisk = Object.Position;
                WaveLight[NbDisc] = 1;
                // The waves start at scales 1, 1/2 and 1/3.
                WaveScale[NbDisc] = 1f / (NbDisc + 1);
                NbDisc++;
            }
        }
        DrawDisk(t);
        bool alive = DrawDisk(t);
        // Before the first wave none is alive either, so the count must be full too.
        if (alive || NbDisc < Waves) return;
        Etat = Over;
        Object.SetActiveWithChildren(false);
    }

    /// <summary>Moves the waves on and the hit sphere round behind them.</summary>
    /// <returns>Whether a wave is left.</returns>
    private bool DrawDisk(float t)
    {
        var centre = Object.Position with { Y = PosDisk.Y };
        float largest = 0;
        for (int i = 0; i < Waves; i++)
        {
            WaveLight[i] -= 0.1f * t;
            WaveScale[i] += 4 * t;
            if (WaveLight[i] <= 0)
            {
                WaveLight[i] = 0;
                continue;
            }
            WaveMaterialCopy[i].Color = WaveColor[i] * WaveLight[i];
            // The turn hangs on the light, so a wave goes once round while it fades from 1 to 0.
            var pose = Matrix4x4.CreateScale(WaveScale[i], 1, WaveScale[i]) * Matrix4x4.CreateRotationY(WaveLight[i] * MathF.Tau);
            pose.Translation = centre;
            Graphics.DrawMesh(WaveMesh, pose, WaveMaterialCopy[i], CAMERA_3D_LAYER_MASK);
            largest = MathF.Max(largest, WaveScale[i]);
        }
        // Only rises, so the sphere isn't held back when the widest wave has faded.
        NextCollisionRadius = MathF.Max(NextCollisionRadius, WaveRadius * largest);
        if (CollisionRadius > 0)
        {
            var (sin, cos) = MathF.SinCos(Cpt * MathF.Tau);
            var at = centre + new Vector3(cos, 0, sin) * CollisionRadius;
            SetVirtualCollision(at, 400);
        }
        return largest > 0;
    }

    public void SetVirtualCollision(Vector3 pos, float radius) =>
        sphere.Strike(GameController.LAYERMASK.HEROS_OFFENSIF, pos, radius, Damage, stays: 10);

    public void ReleaseVirtualCollision(bool now) => sphere.Release(now);

    private void ApplyScale()
    {
        // By day its light comes on top of the sun's.
        bool isInSpace = GameController.Heros_Mode_ShootThemUp;
        circleMaterial.Color = OriginalColorMaterial * (isInSpace ? NowScale : 0.78f * NowScale);
        Object.LocalScale = OriginalScale * NowScale;
        for (int i = 0; i < sparks.Length; i++)
        {
            // The stored sizes are the template's own, so FullScale comes in here as it does in
            // OriginalScale.
            sparks[i].StartSize = sparkSizes[i].X * NowScale * FullScale;
            sparks[i].EndSize = sparkSizes[i].Y * NowScale * FullScale;
        }
        if (TheLight == null) return;
        // It lights all there is: a breath of unrest is enough.
        float flicker = (1 + 0.2f * SeededRandom.Shared.Next()) * (isInSpace ? 0.5f : 0.14f) * NowScale;
        TheLight.GetComponentInChildren<Light>()!.Color = new Color(flicker, flicker, flicker);
    }

    private void Follow()
    {
        var robot = GameController.TheHeros!.Position;
        Object.Position = robot;
        if (TheLight != null) TheLight.Position = robot;
    }

    private void DropLight()
    {
        TheLight?.SetActiveWithChildren(false);
        TheLight = null;
    }

    private void Wear(SceneObject circle)
    {
        var renderer = circle.GetComponent<MeshRenderer>()!;
        var materials = new Material[renderer.SharedMaterials.Length];
        Array.Fill(materials, circleMaterial);
        renderer.SharedMaterials = materials;
    }

    /// <summary>
    /// Normalizing keeps rounding errors from adding up over many small turns.
    /// </summary>
    private static void Turn(SceneObject circle, float degrees) =>
        circle.LocalRotation = Quaternion.Normalize(circle.LocalRotation * Maths.AngleAxis(degrees, Vector3.UnitY));
}
