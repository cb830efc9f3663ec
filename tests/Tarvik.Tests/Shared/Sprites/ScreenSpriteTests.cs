/*
 * Checks the quads that sprite renderers write for sprites, pictures, boxes and the fade overlay,
 * and how long they last. Most tests build a SpriteScene, register entries with AddInfo, insert by
 * entry number and read the mesh back as text. Others run World.Step and look at Graphics.Requests
 * or at a captured picture. AddInfo has to come before the inserts, since it hands out the numbers
 * they use. Expected corners are in screen units with y growing downwards, on a screen of 1280 by
 * 800.
 */
using System.Numerics;
using Tarvik.Engine;
using Tarvik.Tests.Draw;
using static Tarvik.SpriteRenderer;

namespace Tarvik.Tests.Render2D;

public class ScreenSpriteTests
{
    /// <summary>
    /// A picture of 1024 by 640 whose V range, 0.375 to 1, is 640/1024 of a texture's height.
    /// </summary>
    private static readonly SCRTextureFile Page = new(
        SCRTextureFile.SCRTextureFormat.RGBA32, 1024, 640, new Vector2(0, 0.375f), Vector2.One);

    /// <summary>
    /// AddInfo returns the first number of what it adds: seven sprites take 0 to 6, the page 7 and
    /// the plain box entry 8. Meshes are counted apart, one for each texture: six for the sprites,
    /// one for the page and one for boxes, which makes 8.
    /// </summary>
    [Fact]
    public void EntriesAreNumberedInTheOrderOfRegistration()
    {
        var scene = new SpriteScene<SpriteRendererFrontEnd>(lists: [new(Blending.Alpha, 1, true), new(Blending.None, 2, true)]);
        var six = Enumerable.Repeat(Texture.White, 6).ToArray();
        Assert.Equal(0, scene.Renderer.AddInfo(frontendSpriteInfo.spriteInfo, six));
        Assert.Equal(7, scene.Renderer.AddInfo(Page, [Texture.White]));
        Assert.Equal(8, scene.Renderer.AddInfo());
        // All seven sprites hold the first mesh of their group. The record's texture index is
        // added on inserting: sprite 0 has texture 5 and so lands in mesh 5, as the fills below
        // show.
        Assert.Equal([0, 0, 0, 0, 0, 0, 0, 6, 7], scene.Renderer.drawData.Select(d => d.meshIndex));
        scene.Renderer.SetRenderingParametersIndex(1);
        Assert.Equal(8, scene.Renderer.MeshCount);
        scene.Renderer.Insert2DBox(0, 0, 0, 1, 1, Color.White);
        scene.Renderer.InsertSCRFullScreen(7);
        scene.Renderer.Insert2DSprite(Vector3.Zero, 0);
        // A fill counts vertices, so 4 means one quad: the sprite in mesh 5, the page in 6, the
        // box in 7, all in list 1.
        Assert.Equal([4, 4, 4], new[] { 5, 6, 7 }.Select(mesh => scene.Fill(1, mesh)));
    }

