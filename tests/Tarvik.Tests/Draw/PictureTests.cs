/*
 * Draws a sprite with four differently coloured texels over the whole view of a flat camera,
 * captures the picture and reads a pixel near each corner, so that a picture turned over or
 * mirrored is noticed. FlatCamera, Quad and At serve the test as camera, shape and reader. World
 * is static and is therefore emptied before and after.
 */
using System.Numerics;
using Tarvik.Engine;

namespace Tarvik.Tests.Draw;

/// <summary>
/// Tests of one collection do not run side by side, which matters because they share the static
/// World.
/// </summary>
[Collection("World")]
public sealed class PictureTests : IDisposable
{
    private const int Width = 64;
    private const int Height = 40;

    public PictureTests() => World.Clear(survivorsToo: true);

    public void Dispose() => World.Clear(survivorsToo: true);

    [Fact]
    public void SpriteStandsUpright()
    {
        FlatCamera();
        // Red and green on top, blue and white below.
        var texture = new Texture("test", new TextureData(2, 2, [255, 0, 0, 255, 0, 255, 0, 255, 0, 0, 255, 255, 255, 255, 255, 255], Wrap.Clamp, false));
        Graphics.DrawMesh(Quad(-8, -5, 8, 5, Color32.White), Matrix4x4.Identity, new Material(Shader.SpriteAlpha, texture), 0);
        var picture = PictureMaker.Capture(Width, Height);
        Assert.Equal((255, 0, 0), At(picture, 4, 4));
        Assert.Equal((0, 255, 0), At(picture, 60, 4));
        Assert.Equal((0, 0, 255), At(picture, 4, 36));
        Assert.Equal((255, 255, 255), At(picture, 60, 36));
    }

    private static void FlatCamera()
    {
        // A size of 5 shows 10 units in height and, at 64 by 40 pixels, 16 in width, just what the
        // quad covers.
        var camera = new SceneObject("Main Camera2D") { LocalPosition = new Vector3(0, 0, -10) };
        camera.AddComponent(new Camera { Orthographic = true, OrthographicSize = 5, Background = new Color(0.5f, 0.5f, 0.5f) });
    }

    private static DynamicMesh Quad(float left, float bottom, float right, float top, Color32 color)
    {
        var mesh = new DynamicMesh(4, DynamicMesh.QuadIndices(1));
        mesh.Positions[0] = new Vector3(left, top, 0);
        mesh.Positions[1] = new Vector3(right, top, 0);
        mesh.Positions[2] = new Vector3(left, bottom, 0);
        mesh.Positions[3] = new Vector3(right, bottom, 0);
        mesh.Uvs[0] = new Vector2(0, 1);
        mesh.Uvs[1] = new Vector2(1, 1);
        mesh.Uvs[2] = new Vector2(0, 0);
        mesh.Uvs[3] = new Vector2(1, 0);
        Array.Fill(mesh.Colors, color);
        mesh.Changed();
        return mesh;
    }

    private static (int, int, int) At(TextureData picture, int x, int y)
    {
        // Four bytes a pixel, rows from the top: (60, 4) begins at (4 * 64 + 60) * 4 = 1264.
        int i = (y * picture.Width + x) * 4;
        return (picture.Rgba[i], picture.Rgba[i + 1], picture.Rgba[i + 2]);
    }
}
