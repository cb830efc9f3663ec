namespace Tarvik;

/// <summary>What the players' ranking has unlocked.</summary>
public static partial class AchievementScript
{
    public static void FetchStatusTarvik1()
    {
    }
}
