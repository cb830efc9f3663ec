/*
 * Fills a shared statistics page with game two's counters, sprites and sounds, while the inherited
 * init, update and free run it. Begin opens the backdrop, the sprite list and the overlay for the
 * digits. ReadLine then turns the hero's counters into lines, and End pays the bonus and takes
 * down what Begin set up.
 */
using Tarvik.Engine;
using static Tarvik.GameController;

namespace Tarvik;

/// <summary>What game two's player made of the level, and the rank that it brings.</summary>
public abstract class StatRankScript : StatRankScreen<StatRankScript>, IStatRankScreen, ITarvik2Screen
{
    private static readonly PageButton Next = new();

    private static SpriteRenderer? Sprite;

    /// <summary>A finger has asked to go on.</summary>
    public static bool forceSkip;

    static int IStatRankScreen.RobotSprite => (int)EnumSprite.SPR.SPR_STAT_robot;

    static int IStatRankScreen.Score => Heros_Score;

    static int IStatRankScreen.Ranking => Heros_Ranking;

    static AudioClip IStatRankScreen.LineSound => GCO.SOUND_fouit2;

    static AudioClip IStatRankScreen.CountSound => GCO.SOUND_get_bonus;

    public static void init_statrank() => init();

    public static void update_statrank() => update(DeltaTimeFloat);

    public static void free_statrank() => free();

    static (SpriteRenderer Page, SpriteRenderer Digits) IStatRankScreen.Begin()
    {
        Tarvik2Screen.Begin(50);
        VblCounterFloat = 0;
        MenuBackdrop.Open();
        Sprite = Tarvik2Screen.Add(256, PageLists);
        Sprite.AddStatAtlas(Tarvik2Screen.Atlases);
        PreInstallSpriteOverlay(1000);
        forceSkip = false;
        Next.Show(1190, 710);
        PlayMusic(MUSIC.MUSIC_victory, false);
        return (Sprite, SpriteOverlay!);
    }

    static StatLine IStatRankScreen.ReadLine(int line)
    {
        switch (line)
        {
            case 0: return Counted(ref Heros_stat_nmi_destroyed, Heros_stat_nmi_total, 100);
            case 1: return Counted(ref Heros_stat_bonus_collected, Heros_stat_bonus_total, 50);
            case 2: return Counted(ref Heros_stat_shoot_hit, Heros_stat_shoot_total, 100);
            case 3: return Counted(ref Heros_stat_dodge_ok, Heros_stat_dodge_total, 25);
            // Every line past 3 is the time bonus: one unit for each 500 of time left, at least
            // one, so 12400 gives 24 and 300 gives 1. Count and total are equal, and the 4 points
            // do not go through CompenseScore.
            default:
                int units = Math.Max(1, Heros_TimeLeft / 500);
                return new StatLine(units, units, 4);
        }
    }

    static void IStatRankScreen.DrawBackdrop(float tf) => MenuBackdrop.Step(tf);

    static bool IScreen.AsksToLeave(float tf)
    {
        Next.ManageButton(Sprite!, 3, (int)EnumSprite.SPR.SPR_STAT_button_right, VblCounter_Display, tf);
        bool asks = forceSkip || Tarvik2Screen.WantsBack();
        // Cleared on each call, so one tap asks only once.
        forceSkip = false;
        return asks;
    }

    static void IStatRankScreen.OnNewRank(int rank)
    {
        PlayExtra2D(1, GCO.SOUND_gotcha, 1, 1);
        PlayExtra2D(2, GCO.SOUND_glass, 1, 1);
        MenuBackdrop.Flash();
        AchievementScript.unlockRankTarvik2(rank);
    }

    static void IStatRankScreen.End(int bonus)
    {
        StopMusicNow();
        MenuBackdrop.Close();
        PreInstallSpriteOverlay(-1);
        // The bonus goes into both totals only here, so End must run once for each page.
        Heros_Score += bonus;
        Heros_Ranking += bonus;
        StopAllSFX();
        Tarvik2Screen.End(Sprite);
        Sprite = null;
    }

    /// <summary>
    /// The clamped count is written back to the hero's own counter: 12 of 10 becomes 10. Math.Max
    /// keeps the upper bound from falling below zero, where Math.Clamp would throw.
    /// </summary>
    private static StatLine Counted(ref int count, int total, int points)
    {
        count = Math.Clamp(count, 0, Math.Max(0, total));
        return new StatLine(count, total, CompenseScore(points));
    }
}
