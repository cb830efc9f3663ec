/*
 * Runs the title page in stages that TitleAlpha, TitleShake and TitleChoix mark. init_title resets
 * them, and update_title lets the name fall in and shake before it draws the menu and reads
 * buttons. Buttons, mouse and finger all pass CanPick and end in MoveTo or Choose. A choice starts
 * a count of frames that ends the page, and free_title then acts on what was chosen.
 */
using System.Numerics;
using Tarvik.Engine;
using static Tarvik.GameController;
using static Tarvik.SpriteRenderer.Blending;
using BUTTON = Tarvik.NewHelpBar.BUTTON;

namespace Tarvik;

/// <summary>
/// Game two's title: under a sky that turns slowly the name falls in, lands with a bang, and the choices appear. Whoever does
/// nothing until the music ends is shown the high scores.
/// </summary>
public static class TitleScript
{
    private const int Tutorial = 3;
    private const int WordList = 0;
    /// <summary>
    /// An index into the lists that init_title hands to Add, as WordList is, so their order there
    /// must match.
    /// </summary>
    private const int BoxList = 2;
    private const int BlinkFrames = 29;
    /// <summary>
    /// Counted from the choice on: the chosen line blinks up to frame 29, stays dark after that,
    /// and the page asks to leave at 46.
    /// </summary>
    private const int MostFrames = 46;

    private static SpriteRendererOstrel? SpriteTitle;
    /// <summary>
    /// From 0 to 1 while the name falls in; it sets both opacity and size.
    /// </summary>
    private static float TitleAlpha;
    /// <summary>
    /// Set to 1 when the name lands, then down to 0 in half a second; the menu waits for that.
    /// </summary>
    private static float TitleShake;
    private static float TitleWordAlpha;

    /// <summary>The line under the cursor.</summary>
    public static int TitleLine { get; private set; }

    private static int TitleChoixCpt;
    private static bool HaveContinue;

    /// <summary>-1 nobody has chosen, 0 continue, 1 new game, 2 options, 3 tutorial.</summary>
    public static int TitleChoix = 1;

    /// <summary>Back to the choice of games.</summary>
    public static bool Veut_GameSelect;

    private static bool HasBothGames => FrontEndController.g_includeTarvik1 && FrontEndController.g_includeTarvik2;

    /// <summary>
    /// False once the page is leaving or a choice is made, so a second choice cannot replace the
    /// first. Option 0 also needs a saved campaign.
    /// </summary>
    private static bool CanPick(int option) => !WantExit && TitleChoix < 0 && (option != 0 || HaveContinue);

    public static void init_title()
    {
        Tarvik2Screen.Begin(50);
        VblCounterFloat = 0;
        PauseScript.BackIsExit = true;
        MenuBackdrop.Open(hasHero: true);

        SpriteTitle = Tarvik2Screen.Add(128, new(Alpha, 4000, true), new(NoTextureAlpha, 4001, true), new(NoTextureAlpha, 3999, true));
        SpriteTitle.AddInfo(titleSpriteInfo.spriteInfo, [Assets.Texture("titleTexture0")]);
        PlayMusic(MUSIC.MUSIC_title, false);

        TitleAlpha = TitleShake = TitleWordAlpha = 0;
        TitleChoixCpt = 0;
        TitleChoix = -1;
        HaveContinue = DataOption.J_Level >= 0;
        // Without a saved campaign the cursor starts on new game, as continue cannot be picked.
        TitleLine = HaveContinue ? 0 : 1;
        J_Level = -1;
        Veut_GameSelect = false;
        PlayExtra2D(0, GCO.SOUND_missile, 0.5f, 1);

        Tvk2NewHelpBar.add(BUTTON.UP_DOWN, ":choose");
        Tvk2NewHelpBar.add(BUTTON.A, ":select");
        if (HasBothGames) Tvk2NewHelpBar.add(BUTTON.B, ":game selection");
        Tvk2NewHelpBar.start(3600, HasBothGames ? 200 : 170);
    }

    public static void update_title()
    {
        float dt = DeltaTimeFloat;
        uint held = runjoy();
        MenuBackdrop.Step(dt);
        PageDrawing.ShadeEdges(SpriteTitle!, BoxList);
        DrawLogo(dt);
        if (TitleAlpha >= 1 && TitleShake <= 0)
        {
            TitleWordAlpha = MathF.Min(1, TitleWordAlpha + dt);
            DrawMenu();
            // Read after the menu is drawn, so a choice made here shows from the next frame on.
            if (TitleChoix < 0 && !WantExit) ReadButtons(held);
        }
        if (TitleChoix >= 0) TitleChoixCpt++;
        // If the music ends before a choice, TitleChoix is still -1 and free_title starts no game.
        if (!IsMusicPlaying() || TitleChoixCpt >= MostFrames) LeavePhase();
    }

    public static void free_title()
    {
        PauseScript.BackIsExit = false;
        StopMusicNow();
        MenuBackdrop.Close();
        Tarvik2Screen.End(SpriteTitle);
        SpriteTitle = null;
        // A player who goes back to the choice of games keeps the saved campaign.
        if (Veut_GameSelect) return;
        LoadSave.Refresh();
        if (TitleChoix == 0) Init_Debut_Game(true);
        // The saved campaign stays until the new one has something to save.
        if (TitleChoix == 1) Init_Debut_Game(false);
    }

    /// <summary>Back to the choice of games.</summary>
    public static void CloseGame()
    {
        if (WantExit || TitleChoix >= 0) return;
        // Set before leaving, because free_title looks at it to skip the refresh and the start of
        // a game.
        Veut_GameSelect = true;
        Tvk2NewHelpBar.stop();
        LeavePhase();
    }

