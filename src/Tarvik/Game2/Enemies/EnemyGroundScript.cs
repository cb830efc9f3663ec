using Tarvik.Engine;

namespace Tarvik;

/// <summary>An enemy on foot.</summary>
public sealed partial class EnemyGroundScript : Component, IActor
{
    public void Init() => throw new NotImplementedException();
}
