/*
 * Runs three option pages that lie side by side, with the settings, sounds and key state supplied
 * by the static members of the screen type. All state is static and so exists once per screen
 * type; init must fill it before update runs, and free ends it. Each update reads the keys, draws,
 * and then either moves a running slide on or hands the keys to the page at rest. A turn steps the
 * state to an odd value, and Slide takes the second step once the pages have arrived. Volumes and
 * switches are written at once, while saving waits until they have been still for a moment.
 */
using System.Numerics;
using Tarvik.Engine;
using static Tarvik.SpriteRenderer;
using BUTTON = Tarvik.NewHelpBar.BUTTON;

namespace Tarvik;

/// <summary>
/// What a game supplies to the option pages. The members are static because
/// OptionScreen&lt;TScreen&gt; calls them through its type parameter, without an instance.
/// </summary>
public interface IOptionScreen : IScreen
{
    /// <summary>
    /// Shown as a share from 0 to 1. The setter runs on each frame that the music line is selected
    /// on the resting sound page, with or without a key pressed.
    /// </summary>
    static abstract float MusicVolume { get; set; }

    static abstract float SfxVolume { get; set; }

    static abstract bool IsAxisInverted { get; }

    /// <summary>0 full, 1 middle.</summary>
    static abstract int GraphicMode { get; }

    /// <summary>
    /// Asked while the effects line is selected: as long as it is true, the music is told to fade
    /// out.
    /// </summary>
    static abstract bool IsPreviewPlaying { get; }

    /// <summary>Sets the scene up and gives the renderer of the pages.</summary>
    static abstract SpriteRenderer Begin();

    /// <summary>
    /// Called at the start of each update, before the pages and also during slides.
    /// </summary>
    static abstract void DrawBackdrop(float tf);

    static abstract void ToggleAxis();

    static abstract void ToggleGraphicMode();

    /// <summary>Starts the music that the volume is judged by, or keeps its volume up to date.</summary>
    static abstract void PreviewMusic(bool mayStart);

    /// <summary>Plays the sound that the effects' volume is judged by.</summary>
    /// <returns>Its length in seconds.</returns>
    static abstract float PreviewSound();

    static abstract void PlayLineSound();

    static abstract void PlayPageSound();

    static abstract void OnExit();

    /// <summary>The buttons for fingers follow the keys that turn pages.</summary>
    static abstract void TurnRight();

    static abstract void TurnLeft();

    /// <summary>A page starts to turn; the slide is at its beginning.</summary>
    static virtual void OnTurn(bool right)
    {
    }

    /// <summary>
    /// Called in place of TurnLeft when left is pressed on the first page.
    /// </summary>
    static abstract void LeaveByKey();

    /// <summary>
    /// Called after the options have differed from the last saved ones and stood still for
    /// SaveAfter seconds.
    /// </summary>
    static abstract void Save();

    /// <summary>Ends the page and saves the options.</summary>
    static abstract void End(SpriteRenderer? renderer);
}

/// <summary>What the pages of options have in common, whatever the game.</summary>
public abstract class OptionScreen
{
    /// <summary>Even values are pages, odd ones slides between them.</summary>
    public enum OptionState
    {
        /// <summary>
        /// Half the value is the page's index: 0, 2 and 4 give pages 0, 1 and 2. For an odd value,
        /// the rounded-down half is the left page of the slide: 3 gives 1, so pages 1 and 2 are
        /// moving.
        /// </summary>
        Sound = 0,
        SoundGameOptions = 1,
        GameOptions = 2,
        GameOptionsMisc = 3,
        Misc = 4,
    }

    /// <summary>
    /// The values go to the renderer as sprite numbers, so they must match the sheet of the pages.
    /// </summary>
    public enum OptionSprites
    {
        InvertYAxisEN = 128,
        GameOptionsHeaderEN = 144,
        MiscHeaderEN = 162,
        ScreenResolutionEN = 163,
        /// <summary>
        /// DrawMiscPage adds the graphic mode to this value, so the word for mode 1 must stay
        /// directly behind it: 164 + 1 = 165.
        /// </summary>
        FullEN = 164,
        MiddleEN = 165,
        SoundHeaderEN = 180,
        MusicVolumeEN = 181,
        SFXVolumeEN = 182,
        OnEN = 191,
        OffEN = 192,
    }

