using Tarvik.Engine;
using static Tarvik.Tarvik1GameController;

namespace Tarvik;

/// <summary>What game one's player made of the level.</summary>
public abstract class Tarvik1StatRankScript : StatRankScreen<Tarvik1StatRankScript>, IStatRankScreen, ITarvik1Screen
{
    private const int FirstRobot = 110;

    private static SpriteRenderer? Sprite;
    private static SpriteRenderer? SpriteUI;
    private static SpriteRenderer? SpriteBack;

    static int IStatRankScreen.RobotSprite => FirstRobot + GV.J_Perso;

    static int IStatRankScreen.Score => GV.The_Heros_Data.Score;

    static int IStatRankScreen.Ranking => GV.Operator_Ranking;

    static AudioClip IStatRankScreen.LineSound => GCO.SAMPLE_fouit;

    static AudioClip IStatRankScreen.CountSound => GCO.SAMPLE_get_bonus;

    static (SpriteRenderer Page, SpriteRenderer Digits) IStatRankScreen.Begin()
    {
        // The boss's gold was still falling when the level was kept.
        KeepWonLevel();
        Tarvik1Screen.Begin(-0.8f);
        Sprite = Tarvik1Screen.Add(256, PageLists);
        Sprite.AddStatAtlas();
        Sprite.AddInfo(tvk1statSpriteInfo.spriteInfo, [Assets.Texture("tvk1stattexture0"), Assets.Texture("tvk1stattexture1")]);
        SpriteUI = Tarvik1Screen.AddForLetters();
        SpriteBack = Tarvik1Screen.AddBackground();
        PlayMusic(MUSIC.MUSIC_name, false);
        return (Sprite, SpriteUI);
    }

    static StatLine IStatRankScreen.ReadLine(int line)
    {
        switch (line)
        {
            case 0: return Counted(ref GV.Heros_stat_nmi_destroyed, GV.Heros_stat_nmi_total, 0, 100);
            case 1: return Counted(ref GV.Heros_stat_bonus_collected, GV.Heros_stat_bonus_total, 0, 50);
            case 2: return Counted(ref GV.Heros_stat_shoot_hit, GV.Heros_stat_shoot_total, 0, 100);
            // Nobody dodges everything.
            case 3: return Counted(ref GV.Heros_stat_dodge_ok, GV.Heros_stat_dodge_total, 2, 25);
            default:
                int units = GV.Heros_stat_time_left / 500;
                return new StatLine(units, units, 4);
        }
    }

    static void IStatRankScreen.DrawBackdrop(float tf) => Tarvik1Screen.DrawBackground(SpriteBack!);

    static void IStatRankScreen.OnNewRank(int rank)
    {
        PlayExtra2D(1, GCO.SAMPLE_gotcha, 1, 1);
        PlayExtra2D(2, GCO.SAMPLE_glass, 1, 1);
        AchievementScript.unlockRankTarvik1(rank);
    }

    static void IStatRankScreen.End(int bonus)
    {
        GV.The_Heros_Data.Score += bonus;
        GV.Operator_Ranking += bonus;
        Tvk1LoadSave.save_operator_option();
        Tarvik1Screen.End(Sprite, SpriteUI, SpriteBack);
        Sprite = SpriteUI = SpriteBack = null;
    }

    private static StatLine Counted(ref int count, int total, int missing, int points)
    {
        count = Math.Max(0, Math.Min(count, total - missing));
        return new StatLine(count, total, points);
    }
}
