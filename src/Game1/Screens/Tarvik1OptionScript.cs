/*
 * Connects the shared options page to game one's settings, music and sounds. The setters and
 * toggles write straight to the fields of GV, so a change counts at once, while Save and End put
 * it into storage. Begin has to run before DrawBackdrop, since it creates the backdrop that End
 * destroys and forgets.
 */
using static Tarvik.Tarvik1GameController;

namespace Tarvik;

/// <summary>Game one's options.</summary>
public abstract class Tarvik1OptionScript : OptionScreen<Tarvik1OptionScript>, IOptionScreen, ITarvik1Screen
{
    private static SpriteRenderer? SpriteBack;

    static float IOptionScreen.MusicVolume
    {
        get => GV.Operator_MUSIC_Volume;
        set => GV.Operator_MUSIC_Volume = value;
    }

    static float IOptionScreen.SfxVolume
    {
        get => GV.Operator_SFX_Volume;
        set => GV.Operator_SFX_Volume = value;
    }

    static bool IOptionScreen.IsAxisInverted => GV.Operator_Reverse_UpDown == 1;

    static int IOptionScreen.GraphicMode => GV.Operator_ModeGraphic;

    static bool IOptionScreen.IsPreviewPlaying => CurrentMusic != MUSIC.MUSIC_none;

    static SpriteRenderer IOptionScreen.Begin()
    {
        // Player control is switched off before the page is built; End does not switch it on
        // again.
        VirtualControllerManager.AllowPlayerControl(false);
        Tarvik1Screen.Begin(-0.8f);
        var sprite = Tarvik1Screen.Add(256, PageLists);
        sprite.AddStatAtlas();
        sprite.AddOptionAtlas();
        SpriteBack = Tarvik1Screen.AddBackground();
        return sprite;
    }

    static void IOptionScreen.DrawBackdrop(float tf) => Tarvik1Screen.DrawBackground(SpriteBack!);

    /// <summary>
    /// Swaps 0 and 1, the two values that IsAxisInverted tells apart.
    /// </summary>
    static void IOptionScreen.ToggleAxis() => GV.Operator_Reverse_UpDown = 1 - GV.Operator_Reverse_UpDown;

    static void IOptionScreen.ToggleGraphicMode()
    {
        // Flips the lowest bit, so 0 becomes 1 and 1 becomes 0; the new mode then has to be
        // applied.
        GV.Operator_ModeGraphic ^= 1;
        ApplyGraphicMode();
    }

    static void IOptionScreen.PreviewMusic(bool mayStart)
    {
        // Starts the track just once, because a restart at each call would keep it at its first
        // notes. The volume below follows the setting even when nothing may start.
        if (mayStart && CurrentMusic != MUSIC.MUSIC_boss) PlayMusic(MUSIC.MUSIC_boss, false);
        if (IsMusicPlaying()) UpdateMusicVolume();
    }

    static float IOptionScreen.PreviewSound()
    {
        const float pitch = 1.5f;
        Tarvik1GameController.PlayExtra2D(GCO.SAMPLE_glissand, 0.5f, pitch, false);
        // Playing time at the raised pitch: a clip of 3 seconds is over after 2.
        return GCO.SAMPLE_glissand.Seconds / pitch;
    }

    static void IOptionScreen.PlayLineSound() => Tarvik1GameController.PlayExtra2D(0, GCO.SAMPLE_curmove, 0.5f, 1);

    static void IOptionScreen.PlayPageSound() => Tarvik1GameController.PlayExtra2D(0, GCO.SAMPLE_esquive, 1, 1);

    static void IOptionScreen.OnExit() => PlayMusic(MUSIC.MUSIC_none, false);

    static void IOptionScreen.TurnRight()
    {
        // Goes through the buttons' manager if there is one, else straight to the handler.
        if (Tarvik1UIManager.Instance is { } buttons) buttons.OptionsPageRight();
        else OnOptionsPageRight();
    }

    static void IOptionScreen.TurnLeft()
    {
        if (Tarvik1UIManager.Instance is { } buttons) buttons.OptionsPageLeft();
        else OnOptionsPageLeft();
    }

    static void IOptionScreen.LeaveByKey() => OnOptionsExit();

    static void IOptionScreen.Save() => Tvk1LoadSave.SaveOptionsAlone();

    static void IOptionScreen.End(SpriteRenderer? renderer)
    {
        Tvk1LoadSave.SaveOptionsAlone();
        Tarvik1Screen.End(renderer, SpriteBack);
        SpriteBack = null;
    }
}
