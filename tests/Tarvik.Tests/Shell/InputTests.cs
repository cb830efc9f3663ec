/*
 * Checks how held actions, sticks, touches, pad inputs and gravity become button bits, a direction
 * and a calibration. Each test sets Hands, calls World.Step so that the input is taken in, and
 * only then runs the joystick code, whose results are static members. Skipping the step would
 * leave that code with the previous input.
 */
using System.Numerics;
using Tarvik.Engine;
using static Tarvik.TheJoyScript;

namespace Tarvik.Tests.Shell;

public sealed class InputTests : IDisposable
{
    private readonly ShellScenes scenes = new();

    public InputTests()
    {
        // Buttons and direction are static, so Init clears what an earlier test left behind.
        VirtualControllerManager.AllowPlayerControl(false);
        Init();
    }

    public void Dispose() => scenes.Dispose();

    // Held actions, stick, then: buttons, and where the direction goes.
    [Theory]
    [InlineData("ButtonA StartPause", 0, 0, JOY_A | JOY_START, 0, 0)]
    [InlineData("Left Right", 0, 0, JOY_LEFT | JOY_RIGHT, 1, 0)]
    [InlineData("Up Down", 0, 0, JOY_UP | JOY_DOWN, 0, 1)]
    [InlineData("Left", 0.3f, 0, JOY_LEFT, 0.3f, 0)]
    [InlineData("Left", 0.2f, 0.2f, JOY_LEFT, -1, 0)]
    [InlineData("", 0.5f, 0.5f, 0u, 0.5f, -0.5f)]
    [InlineData("", -0.6f, 0.6f, JOY_LEFT | JOY_UP, -0.6f, -0.6f)]
    public void HandsBecomeButtonsAndADirection(string held, float x, float y, uint buttons, float across, float down)
    {
        scenes.Hands = state =>
        {
            foreach (string action in held.Split(' ', StringSplitOptions.RemoveEmptyEntries)) state.Hold(Enum.Parse<GameAction>(action));
            state.Move(GameAxis.LstickHorizontal, x);
            state.Move(GameAxis.LstickVertical, y);
        };
        World.Step();
        // A whole second lets the direction arrive at its goal in one call, with no smoothing left
        // to account for.
        RunTarvik1(1);
        Assert.Equal(buttons, JoyButton);
        Assert.Equal(new Vector3(0, across, down), LastDirJoy);
        Assert.Equal(Vector3.Zero, AnalogDir);
    }

    [Fact]
    public void TheDirectionFollowsSmoothly()
    {
        scenes.Hands = state => state.Hold(GameAction.Right);
        World.Step();
        RunTarvik1(Clock.StepSeconds);
        Assert.Equal(1 / 3f, LastDirJoy.Y, 5);
        RunTarvik1(Clock.StepSeconds);
        // Each step covers a third of the remaining way: 1/3 first, then 1/3 + 2/3 / 3 = 5/9.
        Assert.Equal(5 / 9f, LastDirJoy.Y, 5);
        Assert.Equal(0u, Joy_A_Cpt);
    }

    [Fact]
    public void TheLastDeviceAskedIsRemembered()
    {
        LastInputType = InputSource.Custom;
        scenes.Hands = state =>
        {
            state.Hold(GameAction.ButtonA, InputSource.Joystick);
            // Two devices are held at once and the custom one is remembered, since its action is
            // read after the other.
            state.Hold(GameAction.ButtonR, InputSource.Custom);
        };
        World.Step();
        RunTarvik1(1);
        Assert.Equal(InputSource.Custom, LastInputType);
        // A stick just above the dead zone of 0.2 is enough to bring the joystick back.
        scenes.Hands = state => state.Move(GameAxis.LstickVertical, 0.21f);
        World.Step();
        RunTarvik1(1);
        Assert.Equal(InputSource.Joystick, LastInputType);

        // Whoever touches a menu plays by touch afterwards.
        scenes.Tap(0.5f, 0.5f);
        scenes.Hands = state => state.Touch(new Touch(0, default, TouchPhase.Stationary));
        World.Step();
        RunFrontEnd();
        Assert.Equal((InputSource.Custom, 0u), (LastInputType, JoyButton));
    }

    [Fact]
    public void CanvasButtonsPressForThePad()
    {
        ForceHorizontalButton(isRight: true);
        Assert.Equal(JOY_RIGHT, JoyButton);
        ForceVerticalButton(isUp: true);
        // Each forced button replaces the one before; they do not add up.
        Assert.Equal(JOY_UP, JoyButton);
        ForcePressA();
        Assert.Equal(JOY_A, JoyButton);
        World.Step();
        RunTarvik1(1);
        // A forced press lasts only until the next regular run, which finds no hands and clears
        // it.
        Assert.Equal(0u, JoyButton);
    }

    [Fact]
    public void PadButtonsAreFoundBeforeAxes()
    {
        World.Step();
        Assert.Equal(-1, ScanKeys());
        scenes.Hands = state => state.MovePadAxis(3, -0.7f);
        World.Step();
        // The code joins the axis number with flags. Without POSITIVE_ACTIVATED it means the
        // negative side, which reads -0.7 as 0.7; the positive side then reads 0.
        Assert.Equal(3 | TYPE_AXIS, ScanKeys());
        Assert.Equal(0.7f, ReadPad(3 | TYPE_AXIS));
        Assert.Equal(0, ReadPad(3 | TYPE_AXIS | POSITIVE_ACTIVATED));
        scenes.Hands = state =>
        {
            state.MovePadAxis(3, 0.7f);
            state.HoldPadButton(7);
        };
        World.Step();
        // Both the axis and button 7 are active here, and the button is reported.
        Assert.Equal(7, ScanKeys());
        Assert.Equal(1, ReadPad(7));
        Assert.Equal(0.7f, ReadPad(3 | TYPE_AXIS | POSITIVE_ACTIVATED));
    }

    [Theory]
    [InlineData(0, 0, 0)]
    [InlineData(0, -1, 0)]
    [InlineData(0.3f, -0.6f, -0.7f)]
    public void CalibrationTurnsGravityLevel(float x, float y, float z)
    {
        var gravity = new Vector3(x, y, z);
        scenes.Hands = state => state.Accelerate(gravity);
        World.Step();
        CalibrateStart();
        // Starts at 1 to count the final call, which returns false: 119 calls go on and the 120th
        // ends it.
        int steps = 1;
        while (CalibrateRun()) steps++;
        Assert.Equal(120, steps);
        // Zero gravity has no direction to normalise, so the calibration stays at identity.
        if (gravity == Vector3.Zero)
        {
            Assert.Equal(Quaternion.Identity, CalibrationMatrix);
            return;
        }
        // The first two components are swapped before the rotation, so gravity 0,-1,0 is already
        // -1,0,0 and needs no turn.
        var level = Vector3.Transform(Vector3.Normalize(new Vector3(y, x, z)), CalibrationMatrix);
        Assert.Equal(0, Vector3.Distance(-Vector3.UnitX, level), 4);
        Assert.False(TouchZone(0, 0, 1280, 800));
    }
}
