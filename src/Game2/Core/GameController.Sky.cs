using System.Numerics;
using Tarvik.Engine;

namespace Tarvik;

// The sky, and what glows and moves below it: the copies of one thing share a material, so one write changes them all.
public sealed partial class GameController
{
    private const float GustSound = 0.5f;

    /// <summary>
    /// A flash lights up the sky and leaves its picture; brighter, it would be a flat screen, and for seconds in slow motion.
    /// </summary>
    private const float BrightestSky = 1.3f;

    private static Color afterglow;

    private static void StepSky(Tarvik2Level level, float tf)
    {
        var sky = SkySphere!;
        bool isInSpace = level.Land == null;
        PlaceSky(sky, isInSpace);
        var light = isInSpace
            ? Soften(SkySphereAjoutColor) + (MainLight.Color * 0.2f + SkyColor) * 0.7f
            : Soften(SkySphereAjoutColor * level.SkyFlash) + SkyColor;
        if (isInSpace)
        {
            sky.Rotation = TheCameraScript.CameraMode == CameraScript.Follow
                ? Maths.Euler(TheHeroScript!.Percent_Progression * 500, 0, 90)
                : Quaternion.Identity;
            SkySphereUV.X += tf * 0.00003f * TheHeroScript!.Speed.Z - tf * 0.003f;
        }
        else if (level.HasTurningSky)
        {
            sky.Rotation = Quaternion.Normalize(Quaternion.CreateFromAxisAngle(Vector3.UnitY, tf * -0.01f) * sky.Rotation);
        }
        SkySphereUV = new Vector2(SkySphereUV.X % 1, SkySphereUV.Y % 1);
        if (SkySphereMAT is { } material)
        {
            material.Set("_BlendTex", new Vector4(SkySphereUV, 0, 0));
            // In a film time creeps, and a flash would stand in the sky for seconds.
            float brightest = TheCameraScript.JumpInProgress ? 1 : BrightestSky;
            material.Color = new Color(MathF.Min(light.R, brightest), MathF.Min(light.G, brightest), MathF.Min(light.B, brightest));
        }
        if (level.LeastGlow is { } least) StepGlow(least, tf);
        if (level.HasLanterns) StepLanterns(tf);
        if (level.HasWind) StepWind(tf);
        SkySphereAjoutColor = Color.Lerp(SkySphereAjoutColor, Color.Black, Math.Clamp(tf * 5, 0, 1));
        if (GCO.lensFlareLight is { } flare) flare.Position = TheCamera.Position + LensFlarePosition;
    }

    /// <summary>
    /// Every explosion lights up the sky. Where one follows the other it glows on, and swings softly in place of flickering.
    /// </summary>
    private static Color Soften(Color flash)
    {
        const float Fades = 0.9f, Most = 0.6f;
        float left = Math.Clamp(1 - Fades * DeltaTimeFloatReal, 0, 1);
        float Glow(float now, float before) => MathF.Max(MathF.Min(now, Most), before * left);
        afterglow = new Color(Glow(flash.R, afterglow.R), Glow(flash.G, afterglow.G), Glow(flash.B, afterglow.B));
        return new Color(MathF.Max(flash.R, afterglow.R), MathF.Max(flash.G, afterglow.G), MathF.Max(flash.B, afterglow.B), flash.A);
    }

    /// <summary>It goes along with the camera, a little behind. Over the worlds it stays at one height.</summary>
    private static void PlaceSky(SceneObject sky, bool isInSpace)
    {
        var target = VblCounter_Display < 8 ? sky.Position : TheCamera.Position;
        if (!isInSpace) target.Y = -600;
        float follow = Math.Clamp(2 * DeltaTimeFloatReal, 0, 1);
        sky.Position += (target - sky.Position) * follow - TheCameraScript.ActualChoc * 5;
    }

    /// <summary>In the caves no sky may show through. The backdrop behind it goes with the mood of the place.</summary>
    public static void ShowSkySphere(bool isVisible)
    {
        if (SkySphere?.GetComponentInChildren<Renderer>() is { } renderer) renderer.Enabled = isVisible;
    }

    // ---------- glow ----------

    /// <summary>Templates that aren't on this level have no materials here.</summary>
    private static void StepGlow(float least, float tf)
    {
        LocalGlowCpt = (LocalGlowCpt + tf * 100) % 128;
        float g = (LocalGlowCpt <= 64 ? LocalGlowCpt : 128 - LocalGlowCpt) / 64 + least;
        var glow = new Color(g, g, g);
        if (TheHeroScript!.OnTourelle) Tint(DefTurret, new Color(g, 0, 0));
        Tint(L2Derrick, glow);
        Tint(L2Tanker, glow);
        Tint(L4Crystal, glow);
        Tint(L5BlueStone, glow);
        Tint(L5Castle, glow);
        Tint(L5AlienDeco01, glow);
        Tint(L5Base01, glow);
        Tint(L5Base05, glow);
        Tint(L5Base07, glow);
        Tint(L5Base08, glow);
        Tint(L5SkateRing, glow);
        if (L5SkateBlock != null) StepSkateBlock(glow, tf);
    }

