/*
 * Runs two small state machines whose state lives in GV, one for the hit counter and one for the
 * praise, and pays chains into the score. record_hit_bonus and reset_hit_bonus only change the
 * state; gere_hit_bonus draws the counter and moves it on by one frame a call. After the rest
 * PayChain starts the rising points, and once the counter has slid out verdicte_hit may start the
 * praise. affiche_onscreen_hit_bonus adds the points to the score when its countdown ends, so the
 * payment depends on the display being drawn.
 */
using System.Numerics;
using Tarvik.Engine;
using static Tarvik.EnumSprite.SPRtarvik1;

namespace Tarvik;

/// <summary>
/// Hits in quick succession make a chain, which pays when it ends. The counter slides in with the second hit, shakes
/// with every further one, and rests until no more come.
/// </summary>
public static partial class Tvk1Tableau
{
    private const ushort Idle = 0;
    /// <summary>
    /// gere_hit_bonus has no case for this state, so a lone hit is neither drawn nor timed there.
    /// </summary>
    private const ushort OneHit = 1;
    private const ushort SlidingIn = 2;
    private const ushort Shaking = 3;
    private const ushort Resting = 4;
    private const ushort PaidAndLeaving = 5;
    private const ushort BrokenAndLeaving = 6;

    /// <summary>
    /// Must stay the last index of ChainPoints, which PayChain reads with the hit count.
    /// </summary>
    private const int LongestChain = 9;

    /// <summary>A slide runs over four frames.</summary>
    private const int SlideLength = 128;
    private const int SlideSpeed = 32;
    private const int BonusFrames = 68;

    /// <summary>Points by the number of hits.</summary>
    private static readonly int[] ChainPoints = [0, 0, 100, 200, 400, 700, 1100, 1600, 2200, 2900];
    /// <summary>
    /// Reused for every frame's text, so that drawing the points allocates no string; it holds the
    /// plus sign and up to seven digits.
    /// </summary>
    private static readonly char[] BonusText = new char[8];

    /// <summary>One counted hit.</summary>
    public static void record_hit_bonus()
    {
        if (GV.Hit_Flag == Idle)
        {
            GV.Hit_Flag = OneHit;
            GV.Hit_Nb = 1;
            GV.Hit_Cpt = 0;
        }
        else if (GV.Hit_Nb < LongestChain)
        {
            GV.Hit_Nb++;
            // Only the second hit slides the counter in; a third one during the slide goes
            // straight to Shaking. Hits beyond LongestChain change nothing, so they do not prolong
            // the rest either.
            GV.Hit_Flag = GV.Hit_Flag == OneHit ? SlidingIn : Shaking;
            GV.Hit_Cpt = 0;
        }
    }

    /// <summary>The robot was hurt: the chain breaks unless it has been paid.</summary>
    public static void reset_hit_bonus()
    {
        // Once paid, the chain keeps its state, so the praise still follows when the counter has
        // left.
        if (GV.Hit_Flag is Idle or PaidAndLeaving) return;
        GV.Hit_Flag = BrokenAndLeaving;
        GV.Hit_Cpt = SlideLength;
    }

    public static void gere_hit_bonus(float ajx, float ajy)
    {
        var layout = CurrentLayout;
        // Positions here are halves of screen pixels, doubled in affiche_info_hit. With SlideSide
        // 1, a counter of 0 gives -113 and SlideLength gives 15, the resting place.
        float x = layout.SlideSide * (GV.Hit_Cpt - 113);
        float y = layout.HitBase;
        switch (GV.Hit_Flag)
        {
            case SlidingIn:
                affiche_info_hit(x, y, ajx, ajy);
                GV.Hit_Cpt += SlideSpeed;
                if (GV.Hit_Cpt >= SlideLength) SetHitFlag(Resting, 0);
                break;
            case Shaking:
                // The swing shrinks from 16 to 1 over 16 frames, and its sign changes with every
                // display frame.
                int d = 16 - GV.Hit_Cpt;
                affiche_info_hit(15, y + ((Tarvik1GameController.VblCounter_Display & 1) != 0 ? d : -d), ajx, ajy);
                if (++GV.Hit_Cpt >= 16) SetHitFlag(Resting, 0);
                break;
            case Resting:
                affiche_info_hit(15, y, ajx, ajy);
                // A further counted hit leaves this state with the counter at 0, so the chain pays
                // only after 30 frames of rest without one.
                if (++GV.Hit_Cpt < 30) break;
                PayChain();
                SetHitFlag(PaidAndLeaving, SlideLength);
                break;
            case PaidAndLeaving or BrokenAndLeaving:
                affiche_info_hit(x, y, ajx, ajy);
                GV.Hit_Cpt -= SlideSpeed;
                if (GV.Hit_Cpt > 0) break;
                // Read before SetHitFlag overwrites the state. Hit_Nb survives the reset, and
                // verdicte_hit still needs it.
                bool wasPaid = GV.Hit_Flag == PaidAndLeaving;
                SetHitFlag(Idle, 0);
                if (wasPaid) verdicte_hit();
                break;
        }
    }

