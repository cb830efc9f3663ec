using System.Numerics;
using Tarvik.Engine;

namespace Tarvik;

/// <summary>
/// The boss at the end of a level tells of himself on the quiet way to him: he calls, louder each time, and his light
/// glows up over the horizon.
/// </summary>
internal sealed class FarVoice : Component
{
    /// <summary>Seconds from call to call.</summary>
    private const float Every = 12;

    /// <summary>Seconds that his light glows with a call.</summary>
    private const float Glows = 3;

    private float wait = Every / 2;

    /// <summary>Where his light was seen at his last call.</summary>
    private Vector3 horizon;

    /// <summary>Of the guardian; he calls from this place of the way to that one, in thousandths.</summary>
    public required (AudioClip Clip, int From, int To, Color Light) Call { get; init; }

    protected override void Step()
    {
        var (clip, from, to, light) = Call;
        float near = (float)(GameController.Heros_Progression - from) / (to - from);
        if (near is < 0 or > 1 || GameController.TheHeroScript is not { ModeBoss: false } || PauseScript.PauseStatus > 0) return;
        wait -= GameController.DeltaTimeFloat;
        float since = Every - wait;
        if (since < Glows) EffectSprites.DrawGlow(horizon, 44, 20, light * (1.2f * MathF.Sin(MathF.PI * since / Glows)));
        if (wait > 0) return;
        wait = Every;
        var robot = GameController.TheHeros!;
        horizon = robot.TransformPoint(new Vector3(0, 120, 3000));
        GameController.PlayExtra3D(robot.TransformPoint(new Vector3(0, 40, 250)), clip, 0.2f + 0.5f * near, 0.75f);
        GameController.TheCameraScript.SetCameraChocHautBas(0.3f + near, 1);
    }
}
