using System.Numerics;
using Tarvik.Engine;
using static Tarvik.EnumSprite.SPR;
using SPR = Tarvik.EnumSprite.SPR;

namespace Tarvik;

/// <summary>
/// Hits in a row and what they pay. A banner slides in, shakes at each further hit, and leaves when none comes; then its
/// bonus rises to the score, and a long row gets a word of praise.
/// </summary>
public sealed partial class GameController
{
    // States of the banner.
    private const int NoHit = 0;
    private const int OneHit = 1;
    private const int Entering = 2;
    private const int Shaking = 3;
    private const int Holding = 4;
    private const int LeavingPaid = 5;
    private const int LeavingBroken = 6;

    /// <summary>By the number of hits.</summary>
    private static readonly int[] HitBonuses = [0, 0, 130, 260, 520, 910, 1430, 2080, 2860, 3770];

    private static int Hit_Cpt;
    private static int Hit_Nb;
    private static int Hit_Bonus;
    private static SPR Commentaire_Phrase;

    /// <summary>A blow of the player has reached an enemy.</summary>
    public static void record_hit_bonus()
    {
        if (Hit_Flag == NoHit)
        {
            Hit_Flag = OneHit;
            Hit_Nb = 1;
            Hit_Cpt = 0;
            return;
        }
        if (Hit_Nb > 8) return;
        Hit_Nb++;
        Hit_Flag = Hit_Flag == OneHit ? Entering : Shaking;
        Hit_Cpt = 0;
    }

    /// <summary>The player was hurt: the row ends without pay.</summary>
    public static void reset_hit_bonus()
    {
        if (Hit_Flag is NoHit or LeavingPaid) return;
        Hit_Flag = LeavingBroken;
        Hit_Cpt = 128;
    }

    /// <summary>Lets the shown score run towards the real one, late in the controller's frame.</summary>
    public static void RollScore()
    {
        int behind = Heros_Score - GCO.Heros_Score_Display;
        if (behind > 0) GCO.Heros_Score_Display += Math.Max(behind / 4, 1);
    }

    /// <summary>Splits a number into digits without leading zeros.</summary>
    /// <param name="div">1 followed by as many zeros as there are further digits.</param>
    /// <param name="pad0">Leading zeros as well.</param>
    /// <returns>The place behind the last digit.</returns>
    public static ushort conv_number(ref int[] dest, ushort index, int v, int div, bool pad0)
    {
        for (; div >= 1; div /= 10)
        {
            int digit = v / div;
            v -= digit * div;
            pad0 |= digit >= 1;
            if (pad0) dest[index++] = digit;
        }
        return index;
    }

    public static void gere_hit_bonus()
    {
        switch (Hit_Flag)
        {
            case Entering:
                affiche_info_hit(Hit_Cpt - 113, 232);
                Hit_Cpt += 64;
                if (Hit_Cpt == 128) (Hit_Flag, Hit_Cpt) = (Holding, 0);
                break;
            case Shaking:
                affiche_info_hit(15, 232 + (IsSecond(1) ? 16 - Hit_Cpt : Hit_Cpt - 16));
                Hit_Cpt += 2;
                if (Hit_Cpt == 16) (Hit_Flag, Hit_Cpt) = (Holding, 0);
                break;
            case Holding:
                affiche_info_hit(15, 232);
                Hit_Cpt += 2;
                if (Hit_Cpt == 30) PayHits();
                break;
            case LeavingPaid or LeavingBroken:
                affiche_info_hit(Hit_Cpt - 113, 232);
                Hit_Cpt -= 64;
                if (Hit_Cpt != 0) break;
                bool isPaid = Hit_Flag == LeavingPaid;
                Hit_Flag = NoHit;
                if (isPaid) verdicte_hit();
                break;
        }
    }

    private static void PayHits()
    {
        (Hit_Flag, Hit_Cpt) = (LeavingPaid, 128);
        // While the last bonus still rises, this one joins it.
        if (Hit_Bonus_Cpt == 0) (Hit_Bonus, Hit_Bonus_Cpt) = (0, 68);
        Hit_Bonus += HitBonuses[Hit_Nb];
    }

    public static void affiche_onscreen_hit_bonus()
    {
        Hit_Bonus_Cpt -= 2;
        if (Hit_Bonus_Cpt == 8) Add_Score_Compensed(Hit_Bonus);
        var digits = a_sc;
        int count = conv_number(ref digits, 0, Hit_Bonus, 10000000, false);
        float x = 1100 - 24 * (count + 1) - (UseAdjustedHUD ? 50 : 0);
        var color = new Color(0, 1, 0, Math.Clamp(Hit_Bonus_Cpt / 68f, 0, 1));
        Show(SPR_POINT_FONT, x, Hit_Bonus_Cpt + 60, 1, 1, color);
        for (int i = 0; i < count; i++) Show(SPR_POINT_FONT + 1 + a_sc[i], x + 48 * (i + 1), Hit_Bonus_Cpt + 60, 1, 1, color);
    }

    public static void affiche_info_hit(float x, float y)
    {
        SpriteOverlay!.Insert2DSprite(new Vector3(x, y, 1), (int)SPR_HIT);
        SpriteOverlay.Insert2DSprite(new Vector3(x + 200, y, 1), (int)SPR_HIT_FONT + Hit_Nb - 1);
    }

    public static void verdicte_hit()
    {
        // The longest rows hear two words in turn.
        if (Hit_Nb >= 8) Hit_Bonus_Cycle = (Hit_Bonus_Cycle + 1) % 2;
        var (sprite, clip) = Hit_Nb switch
        {
            <= 4 => (default, null),
            5 => (SPR_GOOD, GCO.SOUND_good),
            6 => (SPR_FANTASTIC, GCO.SOUND_fantastic),
            7 => (SPR_AWESOME, GCO.SOUND_awesome),
            _ when Hit_Bonus_Cycle == 1 => (SPR_TERRIFIC, GCO.SOUND_terrific),
            _ => (SPR_ROCKIN, GCO.SOUND_rockin),
        };
        if (clip == null || Commentaire_Flag != 0) return;
        Commentaire_Flag = 1;
        Commentaire_Phrase = sprite;
        Commentaire_Cpt = 0;
        PlayComment(clip);
    }

    public static void gere_commentaire_bonus()
    {
        if (Commentaire_Flag == 0) return;
        bool isHolding = Commentaire_Flag == 2;
        SpriteOverlay!.Insert2DSprite(new Vector3(isHolding ? 15 : Commentaire_Cpt - 113, 244, 1), (int)Commentaire_Phrase);
        Commentaire_Cpt += Commentaire_Flag switch
        {
            1 => 64,
            2 => 2,
            _ => -64,
        };
        (Commentaire_Flag, Commentaire_Cpt) = (Commentaire_Flag, Commentaire_Cpt) switch
        {
            (1, 128) => (2, 0),
            (2, 40) => (3, 128),
            (3, 0) => (0, 0),
            _ => (Commentaire_Flag, Commentaire_Cpt),
        };
    }
}
