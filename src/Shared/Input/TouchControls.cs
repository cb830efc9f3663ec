/*
 * Assembles the object tree of the on-screen controls and cuts their icons out of one shared
 * texture. Build stacks a canvas, a group with the pad, the buttons and the touch areas, and then
 * a TouchControlUI that receives references to them and from there on scales, re-dresses and hides
 * them. Add places a button through AddButton and gives it its action. The group starts
 * transparent and shows once TouchControlUI.ToggleVisibility asks for it.
 */
using System.Numerics;
using Tarvik.Content.Pictures.Shell;
using Tarvik.Engine;

namespace Tarvik;

/// <summary>Builds the pad on the glass.</summary>
public static class TouchControls
{
    public const string Name = "Touch Control Canvas";

    private const string Texture = "touch-controls";

    /// <summary>Menus and pages lie over the controls.</summary>
    private const int CanvasOrder = -10;

    private static readonly Vector2 BottomRight = new(1, 0);

    /// <summary>An icon's normal and pressed picture.</summary>
    public static Sprite[] SpritesOf(TouchIcon icon)
    {
        var texture = Assets.Texture(Texture);
        var cell = new Vector2(1f / TouchControlArt.Columns, 1f / TouchControlArt.Rows);
        var sprites = new Sprite[2];
        for (int pressed = 0; pressed < 2; pressed++)
        {
            // Icons lie in bands of two rows, normal above pressed, so the division must come
            // before the doubling. With 4 columns, icon 5 would stand in column 1, in row 2 normal
            // and in row 3 pressed.
            int row = (int)icon / TouchControlArt.Columns * 2 + pressed;
            // Rows count from the top but the corner's y from the bottom, hence the flip: row 0
            // gets the highest y.
            var corner = new Vector2((int)icon % TouchControlArt.Columns, TouchControlArt.Rows - 1 - row) * cell;
            sprites[pressed] = new Sprite(texture, corner, corner + cell);
        }
        return sprites;
    }

    /// <summary>A button that shows an icon.</summary>
    public static (Button Button, Picture Picture) AddButton(Rectangle place, TouchIcon icon)
    {
        var sprites = SpritesOf(icon);
        var picture = place.Object.AddComponent(new Picture { Sprite = sprites[0], KeepsProportions = true });
        // Only the pressed slot is filled here. For attack, bomb and lock-on, TouchControlUI.Dress
        // replaces the whole swap when the button mode changes.
        return (place.Object.AddComponent(new Button { Sprites = new SpriteSwap(null, sprites[1], null, null) }), picture);
    }

    /// <summary>Without a touch screen none of these pictures are needed in a level.</summary>
    public static void PutAway()
    {
        // The texture stays while no pad is plugged in or the last input was Custom, the same test
        // by which VirtualControllerManager wants the controls shown.
        if (VirtualControllerManager.IsJoystickPluggedIn && TheJoyScript.LastInputType != InputSourceKind.Custom)
            Assets.Texture(Texture).PutAway();
    }

