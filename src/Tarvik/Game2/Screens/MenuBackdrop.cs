/*
 * Shows a slowly turning sky behind menus. Open makes the sphere and, if asked, the planets and
 * the sun; Step moves camera, sphere, texture and tint; Close destroys what Open made and switches
 * the flare off. The state is static, so there is one backdrop at a time: call Close before
 * another Open, or the first sphere is lost. Step does nothing while none is open.
 */
using System.Numerics;
using Tarvik.Engine;
using static Tarvik.GameController;

namespace Tarvik;

/// <summary>The sky behind game two's menus: it turns slowly, with worlds and a sun in it.</summary>
internal static class MenuBackdrop
{
    private static readonly Color Blue = new(97 / 255f, 152 / 255f, 245 / 255f);

    private static SceneObject? sphere;
    private static SpriteRendererOstrel? planets;
    private static Material material = null!;
    private static Vector2 drift;
    private static Color tint;

    public static void Open(bool hasPlanets = true)
    {
        RenderSettings.Look = new Look();
        sphere = Templates.Instantiate("SkySphereLevel0", Vector3.Zero)!;
        material = sphere.GetComponentInChildren<MeshRenderer>()!.Materials[0];
        var blend = material.Get("_BlendTex");
        drift = new Vector2(blend.X, blend.Y);
        tint = Blue;
        if (!hasPlanets) return;
        AddPlanets();
        GCO.SwitchLensFlare(true);
    }

    public static void Step(float dt)
    {
        if (sphere == null) return;
        // Camera and sphere turn opposite ways, 0.022 radians a second between them, so a full
        // turn takes about 286 seconds.
        TheCamera.Rotation = Quaternion.Normalize(Quaternion.CreateFromAxisAngle(Vector3.UnitY, -0.015f * dt) * TheCamera.Rotation);
        sphere.Rotation = Quaternion.Normalize(Quaternion.CreateFromAxisAngle(Vector3.UnitY, 0.007f * dt) * sphere.Rotation);
        // The clamp stops a long step from overshooting: at 0.02 seconds the tint closes 5% of the
        // gap, from 0.4 seconds on all of it.
        tint = Color.Lerp(tint, Blue, Math.Clamp(2.5f * dt, 0, 1));
        material.Set("_BlendTex", new Vector4(drift, 0, 0));
        material.Color = tint with { A = 1 };
        // The remainder keeps its sign, so the offset runs down towards -1 and starts again near
        // 0, never growing large.
        drift.X = (drift.X - 0.003f * dt) % 1;
        if (GCO.lensFlareLight is { } flare) flare.Position = TheCamera.Position + LensFlarePosition;
    }

    /// <summary>Lights up and comes back to blue.</summary>
    public static void Flash() => tint = new Color(4, 4, 4, 4);

    public static void Close()
    {
        sphere?.DestroyAtOnce();
        planets?.DestroyAtOnce();
        sphere = null;
        planets = null;
        GCO.SwitchLensFlare(false);
    }

    private static void AddPlanets()
    {
        planets = TheCamera.AddComponent<SpriteRendererOstrel>();
        planets.Initialize(SpriteRenderer.CameraType.CameraType3DCameraSpace, 8, [new(SpriteRenderer.Blending.Alpha, 2002, false)], 2);
        planets.AddInfo(planets0SpriteInfo.spriteInfo, [GCO.planetlevel0]);
        planets.SetRenderingParametersIndex(0);
        var random = SeededRandom.Shared;
        float angle = 30;
        for (int i = 0; i < 7; i++)
        {
            float r = random.Next() - 0.5f;
            // Pushes each planet off the horizon: r of 0.1 becomes 0.3, and -0.1 becomes -0.3.
            var way = Ahead(angle) with { Y = r + 0.2f * MathF.Sign(r) };
            planets.Insert3DSpriteCameraSpace(Maths.NormalizeOrZero(way) * ((0.5f * random.Next() + 0.5f) * 15000), new Vector3(8, 8, 1), (i & 2) | 1);
            angle += 20 + 20 * random.Next();
        }
        var sun = Maths.NormalizeOrZero(Ahead(10) with { Y = -0.2f * random.Next() }) * 12000;
        planets.Insert3DSpriteCameraSpace(sun, new Vector3(8, 8, 1), 0);
        // Relative to the camera; Step adds the camera's position, so the flare stays in the sun's
        // direction.
        LensFlarePosition = sun * 0.9f;
    }

    private static Vector3 Ahead(float angle) => Vector3.Transform(Vector3.UnitZ, Maths.Euler(0, angle, 0));
}
