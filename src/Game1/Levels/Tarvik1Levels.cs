/*
 * Lists the six levels so that GV.J_Level, counted from 0, picks one: 3 gives the canyon.
 */
namespace Tarvik;

/// <summary>Game one's levels by their numbers.</summary>
internal static class Tarvik1Levels
{
    public static readonly Tarvik1Level[] All =
        [CityLevel.Level, ForestLevel.Level, SanctuaryLevel.Level, CanyonLevel.Level, SeaLevel.Level, FortressLevel.Level];

    /// <summary>
    /// Looked up anew on each read; a number outside 0 to 5 throws.
    /// </summary>
    public static Tarvik1Level Current => All[GV.J_Level];
}
