/*
 * Renders small scenes through the real renderer and judges single pixels and the renderer's
 * counters. FlatCamera with Quad or Box makes flat pictures whose colours can be worked out
 * exactly; SceneCamera with Wall makes lit ones, which are judged by which channel leads. Things
 * asked for through Graphics stay for each capture until the world steps, so a test may capture
 * several times without asking again. World, RenderSettings and the current renderer are shared,
 * so Reset runs before and after each test, and tests put back what they change on the renderer.
 */
using System.Numerics;
using Tarvik.Engine;

namespace Tarvik.Tests.Draw;

public sealed class PictureTests : IDisposable
{
    /// <summary>
    /// The flat camera shows 16 by 10 units, so one unit is four pixels and x = 0 lies at pixel 32.
    /// </summary>
    private const int Width = 64;
    private const int Height = 40;

    public PictureTests() => Reset();

    public void Dispose() => Reset();

    [PictureFact]
    public void TexturesStandUprightOnSpritesAndOnModels()
    {
        // Red and green on top, blue and white below.
        var texture = new Texture(
            "test", new TextureData(2, 2, [255, 0, 0, 255, 0, 255, 0, 255, 0, 0, 255, 255, 255, 255, 255, 255], Wrap.Clamp, false));
        FlatCamera();
        Graphics.DrawMesh(Quad(-8, -5, 8, 5, Color32.White), Matrix4x4.Identity, new Material(Shader.SpriteAlpha, texture), 0);
        var picture = PictureMaker.Capture(Width, Height);
        AssertCorners(picture);
        Assert.Equal((255, 0, 0), At(picture, 4, 4));
        Assert.Equal((0, 0, 255), At(picture, 4, 36));

        // The sprite and its camera must be gone before the same texture is tried on a model.
        Reset();
        SceneCamera();
        Wall(texture, facesCamera: true);
        AssertCorners(PictureMaker.Capture(Width, Height));
    }

    [PictureTheory]
    [InlineData("Brivane/BlendingNone", 200, 100, 40)]
    [InlineData("Brivane/BlendingAdditive", 228, 178, 148)]
    [InlineData("Brivane/BlendingSubtractive", 28, 78, 108)]
    [InlineData("Brivane/BlendingAlpha", 164, 114, 84)]
    public void SpritesBlendAsTheirShadersSay(string shader, int red, int green, int blue)
    {
        // Grey 128 lies under a colour with alpha 128, about 0.502. For red 200 that adds or takes
        // away 100: additive gives 228, subtractive 28, and alpha 100 + 128 * 0.498 = 164. Without
        // blending the 200 stays.
        FlatCamera(new Color(128 / 255f, 128 / 255f, 128 / 255f));
        Graphics.DrawMesh(Quad(-8, -5, 8, 5, new Color32(200, 100, 40, 128)), Matrix4x4.Identity, new Material(Shader.Find(shader)), 0);
        var (r, g, b) = At(PictureMaker.Capture(Width, Height), 32, 20);
        Assert.InRange(r, red - 1, red + 1);
        Assert.InRange(g, green - 1, green + 1);
        Assert.InRange(b, blue - 1, blue + 1);
    }

    [PictureFact]
    public void QueuesComeFirstThenTheOrderOfAsking()
    {
        FlatCamera();
        // Red is asked for first but has the higher queue, so it covers green on the left. On the
        // right green and blue share a queue, and the later one wins.
        Box(Color32.White with { G = 0, B = 0 }, 4001, -8, 0);
        Box(Color32.White with { R = 0, B = 0 }, 4000, -8, 8);
        Box(Color32.White with { R = 0, G = 0 }, 4000, 0, 8);
        var picture = PictureMaker.Capture(Width, Height);
        Assert.Equal((255, 0, 0), At(picture, 10, 20));
        Assert.Equal((0, 0, 255), At(picture, 50, 20));
    }

