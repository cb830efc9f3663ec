using Tarvik.Engine;

namespace Tarvik;

/// <summary>A ball of snow that rolls at the robot.</summary>
public sealed partial class SnowBallScript : Component, IActor
{
    public void Init() => throw new NotImplementedException();
}