    /// <summary>The tube's ground runs towards whoever rides on it.</summary>
    private static void StepSkateBlock(Color glow, float tf)
    {
        bool isRiding = TheHeroScript is { OnSkate: true, Speed.Z: >= 0 };
        if (isRiding) SkateBlocUV.X = (SkateBlocUV.X - tf * 0.25f) % 1;
        Tint(L5SkateBlock, isRiding ? glow : glow * 0.25f);
        foreach (var material in MaterialsOf(L5SkateBlock)) material.MainTextureOffset = SkateBlocUV;
    }

    /// <summary>What the copies of a template share on this level.</summary>
    private static readonly Dictionary<string, Material[]> SharedByTemplate = [];

    /// <summary>Looks for the materials that the play step will change, while a level is built.</summary>
    /// <exception cref="ContentException">The level has nothing of that name.</exception>
    internal static void FindSharedMaterials()
    {
        SharedByTemplate.Clear();
        var renderers = new List<Renderer>();
        foreach (string? template in (ReadOnlySpan<string?>)[L2Derrick, L2Tanker, L3Rock1, L4Crystal, DefTurret, L5AlienDeco01, L5BlueStone, L5Base01, L5Base05, L5Base07, L5Base08, L5Castle, L5SkateBlock, L5SkateRing])
        {
            if (template == null) continue;
            var copy = Array.Find(DynamicObject, thing => thing?.Name == template + "(Clone)")
                ?? throw new ContentException($"Nothing that stands here is a \"{template}\".");
            renderers.Clear();
            copy.GetComponentsInChildren(renderers);
            SharedByTemplate[template] = [.. renderers.SelectMany(renderer => renderer.SharedMaterials).Distinct()];
        }
    }

    private static Material[] MaterialsOf(string? template) =>
        template != null && SharedByTemplate.TryGetValue(template, out var shared) ? shared : [];

    private static void Tint(string? template, Color color)
    {
        foreach (var material in MaterialsOf(template)) material.Color = color;
    }

    private static void StepLanterns(float tf)
    {
        LocalLanterneCpt += tf;
        if (LocalLanterneCpt > 0.1f)
        {
            LocalLanterneCpt = 0;
            LocalLanterneIntensityDest = SeededRandom.Shared.Range(0.2f, 1f);
        }
        LocalLanterneIntensity += (LocalLanterneIntensityDest - LocalLanterneIntensity) * Math.Clamp(tf * 4, 0, 1);
    }

    // ---------- wind ----------

    /// <summary>Gusts drive sand over the ground, and howl.</summary>
    private static void StepWind(float tf)
    {
        var random = SeededRandom.Shared;
        if (!VentFlag)
        {
            VentSpeedDest = 0;
            VentDelay = 1;
            VentSpeed -= VentSpeed * Math.Clamp(tf, 0, 1);
            if (VentSpeed < 0.1f) VentSpeed = 0;
        }
        else
        {
            VentDelay = MathF.Max(0, VentDelay - tf);
            VentSpeed += (VentSpeedDest - VentSpeed) * Math.Clamp(tf * 0.5f, 0, 1);
            if (VentSpeedDest > 0)
            {
                if (VentSpeed >= VentSpeedDest - 0.1f && VentDelay == 0)
                {
                    VentSpeedDest = 0;
                    VentDelay = random.Range(8, 10);
                }
            }
            else if (VentSpeed < VentSpeedDest + 0.1f)
            {
                VentSpeed = 0;
                if (VentDelay == 0)
                {
                    VentSpeedDest = random.Range(1, 1.1f);
                    VentDelay = random.Range(6, 10);
                }
            }
        }
        if (VentSpeed > 0)
        {
            VentUV += new Vector2(tf * VentSpeed * 0.05f);
            if (VentUV.X >= 1) VentUV -= Vector2.One;
        }
        if (TheTerrainScript is { material.Count: > 0 } terrain) BlowSand(terrain.material[0]);
        foreach (var material in MaterialsOf(L3Rock1)) BlowSand(material);
        HowlWind();
    }

    /// <summary>The storm's sand streams over it.</summary>
    public static void BlowSand(Material material)
    {
        material.Set("_MainTexBlur", new Vector4(VentUV, 0, 0));
        material.Set("_Mul", VentSpeed * 400);
    }

    private static void HowlWind()
    {
        if (VentSpeed > 0 && VentChannel < 0)
        {
            VentChannel = GetAudioChannelLocked();
            if (VentChannel >= 0) voices.Play2D(VentChannel, GCO.SOUND_wind, 0, 1, loops: true);
        }
        if (VentChannel < 0) return;
        if (VentSpeed <= 0)
        {
            voices.Stop(VentChannel);
            PoolAudioSourceLocked[VentChannel] = false;
            VentChannel = -1;
            return;
        }
        var howl = PoolAudioSource[VentChannel].GetComponent<AudioSource>()!;
        howl.Volume = VentSpeed * DataOption.SfxVolume;
        howl.Pitch = 1 + GustSound * VentSpeed;
    }
}
