/*
 * Builds and moves the scene behind the menus. Open calls OpenSky for the turning sphere, then
 * sets a stage with the chain, and the hero if asked, before the camera, and may add planets.
 * Step, once a frame, turns the camera, brings stage and sun after it and moves the sky. Pages
 * that use OpenSky alone call StepSky instead, because Step needs the stage. OpenSky saves the
 * field of view and the sun's direction, and Close puts them back.
 */
using System.Numerics;
using Tarvik.Content.Game2.Screens;
using Tarvik.Engine;
using static Tarvik.GameController;

namespace Tarvik;

/// <summary>
/// The sky behind game two's menus: it turns slowly, with worlds and a sun in it. Before it lies the chain that ties the worlds
/// together; that stays in view, and only sways.
/// </summary>
internal static class MenuBackdrop
{
    /// <summary>Wide enough for the hero and the world that its chain leads to.</summary>
    private const float Lens = 41;

    private static readonly Color Blue = new(97 / 255f, 152 / 255f, 245 / 255f);

    /// <summary>Left of the view, just out of it.</summary>
    private static readonly Quaternion Sunlight = Maths.LookRotation(new Vector3(0.78f, -0.30f, -0.30f));

    private static readonly Look Night = new()
    {
        SunColor = new(3.2f, 2.5f, 1.9f),
        AmbientUp = new(0.06f, 0.10f, 0.24f),
        AmbientDown = new(0.05f, 0.05f, 0.14f),
        Rim = new(0.35f, 0.55f, 1.1f),
        Horizon = new(0.02f, 0.05f, 0.16f),
        Middle = new(0.02f, 0.05f, 0.16f),
        Zenith = new(0.01f, 0.02f, 0.07f),
        Glow = new(0.4f, 0.26f, 0.14f),
        Ground = new(0.01f, 0.02f, 0.05f),
        Bloom = 0.5f,
    };

    private static SceneObject? sphere;
    private static SceneObject? stage;
    private static SpriteRendererOstrel? planets;
    private static Material material = null!;
    private static Vector2 drift;
    private static Color tint;
    private static float lens;
    private static float seconds;
    private static Quaternion sun;
    private static Quaternion turnFrom;
    private static Quaternion turnTo;
    /// <summary>
    /// Share of a turn that is done, from 0 to 1; at 1 none is under way and the camera drifts.
    /// </summary>
    private static float turned;

    /// <param name="hasHero">The hero stands on the chain.</param>
    public static void Open(bool hasPlanets = true, bool hasHero = false)
    {
        // Has to come first: it saves the field of view and the sun's direction, which the lines
        // below overwrite.
        OpenSky();
        RenderSettings.Look = Night with { UsualSun = MainLight.Color, UsualAmbient = RenderSettings.Ambient };
        TheCamera.GetComponent<Camera>()!.FieldOfView = Lens;
        stage = new SceneObject("menu stage");
        AddChain(stage);
        if (hasHero) AddHero(stage);
        Sway(0);
        if (!hasPlanets) return;
        AddPlanets();
        GCO.SwitchLensFlare(true);
    }

    /// <summary>The sky alone, for pages with a stage of their own.</summary>
    public static void OpenSky()
    {
        RenderSettings.Fog = false;
        lens = TheCamera.GetComponent<Camera>()!.FieldOfView;
        sphere = Templates.Instantiate("SkySphereLevel0", Vector3.Zero)!;
        material = sphere.GetComponentInChildren<MeshRenderer>()!.Materials[0];
        material.MainTexture = Assets.Texture("menu-sky");
        var blend = material.Get("_BlendTex");
        drift = new Vector2(blend.X, blend.Y);
        tint = Blue;
        sun = MainLight.Object.Rotation;
        seconds = 0;
        turned = 1;
    }

    public static void Step(float dt)
    {
        if (sphere == null) return;
        if (turned < 1)
        {
            turned = MathF.Min(1, turned + 2 * dt);
            TheCamera.Rotation = Quaternion.Normalize(Quaternion.Lerp(turnFrom, turnTo, turned));
        }
        else
        {
            // Multiplied from the left, so the turn is about the world's upright axis and the
            // horizon keeps its tilt. Normalizing stops rounding errors from piling up over many
            // frames.
            TheCamera.Rotation = Quaternion.Normalize(Quaternion.CreateFromAxisAngle(Vector3.UnitY, -0.015f * dt) * TheCamera.Rotation);
        }
        // Comes after the camera has turned, since the stage takes its rotation from it; the other
        // way round it would lag by a frame.
        Sway(dt);
        StepSky(dt);
        if (GCO.lensFlareLight is { } flare) flare.Position = TheCamera.Position + LensFlarePosition;
    }

    public static void StepSky(float dt)
    {
        sphere!.Rotation = Quaternion.Normalize(Quaternion.CreateFromAxisAngle(Vector3.UnitY, 0.007f * dt) * sphere.Rotation);
        // With dt 0.04 a frame goes 10% of the way back to Blue. Flash raises alpha to 4 as well,
        // so it is forced to 1 when the colour is set.
        tint = Color.Lerp(tint, Blue, Math.Clamp(2.5f * dt, 0, 1));
        material.Set("_BlendTex", new Vector4(drift, 0, 0));
        material.Color = tint with { A = 1 };
        // The remainder keeps the offset small however long the menu stays open. C# keeps the
        // sign, so from 0 it runs down towards -1 and begins again.
        drift.X = (drift.X - 0.003f * dt) % 1;
    }

