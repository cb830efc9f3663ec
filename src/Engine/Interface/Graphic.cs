namespace Tarvik.Engine;

/// <summary>Something that a canvas draws or that takes presses there. It brings a rectangle if its object has none.</summary>
public abstract class Graphic : Component
{
    public Rectangle Rectangle { get; private set; } = null!;

    protected internal override void Awake() => Rectangle = Object.GetComponent<Rectangle>() ?? Object.AddComponent<Rectangle>();

    internal virtual void Draw(CanvasPainter painter, float alpha)
    {
    }
}
