using Tarvik.Engine;

namespace Tarvik;

// What the player is told when it comes to a head, each time that a border is crossed: the last minute, the last quarter
// of the energy, the last fifth of a guardian.
public sealed partial class GameController
{
    private const int LastMinute = 60000;

    private static int timeSeen, energySeen, bossSeen;

    private static void CallOut()
    {
        Call(ref timeSeen, Heros_TimeLeft, LastMinute, GCO.SOUND_hurry_up);
        Call(ref energySeen, Heros_Energy, Heros_Energy_nb / 4, GCO.SOUND_watch_out);
        Call(ref bossSeen, BossSpr < 0 ? 0 : BossEnergieCurrent, BossEnergieMax / 5, GCO.SOUND_almostdone);
    }

    private static void Call(ref int seen, int now, int border, AudioClip words)
    {
        if (seen > border && now <= border && now > 0) PlayComment(words);
        seen = now;
    }
}
