using System.Numerics;
using Tarvik.Engine;

namespace Tarvik;

/// <summary>The one hint bar behind the three scenes' names; each name has a state of its own.</summary>
public abstract class NewHelpBar<TScene> : NewHelpBar where TScene : IHelpBarScene
{
    private const int BarList = 0;
    private const int HintList = 1;
    private const float Height = 22;
    private const float Beyond = 40;
    private const float ButtonLine = 10;
    private const float DirectionLine = 16;
    private const float TextLine = 27;
    private const float TextAfterIcon = 28;
    private const float BeatsPerSecond = 4;
    private const float BeatSize = 0.4f;

    /// <summary>The middle of the bar's upper edge, at the foot of the screen.</summary>
    private static readonly Vector2 Usual = new(SpriteRenderer.PROJECTION_SCREEN_SIZE_WIDTH / 2, 750);

    private static Vector2 place = Usual;

    private static readonly Vector3 IconScale = new(0.35f, 0.35f, 1);
    private static readonly Vector3 TextScale = new(0.65f, 0.65f, 1);

    /// <summary>The band is thin at its ends, and snow and sand are as bright as the letters.</summary>
    private static readonly Vector3 TextShadow = new(1.5f, 1.5f, 0);

    public static List<Help_Item> AllHelp { get; } = new(16);

    public static bool HelpEnabled;

    /// <summary>Opacity of the whole bar.</summary>
    public static float AlphaFade;

    /// <summary>Seconds that are left, where the bar ends by itself.</summary>
    public static float Delay;

    /// <summary>The button to press now: its hint beats.</summary>
    public static BUTTON? Calling;

    private static float beat;

    /// <summary>Room for each item, in pixels.</summary>
    public static float SizeSegment = 128;

    public static void clear() => AllHelp.Clear();

    public static void add(BUTTON button, string help, float ox = 0) => AllHelp.Add(new Help_Item(button, help, ox));

    /// <param name="at">The middle of its upper edge, for pages that need the foot of the screen.</param>
    public static void start(float delay, float size, Vector2? at = null)
    {
        place = at ?? Usual;
        AlphaFade = 0;
        Delay = delay;
        SizeSegment = size;
        HelpEnabled = true;
        if (TScene.Renderer is not { } renderer) return;
        // What the last bar queued in its last step would flash up now.
        if (!renderer.Enabled) renderer.DropQueued();
        renderer.Enabled = true;
    }

    public static void stop()
    {
        clear();
        HelpEnabled = false;
        AlphaFade = 0;
        Delay = 0;
        if (TScene.Renderer is { } renderer) renderer.Enabled = false;
    }

    /// <summary>Pads come and go without a change here: the scene's controller decides whether the bar is drawn.</summary>
    public static void ToggleVisibility(bool isVisible)
    {
    }

    /// <summary>Fades and draws the bar; called once in every step that shows it.</summary>
    public static void update(float tf)
    {
        if (!HelpEnabled) return;
        AlphaFade = MathF.Min(1, AlphaFade + tf);
        if (TScene.EndsByItself)
        {
            Delay -= tf;
            if (Delay < 0)
            {
                stop();
                return;
            }
            if (Delay < 1) AlphaFade = Delay;
        }
        if (TScene.Renderer is not { } renderer) return;
        renderer.ChangeTexture(0, ButtonIcons.Sheet);
        float half = SizeSegment * AllHelp.Count * 0.5f;
        renderer.SetRenderingParametersIndex(BarList);
        insert_boxg(
            place.X - half - Beyond, place.Y, 0, half + Beyond, Height, 0, 0, 0, 0, 0, 0, 0, AlphaFade, 0, 0, 0, AlphaFade, 0, 0, 0, 0);
        insert_boxg(place.X, place.Y, 0, half + Beyond, Height, 0, 0, 0, AlphaFade, 0, 0, 0, 0, 0, 0, 0, 0, 0, 0, 0, AlphaFade);
        renderer.SetRenderingParametersIndex(HintList);
        float x = place.X - half + Beyond;
        beat = (beat + BeatsPerSecond * tf) % 1;
        foreach (var item in AllHelp)
        {
            float y = place.Y + (item.Button < BUTTON.UP ? ButtonLine : DirectionLine);
            bool calls = item.Button == Calling;
            var color = calls ? new Color(1, 0.85f, 0.2f, AlphaFade) : new Color(1, 1, 1, AlphaFade);
            var scale = calls ? IconScale * (1 + BeatSize * (1 - beat)) : IconScale;
            renderer.InsertHelpButton(new Vector3(x + item.Ox, y, 1), scale, new Color(1, 1, 1, AlphaFade), (int)item.Button);
            var text = new Vector3(x + TextAfterIcon + item.Ox, place.Y + TextLine, 1);
            renderer.Insert2DFont32(
                0, text + TextShadow, TextScale, new Color32(new Color(0, 0, 0, AlphaFade)), item.Help, FontStyle.Normal, false);
            renderer.Insert2DFont32(0, text, TextScale, new Color32(color), item.Help, FontStyle.Normal, false);
            x += SizeSegment;
        }
    }

    /// <summary>A box with a colour for each corner, clockwise from the top left.</summary>
    public static void insert_boxg(
        float x, float y, float z, float tx, float ty,
        float r1, float g1, float b1, float a1,
        float r2, float g2, float b2, float a2,
        float r3, float g3, float b3, float a3,
        float r4, float g4, float b4, float a4)
    {
        if (TScene.Renderer is not { } renderer) return;
        PageDrawing.insert_boxg(
            renderer, x, y, tx, ty, new Color(r1, g1, b1, a1), new Color(r2, g2, b2, a2), new Color(r3, g3, b3, a3),
            new Color(r4, g4, b4, a4));
    }
}
