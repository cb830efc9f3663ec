namespace Tarvik.Engine;

public enum LightKind : byte
{
    Directional,
    Point,
}

/// <summary>The sun of a scene (shines along its object's +z), or a lamp.</summary>
public sealed class Light : Component
{
    public LightKind Kind { get; set; }

    public Color Color { get; set; } = Color.White;

    public float Intensity { get; set; } = 1;

    /// <summary>A lamp's light ends here.</summary>
    public float Range { get; set; } = 10;

    /// <summary>
    /// How strongly it is seen itself, with its mirror images in the camera's lens, while nothing stands before it.
    /// A light with an empty layer mask does only this.
    /// </summary>
    public float Flare { get; set; }

    /// <summary>Bits of the object layers that it reaches.</summary>
    public int LayerMask { get; set; } = -1;

    protected internal override void OnEnable() => Graphics.LightList.Add(this);

    protected internal override void OnDisable() => Graphics.LightList.Remove(this);
}