    /// <summary>A planet, and a ring that bulges more to one side than between its ends.</summary>
    [PictureTheory]
    [InlineData(126, 126, 0.9f)]
    [InlineData(126, 30, 0.6f)]
    public void LargeSpritesLookTheSameWithoutTheirEmptyCorners(int wide, int high, float most)
    {
        const int side = 256;
        var pixels = new byte[side * side * 4];
        for (int i = 0; i < side * side; i++)
        {
            float x = i % side - side / 2, y = i / side - side / 2;
            // Distance from the centre in units of the half axes, so below 1 is inside. The flat
            // case is sheared by a third of x: at x = 90 its middle lies at y = -30.
            var from = new Vector2(x / wide, (high < wide ? y + x / 3 : y) / high);
            if (from.Length() < 1) pixels.AsSpan(i * 4, 4).Fill(255);
        }
        var data = new TextureData(side, side, pixels);
        // Gets its own copy of the pixels and no Filled blocks, so it is drawn as the whole square
        // to compare with.
        var whole = Draw(new Texture("whole", data with { Rgba = [.. pixels] }));
        var cut = Draw(new Texture("cut", data) { Filled = FilledBlocks.Of(data) });
        Assert.Equal(whole.Picture, cut.Picture);
        // The picture has to stay the same byte for byte while the layers drop to at most 0.9 or
        // 0.6 of the whole square's. The lower bound makes a run that measured nothing fail.
        Assert.InRange(cut.Layers, 0.1f, most * whole.Layers);

        static (byte[] Picture, float Layers) Draw(Texture texture)
        {
            var scene = new SpriteScene<SpriteRendererFrontEnd>();
            scene.Camera.Background = Color.Black;
            scene.Renderer.AddInfo([new(0, 0, new Vector2(0, 1), new Vector2(1, 0), side, side, new Vector2(side / 2))], [texture]);
            // Scaled by 3, the sprite is 768 units wide and high and just fits the 800 units of
            // the view's height.
            scene.Renderer.Insert2DSprite(new Vector3(640, 400, 1), new Vector3(3, 3, 1), 0);
            World.Step();
            PictureMaker.Capture(160, 100);
            // Measuring is on only for the second capture, and off again before anything else
            // draws; the first capture's result is dropped.
            GlRenderer.Current!.MeasuresLayers = true;
            byte[] picture = PictureMaker.Capture(160, 100).Rgba;
            GlRenderer.Current.MeasuresLayers = false;
            return (picture, RenderStats.Layers.Values.Sum());
        }
    }

    // Width 10 and height 20: pivot, scale, turn; the corners of a sprite at (100, 100, 1).
    [Theory]
    [InlineData(5, 10, 1, 1, 0, "95,90,1 95,110,1 105,90,1 105,110,1")]
    [InlineData(5, 10, 2, 3, 0, "90,70,1 90,130,1 110,70,1 110,130,1")]
    [InlineData(0, 0, 1, 1, 90, "100,100,1 80,100,1 100,110,1 80,110,1")]
    [InlineData(5, 10, -1, 1, 0, "105,90,1 105,110,1 95,90,1 95,110,1")]
    public void SpritesLieAroundTheirPivot(float pivotX, float pivotY, float scaleX, float scaleY, float turn, string corners)
    {
        var scene = new SpriteScene<SpriteRendererTarvik1>();
        scene.Renderer.AddInfo([SpriteScene<SpriteRendererTarvik1>.Sprite(10, 20, pivotX, pivotY)], [Texture.White]);
        // The 7 must have no effect: corners keep z = 1 whatever the scale's third part is.
        var scale = new Vector3(scaleX, scaleY, 7);
        scene.Renderer.Insert2DSprite(new Vector3(100, 100, 1), scale, new Color(0.5f, 1.5f, -1), turn, 0);
        // A corner is its offset from the pivot, scaled, then turned, then moved. With pivot (5,
        // 10) and scale (2, 3) the first is 100 - 5 * 2 = 90 and 100 - 10 * 3 = 70. Turned by 90
        // degrees around pivot (0, 0), the offset (0, 20) becomes (-20, 0), hence 80,100.
        Assert.Equal(corners, scene.Quad());
        Assert.Equal("0.25,0.75 0.25,0.5 0.5,0.75 0.5,0.5", scene.Uvs());
        // Channels are clamped to 0..1 before they become bytes: 0.5 gives 128, 1.5 gives 255 and
        // -1 gives 0.
        Assert.Equal(new Color32(128, 255, 0, 255), scene.ColorOf(3));
        // The shorter overload takes no turn, so only unturned rows can compare it; its quad is
        // the second in the mesh.
        if (turn != 0) return;
        scene.Renderer.Insert2DSprite(new Vector3(100, 100, 1), scale, 0);
        Assert.Equal(corners, scene.Quad(1));
    }