    [PictureFact]
    public void AFadeOverAllDarkensOnlyWhatIsUnderItAndFillsNoLayer()
    {
        FlatCamera(new Color(1, 0.6f, 0.2f));
        // Wider than the view, so it covers all of the background (255, 153, 51). With alpha 128
        // that leaves about (127, 76, 25), and the fade's own blue adds 50 to the last.
        Box(new Color32(0, 0, 100, 128), 4001, -9, 9);
        PictureMaker.Capture(Width, Height);
        GlRenderer.Current!.MeasuresLayers = true;
        var folded = At(PictureMaker.Capture(Width, Height), 10, 20);
        float fadeAlone = RenderStats.Layers.Values.Sum();
        // White covers the right half and comes after the fade, so the fade is no longer the last
        // thing drawn.
        Box(Color32.White, 4002, 0, 8);
        var picture = PictureMaker.Capture(Width, Height);
        float both = RenderStats.Layers.Values.Sum();
        GlRenderer.Current.MeasuresLayers = false;

        foreach (var (r, g, b) in new[] { folded, At(picture, 10, 20) })
        {
            Assert.InRange(r, 126, 128);
            Assert.InRange(g, 75, 77);
            Assert.InRange(b, 75, 77);
        }
        Assert.Equal((255, 255, 255), At(picture, 50, 20));
        // Alone the fade costs no layer at all. With the box over it, it is drawn as one full
        // layer, and the box adds half of one.
        Assert.Equal((0, 1.5f), (fadeAlone, both));
    }

    [PictureFact]
    public void CamerasDrawInOrderAndKeepWhatIsUnderThem()
    {
        SceneCamera().Background = new Color(0.25f, 0.5f, 0.75f);
        // This camera clears only the depth, so the scene's picture stays wherever the box does
        // not cover it.
        FlatCamera().ClearMode = ClearMode.DepthOnly;
        Box(new Color32(250, 240, 10, 255), 4000, 0, 8);
        var picture = PictureMaker.Capture(Width, Height);
        // The flat camera's box keeps its exact colour; only the scene's background is given some
        // room around (64, 128, 191).
        Assert.Equal((250, 240, 10), At(picture, 50, 20));
        // The scene's tone is settled, and a plain background still comes out as it was set.
        var (r, g, b) = At(picture, 16, 20);
        Assert.InRange(r, 56, 76);
        Assert.InRange(g, 118, 138);
        Assert.InRange(b, 180, 202);
    }

    [PictureFact]
    public void ACameraWithATargetDrawsThereAndNotOnTheScreen()
    {
        var screen = new RenderTexture(32, 20, isFloat: false, hasDepth: false);
        var camera = SceneCamera();
        camera.TargetTexture = screen;
        Wall(new Texture("test", new TextureData(2, 2, [255, 0, 0, 255, 0, 255, 0, 255, 0, 0, 255, 255, 255, 255, 255, 255], Wrap.Clamp, false)), facesCamera: true);
        // 256 is the bit of layer 8. The quad that shows the target lies in that layer, which the
        // scene camera leaves out, so the target is never drawn into itself.
        FlatCamera().CullingMask = 256;
        Graphics.DrawMesh(Quad(0, -5, 8, 5, Color32.White), Matrix4x4.Identity, new Material(Shader.SpriteAlpha, screen), 8);
        var picture = PictureMaker.Capture(Width, Height);
        // The left half has no quad, and the scene must not show there, so the flat camera's black
        // remains.
        Assert.Equal((0, 0, 0), At(picture, 16, 20));
        // The quad begins at pixel 32, so this is close to its top left corner, where the wall's
        // red quarter is.
        var (r, g, b) = At(picture, 36, 4);
        Assert.True(r > g + 60 && r > b + 60, $"top left of the screen in the scene should be red, not {r} {g} {b}");
        screen.Dispose();
    }

