using System.Numerics;
using Tarvik.Engine;
using EtatRobot = Tarvik.GV.EtatRobot;
using OptionState = Tarvik.Tarvik1OptionScript.OptionState;
using PHASE_GAME = Tarvik.Tarvik1GameController.PHASE_GAME;

namespace Tarvik;

/// <summary>
/// What fingers and the mouse can press in game one: for each phase a group of buttons, which turn presses into the
/// actions of the phase's screen.
/// </summary>
public sealed partial class Tarvik1UIManager : ScreenOverlay
{
    /// <summary>The introductions can be skipped as long as their counter stands below this.</summary>
    private const int LastSkipStep = 3800;

    // The death panel's first and last frame.
    private const int DeathPanelFrom = 192;
    private const int DeathPanelTo = 831;

    /// <summary>The buttons of one phase.</summary>
    public sealed record UIContainer(string name, SceneObject root, PHASE_GAME phase);

    /// <summary>The buttons of one page of the options.</summary>
    public sealed record OptionsPage(SceneObject group, OptionState state);

    public static Tarvik1UIManager? Instance { get; private set; }

    /// <summary>A tap on the robot select is being worked off.</summary>
    public static bool isMechSelectActionBlocked;

    public required UIContainer[] containers;
    public required OptionsPage[] optionsPages;
    public required Button skipIntroButton;
    public required SceneObject titleMenuRoot;
    public required SceneObject continueButtonRoot;
    public required Button titleButtonBack;

    /// <summary>By the number of the menu line.</summary>
    public required Button[] titleMenuButtons;
    public required Button highscoreButtonBack;

    /// <summary>Previous, next, select.</summary>
    public required Button[] mechSelectButtons;
    public required Rectangle mechSelectArea;
    public required Button mechSelectSkipAnimation;

    /// <summary>Previous letter, next letter, take it.</summary>
    public required Button[] nameNavigationButtons;

    /// <summary>Up, down, next.</summary>
    public required Button[] highscoreNavigationButtons;
    public required Button[] skipTutorialButtons;
    public required Button showEntryNextButton;
    public required SceneObject gameplayRoot;
    public required Button skipIntro;
    public required SceneObject pauseRoot;
    public required Button pauseButton;
    public required Button returnToGameButton;
    public required Button pauseBackButton;
    public required Button quitButton;
    public required SceneObject quitConfirmRoot;
    public required Button quitYesButton;
    public required Button quitNoButton;
    public required SceneObject deathRoot;

    /// <summary>Continue, give up.</summary>
    public required Button[] deathButtons;
    public required Button[] shopButtons;

    private SceneObject? currentPanel;

    protected override bool HasScreen => Tarvik1GameController.GCO.TypePhaseGame == 2;

    private static bool IsIntroduction =>
        GV.The_Heros.playerState is EtatRobot.ETAT_ROBOT_INTRODUCTION or EtatRobot.ETAT_ROBOT_INTRODUCTION_BOSS;

    // ---------- called by the play phase and the screens ----------

    /// <summary>Play has begun: the player takes over.</summary>
    public void EnablePlayTouchUI()
    {
        gameplayRoot.SetActive(true);
        VirtualControllerManager.AllowPlayerControl(true);
    }

    public void OnPlayerDeath(bool showRoot)
    {
        deathRoot.SetActive(showRoot);
        pauseButton.Object.SetActive(!showRoot);
        VirtualControllerManager.AllowPlayerControl(!showRoot);
    }

    /// <summary>Whether a finger has just come down on the robot in front.</summary>
    public bool HasUserTappedToSelectMech()
    {
        var touches = Devices.Touches;
        for (int i = 0; i < touches.Count; i++)
        {
            if (touches[i].Phase == TouchPhase.Began && mechSelectArea.Contains(touches[i].Position)) return true;
        }
        return false;
    }

    public void ToggleMechSelection(bool isVisible)
    {
        foreach (var button in mechSelectButtons) button.Object.SetActive(isVisible);
    }

    public void ToggleIntroHint() => skipIntroHintMobile?.Object.SetActive(!VirtualControllerManager.IsJoystickPluggedIn);

    // ---------- phases ----------

    protected override void Awake() => Instance = this;

    protected override void Start()
    {
        Tarvik1GameController.OnPhaseChange += OnPhaseChange;
        Tarvik1SelectScript.OnSelectEnabled += OnMechSelectEnabled;
        musicVolumeSlider.Value = GV.Operator_MUSIC_Volume;
        sfxVolumeSlider.Value = GV.Operator_SFX_Volume;
        musicVolumeSlider.ValueChanged += MusicVolumeSliderValueChanged;
        sfxVolumeSlider.ValueChanged += SFXVolumeSliderValueChanged;
        WireButtons();
        TouchControlUI.OnShow += OnTouchControlShow;
        ToggleUI();
        pauseBackButton.Object.Parent!.SetActive(false);
        // The first phase was set before anybody listened.
        OnPhaseChange(Tarvik1GameController.ThePhaseGame);
    }

