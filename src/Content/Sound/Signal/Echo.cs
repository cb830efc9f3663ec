/*
 * Bounces delayed sound between left and right and adds it to a target. Two rings share one index
 * and hold the dry input and the filtered echoes from one delay ago. Each side feeds on the
 * other's old echo, scaled by the feedback and filtered again at the crossing.
 */
namespace Tarvik.Content;

/// <summary>Echoes that jump from side to side and grow darker.</summary>
public static class Echo
{
    /// <param name="target">Receives the echoes at the gain; it may be the signal itself.</param>
    public static void Add(Signal signal, Signal target, float gain, float seconds, float feedback)
    {
        int delay = (int)MathF.Round(seconds * Signal.Rate);
        var dry = new Signal(delay);
        var echoes = new Signal(delay);
        StateFilter darkLeft = new(4200, 0.7f), darkRight = new(4200, 0.7f);
        StateFilter thinLeft = new(260, 0.7f), thinRight = new(260, 0.7f);
        int at = 0;
        for (int i = 0; i < signal.Length; i++)
        {
            darkLeft.Run((dry.Left[at] + dry.Right[at]) * 0.5f + echoes.Right[at] * feedback);
            thinLeft.Run(darkLeft.Low);
            darkRight.Run(echoes.Left[at] * feedback + dry.Right[at] * 0.25f);
            thinRight.Run(darkRight.Low);
            echoes.Left[at] = thinLeft.High;
            echoes.Right[at] = thinRight.High;
            // The input is stored before the target is written, so when both are one signal the
            // new echoes don't enter the dry ring.
            dry.Left[at] = signal.Left[i];
            dry.Right[at] = signal.Right[i];
            target.Left[i] += gain * thinLeft.High;
            target.Right[i] += gain * thinRight.High;
            if (++at == delay) at = 0;
        }
    }
}
