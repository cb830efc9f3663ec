using System.Numerics;
using Tarvik.Content.Pictures.Shell;
using Tarvik.Engine;

namespace Tarvik;

/// <summary>
/// What the buttons for fingers and the mouse are put together from. Where a screen draws what can be pressed, an invisible
/// area lies over it; what no screen draws is a plate with a caption or an icon.
/// </summary>
public static class OverlayParts
{
    private static readonly Color Plate = new(0.03f, 0.05f, 0.12f, 0.6f);

    /// <summary>Middle and size in pixels of the virtual screen, 1280 by 800 from the top-left corner.</summary>
    public readonly record struct Place(float X, float Y, float Width, float Height)
    {
        public static readonly Place Screen = new(640, 400, 1280, 800);
        public static readonly Place BackCorner = new(60, 56, 88, 88);
    }

    /// <summary>The canvas that all parts of a scene lie on.</summary>
    public static CanvasGroup Layer(string name)
    {
        var canvas = new SceneObject(name);
        canvas.AddComponent<Canvas>();
        canvas.AddComponent<CanvasScaler>();
        canvas.AddComponent<Raycaster>();
        return canvas.AddComponent<CanvasGroup>();
    }

    /// <summary>Parts that are shown and hidden together.</summary>
    public static SceneObject Group(string name, SceneObject parent) => Rectangle.Fill(name, parent).Object;

    /// <summary>A button over something that the screen draws.</summary>
    public static Button Area(string name, SceneObject parent, Place at) => Put(name, parent, at).AddComponent<Button>();

    public static Button Button(string name, SceneObject parent, Place at, string caption)
    {
        var plate = Put(name, parent, at);
        plate.AddComponent(new Picture { Sprite = Sprite.Plain, Color = Plate });
        Caption(plate, new(at.Width / 2, at.Height / 2, at.Width, at.Height), caption, 28);
        return plate.AddComponent<Button>();
    }

    public static Button Button(string name, SceneObject parent, Place at, TouchIcon icon) =>
        TouchControls.AddButton(Put(name, parent, at).GetComponent<Rectangle>()!, icon).Button;

    public static Slider Bar(string name, SceneObject parent, Place at) => Put(name, parent, at).AddComponent<Slider>();

    public static Label Caption(SceneObject parent, Place at, string text, float size) =>
        Put("caption", parent, at).AddComponent(new Label { Text = text, Size = size });

    public static SceneObject Put(string name, SceneObject parent, Place at) =>
        Rectangle.Create(name, parent, new Vector2(0, 1), new Vector2(at.X, -at.Y), new Vector2(at.Width, at.Height)).Object;
}
