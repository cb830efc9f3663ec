/*
 * Checks the corners, texture coordinates and colours that the sprite renderers write for quads in
 * world space, around the camera and on the ground. World3D builds a scene with one sprite and a
 * placed camera; a test then calls an Insert or Update method and reads the result back through
 * Quad, Uvs, ColorOf or Fill. Corners are compared as text in the order top left, bottom left, top
 * right, bottom right, and for world sprites they are relative to the camera. Tests that need the
 * final matrix call World.Step first and look at Graphics.Requests.
 */
using System.Numerics;
using Tarvik.Engine;
using static Tarvik.SpriteRenderer;

namespace Tarvik.Tests.Render2D;

public class WorldSpriteTests
{
    /// <summary>
    /// Ten wide and twenty high with the pivot 2 from the left and 5 from the top, so an unscaled
    /// quad reaches from -2 to 8 across and from 5 down to -15. The uneven pivot makes a wrong flip
    /// or turn show up in the corners.
    /// </summary>
    private static readonly SPRSpriteInfo TenByTwenty = SpriteScene<SpriteRendererTarvik1>.Sprite(10, 20, 2, 5);

    /// <summary>
    /// The camera stands at x 100 and so does the sprite, hence the corners lie around x 0. Scaling
    /// by 2 and 3 turns -2,5 into -4,15, while the 99 for depth has no effect. A turn of 90 degrees
    /// sends x,y to -y,x, so -2,5 becomes -5,-2. A flip about the pivot turns the span -2 to 8 into
    /// -8 to 2; a flip in place keeps the plain corners and only swaps the texture coordinates.
    /// </summary>
    [Theory]
    [InlineData("plain", "-2,5,8 -2,-15,8 8,5,8 8,-15,8", false)]
    [InlineData("scaled", "-4,15,8 -4,-45,8 16,15,8 16,-45,8", false)]
    [InlineData("turned", "-5,-2,8 15,-2,8 -5,8,8 15,8,8", false)]
    [InlineData("flipped", "-8,5,8 -8,-15,8 2,5,8 2,-15,8", true)]
    [InlineData("flipped in place", "-2,5,8 -2,-15,8 8,5,8 8,-15,8", true)]
    public void SpritesFaceTheCamera(string kind, string corners, bool mirrored)
    {
        var scene = World3D<SpriteRendererTarvik1>(new Vector3(100, 0, 0));
        var place = new Vector3(100, 0, 8);
        Assert.True(kind switch
        {
            "plain" => scene.Renderer.Insert3DSprite(place, 0),
            "scaled" => scene.Renderer.Insert3DSprite(place, new Vector3(2, 3, 99), Color.White, 0, 0),
            "turned" => scene.Renderer.Insert3DSprite(place, 1f, Color.White, 90, 0),
            "flipped" => scene.Renderer.Insert3DSpriteFlipped(place, Vector3.One, Color.White, 0),
            _ => scene.Renderer.Insert3DSpriteFlipped(place, Vector3.One, Color.White, 0, 0),
        });
        Assert.Equal(corners, scene.Quad());
        // Mirroring exchanges 0.25 and 0.5 across and leaves the vertical coordinates alone.
        Assert.Equal(mirrored ? "0.5,0.75 0.5,0.5 0.25,0.75 0.25,0.5" : "0.25,0.75 0.25,0.5 0.5,0.75 0.5,0.5", scene.Uvs());
    }

    [Fact]
    public void WhatIsBehindTheCameraTakesNoQuad()
    {
        var scene = World3D<SpriteRendererOstrel>(new Vector3(0, 0, 10));
        // Depth 0 still counts as visible; only the sprite 0.001 behind the camera is refused, so
        // four vertices are filled.
        Assert.True(scene.Renderer.Insert3DSprite(new Vector3(0, 0, 10), 0));
        Assert.False(scene.Renderer.Insert3DSprite(new Vector3(0, 0, 9.999f), 0));
        Assert.Equal(4, scene.Fill());
        // A place given relative to the camera is not refused for lying behind it. The result
        // equals the number of vertices already filled.
        Assert.Equal(4, scene.Renderer.Insert3DSpriteRelCamera(new Vector3(0, 0, -5), Vector3.One, Color.White, 0));
    }

