/*
 * Holds the controls of a debug panel and the actions behind them, for whichever of the two games
 * is set in its game field. RefreshValues copies the state of the game and of the touch controls'
 * fitter into the controls, and JumpToPhase and Give999Gold write to the game's static state.
 * Start destroys the button and the panel.
 */
using Tarvik.Engine;

namespace Tarvik;

/// <summary>
/// A developer's panel. It is switched off for good: it takes itself apart before its first step, and nothing but
/// <see cref="IsInvincible"/> is asked of it.
/// </summary>
public sealed class TarvikDebug : Component
{
    /// <summary>
    /// The options leave this out, so it is put in front of them to compare or parse: option "X"
    /// stands for the phase PHASE_X.
    /// </summary>
    private const string PhasePrefix = "PHASE_";
    private const int PlentyOfGold = 999;

    public SceneObject? toggleButton;
    public SceneObject? root;
    public Game game;
    public Choice phaseDropdown = new();
    public Button? buttonJumpToPhase;
    public Button? buttonGiveGold;
    public Switch toggleInvincible = new();
    public Switch virtualControllerSafeArea = new();
    public Switch virtualControllerAspectRatio = new();
    public Switch virtualControllerIgnoreVerticalSafeArea = new();

    public enum Game
    {
        Tarvik1 = 0,
        Tarvik2 = 1,
    }

    /// <summary>One text of several.</summary>
    public sealed class Choice
    {
        public string[] options = [];
        public int value;
    }

    public sealed class Switch
    {
        public bool isOn;
    }

    /// <summary>Both robots ask before they take damage.</summary>
    public static bool IsInvincible => false;

    /// <summary>
    /// Values are read anew only when the panel appears, so they can grow old while it stays open.
    /// </summary>
    public void Toggle()
    {
        if (root == null) return;
        root.SetActive(!root.ActiveSelf);
        if (root.ActiveSelf) RefreshValues();
    }

    public void RefreshValues()
    {
        // FindIndex gives -1 if no option fits the running phase, and JumpToPhase cannot use that
        // as an index.
        phaseDropdown.value = Array.FindIndex(phaseDropdown.options, option => PhasePrefix + option == GetCurrentPhase());
        toggleInvincible.isOn = false;
        // Without the touch controls' canvas the three switches below keep what they showed
        // before.
        if (FindVirtualControllerSafeAreaAdjuster() is not { } fitter) return;
        virtualControllerSafeArea.isOn = fitter.FollowSafeArea;
        virtualControllerAspectRatio.isOn = fitter.FollowAspectRatio;
        virtualControllerIgnoreVerticalSafeArea.isOn = fitter.IgnoreVerticalSafeArea;
    }

    /// <summary>Fades the running phase out and goes on with the chosen one.</summary>
    public void JumpToPhase()
    {
        // Needs a valid index, and an option that names a phase of the chosen game: Enum.Parse
        // throws for any other name.
        string phase = PhasePrefix + phaseDropdown.options[phaseDropdown.value];
        if (game == Game.Tarvik2)
        {
            GameController.overridePhase = Enum.Parse<GameController.PHASE_GAME>(phase);
            GameController.WantExit = true;
            // A positive speed fades the running phase out, as when a page is left.
            GameController.SpeedFade = 1;
            return;
        }
        Tarvik1GameController.overridePhase = Enum.Parse<Tarvik1GameController.PHASE_GAME>(phase);
        Tarvik1GameController.WantExit = true;
        Tarvik1GameController.SpeedFade = 1;
    }

    /// <summary>
    /// Sets the purse to 999 rather than adding to it, so a richer hero loses gold.
    /// </summary>
    public void Give999Gold()
    {
        if (game == Game.Tarvik2) GameController.Heros_Gold = PlentyOfGold;
        else GV.The_Heros_Data.Sac_Gold = PlentyOfGold;
    }

    /// <summary>
    /// Null for a value outside the enum, which then matches no option in RefreshValues.
    /// </summary>
    public string? GetCurrentPhase() => game switch
    {
        Game.Tarvik1 => Tarvik1GameController.ThePhaseGame.ToString(),
        Game.Tarvik2 => GameController.ThePhaseGame.ToString(),
        _ => null,
    };

    public Type? GetPhaseType() => game switch
    {
        Game.Tarvik1 => typeof(Tarvik1GameController.PHASE_GAME),
        Game.Tarvik2 => typeof(GameController.PHASE_GAME),
        _ => null,
    };

    /// <summary>
    /// Looks the canvas up by its name on each call, so renaming that object makes this return
    /// null.
    /// </summary>
    public static SafeAreaAdjuster? FindVirtualControllerSafeAreaAdjuster() =>
        World.Find("Touch Control Canvas")?.GetComponentInChildren<SafeAreaAdjuster>();

    protected override void Start()
    {
        // Both are optional, and the panel may have been set up without them.
        toggleButton?.Destroy();
        root?.Destroy();
    }
}
