/*
 * Picks a layout from the canvas's size, once in Awake and again whenever the canvas reports a new
 * size. SetOrientation measures and adjusts the scaler, then ToggleView activates the fitting
 * layout and hides the others.
 */
using System.Numerics;
using Tarvik.Engine;

namespace Tarvik;

/// <summary>Shows the one of up to four layouts of a canvas that suits the screen's shape.</summary>
public sealed class OrientationSwitcher : Component
{
    /// <summary>Long side over short side below which a screen counts as a tablet.</summary>
    public const float TABLETRATIOCUTOFF = 1.5f;

    public Rectangle? rectTransform;
    public CanvasScaler? canvasScalar;
    public SceneObject? landscape;
    public SceneObject? portrait;
    public SceneObject? landscapeTablet;
    public SceneObject? portraitTablet;
    public Vector2 landscapeRR = new(1920, 1080);
    public Vector2 portraitRR = new(1080, 1980);

    private Canvas? canvas;

    /// <summary>Finds what nobody has set, the layouts by their names.</summary>
    public void SetupComponents()
    {
        // Fills just what is still null, so values set from outside win and repeated calls do no
        // harm.
        rectTransform ??= Object.GetComponent<Rectangle>();
        canvasScalar ??= Object.GetComponent<CanvasScaler>();
        landscape ??= Child("Landscape");
        portrait ??= Child("Portrait");
        landscapeTablet ??= Child("LandscapeTablet");
        portraitTablet ??= Child("PortraitTablet");
    }

    public void SetOrientation()
    {
        if (portrait == null || landscape == null) return;
        SetupComponents();
        // Without a Rectangle the whole display counts.
        var size = rectTransform?.Size ?? new Vector2(Display.Width, Display.Height);
        // A square counts as landscape.
        bool vertical = size.Y > size.X;
        if (canvasScalar != null)
        {
            canvasScalar.ReferenceResolution = vertical ? portraitRR : landscapeRR;
            canvasScalar.MatchWidthOrHeight = vertical ? 0.8f : 0.2f;
        }
        // 1024 by 768 gives 1.33, a tablet; 1920 by 1080 gives 1.78, none. Exactly 1.5 is none
        // either.
        ToggleView(vertical, MathF.Max(size.X, size.Y) / MathF.Min(size.X, size.Y) < TABLETRATIOCUTOFF);
    }

    /// <summary>A tablet without layouts of its own gets the plain ones.</summary>
    public void ToggleView(bool verticalOrientation, bool tablet)
    {
        bool special = tablet && landscapeTablet != null;
        landscapeTablet?.SetActive(special && !verticalOrientation);
        portraitTablet?.SetActive(special && verticalOrientation);
        landscape?.SetActive(!special && !verticalOrientation);
        portrait?.SetActive(!special && verticalOrientation);
    }

    protected override void Awake()
    {
        SetupComponents();
        if (landscape == null || portrait == null)
        {
            Log.Error("Landscape or Portrait view missing in OrientationSwitcher");
            // Returns before canvas is set, so OnDestroy has nothing to unsubscribe.
            Object.SetActive(false);
            return;
        }
        canvas = Object.GetComponent<Canvas>();
        if (canvas != null) canvas.SizeChanged += SetOrientation;
        // The event tells of later changes only; the first layout has to be chosen here.
        SetOrientation();
    }

    protected override void OnDestroy()
    {
        // Otherwise the canvas would go on calling a destroyed component.
        if (canvas != null) canvas.SizeChanged -= SetOrientation;
    }

    private SceneObject? Child(string name)
    {
        // Looks at direct children only and takes the first of that name.
        foreach (var child in Object.Children)
        {
            if (child.Name == name) return child;
        }
        return null;
    }
}
