using Tarvik.Engine;
using OptionState = Tarvik.OptionScreen.OptionState;
using PHASE_GAME = Tarvik.GameController.PHASE_GAME;

namespace Tarvik;

/// <summary>
/// What fingers and the mouse can press in game two: for each phase a group of buttons, which turn presses into the
/// actions of the phase's screen.
/// </summary>
public sealed partial class UIManager : ScreenOverlay
{
    private static readonly string PressKey = $"PRESS {KeyBindings.NameOf(GameAction.ButtonA)}";

    /// <summary>The buttons of one phase.</summary>
    public sealed record UIContainer(string name, SceneObject root, PHASE_GAME phase);

    /// <summary>The buttons of one page of the options.</summary>
    public sealed record OptionsPage(SceneObject page, OptionState state);

    public static UIManager? Instance { get; private set; }

    public required UIContainer[] containers;
    public required OptionsPage[] optionsPages;
    public required Button skipIntroButton;
    public required SceneObject titleButtonsRoot;
    public required Button titleButtonBack;

    /// <summary>By the number of the menu line.</summary>
    public required Button[] titleMenuButtons;
    public required Button[] skipTutorialButtons;
    public required Button skipWarningButton;

    /// <summary>Previous letter, next letter, take it.</summary>
    public required Button[] nameNavigationButtons;

    /// <summary>Up, down, next.</summary>
    public required Button[] highscoreNavigationButtons;
    public required Button showEntryNextButton;
    public SceneObject? showLevelIntroTapToContinue;
    public required SceneObject pauseRoot;
    public required Button pauseButton;
    public required Button pauseBackButton;
    public required Button returnToGameButton;
    public required Button quitButton;
    public required SceneObject quitConfirmRoot;
    public required Button quitYesButton;
    public required Button quitNoButton;

    /// <summary>When the game is over: a player who has seen enough goes on.</summary>
    public required SceneObject lostRoot;
    public required Button lostButton;
    public required SceneObject weaponSelectRoot;

    /// <summary>Three super weapons, and none.</summary>
    public required Button[] weaponSelectChoices;
    public required Button shopPageUp;
    public required Button shopPageDown;
    public required Button shopPageNext;

    /// <summary>The line above the selected one, itself, and the one below.</summary>
    public required Button[] shopItemButtons;
    public required Button[] creditButtons;

    protected override bool HasScreen => GameController.TypePhaseGame == 2;

    // ---------- phases ----------

    protected override void Awake() => Instance = this;

    protected override void Start()
    {
        GameController.OnPhaseChange += OnPhaseChange;
        GameController.OnGameStart += OnGameStart;
        GameController.OnGameEnd += OnGameEnd;
        musicVolumeSlider.Value = GameController.DataOption.MusicVolume;
        sfxVolumeSlider.Value = GameController.DataOption.SfxVolume;
        musicVolumeSlider.ValueChanged += MusicVolumeSliderValueChanged;
        sfxVolumeSlider.ValueChanged += SFXVolumeSliderValueChanged;
        WireButtons();
        VirtualControllerManager.OnJoystickCountUpdate += OnJoystickCountUpdate;
        // The first phase was set before anybody listened.
        OnPhaseChange(GameController.ThePhaseGame);
    }

    protected override void OnDestroy()
    {
        GameController.OnPhaseChange -= OnPhaseChange;
        GameController.OnGameStart -= OnGameStart;
        GameController.OnGameEnd -= OnGameEnd;
        VirtualControllerManager.OnJoystickCountUpdate -= OnJoystickCountUpdate;
    }

    public void OnPhaseChange(PHASE_GAME state)
    {
        DisableContainers();
        EnableContainer(state, ignorePlayState: true);
        PlaceSkipHint(state == PHASE_GAME.PHASE_statrank, skipsAll: state == PHASE_GAME.PHASE_intro);
        switch (state)
        {
            case PHASE_GAME.PHASE_statrank:
                VirtualControllerManager.AllowPlayerControl(false);
                break;
            case PHASE_GAME.PHASE_option:
                BeginOptions();
                break;
        }
    }

    /// <summary>The buttons of play come when the robot's fight begins, not with the phase.</summary>
    private void OnGameStart()
    {
        VirtualControllerManager.AllowPlayerControl(true);
        EnableContainer(PHASE_GAME.PHASE_game, ignorePlayState: false);
    }

