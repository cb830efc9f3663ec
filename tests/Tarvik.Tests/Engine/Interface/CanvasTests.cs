/*
 * Checks where rectangles land on the picture and how fingers and the mouse reach buttons,
 * direction pads and sliders. Each test builds a canvas, puts touches or a mouse into Hands, and
 * calls World.Step, during which Devices samples them and the controls react. Display, World and
 * Devices.Feed are static, so they are set before each test and put back after it.
 */
using System.Numerics;
using Tarvik.Engine;

namespace Tarvik.Tests;

public sealed class CanvasTests : IDisposable
{
    private readonly Hands hands = new();

    private sealed class Hands : IDeviceFeed
    {
        public readonly List<Touch> Touches = [];
        public Vector2? Mouse;
        public bool MousePressed;

        public void Sample(Devices.DeviceState state)
        {
            // Touches are reported again at each sample until Set replaces them, so a test has to
            // move the phases on by itself.
            foreach (var touch in Touches) state.Touch(touch);
            // Without a position the mouse isn't reported at all, whatever MousePressed says.
            if (Mouse is { } position) state.PointMouse(position, MousePressed);
        }

        public void Set(params Touch[] touches)
        {
            Touches.Clear();
            Touches.AddRange(touches);
        }
    }

    public CanvasTests()
    {
        World.Clear(survivorsToo: true);
        Display.SetSize(1280, 800);
        Devices.Feed = hands;
    }

    public void Dispose()
    {
        Devices.Feed = null;
        Display.SetSize(1280, 800);
        World.Clear(survivorsToo: true);
    }

    private static SceneObject NewCanvas(Vector2 reference)
    {
        var canvas = new SceneObject("canvas");
        canvas.AddComponent(new CanvasScaler { ReferenceResolution = reference });
        canvas.AddComponent<Canvas>();
        return canvas;
    }

    [Fact]
    public void RectanglesFollowAnchorsOffsetsScaleAndPictureSize()
    {
        // The picture is twice the reference size, so each offset and size counts double. The
        // panel's left edge is 0.5 * 1280 + 10 * 2 = 660, its right edge 1280 - 30 * 2 = 1220.
        var canvas = NewCanvas(new Vector2(640, 400));
        var panel = new SceneObject("panel", canvas).AddComponent(new Rectangle
        {
            AnchorMin = new Vector2(0.5f, 0), AnchorMax = new Vector2(1, 1), OffsetMin = new Vector2(10, 20), OffsetMax = new Vector2(-30, -40),
        });
        // Anchored to the panel's top left corner, (660, 720), the knob has its centre at (760,
        // 620) and measures 40 by 20 pixels.
        var knob = Rectangle.Create("knob", panel.Object, new Vector2(0, 1), new Vector2(50, -50), new Vector2(20, 10));
        Assert.Equal((new Vector2(660, 40), new Vector2(1220, 720)), (panel.PixelMin, panel.PixelMax));
        Assert.Equal((new Vector2(740, 610), new Vector2(780, 630)), (knob.PixelMin, knob.PixelMax));

        // The object's scale enlarges the knob around its centre but doesn't move it; the doubled
        // position does that, to (860, 520).
        knob.Object.LocalScale = new Vector3(2);
        knob.AnchoredPosition *= 2;
        Assert.Equal((new Vector2(820, 500), new Vector2(900, 540)), (knob.PixelMin, knob.PixelMax));

        // Now the scale is 1, and the same objects must give new pixels without being touched.
        Display.SetSize(640, 400);
        Assert.Equal((new Vector2(410, 250), new Vector2(450, 270)), (knob.PixelMin, knob.PixelMax));
        canvas.SetActive(false);
        // The place of a rectangle can still be asked for while its canvas is inactive.
        Assert.True(knob.Contains(new Vector2(411, 251)));
        Assert.False(knob.Contains(new Vector2(409, 251)));
    }