    [PictureFact]
    public void FogHidesWhatIsFarAndFacesAreSeenFromOutside()
    {
        SceneCamera().Background = Color.Black;
        // The corners are wound the other way, so the camera looks at the back, which must not be
        // drawn.
        Wall(Texture.White, facesCamera: false);
        Assert.Equal((0, 0, 0), At(PictureMaker.Capture(Width, Height), 32, 20));

        Reset();
        SceneCamera().Background = Color.Black;
        Wall(Texture.White, facesCamera: true);
        Assert.True(At(PictureMaker.Capture(Width, Height), 32, 20).R > 60);

        // The start may lie behind the camera; from the end on, only fog is left.
        RenderSettings.Fog = true;
        RenderSettings.FogColor = new Color(0, 0, 1);
        // The wall is 20 away and so beyond the fog's end at 10; it must come out in the colour of
        // the fog.
        RenderSettings.FogStart = -100;
        RenderSettings.FogEnd = 10;
        var (r, g, b) = At(PictureMaker.Capture(Width, Height), 32, 20);
        Assert.True(b > 200 && r < 90 && g < 90, $"{r} {g} {b}");
    }

    [PictureFact]
    public void MirroredModelsKeepTheirOutside()
    {
        SceneCamera().Background = Color.Black;
        // A negative scale turns the winding of the triangles over; unless the renderer allows for
        // that, the wall would vanish as a back face.
        Wall(Texture.White, facesCamera: true).LocalScale = new Vector3(-1, 1, 1);
        Assert.True(At(PictureMaker.Capture(Width, Height), 32, 20).R > 60);
    }

    /// <summary>A lamp that is off leaves its post standing in the light; a thrown wreck keeps its colour in the dark.</summary>
    [PictureTheory]
    [InlineData("Brivane/LitedDiffuse", 0, true, false)]
    [InlineData("Brivane/LitedDiffuseGlow", 0, true, true)]
    [InlineData("Brivane/LitedDiffuse", 1, false, false)]
    [InlineData("Brivane/DiffuseColor", 1, false, true)]
    public void ColourAndLightWorkAsTheLookOfAModelSays(string shader, float color, bool hasLight, bool isSeen)
    {
        SceneCamera().Background = Color.Black;
        // Every one of these lights has to go; a rim or ambient part left over would show the wall
        // even where no light is meant.
        if (!hasLight) RenderSettings.Look = new Look { Bloom = 0, SunColor = Vector3.Zero, AmbientUp = Vector3.Zero, AmbientDown = Vector3.Zero, Rim = Vector3.Zero };
        Wall(Texture.White, facesCamera: true).GetComponent<MeshRenderer>()!.Material = new Material(Shader.Find(shader)) { Color = new Color(color, color, color) };
        // With light, a black colour hides the wall under LitedDiffuse but not under
        // LitedDiffuseGlow. Without light, white hides it under LitedDiffuse and shows it under
        // DiffuseColor.
        Assert.Equal(isSeen, At(PictureMaker.Capture(Width, Height), 32, 20).R > 60);
    }

    /// <summary>Hills and tunnels are asked for in every step; the sun must not shine through them.</summary>
    [PictureFact]
    public void SceneryThatIsAskedForKeepsTheSunOut()
    {
        SceneCamera();
        RenderSettings.Look = new Look { Bloom = 0, Sun = new Vector3(0, 0.6f, -0.8f) };
        var wall = Wall(Texture.White, facesCamera: true).GetComponent<MeshRenderer>()!;
        int sunny = At(PictureMaker.Capture(Width, Height), 32, 20).R;
        // Above the view, where the sun comes from.
        Graphics.DrawMesh(wall.Mesh, Matrix4x4.CreateTranslation(0, 12, -16), new Material(Shader.LitedDiffuse), 14);
        // The shade must be at least 40 darker but not black, since the sun is not the only light.
        Assert.InRange(At(PictureMaker.Capture(Width, Height), 32, 20).R, 1, sunny - 40);
    }

