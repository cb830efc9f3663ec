using Tarvik.Engine;

namespace Tarvik;

// Time, and how it slows down. The engine itself runs at a twentieth of its pace in slow motion; when that ends, what moves
// by the game's own step takes a quarter of a second to come back to speed.
public sealed partial class GameController
{
    private const float Slowest = 0.05f;

    /// <summary>Slow motion asked for by a blow, or because a shot presents somebody.</summary>
    private static bool IsSlow => SlowMotion || TheCameraScript.JumpInProgress;

    private static void StepTime()
    {
        float dt = Clock.DeltaTime;
        bool slow = IsSlow;
        DeltaTimeFloatReal = slow ? dt / DeltaTimeMultiplicateur : dt;
        float target = slow ? Clock.SmoothDeltaTime : Clock.SmoothDeltaTime * DeltaTimeMultiplicateur;
        DeltaTimeFloat += (target - DeltaTimeFloat) * 0.5f;
        VblCounterFloat += DeltaTimeFloatReal;
        DeltaTimeMultiplicateur = slow || HalfSlowMotion ? Slowest : DeltaTimeMultiplicateur + DeltaTimeFloatReal * 4;
        if (DeltaTimeMultiplicateur > 0.95f) DeltaTimeMultiplicateur = 1;
        if (slow) Clock.TimeScale = TimeSpeed * DeltaTimeMultiplicateur;
        else if (TimeScaleHasChanged) Clock.TimeScale = TimeSpeed;
        TimeScaleHasChanged = slow;
    }

    /// <summary><see cref="DeltaTimeFloat"/> before it is smoothed.</summary>
    public static float GetCurrentTF() => IsSlow ? Clock.DeltaTime : Clock.DeltaTime * DeltaTimeMultiplicateur;

    public static float GetCurrentTR() => IsSlow ? Clock.DeltaTime / DeltaTimeMultiplicateur : Clock.DeltaTime;
}
