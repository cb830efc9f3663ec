/*
 * Drives a lamp's light in one of two ways. With AppearWithFade its range grows along with alpha;
 * without it, its intensity follows the value that the lanterns share. Both start from the range
 * and intensity kept in Awake, because Step overwrites those of the light itself.
 */
using Tarvik.Engine;
using static Tarvik.ChangeShaderCollider;

namespace Tarvik;

/// <summary>A lamp in a cave: its light flickers with all lanterns of the level.</summary>
public sealed class CaveLightScript : LevelActor
{
    private Light l = null!;
    private float OriginalRange;
    private float OriginalIntensity;

    /// <summary>Behind it the lamp is put away.</summary>
    private int RomProgression;

    protected override void Awake()
    {
        cs = new ChangeShaderCollider(Object, "cavelight", 0, ShaderType.LITEDDIFFUSE);
        if (AppearWithFade) cs.SetVisible(false);
        alpha = AppearWithFade ? 0 : 1;
        l = Object.GetComponentInChildren<Light>() ?? throw new InvalidOperationException($"{Object.Name} has no light.");
        OriginalRange = l.Range;
        OriginalIntensity = l.Intensity;
    }

    public override void Init(int idx, int deb)
    {
        Wake(idx);
        TakeTurns();
        if (AppearWithFade) l.Range = 0;
        // In thousandths, cut down to a whole number: 0.4567 becomes 456. The comparison in Step
        // is strict, so the lamp still burns at 456 and goes at 457.
        RomProgression = (int)(Record.endingPercentage * 1000);
    }

    protected override void Step()
    {
        if (IsOthersTurn) return;
        if (RomProgression < GameController.Heros_Progression)
        {
            Object.SetActiveWithChildren(false);
            return;
        }
        if (AppearWithFade)
        {
            FadeIn(hasColliders: false);
            // Scales the kept range, not the current one, which would compound from step to step:
            // at alpha 0.5 a range of 300 gives 150.
            l.Range = alpha <= 0.01f ? 0 : alpha * OriginalRange;
        }
        if (!AppearWithFade) l.Intensity = OriginalIntensity * GameController.LocalLanterneIntensity;
    }
}
