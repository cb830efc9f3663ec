/*
 * Keeps one byte per rank for each of two games, nonzero once the rank is reached; the public
 * methods only choose the table that Fetch, Check or Unlock works on.
 */
namespace Tarvik;

/// <summary>Which ranks the player has reached in each game.</summary>
public static class AchievementScript
{
    public static readonly byte[] Tarvik1UnlockTable = new byte[Ranks.Highest + 1];
    public static readonly byte[] Tarvik2UnlockTable = new byte[Ranks.Highest + 1];

    public static bool tarvik1_check_unlocked(int rank) => Check(Tarvik1UnlockTable, rank);

    public static bool tarvik2_check_unlocked(int rank) => Check(Tarvik2UnlockTable, rank);

    /// <summary>Fills the table anew from the ranking that was saved, which cannot be below zero.</summary>
    public static void FetchStatusTarvik1(ref int ranking) => Fetch(Tarvik1UnlockTable, ref ranking);

    public static void FetchStatusTarvik2(ref int ranking) => Fetch(Tarvik2UnlockTable, ref ranking);

    public static void unlockRankTarvik1(int rank) => Unlock(Tarvik1UnlockTable, rank);

    public static void unlockRankTarvik2(int rank) => Unlock(Tarvik2UnlockTable, rank);

    private static void Fetch(byte[] table, ref int ranking)
    {
        // A negative ranking is also corrected in the caller's variable, through the ref.
        ranking = Math.Max(ranking, 0);
        int reached = Ranks.Of(ranking);
        // If rank 3 is reached, entries 0 to 3 become 1 and the rest 0, so higher ranks unlocked
        // earlier are cleared.
        for (int rank = 0; rank < table.Length; rank++) table[rank] = (byte)(rank <= reached ? 1 : 0);
    }

    /// <summary>
    /// The cast turns -1 into 4294967295, so one comparison rejects ranks at both ends.
    /// </summary>
    private static bool Check(byte[] table, int rank) => (uint)rank < table.Length && table[rank] != 0;

    private static void Unlock(byte[] table, int rank)
    {
        if ((uint)rank < table.Length) table[rank] = 1;
    }
}
