using Tarvik.Engine;

namespace Tarvik;

/// <summary>A mine in the robot's way.</summary>
public sealed partial class MineScript : Component, IActor
{
    /// <param name="romprog">Its place, in thousandths of the path.</param>
    /// <param name="deb">The pieces that it bursts into.</param>
    /// <param name="activation">How near the robot must be.</param>
    public void Init(int romprog, int deb, float activation) => throw new NotImplementedException();
}
