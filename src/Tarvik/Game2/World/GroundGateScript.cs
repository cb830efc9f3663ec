using Tarvik.Engine;

namespace Tarvik;

/// <summary>The two fences of a ground section.</summary>
public sealed partial class GroundGateScript : Component
{
}
