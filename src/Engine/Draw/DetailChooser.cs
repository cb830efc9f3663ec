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

    /// <summary>
    /// So many pictures must be too slow before the scene gets plainer: all machines stumble when a level begins. Without a card
    /// each of them takes longer.
    /// </summary>
    private const int SlowPictures = 30;
    private const int SlowPicturesOfProcessors = 15;

    /// <summary>So many must have time to spare before it gets finer: a look that comes and goes is worse than a plain one for ten minutes.</summary>
    private const int Patience = 10 * 60 * 60;

    /// <summary>After so many with time to spare a new level may begin finer at once: in the dark nobody sees it change.</summary>
    private const int PatienceInTheDark = 600;

    /// <summary>What the plain look takes of the full one's time, and what of that doesn't depend on the scene's size.</summary>
    private const float PlainShare = 0.45f;
    private const float FixedShare = 0.3f;

    private int detail;
    private int slow;
    private int fast;

    /// <summary>What a level's picture has taken lately.</summary>
    private double usual;

    /// <summary>The shortest time of the pictures that were too slow: others may have waited for something that happens once.</summary>
    private double shortest = double.PositiveInfinity;

    /// <summary>
    /// Seconds that a picture may take. Above it the scene gets plainer and coarser, while sprites and texts stay sharp.
    /// 0 draws everything in full, however long it takes.
    /// </summary>
    public double Budget { get; set; }

    /// <summary>What the next picture is drawn with.</summary>
    public (bool IsHigh, float Scale) Now => Details[Budget > 0 ? detail : 0];

    /// <param name="seconds">That the last picture took.</param>
    /// <param name="wantsHigh">The player has chosen the full look.</param>
    /// <param name="isLevel">It shows a level. How fast pages are drawn is no reason to make levels finer.</param>
    public void Judge(double seconds, bool wantsHigh, bool isLevel = true)
    {
        // Other programs make single pictures late; what counts is how most of them do.
        slow = seconds > Budget ? slow + 1 : Math.Max(0, slow - 1);
        if (isLevel)
        {
            fast = seconds < Budget * 0.7 ? fast + 1 : Math.Max(0, fast - 3);
            usual += (seconds - usual) / 100;
        }
        if (slow == 0) shortest = double.PositiveInfinity;
        else if (seconds > Budget) shortest = Math.Min(shortest, seconds);
        if (slow >= (isSoftware ? SlowPicturesOfProcessors : SlowPictures) && detail < Details.Length - 1)
        {
            // At once as far as need be: each step that isn't enough would be another change.
            double now = Cost(detail);
            do detail++;
            while (detail < Details.Length - 1 && shortest * Cost(detail) / now > Budget);
            slow = 0;
            fast = 0;
            shortest = double.PositiveInfinity;
        }
        else if (fast >= Patience && detail > (wantsHigh ? 0 : 1))
        {
            detail--;
            fast = 0;
        }
    }

    /// <summary>A level begins in the dark: what was too much while the machine was busy may do now.</summary>
    public void BeginLevel(bool wantsHigh)
    {
        if (fast < PatienceInTheDark) return;
        int now = detail;
        while (detail > (wantsHigh ? 0 : 1) && usual * Cost(detail - 1) / Cost(now) < Budget * 0.7) detail--;
        fast = 0;
    }

    private static double Cost(int detail)
    {
        var (isHigh, scale) = Details[detail];
        return isHigh ? 1 : PlainShare * (FixedShare + (1 - FixedShare) * scale * scale);
    }
}
