/*
 * Connects the buttons of game two with the screens that act on them. Start calls WireButtons
 * once; from then on a press goes through a short method or lambda to the screen script concerned,
 * which keeps the state. Actions that run over several steps are handed to StartRoutine. The
 * handlers don't check the phase: OnPhaseChange and Step show and hide the groups of buttons, and
 * that decides what can be pressed.
 */
using OptionState = Tarvik.OptionScreen.OptionState;
using PHASE_GAME = Tarvik.GameController.PHASE_GAME;

namespace Tarvik;

/// <summary>What each button does.</summary>
public sealed partial class UIManager
{
    /// <summary>Among the super weapons: none of them.</summary>
    private const int NoWeapon = 3;

    /// <summary>
    /// Name and highscore buttons are taken by fixed places 0 to 2, so a shorter array throws here,
    /// at the start, and not at the first press.
    /// </summary>
    private void WireButtons()
    {
        OnDown(skipIntroButton, SkipSequence);
        OnDown(titleButtonBack, OnTitleScreenBack);
        OnEach(titleMenuButtons, SelectMenuOption);
        OnEach(skipTutorialButtons, _ => TutorialNextPage());
        OnDown(skipWarningButton, SkipWarning);
        OnDown(optionsPrevPageButton, OptionsPageLeft);
        OnDown(optionsNextPageButton, OptionsPageRight);
        OnDown(optionsBackButton, OptionsExit);
        // Both option buttons share one handler, which goes by the page shown and not by the
        // button pressed.
        OnDown(optionsInvertYButton, ToggleOptionLine);
        OnDown(optionsGraphicsModeButton, ToggleOptionLine);
        OnDown(nameNavigationButtons[0], () => OnInputNameForHighscoreNavigate(false));
        OnDown(nameNavigationButtons[1], () => OnInputNameForHighscoreNavigate(true));
        OnDown(nameNavigationButtons[2], OnInputNameForHighscoreSelect);
        WhileHeld(highscoreNavigationButtons[0], static isHeld => HighscoreScript.forceScrollUp = isHeld);
        WhileHeld(highscoreNavigationButtons[1], static isHeld => HighscoreScript.forceScrollDown = isHeld);
        OnDown(highscoreNavigationButtons[2], OnHighscoreNext);
        OnDown(showEntryNextButton, ShowEntryNextPage);
        // The place in the array is the number of the weapon, so the button for none has to stand
        // at 3, the value of NoWeapon.
        OnEach(weaponSelectChoices, SelectWeapon);
        OnDown(lostButton, static () => GameController.TheHeroScript?.GoOnAfterDeath());
        OnDown(pauseButton, PauseGame);
        OnDown(returnToGameButton, ResumeGame);
        OnDown(pauseBackButton, DecideToResumeOrGoToPauseMenu);
        OnDown(quitButton, QuitGame);
        OnDown(quitYesButton, () => ConfirmQuit(true));
        OnDown(quitNoButton, () => ConfirmQuit(false));
        OnDown(shopPageUp, ShopScript.ShopPageUp);
        OnDown(shopPageDown, ShopScript.ShopPageDown);
        // Places 0, 1 and 2 become -1, 0 and 1, counted from the selected line. StepShop uses the
        // same numbers for PointedLine, and hides button 0 or 2 where the list ends.
        OnEach(shopItemButtons, static i => ShopScript.TryBuyCurrentItem(i - 1));
        OnDown(shopPageNext, ShopScript.ShopExit);
        OnEach(creditButtons, _ => OnCreditsNext());
        OnOver(titleMenuButtons, TitleScript.PointAt);
        OnOver([returnToGameButton, quitButton], PauseScript.PointAt);
        // The pause menu and the question share one PointAt, since StepPlay never shows both at
        // once.
        OnOver([quitYesButton, quitNoButton], PauseScript.PointAt);
    }

    // ---------- menus ----------

    /// <summary>One button skips the intro, the epilogue, the statistics and the credits.</summary>
    public void SkipSequence() => GameController.TapPage();

    public void OnTitleScreenBack() => TitleScript.CloseGame();

