using Tarvik.Engine;

namespace Tarvik;

/// <summary>Lets a part of a canvas come up slowly and then swell and fade like breath, so that the eye finds it.</summary>
public sealed class Breathing : Component
{
    private const float Seconds = 2.4f;
    private const float Faintest = 0.45f;

    private float time;

    protected override void Step()
    {
        if (Object.GetComponent<CanvasGroup>() is not { } group) return;
        time += Clock.DeltaTime;
        float swell = (1 - MathF.Cos(time / Seconds * MathF.Tau)) / 2;
        group.Alpha = time < Seconds / 2 ? swell : Faintest + (1 - Faintest) * swell;
    }
}
