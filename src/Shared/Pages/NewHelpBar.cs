using System.Numerics;
using Tarvik.Engine;

namespace Tarvik;

/// <summary>The strip at the bottom of the screen that says which buttons do what.</summary>
public abstract class NewHelpBar
{
    /// <summary>An item's icon, and its cell in the sheet of icons.</summary>
    public enum BUTTON
    {
        A = 0,
        B = 1,
        X = 2,
        Y = 3,
        SELECT = 4,
        START = 5,
        L = 6,
        R = 7,
        UP = 8,
        RIGHT = 9,
        DOWN = 10,
        LEFT = 11,
        LEFT_RIGHT = 12,
        UP_DOWN = 13,
        ALL = 14,
    }

    /// <summary>For pages whose foot is full: the corner below the button that goes on.</summary>
    public static readonly Vector2 Corner = new(1178, 758);

    /// <summary>Under the last row of a table of scores.</summary>
    public static readonly Vector2 BelowTable = new(624, 762);

    /// <summary>One hint.</summary>
    /// <param name="Ox">Moves the icon and the text to the right.</param>
    public readonly record struct Help_Item(BUTTON Button, string Help, float Ox);

    /// <summary>What draws a scene's hints. It stays off until there are some.</summary>
    /// <param name="buttons">The sheet of icons.</param>
    public static T AddRenderer<T>(SceneObject camera2D, Texture buttons, ScreenFont font) where T : SpriteRenderer, new()
    {
        var renderer = camera2D.AddComponent<T>();
        renderer.Initialize(
            SpriteRenderer.CameraType.CameraType2D,
            256,
            [new(SpriteRenderer.Blending.NoTextureAlpha, 4010, true), new(SpriteRenderer.Blending.Alpha, 4011, true)],
            2);
        renderer.AddInfo(tvk1backTextureInfo.textureInfo, [buttons]);
        renderer.InitFontSystem(font, [new(SpriteRenderer.Blending.Alpha, 4012, true)], 256, 256);
        renderer.Enabled = false;
        return renderer;
    }
}