    public void SelectMenuOption(int option) => StartRoutine(TitleScript.SelectMenuOption(option));

    public void TutorialNextPage() => TutoScript.NextPage();

    public void SkipWarning() => WarningScript.SkipWarning();

    public void OnInputNameForHighscoreNavigate(bool selectNext) => NameScript.OnNavigateLetter(selectNext);

    public void OnInputNameForHighscoreSelect() => NameScript.OnSelectLetter();

    public void OnHighscoreNext() => HighscoreScript.OnNext();

    public void ShowEntryNextPage() => EntryScript.NextPage();

    public void OnCreditsNext() => CreditScript.EndCredits();

    /// <summary>The intro calls it when pads come and go: either it says what to tap, or the hint bar says what to press.</summary>
    public void ToggleIntroHint()
    {
        skipIntroHintMobile?.Object.SetActive(!VirtualControllerManager.IsJoystickPluggedIn);
        Tvk2NewHelpBar.ToggleVisibility(VirtualControllerManager.IsJoystickPluggedIn);
    }

    // ---------- options ----------

    public static void MusicVolumeSliderValueChanged(float value)
    {
        GameController.DataOption.MusicVolume = value;
        // Selects the line of the slider that was moved, so that the selection follows the
        // pointer.
        OptionScript.selectedLine = 0;
    }

    public static void SFXVolumeSliderValueChanged(float value)
    {
        GameController.DataOption.SfxVolume = value;
        OptionScript.selectedLine = 1;
    }

    /// <summary>Changes the one option of the page shown.</summary>
    public void ToggleOptionLine()
    {
        var option = GameController.DataOption;
        switch (OptionScript.currentOptionState)
        {
            case OptionState.GameOptions:
                option.ReverseYAxis = !option.ReverseYAxis;
                break;
            case OptionState.Misc:
                option.GraphicMode = (byte)(option.GraphicMode == 0 ? 1 : 0);
                // It takes no argument, so the new mode has to be stored first.
                GameController.ApplyGraphicMode();
                break;
        }
    }

    public void OptionsPageRight()
    {
        // The comparison runs after the page has been turned, so it sees the state which that call
        // leaves behind. When the call returns false, nothing turns.
        if (OptionScript.OnOptionsPageRight()) TurnRight(OptionScript.currentOptionState < OptionState.GameOptions);
    }

    public void OptionsPageLeft()
    {
        if (OptionScript.OnOptionsPageLeft()) TurnLeft(OptionScript.currentOptionState > OptionState.GameOptions);
    }

    public void OptionsExit() => OptionScript.OnOptionsExit();

    // ---------- play ----------

    public void EnablePlayTouchUI() => OnGameStart();

    public void PauseGame()
    {
        if (PauseScript.CanPause && PauseScript.PauseStatus == 0 && !GameController.WantExit) PauseScript.StartPause();
    }

    public void ResumeGame() => StartRoutine(PauseScript.ReturnToGame());

    public void QuitGame() => StartRoutine(PauseScript.QuitGame());

    public void ConfirmQuit(bool shouldQuit) => StartRoutine(PauseScript.ConfirmQuit(shouldQuit));

    public void DecideToResumeOrGoToPauseMenu()
    {
        // StepPlay shows the back button during the whole pause. From the menu it leads back to
        // the game; while the question is asked it counts as a no.
        if (PauseScript.IsShowingPauseMenu) ResumeGame();
        else ConfirmQuit(false);
    }

    /// <summary>What has run out can't be chosen.</summary>
    public void SelectWeapon(int choice)
    {
        // NoWeapon is tested first because it has no stock to look up; the other choices need at
        // least one left.
        if (choice == NoWeapon || GameController.Heros_Super_Weapon[choice] >= 1) StartRoutine(_SelectWeapon(choice));
    }

    private static IEnumerator<float> _SelectWeapon(int choice)
    {
        if (GameController.TheHeroScript is not { } hero) yield break;
        hero.CurrentWeaponChoice = choice;
        // The choice is stored one step before the hero acts on it. Without a hero the routine has
        // already ended.
        yield return 0;
        hero.SelectWeapon();
    }
}
