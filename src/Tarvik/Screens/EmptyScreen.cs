namespace Tarvik;

/// <summary>Stands in for a page of game one that has nothing to show yet: its phase ends at once.</summary>
internal static class EmptyScreen
{
    public static void Begin()
    {
        Tarvik1GameController.InitPhaseGameDone = true;
        Tarvik1GameController.SpeedFade = -0.8f;
    }

    public static void End()
    {
        if (Tarvik1GameController.WantExit) return;
        Tarvik1GameController.WantExit = true;
        Tarvik1GameController.SpeedFade = 1;
    }
}
