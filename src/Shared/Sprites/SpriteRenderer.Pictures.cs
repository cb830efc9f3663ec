/*
 * Adds quads that show one picture each, as a full screen, at the picture's own size, or as a
 * magnified window of it. The public overloads only choose defaults; PutZoomed and PutSized work
 * out the right and bottom edges, PutWindow also picks the texture coordinates, and all of them
 * end in the last PutPicture. That one claims four vertices, writes them, and lets CutOut trim the
 * empty corners when the whole picture is shown. Edges are passed on as absolute positions, not as
 * sizes. Texture coordinates run upwards while the screen's y runs downwards, so a quad's top
 * takes maxUV.Y.
 */
using System.Numerics;
using Tarvik.Engine;

namespace Tarvik;

// Pictures that have a texture of their own: pages and backgrounds.
public abstract partial class SpriteRenderer
{
    /// <summary>How far full-screen pictures reach beyond the left and the top edge.</summary>
    private const float PictureMargin = 4;

    /// <summary>
    /// The last two numbers are the right and bottom edges. The quad is therefore PictureMargin
    /// wider and higher than the screen, and reaches over it only at the left and the top.
    /// </summary>
    public void InsertSCRFullScreen(int scrIndex) =>
        PutPicture(
            new Vector3(-PictureMargin, -PictureMargin, 1), PROJECTION_SCREEN_SIZE_WIDTH, PROJECTION_SCREEN_SIZE_HEIGHT, whiteColor,
            default, overscan: false, scrIndex);

    public void InsertSCRFullScreenOverScan(int scrIndex) =>
        PutPicture(
            new Vector3(-PictureMargin, -PictureMargin, 1), PROJECTION_SCREEN_SIZE_WIDTH, PROJECTION_SCREEN_SIZE_HEIGHT, whiteColor,
            default, overscan: true, scrIndex);

    /// <summary>
    /// The picture grows from its top left corner at x and y, not from the middle of the screen.
    /// </summary>
    public void InsertSCRFullScreenZoomRGB(float x, float y, int scrIndex, float zoom, Color col) =>
        PutZoomed(x, y, zoom, zoom, col, overscan: false, scrIndex);

    public void InsertSCRFullScreenZoomRGBOverScan(float x, float y, int scrIndex, float zoom, Color col) =>
        PutZoomed(x, y, zoom, zoom, col, overscan: true, scrIndex);

    public void InsertSCRFullScreenZoomRGB(float x, float y, int scrIndex, float zoomx, float zoomy, Color col) =>
        PutZoomed(x, y, zoomx, zoomy, col, overscan: false, scrIndex);

    public void InsertSCR(Vector3 universePosition, int scrIndex) =>
        PutSized(universePosition, 1, 1, whiteColor, default, overscan: false, scrIndex);

    public void InsertSCR(Vector3 universePosition, Color color, int scrIndex) =>
        PutSized(universePosition, 1, 1, new Color32(color), default, overscan: false, scrIndex);

    public void InsertSCR(Vector3 universePosition, float zoomx, float zoomy, int scrIndex) =>
        PutSized(universePosition, zoomx, zoomy, whiteColor, default, overscan: false, scrIndex);

    /// <param name="offset">Moves the picture within its quad, in texture coordinates.</param>
    public void InsertSCR(Vector3 universePosition, Vector2 offset, Color color, float zoom, int scrIndex) =>
        PutSized(universePosition, zoom, zoom, new Color32(color), offset, overscan: false, scrIndex);

    public void InsertSCR(Vector3 universePosition, Color color, float zoomx, float zoomy, int scrIndex) =>
        PutSized(universePosition, zoomx, zoomy, new Color32(color), default, overscan: false, scrIndex);

    public void InsertSCROverScan(Vector3 universePosition, Color color, float zoomx, float zoomy, int scrIndex) =>
        PutSized(universePosition, zoomx, zoomy, new Color32(color), default, overscan: true, scrIndex);

    public void InsertSCR(Vector3 universePosition, Vector2 offset, int scrIndex) =>
        PutSized(universePosition, 1, 1, whiteColor, offset, overscan: false, scrIndex);

    public void InsertSCR(Vector3 universePosition, Color color, Vector2 offset, int scrIndex) =>
        PutSized(universePosition, 1, 1, new Color32(color), offset, overscan: false, scrIndex);

    /// <summary>Keeps the quad's size and shows a window of the picture around its middle instead.</summary>
    public void InsertSCRZoomUV(Vector3 universePosition, float zoom, int scrIndex) =>
        PutWindow(universePosition, whiteColor, zoom, scrIndex);

    public void InsertSCRZoomUV(Vector3 universePosition, Color color, float zoom, int scrIndex) =>
        PutWindow(universePosition, new Color32(color), zoom, scrIndex);

