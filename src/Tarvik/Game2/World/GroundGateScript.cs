using System.Numerics;
using Tarvik.Engine;

namespace Tarvik;

/// <summary>The two fences of a ground section.</summary>
public sealed partial class GroundGateScript : Component
{
    /// <summary>Holds a position in front of the far fence.</summary>
    public bool ClampGate(ref Vector3 pos, float distance, bool smooth) => throw new NotImplementedException();

    /// <summary>Keeps a position from going back past the first fence.</summary>
    public bool ClampGateStart(ref Vector3 pos, float distance, bool smooth) => throw new NotImplementedException();
}