    /// <summary>
    /// Room is counted for each mesh of each list. With two quads the third insert of sprite 0 is
    /// dropped without an exception and the fill stays at 8 vertices, while the other texture's
    /// mesh and the other list still take one quad.
    /// </summary>
    [Fact]
    public void AFullMeshDropsQuadsAndOthersStillTakeThem()
    {
        var scene = new SpriteScene<SpriteRendererOstrel>(quads: 2, lists: [new(Blending.Alpha, 1, true), new(Blending.Alpha, 2, true)]);
        var sprites = new[] { SpriteScene<SpriteRendererOstrel>.Sprite(1, 1, 0, 0), SpriteScene<SpriteRendererOstrel>.Sprite(1, 1, 0, 0, 1) };
        scene.Renderer.AddInfo(sprites, [Texture.White, Texture.White]);
        for (int i = 0; i < 3; i++) scene.Renderer.Insert2DSprite(new Vector3(i, 0, 0), 0);
        scene.Renderer.Insert2DSprite(Vector3.Zero, 1);
        scene.Renderer.SetRenderingParametersIndex(1);
        scene.Renderer.Insert2DSprite(Vector3.Zero, 0);
        Assert.Equal((8, 4, 4), (scene.Fill(), scene.Fill(0, 1), scene.Fill(1)));
    }

    /// <summary>
    /// Full-screen pictures reach 4 units past the left and top edges, and zooming leaves that
    /// margin alone: zoom2 starts at -640 - 4 = -644 and ends at -640 + 1280 * 2 = 1920. Sized
    /// keeps 1024 by 640 and shifts U by 0.25. Stretched scales the place, 100 + 1024 * 0.5 = 612.
    /// Window keeps the place and shows U and V from 0.25 to 0.75.
    /// </summary>
    [Theory]
    [InlineData("full", "-4,-4,1 -4,800,1 1280,-4,1 1280,800,1", "0,1 0,0.375 1,1 1,0.375")]
    [InlineData("zoom1", "-4,-4,1 -4,800,1 1280,-4,1 1280,800,1", "0,1 0,0.375 1,1 1,0.375")]
    [InlineData("zoom2", "-644,-404,1 -644,1200,1 1920,-404,1 1920,1200,1", "0,1 0,0.375 1,1 1,0.375")]
    [InlineData("sized", "100,50,1 100,690,1 1124,50,1 1124,690,1", "0.25,1 0.25,0.375 1.25,1 1.25,0.375")]
    [InlineData("stretched", "100,50,1 100,1330,1 612,50,1 612,1330,1", "0,1 0,0.375 1,1 1,0.375")]
    [InlineData("window", "100,50,1 100,690,1 1124,50,1 1124,690,1", "0.25,0.75 0.25,0.25 0.75,0.75 0.75,0.25")]
    public void PicturesFillTheirPlace(string kind, string corners, string uvs)
    {
        var scene = new SpriteScene<SpriteRendererFrontEnd>();
        scene.Renderer.AddInfo(Page, [Texture.White]);
        var place = new Vector3(100, 50, 1);
        switch (kind)
        {
            case "full": scene.Renderer.InsertSCRFullScreen(0); break;
            case "zoom1": scene.Renderer.InsertSCRFullScreenZoomRGB(0, 0, 0, 1, Color.White); break;
            case "zoom2": scene.Renderer.InsertSCRFullScreenZoomRGBOverScan(-640, -400, 0, 2, Color.White); break;
            case "sized": scene.Renderer.InsertSCR(place, new Vector2(0.25f, 0), 0); break;
            case "stretched": scene.Renderer.InsertSCR(place, 0.5f, 2, 0); break;
            case "window": scene.Renderer.InsertSCRZoomUV(place, 2, 0); break;
        }
        Assert.Equal(corners, scene.Quad());
        Assert.Equal(uvs, scene.Uvs());
        Assert.Equal(Color32.White, scene.ColorOf(2));
    }

