using Tarvik.Engine;

namespace Tarvik.Driver;

/// <summary>
/// One way to fly out of a boss's attack, as soon as a person would: to the left or right (l, r), with rolls (L, R), up or
/// down (u, d), not at all (.), with rolls first to one side and then to the other (w, W), or as it has been flying all the
/// time, round and round (c, C).
/// </summary>
internal sealed class Dodger(char how) : IDeviceFeed
{
    /// <summary>Steps that a person needs to see an attack and to do something.</summary>
    private const int Reaction = 24;

    /// <summary>Steps until the second blow of an attack is on its way.</summary>
    private const int Turns = 95;

    private int since;

    /// <summary>The longest attacks are over by then.</summary>
    public bool IsOver => since > 150;

    public bool Rolls => how is 'L' or 'R' or 'w' or 'W';

    public void Sample(Devices.DeviceState state)
    {
        if (++since < Reaction && how is not ('c' or 'C')) return;
        char way = how switch { 'w' => since < Turns ? 'R' : 'L', 'W' => since < Turns ? 'L' : 'R', _ => how };
        if (way is 'l' or 'L' or 'c') state.Move(GameAxis.LstickHorizontal, -1);
        if (way is 'r' or 'R' or 'C') state.Move(GameAxis.LstickHorizontal, 1);
        if (way is 'u' or 'd') state.Move(GameAxis.LstickVertical, way == 'u' ? 1 : -1);
        if (way is 'L' or 'R' && (since - Reaction) % 8 < 4) state.Hold(way == 'L' ? GameAction.ButtonL : GameAction.ButtonR);
    }
}
