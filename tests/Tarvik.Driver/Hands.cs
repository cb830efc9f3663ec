/*
 * Collects actions and axis values until Do passes them to a device state; they stay set from step
 * to step until Rest clears them.
 */
using Tarvik.Engine;

namespace Tarvik.Driver;

/// <summary>What a player's hands want to do in one step.</summary>
public sealed class Hands
{
    /// <summary>
    /// Indexed by the enum's value, so GameAction must count from 0 without gaps, and GameAxis
    /// likewise.
    /// </summary>
    private readonly bool[] held = new bool[Enum.GetValues<GameAction>().Length];
    private readonly float[] moved = new float[Enum.GetValues<GameAxis>().Length];

    public void Hold(GameAction action) => held[(int)action] = true;

    public void Move(GameAxis axis, float value) => moved[(int)axis] = value;

    internal void Rest()
    {
        Array.Clear(held);
        Array.Clear(moved);
    }

    internal void Do(Devices.DeviceState state)
    {
        for (int i = 0; i < held.Length; i++)
        {
            if (held[i]) state.Hold((GameAction)i);
        }
        for (int i = 0; i < moved.Length; i++) state.Move((GameAxis)i, moved[i]);
    }
}
