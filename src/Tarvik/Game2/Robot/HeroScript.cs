using Tarvik.Engine;

namespace Tarvik;

/// <summary>The player's robot.</summary>
public sealed partial class HeroScript : Component
{
}
