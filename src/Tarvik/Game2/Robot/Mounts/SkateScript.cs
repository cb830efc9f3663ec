using System.Numerics;

namespace Tarvik;

/// <summary>The hover board of the fifth level.</summary>
public sealed class SkateScript : Mount
{
    public void SkateExplode(Vector3 sp, bool explode) => Explode(sp, explode);

    public void FreeSkate() => Free();
}
