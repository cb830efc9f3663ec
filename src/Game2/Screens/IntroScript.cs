/*
 * Plays five pages of picture, text and voice. Phase chooses between Tell and Fade; within Tell,
 * Cpt goes from the fade-in to the voice and, on one page, to the music. A page lasts until its
 * voice ends, then Fade opens the next one or leaves after the last. Draw paints from brightness,
 * textAlpha and pageTime, which those two set first. init_intro and free_intro must pair up, as
 * they add and remove an event handler.
 */
using Tarvik.Engine;
using static Tarvik.GameController;
using static Tarvik.SpriteRenderer.Blending;
using BUTTON = Tarvik.NewHelpBar.BUTTON;

namespace Tarvik;

/// <summary>The story before the title: five pages, each told by a voice.</summary>
public static class IntroScript
{
    private const int PictureList = 0;
    private const int TextList = 1;
    private const int Pages = 5;
    private const int LeastFrames = 91;

    private static readonly SCRTextureFile[] Pictures =
    [
        intro1TextureInfo.textureInfo, intro2TextureInfo.textureInfo, intro3TextureInfo.textureInfo, intro4TextureInfo.textureInfo, intro5TextureInfo.textureInfo,
    ];

    private static readonly SCRTextureFile[] Texts =
    [
        txt1TextureInfo.textureInfo, txt2TextureInfo.textureInfo, txt3TextureInfo.textureInfo, txt4TextureInfo.textureInfo, txt5TextureInfo.textureInfo,
    ];

    private static SpriteRendererOstrel? SpriteTitle;
    private static int NumeroPage;

    /// <summary>0 the page shows, 1 it fades.</summary>
    private static int Phase;

    /// <summary>0 the page comes, 1 the voice speaks, 2 the music plays too.</summary>
    private static int Cpt;

    private static float brightness;
    private static float textAlpha;
    private static float pageTime;

    private static bool IsJapanese => DataOption.Language == 1;

    public static void init_intro()
    {
        Tarvik2Screen.Begin(50);
        SpriteTitle = Tarvik2Screen.Add(
            128, new(Alpha, 3000, true), new(Alpha, 3001, true), new(Alpha, 3002, true), new(NoTextureAlpha, 3002, true));
        // Pictures go in first and texts second: Draw takes NumeroPage for the picture and
        // NumeroPage + 5 for the text, so these loops can be neither merged nor swapped.
        for (int i = 0; i < Pages; i++) SpriteTitle.AddPicture(Pictures[i], $"intro{i + 1}");
        for (int i = 0; i < Pages; i++) SpriteTitle.AddPicture(Texts[i], $"txt{i + 1}{(IsJapanese ? "j" : "")}");
        ShowPage(0);
        Tarvik2Screen.KeepTime();
        Tvk2NewHelpBar.add(BUTTON.A, ":skip", -20);
        Tvk2NewHelpBar.start(3600, 100);
        // Called once by hand, so the hint is brought up to date without waiting for the event.
        OnJoystickCountUpdate();
        VirtualControllerManager.OnJoystickCountUpdate += OnJoystickCountUpdate;
    }

    public static void update_intro()
    {
        float tf = DeltaTimeFloat;
        uint held = runjoy();
        if (Phase == 1) Fade(tf);
        else Tell(tf);
        Draw();
        // Buttons are ignored up to a count of 91, so one still held at the start does not skip at
        // once.
        if (VblCounter_Display <= LeastFrames) return;
        if ((held & TheJoyScript.JOY_A) != 0 || Tarvik2Screen.WantsBack()) SkipIntro();
    }

    public static void SkipIntro()
    {
        PauseScript.BackRebond = true;
        // Music and voice are cut for a skip that succeeds; after the last page Leave runs alone
        // and the music plays on.
        if (!Leave()) return;
        StopMusicNow();
        StopComment();
    }

    public static void free_intro()
    {
        VirtualControllerManager.OnJoystickCountUpdate -= OnJoystickCountUpdate;
        Tarvik2Screen.RestoreTime();
        Tarvik2Screen.End(SpriteTitle);
        SpriteTitle = null;
    }

