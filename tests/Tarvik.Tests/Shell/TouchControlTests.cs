/*
 * Checks when the touch controls show, which pictures and buttons each way to fight gives them,
 * which touches confirm, and how a screen's size and density tell a phone from a tablet. xUnit
 * makes a new instance for each case, so each starts with a fresh ShellScenes and newly built
 * controls. A test sets the pads or hands there, and World.Step then carries them to the static
 * input and control state that the assertions read. Dispose hands the cleaning up to the scenes.
 */
using Tarvik.Engine;
using static Tarvik.VirtualControllerManager;

namespace Tarvik.Tests.Shell;

public sealed class TouchControlTests : IDisposable
{
    /// <summary>
    /// Field initializers run before the constructor's body, so the world is cleared and the plain
    /// textures are in place by the time TouchControls.Build runs.
    /// </summary>
    private readonly ShellScenes scenes = new();

    public TouchControlTests()
    {
        AllowPlayerControl(false);
        new SceneObject("lasting").SurvivesScenes = true;
        TouchControls.Build();
    }

    public void Dispose() => scenes.Dispose();

    /// <summary>
    /// Without control nothing shows. With it, the controls show if the last input was not the
    /// joystick, or if no pad is there, even when the joystick was last.
    /// </summary>
    [Theory]
    [InlineData(false, 1, InputSource.Custom, false)]
    [InlineData(true, 1, InputSource.Joystick, false)]
    [InlineData(true, 1, InputSource.Custom, true)]
    [InlineData(true, 0, InputSource.Joystick, true)]
    public void TheControlsShowToThoseWhoNeedThem(bool hasControl, int pads, InputSource last, bool shows)
    {
        scenes.Pads = pads;
        World.Step();
        TheJoyScript.LastInputType = last;
        // No step follows, so this call itself has to bring both the visibility and the raycaster
        // up to date.
        AllowPlayerControl(hasControl);
        Assert.Equal(shows, TouchControlUI.IsOnTouchUIVisible);
        Assert.Equal(shows, TouchControlUI.Instance!.Object.GetComponent<Raycaster>()!.Enabled);
    }

    [Fact]
    public void PadsTakeTheControlsAwayAndAFingerBringsThemBack()
    {
        AllowPlayerControl(true);
        int news = 0;
        void Count() => news++;
        // The scenes begin with one pad, so going to 0 and back to 1 makes two changes. The event
        // is static and would keep the handler after the test, hence its removal.
        OnJoystickCountUpdate += Count;
        scenes.Pads = 0;
        World.Step();
        Assert.True(TouchControlUI.IsOnTouchUIVisible);
        scenes.Pads = 1;
        World.Step();
        OnJoystickCountUpdate -= Count;
        Assert.Equal((2, false), (news, TouchControlUI.IsOnTouchUIVisible));

        // The pad stays connected and the last input stays the joystick, so only the finger can
        // account for the controls coming back.
        scenes.Hands = state => state.Touch(new Touch(0, new(2, 2), TouchPhase.Began));
        World.Step();
        TheJoyScript.RunTarvik1(1);
        Assert.True(TouchControlUI.IsOnTouchUIVisible);
        Assert.Equal(InputSource.Joystick, TheJoyScript.LastInputType);
    }

    // Attack, bomb and lock-on picture, and whether there are bomb and dash buttons.
    [Theory]
    [InlineData(CombatButtonMode.Tarvik1, "Lasers Bomb LockOn", true)]
    [InlineData(CombatButtonMode.Tarvik2Air, "AirShot Special LockOn", true)]
    [InlineData(CombatButtonMode.Tarvik2GroundRanged, "GroundShot Special LockOn", true)]
    [InlineData(CombatButtonMode.Tarvik2GroundMelee, "Punch Special LockOn", true)]
    [InlineData(CombatButtonMode.Tarvik2VehicleBike, "Cannon Special Jump", false)]
    [InlineData(CombatButtonMode.Tarvik2VehicleBuggy, "AirShot Special Jump", true)]
    [InlineData(CombatButtonMode.Tarvik2VehicleTourrelle, "AirShot Special LockOn", true)]
    public void EveryWayToFightHasItsButtons(CombatButtonMode mode, string icons, bool hasMore)
    {
        // The bike is the one mode here without bomb and dash buttons; starting from it makes the
        // other modes prove that they switch them on again.
        TouchControlUI.ChangeButtonMode(CombatButtonMode.Tarvik2VehicleBike);
        TouchControlUI.ChangeButtonMode(mode);
        var ui = TouchControlUI.Instance!;
        var shown = new[] { ui.attackButtonImage, ui.bombButtonImage, ui.lockonButtonImage };
        // Each icon yields its normal sprite first and its pressed one second. The query is lazy
        // and runs again for the pressed sprite, so SpritesOf must give equal sprites on each
        // call.
        var expected = icons.Split(' ').Select(i => TouchControls.SpritesOf(Enum.Parse<Content.Pictures.Shell.TouchIcon>(i)));
        Assert.Equal(expected.Select(e => e[0].UvMin), shown.Select(p => p.Sprite!.UvMin));
        Assert.Equal(expected.First()[1], ui.attackButton.Sprites.Pressed);
        Assert.Equal(
            (hasMore, hasMore, true),
            (ui.bombButton.Object.ActiveSelf, ui.leftDashButton.Object.ActiveSelf, ui.lockonButton.Object.ActiveSelf));
    }

    [Fact]
    public void OnlyATouchThatBeginsInTheMiddleConfirms()
    {
        bool Touches(float x, TouchPhase phase)
        {
            scenes.Hands = state => state.Touch(new Touch(0, new(x * Display.Width, Display.Height / 2f), phase));
            World.Step();
            return TouchControlUI.IsTouchInCenterOfScreen(false);
        }
        Assert.True(Touches(0.5f, TouchPhase.Began));
        Assert.False(Touches(0.5f, TouchPhase.Stationary));
        Assert.False(Touches(0.05f, TouchPhase.Began));
        Assert.False(Touches(0.5f, TouchPhase.Moved));
    }

    /// <summary>
    /// The diagonals are about 5.5, 9.7 and 7.0 inches; the last is a phone with sides of about
    /// 2.37 to 1, against 1.33 to 1 for the tablet.
    /// </summary>
    [Theory]
    [InlineData(1920, 1080, 401, DeviceTypeChecker.ENUM_Device_Type.Phone)]
    [InlineData(2048, 1536, 264, DeviceTypeChecker.ENUM_Device_Type.Tablet)]
    [InlineData(2560, 1080, 397, DeviceTypeChecker.ENUM_Device_Type.Phone)]
    public void DevicesAreToldByTheirScreens(int width, int height, float dpi, DeviceTypeChecker.ENUM_Device_Type type)
    {
        Display.SetSize(width, height, dpi);
        Assert.Equal(type, DeviceTypeChecker.GetDeviceType());
        Display.SetSize(1280, 800);
    }
}
