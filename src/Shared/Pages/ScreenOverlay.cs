using System.Numerics;
using Tarvik.Engine;

namespace Tarvik;

/// <summary>What both games' layers of buttons for fingers and the mouse do alike.</summary>
public abstract class ScreenOverlay : Component
{
    public delegate void PointerEventDelegate(PointerEvent data);

    /// <summary>Everything that is there to be seen; keyboard and pad need none of it.</summary>
    public required CanvasGroup artwork;

    /// <summary>Says what to tap where a sequence can be skipped.</summary>
    public Label? skipIntroHintMobile;

    public required OptionButtons optionButtons;

    public Slider musicVolumeSlider => optionButtons.Music;
    public Slider sfxVolumeSlider => optionButtons.Effects;
    public Button optionsInvertYButton => optionButtons.InvertY;
    public Button optionsGraphicsModeButton => optionButtons.Graphics;
    public Button optionsPrevPageButton => optionButtons.Previous;
    public Button optionsNextPageButton => optionButtons.Next;
    public Button optionsBackButton => optionButtons.Back;

    /// <summary>A player with a mouse has to see what can be pressed, and so does one who has nothing else.</summary>
    protected static bool IsPointing => Devices.IsPointerInUse || !VirtualControllerManager.IsJoystickPluggedIn;

    /// <param name="hasTouchControls">The display makes room for them.</param>
    /// <param name="cover">How far the screen is faded out: all this lies over the fade, so it fades by itself.</param>
    protected void ShowArtwork(bool hasTouchControls, float cover)
    {
        artwork.Alpha = IsPointing || hasTouchControls ? 1 - cover : 0;
        if (skipIntroHintMobile != null) CheckForActiveChange(skipIntroHintMobile.Object, IsPointing);
    }

    /// <summary>Above the hints of keys, or below a mission report, which fills that place.</summary>
    /// <param name="skipsAll">A tap leads past all pages, not to the next one.</param>
    protected void PlaceSkipHint(bool isReport, bool skipsAll)
    {
        if (skipIntroHintMobile == null) return;
        skipIntroHintMobile.Rectangle.AnchoredPosition = new Vector2(640, isReport ? -784 : -728);
        skipIntroHintMobile.Text = skipsAll ? "TAP TO SKIP" : "TAP TO CONTINUE";
    }

    public static void CheckForActiveChange(SceneObject o, bool active)
    {
        if (o.ActiveSelf != active) o.SetActive(active);
    }

    // ---------- the pages of the options: one leads on from the first, one back from the last ----------

    protected void BeginOptions()
    {
        optionsPrevPageButton.Object.SetActive(false);
        optionsNextPageButton.Object.SetActive(true);
    }

    /// <param name="hasMore">There are pages behind the one that comes.</param>
    protected void TurnRight(bool hasMore)
    {
        optionsNextPageButton.Object.SetActive(hasMore);
        optionsPrevPageButton.Object.SetActive(true);
    }

    /// <param name="hasMore">There are pages before the one that comes.</param>
    protected void TurnLeft(bool hasMore)
    {
        optionsPrevPageButton.Object.SetActive(hasMore);
        optionsNextPageButton.Object.SetActive(true);
    }

    // ---------- wiring ----------

    /// <summary>A new screen's buttons are there before itself: until it has been set up they do nothing.</summary>
    protected abstract bool HasScreen { get; }

    /// <param name="action">Is told the place of the button.</param>
    protected void OnEach(Button[] buttons, Action<int> action)
    {
        for (int i = 0; i < buttons.Length; i++)
        {
            int number = i;
            OnDown(buttons[i], () => action(number));
        }
    }

    /// <summary>The mouse moves the cursor of a menu, so that one sees what a press would take.</summary>
    protected void OnOver(Button[] buttons, Action<int> action)
    {
        for (int i = 0; i < buttons.Length; i++)
        {
            int number = i;
            AddEvent(buttons[i], PointerEventKind.Move, _ =>
            {
                if (HasScreen) action(number);
            });
        }
    }

    protected void OnDown(Button button, Action action) => AddOnPointerDownEvent(button, _ =>
    {
        if (HasScreen) action();
    });

    /// <summary>Presses and lets go of something that goes on while the button is held.</summary>
    protected void WhileHeld(Button button, Action<bool> hold)
    {
        OnDown(button, () => hold(true));
        AddOnPointerUpEvent(button, _ => hold(false));
    }

    public static void AddEvent(Button trigger, PointerEventKind eventType, PointerEventDelegate handler) =>
        trigger.Add(eventType, data => handler(data));

    public static void AddOnPointerDownEvent(Button trigger, PointerEventDelegate handler) =>
        AddEvent(trigger, PointerEventKind.Down, handler);

    public static void AddOnPointerUpEvent(Button trigger, PointerEventDelegate handler) => AddEvent(trigger, PointerEventKind.Up, handler);

    public static void AddOnPointerClickEvent(Button trigger, PointerEventDelegate handler) =>
        AddEvent(trigger, PointerEventKind.Click, handler);
}