    /// <summary>Looks another way, within half a second.</summary>
    public static void Turn(bool right)
    {
        // Starts from where the camera looks now, so a turn asked for during another goes on
        // without a jump.
        turnFrom = TheCamera.Rotation;
        turnTo = turnFrom * Maths.Euler(0, right ? 30 : -30, 0);
        turned = 0;
    }

    /// <summary>Lights up and comes back to blue.</summary>
    public static void Flash() => tint = new Color(4, 4, 4, 4);

    /// <summary>Pages that had nothing to show have not opened it.</summary>
    public static void Close()
    {
        if (sphere == null) return;
        sphere.DestroyAtOnce();
        stage?.DestroyAtOnce();
        // The planets are a component of the camera, so destroying the stage does not remove them.
        planets?.DestroyAtOnce();
        MainLight.Object.Rotation = sun;
        sphere = stage = null;
        planets = null;
        TheCamera.GetComponent<Camera>()!.FieldOfView = lens;
        GCO.SwitchLensFlare(false);
    }

    /// <summary>To the right and back, so that the hero never stands behind the choices.</summary>
    private static void Sway(float dt)
    {
        const float range = 0.061f, pace = 0.16f;
        seconds += dt;
        // The cosine runs between 1 and -1, so the angle goes from -0.122 to 0 and back in about
        // 39 seconds and stays on one side.
        stage!.Rotation = TheCamera.Rotation * Quaternion.CreateFromAxisAngle(Vector3.UnitY, -range * (1 + MathF.Cos(pace * seconds)));
        // The light is tied to the stage, so the chain is lit from the same side wherever the
        // camera looks.
        MainLight.Object.Rotation = stage.Rotation * Sunlight;
    }

    private static void AddChain(SceneObject onto)
    {
        var worlds = Assets.Model("menu-worlds").Instantiate(onto);
        worlds.GetComponentInChildren<MeshRenderer>()!.SharedMaterials = [new Material(Shader.SpriteAlpha, GCO.planetlevel0) { Queue = 1002 }];
        var chain = Assets.Model("menu-chain").Instantiate(onto);
        var current = new Material(Shader.Glow) { Color = Color.FromHex(0xFF9A3C) * 1.25f };
        var links = new List<MeshRenderer>();
        chain.GetComponentsInChildren(links);
        foreach (var part in links)
        {
            // The glowing materials are replaced by one shared material; the others stay as they
            // are.
            part.SharedMaterials = Array.ConvertAll(part.SharedMaterials, m => m.Shader == Shader.Glow ? current : m);
            part.SunFactor = 1;
            part.CastsShadow = part.Object.Name == "near";
        }
    }

    private static void AddHero(SceneObject onto)
    {
        const float tall = 1.75f, hips = 17;
        var hero = ShopScript.Dress(
            Templates.Instantiate("Robot2ShopPrefab", Vector3.Zero)!, Templates.Instantiate("Chest2Prefab", Vector3.Zero)!,
            Templates.Instantiate("Rifle2Prefab", Vector3.Zero)!, "wait");
        hero.SetParent(onto, keepWorldPose: false);
        // Raised by 17 * 1.75 = 29.75, a height that has to grow with the scale set below.
        hero.LocalPosition = MenuSky.Hero + new Vector3(0, hips * tall, 0);
        hero.LocalRotation = Maths.Euler(0, 4, 0);
        hero.LocalScale = new Vector3(tall);
        var skin = new List<MeshRenderer>();
        hero.GetComponentsInChildren(skin);
        foreach (var part in skin) part.SunFactor = 2;
        new SceneObject("lamp", onto) { LocalPosition = MenuSky.Hero + new Vector3(-26, 54, -46) }
            .AddComponent(new Light { Kind = LightKind.Point, Color = new Color(0.75f, 0.85f, 1.3f), Range = 130, Intensity = 1.5f });
    }

    private static void AddPlanets()
    {
        planets = TheCamera.AddComponent<SpriteRendererOstrel>();
        planets.Initialize(SpriteRenderer.CameraType.CameraType3DCameraSpace, 8, [new(SpriteRenderer.Blending.Alpha, 2002, false)], 2);
        planets.AddInfo(planets0SpriteInfo.spriteInfo, [GCO.planetlevel0]);
        var random = SeededRandom.Shared;
        float angle = 30;
        for (int i = 0; i < 7; i++)
        {
            float r = random.Next() - 0.5f;
            // The extra 0.2 moves a planet away from the horizon on its own side: a draw of 0.75
            // gives Y 0.45, one of 0.25 gives -0.45.
            var way = Ahead(angle) with { Y = r + 0.2f * MathF.Sign(r) };
            // Normalized first, so the factor alone sets the distance: a draw of 0.5 gives 11250.
            // The sprite follows from i as 1, 1, 3, 3, 1, 1, 3, which leaves 0 to the sun.
            planets.Insert3DSpriteCameraSpace(
                Maths.NormalizeOrZero(way) * ((0.5f * random.Next() + 0.5f) * 15000), new Vector3(8, 8, 1), (i & 2) | 1);
            angle += 20 + 20 * random.Next();
        }
        // This local direction hides the field of the same name, which holds the saved light
        // rotation.
        var sun = Maths.NormalizeOrZero(Ahead(10) with { Y = -0.2f * random.Next() }) * 12000;
        planets.Insert3DSpriteCameraSpace(sun, new Vector3(8, 8, 1), 0);
        // On the line to the sun sprite but a little nearer, at 10800 instead of 12000; Step adds
        // the camera's position.
        LensFlarePosition = sun * 0.9f;
    }

    private static Vector3 Ahead(float angle) => Vector3.Transform(Vector3.UnitZ, Maths.Euler(0, angle, 0));
}
