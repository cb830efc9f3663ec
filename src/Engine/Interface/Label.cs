namespace Tarvik.Engine;

public enum Alignment : byte
{
    Left,
    Center,
    Right,
}

/// <summary>One line of text, or several parted by line breaks, centred up and down in its rectangle.</summary>
public sealed class Label : Graphic
{
    public string Text { get; set; } = "";

    /// <summary>Height of a line in units of the canvas.</summary>
    public float Size { get; set; } = 32;

    public Alignment Alignment { get; set; } = Alignment.Center;

    /// <summary>Its alpha fades the text alone.</summary>
    public Color Color { get; set; } = Color.White;
}
