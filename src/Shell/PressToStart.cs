using System.Numerics;
using Tarvik.Engine;

namespace Tarvik;

/// <summary>Says how to go on, for whatever the player has at hand.</summary>
public sealed class PressToStart : Component
{
    /// <summary>How far the word stands to the left of the middle when a button follows it.</summary>
    private const float RoomForButton = 58;

    /// <summary>The picture of the button to press.</summary>
    public required Picture imageStart;
    public required Label labelPress;
    public string pressLabelOnMobile = "Touch to continue";
    public string pressLabelOnJoystick = "Press";

    protected override void Step()
    {
        bool hasPad = VirtualControllerManager.IsJoystickPluggedIn;
        imageStart.Object.SetActive(hasPad);
        imageStart.Sprite = ButtonIcons.Of(NewHelpBar.BUTTON.A);
        labelPress.Text = hasPad ? pressLabelOnJoystick : pressLabelOnMobile;
        labelPress.Rectangle.AnchoredPosition = new Vector2(hasPad ? -RoomForButton : 0, labelPress.Rectangle.AnchoredPosition.Y);
    }
}