    [Fact]
    public void APressReachesTheTopmostButtonAndItsReleaseToo()
    {
        var canvas = NewCanvas(new Vector2(1280, 800));
        var heard = new List<string>();
        Button Make(string name)
        {
            var button = Rectangle.Create(
                name, canvas, Vector2.Zero, new Vector2(100, 100), new Vector2(100)).Object.AddComponent<Button>();
            // Listening to every kind makes an unexpected event show up in the list, too.
            foreach (var kind in Enum.GetValues<PointerEventKind>()) button.Add(kind, e => heard.Add($"{name} {e.Kind}"));
            return button;
        }
        // Both buttons cover the same square from 50 to 150; the one made later lies on top.
        Make("below");
        var above = Make("above");
        var inside = new Vector2(110, 90);

        hands.Set(new Touch(7, inside, TouchPhase.Began));
        World.Step();
        hands.Set(new Touch(7, inside, TouchPhase.Stationary));
        World.Step();
        hands.Set(new Touch(7, inside, TouchPhase.Ended));
        World.Step();
        Assert.Equal(["above Down", "above Up", "above Click"], heard);

        // A finger that slides in presses nothing; a button hidden under the finger hears the release alone.
        heard.Clear();
        hands.Set(new Touch(8, new Vector2(400, 400), TouchPhase.Began));
        World.Step();
        hands.Set(new Touch(8, inside, TouchPhase.Moved), new Touch(9, inside, TouchPhase.Began));
        World.Step();
        above.Object.SetActive(false);
        hands.Set();
        World.Step();
        Assert.Equal(["above Down", "above Up"], heard);

        heard.Clear();
        // The button below is still active under the finger, so the silence comes from the
        // disabled Raycaster.
        canvas.AddComponent<Raycaster>().Enabled = false;
        hands.Set(new Touch(1, inside, TouchPhase.Began));
        World.Step();
        Assert.Empty(heard);
    }

    [Fact]
    public void FingersHoldActionsAsAPadWouldAndTheMouseOnlyPressesMenus()
    {
        var canvas = NewCanvas(new Vector2(1280, 800));
        Rectangle.Create("fire", canvas, Vector2.Zero, new Vector2(100, 100), new Vector2(100)).Object.AddComponent(
            new Button { Action = GameAction.ButtonA });
        Rectangle.Create("stick", canvas, Vector2.Zero, new Vector2(400, 100), new Vector2(100)).Object.AddComponent<DirectionPad>();
        int presses = 0;
        // A mouse press adds 1 and a finger's 100, so the final 1 proves a single press, made by
        // the mouse.
        Rectangle.Create("menu", canvas, Vector2.Zero, new Vector2(700, 100), new Vector2(100)).Object.AddComponent<Button>()
            .Add(PointerEventKind.Down, e => presses += e.Finger == PointerEvent.Mouse ? 1 : 100);

        // The pad reaches 50 pixels from its centre at y 100, so a finger at 125 pushes it
        // halfway, 0.5.
        hands.Set(new Touch(0, new Vector2(100, 100), TouchPhase.Began), new Touch(1, new Vector2(400, 125), TouchPhase.Began));
        World.Step();
        Assert.True(Devices.IsHeld(GameAction.ButtonA));
        Assert.Equal(InputSource.Custom, Devices.SourceOf(GameAction.ButtonA));
        Assert.Equal(0.5f, Devices.Axis(GameAxis.LstickVertical), 3);
        Assert.Equal(InputSource.Custom, Devices.SourceOf(GameAxis.LstickVertical));

        hands.Set();
        hands.MousePressed = true;
        // The mouse presses on the fire button, the stick and the menu in turn. It is let go
        // between them, so that each place gets a fresh press.
        foreach (float x in new[] { 100, 400, 700f })
        {
            hands.Mouse = new Vector2(x, 110);
            World.Step();
            Assert.False(Devices.IsHeld(GameAction.ButtonA));
            Assert.Equal(0, Devices.Axis(GameAxis.LstickVertical));
            hands.MousePressed = false;
            World.Step();
            hands.MousePressed = true;
        }
        Assert.Equal(1, presses);
    }

    [Fact]
    public void ASliderFollowsTheFingerBeyondItsEnds()
    {
        var canvas = NewCanvas(new Vector2(1280, 800));
        var slider = Rectangle.Create(
            "volume", canvas, Vector2.Zero, new Vector2(300, 100), new Vector2(200, 20)).Object.AddComponent<Slider>();
        // Set before the handler is added, so this change isn't recorded.
        slider.Value = 0.25f;
        var values = new List<float>();
        slider.ValueChanged += values.Add;
        // The slider spans x 200 to 400, so 250 means 0.25, which is reported although the value
        // was already that. Later the finger is far above the slider but still moves it, and x 900
        // stops at 1.
        hands.Set(new Touch(0, new Vector2(250, 100), TouchPhase.Began));
        World.Step();
        hands.Set(new Touch(0, new Vector2(300, 300), TouchPhase.Moved));
        World.Step();
        hands.Set(new Touch(0, new Vector2(900, 300), TouchPhase.Moved));
        World.Step();
        Assert.Equal([0.25f, 0.5f, 1f], values);
    }
}
