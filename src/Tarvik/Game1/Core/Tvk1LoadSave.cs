namespace Tarvik;

/// <summary>Game one's files: options, saved game and high scores.</summary>
public static class Tvk1LoadSave
{
    public static void load_operator_option()
    {
    }

    public static int load_highscore() => 0;
}
