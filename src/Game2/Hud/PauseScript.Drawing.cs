/*
 * Draws the pause menu into the overlay sp, which StartPause must have set first. StartPause also
 * calls ResetBackground; while the menu shows, ManagePause calls MoveBackground and
 * affiche_background, and only then do RunMenu or RunQuestion add the title and lines. Boxes go to
 * the Back list and sprites to Messages, so a method picks its list before it inserts. The array
 * colors is shared scratch space, filled anew before each box.
 */
using System.Numerics;
using Tarvik.Engine;

namespace Tarvik;

// How the menu looks: a warm light whose corners pulse, dark edges, and lines of which the selected one glows.
public static partial class PauseScript
{
    private static readonly Color Shadow = new(0, 0, 0, 0.5f);
    private static readonly float[] FirstBackColor = [0, 0.2f, 0.4f, 0.2f, 0.4f, 0.8f, 0.4f, 0.8f, 0, 0.8f, 0, 0.2f];
    private static readonly float[] FirstBackAjout = [0.01f, -0.013f, 0.03f, -0.015f];
    private static readonly float[] BackColor = new float[12];

    /// <summary>Their steps.</summary>
    private static readonly float[] BackAjout = new float[12];
    private static readonly Vector3[] corners = new Vector3[4];
    /// <summary>
    /// In the order of corners: bottom left, bottom right, top left, top right.
    /// </summary>
    private static readonly Color[] colors = new Color[4];

    public static void affiche_background()
    {
        sp.renderParamsIdx = OverlayList.Back;
        // Only the green moves, from 0.5 to 1, between orange and yellow: a stored 0.4 gives 0.7.
        for (int k = 0; k < 4; k++) colors[k] = new Color(1, 0.5f + 0.5f * BackColor[3 * k + 1], 0, 0.65f);
        Band(-16, 816);
        for (int y = 0; y < 800; y += 30)
        {
            // Alpha is 0 at y 0, about 0.049 at 390 and 0.0025 at 780.
            Array.Fill(colors, new Color(0, 0, 0, 0.05f * (1 - MathF.Min(MathF.Abs(y - 400) / 400f, 1))));
            Band(y, y + 4);
        }
        (colors[0], colors[1], colors[2], colors[3]) = (Color.Clear, Color.Clear, Color.Black, Color.Black);
        Band(-16, 112);
        (colors[0], colors[1], colors[2], colors[3]) = (Color.Black, Color.Black, Color.Clear, Color.Clear);
        Band(672, 816);
    }

    public static void Pause_Title(int spr)
    {
        sp.renderParamsIdx = OverlayList.Messages;
        sp.Insert2DSprite(new Vector3(648, 104, 1), Shadow, spr);
        sp.Insert2DSprite(new Vector3(640, 96, 1), spr);
    }

    /// <param name="num">The line's number.</param>
    public static void Pause_Ligne(int x, int y, int spr, int num)
    {
        Vector4 size = default;
        sp.GetSpriteInfoSize(ref size, spr);
        float w = size.Z + 32;
        float h = size.W + 16;
        bool isSelected = num == PauseMenuLigne;
        if (isSelected)
        {
            int p = GameController.VblCounter_Display % 64;
            // Up and down in 64 counts: 0 at p 0, 31/32 at 31 and 32, 0 at 63, so nothing jumps at
            // the wrap.
            float a = (p <= 31 ? p : 63 - p) / 32f;
            // Two halves meet at x, red inside and clear outside, because a box has colours only
            // at its corners and can't peak in its middle.
            insert_boxg_real(x - w / 2, y - h / 2, 1, w / 2, h, 1, 0, 0, 0, 1, 0, 0, 0, 1, 0, 0, a, 1, 0, 0, a);
            insert_boxg_real(x, y - h / 2, 1, w / 2, h, 1, 0, 0, a, 1, 0, 0, a, 1, 0, 0, 0, 1, 0, 0, 0);
        }
        // The glow has switched the list to Back.
        sp.renderParamsIdx = OverlayList.Messages;
        sp.Insert2DSprite(new Vector3(x + 4, y + 4, 1), Shadow, spr);
        sp.Insert2DSprite(new Vector3(x, y, 1), isSelected ? Color.White : new Color(0.5f, 0.5f, 0.5f), spr);
    }

    /// <summary>A box with a colour for each corner: top left, bottom left, top right, bottom right.</summary>
    public static void insert_boxg_real(
        float x, float y, float z, float tx, float ty,
        float r1, float g1, float b1, float a1, float r2, float g2, float b2, float a2,
        float r3, float g3, float b3, float a3, float r4, float g4, float b4, float a4)
    {
        sp.renderParamsIdx = OverlayList.Back;
        colors[2] = new Color(r1, g1, b1, a1);
        colors[0] = new Color(r2, g2, b2, a2);
        colors[3] = new Color(r3, g3, b3, a3);
        colors[1] = new Color(r4, g4, b4, a4);
        sp.Insert2DBox(x, y, z, tx, ty, colors);
    }

    private static void ResetBackground()
    {
        FirstBackColor.CopyTo(BackColor, 0);
        // Four steps repeat over twelve values. The greens at 1, 4, 7 and 10 get steps 1, 0, 3 and
        // 2, so the corners pulse at different speeds.
        for (int i = 0; i < BackAjout.Length; i++) BackAjout[i] = FirstBackAjout[i % FirstBackAjout.Length];
    }

    private static void MoveBackground(float tfr)
    {
        for (int i = 0; i < BackColor.Length; i++)
        {
            BackColor[i] += BackAjout[i] * tfr * 15;
            if (BackColor[i] is >= 0 and <= 1) continue;
            // Back onto the limit before it turns: left outside, it could still be out after a
            // shorter step and turn the wrong way.
            BackColor[i] = Math.Clamp(BackColor[i], 0, 1);
            BackAjout[i] = -BackAjout[i];
        }
    }

    /// <summary>From one edge of the screen to the other.</summary>
    private static void Band(float top, float bottom)
    {
        corners[0] = new Vector3(-16, bottom, 0);
        corners[1] = new Vector3(1280, bottom, 0);
        corners[2] = new Vector3(-16, top, 0);
        corners[3] = new Vector3(1280, top, 0);
        sp.Insert2DBoxOverScan(corners, colors);
    }
}
