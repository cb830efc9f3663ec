namespace Tarvik.Content;

/// <summary>Echoes that jump from side to side and grow darker; returns only the echoes, to be mixed in.</summary>
public static class Echo
{
    /// <param name="around">For loops: echoes of the end are heard at the start.</param>
    public static Signal Of(Signal signal, float seconds, float feedback, bool around = false)
    {
        int delay = (int)MathF.Round(seconds * Signal.Rate);
        int length = signal.Length;
        var echoes = new Signal(length);
        StateFilter darkLeft = new(4200, 0.7f), darkRight = new(4200, 0.7f);
        StateFilter thinLeft = new(260, 0.7f), thinRight = new(260, 0.7f);
        int start = around ? -Math.Min(length, 8 * delay) : delay;
        for (int i = start; i < length; i++)
        {
            int at = i < 0 ? i + length : i;
            int from = at - delay < 0 ? at - delay + length : at - delay;
            darkLeft.Run((signal.Left[from] + signal.Right[from]) * 0.5f + echoes.Right[from] * feedback);
            thinLeft.Run(darkLeft.Low);
            darkRight.Run(echoes.Left[from] * feedback + signal.Right[from] * 0.25f);
            thinRight.Run(darkRight.Low);
            echoes.Left[at] = thinLeft.High;
            echoes.Right[at] = thinRight.High;
        }
        return echoes;
    }
}