    [PictureFact]
    public void FarOutInTheWorldPicturesAreTheSame()
    {
        SceneCamera();
        Wall(Texture.White, facesCamera: true);
        byte[] near = PictureMaker.Capture(Width, Height).Rgba;
        // Camera and wall move together, so nothing changes between them. Floats this far out lie
        // up to 1/64 apart, and vertices worked out in world places would shift.
        foreach (var root in World.Roots) root.LocalPosition += new Vector3(0, 0, 131072);
        Assert.Equal(near, PictureMaker.Capture(Width, Height).Rgba);
    }

    [PictureFact]
    public void NothingIsLeftOnTheCardAfterFiftyScenes()
    {
        int before = 0;
        for (int i = 0; i < 52; i++)
        {
            Reset();
            FlatCamera();
            var texture = new Texture("test", new TextureData(2, 2, new byte[16]));
            var quad = Quad(-8, -5, 8, 5, Color32.White);
            Graphics.DrawMesh(quad, Matrix4x4.Identity, new Material(Shader.SpriteAlpha, texture), 0);
            PictureMaker.Capture(Width, Height);
            quad.Dispose();
            texture.Dispose();
            // The second scene is the measure, as what is made once and kept is there by then;
            // fifty more scenes must not add to it.
            if (i == 1) before = RenderStats.LiveObjects;
        }
        // What other tests dropped may be collected meanwhile.
        Assert.InRange(RenderStats.LiveObjects, 0, before);
    }

    [PictureFact]
    public void LargeTexturesAreOnTheCardBeforePlayNeedsThem()
    {
        var texture = new Texture("large", new TextureData(512, 512, new byte[512 * 512 * 4], Wrap.Clamp, false));
        FlatCamera();
        // Others' textures may wait, too.
        for (int i = 0; i < 100; i++) PictureMaker.Capture(Width, Height);
        Graphics.DrawMesh(Quad(-8, -5, 8, 5, Color32.White), Matrix4x4.Identity, new Material(Shader.SpriteAlpha, texture), 0);
        PictureMaker.Capture(Width, Height);
        // The texture has 1,048,576 bytes, sixteen times the limit, so it cannot have been
        // uploaded in this picture. The lower bound shows that uploads are counted.
        Assert.InRange(RenderStats.UploadedBytes, 1, 1 << 16);
    }

    /// <summary>Code that asks for things to be drawn used to go on as in the full look.</summary>
    [PictureFact]
    public void WhereTheMachineIsTooSlowEverythingIsDrawnInThePlainLook()
    {
        FlatCamera();
        PictureMaker.Capture(Width, Height);
        Assert.True(RenderSettings.IsFullLook);
        var renderer = GlRenderer.Current!;
        // No picture can be made in a billionth of a second, so any machine counts as too slow.
        renderer.Budget = 1e-9;
        for (int i = 0; i < 100; i++) PictureMaker.Capture(Width, Height);
        bool isFull = RenderSettings.IsFullLook;
        // The look is noted and the budget put back before anything is asserted, so that a failure
        // doesn't leave the shared renderer with a budget that cannot be met.
        renderer.Budget = 0;
        Assert.False(isFull);
        // The setting itself stays as it was; only the look in use has become plainer.
        Assert.True(RenderSettings.HighQuality);
    }