    [Fact]
    public void WorldSpritesAreDrawnWhereTheyStandInTheWorld()
    {
        var scene = World3D<SpriteRendererOstrel>(new Vector3(30, 0, 0));
        scene.Holder.LocalRotation = Maths.Euler(10, 90, 0);
        // The cached matrix has to be renewed after the turn and before the insert, otherwise the
        // corners would be worked out for the old pose.
        scene.Renderer.PreUpdateCachedMatrix();
        var place = new Vector3(50, -3, 4);
        // Scale zero draws the four corners together into one point, so any vertex stands for the
        // place itself.
        scene.Renderer.Insert3DSprite(place, Vector3.Zero, 0);
        World.Step();
        // Vertex and draw matrix must cancel each other's camera part: together they give the
        // world place back.
        var shown = Vector3.Transform(scene.Renderer.MeshAt(0, 0).verts[0], Graphics.Requests.Single().Matrix);
        Assert.Equal(0, Vector3.Distance(place, shown), 3);
    }

    /// <summary>Puffs used to vanish and come back whenever one that was drawn before them did.</summary>
    [Fact]
    public void FireKeepsToItsShareOfThePictureAndNoPuffPopsOut()
    {
        // At full size a puff covers 0.125 of the picture, so 26 puffs would cover 3.25 and 30
        // would cover 3.75. Staying within 1.8 means shrinking them to about 0.69 when 30 stand
        // there.
        var scene = World3D<SpriteRendererOstrel>(Vector3.Zero);
        float before = 0;
        for (int step = 0; step < 60; step++)
        {
            float filled = 0, last = 0;
            // Every third step some more stand before the others.
            for (int i = step % 3 == 0 ? 0 : 4; i < 30; i++)
            {
                // The scale is passed by reference and shrunk by the call, so each puff has to
                // start from one again.
                var scale = Vector3.One;
                float left = scene.Renderer.LeftOfPuff(new Vector3(0, 0, 40), ref scale, 0);
                Assert.InRange(left, 0.9f, 1);
                // Ten by twenty pixels, seen from 40 away.
                filled += scale.X * scale.X * 400 / 1600 / 2;
                // Ends up as the size of puff 29, which is there in every step and can therefore
                // be compared from one step to the next.
                last = scale.X;
            }
            // The first step is left out of the sum, and the comparison of sizes starts one step
            // later, so that both sizes come from steps already held to the limit.
            if (step > 0) Assert.InRange(filled, 1, 1.8f);
            if (step > 1) Assert.InRange(last / before, 0.9f, 1.1f);
            before = last;
            World.Step();
        }
    }

    /// <summary>Sparks and marks right before the camera: only the plain look makes them smaller.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void TheFullLookLeavesEffectsTheirSize(bool isFull)
    {
        var scene = World3D<SpriteRendererOstrel>(Vector3.Zero);
        RenderSettings.HighQuality = isFull;
        var spark = Vector3.One;
        float mark = 1;
        // Only the values of the third step are judged, after two steps full of effects have gone
        // before.
        for (int step = 0; step < 3; step++)
        {
            for (int i = 0; i < 30; i++)
            {
                spark = Vector3.One;
                Assert.True(scene.Renderer.LeftOfFlash(new Vector3(0, 0, 40), ref spark, 0) > 0);
            }
            mark = scene.Renderer.AtMostWhenPlain(0.1f, new Vector3(0, 0, 20), 1, 0);
            World.Step();
        }
        // The setting is shared by the whole program, so it goes back before the final check can
        // throw.
        RenderSettings.HighQuality = true;
        Assert.Equal((isFull, isFull), (spark == Vector3.One, mark == 1));
    }

