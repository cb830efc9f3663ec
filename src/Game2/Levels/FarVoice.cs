using System.Numerics;
using Tarvik.Engine;

namespace Tarvik;

/// <summary>
/// Whoever waits at the end of a level tells of himself on the quiet way to him: he calls, louder each time, and his light
/// glows up where the way ends.
/// </summary>
internal sealed class FarVoice : Component
{
    /// <summary>Seconds from call to call.</summary>
    private const float Every = 12;

    /// <summary>Seconds that his light glows with a call.</summary>
    private const float Glows = 3;

    private float wait = Every / 2;

    /// <summary>Of the guardian; he calls from this place of the way to that one, in thousandths.</summary>
    public required (AudioClip Clip, int From, int To, Color Light) Call { get; init; }

    protected override void Step()
    {
        var (clip, from, to, light) = Call;
        float near = (float)(GameController.Heros_Progression - from) / (to - from);
        if (near is < 0 or > 1 || GameController.TheHeroScript is not { ModeBoss: false } || PauseScript.PauseStatus > 0) return;
        wait -= GameController.DeltaTimeFloat;
        float since = Every - wait;
        if (since < Glows) Glow(light, MathF.Sin(MathF.PI * since / Glows));
        if (wait > 0) return;
        wait = Every;
        var ahead = GameController.TheHeros!.TransformPoint(new Vector3(0, 40, 250));
        GameController.PlayExtra3D(ahead, clip, 0.2f + 0.5f * near, 0.75f);
        GameController.TheCameraScript.SetCameraChocHautBas(0.3f + near, 1);
    }

    private static void Glow(Color light, float strength)
    {
        var den = GameController.pathManager!.levelPath.pathPoints[^1].pathPlane.planeCenter;
        EffectSprites.DrawGlow(den, 30, 16, light * strength);
        EffectSprites.DrawGlow(den, 12, 8, light * strength);
    }
}
