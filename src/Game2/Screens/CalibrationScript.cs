/*
 * Offers to calibrate the device's tilt, and turns a phone sprite by the reading from
 * TheJoyScript. init_calibration opens the backdrop and the sprite layers, update_calibration then
 * runs once a frame, and free_calibration takes both down. A frame eases the shown tilt, draws the
 * page and reads the buttons last, so a choice shows on the next frame. The drawing methods are
 * handed position and colours, but still need the Sprite that init_calibration made and the state
 * it set.
 */
using System.Numerics;
using Tarvik.Engine;
using static Tarvik.GameController;
using static Tarvik.SpriteRenderer.Blending;

namespace Tarvik;

/// <summary>Asks how the player holds the device, and shows how far it is tilted meanwhile.</summary>
public static class CalibrationScript
{
    private const int WordList = 0;
    private const int BoxList = 5;
    /// <summary>
    /// Reloaded on every running frame and lowered at once to 44, so after a calibration the
    /// finished message is drawn for 43 updates, with counts from 43 down to 1.
    /// </summary>
    private const int FinishedFrames = 45;

    /// <summary>English; the Japanese words follow at a fixed distance.</summary>
    public enum CalibrateSprites
    {
        CalibrateNowEN = 111,
        CalibrateInProgressEN = 112,
        CalibrateFinishedEN = 113,
        CalibrateNowJA = 115,
        CalibrateInProgressJA = 116,
        CalibrateFinishedJA = 117,
        CalibrateHalfCircle = 118,
        CalibratePhone = 119,
        YesEN = 189,
        NoEN = 190,
        YesJA = 205,
        NoJA = 206,
    }

    /// <summary>
    /// 115 - 111 = 4, multiplied by DataOption.Language: 0 keeps the English sprite, 1 moves 112 to
    /// 116. The three words must keep this one distance.
    /// </summary>
    private const int JapaneseTexts = CalibrateSprites.CalibrateNowJA - CalibrateSprites.CalibrateNowEN;
    /// <summary>
    /// The answers lie further apart than the words, 205 - 189 = 16, so they need a distance of
    /// their own.
    /// </summary>
    private const int JapaneseAnswers = CalibrateSprites.YesJA - CalibrateSprites.YesEN;

    private static readonly Vector3 scaleJapaneseSprites = new(0.75f, 0.75f, 1);
    private static readonly Vector3 CalibratePageCenter = new(0, 0, 1);
    private static readonly Vector3 YesPlace = new(175, 700, 0);
    private static readonly Vector3 NoPlace = new(1100, 700, 0);
    private static readonly Vector3 Large = new(1.2f, 1.2f, 1);
    private static readonly Color UnselectedLineColor = new(0.5f, 0.5f, 0.5f);

    private static SpriteRendererOstrel? Sprite;
    private static Vector3 showingCalibrationDirection;
    private static Color lineFadeColor;
    private static float lineFadeColorIncrement;
    private static int drawFinishedFrameCount;

    /// <summary>0 calibrates, 1 leaves.</summary>
    public static int selectedLine;

    private static Vector3 WordScale => DataOption.Language == 1 ? scaleJapaneseSprites : Vector3.One;

    public static void init_calibration()
    {
        Tarvik2Screen.Begin(50);
        VblCounterFloat = 0;
        MenuBackdrop.Open(hasPlanets: false);
        Sprite = Tarvik2Screen.Add(
            256, new(Alpha, 3996, true), new(Alpha, 3997, true), new(Alpha, 3998, true), new(Alpha, 3999, true), new(NoTextureAlpha, 4000, true),
            new(NoTextureAlpha, 3995, true), new(NoTextureAlpha, 3996, true), new(NoTextureAlpha, 3997, true), new(Alpha, 4003, true), new(Alpha, 4004, true));
        Sprite.AddStatAtlas(Tarvik2Screen.Atlases);
        Sprite.AddOptionAtlas(Tarvik2Screen.Atlases);
        PreInstallSpriteOverlay(1000);
        selectedLine = drawFinishedFrameCount = 0;
        lineFadeColor = Color.White;
        lineFadeColorIncrement = -1;
        // Starts at the present tilt, so the phone does not swing over from where an earlier visit
        // left it.
        showingCalibrationDirection = TheJoyScript.AnalogDir;
    }

    public static void update_calibration()
    {
        float tf = DeltaTimeFloat;
        uint held = runjoy();
        // Closes a share tf of the gap, 2% at tf 0.02; the clamp keeps a long frame from
        // overshooting the reading.
        showingCalibrationDirection += Math.Clamp(tf, 0, 1) * (TheJoyScript.AnalogDir - showingCalibrationDirection);
        MenuBackdrop.Step(tf);
        PageDrawing.ShadeEdges(Sprite!, BoxList);
        // Sampled once, before the input, so that count, drawing and input agree within a frame
        // even when Choose starts a calibration.
        bool isRunning = TheJoyScript.CalibrationFrameCpt != 0;
        drawFinishedFrameCount = Math.Max(0, (isRunning ? FinishedFrames : drawFinishedFrameCount) - 1);
        DrawCalibrationPage(isRunning, CalibratePageCenter, lineFadeColor, UnselectedLineColor);
        if (isRunning)
        {
            // Held at white while calibrating, so the pulse starts afresh once that ends.
            lineFadeColor = Color.White;
            lineFadeColorIncrement = -1;
        }
        else
        {
            if (!CheckInputCalibrationPage(held, ref JoyRebond)) PlayExtra2D(0, GCO.SOUND_button, 0.5f, 1);
            PulseLine(tf);
        }
    }

