using Tarvik.Engine;

namespace Tarvik;

/// <summary>
/// The one component that runs game two's scene. It holds what all of game two shares, and leads from phase to phase:
/// each has an init, an update and a free routine, with fades to black between them.
/// </summary>
public sealed partial class GameController : Component
{
    public enum PHASE_GAME
    {
        PHASE_boot = 0,
        PHASE_shader = 1,
        PHASE_intro = 2,
        PHASE_title = 3,
        PHASE_option = 4,
        PHASE_tutorial0 = 5,
        PHASE_tutorial1 = 6,
        PHASE_tutorial2 = 7,
        PHASE_tutorial3 = 8,
        PHASE_calibration = 9,
        PHASE_show_level = 10,
        PHASE_game = 11,
        PHASE_statrank = 12,
        PHASE_shop = 13,
        PHASE_epilogue = 14,
        PHASE_name = 15,
        PHASE_entry = 16,
        PHASE_highscore = 17,
        PHASE_credit = 18,
        PHASE_end = 19,
    }

    /// <summary>The living controller: the way to the scene's clips, shaders and templates.</summary>
    public static GameController GCO = null!;

    public static event Action? OnGameStart;
    public static event Action? OnGameEnd;
    public static event Action<PHASE_GAME>? OnPhaseChange;

    private static PHASE_GAME thePhaseGame;

    public static PHASE_GAME ThePhaseGame
    {
        get => thePhaseGame;
        set
        {
            thePhaseGame = value;
            OnPhaseChange?.Invoke(value);
        }
    }

    /// <summary>The robot tells that the fight has begun.</summary>
    public static void RaiseGameStart() => OnGameStart?.Invoke();

    /// <summary>The robot tells that it died.</summary>
    public static void RaiseGameEnd() => OnGameEnd?.Invoke();
}
