/*
 * Tells the ending in three pages of picture and text. While Phase is 0, update_epilog calls Show,
 * which fades the page in and waits; while it is 1, it calls Close, which fades out and then opens
 * the next page through ShowPage or leaves. DrawPicture and DrawText paint from the values those
 * two have set. A skip does not touch Phase: it moves timeCounter to its limit, so a page closes
 * along the same path either way.
 */
using System.Numerics;
using Tarvik.Engine;
using static Tarvik.GameController;
using static Tarvik.SpriteRenderer.Blending;

namespace Tarvik;

/// <summary>The story's end, in three pictures.</summary>
public static class EpilogScript
{
    private const int PictureList = 0;
    private const int TextList = 1;
    private const int ButtonList = 3;
    private const int EdgeList = 5;
    private const int Pages = 3;
    private const int FirstPicture = 110;
    /// <summary>
    /// The page number is added to the base: page 2 is 115 in English and 118 in Japanese.
    /// </summary>
    private const int EnglishText = 113;
    private const int JapaneseText = 116;
    private const int ButtonSprite = 52;

    private static readonly PageButton Next = new();

    private static SpriteRendererOstrel? Sprite;
    private static int NumeroPage;

    /// <summary>0 the page shows, 1 it goes.</summary>
    private static int Phase;
    private static bool hasCome;
    private static float brightness;
    /// <summary>
    /// Takes a second to run out while brightness needs 0.8, so the page stays black for the last
    /// 0.2 seconds.
    /// </summary>
    private static float closing;
    private static float pageTime;
    private static float timeCounter;
    private static float textColor;

    /// <summary>Height of the tall second picture on the screen.</summary>
    private static float pan;

    /// <summary>A finger has asked to go on.</summary>
    public static bool forceSkip;

    private static bool CanSkip => Phase == 0 && hasCome;

    public static void init_epilog()
    {
        Tarvik2Screen.Begin();
        VblCounterFloat = 0;
        Sprite = Tarvik2Screen.Add(
            256, new(Alpha, 3997, true), new(Alpha, 3998, true), new(Alpha, 3999, true), new(Alpha, 4000, true), new(NoTextureAlpha, 4001, true), new(NoTextureAlpha, 3999, true));
        Sprite.AddStatAtlas(Tarvik2Screen.Atlases);
        Sprite.AddPicture(epilog1TextureInfo.textureInfo, "epilog1");
        Sprite.AddPicture(epilog2TextureInfo.textureInfo, "epilog2");
        Sprite.AddPicture(epilog3TextureInfo.textureInfo, "epilog3");
        Sprite.AddInfo(epilogsprSpriteInfo.spriteInfo, [Assets.Texture("epilogsprTexture0")]);
        PreInstallSpriteOverlay(1000);
        forceSkip = false;
        pan = -850;
        Next.Show(1190, 710);
        ShowPage(0);
        PlayMusic(MUSIC.MUSIC_victory, false);
        Tarvik2Screen.KeepTime();
    }

    public static void update_epilog()
    {
        float tf = DeltaTimeFloat;
        uint held = runjoy();
        PageDrawing.gouraud_bar(Sprite!, EdgeList, -10, -4, 1300, 90, 1, 0);
        PageDrawing.gouraud_bar(Sprite!, EdgeList, -10, 720, 1300, 84, 0, 1);
        // Taken before Show or Close, so in the frame where the page has just come, or just begun
        // to close, the old answer still holds.
        bool canSkip = CanSkip;
        if (Phase == 0) Show(tf);
        else Close(tf);
        DrawPicture();
        // The text starts after 1.5 seconds and gains tf a frame, so it is full at about 2.5.
        DrawText(canSkip && pageTime > 1.5f ? tf : 0);
        if (!canSkip) return;
        Next.ManageButton(Sprite!, ButtonList, ButtonSprite, VblCounter_Display, tf);
        if (WantExit || !forceSkip && (held & TheJoyScript.JOY_A) == 0 && !Tarvik2Screen.WantsBack()) return;
        // Cleared on use and not during the fades, so a request made too early waits until a page
        // has come.
        forceSkip = false;
        // Meets the longer of the two limits, so the next Show closes the page whichever it is.
        timeCounter = 15;
    }

    public static void free_epilog()
    {
        Tarvik2Screen.RestoreTime();
        StopMusicNow();
        PreInstallSpriteOverlay(-1);
        StopAllSFX();
        Tarvik2Screen.End(Sprite);
        Sprite = null;
    }

    private static void ShowPage(int page)
    {
        NumeroPage = page;
        Phase = 0;
        hasCome = false;
        brightness = closing = pageTime = timeCounter = textColor = 0;
    }

    private static void Show(float tf)
    {
        // pageTime drives the zoom and stands still in Close; timeCounter can be jumped by a skip,
        // so the two are kept apart.
        pageTime += tf;
        timeCounter += tf;
        if (!hasCome)
        {
            brightness += tf;
            if (brightness <= 1) return;
            brightness = 1;
            hasCome = true;
            Tvk2NewHelpBar.add(NewHelpBar.BUTTON.A, ":next");
            Tvk2NewHelpBar.start(3600, 80, NewHelpBar.Corner);
            return;
        }
        brightness = MathF.Max(0.8f, brightness - tf / 2);
        // Covers 1.3% of the remaining way per update, not per second: the first step from -850 is
        // about 11.2, and later ones shrink towards 15.
        if (NumeroPage == 1 && pageTime > 6.25f) pan += (15 - pan) * 0.013f;
        // Counted from the start of the fade-in, so the last page has about seven seconds at full
        // view.
        if (timeCounter < (NumeroPage == Pages - 1 ? 8 : 15)) return;
        Phase = 1;
        brightness = 0.8f;
        closing = 1;
        Tvk2NewHelpBar.stop();
    }

    private static void Close(float tf)
    {
        brightness = MathF.Max(0, brightness - tf);
        closing = MathF.Max(0, closing - tf);
        if (brightness > 0 || closing > 0) return;
        if (NumeroPage < Pages - 1)
        {
            ShowPage(NumeroPage + 1);
        }
        else if (LeavePhase())
        {
            PlayMusic(MUSIC.MUSIC_none, false);
        }
    }

    private static void DrawPicture()
    {
        // After 10 seconds b is 0.05: a normal page is drawn at zoom 1.05, shifted by -57 and -20.
        float b = MathF.Min(0.005f * pageTime, 0.25f), c = MathF.Min(brightness, 1);
        var grey = new Color(c, c, c);
        Sprite!.renderParamsIdx = PictureList;
        if (NumeroPage == 1) Sprite.InsertSCR(new Vector3(-740 * b, -400 * b + pan, 1), grey, 1.25f + b, 1.6f + b, FirstPicture + 1);
        else Sprite.InsertSCRFullScreenZoomRGBOverScan(-1140 * b, -400 * b, FirstPicture + NumeroPage, 1 + b, grey);
    }

    private static void DrawText(float gain)
    {
        float c = MathF.Min(brightness, 1);
        int text = (DataOption.Language == 1 ? JapaneseText : EnglishText) + NumeroPage;
        Sprite!.renderParamsIdx = TextList;
        Sprite.Insert2DSprite(new Vector3(640, 635, 1), new Vector3(1.25f, 1.25f, 0), new Color(c, c, c, textColor), text);
        textColor = MathF.Min(1, textColor + gain);
    }
}
