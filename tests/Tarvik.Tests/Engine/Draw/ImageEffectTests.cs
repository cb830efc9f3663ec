/*
 * Runs the camera's image effects over a sprite with red, green, blue and white quarters and
 * checks the captured pictures. The constructor empties the world, resets the static graphics
 * support, sets up a flat camera and asks for the sprite; a test then adds an effect and captures.
 * The sprite is asked for after the only world step, so it stays in each picture that a test
 * takes.
 */
using System.Numerics;
using Tarvik.Engine;

namespace Tarvik.Tests.Draw;

public sealed class ImageEffectTests : IDisposable
{
    private readonly Texture corners = new(
        "test", new TextureData(2, 2, [255, 0, 0, 255, 0, 255, 0, 255, 0, 0, 255, 255, 255, 255, 255, 255], Wrap.Clamp, false));
    private readonly SceneObject camera;

    public ImageEffectTests()
    {
        World.Clear(survivorsToo: true);
        Graphics.Support = new GraphicsSupport();
        camera = new SceneObject("Main Camera2D") { LocalPosition = new Vector3(0, 0, -10) };
        camera.AddComponent(new Camera { Orthographic = true, OrthographicSize = 5 });
        World.Step();
        var quad = new DynamicMesh(4, DynamicMesh.QuadIndices(1));
        for (int i = 0; i < 4; i++)
        {
            // The corners run top left, top right, bottom left, bottom right; i = 2 gives (-8, -5)
            // with the texture place (0, 0).
            quad.Positions[i] = new Vector3(i % 2 * 16 - 8, 5 - i / 2 * 10, 0);
            quad.Uvs[i] = new Vector2(i % 2, 1 - i / 2);
            quad.Colors[i] = Color32.White;
        }
        quad.Changed();
        Graphics.DrawMesh(quad, Matrix4x4.Identity, new Material(Shader.SpriteAlpha, corners), 8);
    }

    public void Dispose()
    {
        World.Clear(survivorsToo: true);
        // The support is static, and a test that took render textures away would spoil those that
        // follow.
        Graphics.Support = new GraphicsSupport();
    }

    public static TheoryData<ImageEffect> Effects =>
    [
        new OstrelBloomScript(),
        new OstrelBloomScript { quality = OstrelBloomScript.BloomQuality.Cheap, hdr = OstrelBloomScript.HDRBloomMode.Off },
        new OstrelBloomScript { lensflareIntensity = 0.2f, lensflareMode = OstrelBloomScript.LensFlareStyle.Ghosting },
        new OstrelBloomScript { lensflareIntensity = 0.2f, lensflareMode = OstrelBloomScript.LensFlareStyle.Combined },
        new OstrelSunShaftScript(),
        new OstrelSunShaftScript { useDepthTexture = true },
        new EffectVignetScript { blur = 0.1f },
        new EffectVignetScript { mode = EffectVignetScript.AberrationMode.Advanced, intensity = 0 },
        new BloomScript { threshhold = 1 },
        new MyGrabPass(),
    ];

    [PictureTheory]
    [MemberData(nameof(Effects), DisableDiscoveryEnumeration = true)]
    public void PicturesStayUprightUnderEveryEffect(ImageEffect effect)
    {
        camera.AddComponent(effect);
        var picture = PictureMaker.Capture(64, 40);
        // An effect that cannot run switches itself off, and the untouched picture would pass the
        // checks below.
        Assert.True(effect.Enabled);
        // The middles of three quarters; the white one has no strongest channel.
        AssertStrongest(picture, 16, 10, channel: 0);
        AssertStrongest(picture, 48, 10, channel: 1);
        AssertStrongest(picture, 16, 30, channel: 2);
    }

    [PictureFact]
    public void BloomSpreadsLightOnlyWhileItIsOn()
    {
        var bloom = camera.AddComponent(new OstrelBloomScript { bloomBlurIterations = 25 });
        int with = PictureMaker.Capture(64, 40).Rgba.Sum(value => value);
        // The 25 iterations asked for have been cut to 10 by the capture.
        Assert.Equal(10, bloom.bloomBlurIterations);
        bloom.Enabled = false;
        int without = PictureMaker.Capture(64, 40).Rgba.Sum(value => value);
        // The alpha bytes are in both sums, so the two per cent are measured against more than the
        // light alone.
        Assert.True(with > without * 1.02, $"{with} with bloom, {without} without");
    }

    [PictureTheory]
    [InlineData(1279, 639, 319)]
    [InlineData(1280, 320, 160)]
    public void LargePicturesBloomAtALowerSize(int width, int middle, int small)
    {
        camera.AddComponent(new OstrelBloomScript());
        PictureMaker.Capture(width, 64);
        Assert.Contains(Graphics.Temporaries, t => t.Width == middle);
        Assert.Contains(Graphics.Temporaries, t => t.Width == small);
    }

    [PictureFact]
    public void WhatTheMachineCannotDoLeavesThePictureAlone()
    {
        byte[] plain = PictureMaker.Capture(64, 40).Rgba;
        var effect = camera.AddComponent(new OstrelBloomScript());
        Graphics.Support = new GraphicsSupport(RenderTextures: false);
        // Without render textures the picture must match byte for byte, not just look alike.
        Assert.Equal(plain, PictureMaker.Capture(64, 40).Rgba);
        Assert.False(effect.Enabled || effect.isSupported);

        // Switched on again, it tries again.
        Graphics.Support = new GraphicsSupport();
        effect.Enabled = true;
        Assert.True(effect.isSupported && effect.CheckResources());

        // A missing shader must have the same outcome as a missing ability: the effect goes off
        // and the picture stays plain.
        effect.lensFlareShader = null;
        Assert.Equal(plain, PictureMaker.Capture(64, 40).Rgba);
        Assert.False(effect.Enabled);
    }

    private static void AssertStrongest(TextureData picture, int x, int y, int channel)
    {
        // The span holds red, green and blue; the channel asked for must lead both others by more
        // than 40.
        var pixel = picture.Rgba.AsSpan((y * picture.Width + x) * 4, 3);
        for (int i = 0; i < 3; i++)
            Assert.True(i == channel || pixel[channel] > pixel[i] + 40, $"{x},{y}: {pixel[0]} {pixel[1]} {pixel[2]}");
    }
}
