using Tarvik.Engine;

namespace Tarvik.Driver;

/// <summary>Gets into game two's levels. It can't fly yet: its hands rest.</summary>
public sealed class Game2Pilot : Pilot
{
    public override void GoTo(string? phase, int? level)
    {
        if (level is { } wanted) GameController.J_Level = wanted;
        GameController.overridePhase = Enum.Parse<GameController.PHASE_GAME>(phase ?? nameof(GameController.PHASE_GAME.PHASE_game));
    }

    public override void Sample(Devices.DeviceState state)
    {
    }

    public override bool SkipTo(int percent) => throw new ArgumentException("Game two's levels can't be entered in the middle yet.");
}
