using System.Numerics;
using Tarvik.Engine;
using static Tarvik.EnumSprite.SPRtarvik1;
using SPRtarvik1 = Tarvik.EnumSprite.SPRtarvik1;

namespace Tarvik;

/// <summary>Introductions, the continue offer, and the banners in the middle of the screen, with their voices.</summary>
public static partial class Tvk1Tableau
{
    private static Tarvik1GameController Clips => Tarvik1GameController.GCO;

    /// <summary>The robot's steps run from 0 to 4096, 16 a frame.</summary>
    public static void affiche_introduction()
    {
        int step = GV.The_Heros.Cpt;
        if (step is >= 1 and <= 3095) ShrinkingBanner(SPR_PREPARE_TO_BATTLE, new(640, 400), 2, step, 1024, 8);
        if (step == 512) Say(Clips.SAMPLE_prepare_to_battle);
        if (step is >= 3497 and <= 4095)
        {
            ShrinkingBanner(SPR_GO, new(640, 400), 2, step - 3496, 400, 8);
            Tarvik1PlayScript.RaiseGameStart();
        }
        if (step == 3792) Say(Clips.SAMPLE_go);
        PageDrawing.DrawCinemaBars(SpriteOverlay, BoxLayer);
    }

    /// <summary>Pilot versus boss: both slide in from the sides. The robot's steps run to 10624, 16 a frame.</summary>
    public static void affiche_introduction_boss()
    {
        int step = GV.The_Heros.Cpt;
        Say(step switch
        {
            672 => PilotName(GV.J_Perso),
            1760 => Clips.SAMPLE_versus,
            2624 => BossName(GV.Boss_Qui),
            10400 => Clips.SAMPLE_fight,
            _ => null,
        });
        if (step is >= 1025 and <= 10023)
        {
            if (step >= 2049)
            {
                int a = 300 - Math.Min(step - 2048, 300);
                bool isBlink = (Tarvik1GameController.VblCounter_Display & 32) != 0;
                SpriteOverlay.renderParamsIdx = AdditiveLayer;
                insert_sprite_fast(new(320 - 2 * a, 750), SPR_INFO_BOSS1 + (isBlink ? 1 : 0), 2);
                insert_sprite_fast(new(960 + 2 * a, 750), SPR_INFO_BOSS1 + 2, 2);
                SpriteOverlay.renderParamsIdx = SpriteLayer;
            }
            ShrinkingBanner(SPR_VERSUS, new(960, 200), 2, step - 1024, 1024, 8);
        }
        if (step >= 10025) ShrinkingBanner(SPR_FIGHT, new(640, 400), 2, step - 10024, 400, 8);
    }

    /// <summary>Counts down from 9 while the player may continue, then says that it is over.</summary>
    public static void affiche_continue_gameover()
    {
        int frame = GV.The_Heros.Cpt;
        if (frame is >= 64 and <= 768) ShrinkingBanner(SPR_CONTINUE, new(640, 300), 1.5f, frame - 64, 64, 8);
        if (frame == 96) Say(Clips.SAMPLE_continue);
        if (frame is >= 192 and <= 768)
        {
            int k = (frame - 192) / 64;
            int b = (frame - 192) % 64;
            ShrinkingBanner(k == 9 ? SPR_0 : SPR_9 - k, new(640, 400), 1.5f, b, 32, 8);
            if (b == 16) Say(Digit(9 - k));
        }
        if (frame >= 832) ShrinkingBanner(SPR_GAMEOVER, new(640, 400), 1.5f, frame - 832, 64, 8);
        if (frame == 832) Say(Clips.SAMPLE_gameover);
    }

    public static void affiche_hurry_up()
    {
        affiche_chaine_sprite_rgb(1280 - 2 * GV.Time_Hurry_Cpt, 400, 1, "HURRY-UP!!!", 1, 0, 0, 0.8f, LargeFont, 2);
        GV.Time_Hurry_Cpt += 4;
        if (GV.Time_Hurry_Cpt == 65) Say(Clips.SAMPLE_hurry);
        if (GV.Time_Hurry_Cpt > 900) GV.Time_Hurry_Cpt = 0;
    }

