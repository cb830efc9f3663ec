using System.Numerics;
using Tarvik.Engine;

namespace Tarvik;

/// <summary>A marker for those who lay out levels: it drops onto the ground and shows its slope.</summary>
public sealed class DebugGround : Component
{
    /// <summary>Sets the object down.</summary>
    /// <returns>The ends of a line that stands on the ground there.</returns>
    public (Vector3 Foot, Vector3 Tip) Mark()
    {
        var terrain = GameController.TheTerrainScript!;
        var p = Object.Position;
        Object.Position = p with { Y = terrain.GetBaseYN(p) };
        return (Object.Position, Object.Position + terrain.LastNormal * 50);
    }
}
