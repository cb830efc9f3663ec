using System.Numerics;

namespace Tarvik.Engine;

/// <summary>
/// Pictures, labels, sliders and buttons over the finished picture. Everything below the canvas's object that has a
/// <see cref="Rectangle"/> belongs to it; what stands later in the tree is drawn later and pressed first.
/// </summary>
public sealed class Canvas : Component
{
    internal static readonly List<Canvas> All = [];
    internal static readonly List<(Texture Texture, Vector2 Min, Vector2 Max)> Immediate = [];
    private static readonly CanvasPainter Painter = new();
    private int order;
    private Vector2 size = new(Display.Width, Display.Height);

    /// <summary>Fills the picture.</summary>
    public Rectangle Rectangle { get; private set; } = null!;

    /// <summary>Canvases with higher numbers lie over the others.</summary>
    public int Order
    {
        get => order;
        set
        {
            order = value;
            if (All.Remove(this)) Enlist();
        }
    }

    /// <summary>By the scaler on the same object; without one, a unit is a pixel.</summary>
    public float PixelsPerUnit => Object.GetComponent<CanvasScaler>()?.Factor ?? 1;

    /// <summary>Raised in the step after the picture got another size.</summary>
    public event Action? SizeChanged;

    /// <summary>Draws a texture under all canvases until the next step begins; corners in pixels of the picture.</summary>
    public static void DrawTexture(Texture texture, Vector2 min, Vector2 max) => Immediate.Add((texture, min, max));

    protected internal override void Awake()
    {
        Rectangle = Object.GetComponent<Rectangle>() ?? Object.AddComponent<Rectangle>();
        Rectangle.Canvas = this;
    }

    protected internal override void OnEnable() => Enlist();

    protected internal override void OnDisable() => All.Remove(this);

    internal static void StepPointers()
    {
        Immediate.Clear();
        Pointers.Step();
    }

    internal static List<DrawRequest> Paint() => Painter.Paint();

    internal void NoticeSize()
    {
        var now = new Vector2(Display.Width, Display.Height);
        if (now == size) return;
        size = now;
        SizeChanged?.Invoke();
    }

    /// <summary>Kept in drawing order; of equal ones, the latest is on top.</summary>
    private void Enlist()
    {
        int at = All.Count;
        while (at > 0 && All[at - 1].order > order) at--;
        All.Insert(at, this);
    }
}
