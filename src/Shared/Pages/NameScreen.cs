using System.Numerics;
using Tarvik.Engine;
using static Tarvik.SpriteRenderer;

namespace Tarvik;

public interface INameScreen : IScreen
{
    static abstract int Rows { get; }

    static abstract long ScoreAt(int row);

    /// <summary>The score to be entered.</summary>
    static abstract long Score { get; }

    /// <summary>The template of the letters.</summary>
    static virtual string Wheel => "Font3DPrefab";

    static abstract Camera Eye { get; }

    static abstract Light Sun { get; }

    /// <summary>Sets the scene up and gives the page's renderer; none if there is no name to enter.</summary>
    static abstract SpriteRenderer? Begin(bool hasName);

    static virtual void DrawBackdrop(float tf)
    {
    }

    static abstract AudioClip KeySound { get; }

    static abstract AudioClip EndSound { get; }

    /// <summary>Takes the table from its file: another window may have entered somebody.</summary>
    static abstract void ReadTable();

    /// <summary>Enters the player at a row, moves those below down by one, and saves the table.</summary>
    static abstract void Enter(int row, ReadOnlySpan<byte> name);

    static abstract void StopHints();

    static abstract void End(SpriteRenderer? renderer);
}

/// <summary>The letters of the wheel, in its order; its parts are called like them.</summary>
public abstract class NameScreen
{
    public enum FontWheelLetters
    {
        FontA, FontB, FontC, FontD, FontE, FontF, FontG, FontH, FontI, FontJ, FontK, FontL, FontM,
        FontN, FontO, FontP, FontQ, FontR, FontS, FontT, FontU, FontV, FontW, FontX, FontY, FontZ,
        Font0, Font1, Font2, Font3, Font4, Font5, Font6, Font7, Font8, Font9,
        SPC, DEL, END,
    }

    /// <summary>What is stored for a letter.</summary>
    protected static byte CodeOf(FontWheelLetters letter) => letter switch
    {
        <= FontWheelLetters.FontZ => (byte)('A' + (int)letter),
        <= FontWheelLetters.Font9 => (byte)('0' + (letter - FontWheelLetters.Font0)),
        _ => (byte)' ',
    };
}

/// <summary>
/// A player who made it into the table spells a name of six letters on a wheel that turns under the name. Others see nothing of
/// this page.
/// </summary>
public abstract class NameScreen<TScreen> : NameScreen where TScreen : INameScreen
{
    private const int Letters = 39;
    private const int NameLength = 6;
    private const float LetterAngle = 360f / Letters;

    /// <summary>The name stands close to a narrow lens.</summary>
    private const float Lens = 41;

    /// <summary>Steps that an arrow is held before it repeats.</summary>
    private const int RepeatAfter = 30;

    /// <summary>The part of a letter that keeps its own colour.</summary>
    private const string LetterFrame = "frame";

    private static readonly Color SunColor = new(0.3f, 0.3f, 0.3f);

    /// <summary>Letters of light in the dark: cold light from above on the left, and steel that mirrors a pale horizon.</summary>
    private static readonly Look LettersOfLight = new()
    {
        Sun = new(-0.62f, 0.60f, -0.50f),
        SunColor = new(1.5f, 1.75f, 2.1f),
        AmbientUp = new(0.16f, 0.20f, 0.30f),
        AmbientDown = new(0.04f, 0.06f, 0.12f),
        Rim = new(0.20f, 0.45f, 0.9f),
        Horizon = new(0.30f, 0.42f, 0.62f),
        Middle = new(0.10f, 0.15f, 0.26f),
        Zenith = new(0.02f, 0.03f, 0.06f),
        Glow = new(0.9f, 0.45f, 0.18f),
        GlowDirection = new(0.8f, 0.1f, -0.6f),
        Ground = new(0.01f, 0.02f, 0.05f),
        UsualSun = SunColor,
        UsualAmbient = new(0.35f, 0.35f, 0.4f),
    };

    private static readonly Vector3 WheelPlace = new(0, 0, 96.5f);
    private static readonly Vector3 BarScale = new(5, 0.1f, 1);
    private static readonly Vector3 BarFramePlace = new(0, -3.7f, 0);
    private static readonly Vector3 BarFrameScale = new(1.05f, 2.2f, 0.7f);
    private static readonly Color BarFrameColor = new(0.2f, 0.27f, 0.36f);
    private static readonly Vector3 headerSpritePosition = new(640, 80, 0);
    private static readonly Quaternion topCharactersMinRotation = Maths.Euler(0, 180, 0);
    private static readonly Quaternion topCharactersMaxRotation = Maths.Euler(0, 170, 0);
    private static readonly Color currentLetterFadeToColor = new(0.8f, 0.8f, 0.8f);
    private static readonly Color StoredColor = new(1, 0.92156863f, 0.015686275f);