    public static void OnJoystickCountUpdate() => UIManager.Instance?.ToggleIntroHint();

    private static void ShowPage(int page)
    {
        NumeroPage = page;
        Phase = Cpt = 0;
        brightness = textAlpha = pageTime = 0;
    }

    private static void Tell(float tf)
    {
        pageTime += tf;
        switch (Cpt)
        {
            case 0:
                brightness += tf;
                if (brightness <= 1) break;
                Cpt = 1;
                brightness = 1;
                if (!WantExit) PlayComment(Voice(NumeroPage), IsJapanese ? 2 : 1.5f);
                break;
            case 1:
                DimBehindText(tf);
                // Music starts on a single page: the first after 8 seconds in English, the second
                // after 14 in Japanese. If the voice ends sooner, it is not started.
                var (page, seconds, music) = IsJapanese ? (1, 14, MUSIC.MUSIC_introj) : (0, 8, MUSIC.MUSIC_intro);
                if (NumeroPage != page || pageTime <= seconds || WantExit) break;
                PlayMusic(music, false);
                Cpt = 2;
                break;
            default:
                DimBehindText(tf);
                break;
        }
        // Cpt 0 has to be let out here: its voice has not begun, and the silence would end the
        // page.
        if (Cpt == 0 || IsPlayingComment()) return;
        Phase = 1;
        // Fixed values for the fade to start from: the picture is gone after 0.8 seconds, the text
        // after 1.
        brightness = 0.8f;
        textAlpha = 1;
    }

    private static void DimBehindText(float tf)
    {
        brightness = MathF.Max(0.8f, brightness - 0.5f * tf);
        // Grows past 1 after two seconds. Draw caps it, and Tell sets it back to 1 before the
        // fade, which would otherwise hang at full.
        textAlpha += 0.5f * tf;
    }

    private static void Fade(float tf)
    {
        brightness = MathF.Max(0, brightness - tf);
        textAlpha = MathF.Max(0, textAlpha - tf);
        if (brightness > 0 || textAlpha > 0) return;
        if (NumeroPage < Pages - 1) ShowPage(NumeroPage + 1);
        else Leave();
    }

    private static bool Leave()
    {
        if (!LeavePhase()) return false;
        Tvk2NewHelpBar.stop();
        return true;
    }

    private static void Draw()
    {
        var sprite = SpriteTitle!;
        // After 20 seconds k is 0.1: zoom 1.1, with the text shifted by -64 and -40.
        float k = MathF.Min(0.005f * pageTime, 0.25f), zoom = 1 + k;
        float grey = MathF.Min(brightness, 1), alpha = MathF.Min(textAlpha, 1);
        sprite.renderParamsIdx = PictureList;
        sprite.InsertSCRFullScreenZoomRGBOverScan(-1140 * k, -400 * k, NumeroPage, zoom, new Color(grey, grey, grey));
        sprite.renderParamsIdx = TextList;
        // The black copy, offset by 4 and half as opaque, comes before the white one to lie under
        // it as a shadow.
        sprite.InsertSCRFullScreenZoomRGB(-640 * k + 4, -400 * k + 4, NumeroPage + Pages, zoom, new Color(0, 0, 0, 0.5f * alpha));
        sprite.InsertSCRFullScreenZoomRGB(-640 * k, -400 * k, NumeroPage + Pages, zoom, new Color(1, 1, 1, alpha));
        PageDrawing.DrawCinemaBars(sprite);
    }

    /// <summary>
    /// The open cases stand for page 4, the last.
    /// </summary>
    private static AudioClip Voice(int page) => (IsJapanese, page) switch
    {
        (false, 0) => GCO.IntroVoice1,
        (false, 1) => GCO.IntroVoice2,
        (false, 2) => GCO.IntroVoice3,
        (false, 3) => GCO.IntroVoice4,
        (false, _) => GCO.IntroVoice5,
        (true, 0) => GCO.IntroVoice1j,
        (true, 1) => GCO.IntroVoice2j,
        (true, 2) => GCO.IntroVoice3j,
        (true, 3) => GCO.IntroVoice4j,
        (true, _) => GCO.IntroVoice5j,
    };
}
