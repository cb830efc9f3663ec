using System.Numerics;
using Tarvik.Engine;

namespace Tarvik;

// Boxes: plain colours without a texture. Corners come in the order bottom left, bottom right, top left, top right.
public abstract partial class SpriteRenderer
{
    private Color fadeOverlayColor;

    /// <summary>Change of the fade's alpha in a second; 0 while it rests.</summary>
    private float fadeOverlayAlphaIncrement;
    private int fadeOverlayIndex;

    public void Insert2DBox(Vector3[] corners, Color color)
    {
        int meshIdx = drawData[drawBoxDataIdx].meshIndex;
        int v = GetVertexIndex(meshIdx);
        if (v < 0) return;
        ref var mesh = ref CurrentMesh(meshIdx);
        var color32 = new Color32(color);
        for (int i = 0; i < 4; i++)
        {
            mesh.colors32[v + i] = color32;
            mesh.verts[v + i] = corners[i];
        }
    }

    /// <param name="colors">One for each corner.</param>
    public void Insert2DBox(Vector3[] corners, Color[] colors)
    {
        int meshIdx = drawData[drawBoxDataIdx].meshIndex;
        int v = GetVertexIndex(meshIdx);
        if (v < 0) return;
        ref var mesh = ref CurrentMesh(meshIdx);
        for (int i = 0; i < 4; i++)
        {
            mesh.colors32[v + i] = new Color32(colors[i]);
            mesh.verts[v + i] = corners[i];
        }
    }

    public void Insert2DBox(float x, float y, float z, float width, float height, Color color)
    {
        SetBoxCorners(x, y, z, width, height);
        Insert2DBox(boxCorners, color);
    }

    public void Insert2DBox(Vector3 upperLeftCorner, float width, float height, Color color) =>
        Insert2DBox(upperLeftCorner.X, upperLeftCorner.Y, upperLeftCorner.Z, width, height, color);

    public void Insert2DBox(float x, float y, float z, float width, float height, Color[] colors)
    {
        SetBoxCorners(x, y, z, width, height);
        Insert2DBox(boxCorners, colors);
    }

    public void Insert2DBox(Vector3 upperLeftCorner, float width, float height, Color[] colors) =>
        Insert2DBox(upperLeftCorner.X, upperLeftCorner.Y, upperLeftCorner.Z, width, height, colors);

    public void Insert2DBoxOverScan(Vector3[] corners, Color[] colors)
    {
        int meshIdx = drawData[drawBoxDataIdx].meshIndex;
        int v = GetVertexIndex(meshIdx);
        if (v < 0) return;
        ref var mesh = ref CurrentMesh(meshIdx);
        for (int i = 0; i < 4; i++)
        {
            mesh.colors32[v + i] = new Color32(colors[i]);
            mesh.verts[v + i] = Vector3.Transform(corners[i], NoOverscantoOverscan);
        }
    }

    public void Insert2DBoxOverScan(Vector3 upperLeftCorner, float width, float height, Color color)
    {
        SetBoxCorners(upperLeftCorner.X, upperLeftCorner.Y, upperLeftCorner.Z, width, height);
        for (int i = 0; i < 4; i++) boxCorners[i] = Vector3.Transform(boxCorners[i], NoOverscantoOverscan);
        Insert2DBox(boxCorners, color);
    }

    /// <summary>Starts a fade of the whole screen that runs by itself.</summary>
    /// <param name="alphaIncrement">Change of the alpha in a second: above 0 covers the screen, below 0 uncovers it.</param>
    /// <param name="renderParamsIndex">The draw list that takes the cover.</param>
    public void SetFadeOverlay(Color fadeColor, float alphaIncrement, int renderParamsIndex)
    {
        fadeOverlayColor = fadeColor;
        fadeOverlayAlphaIncrement = alphaIncrement;
        fadeOverlayIndex = renderParamsIndex;
    }

    /// <summary>Moves the fade by one step and draws its cover; to be called in every step that wants it.</summary>
    public void AddAndManageFadeOverlay()
    {
        if (fadeOverlayAlphaIncrement != 0)
        {
            fadeOverlayColor.A += fadeOverlayAlphaIncrement * Clock.DeltaTime;
            // The cover stays fully opaque for a moment before it counts as closed.
            if (fadeOverlayColor.A < 0 || fadeOverlayColor.A >= 1.1f)
            {
                fadeOverlayColor.A = fadeOverlayColor.A < 0 ? 0 : 1;
                fadeOverlayAlphaIncrement = 0;
            }
        }
        int list = renderParamsIdx;
        renderParamsIdx = fadeOverlayIndex;
        Insert2DBox(
            -FADE_OVERLAY_SLIGHTLY_LARGER_WIDTH,
            -FADE_OVERLAY_SLIGHTLY_LARGER_HEIGHT,
            0,
            PROJECTION_SCREEN_SIZE_WIDTH + FADE_OVERLAY_SLIGHTLY_LARGER_WIDTH,
            PROJECTION_SCREEN_SIZE_HEIGHT + FADE_OVERLAY_SLIGHTLY_LARGER_HEIGHT,
            fadeOverlayColor);
        renderParamsIdx = list;
    }

    private void SetBoxCorners(float x, float y, float z, float width, float height)
    {
        boxCorners[0] = new Vector3(x, y + height, z);
        boxCorners[1] = new Vector3(x + width, y + height, z);
        boxCorners[2] = new Vector3(x, y, z);
        boxCorners[3] = new Vector3(x + width, y, z);
    }
}
