using Tarvik.Engine;

namespace Tarvik;

/// <summary>Which layers' colliders notice each other; all others pass through one another.</summary>
public static class TriggerLayers
{
    private const char Yes = 'x';

    private static readonly int[] Layers = [10, 11, 12, 13, 14, 15, 17, 18, 19, 20];

    // 10 flying enemies, 11 the robot, 12 enemy shots, 13 the robot's shots, 14 level objects, 15 enemy weapons that can
    // be shot, 17 ground enemies, 18 blasts that hurt everybody, 19 unlit level objects, 20 what hurts no boss.
    private static readonly string[] Table =
    [
        //  10  11  12  13  14  15  17  18  19  20
        "10  .   x   .   x   x   .   .   x   x   .",
        "11      .   x   .   x   x   x   x   x   x",
        "12          .   .   .   .   .   .   .   .",
        "13              .   x   x   x   .   x   x",
        "14                  .   .   x   x   .   .",
        "15                      .   .   x   .   .",
        "17                          x   x   x   x",
        "18                              .   x   .",
        "19                                  .   .",
        "20                                      .",
    ];

    public static void Register()
    {
        for (int row = 0; row < Layers.Length; row++)
        {
            string[] cells = Table[row].Split(' ', StringSplitOptions.RemoveEmptyEntries);
            for (int i = 1; i < cells.Length; i++) Triggers.LetMeet(Layers[row], Layers[row + i - 1], cells[i][0] == Yes);
        }
    }
}
