/*
 * Picks the drawing for a sprite by the name of its run and hands it to Glows, Marks or
 * Explosions, with the colours and proportions set here. Where a run is animated, the sprite's
 * Step becomes an age or changes the parameters, so each picture is painted on its own without
 * knowing its neighbours. A run that isn't listed leaves the board untouched.
 */
using System.Numerics;

namespace Tarvik.Content.Pictures;

/// <summary>Game one's effects in the world.</summary>
public static class EffectsOneArt
{
    public static void Paint(Board board, AtlasSprite s)
    {
        switch (s.Run)
        {
            case "SPR_BALL":
                Glows.Plasma(board, 0x8CF0FF, 0x1668E0, 4);
                break;
            case "SPR_ENGINE_PARTICULE_BLEUE":
                Glows.Point(board, 0x3FA8FF);
                break;
            case "SPR_ENGINE_PARTICULE_ROUGE":
                Glows.Point(board, 0xFF3A2A);
                break;
            case "SPR_ENGINE_PARTICULE_VERTE":
                Glows.Point(board, 0x4CFF6A);
                break;
            case "SPR_ENGINE_PARTICULE_ORANGE":
                Glows.Point(board, 0xFF9A2E);
                break;
            case "SPR_SHADOW":
                Marks.Shadow(board);
                break;
            case "SPR_NEIGE":
                Marks.Flake(board);
                break;
            case "SPR_LIGHT":
                Glows.Point(board, 0xFFF2D0, 0.2f);
                break;
            case "SPR_EXPLOSION":
                // The seed stays the same for the whole run, so the lobes keep their places and
                // only age: step 11 gives 11 / 11.5 = 0.96, just short of the end.
                Explosions.Ball(board, s.Step / 11.5f, 3);
                break;
            case "SPR_EXPLOSION_SOL":
                Explosions.Column(board, s, s.Step / 11.5f, 8);
                break;
            case "SPR_GUNFLARE":
                // Both numbers change with the step, so the flare differs from picture to picture:
                // step 2 gives 9 and 8.5.
                Glows.Burst(board, 0xFFD070, 7 + s.Step, 2.3f + s.Step * 3.1f);
                break;
            case "SPR_TARGET_BLEUE":
                Marks.Lock(board, Finishes.Cyan, 0x0E5C90);
                break;
            case "SPR_TARGET_ROUGE":
                Marks.Aim(board, 0xFFFFFF, 0x9A9A9A);
                break;
            case "SPR_FUMEE":
                // Smoke ages over a shorter run: step 3 gives 3 / 6.5 = 0.46.
                Explosions.Puff(board, s.Step / 6.5f, 5, new Vector4(0.27f, 0.27f, 0.29f, 1));
                break;
            case "SPR_WATER":
                Marks.Splash(board, s, s.Step / 2f);
                break;
            case "SPR_LASER1":
                Glows.Beam(board, 0x58E6FF, 0.34f, 0.35f);
                break;
            case "SPR_LASER2":
                Glows.Point(board, 0x9FEAFF, 0.34f);
                break;
            case "SPR_BEAM":
                Glows.Beam(board, 0xFF8A3A, 0.4f, 0.2f);
                break;
            case "SPR_FIRE_DRAGON":
                Explosions.Flame(board, 6);
                break;
            case "SPR_FEUILLE":
                Marks.Leaf(board);
                break;
            case "SPR_BUBBLE":
                Marks.Bubble(board, s.Step / 8f);
                break;
            case "SPR_POISSON":
                Marks.Fish(board, s.Step / 4f);
                break;
        }
    }
}