    protected override void OnDestroy()
    {
        Tarvik1GameController.OnPhaseChange -= OnPhaseChange;
        Tarvik1SelectScript.OnSelectEnabled -= OnMechSelectEnabled;
        TouchControlUI.OnShow -= OnTouchControlShow;
    }

    public void OnPhaseChange(PHASE_GAME state)
    {
        DisableContainers();
        EnableContainer(state);
        PlaceSkipHint(state == PHASE_GAME.PHASE_statrank, skipsAll: state == PHASE_GAME.PHASE_intro);
        switch (state)
        {
            case PHASE_GAME.PHASE_option:
                BeginOptions();
                break;
            case PHASE_GAME.PHASE_select:
                ToggleMechSelection(true);
                // A player who went back to the title while the camera turned must find buttons that answer.
                isMechSelectActionBlocked = false;
                break;
            case PHASE_GAME.PHASE_play:
                gameplayRoot.SetActive(false);
                break;
            case PHASE_GAME.PHASE_statrank:
                VirtualControllerManager.AllowPlayerControl(false);
                break;
        }
    }

    public void DisableContainers()
    {
        foreach (var container in containers) container.root.SetActive(false);
    }

    public void EnableContainer(PHASE_GAME state)
    {
        foreach (var container in containers)
        {
            if (container.phase != state) continue;
            container.root.SetActive(true);
            currentPanel = container.root;
            return;
        }
    }

    public void ToggleUI() => OnTouchControlShow(VirtualControllerManager.IsJoystickPluggedIn);

    /// <summary>Outside of play, the controls of play and the buttons of the screen take turns.</summary>
    public void OnTouchControlShow(bool isOnTouchUIVisible)
    {
        if (Tarvik1GameController.ThePhaseGame != PHASE_GAME.PHASE_play) currentPanel?.SetActive(!isOnTouchUIVisible);
    }

    // ---------- the frame ----------

    protected override void Step()
    {
        ShowArtwork(Tarvik1GameController.UseAdjustedHUD, Tarvik1GameController.ColorFade.A);
        switch (Tarvik1GameController.ThePhaseGame)
        {
            case PHASE_GAME.PHASE_title:
                StepTitle();
                break;
            case PHASE_GAME.PHASE_option:
                foreach (var page in optionsPages) CheckForActiveChange(page.group, Tarvik1OptionScript.currentOptionState == page.state);
                break;
            case PHASE_GAME.PHASE_select:
                CheckForActiveChange(mechSelectSkipAnimation.Object, Tarvik1SelectScript.Selecte_Phase > 1);
                break;
            case PHASE_GAME.PHASE_play:
                StepPlay();
                break;
            case PHASE_GAME.PHASE_statrank when skipIntroHintMobile != null:
                skipIntroHintMobile.Color = skipIntroHintMobile.Color with { A = Tarvik1StatRankScript.ButtonEnable ? 1 : 0 };
                break;
        }
    }

    private void StepTitle()
    {
        bool isMenuReady = !Tarvik1GameController.WantExit && Tarvik1TitleScript.OffsetX_Title_Choix == 0
            && Tarvik1TitleScript.Title_Decided == 0;
        bool canContinue = Tarvik1TitleScript.TitleCanContinue != 0;
        CheckForActiveChange(titleMenuRoot, isMenuReady);
        CheckForActiveChange(continueButtonRoot, canContinue);
        // The lines stand closer together when there are four of them.
        for (int i = 0; i < titleMenuButtons.Length; i++)
        {
            float y = canContinue ? 500 + 60 * i : 440 + 80 * i;
            titleMenuButtons[i].Rectangle.AnchoredPosition = new Vector2(640, -y);
        }
    }

    private void StepPlay()
    {
        var heros = GV.The_Heros;
        bool isPaused = GV.IsPaused;
        bool isDead = heros.playerState == EtatRobot.ETAT_ROBOT_MORT;
        CheckForActiveChange(pauseRoot, isPaused);
        CheckForActiveChange(pauseBackButton.Object.Parent!, isPaused);
        CheckForActiveChange(quitConfirmRoot, GV.ShowQuitMenu);
        CheckForActiveChange(pauseButton.Object, !isPaused && Tarvik1GameController.UseAdjustedHUD);
        CheckForActiveChange(skipIntro.Object, IsIntroduction && heros.Cpt < LastSkipStep);
        CheckForActiveChange(deathRoot, isDead && heros.Cpt is >= DeathPanelFrom and <= DeathPanelTo && !isPaused);
    }
}
