using Tarvik.Engine;

namespace Tarvik;

/// <summary>An enemy that rolls at the robot.</summary>
public sealed partial class L5EnemyballScript : Component, IActor
{
    public void Init() => throw new NotImplementedException();
}