    /// <summary>Chooses a line for a finger: it is seen to light up before it counts.</summary>
    public static IEnumerator<float> SelectMenuOption(int option)
    {
        if (!CanPick(option)) yield break;
        MoveTo(option);
        yield return 0.1f;
        // Asked again because a button may have chosen, or the page begun to leave, during the
        // pause.
        if (!CanPick(option)) yield break;
        // The mouse may have moved on.
        TitleLine = option;
        Choose();
    }

    /// <summary>Moves the cursor to the line that the mouse is over.</summary>
    public static void PointAt(int option)
    {
        // A mouse resting on the current line does nothing; otherwise each call would repeat the
        // sound and restart the pulse.
        if (option != TitleLine && CanPick(option)) MoveTo(option);
    }

    private static void MoveTo(int line)
    {
        TitleLine = line;
        PlayExtra2D(0, GCO.SOUND_button, 1, 1);
        // Puts the pulse at its peak, so the bar is brightest just as it arrives.
        VblCounterFloat = 0.7f;
    }

    private static void DrawLogo(float dt)
    {
        // What is left of the fall: at alpha 0 the name is five times its size with its shadow 336
        // away, at 0.5 three times and 176, at 1 normal size and 16.
        float k = 1 - TitleAlpha;
        var scale = new Vector3(1 + 4 * k, 1 + 4 * k, 1);
        float y = 200 + TitleShake * (VblCounter_Display % 2 != 0 ? 8 : -8);
        SpriteTitle!.renderParamsIdx = WordList;
        SpriteTitle.Insert2DSprite(new Vector3(656 + 320 * k, y + 16 + 320 * k, 1), scale, new Color(0, 0, 0, 0.5f * TitleAlpha), 0);
        SpriteTitle.Insert2DSprite(new Vector3(640, y, 1), scale, new Color(1, 1, 1, TitleAlpha), 0);
        if (TitleAlpha < 1)
        {
            TitleAlpha += 1.2f * dt;
            if (TitleAlpha < 1) return;
            // Reached once, in the frame that lands the name; later calls take the other branch,
            // so flash and bang do not repeat.
            TitleAlpha = TitleShake = 1;
            MenuBackdrop.Flash();
            PlayExtra2D(0, GCO.SOUND_explo, 0.5f, 1);
        }
        else if (TitleShake > 0)
        {
            TitleShake = MathF.Max(0, TitleShake - 2 * dt);
        }
    }

    private static void DrawMenu()
    {
        // A triangle wave: the pulse climbs from 0 to 1 in 0.7, then falls back until 1.4. Both
        // 0.35 and 1.05 give 0.5.
        float l = VblCounterFloat % 1.4f, pulse = l <= 0.7f ? l / 0.7f : (1.4f - l) / 0.7f;
        for (int i = 0; i <= Tutorial; i++)
        {
            // After a choice the other lines vanish, and the chosen one is drawn on odd frames
            // only, which makes it blink.
            if (TitleChoix >= 0 && (i != TitleChoix || VblCounter_Display % 2 == 0 || TitleChoixCpt > BlinkFrames)) continue;
            float y = 400 + 80 * i, c = i == 0 && !HaveContinue ? 0.5f : 1;
            // Picture 0 is the name; each option then has two neighbours, one per language. Option
            // 2 with Language 1 gives 6.
            int word = 1 + 2 * i + DataOption.Language;
            SpriteTitle!.renderParamsIdx = WordList;
            SpriteTitle.Insert2DSprite(new Vector3(648, y + 8, 1), new Color(0, 0, 0, 0.5f * TitleWordAlpha), word);
            SpriteTitle.Insert2DSprite(new Vector3(640, y, 1), new Color(c, c, c, TitleWordAlpha), word);
            if (TitleChoix < 0 && i == TitleLine) title_option_bar(y, 200, 30, pulse);
        }
    }

    /// <summary>
    /// Here ty is half the height: 30 makes a bar 60 high around y. BoxList stays selected
    /// afterwards, so DrawMenu sets WordList again for each line.
    /// </summary>
    public static void title_option_bar(float y, float tx, float ty, float c1)
    {
        SpriteTitle!.renderParamsIdx = BoxList;
        PageDrawing.DrawCursor(SpriteTitle, 640, y - ty, tx, 2 * ty, new Color(1, 0, 0, c1));
    }

    private static void ReadButtons(uint held)
    {
        int target = TitleLine;
        if ((held & TheJoyScript.JOY_DOWN) != 0) target = Math.Min(Tutorial, TitleLine + 1);
        // With both directions held, up wins. The cursor may stop on continue even without a saved
        // campaign; CanPick then ignores the A button.
        if ((held & TheJoyScript.JOY_UP) != 0) target = Math.Max(0, TitleLine - 1);
        // Marks these buttons as used, so that holding one does not move or choose again in every
        // frame.
        JoyRebond |= held & (TheJoyScript.JOY_UP | TheJoyScript.JOY_DOWN | TheJoyScript.JOY_A);
        if (target != TitleLine)
        {
            MoveTo(target);
        }
        else if ((held & TheJoyScript.JOY_A) != 0 && CanPick(TitleLine))
        {
            Choose();
        }
        if ((held & TheJoyScript.JOY_B) == 0 || !HasBothGames) return;
        JoyRebond |= TheJoyScript.JOY_B;
        // If A has chosen in this same frame, CloseGame sees the choice and does nothing.
        CloseGame();
    }

    /// <summary>
    /// Takes whatever line the cursor is on without checking it, so callers ask CanPick and set
    /// TitleLine first.
    /// </summary>
    private static void Choose()
    {
        Tvk2NewHelpBar.stop();
        Tarvik2Screen.PlayConfirm();
        TitleChoix = TitleLine;
        PlayMusic(MUSIC.MUSIC_none, false);
    }
}
