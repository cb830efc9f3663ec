/*
 * Turns presses on game one's buttons into actions of the screen they belong to. WireButtons ties
 * the buttons to handlers when Start runs, and most handlers pass the press on to a screen's
 * static script or leave a static flag there. The two robot select handlers share the lock
 * isMechSelectActionBlocked, which OnMechSelectEnabled and the change to the select phase open
 * again. The death panel's handlers are routines: they raise a flag on Tvk1Heros, wait frame by
 * frame until it is cleared, and only then change the panel and the player's control.
 */
using OptionState = Tarvik.Tarvik1OptionScript.OptionState;
using PHASE_GAME = Tarvik.Tarvik1GameController.PHASE_GAME;

namespace Tarvik;

/// <summary>What each button does.</summary>
public sealed partial class Tarvik1UIManager
{
    private void WireButtons()
    {
        // The indexes below fix the order of the button arrays. mechSelectButtons needs at least
        // four entries, the last of which goes back to the previous screen; a shorter array throws
        // here and leaves the later buttons unwired.
        OnDown(skipIntroButton, SkipSequence);
        OnDown(highscoreButtonBack, OnHighscoreBackButtonPressed);
        OnDown(titleButtonBack, OnTitleScreenBack);
        OnEach(titleMenuButtons, SelectMenuOption);
        OnEach(skipTutorialButtons, _ => TutorialNextPage());
        OnDown(mechSelectButtons[0], () => OnMechSelectNavigate(false));
        OnDown(mechSelectButtons[1], () => OnMechSelectNavigate(true));
        OnDown(mechSelectButtons[2], OnMechSelect);
        OnDown(mechSelectButtons[3], Tarvik1SelectScript.GoBack);
        OnDown(mechSelectSkipAnimation, SkipSelectAnimation);
        OnDown(nameNavigationButtons[0], () => OnInputNameForHighscoreNavigate(false));
        OnDown(nameNavigationButtons[1], () => OnInputNameForHighscoreNavigate(true));
        OnDown(nameNavigationButtons[2], OnInputNameForHighscoreSelect);
        // The flag takes the held state itself, so a release has to arrive as false for the
        // scrolling to end.
        WhileHeld(highscoreNavigationButtons[0], static isHeld => Tarvik1HighscoreScript.forceScrollUp = isHeld);
        WhileHeld(highscoreNavigationButtons[1], static isHeld => Tarvik1HighscoreScript.forceScrollDown = isHeld);
        OnDown(highscoreNavigationButtons[2], OnHighscoreNext);
        OnDown(optionsPrevPageButton, OptionsPageLeft);
        OnDown(optionsNextPageButton, OptionsPageRight);
        OnDown(optionsBackButton, OptionsExit);
        // Both buttons may share one handler, because the options page shown decides which setting
        // changes, not the button.
        OnDown(optionsInvertYButton, () => ToggleOptionLine(0));
        OnDown(optionsGraphicsModeButton, () => ToggleOptionLine(0));
        OnDown(skipIntro, SkipIntro);
        // Calling the method only creates the iterator. Its body, with the check and the flag,
        // runs once StartRoutine steps it.
        OnDown(deathButtons[0], () => StartRoutine(Death_ContinueGame()));
        OnDown(deathButtons[1], () => StartRoutine(Death_GameOver()));
        OnDown(pauseButton, PauseGame);
        OnDown(pauseBackButton, DecideToResumeOrGoToPauseMenu);
        OnDown(returnToGameButton, ResumeGame);
        OnDown(quitButton, QuitGame);
        OnDown(quitYesButton, () => ConfirmQuit(true));
        OnDown(quitNoButton, () => ConfirmQuit(false));
        OnDown(showEntryNextButton, ShowEntryNextPage);
        OnEach(shopButtons, static choice => Tarvik1ShopScript.ProcessChoice(choice));
        OnOver(titleMenuButtons, Tarvik1TitleScript.PointAt);
        OnOver(shopButtons, Tarvik1ShopScript.PointAt);
        OnOver([returnToGameButton, quitButton], Tarvik1PlayScript.PointAt);
        OnOver([quitYesButton, quitNoButton], Tarvik1PlayScript.PointAt);
    }

    // ---------- menus ----------

    /// <summary>One button skips the intro, the story pages and the statistics.</summary>
    public void SkipSequence() => Tarvik1GameController.TapPage();

    public void SkipWarning() => Tarvik1WarningScript.SkipWarning();

    public void OnTitleScreenBack() => Tarvik1GameController.CloseGame();

    public void SelectMenuOption(int option) => StartRoutine(Tarvik1TitleScript.SelectMenuOption(option));

    public void TutorialNextPage() => Tarvik1TutoScript.NextPage();

    public void ShowEntryNextPage() => Tarvik1EntryScript.NextPage();

    public void OnHighscoreBackButtonPressed() => Tarvik1HighscoreScript.Close();

    public void OnHighscoreNext() => Tarvik1HighscoreScript.OnNext();

    public void OnInputNameForHighscoreNavigate(bool selectNext) => Tarvik1NameScript.OnNavigateLetter(selectNext);

    public void OnInputNameForHighscoreSelect() => Tarvik1NameScript.OnSelectLetter();

    // ---------- options ----------

