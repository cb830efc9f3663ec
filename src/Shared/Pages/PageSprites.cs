using Tarvik.Engine;
using static Tarvik.SpriteRenderer;

namespace Tarvik;

/// <summary>The renderers that pages draw with, on the camera of the virtual screen.</summary>
/// <typeparam name="TRenderer">The game's own.</typeparam>
public static class PageSprites<TRenderer> where TRenderer : SpriteRenderer, new()
{
    public static TRenderer Add(SceneObject camera, int quads, params RenderingParameters[] lists)
    {
        var sprite = camera.AddComponent<TRenderer>();
        sprite.Initialize(CameraType.CameraType2D, quads, lists, 2);
        return sprite;
    }

    /// <summary>The lists of a page of pictures: three on top of each other, and boxes without texture.</summary>
    public static TRenderer AddForPictures(SceneObject camera, int boxQueue = 4003, int quads = 128) => Add(
        camera, quads, new(Blending.Alpha, 4000, true), new(Blending.Alpha, 4001, true), new(Blending.Alpha, 4002, true),
        new(Blending.NoTextureAlpha, boxQueue, true));

    /// <summary>The quiet picture behind menus.</summary>
    public static TRenderer AddBackground(SceneObject camera, SCRTextureFile layout, string texture)
    {
        var sprite = Add(camera, 8, new RenderingParameters(Blending.Alpha, 3990, true));
        sprite.AddPicture(layout, texture);
        return sprite;
    }
}

public static class PageSprites
{
    public static int AddPicture(this SpriteRenderer sprite, SCRTextureFile layout, string texture) =>
        sprite.AddInfo(layout, [Assets.Texture(texture)]);

    /// <summary>Registers the atlas of the score pages.</summary>
    /// <param name="set">Before the names of its textures: each game paints them in its own finishes.</param>
    public static void AddStatAtlas(this SpriteRenderer sprite, string set = "") =>
        sprite.AddInfo(statSpriteInfo.spriteInfo, Array.ConvertAll([0, 1, 2], i => Assets.Texture($"{set}StatTexture{i}")));

    /// <summary>Registers the atlas of the options' words.</summary>
    public static void AddOptionAtlas(this SpriteRenderer sprite, string set = "") =>
        sprite.AddInfo(OptionsSpriteInfo.spriteInfo, Array.ConvertAll([0, 1, 2, 3, 4], i => Assets.Texture($"{set}OptionsTexture{i}")));

    /// <summary>Forgets what the pages have drawn in this step.</summary>
    public static void DropDrawn(SceneObject camera)
    {
        var made = camera.Components;
        for (int i = 0; i < made.Count; i++) (made[i] as SpriteRenderer)?.DropQueued();
    }
}
