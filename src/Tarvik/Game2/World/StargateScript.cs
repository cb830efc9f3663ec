using Tarvik.Engine;

namespace Tarvik;

/// <summary>A ring that speeds up whoever flies through its middle.</summary>
public sealed partial class StargateScript : Component
{
    /// <param name="percentage">A fraction of the path.</param>
    public void Init(float percentage) => throw new NotImplementedException();
}