    private const int WordList = 0;
    private const int EdgeList = 5;

    protected static readonly RenderingParameters[] PageLists =
    [
        new(Blending.Alpha, 3997, true), new(Blending.Alpha, 3998, true), new(Blending.Alpha, 3999, true), new(Blending.Alpha, 4000, true),
        new(Blending.NoTextureAlpha, 4001, true), new(Blending.NoTextureAlpha, 3996, true),
    ];

    /// <summary>The score entered the table.</summary>
    public static bool HeroMadeScore;

    /// <summary>The new entry's row, or -1.</summary>
    public static int HeroMadeThisPosition;

    /// <summary>The row that holds the score already, while its name is to come; -1 for none.</summary>
    private static int scoreAhead = -1;

    private static SpriteRenderer? Sprite;

    /// <summary>Light and lens as they were before the page.</summary>
    private static (Color Color, Quaternion Turn, float Lens) preScene;
    private static SceneObject? TheWheel;
    private static readonly MeshRenderer[] symbols = new MeshRenderer[Letters];
    private static readonly MeshRenderer?[] slots = new MeshRenderer?[NameLength];
    private static readonly byte[] endedLetters = new byte[NameLength];

    /// <summary>How many letters are stored: the slot at this place blinks.</summary>
    public static int currentEditingIndex { get; private set; }

    /// <summary>Where the wheel turns to; may lie a whole turn further.</summary>
    private static int moveToLetter;

    /// <summary>The letter in front.</summary>
    private static FontWheelLetters currLetter;
    private static MeshRenderer? highlighted;
    private static Color currentLetterColor;

    // Three things swing between 0 and 1: the letter in front, the slot to be filled, the letters that stand.
    private static Swing letterPulse;
    private static Swing slotPulse;
    private static Swing sway;

    private static int rightPressedRepeatCount;
    private static int leftPressedRepeatCount;
    private static bool confirmWasPressed;

    private record struct Swing(float Value, float Increment)
    {
        public void Step(float tf)
        {
            Value += tf * Increment;
            if (Value >= 1 || (Value <= 0 && Increment < 0)) Increment = -Increment;
            Value = Math.Clamp(Value, 0, 1);
        }
    }

    public static void init()
    {
        CheckHeroMadeScore();
        VirtualControllerManager.AllowPlayerControl(false);
        Sprite = TScreen.Begin(HeroMadeScore);
        var (sun, eye) = (TScreen.Sun, TScreen.Eye);
        preScene = (sun.Color, sun.Object.Rotation, eye.FieldOfView);
        if (!HeroMadeScore) return;

        eye.FieldOfView = Lens;
        sun.Object.Rotation = Maths.Euler(0, 70, 0);
        sun.Color = SunColor;
        RenderSettings.Look = LettersOfLight;

        TheWheel = Templates.Instantiate(TScreen.Wheel, WheelPlace)!;
        for (int k = 0; k < Letters; k++)
        {
            var letter = TheWheel.Find(((FontWheelLetters)k).ToString())!;
            float angle = (LetterAngle * k - 90) * Maths.DegreesToRadians;
            var place = new Vector3(40 * MathF.Cos(angle), -5, 40 * MathF.Sin(angle));
            letter.LocalPosition = place;
            letter.LocalRotation = Maths.LookRotation(place);
            symbols[k] = letter.GetComponentInChildren<MeshRenderer>()!;
            Paint(symbols[k], (FontWheelLetters)k switch
            {
                FontWheelLetters.DEL => new Color(0.6f, 0, 0),
                FontWheelLetters.END => new Color(0, 0.6f, 0),
                _ => new Color(0, 0, 0.6f),
            });
        }
        for (int i = 0; i < NameLength; i++) SetSlot(i, FontWheelLetters.SPC, Color.Black);
        endedLetters.AsSpan().Fill((byte)' ');
        slotPulse = new Swing(0, -1);
        sway = default;

        // The wheel arrives with a turn.
        currLetter = FontWheelLetters.FontU;
        TheWheel.Rotation = Maths.Euler(0, LetterAngle * (int)currLetter, 0);
        moveToLetter = 0;
        highlighted = null;
        currentEditingIndex = 0;
        rightPressedRepeatCount = leftPressedRepeatCount = -1;
        confirmWasPressed = false;
    }