    [PictureFact]
    public void TheSkyFollowsEveryChangeOfLightWithoutAnotherPass()
    {
        SceneCamera();
        var night = new Look { Bloom = 0, HasSky = true, Clouds = 0.5f, Horizon = new Vector3(0.02f), Middle = new Vector3(0.02f), Glow = default };
        var day = night with { Horizon = new Vector3(0.1f, 0.4f, 1), Middle = new Vector3(0.1f, 0.4f, 1), Clouds = 0 };
        RenderSettings.Look = night;
        PictureMaker.Capture(Width, Height);
        PictureMaker.Capture(Width, Height);
        // Read after the second picture of the same look, so that work done only for the first one
        // is not in it.
        float usual = RenderStats.FullScreenPasses;
        int last = At(PictureMaker.Capture(Width, Height), 32, 8).B;
        // Quarters add up exactly in a float, so the loop ends on a share of just 1, the full day.
        for (float share = 0.25f; share <= 1; share += 0.25f)
        {
            RenderSettings.Look = night.Toward(day, share);
            int blue = At(PictureMaker.Capture(Width, Height), 32, 8).B;
            Assert.True(blue > last, $"at {share} the sky should be brighter than {last}, not {blue}");
            // The sky has to be brought up to date within the usual passes; one more in any of the
            // four pictures fails.
            Assert.Equal(usual, RenderStats.FullScreenPasses);
            last = blue;
        }
    }

    [PictureFact]
    public void ACloudThatWouldFillThePictureManyTimesThinsAndLeavesASmallFire()
    {
        SceneCamera().Background = Color.Black;
        // The scene camera shows about 3.7 pixels a unit at this depth, so 5 to the right is pixel
        // 51 and, below, 3 to the left is pixel 21.
        Cloud(at: 5, size: 1.5f, new Color(1, 0.5f, 0));
        World.Step();
        PictureMaker.Capture(Width, Height);
        var fire = At(PictureMaker.Capture(Width, Height), 51, 20);
        Assert.True(fire.R > 150, $"the fire should shine, not {fire}");

        // Forty puffs of this size, each about a fifth of the picture, would fill it some eight
        // times over.
        Cloud(at: -3, size: 6, new Color(0.2f, 0.2f, 1));
        World.Step();
        GlRenderer.Current!.MeasuresLayers = true;
        var picture = PictureMaker.Capture(Width, Height);
        GlRenderer.Current.MeasuresLayers = false;
        // The sum takes in both clouds and has to stay below one full picture.
        Assert.InRange(RenderStats.Layers.Values.Sum(), 0.5f, 0.9f);
        // The same pixel as before the large cloud came: thinning must not touch the small fire.
        Assert.Equal(fire, At(picture, 51, 20));
        Assert.True(At(picture, 21, 20).B > 100, "the cloud is still there");
    }

    [PictureFact]
    public void BehindAFilmTheSceneStandsStillAndFillsNothing()
    {
        var wall = HeldScene();
        Graphics.HoldScene();
        PictureMaker.Capture(Width, Height);

        // The colour changes while the scene is held, so a wall that is still red proves that the
        // earlier picture was kept.
        wall.Material.Color = new Color(0, 1, 0);
        World.Step();
        // A hold lasts only until the next step, so it has to be asked for again after each one.
        Graphics.HoldScene();
        GlRenderer.Current!.MeasuresLayers = true;
        var kept = At(PictureMaker.Capture(Width, Height), 32, 20);
        GlRenderer.Current.MeasuresLayers = false;
        Assert.True(kept.R > kept.G + 60, $"the wall should still be red, not {kept}");
        Assert.Equal(0, RenderStats.Layers.Values.Sum());

        // This step has no hold after it, so the scene is drawn anew and shows the green.
        World.Step();
        var (r, g, _) = At(PictureMaker.Capture(Width, Height), 32, 20);
        Assert.True(g > r + 60, "nobody holds it any more");

        static MeshRenderer HeldScene()
        {
            SceneCamera();
            var wall = Wall(Texture.White, facesCamera: true).GetComponent<MeshRenderer>()!;
            wall.Material.Color = new Color(1, 0, 0);
            World.Step();
            return wall;
        }
    }