    protected const float HintRoom = 200;

    protected static readonly (BUTTON, string)[] SoundHints =
        [(BUTTON.LEFT_RIGHT, "change page"), (BUTTON.UP_DOWN, ":choose"), (BUTTON.A, ":volume up"), (BUTTON.B, ":volume down"), (BUTTON.LEFT, ":back")];

    /// <summary>Left goes back from page to page, and in the end out of them.</summary>
    protected static readonly (BUTTON, string)[] OtherHints = [(BUTTON.LEFT_RIGHT, "change page"), (BUTTON.A, ":change option"), (BUTTON.LEFT, ":back")];

    /// <summary>The pages' draw lists: words, then the bars' parts from the back to the front.</summary>
    public static readonly RenderingParameters[] PageLists =
    [
        new(Blending.Alpha, 3996, true), new(Blending.Alpha, 3997, true), new(Blending.Alpha, 3998, true), new(Blending.Alpha, 3999, true),
        new(Blending.NoTextureAlpha, 4000, true), new(Blending.NoTextureAlpha, 3995, true), new(Blending.NoTextureAlpha, 3996, true), new(Blending.NoTextureAlpha, 3997, true),
    ];
}

/// <summary>
/// Three pages side by side: volumes, the vertical axis, the graphics. Changes count at once; they are saved when the player
/// leaves.
/// </summary>
public abstract class OptionScreen<TScreen> : OptionScreen where TScreen : IOptionScreen
{
    /// <summary>
    /// This and the four below are positions in PageLists; reordering that array means changing
    /// them too.
    /// </summary>
    private const int WordList = 0;
    private const int FillList = 4;
    private const int ShadeList = 5;
    private const int FrameList = 6;
    private const int WellList = 7;

    /// <summary>
    /// Offsets that are added to the coordinates of everything on a page. 1280 is the width of the
    /// virtual screen, so a page at either side is just out of view.
    /// </summary>
    private static readonly Vector3 pageOnScreenPosition = new(0, 0, 1);
    private static readonly Vector3 pageOffScreenLeftPosition = new(-1280, 0, 1);
    private static readonly Vector3 pageOffScreenRightPosition = new(1280, 0, 1);
    private static readonly Color UnselectedLineColor = new(0.5f, 0.5f, 0.5f);

    /// <summary>
    /// Turn and Slide change it by one step each, so a whole turn moves it by two.
    /// </summary>
    public static OptionState currentOptionState;
    public static int selectedLine;
    public static bool ButtonLeftEnable;
    /// <summary>
    /// False from the moment the turn to the last page begins until a turn back does.
    /// </summary>
    public static bool ButtonRightEnable;

    /// <summary>
    /// Set from init until free. The drawing methods use it without a check, so they may only run
    /// in between.
    /// </summary>
    private static SpriteRenderer? Sprite;
    /// <summary>
    /// Where each page stands, by page index. Slide writes two neighbours at a time; the third
    /// keeps its place.
    /// </summary>
    private static readonly Vector3[] statePositions = new Vector3[3];

    /// <summary>How far the slide has come; 0 while none runs.</summary>
    protected static float PageLerpValue;
    /// <summary>
    /// Picks the ends that Slide moves between and the sign of the state's last step.
    /// </summary>
    protected static bool IsPageMovingRight;
    private static Color lineFadeColor;
    /// <summary>
    /// Change of brightness per second: -1 while the line darkens, 1 while it brightens.
    /// </summary>
    private static float lineFadeColorIncrement;

    /// <summary>Seconds until the preview may start again.</summary>
    private static float timeReplay;

    /// <summary>What the file holds. Changes are written when they have stood for a moment: sliders pass many values.</summary>
    private static (float, float, bool, int) saved, seen;
    /// <summary>
    /// Seconds for which the options have equalled those of the frame before.
    /// </summary>
    private static float seenFor;
    private const float SaveAfter = 0.5f;

    private static bool IsSliding => ((int)currentOptionState & 1) != 0;