    [Fact]
    public void ShadowsLieOnTheGround()
    {
        var one = World3D<SpriteRendererTarvik1>(Vector3.Zero);
        // The points run around the outline, while a quad wants them as first, fourth, second,
        // third.
        Vector3[] points = [new(0, 0, 1), new(1, 0, 1), new(1, 0, -1), new(0, 0, -1)];
        Assert.True(one.Renderer.Insert3DSpriteShadow(points, 0, 1.5f));
        Assert.Equal("0,0,1 0,0,-1 1,0,1 1,0,-1", one.Quad());
        // A brightness of 1.5 is held at 1 and gives white; further down, -1 is held at 0 and
        // gives opaque black.
        Assert.Equal(Color32.White, one.ColorOf(0));

        var two = World3D<SpriteRendererOstrel>(Vector3.Zero);
        GameController.TheTerrainScript = null;
        // Without a terrain there is no ground to lie on and the shadow is refused.
        Assert.False(two.Renderer.Insert3DSpriteShadow(new Vector3(0, 5, 0), 10, 0, 1));
        GameController.TheTerrainScript = new TerrainScript { Visible = false };
        GameController.TheTerrainScript.SetFakeY(false, 1, 0, 0, 0, 0);
        Assert.True(two.Renderer.Insert3DSpriteShadow(new Vector3(0, 5, 0), 10, 0, -1, 0.5f));
        GameController.TheTerrainScript = null;
        // The height is the ground's 1 plus the lift of 0.5, and the 5 of the place does not
        // count. With a size of 10 the corners lie 10 away along the axes.
        Assert.Equal("0,1.5,10 -10,1.5,0 10,1.5,0 0,1.5,-10", two.Quad());
        Assert.Equal(new Color32(0, 0, 0, 255), two.ColorOf(0));
    }

    [Fact]
    public void DustAroundTheCameraComesRoundToTheFront()
    {
        var scene = World3D<SpriteRendererOstrel>(Vector3.Zero);
        // This quad is there to be overwritten: the update starts again at quad 0, which is why 8
        // vertices are filled below and not 12.
        scene.Renderer.Insert3DSpriteRelCamera(Vector3.One, Vector3.One, Color.White, 0);
        Assert.True(
            scene.Renderer.Update3DSpriteRelCamera([new(0, 0, -100), new(0, 0, 500)], Vector3.Zero, new Color(1, 0.5f, 0), 0, 0, 500));
        // The point at -100 is behind the camera and moves on by the range of 500 to 400.
        Assert.Equal("0,0,400 0,0,400 0,0,400 0,0,400", scene.Quad());
        // Colour and alpha dim together with distance: 0.6 of 255 is 153 at 400, and 0.4 of 255 is
        // 102 at 500.
        Assert.Equal(new Color32(153, 76, 0, 153), scene.ColorOf(0));
        Assert.Equal(new Color32(102, 51, 0, 102), scene.ColorOf(4));
        Assert.Equal(8, scene.Fill());
        scene.Renderer.Update3DSpriteRelCameraStreched(
            [new(1, 0, -1), new(2, 0, 1), new(1, 0, -1), new(2, 0, -2)], Vector3.Zero, Color.White, 0, 0, 500);
        // Two points make one streak, and it only moves when both ends are behind. The first pair
        // has an end at 1 and stays; the second goes from -1 and -2 to 499 and 498.
        Assert.Equal("1,0,-1 1,0,-1 2,0,1 2,0,1", scene.Quad());
        Assert.Equal("1,0,499 1,0,499 2,0,498 2,0,498", scene.Quad(1));
        scene.Renderer.Update3DSpriteRelCamera(new Vector3[99], Vector3.One, Color.White, 0, 0, 500);
        // Of 99 points only 32 get a quad, and the rest are dropped without an error.
        Assert.Equal(32 * 4, scene.Fill());
    }

