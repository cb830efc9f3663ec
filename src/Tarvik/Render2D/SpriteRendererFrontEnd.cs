namespace Tarvik;

/// <summary>The front end's sprite renderer.</summary>
public sealed class SpriteRendererFrontEnd : SpriteRenderer
{
}
