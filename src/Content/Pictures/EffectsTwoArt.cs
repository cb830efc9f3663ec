/*
 * Paints the second set of world effects by the name of a sprite's run, using the same helpers as
 * EffectsOneArt but other colours, seeds and timing. Step drives the animated runs, and the pivot
 * places those bursts that don't start from the helper's default centre. Unlisted runs paint
 * nothing.
 */
using System.Numerics;

namespace Tarvik.Content.Pictures;

/// <summary>Game two's effects in the world.</summary>
public static class EffectsTwoArt
{
    public static void Paint(Board board, AtlasSprite s)
    {
        switch (s.Run)
        {
            case "SPR_AIM":
                Marks.Aim(board, 0x9CF4FF, 0x1A6E9A);
                break;
            case "SPR_BULLET":
                Glows.Plasma(board, 0x7CEBFF, 0x1560D8, 4);
                break;
            case "SPR_BULLETA":
                Glows.Plasma(board, 0xFFB04A, 0xD8380E, 9);
                break;
            case "SPR_BULLETB":
                Glows.Plasma(board, 0x8CFF9A, 0x0E8A50, 14);
                break;
            case "SPR_BULLETC":
                // Their sprites are smaller, and the dearer rifles must not look weaker.
                Glows.Plasma(board, 0xE0A0FF, 0x7A18D8, 17, 0.74f);
                break;
            case "SPR_BULLETD":
                Glows.Plasma(board, 0xFFF08A, 0xE07A10, 25, 0.86f);
                break;
            case "SPR_BULLETE":
                Glows.Plasma(board, 0xFF7A6A, 0xB00A2A, 21);
                break;
            case "SPR_BULLETF":
                Glows.Point(board, 0x8FC8FF, 0.36f);
                break;
            case "SPR_EXPLO":
                // The seed changes with the step as well, so these are different fireballs of
                // nearly the same age rather than one burning out: step 4 gives age 0.32 and seed
                // 31.
                Explosions.Ball(board, 0.2f + 0.03f * s.Step, 11 + s.Step * 5);
                break;
            case "SPR_FLASH":
                // The centre is passed as a fraction of the sprite, measured to the middle of the
                // pivot's pixel: a pivot of 15.5 in a width of 32 gives 0.5.
                Glows.Burst(board, 0xFFD88A, 6, 3.1f + s.Step * 4.7f, (s.PivotX + 0.5f) / s.Width, (s.PivotY + 0.5f) / s.Height, 0.3f);
                break;
            case "SPR_SMOKE":
                Explosions.Puff(board, s.Step / 8.5f, 31, new Vector4(0.46f, 0.45f, 0.48f, 1));
                break;
            case "SPR_SPACEDUST":
                Glows.Point(board, 0xDCECFF, 0.3f);
                break;
            case "SPR_LOCK":
                Marks.Lock(board, 0xFF7A3A, 0x8A1E08);
                break;
            case "SPR_SHADOW":
                Marks.Shadow(board);
                break;
            case "SPR_SNOW":
                Marks.Flake(board);
                break;
            case "SPR_EXPLO2":
                Explosions.Column(board, s, s.Step / 12.5f, 23);
                break;
            case "SPR_IMPACT1":
                // The burst cools and shrinks at its core as it goes: step 0 is yellower with a
                // core of 0.36, step 3 is orange with 0.15.
                Glows.Burst(board, s.Step < 3 ? 0xFFC060 : 0xFF8A40, 9 - s.Step, 6.1f + s.Step * 2.3f, core: 0.36f - 0.07f * s.Step);
                break;
            case "SPR_IMPACT2":
                Glows.Burst(board, 0x8FE8FF, 10, 1.7f + s.Step * 3.9f, (s.PivotX + 0.5f) / s.Width, (s.PivotY + 0.5f) / s.Height, 0.22f);
                break;
            case "SPR_FIRE_DRAGON":
                Explosions.Flame(board, 17);
                break;
        }
    }
}