    [Fact]
    public void AShrunkScreenCanBeLeftByOverscanOperations()
    {
        float before = Tarvik1GameController.AndroidTVOverscan;
        // The overscan is static and outlives the test, so the finally block puts the old value
        // back even when an assertion fails.
        Tarvik1GameController.AndroidTVOverscan = 0.9f;
        try
        {
            var scene = new SpriteScene<SpriteRendererTarvik1>();
            scene.Renderer.AddInfo(Page, [Texture.White]);
            scene.Renderer.InsertSCRFullScreenOverScan(0);
            // The usual corners are pushed away from the centre (640, 400) by 1/0.9: 640 - 644 /
            // 0.9 = -75.56 and 640 + 640 / 0.9 = 1351.11.
            Assert.Equal("-75.56,-48.89,1 -75.56,844.44,1 1351.11,-48.89,1 1351.11,844.44,1", scene.Quad());
            var point = new Vector3(640, 400, 5);
            scene.Renderer.FromNormalToOverscan(ref point);
            // The centre is the fixed point of the conversion, so it must come back unmoved, depth
            // included.
            Assert.Equal(0, Vector3.Distance(new Vector3(640, 400, 5), point), 3);
        }
        finally
        {
            Tarvik1GameController.AndroidTVOverscan = before;
        }
    }

    /// <summary>
    /// A box starts with its lower edge, y = 70, unlike a sprite, which goes down its left side
    /// first. The four colours follow that vertex order.
    /// </summary>
    [Fact]
    public void BoxesTakeOneColourForEachCorner()
    {
        var scene = new SpriteScene<SpriteRendererFrontEnd>();
        scene.Renderer.AddInfo();
        scene.Renderer.Insert2DBox(100, 50, 1, 200, 20, [new(1, 0, 0), new(0, 1, 0), new(0, 0, 1), Color.Clear]);
        Assert.Equal("100,70,1 300,70,1 100,50,1 300,50,1", scene.Quad());
        Assert.Equal(
            [new(255, 0, 0, 255), new(0, 255, 0, 255), new(0, 0, 255, 255), default], Enumerable.Range(0, 4).Select(i => scene.ColorOf(i)));
    }

    /// <summary>
    /// Fades in from 0 and out from 1. The overlay must reach its end value within the given steps
    /// and stay there, without passing it or wrapping round.
    /// </summary>
    [Theory]
    [InlineData(0, 0.5f, 133, 1)]
    [InlineData(1, -1, 61, 0)]
    public void TheFadeOverlayStopsByItself(float from, float speed, int steps, float end)
    {
        var scene = new SpriteScene<SpriteRendererFrontEnd>(lists: [new(Blending.Alpha, 1, true), new(Blending.NoTextureAlpha, 2, true)]);
        scene.Renderer.AddInfo();
        scene.Renderer.SetFadeOverlay(new Color(0, 0, 0, from), speed, 1);
        for (int i = 0; i < steps; i++)
        {
            scene.Renderer.AddAndManageFadeOverlay();
            // The overlay goes into list 1, as SetFadeOverlay was told, yet the caller's current
            // list must still be 0 afterwards.
            Assert.Equal(0, scene.Renderer.renderParamsIdx);
            // Before the end the alpha may not have arrived: fading in allows 0 to 254, and 255
            // from step 119 on; fading out allows nothing below 1. The last three steps are left
            // to the check after the loop.
            if (i < steps - 3) Assert.InRange(scene.ColorOf(0, 1).A, 1 - end, 254 + (i > 118 ? 1 : 0));
            World.Step();
        }
        Assert.Equal((byte)(end * 255), scene.ColorOf(0, 1).A);
        Assert.Equal("-10,800,0 1280,800,0 -10,-10,0 1280,-10,0", LastCover(scene));
    }