    public static void update(float tf)
    {
        uint fresh = TScreen.runjoy();
        if (!HeroMadeScore)
        {
            if (Screen<TScreen>.Leave()) TScreen.StopHints();
            return;
        }
        TScreen.DrawBackdrop(tf);
        TheWheel!.Rotation = Quaternion.Slerp(TheWheel.Rotation, Maths.Euler(0, getAngleForCurrentLetter(), 0), 0.1f);
        TheWheel.LocalScale = new Vector3(1.1f);
        SetClosestCharacterToCurrentRotationALT();
        letterPulse.Step(tf);
        if (highlighted != null) Paint(highlighted, Color.Lerp(currentLetterColor, currentLetterFadeToColor, letterPulse.Value));
        if (currentEditingIndex < NameLength)
        {
            sway.Step(tf);
            slotPulse.Step(tf);
            var turn = Quaternion.Slerp(topCharactersMinRotation, topCharactersMaxRotation, sway.Value);
            for (int i = 0; i < currentEditingIndex; i++) slots[i]!.Object.Rotation = turn;
            Paint(slots[currentEditingIndex]!, Color.Lerp(Color.White, Color.Black, slotPulse.Value));
        }
        TestTouchInput(fresh);
        Sprite!.renderParamsIdx = WordList;
        Sprite.Insert2DSprite(headerSpritePosition, (int)EnumSprite.SPR.SPR_LEAD_entername);
        PageDrawing.ShadeEdges(Sprite, EdgeList);
    }

    public static void OnNavigateLetter(bool selectNext)
    {
        TheJoyScript.ForceHorizontalButton(selectNext);
        update(TScreen.FrameTime);
        TScreen.DropDrawn();
    }

    public static void OnSelectLetter()
    {
        TheJoyScript.ForcePressA();
        update(TScreen.FrameTime);
        TScreen.DropDrawn();
    }

    /// <summary>A game is over: its score counts from now on, whatever happens before the player has spelled a name.</summary>
    public static void EnterAhead()
    {
        if (scoreAhead < 0) TScreen.ReadTable();
        CheckHeroMadeScore();
        endedLetters.AsSpan().Fill((byte)' ');
        if (!HeroMadeScore) return;
        TScreen.Enter(HeroMadeThisPosition, endedLetters);
        scoreAhead = HeroMadeThisPosition;
    }

    /// <summary>The table has been read anew, or another game begins.</summary>
    public static void ForgetScoreAhead() => scoreAhead = -1;

    /// <summary>A player who leaves this page is known by the letters that are there.</summary>
    public static void EnterOnLeaving()
    {
        if (HeroMadeScore) TScreen.Enter(HeroMadeThisPosition, endedLetters);
    }

    public static void free()
    {
        TheWheel?.DestroyAtOnce();
        TheWheel = null;
        foreach (var slot in slots) slot?.Object.DestroyAtOnce();
        Array.Clear(slots);
        Array.Clear(symbols);
        highlighted = null;
        (TScreen.Sun.Color, TScreen.Sun.Object.Rotation, TScreen.Eye.FieldOfView) = preScene;
        TScreen.End(Sprite);
        Sprite = null;
    }

    /// <summary>
    /// Makes room in a table: the rows between move, and the last one's object is used again, or that of the row that was entered
    /// ahead.
    /// </summary>
    protected static TRow MakeRoom<TRow>(TRow[] table, int row)
    {
        int free = scoreAhead >= 0 ? scoreAhead : table.Length - 1;
        scoreAhead = -1;
        var entry = table[free];
        if (free >= row) Array.Copy(table, row, table, row + 1, free - row);
        else Array.Copy(table, free + 1, table, free, row - free);
        return table[row] = entry;
    }

    /// <summary>The player stands above the first row that is no better, as if the one that was entered ahead weren't there.</summary>
    public static void CheckHeroMadeScore()
    {
        int row = TScreen.Rows;
        while (row > 0 && (row - 1 == scoreAhead || TScreen.ScoreAt(row - 1) <= TScreen.Score)) row--;
        // The rows between will move up into its place.
        if (scoreAhead >= 0 && row > scoreAhead) row--;
        HeroMadeScore = row < TScreen.Rows;
        HeroMadeThisPosition = HeroMadeScore ? row : -1;
    }

    /// <summary>Where the wheel turns to, in degrees.</summary>
    public static float getAngleForCurrentLetter() => LetterAngle * moveToLetter;

    public static void SetClosestCharacterToCurrentRotationALT()
    {
        // A letter counts a little before it has come to the very front.
        float angle = Maths.Turn(Maths.ToEuler(TheWheel!.Rotation).Y + 0.75f);
        SetCurrentFontLetter((FontWheelLetters)Math.Clamp((int)MathF.Ceiling(angle / LetterAngle - 0.5f), 0, Letters - 1));
    }

