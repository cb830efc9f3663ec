namespace Tarvik;

/// <summary>The title and its menu.</summary>
public static partial class TitleScript
{
    /// <summary>-1 nobody has chosen, 0 continue, 1 new game, 2 options, 3 tutorial.</summary>
    public static int TitleChoix = 1;

    /// <summary>Back to the choice of games.</summary>
    public static bool Veut_GameSelect;

    /// <summary>Back to the choice of games.</summary>
    public static void CloseGame() => throw new NotImplementedException();

    /// <summary>Chooses a line of the menu.</summary>
    public static IEnumerator<float> SelectMenuOption(int option) => throw new NotImplementedException();
}
