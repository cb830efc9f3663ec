/*
 * Runs short scripts through ScriptedHands as the device feed and compares what Devices reports
 * after each step with an expected line of text.
 */
using Tarvik.Engine;

namespace Tarvik.Tests;

public sealed class ScriptedHandsTests : IDisposable
{
    public void Dispose() => Devices.Feed = null;

    private static string Play(string script, int steps)
    {
        Devices.Feed = new ScriptedHands(script);
        var seen = new List<string>();
        for (int i = 0; i < steps; i++)
        {
            World.Step();
            // Held actions come in the order of the enum, not of the script, hence Right+ButtonA
            // for A+RIGHT.
            string held = string.Join("+", Enum.GetValues<GameAction>().Where(Devices.IsHeld)) + (Devices.BackKeyHeld ? "back" : "")
                + string.Concat(Devices.Touches.Select(t => $"{t.Phase} {t.Position.X:0} {t.Position.Y:0}"))
                + (Devices.Axis(GameAxis.LstickVertical) is not 0 and var v ? $"{v:0.0}" : "");
            seen.Add(held == "" ? "-" : held);
        }
        return string.Join(" ", seen);
    }

    /// <summary>
    /// A press lasts three steps and is followed by three idle ones. Touches count y from the top,
    /// so 100 becomes 700.
    /// </summary>
    [Theory]
    [InlineData("press START; hold A+RIGHT 2", "StartPause StartPause StartPause - - - Right+ButtonA Right+ButtonA - -")]
    [InlineData("down A; wait 1\n hold LEFT 2\n up A", "ButtonA Left+ButtonA Left+ButtonA - - - - - - -")]
    [InlineData("stick 0 -0.5 1; hold back 1; wait 2; again", "-0.5 back - - -0.5 back - - -0.5 back")]
    [InlineData("# a tap\ntouch 100 100 3", "Began 100 700 Stationary 100 700 Ended 100 700 - - - - - - -")]
    public void HandsDoWhatTheTextSays(string script, string expected) => Assert.Equal(expected, Play(script, 10));

    /// <summary>
    /// The constructor itself must throw, before any step. The last script would repeat without
    /// ever using up a step.
    /// </summary>
    [Theory]
    [InlineData("hold A")]
    [InlineData("press Z")]
    [InlineData("jump")]
    [InlineData("wait -3")]
    [InlineData("down A; again")]
    public void NonsenseIsNamed(string script) =>
        Assert.Contains("do not understand", Assert.Throws<FormatException>(() => new ScriptedHands(script)).Message);
}
