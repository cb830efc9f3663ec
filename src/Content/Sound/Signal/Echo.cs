namespace Tarvik.Content;

/// <summary>Echoes that jump from side to side and grow darker; returns only the echoes, to be mixed in.</summary>
public static class Echo
{
    public static Signal Of(Signal signal, float seconds, float feedback)
    {
        int delay = (int)MathF.Round(seconds * Signal.Rate);
        var echoes = new Signal(signal.Length);
        StateFilter darkLeft = new(4200, 0.7f), darkRight = new(4200, 0.7f);
        StateFilter thinLeft = new(260, 0.7f), thinRight = new(260, 0.7f);
        for (int i = delay; i < signal.Length; i++)
        {
            int from = i - delay;
            darkLeft.Run((signal.Left[from] + signal.Right[from]) * 0.5f + echoes.Right[from] * feedback);
            thinLeft.Run(darkLeft.Low);
            darkRight.Run(echoes.Left[from] * feedback + signal.Right[from] * 0.25f);
            thinRight.Run(darkRight.Low);
            echoes.Left[i] = thinLeft.High;
            echoes.Right[i] = thinRight.High;
        }
        return echoes;
    }
}