    /// <summary>
    /// Must run before the first update. Page 0 is put on the screen and the others to its right,
    /// which is where a first turn to the right expects them. Saved and seen start from the current
    /// options, so opening the pages causes no write.
    /// </summary>
    public static void init()
    {
        Sprite = TScreen.Begin();
        currentOptionState = OptionState.Sound;
        selectedLine = 0;
        RestartPulse();
        statePositions[0] = pageOnScreenPosition;
        statePositions[1] = statePositions[2] = pageOffScreenRightPosition;
        ButtonLeftEnable = ButtonRightEnable = IsPageMovingRight = true;
        PageLerpValue = timeReplay = 0;
        saved = seen = Options;
        TScreen.ShowHints(SoundHints, HintRoom);
    }

    /// <summary>
    /// One frame; tf is the time passed in seconds. Both pages of a slide are drawn before Slide
    /// moves them, so each frame shows the positions computed in the one before. While a slide
    /// runs, keys are read but not acted on.
    /// </summary>
    public static void update(float tf)
    {
        uint joy = TScreen.runjoy();
        TScreen.DrawBackdrop(tf);
        SaveChanges(tf);
        PageDrawing.ShadeEdges(Sprite!, ShadeList);
        // Also runs during slides and may fall below zero; the preview only asks whether it is at
        // most 0.
        timeReplay -= tf;
        int page = (int)currentOptionState / 2;
        if (IsSliding)
        {
            DrawPage(page, false);
            DrawPage(page + 1, false);
            Slide(page, tf);
            RestartPulse();
            return;
        }
        DrawPage(page, true);
        // Stays true on the pages with a single line; only the sound page can report a move.
        bool hasSameLine = true;
        switch (currentOptionState)
        {
            case OptionState.Sound: hasSameLine = CheckInputSoundPage(joy); break;
            case OptionState.GameOptions: CheckInputGameOptionsPage(joy); break;
            case OptionState.Misc: CheckInputMiscPage(joy); break;
        }
        if (hasSameLine)
        {
            PulseLine(tf);
        }
        else
        {
            TScreen.PlayLineSound();
            RestartPulse();
        }
        DoPageChangeButtonInput(joy);
    }

    /// <summary>
    /// All that is saved, as one value, so that a single comparison finds a change in any of it. A
    /// new option has to be added here to be noticed.
    /// </summary>
    private static (float, float, bool, int) Options =>
        (TScreen.MusicVolume, TScreen.SfxVolume, TScreen.IsAxisInverted, TScreen.GraphicMode);

    /// <summary>
    /// Any change sets the wait back to 0. With changes at 0 s and 0.3 s, one save follows about
    /// 0.5 s after the second. If a value returns to the saved one before that, nothing is written.
    /// </summary>
    private static void SaveChanges(float tf)
    {
        var now = Options;
        seenFor = now == seen ? seenFor + tf : 0;
        seen = now;
        if (now == saved || seenFor < SaveAfter) return;
        saved = now;
        TScreen.Save();
    }

    /// <summary>
    /// Hands the renderer to the game to end the page, then forgets it; init has to run again
    /// before the next update.
    /// </summary>
    public static void free()
    {
        TScreen.End(Sprite);
        Sprite = null;
    }

    // ---------- turning pages ----------

    /// <summary>Turns to the next page.</summary>
    /// <returns>Whether a slide has started.</returns>
    public static bool OnOptionsPageRight()
    {
        // Refused during a slide, while leaving, and on the last page.
        if (!ButtonRightEnable || !CanTurn || currentOptionState == OptionState.Misc) return false;
        // The turn leads to the last page, so the way right is closed already while the slide
        // runs.
        if (currentOptionState == OptionState.GameOptions) ButtonRightEnable = false;
        Turn(currentOptionState + 1, right: true);
        // Turn has changed the state by now: this value means the sound page has just been left.
        if (currentOptionState == OptionState.SoundGameOptions) TScreen.ShowHints(OtherHints, HintRoom);
        return true;
    }

    /// <summary>Turns to the page before; the first one has none.</summary>
    public static bool OnOptionsPageLeft()
    {
        if (!ButtonLeftEnable || !CanTurn || currentOptionState == OptionState.Sound) return false;
        // From wherever a turn left begins, there is afterwards a page to the right.
        ButtonRightEnable = true;
        Turn(currentOptionState - 1, right: false);
        if (currentOptionState == OptionState.SoundGameOptions) TScreen.ShowHints(SoundHints, HintRoom);
        return true;
    }

