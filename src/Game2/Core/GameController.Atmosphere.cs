/*
 * Drives a level's failing lamp, its snow and ash, its light and thunder, and its fog, from state
 * shared with the rest of the controller. RegisterFOG fills two tables by progress along the path,
 * and StepFog later reads them as the robot advances; the stretch that ends at 999 has to be
 * registered last, because it closes the gaps. Thunder only sets a bright light colour, which
 * StepLight then draws back towards its target while UpdateAtmosphere is on.
 */
using System.Numerics;
using Tarvik.Engine;

namespace Tarvik;

// Weather, light and fog of a level.
public sealed partial class GameController
{
    /// <summary>How dense snow and ash can get.</summary>
    private const float Densest = 135 / 255f;

    /// <summary>
    /// Fog distances are stored as whole steps of this size, rounded down: 1700 becomes 3 steps and
    /// is read back as 1500.
    /// </summary>
    private const int FogStep = 500;

    // A lamp that is about to fail: a long time, then seven short ones, in frames.
    private readonly short[] TableClignote = new short[8];
    /// <summary>
    /// 0 means that no round is running; 1 to 8 is the current phase, whose length stands at the
    /// index one lower.
    /// </summary>
    private int IndexClignote;
    private short CompteurClignote;

    private void BlinkLight()
    {
        var random = SeededRandom.Shared;
        if (IndexClignote == 0)
        {
            IndexClignote = 1;
            StatusClignoteLight = true;
            TableClignote[0] = (short)random.Range(20, 120);
            for (int i = 1; i < TableClignote.Length; i++) TableClignote[i] = (short)random.Range(1, 3);
            CompteurClignote = 0;
        }
        if (++CompteurClignote < TableClignote[IndexClignote - 1]) return;
        // Eight phases mean eight switches, an even number, so a round that began lit also ends
        // lit.
        StatusClignoteLight = !StatusClignoteLight;
        if (IndexClignote == 1) PlayExtra3D(TheCamera.Position + 10 * random.OnSphere(), SOUND_electro, 0.5f, 1);
        CompteurClignote = 0;
        if (++IndexClignote > TableClignote.Length) IndexClignote = 0;
    }

    // ---------- snow and ash ----------

    private static void StepWeather(float tf)
    {
        if (SnowSystem is { } snow)
        {
            // During a shot the snow stays where it was instead of following the camera to what is
            // presented. It still thickens.
            if (!TheCameraScript.JumpInProgress) snow.SetPose(TheCamera.TransformPoint(new Vector3(0, 80, 250)), TheCamera.Rotation);
            Thicken(snow, ref SnowAjout, ref SnowIntensity, tf);
        }
        if (CendreSystem is { } ash)
        {
            if (!TheCameraScript.JumpInProgress)
            {
                var place = TheCamera.TransformPoint(new Vector3(0, 80, TheHeroScript!.OnGround ? 0 : 1000));
                // The height is fixed at 200 whatever the camera's, so only the sideways and
                // forward place follows it.
                ash.SetPose(place with { Y = 200 }, TheCamera.Rotation);
            }
            Thicken(ash, ref CendreAjout, ref CendreIntensity, tf);
        }
    }

    private static void Thicken(SceneObject system, ref float more, ref float intensity, float tf)
    {
        if (more == 0) return;
        float wanted = intensity + tf * more;
        intensity = Math.Clamp(wanted, 0, Densest);
        // Clamping changed the value, so a limit is reached and the change ends. From 0.5, a step
        // of 0.05 would give 0.55; it stops at about 0.529.
        if (intensity != wanted) more = 0;
        system.GetComponentInChildren<ParticleSystem>()!.Material.Color = new Color(intensity, intensity, intensity);
    }

    // ---------- light ----------

    private static void StepLight(float tf)
    {
        // A share of the remaining gap, not a fixed step: speed 2 and 0.1 seconds give 0.2. The
        // clamp keeps a long frame from overshooting.
        float follow = Math.Clamp(tf * UpdateAtmosphereSpeed, 0, 1);
        if (UpdateAtmosphere)
        {
            MainLight.Object.Rotation = Maths.Blend(MainLight.Object.Rotation, MainLightRotationTarget, follow);
            MainLightIntensity += (MainLightIntensityTarget - MainLightIntensity) * follow;
            SkyColor = Color.Lerp(SkyColor, SkyColorDest, follow);
            MainLight.Intensity = MainLightIntensity;
        }
        if (ModeClignoteLight) MainLight.Color = StatusClignoteLight ? MainLightColorTarget : MainLightColorTarget * 0.3f;
        else if (UpdateAtmosphere) MainLight.Color = Color.Lerp(MainLight.Color, MainLightColorTarget, follow);
    }

    private static void StepThunder(float tf)
    {
        if (!ThunderFlag)
        {
            // Held at 5 while there is no thunder, so the first chance comes five seconds after it
            // is switched on.
            ThunderDelay = 5;
            return;
        }
        ThunderDelay -= tf;
        if (ThunderDelay >= 0) return;
        ThunderDelay = SeededRandom.Shared.Range(8, 20);
        if (SeededRandom.Shared.Next() < 0.5f) return;
        SkySphereAjoutColor = new Color(4, 4, 4);
        PlayExtra2D(GCO.SOUND_explo, 2, 0.25f);
        MainLight.Color = new Color(3, 3, 3);
    }

    // ---------- fog ----------

    /// <summary>Says what the air is like between two points of the path, in thousandths.</summary>
    public static void RegisterFOG(int start, int end, int nearSTART, int farSTART, int nearEND, int farEND, int r, int g, int b)
    {
        int n = end - start + 1;
        if (n < 1) return;
        for (int k = 0; k < n; k++)
        {
            // Divided by n, the last point stops short of the end value: from 0 to 1000 over ten
            // points it gets 900, and the next stretch can begin at 1000.
            int near = nearSTART + k * (nearEND - nearSTART) / n;
            int far = farSTART + k * (farEND - farSTART) / n;
            ProgressionFogColor[start + k] = r << 16 | g << 8 | b;
            // Near 1500 and far 4000 pack into 3 << 8 | 8. Far must stay below 256 steps, or it
            // spills into near.
            ProgressionFogNearFar[start + k] = near / FogStep << 8 | far / FogStep;
        }
        if (end != 999) return;
        FillGaps(ProgressionFogColor);
        FillGaps(ProgressionFogNearFar);
    }

    /// <summary>What nobody has said goes on as it was before.</summary>
    private static void FillGaps(int[] table)
    {
        int last = 0;
        for (int p = 0; p < table.Length; p++)
        {
            // -1 marks a point not registered. Those before the first registered one become 0.
            if (table[p] == -1) table[p] = last;
            last = table[p];
        }
    }

    /// <summary>The fog only moves forward: whoever goes back keeps that of the farthest point reached.</summary>
    private static void StepFog()
    {
        RenderSettings.Fog = EnableFog;
        int p = Math.Clamp(Heros_Progression, 0, 999);
        // Point 0 takes effect only if the index starts below 0.
        if (!EnableFog || p <= ProgressionFogIndex) return;
        ProgressionFogIndex = p;
        int color = ProgressionFogColor[p];
        int range = ProgressionFogNearFar[p];
        CurrentColorFog = Color.FromHex(color);
        RenderSettings.FogColor = CurrentColorFog;
        RenderSettings.FogStart = (range >> 8) * FogStep;
        RenderSettings.FogEnd = (range & 255) * FogStep;
        if (TheTerrainScript is { } terrain) terrain.MaximumZ = MathF.Min(RenderSettings.FogEnd, 16000);
    }
}
