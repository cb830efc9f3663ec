using Tarvik.Engine;

namespace Tarvik;

/// <summary>Bloom on the finished picture of a camera.</summary>
public sealed class OstrelBloomScript : Component
{
}