    /// <summary>
    /// State and counter change together, because the counter's meaning and direction depend on the
    /// state.
    /// </summary>
    private static void SetHitFlag(ushort flag, short counter)
    {
        GV.Hit_Flag = flag;
        GV.Hit_Cpt = counter;
    }

    public static void affiche_info_hit(float x, float y, float ajx, float ajy) =>
        insert_sprite_fast(new(2 * x + ajx, 2 * y + ajy), SPR_HIT + GV.Hit_Nb - 1, 2);

    /// <summary>A bonus that is still on the screen takes the new points in.</summary>
    private static void PayChain()
    {
        bool isShown = GV.Hit_Bonus_Cpt != 0;
        // If 200 points are still rising when a chain of four ends, the bonus becomes 600 and the
        // running countdown is kept; the score gets all of it at once.
        GV.Hit_Bonus = (isShown ? GV.Hit_Bonus : 0) + ChainPoints[GV.Hit_Nb];
        if (!isShown) GV.Hit_Bonus_Cpt = BonusFrames;
    }

    /// <summary>Praises a long chain.</summary>
    public static void verdicte_hit()
    {
        // Chains of 5, 6 and 7 give praise 1, 2 and 3, and up to 4 hits give none. From 8 on the
        // cycle takes turns through 4 to 7.
        int praise = Math.Max(GV.Hit_Nb - 4, 0);
        if (GV.Hit_Nb >= 8)
        {
            praise = 4 + GV.Hit_Bonus_Cycle;
            GV.Hit_Bonus_Cycle = (ushort)((GV.Hit_Bonus_Cycle + 1) & 3);
        }
        // A praise already on the screen is not interrupted; the new one is dropped.
        if (praise == 0 || GV.Commentaire_Flag != 0) return;
        GV.Commentaire_Flag = 1;
        // The praise sprites must follow SPR_GOOD in the same order as the clips in Praise, or
        // word and voice would differ.
        GV.Commentaire_Phrase = (int)SPR_GOOD + praise - 1;
        GV.Commentaire_Cpt = 0;
        if (Praise(praise) is { } clip) Tarvik1GameController.PlayComment(clip);
    }

    private static AudioClip? Praise(int praise) => praise switch
    {
        1 => Clips.SAMPLE_good,
        2 => Clips.SAMPLE_fantastic,
        3 => Clips.SAMPLE_awesome,
        4 => Clips.SAMPLE_terrific,
        5 => Clips.SAMPLE_excellent,
        6 => Clips.SAMPLE_groovy,
        7 => Clips.SAMPLE_rockin,
        _ => null,
    };

    /// <summary>The praise slides in, rests for 40 frames and slides out.</summary>
    public static void gere_commentaire_bonus(float ajx, float ajy)
    {
        // Flag 1 slides in, 2 rests, 3 slides out and 0 shows nothing.
        if (GV.Commentaire_Flag == 0) return;
        var layout = CurrentLayout;
        float x = GV.Commentaire_Flag == 2 ? 15 : layout.SlideSide * (GV.Commentaire_Cpt - 113);
        SpriteOverlay.Insert2DSprite(
            new Vector3(2 * x + ajx, 2 * layout.CommentBase + ajy, 1), new Vector3(2, 2, 1), GV.Commentaire_Phrase);
        switch (GV.Commentaire_Flag)
        {
            case 1:
                GV.Commentaire_Cpt += SlideSpeed;
                if (GV.Commentaire_Cpt >= SlideLength) SetComment(2, 0);
                break;
            case 2:
                if (++GV.Commentaire_Cpt >= 40) SetComment(3, SlideLength);
                break;
            default:
                GV.Commentaire_Cpt -= SlideSpeed;
                if (GV.Commentaire_Cpt <= 0) SetComment(0, 0);
                break;
        }
    }

    private static void SetComment(ushort flag, short counter)
    {
        GV.Commentaire_Flag = flag;
        GV.Commentaire_Cpt = counter;
    }

    /// <summary>The points rise and fade; the score gets them at the end.</summary>
    public static void affiche_onscreen_hit_bonus(float ajx, float ajy)
    {
        // Call only while the counter is above 0: it is lowered before the test, so starting from
        // 0 would step past the payment.
        if (--GV.Hit_Bonus_Cpt == 0) GV.The_Heros_Data.Score += GV.Hit_Bonus;
        BonusText[0] = '+';
        // digits leaves out the plus sign, hence the digits + 1 below.
        GV.Hit_Bonus.TryFormat(BonusText.AsSpan(1), out int digits);
        float alpha = Math.Clamp(GV.Hit_Bonus_Cpt / (float)BonusFrames, 0, 1);
        affiche_chaine_centre_sprite_rgb(
            1070 + ajx, 80 + 2 * GV.Hit_Bonus_Cpt + ajy, 1, BonusText, digits + 1, 0, 1, 0, alpha, LargeFont, 1.5f);
    }
}