    /// <summary>
    /// OnExit follows only if Leave accepts, so a refused request has no effect through it.
    /// </summary>
    public static void OnOptionsExit()
    {
        if (Screen<TScreen>.Leave()) TScreen.OnExit();
    }

    /// <summary>
    /// Changes the line alone: the pulse and the wait of the preview go on as they were.
    /// </summary>
    public static void SetSelectedLine(int _selectedLine) => selectedLine = _selectedLine;

    /// <summary>
    /// PageLerpValue is above 0 from Turn until Slide has finished, which keeps a second turn from
    /// starting midway.
    /// </summary>
    private static bool CanTurn => !TScreen.WantExit && PageLerpValue <= 0;

    /// <summary>
    /// Takes the first half step, to an odd state. OnTurn comes last, so it already sees the new
    /// state, direction and line.
    /// </summary>
    private static void Turn(OptionState to, bool right)
    {
        TScreen.PlayPageSound();
        currentOptionState = to;
        // Just above 0: enough to mark the slide as running for CanTurn, too little to be seen.
        PageLerpValue = 0.001f;
        IsPageMovingRight = right;
        selectedLine = 0;
        RestartPulse();
        TScreen.FadeMusicOut();
        TScreen.OnTurn(right);
    }

    /// <summary>
    /// Moves pages lower and lower + 1 together, at 2 per second, so a turn takes half a second.
    /// Capping at 1 puts both exactly on their end positions, even after a long frame. Then the
    /// state takes its second step: from 1 to 2 when moving right, from 1 to 0 when moving left.
    /// </summary>
    private static void Slide(int lower, float tf)
    {
        PageLerpValue = MathF.Min(1, PageLerpValue + 2 * tf);
        float t = PageLerpValue;
        statePositions[lower] = IsPageMovingRight
            ? Vector3.Lerp(pageOnScreenPosition, pageOffScreenLeftPosition, t)
            : Vector3.Lerp(pageOffScreenLeftPosition, pageOnScreenPosition, t);
        statePositions[lower + 1] = IsPageMovingRight
            ? Vector3.Lerp(pageOffScreenRightPosition, pageOnScreenPosition, t)
            : Vector3.Lerp(pageOnScreenPosition, pageOffScreenRightPosition, t);
        if (t < 1) return;
        currentOptionState += IsPageMovingRight ? 1 : -1;
        PageLerpValue = 0;
    }

    /// <summary>Held keys keep turning; a held left key finally leaves.</summary>
    public static void DoPageChangeButtonInput(uint joy)
    {
        if (TScreen.WantExit || IsSliding) return;
        // Unlike the other inputs, turning adds nothing to JoyRebond, so a key still held when the
        // slide ends turns again.
        if ((joy & (TheJoyScript.JOY_RIGHT | TheJoyScript.JOY_R)) != 0 && ButtonRightEnable) TScreen.TurnRight();
        if ((joy & (TheJoyScript.JOY_LEFT | TheJoyScript.JOY_L)) == 0 || !ButtonLeftEnable) return;
        if (currentOptionState == OptionState.Sound) TScreen.LeaveByKey();
        else TScreen.TurnLeft();
    }

    // ---------- the selected line ----------

    private static void RestartPulse()
    {
        lineFadeColor = Color.White;
        lineFadeColorIncrement = -1;
    }

    /// <summary>
    /// Brightness swings between 1 and 0.5, half a second each way. The clamp matters: 0.51 with a
    /// step of 0.02 would give 0.49, and a shorter next step could leave it below 0.5 and flip the
    /// direction again.
    /// </summary>
    private static void PulseLine(float tf)
    {
        float v = lineFadeColor.R + lineFadeColorIncrement * tf;
        if (v is >= 1 or <= 0.5f)
        {
            v = Math.Clamp(v, 0.5f, 1);
            lineFadeColorIncrement = -lineFadeColorIncrement;
        }
        lineFadeColor = new Color(v, v, v);
    }

