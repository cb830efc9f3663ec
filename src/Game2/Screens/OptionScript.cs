/*
 * Adapts a shared options screen to game two, reading and writing the settings in DataOption. The
 * generic base class drives it through the interface members: Begin builds the page, DrawBackdrop
 * steps the picture and looks for a wish to go back, and End saves, silences and closes
 * everything. Setting a value changes it in memory; it is stored when Save or End runs.
 */
using static Tarvik.GameController;

namespace Tarvik;

/// <summary>Game two's options.</summary>
public abstract class OptionScript : OptionScreen<OptionScript>, IOptionScreen, ITarvik2Screen
{
    static float IOptionScreen.MusicVolume
    {
        get => DataOption.MusicVolume;
        set => DataOption.MusicVolume = value;
    }

    static float IOptionScreen.SfxVolume
    {
        get => DataOption.SfxVolume;
        set => DataOption.SfxVolume = value;
    }

    static bool IOptionScreen.IsAxisInverted => DataOption.ReverseYAxis;

    /// <summary>
    /// A stored mode other than 0 counts as 1, so 2 reads as 1; ToggleGraphicMode splits the same
    /// way and turns 2 back into 0.
    /// </summary>
    static int IOptionScreen.GraphicMode => DataOption.GraphicMode == 0 ? 0 : 1;

    /// <summary>
    /// Goes by the chosen track rather than by sound being heard; OnExit sets the track to none and
    /// so ends this state.
    /// </summary>
    static bool IOptionScreen.IsPreviewPlaying => CurrentMusic != MUSIC.MUSIC_none;

    public static void init_option() => init();

    public static void update_option() => update(DeltaTimeFloat);

    public static void free_option() => free();

    static SpriteRenderer IOptionScreen.Begin()
    {
        VirtualControllerManager.AllowPlayerControl(false);
        Tarvik2Screen.Begin(50);
        VblCounterFloat = 0;
        MenuBackdrop.Open();
        var sprite = Tarvik2Screen.Add(256, PageLists);
        sprite.AddStatAtlas(Tarvik2Screen.Atlases);
        sprite.AddOptionAtlas(Tarvik2Screen.Atlases);
        return sprite;
    }

    static void IOptionScreen.DrawBackdrop(float tf)
    {
        MenuBackdrop.Step(tf);
        // The wish to go back is polled here because this method already runs as part of drawing.
        if (Tarvik2Screen.WantsBack()) OnOptionsExit();
    }

    static void IOptionScreen.ToggleAxis() => DataOption.ReverseYAxis = !DataOption.ReverseYAxis;

    static void IOptionScreen.ToggleGraphicMode()
    {
        DataOption.GraphicMode = (byte)(DataOption.GraphicMode == 0 ? 1 : 0);
        ApplyGraphicMode();
    }

    static void IOptionScreen.PreviewMusic(bool mayStart)
    {
        // The flag holds back just the start of the track, and a boss track already chosen isn't
        // started afresh. The volume below is renewed whenever music plays, so a moved slider can
        // be heard at once.
        if (mayStart && CurrentMusic != MUSIC.MUSIC_boss) PlayMusic(MUSIC.MUSIC_boss, false);
        if (IsMusicPlaying()) UpdateMusicVolume();
    }

    static float IOptionScreen.PreviewSound()
    {
        PlayExtra2D(GCO.SOUND_get_bonus, 0.5f, 1.5f);
        // The sound's length in seconds goes back to the caller, which can tell from it when the
        // preview has ended.
        return GCO.SOUND_get_bonus.Seconds;
    }

    static void IOptionScreen.PlayLineSound() => PlayExtra2D(0, GCO.SOUND_button, 0.5f, 1);

    static void IOptionScreen.PlayPageSound() => PlayExtra2D(0, GCO.SOUND_flip, 2, 1);

    static void IOptionScreen.OnTurn(bool right) => MenuBackdrop.Turn(right);

    static void IOptionScreen.OnExit()
    {
        Tarvik2Screen.PlayConfirm();
        PlayMusic(MUSIC.MUSIC_none, false);
    }

    static void IOptionScreen.TurnRight()
    {
        // With a UIManager the turn goes through its page method; without one the game's own
        // handler is called directly. TurnLeft does the same.
        if (UIManager.Instance is { } buttons) buttons.OptionsPageRight();
        else OnOptionsPageRight();
    }

    static void IOptionScreen.TurnLeft()
    {
        if (UIManager.Instance is { } buttons) buttons.OptionsPageLeft();
        else OnOptionsPageLeft();
    }

    static void IOptionScreen.LeaveByKey() => OnOptionsExit();

    static void IOptionScreen.Save() => LoadSave.SaveOptionsAlone();

    static void IOptionScreen.End(SpriteRenderer? renderer)
    {
        // Saves here too, so that leaving the screen stores the changes even if Save wasn't called
        // before.
        LoadSave.SaveOptionsAlone();
        StopMusicNow();
        MenuBackdrop.Close();
        StopAllSFX();
        Tarvik2Screen.End(renderer);
    }
}