    [PictureTheory]
    [InlineData(11, false)]
    [InlineData(0, true)]
    public void ThePlayerSeesHisFigureThroughWhatStandsBeforeIt(int layer, bool isInCrowd)
    {
        var camera = SceneCamera();
        camera.Background = new Color(0, 0, 1);
        Wall(Texture.White, facesCamera: true);
        var (r, _, b) = At(PictureMaker.Capture(Width, Height), 32, 20);
        Assert.True(b < r + 60, "nothing shows through the wall by itself");

        // The figure stands 20 behind the wall and has no mesh of its own; what shows through a
        // gap is the blue background.
        camera.Subject = new SceneObject("figure") { LocalPosition = new Vector3(0, 0, 20), Layer = layer };
        camera.IsSubjectInCrowd = isInCrowd;
        camera.SubjectRadius = 3;
        var picture = PictureMaker.Capture(Width, Height);
        int clear = 0;
        for (int i = 0; i < 64; i++)
        {
            (r, _, b) = At(picture, 28 + i % 8, 16 + i / 8);
            if (b > r + 60) clear++;
        }
        // Of the 64 pixels around the middle at least half must open up, but not all, so that
        // something of the wall remains to be seen.
        Assert.InRange(clear, 32, 63);
        (r, _, b) = At(picture, 3, 3);
        Assert.True(b < r + 60, "the wall is whole elsewhere");
    }

    [PictureTheory]
    [InlineData(true)]
    [InlineData(false)]
    public void NothingVanishesOrChangesItsShapeAllAtOnce(bool vanishes)
    {
        var camera = SceneCamera();
        camera.Background = new Color(0, 0, 1);
        var wall = Wall(Texture.White, facesCamera: true).GetComponent<MeshRenderer>()!;
        var shape = wall.Mesh.Data;
        // The plain shape is the same wall in blue, so the red channel tells how much of the full
        // one is still there. The vertices are copies and the wall's own mesh stays white.
        wall.PlainMesh = new Mesh(new MeshData(Array.ConvertAll(shape.Vertices, corner => corner with { Color = new Color32(0, 0, 255, 255) }), shape.Indices, shape.Parts));
        // In one case the plain shape is out of range and the wall ends at 30; in the other the
        // plain shape takes over at 30 and the reach of 0 sets no end.
        wall.PlainFrom = vanishes ? 1000 : 30;
        wall.Reach = vanishes ? 30 : 0;
        var red = new List<float>();
        for (float distance = 25; distance < 45; distance += 0.25f)
        {
            camera.Object.LocalPosition = new Vector3(0, 0, -distance);
            var picture = PictureMaker.Capture(Width, Height);
            float sum = 0;
            // The mean of 64 pixels, so that a change made pixel by pixel counts as a gradual one.
            // Even from 45 away the wall covers 18 of the 40 rows and thus the whole block.
            for (int i = 0; i < 64; i++) sum += At(picture, 28 + i % 8, 16 + i / 8).R / 64f;
            red.Add(sum);
        }
        float all = red[0] - red[^1];
        Assert.True(all > 80, "from near the wall is white, from afar nothing of that is left");
        // In each quarter unit red may fall by 35 per cent of the whole change and rise by 5: for
        // a change of 200 that is 70 down or 10 up.
        Assert.All(red.Zip(red.Skip(1), (before, after) => before - after), change => Assert.InRange(change, -0.05f * all, 0.35f * all));
    }

    private static void Reset()
    {
        World.Clear(survivorsToo: true);
        // Draw requests and a held scene are not objects in the world; the step ends those that
        // are left from before.
        World.Step();
        RenderSettings.Fog = false;
        // Bloom would spread light into neighbouring pixels and upset the colours that the tests
        // read.
        RenderSettings.Look = new Look { Bloom = 0 };
    }

    private static Camera FlatCamera(Color? background = null)
    {
        var camera = new SceneObject("Main Camera2D") { LocalPosition = new Vector3(0, 0, -10) };
        // Order 1 puts it after the scene camera, so flat things lie over the scene.
        return camera.AddComponent(
            new Camera { Order = 1, Orthographic = true, OrthographicSize = 5, Background = background ?? Color.Black });
    }