    private void OnGameEnd()
    {
        Tvk2NewHelpBar.stop();
        VirtualControllerManager.AllowPlayerControl(false);
        DisableContainers();
        // Only the first one of a scene; later the phase's end hides them.
        GameController.OnGameEnd -= OnGameEnd;
    }

    public void DisableContainers()
    {
        foreach (var container in containers) container.root.SetActive(false);
        lostRoot.SetActive(false);
    }

    public void EnableContainer(PHASE_GAME state, bool ignorePlayState)
    {
        if (state == PHASE_GAME.PHASE_game && ignorePlayState) return;
        foreach (var container in containers)
        {
            if (container.phase != state) continue;
            container.root.SetActive(true);
            return;
        }
    }

    private void OnJoystickCountUpdate()
    {
        if (GameController.ThePhaseGame == PHASE_GAME.PHASE_show_level)
            showLevelIntroTapToContinue?.SetActive(VirtualControllerManager.IsJoystickPluggedIn);
    }

    // ---------- the frame ----------

    protected override void Step()
    {
        ShowArtwork(GameController.UseAdjustedHUD, GameController.ColorFade.A);
        switch (GameController.ThePhaseGame)
        {
            case PHASE_GAME.PHASE_title:
                CheckForActiveChange(titleButtonsRoot, !GameController.WantExit);
                break;
            case PHASE_GAME.PHASE_option:
                foreach (var page in optionsPages) CheckForActiveChange(page.page, OptionScript.currentOptionState == page.state);
                break;
            case PHASE_GAME.PHASE_show_level:
                ShowHowToStart();
                break;
            case PHASE_GAME.PHASE_game:
                StepPlay();
                break;
            case PHASE_GAME.PHASE_statrank when skipIntroHintMobile != null:
                skipIntroHintMobile.Color = skipIntroHintMobile.Color with { A = StatRankScript.ButtonEnable ? 1 : 0 };
                break;
            case PHASE_GAME.PHASE_shop:
                StepShop();
                break;
        }
    }

    /// <summary>The picture before a level fills the screen and waits: keyboard and pad have no other hint there.</summary>
    private void ShowHowToStart()
    {
        artwork.Alpha = 1 - GameController.ColorFade.A;
        if (showLevelIntroTapToContinue?.GetComponent<Label>() is { } prompt)
            prompt.Text = IsPointing ? "TAP TO CONTINUE" : Devices.KeyboardIsInUse ? PressKey : "PRESS A";
    }

    private void StepPlay()
    {
        int pause = PauseScript.PauseStatus;
        // While the question is asked, only its own answers can be pressed.
        CheckForActiveChange(pauseRoot, pause == 2 && PauseScript.IsShowingPauseMenu);
        CheckForActiveChange(quitConfirmRoot, pause == 2 && !PauseScript.IsShowingPauseMenu);
        CheckForActiveChange(pauseBackButton.Object.Parent!, pause > 0);
        CheckForActiveChange(pauseButton.Object, pause == 0 && GameController.UseAdjustedHUD);
        if (GameController.TheHeroScript is not { } hero) return;
        CheckForActiveChange(lostRoot, hero.CanGoOnAfterDeath && pause == 0);
        bool isChoosing = hero.PlayerState == HeroScript.StateRobot.ETAT_ROBOT_CHOOSE_WEAPON;
        CheckForActiveChange(weaponSelectRoot, isChoosing && hero.Cpt == 1 && pause == 0);
        if (isChoosing && VirtualControllerManager.PlayerHasControl) VirtualControllerManager.AllowPlayerControl(false);
    }

    /// <summary>At both ends of the list the buttons that would lead beyond it are hidden.</summary>
    private void StepShop()
    {
        bool hasAbove = ShopScript.CurrentSelectedItem > 0;
        bool hasBelow = ShopScript.CurrentSelectedItem < ShopScript.BuyListIds.Length - 1;
        CheckForActiveChange(shopPageUp.Object, hasAbove);
        CheckForActiveChange(shopItemButtons[0].Object, hasAbove);
        CheckForActiveChange(shopPageDown.Object, hasBelow);
        CheckForActiveChange(shopItemButtons[2].Object, hasBelow);
        ShopScript.PointedLine = Devices.IsPointerInUse
            ? Array.FindIndex(shopItemButtons, static line => line.IsHighlighted) switch { 0 => -1, 2 => 1, _ => 0 }
            : 0;
    }
}