    // A centred sprite of 2 by 2 at a place around the camera, and its turn.
    [Theory]
    [InlineData(0, 0, 100, 0, "-1,1,100 -1,-1,100 1,1,100 1,-1,100")]
    [InlineData(0, 0, 100, 90, "-1,-1,100 1,-1,100 -1,1,100 1,1,100")]
    [InlineData(100, 0, 0, 0, "100,1,1 100,-1,1 100,1,-1 100,-1,-1")]
    [InlineData(0, 0, -100, 0, "1,1,-100 1,-1,-100 -1,1,-100 -1,-1,-100")]
    public void PlanetsFaceTheMiddle(float x, float y, float z, float turn, string corners)
    {
        // Room for two quads, so that the third insert below has to fail.
        var scene = new SpriteScene<SpriteRendererOstrel>(
            CameraType.CameraType3DCameraSpace, 2, new RenderingParameters(Blending.Alpha, 2002, false));
        scene.Renderer.AddInfo([SpriteScene<SpriteRendererOstrel>.Sprite(2, 2, 1, 1)], [Texture.White]);
        var place = new Vector3(x, y, z);
        Assert.True(scene.Renderer.Insert3DSpriteCameraSpace(place, Vector3.One, Color.White, turn, 0));
        Assert.Equal(corners, scene.Quad());
        scene.Renderer.Insert3DSpriteCameraSpace(Vector3.UnitX, 0);
        Assert.False(scene.Renderer.Insert3DSpriteCameraSpace(Vector3.UnitX, 0));
        scene.Renderer.Update3DSpriteCameraSpace(1, place, turn, 0);
        Assert.Equal(corners, scene.Quad(1));

        // It keeps its distance and its direction however the camera moves and turns.
        scene.Holder.SetPose(new Vector3(1000, 0, 0), Maths.Euler(20, 30, 40));
        scene.Renderer.RelCameraPosOffset = Vector3.UnitY;
        for (int i = 0; i < 3; i++) World.Step();
        // The matrix holds the camera's position plus the offset of 1 upwards, and nothing of its
        // rotation.
        Assert.Equal(Matrix4x4.CreateTranslation(1000, 1, 0), Graphics.Requests.Single().Matrix);
    }

    [Fact]
    public void QuadsAreRewrittenInPlace()
    {
        var scene = World3D<SpriteRendererFrontEnd>(new Vector3(100, 0, 0));
        scene.Renderer.AddInfo();
        scene.Renderer.Update3DSprite(3, new Vector3(101, 2, 3), Vector3.Zero, new Color(1, 0, 0), 0);
        // The camera's 100 is taken off 101. Quad 2 stays at zero and the fill stays at 0, because
        // an update writes to its own quad without claiming any.
        Assert.Equal("1,2,3 1,2,3 1,2,3 1,2,3", scene.Quad(3));
        Assert.Equal("0,0,0 0,0,0 0,0,0 0,0,0", scene.Quad(2));
        Assert.Equal(0, scene.Fill());
        scene.Renderer.Update3DSprite(3, new Color(0, 0, 1), 0);
        // Vertex 15 is the last one of quad 3. Changing the colour alone must leave the corners as
        // they were.
        Assert.Equal(new Color32(0, 0, 255, 255), scene.ColorOf(15));
        Assert.Equal("1,2,3 1,2,3 1,2,3 1,2,3", scene.Quad(3));
        scene.Renderer.Insert3DBox([new(1, 2, 3), new(4, 5, 6), new(7, 8, 9), new(1, 1, 1)], Color.White);
        scene.Renderer.Insert3DBox(new Vector3(0, 10, 5), 4, 2, Color.White);
        // Box points are taken as they are, without subtracting the camera's 100. The second box
        // grows from its place 4 to the right and 2 down.
        Assert.Equal("1,2,3 4,5,6 7,8,9 1,1,1", scene.Quad(0, 0, 1));
        Assert.Equal("0,8,5 4,8,5 0,10,5 4,10,5", scene.Quad(1, 0, 1));
    }

    private static SpriteScene<T> World3D<T>(Vector3 camera) where T : SpriteRenderer, new()
    {
        var scene = new SpriteScene<T>(CameraType.CameraType3DUniverseSpace);
        scene.Renderer.AddInfo([TenByTwenty], [Texture.White]);
        scene.Holder.Position = camera;
        // Inserts work with the cached camera, so this has to follow the move; without it the
        // corners would still refer to the old position.
        scene.Renderer.PreUpdateCachedMatrix();
        return scene;
    }
}
