/*
 * Offers a nullable Instance and two overlay calls whose empty bodies change nothing.
 */
using Tarvik.Engine;

namespace Tarvik;

/// <summary>Game one's touch overlay.</summary>
public sealed class Tarvik1UIManager : Component
{
    public static Tarvik1UIManager? Instance;

    public void EnablePlayTouchUI()
    {
    }

    public void OnPlayerDeath(bool showRoot)
    {
    }
}