    private static Camera SceneCamera() =>
        new SceneObject("Main Camera") { LocalPosition = new Vector3(0, 0, -20) }.AddComponent(
            new Camera { FieldOfView = 30, CullingMask = ~256 });

    /// <summary>A lit rectangle that fills the scene camera's view.</summary>
    private static SceneObject Wall(Texture texture, bool facesCamera)
    {
        var corners = new Vertex[4];
        for (int i = 0; i < 4; i++)
        {
            var uv = new Vector2(i % 2, i / 2);
            // At 20 away a field of view of 30 degrees shows 10.7 by 17.1 units, so 10.8 by 17.2
            // just covers the picture. The normal points back at the camera.
            corners[i] = new Vertex { Position = new Vector3(uv.X * 17.2f - 8.6f, uv.Y * 10.8f - 5.4f, 0), Normal = -Vector3.UnitZ, Uv = uv, Color = Color32.White };
        }
        // Corners run bottom left, bottom right, top left, top right. Clockwise as the camera sees
        // them is the outside; the other order turns the back to it.
        int[] indices = facesCamera ? [0, 2, 1, 1, 2, 3] : [0, 1, 2, 1, 3, 2];
        var wall = new SceneObject("wall");
        var renderer = wall.AddComponent(
            new MeshRenderer(new Mesh(new MeshData(corners, indices, [new SubMesh(0, 6, SurfaceKind.Solid)]))));
        renderer.SharedMaterials = [new Material(Shader.Lit, texture)];
        return wall;
    }

    private static void AssertCorners(TextureData picture)
    {
        var (r, g, b) = At(picture, 4, 4);
        // Light and tone change the exact values, so the right channel has only to lead by 60. The
        // white corner has no leading channel and is left out.
        Assert.True(r > g + 60 && r > b + 60, $"top left should be red, not {r} {g} {b}");
        (r, g, b) = At(picture, 60, 4);
        Assert.True(g > r + 60 && g > b + 60, $"top right should be green, not {r} {g} {b}");
        (r, g, b) = At(picture, 4, 36);
        Assert.True(b > r + 60 && b > g + 60, $"bottom left should be blue, not {r} {g} {b}");
    }

    /// <summary>Forty puffs in one place.</summary>
    private static void Cloud(float at, float size, Color color) =>
        new SceneObject("cloud") { LocalPosition = new Vector3(at, 0, 0) }.AddComponent(
            new ParticleSystem(40, new Material(Shader.RibbonAlpha)) { Burst = 40, Rate = 0, Life = 100, StartSize = size, EndSize = size, StartColor = color, EndColor = color }).Restart();

    private static void Box(Color32 color, int queue, float left, float right) =>
        Graphics.DrawMesh(Quad(left, -5, right, 5, color), Matrix4x4.Identity, new Material(Shader.BoxAlpha) { Queue = queue }, 8);

    private static DynamicMesh Quad(float left, float bottom, float right, float top, Color32 color)
    {
        var mesh = new DynamicMesh(4, DynamicMesh.QuadIndices(1));
        mesh.Positions[0] = new Vector3(left, top, 0);
        mesh.Positions[1] = new Vector3(right, top, 0);
        mesh.Positions[2] = new Vector3(left, bottom, 0);
        mesh.Positions[3] = new Vector3(right, bottom, 0);
        mesh.Uvs[0] = new Vector2(0, 1);
        mesh.Uvs[1] = new Vector2(1, 1);
        // Corner 2 is not set: its place in the texture is (0, 0), which the array already holds.
        mesh.Uvs[3] = new Vector2(1, 0);
        Array.Fill(mesh.Colors, color);
        mesh.Changed();
        return mesh;
    }

    private static (int R, int G, int B) At(TextureData picture, int x, int y)
    {
        // Rows run from the top, four bytes a pixel, so y = 4 is near the upper edge.
        int i = (y * picture.Width + x) * 4;
        return (picture.Rgba[i], picture.Rgba[i + 1], picture.Rgba[i + 2]);
    }
}
