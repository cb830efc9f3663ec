namespace Tarvik.Engine;

/// <summary>How finely the scene is drawn: as the player chose, unless the machine can't keep up.</summary>
/// <param name="isSoftware">A processor draws, not a graphics card.</param>
public sealed class DetailChooser(bool isSoftware)
{
    /// <summary>Whether the full look is drawn, and the scene's size as a part of the picture's.</summary>
    private static readonly (bool IsHigh, float Scale)[] Details =
    [
        (true, 1),
        (false, 1),
        (false, 0.75f),
        (false, 0.6f),
        (false, 0.5f),
        (false, 0.4f),
    ];

    /// <summary>So many pictures must be too slow before the scene gets plainer.</summary>
    private const int SlowPictures = 5;

    /// <summary>Graphics cards stumble when a level begins, and a look that comes and goes is worse than a plain one: they get half a second, and then stay plain for ten minutes.</summary>
    private const int SlowPicturesOfCards = 30;
    private const int PatienceOfCards = 10 * 60 * 60;

    /// <summary>So many must have time to spare before it gets finer; more, each time that proved too much.</summary>
    private const int LeastPatience = 20;
    private const int MostPatience = 1200;

    private int detail;
    private int slow;
    private int fast;
    private int patience = isSoftware ? LeastPatience : PatienceOfCards;
    private int sinceFiner;

    /// <summary>
    /// Seconds that a picture may take. Above it the scene gets plainer and coarser, while sprites and texts stay sharp.
    /// 0 draws everything in full, however long it takes.
    /// </summary>
    public double Budget { get; set; }

    /// <summary>What the next picture is drawn with.</summary>
    public (bool IsHigh, float Scale) Now => Details[Budget > 0 ? detail : 0];

    /// <param name="seconds">That the last picture took.</param>
    /// <param name="wantsHigh">The player has chosen the full look.</param>
    public void Judge(double seconds, bool wantsHigh)
    {
        // Other programs make single pictures late; what counts is how most of them do.
        slow = seconds > Budget ? slow + 1 : Math.Max(0, slow - 1);
        fast = seconds < Budget * 0.7 ? fast + 1 : Math.Max(0, fast - 3);
        sinceFiner++;
        if (slow >= (isSoftware ? SlowPictures : SlowPicturesOfCards) && detail < Details.Length - 1)
        {
            if (isSoftware && sinceFiner < 3 * SlowPictures) patience = Math.Min(patience * 3, MostPatience);
            // A picture that takes many times too long is not worth a slow descent.
            detail = Math.Min(detail + (seconds > Budget * 3 ? 2 : 1), Details.Length - 1);
            slow = 0;
            fast = 0;
        }
        else if (fast >= patience && detail > (wantsHigh ? 0 : 1))
        {
            detail--;
            fast = 0;
            sinceFiner = 0;
        }
    }
}
