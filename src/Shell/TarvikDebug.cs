using Tarvik.Engine;

namespace Tarvik;

/// <summary>
/// A developer's panel. It is switched off for good: it takes itself apart before its first step, and nothing but
/// <see cref="IsInvincible"/> is asked of it.
/// </summary>
public sealed class TarvikDebug : Component
{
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

    /// <summary>What the panel reads and changes in a game.</summary>
    public sealed record Access(Type Phases, Func<string> CurrentPhase, Action<string> JumpToPhase, Action<int> GiveGold);

    public static readonly Dictionary<Game, Access> Games = [];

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

    public void Toggle()
    {
        if (root == null) return;
        root.SetActive(!root.ActiveSelf);
        if (root.ActiveSelf) RefreshValues();
    }

    public void RefreshValues()
    {
        phaseDropdown.value = Array.FindIndex(phaseDropdown.options, option => PhasePrefix + option == GetCurrentPhase());
        toggleInvincible.isOn = false;
        if (FindVirtualControllerSafeAreaAdjuster() is not { } fitter) return;
        virtualControllerSafeArea.isOn = fitter.FollowSafeArea;
        virtualControllerAspectRatio.isOn = fitter.FollowAspectRatio;
        virtualControllerIgnoreVerticalSafeArea.isOn = fitter.IgnoreVerticalSafeArea;
    }

    /// <summary>Fades the running phase out and goes on with the chosen one.</summary>
    public void JumpToPhase()
    {
        string phase = PhasePrefix + phaseDropdown.options[phaseDropdown.value];
        Games[game].JumpToPhase(phase);
    }

    public void Give999Gold() => Games[game].GiveGold(PlentyOfGold);

    public string? GetCurrentPhase() => Games.GetValueOrDefault(game)?.CurrentPhase();

    public Type? GetPhaseType() => Games.GetValueOrDefault(game)?.Phases;

    public static SafeAreaAdjuster? FindVirtualControllerSafeAreaAdjuster() =>
        World.Find("Touch Control Canvas")?.GetComponentInChildren<SafeAreaAdjuster>();

    protected override void Start()
    {
        toggleButton?.Destroy();
        root?.Destroy();
    }
}
