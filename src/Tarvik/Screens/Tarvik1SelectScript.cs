/*
 * Ends its phase through EmptyScreen without a choice of robot.
 */
namespace Tarvik;

public static class Tarvik1SelectScript
{
    public static byte Selecte_Phase;
    public static bool forceSkipSelectionAnimation;

    /// <summary>Whether a robot can be picked at this moment.</summary>
    public static event Action<bool>? OnSelectEnabled;

    public static void OnMechSelectNavigate(bool selectNext)
    {
    }

    /// <summary>
    /// Only tells the listeners that picking is disabled; Selecte_Phase stays as it was. Without
    /// listeners nothing happens.
    /// </summary>
    public static void OnMechSelect() => OnSelectEnabled?.Invoke(false);

    public static void init() => EmptyScreen.Begin();

    public static void update(float tf) => EmptyScreen.End();

    public static void free() => Tarvik1GameController.ReleaseAssets();
}
