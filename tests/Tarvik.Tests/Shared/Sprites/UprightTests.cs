/*
 * Draws one picture of four colours by four routes and checks that none of them flips or mirrors
 * it. Each case sets up its own camera type, inserts the picture once, steps the world and
 * captures a small image. At then names the bright channels at a point in each quarter. The test
 * needs real drawing, since the meshes alone would not show a flip made later.
 */
using System.Numerics;
using Tarvik.Engine;
using Tarvik.Tests.Draw;
using static Tarvik.SpriteRenderer;

namespace Tarvik.Tests.Render2D;

public class UprightTests
{
    /// <summary>Red and green above blue and white.</summary>
    private static readonly Texture FourColors =
        new("test", new TextureData(2, 2, [255, 0, 0, 255, 0, 255, 0, 255, 0, 0, 255, 255, 255, 255, 255, 255], Wrap.Clamp, false));

    [PictureTheory]
    [InlineData(CameraType.CameraType2D, "sprite")]
    [InlineData(CameraType.CameraType2D, "picture")]
    [InlineData(CameraType.CameraType3DUniverseSpace, "billboard")]
    [InlineData(CameraType.CameraType3DCameraSpace, "planet")]
    public void PicturesStandUprightHoweverTheyAreDrawn(CameraType type, string kind)
    {
        var scene = new SpriteScene<SpriteRendererOstrel>(type, 4, new RenderingParameters(Blending.None, 4000, true));
        // The flat camera steps back to see what lies at z = 0 and 1; the others stay at the
        // origin, with the picture 700 in front.
        scene.Holder.Position = new Vector3(0, 0, type <= CameraType.CameraType2DBefore ? -10 : 0);
        scene.Renderer.PreUpdateCachedMatrix();
        // Registered first, so this is entry 0 and the picture below entry 1. V runs from 1 to 0,
        // and the pivot is the centre.
        scene.Renderer.AddInfo([new SPRSpriteInfo(0, 0, Vector2.UnitY, Vector2.UnitX, 800, 800, new Vector2(400))], [FourColors]);
        scene.Renderer.AddInfo(
            new SCRTextureFile(SCRTextureFile.SCRTextureFormat.RGBA32, 800, 800, Vector2.Zero, Vector2.One), [FourColors]);
        switch (kind)
        {
            case "sprite": scene.Renderer.Insert2DSprite(new Vector3(640, 400, 0), 0); break;
            case "picture": scene.Renderer.InsertSCR(new Vector3(240, 0, 1), 1); break;
            case "billboard": scene.Renderer.Insert3DSprite(new Vector3(0, 0, 700), 0); break;
            case "planet": scene.Renderer.Insert3DSpriteCameraSpace(new Vector3(0, 0, 700), 0); break;
        }
        World.Step();
        // One pixel stands for 20 units, so the flat picture, 240 to 1040, covers columns 12 to
        // 52, and 22 and 42 fall into its two halves.
        var picture = PictureMaker.Capture(64, 40);
        // Read row by row from the top left. Upside down it would be "B RGB R G", mirrored "G R
        // RGB B".
        Assert.Equal("R G B RGB", string.Join(' ', At(picture, 22, 8), At(picture, 42, 8), At(picture, 22, 32), At(picture, 42, 32)));
    }

    /// <summary>The channels that are bright there.</summary>
    private static string At(TextureData picture, int x, int y) =>
        string.Concat("RGB".Where((_, channel) => picture.Rgba[(y * picture.Width + x) * 4 + channel] > 128));
}
