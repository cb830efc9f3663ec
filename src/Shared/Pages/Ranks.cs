namespace Tarvik;

/// <summary>Ranks of players: one for every so many points ever won.</summary>
public static class Ranks
{
    public const int Highest = 19;

    private const int PointsForOne = 31550;

    public static int Of(int ranking) => Math.Clamp(ranking / PointsForOne, 0, Highest);

    /// <summary>The way to the next rank, out of <paramref name="width"/> + 1 steps.</summary>
    public static int Progress(int ranking, int width) => Math.Max(ranking, 0) / 50 % (width + 1);
}
