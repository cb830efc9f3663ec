using Tarvik.Engine;

namespace Tarvik;

/// <summary>The ground: drawn, and asked for its height.</summary>
public sealed partial class TerrainScript : Component
{
}
