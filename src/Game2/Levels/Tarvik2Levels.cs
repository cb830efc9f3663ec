/*
 * Turns a level number into its description: 0 to 3 are space stages, the tens from 10 to 50 are
 * lands, and other numbers give null.
 */
namespace Tarvik;

/// <summary>Game two's levels by their numbers.</summary>
internal static class Tarvik2Levels
{
    /// <summary>
    /// Order matters: Find takes 40 to index 3, the volcano.
    /// </summary>
    public static readonly Tarvik2Level[] Lands = [GardenCityLevel.Level, FrozenSeaLevel.Level, DesertLevel.Level, VolcanoLevel.Level, GlassSeaLevel.Level];

    /// <summary>The one being played.</summary>
    public static Tarvik2Level? Current => Find(GameController.J_Level);

    public static Tarvik2Level? Find(int number) => number switch
    {
        >= 0 and < 4 => SpaceStages.All[number],
        10 or 20 or 30 or 40 or 50 => Lands[number / 10 - 1],
        _ => null,
    };
}