    /// <summary>Only shows the time-out; the robot counts its frames, whether the banner shows or not.</summary>
    public static void affiche_time_out()
    {
        if (GV.Time_Out_Cpt == 3) Say(Clips.SAMPLE_timeout);
        affiche_chaine_centre_sprite_rgb(640, 400, 1, "!!! TIME-OUT !!!", 1, 0, 0, 0.8f, LargeFont, 2);
    }

    public static void affiche_shoot_the_door() => DrawOrder("!SHOOT!", "!!THE DOOR!!");

    public static void affiche_shoot_the_power() => DrawOrder("!DESTROY!", "!!THE GUARDIAN!!");

    private static void DrawOrder(string first, string second)
    {
        DarkenBehind(330, 130, 420);
        affiche_chaine_centre_sprite_rgb(640, 336, 1, first, 1, WarningGreen, 0, 1, LargeFont, 2);
        affiche_chaine_centre_sprite_rgb(640, 400, 1, second, 1, WarningGreen, 0, 1, LargeFont, 2);
    }

    /// <summary>Red words can be read before red walls, too.</summary>
    private static void DarkenBehind(float y, float height, float half)
    {
        var dark = new Color(0, 0, 0, 0.65f);
        insert_boxg(640 - half, y, 1, half, height, Color.Clear, dark, dark, Color.Clear);
        insert_boxg(640, y, 1, half, height, dark, Color.Clear, Color.Clear, dark);
    }

    /// <summary>Shown for the first second of a booster, growing as it fades.</summary>
    public static void affiche_booster()
    {
        int left = GV.The_Heros.Booster_Energie;
        if (left >= 240) ShrinkingBanner(SPR_BOOSTER, new(640, 400), 1.5f, left - 240, 60, 3);
    }

    /// <summary>A banner that comes from large and clear to its size and full strength.</summary>
    /// <param name="time">How long it has been coming; from <paramref name="duration"/> on it rests.</param>
    /// <param name="growth">By how many times its size it is larger at the beginning.</param>
    private static void ShrinkingBanner(SPRtarvik1 n, Vector2 at, float scale, int time, int duration, float growth)
    {
        float a = 1 - Math.Clamp(time / (float)duration, 0, 1);
        insert_sprite_rotation(at, scale * (1 + growth * a), new Color(1, 1, 1, 1 - a), 0, n);
    }

    public static void insert_sprite_rotation(Vector2 pos, float scale, Color rgb, float rot, SPRtarvik1 n) =>
        SpriteOverlay.Insert2DSprite(new Vector3(pos, 1), new Vector3(scale, scale, 1), rgb, rot, (int)n);

    private static void Say(AudioClip? clip)
    {
        if (clip != null) Tarvik1GameController.PlayExtra2D(clip, 1, 1, true);
    }

    private static AudioClip? PilotName(int pilot) => pilot switch
    {
        0 => Clips.SAMPLE_ilvena,
        1 => Clips.SAMPLE_doravin,
        2 => Clips.SAMPLE_ortheon,
        _ => null,
    };

    internal static AudioClip? BossName(int boss) => boss switch
    {
        0 => Clips.SAMPLE_velkaran,
        1 => Clips.SAMPLE_sunva,
        2 => Clips.SAMPLE_grelmot,
        3 => Clips.SAMPLE_pawlen,
        4 => Clips.SAMPLE_rostiva,
        _ => null,
    };

    private static AudioClip? Digit(int digit) => digit switch
    {
        9 => Clips.SAMPLE_9,
        8 => Clips.SAMPLE_8,
        7 => Clips.SAMPLE_7,
        6 => Clips.SAMPLE_6,
        5 => Clips.SAMPLE_5,
        4 => Clips.SAMPLE_4,
        3 => Clips.SAMPLE_3,
        2 => Clips.SAMPLE_2,
        1 => Clips.SAMPLE_1,
        _ => null,
    };
}