    /// <summary>Both volumes can be heard while they are changed.</summary>
    /// <returns>False if another line was selected.</returns>
    public static bool CheckInputSoundPage(uint joy)
    {
        // The volume is handled before the selection, so a press of A together with down still
        // changes the line being left.
        if (selectedLine == 0) TScreen.MusicVolume = CheckInputProgressBar(joy, TScreen.MusicVolume);
        if (selectedLine == 1) TScreen.SfxVolume = CheckInputProgressBar(joy, TScreen.SfxVolume);
        int before = selectedLine;
        if ((joy & TheJoyScript.JOY_DOWN) != 0 && selectedLine != 1)
        {
            selectedLine = 1;
            TScreen.JoyRebond |= TheJoyScript.JOY_DOWN;
        }
        if ((joy & TheJoyScript.JOY_UP) != 0 && selectedLine != 0)
        {
            selectedLine = 0;
            TScreen.JoyRebond |= TheJoyScript.JOY_UP;
        }
        // Lets the preview of the new line start in this same frame instead of after the rest of
        // the last sound.
        if (selectedLine != before) timeReplay = 0;
        if (!TScreen.WantExit) Preview();
        return selectedLine == before;
    }

    /// <summary>
    /// On the music line, the game starts or updates the music. On the effects line, music is faded
    /// out and the sound repeats: its length becomes the wait until the next one.
    /// </summary>
    private static void Preview()
    {
        if (selectedLine == 0)
        {
            TScreen.PreviewMusic(mayStart: timeReplay <= 0);
            return;
        }
        if (TScreen.IsPreviewPlaying) TScreen.FadeMusicOut();
        if (timeReplay <= 0) timeReplay = TScreen.PreviewSound();
    }

    /// <summary>
    /// A and B do the same here; both pressed together still switch once, and both are put into
    /// JoyRebond.
    /// </summary>
    public static void CheckInputGameOptionsPage(uint joy)
    {
        const uint buttons = TheJoyScript.JOY_A | TheJoyScript.JOY_B;
        if ((joy & buttons) == 0) return;
        TScreen.ToggleAxis();
        TScreen.PlayConfirm();
        TScreen.JoyRebond |= buttons;
    }

    /// <summary>
    /// Only A switches here; B is ignored.
    /// </summary>
    public static void CheckInputMiscPage(uint joy)
    {
        if ((joy & TheJoyScript.JOY_A) == 0) return;
        TScreen.ToggleGraphicMode();
        TScreen.PlayConfirm();
        TScreen.JoyRebond |= TheJoyScript.JOY_A;
    }

    /// <summary>A raises the value by a twentieth, B lowers it.</summary>
    public static float CheckInputProgressBar(uint joy, float defVal)
    {
        // With both pressed, the two steps cancel out. At the ends the value is held: 0.98 plus
        // 0.05 gives 1. Without a key, the value comes back as it was, unclamped.
        const uint buttons = TheJoyScript.JOY_A | TheJoyScript.JOY_B;
        if ((joy & buttons) == 0) return defVal;
        TScreen.JoyRebond |= buttons;
        if ((joy & TheJoyScript.JOY_B) != 0) defVal -= 0.05f;
        if ((joy & TheJoyScript.JOY_A) != 0) defVal += 0.05f;
        return Math.Clamp(defVal, 0, 1);
    }

    // ---------- drawing ----------

    private static void DrawPage(int page, bool withSelectedLine)
    {
        var at = statePositions[page];
        switch (page)
        {
            case 0:
                DrawSoundPage(at, withSelectedLine);
                break;
            case 1:
                DrawGameOptionsPage(at, withSelectedLine);
                break;
            case 2:
                DrawMiscPage(at, withSelectedLine);
                break;
        }
    }

    /// <summary>
    /// The bars lie under the sliders of OptionButtons: the fill runs from 505 to 1095 and from 259
    /// to 295, whose middle is 800, 277. Moving one means moving the other.
    /// </summary>
    public static void DrawSoundPage(Vector3 atPosition, bool withSelectedLine)
    {
        bool isMusic = withSelectedLine && selectedLine == 0, isSfx = withSelectedLine && selectedLine == 1;
        DrawWord(atPosition, 640, 60, OptionSprites.SoundHeaderEN, Color.White);
        DrawSpriteBoxWrapped(atPosition, 250, 300, isMusic, 275, OptionSprites.MusicVolumeEN);
        DrawSpriteBoxWrapped(atPosition, 265, 500, isSfx, 250, OptionSprites.SFXVolumeEN);
        DrawProgressBar(atPosition, 500, 254, isMusic, TScreen.MusicVolume);
        DrawProgressBar(atPosition, 500, 454, isSfx, TScreen.SfxVolume);
    }