    public void MusicVolumeSliderValueChanged(float value)
    {
        // Start fills in the stored volume before it attaches this handler, so opening the screen
        // doesn't move the selected line.
        GV.Operator_MUSIC_Volume = value;
        Tarvik1OptionScript.selectedLine = 0;
    }

    public void SFXVolumeSliderValueChanged(float value)
    {
        GV.Operator_SFX_Volume = value;
        Tarvik1OptionScript.selectedLine = 1;
    }

    /// <summary>Changes the one option of the page shown.</summary>
    public void ToggleOptionLine(int selectedLine)
    {
        switch (Tarvik1OptionScript.currentOptionState)
        {
            case OptionState.GameOptions:
                // Flips between 0 and 1, and relies on the setting being one of them: a 2 would
                // become -1.
                GV.Operator_Reverse_UpDown = 1 - GV.Operator_Reverse_UpDown;
                break;
            case OptionState.Misc:
                // Unlike the line above for the controls, this brings a value other than 0 or 1
                // back into range: a 2 becomes 0.
                GV.Operator_ModeGraphic = GV.Operator_ModeGraphic == 0 ? 1 : 0;
                Tarvik1GameController.ApplyGraphicMode();
                break;
        }
    }

    public void OptionsPageRight()
    {
        // The comparison is made after the page call has returned true, so it sees the state which
        // that call leaves behind.
        if (Tarvik1OptionScript.OnOptionsPageRight()) TurnRight(Tarvik1OptionScript.currentOptionState < OptionState.GameOptions);
    }

    public void OptionsPageLeft()
    {
        if (Tarvik1OptionScript.OnOptionsPageLeft()) TurnLeft(Tarvik1OptionScript.currentOptionState > OptionState.GameOptions);
    }

    public void OptionsExit() => Tarvik1OptionScript.OnOptionsExit();

    // ---------- robot select ----------

    /// <summary>Takes one tap for each turn of the turntable.</summary>
    public void OnMechSelectNavigate(bool selectNext)
    {
        // The first tap gets through and closes the lock; further taps are dropped until it opens
        // again.
        if (isMechSelectActionBlocked) return;
        Tarvik1SelectScript.OnMechSelectNavigate(selectNext);
        // Closed after the call, so the lock stands even if the call itself leads to
        // OnMechSelectEnabled, which opens it.
        isMechSelectActionBlocked = true;
    }

    public void OnMechSelect()
    {
        // Shares its lock with navigation, so a robot can't be chosen while a turn is still being
        // worked off, nor turned away after the choice.
        if (isMechSelectActionBlocked) return;
        Tarvik1SelectScript.OnMechSelect();
        isMechSelectActionBlocked = true;
    }

    /// <summary>
    /// Doesn't ask for the lock, and so still works right after OnMechSelect has closed it.
    /// </summary>
    public void SkipSelectAnimation() => Tarvik1SelectScript.forceSkipSelectionAnimation = true;

    public void OnMechSelectEnabled(bool isMechSelectButtonEnabled)
    {
        var select = mechSelectButtons[2].Object;
        // Only a real change of the button opens the lock, in either direction. A repeated call
        // with the same state leaves here and keeps a running tap blocked.
        if (select.IsActive == isMechSelectButtonEnabled) return;
        select.SetActive(isMechSelectButtonEnabled);
        isMechSelectActionBlocked = false;
    }

    // ---------- play ----------

    public void PauseGame() => Tarvik1PlayScript.Pause();

    public void ResumeGame() => Tarvik1PlayScript.ReturnToGame();

    public void QuitGame() => Tarvik1PlayScript.Quit();

    public void ConfirmQuit(bool shouldQuit) => Tarvik1PlayScript.ConfirmQuit(shouldQuit);

    public void DecideToResumeOrGoToPauseMenu()
    {
        // With the quit question open, back only answers it with no; the next press resumes the
        // game.
        if (GV.ShowQuitMenu) ConfirmQuit(false);
        else ResumeGame();
    }

    public void SkipIntro() => Tvk1Heros.forceSkipIntro = true;

    public void HideDeathScreen() => deathRoot.SetActive(false);

    /// <summary>Waits until the robot has taken the continue, or can't any more.</summary>
    public IEnumerator<float> Death_ContinueGame()
    {
        if (!Tvk1Heros.IsContinueOffered) yield break;
        Tvk1Heros.forceContinueGame = true;
        while (Tvk1Heros.forceContinueGame) yield return 0;
        // The flag can also drop with the robot still dead. Then the continue wasn't taken, and
        // neither the prompts nor the player's control may come back.
        if (GV.The_Heros.playerState == GV.EtatRobot.ETAT_ROBOT_MORT) yield break;
        Tarvik1GameController.GCO.CreateControllerPrompts();
        OnPlayerDeath(false);
    }

    public IEnumerator<float> Death_GameOver()
    {
        if (!Tvk1Heros.IsContinueOffered) yield break;
        Tvk1NewHelpBar.stop();
        // Raised before the wait, which ends when the flag is cleared elsewhere; until then the
        // panel stays up.
        Tvk1Heros.forceGameOver = true;
        while (Tvk1Heros.forceGameOver) yield return 0;
        // Hides the panel alone. OnPlayerDeath(false) would also give control back to the player,
        // which must not happen after a game over.
        HideDeathScreen();
        pauseButton.Object.SetActive(false);
        VirtualControllerManager.AllowPlayerControl(false);
    }
}