    public static void free_calibration()
    {
        MenuBackdrop.Close();
        StopMusicNow();
        PreInstallSpriteOverlay(-1);
        StopAllSFX();
        Tarvik2Screen.End(Sprite);
        Sprite = null;
    }

    public static void DrawCalibrationPage(bool calibrationRunning, Vector3 atPosition, Color selectedLineColor, Color unselectedLineColor)
    {
        var grey = new Color(0.5f, 0.5f, 0.5f);
        Sprite!.renderParamsIdx = WordList;
        Sprite.Insert2DSprite(atPosition + new Vector3(640, 60, 0), WordScale, Color.White, Text(CalibrateSprites.CalibrateNowEN));
        // The tilt's Z is scaled to an angle: 0.5 turns the phone by 45.
        Sprite.Insert2DSprite(
            atPosition + new Vector3(690, 375, 0), Large, grey, showingCalibrationDirection.Z * 90, (int)CalibrateSprites.CalibratePhone);
        Sprite.Insert2DSprite(atPosition + new Vector3(495, 375, 0), Large, grey, (int)CalibrateSprites.CalibrateHalfCircle);
        var message = atPosition + new Vector3(640, 620, 0);
        if (calibrationRunning)
        {
            // Blinks in blocks of ten counts: 5 gives 0 and shows, 15 gives 1 and hides, 25 gives
            // 2 and shows.
            if (TheJoyScript.CalibrationFrameCpt / 10 % 2 == 0)
                Sprite.Insert2DSprite(message, Large, new Color(1, 0, 0), Text(CalibrateSprites.CalibrateInProgressEN));
        }
        else if (drawFinishedFrameCount > 0)
        {
            Sprite.Insert2DSprite(message, Large, new Color(0, 1, 0), Text(CalibrateSprites.CalibrateFinishedEN));
        }
        else
        {
            // Yes and no are neighbours in both languages, 189 and 190 or 205 and 206, so yes + 1
            // below finds the no.
            int yes = (int)CalibrateSprites.YesEN + JapaneseAnswers * DataOption.Language;
            DrawSpriteBoxWrapped(selectedLine == 0, yes, atPosition + YesPlace, selectedLineColor, unselectedLineColor, 150);
            DrawSpriteBoxWrapped(selectedLine == 1, yes + 1, atPosition + NoPlace, selectedLineColor, unselectedLineColor, 150);
        }
    }

    /// <summary>An answer; the selected one lies on a band that fades out to both sides.</summary>
    public static void DrawSpriteBoxWrapped(
        bool withSelectedLine, int sprId, Vector3 atPosition, Color selectedLineColor, Color unselectedLineColor, float width)
    {
        if (withSelectedLine)
        {
            Sprite!.renderParamsIdx = BoxList;
            // Takes just red and alpha from the colour, so the white pulse becomes a red one.
            // Starting 35 above with a height of 70 centres the band on the word.
            PageDrawing.DrawCursor(
                Sprite, atPosition.X, atPosition.Y - 35, width, 70, new Color(selectedLineColor.R, 0, 0, selectedLineColor.A));
        }
        Sprite!.renderParamsIdx = WordList;
        Sprite.Insert2DSprite(atPosition, WordScale, withSelectedLine ? Color.White : unselectedLineColor, sprId);
    }

    /// <returns>False when another line was selected.</returns>
    public static bool CheckInputCalibrationPage(uint Joy, ref uint rebound)
    {
        // Compared at the end, so pressing towards the line already selected returns true and the
        // caller plays no sound.
        int before = selectedLine;
        rebound |= Joy & (TheJoyScript.JOY_LEFT | TheJoyScript.JOY_RIGHT | TheJoyScript.JOY_A);
        if ((Joy & TheJoyScript.JOY_LEFT) != 0) selectedLine = 0;
        if ((Joy & TheJoyScript.JOY_RIGHT) != 0) selectedLine = 1;
        if ((Joy & TheJoyScript.JOY_A) != 0) Choose();
        if (Tarvik2Screen.WantsBack()) Leave();
        return selectedLine == before;
    }

    private static int Text(CalibrateSprites english) => (int)english + JapaneseTexts * DataOption.Language;

    private static void Choose()
    {
        if (selectedLine == 1)
        {
            Leave();
            return;
        }
        PlayExtra2D(0, GCO.SOUND_get_bonus2, 1, 1);
        TheJoyScript.CalibrateStart();
    }

    private static void Leave()
    {
        // When LeavePhase refuses, sound and music are left as they are.
        if (!LeavePhase()) return;
        PlayExtra2D(0, GCO.SOUND_get_bonus2, 1, 1);
        PlayMusic(MUSIC.MUSIC_none, false);
    }

    /// <summary>Between full and half brightness, once a second.</summary>
    private static void PulseLine(float tf)
    {
        // Moves by 1 a second, so half a second down and half a second up. The end reached picks
        // the direction, so the clamped value cannot stick there.
        float light = lineFadeColor.R + lineFadeColorIncrement * tf;
        if (light is >= 1 or <= 0.5f) lineFadeColorIncrement = light >= 1 ? -1 : 1;
        light = Math.Clamp(light, 0.5f, 1);
        lineFadeColor = new Color(light, light, light);
    }
}
