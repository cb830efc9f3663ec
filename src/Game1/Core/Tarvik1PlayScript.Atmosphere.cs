using System.Numerics;
using Tarvik.Engine;

namespace Tarvik;

/// <summary>Fog, sky, snow and tint, which follow the camera's progress along the course.</summary>
public static partial class Tarvik1PlayScript
{
    /// <summary>Changes a frame: of fog distances in units, of fog colours, and of the course's tint.</summary>
    private const float FogDistanceStep = 50;
    private const float FogColorStep = 0.003125f;
    private const float TintStep = 0.01f;
    private const float MostSnow = 0.5f;

    private static Material SnowMaterial => SnowSystem!.GetComponentInChildren<ParticleSystem>()!.Material;

    /// <summary>Notes the air of a whole level and lets it begin with the first percent's.</summary>
    private static void RecordAir(Air[] level)
    {
        foreach (var a in level) record_atmosphere_sector(a.From, a.To, a.Near, 0, a.Far, a.R, a.G, a.B, 0, a.Sky, a.Snow, a.ShadowsOff);
        get_atmosphere_sector(0);
    }

    public static void record_atmosphere_sector(
        int debut, int fin, float Fog_NEAR, float Fog_OFFSET_BACK, float Fog_FAR, float Fog_RED, float Fog_GREEN, float Fog_BLUE,
        float Far_Clipping_Z, int F_Sky, int Neige, int Pluie)
    {
        for (int i = debut; i <= fin; i++)
        {
            var sector = GV.Liste_Atmosphere_Sector[i];
            sector.Fog_NEAR = Fog_NEAR * 0.01f;
            sector.Fog_FAR = Fog_FAR * 0.01f;
            sector.Fog_RED = Fog_RED / 255;
            sector.Fog_GREEN = Fog_GREEN / 255;
            sector.Fog_BLUE = Fog_BLUE / 255;
            sector.Far_Clipping_Z = Far_Clipping_Z;
            sector.Flag_Sky = F_Sky;
            sector.Neige = Neige;
            sector.Pluie = Pluie;
        }
    }

    /// <summary>Changes to the air of that percent at once.</summary>
    public static void get_atmosphere_sector(ushort sector)
    {
        var air = GV.Liste_Atmosphere_Sector[sector];
        var camera = Tvk1Camera.The_Camera;
        camera.Fog_NEAR = air.Fog_NEAR;
        camera.Fog_FAR = air.Fog_FAR;
        camera.FogColor = TintedFog(air);
        Tvk1Camera.set_isbg(camera.FogColor.R, camera.FogColor.G, camera.FogColor.B);
        GV.Flag_Sky = air.Flag_Sky;
        GV.Flag_Shadow = (byte)air.Pluie;
    }

    /// <summary>One frame of play: everything eases toward the air of the camera's percent.</summary>
    public static void gere_atmosphere()
    {
        var camera = Tvk1Camera.The_Camera;
        var air = GV.Liste_Atmosphere_Sector[Tvk1Zonex.get_percentage_progression(camera.Pos_univers)];
        Ease(ref GV.Current_Master_Track_RGB, GV.Master_Track_RGB, TintStep);
        if (Tarvik1Levels.Current.IsUnderWater) compute_fog_sous_marin(air);

        bool isChanged = Ease(ref camera.Fog_NEAR, air.Fog_NEAR, FogDistanceStep);
        isChanged |= Ease(ref camera.Fog_FAR, air.Fog_FAR, FogDistanceStep);
        isChanged |= Ease(ref camera.FogColor, TintedFog(air), FogColorStep);
        GV.Flag_Sky = air.Flag_Sky;
        GV.Flag_Shadow = (byte)air.Pluie;
        if (SnowSystem is { IsAlive: true })
        {
            StepSnow(air.Neige >= 1);
            SnowSystem.Position = camera.Pos_univers + new Vector3(0, 120, 350);
        }
        if (isChanged) Tvk1Camera.set_isbg(camera.FogColor.R, camera.FogColor.G, camera.FogColor.B);
    }

    /// <summary>The water is brighter near its surface, and its texture goes round in a circle.</summary>
    public static void compute_fog_sous_marin(GV.ATMOSPHERE_SECTOR a)
    {
        Tvk1Zonex.get_target_pos_info(Tvk1Camera.The_Camera.Pos_univers, out _, out float height);
        height = Math.Clamp(height, 0, 100);
        a.Fog_RED = 0;
        a.Fog_GREEN = (48 * height / 100 + 48) / 255;
        a.Fog_BLUE = (40 * height / 100 + 40) / 255;
        uint frame = (uint)Tarvik1GameController.VblCounter_Display;
        WaterUV = new Vector2(GV.my_sin(frame), GV.my_cos(frame));
        Shader.SetGlobal("_WaterUvOffset", new Vector4(WaterUV, 0, 0));
    }

    /// <summary>Snow comes slowly and goes twice as fast.</summary>
    private static void StepSnow(bool isSnowing)
    {
        float before = GV.SnowIntensity;
        float seconds = Tarvik1GameController.DeltaTimeFloat;
        GV.SnowIntensity = isSnowing ? MathF.Min(before + 0.25f * seconds, MostSnow) : MathF.Max(before - 0.5f * seconds, 0);
        if (GV.SnowIntensity != before) SnowMaterial.Color = new Color(GV.SnowIntensity, GV.SnowIntensity, GV.SnowIntensity);
    }

    private static Color TintedFog(GV.ATMOSPHERE_SECTOR air) =>
        new Color(air.Fog_RED, air.Fog_GREEN, air.Fog_BLUE) * (GV.Current_Master_Track_RGB with { A = 1 });

    /// <returns>Whether it was not there yet.</returns>
    private static bool Ease(ref float value, float to, float step)
    {
        if (value == to) return false;
        value = Tvk1Camera.compense_delta_fl2(value, to, step);
        return true;
    }

    private static bool Ease(ref Color color, Color to, float step)
    {
        if (color.Rgb == to.Rgb) return false;
        color.R = Tvk1Camera.compense_delta_fl2(color.R, to.R, step);
        color.G = Tvk1Camera.compense_delta_fl2(color.G, to.G, step);
        color.B = Tvk1Camera.compense_delta_fl2(color.B, to.B, step);
        return true;
    }
}