    private void PutZoomed(float x, float y, float zoomx, float zoomy, Color color, bool overscan, int scrIndex)
    {
        var topLeft = new Vector3(x - PictureMargin, y - PictureMargin, 1);
        // The margin that topLeft took off is added back, so the edge lies at x + width * zoomx.
        // With x = 0 and zoom 1 this gives the same quad as InsertSCRFullScreen; the margin itself
        // isn't zoomed.
        float right = topLeft.X + PROJECTION_SCREEN_SIZE_WIDTH * zoomx + PictureMargin;
        float bottom = topLeft.Y + PROJECTION_SCREEN_SIZE_HEIGHT * zoomy + PictureMargin;
        PutPicture(topLeft, right, bottom, new Color32(color), default, overscan, scrIndex);
    }

    private void PutSized(Vector3 topLeft, float zoomx, float zoomy, Color32 color, Vector2 offset, bool overscan, int scrIndex)
    {
        ref readonly var picture = ref drawData[scrIndex].scrInfo;
        // The size comes from the picture's own pixels: one of 1024 by 640 with zoom 0.5 covers
        // 512 by 320. No margin is added.
        PutPicture(
            topLeft, topLeft.X + picture.textureWidth * zoomx, topLeft.Y + picture.textureHeight * zoomy, color, offset, overscan,
            scrIndex);
    }

    private void PutPicture(Vector3 topLeft, float right, float bottom, Color32 color, Vector2 offset, bool overscan, int scrIndex)
    {
        ref readonly var picture = ref drawData[scrIndex].scrInfo;
        // The offset moves both corners alike, so the part shown keeps its size. For Page without
        // an offset, from is (0, 1) and to is (1, 0.375).
        var from = new Vector2(picture.minUV.X, picture.maxUV.Y) + offset;
        var to = new Vector2(picture.maxUV.X, picture.minUV.Y) + offset;
        PutPicture(topLeft, right, bottom, color, from, to, overscan, scrIndex);
    }

    private void PutWindow(Vector3 topLeft, Color32 color, float zoom, int scrIndex)
    {
        ref readonly var picture = ref drawData[scrIndex].scrInfo;
        // The window's half size shrinks as the zoom grows. With minUV (0, 0) and maxUV (1, 1),
        // zoom 2 shows 0.25 to 0.75 both ways, and zoom 0.5 reaches from -0.5 to 1.5, beyond the
        // picture. The zoom must not be 0, as it divides.
        var middle = picture.maxUV * 0.5f;
        var half = 1 / zoom * middle;
        var from = new Vector2(middle.X - half.X, middle.Y + half.Y);
        var to = new Vector2(middle.X + half.X, middle.Y - half.Y);
        PutPicture(
            topLeft, topLeft.X + picture.textureWidth, topLeft.Y + picture.textureHeight, color, from, to, overscan: false, scrIndex);
    }

    private void PutPicture(
        Vector3 topLeft, float right, float bottom, Color32 color, Vector2 from, Vector2 to, bool overscan, int scrIndex)
    {
        int meshIdx = drawData[scrIndex].meshIndex;
        int v = GetVertexIndex(meshIdx);
        // A full mesh drops the picture without a word to the caller.
        if (v < 0) return;
        ref var mesh = ref CurrentMesh(meshIdx);
        // The order is top left, bottom left, top right, bottom right; PutTexture and CutOut count
        // on it.
        mesh.verts[v] = topLeft;
        mesh.verts[v + 1] = new Vector3(topLeft.X, bottom, topLeft.Z);
        mesh.verts[v + 2] = new Vector3(right, topLeft.Y, topLeft.Z);
        mesh.verts[v + 3] = new Vector3(right, bottom, topLeft.Z);
        if (overscan)
        {
            // This has to come before CutOut, which takes the quad's place and size from these
            // vertices.
            for (int i = v; i < v + 4; i++) mesh.verts[i] = Vector3.Transform(mesh.verts[i], NoOverscantoOverscan);
        }
        PutTexture(ref mesh, v, from, to);
        PutColor(ref mesh, v, color);
        ref readonly var picture = ref drawData[scrIndex].scrInfo;
        // The outline in drawData belongs to the whole picture, so a shifted or magnified one
        // stays a single quad. Exact comparison works because adding a zero offset leaves the
        // coordinates unchanged. CutOut reads back position, texture and colour, so it must come
        // last.
        if (from.X == picture.minUV.X && to.X == picture.maxUV.X && from.Y == picture.maxUV.Y && to.Y == picture.minUV.Y)
            CutOut(v, meshIdx, scrIndex, WholeScreen);
    }
}
