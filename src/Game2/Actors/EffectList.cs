namespace Tarvik;

/// <summary>The draw lists of <see cref="GameController.SpriteEffect"/>.</summary>
internal static class EffectList
{
    public const int Covering = 0;
    public const int Shining = 1;
    public const int Darkening = 2;

    /// <summary>They shine as well, behind all that covers.</summary>
    public const int Stars = 3;
}