    /// <summary>
    /// The last argument of a list says whether it is emptied after each step. List 0 is, so its
    /// ten quads are gone when four follow; list 1 keeps its single quad through all steps.
    /// </summary>
    [Fact]
    public void QuadsLastOneStepUnlessTheirListKeepsThem()
    {
        var scene = new SpriteScene<SpriteRendererFrontEnd>(lists: [new(Blending.Alpha, 4000, true), new(Blending.Additive, 4001, false)]);
        scene.Renderer.AddInfo([SpriteScene<SpriteRendererFrontEnd>.Sprite(10, 20, 0, 0)], [Texture.White]);
        scene.Renderer.SetRenderingParametersIndex(1);
        scene.Renderer.Insert2DSprite(new Vector3(5, 5, 0), 0);
        scene.Renderer.SetRenderingParametersIndex(0);
        for (int i = 0; i < 10; i++) scene.Renderer.Insert2DSprite(new Vector3(7, 7, 0), 0);
        World.Step();
        Assert.Equal([4000, 4001], Graphics.Requests.Select(r => r.Material.Queue));
        for (int i = 0; i < 4; i++) scene.Renderer.Insert2DSprite(new Vector3(7, 7, 0), 0);
        World.Step();
        // Four quads use vertices 0 to 15. What the ten earlier quads left behind them must be
        // zeroed, or old sprites would show again.
        Assert.All(scene.Renderer.MeshAt(0, 0).verts.Skip(16), v => Assert.Equal(Vector3.Zero, v));
        Assert.NotEqual(Vector3.Zero, scene.Renderer.MeshAt(0, 0).verts[15]);
        World.Step();
        // Nothing was inserted for this step, so only the keeping list still asks to be drawn.
        Assert.Equal([4001], Graphics.Requests.Select(r => r.Material.Queue));
        scene.Renderer.SetRenderingParametersIndex(1);
        scene.Renderer.Insert2DSprite(new Vector3(50, 50, 0), 0);
        // A kept list goes on filling behind its old quad, so the new one is number 1.
        Assert.Equal("50,50,0 50,70,0 60,50,0 60,70,0", scene.Quad(1, 1));
    }

    /// <summary>
    /// The matrix is taken from the camera again after cameraUpdateAfterFrames steps, and only
    /// once. The first step still maps the lower right corner to (640, -400), from the old size
    /// 400; the second gives 5 * 1.6 = 8 and -5; the later change to 7 is not followed.
    /// </summary>
    [Fact]
    public void TheScreenFillsTheCamerasViewAndFollowsItOnce()
    {
        var scene = new SpriteScene<SpriteRendererFrontEnd>();
        scene.Renderer.cameraUpdateAfterFrames = 2;
        scene.Renderer.AddInfo();
        scene.Camera.OrthographicSize = 5;
        var corners = new List<Vector3>();
        for (int i = 0; i < 3; i++)
        {
            scene.Renderer.Insert2DBox(0, 0, 0, 1, 1, Color.White);
            World.Step();
            corners.Add(Vector3.Transform(new Vector3(1280, 800, 3), Graphics.Requests.Single().Matrix));
            if (i == 1) scene.Camera.OrthographicSize = 7;
        }
        Assert.Equal([new(640, -400, 3), new(8, -5, 3), new(8, -5, 3)], corners);
    }

    [Fact]
    public void LateCallersAreDrawnInTheSameStepAndNothingIsAllocated()
    {
        var scene = new SpriteScene<SpriteRendererFrontEnd>();
        scene.Renderer.AddInfo([SpriteScene<SpriteRendererFrontEnd>.Sprite(10, 20, 0, 0)], [Texture.White]);
        World.Step();
        new SceneObject("late").AddComponent(new LateCaller { Renderer = scene.Renderer });
        // These steps let first-time allocations happen before the counting starts.
        for (int i = 0; i < 3; i++) World.Step();
        // The component inserts only in LateStep, so this request shows that quads added that late
        // still make their own step.
        Assert.Single(Graphics.Requests);
        long before = GC.GetAllocatedBytesForCurrentThread();
        for (int i = 0; i < 20; i++) World.Step();
        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - before);
    }

    /// <summary>
    /// Inserts the overlay once more, since the step before has ended, and so also shows that a
    /// finished fade still covers the screen.
    /// </summary>
    private static string LastCover(SpriteScene<SpriteRendererFrontEnd> scene)
    {
        scene.Renderer.AddAndManageFadeOverlay();
        return scene.Quad(0, 1);
    }

    private sealed class LateCaller : Component
    {
        public required SpriteRenderer Renderer { get; init; }

        protected override void LateStep() => Renderer.Insert2DSprite(Vector3.One, new Vector3(2), Color.White, 30, 0);
    }
}
