using System.Numerics;

namespace Tarvik.Engine;

/// <summary>A picture, or a part of one, for canvases.</summary>
/// <param name="UvMin">The lower-left corner within the texture; V runs upwards.</param>
public sealed record Sprite(Texture Texture, Vector2 UvMin, Vector2 UvMax)
{
    public Sprite(Texture texture) : this(texture, Vector2.Zero, Vector2.One)
    {
    }

    /// <summary>A plain surface, to be coloured by what shows it.</summary>
    public static Sprite Plain { get; } = new(Texture.White);
}