    public static void SetCurrentFontLetter(FontWheelLetters letter)
    {
        if (letter == currLetter) return;
        if (highlighted != null) Paint(highlighted, currentLetterColor);
        currLetter = letter;
        highlighted = symbols[(int)letter];
        currentLetterColor = highlighted.Materials[0].Color;
        letterPulse = new Swing(1, -1);
    }

    public static void TestTouchInput(uint joy)
    {
        bool goesRight = Repeats((joy & TheJoyScript.JOY_RIGHT) != 0, ref rightPressedRepeatCount);
        bool goesLeft = Repeats((joy & TheJoyScript.JOY_LEFT) != 0, ref leftPressedRepeatCount);
        bool isConfirmed = (joy & TheJoyScript.JOY_A) != 0;
        if (goesRight) moveToLetter = currLetter == FontWheelLetters.END ? 0 : moveToLetter + 1;
        if (goesLeft) moveToLetter = currLetter == FontWheelLetters.FontA ? Letters - 1 : moveToLetter - 1;
        if (isConfirmed && !confirmWasPressed) Confirm();
        confirmWasPressed = isConfirmed;
    }

    /// <param name="count">Steps that the button has been held, or -1.</param>
    private static bool Repeats(bool isHeld, ref int count)
    {
        count = isHeld ? count + 1 : -1;
        return count is 0 or >= RepeatAfter;
    }

    private static void Confirm()
    {
        if (currLetter == FontWheelLetters.END)
        {
            EndSceneSuccessful();
            return;
        }
        if (currLetter == FontWheelLetters.DEL)
        {
            DeleteLetterFromStream();
        }
        else if (AddLetterToStream(currLetter))
        {
            EndSceneSuccessful();
            return;
        }
        TScreen.PlayExtra2D(0, TScreen.KeySound, 0.5f, 1);
    }

    /// <returns>Whether the name is full.</returns>
    public static bool AddLetterToStream(FontWheelLetters letter)
    {
        if (currentEditingIndex == NameLength) return true;
        endedLetters[currentEditingIndex] = CodeOf(letter);
        SetSlot(currentEditingIndex, letter, StoredColor);
        slotPulse = new Swing(0, -1);
        if (sway.Increment == 0) sway = new Swing(0, 0.5f);
        return ++currentEditingIndex == NameLength;
    }

    public static void DeleteLetterFromStream()
    {
        if (currentEditingIndex is 0 or NameLength) return;
        Paint(slots[currentEditingIndex]!, Color.Black);
        currentEditingIndex--;
        SetSlot(currentEditingIndex, FontWheelLetters.SPC, Color.Black);
        endedLetters[currentEditingIndex] = (byte)' ';
        slotPulse = new Swing(0, -1);
    }

    public static void EndSceneSuccessful()
    {
        if (!Screen<TScreen>.Leave()) return;
        TScreen.PlayExtra2D(0, TScreen.EndSound, 0.5f, 1);
        TScreen.Enter(HeroMadeThisPosition, endedLetters);
        TScreen.StopHints();
    }

    /// <summary>Puts a copy of a letter into the name; a space is a bar, an I laid flat.</summary>
    private static void SetSlot(int i, FontWheelLetters letter, Color color)
    {
        slots[i]?.Object.DestroyAtOnce();
        bool isBar = letter == FontWheelLetters.SPC;
        var original = symbols[(int)(isBar ? FontWheelLetters.FontI : letter)];
        var slot = new SceneObject("slot")
        {
            LocalPosition = new Vector3(-20 + 8 * i, 4.5f, 50),
            LocalRotation = topCharactersMinRotation,
            LocalScale = isBar ? BarScale : Vector3.One,
        };
        slots[i] = Copy(original, slot);
        Paint(slots[i]!, color);
        var frame = new SceneObject(LetterFrame, slot);
        if (isBar)
        {
            // Shows where letters can still go.
            (frame.LocalPosition, frame.LocalScale) = (BarFramePlace, BarFrameScale);
            Paint(Copy(original, frame), BarFrameColor);
        }
        else if (original.Object.Find(LetterFrame)?.GetComponent<MeshRenderer>() is { } steel)
        {
            Copy(steel, frame);
        }
    }

    private static MeshRenderer Copy(MeshRenderer original, SceneObject onto)
    {
        onto.Layer = original.Object.Layer;
        return onto.AddComponent(
            new MeshRenderer(original.Mesh) { SharedMaterials = original.SharedMaterials, SunFactor = original.SunFactor });
    }

    private static void Paint(MeshRenderer letter, Color color)
    {
        foreach (var material in letter.Materials) material.Color = color;
    }
}