    public static SceneObject Build()
    {
        var root = new SceneObject(Name);
        root.AddComponent(new CanvasScaler { UnitsPerInch = TouchControlUI.UnitsPerInch });
        root.AddComponent(new Canvas { Order = CanvasOrder });
        root.AddComponent<Raycaster>();

        // Must stay the first child of the root, because TouchControlUI.Awake takes the
        // CanvasGroup from Children[0].
        var group = Rectangle.Fill("Controls", root);
        group.Object.AddComponent(new CanvasGroup { Alpha = 0 });
        var region = Rectangle.Fill("Touch Region", group.Object);
        var safeArea = Rectangle.Fill("Safe Area", group.Object);
        var fitter = new SafeAreaAdjuster();
        fitter.SetParameters(true, SpriteRenderer.PROJECTION_SCREEN_ASPECT_RATIO, true, true);
        safeArea.Object.AddComponent(fitter);

        var pad = BuildPad(safeArea.Object);
        var buttons = Rectangle.Fill("Buttons", safeArea.Object);
        // Scaling works about the pivot, so the buttons grow from the corner inward and not past
        // the edge.
        buttons.Pivot = BottomRight;
        // Offsets and sizes are canvas units before scale and spread: 1.5 units are 0.6 inch.
        var (attack, attackPicture) = Add(buttons, "Attack", TouchIcon.Lasers, GameAction.ButtonA, new(-1.5f, 1.5f), 2.1f);
        var (lockon, lockonPicture) = Add(buttons, "Lock-on", TouchIcon.LockOn, GameAction.ButtonB, new(-3.35f, 1.15f), 1.6f);
        var (bomb, bombPicture) = Add(buttons, "Bomb", TouchIcon.Bomb, GameAction.ButtonX, new(-1.15f, 3.35f), 1.5f);
        var (left, _) = Add(buttons, "Left dash", TouchIcon.DashLeft, GameAction.ButtonL, new(-4.05f, 2.6f), 1.15f);
        var (right, _) = Add(buttons, "Right dash", TouchIcon.DashRight, GameAction.ButtonR, new(-2.75f, 2.95f), 1.15f);

        // The middle confirms in menus; the arrows of the front end stand outside it.
        var middle = Rectangle.Fill("Selection Area", group.Object);
        middle.AnchorMin = new Vector2(.2f, .15f);
        middle.AnchorMax = new Vector2(.8f, .9f);

        // A diagonal of 8.75 inches lies halfway between 4.5 and 13, which gives a scale of 1.125
        // and a spread of 1.3. Beyond either end the limits hold; the minimums keep their default
        // of 1.
        root.AddComponent(new TouchControlUI
        {
            minDiagonalInches = 4.5f,
            maxDiagonalInches = 13,
            maxControlsScale = 1.25f,
            maxButtonSpread = 1.6f,
            ResizeControls = true,
            touchRegion = region,
            buttonsSafeAreaAdjuster = fitter,
            dpad = pad,
            buttonsRootGame = buttons.Object,
            attackButton = attack,
            bombButton = bomb,
            lockonButton = lockon,
            leftDashButton = left,
            rightDashButton = right,
            attackButtonImage = attackPicture,
            bombButtonImage = bombPicture,
            lockonButtonImage = lockonPicture,
            TK1AttackButtonTextures = SpritesOf(TouchIcon.Lasers),
            TK1BombButtonTextures = SpritesOf(TouchIcon.Bomb),
            TK1LockonButtonTextures = SpritesOf(TouchIcon.LockOn),
            TK2AirAttackButtonTextures = SpritesOf(TouchIcon.AirShot),
            TK2GroundRangedAttackButtonTextures = SpritesOf(TouchIcon.GroundShot),
            TK2GroundMeleeAttackButtonTextures = SpritesOf(TouchIcon.Punch),
            TK2VehicleAttackButtonTextures = SpritesOf(TouchIcon.Cannon),
            TK2SpecialButtonTextures = SpritesOf(TouchIcon.Special),
            TK2JumpButtonTextures = SpritesOf(TouchIcon.Jump),
            rectSelectionArea = middle,
            rectSelectionAnywhere = Rectangle.Fill("Selection Anywhere", group.Object),
        });
        root.AddComponent<VirtualControllerManager>();
        return root;
    }

    private static SceneObject BuildPad(SceneObject parent)
    {
        var place = Rectangle.Create("Direction Pad", parent, Vector2.Zero, new Vector2(2.3f, 2.2f), new Vector2(3.4f));
        // TouchControlUI scales this object itself, so the pivot in the lower left corner makes
        // the pad grow up and to the right, away from the screen's edges.
        place.Pivot = Vector2.Zero;
        place.Object.AddComponent(new Picture { Sprite = SpritesOf(TouchIcon.Pad)[0] });
        var knob = Rectangle.Create("Knob", place.Object, new Vector2(.5f), Vector2.Zero, new Vector2(1.25f));
        knob.Object.AddComponent(new Picture { Sprite = SpritesOf(TouchIcon.Knob)[0], Color = new Color(1, 1, 1, .8f) });
        place.Object.AddComponent(new DirectionPad { Knob = knob });
        return place.Object;
    }

    private static (Button Button, Picture Picture) Add(
        Rectangle parent, string name, TouchIcon icon, GameAction action, Vector2 position, float size)
    {
        var added = AddButton(Rectangle.Create(name, parent.Object, BottomRight, position, new Vector2(size)), icon);
        added.Button.Action = action;
        return added;
    }
}