    public static void DrawGameOptionsPage(Vector3 atPosition, bool withSelectedLine)
    {
        bool isSelected = withSelectedLine && selectedLine == 0;
        DrawWord(atPosition, 640, 60, OptionSprites.GameOptionsHeaderEN, Color.White);
        DrawSpriteBoxWrapped(atPosition, 275, 425, isSelected, 275, OptionSprites.InvertYAxisEN);
        DrawWord(atPosition, 900, 405, TScreen.IsAxisInverted ? OptionSprites.OnEN : OptionSprites.OffEN, ColorOf(isSelected));
    }

    public static void DrawMiscPage(Vector3 atPosition, bool withSelectedLine)
    {
        bool isSelected = withSelectedLine && selectedLine == 0;
        DrawWord(atPosition, 640, 60, OptionSprites.MiscHeaderEN, Color.White);
        DrawSpriteBoxWrapped(atPosition, 350, 425, isSelected, 275, OptionSprites.ScreenResolutionEN);
        // Mode 0 gives FullEN and mode 1 MiddleEN; other modes would pick a sprite that is not
        // meant here.
        DrawWord(atPosition, 900, 409, OptionSprites.FullEN + TScreen.GraphicMode, ColorOf(isSelected));
    }

    /// <summary>
    /// The selected line takes the pulse, the others a steady grey.
    /// </summary>
    private static Color ColorOf(bool withSelectedLine) => withSelectedLine ? lineFadeColor : UnselectedLineColor;

    private static void DrawWord(Vector3 page, float x, float y, OptionSprites word, Color color)
    {
        Sprite!.renderParamsIdx = WordList;
        Sprite.Insert2DSprite(page + new Vector3(x, y, 0), color, (int)word);
    }

    /// <summary>A label; the selected one stands on a red band that reaches <paramref name="width"/> to both sides.</summary>
    private static void DrawSpriteBoxWrapped(Vector3 page, float x, float y, bool withSelectedLine, float width, OptionSprites label)
    {
        // The row spans y - 75 to y + 23 and the red band y - 61 to y + 9, so both share the
        // middle y - 26.
        PageDrawing.DrawRow(
            Sprite!, ShadeList, page.X, page.Y + y - 75, 1280, 98, new Color(0.5f, 0.68f, 1, 0.9f) * ColorOf(withSelectedLine), 1);
        if (withSelectedLine)
        {
            Sprite!.renderParamsIdx = ShadeList;
            PageDrawing.DrawCursor(Sprite, page.X + x, page.Y + y - 61, width, 70, new Color(1, 0, 0) * lineFadeColor);
        }
        DrawWord(page, x, y, label, withSelectedLine ? Color.White : UnselectedLineColor);
    }

    /// <summary>
    /// The frame is 600 wide and leaves 5 at each side of the fill, hence 590. A share of 0.5 fills
    /// 295 pixels. The fill runs from red to a yellow as bright as the share, so a low volume ends
    /// dark and a full one in pure yellow.
    /// </summary>
    public static void DrawProgressBar(Vector3 page, float x, float y, bool withSelectedLine, float perc)
    {
        const float room = 590;
        var shade = withSelectedLine ? Color.White : UnselectedLineColor;
        // Box reads page when called, so this shift must come before the first box.
        page += new Vector3(x, y, 0);
        Box(ShadeList, 3, 600, 46, Color.Black);
        Box(FrameList, 0, 600, 46, new Color(0.627451f, 0.627451f, 0.627451f));
        Box(WellList, 5, room, 36, Color.Black);
        // At zero, only the empty well remains.
        if (perc <= 0) return;
        var line = ColorOf(withSelectedLine);
        var from = new Color(1, 0, 0) * line;
        var to = new Color(perc, perc, 0) * line;
        Sprite!.renderParamsIdx = FillList;
        PageDrawing.insert_boxg(Sprite, page.X + 5, page.Y + 5, perc * room, 36, from, to, to, from);

        void Box(int list, float inset, float width, float height, Color color)
        {
            Sprite!.renderParamsIdx = list;
            Sprite.Insert2DBox(page.X + inset, page.Y + inset, page.Z, width, height, color * shade);
        }
    }
}
