using System.Numerics;
using Tarvik.Engine;

namespace Tarvik;

/// <summary>The play phase: builds a level, runs all of game one's systems once a frame in a fixed order, and tears it down.</summary>
public static partial class Tarvik1PlayScript
{
    /// <summary>Offset of the water's texture on the level under water.</summary>
    public static Vector2 WaterUV;

    /// <summary>Draws the effects that stand in the world.</summary>
    public static SpriteRendererTarvik1 SpriteEffect = null!;

    /// <summary>The snow of the fourth level, if there is any.</summary>
    public static SceneObject? SnowSystem;

    /// <summary>The player had control when the pause began.</summary>
    public static bool playerHadControlPriorToPause;
}
